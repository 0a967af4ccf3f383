/*
 * Checks the pages and questions of a sect: its facts and offices, leaving and expelling,
 * appointing, donating and the hall of arts. Most tests build a page directly from a small data
 * object, so no server answer is needed, and then read its rows or press its buttons. The player's
 * id in Manage.m_sID decides what he may do. Clicks take effect on the stage only after Settle,
 * and a question that was put to the player shows as ConfirmWin.GI() not being null.
 */
namespace Varnok.Tests;

public sealed class SectPageTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public void Dispose() => session.Dispose();

    /// <summary>
    /// The second tap goes to a fact that is covered by the popup. It must open no second one, and
    /// the fact has to report itself out of reach.
    /// </summary>
    [Fact]
    public void What_a_word_means_is_told_once_for_a_tap()
    {
        session.StartGame();
        New.Player();
        var page = new ZM_BaseInfo(new() { zm_name = "半碗宗" }, min_ft: 0);
        session.Stage.Add(page);
        session.Stage.Settle();
        var fact = page.Facts.Single(fact => fact.Text == "发展度");
        fact.Tap();
        session.Stage.Settle();
        Assert.IsType<WinClickShow>(session.Stage.Top);
        fact.Tap(); // it lies below the answer now
        session.Stage.Settle();
        Assert.Single(session.Stage.Windows.OfType<WinClickShow>());
        Assert.False(fact.IsInReach);
    }

    /// <summary>
    /// The same call serves both cases: without a name the player himself leaves and is reminded of
    /// his contribution, with a name the question is about expelling that person.
    /// </summary>
    [Theory]
    [InlineData(null, "攒下的贡献")]
    [InlineData("陆小满", "逐出陆小满么")]
    public void Whoever_leaves_reads_what_he_leaves_there_and_whoever_shows_the_door_to_whom(string? shownOut, string told)
    {
        session.StartGame();
        SectKeywords.Leave(id: 1, shownOut);
        session.Stage.Settle();
        Assert.Contains(told, ConfirmWin.GI()!.m_oTitleL.Text);
    }

    /// <summary>
    /// Player 1 is the head. He isn't asked while a second member remains, but may leave when he is
    /// the only one; player 2 holds no such office and is asked in any case.
    /// </summary>
    [Theory]
    [InlineData("1", 2, false)]
    [InlineData("1", 1, true)]
    [InlineData("2", 2, true)]
    public void A_head_is_not_asked_whether_he_leaves_the_others_without_one(string player, int members, bool isAsked)
    {
        session.StartGame();
        Manage.GI().m_sID = player;
        SectKeywords.AskToLeave(new() { numPD = members, dicHX_PD = new() { ["宗主"] = [new() { id = 1 }] } });
        session.Stage.Settle();
        Assert.Equal(isAsked, ConfirmWin.GI() != null);
    }

    [Fact]
    public void Whoever_was_shown_the_door_holds_no_office_on_the_page()
    {
        session.StartGame();
        New.Player();
        var page = new ZM_BaseInfo(new() { numPD = 2, dicHX_PD = new() { ["宗主"] = [new() { id = 1, name = "甲" }], ["长老"] = [new() { id = 2, name = "乙" }] } }, min_ft: 0);
        session.Stage.Add(page);
        page.SubOneID(2);
        // Empty chairs are rows too and carry the text Vacant, so they are filtered out before the
        // names are compared.
        Assert.Equal(["甲"], page.ListHX.Select(row => row.m_oName.Text).Where(name => name != ZM_PD_BaseC.Vacant));
        Assert.StartsWith("1 /", page.Facts.Single(fact => fact.Text == "总人数").V.Text);
    }

    /// <summary>
    /// The numbers are positions in the list of chairs; rows 0, 1 and 2 are held by players 1, 2
    /// and 3. The head can fill the empty chairs and offer his own, and can clear rows 1 and 2. An
    /// elder can fill only rows 5 to 9, below the elders' chairs, and clear none.
    /// </summary>
    [Theory]
    [InlineData("1", "0 3 4 5 6 7 8 9", "1 2")] // the head, who may offer his own chair
    [InlineData("2", "3 4 5 6 7 8 9", "2")]
    [InlineData("3", "5 6 7 8 9", "")]
    [InlineData("4", "", "")] // he has just given his chair away
    public void Only_lower_chairs_are_ones_own_to_move(string player, string given, string taken)
    {
        session.StartGame();
        Manage.GI().m_sID = player;
        string Offered(bool isRenM)
        {
            var page = new ZM_RenMian(new()
            {
                isRenM = isRenM,
                zm_rc = new() { dicHX_PD = new() { ["宗主"] = [new() { id = 1 }], ["副宗主"] = [new() { id = 2 }], ["长老"] = [new() { id = 3 }] } },
            });
            // A chair counts only if its button is both shown and in reach.
            return string.Join(' ', page.listP.Index().Where(row => row.Item.oneC is { IsShown: true, IsOutOfReach: false }).Select(row => row.Index));
        }
        Assert.Equal((given, taken), (Offered(isRenM: true), Offered(isRenM: false)));
    }

    /// <summary>
    /// He holds 30 stones, and each row meets one limit. 1001 exceeds both the purse and the daily
    /// 1000, and the daily limit is what he reads. After 995 given, 5 would be left, less than the
    /// minimum of 10, so the store says 0. After 970, exactly 30 still fit.
    /// </summary>
    [Theory]
    [InlineData("9999999999", "这个数太大了。")]
    [InlineData("9", "最低数量不能低于10个")]
    [InlineData("31", "这要31灵石，你有30。")]
    [InlineData("1001", "库房一天只收1000块灵石，今天还收得下1000块。")]
    [InlineData("10", "库房一天只收1000块灵石，今天还收得下0块。", 995)] // nobody may give five
    [InlineData("30", null, 970)]
    public void Whoever_gives_to_his_sect_is_asked_only_for_what_he_can_give(string number, string? why, int given = 0)
    {
        session.StartGame();
        New.Player();
        ManagePerson.GI().m_oPlayerPD.addGoods4Bag("灵石", 30);
        DoneToday.GI().Hear(new() { [DoneToday.Given] = given });
        session.Cards.start(100, 4);
        var card = session.Cards.ShowCharacterWin(new() { name = "塞满的柜子" }, type: CW_TypeEnum.捐献)!;
        session.Stage.Settle();
        card.setInputS(number);
        card.Buttons.Single(answer => answer.Text == "投进柜里").Click();
        session.Stage.Settle();
        Assert.Equal(why == null, ConfirmWin.GI() != null);
        if (why != null) Assert.Equal(why, session.Ui.LastCenterText);
    }

    [Fact]
    public void A_kind_of_arts_ends_where_its_arts_do()
    {
        session.StartGame();
        New.Player();
        // One art of each kind is known at level 3, so the kinds and these names have the same
        // number and order and can be paired below.
        string[] known = [.. ManageExplains.ArtTypes.Select(kind => ZM_Skill_Ma.GI().getListType(kind, "人阶")[0].name)];
        var hall = new ZM_WuDao(new() { lv = 1, dic = new(known.Select(art => KeyValuePair.Create(art, new ZM_SkillC { name = art, lv = 3 }))) }, "");
        hall.Tabs.Single(tab => tab.Name == "战斗").Click();
        // The list is copied because a click on a kind adds the rows of its arts to hall.listP.
        var kinds = hall.listP.ToList();
        Assert.Equal(known.Length, kinds.Count);
        foreach (var (kind, art) in kinds.Zip(known))
        {
            kind.m_oBtn.Click();
            Assert.Equal(hall.listP.Single(row => row.m_sName == art).m_oLV.Text, kind.m_oLV.Text);
        }
    }
}

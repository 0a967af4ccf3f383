/*
 * Checks who can join the player, what the pages say about companions, and how answers on cards
 * lead to joining, fights and defeats. The constructor starts the game and then puts in a player
 * and a save of its own. Tests join people by name through session.Party and read them back from
 * the player, or write a node with id 2 and click an answer that leads to it. Such a node has to
 * be in the table before the click, because the answer knows it just by its id.
 */
namespace Varnok.Tests;

/// <summary>Who goes with the player.</summary>
public sealed class PartyTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Story);
    readonly M_PData player = New.Person("秦天");

    public PartyTests()
    {
        // The start comes first, so that the player and save set after it are the ones in force
        // when the cards of the chapter begin.
        session.Manage.Prepare();
        session.Manage.onStart();
        session.KV.bIsSaveData = false;
        ManagePerson.GI().m_oPlayerPD = player;
        session.Saves.SetSD(new SaveData { m_oPlayer = player });
        session.Cards.start(1, 1);
    }

    public void Dispose() => session.Dispose();

    [Fact]
    public void Two_come_along_and_a_third_takes_the_place_of_who_leaves()
    {
        // There are two places, numbered 0 and 1, so the third name is turned away without
        // disturbing the others.
        foreach (string name in (string[])["阿飞", "韩三娘", "樊铁匠"]) session.Party.JoinDW4Net(name);
        Assert.Equal(["0:阿飞", "1:韩三娘"], player.getDW().Select(one => $"{one.Key}:{one.Value.n}"));
        // Frees place 0 while 韩三娘 keeps 1. Asking her again must not give her the free place too,
        // or the smith would find none.
        session.Party.LeftDW("阿飞");
        session.Party.JoinDW4Net("韩三娘"); // she is there already
        session.Party.JoinDW4Net("樊铁匠");
        Assert.Equal(["1:韩三娘", "0:樊铁匠"], player.getDW().Select(one => $"{one.Key}:{one.Value.n}"));
    }

    [Fact]
    public void The_page_of_the_party_tells_whether_anybody_else_could_come()
    {
        session.Party.JoinDW4Net("阿飞");
        CStateManage.GI().Show(null);
        var menu = StateMenuManage.GI()!;
        menu.OnMyClick("队伍");
        Assert.StartsWith("还空着一个位子", menu.Party.Room);
        // The menu stays open meanwhile, and its text has to follow the party.
        session.Party.JoinDW4Net("韩三娘");
        Assert.StartsWith("队伍满了", menu.Party.Room);
    }

    /// <summary>
    /// In the story world the player can be taught and his companion can't; in the world above a
    /// companion can be. The rule shown and the hint about another book have to agree on that.
    /// </summary>
    [Theory]
    [InlineData(World.Story, true, "后两格先备着，点一格", true)]
    [InlineData(World.Story, false, "他有自己的路数", false)] // he takes no books
    [InlineData(World.Above, false, "普通攻击。点一格", true)]
    public void The_page_of_arts_says_only_what_helps_whoever_is_shown(World world, bool isPlayer, string rule, bool isTaught)
    {
        session.Party.JoinDW4Net("阿飞");
        // The world changes after the companion has joined, so joining goes the same way in each
        // case.
        session.World = world;
        var person = isPlayer ? player : player.Companions.Single();
        person.learnNewWG(isWG: true, "劈柴直拳", 0, isAddBag: true);
        session.Ui.ShowPD_FT_Win(null, person);
        session.Stage.Settle();
        var page = BattleStateMenu.GI()!.Arts;
        Assert.Contains(rule, page.Rule);
        page.m_listWuGongC.Single(art => art.m_sName == "劈柴直拳").m_oNameL.Tap();
        session.Stage.Settle();
        // The hint must appear in both places or in neither: on the page and in the window that
        // opens from the art.
        Assert.Equal((isTaught, isTaught), (page.Rule.Contains("再读一本"), session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text.Contains("再读一本")));
    }

    [Fact]
    public void Above_nobody_says_yes_whom_there_is_no_room_for()
    {
        // Both places are taken before anybody is asked.
        foreach (string name in (string[])["阿飞", "韩三娘"]) session.Party.JoinDW4Net(name);
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart) = (Manage.OnlineChapter, MapPart.Home);
        // The node speaks and then invites. The refusal has to come before the words, or the log
        // would hold a yes that came to nothing.
        ManageCharacterAction.GI().getNowD().data["2"] = new() { id = "2", speakText = ["行。我路上揉腿。"], rewardName = ["加入队伍"] };
        session.Cards.ShowCharacterWin(session.Cards.getDByName("凌霸")!, menu: new() { id = "1", actionText = ["叫他助拳"], resultTo = ["2"] });
        session.Cards.getTopWin()!.ClickAction(0, isCheck: false);
        Assert.StartsWith("你的队友已经满员", session.Ui.LastCenterText);
        Assert.DoesNotContain(session.Saves.getSaveData().m_oListAddText, line => line.Contains("路上揉腿"));
    }

    [Fact]
    public void The_sheet_of_a_companion_shows_what_he_fights_with()
    {
        session.Party.JoinDW4Net("阿飞");
        var sheet = new BattleStateMenu();
        session.Stage.Add(sheet).Init(player.getAryDW().Single().getPD()!);
        // 无 is the text of an empty slot, so the slots a companion can choose for must be filled
        // from the beginning.
        Assert.All(sheet.Arts.m_oListWG_Set.Take(M_PData.ChosenSlots), slot => Assert.NotEqual("无", slot.Text));
        Assert.NotEmpty(sheet.Arts.m_listWuGongC);
    }

    [Fact]
    public void A_companion_keeps_his_face_his_age_and_what_was_paid_for()
    {
        session.Party.JoinDW4Net("阿飞");
        player.setTongQian(1_000_000);
        // The practice is paid for under the companion's name. The person is fetched from the
        // party afterwards, to show that the gain has reached the one who comes along.
        XiuLianManage.GI().ZhiZhuLianTi("阿飞");
        var companion = player.getAryDW().Single().getPD()!;
        Assert.Equal(("阿飞", 20), (companion.m_sTouXiang, companion.m_uAge));
        Assert.True(companion.m_uBodyExp > 240, "the practice was lost");
    }

    /// <summary>
    /// With the setting on, a fight at Home leaves no battle window, whereas part 43 opens one in
    /// spite of it.
    /// </summary>
    [Theory]
    [InlineData(MapPart.Home, false)]
    [InlineData(43, true)] // a day of his own, lived again
    public void Fast_fights_of_the_settings_leave_ones_own_past_alone(int part, bool isSeen)
    {
        ManageSetting.GI().SetInt("FastBattle", 1);
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart) = (Manage.OnlineChapter, part);
        ManageCharacterAction.GI().getNowD().data["2"] = new() { id = "2", rewardName = ["战斗"], battleEndTo = ["61005", "61005"] };
        session.Cards.ShowCharacterWin(session.Cards.getDByName("凌霸")!, menu: new() { id = "1", actionText = ["打"], resultTo = ["2"] });
        session.Cards.getTopWin()!.ClickAction(0, isCheck: false);
        Assert.Equal(isSeen, BattleWin.GI() != null);
    }

    /// <summary>
    /// The names stand on a card between the answer and the battle. The price of 30 is due once on
    /// the way, leaving 70 of 100; charging at both cards would leave 40.
    /// </summary>
    [Fact]
    public void Who_reads_the_names_before_a_battle_pays_for_it_once()
    {
        player.setTongQian(100);
        ManageCharacterAction.GI().getNowD().data["2"] = new()
        {
            id = "2",
            costName = ["铜钱"],
            costNum = [30],
            isUnRepeatReward = true,
            rewardName = ["战斗", "关闭对话框"],
            battleEndTo = ["61005", "61005"],
        };
        // The names are given by the menu that is open, while the price and the fight belong to
        // the node behind its answer.
        session.Cards.ShowCharacterWin(session.Cards.getDByName("凌霸")!,
            menu: new() { id = "1", joinNames = ["阿飞"], actionText = ["打"], resultTo = ["2"] });
        session.Cards.getTopWin()!.ClickAction(0, isCheck: false);
        session.Stage.Settle();
        var names = session.Cards.getTopWin()!;
        Assert.Equal(["阿飞", "战斗", "返回"], names.Buttons.Select(button => button.Text));
        names.MainButton!.Click();
        Assert.NotNull(BattleWin.GI());
        Assert.Equal(70, player.getTongQian());
        // Settling lets the card of names go, and nothing may be left on top of the battle.
        session.Stage.Settle();
        Assert.Null(session.Cards.getTopWin());
    }

    [Theory]
    [InlineData(11, "10080")] // the opponent's own words
    [InlineData(11, "61005")] // a fight that a template wrote
    public void Whoever_loses_in_a_dungeon_hears_where_he_wakes_up(int part, string lost)
    {
        session.Cards.start(Manage.OnlineChapter, part);
        // Runs the node of a lost fight directly, without fighting. Closing its words must bring
        // up the card about the defeat, which offers the way out.
        session.Manage.RunResultByID(lost, "倒行更夫");
        session.Stage.Settle();
        session.Cards.getTopWin()!.Back(); // he has read what the other one said
        session.Stage.Settle();
        Assert.Equal("副本失败", session.Cards.getTopWin()!.getCharacterName());
        Assert.Contains("离开这里", session.Cards.getTopWin()!.Buttons.Select(button => button.Text));
    }

    [Fact]
    public void A_companion_lets_nobody_raise_a_hand_against_him()
    {
        session.Party.JoinDW4Net("凌霸");
        session.Cards.ShowCharacterWin(session.Cards.getDByName("凌霸")!,
            menu: new() { id = "1", actionText = ["打"], resultTo = ["2"] });
        // Written after the card has opened, which is early enough because the id is looked up at
        // the click.
        ManageCharacterAction.GI().getNowD().data["2"] = new() { id = "2", battleEndTo = ["1", "1"], rewardName = ["战斗"] };
        session.Cards.getTopWin()!.ClickAction(0, isCheck: false);
        Assert.Null(BattleWin.GI());
        // The refusal also closes the card, and it does so at once: the stage has not moved yet.
        Assert.True(session.Cards.getTopWin()!.IsLeaving);
    }
}

/*
 * Three things are checked here: the prices in ContestBoard, the reasons session.Keywords.InVain
 * gives for a deed that would fail, and what the windows of the contests show. InVain holds a
 * function for each deed, which returns null when the deed may go ahead and otherwise the words to
 * be read. What the player has done today comes from DoneToday, filled through Hear before the
 * reason is asked for. Windows get answers made by hand, and time moves when the stage is stepped.
 */
namespace Varnok.Tests;

/// <summary>What the boards of the contests say, and what their places are worth.</summary>
public sealed class ContestBoardTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public ContestBoardTests()
    {
        // Loading and saving must be off before StartGame, so that the start meets no stored state
        // and the tests leave none.
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.StartGame();
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Board 4 shows the scale: 32 stones less for each place, 668 for the first, 572 for the
    /// fourth, 380 for the tenth and 348 for the eleventh. Goods go by steps of 3, 2, 1 and end
    /// after the tenth. The rows for -1 and 101 guard boards with scales of their own.
    /// </summary>
    [Theory]
    [InlineData(3, 1, 2, 50, 482, 0)]
    [InlineData(4, 1, 0, 50, 668, 3)]
    [InlineData(4, 4, 0, 50, 572, 2)]
    [InlineData(4, 10, 0, 50, 380, 1)]
    [InlineData(4, 11, 0, 50, 348, 0)]
    [InlineData(6, 21, 9, 50, 45, 0)]
    [InlineData(-1, 1, 0, 50, 198, 0)]
    [InlineData(-1, 20, 0, 0, 91, 0)]
    [InlineData(-1, 30, 9, 50, 26, 0)]
    [InlineData(101, 10, 3, 50, 56, 0)]
    [InlineData(101, 11, 3, 50, 50, 0)] // behind the last title wins no longer count
    public void A_place_has_its_price(int board, int rank, int wins, int entrants, int stones, int goods) =>
        Assert.Equal((stones, goods), (ContestBoard.getLS(board, rank, wins, entrants), ContestBoard.getGoods(board, rank)));

    /// <summary>
    /// An entry binds to the board of one realm. With 13,000 he still belongs to it and cannot
    /// enter twice; with 40,000 he has outgrown it. Finding an opponent stays open in both rows, as
    /// the second null says.
    /// </summary>
    [Theory]
    [InlineData(13_000, "报过名了")]
    [InlineData(40_000, null)]
    public void Whoever_has_risen_since_he_entered_may_enter_again(int experience, string? why)
    {
        New.Player().m_uXiuZhenExp = experience;
        DoneToday.GI().Hear(new() { [DoneToday.Entry(ContestBoard.OfRealm(3))] = 1 });
        Assert.Equal((why, null), (session.Keywords.InVain["fs_报名"](null!), session.Keywords.InVain["fs_匹配"](null!)));
    }

    /// <summary>
    /// The tenth bout is the last of the day. The entry is told as well, so that the count of bouts
    /// alone decides.
    /// </summary>
    [Theory]
    [InlineData(9, null)]
    [InlineData(10, "今天打够了")]
    public void Whoever_has_fought_often_enough_today_reads_so(int bouts, string? why)
    {
        New.Player();
        DoneToday.GI().Hear(new() { [DoneToday.Entry(ContestBoard.Debate)] = 1, [ContestBoard.BoutsOn(ContestBoard.Debate)] = bouts });
        Assert.Equal(why, session.Keywords.InVain["ld_匹配"](null!));
    }

    /// <summary>
    /// Knowledge grows from row to row: no sect, a member, its leader. A member is told to turn to
    /// his leader, and the leader that he has to enter first; he alone gets null for entering.
    /// </summary>
    [Theory]
    [InlineData("还没有宗门", "还没有宗门")]
    [InlineData("宗主来报", "宗主还没报名", DoneToday.InSect)]
    [InlineData(null, "先报名", DoneToday.InSect, DoneToday.LedSect)]
    public void Nobody_is_sent_to_enter_a_sect_who_does_not_lead_it(string? entering, string waiting, params string[] known)
    {
        New.Player();
        DoneToday.GI().Hear(known.ToDictionary(what => what, _ => 1));
        Assert.Equal((entering, waiting), (session.Keywords.InVain["free_报名宗门战"](null!), session.Keywords.InVain["free_匹配宗门战"](null!)));
    }

    /// <summary>
    /// A free bout or a permit is enough by itself. The bouts left are carried by the card, which
    /// is why the reason is asked with it and not with null.
    /// </summary>
    [Theory]
    [InlineData(1, 0, null)]
    [InlineData(0, 1, null)]
    [InlineData(0, 0, "要一张决斗许可")]
    public void Whoever_has_sparred_often_enough_today_reads_what_another_bout_takes(int left, int permits, string? why)
    {
        var player = New.Player();
        player.m_uXingDongLi = 5;
        if (permits > 0) player.addGoods4Bag("决斗许可", permits);
        var card = session.Cards.ShowCharacterWin(new() { name = "对面的空凳" }, isAdd: true, new WS_FreeHD_GetZDL_RankRC { rank_times = left })!;
        Assert.Equal(why, session.Keywords.InVain["fs_切磋"](card));
    }

    /// <summary>
    /// The stone is told by the name on its card. Entry 101 belongs to the first one, so there
    /// nothing stands in the way, and the other names where to go.
    /// </summary>
    [Theory]
    [InlineData("初窥界石", null)]
    [InlineData("问道界石", "去初窥界石")]
    public void Whoever_has_entered_at_another_stone_is_sent_there_to_fight(string stone, string? where)
    {
        New.Player();
        DoneToday.GI().Hear(new() { [DoneToday.Entry(101)] = 1 });
        var card = session.Cards.ShowCharacterWin(new() { name = stone })!;
        Assert.Equal(where, session.Keywords.InVain["界石_匹配"](card));
    }

    /// <summary>
    /// -1 stands for no place, and 999 is the highest told exactly. Index 3 also gives the realm
    /// shown.
    /// </summary>
    [Theory]
    [InlineData(-1, "排名:无")]
    [InlineData(999, "排名:999")]
    [InlineData(1000, "排名:999+")]
    public void The_foot_tells_ones_own_place(int rank, string text)
    {
        UIManage.GI().ShowBW_RankWin(new() { idx = 3, page = 1, rank = rank, needMy = true, BiWuNum = 4 });
        Assert.Equal((text, "第4届", "金丹"), (BW_Rank_UI_Ma.GI()!.m_oRightDownL.Text, BW_Rank_UI_Ma.GI()!.m_oNumL.Text, BW_Rank_UI_Ma.GI()!.Realm));
    }

    /// <summary>
    /// A new player's own realm is board 3, so 5 sends him to it. Season 102 is the running one and
    /// asks for an entry like -1, while 101 and 103 answer with their own conditions for being
    /// listed.
    /// </summary>
    [Theory]
    [InlineData(3, "这一榜上还没有你，先报名。")]
    [InlineData(-1, "这一榜上还没有你，先报名。")]
    [InlineData(102, "这一榜上还没有你，先报名。")]
    [InlineData(5, "你不在这一组，你的榜是金丹。")]
    [InlineData(101, "榜上没有你：只收年轻的。")]
    [InlineData(103, "榜上没有你：住满90天再来。")]
    public void Whoever_stands_on_no_page_learns_why_he_cannot_be_shown_to_himself(int board, string why)
    {
        New.Player();
        DoneToday.GI().Hear(new() { [DoneToday.Season] = 102 });
        UIManage.GI().ShowBW_RankWin(new() { idx = board, page = 1, rank = -1, needMy = true });
        BW_Rank_UI_Ma.GI()!.m_oTiaoZhuan.Click();
        Assert.Equal(why, session.Ui.LastCenterText);
    }

    [Fact]
    public void The_members_of_a_sect_lie_over_the_sects()
    {
        UIManage.GI().ShowBW_RankWin(new() { idx = ContestBoard.SectWar, page = 1, listMsg = [new() { zm_id = 7, nick = "闲云" }] });
        var sects = BW_Rank_UI_Ma.GI()!;
        // The index is the same as before; zm_id makes this the page of members. It lies over the
        // sects, which are hidden but not closed, and GI() now gives the upper page.
        UIManage.GI().ShowBW_RankWin(new() { idx = ContestBoard.SectWar, page = 1, zm_id = 7, zm_name = "闲云" });
        session.Stage.Step();
        Assert.Equal((false, "闲云"), (sects.IsActive, BW_Rank_UI_Ma.GI()!.m_oTitleL.Text));
        // Going back must bring out the very same page, not a new one.
        BW_Rank_UI_Ma.GI()!.Back();
        session.Stage.Step();
        Assert.Equal((true, sects), (sects.IsActive, BW_Rank_UI_Ma.GI()));
    }

    /// <summary>
    /// 乙 was sent as the right side but is the one asked about, so the sides are exchanged. The
    /// result has to turn with them: l_win spoke for 甲, who now stands as the guest.
    /// </summary>
    [Fact]
    public void The_listed_person_stands_on_the_left()
    {
        UIManage.GI().ShowZJ_RankWin(new() { idx = 3, page = 1, nick = "乙", listMsg = [new() { l_name = "甲", r_name = "乙", l_ft = 1, r_ft = 2, l_win = true }] });
        var bout = ZJ_Rank_UI_Ma.GI()!.listP[0];
        Assert.Equal(("乙\n战力:2", "甲\n战力:1"), (bout.m_oNameL.Text, bout.m_oFT_L.Text));
        Assert.Contains("客胜", bout.m_oResultL.Text);
    }

    /// <summary>
    /// 185 steps are three full seconds and a little more. Index 0 is shown as 1, since people
    /// count a queue from one.
    /// </summary>
    [Fact]
    public void Waiting_counts_its_seconds_and_ends_with_the_window()
    {
        var window = UIManage.GI().ShowPiPeiWin();
        window.Flush(new() { idx = 0, battleT = 2 });
        for (int i = 0; i < 185; i++) session.Stage.Step();
        Assert.Equal(("时间：3秒", "队列：1", "战斗中：2"), (window.m_oTimeL.Text, window.m_oRightDownL.Text, window.m_oRightTopL.Text));
        window.Back();
        session.Stage.Step();
        Assert.Null(BW_PiPei_UI_Ma.GI());
    }

    /// <summary>
    /// Two seconds of waiting are left, and 61 steps take just over one. While it lasts the button
    /// withdraws the duel; once it is over, the same button offers a new one and the time
    /// disappears.
    /// </summary>
    [Fact]
    public void Whoever_has_waited_in_vain_for_a_duel_can_offer_another()
    {
        New.Player();
        UIManage.GI().ShowYueZhanWin(1, 1, new() { wait_t = 2 });
        var page = TiaoZhanMa.GI()!;
        for (int i = 0; i < 61; i++) session.Stage.Step();
        Assert.Equal(("1秒", "取消约战"), (page.m_oTimeL.Text, page.m_oStart.Text));
        for (int i = 0; i < 61; i++) session.Stage.Step();
        Assert.Equal((false, "开始约战"), (page.m_oTimeL.IsShown, page.m_oStart.Text));
    }

    /// <summary>
    /// The price of one stone is checked before the question, so ConfirmWin and a refusal exclude
    /// each other.
    /// </summary>
    [Theory]
    [InlineData(0, "这要1灵石，你有0。")]
    [InlineData(1, null)]
    public void Nobody_is_asked_whether_he_offers_a_duel_that_he_cannot_pay(int stones, string? why)
    {
        New.Player().addGoods4Bag("灵石", stones);
        UIManage.GI().ShowYueZhanWin(1, 1, new());
        TiaoZhanMa.GI()!.m_oStart.cb!();
        session.Stage.Settle();
        Assert.Equal(why == null, ConfirmWin.GI() != null);
        if (why != null) Assert.Equal(why, session.Ui.LastCenterText);
    }

    [Fact]
    public void Day_and_hour_are_those_of_the_server_wherever_it_stands()
    {
        // This moment ends the day told below it, so three hours earlier it is 21:00 on that day.
        // In UTC it would be 12:26:40, which shows that the result rests on what the server told
        // and not on a time zone.
        const int midnight = 1_772_800_000;
        DoneToday.GI().Hear([], midnight, new DateOnly(2026, 3, 5).DayNumber);
        Assert.Equal(new DateTime(2026, 3, 5, 21, 0, 0), DoneToday.GI().At(midnight - (3 * 60 * 60)));
    }

    [Fact]
    public void The_ladder_shows_six_places_and_who_may_be_challenged()
    {
        var ladder = UIManage.GI().ShowRankMa();
        // One place is taken, but six rows are drawn. A button to challenge belongs to the taken
        // one, even though it is his own; the refusal comes with the click.
        ladder.SetD(new() { dicRole = new() { [2] = new() { nickName = "甲", id = Manage.GI().m_sID, rank_idx = 2 } } });
        Assert.Equal([(1, false), (2, true), (3, false), (4, false), (5, false), (6, false)], ladder.listP.Select(one => (one.Rank, one.m_oClick.IsShown)));
        ladder.listP[1].m_oClick.Click();
        Assert.Equal("你不能挑战自己。", session.Ui.LastCenterText);
        ladder.RankStart.cb!();
        Assert.Equal("该回合挑战次数已消耗完。", session.Ui.LastCenterText);
    }

    /// <summary>
    /// Standing at 2 he may challenge 1 alone, and at 1 nobody. An own place of 0 means none yet,
    /// so all three are open. With no attempts left nothing is offered, wherever he stands.
    /// </summary>
    [Theory]
    [InlineData(2, 3, "1", true)]
    [InlineData(0, 3, "1 2 3", true)]
    [InlineData(1, 3, "", false)]
    [InlineData(2, 0, "", false)]
    public void Only_whoever_stands_higher_can_be_challenged_and_only_so_often(int own, int left, string offered, bool canClimb)
    {
        var ladder = UIManage.GI().ShowRankMa();
        // The row at his own place gets his id and the others a stranger's, so that the ladder can
        // recognise him.
        ladder.SetD(new() { nowIdx = own, uRankTimes = left, dicRole = new(Enumerable.Range(1, 3).Select(place => KeyValuePair.Create(place, new RoleBaseC { id = place == own ? Manage.GI().m_sID : "9", rank_idx = place }))) });
        Assert.Equal((offered, canClimb), (string.Join(' ', ladder.listP.Where(one => one.IsTaken && one.m_oClick.IsOfUse).Select(one => one.Rank)), ladder.RankStart.IsOfUse));
    }
}

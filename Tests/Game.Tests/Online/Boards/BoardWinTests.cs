/*
 * Boards are opened through UIManage, filled with answers made by hand, and read by their rows,
 * foot and buttons. A place is not sent by the server: the row gets it from the page number and
 * its position, ten to a page. The player's name, save and known deeds come from shared managers,
 * so they are set before the board that reads them is opened or filled.
 */
namespace Varnok.Tests;

/// <summary>Places on boards, and what the week's work is worth.</summary>
public sealed class BoardWinTests : IDisposable
{
    readonly Session session = Session.Open(world: World.Above);

    public BoardWinTests()
    {
        session.StartGame();
        ManagePerson.GI().SetSD(new SaveData { m_oPlayer = New.Person("甲") });
        session.Stage.IsMotionOff = true;
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Stones fall by 6 a place: 350 for the first, 350 - 19 × 6 = 236 for the twentieth, 56 for
    /// the fiftieth, then nothing. Points fit 80 less 3 a place and end with the twentieth. The
    /// rows stand on both sides of each limit.
    /// </summary>
    [Theory]
    [InlineData(1, "灵石：350\n积分：80")]
    [InlineData(20, "灵石：236\n积分：23")]
    [InlineData(21, "灵石：230")]
    [InlineData(50, "灵石：56")]
    [InlineData(51, "无")]
    public void A_place_is_worth_stones_and_for_the_first_twenty_points(int place, string reward)
    {
        var board = UIManage.GI().ShowBoard<DayRankUI_Ma>(null);
        board.Flush(new() { page = ((place - 1) / 10) + 1, list = [.. Enumerable.Range(0, 10).Select(_ => new WS_DR_GetListRC_One { n = "乙" })] }, "挖矿");
        Assert.Equal(reward, board.listP.Single(row => row.Place == place).m_oJJ_L.Text);
    }

    /// <summary>
    /// A rank of 0 means that the answer tells none, so the foot keeps 999. From 1000 on it shows
    /// 999+.
    /// </summary>
    [Fact]
    public void One_s_own_place_stays_until_another_is_told()
    {
        var board = UIManage.GI().ShowBoard<F_Rank_UI_Ma>(null);
        foreach (var (rank, told) in new[] { (999, "排名:999"), (0, "排名:999"), (1000, "排名:999+") })
        {
            board.Flush(new() { page = 1, rank = rank });
            Assert.Equal(told, board.m_oRightDownL.Text);
        }
    }

    [Fact]
    public void Whoever_finds_himself_on_the_board_reads_there_what_stands_at_its_foot()
    {
        // The row is known as his by this id. The server's figure for him is one too low, and the
        // board puts his present strength in its place, while the other row keeps what was sent.
        Manage.GI().m_sID = "7";
        int strength = ManagePerson.GI().m_oPlayerPD.getTeamFT();
        var board = UIManage.GI().ShowBoard<F_Rank_UI_Ma>(null);
        board.Flush(new() { page = 1, list = [new() { id = 3, ft = strength + 9 }, new() { id = 7, ft = strength - 1 }] }); // he has practised since he was paid
        Assert.Equal(($"战力:{strength}", $"{strength + 9} {strength}"), (board.m_oRightTopL.Text, string.Join(' ', board.listP.Select(row => row.m_oFT_L.Text))));
    }

    /// <summary>
    /// The kind of save decides which boards are offered; the second leaves out those for sects and
    /// contests.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "战力 灵石 宗门 日常 日榜 比武 论道")]
    [InlineData(SaveDataE.YueKa_Son, "战力 灵石 日常")]
    public void The_menu_leads_only_to_boards_that_there_are_where_one_is(SaveDataE half, string boards)
    {
        ManageSave.GI().getSaveData().sd_type = (int)half;
        Assert.Equal(boards, string.Join(' ', new RankSub().Boards.Select(board => board.Name)));
    }

    /// <summary>
    /// Page 100 begins at place 991 and is the last to be had. Next is called directly, so the
    /// refusal must hold even where the button is already out of reach.
    /// </summary>
    [Theory]
    [InlineData(1, false, "你已经到达第一页。")]
    [InlineData(100, true, "无法查询太后面的排名。")]
    public void Nobody_turns_the_page_beyond_its_ends(int page, bool isNext, string told)
    {
        var board = Sects(page, 10);
        Assert.Equal((((page - 1) * 10) + 1, !isNext, isNext), (board.listP[0].Place, board.Previous.IsOutOfReach, board.Following.IsOutOfReach));
        board.Next(isNext);
        Assert.Equal(told, session.Ui.LastCenterText);
    }

    /// <summary>
    /// Nine rows where ten fit mean that the list has ended.
    /// </summary>
    [Fact]
    public void Nothing_follows_a_page_with_room_left() => Assert.True(Sects(2, 9).Following.IsOutOfReach);

    /// <summary>
    /// A known 0 counts as having no sect, the same as not belonging.
    /// </summary>
    [Theory]
    [InlineData(0, "点一家进去看看，也能加入")]
    [InlineData(1, "点一家进去看看")]
    public void Whoever_has_a_sect_is_not_invited_to_join_another(int own, string hint)
    {
        DoneToday.GI().Hear(new() { [DoneToday.InSect] = own });
        Assert.Equal(hint, Sects(1, 3).m_oRightTopL.Text);
    }

    static LS_Rank_UI_Ma Sects(int page, int number)
    {
        var board = UIManage.GI().ShowBoard<LS_Rank_UI_Ma>(null);
        board.FlushZM(new() { page = page, list_rc = [.. Enumerable.Repeat(new WS_Free_GetZM_RankOne { name = "闲云宗" }, number)] });
        return board;
    }
}

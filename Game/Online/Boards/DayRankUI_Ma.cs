/*
 * Shows the week's board for one kind of work, with the prize that each place brings. Opening,
 * tabs and paging all ask through WS_FreeDay_RankList, and the reply redraws the open board or a
 * new one. The kind travels with the request and becomes Chosen only with the reply, so paging
 * stays with the kind that is seen.
 */
namespace Varnok;

/// <summary>Who has made the most this week: pills, gear, herbs or ore.</summary>
public sealed class DayRankUI_Ma : RankBoard
{
    const string LastType = "DayRankType", Mining = "挖矿";

    readonly BtnC m_oShop = new() { Text = "积分商城" }, m_oGuiZe = new() { Text = "规则" };

    public DayRankUI_Ma()
    {
        Own(Tabs, selType);
        Own(m_oShop, m_oGuiZe);
        (m_oShop.cb, m_oGuiZe.cb) = (() => ScoreMarketUI_Ma.Open(this), GZ);
        (m_oFT_Head.Text, m_oJJ_Head.Text) = ("分数", "奖励");
        m_oShop.IsShown = ManageSave.IsAncestor; // a child's points are spent at home
    }

    public static IReadOnlyList<string> Kinds { get; } = ["炼丹", "炼器", "种植", Mining];

    public override IReadOnlyList<BtnC> Tabs { get; } = [.. Kinds.Select(kind => new BtnC { Name = kind, Text = kind })];

    public override BtnC First => m_oGuiZe;
    public override BtnC Last => m_oShop;

    public static DayRankUI_Ma? GI() => Session.Current.Stage.Find<DayRankUI_Ma>();

    protected override int LastPage => 101;

    /// <summary>Opens the board that was seen last.</summary>
    public static void Open()
    {
        string last = ManageSetting.GI().GetString(LastType);
        // A stored word that isn't one of Kinds gives way to mining.
        WS_FreeDay_RankList(1, isInit: true, Kinds.Contains(last) ? last : Mining);
    }

    static void WS_FreeDay_RankList(int page, bool isInit, string type) =>
        BoardMessages.Work.Ask(new() { page = page, needMy = isInit, type = type }, rc => UIManage.GI().ShowBoard(GI()).Flush(rc, type));

    void selType(string s)
    {
        ManageSetting.GI().SetString(LastType, s);
        WS_FreeDay_RankList(1, isInit: true, s);
    }

    protected override void Ask(int page) => WS_FreeDay_RankList(page, isInit: false, Chosen);

    public void Flush(WS_DR_GetListRC rc, string type)
    {
        (Chosen, m_oTitleL.Text) = (type, $"每周{type}榜");
        // Paging asks without needMy, and a reply without it leaves both labels as they were.
        if (rc.needMy) (m_oRightTopL.Text, m_oRightDownL.Text) = ($"分数：{rc.score}", $"排名：{PlaceText(rc.rank)}");
        // The entries carry no place, so it is counted from the page: with ten to a page, the
        // first row of page 3 is 2 * 10 + 0 + 1 = 21.
        Show(rc.page, rc.list.Select((one, i) => new DayRankOne(this, one, (rc.page - 1) * PerPage + i + 1)));
    }

    void GZ() => UIManage.GI().ShowExplain(m_oGuiZe, "日常榜规则",
        "日常榜排名由分数决定，分数由每次完成不同类别的行为自动增加，如挖到1个矿物，分数+10，"
            + "如果分数相同，则最后一次计算分数时间越靠前，排名越高，本榜一周统计一次，下周上线的时候将会自动发放奖励。", "说明");
}

/// <summary>One of them, and what his place will bring him.</summary>
public sealed class DayRankOne(DayRankUI_Ma board, WS_DR_GetListRC_One one, int rank)
    : PlaceRow(board, rank, one.n, $"{one.score}", Reward(rank), () => F_Rank_Ma.WS_FreeRK_One_PD_Info(one.id, "", isJB: false))
{
    /// <summary>
    /// Both prizes fall evenly until a last place. The first gets 356 - 6 = 350 stones and 83 - 3 =
    /// 80 points, the 20th 236 and 23, the 21st 230 stones and no points, the 50th 56 stones, the
    /// 51st nothing.
    /// </summary>
    const int MostStones = 356, LessStones = 6, LastWithStones = 50, MostPoints = 83, LessPoints = 3, LastWithPoints = 20;

    /// <summary>Spirit stones for a place.</summary>
    public static int getLS(int rank) => rank <= LastWithStones ? MostStones - LessStones * rank : 0;

    /// <summary>Points for the score market.</summary>
    public static int getScore(int rank) => rank <= LastWithPoints ? MostPoints - LessPoints * rank : 0;

    /// <summary>
    /// Stones reach further down than points, so a place without stones has no prize at all.
    /// </summary>
    static string Reward(int rank) =>
        getLS(rank) == 0 ? "无" : UI_Fun.Lines($"灵石：{getLS(rank)}", getScore(rank) == 0 ? null : $"积分：{getScore(rank)}");
}

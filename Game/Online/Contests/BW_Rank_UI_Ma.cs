/*
 * Shows the boards of realms, debates, seasons and the sects' war in one kind of window. Flush
 * takes a reply, settles which contest it is and makes the rows; FlushUI draws what depends on the
 * view, so Change can turn it without a new request. Paging, tabs and the jump to the player's own
 * place ask through BW_Rank_Ma, which hands the reply to Flush.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The board of a contest, seen as results or as prizes.</summary>
public sealed partial class BW_Rank_UI_Ma : TopWinTitleWin<BW_FT_Rank_One>
{
    const string Results = "战果", Prizes = "奖励", LastView = "BW_Type";
    const int LastPage = 101;

    /// <summary>
    /// Kept from the last reply with needMy. Paging doesn't ask for them again, yet the prizes of
    /// the new rows are still worked out from sum.
    /// </summary>
    int rank, sum, WinT;

    public BW_Rank_UI_Ma()
    {
        Own(m_oNumL, m_oFT_L, m_oShengChangL, m_oChange, m_oTiaoZhuan);
        Own(dicBtn, SetIdx);
        (m_oChange.cb, m_oTiaoZhuan.cb) = (Change, TiaoZhuan);
        // An empty setting keeps the results in view.
        if (ManageSetting.GI().GetString(LastView) is { Length: > 0 } view) type = view;
    }

    /// <summary>战果 or 奖励.</summary>
    [ObservableProperty]
    public partial string type { get; private set; } = Results;

    /// <summary>The contest, and whose members are seen in the sects' war.</summary>
    public int m_oIdx { get; private set; }
    public int zm_id { get; private set; }

    /// <summary>A tab for each realm.</summary>
    public IReadOnlyList<BtnC> dicBtn { get; } = [.. ContestBoard.Realms.Select(realm => new BtnC { Name = realm, Text = realm })];

    /// <summary>The realms' tabs; other contests have none.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<BtnC>? Tabs { get; private set; }

    /// <summary>The realm that is seen.</summary>
    [ObservableProperty]
    public partial string Realm { get; private set; } = "";

    /// <summary>How one comes to stand on a board on which nobody stands.</summary>
    [ObservableProperty]
    public partial string Empty { get; private set; } = "";

    /// <summary>Which of all contests it is.</summary>
    public Label m_oNumL { get; } = new();
    /// <summary>Heads of the columns.</summary>
    public Label m_oFT_L { get; } = new();
    public Label m_oShengChangL { get; } = new();
    public BtnC m_oChange { get; } = new();
    /// <summary>To the player's own place.</summary>
    public BtnC m_oTiaoZhuan { get; } = new() { Text = "看自己" };

    public static BW_Rank_UI_Ma? GI() => Session.Current.Stage.Find<BW_Rank_UI_Ma>();

    public void Init(WS_FreePK_GetBiWuRankRC board) => Flush(board);

    public void Flush(WS_FreePK_GetBiWuRankRC board)
    {
        (m_oIdx, zm_id, m_uPageNow) = (board.idx, board.zm_id, board.page);
        if (board.needMy) (rank, sum, WinT, m_oNumL.Text) = (board.rank, board.sum, board.winT, $"第{board.BiWuNum}届");
        var season = TotalRank.GI().getIdxD(m_oIdx);
        // Whatever is neither season, sects' war nor debate counts as a realm. Its index less
        // FirstRealm picks the name, and an index out of range gives an empty one.
        bool isSectWar = m_oIdx == ContestBoard.SectWar, isRealm = season == null && !isSectWar && m_oIdx != ContestBoard.Debate;
        (Tabs, Realm) = isRealm
            ? (dicBtn, ContestBoard.Realms.ElementAtOrDefault(m_oIdx - ContestBoard.FirstRealm) ?? "")
            : (null, "");
        if (!isRealm) m_oNumL.Text = "";
        m_oTitleL.Text = season != null ? season.name + "榜"
            : isRealm ? "比武榜"
            : !isSectWar ? "论道榜"
            : board.zm_name.Length > 0 ? board.zm_name
            : "宗门战";
        Empty = isSectWar ? "这张榜还没有宗门。宗主去牌坊下找老石匠报了名，才写得上去。" : "这张榜还没有人。谁先报名，粉笔先写谁。";
        m_oFT_L.Text = season != null ? "战力/道龄" : "战力";
        m_oRightTopL.IsShown = m_oRightDownL.IsShown = m_oTiaoZhuan.IsShown = !isSectWar;
        FlushPage(LastPage, board.listMsg.Count);
        // The rows it turns here are the old ones, about to be cleared; new rows read IsResults as
        // they are made. They read m_oIdx too, which is why that is set first.
        FlushUI();
        ClearSV();
        foreach (var one in board.listMsg) listP.Add(new(this, one, sum));
    }

    void FlushUI()
    {
        bool isResults = type == Results;
        m_oShengChangL.Text = isResults ? "胜场" : Prizes;
        // -1 stands for no place; 999 is still shown as it is, 1000 becomes 999+.
        m_oRightDownL.Text = rank switch { -1 => "排名:无", >= 1000 => "排名:999+", _ => $"排名:{rank}" };
        m_oRightTopL.Text = isResults ? $"胜利:{WinT}场" : $"人数:{sum}";
        m_oChange.Text = "看" + (isResults ? Prizes : Results);
        m_oTiaoZhuan.IsOutOfReach = rank < 1;
        foreach (var row in listP) row.Change(isResults);
    }

    /// <summary>Turns from the results to the prizes, and back.</summary>
    public void Change()
    {
        type = type == Results ? Prizes : Results;
        ManageSetting.GI().SetString(LastView, type);
        FlushUI();
    }

    internal bool IsResults => type == Results;

    /// <summary>
    /// Turns the lookup in Flush round: the third realm has index 2 and asks for FirstRealm + 2.
    /// Realm itself changes only with the reply.
    /// </summary>
    public void SetIdx(string realm)
    {
        if (realm != Realm)
            BW_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true,
                ContestBoard.FirstRealm + ContestBoard.Realms.ToList().IndexOf(realm));
    }

    public override void Next(bool isNext)
    {
        if (isNext && m_uPageNow >= LastPage) UIManage.GI().Refuse("无法查询太后面的排名。");
        else if (!isNext && m_uPageNow <= 1) UIManage.GI().Refuse("你已经到达第一页。");
        else Ask(m_uPageNow + (isNext ? 1 : -1));
    }

    public void TiaoZhuan()
    {
        // Places count from 1, so 1 is taken off before dividing: with ten to a page, place 10
        // gives 9 / 10 + 1 = 1 and place 11 gives 2.
        if (rank < 1) UIManage.GI().Refuse(ContestKeywords.WhyAbsent(m_oIdx));
        else Ask((rank - 1) / PerPage + 1);
    }

    /// <summary>
    /// Passes zm_id on, so that paging among the members of a sect stays with that sect.
    /// </summary>
    void Ask(int page) => BW_Rank_Ma.WS_FreeRK_FT_List(page, isInit: false, m_oIdx, zm_id);
}

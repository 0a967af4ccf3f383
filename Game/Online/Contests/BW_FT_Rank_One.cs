/*
 * Draws one entry of a contest's board with two cells, of which one is seen at a time: wins and
 * losses, or the prize. The page makes new rows for each reply and calls Change when the view
 * turns. In the sects' war an entry with id 0 is a sect, and a tap on it asks for its members.
 */
namespace Varnok;

/// <summary>A place on the board of a contest. A tap shows the bouts behind it, or the members of a sect.</summary>
public sealed partial class BW_FT_Rank_One : Widget
{
    readonly BiWuRankMsg one;
    /// <summary>
    /// Taken from the page when the row is made, so the page must set its m_oIdx before that.
    /// </summary>
    readonly int idx;

    internal BW_FT_Rank_One(BW_Rank_UI_Ma page, BiWuRankMsg one, int sum)
    {
        (Window, this.one, idx, c.Parent, c.cb) = (page, one, page.m_oIdx, this, Open);
        (m_oNameL.Text, m_oFT_L.Text) = (one.nick, TotalRank.GI().isTotoalIdx(idx) ? $"{one.ft}\n{one.daoling}" : $"{one.ft}");
        m_oJJ_L.Text = $"[0ADB0B]胜利：{one.winT}[-]\n[FF0000]战败：{one.lostT}[-]";
        m_oJL_L.Text = Prize(sum);
        Change(page.IsResults);
    }

    /// <summary>The place.</summary>
    public int Rank => one.rank;
    public Label m_oNameL { get; } = new();
    public Label m_oFT_L { get; } = new();
    /// <summary>Results.</summary>
    public Label m_oJJ_L { get; } = new();
    /// <summary>What the place is worth.</summary>
    public Label m_oJL_L { get; } = new();
    public BtnC c { get; } = new();

    bool IsSectWar => idx == ContestBoard.SectWar;

    /// <summary>
    /// In the sects' war the stones come with the entry; elsewhere they are worked out from place,
    /// wins and sum. There an entry without zm_id shows zm_zw and returns before the goods.
    /// </summary>
    string Prize(int sum)
    {
        string stones = $"[0ADB0B]灵石：{(IsSectWar ? one.zm_pd_ls : ContestBoard.getLS(idx, one.rank, one.winT, sum))}[-]";
        if (IsSectWar && one.zm_id == 0) return $"[FF0000]【{one.zm_zw}】[-]\n{stones}";
        return ContestBoard.getGoods(idx, one.rank) is > 0 and var goods ? $"{stones}\n[FF0000]物品：{goods}个[-]" : stones;
    }

    internal void Change(bool isResults) => (m_oJJ_L.IsShown, m_oJL_L.IsShown) = (isResults, !isResults);

    void Open()
    {
        if (IsSectWar && one.id == 0) BW_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true, idx, one.zm_id);
        else if (one.winT + one.lostT != 0) BW_Rank_Ma.WS_FreePK_GetBiWuZJ(one.id, 1, one.nick);
        else UIManage.GI().Refuse("他目前没有参与战斗。");
    }
}

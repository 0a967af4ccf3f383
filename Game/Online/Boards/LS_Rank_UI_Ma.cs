/*
 * Serves two boards in one window: stones at first, sects once FlushZM has run. That call sets
 * isOfSects, and paging then asks for sects instead of stones. Replies of both kinds come through
 * ShowBoard, which takes the open window if there is one, and end in Show, which replaces the
 * rows.
 */
namespace Varnok;

/// <summary>Who has the most spirit stones; the same page tells which sect is the strongest.</summary>
public sealed class LS_Rank_UI_Ma : RankBoard
{
    bool isOfSects, wasMember;

    public LS_Rank_UI_Ma()
    {
        Own(m_oZM_Battle);
        (m_oTitleL.Text, m_oJJ_Head.Text) = ("灵石排行榜", "灵石");
        m_oZM_Battle.cb = () => BW_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true, ContestBoard.SectWar);
    }

    /// <summary>From the sects to their war.</summary>
    public BtnC m_oZM_Battle { get; } = new() { Text = "宗门战", IsShown = false };
    public override BtnC? Last => m_oZM_Battle;

    public static LS_Rank_UI_Ma? GI() => Session.Current.Stage.Find<LS_Rank_UI_Ma>();

    protected override void Ask(int page)
    {
        if (isOfSects) F_Rank_Ma.WS_Free_GetZM_Rank(page);
        else LS_Rank_Ma.WS_Free_GetLS_Rank(page, isInit: false);
    }

    /// <summary>He has joined one of them, and comes back to the board.</summary>
    public override void HearOfToday()
    {
        // FlushZM notes the membership it drew with. Only a change since then asks for the same
        // page again, and that reply notes the new state.
        if (isOfSects && wasMember != SectKeywords.IsMember) Ask(m_uPageNow);
    }

    public void Flush(WS_Free_GetLS_RankRC rc)
    {
        // A reply with rank 0 leaves both labels as they were.
        if (rc.rank != 0) (m_oRightTopL.Text, m_oRightDownL.Text) = ($"灵石总额：{rc.sumLS}", $"排名：{rc.rank}");
        Show(rc.page, rc.listMsg.Select(one =>
            new PlaceRow(this, one.rank, one.nick, $"{one.ft}", $"{one.sumLS}", () => F_Rank_Ma.WS_FreeRK_One_PD_Info(one.id, "", isJB: false))));
    }

    public void FlushZM(WS_Free_GetZM_RankRC rc)
    {
        isOfSects = m_oZM_Battle.IsShown = true;
        wasMember = SectKeywords.IsMember;
        (m_oTitleL.Text, m_oJJ_Head.Text, m_oRightTopL.Text, m_oRightDownL.Text) = ("宗门排行榜", "人数·技能", "点一家进去看看" + (SectKeywords.IsMember ? "" : "，也能加入"), "");
        // Sects come without a place, so it is counted: with ten to a page, page 2 starts at 1 *
        // 10 + 0 + 1 = 11.
        Show(rc.page, rc.list_rc.Select((sect, i) =>
            new PlaceRow(this, (rc.page - 1) * PerPage + i + 1, sect.name, $"{sect.ft}", $"{sect.num}人·{sect.skill_num}个\nID {sect.id}", () => SectKeywords.Show(sect.id))));
    }
}

public static class LS_Rank_Ma
{
    /// <summary>The board of spirit stones.</summary>
    public static void WS_Free_GetLS_Rank(int page, bool isInit) =>
        BoardMessages.Stones.Ask(new() { page = page, needMy = isInit },
            rc => UIManage.GI().ShowBoard(LS_Rank_UI_Ma.GI()).Flush(rc));
}

namespace Varnok;

/// <summary>Who is the strongest, with everybody who follows him.</summary>
public sealed class F_Rank_UI_Ma : RankBoard
{
    int rank;

    public F_Rank_UI_Ma() => (m_oTitleL.Text, m_oJJ_Head.Text) = ("战力排行榜", "境界");

    public static F_Rank_UI_Ma? GI() => Session.Current.Stage.Find<F_Rank_UI_Ma>();

    protected override int LastPage => 101;

    protected override void Ask(int page) => F_Rank_Ma.WS_FreeRK_FT_List(page, isInit: false);

    public void Flush(WS_FreeRK_FT_ListRC rc)
    {
        if (rc.rank != 0) rank = rc.rank;
        int own = ManagePerson.GI().m_oPlayerPD.getTeamFT(); // the server counts his practice only now and then
        (m_oRightTopL.Text, m_oRightDownL.Text) = ($"战力:{own}", $"排名:{PlaceText(rank)}");
        Show(rc.page, rc.list.Select(one => new PlaceRow(this, one.rank, one.n, $"{StrengthOf(one)}", RealmOf(one), () => F_Rank_Ma.WS_FreeRK_One_PD_Info(one.id, "", isJB: false))));

        int StrengthOf(WS_FreeRK_FT_OneC one) => $"{one.id}" == Manage.GI().m_sID ? own : one.ft;
    }

    static string RealmOf(WS_FreeRK_FT_OneC one) =>
        XiuLianJingJie.GI().getColorS4Line(new M_PData { m_uBodyExp = one.b, m_uXiuZhenExp = one.x, m_uJJ_Idx = one.jj });
}

public static partial class F_Rank_Ma
{
    /// <summary>The board of power.</summary>
    public static void WS_FreeRK_FT_List(int page, bool isInit) =>
        BoardMessages.Power.Ask(new() { page = page, needMy = isInit },
            rc => UIManage.GI().ShowBoard(F_Rank_UI_Ma.GI()).Flush(rc));

    /// <summary>The board of sects.</summary>
    public static void WS_Free_GetZM_Rank(int page) =>
        BoardMessages.Sects.Ask(new() { page = page }, rc => UIManage.GI().ShowBoard(LS_Rank_UI_Ma.GI()).FlushZM(rc));
}

public sealed partial class UIManage
{
    /// <summary>The board that is open already, or a new one over what led to it.</summary>
    public T ShowBoard<T>(T? open) where T : RankBoard, new() => open ?? Over(new T());
}

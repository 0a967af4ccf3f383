namespace Varnok;

/// <summary>Fights between players (HuoDong = what goes on above).</summary>
public static class ManageWS4HuoDong
{
    /// <summary>A fight begins that the player has asked for, or somebody else with him.</summary>
    public static void WS_FreeHD_StartPK(WS_FreeHD_StartPK_RC begun)
    {
        if (begun.s_e != ManageSave.getSDE())
        {
            UIManage.GI().ShowCenterText("其他修真界已经发生战斗。");
            return;
        }
        var record = G_Fun.getObFromJosn<MB_RecData>(begun.rec_data)!;
        if (record.m_oRecType == MB_RecTypeE.BiWuPK) UIManage.GI().ShowCenterText(begun.pk_c == BW_Rank_Ma.Debate ? "论道开始。" : "比武开始。");
        Manage.StartRunBattle(record);
    }

    /// <summary>Shows a fight again of which a line tells. The page with that line lies below it.</summary>
    public static void WS_FreeGetBattleRec(string id) =>
        StreamMessages.Stored.Ask(new() { id = id }, told => Manage.SeeAgain(G_Fun.getObFromJosn<MB_RecData>(G_Fun.DecompressStringLZMA(told.d))));
}

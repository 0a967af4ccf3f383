namespace Varnok;

/// <summary>Fights that a server leads: it asks players for their choices and tells what was done.</summary>
public static class StreamMessages
{
    /// <summary>A fight with somebody else begins.</summary>
    public static readonly Push<WS_FreeHD_StartPK_RC> Begins =
        new(WS_Enum.WS_FreeHD_StartPK, ManageWS4HuoDong.WS_FreeHD_StartPK);

    /// <summary>The fight that was made ready for the player.</summary>
    public static readonly Request<MB_RecData> Ready = new(WS_Enum.WS_GetBattleDate);

    /// <summary>Somebody is due, and may choose.</summary>
    public static readonly Push<WS_GetBattleStateRC> Turn = new(WS_Enum.WS_GetBattleState, Manage.getBattleState);

    /// <summary>What the player has chosen.</summary>
    public static readonly Request<WS_BattleRoleChooseC, WS_NormalRC> Choose = new(WS_Enum.WS_BattleRoleChoose);

    /// <summary>Something was done.</summary>
    public static readonly Push<WS_BattleActionC> Step = new(WS_Enum.WS_BattleAction, Manage.WS_BattleActionFun);

    /// <summary>A fight of some days ago, to see it again.</summary>
    public static readonly Request<WS_FreeGetBattleRecC, WS_FreeGetBattleRecRC> Stored = new(WS_Enum.WS_FreeGetBattleRec);
}

/// <summary>What two fight about: a friendly spar, an arranged duel, a contest.</summary>
public enum WS_PK_Type { QieCuo, YueZhan, BiWu }

public sealed class WS_FreeHD_StartPK_RC
{
    /// <summary>Whom it concerns: the ancestor or his child.</summary>
    public SaveDataE s_e;
    /// <summary>论道 for a debate, and the fight as it begins, as JSON.</summary>
    public string pk_c = "", rec_data = "";
}

public sealed class WS_GetBattleStateRC
{
    /// <summary>There is no such fight.</summary>
    public bool isError;
    /// <summary>Who is due.</summary>
    public string roleName = "";
    public string recName = "";
    /// <summary>Seconds to choose; 0 when nobody is asked.</summary>
    public int time;
    public int nowStep, maxStep;
}

public sealed class WS_BattleRoleChooseC : GameQuestion
{
    public string m_sRecName = "";
    /// <summary>Who is due, what he does, and to whom.</summary>
    public string roleName = "", ActionName = "", targetName = "";
    /// <summary>The target's side.</summary>
    public bool isLeft;
    /// <summary>A critical hit, caught in time.</summary>
    public bool isBR_BaoJi;
}

public sealed class WS_BattleActionC
{
    /// <summary>The action and its result, as JSON.</summary>
    public string SeqA = "", BR = "";
    public string roleN = "", recName = "";
    public int uStep;
    /// <summary>Not 0: time is up after this one.</summary>
    public int maxStep;
    public bool isLeftWin;
}

public sealed class WS_FreeGetBattleRecC
{
    public string id = "";
}

public sealed class WS_FreeGetBattleRecRC
{
    /// <summary>The record, as JSON, packed.</summary>
    public string d = "";
}

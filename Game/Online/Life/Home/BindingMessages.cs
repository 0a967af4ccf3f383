namespace Varnok;

/// <summary>An account and the phone of its owner, and who has invited whom.</summary>
public static class BindingMessages
{
    /// <summary>Has a code sent to a phone.</summary>
    public static readonly Request<WS_UI_GetYZM_C, WS_UI_GetYZM_RC> SendCode = new(WS_Enum.WS_UI_GetYZM);
    public static readonly Request<WS_UI_BangDingPhoneC, WS_NormalRC> BindPhone = new(WS_Enum.WS_UI_BangDingPhone);

    /// <summary>Can this player be named as the one who recommended the game?</summary>
    public static readonly Request<WS_UI_GetCanBD_C, WS_NormalRC> Check = new(WS_Enum.WS_UI_GetCanBD);

    /// <summary>Binds the identity of another service. Nobody offers one.</summary>
    public static readonly Request<WS_UI_BangDingQQ_C, WS_NormalRC> BindService = new(WS_Enum.WS_UI_BangDingQQ);

    /// <summary>The player's own code for friends, and entering somebody's.</summary>
    public static readonly Request<WS_UI_FengXiangRC> Share = new(WS_Enum.WS_UI_FengXiang);
    public static readonly Request<WS_UI_YaoQingC, WS_NormalRC> EnterCode = new(WS_Enum.WS_UI_YaoQing);
}

public sealed class WS_UI_GetYZM_C
{
    public string phone = "";
}

public sealed class WS_UI_GetYZM_RC : WS_NormalRC
{
    /// <summary>Where the code went.</summary>
    public string phone = "";
}

public sealed class WS_UI_BangDingPhoneC
{
    /// <summary>Who recommended the game; 0 for nobody.</summary>
    public int tj_id;
    public int yzm;
    public string phone = "";
}

public sealed class WS_UI_GetCanBD_C
{
    public int tj_id;
}

public sealed class WS_UI_BangDingQQ_C
{
    public int id;
    public string type = "", uid = "";
}

public sealed class WS_UI_FengXiangRC : WS_NormalRC
{
    public string yqm = "";
}

public sealed class WS_UI_YaoQingC
{
    public string yqm = "";
}

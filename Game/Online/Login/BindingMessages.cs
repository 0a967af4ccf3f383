namespace Varnok;

/// <summary>What ties an account to a word on the postmaster's slate, which travels as its phone.</summary>
public static class BindingMessages
{
    /// <summary>Writes the word; its line is the code that proves it.</summary>
    public static readonly Request<WS_UI_GetYZM_C, WS_UI_GetYZM_RC> Code = new(WS_Enum.WS_UI_GetYZM);

    public static readonly Request<WS_UI_BangDingPhoneC, WS_NormalRC> Phone = new(WS_Enum.WS_UI_BangDingPhone);

    /// <summary>May this player be named as the one who brought me?</summary>
    public static readonly Request<WS_UI_GetCanBD_C, WS_NormalRC> Referrer = new(WS_Enum.WS_UI_GetCanBD);
}

public sealed class WS_UI_GetYZM_C
{
    public string? phone;
}

public sealed class WS_UI_GetYZM_RC : WS_NormalRC
{
    public string? phone;
    /// <summary>What the postmaster reads out: the word, and its line.</summary>
    public string said = "";
}

public sealed class WS_UI_BangDingPhoneC
{
    /// <summary>Who brought the player; 0 for nobody.</summary>
    public int tj_id;
    public int yzm;
    public string? phone;
}

public sealed class WS_UI_GetCanBD_C
{
    public int tj_id;
}

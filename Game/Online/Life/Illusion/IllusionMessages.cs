namespace Varnok;

/// <summary>
/// What one does in the illusion realm (幻境 HuanJing) above: whoever stands in the way wants something.
/// </summary>
public static class IllusionMessages
{
    public static readonly Request<WS_FB_BaseInfo, WS_HJ_FQ_RC> GiveUp = new(WS_Enum.WS_HJ_FQ);

    /// <summary>Asks to be asked, and answers.</summary>
    public static readonly Request<WS_FB_BaseInfo, WS_HJ_DaTiRC> Quiz = new(WS_Enum.WS_HJ_DaTi);
    public static readonly Request<WS_HJ_DaTi_AnswerC, WS_HJ_GeiYuRC> Answer = new(WS_Enum.WS_HJ_DaTi_Answer);
    public static readonly Request<WS_FB_BaseInfo, WS_HJ_GeiYuRC> Give = new(WS_Enum.WS_HJ_GeiYu);
    public static readonly Request<WS_FB_BaseInfo, WS_HJ_GeiYuRC> OpenBox = new(WS_Enum.WS_HJ_OpenBox);

    /// <summary>Practises where time stands still.</summary>
    public static readonly Request<WS_FB_BaseInfo, WS_HJ_GeiYuRC> Practise = new(WS_Enum.WS_HJ_ShiZhiJ);
}

public sealed class WS_HJ_FQ_RC : WS_NormalRC
{
    /// <summary>The node that has happened: its place on the map is free.</summary>
    public string to_id = "";
}

public sealed class WS_HJ_DaTi_AnswerC : WS_FB_BaseInfo
{
    public string answer = "";
}

public sealed class WS_HJ_GeiYuRC : WS_NormalRC
{
    /// <summary>The node that has happened.</summary>
    public string f_id = "";
}

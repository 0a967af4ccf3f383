namespace Varnok;

/// <summary>What is asked in the little temple: who one is.</summary>
public static class TempleMessages
{
    /// <summary>Finds out one's personality, takes a side, or gets a first talent.</summary>
    public static readonly Request<WS_TA_JianDingTF_C, WS_TA_JianDingTF_RC> Appraise = new(WS_Enum.WS_TA_JianDingTF);

    /// <summary>Washes the first talent away.</summary>
    public static readonly Request<WS_NormalRC> Reset = new(WS_Enum.WS_TA_ResetTF);
}

public sealed class WS_TA_JianDingTF_C
{
    /// <summary>性格, 善, 恶 or a talent.</summary>
    public string n = "";
}

public sealed class WS_TA_JianDingTF_RC : WS_NormalRC
{
    public string n = "";
}

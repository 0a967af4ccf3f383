namespace Varnok;

/// <summary>Money for the practice of others. Where the player is alone nobody else has a say in it.</summary>
public static class FundingMessages
{
    public static readonly Request<WS_FreeZZDW_C, WS_FreeZZDW_RC> Fund = new(WS_Enum.WS_FreeZZDW) { Here = ask => new() { isSuc = true, n = ask.n, e = ask.e } };
}

public sealed class WS_FreeZZDW_C : GameQuestion
{
    public string n = "";
    public JJEnum e;
    /// <summary>How often he has paid in this conversation, this time included.</summary>
    public int num;
}

public sealed class WS_FreeZZDW_RC : WS_NormalRC
{
    public string n = "";
    public JJEnum e;
}

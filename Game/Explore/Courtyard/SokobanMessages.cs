namespace Varnok;

/// <summary>The courtyard above (天道 TianDao): a puzzle each round, and what solving it teaches.</summary>
public static class SokobanMessages
{
    public static readonly Request<WS_TD_GetC, WS_TD_GetRC> Get = new(WS_Enum.WS_TD_Get);
    public static readonly Request<WS_TD_WinC, WS_TD_WinRC> Win = new(WS_Enum.WS_TD_Win);
}

public sealed class WS_TD_GetC
{
    /// <summary>Begins the round; otherwise only asks which it is.</summary>
    public bool isStart;
}

public sealed class WS_TD_GetRC : WS_NormalRC
{
    /// <summary>The yard; empty before the beginning.</summary>
    public string content = "";
    /// <summary>Steps that were taken already.</summary>
    public string moves = "";
    public int round;
    public bool isStart;
}

public sealed class WS_TD_WinC
{
    /// <summary>Every step, a letter each.</summary>
    public string moves = "";
}

public sealed class WS_TD_WinRC : WS_NormalRC
{
    public int round;
}

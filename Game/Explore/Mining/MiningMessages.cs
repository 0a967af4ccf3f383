namespace Varnok;

/// <summary>What the mine asks. The game answers by itself; in the world above a server does.</summary>
public static class MiningMessages
{
    public static readonly Request<WS_WK_StartRC> Start = new(WS_Enum.WS_WK_Start) { Here = _ => FreeWK.WS_WK_Start() };

    public static readonly Request<WS_WK_OverC, WS_WK_OverRC> Over = new(WS_Enum.WS_WK_Over) { Here = FreeWK.WS_WK_Over };

    /// <summary>A whole round at once; only above.</summary>
    public static readonly Request<WS_WK_AutoRC> Auto = new(WS_Enum.WS_WK_Auto);
}

/// <summary>How many pieces of each kind this round has.</summary>
public sealed class WS_WK_StartRC : WS_NormalRC { public OrderedDictionary<string, int> dic = []; }

/// <summary>What was brought up.</summary>
public sealed class WS_WK_OverC { public OrderedDictionary<string, int> dic = []; }

public sealed class WS_WK_OverRC : WS_NormalRC;

/// <summary>What he was given.</summary>
public sealed class WS_WK_AutoRC : WS_NormalRC { public OrderedDictionary<string, int> dic = []; }

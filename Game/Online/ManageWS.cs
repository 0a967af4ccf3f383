namespace Varnok;

/// <summary>Who takes what the server of a shared world sends unasked. A game that is played alone never listens to it.</summary>
public static class ManageWS
{
    static readonly (WS_Enum code, Action<string> handler)[] pushes =
    [
        (WS_Enum.WS_FreeFlushTextChat, ManageWS4Normal.WS_FreeFlushTextChat),
        (WS_Enum.WS_FreeFlushGoods4Game, ManageWS4Normal.WS_FreeFlushGoods4Game),
    ];

    /// <summary>A new line to the server, with everybody who listens to it.</summary>
    internal static WS_Run Create(Session session)
    {
        var run = new WS_Run(session);
        foreach (var (code, handler) in pushes) run.AddEnumCB(code, handler);
        return run;
    }
}

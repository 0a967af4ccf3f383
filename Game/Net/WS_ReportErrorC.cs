namespace Varnok;

/// <summary>What a player tells those who look after the game.</summary>
public static class ReportMessages
{
    public static readonly Request<WS_ReportErrorC, WS_ReportErrorRC> Report = new(WS_Enum.WS_ReportError4Game) { IsForServer = true };
}

/// <summary>A report to those who look after the game: what they need to see the trouble for themselves.</summary>
public sealed class WS_ReportErrorC
{
    /// <summary>The player's settings, as JSON.</summary>
    public string? setting;
    /// <summary>The automatic save (剧情存档), as it stands in its file.</summary>
    public string? jq_sd;
    public string? error;
    public string? game;
    /// <summary>This device, so that the player's own words can be matched with the report.</summary>
    public string? uid;
}

public sealed class WS_ReportErrorRC : WS_NormalRC;

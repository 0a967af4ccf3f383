namespace Varnok;

/// <summary>An event's card that still waits for its answer; a game that is closed meanwhile asks again.</summary>
public sealed class OpenEvent
{
    /// <summary>Row of the action table.</summary>
    public string row = "";
    public string initiator = "";
    public string receiver = "";
}

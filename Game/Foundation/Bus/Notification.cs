namespace Varnok;

/// <summary>One posted message, handed to every listener.</summary>
public sealed class Notification(object? sender, NC_Msg name, object? data = null)
{
    public readonly object? sender = sender;
    public readonly NC_Msg name = name;
    /// <summary>What it says; its type depends on the message.</summary>
    public readonly object? data = data;
}

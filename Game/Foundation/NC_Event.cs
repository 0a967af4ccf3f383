namespace Varnok;

/// <summary>One listener of the bus: which message, what to do, and whose it is.</summary>
public sealed class NC_Event(NC_Msg name, Action<Notification> handler, object owner)
{
    public readonly NC_Msg name = name;
    public readonly Action<Notification> m_oEvent = handler;
    public readonly object m_oObject = owner;
}

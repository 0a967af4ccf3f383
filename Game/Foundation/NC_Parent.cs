namespace Varnok;

/// <summary>An actor that listens to the bus; it stops listening when it leaves the stage.</summary>
public abstract class NC_Parent : Actor
{
    /// <summary>Listens to a message for as long as it lives.</summary>
    protected void Listen(NC_Msg message, Action<Notification> handler) => NC.DC().AddO(new NC_Event(message, handler, this));

    protected override void OnRemoved() => NC.DC().RemoveO(this);
}

namespace Varnok;

/// <summary>Opens a shared world on this very computer, for somebody who has no friend's to go to.</summary>
public interface IOwnWorld
{
    /// <summary>The same world each time, and a ticket for its owner: nobody types a password at home.</summary>
    Task<OwnWorldDoor> Open();
}

public sealed record OwnWorldDoor(ServerSettings Server, WS_Login4VerifyC Ticket);

namespace Varnok.Tools;

/// <summary>Lets the game into a server as if it were the player's own, under a name of his.</summary>
sealed class HostDoor(ServerSettings server, string name) : IOwnWorld
{
    /// <summary>After the first time the key that the server gave: it opens at once, where passwords wait in a queue.</summary>
    string password = "secret";

    async Task<OwnWorldDoor> IOwnWorld.Open()
    {
        using var visitor = new Visitor(server);
        while (true)
        {
            var reply = await visitor.Login("visitor" + name, password).ConfigureAwait(false);
            if (reply.m_oVC is not { } ticket) continue; // many came at once
            password = reply.pwd!;
            return new(server, ticket);
        }
    }
}

namespace Varnok.Tools;

/// <summary>Lets the game into a server as if it were the player's own, under a name of his.</summary>
sealed class HostDoor(ServerSettings server, string name) : IOwnWorld
{
    async Task<OwnWorldDoor> IOwnWorld.Open()
    {
        using var visitor = new Visitor(server);
        return new(server, (await visitor.Login("visitor" + name, "secret").ConfigureAwait(false)).m_oVC!);
    }
}

using Varnok.Server;

namespace Varnok.Desktop;

/// <summary>
/// The player's own world: a server inside the game, which only this computer can reach. It stays open until the
/// program ends.
/// </summary>
sealed class OwnWorld(string folder) : IOwnWorld
{
    Task<GameServer>? opened;

    public async Task<OwnWorldDoor> Open()
    {
        if (opened is { IsFaulted: true }) opened = null;
        var server = await (opened ??= Start()).ConfigureAwait(false);
        return new(server.Settings, await server.TicketOf("我").ConfigureAwait(false));
    }

    async Task<GameServer> Start()
    {
        var server = await GameServer.Start(folder, port: 0).ConfigureAwait(false);
        try { await server.Ready.ConfigureAwait(false); }
        catch
        {
            await server.DisposeAsync().ConfigureAwait(false); // the next try begins anew
            throw;
        }
        return server;
    }
}

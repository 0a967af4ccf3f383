using Varnok.Server;

namespace Varnok.Desktop;

/// <summary>The player's own world: a server inside the game, which only this computer can reach. It stays open until the program ends.</summary>
sealed class OwnWorld(string folder) : IOwnWorld
{
    Task<GameServer>? opened;

    public async Task<OwnWorldDoor> Open()
    {
        if (opened is { IsFaulted: true }) opened = null;
        var server = await (opened ??= GameServer.Start(folder, port: 0)).ConfigureAwait(false);
        await server.Ready.ConfigureAwait(false);
        return new(server.Settings, await server.TicketOf("我").ConfigureAwait(false));
    }
}

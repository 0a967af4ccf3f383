using System.Net;
using System.Net.Sockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.AspNetCore.Hosting.Server;
using Newtonsoft.Json;

namespace Varnok.Server;

/// <summary>The shared world: one folder, one port for everything.</summary>
public sealed class GameServer : IAsyncDisposable
{
    /// <summary>No question that is asked outside a line is longer.</summary>
    const int MostAsked = 4 << 10;

    /// <summary>Every game asks twice as often whether its server is still there. To ask a thousand of them back wakes a thread each time.</summary>
    static readonly TimeSpan silence = TimeSpan.FromMinutes(1);

    readonly WebApplication pages;
    readonly Rules rules;
    readonly Frames frames;

    readonly FileStream held;

    GameServer(WebApplication pages, Rules rules, ServerSettings settings, FileStream held) =>
        (this.pages, this.rules, Settings, frames, this.held) = (pages, rules, settings, settings.Frames(), held);

    /// <summary>What a game needs to find this world: the content of its server.json.</summary>
    public ServerSettings Settings { get; }

    internal Rules Rules => rules;

    /// <summary>Ends when the world can be entered. Who comes earlier waits.</summary>
    public Task Ready => rules.Ready;

    /// <summary>All addresses of this computer. Many a home can only be reached by one of the newer kind.</summary>
    public static IPAddress Everywhere => Socket.OSSupportsIPv6 ? IPAddress.IPv6Any : IPAddress.Any;

    /// <summary>Opens the world of a folder; a new one if nothing is there. It listens before its rules are read.</summary>
    /// <param name="folder">Where the world is kept.</param>
    /// <param name="port">0 takes any that is free.</param>
    /// <param name="address">Where friends come in. Without one the world is the player's own: only this computer reaches it, and nothing has to be hidden.</param>
    /// <param name="time">The world's clock.</param>
    /// <param name="troubled">Hears what went wrong, for whoever looks after the server.</param>
    /// <exception cref="ClosedWorldException">It can't be opened now; nothing was changed.</exception>
    public static async Task<GameServer> Start(
        string folder, int port, IPAddress? address = null, TimeProvider? time = null, Action<string>? troubled = null)
    {
        FileStream? held = null;
        try
        {
            held = Hold(folder);
            var house = address == null ? House.Own() : House.ForFriends(folder);
            return await Open(held, house, folder, port, address, time, troubled).ConfigureAwait(false);
        }
        catch (Exception problem)
        {
            held?.Dispose();
            if (Troubles.WhyClosed(problem, folder, port) is { } closed) throw closed;
            throw;
        }
    }

    static async Task<GameServer> Open(
        FileStream held, House house, string folder, int port, IPAddress? address, TimeProvider? time, Action<string>? troubled)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = MostAsked;
            kestrel.Listen(address ?? IPAddress.Loopback, port, door =>
            {
                door.Protocols = HttpProtocols.Http1;
                if (house.Certificate == null) return;
                door.Use(InTurn.Before);
                door.UseHttps(door.ApplicationServices.GetRequiredService<Porter>().Door);
            });
        });
        if (house.Certificate != null)
        {
            builder.WebHost.UseKestrelHttpsConfiguration();
            builder.Services.AddSingleton(_ => new Porter(house.Certificate));
        }
        builder.Services.AddSingleton<IHostLifetime, Guest>();
        builder.Services.Configure<SocketTransportOptions>(sockets => sockets.UnsafePreferInlineScheduling = true); // nobody here holds a line up
        var pages = builder.Build();
        pages.UseWebSockets(new() { KeepAliveInterval = silence, KeepAliveTimeout = silence });
        var rules = new Rules(folder, time ?? TimeProvider.System, isOwn: address == null, troubled);
        var server = new GameServer(pages, rules, house.Settings, held);
        pages.Run(server.Serve);
        try
        {
            await pages.StartAsync().ConfigureAwait(false);
            var addresses = pages.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses;
            house.Settings.port = new Uri(addresses.First()).Port;
            if (address != null) house.Keep(folder);
            return server;
        }
        catch
        {
            await pages.DisposeAsync().ConfigureAwait(false);
            rules.Dispose();
            throw;
        }
    }

    /// <summary>Two servers on one world would give everything twice: the first one keeps the folder until it ends, however it ends.</summary>
    static FileStream Hold(string folder)
    {
        try { Directory.CreateDirectory(folder); }
        catch (IOException problem) when (Troubles.WhyClosed(problem, folder) == null) // a file has that name, or the drive isn't there
        {
            throw Troubles.Unwritable(folder, problem);
        }
        string mark = Path.Combine(folder, "open");
        try { return new(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException problem) when (Troubles.IsHeld(problem))
        {
            throw new ClosedWorldException($"{folder} 里的世界已经由另一个程序开着。先关掉那一个，再开这一个。", problem);
        }
    }

    /// <summary>A ticket for somebody who needs no password, since this world is his own.</summary>
    public Task<WS_Login4VerifyC> TicketOf(string name) => rules.Do(() => rules.Accounts.TicketOf(name));

    /// <summary>A present of whoever looks after the server; false when nobody has that name or there are no such goods.</summary>
    public Task<bool> Give(string name, string goods, double number) => rules.Do(() => rules.Give(name, goods, number));

    public async ValueTask DisposeAsync()
    {
        await pages.StopAsync().ConfigureAwait(false);
        await pages.DisposeAsync().ConfigureAwait(false);
        rules.Dispose();
        await held.DisposeAsync().ConfigureAwait(false);
    }

    async Task Serve(HttpContext page)
    {
        if (page.Request.Path == "/kiv_version")
            await Write(page, G_Fun.getObToJosn(new KivVersionData { version = Loading.nowV, isUnShowAds = true })).ConfigureAwait(false);
        else if (page.Request.Path == LoginMessages.Login.Page) await Login(page).ConfigureAwait(false);
        else if (page.Request.Path == "/Chat"
            && page.WebSockets.IsWebSocketRequest
            && int.TryParse(page.Request.Query["half"], out int half))
            await Talk(page, half).ConfigureAwait(false);
        else page.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    async Task Login(HttpContext page)
    {
        WS_Login4UserNameC? ask = null;
        using var body = new StreamReader(page.Request.Body);
        try { ask = G_Fun.getObFromJosn<WS_Login4UserNameC>(frames.Show(await body.ReadToEndAsync(page.RequestAborted).ConfigureAwait(false))); }
        catch (JsonException) { }
        await Ready.ConfigureAwait(false);
        if (ask == null) page.Response.StatusCode = StatusCodes.Status400BadRequest;
        else await Write(page, frames.Hide(G_Fun.getObToJosn(await Admit(ask, page).ConfigureAwait(false)))).ConfigureAwait(false);
    }

    /// <summary>Whoever can't be let in because nothing can be written down is told so.</summary>
    async Task<WS_Login4UserNameRC> Admit(WS_Login4UserNameC ask, HttpContext page)
    {
        try { return await rules.Accounts.Login(ask, page.Connection.RemoteIpAddress, page.RequestAborted).ConfigureAwait(false); }
        catch (Exception problem) when (Troubles.Unwritten(problem) is { } why) { return new() { tips = why }; }
    }

    async Task Talk(HttpContext page, int half)
    {
        await Ready.ConfigureAwait(false);
        if (!rules.IsHalf(half))
        {
            page.Response.StatusCode = StatusCodes.Status404NotFound;
            return;
        }
        using var socket = await page.WebSockets.AcceptWebSocketAsync().ConfigureAwait(false);
        await new Line(
            socket, frames, rules, half, page.Connection.RemoteIpAddress).Live(pages.Lifetime.ApplicationStopping).ConfigureAwait(false);
    }

    /// <summary>The program around it decides when to end, whatever the system signals.</summary>
    sealed class Guest : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;
        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }

    static Task Write(HttpContext page, string text)
    {
        page.Response.ContentType = "text/plain; charset=utf-8";
        return page.Response.WriteAsync(text);
    }
}

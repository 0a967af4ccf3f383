using System.Net;
using System.Security.Cryptography;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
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
    const string SettingsFile = "server.json";

    readonly WebApplication pages;
    readonly Rules rules;
    readonly Frames frames;

    GameServer(WebApplication pages, Rules rules, ServerSettings settings) =>
        (this.pages, this.rules, Settings, frames) = (pages, rules, settings, settings.Frames());

    /// <summary>What a game needs to find this world: the content of its server.json.</summary>
    public ServerSettings Settings { get; }

    internal Rules Rules => rules;

    /// <summary>Ends when the world can be entered. Who comes earlier waits.</summary>
    public Task Ready => rules.Ready;

    /// <summary>Opens the world of a folder; a new one if nothing is there. It listens before its rules are read.</summary>
    /// <param name="folder">Where the world is kept.</param>
    /// <param name="port">0 takes any that is free.</param>
    /// <param name="address">Who can come: by default only this computer.</param>
    /// <param name="time">The world's clock.</param>
    /// <param name="troubled">Hears what went wrong, for whoever looks after the server.</param>
    public static async Task<GameServer> Start(string folder, int port, IPAddress? address = null, TimeProvider? time = null, Action<string>? troubled = null)
    {
        Directory.CreateDirectory(folder);
        var settings = ReadSettings(Path.Combine(folder, SettingsFile));
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Listen(address ?? IPAddress.Loopback, port);
        });
        builder.Services.AddSingleton<IHostLifetime, Guest>();
        var pages = builder.Build();
        pages.UseWebSockets(new() { KeepAliveInterval = TimeSpan.FromSeconds(20), KeepAliveTimeout = TimeSpan.FromSeconds(40) });
        var rules = new Rules(folder, time ?? TimeProvider.System, isOwn: address == null, troubled);
        var server = new GameServer(pages, rules, settings);
        pages.Run(server.Serve);
        try { await pages.StartAsync().ConfigureAwait(false); }
        catch
        {
            rules.Dispose();
            throw;
        }
        var addresses = pages.Services.GetRequiredService<IServer>().Features.Get<IServerAddressesFeature>()!.Addresses;
        settings.port = new Uri(addresses.First()).Port;
        SaveFiles.Write(Path.Combine(folder, SettingsFile), G_Fun.getObToJosn(settings, Formatting.Indented)); // friends copy it
        return server;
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
    }

    async Task Serve(HttpContext page)
    {
        if (page.Request.Path == "/kiv_version") await Write(page, G_Fun.getObToJosn(new KivVersionData { version = Loading.nowV, isUnShowAds = true })).ConfigureAwait(false);
        else if (page.Request.Path == "/MoreGame") await Write(page, "[]").ConfigureAwait(false);
        else if (page.Request.Path == LoginMessages.Login.Page) await Login(page).ConfigureAwait(false);
        else if (page.Request.Path == "/Chat" && page.WebSockets.IsWebSocketRequest && int.TryParse(page.Request.Query["half"], out int half)) await Talk(page, half).ConfigureAwait(false);
        else page.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    async Task Login(HttpContext page)
    {
        WS_Login4UserNameC? ask = null;
        try { ask = G_Fun.getObFromJosn<WS_Login4UserNameC>(frames.Show(page.Request.Query["v"].ToString())); }
        catch (JsonException) { }
        await Ready.ConfigureAwait(false);
        if (ask == null) page.Response.StatusCode = StatusCodes.Status400BadRequest;
        else await Write(page, frames.Hide(G_Fun.getObToJosn(await rules.Accounts.Login(ask).ConfigureAwait(false)))).ConfigureAwait(false);
    }

    async Task Talk(HttpContext page, int half)
    {
        await Ready.ConfigureAwait(false);
        using var socket = await page.WebSockets.AcceptWebSocketAsync().ConfigureAwait(false);
        await new Line(socket, frames, rules, half, page.Connection.RemoteIpAddress).Live(pages.Lifetime.ApplicationStopping).ConfigureAwait(false);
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

    /// <summary>The world's own settings. The first start draws a key, so that no two worlds share one.</summary>
    static ServerSettings ReadSettings(string path)
    {
        if (File.Exists(path)) return G_Fun.getObFromJosn<ServerSettings>(SaveFiles.Read(path)) ?? throw new InvalidDataException($"{path} is empty. Delete it, and a new key is drawn.");
        return new()
        {
            host = "127.0.0.1",
            key = Convert.ToHexString(RandomNumberGenerator.GetBytes(16)),
            vector = Convert.ToBase64String(RandomNumberGenerator.GetBytes(16)),
        };
    }
}

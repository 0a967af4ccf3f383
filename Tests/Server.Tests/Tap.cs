/*
 * Relays connections between a game and a local server and keeps the bytes of both directions in
 * one buffer. The constructor opens a free port and starts Listen, which hands each accepted
 * client to Pass; that connects to the server and runs one Copy each way. DisposeAsync closes
 * everything and waits for these tasks to end.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Varnok.Server.Tests;

/// <summary>Somebody between a game and its server, who writes down everything that passes.</summary>
sealed class Tap : IAsyncDisposable
{
    readonly TcpListener door = new(IPAddress.Any, 0);
    readonly MemoryStream heard = new();
    readonly ConcurrentBag<TcpClient> open = [];
    readonly Task life;

    public Tap(int server)
    {
        door.Start();
        life = Listen(server);
    }

    public int Port => ((IPEndPoint)door.LocalEndpoint).Port;

    /// <summary>
    /// Several Copy tasks write to the buffer, so it is read under the same lock; the array is a
    /// snapshot.
    /// </summary>
    public byte[] Heard { get { lock (heard) return heard.ToArray(); } }

    async Task Listen(int server)
    {
        List<Task> lines = [];
        try { while (true) lines.Add(Pass(await door.AcceptTcpClientAsync(), server)); }
        catch (SocketException) { }
        catch (ObjectDisposedException) { }
        await Task.WhenAll(lines);
    }

    async Task Pass(TcpClient game, int port)
    {
        using var _ = game;
        using var server = new TcpClient();
        open.Add(game);
        open.Add(server);
        await server.ConnectAsync(IPAddress.Loopback, port);
        await Task.WhenAll(Copy(game.GetStream(), server.GetStream()), Copy(server.GetStream(), game.GetStream())); // who hangs up may still be answered
    }

    async Task Copy(NetworkStream from, NetworkStream to)
    {
        byte[] part = new byte[4096];
        try
        {
            while (await from.ReadAsync(part) is > 0 and var length)
            {
                // Written down before it is sent on, so whatever a receiver has got is already in
                // Heard.
                lock (heard) heard.Write(part, 0, length);
                await to.WriteAsync(part.AsMemory(0, length));
            }
            to.Socket.Shutdown(SocketShutdown.Send);
        }
        catch (IOException) { } // one of them has gone
        catch (ObjectDisposedException) { }
        catch (SocketException) { }
    }

    public async ValueTask DisposeAsync()
    {
        // Stopping makes the pending accept throw, which ends the loop in Listen; life then still
        // waits for the open connections, so they are closed before it is awaited.
        door.Stop();
        foreach (var line in open) line.Dispose(); // some are kept for a next question
        await life;
    }
}

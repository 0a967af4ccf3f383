using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Varnok.Tests;

/// <summary>
/// A server on this machine that takes one connection at a time and says what a test wants it to say.
/// </summary>
sealed class SmallServer : IDisposable
{
    public const string Key = "a key for tests";
    public static readonly byte[] Vector = [.. Enumerable.Range(1, 16).Select(i => (byte)i)];

    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    WebSocket? socket;

    public SmallServer() => listener.Start();

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>The request with which the connection began.</summary>
    public string Hello { get; private set; } = "";

    public void Accept()
    {
        var stream = new NetworkStream(Done(listener.AcceptSocketAsync()), ownsSocket: true);
        var head = new StringBuilder();
        while (!head.ToString().EndsWith("\r\n\r\n")) head.Append((char)stream.ReadByte());
        Hello = head.ToString();
        string key = Hello.Split("\r\n").First(line => line.StartsWith("Sec-WebSocket-Key:")).Split(':')[1].Trim();
#pragma warning disable CA5350 // The protocol wants this digest; it protects nothing.
        string proof = Convert.ToBase64String(SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11")));
#pragma warning restore CA5350
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\nSec-WebSocket-Accept: {proof}\r\n\r\n"));
        socket?.Dispose();
        socket = WebSocket.CreateFromStream(stream, new WebSocketCreationOptions { IsServer = true });
    }

    /// <summary>The next request, as it was before it was hidden.</summary>
    public WS_Msg Take()
    {
        using var frame = new MemoryStream();
        byte[] buffer = new byte[1 << 14];
        WebSocketReceiveResult part;
        do
        {
            part = Done(socket!.ReceiveAsync(buffer, default));
            frame.Write(buffer, 0, part.Count);
        }
        while (!part.EndOfMessage);
        return new Frames(Key, Vector).ReadAsked(Encoding.UTF8.GetString(frame.ToArray()))!;
    }

    public void Say(string frame) =>
        Done(socket!.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default));

    /// <summary>Says goodbye; the game has then handled everything said before.</summary>
    public void Close() => Done(socket!.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default));

    /// <summary>Is gone without a word.</summary>
    public void Vanish() => socket!.Abort();

    public static string Frame(WS_Msg msg, string key = Key) => new Frames(key, Vector).Tell(msg);

    public void Dispose()
    {
        socket?.Dispose();
        listener.Dispose();
    }

    /// <summary>Nothing here takes long; the limit only keeps a broken game from holding up all other tests.</summary>
    public static T Done<T>(Task<T> work)
    {
        Done((Task)work);
        return work.Result;
    }

    /// <inheritdoc cref="Done{T}"/>
    public static void Done(Task work) =>
        Assert.True(work.Wait(TimeSpan.FromMinutes(2)), "The other side never answered.");
}

using System.Net.WebSockets;
using System.Text;

namespace Varnok;

/// <summary>
/// One web socket to a server, from its opening until either side ends it. It knows texts, not what they mean.
/// </summary>
public sealed class Connection : IDisposable
{
    /// <summary>A longer message is no answer of ours; who sends one is not listened to any more.</summary>
    public const int MostBytes = 16 << 20;

    static readonly TimeSpan silence = TimeSpan.FromSeconds(30);

    readonly TimeSpan patience;
    readonly ClientWebSocket socket = new();
    readonly CancellationTokenSource life = new();
    readonly SemaphoreSlim turn = new(1);
    readonly byte[] buffer = new byte[1 << 14];

    public Connection(ServerSettings server)
    {
        patience = server.Patience;
        socket.Options.RemoteCertificateValidationCallback = (_, certificate, _, problems) =>
            server.IsTrusted(certificate, problems);
        // Asks by itself whether the other side still lives, so nobody has to wait for that answer before sending.
        socket.Options.KeepAliveInterval = socket.Options.KeepAliveTimeout = silence;
        if (server.origin.Length > 0) socket.Options.SetRequestHeader("Origin", server.origin);
    }

    public bool IsOpen => socket.State == WebSocketState.Open;

    public async Task Open(Uri address)
    {
        using var attempt = CancellationTokenSource.CreateLinkedTokenSource(life.Token);
        attempt.CancelAfter(patience);
        if (address.IsLoopback) socket.Options.Proxy = null; // one's own world lies on this side of it
        await socket.ConnectAsync(address, attempt.Token).ConfigureAwait(false);
    }

    /// <summary>The next message, or null when the server has said goodbye.</summary>
    public async Task<string?> Read()
    {
        using var message = new MemoryStream();
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), life.Token).ConfigureAwait(false);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            if (message.Length + part.Count > MostBytes)
                throw new InvalidDataException($"The server sends more than {MostBytes} bytes at once.");
            message.Write(buffer, 0, part.Count);
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
        }
    }

    /// <summary>
    /// Sends a message after those that already wait. A failure ends the connection, which the reading side notices.
    /// </summary>
    public async Task Send(string message)
    {
        try
        {
            await turn.WaitAsync(life.Token).ConfigureAwait(false);
            try { await socket.SendAsync(Encoding.UTF8.GetBytes(message), WebSocketMessageType.Text, true, life.Token).ConfigureAwait(false); }
            finally { turn.Release(); }
        }
        catch (Exception problem) when (IsLoss(problem)) { Dispose(); }
    }

    /// <summary>Is this how a connection ends, and no fault of the game?</summary>
    public static bool IsLoss(Exception problem) =>
        problem is WebSocketException or IOException or InvalidDataException or OperationCanceledException or InvalidOperationException;

    public void Dispose()
    {
        life.Cancel();
        socket.Dispose();
    }
}

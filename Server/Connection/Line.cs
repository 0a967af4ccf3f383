using System.Net;
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;
using Newtonsoft.Json;

namespace Varnok.Server;

/// <summary>
/// A connection to one game. It hides and shows texts beside the rules, reads the next request only after the last one was
/// answered, and drops whoever doesn't speak the language or doesn't listen.
/// </summary>
sealed class Line(WebSocket socket, Frames frames, Rules rules, int half, IPAddress? from)
{
    const int MostBytes = 64 << 10, MostReportBytes = 4 << 20, MostWaiting = 1000;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <summary>Whoever reports a trouble reads first what he is going to send, and a long life takes a while on its way.</summary>
    static readonly TimeSpan patienceWithReports = TimeSpan.FromMinutes(2);

    /// <summary>What he is told, in order. Between two messages, none means that his request is done.</summary>
    readonly Channel<WS_Msg?> telling =
        Channel.CreateBounded<WS_Msg?>(new BoundedChannelOptions(MostWaiting) { SingleReader = true, AllowSynchronousContinuations = true });
    readonly byte[] buffer = new byte[4 << 10];
    TaskCompletionSource done = new();

    /// <summary>The half of the world that the game wants to speak with.</summary>
    public int Half { get; } = half;

    /// <summary>Where the game runs, as far as the net tells.</summary>
    public string From { get; } = Accounts.HouseOf(from);

    /// <summary>It runs on another computer than the server.</summary>
    public bool IsElsewhere { get; } = from != null && !IPAddress.IsLoopback(from);

    /// <summary>Set by the rules once a ticket was shown.</summary>
    public Player? Player { get; set; }

    /// <summary>Sends messages in one frame: all of them arrive, or none.</summary>
    public void Say(IReadOnlyList<WS_Msg> messages)
    {
        if (messages.Count == 0) return;
        var frame = messages.Count == 1 ? messages[0] : new WS_Msg
        {
            tag = -1,
            eTag = WS_Enum.WS_MultipleMsg4S,
            data = G_Fun.getObToJosn(new WS_MultipleMsgRC { list = [.. messages.Select(msg => msg.toJsonS())] }),
        };
        rules.Say(() => { if (!telling.Writer.TryWrite(frame)) End(); });
    }

    /// <summary>Ends the connection, as soon as what was said has left.</summary>
    public void Leave() => rules.Say(FallSilent);

    void FallSilent() => telling.Writer.TryComplete();

    void End()
    {
        FallSilent();
        socket.Abort();
    }

    /// <summary>Listens and speaks until either side has enough.</summary>
    public async Task Live(CancellationToken stop)
    {
        using var stopping = stop.Register(End);
        Task listening = Quietly(Listen), speaking = Quietly(Speak);
        await Task.WhenAny(listening, speaking).ConfigureAwait(false);
        FallSilent();
        await speaking.ConfigureAwait(false);
        await Task.WhenAny(listening, Task.Delay(patience, stop)).ConfigureAwait(false); // for his goodbye
        socket.Abort();
        await listening.ConfigureAwait(false);
        rules.Post(() => { if (Player != null) rules.Leave(Player); });
    }

    /// <summary>
    /// Somebody who is gone or speaks nonsense is not worth a word. Whatever else ends a line, it ends no more than
    /// that.
    /// </summary>
    async Task Quietly(Func<Task> work)
    {
        try { await work().ConfigureAwait(false); }
        catch (Exception problem) when (problem is WebSocketException or IOException or OperationCanceledException
            or JsonException or InvalidDataException or FormatException)
        { }
        catch (Exception problem) { rules.Post(() => GameLog.Current.Error($"A line has ended. {problem}")); }
    }

    async Task Listen()
    {
        using var hello = new CancellationTokenSource(Half == Rules.Reports ? patienceWithReports : patience, rules.Time);
        while (await Read(Player == null ? hello.Token : default).ConfigureAwait(false) is { } frame)
        {
            var msg = frames.ReadAsked(frame) ?? throw new InvalidDataException("An empty envelope.");
            foreach (var one in msg.eTag == WS_Enum.WS_MultipleMsg4C ? Opened(msg) : [msg])
                await Answer(one).ConfigureAwait(false);
        }
    }

    /// <summary>
    /// Ends when he has been told everything. Whoever has told it goes on here, so that no other thread must wake.
    /// </summary>
    Task Answer(WS_Msg msg)
    {
        var done = this.done = new();
        rules.Post(() =>
        {
            try { rules.Take(this, msg); }
            catch (JsonException) { End(); }
            finally { rules.Say(() => { if (!telling.Writer.TryWrite(null)) done.TrySetResult(); }); }
        });
        return done.Task;
    }

    IEnumerable<WS_Msg> Opened(WS_Msg batch) =>
        from frame in G_Fun.getObFromJosn<WS_MultipleMsgC>(batch.data ?? "")?.list ?? []
        select frames.ReadAsked(frame) ?? throw new InvalidDataException("An empty envelope.");

    async Task<string?> Read(CancellationToken until)
    {
        using var message = new MemoryStream();
        while (true)
        {
            var part = await socket.ReceiveAsync(buffer.AsMemory(), until).ConfigureAwait(false);
            if (part.MessageType == WebSocketMessageType.Close) return null;
            if (message.Length + part.Count > (Half == Rules.Reports ? MostReportBytes : MostBytes))
                throw new InvalidDataException("Too much at once.");
            message.Write(buffer, 0, part.Count);
            if (part.EndOfMessage) return Encoding.UTF8.GetString(message.GetBuffer(), 0, (int)message.Length);
        }
    }

    async Task Speak()
    {
        try
        {
            await foreach (var msg in telling.Reader.ReadAllAsync().ConfigureAwait(false))
                if (msg == null) done.SetResult();
                else
                    await socket.SendAsync(
                        Encoding.UTF8.GetBytes(frames.Tell(msg)), WebSocketMessageType.Text, true, default).ConfigureAwait(false);
            await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default).ConfigureAwait(false);
        }
        finally
        {
            FallSilent();
            done.TrySetResult();
        }
    }
}

namespace Varnok;

/// <summary>
/// Talks with a server (WS = web socket), beside the game: the screen never waits for it. There is one connection at a
/// time. When it is lost, the player is told, and the game goes on.
/// </summary>
public sealed partial class WS_Run(Session session, ServerSettings server) : IDisposable
{
    readonly Lock guard = new();
    Connection? m_oWS;

    /// <summary>The server of the shared world listens to nobody who hasn't said first who he is.</summary>
    bool isIntroduced;

    /// <summary>The last attempt to connect; it ends when the connection is open or has failed.</summary>
    internal Task Opening { get; private set; } = Task.CompletedTask;

    /// <summary>The last connection; it ends when everything that it brought is done.</summary>
    internal Task Life { get; private set; } = Task.CompletedTask;

    public bool getIsConnected() => m_oWS is { IsOpen: true };

    /// <summary>Still on the way to the server, or with a long message that a slow line takes some time to carry?</summary>
    public bool IsBusy => !Opening.IsCompleted || !leaving.IsCompleted;

    /// <summary>Connects. An older connection ends, and what was asked there stays without an answer.</summary>
    public void Start()
    {
        Dispose();
        var opened = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        var connection = new Connection(server);
        lock (guard) (m_oWS, isIntroduced) = (connection, false);
        Opening = opened.Task;
        Life = Task.Run(async () =>
        {
            try { await Live(connection, server.AddressOf("/Chat?half=" + session.KV.m_sPort, "ws"), opened).ConfigureAwait(false); }
            finally { opened.TrySetResult(); }
        });
    }

    /// <summary>Ends the connection without a word.</summary>
    public void Dispose()
    {
        Connection? old;
        lock (guard)
        {
            (old, m_oWS) = (m_oWS, null);
            Forget();
        }
        old?.Dispose();
    }

    async Task Live(Connection connection, Uri? address, TaskCompletionSource opened)
    {
        bool wasOpen = false;
        try
        {
            await connection.Open(address ?? throw new UriFormatException("The server's host is no name and no address.")).ConfigureAwait(false);
            wasOpen = true;
            session.Log.Write("已经连接服务器 " + address);
            session.Loom.Queue(Manage.ConnectedWS);
            opened.SetResult();
            while (await connection.Read().ConfigureAwait(false) is { } frame) session.Run(() => OnMessage(frame, connection));
        }
        catch (Exception problem) when (Connection.IsLoss(problem) || problem is UriFormatException)
        {
            session.Log.Write("服务器断开 " + problem.Message);
        }
        finally { Lost(connection, wasOpen); }
    }

    /// <summary>Tells the player, unless we ended the connection ourselves or nobody waited for anything.</summary>
    void Lost(Connection connection, bool wasOpen)
    {
        bool isAwaited;
        lock (guard)
        {
            if (m_oWS != connection) return;
            m_oWS = null;
            isAwaited = Forget();
        }
        connection.Dispose();
        if (session.World == World.Above) TellLost();
        else if (!wasOpen) session.Tell(server.Distrust ?? "无法连接服务器，请稍后再试。");
        else if (isAwaited) TellLost();
    }

    /// <summary>A request found no server, or lost it before the answer came.</summary>
    void TellLost()
    {
        session.Loom.Queue(() => WaitingMa.GI()?.end());
        if (session.World == World.Above) session.Loom.Queue(Manage.ShowReLogin);
        else session.Tell("与服务器的连接已断开，请重新发送。");
    }
}

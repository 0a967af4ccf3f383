using System.Collections.Concurrent;
using Newtonsoft.Json;

namespace Varnok.Tools;

/// <summary>Somebody in the world above who needs no game: he speaks its language, and that is all he is.</summary>
public sealed class Visitor(ServerSettings settings) : IDisposable
{
    readonly Frames frames = settings.Frames();

    /// <summary>What waits for an answer on the line that is open now.</summary>
    ConcurrentDictionary<int, TaskCompletionSource<string>> asked = [];
    Connection? connection;
    int tag = -1;

    /// <summary>What the server told him unasked, in order.</summary>
    public ConcurrentQueue<WS_Msg> Heard { get; } = [];

    /// <summary>He is told something unasked. It comes on a worker, one after the other.</summary>
    public event Action<WS_Msg>? Told;

    /// <summary>The line has ended.</summary>
    public Task Gone { get; private set; } = Task.CompletedTask;

    public WS_Login4VerifyC? Ticket { get; set; }

    /// <summary>How often he was answered.</summary>
    public int Answers { get; private set; }

    public async Task<WS_Login4UserNameRC> Login(string name, string password)
    {
        string ask = G_Fun.getObToJosn(new WS_Login4UserNameC { UserName = name, Pwd = password, uid = "visitor" });
        var page = settings.AddressOf(LoginMessages.Login.Page!)!;
        string hidden = await G_Fun.GetHttpWebRequest(settings, page, TimeSpan.FromMinutes(2), frames.Hide(ask)).ConfigureAwait(false)
            ?? throw new IOException("Nobody answers at " + page.Authority);
        var reply = G_Fun.getObFromJosn<WS_Login4UserNameRC>(frames.Show(hidden))!;
        Ticket = reply.m_oVC;
        return reply;
    }

    /// <summary>Comes by a half of the world and shows his ticket.</summary>
    public async Task<WS_Login4VerifyRC> Come(int half = 5964)
    {
        await Knock(half).ConfigureAwait(false);
        return await Ask(LoginMessages.Verify, Ticket!).ConfigureAwait(false);
    }

    /// <summary>Opens a line and says nothing yet.</summary>
    public async Task Knock(int half)
    {
        connection?.Dispose();
        var line = connection = new Connection(settings);
        await line.Open(settings.AddressOf("/Chat?half=" + half, "ws")!).ConfigureAwait(false);
        Gone = Listen(line, asked = []);
    }

    /// <summary>Goes up to the world above, for the first time if need be. Answers his save.</summary>
    public async Task<string> Enter() =>
        (await Ask(WorldMessages.Ancestor, new() { isYK = true }).ConfigureAwait(false)).sd is { Length: > 0 } save
            ? save
            : (await Ask(WorldMessages.NewAncestor, new() { isYK = true }).ConfigureAwait(false)).sd;

    /// <summary>Somebody new, with a name of his own, who lives above from now on.</summary>
    public static async Task<Visitor> Arrive(ServerSettings world, string name)
    {
        var visitor = new Visitor(world);
        await visitor.Login("visitor" + name, "secret").ConfigureAwait(false);
        await visitor.Come().ConfigureAwait(false);
        await visitor.Ask(LoginMessages.Register, new() { nickName = name }).ConfigureAwait(false);
        await visitor.Enter().ConfigureAwait(false);
        return visitor;
    }

    /// <summary>Knocks until the server is there again, and goes up.</summary>
    public async Task ComeBack()
    {
        while (true)
        {
            try
            {
                await Come().ConfigureAwait(false);
                await Enter().ConfigureAwait(false);
                return;
            }
            catch (Exception problem) when (Connection.IsLoss(problem)) { await Task.Delay(20).ConfigureAwait(false); }
        }
    }

    /// <summary>The number of the next request. Whoever comes back with an old ticket goes on counting.</summary>
    public int NextTag() => Interlocked.Increment(ref tag);

    /// <summary>Somebody else has spoken with the same ticket: he goes on counting where that one stopped.</summary>
    public void GoOnAfter(Visitor other) => tag = Math.Max(tag, other.tag);

    /// <summary>Asks and waits for the answer, whether it is granted or not.</summary>
    public async Task<TReply> Ask<TAsk, TReply>(Request<TAsk, TReply> question, TAsk ask) where TAsk : class where TReply : class
    {
        var msg = new WS_Msg { tag = NextTag(), eTag = question.Code, data = G_Fun.getObToJosn(ask) };
        return G_Fun.getObFromJosn<TReply>(await Ask(msg).ConfigureAwait(false))
            ?? throw new InvalidDataException($"{question} was answered with nothing.");
    }

    public Task<TReply> Ask<TReply>(Request<TReply> question) where TReply : class => Ask(question, "");

    /// <summary>Sends an envelope as it is; its answer is the record's text.</summary>
    public async Task<string> Ask(WS_Msg msg)
    {
        var answer = new TaskCompletionSource<string>(TaskCreationOptions.RunContinuationsAsynchronously);
        asked[msg.tag] = answer;
        var gone = Gone;
        await Say(frames.Ask(msg)).ConfigureAwait(false);
        await Task.WhenAny(answer.Task, gone).ConfigureAwait(false);
        return answer.Task.IsCompleted
            ? await answer.Task.ConfigureAwait(false)
            : throw new IOException("The line had ended before the question was asked.");
    }

    /// <summary>Sends an envelope and waits for nothing.</summary>
    public Task Say(WS_Msg msg) => Say(frames.Ask(msg));

    /// <summary>Sends any text at all.</summary>
    public Task Say(string frame) => connection!.Send(frame);

    public void Dispose() => connection?.Dispose();

    async Task Listen(Connection line, ConcurrentDictionary<int, TaskCompletionSource<string>> asked)
    {
        try
        {
            while (await line.Read().ConfigureAwait(false) is { } frame)
            {
                var msg = frames.ReadTold(frame)!;
                if (msg.eTag != WS_Enum.WS_MultipleMsg4S) Take(msg, asked);
                else foreach (string one in G_Fun.getObFromJosn<WS_MultipleMsgRC>(msg.data!)!.list) Take(Frames.Read(one)!, asked);
            }
        }
        catch (Exception problem) when (Connection.IsLoss(problem) || problem is JsonException) { }
        foreach (int open in asked.Keys)
            if (asked.TryRemove(open, out var answer))
                answer.TrySetException(new IOException("The line ended before the answer came."));
    }

    void Take(WS_Msg msg, ConcurrentDictionary<int, TaskCompletionSource<string>> asked)
    {
        if (asked.TryRemove(msg.tag, out var answer))
        {
            Answers++;
            answer.SetResult(msg.data ?? "null");
        }
        else
        {
            Heard.Enqueue(msg);
            Told?.Invoke(msg);
        }
    }
}

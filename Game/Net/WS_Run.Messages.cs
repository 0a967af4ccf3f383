using System.Diagnostics;

namespace Varnok;

// What travels: every request in a numbered, encrypted envelope, every reply back to whoever asked under its number.
public sealed partial class WS_Run
{
    readonly Dictionary<int, Question> dicCB = [];
    readonly List<string> postList = [];
    readonly Frames frames = server.Frames();
    int uID;
    long asked; // when the last request left
    Task leaving = Task.CompletedTask; // it waits for those before it

    /// <summary>What is on its way.</summary>
    sealed record Question(WS_Enum Code, string Ask)
    {
        /// <summary>Who waits for the answer.</summary>
        public required Action<string> Taker { get; set; }

        /// <summary>The player has been told that it takes too long.</summary>
        public bool IsLate { get; set; }
    }

    /// <summary>Does anybody wait for an answer?</summary>
    public bool IsAwaited { get { lock (guard) return dicCB.Count > 0; } }

    /// <summary>Sends a request, from any thread.</summary>
    /// <param name="data">The request's record, as JSON.</param>
    /// <param name="e">What it asks for.</param>
    /// <param name="a">Gets the reply's record, on a worker; without it no reply is awaited.</param>
    /// <param name="isSend">Otherwise it waits for <see cref="PostListMsg"/>.</param>
    public void WS_Post(string data, WS_Enum e, Action<string>? a, bool isSend = true)
    {
        int tag = Interlocked.Increment(ref uID) - 1;
        if (session.KV.isShowMsg) session.Log.Write($"Post {e} {session.Manage.m_sID}");
        asked = Stopwatch.GetTimestamp();
        string frame = frames.Ask(new WS_Msg { tag = tag, data = data, eTag = e });
        Connection? to;
        lock (guard)
        {
            bool isOpen = getIsConnected();
            isIntroduced |= isOpen && (e == WS_Enum.WS_Login4Verify || session.World != World.Above);
            to = isOpen && isIntroduced ? m_oWS : null;
            if (to != null && a != null) dicCB.Add(tag, new(e, data) { Taker = a });
            if (to != null && !isSend) { postList.Add(frame); return; }
        }
        if (to != null) leaving = to.Send(frame);
        else if (m_oWS == null) TellLost(); // else the line is on its way, and whoever comes by it asks anew
    }

    /// <summary>The player waits no longer for what is still to come.</summary>
    public void StopWaiting()
    {
        lock (guard) foreach (var question in dicCB.Values) question.IsLate = true;
    }

    /// <summary>
    /// Gives a late answer to whoever asks for the same again; false when none is to come. On a poor line one tries twice, and wants it
    /// once.
    /// </summary>
    public bool TakeOver(string data, WS_Enum e, Action<string> a)
    {
        lock (guard)
        {
            if (dicCB.Values.FirstOrDefault(one => one.IsLate && one.Code == e && one.Ask == data) is not { } question) return false;
            (question.Taker, question.IsLate) = (a, false);
            return true;
        }
    }

    /// <summary>Sends everything that waits, in one message.</summary>
    public void PostListMsg()
    {
        WS_MultipleMsgC batch;
        lock (guard)
        {
            if (postList.Count == 0) return;
            batch = new WS_MultipleMsgC { list = [.. postList] };
            postList.Clear();
        }
        WS_Post(G_Fun.getObToJosn(batch), WS_Enum.WS_MultipleMsg4C, null);
    }

    /// <summary>
    /// Takes one message of the server. What is damaged or not for us is noted and dropped; the next one counts again.
    /// </summary>
    void OnMessage(string text, Connection from)
    {
        try
        {
            var msg = frames.ReadTold(text);
            List<WS_Msg?> told = msg is not { eTag: WS_Enum.WS_MultipleMsg4S or WS_Enum.WS_MultipleMsg4C } ? [msg]
                : [.. (G_Fun.getObFromJosn<WS_MultipleMsgRC>(msg.data ?? "")?.list ?? []).Select(Frames.Read)];
            bool isAnswer = told.Exists(one => one?.tag >= 0); // what a deed has brought comes with its answer
            foreach (var one in told) doMsg(one, from, isAnswer);
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            session.Log.Error($"OnMessage Error: {problem.GetType().Name}"); // its text could quote what travelled
        }
    }

    void doMsg(WS_Msg? msg, Connection from, bool isAnswer)
    {
        if (msg == null) return;
        if (session.KV.isShowMsg) session.Log.Write($"{msg.eTag} {session.Manage.m_sID}");
        if (session.KV.isShowWS_Time) session.Log.Write($"DateTime总共花费 {Stopwatch.GetElapsedTime(asked).TotalMilliseconds:F0} ms.");
        if (TakerOf(msg, from, isAnswer) is not { } taker)
        {
            if (m_oWS == from) session.Log.Error($"OnMessage Error: nobody asked for {msg.eTag}");
            return;
        }
        taker(msg.data ?? "");
    }

    /// <summary>
    /// Who takes this message? Nobody if it is the last word of an earlier line. While the game is played alone only
    /// whoever asked: nothing that comes unasked may touch the player's life.
    /// </summary>
    Action<string>? TakerOf(WS_Msg msg, Connection from, bool isAnswer)
    {
        if (msg.eTag == WS_Enum.Error) return null;
        lock (guard)
        {
            if (m_oWS != from) return null;
            if (dicCB.Remove(msg.tag, out var question)) return question.Taker;
        }
        return KV.isWS2Client || Messages.Told(msg.eTag) is not { } push ? null : text => push.Receive(text, isAside: !isAnswer);
    }

    /// <summary>Drops all open questions; was there any?</summary>
    bool Forget()
    {
        bool isAwaited = dicCB.Count > 0;
        dicCB.Clear();
        postList.Clear();
        return isAwaited;
    }
}

using System.Diagnostics;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>A question of the game, whatever its records are.</summary>
public abstract class Request(WS_Enum code, Type asked, Type told) : Message(code, asked, told)
{
    /// <summary>Goes to a server in every world, also while the game is played alone.</summary>
    public bool IsForServer { get; init; }

    /// <summary>The game asks it by itself, while the player writes or taps: nothing may come between.</summary>
    public bool IsAside { get; init; }

    /// <summary>The web page that answers it, for what is asked before there is a connection.</summary>
    public string? Page { get; init; }

    /// <summary>Can the game answer it by itself?</summary>
    public abstract bool HasAnswer { get; }

    /// <summary>
    /// The game's own answer, from record to record as JSON; "null" for what only a server could answer.
    /// </summary>
    internal abstract string AnswerText(string ask);

    /// <summary>Does the question stay in this game?</summary>
    protected bool StaysHere => !IsForServer && KV.isWS2Client;

    /// <summary>
    /// Sends the question, as a rule under a cover that keeps the player from tapping on until the answer is there.
    /// </summary>
    protected void Send(string ask, Action<string> take, bool isSend, bool isAside = false)
    {
        if (Page != null)
        {
            AskPage(Session.Current, ask, UnderCover(take));
            return;
        }
        if (Manage.m_oWS_Run is not { } server)
        {
            Refuse(Refusal.NotHere);
            return;
        }
        if (!IsAside && !isAside) take = UnderCover(take);
        if (!server.TakeOver(ask, Code, take)) server.WS_Post(ask, Code, take, isSend);
    }

    /// <summary>
    /// Lays the cover, which only this answer lifts, whatever else a server says meanwhile. If it can't be read, the wait ends by
    /// itself, with a word to the player.
    /// </summary>
    static Action<string> UnderCover(Action<string> take)
    {
        var loom = Session.Current.Loom;
        WaitingMa? cover = null;
        if (Manage.IsMainThread) Lay(); // on a busy machine a second tap comes before the next step
        else loom.Queue(Lay);
        return reply =>
        {
            take(reply);
            loom.Queue(() => cover?.end());
        };

        void Lay()
        {
            UIManage.GI().ShowWaitTime(isMain: true);
            cover = WaitingMa.GI();
        }
    }

    /// <summary>Asks by a web page, hidden as everything else. No answer in time is told like a refusal.</summary>
    void AskPage(Session session, string ask, Action<string> take) => Task.Run(async () =>
    {
        var (server, frames, asked) = (session.KV.Server, session.KV.Server.Frames(), Stopwatch.GetTimestamp());
        string? reply = server.AddressOf(Page!) is { } url
            ? await G_Fun.GetHttpWebRequest(server, url, server.Patience, frames.Hide(ask)).ConfigureAwait(false)
            : null;
        if (reply != null && session.KV.isShowWS_Time) session.Log.Write($"GetHttpWebRequest DateTime总共花费 {Stopwatch.GetElapsedTime(asked).TotalMilliseconds:F0} ms.");
        session.Run(() =>
        {
            try { take(reply != null ? frames.Show(reply) : G_Fun.getObToJosn(server.Distrust is { } why ? new WS_NormalRC { tips = why } : null)); }
            catch (JsonException) { take("null"); } // another server, or none of ours
        });
    });

    /// <summary>The same road for whoever has only texts.</summary>
    internal void Post(string ask, Action<string>? take, bool isSend)
    {
        if (StaysHere) take?.Invoke(AnswerText(ask));
        else Send(ask, take ?? (_ => { }), isSend);
    }

    /// <summary>What one reads when something has failed and nobody knows why.</summary>
    public const string NoReason = "操作失败，请检测网络是否连接。\n若网络无问题，请尝试重进游戏。";

    /// <summary>Tells why something was refused, one message a line.</summary>
    internal static void Refuse(string? tips) => Loom.QueueOnMainThread(() =>
    {
        UIManage.GI().ReleaseGains(); // no other end will come that they could stand below
        foreach (string line in (string.IsNullOrEmpty(tips) ? NoReason : tips).Split('\n'))
        {
            UIManage.GI().Refuse(line);
            if (line.Length > Tale) Session.Current.Screen.Tell(line); // somebody tells why: that can be read again
        }
    });

    const int Tale = 30;
}

/// <summary>
/// A question of the game and its answer. In the world above a server answers; whoever plays alone gets the game's own
/// answer, or learns that there is none here.
/// </summary>
public class Request<TAsk, TReply>(WS_Enum code) : Request(code, typeof(TAsk), typeof(TReply)) where TAsk : class where TReply : class
{
    /// <summary>How the game answers by itself.</summary>
    public Func<TAsk, TReply>? Here { get; init; }

    /// <summary>Refusals of which the rules tell by themselves.</summary>
    public Predicate<TReply>? IsTold { get; init; }

    public override bool HasAnswer => Here != null;

    /// <summary>Lets the server know, and goes on: nobody waits for an answer.</summary>
    public void Mention(TAsk word)
    {
        if (!StaysHere) Manage.m_oWS_Run?.WS_Post(Written(word), Code, _ => { });
    }

    /// <summary>
    /// Asks. The answer comes on the game's own thread: at once when the game gives it, otherwise in a later step.
    /// </summary>
    /// <param name="ask">The question's record.</param>
    /// <param name="then">Gets what was granted.</param>
    /// <param name="refused">Gets a refusal, which the player has been told already.</param>
    /// <param name="isSend">Send at once, not with the next batch.</param>
    /// <param name="isAside">This time the game asks by itself, as with <see cref="Request.IsAside"/>.</param>
    public void Ask(TAsk ask, Action<TReply>? then = null, Action<TReply>? refused = null, bool isSend = true, bool isAside = false)
    {
        if (!StaysHere)
        {
            var loom = Session.Current.Loom;
            Send(Written(ask), reply => loom.Queue(Outcome(ReadTold<TReply>(reply), then, refused, WhyNot(reply))), isSend, isAside);
        }
        else if (Here == null) Refuse(Refusal.NotHere);
        else Outcome(Here(ask), then, refused)();
    }

    static string Written(TAsk ask)
    {
        if (ask is GameQuestion question) question.s_e = ManageSave.getSDE();
        return G_Fun.getObToJosn(ask);
    }

    /// <summary>A server refuses everything in the same way, also where the answer's own record has no room for it.</summary>
    static string? WhyNot(string reply) =>
        !typeof(TReply).IsAssignableTo(typeof(WS_NormalRC)) && ReadTold<WS_NormalRC>(reply) is { isSuc: false, tips: { Length: > 0 } why } ? why : null;

    /// <summary>Tells a refusal; answers what is left to do on the game's thread.</summary>
    Action Outcome(TReply? reply, Action<TReply>? then, Action<TReply>? refused, string? why = null)
    {
        if (why == null && reply is not (null or WS_NormalRC { isSuc: false })) return () => then?.Invoke(reply);
        if (reply == null || IsTold?.Invoke(reply) != true) Refuse(why ?? (reply as WS_NormalRC)?.tips);
        return () => { if (reply != null) refused?.Invoke(reply); };
    }

    internal override string AnswerText(string ask) => G_Fun.getObToJosn(Here?.Invoke(G_Fun.getObFromJosn<TAsk>(ask)
        ?? throw new ArgumentException($"The question {this} is empty.")));
}

/// <summary>What is asked about the game that is played.</summary>
public abstract class GameQuestion
{
    /// <summary>Its kind, filled in when the question leaves.</summary>
    public SaveDataE s_e;
}

/// <summary>A question that needs no record: the empty text travels.</summary>
public sealed class Request<TReply>(WS_Enum code) : Request<string, TReply>(code) where TReply : class
{
    /// <inheritdoc cref="Request{TAsk, TReply}.Ask"/>
    public void Ask(Action<TReply>? then = null, Action<TReply>? refused = null, bool isSend = true) =>
        Ask("", then, refused, isSend);
}

namespace Varnok.Server;

/// <summary>
/// The one thread on which the world changes. It has a game session of its own, whose rules it applies in the order in which
/// requests arrive, and it alone reads and writes the world's file.
/// </summary>
sealed partial class Rules : IDisposable
{
    const int SameComplaint = 5 * 60;

    static readonly TimeSpan second = TimeSpan.FromSeconds(1);

    /// <summary>Meanwhile some more come together: to wake threads for each of them would cost as much as to answer them.</summary>
    static readonly TimeSpan breath = TimeSpan.FromMilliseconds(3), longBreath = TimeSpan.FromMilliseconds(8);

    /// <summary>So many in one round are a crowd, which takes a longer breath.</summary>
    const int Crowd = 5;

    /// <summary>So few are answered at once.</summary>
    const int Handful = 20;

    readonly Inbox waiting = new();
    readonly Thread thread;
    readonly List<Action> said = [];
    Task speaking = Task.CompletedTask;
    readonly ITimer pulse;
    readonly Action<string>? troubled;
    string complaint = "";
    int complainAgain;
    readonly TaskCompletionSource ready = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <param name="folder">Where everything lies that outlives the server.</param>
    /// <param name="time">The world's clock.</param>
    /// <param name="isOwn">It is there for whoever plays on this computer, and only while he does.</param>
    /// <param name="troubled">Hears what went wrong.</param>
    public Rules(string folder, TimeProvider time, bool isOwn, Action<string>? troubled)
    {
        (Folder, IsOwn, Time) = (folder, isOwn, time);
        this.troubled = troubled;
        Clock = new(time);
        thread = new Thread(Run) { IsBackground = true, Name = "Rules" };
        thread.Start();
        pulse = time.CreateTimer(_ => Post(Tick), null, second, second);
    }

    /// <summary>Where everything lies that outlives the server.</summary>
    public string Folder { get; }

    public bool IsOwn { get; }

    public Clock Clock { get; }

    /// <summary>What is waited for beside the rules is timed by the same clock.</summary>
    public TimeProvider Time { get; }

    /// <summary>Ends when the world can be entered, or tells why it can't.</summary>
    public Task Ready => ready.Task;

    public Database Data { get; private set; } = null!;

    /// <summary>Does something in its turn.</summary>
    public void Post(Action work) => waiting.Add(work);

    /// <summary>Says something once everything that waited has had its turn. Whoever encrypts and sends it holds up no rule.</summary>
    public void Say(Action word) => said.Add(word);

    /// <summary>One thread wakes for all that was said, and says it in order.</summary>
    void Speak()
    {
        if (said.Count == 0) return;
        Action[] words = [.. said];
        said.Clear();
        speaking = speaking.ContinueWith(_ => Array.ForEach(words, Speak), TaskScheduler.Default);
    }

    /// <summary>Whatever one word throws, the next one is said.</summary>
    void Speak(Action word)
    {
        try { word(); }
        catch (Exception problem) { Post(() => Complain("Something could not be said.", problem)); }
    }

    /// <summary>Does something in its turn and waits for it. Whoever gets the answer can rely on it: it has been kept.</summary>
    public Task<T> Do<T>(Func<T> work)
    {
        var done = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        Post(() =>
        {
            try
            {
                var answer = work();
                Data.Commit();
                done.SetResult(answer);
            }
            catch (Exception problem)
            {
                Undo();
                done.SetException(problem);
            }
        });
        return done.Task;
    }

    public Task Do(Action work) => Do(() => { work(); return true; });

    public void Dispose()
    {
        pulse.Dispose();
        waiting.Close();
        thread.Join();
    }

    void Run()
    {
        using var session = Session.Open(new Computer { DataFolder = Folder }, World.Above);
        session.KV.bIsLoadData = session.KV.bIsSaveData = false;
        session.Stage.IsMotionOff = true; // nobody looks at it
        session.Log.Written += (line, isError) => { if (isError) troubled?.Invoke(line); };
        try
        {
            Data = new Database(Path.Combine(Folder, "world.db"), IsOwn);
            session.StartGame();
            Manage.GI().m_uNowChapter = Manage.OnlineChapter; // what happens between two requests follows the same rules
            OpenRooms();
            Fights.Resume();
            ready.SetResult();
        }
        catch (Exception problem)
        {
            waiting.Close();
            Data?.Dispose();
            ready.SetException(Troubles.WhyClosed(problem, Folder) ?? problem);
            return;
        }
        while (waiting.Take() is { } round)
        {
            foreach (var work in round)
            {
                Try(work);
                session.Loom.Forget();
            }
            Try(Data.Close);
            Speak();
            if (here.Count > Handful) Thread.Sleep(round.Count < Crowd ? breath : longBreath);
        }
        Data.Dispose();
    }

    /// <summary>Whatever one thing throws, the next one has its turn.</summary>
    void Try(Action work)
    {
        try
        {
            work();
            Data.Commit();
        }
        catch (Exception problem)
        {
            Undo();
            Complain("Something went wrong between two requests.", problem);
        }
    }

    /// <summary>Notes a trouble for whoever looks after the server. A disk that stays full is not told every second.</summary>
    void Complain(string what, Exception problem)
    {
        string text = Troubles.Unwritten(problem) is { } why ? $"{why} {problem.Message}" : $"{what} {problem}";
        if (text == complaint && Clock.Now < complainAgain) return;
        (complaint, complainAgain) = (text, Clock.Now + SameComplaint);
        GameLog.Current.Error(text);
    }
}

namespace Varnok.Tools;

/// <summary>
/// Makes a map without any sense: taps and writes wherever the editor's desk lets it. Now and then the editor is closed and opened
/// again, and finds its map.
/// </summary>
public sealed class MapMonkey(int seed) : IDisposable
{
    const int TrailLength = 12, TouchesUntilAgain = 60;

    static readonly MapJudge judge = new(Path.Combine(AppContext.BaseDirectory, "Data"));

    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;
    readonly Random whim = new(seed);
    readonly Queue<string> trail = new();
    Session? session;
    string? firstError;
    bool hasLeft;

    public int Touches { get; private set; }

    /// <summary>What broke, and what had been touched before.</summary>
    public List<(string What, string Trail)> Problems { get; } = [];

    /// <summary>How often each kind of window was touched.</summary>
    public Dictionary<string, int> Windows { get; } = [];

    public void Dispose()
    {
        session?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    public void Play(int touches)
    {
        var finger = new Finger(whim);
        while (Touches < touches)
        {
            try
            {
                if (session == null || hasLeft || whim.Next(TouchesUntilAgain) == 0) session = Open();
                Touch(session.Stage, finger);
                if (firstError != null) throw new PlayProblem("the editor notes an error: " + firstError);
            }
            catch (Exception problem) when (problem is not OutOfMemoryException)
            {
                Problems.Add((Monkey.Describe(problem), $"    --seed {seed}, after: {string.Join(" > ", trail)}"));
                session?.Dispose();
                session = null;
            }
        }
    }

    /// <summary>Whatever lies in front is answered first; else anything on the desk.</summary>
    void Touch(Stage stage, Finger finger)
    {
        var window = stage.Top ?? throw new PlayProblem("nothing is left that takes a tap");
        if (window.Desk != null && stage.Windows.Where(one => one is { Desk: not null, IsActive: true, IsDestroyed: false }).ToList() is { Count: > 0 } desk)
            window = desk[whim.Next(desk.Count)];
        Windows[window.GetType().Name] = Windows.GetValueOrDefault(window.GetType().Name) + 1;
        var (what, touch) = window is EM_UIMa { listNewPlace.Count: 0, m_oControl: var tools } ? Take(tools) : finger.Choose(window);
        if (trail.Count == TrailLength) trail.Dequeue();
        trail.Enqueue($"{window.GetType().Name}.{what}");
        Touches++;
        touch();
        if (whim.Next(3) > 0) stage.Settle();
        else stage.Step();
    }

    /// <summary>One of the tools at the left.</summary>
    (string What, Action Touch) Take(EM_Control tools)
    {
        BtnC[] all = [tools.m_oNewPlace, tools.m_oDelPlace, tools.m_oOpenAction, tools.m_oAddPerson, tools.m_oEventList, tools.m_oFB_EventList, tools.m_oMapList, tools.fullHP];
        var one = all[whim.Next(all.Length)];
        return (one.Text, one.Click);
    }

    /// <summary>Opens the editor with what is on the disk.</summary>
    Session Open()
    {
        trail.Enqueue("the editor opens");
        session?.Dispose();
        (firstError, hasLeft) = (null, false);
        var next = Session.Open(new Computer { DataFolder = folder, Judge = judge }, World.Editor);
        next.Log.Written += (line, isError) => firstError ??= isError ? line : null;
        next.Replaced = (another, _) => (session, hasLeft) = (another, true); // some doors lead out of the editor
        next.StartGame();
        Worlds.Enter(next);
        next.Stage.Settle();
        return next;
    }
}

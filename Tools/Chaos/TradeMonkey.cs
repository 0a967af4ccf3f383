namespace Varnok.Tools;

/// <summary>
/// Taps without any sense wherever goods and money change hands, and does the sums after every tap: nothing is paid without
/// goods, and nothing handed out without pay.
/// </summary>
public abstract class TradeMonkey
{
    const int TrailLength = 12, Wealthy = 60, PatienceOnTheWay = 200;

    readonly Finger finger;
    readonly Queue<string> trail = new();
    readonly int seed;

    protected TradeMonkey(int seed, Session session)
    {
        (this.seed, Session, Whim) = (seed, session, new(seed));
        finger = new(Whim);
        session.Log.Written += (line, isError) => Error ??= isError ? line : null;
    }

    protected Session Session { get; }
    protected Random Whim { get; }
    protected string? Error { get; private set; }

    protected static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    public int Taps { get; private set; }

    /// <summary>Taps after which somebody owned something else.</summary>
    public int Deals { get; protected set; }

    /// <summary>What broke or didn't add up, and what had been touched before.</summary>
    public List<(string What, string Trail)> Problems { get; } = [];

    /// <summary>How often each kind of window was in front.</summary>
    public Dictionary<string, int> Windows { get; } = [];

    /// <summary>How many it reports before it gives up.</summary>
    protected virtual int MostProblems => 20;

    /// <summary>Ways to the windows, by what is there.</summary>
    protected abstract IReadOnlyList<(string Name, Action Open)> Doors { get; }

    /// <summary>Gives him something to trade with.</summary>
    protected abstract void Enrich();

    /// <summary>Taps, and then does the sums. Throws when they are wrong.</summary>
    protected abstract void Check(Action tap);

    public void Play(int taps)
    {
        while (Taps < taps)
        {
            try { Tap(); }
            catch (Exception problem) when (problem is not OutOfMemoryException)
            {
                Problems.Add((Monkey.Describe(problem), $"    --seed {seed}, after: {string.Join(" > ", trail)}"));
                Error = null;
                if (Problems.Count > MostProblems) return;
                GoHome();
            }
        }
    }

    void Tap()
    {
        Session.Stage.Settle();
        if (Session.Stage.Top is not { } window) throw new PlayProblem("nothing is left that takes a tap");
        if (window.Layer == Layer.Main)
        {
            if (Player.getBagNum() < Wealthy || Whim.Next(8) == 0) Enrich();
            var (name, open) = Doors[Whim.Next(Doors.Count)];
            Do(name, open);
            return;
        }
        Windows[window.GetType().Name] = Windows.GetValueOrDefault(window.GetType().Name) + 1;
        var (what, touch) = Whim.Next(25) switch
        {
            0 => ("Esc", Session.Stage.PressEscape),
            1 => ("Enter", Session.Stage.PressEnter),
            2 => ("ground", Session.Stage.TapGround),
            _ => finger.Choose(window, IsSetting),
        };
        Do($"{window.GetType().Name}.{what}", touch);
    }

    /// <summary>Whoever turns to the settings may leave the game.</summary>
    static bool IsSetting(Widget widget)
    {
        for (Widget? part = widget; part != null; part = part.Parent) if (part is SettingMa) return true;
        return false;
    }

    void Do(string what, Action touch)
    {
        if (trail.Count == TrailLength) trail.Dequeue();
        trail.Enqueue(what);
        Taps++;
        Check(touch);
        if (Error != null) throw new PlayProblem("the game notes an error: " + Error);
    }

    /// <summary>Leaves everything as it is and closes it.</summary>
    void GoHome()
    {
        for (int i = 0; i < PatienceOnTheWay && Session.Stage.Top is { Layer: not Layer.Main }; i++)
        {
            Session.Stage.PressEscape();
            Session.Stage.TapGround();
            Session.Stage.Settle();
        }
    }

    protected T Any<T>(IReadOnlyList<T> choices) => choices[Whim.Next(choices.Count)];
}

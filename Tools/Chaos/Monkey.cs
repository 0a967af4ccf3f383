using System.Text.RegularExpressions;

namespace Varnok.Tools;

/// <summary>
/// Plays without any sense: touches whatever the window in front shows, hastily or twice, drags, writes nonsense, presses
/// Esc and Enter. Now and then it wants to go home and live another year, and that must always be possible.
/// </summary>
public sealed partial class Monkey : IDisposable
{
    const int TrailLength = 12, TouchesUntilHome = 40, PatienceOnTheWay = 300;

    static readonly string[] nonsense = ["", " ", "张三", "[-]", "[FF0000]", "{\"a\":", "-1", "0", "99999999999999999999", "😀", new('长', 500)];

    readonly int seed;
    readonly Random whim;
    readonly Queue<string> trail = new();
    Session session;
    WorldCheck check = new();
    string? firstError;
    int year;

    public int Touches { get; private set; }
    public int Lives { get; private set; }
    public int Years { get; private set; }

    /// <summary>What broke, and what had been touched before.</summary>
    public List<(string What, string Trail)> Problems { get; } = [];

    /// <summary>How often each kind of window was in front.</summary>
    public Dictionary<string, int> Windows { get; } = [];

    public Monkey(int seed)
    {
        this.seed = seed;
        whim = new Random(seed);
        session = Open();
    }

    public void Dispose() => session.Dispose();

    public void Play(int touches)
    {
        while (Touches < touches)
        {
            try
            {
                Touch();
                Look();
                if (whim.Next(TouchesUntilHome) == 0) GoHome();
            }
            catch (Exception problem) when (problem is not OutOfMemoryException)
            {
                Problems.Add((Describe(problem), $"    --seed {seed}, after: {string.Join(" > ", trail)}"));
                session.Dispose();
                session = Open();
            }
        }
    }

    void Touch()
    {
        if (whim.Next(4) > 0) session.Stage.Settle(whim.Next(1, 900));
        do session.Stage.Step(); while (session.Stage.HasJustClosed); // the window's view drops such taps
        if (session.Stage.Top is not { } window) throw new PlayProblem("nothing is left that takes a tap");
        Windows[window.GetType().Name] = Windows.GetValueOrDefault(window.GetType().Name) + 1;
        switch (whim.Next(20))
        {
            case 0: Do(window, "Esc", session.Stage.PressEscape); break;
            case 1: Do(window, "Enter", session.Stage.PressEnter); break;
            case 2: Do(window, "ground", session.Stage.TapGround); break;
            default: TouchOneOf(window); break;
        }
    }

    void TouchOneOf(Window window)
    {
        var choices = WidgetFinder.Of(window).FindAll(widget => widget.IsInReach && widget is BtnC { IsEnabled: true } or Label { Tapped: not null } or Label { LinkTapped: not null } or Slider or DropDown or Input);
        if (choices.Count == 0)
        {
            Do(window, "ground", session.Stage.TapGround);
            return;
        }
        var one = choices[whim.Next(choices.Count)];
        switch (one)
        {
            case BtnC button:
                Do(window, button.Text.Length > 0 ? button.Text : button.Name, button.Click);
                if (whim.Next(8) == 0) Do(window, "again", button.Click);
                break;
            case Label { Tapped: not null } label: Do(window, label.Text, label.Tap); break;
            case Label label when Link().Match(label.Text) is { Success: true } link: Do(window, link.Value, () => label.TapLink(link.Groups[1].Value)); break;
            case Slider slider: Do(window, "slider", () => slider.Drag(whim.Next(5) / 4f)); break;
            case DropDown { Items.Count: > 0 } list: Do(window, "list", () => list.Choose(list.Items[whim.Next(list.Items.Count)])); break;
            case Input input:
                Do(window, "writing", () =>
                {
                    input.Text = nonsense[whim.Next(nonsense.Length)];
                    input.Submit();
                });
                break;
        }
    }

    void Do(Window window, string what, Action action)
    {
        if (trail.Count == TrailLength) trail.Dequeue();
        trail.Enqueue($"{window.GetType().Name}.{what}");
        Touches++;
        action();
    }

    /// <summary>Closes and answers everything until the main screen is free.</summary>
    void GoHome()
    {
        for (var i = 0; i < PatienceOnTheWay; i++)
        {
            session.Stage.Settle();
            if (session.Stage.Top is not { } window) throw new PlayProblem("nothing is left that takes a tap");
            if (window is MainBaseWin screen)
            {
                Do(screen, "下一年", screen.m_oNextYearC.Click);
                return;
            }
            Do(window, "Esc", session.Stage.PressEscape);
            if (session.Stage.Top == window) Do(window, "ground", session.Stage.TapGround);
            if (session.Stage.Top == window) TouchOneOf(window);
        }
        throw new PlayProblem($"{session.Stage.Top?.GetType().Name} keeps the player from the main screen");
    }

    void Look()
    {
        if (firstError != null) throw new PlayProblem("the game notes an error: " + firstError);
        if (!session.Saves.HasGame) return;
        var life = session.Saves.getSaveData();
        if (life.m_oPlayer is { } player && !(player.getLS_Num() >= 0)) throw new PlayProblem("the purse is below zero");
        if (life.m_uYear == year) return;
        (year, Years) = (life.m_uYear, Years + 1);
        check.Look(life);
        if (life.Fault() is { } fault) throw new PlayProblem("this life could not be loaded again: " + fault);
    }

    Session Open()
    {
        var next = Session.Open();
        next.KV.bIsLoadData = next.KV.bIsSaveData = false;
        next.StartGame();
        next.Replaced = (another, _) => Enter(another);
        Enter(next);
        return next;
    }

    /// <summary>A new life, also one that the player asked for.</summary>
    void Enter(Session next)
    {
        Lives++;
        session = next;
        (check, firstError) = (new(), null);
        next.KV.bIsLoadData = next.KV.bIsSaveData = false;
        next.Randoms.Seed = whim.Next();
        next.Log.Written += (line, isError) => firstError ??= isError ? line : null;
        next.Stage.Add(new MainBaseWin());
        next.Stage.Settle();
    }

    internal static string Describe(Exception problem) => problem is PlayProblem ? problem.Message
        : $"{problem.GetType().Name}: {problem.Message}\n{string.Join('\n', (problem.StackTrace ?? "").Split('\n').Take(5))}";

    [GeneratedRegex(@"\[url=(.*?)\]")]
    private static partial Regex Link();
}

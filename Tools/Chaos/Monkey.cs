namespace Varnok.Tools;

/// <summary>
/// Plays without any sense: touches whatever the window in front shows, hastily or twice, drags, writes nonsense, presses
/// Esc and Enter. Now and then it wants to go home and live another turn, and that must always be possible.
/// </summary>
public sealed class Monkey : IDisposable
{
    const int TrailLength = 12, TouchesUntilHome = 40, PatienceOnTheWay = 300, MostDaysBefore = 35, Patience = 30, AWhile = 600;

    readonly int seed;
    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;
    readonly Random whim;
    readonly Finger finger;
    readonly Queue<string> trail = new();
    Session session;
    WorldCheck check = new();
    string? firstError;
    int turn;
    readonly World home;
    readonly IOwnWorld? above;

    public int Touches { get; private set; }
    public int Games { get; private set; }
    public int Turns { get; private set; }

    /// <summary>What broke, and what had been touched before.</summary>
    public List<(string What, string Trail)> Problems { get; } = [];

    /// <summary>How often each kind of window was in front.</summary>
    public Dictionary<string, int> Windows { get; } = [];

    /// <param name="seed">The same seed gives the same monkey.</param>
    /// <param name="home">The world in which it begins; it may leave through any door.</param>
    /// <param name="above">What lies behind the door of the shared world; without it that door stays shut.</param>
    public Monkey(int seed, World home = World.Life, IOwnWorld? above = null)
    {
        (this.seed, this.home, this.above) = (seed, home, above);
        whim = new Random(seed);
        finger = new(whim);
        session = Open();
    }

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(folder, recursive: true);
    }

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
        WaitForAnswers();
        if (whim.Next(4) > 0) session.Stage.Settle(whim.Next(1, 900));
        WaitForAnswers();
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

    /// <summary>
    /// What a server has been asked has its effect before the next touch, so that the same seed goes the same way.
    /// </summary>
    void WaitForAnswers()
    {
        var limit = DateTime.UtcNow.AddSeconds(Patience);
        if (session.World == World.Above) session.Stage.Step(); // what was asked just now is on its way
        while (session.World == World.Above && (WaitingMa.GI() != null || above != null && !session.Saves.HasGame && LoginWin.GI() is { m_oAgain.IsShown: false }))
        {
            if (DateTime.UtcNow > limit)
                throw new PlayProblem("the server has gone silent: " + session.Ui.LastCenterText);
            session.Stage.Step();
            if (WaitingMa.GI() == null) Thread.Yield();
            else Thread.Sleep(5); // the game gives a server some seconds of its own time, and steps take next to none
            if (LoginWin.GI() is { Page: LoginStep.Name, IsInFront: true, m_oRegister: var asked }) // somebody else is called like him
            {
                asked.m_oInput.Text = $"猴{seed % 10000}"; // five letters at most
                asked.Click();
            }
        }
    }

    void TouchOneOf(Window window)
    {
        var (what, touch) = finger.Choose(window);
        Do(window, what, touch);
    }

    void Do(Window window, string what, Action action)
    {
        if (trail.Count == TrailLength) trail.Dequeue();
        trail.Enqueue($"{window.GetType().Name}.{what}");
        Touches++;
        action();
    }

    /// <summary>Closes and answers everything until the main screen is free, and lives on.</summary>
    void GoHome()
    {
        for (var i = 0; i < PatienceOnTheWay; i++)
        {
            WaitForAnswers();
            session.Stage.Settle();
            WaitForAnswers(); // he may stand before a gate by now
            if (session.World != home) // perhaps only now: a door that he touched closes slowly
            {
                session.StartAgain(home);
                return;
            }
            if (session.Stage.Top is not { } window) throw new PlayProblem("nothing is left that takes a tap");
            if (window is MainBaseWin life)
            {
                Do(life, "下一年", life.m_oNextYearC.Click);
                return;
            }
            if (window is ExploreManage && session.World == World.Above)
            {
                for (int step = 0; step < AWhile; step++) session.Stage.Step();
                return;
            }
            if (window is ExploreManage map)
            {
                Do(map, "the day ends", EndDay);
                return;
            }
            if (window is BattleWin { Panel.Panel: not BattlePanel.End } && session.World == World.Above && i > PatienceOnTheWay / 2)
            {
                session.StartAgain(home); // a server takes its time; it fights on for whoever leaves
                return;
            }
            if (window is BattleWin { Panel: var panel })
                Do(window, "the end of it", (panel.Panel == BattlePanel.End ? panel.m_oEnd : panel.m_oFast).Click);
            else if (window is ConfirmWin question && whim.Next(2) == 0) Do(window, "OK", question.m_oOk.Click); // who always refuses stays where he is
            else Do(window, "Esc", session.Stage.PressEscape);
            if (session.Stage.Top == window) Do(window, "ground", session.Stage.TapGround);
            if (session.Stage.Top == window) TouchOneOf(window);
        }
        throw new PlayProblem($"{session.Stage.Top?.GetType().Name} keeps the player from the main screen");
    }

    void EndDay()
    {
        var (hands, today) = (new StoryHands(session, whim), StoryHands.Today);
        new LazyDays(hands).EndTurn();
        if (!hands.IsOver && StoryHands.Today == today) throw new PlayProblem($"day {today} of the story doesn't end");
    }

    void Look()
    {
        if (firstError != null) throw new PlayProblem("the game notes an error: " + firstError);
        if (!session.Saves.HasGame) return;
        var game = session.Saves.getSaveData();
        if (game.m_oPlayer is { } player && !(player.getLS_Num() >= 0 && player.getTongQian() >= 0))
            throw new PlayProblem("the purse is below zero");
        var now = session.World == World.Life ? game.m_uYear : session.Calendar.m_oD.getNum();
        if (now == turn) return;
        (turn, Turns) = (now, Turns + 1);
        if (session.World == World.Life) check.Look(game);
        if (game.Fault() is { } fault && session.World == World.Life)
            throw new PlayProblem("this life could not be loaded again: " + fault);
    }

    Session Open()
    {
        var next = Session.Open(new Computer { DataFolder = folder, OwnWorld = above }, home);
        next.KV.bIsLoadData = next.KV.bIsSaveData = false;
        next.StartGame();
        next.Replaced = (another, _) => Enter(another);
        Enter(next);
        if (home == World.Story) LiveSome(whim.Next(MostDaysBefore));
        return session;
    }

    /// <summary>Another game, also one that the player asked for, or that lay behind a door.</summary>
    void Enter(Session next)
    {
        Games++;
        session = next;
        (check, firstError, turn) = (new(), null, 0);
        next.KV.bIsLoadData = next.KV.bIsSaveData = false;
        next.Randoms.Seed = whim.Next();
        next.Log.Written += (line, isError) => firstError ??= isError ? line : null;
        Worlds.Enter(next);
        next.Stage.Settle();
    }

    /// <summary>A story is found at any of its days.</summary>
    void LiveSome(int days)
    {
        session.Stage.IsMotionOff = true;
        var hands = new StoryHands(session, whim);
        var way = new KindDays(hands);
        hands.Finish();
        for (var day = 0; day < days && !hands.IsOver; day++)
        {
            way.Turn();
            if (!hands.IsOver) way.EndTurn();
        }
        session.Stage.IsMotionOff = false;
    }

    internal static string Describe(Exception problem) => problem is PlayProblem ? problem.Message
        : $"{problem.GetType().Name}: {problem.Message}\n{string.Join('\n', (problem.StackTrace ?? "").Split('\n').Take(5))}";
}

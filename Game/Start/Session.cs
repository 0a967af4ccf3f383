namespace Varnok;

/// <summary>
/// One run of a world from its start to the next "start again": owns every manager, the save, the stage and the random
/// generators. Each room adds its own managers in a partial file (Session.Person.cs and so on). Starting again, or going to
/// another world, means a new session; only configuration, login, settings and letters that were begun outlive it.
/// </summary>
public sealed partial class Session : IDisposable
{
    [ThreadStatic] static Session? ofThisThread;
    static Session? ofTheProgram;
    bool isOver;

    /// <summary>What the game needs of the machine it runs on.</summary>
    public Computer Computer { get; }

    /// <summary>Where windows live and game time passes.</summary>
    public Stage Stage { get; } = new();

    /// <summary>Which world is played; the settings decide it for a program that has just started.</summary>
    public World World { get; internal set; }

    /// <summary>Another one came before it since the program was started.</summary>
    internal bool IsContinued { get; }

    Session(Computer computer, World world, Session? before = null)
    {
        (Computer, World) = (computer, world);
        (KV, Settings, Drafts, IsContinued) = (before?.KV ?? new(), before?.Settings ?? new(), before?.Drafts ?? [], before != null);
        Connect();
    }

    /// <summary>The session of this thread; worker threads of the running game see the game's.</summary>
    public static Session Current => ofThisThread ?? ofTheProgram
        ?? throw new InvalidOperationException("No game is running on this thread. Start one with Session.Open().");

    /// <summary>Is there a session to ask?</summary>
    public static bool IsOpen => (ofThisThread ?? ofTheProgram) != null;

    /// <summary>Opens a session for this thread alone: tests and self-played lives run side by side.</summary>
    public static Session Open(Computer? computer = null, World world = World.Life)
    {
        ofThisThread?.Dispose();
        return ofThisThread = new Session(computer ?? new Computer(), world);
    }

    /// <summary>Opens the session that the player's window shows; worker threads answer to it as well.</summary>
    public static Session OpenForProgram(Computer computer, World world = World.Life) =>
        ofTheProgram = Open(computer, world);

    /// <summary>Does something as this session, on whatever thread it comes.</summary>
    public void Run(Action action)
    {
        var before = ofThisThread;
        ofThisThread = this;
        try { action(); }
        finally { ofThisThread = before; }
    }

    public void Dispose()
    {
        if (isOver) return;
        isOver = true;
        Run(() =>
        {
            EndFight();
            Server?.Dispose();
            Saves.ForgetHeld(); // while the window that holds them is still there
            Stage.Clear();
            Stage.Late -= WayAbove.Keep; // a window may draw once more
            Saves.Finish();
            Files.TryAgain(); // whoever was told of a full disk may have made room and left
            Files.Finish();
            Loom.Forget(); // what came in the same step would reach the next game
        });
        if (ofTheProgram == this) ofTheProgram = null;
        if (ofThisThread == this) ofThisThread = null;
    }

    /// <summary>Whoever leaves the story over the end of a fight has fought it. Whatever fails there costs nobody his save.</summary>
    void EndFight()
    {
        try { if (World == World.Story) Battles.BattleEndClick(); }
        catch (Exception problem) when (problem is not OutOfMemoryException) { Log.Error($"The last fight isn't kept. {problem}"); }
    }
}

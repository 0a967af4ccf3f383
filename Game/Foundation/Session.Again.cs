namespace Varnok;

public sealed partial class Session
{
    /// <summary>Whoever shows the session learns which one took its place.</summary>
    public Action<Session>? Replaced { get; set; }

    /// <summary>The player wants to leave the program.</summary>
    public Action? Left { get; set; }

    /// <summary>Ends this game, its last save included, and starts a new one from what is saved. Nothing else outlives it.</summary>
    public Session StartAgain()
    {
        bool isTheProgrammes = ofTheProgram == this;
        Dispose();
        var next = isTheProgrammes ? OpenForProgram(Computer) : Open(Computer);
        (next.Replaced, next.Left) = (Replaced, Left);
        next.StartGame();
        Replaced?.Invoke(next);
        return next;
    }
}

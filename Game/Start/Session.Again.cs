namespace Varnok;

public sealed partial class Session
{
    /// <summary>Whoever shows the session learns which one took its place, and whether it could start.</summary>
    public Action<Session, Task>? Replaced { get; set; }

    /// <summary>The player wants to leave the program.</summary>
    public Action? Left { get; set; }

    /// <summary>
    /// Ends this game, its last save included, and opens a new one from what is saved; nothing else outlives it. It starts at
    /// once when somebody shows it.
    /// </summary>
    public Session StartAgain()
    {
        bool isTheProgrammes = ofTheProgram == this;
        Dispose();
        var next = isTheProgrammes ? OpenForProgram(Computer) : Open(Computer);
        (next.Replaced, next.Left) = (Replaced, Left);
        if (Replaced == null) return next;
        Task started = Task.CompletedTask;
        try { next.StartGame(); }
        catch (TableException problem) { started = Task.FromException(problem); } // somebody edits the tables while playing
        Replaced(next, started);
        return next;
    }
}

namespace Varnok;

public sealed partial class Session
{
    /// <summary>Whoever shows the session learns which one took its place, and whether it could start.</summary>
    public Action<Session, Task>? Replaced { get; set; }

    /// <summary>The save that the player chose to go on from; none is the automatic one.</summary>
    public string? FirstSlot { get; private set; }

    /// <summary>The player wants to leave the program.</summary>
    public Action? Left { get; set; }

    /// <summary>
    /// Ends this game, its last save included, and opens a new one from what is saved: of the same world, or of another. It
    /// starts at once when somebody shows it.
    /// </summary>
    /// <param name="world">Which world; the same when not given.</param>
    /// <param name="slot">The save to go on from, where there are several.</param>
    public Session StartAgain(World? world = null, string? slot = null)
    {
        bool isTheProgrammes = ofTheProgram == this;
        Dispose();
        var next = ofThisThread = new Session(Computer, world ?? World, before: this);
        if (isTheProgrammes) ofTheProgram = next;
        (next.Replaced, next.Left, next.FirstSlot) = (Replaced, Left, slot);
        if (Replaced == null) return next;
        Task started = Task.CompletedTask;
        try { next.StartGame(); }
        catch (Exception problem) when (problem is not OutOfMemoryException) { started = Task.FromException(problem); } // somebody edits the tables while playing
        Replaced(next, started);
        return next;
    }
}

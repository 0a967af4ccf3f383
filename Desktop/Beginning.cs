namespace Varnok.Desktop;

/// <summary>The first game of the program, already starting on a worker.</summary>
public sealed record Beginning(Session Session, Loudspeaker Loudspeaker, Task Started)
{
    public static Beginning Now(bool isSilent = false)
    {
        var loudspeaker = new Loudspeaker(isSilent);
        var session = Session.OpenForProgram(Machine.Create(loudspeaker));
        Note(session);
        return new(session, loudspeaker, session.StartGameAside());
    }

    /// <summary>Has the journal hear of the game's own errors.</summary>
    public static void Note(Session session) => session.Log.Written += (line, isError) => { if (isError) Journal.Write(line); };
}

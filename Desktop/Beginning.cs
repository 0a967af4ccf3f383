namespace Varnok.Desktop;

/// <summary>The first game of the program, already starting on a worker.</summary>
public sealed record Beginning(Session Session, Loudspeaker Loudspeaker, Task Started)
{
    /// <param name="isSample">A life for looking at: it neither reads the player's saves nor writes any.</param>
    public static Beginning Now(bool isSilent = false, bool isSample = false)
    {
        var loudspeaker = new Loudspeaker(isSilent);
        var session = Session.OpenForProgram(isSample ? new Computer { Sound = loudspeaker } : Machine.Create(loudspeaker), Options.Current.IsEditor ? World.Editor : World.Life);
        if (isSample) (session.KV.bIsSaveData, session.Randoms.Seed) = (false, 1);
        Note(session);
        return new(session, loudspeaker, session.StartGameAside());
    }

    /// <summary>No game: the window only says why.</summary>
    public static Beginning Refused(string why)
    {
        var loudspeaker = new Loudspeaker(isSilent: true);
        return new(Session.OpenForProgram(new Computer()), loudspeaker,
            Task.FromException(new InvalidOperationException(why)));
    }

    /// <summary>Has the journal hear of the game's own errors.</summary>
    public static void Note(Session session) =>
        session.Log.Written += (line, isError) => { if (isError) Journal.Write(line); };
}

namespace Varnok.Desktop;

/// <summary>The first game of the program, already starting on a worker.</summary>
public sealed record Beginning(Session Session, Loudspeaker Loudspeaker, Task Started)
{
    public static Beginning Now(bool isSilent = false)
    {
        var loudspeaker = new Loudspeaker(isSilent);
        var session = Session.OpenForProgram(Machine.Create(loudspeaker));
        return new(session, loudspeaker, session.StartGameAside());
    }
}

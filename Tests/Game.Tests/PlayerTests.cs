namespace Varnok.Tests;

/// <summary>Tests with a player, the shipped tables, and settings that live in a folder of their own.</summary>
public abstract class PlayerTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;

    protected PlayerTests()
    {
        session = Session.Open(new Computer { DataFolder = folder });
        session.Randoms.Seed = 1; // a test comes out tomorrow as it did today
        session.StartGame();
        player = New.Player();
    }

    protected Session session { get; }
    protected M_PData player { get; }

    public void Dispose()
    {
        session.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}

namespace Varnok.Tests;

/// <summary>The story on the shipped tables, on its first morning.</summary>
public abstract partial class StoryFixture : IDisposable
{
    protected readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;

    protected StoryFixture() => Begin();

    /// <summary>The tutorial leads through the first day.</summary>
    protected virtual bool IsTaught => false;

    protected Session Session { get; private set; } = null!;
    protected static ExploreManage Map => ExploreManage.GI()!;
    protected static M_PData Player => ManagePerson.GI().m_oPlayerPD;
    protected static int Today => TimeManage.Today;

    /// <summary>Starts the program anew and goes on with what is saved.</summary>
    protected void Begin()
    {
        Session?.Dispose();
        Session = Session.Open(new Computer { DataFolder = folder }, World.Story);
        Session.Randoms.Seed = 1; // a test comes out tomorrow as it did today
        Session.StartGame();
        if (!IsTaught) ManageTutorial.GI()?.Destroy();
        Worlds.Enter(Session);
        Session.Stage.Settle();
        Prologue = Told?.m_oTE.Text ?? "";
        Read();
    }

    /// <summary>What the story's first morning opens with.</summary>
    protected string Prologue { get; private set; } = "";

    /// <summary>The tale that is being told, if there is one.</summary>
    protected static ContinuePlot? Told => Session.Current.Stage.Windows.OfType<ContinuePlot>().SingleOrDefault();

    /// <summary>Reads it to its end.</summary>
    protected void Read()
    {
        Session.Stage.Settle(6000);
        Told?.m_oClickGo.Click();
        Session.Stage.Settle();
    }

    public void Dispose()
    {
        Session.Dispose();
        if (Session.IsOpen) Session.Current.Dispose(); // a test may end in another story, which is still being written
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}

namespace Varnok;

/// <summary>Plays the game's sounds by name; a machine without loudspeakers stays silent.</summary>
public interface ISound
{
    /// <summary>One short sound, over whatever else plays.</summary>
    void Play(string name);

    /// <summary>Music that starts again at its end; null ends it.</summary>
    void PlayMusic(string? name);
}

/// <summary>Opens an address in the player's browser.</summary>
public interface IAddressOpener { void Open(Uri address); }

/// <summary>What was copied in one program to be put into another.</summary>
public interface IClipboard
{
    void Put(string text);

    /// <summary>Hands over what lies there, in a later step where the machine takes its time.</summary>
    void Read(Action<string> then);
}

/// <summary>Who this machine is, for the server's account.</summary>
public interface IDevice { string Id { get; } }

/// <summary>Adverts. Some machines show one before a reset or a new life; a desktop has none.</summary>
public interface IAds
{
    /// <summary>Shows one, then goes on; where there is none it goes on at once.</summary>
    void Show(Action then);
}

/// <summary>Judges tables before the game reads them.</summary>
public interface ITableJudge
{
    /// <summary>Somebody is going to ask soon.</summary>
    void Prepare();

    /// <summary>What is wrong with these tables of a map, for its maker to read; null when nothing is.</summary>
    /// <param name="texts">Their texts, by their names below the tables' folder.</param>
    string? FaultOf(IReadOnlyDictionary<string, string> texts);
}

/// <summary>Everything the game asks of the machine. By default it is silent and alone, as tests want it.</summary>
public sealed class Computer
{
    public ISound Sound { get; init; } = new Nothing();
    public IAddressOpener Addresses { get; init; } = new Nothing();
    public IDevice Device { get; init; } = new Nothing();
    public IClipboard Clipboard { get; init; } = new Nothing();
    public IAds Ads { get; init; } = new Nothing();

    /// <summary>Opens a shared world on this computer; none where the game can't.</summary>
    public IOwnWorld? OwnWorld { get; init; }

    /// <summary>A new folder for each run: the numbers of processes come back.</summary>
    static readonly string nowhere = Path.Combine(Path.GetTempPath(), $"varnok-{Guid.NewGuid():N}");
    static int computers;

    /// <summary>Where those of whoever plays at this computer live. It is made when something is written.</summary>
    public static string PlayersFolder => Environment.GetEnvironmentVariable("VARNOK_DATA") is { Length: > 0 } wanted ? Path.GetFullPath(wanted)
        : Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Varnok");

    /// <summary>Where saves and settings live. Games that run side by side find nothing of each other unless they are told to.</summary>
    public string DataFolder { get; init; } = Path.Combine(nowhere, $"{Interlocked.Increment(ref computers)}");

    /// <summary>Where the game's tables lie.</summary>
    public string TableFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "Data");

    /// <summary>Where those lie that the player has made.</summary>
    public string OwnTables => Path.Combine(DataFolder, "tables");

    /// <summary>Looks over tables that the player has made; without one they are taken as they are.</summary>
    public ITableJudge? Judge { get; init; }

    /// <summary>The names of all pictures of a kind, such as "地" for the woodcuts of places.</summary>
    public Func<string, IReadOnlyList<string>> Pictures { get; init; } = _ => [];

    sealed class Nothing : ISound, IAddressOpener, IDevice, IAds, IClipboard
    {
        string copied = "";

        public string Id => "test";
        public void Play(string name) { }
        public void PlayMusic(string? name) { }
        public void Open(Uri address) { }
        public void Show(Action then) => then();
        public void Put(string text) => copied = text;
        public void Read(Action<string> then) => then(copied);
    }
}

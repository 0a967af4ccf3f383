namespace Varnok;

public sealed partial class Session
{
    public GameLog Log { get; } = new();
    public FileWriter Files { get; } = new();
    public KV KV { get; }
    public NC Bus { get; } = new();
    public Loom Loom { get; } = new();
    public ThreadRandoms Randoms { get; } = new();
    public ManageColor Colours { get; } = new();
    public ManageSetting Settings { get; }
    public ManageSave Saves { get; } = new();
    public TimeManage Calendar { get; } = new();
    public Action4Priority DayFlags { get; } = new();
    public VerUI_Ma Money { get; } = new();
    public Manage Manage { get; } = new();

    /// <summary>
    /// Starts the game without a window: settings, tables, every manager. A table that is missing or broken ends it with a
    /// <see cref="TableException"/>. Afterwards a life can be loaded or generated.
    /// </summary>
    public void StartGame()
    {
        Stage.Add(Manage);
        Manage.Prepare();
        Manage.onStart();
        if (ofTheProgram == this) Task.Run(() => Run(Saves.WarmUp));
    }

    /// <summary>Reads configuration and settings when the program starts; later games go on with them.</summary>
    internal void Configure()
    {
        bool isAtHome = KV.isAutoLogin && !KV.Server.IsWhole; // he comes back to the world that he has for himself
        if (!isAtHome) KV.Server = ServerSettings.Read(); // a friend may have sent his meanwhile
        if (IsContinued)
        {
            Settings.Reset();
            return;
        }
        KV.LoginID = Computer.Device.Id.Replace(" ", "");
        KV.init();
        Settings.init();
        if (ofTheProgram == this && World == World.Life) World = Worlds.First(KV);
    }

    /// <summary>Starts the game beside the program, which may build its window meanwhile but must not touch the session yet.</summary>
    public Task StartGameAside() => Task.Run(() => Run(StartGame));

    /// <summary>Tells the player something that no window asked for; from any thread.</summary>
    public void Tell(string text) => Loom.Queue(() => Ui.ShowCenterText(text));

    /// <summary>The last of the warnings below.</summary>
    ConfirmWin? warning;

    /// <summary>
    /// The same for what nobody should miss: it stays until it is read, and a second one stands below the first. It waits until the
    /// player has come in, and for any other question: that one would be lost, and what its answer leads to.
    /// </summary>
    void Warn(string text) => Loom.Queue(() =>
    {
        if (Actor.Alive(warning) is { } unread) text = $"{unread.m_oTitleL.Text}\n{text}";
        else if (Stage.Find<Loading>() != null || Stage.Find<ConfirmWin>() != null)
        {
            Warn(text);
            return;
        }
        warning = Ui.ShowConfirmWin(text, null, OnlyOk: true);
    });

    /// <summary>
    /// Keeps a file that could not be read under another name and tells the player. Where even that fails, nothing is saved
    /// any more: the next save would write over it.
    /// </summary>
    public void PutAside(string path, string what, Exception why)
    {
        Log.Error($"{path} is not readable. {why.Message}");
        try { Warn($"{what}无法读取，已保留为 {Path.GetFileName(SaveFiles.PutAside(path))}"); }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can neither be read nor renamed. {problem.Message}");
            KV.bIsSaveData = false;
            Warn($"{what}无法读取，本次游戏不会保存。");
        }
    }

    /// <summary>A save or the settings did not reach the disk. Play goes on, and the next save tries again.</summary>
    public void SavingFailed(string path, Exception problem)
    {
        Log.Error($"{path} could not be written. {problem.Message}");
        Tell(problem is UnauthorizedAccessException ? "保存失败，存档文件夹不可写。" : "保存失败，请检查磁盘空间。");
    }

    /// <summary>Has the full disk room again, so that the same is worth another try? The years before make it for what is played now.</summary>
    internal bool HasMadeRoom(string path, Exception problem)
    {
        var hasRoom = false;
        if (SaveFiles.IsFull(problem)) Run(() => hasRoom = ManageSave.DeleteYears());
        if (hasRoom) Log.Write($"The disk is full. The years before have made room for {path}.");
        return hasRoom;
    }

    void WritingFailed(string path, Exception problem)
    {
        if (HasMadeRoom(path, problem)) Files.TryAgain();
        else SavingFailed(path, problem);
    }

    /// <summary>Connects what serves the whole session.</summary>
    void Connect()
    {
        Loom.onStart(Stage, Bus);
        Stage.Early += Saves.WaitForCopy;
        Stage.Late += Saves.Flush;
        Stage.Late += WayAbove.Keep;
        Files.Failed += WritingFailed;
    }
}

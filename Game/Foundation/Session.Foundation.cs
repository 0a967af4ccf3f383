namespace Varnok;

public sealed partial class Session
{
    public GameLog Log { get; } = new();
    public FileWriter Files { get; } = new();
    public KV KV { get; } = new();
    public NC Bus { get; } = new();
    public Loom Loom { get; } = new();
    public ThreadRandoms Randoms { get; } = new();
    public ManageColor Colours { get; } = new();
    public ManageSetting Settings { get; } = new();
    public ManageSave Saves { get; } = new();
    public TimeManage Calendar { get; } = new();
    public DB_Msg LocalAnswers { get; } = new();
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

    /// <summary>Tells the player something that no window asked for; from any thread.</summary>
    public void Tell(string text) => Loom.Queue(() => Ui.ShowCenterText(text));

    /// <summary>A save or the settings did not reach the disk. Play goes on, and the next save tries again.</summary>
    public void SavingFailed(string path, Exception problem)
    {
        Log.Error($"{path} could not be written. {problem.Message}");
        Tell("保存失败，请检查磁盘空间。");
    }

    /// <summary>Connects what serves the whole session.</summary>
    void Connect()
    {
        Loom.onStart(Stage, Bus);
        Stage.Early += Saves.WaitForCopy;
        Stage.Late += Saves.Flush;
        Files.Failed += SavingFailed;
    }
}

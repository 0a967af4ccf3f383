namespace Varnok;

public sealed partial class Session
{
    /// <summary>Opens the windows that everybody uses.</summary>
    public UIManage Ui => Actor.Alive(field) ?? (field = Stage.Add(new UIManage()));

    /// <summary>Words the lines of the log.</summary>
    public ChatWindow LogLines { get; } = new();

    public Looks Looks { get; } = new();
    public Chapters Chapters { get; } = new();
    public UpdateLog News { get; } = new();
    public BeginTutorial Tutorial { get; } = new();

    internal ConfirmWin? OpenQuestion { get; set; }
    internal WorldMenu? Menu { get; set; }
    internal StateTopMa? TopBar { get; set; }
    /// <summary>Tells what the player can do now, how, and what for; nothing where a story leads him.</summary>
    internal Func<(string What, string Way, string Aim)?>? Ahead { get; set; }
    /// <summary>Which answer of somebody would be that.</summary>
    internal Func<string, string?>? Wanted { get; set; }
    internal WaitingMa? Waiting { get; set; }

    static Room UiRoom => new(
        Tables: [
            Looks.GI().Init,
            Chapters.GI().Init,
            UpdateLog.GI().Init,
            BeginTutorial.GI().Init,
        ],
        Derived: []);
}

namespace Varnok;

// Which world the program opens next time.
public sealed partial class SettingMa
{
    /// <summary>The worlds by the number that the setting keeps, and what its row says.</summary>
    static readonly (World World, string Text, string Opens)[] modes =
    [
        (World.Life, "默认开始界面", "百年，这一生"), (World.Above, "进入自由模式", "自由，天上那一界"), (World.Story, "进入剧情模式", "剧情，两百年前"),
    ];

    public BtnC m_oStartMode { get; } = new();

    /// <summary>The same in the words of whoever plays.</summary>
    public Label StartHint { get; } = new();

    /// <summary>The next one that can be entered.</summary>
    void StartModeCB()
    {
        int mode = ManageSetting.GI().StartMode;
        do mode = mode >= modes.Length - 1 ? 0 : mode + 1; while (!Worlds.IsOpen(modes[mode].World));
        ManageSetting.GI().StartMode = mode;
        UpdateStart();
    }

    void UpdateStart()
    {
        m_oStartMode.IsShown = modes.Count(mode => Worlds.IsOpen(mode.World)) > 1;
        if (ManageSetting.GI().StartMode is >= 0 and var mode && mode < modes.Length)
            (m_oStartMode.Text, StartHint.Text) = (modes[mode].Text, "下次：" + modes[mode].Opens);
    }
}

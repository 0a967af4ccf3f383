namespace Varnok;

// Choices between two ways in which the game runs.
public sealed partial class SettingMa
{
    /// <summary>How fast the planned days of the story pass.</summary>
    public BtnC m_oFastDays { get; } = new() { IsShown = Manage.IsStory };

    /// <summary>How fast the blows of a fight follow each other.</summary>
    public BtnC m_oFastBlows { get; } = new();

    /// <summary>Whoever comes up may want to read first what was said meanwhile.</summary>
    public BtnC m_oOpensChat { get; } = new() { IsShown = KV.isAbove };

    void Switch(string setting)
    {
        ManageSetting.GI().Switch(setting);
        ManageSetting.GI().Reset();
        UpdateSwitches();
    }

    void UpdateSwitches()
    {
        m_oFastBattle.Text = IsOn(ManageSetting.FastBattle) ? "开启快速战斗" : "关闭快速战斗";
        m_oFastDays.Text = IsOn(ManageSetting.FastDays) ? "日子一晃就过" : "日子慢慢地过";
        m_oFastBlows.Text = IsOn(ManageSetting.FastBlows) ? "一招紧跟一招" : "一招一式慢慢看";
        m_oOpensChat.Text = IsOn(ManageSetting.OpensChat) ? "上来先看消息" : "上来先看风景";

        static bool IsOn(string setting) => ManageSetting.GI().IsOn(setting);
    }
}

namespace Varnok;

/// <summary>The page 设置 of the state menu.</summary>
public sealed partial class SettingMa : Widget
{
    public SettingMa()
    {
        foreach (var button in Buttons) button.Parent = this;
        m_oFastBattle.cb = () => Switch(ManageSetting.FastBattle);
        m_oFastDays.cb = () => Switch(ManageSetting.FastDays);
        m_oFastBlows.cb = () => Switch(ManageSetting.FastBlows);
        m_oOpensChat.cb = () => Switch(ManageSetting.OpensChat);
        CloseMusic.cb = SwitchMusic;
        m_oStartMode.cb = StartModeCB;
        m_oGuides.cb = Guides;
        m_oZhiZuo.cb = ZhiZuo;
        m_oLiBao.cb = LiBao;
        m_oMoreGame.cb = MoreGameCB;
        m_oGameLB.cb = LiBao4Game;
        m_oReset.cb = ResetGame.OnClick;
        m_oBackStart.cb = BackStart.OnClick;
        m_oError.cb = ReportError.OnClick;
        UpdateSwitches();
        UpdateMusic();
        UpdateStart();
    }

    /// <summary>Shows what is offered here, and hides what is not.</summary>
    public void Open()
    {
        m_oMoreGame.IsShown = OwnList.Count > 0;
        m_oGameLB.IsShown = m_oMoreGame.IsShown && Manage.IsLife;
        m_oFastBattle.IsShown = m_oFastBlows.IsShown = !Manage.IsLife; // the life decides its fights by one roll
        m_oError.IsShown = KV.GI().Server.IsWhole;
        ShowGift();
        m_oQunL.IsShown = KV.GI().qun_name.Length > 0;
        m_oQunL.Text = "官方Q群：" + KV.GI().qun_name;
        m_oID.IsShown = KV.isAbove;
        m_oID.Text = "ID:" + Manage.GI().m_sID;
    }

    public BtnC m_oFastBattle { get; } = new();
    public BtnC CloseMusic { get; } = new();
    /// <summary>Above, a server keeps what he has, and in the story nobody takes stones.</summary>
    public BtnC m_oLiBao { get; } = new() { Text = "领取礼包", IsShown = Manage.IsLife };
    /// <summary>The pages that explain the game.</summary>
    public BtnC m_oGuides { get; } = new() { Text = "翻开书架" };
    public BtnC m_oZhiZuo { get; } = new() { Text = "制作人员" };
    public BtnC m_oBackStart { get; } = new() { Text = "返回主界面" };
    public BtnC m_oReset { get; } = new() { Text = "重新开始", IsShown = !KV.isAbove };

    /// <summary>What happens to the game that is played when one leaves it, or begins anew.</summary>
    public string LeaveHint => Session.Current.World switch
    {
        World.Life => "这一生会好好留着",
        World.Above => "上面的日子照旧过着",
        _ => "故事停在这里等你",
    };
    public string AgainTitle => Manage.IsLife ? "新的一生" : "从头讲起";
    public string AgainHint => Manage.IsLife ? "放下今生，从头来过" : "只有这个故事重来";

    public BtnC m_oError { get; } = new() { Text = "上报错误" };

    /// <summary>The players' group, if there is one.</summary>
    public Label m_oQunL { get; } = new();

    /// <summary>The number by which others name the player above.</summary>
    public Label m_oID { get; } = new();

    /// <summary>All of them, in the order in which they stand.</summary>
    public IReadOnlyList<BtnC> Buttons =>
    [
        m_oFastBattle, m_oFastBlows, m_oFastDays, m_oOpensChat, CloseMusic, m_oLiBao, m_oGameLB, m_oMoreGame,
        m_oGuides, m_oError, m_oStartMode, m_oBackStart, m_oReset, m_oZhiZuo,
    ];

    void SwitchMusic()
    {
        var game = Manage.GI();
        bool isOpen = !Manage.IsMusicOn;
        game.SetMusic(isOpen);
        if (isOpen) game.StartPlayMusic(Manage.HomeMusic); else game.StopPlayMusic();
        UpdateMusic();
    }

    /// <summary>The button says what it will do.</summary>
    void UpdateMusic() => CloseMusic.Text = Manage.IsMusicOn ? "关闭音乐" : "打开音乐";

    void ZhiZuo() => UIManage.GI().showInfoWin(Window, "制作人员", string.Join("\n\n", Credits));
}

using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The player's panel at the foot of the battle screen: a technique, somebody to use it on, the right moment, and the
/// end.
/// </summary>
public sealed partial class PlayerControl : ObservableObject
{
    readonly BattleWin screen;
    MB_InitAction fight = null!;

    public PlayerControl(BattleWin screen)
    {
        this.screen = screen;
        m_oClickMode.cb = ChangeMode;
        m_oAuto.cb = () => ChangeAutoMode(!fight.IsAutomatic);
        m_oFast.cb = Hurry;
        m_oBack.cb = BackSel;
        m_oCircle.cb = () => Circle?.Tap();
        m_oEnd.cb = ManagerBattle.GI().BattleEndClick;
        foreach (var widget in new Widget[] { m_oClickMode, m_oAuto, m_oFast, m_oBack, m_oCircle, m_oEnd })
            widget.Window = screen;
    }

    [ObservableProperty]
    public partial BattlePanel Panel { get; private set; }

    /// <summary>The techniques on offer, from left to right.</summary>
    public ObservableCollection<ActionBtn> dicBtns { get; } = [];

    public ModeChangeClick m_oClickMode { get; } = new();

    /// <summary>Lets everybody fight for himself, and takes over again.</summary>
    public BtnC m_oAuto { get; } = new();

    /// <summary>The rest of the fight at once.</summary>
    public BtnC m_oFast { get; } = new() { Text = "速决" };

    /// <summary>Back from the targets to the techniques.</summary>
    public BtnC m_oBack { get; } = new() { Text = "返回" };

    /// <summary>The ground of the timing circle.</summary>
    public BtnC m_oCircle { get; } = new();

    public BtnC m_oEnd { get; } = new() { Text = "返回" };

    public Label m_oEndL { get; } = new();

    /// <summary>What was missing, for whoever has lost.</summary>
    public Label m_oLessonL { get; } = new();

    /// <summary>Round (回合 HuiHe) of how many.</summary>
    public Label m_oHuiHeL { get; } = new();

    /// <summary>The player has won, whichever side is his.</summary>
    public bool IsWon => fight.getRecData().IsWonBy(Manage.GI().m_sID);

    public static PlayerControl? GI() => BattleWin.GI()?.Panel;

    /// <summary>What Enter presses.</summary>
    internal BtnC? MainButton => Panel switch
    {
        BattlePanel.Techniques => dicBtns.FirstOrDefault(button => button.IsNow),
        BattlePanel.Circle => m_oCircle,
        BattlePanel.End => m_oEnd,
        _ => null,
    };

    /// <summary>Everything as it was in the player's last fight.</summary>
    internal void init(MB_InitAction fight)
    {
        this.fight = fight;
        if (fight.getRecData().m_sFengShui is { Length: > 0 } element) Note($"战斗开始，今日风水为【{element}】，该属性技能将会加强15%能量");
        m_oClickMode.Set(Session.Current.FightMode);
        m_oAuto.IsShown = !Manage.IsOnline && !fight.getRecData().bIsLoadRecData; // online the mode switch does it
        ShowAutoMode(Manage.IsOnline ? ManageSetting.GI().GetInt(AutoKey) != -1 : Session.Current.IsFightAutomatic);
        if (!Manage.IsOnline) return;
        m_oClickMode.setIsAutoMode(fight.IsAutomatic);
        bool isOver = fight.getRecData().bIsLoadRecData && !fight.IsLed; // it was fought elsewhere, and is only seen here
        m_oClickMode.IsShown = !isOver;
        if (fight.IsAutomatic && !isOver) Note("现在为自动战斗，点击自动模式按钮即可切换手动。");
    }

    internal void Step()
    {
        if (Panel is BattlePanel.Techniques or BattlePanel.Target or BattlePanel.Circle && fight.Turn == null) Close();
        StepCircle();
        SetHuiHe(fight.StepsDone, fight.MostActions);
        if (fight.SecondsLeft is { } seconds) m_oHuiHeL.Text += fight.Turn != null ? $"　{seconds} 秒" : seconds > 0 ? $"　对方 {seconds} 秒" : "　对方没应声，再等等";
        else if (fight.IsWaiting) m_oHuiHeL.Text += "　等对方出手";
    }

    /// <summary>Shows the end: after the last blow has landed, and once.</summary>
    internal void onBattleEnd()
    {
        if (Panel == BattlePanel.End) return;
        Close();
        var record = fight.getRecData();
        bool isWon = IsWon;
        m_oEndL.Text = isWon ? "战斗胜利" : "战斗失败";
        m_oLessonL.Text = isWon || record.bIsLoadRecData && !fight.IsLed
            ? ""
            : BattleLesson.Of(record, isLeft: !record.isLeftWin);
        if (!isWon && record.m_oRecType == MB_RecTypeE.YueZhanPK && record.m_aryRunRoleD.Find(one => one.m_bIsLeft == record.isLeftWin) is { } winner)
            m_oLessonL.Text = $"赢的是{winner.name}。{m_oLessonL.Text}";
        if (fight.IsLed && Remark(record, isWon) is { } remark) UIManage.GI().ShowCenterText(remark);
        m_oAuto.IsShown = m_oFast.IsShown = false;
        Panel = BattlePanel.End;
        screen.ComeUp(); // whoever still drums on a key for his blows reads how it ended
        Manage.GI().playerMusic(isWon ? "成功" : "失败");
    }

    static string? Remark(MB_RecData record, bool isWon) => (record.m_oRecType, isWon) switch
    {
        (MB_RecTypeE.YueZhanPK, false) when $"{record.r_ID}" != Manage.GI().m_sID => "凳子是你摆的，坐上来的人赢了。",
        (MB_RecTypeE.YueZhanPK, false) => "你已挑战他人失败。",
        (MB_RecTypeE.BiWuPK, _) when record.isDebate => null, // the log tells how it went
        (MB_RecTypeE.BiWuPK, true) => "恭喜你比武胜利，可以在排行榜中查询回放。",
        (MB_RecTypeE.BiWuPK, false) => "你已经战败，可以在排行榜中查询回放。",
        _ => null,
    };

    void SetHuiHe(int num, int max) => m_oHuiHeL.Text = $"回合 {Math.Min(num + 1, max)} / {max}";

    static void Note(string line) =>
        ManagerBattle.GI().addText(UI_Fun.getUILabelString(new(100 / 255f, 100 / 255f, 100 / 255f), line));
}

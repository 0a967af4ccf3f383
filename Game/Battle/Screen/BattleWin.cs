namespace Varnok;

/// <summary>The screen on which a fight is seen.</summary>
public sealed partial class BattleWin : Window, IBattleWatcher
{
    const int Lines = 12;

    public BattleWin()
    {
        EndButton.Text = "收拾离开";
        EndButton.cb = ManagerBattle.GI().BattleEndClick;
        EndButton.IsShown = false;
        Own(EndButton);
    }

    public Label m_oTitleL { get; } = new() { Text = "战斗" };

    /// <summary>The last lines of the log.</summary>
    public Label m_oLogL { get; } = new();

    public BtnC EndButton { get; } = new();

    /// <summary>The screen that is open; null when nobody fights.</summary>
    public static BattleWin? GI() => Alive(Session.Current.BattleScreen);

    internal static BattleWin Open() => Session.Current.BattleScreen = Session.Current.Stage.Add(new BattleWin());

    public override BtnC? MainButton => EndButton;

    public void Ready(BattleRoleC fighter) => fighter.getInitA().Turn!.DecideAlone();

    public void Tells(string line)
    {
        ManagerBattle.GI().addText(line);
        m_oLogL.Text = string.Join('\n', ManagerBattle.GI().TextList.TakeLast(Lines));
    }

    public void Over(MB_InitAction fight)
    {
        m_oTitleL.Text = fight.getRecData().isLeftWin ? "战斗胜利" : "战斗失败";
        EndButton.IsShown = true;
    }
}

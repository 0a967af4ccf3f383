namespace Varnok;

/// <summary>Everything that the log of the fight tells. Meanwhile the fight waits, unless a server leads it.</summary>
public sealed class BattleLogWin : Window
{
    readonly BattleWin? screen = BattleWin.GI();

    public BattleLogWin()
    {
        Own(m_oClose);
        m_oClose.cb = () => Leave();
    }

    public IReadOnlyList<string> Lines { get; } = ManagerBattle.GI().TextList;

    public BtnC m_oClose { get; } = new() { Text = "返回" };

    public override Layer Layer => Layer.Dialog;
    public override BtnC MainButton => m_oClose;
    public override void Back() => m_oClose.Click();

    /// <summary>It belongs to a fight, and never lies over the next one.</summary>
    protected override void OnStep()
    {
        if (BattleWin.GI() != screen) Destroy();
    }
}

namespace Varnok;

/// <summary>The player's turn: he chooses a technique, then a target.</summary>
public sealed partial class PlayerControl
{
    const int Observing = 1;

    /// <summary>A fighter of his is due.</summary>
    internal void ShowPlayerAction()
    {
        dicBtns.Clear();
        foreach (var technique in fight.Turn!.Techniques.Reverse()) // the basic attack, then the arts as they lie in their slots
        {
            var button = new ActionBtn(technique) { Window = screen };
            button.cb = () => Choose(button);
            dicBtns.Add(button);
        }
        BackSel();
    }

    void Choose(ActionBtn button)
    {
        if (fight.Turn?.Choose(button.Technique) == true)
        {
            ShowSelRole();
            if (fight.Turn.Targets is [var only]) DoAction(fight.Turn, screen.Of(only));
        }
        else UIManage.GI().ShowCenterText("你的真气值不足！", isBattleShow: true);
    }

    /// <summary>Only those whom the technique can be aimed at stay in the light, and who uses it.</summary>
    void ShowSelRole()
    {
        var turn = fight.Turn!;
        foreach (var view in screen.Fighters) view.IsHidden = !turn.Targets.Contains(view.m_oBRC) && view.m_oBRC != turn.Fighter && !view.m_oBRC.HasFallen;
        ShowElements(turn);
        Panel = BattlePanel.Target;
    }

    /// <summary>What a tap on somebody does now that a technique is chosen.</summary>
    public string Aim => m_oClickMode.isMode == Observing ? "观察模式里，点谁看谁。要出手，先换回攻击模式。" : $"[FFEB04]{fight.Turn?.Technique.m_sName}[-]，点选目标";

    /// <summary>With what he strikes, and how each target stands up to it.</summary>
    void ShowElements(PlayerTurn turn)
    {
        bool isAttack = turn.Technique is { isTargetSameTeam: false, isTargetSelf: false };
        foreach (var view in screen.Fighters)
            view.m_oWH = !isAttack ? null
                : view.m_oBRC == turn.Fighter ? BattleRoleV4WH.AtkNow(turn.Technique)
                : turn.Targets.Contains(view.m_oBRC) ? BattleRoleV4WH.DefRoleC(turn.Fighter, view.m_oBRC)
                : null;
    }

    /// <summary>Back to the techniques.</summary>
    public void BackSel()
    {
        if (fight.Turn == null || Panel is BattlePanel.Circle) return;
        Light();
        var next = dicBtns.FirstOrDefault(button => button.Text == fight.Turn.Technique.m_sName)
            ?? dicBtns.LastOrDefault(button => button.m_bCan);
        foreach (var button in dicBtns) button.IsNow = button == next;
        if (fight.Turn.Targets.Count == 1) ShowElements(fight.Turn); // a choice of techniques is all that he gets to see
        Panel = BattlePanel.Techniques;
    }

    /// <summary>A tap on a fighter: strikes him, or tells about him.</summary>
    public void SelRoleV(BattleRoleV _v)
    {
        if (_v.m_oBRC.HasFallen || Panel is BattlePanel.Circle) return;
        if (m_oClickMode.isMode == Observing) Session.Current.ObserveFighter(_v.m_oBRC);
        else if (fight.Turn is { } turn && turn.Targets.Contains(_v.m_oBRC)) DoAction(turn, _v);
    }

    void DoAction(PlayerTurn turn, BattleRoleV target)
    {
        if (turn.Strike(target.m_oBRC)) Close();
        else if (turn.Technique.isBR_BaoJi) ShowCircle(target);
    }

    /// <summary>The turn is done, or somebody else does it.</summary>
    void Close()
    {
        Light();
        foreach (var view in screen.Fighters) view.IsReady = false;
        dicBtns.Clear();
        (Circle, circleFor) = (null, null);
        Panel = BattlePanel.None;
    }

    /// <summary>Everybody is seen again.</summary>
    void Light()
    {
        foreach (var view in screen.Fighters) (view.IsHidden, view.m_oWH) = (false, null);
    }
}

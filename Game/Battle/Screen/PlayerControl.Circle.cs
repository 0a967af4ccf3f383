using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A critical hit has to be caught: a tap while the circle meets the ring keeps it.</summary>
public sealed partial class PlayerControl
{
    /// <summary>Steps from the player's choice until the circle appears: half a second to look down.</summary>
    const int BeforeCircle = 30;

    const string Caught = "HasCaughtCircle";

    BattleRoleV? circleFor;
    int untilCircle;
    bool isCircleExplained;

    /// <summary>The circle that closes now; null before it appears.</summary>
    [ObservableProperty]
    public partial TimingCircle? Circle { get; private set; }

    void ShowCircle(BattleRoleV target)
    {
        if (!isCircleExplained && !ManageSetting.GI().IsOn(Caught)) ManagerBattle.GI().addText("圈碰上环时点一下，打得更重。");
        isCircleExplained = true;
        Light();
        (circleFor, untilCircle) = (target, BeforeCircle);
        Panel = BattlePanel.Circle;
    }

    void StepCircle()
    {
        if (circleFor is not { } target || untilCircle-- > 0) return;
        Circle ??= new TimingCircle();
        Circle.Step();
        if (!Circle.IsOver) return;
        if (Circle.IsHit && !ManageSetting.GI().IsOn(Caught)) ManageSetting.GI().SetInt(Caught, 1);
        fight.Turn!.Strike(target.m_oBRC, onTime: Circle.IsHit);
        Close();
    }
}

namespace Varnok;

/// <summary>Something that flies or shines over the battlefield for a while.</summary>
public abstract class BattleEffect(BattleRoleV on)
{
    readonly float secondsAStep = Stage.StepSeconds * KV.GI().BattlePace;
    int steps;

    /// <summary>On whom it is, or to whom it flies.</summary>
    public BattleRoleV On => on;

    /// <summary>Its age. In a hurried fight it ages faster.</summary>
    public float Seconds => steps * secondsAStep;

    /// <summary>Seconds until it is gone.</summary>
    public abstract float Lasts { get; }

    internal void Step() => steps++;

    protected void BeginAgain() => steps = 0;
}

/// <summary>A blow's flying sword, or whatever its master or its art has instead: it hovers beside him, then flies.</summary>
public sealed class SwordMoveAni(BattleRoleV from, BattleRoleV to, BR_BaseAction action) : BattleEffect(to)
{
    public const float Waits = 0.4f, Flies = 0.25f;

    public BattleRoleV From => from;
    public BR_BaseAction Action => action;
    public override float Lasts => Waits + Flies;
}

/// <summary>The cut it leaves. Those from the right take a little longer.</summary>
public sealed class SwordAtkAni(BattleRoleV from, BattleRoleV to, BR_BaseAction action) : BattleEffect(to)
{
    public BattleRoleV From => from;
    public BR_BaseAction Action => action;
    public override float Lasts => from.IsLeft ? 0.32f : 0.4f;
}

/// <summary>
/// A spell (MoFa): it gathers beside the caster, shrinks, flies as a drop of its element and spreads where it lands.
/// </summary>
public sealed class MoFaShow(BattleRoleV from, BattleRoleV to, BR_BaseAction action, float lasts) : BattleEffect(to)
{
    public const float Gathers = 0.4f, Shrinks = 0.256f, Flies = 0.16f, Spreads = 0.12f, Whole = Gathers + Shrinks + Flies + Spreads;

    public BattleRoleV From => from;
    public string Element { get; } = ElementOf(action);
    public override float Lasts => lasts;

    /// <summary>The base element in which a technique is seen. What has none of the five shines like metal.</summary>
    public static string ElementOf(BR_BaseAction action)
    {
        var own = action.getWXType(0).ToString();
        var seen = WuXingData.GI().getDByName(own)?.getShowName() ?? own;
        return FiveElements.Names.Contains(seen) ? seen : "金";
    }
}

/// <summary>A shield of true qi (ZhenQiDun) around the target; it bursts when the blow lands.</summary>
public sealed class ZhenQiDun(BattleRoleV on, BattleHit hit) : BattleEffect(on)
{
    public const float Bursts = 0.5f;

    public BattleHit Hit => hit;

    /// <summary>What it absorbed.</summary>
    public string Number => $"-{hit.Absorbed}";

    public bool IsBurst { get; private set; }

    public override float Lasts => IsBurst ? Bursts : float.MaxValue;

    internal void Bao()
    {
        IsBurst = true;
        BeginAgain();
    }
}

/// <summary>The shield of somebody who steps in for another.</summary>
public sealed class ProtectShield(BattleRoleV from, BattleRoleV to, BattleHit hit) : BattleEffect(to)
{
    public const float Arrives = 0.35f;

    public BattleRoleV From => from;
    public override float Lasts => hit.Flight;
}

/// <summary>
/// The numbers of one fighter: they drift and fade, and whatever hits him meanwhile is added to them.
/// </summary>
public sealed class BattleAtkLabel(BattleRoleV on) : BattleEffect(on)
{
    public int Body { get; private set; }
    public int Mofa { get; private set; }
    public int MP { get; private set; }

    /// <summary>Whose doing it was.</summary>
    public BattleRoleV By { get; private set; } = on;

    public bool IsCritical { get; private set; }

    public override float Lasts => 1 / KV.GI().fBattleTimeScale;

    /// <summary>Adds changes of HP by blows and by spells, and of MP; losses are negative.</summary>
    public void SetD(int body, int mofa, int mp, BattleRoleV by, bool isCritical = false)
    {
        (Body, Mofa, MP, By, IsCritical) = (Body + body, Mofa + mofa, MP + mp, by, IsCritical || isCritical);
        BeginAgain();
    }
}

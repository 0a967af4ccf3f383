namespace Varnok;

/// <summary>
/// A fighter on the battle screen (V = view): how he stands and what he says. A tap hands him to the player's panel.
/// </summary>
public sealed class BattleRoleV : BtnC
{
    /// <summary>How long a hit shakes him, and how long HP that came back are seen.</summary>
    const float HitSeconds = 0.32f, GainSeconds = 1.3f;

    readonly float secondsAStep = Stage.StepSeconds * KV.GI().BattlePace;
    int blows, steps, gainSteps;

    public BattleRoleV(BattleRoleC fighter)
    {
        m_oBRC = fighter;
        Text = fighter.getD().OwnName;
        cb = () => PlayerControl.GI()?.SelRoleV(this);
    }

    public BattleRoleC m_oBRC { get; }

    public bool IsLeft => m_oBRC.getIsLeft();

    public int Slot => m_oBRC.getD().m_uIdx;

    public BattlePose Pose { get; private set; }

    /// <summary>Since he took this pose.</summary>
    public float PoseSeconds => steps * secondsAStep;

    /// <summary>He is due and waits for the player.</summary>
    public bool IsReady { get; internal set; }

    /// <summary>While the player chooses a target, those who can't be one step back into the dark.</summary>
    public bool IsHidden { get; internal set; }

    /// <summary>While the player chooses a target; null otherwise.</summary>
    public BattleRoleV4WH? m_oWH { get; internal set; }

    /// <summary>What he shouts; empty when he doesn't.</summary>
    public string Speech { get; internal set; } = "";

    /// <summary>HP and MP that came back to him just now: "+12 +5".</summary>
    public string Gain { get; private set; } = "";

    /// <summary>What weighs on him, the longest name first.</summary>
    public string Buffs => string.Join(" ", m_oBRC.ShownBuffs.OrderByDescending(name => name.Length));

    internal void Step()
    {
        steps++;
        if (m_oBRC.HasFallen) Take(BattlePose.倒); // also by a blow that nobody saw
        if (Pose == BattlePose.受 && PoseSeconds >= HitSeconds) Take(blows > 0 ? BattlePose.击 : BattlePose.立);
        if (gainSteps > 0 && --gainSteps == 0) Gain = "";
    }

    internal void Strike()
    {
        blows++;
        Take(BattlePose.击);
    }

    /// <summary>One of his blows has landed; after the last one he steps back.</summary>
    internal void StrikeLanded()
    {
        if (--blows > 0) return;
        Speech = "";
        if (Pose == BattlePose.击) Take(BattlePose.立);
    }

    /// <summary>A blow has reached him, or he stepped in for another.</summary>
    internal void GetHit()
    {
        Speech = "";
        Take(m_oBRC.HasFallen ? BattlePose.倒 : BattlePose.受);
    }

    internal void Win() => Take(BattlePose.胜);

    internal void Regain(int hp, int mp)
    {
        if (hp <= 0 && mp <= 0) return;
        Gain = string.Join(" ", new[] { hp, mp }.Where(value => value > 0).Select(value => $"+{value}"));
        gainSteps = (int)(GainSeconds / Stage.StepSeconds);
    }

    void Take(BattlePose pose)
    {
        if (Pose == BattlePose.倒) return;
        (Pose, steps) = (pose, 0);
    }
}

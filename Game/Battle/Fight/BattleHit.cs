namespace Varnok;

/// <summary>
/// One action on one target, for those who watch: what was done, and what they see and read when it lands.
/// </summary>
public sealed partial class BattleHit
{
    const float BlowFlight = 0.65f, SpellFlight = 0.936f;

    int stepsLeft = -1;

    public required BattleRoleC Attacker { get; init; }
    public required BattleRoleC Defender { get; init; }
    public required BR_BaseAction Action { get; init; }

    /// <summary>
    /// Change of the defender's HP by the blow, and by the spell: damage is negative, healing positive.
    /// </summary>
    public int Body { get; init; }
    public int Mofa { get; init; }

    /// <summary>MP that the defender was given.</summary>
    public int AddMP { get; init; }

    public bool IsCritical { get; init; }

    /// <summary>Damage that inner arts and the side's shield absorbed, and what the side's shield took of it.</summary>
    public int Absorbed { get; init; }
    public int ByTeamShield { get; init; }

    /// <summary>What the attacker drained for himself.</summary>
    public int DrainedHP { get; init; }
    public int DrainedMP { get; init; }

    /// <summary>Who stepped in for the defender.</summary>
    public required IReadOnlyList<BRC_Protect> Protectors { get; init; }

    /// <summary>What it laid on the defender (晕眩, 减速).</summary>
    public required IReadOnlyList<string> Buffs { get; init; }

    /// <summary>Energy for the shield of the attacker's side.</summary>
    public int TeamShield { get; init; }

    /// <summary>Seconds from its beginning until it lands, at the usual pace.</summary>
    public float Flight => Action.isMoFaAction ? SpellFlight : BlowFlight;

    /// <summary>One step of its way; true when it arrives.</summary>
    internal bool Fly()
    {
        if (stepsLeft < 0) stepsLeft = (int)MathF.Ceiling(Flight / KV.GI().BattlePace / Stage.StepSeconds);
        return --stepsLeft <= 0;
    }

    /// <summary>It has arrived: now everybody sees the damage, and the log tells it.</summary>
    internal void Land()
    {
        Attacker.Landed();
        Defender.Landed();
        foreach (var one in Protectors) one.m_oDef.Landed();
        foreach (var line in Lines()) Attacker.m_oInitMB.Watcher!.Tells(line);
    }
}

/// <summary>Somebody stepped in for a companion, and what it cost him.</summary>
/// <param name="m_oDef">Who stepped in.</param>
/// <param name="m_uBody">Physical damage he took.</param>
/// <param name="m_uMofa">Spell damage he took.</param>
/// <param name="m_oSubMP">MP that his inner arts spent on it.</param>
public sealed record BRC_Protect(BattleRoleC m_oDef, int m_uBody, int m_uMofa, int m_oSubMP);

namespace Varnok;

/// <summary>
/// The player's choice for a fighter who is due: a technique, somebody to use it on, and for a critical hit the right
/// moment.
/// </summary>
public sealed class PlayerTurn(BattleRoleC fighter)
{
    public BattleRoleC Fighter => fighter;

    /// <summary>What the player is offered: two arts and the basic attack.</summary>
    public IReadOnlyList<BR_BaseAction> Techniques { get; } =
        fighter.m_oBRD.m_oBRDA!.getAllActions().FindAll(technique => technique.IsOffered);

    /// <summary>What he does if nobody chooses anything else.</summary>
    public BR_BaseAction Technique => fighter.getNowAction();

    /// <summary>Those whom the chosen technique can be aimed at.</summary>
    public IReadOnlyList<BattleRoleC> Targets => TargetsOf(Technique);

    /// <summary>The same for one that he may still choose.</summary>
    public IReadOnlyList<BattleRoleC> TargetsOf(BR_BaseAction technique) => technique.isTargetSelf
        ? [fighter]
        : fighter.m_oInitMB.getRoles(fighter.getIsLeft() == technique.isTargetSameTeam, true);

    /// <summary>Has he the MP for it?</summary>
    public static bool CanPay(BR_BaseAction technique) => technique.BR_CanDoAction();

    /// <summary>
    /// Chooses a technique, and remembers the leader's for his next fight. False when it costs too much.
    /// </summary>
    public bool Choose(BR_BaseAction technique)
    {
        if (!CanPay(technique)) return false;
        fighter.ChangeNowAction(technique.m_sName);
        if (fighter.m_oBRD.m_uIdx == 0)
            (Session.Current.LastTechnique, Session.Current.SteeredFight) = ((fighter.m_oBRD.name, technique.m_sName), fighter.getInitA());
        return true;
    }

    /// <summary>
    /// Does it. False when nothing happened yet: the target is none, or a critical hit waits for the right moment.
    /// </summary>
    /// <param name="target">One of <see cref="Targets"/>; it is hit for certain.</param>
    /// <param name="onTime">Was the moment of a critical hit met? Null when the player wasn't asked yet.</param>
    public bool Strike(BattleRoleC target, bool? onTime = null)
    {
        if (fighter.m_oInitMB.Turn != this || !Targets.Contains(target)) return false;
        if (Technique.isBR_BaoJi)
        {
            if (onTime == null) return false;
            Technique.isBR_BaoJi = onTime.Value;
        }
        Technique.updateTargetD(target);
        fighter.m_oInitMB.Decide(fighter);
        return true;
    }

    /// <summary>The fighter chooses for himself.</summary>
    public void DecideAlone()
    {
        if (fighter.m_oInitMB.Turn != this) return;
        if (Technique.m_aryTargetD.Count == 0) Technique.updateTargetD(null);
        fighter.CatchAlone();
        fighter.m_oInitMB.Decide(fighter);
    }
}

namespace Varnok;

/// <summary>Whom an action is aimed at, and what it costs.</summary>
public partial class BR_BaseAction
{
    /// <summary>Chooses the targets by lot among those who stand. The player's people heal the hurt before the unhurt.</summary>
    /// <param name="_c">Somebody who must be among them; null for nobody.</param>
    public void updateTargetD(BattleRoleC? _c)
    {
        if (isTargetSelf)
        {
            m_aryTargetD = [m_oData!];
            return;
        }
        var fight = m_oData!.m_oBRC!.m_oInitMB;
        var candidates = fight.getRoles(m_oData.m_bIsLeft == isTargetSameTeam, true);
        if (_c != null) candidates.Remove(_c);
        List<BattleRoleData> targets = [];
        for (var left = Math.Min(candidates.Count, uTargetNum - (_c != null ? 1 : 0)); left > 0; left--)
        {
            var first = m_oData.m_bIsPlayerC && Heals ? candidates.FindAll(one => one.m_oBRD.hp < one.m_oBRD.max_hp) : candidates;
            if (first.Count == 0) first = candidates;
            var drawn = first[fight.Lots.Next(first.Count)];
            targets.Add(drawn.m_oBRD);
            candidates.Remove(drawn);
        }
        if (_c != null) targets.Add(_c.m_oBRD);
        m_aryTargetD = targets;
    }

    /// <summary>
    /// Takes the targets that a record names. Somebody who isn't there is a <see cref="ReplayException"/>.
    /// </summary>
    internal void setTargetD_ByData(List<string> _v)
    {
        var fight = m_oData!.m_oBRC!.m_oInitMB;
        m_aryTargetD = [.. _v.Select(name => fight.getBR(name)?.m_oBRD ?? throw new ReplayException($"Target {fight.StepsDone} {m_oData.getD_Name()} {name}"))];
    }

    public List<string> getTargetD_Name() => [.. m_aryTargetD.Select(target => target.getD_Name())];

    /// <summary>Writes down who does it to whom, by their names in the fight.</summary>
    internal void save() => (m_aryTargetD_Name, m_sRoleD_Name) = (getTargetD_Name(), m_oData!.getD_Name());

    /// <summary>Its owner pays for it.</summary>
    internal void BR_ActionEnd()
    {
        if (m_uSubMp > 0) m_oData!.SetMP(m_oData.mp - m_uSubMp);
    }
}

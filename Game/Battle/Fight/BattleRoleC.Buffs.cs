namespace Varnok;

public sealed partial class BattleRoleC
{
    /// <summary>Lays a buff on him. The same one again begins anew.</summary>
    public void addBuff(string name)
    {
        var buff = ManageBattleBuff.GI().getBattleBuffByName(name);
        m_dicBuff.Remove(name);
        m_dicBuff.Add(name, buff);
        updateBuff();
    }

    public void removeBuff(string name)
    {
        if (m_dicBuff.Remove(name)) updateBuff();
    }

    /// <summary>Buffs run on the speed he began with: a stun, which stops him, still ends.</summary>
    void StepBuffs()
    {
        var passed = getSpeed(true);
        for (var i = m_dicBuff.Count - 1; i >= 0; i--)
            if (m_dicBuff.GetAt(i).Value.HasEnded(passed)) removeBuff(m_dicBuff.GetAt(i).Key);
    }

    /// <summary>Everything that buffs may change, from the beginning.</summary>
    void updateBuff()
    {
        m_oBRD.copyFrom(m_oInitData);
        foreach (var (_, buff) in m_dicBuff) buff.Effect(m_oBRD);
    }
}

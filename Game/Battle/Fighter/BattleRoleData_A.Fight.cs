namespace Varnok;

public sealed partial class BattleRoleData_A
{
    /// <summary>What comes back each time the fighter acts.</summary>
    internal void flushNG()
    {
        var (hp, mp) = (m_oData.hp, m_oData.mp);
        m_oData.SetHP(hp + m_oData.per_hp_add);
        m_oData.SetMP(mp + m_oData.per_mp_add);
        if (m_oData.hp > hp || m_oData.mp > mp)
            m_oData.m_oBRC!.m_oInitMB.Watcher?.Regains(m_oData.m_oBRC, m_oData.hp - hp, m_oData.mp - mp);
    }

    public void subNG_LV(int _v)
    {
        foreach (var (_, inner) in m_DicNG) ((BR_NG)inner).sub_NG_LV(_v);
    }

    /// <summary>Somebody fell. Whoever aimed at nobody else thinks of something new.</summary>
    internal void updataTargetD(BattleRoleData _dead)
    {
        var targets = m_oNowAction.m_aryTargetD;
        if (targets.Remove(_dead) && targets.Count == 0)
            m_oData.m_oBRC!.m_oInitMB.m_oRoleDo.roleAskNewAction(m_oData.m_oBRC);
    }
}

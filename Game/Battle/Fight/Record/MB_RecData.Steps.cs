namespace Varnok;

public sealed partial class MB_RecData
{
    public List<BattleRoleData> getRunRoleD() => m_aryRunRoleD;
    public OrderedDictionary<int, BattleResult> getDicBR() => dicBR;

    /// <summary>Has a player won? Whoever only looks on stands with the left side.</summary>
    /// <param name="id">Number of his account.</param>
    public bool IsWonBy(string id) => isLeftWin != (r_ID != L_ID && $"{r_ID}" == id);

    internal MB_RecData clone() => (MB_RecData)MemberwiseClone();

    /// <summary>Notes an action and answers its step. A step that a server sends again is not noted twice.</summary>
    public int addToSequenceAction(BR_BaseAction d, bool isNet = false, int net_Step = 0)
    {
        if (isNet && net_Step < m_arySequenceAction.Count) return net_Step;
        var noted = NewBR(d, isNet ? d : null);
        m_arySequenceAction.Add(noted);
        return noted.uStep;
    }

    /// <summary>What a record keeps of an action: who did what to whom, and how he was doing.</summary>
    /// <param name="d">The action.</param>
    /// <param name="o_d">Where how he was doing is already written; null to look at the fighter himself.</param>
    public BR_BaseAction NewBR(BR_BaseAction d, BR_BaseAction? o_d)
    {
        var noted = new BR_BaseAction
        {
            uStep = m_arySequenceAction.Count,
            m_sType = d.m_sType,
            m_sName = d.m_sName,
            m_sRoleD_Name = d.m_sRoleD_Name,
            fA_ID = d.fA_ID,
            uLV = d.uLV,
            m_aryTargetD_Name = [.. d.m_aryTargetD_Name],
            m_sProcessType = (o_d ?? d).m_sProcessType,
        };
        (noted.m_fDebugRoleDSpeed, noted.m_fDebugRoleDHP, noted.m_fDebugActionV) = o_d != null
            ? (o_d.m_fDebugRoleDSpeed, o_d.m_fDebugRoleDHP, o_d.m_fDebugActionV)
            : (d.m_oData!.m_fSpeed, d.m_oData.hp, d.m_oData.fActionV);
        return noted;
    }

    /// <summary>Notes what a step did; the first word on a step holds.</summary>
    public void addToBR(int step, BattleResult d) => dicBR.TryAdd(step, d);

    /// <summary>Strengthens the shield of a side, which has one from now on.</summary>
    /// <param name="isLeft">The side.</param>
    /// <param name="qiangDu">By how much (强度 QiangDu).</param>
    /// <param name="isAddInit">Every battle with this record begins with it.</param>
    public void addTeamBuff(bool isLeft, int qiangDu, bool isAddInit)
    {
        m_dicTeamBuff ??= [];
        if (!m_dicTeamBuff.TryGetValue(isLeft, out var shield))
            m_dicTeamBuff.Add(isLeft, shield = new());
        shield.m_uZhenQi += qiangDu;
        if (isAddInit) shield.m_uinitZQ += qiangDu;
    }
}

namespace Varnok;

/// <summary>What a fight does to the person behind the fighter.</summary>
public sealed partial class BattleRoleC
{
    M_PData? person;
    PD_SD? companion;
    volatile bool isKnown;

    /// <summary>The person he is; null for somebody whom nobody knows.</summary>
    public M_PData? getPerson()
    {
        if (isKnown) return person;
        companion = ManageSave.GI().getPD_SD(m_oBRD.name);
        person = ManagePerson.GI().getPD4Battle(m_oBRD.name);
        isKnown = true; // last: his figure is painted on other threads
        return person;
    }

    /// <summary>
    /// The person keeps the HP with which he leaves the fight. Replays and the server's fights hurt nobody.
    /// </summary>
    internal void KeepHP()
    {
        if (!m_oInitMB.IsReal) return;
        if (getPerson() != null) person!.m_uPD_NowHP = m_oBRD.LeftHP;
        companion?.nowSD_HP = m_oBRD.LeftHP;
    }

    internal void KeepMP()
    {
        if (!m_oInitMB.IsReal) return;
        if (getPerson() != null) person!.m_uPD_NowMP = m_oBRD.LeftMP;
        companion?.nowSD_MP = m_oBRD.LeftMP;
    }
}

namespace Varnok;

/// <summary>Makes fighters of people and places them.</summary>
public static class Lineup
{
    /// <summary>Chances in percent: a critical hit, and to step in for a companion.</summary>
    const int Usual = 30, Leader = 60;

    /// <summary>Places somebody in the next slot of a side; on the left the player steers everybody, and his own fighter leads.</summary>
    public static void Add(MB_RecData record, M_PData person, bool isLeft)
    {
        var fighter = FighterOf(person, isLeft, record.m_aryRunRoleD.Count(other => other.m_bIsLeft == isLeft));
        var isLeader = isLeft && fighter.m_uIdx == 0;
        fighter.m_uBaoJiRate = fighter.m_uMoFaBaoJiRate = isLeader ? Leader : Usual;
        fighter.fActionV = Manage.Next(0f, 1f); // all are about equally fast: without it one side would always strike first
        if (!isLeader) (fighter.m_uProtectRate, fighter.m_bIsPlayerC) = (Usual, isLeft);
        record.m_aryRunRoleD.Add(fighter);
    }

    /// <summary>Somebody with his arts and gear in a slot, as strong as he is.</summary>
    public static BattleRoleData FighterOf(M_PData person, bool isLeft, int slot)
    {
        var fighter = Calculate.getBRD_ByPData(Instinct.Of(person), true);
        (fighter.m_bIsLeft, fighter.m_uIdx) = (isLeft, slot);
        return fighter;
    }
}

namespace Varnok;

/// <summary>Makes fighters of people and places them.</summary>
public static class Lineup
{
    /// <summary>Chances in percent: a critical hit, and to step in for a companion.</summary>
    public const int Usual = 30;
    const int Leader = 60;

    /// <summary>Places somebody in the next slot of a side; on the left the player steers everybody, and his own fighter leads.</summary>
    public static void Add(MB_RecData record, M_PData person, bool isLeft)
    {
        var fighter = FighterOf(person, isLeft, record.m_aryRunRoleD.Count(other => other.m_bIsLeft == isLeft));
        var isLeader = isLeft && fighter.m_uIdx == 0;
        fighter.m_uBaoJiRate = fighter.m_uMoFaBaoJiRate = isLeader ? Leader : Usual;
        fighter.fActionV = Manage.Next(0f, 1f); // all are about equally fast: without it one side would always strike first
        if (!isLeader) (fighter.m_uProtectRate, fighter.m_bIsPlayerC) = (fighter.m_uProtectRate + Usual, isLeft);
        if (KV.GI().isTmpTest) MakeHarmless(fighter);
        record.m_aryRunRoleD.Add(fighter);
    }

    /// <summary>The same for fights between players: nobody is favoured.</summary>
    /// <param name="record">Where he is placed.</param>
    /// <param name="person">Who he is.</param>
    /// <param name="isLeft">His side.</param>
    /// <param name="isSteered">Its player is there to choose for him.</param>
    public static void AddEqual(MB_RecData record, M_PData person, bool isLeft, bool isSteered)
    {
        Add(record, person, isLeft);
        var fighter = record.m_aryRunRoleD[^1];
        fighter.m_uBaoJiRate = fighter.m_uMoFaBaoJiRate = fighter.m_uProtectRate = Usual;
        fighter.m_bIsPlayerC = isSteered;
        (fighter.m_sTouXiang, fighter.m_sWuQi) = (person.m_sTouXiang, person.getPDEDByType("武器")?.toED(person)?.name);
    }

    /// <summary>For those who build the game and want to see the end of a fight.</summary>
    static void MakeHarmless(BattleRoleData fighter)
    {
        fighter.m_uBaoJiRate = 100;
        if (!fighter.m_bIsLeft) (fighter.hp, fighter.m_fSpeed) = (1, 0.001f);
    }

    /// <summary>Somebody with his arts and gear in a slot. Whoever comes to a fight can stand.</summary>
    public static BattleRoleData FighterOf(M_PData person, bool isLeft, int slot)
    {
        var fighter = Calculate.getBRD_ByPData(Instinct.Of(person), true);
        (fighter.m_bIsLeft, fighter.m_uIdx, fighter.hp) = (isLeft, slot, Math.Max(fighter.hp, 1));
        return fighter;
    }
}

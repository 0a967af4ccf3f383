namespace Varnok;

/// <summary>Makes fighters of people and places them.</summary>
public static class Lineup
{
    /// <summary>Fighters of the player's side.</summary>
    public const int OwnSide = 3;

    /// <summary>
    /// Chances in percent that come on top of one's own: a critical hit, and to step in for a companion.
    /// </summary>
    public const int Usual = 30;
    const int Leader = 60;

    /// <summary>
    /// Places somebody in the next slot of a side; on the left the player steers everybody, and his own fighter leads.
    /// </summary>
    /// <param name="record">Where he is placed.</param>
    /// <param name="person">Who he is.</param>
    /// <param name="isLeft">His side.</param>
    /// <param name="lots">Lots of a rehearsal, which leaves those of the game alone.</param>
    public static void Add(MB_RecData record, M_PData person, bool isLeft, Random? lots = null)
    {
        var fighter = Place(record, person, isLeft, lots);
        var isLeader = isLeft && fighter.m_uIdx == 0;
        Favour(fighter, isLeader ? Leader : Usual, isLeader ? 0 : Usual);
        fighter.m_bIsPlayerC = isLeft;
        if (isLeader && !person.m_bIsPlayer) fighter.m_sNickName = fighter.name; // he isn't the owner of the account
        if (KV.GI().isTmpTest) MakeHarmless(fighter);
    }

    /// <summary>The same for fights between players: nobody is favoured.</summary>
    /// <param name="record">Where he is placed.</param>
    /// <param name="person">Who he is.</param>
    /// <param name="isLeft">His side.</param>
    /// <param name="isSteered">Its player is there to choose for him.</param>
    public static void AddEqual(MB_RecData record, M_PData person, bool isLeft, bool isSteered)
    {
        var fighter = Place(record, person, isLeft);
        Favour(fighter, Usual, Usual);
        fighter.m_bIsPlayerC = isSteered;
        (fighter.m_sTouXiang, fighter.m_sWuQi) = (person.m_sTouXiang, person.getPDEDByType("武器")?.toED(person)?.name);
    }

    static BattleRoleData Place(MB_RecData record, M_PData person, bool isLeft, Random? lots = null)
    {
        var fighter = FighterOf(person, isLeft, record.m_aryRunRoleD.Count(other => other.m_bIsLeft == isLeft));
        fighter.fActionV = lots?.NextSingle() ?? Manage.Next(0f, 1f); // all are about equally fast: without it one side would always strike first
        record.m_aryRunRoleD.Add(fighter);
        return fighter;
    }

    /// <summary>What talents, arts and gear give counts on top.</summary>
    static void Favour(BattleRoleData fighter, int critical, int protection)
    {
        fighter.m_uBaoJiRate += critical;
        fighter.m_uMoFaBaoJiRate += critical;
        fighter.m_uProtectRate += protection;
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

namespace Varnok.Server;

/// <summary>Those who fight together.</summary>
/// <param name="Leader">Whose side it is; null for people who belong to nobody.</param>
/// <param name="People">Who fights, at most five.</param>
sealed record FightSide(Character? Leader, IReadOnlyList<M_PData> People)
{
    /// <summary>Its owner chooses for it, as long as he is there. Otherwise the server does.</summary>
    public bool IsPlayed { get; init; } = true;

    /// <summary>Less than 1 for somebody who has not got over his last fight.</summary>
    public double HealthOfLast { get; init; } = 1;

    public static FightSide Alone(Character who) => new(who, [who.Person]);

    /// <summary>Somebody with his party.</summary>
    public static FightSide Of(Character who) => new(who, [who.Person, .. Party(who)]);

    static IEnumerable<M_PData> Party(Character who) =>
        from companion in who.Person.getAryDW()
        where who.Save.m_dicPD_SD.ContainsKey(companion.n)
        select who.Revive(companion.n);

    /// <summary>Places everybody, unhurt but for the last.</summary>
    public void Join(MB_RecData record, int now, bool isLeft, bool isSteered)
    {
        foreach (var person in People.Take(MB_InitAction.Slots))
        {
            var fighter = person == Leader?.Person ? Homes.AsOf(Leader, now) : person.clone();
            (fighter.m_uPD_NowHP, fighter.m_uPD_NowMP) = (-1, -1);
            if (HealthOfLast < 1 && person == People[^1])
                fighter.m_uPD_NowHP = Math.Max(1, (int)(HealthOfLast * Calculate.getBRD_ByPData(fighter, true).max_hp));
            fighter.m_bIsPlayer &= Leader is { IsNative: false }; // nobody has taught the others anything
            Lineup.AddEqual(record, fighter, isLeft, isSteered);
        }
    }
}

/// <summary>A fight that is to be fought.</summary>
sealed record FightPlan(MB_RecTypeE Kind, FightSide Left, FightSide Right)
{
    /// <summary>The board on which it counts.</summary>
    public int Board { get; init; }

    /// <summary>What its end has to know.</summary>
    public string Stake { get; init; } = "";

    /// <summary>Both sides as somebody has set them up already; otherwise they come as they are, and unhurt.</summary>
    public MB_RecData? Made { get; init; }

    /// <summary>The side with walls around it.</summary>
    public bool? WalledSide { get; init; }
}

/// <summary>How a fight has ended. Somebody who has left the world meanwhile is null.</summary>
/// <param name="Fighters">Everybody as he is at the end.</param>
sealed record FightEnd(
    int Id, MB_RecTypeE Kind, int Board, string Stake, bool IsLeftWin,
    Character? Left, Character? Right, IReadOnlyList<BattleRoleData> Fighters)
{
    public Character? Winner => IsLeftWin ? Left : Right;
    public Character? Loser => IsLeftWin ? Right : Left;

    /// <summary>What a side has left of its health, from 0 to 1.</summary>
    public float LeftHealth => Health(isLeft: true);
    public float RightHealth => Health(isLeft: false);

    float Health(bool isLeft)
    {
        var side = Fighters.Where(fighter => fighter.m_bIsLeft == isLeft).ToList();
        return side.Sum(fighter => (float)fighter.hp) / side.Sum(fighter => (float)fighter.max_hp);
    }
}

namespace Varnok.Tools;

/// <summary>Somebody who fights by hand.</summary>
/// <param name="Name">What he is called in reports.</param>
/// <param name="Catches">Of a hundred critical hits, those that he taps in time.</param>
public sealed record FightHand(string Name, int Catches) : IBattleWatcher
{
    /// <summary>The player lets 自动 do it.</summary>
    public static readonly FightHand Automatic = new("自动", BattleRoleC.CaughtAlone);

    public static readonly FightHand Good = new("a good hand", 90) { Idea = FightIdeas.Hurt }, Hasty = new("a hasty hand", 30);

    /// <summary>What he does when he is due; null to do whatever his fighter has in mind.</summary>
    public Func<PlayerTurn, (BR_BaseAction Technique, BattleRoleC Target)>? Idea { get; init; }

    /// <summary>Fights a whole fight, which nobody else hears of. True when his side has won.</summary>
    public bool Wins(MB_RecData record, int seed)
    {
        Session.Current.LastTechnique = default;
        var fight = new MB_InitAction(record, this, seed, isRehearsal: true) { IsAutomatic = this == Automatic };
        FightOn(fight, new Random(seed));
        return record.isLeftWin;
    }

    /// <summary>Fights to the end.</summary>
    public void FightOn(MB_InitAction fight, Random lots)
    {
        while (!fight.IsOver)
        {
            fight.Step();
            if (fight.Turn is { } turn) Choose(turn, lots);
        }
    }

    void Choose(PlayerTurn turn, Random lots)
    {
        var (technique, target) = Idea?.Invoke(turn) ?? (turn.Technique, turn.Targets[lots.Next(turn.Targets.Count)]);
        if (technique != turn.Technique) turn.Choose(technique);
        turn.Strike(target, onTime: lots.Next(100) < Catches);
    }

    /// <summary>He doesn't read the log.</summary>
    void IBattleWatcher.Tells(string line) { }
}

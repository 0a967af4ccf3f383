namespace Varnok;

/// <summary>Fights that nobody sees, to find out how a real one would go.</summary>
static class Rehearsal
{
    /// <summary>Strangers are met on a day on which the player's side wins so many fights of so many.</summary>
    const int Fights = 15, Won = 9;

    const int Tries = 7;
    const float Weakest = 0.1f, Strongest = 4;

    /// <summary>Bends the powers of the right side until the fight is worth fighting. It comes without the wounds of an earlier one.</summary>
    public static void MakeFair(MB_RecData record)
    {
        var (low, high) = (Weakest, Strongest);
        for (var i = 0; i < Tries; i++)
        {
            var middle = MathF.Sqrt(low * high);
            if (WonAgainst(record, middle) >= Won) low = middle;
            else high = middle;
        }
        record.m_aryRunRoleD = Bend(record, low);
    }

    /// <summary>
    /// How many of so many fights one side would win if they met today, rested, and nobody steered them; and which part of its
    /// health the other side loses on average.
    /// </summary>
    /// <param name="own">Whose side it is.</param>
    /// <param name="others">Who stands against them.</param>
    /// <param name="fights">So many fights.</param>
    /// <param name="element">The element of the day; empty for none.</param>
    public static (int Won, double Hurt) Try(IEnumerable<M_PData> own, IEnumerable<M_PData> others, int fights, string element = "")
    {
        var lots = ThreadRandoms.New(fights);
        var record = new MB_RecData { m_sFengShui = element };
        foreach (var person in own) Lineup.Add(record, person, isLeft: true, lots);
        foreach (var person in others) Lineup.Add(record, person, isLeft: false, lots);
        return Try(record, lots, fights);
    }

    /// <summary>
    /// The same for one of two sides who stand there already, with the walls around them. The player may have a habit there that
    /// isn't his own.
    /// </summary>
    public static (int Won, double Hurt) Try(MB_RecData record, Random lots, int fights, bool isLeft = true, (string Leader, string Technique) habit = default)
    {
        var (own, isFirm) = (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm);
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (habit, true);
        var (won, hurt) = (0, 0d);
        for (int seed = 0; seed < fights; seed++)
        {
            var trial = new MB_RecData { m_aryRunRoleD = [.. record.m_aryRunRoleD.Select(fighter => Rested(fighter, lots))], m_sFengShui = record.m_sFengShui };
            foreach (var (side, shield) in record.m_dicTeamBuff ?? []) trial.addTeamBuff(side, shield.m_uinitZQ, isAddInit: true);
            new MB_InitAction(trial, seed: seed, isRehearsal: true).Finish();
            if (trial.isLeftWin == isLeft) won++;
            var foes = trial.m_aryRunRoleD.FindAll(fighter => fighter.m_bIsLeft != isLeft);
            hurt += 1 - foes.Sum(foe => Math.Max(0, foe.hp)) / (double)foes.Sum(foe => foe.max_hp);
        }
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (own, isFirm);
        return (won, hurt / fights);
    }

    static BattleRoleData Rested(BattleRoleData fighter, Random lots)
    {
        var rested = fighter.clone();
        (rested.hp, rested.mp, rested.fActionV) = (rested.max_hp, rested.max_mp, lots.NextSingle());
        return rested;
    }

    static int WonAgainst(MB_RecData record, float powers) => Enumerable.Range(0, Fights).Count(seed =>
    {
        var trial = new MB_RecData { m_aryRunRoleD = Bend(record, powers), m_sFengShui = record.m_sFengShui };
        new MB_InitAction(trial, seed: seed, isRehearsal: true).Finish();
        return trial.isLeftWin;
    });

    static List<BattleRoleData> Bend(MB_RecData record, float powers) => [.. record.m_aryRunRoleD.Select(fighter =>
    {
        if (fighter.m_bIsLeft) return fighter.clone();
        var bent = Calculate.Scaled(fighter, powers);
        (bent.m_uIdx, bent.fActionV, bent.hp, bent.mp) = (fighter.m_uIdx, fighter.fActionV, bent.max_hp, bent.max_mp);
        return bent;
    })];
}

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
    /// <param name="first">Who must be beaten before them; the wounds that he deals stay.</param>
    public static (int Won, double Hurt) Try(IEnumerable<M_PData> own, IEnumerable<M_PData> others, int fights, string element = "", M_PData? first = null)
    {
        var lots = ThreadRandoms.New(fights);
        return Try(Against(others), lots, fights, before: first == null ? null : Against([first]));

        MB_RecData Against(IEnumerable<M_PData> foes)
        {
            var record = new MB_RecData { m_sFengShui = element };
            foreach (var person in own) Lineup.Add(record, person, isLeft: true, lots);
            foreach (var person in foes) Lineup.Add(record, person, isLeft: false, lots);
            return record;
        }
    }

    /// <summary>
    /// The same for one of two sides who stand there already, with the walls around them. The player may have a habit there that
    /// isn't his own. Whoever loses the fight before this one doesn't come to it.
    /// </summary>
    public static (int Won, double Hurt) Try(
        MB_RecData record, Random lots, int fights, bool isLeft = true, (string Leader, string Technique) habit = default, MB_RecData? before = null)
    {
        var (own, isFirm) = (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm);
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (habit, true);
        var (won, hurt) = (0, 0d);
        for (int seed = 0; seed < fights; seed++)
        {
            var trial = Anew(record);
            if (before != null)
            {
                var earlier = Anew(before);
                new MB_InitAction(earlier, seed: seed, isRehearsal: true).Finish();
                if (earlier.isLeftWin != isLeft || !Wound(trial, earlier, isLeft)) continue;
            }
            new MB_InitAction(trial, seed: seed, isRehearsal: true).Finish();
            if (trial.isLeftWin == isLeft) won++;
            var foes = trial.m_aryRunRoleD.FindAll(fighter => fighter.m_bIsLeft != isLeft);
            hurt += 1 - foes.Sum(foe => Math.Max(0, foe.hp)) / (double)foes.Sum(foe => foe.max_hp);
        }
        (Session.Current.LastTechnique, Session.Current.IsTechniqueFirm) = (own, isFirm);
        return (won, hurt / fights);

        MB_RecData Anew(MB_RecData planned)
        {
            var trial = new MB_RecData { m_aryRunRoleD = [.. planned.m_aryRunRoleD.Select(fighter => Rested(fighter, lots))], m_sFengShui = planned.m_sFengShui };
            foreach (var (side, shield) in planned.m_dicTeamBuff ?? []) trial.addTeamBuff(side, shield.m_uinitZQ, isAddInit: true);
            return trial;
        }
    }

    /// <summary>Whoever is still on his feet comes as the fight before has left him, and fallen companions come rested. A leader who fell can't go on.</summary>
    static bool Wound(MB_RecData trial, MB_RecData earlier, bool isLeft)
    {
        var own = trial.m_aryRunRoleD.FindAll(fighter => fighter.m_bIsLeft == isLeft);
        foreach (var fighter in own)
            if (earlier.m_aryRunRoleD.Find(other => other.m_bIsLeft == isLeft && other.name == fighter.name) is { hp: > 0 } left)
                (fighter.hp, fighter.mp) = (left.hp, left.mp);
            else if (fighter == own[0]) return false;
        return own[0].hp > M_PData.LeastHP;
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

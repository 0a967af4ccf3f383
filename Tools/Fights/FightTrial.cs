using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>One fight of two parties that are as strong as each other, and its replay.</summary>
/// <param name="Seed">Where its lots began.</param>
/// <param name="Record">Everything that happened.</param>
/// <param name="Took">Time from two lists of people to the winner.</param>
/// <param name="Problem">How the replay differed; null when it didn't.</param>
public sealed record FightTrial(int Seed, MB_RecData Record, TimeSpan Took, string? Problem)
{
    const int LeastExperience = 60, MostExperience = 200_000, Books = 1000;

    /// <summary>Fighters on each side.</summary>
    public int Size => Record.m_aryInitRoleD.Count / 2;

    static readonly TimeSpan allowed = TimeSpan.FromMilliseconds(5);

    /// <summary>A fight that took too long is fought again: the machine may have had something else to do.</summary>
    public static FightTrial Of(int seed)
    {
        var trial = Once(seed);
        return trial.Took > allowed ? Once(seed) : trial;
    }

    /// <summary>The same seed gives the same people and the same fight.</summary>
    static FightTrial Once(int seed)
    {
        Session.Current.Randoms.Seed = seed;
        var size = Manage.Next(1, MB_InitAction.Slots + 1);
        var (experience, isTaught) = Past();
        var (left, right) = (Party(size, experience, isTaught), Party(size, experience, isTaught));

        var start = Stopwatch.GetTimestamp();
        var fight = new MB_InitAction(Meeting(left, right));
        fight.Finish();
        return new(seed, fight.getRecData(), Stopwatch.GetElapsedTime(start), Compare(fight));
    }

    /// <summary>Somebody against himself.</summary>
    public static MB_RecData Mirror(int seed)
    {
        Session.Current.Randoms.Seed = seed;
        var (experience, isTaught) = Past();
        var person = Somebody(experience, isTaught);
        return Meeting([person], [person]);
    }

    static (double Experience, bool IsTaught) Past()
    {
        var experience = Math.Exp(Manage.Next((float)Math.Log(LeastExperience), (float)Math.Log(MostExperience)));
        return (experience, experience > Books && Manage.Next(0, 2) == 0);
    }

    static MB_RecData Meeting(List<M_PData> left, List<M_PData> right)
    {
        var record = new MB_RecData();
        foreach (var person in left) Lineup.Add(record, person, isLeft: true);
        foreach (var person in right) Lineup.Add(record, person, isLeft: false);
        return record;
    }

    static List<M_PData> Party(int size, double experience, bool isTaught) =>
        [.. Enumerable.Range(0, size).Select(_ => Somebody(experience, isTaught))];

    /// <summary>The taught learned from books, like the people of the sect; the others fight by instinct.</summary>
    static M_PData Somebody(double experience, bool isTaught)
    {
        var person = new M_PData
        {
            Name = "路人" + Manage.Next(0, 1_000_000),
            m_uBodyExp = experience * Manage.Next(0.8f, 1.2f),
            m_uXiuZhenExp = experience * Manage.Next(0.8f, 1.2f),
        };
        if (isTaught) VK_Game.GI().NPC_LearnWG(person);
        return person;
    }

    /// <summary>Fights it again from its record, as from a file that somebody sent.</summary>
    static string? Compare(MB_InitAction fight)
    {
        var sent = G_Fun.getObFromJosn<MB_RecData>(G_Fun.getObToJosn(fight.getRecData()))!;
        var again = new MB_InitAction(BattleReplay.Prepare(sent));
        try { again.Finish(); }
        catch (ReplayException problem) { return problem.Message; }
        foreach (var (name, fighter) in fight.getRoleDic())
        {
            var (then, now) = (fighter.getD(), again.getBR(name)!.getD());
            if ((then.hp, then.mp) != (now.hp, now.mp))
                return $"{name} ends with {now.hp} HP and {now.mp} MP instead of {then.hp} and {then.mp}";
        }
        return again.getRecData().isLeftWin == fight.getRecData().isLeftWin ? null : "the other side wins";
    }
}

using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>One fight of two parties that are as strong as each other, and its replay.</summary>
/// <param name="Seed">Where its lots began.</param>
/// <param name="Record">Everything that happened.</param>
/// <param name="Took">Time from two lists of people to the winner.</param>
/// <param name="Seconds">How long a player would have watched it.</param>
/// <param name="Problem">How the replay differed; null when it didn't.</param>
public sealed record FightTrial(int Seed, MB_RecData Record, TimeSpan Took, float Seconds, string? Problem)
{
    const float Pause = 1.35f;

    /// <summary>The same seed gives the same people and the same fight.</summary>
    public static FightTrial Of(int seed)
    {
        Session.Current.Randoms.Seed = seed;
        var size = Manage.Next(1, MB_InitAction.Slots + 1);
        var experience = Math.Exp(Manage.Next((float)Math.Log(60), (float)Math.Log(200_000)));
        var left = Party(size, experience);
        var right = Party(size, experience);

        var start = Stopwatch.GetTimestamp();
        var record = new MB_RecData { sRecBattleName = "fight" + seed };
        foreach (var person in left) Lineup.Add(record, person, isLeft: true);
        foreach (var person in right) Lineup.Add(record, person, isLeft: false);
        var fight = new MB_InitAction(record);
        fight.Finish();
        var took = Stopwatch.GetElapsedTime(start);
        return new(seed, record, took, fight.StepsDone * Pause, Compare(fight));
    }

    static List<M_PData> Party(int size, double experience) => [.. Enumerable.Range(0, size).Select(_ => Somebody(experience))];

    /// <summary>Half of them learned from books like the sect's people, the others were never taught.</summary>
    static M_PData Somebody(double experience)
    {
        var person = new M_PData
        {
            Name = RandName.Name(false, []).Name + Manage.Next(0, 1_000_000),
            m_uBodyExp = experience * Manage.Next(0.8f, 1.2f),
            m_uXiuZhenExp = experience * Manage.Next(0.8f, 1.2f),
        };
        if (Manage.Next(0, 2) == 0) VK_Game.GI().NPC_LearnWG(person);
        return person;
    }

    /// <summary>Fights the record again, as a file that somebody sent would be.</summary>
    static string? Compare(MB_InitAction fight)
    {
        var read = G_Fun.getObFromJosn<MB_RecData>(G_Fun.getObToJosn(fight.getRecData()))!;
        var again = new MB_InitAction(BattleReplay.Prepare(read));
        try { again.Finish(); }
        catch (ReplayException problem) { return problem.Message; }
        foreach (var (name, fighter) in fight.getRoleDic())
            if (again.getBR(name)!.getD() is var other && (other.hp, other.mp) != (fighter.getD().hp, fighter.getD().mp))
                return $"{name} ends with {other.hp} HP and {other.mp} MP instead of {fighter.getD().hp} and {fighter.getD().mp}";
        return again.getRecData().isLeftWin == fight.getRecData().isLeftWin ? null : "the other side wins";
    }
}

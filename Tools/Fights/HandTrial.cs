namespace Varnok.Tools;

/// <summary>What a hand is worth: the same people fight their own copies, led by hands that catch more or fewer critical hits.</summary>
static class HandTrial
{
    /// <summary>Where the first duels wait.</summary>
    const int Ferry = 31;

    /// <summary>Somebody who has just come up.</summary>
    static MB_RecData Duel(string opponent)
    {
        var (record, newcomer) = (new MB_RecData(), new M_PData { Name = "新人", m_bIsPlayer = true });
        Server.Homes.Teach(newcomer);
        Lineup.Add(record, newcomer, isLeft: true);
        var waiting = ManagePerson.GI().getPD4Battle(opponent)!;
        waiting.m_uBodyExp = waiting.m_uXiuZhenExp = FuBenD_Ma.GI().getD4ID($"{Ferry}")!.Strength;
        Lineup.Add(record, waiting, isLeft: false);
        record.m_aryInitRoleD = record.m_aryRunRoleD;
        return record;
    }

    public static void Write(int fights, int seed, TextWriter to)
    {
        to.WriteLine();
        to.WriteLine("Against one's own copy");
        to.WriteLine("won   circles caught   by");
        foreach (var hand in new[] { FightHand.Good, FightHand.Automatic, FightHand.Hasty })
        {
            var won = Enumerable.Range(seed, fights).Count(one => hand.Wins(FightTrial.Mirror(one), one));
            to.WriteLine($"{FightReport.Percent(won, fights)}{hand.Catches,13} %   {hand.Name}");
        }
        to.WriteLine($"\nThe first duels above, won by {string.Join(", ", FightTries.Hands)}");
        foreach (string opponent in (string[])["麻三刀", "独轮老六", "胡桥"])
            to.WriteLine($"{string.Concat(FightTries.Of(Duel(opponent)).Select(part => $"{part,6:P0}"))}  {opponent}");
    }
}

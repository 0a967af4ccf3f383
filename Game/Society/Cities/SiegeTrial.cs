namespace Varnok;

/// <summary>
/// Finds out beforehand which garrison the player and his friends would drive out of a city. Their strengths alone can't tell:
/// behind walls three weak friends are worth less than one strong one.
/// </summary>
public static class SiegeTrial
{
    /// <summary>So many go along with him, himself included.</summary>
    public const int Attackers = 3;

    const int Fights = 10, MayLose = 1, Age = 30, Gifts = 50;
    const double Least = 10, Most = 1_000_000, Closely = 1.01;

    /// <summary>One of those who have always lived in a city.</summary>
    public static M_PData Local(double experience) => new()
    {
        Name = ExploreCityPosD_One.Local,
        fullName = ExploreCityPosD_One.Local,
        m_uAge = Age,
        m_uXiuZhenExp = experience,
        m_uBodyExp = experience,
        m_uX_ZhiZi = Gifts,
        m_uB_ZhiZi = Gifts,
    };

    /// <summary>How strong so many guards of a city may be together.</summary>
    public static int Reach(int guards)
    {
        var hero = ManagePerson.GI().m_oPlayerPD;
        var team = (hero.getTeamFT(), guards);
        var known = Session.Current.SiegeTrials;
        if (!known.ContainsKey(team)) known[team] = Calculate.getFT(Local(Beaten([hero, .. hero.Companions.Take(Attackers - 1)], guards))) * guards;
        return known[team];
    }

    /// <summary>The most experienced guards who lose.</summary>
    static double Beaten(List<M_PData> people, int guards)
    {
        var (low, high) = (Least, Most);
        while (high > low * Closely)
        {
            var middle = Math.Sqrt(low * high);
            if (Enumerable.Range(0, Fights).Where(seed => !IsWon(people, guards, middle, seed)).Take(MayLose + 1).Count() <= MayLose) low = middle;
            else high = middle;
        }
        return low;
    }

    static bool IsWon(List<M_PData> people, int guards, double experience, int seed) => ThreadRandoms.With(seed, () =>
    {
        var record = new MB_RecData { m_oRecType = MB_RecTypeE.AtkCity };
        foreach (var person in people)
        {
            var rested = person.clone();
            (rested.m_uPD_NowHP, rested.m_uPD_NowMP) = (-1, -1);
            Lineup.AddEqual(record, rested, isLeft: true, isSteered: false);
        }
        for (var i = 0; i < guards; i++) Lineup.AddEqual(record, Local(experience), isLeft: false, isSteered: false);
        record.addTeamBuff(isLeft: false, Manage4Battle.Walls, isAddInit: true);
        new MB_InitAction(record, seed: seed, isRehearsal: true).Finish();
        return record.isLeftWin;
    });
}

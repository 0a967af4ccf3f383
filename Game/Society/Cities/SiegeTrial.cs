namespace Varnok;

/// <summary>
/// Tries beforehand how the player and his friends would fare at the gate of a city. Their strengths alone can't tell: behind
/// walls three weak friends are worth less than one strong one.
/// </summary>
public static class SiegeTrial
{
    /// <summary>So many go along with him, himself included.</summary>
    public const int Attackers = 3;

    /// <summary>Who wins so many of ten fights is sent there.</summary>
    public const int Enough = 8;

    const int Fights = 60, Age = 30, Gifts = 50;
    const double Least = 10, Most = 1_000_000, Closely = 1.01;

    /// <summary>A series of attacks should wound them a little more than once: some go badly.</summary>
    const double Luck = 1.1;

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

    /// <summary>How many of ten fights they would win against so many others who are together as strong as that.</summary>
    /// <param name="strength">How strong those are.</param>
    /// <param name="guards">How many they are.</param>
    /// <param name="strongest">How strong the best of them is; 0 when they are equals.</param>
    /// <param name="isAtHome">It is the player's own gate: the walls are behind him.</param>
    public static int OfTen(int strength, int guards, int strongest = 0, bool isAtHome = false) => Known(Siege(strength, guards, strongest, isAtHome)).Won;

    /// <summary>Is it the player's for the strength that he has left today, and how that would go in words. Its card says the same as whatever sends him there.</summary>
    /// <param name="city">One that he may attack.</param>
    /// <param name="guards">How many stand at its gate.</param>
    public static (bool IsNear, string Odds) At(ExploreCityPosD_One city, int guards)
    {
        int won = OfTen(city.strength, guards, city.strongest);
        bool isNobodys = city.getApperatain() is not { Count: > 0 }; // only there do the wounded lie for an hour
        return won < Enough && isNobodys && InARow(city.strength, guards, city.strongest) is var attacks
            && attacks * DoneToday.EffortOfAttack <= ManagePerson.GI().m_oPlayerPD.getXingDongLi()
                ? (true, $"连打{Numerals.Count(attacks)}回，多半拿得下") : (won >= Enough, Odds(won));
    }

    /// <summary>So many attacks in a row would take it: each finds the wounds of those before.</summary>
    static int InARow(int strength, int guards, int strongest) =>
        (int)Math.Ceiling(Luck / Math.Max(0.1, Known(Siege(strength, guards, strongest, isAtHome: false)).Hurt));

    /// <summary>A server that knows those people has tried it: that holds everywhere, until one of the two sides is stronger.</summary>
    public static void Hear(WS_FreeGetB_GetDefendRC told, bool isAtHome = false)
    {
        if (told.won is not { } won) return;
        var siege = Siege(told.strength, told.def.Count, told.strongest, isAtHome);
        Session.Current.SiegeTrials[siege] = (won, Known(siege).Hurt);
    }

    static (int Won, double Hurt) Known((int Team, int City, int Guards, int Strongest, string Element, bool IsAtHome) siege)
    {
        var known = Session.Current.SiegeTrials;
        if (!known.TryGetValue(siege, out var trial))
        {
            var hero = ManagePerson.GI().m_oPlayerPD;
            List<M_PData> people = [hero, .. hero.Companions.Take(Attackers - 1)];
            var others = Behind((siege.City - siege.Strongest) / Math.Max(1, siege.Guards - 1));
            known[siege] = trial = Try(people, [Behind(siege.Strongest), .. Enumerable.Repeat(others, siege.Guards - 1)], siege.IsAtHome);
        }
        return trial;
    }

    static (int Team, int City, int Guards, int Strongest, string Element, bool IsAtHome) Siege(int strength, int guards, int strongest, bool isAtHome)
    {
        guards = Math.Max(1, guards); // he who should stand there may be away
        if (strongest == 0 || guards == 1) strongest = strength / guards;
        return (ManagePerson.GI().m_oPlayerPD.getTeamFT(), strength, guards, strongest, Manage.GI().m_sFengShui, isAtHome);
    }

    /// <summary>The same in words. Nobody is promised ten of ten.</summary>
    public static string Odds(int ofTen) => ofTen == 0 ? "眼下一回也赢不下" : $"十回赢得下{Numerals.Count(Math.Min(ofTen, 9))}回";

    /// <summary>What a guard of that strength has learned.</summary>
    static double Behind(int strength)
    {
        var (low, high) = (Least, Most);
        while (high > low * Closely)
        {
            var middle = Math.Sqrt(low * high);
            if (Calculate.getFT(Local(middle)) < strength) low = middle;
            else high = middle;
        }
        return high;
    }

    /// <summary>The same for people who stand there already, on the left those who attack.</summary>
    public static int OfTen(MB_RecData sides) => Try(sides).Won;

    static (int Won, double Hurt) Try(MB_RecData sides) => ThreadRandoms.With(Fights, () =>
    {
        var (won, hurt) = Rehearsal.Try(sides, ThreadRandoms.New(Fights), Fights);
        return (won * 10 / Fights, hurt); // ten of ten are all of them
    });

    static (int Won, double Hurt) Try(List<M_PData> people, List<double> guards, bool isAtHome) => ThreadRandoms.With(Fights, () =>
    {
        var record = new MB_RecData { m_sFengShui = Manage.GI().m_sFengShui };
        foreach (var person in people) Lineup.AddEqual(record, person, isLeft: true, isSteered: true); // they choose as their player would
        foreach (var experience in guards) Lineup.AddEqual(record, Local(experience), isLeft: false, isSteered: false);
        record.addTeamBuff(isAtHome, Manage4Battle.Walls, isAddInit: true);
        return Try(record);
    });
}

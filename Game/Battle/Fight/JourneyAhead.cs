namespace Varnok;

/// <summary>How a journey above would go today: whoever waits there is fought beforehand. Strengths alone can't tell, arts differ too much.</summary>
sealed class JourneyAhead
{
    /// <summary>So many of so many fights are a promise, or worth a try.</summary>
    const int Sure = 18, Even = 10, Fights = 20;

    readonly Dictionary<(string Journey, int Guards), int> tried = [];
    Fitness known;

    /// <summary>He and his friends get past those who wait there.</summary>
    /// <param name="journey">Where to.</param>
    /// <param name="person">Who goes.</param>
    /// <param name="guards">So many of them stand there at once.</param>
    public static bool IsWon(FuBenOne_D journey, M_PData person, int guards = 1) => Wins(journey, person, guards) >= Sure;

    /// <summary>They may as well lose there as win.</summary>
    public static bool IsEven(FuBenOne_D journey, M_PData person) => Wins(journey, person, 1) is >= Even and < Sure;

    static int Wins(FuBenOne_D journey, M_PData person, int guards)
    {
        var ahead = Session.Current.Journeys ??= new();
        var now = Fitness.Of(person);
        if (ahead.known != now) ahead.tried.Clear();
        ahead.known = now;
        if (!ahead.tried.TryGetValue((journey.id, guards), out int won)) ahead.tried[(journey.id, guards)] = won = Try(journey, person, guards);
        return won;
    }

    static int Try(FuBenOne_D journey, M_PData person, int guards)
    {
        if (Waiting(journey.guard) is not { } guard) return Fights; // nobody is in the way
        return Rehearsal.Try([person, .. person.Companions], Enumerable.Repeat(guard, guards), Fights, Manage.GI().m_sFengShui, Waiting(journey.doorman)).Won;

        M_PData? Waiting(string name) => ManagePerson.GI().getPDByName(name, isCheck: false) is { } being ? FuBenOne_D.Waiting(being, journey.Strength) : null;
    }
}

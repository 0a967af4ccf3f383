using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>One whole life, from the first year to the last, played through the windows of the game.</summary>
public sealed class Life : IDisposable
{
    readonly Session session;
    readonly WayToPlay way;
    readonly WorldCheck check = new();
    readonly LifeSummary summary;
    string? firstError;

    /// <param name="seed">Where the game's draws and the player's whims begin.</param>
    /// <param name="wayName">One of <see cref="WayToPlay.All"/>.</param>
    /// <param name="saves">A folder with a saved life to go on with; without one a new life begins and nothing is saved.</param>
    public Life(int seed, string wayName, string? saves = null)
    {
        session = Open(seed, saves);
        Hands = new LifeHands(session, new Random(seed));
        way = WayToPlay.All[wayName](Hands);
        summary = new() { Seed = seed, Way = wayName };
        session.Log.Written += (line, isError) => firstError ??= isError ? line : null;
        session.Rules.RowRuns = row =>
        {
            summary.Rows.Add(row);
            summary.Ending = row; // the last one that runs is how the life ends
        };
    }

    public LifeHands Hands { get; }

    public void Dispose()
    {
        session.Dispose();
        if (Session.IsOpen) Session.Current.Dispose(); // the next life, which began when this one ended
    }

    /// <summary>Plays a life to its end; the same seed gives the same life.</summary>
    public static LifeSummary Play(int seed, string way)
    {
        using var life = new Life(seed, way);
        return life.PlayToEnd();
    }

    public LifeSummary PlayToEnd()
    {
        var clock = Stopwatch.StartNew();
        try
        {
            Begin();
            while (!Hands.IsOver) PlayYear();
        }
        catch (Exception problem)
        {
            summary.Problem = PlayProblem.At($"seed {summary.Seed} ({summary.Way}), year {YearOrNone()}", problem);
        }
        summary.EndAge = session.Saves.HasGame ? Hands.Player.m_uAge : 0;
        summary.Took = clock.Elapsed;
        summary.Profits.Add(way.Profits);
        return summary;
    }

    /// <summary>Brings the main screen on the stage: it goes on with the saved life or makes a new world.</summary>
    public void Begin()
    {
        session.Stage.Add(new MainBaseWin());
        Hands.Finish();
        check.Look(Hands.Save);
    }

    public void PlayYear()
    {
        var rank = LifeSummary.RankOf(Hands.Player);
        way.Year();
        if (Hands.IsOver) return;
        if (Hands.Save.isZM_Rank)
            summary.FirstContest ??= (Hands.Player.m_uAge, LifeSummary.RankOf(Hands.Player) > rank);
        Hands.Press(Hands.Screen.m_oNextYearC);
        check.Look(Hands.Save);
        if (firstError != null) throw new PlayProblem("the game notes an error: " + firstError);
        if (LifeSummary.Ages.Contains(Hands.Player.m_uAge))
            summary.Moments[Hands.Player.m_uAge] = LifeSummary.Moment.Of(Hands.Player);
    }

    /// <summary>Every row of the action table.</summary>
    public static IReadOnlyCollection<string> AllRows()
    {
        using var session = Open(seed: 1);
        return [.. VK_Relation_Action.GI().getDic().Keys];
    }

    int YearOrNone() => session.Saves.HasGame ? Hands.Save.m_uYear : 0;

    static Session Open(int seed, string? saves = null)
    {
        var session = Session.Open(saves == null ? null : new Computer { DataFolder = saves });
        session.KV.bIsLoadData = session.KV.bIsSaveData = saves != null;
        session.Stage.IsMotionOff = true;
        session.StartGame();
        session.Randoms.Seed = seed;
        return session;
    }
}

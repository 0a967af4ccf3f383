using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>One whole story, from the first morning to its end, played through the windows of the game.</summary>
public sealed class Story : IDisposable
{
    /// <summary>More turns than three chapters have.</summary>
    const int MostTurns = 90;

    readonly Session session;
    readonly StoryWay way;
    readonly StorySummary summary;
    string? firstError;

    /// <param name="seed">Where the game's draws and the player's whims begin.</param>
    /// <param name="wayName">One of <see cref="StoryWay.All"/>.</param>
    /// <param name="saves">A folder with a saved story to go on with; without one a new story begins and nothing is saved.</param>
    public Story(int seed, string wayName, string? saves = null)
    {
        session = Session.Open(saves == null ? null : new Computer { DataFolder = saves }, World.Story);
        session.KV.bIsLoadData = session.KV.bIsSaveData = saves != null;
        session.Stage.IsMotionOff = true;
        session.Log.Written += (line, isError) => firstError ??= isError ? line : null;
        session.StartGame();
        session.Randoms.Seed = seed;
        Hands = new(session, new Random(seed));
        way = StoryWay.All[wayName](Hands);
        summary = new() { Seed = seed, Way = wayName };
        (Hands.Answers, Hands.Fights) = (summary.Note, summary.Note);
    }

    public StoryHands Hands { get; }

    /// <summary>The player keeps a schedule.</summary>
    public bool HasPlans { get; init; }

    public void Dispose()
    {
        session.Dispose();
        if (Session.IsOpen) Session.Current.Dispose(); // another world, through whose door the player went
    }

    /// <summary>Plays a story to its end, or to a day; the same seed gives the same story.</summary>
    public static StorySummary Play(int seed, string way, int lastDay = int.MaxValue, bool hasPlans = false)
    {
        using var story = new Story(seed, way) { HasPlans = hasPlans };
        return story.PlayUntil(lastDay);
    }

    public StorySummary PlayUntil(int lastDay)
    {
        var clock = Stopwatch.StartNew();
        try
        {
            Begin();
            for (var turn = 0; turn < MostTurns && !Hands.IsOver && StoryHands.Today <= lastDay; turn++) PlayTurn();
        }
        catch (Exception problem) when (problem is not OutOfMemoryException)
        {
            summary.Problem = PlayProblem.At($"seed {summary.Seed} ({summary.Way}), day {StoryHands.Today}", problem);
        }
        summary.Took = clock.Elapsed;
        summary.End();
        if (!Hands.HasLeft) summary.Remembered = [.. Hands.Save.m_listFuBenCondi, .. Hands.Save.m_dicHJ.Keys.Select(trial => StorySummary.Trial + trial)];
        (summary.Nodes, summary.LastDay, summary.Ending) = (Hands.Known, StoryHands.Today, Hands.End?.Scene ?? "");
        return summary;
    }

    /// <summary>Brings the map on the stage: it goes on with the saved story or begins a new one.</summary>
    public void Begin()
    {
        Worlds.Enter(session);
        Hands.Finish();
    }

    /// <summary>A day, or later a month. It always ends.</summary>
    public void PlayTurn()
    {
        var today = StoryHands.Today;
        summary.Mornings[today] = (StoryGain.Now, Hands.Known.Count);
        if (HasPlans) Hands.PlanTheWeek();
        way.Turn();
        if (!Hands.IsOver && StoryHands.Today == today) way.EndTurn();
        if (firstError != null) throw new PlayProblem("the game notes an error: " + firstError);
        if (!Hands.IsOver && StoryHands.Today == today) throw new PlayProblem("the day doesn't end");
    }
}

using System.Diagnostics;
using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Varnok.Tools;

/// <summary>Measures what must be fast, and says how much of the allowed time it takes.</summary>
public static class Bench
{
    const int People = 80, Lives = 20;

    public static int Run(string[] args)
    {
        MeasureStrength();
        MeasureFights();
        MeasureYears();
        MeasureTurns();
        Report("a whole life with its activities", 100, // the first ones are played while the runtime still translates what happens in them
            Enumerable.Range(1, Lives * 2).Select(seed => Life.Play(seed, "good").Took.TotalMilliseconds).Skip(Lives));
        Report("the story's first chapter", 1000, Enumerable.Range(1, Lives).Select(seed => Story.Play(seed, "kind", lastDay: 31).Took.TotalMilliseconds));
        MeasureLeftovers();
        WindowBench.Run(args is [var program] ? program : Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../Desktop/bin/Release/net10.0/Varnok")));
        return 0;
    }

    static void MeasureStrength()
    {
        using var session = Session.Open();
        session.StartGame();
        var people = Crowd.Of(People);
        Report($"strength of {People} persons, all changed", 10,
            Rounds(200, () => Strengths(people), () => people.ForEach(person => person.m_uBodyExp++)));
        Report($"strength of {People} persons, nothing changed", 0.1, Rounds(2000, () => Strengths(people)));
    }

    static void MeasureFights()
    {
        using var session = Session.Open();
        session.StartGame();
        var fights = Enumerable.Range(1, 1000).Select(FightTrial.Of).Where(fight => fight.Size == MB_InitAction.Slots);
        Report("five against five, without a screen", 5, fights.Select(fight => fight.Took.TotalMilliseconds));
    }

    /// <summary>
    /// A life in its middle: the next years, their save, and what stays in memory of all that was made.
    /// </summary>
    static void MeasureYears()
    {
        using var life = new Life(seed: 1, "good");
        life.Begin();
        for (var i = 0; i < 30; i++) life.PlayYear();
        Report("one year of the world with its event", 16,
            Rounds(50, () => life.Hands.Press(life.Hands.Screen.m_oNextYearC)));
        Report("the save of a year, on its worker", 40,
            Rounds(100, () => G_Fun.getObToJosn(life.Hands.Save, Formatting.Indented)));
        GC.Collect();
        var records = Session.Current.LiveRecords;
        Console.WriteLine($"{records.Alive().Count} records of {records.BD_CreatedNum} are still in memory: "
            + string.Join(", ", records.Alive().CountBy(record => record.className).OrderByDescending(kind => kind.Value).Take(3).Select(kind => $"{kind.Value} {kind.Key}")));
    }

    /// <summary>
    /// Every night of the story, with everybody's day, his way to his next place and the map that is built anew.
    /// </summary>
    static void MeasureTurns()
    {
        using var story = new Story(seed: 1, "lazy") { HasPlans = true };
        story.Begin();
        Report("a turn of the story with everybody's schedule", 30, Rounds(60, TimeManage.GI().DayEnd, () =>
        {
            story.Hands.Finish();
            story.Hands.PlanTheWeek();
        }));
        story.Hands.Finish();
        MeasureDay();
    }

    /// <summary>The frames of a day that passes before the player's eyes.</summary>
    static void MeasureDay()
    {
        var stage = Session.Current.Stage;
        stage.IsMotionOff = false;
        stage.Add(new HeroWin(isPassing: true));
        Report($"a frame of a passing day, {ManageTime.People().Count()} persons", 16, [.. Rounds(600, stage.Step)]);
    }

    /// <summary>A life that is over should be forgotten, and so should everybody in it.</summary>
    static void MeasureLeftovers()
    {
        var records = LiveAndForget();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        var left = records.Alive().CountBy(record => record.className).OrderByDescending(kind => kind.Value).Select(kind => $"{kind.Value} {kind.Key}").ToList();
        Console.WriteLine($"a life made {records.BD_CreatedNum} records and left {(left.Count == 0 ? "none" : string.Join(", ", left))} behind");
    }

    [MethodImpl(MethodImplOptions.NoInlining)] // nothing of it may stay on the stack
    static LiveRecords LiveAndForget()
    {
        using var life = new Life(seed: 1, "good");
        life.Begin();
        for (var i = 0; i < 10; i++) life.PlayYear();
        return Session.Current.LiveRecords;
    }

    static void Strengths(List<M_PData> people) { foreach (var person in people) Calculate.getFT(person); }

    static IEnumerable<double> Rounds(int number, Action work, Action? prepare = null)
    {
        for (var i = 0; i < number; i++)
        {
            prepare?.Invoke();
            var start = Stopwatch.GetTimestamp();
            work();
            yield return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
    }

    /// <summary>Prints the median and the worst of many rounds beside what is allowed, in milliseconds.</summary>
    static void Report(string what, double allowed, IEnumerable<double> rounds)
    {
        var times = rounds.Order().ToArray();
        var median = times[times.Length / 2];
        Console.WriteLine($"{what,-45}{median,9:F3} ms, worst {times[^1],8:F3}   {median / allowed,5:P0} of {allowed}");
    }
}

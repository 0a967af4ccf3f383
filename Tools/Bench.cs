using System.Diagnostics;
using Newtonsoft.Json;

namespace Varnok.Tools;

/// <summary>Measures what must be fast, and says how much of the allowed time it takes.</summary>
public static class Bench
{
    const int People = 80, Rounds = 200;

    public static int Run(string[] args)
    {
        using var session = Session.Open();
        session.StartGame();
        var people = Crowd.Of(People);

        Measure($"strength of {People} persons, all changed", 10, () => { foreach (var person in people) person.m_uBodyExp++; }, () => Strengths(people));
        Measure($"strength of {People} persons, nothing changed", 0.1, () => { }, () => Strengths(people));
        MeasureYears();
        return 0;
    }

    /// <summary>A life in its middle: the next year, and its save.</summary>
    static void MeasureYears()
    {
        const int Years = 30;
        using var life = new Life(seed: 1, "good");
        life.Begin();
        for (int i = 0; i < Years; i++) life.PlayYear();
        Measure("the save of a year, on its worker", 40, () => { }, () => G_Fun.getObToJosn(life.Hands.Life, Formatting.Indented));
    }

    static void Strengths(List<M_PData> people) { foreach (var person in people) Calculate.getFT(person); }

    /// <summary>Prints the median of many rounds beside the time it may take, in milliseconds.</summary>
    static void Measure(string what, double allowed, Action prepare, Action work)
    {
        var times = new double[Rounds];
        for (var i = 0; i < Rounds; i++)
        {
            prepare();
            var start = Stopwatch.GetTimestamp();
            work();
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        var median = times[Rounds / 2];
        Console.WriteLine($"{what,-48}{median,9:F3} ms   {median / allowed,5:P0} of {allowed} ms");
    }
}

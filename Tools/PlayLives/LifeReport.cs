/*
 * Prints one balance report as plain text from the summaries of lives already played. Write goes
 * from the whole to the parts: timing first, then one table for each way of playing, then
 * activities, action rows and problems over all ways together. No state is kept between calls;
 * each step gets the summaries and the writer handed down. Lives that broke off with a problem
 * count in the tables too, with whatever they had gathered by then.
 */
namespace Varnok.Tools;

/// <summary>Puts many lives into a few tables.</summary>
static class LifeReport
{
    /// <summary>Problems shown in full.</summary>
    const int MostProblems = 20;

    public static void Write(LifeSummary[] lives, TimeSpan took, TextWriter to)
    {
        // Sorted so that the middle and the last entry can be read by index; this needs at least
        // one life.
        var times = lives.Select(life => life.Took.TotalMilliseconds).Order().ToArray();
        to.WriteLine($"{lives.Length} lives in {took.TotalSeconds:F1} s; one life takes {times[times.Length / 2]:F0} ms (slowest {times[^1]:F0} ms)");
        foreach (var way in lives.GroupBy(life => life.Way)) WriteWay(way.Key, [.. way], to);
        WriteProfits(lives, to);
        WriteUnreached(lives, to);
        WriteProblems(lives, to);
    }

    static void WriteWay(string way, LifeSummary[] lives, TextWriter to)
    {
        to.WriteLine($"\n{way}: {lives.Length} lives. Middle (and best tenth) by age");
        to.WriteLine($"{"age",4} {"realm",12} {"power",18} {"stones",18} {"rank",8}");
        foreach (var age in LifeSummary.Ages)
        {
            // A life that ended before this age has no moment for it, so a row describes only
            // those who got that far: if 30 of 100 lives reach 80, its middle is that of the 30.
            var there = lives.Where(life => life.Moments.ContainsKey(age)).Select(life => life.Moments[age]).ToArray();
            if (there.Length == 0) continue;
            // The realm's name is taken at the same sorted position as the middle in Spread, so it
            // belongs to the number printed under realm.
            to.WriteLine($"{age,4} {Spread(there, m => m.Realm),12} {Spread(there, m => m.Power),18} {Spread(there, m => m.Stones),18} "
                + $"{Spread(there, m => m.Rank),8}  {there.OrderBy(m => m.Realm).ElementAt(there.Length / 2).RealmName}");
        }
        var contests = lives.Where(life => life.FirstContest != null).Select(life => life.FirstContest!.Value).ToArray();
        // Both shares are of all lives of this way, not of those who entered: 20 wins among 50
        // entrants in 200 lives give 10.0 % and 25.0 %. The length is tested first because MaxBy
        // throws on an empty sequence of pairs.
        to.WriteLine($"  {Percent(contests.Count(first => first.IsWon))} won their first contest; {Percent(contests.Length)} entered one"
            + (contests.Length > 0 ? $", most at {contests.CountBy(first => first.Age).MaxBy(age => age.Value).Key}" : ""));
        // Endings that differ only after the first '·' count as one.
        foreach (var ending in lives.GroupBy(life => life.Ending.Split('·')[0]).OrderByDescending(group => group.Count()))
            to.WriteLine($"  {Percent(ending.Count())}  {ending.Key}, aged {ending.Min(life => life.EndAge)} to {ending.Max(life => life.EndAge)}");

        string Percent(int some) => $"{100.0 * some / lives.Length,5:F1} %";
    }

    /// <summary>
    /// Needs at least one moment. Ten values give the sixth smallest and the largest, a single
    /// value gives itself twice.
    /// </summary>
    static string Spread(LifeSummary.Moment[] moments, Func<LifeSummary.Moment, double> what)
    {
        var sorted = moments.Select(what).Order().ToArray();
        return $"{sorted[sorted.Length / 2]:F0} ({sorted[sorted.Length * 9 / 10]:F0})";
    }

    static void WriteProfits(LifeSummary[] lives, TextWriter to)
    {
        var all = new Profits<Belongings>();
        foreach (var life in lives) all.Add(life.Profits);
        if (all.ByActivity.Count == 0) return;
        to.WriteLine($"\nWhat an activity brings on average\n{"times",8} {"stones",9} {"goods",9} {"exp.",9} {"gifts",7} {"friends",8} {"standing",8} {"power",7}");
        foreach (var (activity, (times, sum)) in all.ByActivity.OrderByDescending(one => one.Value.Times))
        {
            // The average is per doing, not per life: 2 times for 30 stones in one life and once
            // for 60 in another make 90 / 3 = 30.
            var one = sum / times;
            to.WriteLine($"{times,8} {one.Stones,9:F1} {one.Goods,9:F1} {one.Experience,9:F1} {one.Gifts,7:F2} "
                + $"{one.Friends,8:F2} {one.Standing,8:F2} {one.Power,7:F0}  {activity}{(one.IsGain ? "" : "  <- nobody profits")}");
        }
    }

    static void WriteUnreached(LifeSummary[] lives, TextWriter to)
    {
        var reached = lives.SelectMany(life => life.Rows).ToHashSet();
        var never = Life.AllRows().Where(row => !reached.Contains(row)).ToArray();
        to.WriteLine($"\n{never.Length} rows of the action table that no life reached: {string.Join("，", never)}");
    }

    /// <summary>
    /// The heading counts all the problems, even when the list below is cut short.
    /// </summary>
    static void WriteProblems(LifeSummary[] lives, TextWriter to)
    {
        var problems = lives.Where(life => life.Problem != null).Select(life => life.Problem!.Message).ToArray();
        if (problems.Length == 0) return;
        to.WriteLine($"\n{problems.Length} lives went wrong:");
        foreach (var problem in problems.Take(MostProblems)) to.WriteLine("  " + problem);
    }
}

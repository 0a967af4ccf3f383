/*
 * Turns finished story summaries into text tables, all appended to one writer. Write is the way
 * in: it prints the timing, then one table for each way of playing, then the tables that look
 * across the stories. Nearly everything comes from the summaries alone; the table of unreached
 * places and nodes also loads the game's own tables through StoryTables. Some tables pick their
 * stories by the way's name, so those names must match the keys of StoryWay.All.
 */
namespace Varnok.Tools;

/// <summary>Puts many stories into a few tables.</summary>
static class StoryReport
{
    /// <summary>Problems and nodes shown in full.</summary>
    const int MostProblems = 20, MostNodes = 200;

    /// <summary>The day on which the rival comes for the player's home.</summary>
    const int Siege = 901;

    /// <summary>Days that are shown of the first month; later every third turn is.</summary>
    static readonly int[] days = [1, 5, 10, 15, 20, 25, 31];

    public static void Write(StorySummary[] stories, TimeSpan took, TextWriter to)
    {
        var times = stories.Select(story => story.Took.TotalMilliseconds).Order().ToArray();
        // Needs at least one story, as it reads the middle and the last of the sorted times. With
        // an even number the middle is the upper one: index 2 of 4.
        to.WriteLine($"{stories.Length} stories in {took.TotalSeconds:F1} s; one takes {times[times.Length / 2]:F0} ms (slowest {times[^1]:F0} ms)");
        foreach (var way in stories.GroupBy(story => story.Way)) WriteWay(way.Key, [.. way], to);
        WriteFights(stories, to);
        WriteQuietDays(stories, to);
        WriteChoices(stories, to);
        WriteFates(stories, to);
        WriteMemories(stories, to);
        WriteUnreached(stories, to);
        WriteProblems(stories, to);
    }

    static void WriteWay(string way, StorySummary[] stories, TextWriter to)
    {
        to.WriteLine($"\n{way}: {stories.Length} stories. Middle (and best tenth) by day");
        to.WriteLine($"{"day",4} {"coins",18} {"body",14} {"mind",14} {"friends",12} {"power",14} {"seen",5}");
        // After day 31 a remainder of 1 picks days 91, 181, 271 and so on, which includes the
        // siege on 901. Only days on which some story had a morning get a row.
        foreach (var day in stories.SelectMany(story => story.Mornings.Keys).Distinct().Order().Where(day => days.Contains(day) || day > 31 && day % 90 == 1))
        {
            // Stories that ended earlier drop out, so later rows rest on fewer of them. The day
            // comes from these same mornings, so the array is never empty, which Spread and
            // Average need.
            var there = stories.Where(story => story.Mornings.ContainsKey(day)).Select(story => story.Mornings[day]).ToArray();
            string Of(Func<StoryGain, double> what) => Spread(there.Select(morning => what(morning.Hero)));
            to.WriteLine($"{day,4} {Of(m => m.Coins),18} {Of(m => m.Body),14} {Of(m => m.Mind),14} "
                + $"{Of(m => m.Friends),12} {Of(m => m.Power),14} {there.Average(m => m.Seen),5:F0}");
        }
        to.WriteLine($"  {Percent(stories.Count(story => story.LastDay > 31))} won on day 31");
        // A story that got past day 901 without a morning on it skipped the siege, and that
        // absence is the only sign used here.
        to.WriteLine($"  {Percent(stories.Count(story => story.LastDay > Siege && !story.Mornings.ContainsKey(Siege)))} took the rival's city before he came for theirs");
        foreach (var ending in stories.GroupBy(story => (story.Ending, story.LastDay)).OrderByDescending(group => group.Count()).ThenBy(group => group.Key.LastDay))
            to.WriteLine($"  {Percent(ending.Count())}  day {ending.Key.LastDay}, {(ending.Key.Ending == "" ? "and it goes on" : ending.Key.Ending)}");

        // The share is of this way's stories, not of all that were played.
        string Percent(int some) => $"{100.0 * some / stories.Length,5:F1} %";
    }

    /// <summary>Important fights, and what hands with different ideas would have made of them.</summary>
    static void WriteFights(StorySummary[] stories, TextWriter to)
    {
        to.WriteLine($"\n{"fights",6}  won by {string.Join(", ", FightTries.Hands)}");
        // Won holds one result for each hand, in the order of FightTries.Hands, so column i
        // belongs to the i-th name in the heading. The way is part of the key, which keeps the
        // same fight apart for kind and hard.
        foreach (var fight in stories.Where(story => story.Way is "kind" or "hard")
                .SelectMany(story => story.Fights.Select(one => (Key: $"{one.Fight}, {story.Way}", one.Won)))
                .GroupBy(one => one.Key).OrderBy(one => one.Key, StringComparer.Ordinal))
            to.WriteLine($"{fight.Count(),6}  {string.Concat(Enumerable.Range(0, FightTries.Hands.Count()).Select(i => $"{fight.Average(one => one.Won[i]),6:P0}"))}  {fight.Key}");
    }

    /// <summary>
    /// Gives the middle value and, in brackets, the one at nine tenths of the ascending order: of
    /// 20 values those at index 10 and 18, of 10 values index 5 and the largest. It needs at least
    /// one value.
    /// </summary>
    static string Spread(IEnumerable<double> values)
    {
        var sorted = values.Order().ToArray();
        return $"{sorted[sorted.Length / 2]:F0} ({sorted[sorted.Length * 9 / 10]:F0})";
    }

    /// <summary>How much the curious find each day that they haven't seen before.</summary>
    static void WriteQuietDays(StorySummary[] stories, TextWriter to)
    {
        var curious = stories.Where(story => story.Way == "kind").ToArray();
        Dictionary<int, List<int>> news = [];
        // Each morning is paired with the next, and the growth is booked on the earlier day: 10
        // nodes seen on day 1 and 14 on day 2 give 4 for day 1. The last morning has no partner
        // and adds nothing. Once a turn lasts a month, the figure covers that whole month.
        foreach (var mornings in curious.Select(story => story.Mornings))
            foreach (var ((day, now), (_, next)) in mornings.Zip(mornings.Skip(1)))
                G_Fun.getAddListT4Dic(news, day, next.Seen - now.Seen);
        if (news.Count == 0) return;
        to.WriteLine($"\nNew to the kind each day: {string.Join("  ", news.OrderBy(day => day.Key).Select(day => $"{day.Key}:{day.Value.Average():F0}"))}");
        // Quiet means that more than half found nothing: 3 of 5 is enough (6 > 5), 2 of 4 is not
        // (4 > 4 fails).
        var quiet = news.Where(day => day.Value.Count(found => found == 0) * 2 > day.Value.Count).Select(day => day.Key).Order().ToArray();
        to.WriteLine($"Days on which most find nothing new: {(quiet.Length == 0 ? "none" : string.Join(", ", quiet))}");
    }

    static void WriteChoices(StorySummary[] stories, TextWriter to)
    {
        // A choice is credited with everything that changed until the next answer or the story's
        // end, so a fight in between counts towards it too.
        var all = new Profits<StoryGain>();
        foreach (var story in stories) all.Add(story.Choices);
        to.WriteLine($"\nWhat a choice brings on average\n{"times",8} {"coins",9} {"body",7} {"mind",7} {"friends",8} {"power",7}");
        foreach (var (choice, (times, sum)) in all.ByActivity.OrderBy(one => one.Key, StringComparer.Ordinal))
        {
            // Averages over the times the answer was given, not over stories; a row with few times
            // says little.
            var one = sum / times;
            to.WriteLine($"{times,8} {one.Coins,9:F0} {one.Body,7:F1} {one.Mind,7:F1} {one.Friends,8:F1} {one.Power,7:F0}  {choice}");
        }
    }

    /// <summary>What became of the cities, which trials were passed, and how it ended.</summary>
    static void WriteFates(StorySummary[] stories, TextWriter to)
    {
        // Marks of all stories in one list, repeats kept, so the counts below are of marks: one
        // story that took three cities adds three.
        var marks = stories.SelectMany(story => story.Remembered).ToArray();
        string Count(IEnumerable<string> words, Func<string, string, bool> speaksOf) =>
            string.Join("  ", words.Select(word => $"{word} {marks.Count(mark => speaksOf(mark, word))}"));
        to.WriteLine($"\nCities taken: {Count(StoryWay.Policies, (mark, policy) => mark.EndsWith("_" + policy, StringComparison.Ordinal))}");
        // The string is split into single characters, and each must equal a whole mark as
        // Story.PlayUntil builds it, prefix and character. Policies above are matched only by the
        // end of the mark.
        to.WriteLine($"Trials passed: {Count("善恶正杀赌择武".Select(trial => $"{trial}"), (mark, trial) => mark == StorySummary.Trial + trial)}");
        var endings = stories.CountBy(story => story.Ending).OrderByDescending(end => end.Value)
            .Select(end => $"{(end.Key == "" ? "none" : end.Key)} {end.Value}");
        to.WriteLine($"Endings: {string.Join("  ", endings)}");
    }

    /// <summary>Which marks the players left, of those who came to the second chapter.</summary>
    static void WriteMemories(StorySummary[] stories, TextWriter to)
    {
        // Day 31 closes the first chapter, so earlier endings would only thin out the percentages.
        // When nobody got further, the table is left out, which also keeps the divisor above zero.
        var later = stories.Where(story => story.LastDay > 31).ToArray();
        if (later.Length == 0) return;
        var marks = later.SelectMany(story => story.Remembered).CountBy(mark => mark).OrderByDescending(mark => mark.Value).ThenBy(mark => mark.Key, StringComparer.Ordinal);
        to.WriteLine($"\nRemembered at the end of {later.Length} stories, in per cent"
            + $"\n  {string.Join("  ", marks.Select(mark => $"{mark.Key}:{100.0 * mark.Value / later.Length:F0}"))}");
    }

    /// <summary>Places where nobody ever had anything to do, and nodes of the tables that nobody came to.</summary>
    static void WriteUnreached(StorySummary[] stories, TextWriter to)
    {
        var places = stories.SelectMany(story => story.Places.Keys).ToHashSet();
        var reached = stories.SelectMany(story => story.Nodes).ToHashSet();
        // Only maps on which some node was reached are listed; one that nobody came to gets no
        // line at all.
        foreach (var map in reached.Select(node => node.Map).Distinct().Order(StringComparer.Ordinal))
        {
            // Starts a story of its own for each map to load the tables, so this costs more than
            // the other tables do.
            var (allPlaces, allNodes) = StoryTables.Of(map);
            // A place counts as used once an answer was given there; merely walking through leaves
            // it idle.
            var idle = allPlaces.Where(place => !places.Contains((map, place))).ToArray();
            var never = allNodes.Where(node => !reached.Contains((map, node.Id))).ToArray();
            to.WriteLine($"\nMap {map}: {(idle.Length == 0 ? "every place has its reason" : $"nobody had anything to do at {string.Join("，", idle)}")}; "
                + $"{never.Length} of {allNodes.Count} nodes unreached");
            // The line above gives the full number, while this list stops at MostNodes.
            if (never.Length > 0)
                to.WriteLine("  " + string.Join("，", never.Take(MostNodes).Select(node => $"{node.Id} {node.About}")));
        }
    }

    static void WriteProblems(StorySummary[] stories, TextWriter to)
    {
        // Stories with a problem are also part of the tables above, with what they had gathered
        // until then.
        var problems = stories.Where(story => story.Problem != null).Select(story => story.Problem!.Message).ToArray();
        if (problems.Length == 0) return;
        to.WriteLine($"\n{problems.Length} stories went wrong:");
        foreach (var problem in problems.Take(MostProblems)) to.WriteLine("  " + problem);
    }
}

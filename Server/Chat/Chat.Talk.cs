namespace Varnok.Server;

// Those who always talk: nobody plays them, and a world is never silent.
sealed partial class Chat
{
    const int DawnOfTalk = 7 * 60 * 60, MostDaysMissed = 2, Every = 60;

    int nextTalk;

    /// <summary>
    /// A fresh world isn't silent: they have talked before anybody came. Those of the other realms have a talk of their own, the one
    /// that is furthest from coming again.
    /// </summary>
    public void LetPeopleTalk()
    {
        foreach (var (world, isAbove) in Data.All(
                $"SELECT id, kind FROM world WHERE NOT EXISTS (SELECT 1 FROM line WHERE channel = {(int)ChatMode.World} AND scope = 'w' || world.id)",
                row => (row.GetInt32(0), row.GetInt32(1) == 1)))
        {
            var talk = isAbove || rules.Words.底下平日.Count == 0 ? rules.Words.路人闲话 : rules.Words.底下平日.GetAt(rules.Words.底下平日.Count - 1).Value;
            int ago = talk.Count * Every;
            foreach (string[] said in talk)
            {
                Write(null, ChatMode.World, ScopeOf(world), said[0], said[1], t: rules.Clock.Now - ago);
                ago -= Every;
            }
        }
    }

    /// <summary>They go on talking, from the morning to midnight. Whoever was away finds what was said.</summary>
    public void Pass()
    {
        if (rules.Clock.Now < nextTalk) return;
        nextTalk = rules.Clock.Now + Every;
        foreach (var (world, started, isAbove) in Data.All($"SELECT id, started, kind FROM world", row => (row.GetInt32(0), row.GetInt32(1), row.GetInt32(2) == 1)))
        {
            // Where others talk a lot their last words are forgotten: then they have said whatever is older than the lines that are left.
            int heard = Math.Max(started, Data.Number($"""
                SELECT max(ifnull(max(t) FILTER (WHERE account = 0 AND name <> '系统'), 0), iif(count(*) < {Kept}, 0, min(t)))
                FROM line WHERE channel = {(int)ChatMode.World} AND scope = {ScopeOf(world)}
                """));
            var due = Said(started, isAbove).Where(line => line.T > heard && line.T <= rules.Clock.Now).ToList();
            if (due.Count > 0)
                rules.Happen(call => due.ForEach(line => Write(call, ChatMode.World, ScopeOf(world), line.Who, line.Text, t: line.T)));
        }
    }

    /// <summary>What they say today and have said in the days before.</summary>
    IEnumerable<(int T, string Who, string Text)> Said(int started, bool isAbove)
    {
        var (days, later) = isAbove ? (rules.Words.路人日子, rules.Words.路人平日) : ([], rules.Words.底下平日);
        for (int ago = MostDaysMissed; ago >= 0 && later.Count > 0; ago--)
        {
            int day = rules.Clock.Today - ago - rules.Clock.DayAt(started),
                morning = rules.Clock.Midnight - ((ago + 1) * Clock.Day) + DawnOfTalk;
            if (day < 0) continue;
            var lines = day < days.Count ? days.GetAt(day).Value : later.GetAt((day - days.Count) % later.Count).Value;
            int midnight = morning + Clock.Day - DawnOfTalk;
            int from = started < morning ? morning : started + ((midnight - started) / (lines.Count + 1)); // whoever comes at noon hears how the first talk begins
            for (int i = 0; i < lines.Count; i++)
                yield return (from + ((midnight - from) * i / lines.Count), lines[i][0], lines[i][1]);
        }
    }
}

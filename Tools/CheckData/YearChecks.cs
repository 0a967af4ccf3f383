namespace Varnok.Tools;

/// <summary>No event of the years comes twice in a life, and its answers are told under its title.</summary>
static class YearChecks
{
    public static IEnumerable<TableProblem> EventsComeOnce(TableSet tables)
    {
        var byName = tables.Actions.Rows.Values.GroupBy(row => row.name).ToDictionary(rows => rows.Key, rows => rows.First());
        foreach (var (key, row) in tables.Actions.Rows)
        {
            // The pick counts an event, and the run of a plain one counts it again.
            var once = row.type == VK_RAOD_Type.默认 ? 2 : 1;
            if (row.auto_key == "事件" && row.game_time != once)
                yield return tables.Actions.Problem(key, "game_time",
                    $"this event can come again in the same life. Write {once}.");

            // A date's pick counts nothing: the rows that a card runs in the end must count for the card.
            if (row.auto_key != "时间" || row.auto_data?.Contains('~') != true) continue;
            if (row.game_time != 1)
                yield return tables.Actions.Problem(key, "game_time",
                    "this event can come again in the same life. Write 1.");
            foreach (var end in EndsOf(row, byName))
                if (end != row && (end.addRoundType != row.addRoundType || end.game_time != 1))
                    yield return tables.Actions.Problem(key, "addRoundType",
                        $"the answer {end.name} doesn't count for this card, which can come again. Give both the same addRoundType and game_time 1.");
        }
    }

    /// <summary>Things happen on the first day of a year: what has no such day never does.</summary>
    public static IEnumerable<TableProblem> DatesCome(TableSet tables) =>
        from row in tables.Actions.Rows
        where row.Value is { auto_key: "时间", auto_data: { Length: > 0 } } && !HoldsAFirstDay(row.Value.auto_data)
        select tables.Actions.Problem(row.Key, "auto_data",
            $"no year of a life begins on {row.Value.auto_data}. Write 5.1.1, or 5.1.1~9.1.1; the last is {LastYear}.1.1.");

    /// <summary>Some lives wait longer for it than others, and none may wait in vain.</summary>
    public static IEnumerable<TableProblem> NothingComesTooLate(TableSet tables) =>
        from row in tables.Actions.Rows
        let days = row.Value.auto_data
        where row.Value.auto_late > 0 && !string.IsNullOrEmpty(days) && HoldsAFirstDay(days)
        let latest = G_Fun.getDT_FromS(days.Split('~')[0]).Year + row.Value.auto_late
        where latest > LastYear
        select tables.Actions.Problem(row.Key, "auto_late", $"in some lives it would wait for year {latest}, and {LastYear} is the last.");

    /// <summary>An event of a kind comes where somebody asks for that kind.</summary>
    public static IEnumerable<TableProblem> GroupsAreAskedFor(TableSet tables)
    {
        HashSet<string> asked = ["时间", "事件", "最后事件", .. tables.Drinks.Rows.Values.SelectMany(drink => drink.e_list)];
        return from row in tables.Actions.Rows
               let kind = row.Value.auto_key
               where !string.IsNullOrEmpty(kind) && !asked.Contains(kind)
               select tables.Actions.Problem(row.Key, "auto_key", $"neither a year nor a drink asks for \"{kind}\"." + Nearest.Hint(kind, asked));
    }

    /// <summary>The hero comes at seven.</summary>
    const int LastYear = MainBaseWin.LastYearAge + 1 - 7;

    static bool HoldsAFirstDay(string days)
    {
        try
        {
            var ends = Array.ConvertAll(days.Split('~'), G_Fun.getDT_FromS);
            return Enumerable.Range(1, LastYear).Any(year => ends[0] <= new DateTime(year, 1, 1) && new DateTime(year, 1, 1) <= ends[^1]);
        }
        catch (Exception problem) when (problem is FormatException or ArgumentOutOfRangeException) { return false; }
    }

    /// <summary>Whoever answers a card finds the answer in the log under the same title; a farewell has its own.</summary>
    public static IEnumerable<TableProblem> AnswersBearTheTitle(TableSet tables)
    {
        var byName = tables.Actions.Rows.Values.GroupBy(row => row.name).ToDictionary(rows => rows.Key, rows => rows.First());
        return from card in tables.Actions.Rows.Values
               where card.type == VK_RAOD_Type.弹窗 && !string.IsNullOrEmpty(card.auto_key)
               let title = string.IsNullOrEmpty(card.showTitle) ? card.name : card.showTitle
               from end in EndsOf(card, byName)
               from text in (string[])[.. end.success ?? [], .. end.failed ?? []]
               where text.StartsWith(Headline, StringComparison.Ordinal)
                   && !text.StartsWith(Headline + title, StringComparison.Ordinal) && !text.StartsWith(Headline + Farewell, StringComparison.Ordinal)
               select tables.Actions.Problem(end.id, "success", $"the card is called \"{title}\", and this answer isn't. Begin it with {Headline}{title}.");
    }

    /// <summary>An event waits for those whom it names; what the player can do at any age needs words without them.</summary>
    public static IEnumerable<TableProblem> EverybodyMayDie(TableSet tables)
    {
        var byName = tables.Actions.Rows.Values.GroupBy(row => row.name).ToDictionary(rows => rows.Key, rows => rows.First());
        var events = tables.Actions.Rows.Values.Where(row => !string.IsNullOrEmpty(row.auto_key)).SelectMany(row => EndsOf(row, byName)).ToHashSet();
        return from row in tables.Actions.Rows
               where !events.Contains(row.Value)
               from told in (string[][])[[.. row.Value.success ?? [], .. row.Value.success_again ?? []], [.. row.Value.failed ?? [], .. row.Value.failed_again ?? []]]
               where told.Length > 0 && Array.TrueForAll(told, IsOnlySometimesTrue)
               select tables.Actions.Problem(row.Key, "success",
                   $"{StillHere.NamedIn(told[0]).FirstOrDefault("somebody")} may be dead by then, or its condition fail. Add a text that is always true.");

        static bool IsOnlySometimesTrue(string text)
        {
            ActionKeywords.Unguarded(text, out var limits);
            return limits.Count > 0 || StillHere.NamedIn(text).Count > 0;
        }
    }

    const string Headline = "[FFEB04]", Farewell = "送别";

    static IEnumerable<VK_RelationActionOneD> EndsOf(VK_RelationActionOneD card, Dictionary<string, VK_RelationActionOneD> byName)
    {
        HashSet<VK_RelationActionOneD> seen = [card];
        Queue<VK_RelationActionOneD> open = new(seen);
        while (open.TryDequeue(out var row))
        {
            if (row.type == VK_RAOD_Type.默认) yield return row;
            foreach (var next in row.resultTo ?? [])
                if (byName.TryGetValue(next, out var follower) && seen.Add(follower)) open.Enqueue(follower);
        }
    }
}

namespace Varnok.Tools;

/// <summary>Tables that a shared world reads while people play: what is missing there ends somebody's evening, not the game's start.</summary>
static class AboveChecks
{
    /// <summary>Each comes before any comes again: one that never does would keep all others away.</summary>
    public static IEnumerable<TableProblem> EncountersCome(TableSet tables) =>
    [
        .. from row in tables.Encounters.Rows
           where row.Value.weight < 1
           select tables.Encounters.Problem(row.Key, "weight", $"{row.Value.weight} never comes. Write 1 or more."),
        .. from row in tables.Encounters.Rows
           where row.Value.AddKey is not { Count: > 0 } || row.Value.AddV == null
           select tables.Encounters.Problem(row.Key, "AddKey", "it brings nothing. Write a gain, and in AddV how much of it."),
    ];

    /// <summary>Without a rest a chore could be done all evening.</summary>
    public static IEnumerable<TableProblem> ChoresEnd(TableSet tables) =>
    [
        .. from row in tables.Chores.Rows
           where row.Value.cd < 1
           select tables.Chores.Problem(row.Key, "cd", "whoever has done it can do it again at once. Write the seconds until then."),
        .. from row in tables.Chores.Rows
           where row.Value.maxExp <= row.Value.minExp
           select tables.Chores.Problem(row.Key, "maxExp", $"nobody's experience lies between {row.Value.minExp} and {row.Value.maxExp}."),
    ];

    public static IEnumerable<TableProblem> SectsCanTeach(TableSet tables) =>
        from row in tables.SectSkills.Rows
        from stages in new[] { ("max_lv", row.Value.max_lv), ("hard", row.Value.hard) }
        where stages.Item2.Count == 0
        select tables.SectSkills.Problem(row.Key, stages.Item1, "no sect can learn it without. Write a number for each stage.");
}

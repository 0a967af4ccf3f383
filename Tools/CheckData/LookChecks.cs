namespace Varnok.Tools;

/// <summary>How places and people look: every picture that a table names was painted.</summary>
static class LookChecks
{
    public static IEnumerable<TableProblem> PicturesExist(TableSet tables) =>
    [
        .. tables.PlaceLooks.Rows.SelectMany(row => (TableProblem?[])
        [
            Missing(tables, tables.PlaceLooks, row.Key, "icon", "物", row.Value.icon),
            Missing(tables, tables.PlaceLooks, row.Key, "face", "人", row.Value.face),
            Missing(tables, tables.PlaceLooks, row.Key, "scene", "景", row.Value.scene),
        ]).OfType<TableProblem>(),
        .. tables.PersonLooks.Rows.SelectMany(row => (row.Value.ages ? (string[])["", "小", "老"] : [""])
            .Select(age => Missing(tables, tables.PersonLooks, row.Key, "face", "人", row.Value.face + age))).OfType<TableProblem>(),
        .. tables.Stages.Rows.Select(row => Missing(tables, tables.Stages, row.Key, "name", "景", row.Value.name)).OfType<TableProblem>(),
        .. tables.Cutscenes.Rows.Select(row => Missing(tables, tables.Cutscenes, row.Key, "scene", "幕", row.Value.scene)).OfType<TableProblem>(),
    ];

    /// <summary>Whatever the year's menu offers has its sign and its line there.</summary>
    public static IEnumerable<TableProblem> ActivitiesHaveTheirLook(TableSet tables)
    {
        var known = tables.PlaceLooks.Rows.Values.Where(look => look.icon.Length > 0 && look.line.Length > 0).Select(look => look.name).ToHashSet();
        return from row in tables.Activities.Rows
               where !known.Contains(row.Value.name)
               select tables.Activities.Problem(row.Key, "name", $"\"{row.Value.name}\" has no icon and line in {tables.PlaceLooks.File}." + Nearest.Hint(row.Value.name, known));
    }

    /// <summary>A fight that has a stage of its own is begun by a node of that map.</summary>
    public static IEnumerable<TableProblem> StagedFightsExist(TableSet tables) =>
        from row in tables.Stages.Rows
        from fight in row.Value.fights
        where !tables.Maps.Any(map => fight.Split(':') is [var name, var node] && name == (map.Chapter == 1 ? "1" : $"{map.Chapter}_{map.Part}") && map.Menus.Rows.ContainsKey(node))
        select tables.Stages.Problem(row.Key, "fights", $"no map has the node \"{fight}\". Write map:node, such as 2_2:2201.");

    static TableProblem? Missing(TableSet tables, Table table, string row, string field, string folder, string picture)
    {
        if (picture.Length == 0 || tables.Pictures?.Contains($"{folder}/{picture}") != false) return null;
        var painted = tables.Pictures.Where(name => name.StartsWith(folder + "/", StringComparison.Ordinal)).Select(name => name[(folder.Length + 1)..]);
        return table.Problem(row, field, $"there is no picture \"{folder}/{picture}\"." + Nearest.Hint(picture, painted));
    }
}

namespace Varnok.Tools;

/// <summary>How places and people look: every picture that a table names was painted.</summary>
static class LookChecks
{
    /// <summary>Some faces are painted in three ages.</summary>
    public static IEnumerable<TableProblem> FacesExist(TableSet tables) =>
        from row in tables.PersonLooks.Rows
        from age in !row.Value.ages ? (string[])[""] : row.Value.older > 0 ? ["", "老"] : ["", "小", "老"]
        where tables.Pictures?.Contains("人/" + row.Value.face + age) == false
        select tables.PersonLooks.Problem(row.Key, "face", $"there is no portrait \"{row.Value.face + age}\".");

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
        where !tables.Maps.Any(map => fight.Split(':') is [var name, var node]
            && name == (map.Chapter == 1 ? "1" : $"{map.Chapter}_{map.Part}") && map.Menus.Rows.ContainsKey(node))
        select tables.Stages.Problem(row.Key, "fights", $"no map has the node \"{fight}\". Write map:node, such as 2_2:2201.");
}

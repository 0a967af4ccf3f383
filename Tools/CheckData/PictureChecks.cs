namespace Varnok.Tools;

/// <summary>Pictures that tables ask for by name.</summary>
static class PictureChecks
{
    const string Woodcuts = "地/";

    /// <summary>A portrait follows its person through three ages; table persons bring the finished name.</summary>
    public static IEnumerable<TableProblem> PortraitsExist(TableSet tables) =>
    [
        .. from row in tables.Portraits.Rows
           from age in (string[])["小", "", "老"]
           let picture = row.Value.sex + age + row.Value.name[^2..]
           where Lacks(tables, picture)
           select tables.Portraits.Problem(row.Key, "name", $"there is no portrait \"{picture}\"."),
        .. from row in tables.Persons.Rows
           where row.Value.m_sTouXiang is { } picture && Lacks(tables, picture)
           select tables.Persons.Problem(row.Key, "m_sTouXiang", $"there is no portrait \"{row.Value.m_sTouXiang}\"."),
    ];

    public static IEnumerable<TableProblem> WoodcutsExist(TableSet tables)
    {
        if (tables.Pictures is not { } pictures) return [];
        var drawn = pictures.Where(name => name.StartsWith(Woodcuts, StringComparison.Ordinal)).Select(name => name[Woodcuts.Length..]).ToHashSet();
        return from row in tables.Woodcuts.Rows
               from woodcut in row.Value.yields_to.Prepend(row.Value.picture)
               where !drawn.Contains(woodcut)
               select tables.Woodcuts.Problem(row.Key, "picture", $"there is no woodcut \"{woodcut}\"." + Nearest.Hint(woodcut, drawn));
    }

    static bool Lacks(TableSet tables, string portrait) => tables.Pictures?.Contains("人/" + portrait) == false;

    /// <summary>The pictures that the build has painted, found from this program upwards; null before the first build.</summary>
    public static HashSet<string>? FinishedPictures()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var painted = Path.Combine(folder.FullName, "Art", "bin", "baked");
            if (!Directory.Exists(painted)) continue;
            return [.. Directory.EnumerateFiles(painted, "*.*", SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(painted, file), null).Replace('\\', '/'))];
        }
        return null;
    }
}

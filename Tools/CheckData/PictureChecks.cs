namespace Varnok.Tools;

/// <summary>Pictures that tables ask for by name.</summary>
static class PictureChecks
{
    /// <summary>A portrait follows its person through five ages.</summary>
    public static IEnumerable<TableProblem> PortraitsExist(TableSet tables) =>
        from row in tables.Portraits.Rows
        from age in (string[])["小", "青", "", "灰", "老"]
        let picture = row.Value.sex + age + (row.Value.name is { Length: >= 2 } name ? name[^2..] : "")
        where Lacks(tables, picture)
        select tables.Portraits.Problem(row.Key, "name", $"there is no portrait \"{picture}\".");

    static bool Lacks(TableSet tables, string portrait) => tables.Pictures?.Contains("人/" + portrait) == false;

    /// <summary>
    /// The pictures that the build has painted, found from this program upwards; null as long as it paints for the first time.
    /// </summary>
    public static HashSet<string>? FinishedPictures()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var painted = Path.Combine(folder.FullName, "Art", "bin", "baked");
            if (!File.Exists(Path.Combine(painted, "index.txt"))) continue;
            return [.. Directory.EnumerateFiles(painted, "*.*", SearchOption.AllDirectories)
                .Select(file => Path.ChangeExtension(Path.GetRelativePath(painted, file), null).Replace('\\', '/'))];
        }
        return null;
    }
}

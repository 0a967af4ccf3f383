namespace Varnok;

// Files that belong together.
public static partial class SaveFiles
{
    /// <summary>
    /// Writes several files of a folder, by their names in it: all of them or none, whenever the program ends.
    /// </summary>
    public static void WriteTogether(string folder, IReadOnlyDictionary<string, string> texts)
    {
        FinishTogether(folder);
        string begun = Path.Combine(folder, ".begun");
        if (Directory.Exists(begun)) Directory.Delete(begun, recursive: true);
        foreach (var (name, text) in texts) Write(Path.Combine(begun, name), text);
        Directory.Move(begun, Complete(folder)); // from here on all of them count
        FinishTogether(folder);
    }

    /// <summary>Puts files in their places that were complete when the program ended.</summary>
    public static void FinishTogether(string folder)
    {
        string complete = Complete(folder);
        if (!Directory.Exists(complete)) return;
        foreach (string file in Directory.GetFiles(complete, "*", SearchOption.AllDirectories))
        {
            string place = Path.Combine(folder, Path.GetRelativePath(complete, file));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Move(file, place, overwrite: true);
        }
        Directory.Delete(complete, recursive: true);
    }

    static string Complete(string folder) => Path.Combine(folder, ".complete");
}

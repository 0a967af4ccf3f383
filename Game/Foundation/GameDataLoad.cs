namespace Varnok;

/// <summary>The texts of all tables, read once when the game starts; every manager takes its own from here.</summary>
public sealed class GameDataLoad
{
    static readonly string[] folders = ["1", "2", "3", "100", "Battle", "General", "Varnok"];

    /// <summary>Table texts. The key is the tables' folder, "/" and the table's name below it; folder "1" has no name in a key.</summary>
    public Dictionary<string, string> dicS { get; } = [];

    /// <summary>The table that was asked for last: when a start fails, most likely the one to blame.</summary>
    public string LastRead { get; set; } = "";

    /// <summary>Reads every table anew.</summary>
    public void Again(string root)
    {
        dicS.Clear();
        foreach (string folder in folders)
        {
            string path = Path.Combine(root, folder);
            if (!Directory.Exists(path)) continue;
            foreach (string file in Directory.EnumerateFiles(path, "*.json"))
                dicS.Add(Key(root, folder, Path.GetFileName(file)), File.ReadAllText(file));
        }
    }

    static string Key(string root, string folder, string file) => folder == "1" ? $"{root}/{file}" : $"{root}/{folder}/{file}";
}

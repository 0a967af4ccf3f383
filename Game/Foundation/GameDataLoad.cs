using Newtonsoft.Json;
using System.Collections.Concurrent;

namespace Varnok;

/// <summary>
/// Knows where every table lies, and reads its text when somebody asks for it: the chapters of the story cost nothing
/// until they are entered. A table may be split: everything in the folder <c>name/</c> belongs to <c>name.json</c>.
/// </summary>
public sealed class GameDataLoad
{
    static readonly string[] folders = ["1", "2", "3", "100", "Battle", "General", "Varnok"];

    Dictionary<string, string> paths = [];

    /// <summary>The texts that somebody asked for so far, by name.</summary>
    public ConcurrentDictionary<string, string> dicS { get; } = [];

    readonly ConcurrentDictionary<string, object> masters = [];

    /// <summary>
    /// A table that somebody changes and wants as it was every day: it is read once, and whoever asks copies it before he
    /// changes anything.
    /// </summary>
    public T Master<T>(string name, Func<string, T> read) where T : class => (T)masters.GetOrAdd(name, read);

    static readonly ConcurrentDictionary<string, (string Version, object Table)> common = [];

    /// <summary>
    /// A table that nobody ever changes: all games of this program have it in common, as long as its files stay what they were.
    /// </summary>
    public T Common<T>(string name, Func<string, T> read) where T : class
    {
        var files = Parts(name, Names).Select(part => paths[part]).ToList();
        if (files.Contains("")) return read(name);
        string version = string.Join('|', files.Select(file => $"{file} {File.GetLastWriteTimeUtc(file).Ticks}"));
        if (!common.TryGetValue(name, out var known) || known.Version != version) common[name] = known = (version, read(name));
        return (T)known.Table;
    }

    /// <summary>Where the tables lie.</summary>
    public string Root { get; private set; } = "";

    /// <summary>The table that was asked for last: when a start fails, most likely the one to blame.</summary>
    public string LastRead { get; set; } = "";

    /// <summary>
    /// Names of all files below the tables' folder, such as "Battle/config_persons.json"; folder "1" has no name there.
    /// </summary>
    public IReadOnlyCollection<string> Names => paths.Keys;

    /// <summary>Looks for the tables anew and forgets what was read.</summary>
    /// <param name="root">The folder of the game's tables.</param>
    /// <param name="own">A folder with more of them, which the player has made. None of these takes the place of a game's.</param>
    public void Again(string root, string? own = null)
    {
        Root = root;
        paths = Find(root);
        foreach (var (name, path) in own == null ? [] : Find(own)) paths.TryAdd(name, path);
        dicS.Clear();
        masters.Clear();
    }

    /// <summary>Holds a table that lies in no folder, until the tables are looked for anew.</summary>
    public void Put(string name, string text)
    {
        paths[name] = "";
        dicS[name] = text;
        masters.Clear();
    }

    static Dictionary<string, string> Find(string root) =>
        folders.Select(folder => Path.Combine(root, folder)).Where(Directory.Exists)
            .SelectMany(folder => Directory.EnumerateFiles(folder, "*.json", SearchOption.AllDirectories))
            .Where(path => !Path.GetFileName(path).StartsWith('.')) // a Mac lays one beside each file that it copies to a stick
            .ToDictionary(path => Name(root, path));

    /// <summary>A file's text by its name, with or without the tables' folder in front. It is kept for whoever asks again.</summary>
    public string? getText(string name)
    {
        name = Below(name);
        return paths.TryGetValue(name, out string? path) ? dicS.GetOrAdd(name, _ => File.ReadAllText(path)) : null;
    }

    /// <summary>The same text for somebody who goes through it once: nobody keeps the three megabytes that a start reads.</summary>
    public TextReader? Open(string name)
    {
        name = Below(name);
        if (dicS.TryGetValue(name, out string? text)) return new StringReader(text);
        return paths.TryGetValue(name, out string? path) ? new StreamReader(path) : null;
    }

    string Below(string name) => (name.StartsWith(Root, StringComparison.Ordinal) ? name[Root.Length..] : name).TrimStart('/');

    /// <summary>
    /// The files that make one table, its own first. Their order never changes: the order of rows decides lots.
    /// </summary>
    public static IEnumerable<string> Parts(string table, IEnumerable<string> names)
    {
        string folder = table[..^".json".Length] + "/";
        return names.Where(name => name == table || name.StartsWith(folder, StringComparison.Ordinal))
            .OrderBy(name => name != table).ThenBy(name => name, StringComparer.Ordinal);
    }

    static string Name(string root, string path)
    {
        string name = Path.GetRelativePath(root, path).Replace('\\', '/');
        return name.StartsWith("1/", StringComparison.Ordinal) ? name[2..] : name;
    }
}

/// <summary>Base of the records that the list of living records knows (BD = base data).</summary>
public abstract class BaseData
{
    readonly LiveRecords registry = Session.Current.LiveRecords;

    /// <summary>The key under which the record stood when a map of records became a list.</summary>
    [JsonIgnore] public string? dicType;
    [JsonIgnore] public bool bIsSaveToData;

    /// <summary>Number of this record in the list of living records; shallow copies share it.</summary>
    protected long m_sBD_ID { get; }

    protected BaseData() => m_sBD_ID = registry.Add(this);

    /// <summary>It also comes for a record that was refused, since no game runs on its thread: that one is in no list.</summary>
    ~BaseData() => registry?.Remove(m_sBD_ID);
}

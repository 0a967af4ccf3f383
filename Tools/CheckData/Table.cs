using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>A table as it was written, for the checks that look at every table alike.</summary>
public abstract class Table(string file)
{
    /// <summary>Name below the tables' folder, such as "Varnok/config_explain.json".</summary>
    public string File => file;

    /// <summary>The rows as written, by key, in file order.</summary>
    public OrderedDictionary<string, JObject> Written { get; } = [];

    /// <summary>The fields that the game reads of a row.</summary>
    public abstract IReadOnlyCollection<string> KnownFields { get; }

    /// <summary>Those of them that name something else.</summary>
    public abstract IReadOnlyCollection<(string Field, Named What)> References { get; }

    /// <summary>The file in which each row stands; a table may be split.</summary>
    protected Dictionary<string, string> Files { get; } = [];

    public string FileOf(string key) => Files.GetValueOrDefault(key, file);

    /// <summary>How a row is called in messages: its key and, where it has one, its name.</summary>
    public string Row(string key) =>
        Written.GetValueOrDefault(key) is { } row && (row["name"] ?? row["Name"] ?? row["m_sName"]) is { } name ? $"{key} ({name})" : key;

    public TableProblem Problem(string? key, string? field, string text) =>
        new(key == null ? file : FileOf(key), key == null ? null : Row(key), field, text);
}

/// <summary>A table whose rows are read into the game's own records.</summary>
public sealed class Table<TRow> : Table where TRow : class
{
    static readonly string[] fields =
    [
        .. typeof(TRow).GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Where(member => member.IsDefined(typeof(JsonPropertyAttribute))
                || (member is FieldInfo { IsPublic: true } && !member.IsDefined(typeof(JsonIgnoreAttribute))))
            .Select(member => member.GetCustomAttribute<JsonPropertyAttribute>()?.PropertyName ?? member.Name),
    ];

    /// <summary>The rows that could be read, by key, in file order.</summary>
    public OrderedDictionary<string, TRow> Rows { get; } = [];

    static readonly (string, Named)[] references =
    [
        .. from field in typeof(TRow).GetFields()
           where field.IsDefined(typeof(NamesAttribute))
           select (field.Name, field.GetCustomAttribute<NamesAttribute>()!.What),
    ];

    public override IReadOnlyCollection<string> KnownFields => fields;
    public override IReadOnlyCollection<(string Field, Named What)> References => references;

    /// <summary>Reads row by row, so that one broken row does not hide the others.</summary>
    public Table(string file, IReadOnlyDictionary<string, string> texts, ICollection<TableProblem> problems) : base(file)
    {
        if (!texts.ContainsKey(file)) problems.Add(Problem(null, null, "the file is missing."));
        foreach (string part in GameDataLoad.Parts(file, texts.Keys)) Read(part, texts[part], problems);
    }

    void Read(string part, string text, ICollection<TableProblem> problems)
    {
        if (text.Contains('\uFFFD')) // so other encodings are read; their names would seem to be all the same
        {
            problems.Add(new(part, null, null, "its Chinese can't be read. Save the file as UTF-8."));
            return;
        }
        try
        {
            var data = JObject.Parse(text, new() { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error })["data"] as JObject;
            if (data == null) problems.Add(new(part, null, "data", "the rows are missing: write {\"data\": {...}}."));
            else foreach (var (key, row) in data) Add(part, key, row as JObject ?? [], problems);
        }
        catch (JsonException problem)
        {
            problems.Add(new(part, null, null, problem.Message));
        }
    }

    void Add(string part, string key, JObject written, ICollection<TableProblem> problems)
    {
        if (!Written.TryAdd(key, written))
        {
            problems.Add(new(part, key, "id", $"{Files[key]} has this row already. Take a number that is free."));
            return;
        }
        Files.Add(key, part);
        if (written.Properties().FirstOrDefault(HasGap) is { } gap)
        {
            problems.Add(Problem(key, gap.Name, "a place in the list is empty. Is there a comma too many?"));
            return;
        }
        try
        {
            if (G_Fun.getObFromJosn<TRow>(written.ToString()) is { } row) Rows.Add(key, row);
        }
        catch (JsonException problem)
        {
            var field = problem is JsonReaderException reading
                ? reading.Path ?? ""
                : (problem as JsonSerializationException)?.Path ?? "";
            problems.Add(Problem(key, field, problem.Message.Split(" Path '")[0]));
        }
    }

    /// <summary>The reader takes two commas in a row for an entry that is nothing, and the game stops where it comes to it.</summary>
    static bool HasGap(JProperty field) => field.Value is JContainer lists
        && lists.DescendantsAndSelf().OfType<JArray>().Any(list => list.Any(entry => entry.Type is JTokenType.Null or JTokenType.Undefined));
}

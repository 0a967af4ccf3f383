namespace Varnok;

/// <summary>
/// What the town whispers at the well: a rumour for each day of the story, two for each of its months.
/// </summary>
public sealed class ManageRumors
{
    /// <summary>Days from a month's first rumour to its second.</summary>
    public const int HalfAMonth = 15;

    readonly Dictionary<float, RumorsData> date_data = [];

    public static ManageRumors GI() => Session.Current.Rumours;

    public void onStart()
    {
        foreach (var rumour in Manage.getWords<RumorsList>("config_rumors.json").data.Values)
            date_data.Add(rumour.date, rumour);
    }

    public RumorsData? getRumorsByTime(float day) => date_data.GetValueOrDefault(day);

    /// <summary>All that is whispered until the next turn.</summary>
    public IEnumerable<string> Of(int day, bool isMonth) =>
        new[] { getRumorsByTime(day), isMonth ? getRumorsByTime(day + HalfAMonth) : null }.OfType<RumorsData>()
            .Where(rumour => !rumour.without.Exists(ManageCharacterAction.IsMarked)).Select(rumour => MC_ActionOne_D.TrueNow(rumour.content)).Where(words => words.Length > 0);

    public sealed class RumorsList { public OrderedDictionary<string, RumorsData> data = []; }
}

/// <summary>A rumour and the day on which it goes round.</summary>
public sealed class RumorsData
{
    public float date;
    public string id = "", name = "";
    /// <summary>Lines may ask for memories like those of a tale.</summary>
    public string content = "";
    /// <summary>Whoever remembers one of these has no use for it.</summary>
    [Names(Named.Memory)] public List<string> without = [];
}

using System.Globalization;

namespace Varnok;

/// <summary>What a year was about: first times, great sales, places in the contest, gates of cultivation.</summary>
public sealed class LifeMoments
{
    const string File = "Varnok/config_life_moment.json", Counter = "记·";

    /// <summary>Under this name a life remembers how many there were before it.</summary>
    internal const string Earlier = "前几生";

    readonly Dictionary<string, LifeMoment> moments = [];

    sealed class Table
    {
        public OrderedDictionary<string, LifeMoment> data = [];
    }

    public static LifeMoments GI() => Session.Current.Moments;

    public void Init()
    {
        foreach (var moment in Manage.getWords<Table>(File).data.Values) moments.Add(moment.name, moment);
    }

    /// <summary>How often it happened in this life.</summary>
    public static int TimesOf(string moment, SaveData life) => life.m_dicTold.GetValueOrDefault(Counter + moment);

    /// <summary>Was it told in this life?</summary>
    public static bool IsTold(string moment, SaveData life) => life.m_dicTold.ContainsKey(Counter + moment);

    /// <summary>Is there something to say about it that was never said in this life?</summary>
    internal bool HasNews(string moment, SaveData life) =>
        moments.GetValueOrDefault(moment) is { } known && LinesFor(known, life).Exists(line => !life.m_dicTold.ContainsKey(Counter + line));

    /// <summary>
    /// The line whose turn it is: none comes again before all others that fit the age were told. Null when nothing more is
    /// said about it.
    /// </summary>
    public string? Next(string moment, SaveData life, params ReadOnlySpan<object?> about)
    {
        if (moments.GetValueOrDefault(moment) is not { } known || LinesFor(known, life) is not { Count: > 0 } lines) return null;
        if (known.lines.Count == 1 && IsTold(moment, life)) return null;
        G_Fun.addToDicInt(life.m_dicTold, Counter + moment, 1);
        var line = lines.MinBy(line => life.m_dicTold.GetValueOrDefault(Counter + line))!;
        if (lines.Count > 1) G_Fun.addToDicInt(life.m_dicTold, Counter + line, 1);
        return string.Format(CultureInfo.InvariantCulture, line, about);
    }

    /// <summary>What is only true of the old comes first when one is old; nobody acts after his death.</summary>
    static List<string> LinesFor(LifeMoment moment, SaveData life) => life.m_oPlayer?.m_uAge switch
    {
        < LifeMoment.Grown => InTurn([.. moment.young, .. moment.lines], life),
        >= LifeMoment.Old => [.. InTurn(moment.old, life), .. InTurn(moment.lines, life)],
        _ => InTurn(moment.lines, life),
    };

    /// <summary>
    /// Those that are true now. Two lives that follow each other begin half a round apart, for the first lines are read most, and none
    /// begins where an earlier one did before there has been a life for each line.
    /// </summary>
    static List<string> InTurn(List<string> all, SaveData life)
    {
        var lines = all.FindAll(line => StillHere.IsTrue(line, life));
        if (lines.Count < 2) return lines;
        if (!life.m_dicTold.TryGetValue(Earlier, out int lives)) life.m_dicTold[Earlier] = lives = PastLife.LivesIn(PastLife.All());
        int first = (lives / 2 + lives % 2 * ((lines.Count + 1) / 2)) % lines.Count;
        return [.. lines[first..], .. lines[..first]];
    }
}

/// <summary>Something worth remembering, and how the chronicle tells it.</summary>
public sealed class LifeMoment
{
    public string id = "", name = "";
    /// <summary>Told in turn; a single line comes once in a life. {0}, {1} stand for what it was about.</summary>
    public List<string> lines = [];
    /// <summary>Told only below <see cref="Grown"/>, and only from <see cref="Old"/> on.</summary>
    public List<string> young = [], old = [];

    internal const int Grown = 40, Old = 66;
}

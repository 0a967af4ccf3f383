using System.Globalization;

namespace Varnok;

/// <summary>What a year was about: first times, great sales, places in the contest, gates of cultivation.</summary>
public sealed class LifeMoments
{
    const string File = "Varnok/config_life_moment.json", Counter = "记·";

    readonly Dictionary<string, List<string>> linesOf = [];

    sealed class Table
    {
        public OrderedDictionary<string, LifeMoment> data = [];
    }

    public static LifeMoments GI() => Session.Current.Moments;

    public void Init()
    {
        foreach (var moment in Manage.getTable<Table>(File).data.Values) linesOf.Add(moment.name, moment.lines);
    }

    /// <summary>Was it told in this life?</summary>
    public static bool IsTold(string moment, SaveData life) => life.m_dicTold.ContainsKey(Counter + moment);

    /// <summary>The line whose turn it is; null when nothing more is said about it.</summary>
    public string? Next(string moment, SaveData life, params ReadOnlySpan<object?> about)
    {
        if (linesOf.GetValueOrDefault(moment) is not { Count: > 0 } lines) return null;
        var told = life.m_dicTold.GetValueOrDefault(Counter + moment);
        if (lines.Count == 1 && told > 0) return null;
        life.m_dicTold[Counter + moment] = told + 1;
        return string.Format(CultureInfo.InvariantCulture, lines[told % lines.Count], about);
    }
}

/// <summary>Something worth remembering, and how the chronicle tells it.</summary>
public sealed class LifeMoment
{
    public string id = "", name = "";
    /// <summary>Told in turn; a single line comes once in a life. {0}, {1} stand for what it was about.</summary>
    public List<string> lines = [];
}

namespace Varnok;

/// <summary>
/// How people are spoken of on their cards. Each grade, state and temper can be said in several ways; everybody keeps the words
/// that are his, and whom the story knows well has some of his own.
/// </summary>
public sealed class Bearing
{
    /// <summary>By what it is about, or by whom, and by the plain word for it.</summary>
    public Dictionary<string, Dictionary<string, List<string>>> data = [];

    public static Bearing GI() => Session.Current.Bearing;

    /// <summary>There are words for him alone: whole sentences about him.</summary>
    /// <param name="name">Who it is.</param>
    /// <param name="plain">The word that a comparison would use; null for any.</param>
    public bool IsKnown(string name, string? plain = null) => data.TryGetValue(name, out var own) && (plain == null || own.ContainsKey(plain));

    /// <summary>The words for somebody.</summary>
    /// <param name="about">炼体资质, 修真资质, 气血, 真气 or 性格.</param>
    /// <param name="plain">The word that a comparison would use.</param>
    /// <param name="name">Who it is.</param>
    /// <param name="day">For what changes from day to day.</param>
    /// <param name="number">His number in the table of persons: who stands near him there is spoken of in other words.</param>
    public string Of(string about, string plain, string name, int day = 0, string? number = null)
    {
        bool isNumbered = int.TryParse(number, out int place);
        if (data.GetValueOrDefault(name)?.GetValueOrDefault(plain) is { Count: > 0 } own) return own[(int)((uint)(day + place) % own.Count)];
        if (data.GetValueOrDefault(about)?.GetValueOrDefault(plain) is not { Count: > 0 } ways) return plain;
        if (!isNumbered) return G_Fun.OwnOf(ways, about + name, day);
        int first = ways.IndexOf(G_Fun.OwnOf(ways, about, day));
        return ways[(first + place) % ways.Count];
    }
}

namespace Varnok;

/// <summary>One of a sect's ten offices, and who holds it.</summary>
public sealed record ZM_PD_BaseC(string dw, ZM_BaseInfoOne? one)
{
    public const string Head = "宗主", Deputy = "副宗主", Elder = "长老", Disciple = "核心弟子", Vacant = "空缺中";

    static readonly string[] offices = [Head, Deputy, Elder, Elder, Elder, Disciple, Disciple, Disciple, Disciple, Disciple];

    /// <summary>The titles, from the highest down.</summary>
    public static IReadOnlyList<string> Titles { get; } = [.. offices.Distinct()];

    /// <summary>0 is the head's chair, and each of the others stands lower.</summary>
    public int Height => Titles.Index().First(title => title.Item == dw).Index;

    public static string getS(int idx) => offices[idx];

    public static int Count => offices.Length;

    /// <summary>How many hold a title.</summary>
    public static int Places(string title) => offices.Count(office => office == title);

    public static List<ZM_PD_BaseC> getList(OrderedDictionary<string, List<ZM_BaseInfoOne>> holders)
    {
        var next = Titles.ToDictionary(title => title, _ => 0);
        return [.. offices.Select(title => new ZM_PD_BaseC(title, holders.GetValueOrDefault(title)?.ElementAtOrDefault(next[title]++)))];
    }
}

namespace Varnok;

/// <summary>The five base elements (五行), in the order in which everything lists them.</summary>
public static class FiveElements
{
    static readonly BR_WXType[] all = [BR_WXType.金, BR_WXType.木, BR_WXType.水, BR_WXType.火, BR_WXType.土];
    static readonly string[] names = ["金", "木", "水", "火", "土"];

    public static ReadOnlySpan<BR_WXType> Each => all;
    public static IReadOnlyList<string> Names => names;

    public static string Name(this BR_WXType element) => names[(int)element];

    /// <summary>The element of this name, or null for anything else.</summary>
    public static BR_WXType? Of(string name) => Array.IndexOf(names, name) is >= 0 and var i ? all[i] : null;
}

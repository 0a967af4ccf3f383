namespace Varnok;

/// <summary>
/// A book without words (无字天书): which elements does the reader think of? An art of one of them stands in it then.
/// </summary>
public static class WordlessBook
{
    public const string Name = "无字天书";

    /// <summary>The elements that somebody may choose among, side by side.</summary>
    public static List<List<string>> ElementsOf(string book, M_PData reader)
    {
        bool isThick = book == Name + "2";
        int big = reader.m_uJJ_Idx <= 1 ? 1 : ManageExplains.getBigJJ(reader.m_uJJ_Idx), count = isThick ? 4 : 3;
        int realm = isThick ? Math.Max(big, 3) : Math.Min(ManageExplains.GI().maxJJ, big + 2);
        var known = WuXingData.GI().getWH_List().FindAll(name => !(WuXingData.GI().getDByName(name)?.minJJ > realm));
        return [.. Enumerable.Range(0, Math.Max(0, known.Count - count + 1)).Select(i => known.GetRange(i, count))];
    }
}

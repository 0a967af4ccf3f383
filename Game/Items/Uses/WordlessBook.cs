namespace Varnok;

/// <summary>
/// A book without words (无字天书): which elements does the reader think of? An art of one of them stands in it then.
/// </summary>
public static class WordlessBook
{
    public const string Name = "无字天书";
    const string Thick = Name + "1", Illustrated = Name + "2";

    /// <summary>The elements that somebody may choose among, side by side.</summary>
    public static List<List<string>> ElementsOf(string book, M_PData reader)
    {
        bool isIllustrated = book == Illustrated;
        int big = reader.m_uJJ_Idx <= 1 ? 1 : ManageExplains.getBigJJ(reader.m_uJJ_Idx), count = isIllustrated ? 4 : 3;
        int realm = isIllustrated ? Math.Max(big, 3) : Math.Min(ManageExplains.GI().maxJJ, big + 2);
        var known = WuXingData.GI().getWH_List().FindAll(name => !(WuXingData.GI().getDByName(name)?.minJJ > realm));
        return [.. Enumerable.Range(0, Math.Max(0, known.Count - count + 1)).Select(i => known.GetRange(i, count))];
    }

    /// <summary>The arts that may stand in it then. The dearer the book, the higher their grade.</summary>
    public static List<BR_BaseAction> ArtsIn(string book, List<string> elements, M_PData reader)
    {
        int grade = book switch { Thick => 1, Illustrated => 2, _ => 0 }, realm = Math.Max(1, ManageExplains.getBigJJ(reader.m_uJJ_Idx)) + 2;
        return ManageWuGong.GI().getRunAllWGList().FindAll(art => art.br_lv >= grade && elements.Contains($"{art.getWXType(0)}")
            && ManageExplains.GI().getExplainByName(art.m_sName) is { IsTooDeep: false } item && item.JJ_Idx <= realm);
    }
}

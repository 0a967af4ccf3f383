namespace Varnok;

/// <summary>Amounts by element: only those that are not zero, always in the order 金木水火土.</summary>
public sealed partial class VK_GenOneD
{
    /// <summary>Every value times the count.</summary>
    public Dictionary<BR_WXType, int> getDic() => Amounts(value => value * m_oNum);

    /// <summary>
    /// The values of one unit; with <paramref name="isSH"/> what is left of them after smelting (损耗 SunHao).
    /// </summary>
    public Dictionary<BR_WXType, int> getCostDic(bool isSH)
    {
        var kept = isSH ? VK_Gen.GI().getSH() : 1;
        return Amounts(value => isSH ? (int)(value * kept) : value);
    }

    /// <summary>金灵气+12 or 金灵气消耗 12, one line an element.</summary>
    public string getShowCostString(bool isAdd, bool isSH) => string.Join('\n', getCostDic(isSH).Select(cost =>
        $"{cost.Key}灵气{(cost.Value <= 0 ? "" : isAdd ? "+" : "消耗 ")}{cost.Value}"));

    /// <summary>The strongest element.</summary>
    public string getMaxCostString()
    {
        var (strongest, amount) = dic.MaxBy(element => element.Value);
        return amount > 0 ? $"{strongest}灵气 {amount}" : "";
    }

    /// <summary>What several counted entries need together (合并 HeBing).</summary>
    public static Dictionary<BR_WXType, int> getHeBing(Dictionary<string, VK_GenOneD> dic_go)
    {
        Dictionary<BR_WXType, int> sum = [];
        foreach (var entry in dic_go.Values) HeBingOne(sum, entry.getDic());
        return sum;
    }

    public static void HeBingOne(Dictionary<BR_WXType, int> dic, Dictionary<BR_WXType, int> o_dic)
    {
        foreach (var (element, amount) in o_dic) AddToOne(element, amount, dic);
    }

    public static void AddToOne(BR_WXType s, int num, Dictionary<BR_WXType, int> dic)
    {
        if (num != 0) dic[s] = dic.GetValueOrDefault(s) + num;
    }

    Dictionary<BR_WXType, int> Amounts(Func<int, int> of)
    {
        Dictionary<BR_WXType, int> amounts = new(5);
        foreach (var element in FiveElements.Each) AddToOne(element, of(this[element]), amounts);
        return amounts;
    }
}

namespace Varnok;

/// <summary>Amounts by element: only those that are not zero, always in the order 金木水火土.</summary>
public sealed partial class VK_GenOneD
{
    /// <summary>The values of one unit; with <paramref name="isSH"/> what is left of them after smelting (损耗 SunHao).</summary>
    public Dictionary<BR_WXType, int> getCostDic(bool isSH)
    {
        var kept = isSH ? VK_Gen.GI().getSH() : 1;
        return Amounts(value => isSH ? (int)(value * kept) : value);
    }

    /// <summary>金灵气+12 or 金灵气消耗 12, one line an element.</summary>
    public string getShowCostString(bool isAdd, bool isSH) => string.Join('\n', getCostDic(isSH).Select(cost =>
        $"{cost.Key}灵气{(cost.Value <= 0 ? "" : isAdd ? "+" : "消耗 ")}{cost.Value}"));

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

namespace Varnok;

/// <summary>What a person's hands make of an item, and what their spirit pool can pay.</summary>
public sealed partial class VK_Gen
{
    /// <summary>
    /// Scales an entry by a person's element aptitudes and, unless it is -1, by the aptitude for alchemy.
    /// </summary>
    public VK_GenOneD getD4WH(VK_GenOneD d, OrderedDictionary<string, int> wh, int vk_zz)
    {
        fixDic4WH(d, wh);
        if (vk_zz != -1) fixDic4VK_ZZ(d, vk_zz);
        return d;
    }

    public void fixDic4WH(VK_GenOneD d, OrderedDictionary<string, int> wh)
    {
        foreach (var (name, aptitude) in wh)
            if (FiveElements.Of(name) is { } element) d.setOneRate(element, AptitudeFactor(aptitude));
    }

    public void fixDic4VK_ZZ(VK_GenOneD d, int vk_zz) => d.setRate(AptitudeFactor(vk_zz));

    /// <summary>What smelting one unit adds to a person's pool; null for an item that has no entry.</summary>
    public VK_GenOneD? SmeltingYield(string item, M_PData person)
    {
        if (getD4Name(item) is not { } entry) return null;
        getD4WH(entry, person.m_oWH_D.m_oZZ_Dic, person.m_oLS.vk_zz);
        foreach (var element in FiveElements.Each) entry[element] = (int)(entry[element] * m_fShunHao);
        return entry;
    }

    /// <summary>What each element of a person's pool can give to one refinement.</summary>
    public Dictionary<BR_WXType, int> getWX_Dic(M_PData pd)
    {
        Dictionary<BR_WXType, int> effects = new(5);
        foreach (var (name, pool) in pd.m_oLC_D.m_oDic)
            if (FiveElements.Of(name) is { } element) effects[element] = pool.getEffectNum();
        return effects;
    }

    /// <summary>Chance, in a thousand, to refine one unit: the worst element decides.</summary>
    public int getRate(string n, M_PData pd)
    {
        if (!m_oData.name_data.TryGetValue(n, out var recipe) || recipe.getSum() == 0) return 0;
        float worst = 1;
        foreach (var element in FiveElements.Each)
            if (recipe[element] is not 0 and var cost) worst = Math.Min(worst, (float)PoolEffect(pd, element) / cost);
        return (int)MathF.Round(1000 * Math.Max(worst, 0), MidpointRounding.ToEven);
    }

    /// <summary>The elements of a recipe of which a person's pool holds nothing: "金木".</summary>
    public string Missing(VK_GenOneD recipe, M_PData pd)
    {
        var missing = "";
        foreach (var element in FiveElements.Each)
            if (recipe[element] != 0 && PoolEffect(pd, element) <= 0) missing += element.Name();
        return missing;
    }

    static int PoolEffect(M_PData person, BR_WXType element) =>
        person.m_oLC_D.m_oDic.TryGetValue(element.Name(), out var pool) ? pool.getEffectNum() : 0;

    /// <summary>60 is neutral; 50 and less, 72 and more make no further difference.</summary>
    float AptitudeFactor(int aptitude) => Math.Clamp(aptitude / 60f, 1 / m_fFixRate, m_fFixRate);
}

namespace Varnok;

/// <summary>
/// The goods value model: how much essence (灵气 LingQi) of the five elements each item holds. Smelting, refining, shops,
/// the pawnshop and the auction all live on these figures. Factors are single precision, and so are their products.
/// </summary>
public sealed partial class VK_Gen
{
    /// <summary>Share of the essence that smelting keeps (损耗 SunHao).</summary>
    public float m_fShunHao = 0.65f;
    /// <summary>An aptitude counts between 1/1.2 and 1.2.</summary>
    public float m_fFixRate = 1.2f;
    public float m_fSellRate = 0.6f;
    /// <summary>Pawn price (典当 DianDang) per point of essence.</summary>
    public float m_oDianDangRate = 0.2f;
    public float m_oPMH_MinRate = 1.2f;
    public float m_oPMH_MaxRate = 2.6f;
    /// <summary>Bases of art books, plants and ores.</summary>
    public int wg_base = 18, zw_base = 10, ks_base = 25;
    /// <summary>Each grade of an art is worth so many times the one below.</summary>
    public int br_lv_rate = 3;
    /// <summary>Goods of the general store: plants, then ores.</summary>
    public List<VK_GenOneD> list_sell = [];
    /// <summary>Art books that still wait for an auction.</summary>
    public List<VK_GenOneD> list_pmh = [];
    public VK_GenD m_oData = new();

    public static VK_Gen GI() => Session.Current.GoodsValues;

    /// <summary>
    /// A copy of an item's entry, or null. A count is kept on the copy; with <paramref name="isSH"/> it has lost what
    /// smelting takes.
    /// </summary>
    public VK_GenOneD? getD4Name(string s, int num = 0, bool isSH = false)
    {
        if (m_oData.name_data.GetValueOrDefault(s)?.Clone() is not { } copy) return null;
        copy.m_oNum = num;
        if (num != 0 && isSH) copy.setRate(m_fShunHao);
        return copy;
    }

    /// <summary>The entries of one item type, or null.</summary>
    public List<VK_GenOneD>? getListD(string type) => m_oData.type_name_data.GetValueOrDefault(type);

    /// <summary>
    /// The entries of a type and realm and, unless <paramref name="br_lv"/> is -1, of arts of that grade.
    /// </summary>
    public List<VK_GenOneD> getListD4JJ_Idx(string type, int idx, int br_lv) => (getListD(type) ?? []).FindAll(entry =>
        ManageExplains.GI().getExplainByName(entry.name)!.JJ_Idx == idx
        && (br_lv == -1 || ManageWuGong.GI().getBRByName(entry.name)?.br_lv == br_lv));

    public OrderedDictionary<string, VK_GenOneD> getGenDic() => m_oData.name_data;

    public List<VK_GenOneD> getSellList() => list_sell;

    public float getSH() => m_fShunHao;

    public float getSellRate() => m_fSellRate;

    public float getDianDangRate() => m_oDianDangRate;

    public float getRandPMH_Rate() =>
        m_oPMH_MinRate + (float)Manage.getRand().NextDouble() * (m_oPMH_MaxRate - m_oPMH_MinRate);

    /// <summary>What the pawnshop pays for one unit; nothing for an item without an entry.</summary>
    public int getSellLS(string s) =>
        m_oData.name_data.TryGetValue(s, out var entry) ? (int)(m_oDianDangRate * entry.getSum()) : 0;

    /// <summary>
    /// Three books for this year's auction, or null when fewer are left. What was offered once does not come back.
    /// </summary>
    public List<VK_GenOneD>? getListPMH()
    {
        if (list_pmh.Count < 3) return null;
        List<VK_GenOneD> offers = [];
        while (offers.Count < 3)
        {
            var drawn = Manage.Next(0, list_pmh.Count);
            offers.Add(list_pmh[drawn]);
            list_pmh.RemoveAt(drawn);
        }
        return offers;
    }
}

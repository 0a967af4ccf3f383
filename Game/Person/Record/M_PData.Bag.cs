namespace Varnok;

public sealed partial class M_PData
{
    const string Coins = "铜钱";

    /// <summary>Puts goods into the bag: some of an item, a piece handed in whole, or a newly forged piece.</summary>
    /// <param name="k">Name or bag key of the item.</param>
    /// <param name="v">How many.</param>
    /// <param name="lv">Level of a new stack.</param>
    /// <param name="gi">A piece that goes in as it is.</param>
    /// <param name="back">Learns which entry of the bag grew.</param>
    /// <param name="lq_d">Forge a new piece after this recipe.</param>
    /// <param name="lq_pd_n">Name of its smith.</param>
    /// <returns>How many there are now.</returns>
    public double addGoods4Bag(string k, double v, int lv = 1, GoodsInfoData? gi = null,
        AddGoods4BagBack? back = null, LianQiID? lq_d = null, string? lq_pd_n = null)
    {
        if (lq_d == null && gi == null && LianQi_Ma.GI().getDByName(k) != null) return AddForged(k, (int)v, back);
        if (lq_d != null) gi = Forge(lq_d, lq_pd_n ?? "");
        if (gi == null && k == Coins) return m_uTongQian += v;

        var entry = gi ?? Stack(k, lv);
        if (gi == null) entry.num = Whole(entry.num + v);
        else
        {
            m_dicGoodsNum[gi.gi_id ?? k] = gi;
            if (gi.IsForged) ManageExplains.GI().addExp4LianQi(gi);
        }
        if (back != null) back.gid = entry;
        ShowStones(k);
        return gi == null ? entry.num : 1;
    }

    /// <summary>
    /// Takes goods out of the bag; answers how many are left. What was worn and is gone is no longer worn.
    /// </summary>
    public double subGoods4Bags(string k, double v)
    {
        if (k == Coins) return m_uTongQian = Math.Max(m_uTongQian - v, 0);
        if (!m_dicGoodsNum.TryGetValue(k, out var entry)) return 0;
        entry.num = Math.Max(Whole(entry.num - v), 0);
        if (entry.num == 0)
        {
            m_dicGoodsNum.Remove(k);
            TakeOff(k);
        }
        ShowStones(k);
        return entry.num;
    }

    /// <summary>Fees and shares are paid in hundredths, which leave dust behind: 49.9999999999 stones are fifty.</summary>
    static double Whole(double number) => Math.Round(number, 6);

    /// <summary>The main screen shows the player's spirit stones.</summary>
    void ShowStones(string changed)
    {
        if (m_bIsPlayer && changed == "灵石") Session.Current.Screen.Refresh();
    }

    /// <summary>How many of an item the person has; coins count too.</summary>
    public double getGoodsNum(string d) => d == Coins ? m_uTongQian : getGoodNum(d);
    public double getGoodNum(string s) => m_dicGoodsNum.TryGetValue(s, out var entry) ? entry.num : 0;

    /// <summary>Spirit stones (灵石).</summary>
    public double getLS_Num() => getGoodNum("灵石");

    public OrderedDictionary<string, GoodsInfoData> getGoodsInfo() => m_dicGoodsNum;

    public int getBagNum() => m_dicGoodsNum.Count;

    const int MostInBag = 100;

    /// <summary>He carries too much to make anything, or to fetch something from his storage room.</summary>
    public bool IsBagFull => getBagNum() > MostInBag;

    /// <summary>Every stack of an item, the highest level first unless told otherwise.</summary>
    public List<GoodsInfoData> getGoodsList4Type(string typeN, bool isDsc = true)
    {
        var stacks = m_dicGoodsNum.Values.Where(entry => entry.baseN == typeN);
        return [.. isDsc ? stacks.OrderByDescending(entry => entry.lv) : stacks.OrderBy(entry => entry.lv)];
    }

    /// <summary>How many of an item he has, good ones and better ones: whoever brews well has only these.</summary>
    public double CountOf(string item) => getGoodsList4Type(item).Sum(stack => stack.num);

    GoodsInfoData Stack(string key, int lv)
    {
        if (m_dicGoodsNum.TryGetValue(key, out var entry)) return entry;
        entry = new GoodsInfoData { lv = lv, baseN = key.Split('+')[0] };
        m_dicGoodsNum.Add(key, entry);
        return entry;
    }

    /// <summary>
    /// Gear that is only named, as rewards do, comes forged like any other: piece by piece, with affixes of its own. Whoever gets it
    /// hasn't made it.
    /// </summary>
    double AddForged(string recipe, int pieces, AddGoods4BagBack? back)
    {
        for (var i = 0; i < pieces; i++) addGoods4Bag(recipe, 1, back: back, lq_d: LianQi_Ma.GI().NewIdentity(recipe), lq_pd_n: "没有留名");
        return pieces;
    }

    static GoodsInfoData Forge(LianQiID recipe, string smith)
    {
        var piece = new GoodsInfoData();
        LianQi_Ma.GI().LQ(piece, recipe, 70);
        piece.LQ_N = smith;
        piece.NaiJiu = 500;
        return piece;
    }

    public double getTongQian() => m_uTongQian;
    public void setTongQian(double v) => m_uTongQian = v;

    /// <summary>Sets the coins, also in the save's own list.</summary>
    public void saveTongQian(double v)
    {
        m_uTongQian = v;
        if (ManageSave.GI().HasGame) ManageSave.GI().SaveTongQian(getName(), v); // somebody made anew from the save is not the one who is asked next time
    }

    public double getXDL() => m_uXingDongLi;
    public void setXDL(double v) => m_uXingDongLi = v;
    public int getXingDongLi() => (int)m_uXingDongLi;
    public void setXingDongLi(int v) => m_uXingDongLi = v;

    /// <summary>Spends an action point; refuses when none is left.</summary>
    public bool subXingDongLi()
    {
        if (m_uXingDongLi <= 0) return false;
        m_uXingDongLi--;
        return true;
    }
}

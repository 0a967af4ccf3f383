namespace Varnok;

/// <summary>
/// The market where spar (晶石) is spent. The more of it people have, the dearer everything is; the fewer are left of a good,
/// the dearer is each.
/// </summary>
public sealed class ManageMarket
{
    const float SellersShare = 0.9f;
    const int SparForAFavour = 5, SmallBasket = 2, BigBasket = 4, WorthOfARank = 1000;

    /// <summary>Spar in all purses, as it was last counted.</summary>
    int m_uAllSpar;

    public static ManageMarket GI() => Session.Current.SparMarket;

    static MarketSD Kept => ManageSave.GI().getSaveData().m_oMarket ??= new();

    /// <summary>The price list.</summary>
    public OrderedDictionary<string, goodsMarketData> m_dicGMD { get; } = [];

    /// <summary>People's purses are as the save left them.</summary>
    public void DayStart()
    {
        foreach (var person in ManageTime.People())
            if (Kept.Purses.TryGetValue(person.getName(), out int spar)) person.Spar = spar;
        Count();
    }

    public void dayEnd()
    {
        foreach (var person in ManageTime.People()) Kept.Purses[person.getName()] = person.Spar;
        Count();
    }

    void Count()
    {
        m_uAllSpar = ManagePerson.GI().getRunningPD().Values.Sum(person => person.Spar);
        updateGoodsWorth();
    }

    void updateGoodsWorth()
    {
        m_dicGMD.Clear();
        float spar = m_uAllSpar / KV.GI().uMarketRate, all = ManageGoods.GI().getSumWorth();
        foreach (var goods in ManageGoods.GI().getDicGoods4Name())
            m_dicGMD.Add(goods.name,
                new(goods.name, Kept.Stock.GetValueOrDefault(goods.name, goods.marketInitNum), (int)(goods.getWorthWeight() * spar / all), goods.marketInitNum));
    }

    /// <summary>Somebody buys, if there is enough of it and he can pay. Pieces of one purchase cost the same.</summary>
    public bool buyGoods(string name, int num, M_PData buyer)
    {
        if (num < 1 || !m_dicGMD.TryGetValue(name, out var offer) || num > offer.num || (long)num * offer.unitPrice > buyer.Spar) return false;
        Kept.Stock[name] = offer.num - num;
        buyer.AddSpar(-num * offer.unitPrice);
        buyer.addGoods4Bag(name, num);
        updateGoodsWorth();
        return true;
    }

    /// <summary>Somebody sells what he has; gives the spar that he was paid.</summary>
    public int sellGoods(string name, int num, M_PData seller)
    {
        if (num < 1 || !m_dicGMD.TryGetValue(name, out var wanted) || seller.getGoodNum(name) < num) return 0;
        int paid = getSellUnitPrice(name, num) * num;
        Kept.Stock[name] = wanted.num + num;
        seller.AddSpar(paid);
        seller.subGoods4Bags(name, num);
        updateGoodsWorth();
        return paid;
    }

    /// <summary>
    /// What one piece brings when so many are sold. Shelves that somebody has emptied don't count as empty: he would sell the
    /// first piece back for the price of all.
    /// </summary>
    public int getSellUnitPrice(string name, int addNum) =>
        m_dicGMD.TryGetValue(name, out var wanted) ? (int)(wanted.sumPrice / Math.Max(wanted.num + addNum, wanted.usual) * SellersShare) : 0;

    /// <summary>What a gain counts for.</summary>
    public static WorthData getWorth4AnyThing(goodsEnum key, int value) => key switch
    {
        goodsEnum.境界 => new(value, 0),
        goodsEnum.晶石 => new(0, value),
        goodsEnum.地区排名 => new(0, WorthOfARank),
        _ => default,
    };

    /// <summary>The basket that neighbours leave at the door of whoever did them a favour.</summary>
    public static ActionData getRankReward4JiaZu(M_PData person) =>
        new(goodsEnum.晶石, FavoursPaid(person) * SparForAFavour, ADFromType.家族);

    /// <summary>A basket holds only so much, now more and now less; what the neighbours owe beyond it comes on other evenings.</summary>
    public static int FavoursPaid(M_PData person) => Math.Min(person.m_uJiaZu, person.m_uJiaZu % 3 == 0 ? SmallBasket : BigBasket);
}

/// <summary>One good on the market.</summary>
/// <param name="name">What it is.</param>
/// <param name="num">How many are left.</param>
/// <param name="sumPrice">Spar for all of them.</param>
/// <param name="usual">How many there were on the first day.</param>
public sealed record goodsMarketData(string name, int num, int sumPrice, int usual)
{
    /// <summary>
    /// Spar for one. Shelves that somebody has filled make nothing cheaper than usual: he would buy all of it back and sell it again
    /// piece by piece.
    /// </summary>
    public int unitPrice => num == 0 ? 0 : Math.Max(1, sumPrice / Math.Min(num, usual));
}

/// <summary>What the save keeps of the market: how many are left of what the player has dealt in, and who has how much spar.</summary>
public sealed class MarketSD
{
    public Dictionary<string, int> Stock = [];
    public Dictionary<string, int> Purses = [];
}

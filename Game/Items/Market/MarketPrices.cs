namespace Varnok;

/// <summary>What things cost at a market, and what it pays for the player's own.</summary>
public static class MarketPrices
{
    /// <summary>No market pays more spirit stones for one thing.</summary>
    const double MostStones = 20;

    /// <summary>In the common world above nobody grows rich by selling.</summary>
    const int MostCopperAbove = 10_000, MostStonesAbove = 1;

    /// <summary>
    /// The counters of the shared world: the answer that leads to each, who stands behind it, and what he takes. Nobody else deals there,
    /// whatever a game offers.
    /// </summary>
    public static readonly IReadOnlyList<(string Answer, string Seller, MarketTypeE Market)> Counters =
    [
        ("买丹药", "青龙-丹药 Lv.1", MarketTypeE.Normal),
        ("买装备", "青龙-装备 Lv.1", MarketTypeE.Normal),
        ("买功法", "青龙-功法 Lv.1", MarketTypeE.Normal),
        ("买材料", "青龙-材料 Lv.1", MarketTypeE.LingShi),
        ("买材料", "炼丹童子", MarketTypeE.LingShi),
        ("fs_买功法", "三界商人", MarketTypeE.LingShi),
        ("fs_买图纸", "三界商人2", MarketTypeE.LingShi),
        ("fs_买丹药", "三界商人3", MarketTypeE.LingShi),
        ("fs_仙玉商城", "神秘商人", MarketTypeE.XianYu),
        ("fs_仙玉商城2", "神秘商人2", MarketTypeE.XianYu),
    ];

    const double GearShare = 0.15f, PillShare = 0.05;
    const string Ore = "材料";

    public static string Currency(MarketTypeE market) => market switch
    {
        MarketTypeE.Rank => "积分",
        MarketTypeE.LingShi => "灵石",
        MarketTypeE.XianYu => "仙玉",
        _ => "铜钱",
    };

    /// <summary>What a seller asks for one.</summary>
    /// <param name="offer">The goods.</param>
    /// <param name="market">Decides the currency.</param>
    /// <param name="jadeRate">Some goods grow cheaper as jade grows dearer.</param>
    public static double Asked(explainsData offer, MarketTypeE market, double jadeRate = 1) => market switch
    {
        MarketTypeE.Rank => offer.buyScore,
        MarketTypeE.LingShi => offer.buyLS,
        MarketTypeE.XianYu => offer.isEconomyEffect ? Math.Truncate(offer.buyXY / jadeRate) : offer.buyXY,
        _ => offer.buyMoney,
    };

    /// <summary>What one of the player's things is worth here.</summary>
    public static double Paid(explainsData item, int lv, MarketTypeE market)
    {
        var isAbove = KV.isAbove && ManageSave.getSDE() == SaveDataE.YueKa_Son;
        return market switch
        {
            MarketTypeE.Rank or MarketTypeE.XianYu => 0, // nobody gives jade for anything
            MarketTypeE.LingShi => Math.Min(isAbove ? MostStonesAbove : MostStones, Stones(item, lv)),
            MarketTypeE.Normal when isAbove && item.ZhongZhi => 0, // a single bed would buy the whole street
            MarketTypeE.Normal when isAbove => Math.Min(MostCopperAbove, item.buyMoney / 2),
            MarketTypeE.Normal when Manage.IsStory && item.type == Ore => item.buyMoney, // nobody sells it; a quick hand in the mine earns a day's wages
            _ => item.buyMoney / 2,
        };
    }

    static double Stones(explainsData item, int lv) => item switch
    {
        { type: "丹药" } => ManageExplains.GI().getLS_Num(item) * PillShare * (1 + (lv - 1) * 0.1f),
        { IsGear: true } => ManageExplains.GI().getLS_Num(item) * lv * GearShare,
        { IsBook: true } => item.JJ_Idx,
        _ => item.buyLS * GearShare,
    };

    /// <summary>A price with its currency. Where money is counted in silver, so is this.</summary>
    public static string Told(double price, MarketTypeE market) =>
        market == MarketTypeE.Normal ? VerUI_Ma.GI().Exactly((int)price) : Show(price) + Currency(market);

    /// <summary>3, and 2.5 or 0.15 where it isn't whole.</summary>
    public static string Show(double price) => G_Fun.ToldExactly(price);
}

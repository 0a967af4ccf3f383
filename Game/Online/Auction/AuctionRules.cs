namespace Varnok;

/// <summary>What the auction house takes, and what it costs. Both sides ask the same rules.</summary>
public static class AuctionRules
{
    public const int MostWatched = 20, HighestPrice = 9_999_999;
    /// <summary>In percent: what the house keeps, and the least raise.</summary>
    public const int Fee = 5, QuickFee = 12;
    const int Raise = 5;

    public const string Worn = "请先卸下装备。";

    /// <summary>The hours of quick trade at weekends.</summary>
    public const int Opens = 10, Closes = 22;

    /// <summary>
    /// Materials are used up, not traded; what belongs to a task or a tale stays with whoever has it.
    /// </summary>
    static readonly string[] refused = ["材料", "任务", "剧情", "灵石", ""];

    /// <summary>May it be put up? It has to know its bag key.</summary>
    public static bool IsTraded(GoodsInfoData goods) => goods.num >= 1 && !refused.Contains(goods.CatalogueType);

    /// <summary>Herbs and ores are what sects send people for.</summary>
    public static bool IsWantedBySects(GoodsInfoData goods) => goods.CatalogueType is "植物" or "矿石";

    /// <summary>The part that the house keeps. Nobody breaks a stone.</summary>
    public static int FeeOf(int stones, bool isQuick) => (int)((((long)stones * (isQuick ? QuickFee : Fee)) + 50) / 100);

    /// <summary>Which goods may go quickly, and when.</summary>
    public static bool IsQuick(GoodsInfoData goods, DateTime now) =>
        IsWantedBySects(goods) && now is { DayOfWeek: DayOfWeek.Saturday or DayOfWeek.Sunday, Hour: >= Opens and < Closes };

    /// <summary>The least that somebody has to bid next.</summary>
    public static int NextBid(int highest, bool hasBids) =>
        hasBids ? highest + Math.Max(1, (int)(((long)highest * Raise + 99) / 100)) : highest;

    public static string TooLittle(int least) => $"至少要出{least}灵石。";
}

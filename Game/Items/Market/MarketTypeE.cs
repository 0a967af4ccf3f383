namespace Varnok;

/// <summary>What a market deals in. Saves and servers know the numbers.</summary>
public enum MarketTypeE
{
    /// <summary>Goods for copper (铜钱).</summary>
    Normal = 0,
    /// <summary>Goods for the day's score (积分).</summary>
    Rank = 1,
    /// <summary>The player gives somebody an art (功法 GongFa).</summary>
    GiveGongFa = 2,
    /// <summary>Goods for spirit stones (灵石).</summary>
    LingShi = 4,
    /// <summary>The player gives somebody gear (装备 ZhuangBei).</summary>
    GiveZhuangBei = 5,
    /// <summary>Goods for jade (仙玉).</summary>
    XianYu = 6,
}

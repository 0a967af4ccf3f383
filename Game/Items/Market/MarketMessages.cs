namespace Varnok;

/// <summary>What markets ask. In the story a seller deals by himself.</summary>
public static class MarketMessages
{
    public static readonly Request<WS_FreeBuyGoods4GameC, WS_FreeBuyGoods4GameRC> Deal = new(WS_Enum.WS_FreeBuyGoods4Game)
    {
        Here = wish => Trade.Settle(ManagePerson.GI().m_oPlayerPD, wish),
    };

    /// <summary>What the player's day was worth.</summary>
    public static readonly Request<WS_DR_GetShopScoreRC> Score = new(WS_Enum.WS_DR_GetShopScore);

    /// <summary>How dear jade is today.</summary>
    public static readonly Request<WS_EC_GetXY_RateRC> JadeRate = new(WS_Enum.WS_EC_GetXY_Rate);

    /// <summary>What a changing shop has today.</summary>
    public static readonly Request<WS_FreeFS_GetRandShopC, WS_FreeFS_GetRandShopRC> TodaysGoods = new(WS_Enum.WS_FreeFS_GetRandShop);

    /// <summary>Something of its goods is gone, or nearly.</summary>
    public static readonly Push<WS_FreeFlushRandShopRC> OfferChanged =
        new(WS_Enum.WS_FreeFlushRandShop, told => MarketWin.GI()?.FlushRandC(told.n, told.e_d));
}

public sealed class WS_EC_GetXY_RateRC : WS_NormalRC
{
    public double xy_rate = 1;
}

public sealed class WS_FreeFlushRandShopRC
{
    public string n = "";
    /// <summary>The offer as it is now.</summary>
    public explainsData e_d = new();
}

public sealed class WS_FreeFS_GetRandShopC
{
    /// <summary>"灵玉" for the rare things, nothing for pieces of arts.</summary>
    public string type = "";
}

public sealed class WS_FreeFS_GetRandShopRC : WS_NormalRC
{
    public string type = "";
    public OrderedDictionary<string, explainsData> dic = [];
}

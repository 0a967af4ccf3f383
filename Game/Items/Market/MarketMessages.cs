namespace Varnok;

/// <summary>What markets ask. In the story a seller deals by himself.</summary>
public static class MarketMessages
{
    public static readonly Request<WS_FreeBuyGoods4GameC, WS_FreeBuyGoods4GameRC> Deal = new(WS_Enum.WS_FreeBuyGoods4Game)
    {
        Here = wish => Trade.Settle(ManagePerson.GI().m_oPlayerPD, wish),
    };

    /// <summary>Buys one thing for jade (仙玉), which only an account above holds.</summary>
    public static readonly Request<WS_Buy4AppStoreC, WS_Buy4AppStoreRC> BuyWithJade = new(WS_Enum.WS_Buy4AppStore);
}

/// <summary>The thing to buy for jade.</summary>
public sealed class WS_Buy4AppStoreC
{
    public string n = "";
}

public sealed class WS_Buy4AppStoreRC : WS_NormalRC
{
    /// <summary>The jade that is left.</summary>
    public int xy;
}

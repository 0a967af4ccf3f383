namespace Varnok;

/// <summary>A deal that the player wants: to buy, to sell or to give something away.</summary>
public class WS_FreeBuyGoods4GameC : GameQuestion
{
    /// <summary>The goods, or the bag key of the player's own.</summary>
    public string name = "";
    /// <summary>The seller, or who gets the present.</summary>
    public string tagN = "";
    public int lv = 1;
    public int num = 1;
    /// <summary>How much jade one costs, as the buyer was told. If it has gone up since, he hears it before he pays.</summary>
    public int jade;
    public SWBPOneClickType e;
    public MarketTypeE m_oType;
    /// <summary>The changing shop it lies in; empty for a usual seller.</summary>
    public string isRandType = "";
}

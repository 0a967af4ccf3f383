namespace Varnok;

/// <summary>How a deal went.</summary>
public sealed class WS_FreeBuyGoods4GameRC
{
    public bool isSuc;
    /// <summary>What to tell the player.</summary>
    public string tag = "";
    public SWBPOneClickType e;
    public MarketTypeE m_oType;
    public int num;
    public string name = "", tagN = "";
}

namespace Varnok;

/// <summary>What a server tells about goods.</summary>
public static class GoodsMessages
{
    /// <summary>The player's bag has changed.</summary>
    public static readonly Push<WS_FreeFlushGoods4GameRC> BagChanged = new(WS_Enum.WS_FreeFlushGoods4Game, ManageWS4Normal.WS_FreeFlushGoods4Game);
}

/// <summary>Tells that goods came into a bag or left it.</summary>
public sealed class WS_FreeFlushGoods4GameRC
{
    /// <summary>Bag key.</summary>
    public string name = "";
    /// <summary>Count after the change.</summary>
    public double now;
    public double sub;
    public double add;
    public int lv;
    /// <summary>Show it to the player.</summary>
    public bool isShowC;
    /// <summary>The bag has changed already.</summary>
    public bool isUnAddSub;
    /// <summary>Catalogue name.</summary>
    public string baseN = "";
    /// <summary>JSON of a forged instance that was gained.</summary>
    public string? gid;
}

namespace Varnok;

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

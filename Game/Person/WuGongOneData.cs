namespace Varnok;

/// <summary>A level that a martial art can have (武功 WuGong).</summary>
public sealed class WuGongOneData
{
    /// <summary>The level number.</summary>
    public string id = "";
    public string name = "";
    /// <summary>Colour code.</summary>
    public string color = "";
    /// <summary>Experience that leads to the next level.</summary>
    public int needExp;
}

namespace Varnok;

/// <summary>One line of a result, cost or failure: so much of this for one of the two persons.</summary>
public sealed class VK_DoAction_R
{
    public string name = "";
    public double num;
    /// <summary>For the initiator instead of the receiver.</summary>
    public bool isFrom;
    /// <summary>An event recorded by this line is forgotten at the next year end.</summary>
    public bool isPassDel;
    /// <summary>Left out of the texts.</summary>
    public bool isUnShow;
    /// <summary>Told in place of the count when nothing changes: 已满.</summary>
    public string? unchanged;
    /// <summary>With whom a friendship changes, where the text before it doesn't say so.</summary>
    public string? with;

    public GoodsInfoData toGID() => new() { baseN = name, num = num };
}

namespace Varnok;

/// <summary>What lies on the shared world's map besides villages, by position key.</summary>
public sealed class FreeSpecialRes
{
    public OrderedDictionary<string, FreeSpecialResOne> dic = [];
    public int FlushT;
}

/// <summary>One special resource: where it lies, what it yields (AddKey) and how much.</summary>
public sealed class FreeSpecialResOne
{
    public int x, y, jj;
    public string name = "", wh = "", AddKey = "";
    public double num, initNum;

    /// <summary>It brings coins, and no stones.</summary>
    internal bool IsMoney => AddKey == "铜钱";
}

namespace Varnok;

/// <summary>One offer of the auction (拍卖 PaiMai).</summary>
public sealed class VK_PaiMaiC(string n, int num, int sellNum)
{
    public string name = n;
    /// <summary>Items left.</summary>
    public int num = num;
    /// <summary>Price of one item in spirit stones.</summary>
    public int sellNum = sellNum;
}

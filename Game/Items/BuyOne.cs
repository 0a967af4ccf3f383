namespace Varnok;

/// <summary>Goods of one kind that were bought.</summary>
public sealed class BuyOne
{
    public string name = "";
    public int num;
    /// <summary>Pieces bought in all.</summary>
    public int max_num;
}

namespace Varnok;

/// <summary>Receives the bag entry that an addition created or increased.</summary>
public sealed class AddGoods4BagBack
{
    public GoodsInfoData? gid;
}

namespace Varnok;

public sealed partial class BagManage
{
    /// <summary>
    /// The one order of every list of goods: what the player wears, then type by type, each from the lowest grade up.
    /// Equal things keep their order, so the bag never shuffles under the player's finger.
    /// </summary>
    public static void SortList(List<GoodsInfoData> list)
    {
        GoodsInfoData[] sorted = [.. list.OrderByDescending(goods => goods.isInBag())
            .ThenBy(goods => goods.CatalogueType, StringComparer.Ordinal).ThenBy(goods => goods.isInBag() ? 0 : goods.Grade)];
        list.Clear();
        list.AddRange(sorted);
    }
}

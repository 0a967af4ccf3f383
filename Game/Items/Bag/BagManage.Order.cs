namespace Varnok;

public sealed partial class BagManage
{
    /// <summary>
    /// The one order of every list of goods: what the player wears, then type by type, those first of which he wears something, each
    /// from the lowest grade up. Equal things keep their order, so the bag never shuffles under the player's finger.
    /// </summary>
    public static void SortList(List<GoodsInfoData> list)
    {
        var worn = list.Where(goods => goods.isInBag()).Select(goods => goods.CatalogueType).ToHashSet();
        GoodsInfoData[] sorted = [.. list.OrderByDescending(goods => goods.isInBag()).ThenByDescending(goods => worn.Contains(goods.CatalogueType))
            .ThenBy(goods => goods.CatalogueType, StringComparer.Ordinal).ThenBy(goods => goods.Grade)];
        list.Clear();
        list.AddRange(sorted);
    }
}

namespace Varnok;

/// <summary>The bag (背包): what the player owns, by kind, in the one order that every list of goods uses.</summary>
public sealed partial class BagManage
{
    /// <summary>The shared order: what the player wears first, then type by type, each from the lowest grade up.</summary>
    public static void SortList(List<GoodsInfoData> list)
    {
        // Both sorts keep equal things in their order, so the bag never shuffles under the player's finger.
        var byType = list.Order(Comparer<GoodsInfoData>.Create(GoodsInfoData.GoodsInfoDataSort4Type)).ToList();
        var worn = byType.TakeWhile(goods => goods.isInBag()).ToList();
        var groups = byType.GroupBy(goods => goods.CatalogueType).ToList();
        list.Clear();
        list.AddRange(groups.SelectMany(group => group.Where(worn.Contains)));
        list.AddRange(groups.SelectMany(group => group.Where(goods => !worn.Contains(goods)).OrderBy(goods => goods.Grade)));
    }
}

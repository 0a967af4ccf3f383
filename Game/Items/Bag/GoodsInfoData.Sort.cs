namespace Varnok;

/// <summary>Orders of bag entries. Things that are equal in an order keep the one they had.</summary>
public sealed partial class GoodsInfoData
{
    /// <summary>Highest level first.</summary>
    public static int GID_Sort(GoodsInfoData a, GoodsInfoData b) => b.lv.CompareTo(a.lv);

    /// <summary>Lowest level first.</summary>
    public static int GID_AscSort(GoodsInfoData a, GoodsInfoData b) => a.lv.CompareTo(b.lv);

    /// <summary>Lowest grade first.</summary>
    public static int SortGID(GoodsInfoData g, GoodsInfoData o_g) => g.Grade.CompareTo(o_g.Grade);

    /// <summary>What the player wears first, then by type.</summary>
    public static int GoodsInfoDataSort4Type(GoodsInfoData g, GoodsInfoData o_g) =>
        WornFirst(g, o_g) is not 0 and var worn ? worn : string.CompareOrdinal(g.CatalogueType, o_g.CatalogueType);

    /// <summary>What the player wears first, then by name.</summary>
    public static int GoodsInfoDataSort(GoodsInfoData g, GoodsInfoData o_g) =>
        WornFirst(g, o_g) is not 0 and var worn ? worn : string.CompareOrdinal(g.Name, o_g.Name);

    internal int Grade => Row?.JJ_Idx ?? 0;

    internal string CatalogueType => Row?.type ?? "";

    explainsData? Row => ManageExplains.GI().getExplainByName(GetN(Name));

    static int WornFirst(GoodsInfoData a, GoodsInfoData b) => b.isInBag().CompareTo(a.isInBag());

    /// <summary>Is it this very thing that the player wears?</summary>
    public bool isInBag()
    {
        if (ManagePerson.GI().m_oPlayerPD is not { } player) return false;
        foreach (var slot in player.m_dicPDED.Values)
            if (slot.lsName is { } key && player.m_dicGoodsNum.TryGetValue(key, out var worn) && ReferenceEquals(worn, this)) return true;
        return false;
    }
}

namespace Varnok;

/// <summary>What lists of goods are ordered by.</summary>
public sealed partial class GoodsInfoData
{
    internal int Grade => Row?.JJ_Idx ?? 0;

    internal string CatalogueType => Row?.type ?? "";

    explainsData? Row => ManageExplains.GI().getExplainByName(GetN(Name));

    /// <summary>Is it this very thing that the player wears?</summary>
    public bool isInBag()
    {
        if (ManagePerson.GI().m_oPlayerPD is not { } player) return false;
        foreach (var slot in player.m_dicPDED.Values)
            if (slot.lsName is { } key && player.m_dicGoodsNum.TryGetValue(key, out var worn) && ReferenceEquals(worn, this)) return true;
        return false;
    }
}

namespace Varnok;

/// <summary>What a person wears in one equipment slot.</summary>
public sealed partial class PDEquipData
{
    /// <summary>Bag key of the worn item.</summary>
    public string? lsName;
    /// <summary>An instance given directly; it wins over the bag.</summary>
    public GoodsInfoData? m_oGid;

    public PDEquipData() { }

    public PDEquipData(string _n) => lsName = _n;

    public void setGID(GoodsInfoData g) => m_oGid = g;
}

namespace Varnok;

public sealed partial class PDEquipData
{
    /// <summary>The worn item. A slot whose item has left the bag counts as empty.</summary>
    public GoodsInfoData? getGID(M_PData pd) =>
        m_oGid ?? (lsName is { } key ? pd.m_dicGoodsNum.GetValueOrDefault(key) : null);

    public explainsData? toED(M_PData pd) => getGID(pd)?.toED(lsName);
}

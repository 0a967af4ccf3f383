namespace Varnok;

/// <summary>What internal arts add to a fighter (内功属性 NeiGong ShuXing).</summary>
public sealed class NG_ShuXingDataList
{
    public OrderedDictionary<string, BattleRoleData> data = [];
    /// <summary>What each level adds, by the art's whole id: the rows whose key has a fraction.</summary>
    public Dictionary<string, BattleRoleData> data_lv = [];
}

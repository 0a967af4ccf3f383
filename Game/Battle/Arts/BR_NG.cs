using Newtonsoft.Json;

namespace Varnok;

/// <summary>An inner art (内功 NeiGong): strengthens its owner and turns damage into lost MP.</summary>
public sealed partial class BR_NG : BR_BaseAction
{
    /// <summary>What it adds at level 1, with each level in battle, and with all of those together.</summary>
    [JsonIgnore] public BattleRoleData? m_oAddBRD, m_oAddPerLVBRD, m_oAddSumLVBRD;
    /// <summary>The main inner art of its owner.</summary>
    [JsonIgnore] public bool m_bIsZhuNG;
    /// <summary>Its level in battle, 0 to 9.</summary>
    [JsonIgnore] public int m_uBattleRunLV;
}

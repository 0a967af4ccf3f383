namespace Varnok;

/// <summary>Titles that a person holds for a time (称号 ChengHao).</summary>
public sealed class PD_ChengHao_D
{
    /// <summary>The title shown beside the name; empty for none.</summary>
    public string m_sNow = "";
    public OrderedDictionary<string, PD_ChengHao_OneD> m_oDic = [];
}

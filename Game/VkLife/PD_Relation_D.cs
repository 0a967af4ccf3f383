namespace Varnok;

/// <summary>Whom a person knows, and how well.</summary>
public sealed partial class PD_Relation_D
{
    /// <summary>One entry for everybody known, by name.</summary>
    public OrderedDictionary<string, PD_Relation_OneD> dic = [];
    /// <summary>Name of the suitor; empty for none.</summary>
    public string m_sZhuiQiu = "";
}

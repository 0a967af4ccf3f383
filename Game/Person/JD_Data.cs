namespace Varnok;

/// <summary>Attribute points of a person (加点 JiaDian).</summary>
public sealed class JD_Data
{
    /// <summary>Attribute to the points spent on it.</summary>
    public OrderedDictionary<string, int> m_oDicJD = [];
    /// <summary>Points granted so far.</summary>
    public int m_uPJ_Num;

    public JD_Data Clone() => (JD_Data)MemberwiseClone();
}

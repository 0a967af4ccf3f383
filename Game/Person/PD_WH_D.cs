namespace Varnok;

/// <summary>Five elements of a person (五行 WuXing).</summary>
public sealed class PD_WH_D
{
    /// <summary>Points by element.</summary>
    public OrderedDictionary<string, int> m_oDic = [];
    /// <summary>Aptitude by element.</summary>
    public OrderedDictionary<string, int> m_oZZ_Dic = [];
    /// <summary>Experience not yet turned into points.</summary>
    public int m_oExp;

    /// <summary>A copy that shares both maps.</summary>
    public PD_WH_D Clone() => (PD_WH_D)MemberwiseClone();
}

namespace Varnok;

/// <summary>Alignment table (立场 LiChang): names the side that somebody is on.</summary>
public sealed class LiChangData
{
    /// <summary>The row for whatever no band holds.</summary>
    public const string Usual = "1";

    public LiChangDataD m_oData = new();

    public static LiChangData GI() => Session.Current.Alignments;

    public void Init()
    {
        m_oData = Manage.getTable<LiChangDataD>("General/config_LiChang.json");
        foreach (var band in m_oData.data.Values) m_oData.name_data.Add(band.name, band);
    }

    public OrderedDictionary<string, LiChangDataOneD> getDic() => m_oData.data;

    /// <summary>The band of an alignment.</summary>
    public LiChangDataOneD getDByNum(int num)
    {
        foreach (var (_, band) in m_oData.data)
            if (band.from <= num && num <= band.to) return band;
        return m_oData.data[Usual];
    }
}

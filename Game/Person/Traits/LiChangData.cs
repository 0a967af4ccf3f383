namespace Varnok;

/// <summary>Alignment table (立场 LiChang): names the side that somebody is on.</summary>
public sealed class LiChangData
{
    public LiChangDataD m_oData = new();

    public static LiChangData GI() => Session.Current.Alignments;

    public void Init()
    {
        m_oData = Manage.getTable<LiChangDataD>("General/config_LiChang.json");
        foreach (var band in m_oData.data.Values) m_oData.name_data.Add(band.name, band);
    }

    public OrderedDictionary<string, LiChangDataOneD> getDic() => m_oData.data;

    /// <summary>The band of an alignment; row "1" for one that no band holds.</summary>
    public LiChangDataOneD getDByNum(int num)
    {
        foreach (var (_, band) in m_oData.data)
            if (band.from <= num && num <= band.to) return band;
        return m_oData.data["1"];
    }
}

namespace Varnok;

/// <summary>Reads the cities: of the story from their table, of the shared world from what its server tells.</summary>
public sealed class ExploreCityDManage
{
    public ExploreCityPosD m_oData { get; private set; } = new();

    public ExploreCityPosD loadData(string fileName)
    {
        m_oData = Manage.getTable<ExploreCityPosD>(fileName);
        foreach (var city in m_oData.data.Values) m_oData.PosData.Add(city.getPosS(), city);
        return m_oData;
    }

    /// <summary>Cities of nobody are defended by locals, and one's own base camp can be entered.</summary>
    public ExploreCityPosD loadString(string text)
    {
        m_oData = G_Fun.getObFromJosn<ExploreCityPosD>(text) ?? new();
        foreach (var city in m_oData.PosData.Values.Where(city => city.getApperatain() == null)) city.BelongToNobody();
        if (ManageSave.GI().getSLD_ByName(ShiLiMa.OwnFaction)?.BaseCampPosS is { } camp && m_oData.PosData.GetValueOrDefault(camp) is { } home)
            home.ToPart = MapPart.OtherRealm;
        return m_oData;
    }
}

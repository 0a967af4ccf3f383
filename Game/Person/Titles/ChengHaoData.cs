namespace Varnok;

/// <summary>Title table (称号 ChengHao), with one title more for every place of a contest season.</summary>
public sealed class ChengHaoData
{
    public ChengHaoD m_oData = new();

    public static ChengHaoData GI() => Session.Current.Titles;

    public void Init()
    {
        m_oData = Manage.getTable<ChengHaoD>("General/config_chenghao.json");
        foreach (var title in m_oData.data.Values) m_oData.name_data.Add(title.name, title);
        foreach (var season in TotalRank.GI().getD().Values) AddSeason(season.name, season.idx, season.end_idx);
    }

    /// <summary>Adds the titles of a season's places from the second on; the table itself names the first.</summary>
    void AddSeason(string season, int idx, int end_idx)
    {
        for (var place = 2; place <= end_idx; place++)
        {
            var name = $"{season}No.{place}";
            m_oData.name_data.Add(name, new ChengHaoOne
            {
                name = name,
                explain = $"在虚空之巅【{season}】分组中获得第{place}名可获得【{name}】 称号。",
                get_k = ["跨服战"],
                get_v = [$"{idx}-{place}"],
                keep_day = 7,
            });
        }
    }

    public ChengHaoOne? getD(string name) => m_oData.name_data.GetValueOrDefault(name);

    public ChengHaoOne? getD4KV(string k, string v)
    {
        foreach (var (_, title) in m_oData.name_data)
            if (title.isIn(k, v)) return title;
        return null;
    }
}

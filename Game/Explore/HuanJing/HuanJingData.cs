using Newtonsoft.Json;

namespace Varnok;

/// <summary>The trials of the illusion realm, by the part of the map on which each of them lies.</summary>
public sealed class HuanJingData
{
    public HuanJingDataList m_oData { get; private set; } = new();

    public void Init()
    {
        m_oData = Manage.getTable<HuanJingDataList>("2/config_huanjing.json");
        foreach (var trial in m_oData.data.Values) m_oData.p_data.Add(trial.part, trial);
    }

    public HuanJingOneData? getD(int part) => m_oData.p_data.GetValueOrDefault(part);

    public sealed class HuanJingDataList
    {
        public OrderedDictionary<string, HuanJingOneData> data = [];
        [JsonIgnore] public Dictionary<int, HuanJingOneData> p_data = [];
    }
}

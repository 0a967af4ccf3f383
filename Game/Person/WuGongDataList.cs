using Newtonsoft.Json;

namespace Varnok;

/// <summary>The art-level table with its index.</summary>
public sealed class WuGongDataList
{
    public OrderedDictionary<string, WuGongOneData> data = [];
    [JsonIgnore] public Dictionary<int, WuGongOneData> lv_data = [];
}

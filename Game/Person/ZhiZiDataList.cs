using Newtonsoft.Json;

namespace Varnok;

/// <summary>The aptitude table with its index.</summary>
public sealed class ZhiZiDataList
{
    public OrderedDictionary<string, ZhiZiOneData> data = [];
    [JsonIgnore] public Dictionary<string, ZhiZiOneData> name_data = [];
}

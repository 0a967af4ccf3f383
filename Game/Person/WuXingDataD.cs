using Newtonsoft.Json;

namespace Varnok;

/// <summary>The table of compound elements with its index.</summary>
public sealed class WuXingDataD
{
    public OrderedDictionary<string, WuXingDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, WuXingDataOneD> name_data = [];
}

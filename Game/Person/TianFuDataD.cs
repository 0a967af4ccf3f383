using Newtonsoft.Json;

namespace Varnok;

/// <summary>The talent table with its index.</summary>
public sealed class TianFuDataD
{
    public OrderedDictionary<string, TianFuDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, TianFuDataOneD> name_data = [];
}

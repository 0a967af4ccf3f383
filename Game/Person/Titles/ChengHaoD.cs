using Newtonsoft.Json;

namespace Varnok;

/// <summary>The title table with its index.</summary>
public sealed class ChengHaoD
{
    public OrderedDictionary<string, ChengHaoOne> data = [];
    [JsonIgnore] public OrderedDictionary<string, ChengHaoOne> name_data = [];
}

using Newtonsoft.Json;

namespace Varnok;

/// <summary>The alignment table with its index.</summary>
public sealed class LiChangDataD
{
    public OrderedDictionary<string, LiChangDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, LiChangDataOneD> name_data = [];
}

using Newtonsoft.Json;

namespace Varnok;

/// <summary>The personality table with its index.</summary>
public sealed class XingGeDataD
{
    public OrderedDictionary<string, XingGeDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, XingGeDataOneD> name_data = [];
}

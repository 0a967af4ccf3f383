using Newtonsoft.Json;

namespace Varnok;

/// <summary>The portrait table as it stands in its file.</summary>
public sealed class VK_TouXiangD
{
    public OrderedDictionary<string, VK_TouXiangOneD> data = [];
    [JsonIgnore] public Dictionary<string, List<VK_TouXiangOneD>> sex_data = [];
}

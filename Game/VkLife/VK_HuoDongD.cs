using Newtonsoft.Json;

namespace Varnok;

/// <summary>The activity table as it stands in its file, also by name and by menu.</summary>
public sealed class VK_HuoDongD
{
    public OrderedDictionary<string, VK_HuoDongOneD> data = [];
    [JsonIgnore] public Dictionary<string, VK_HuoDongOneD> name_data = [];
    [JsonIgnore] public Dictionary<string, List<VK_HuoDongOneD>> p_data = [];
}

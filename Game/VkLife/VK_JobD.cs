using Newtonsoft.Json;

namespace Varnok;

/// <summary>The job table as it stands in its file.</summary>
public sealed class VK_JobD
{
    public OrderedDictionary<string, VK_JobOneD> data = [];
    [JsonIgnore] public OrderedDictionary<string, VK_JobOneD> name_data = [];
}

using Newtonsoft.Json;

namespace Varnok;

/// <summary>The tavern table as it stands in its file.</summary>
public sealed class VK_JiuGuanD
{
    public OrderedDictionary<string, VK_JiuGuanOneD> data = [];
    [JsonIgnore] public Dictionary<string, VK_JiuGuanOneD> name_data = [];
}

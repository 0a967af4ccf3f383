using Newtonsoft.Json;

namespace Varnok;

/// <summary>The relation kinds as they stand in their file.</summary>
public sealed class VK_RelationD
{
    public OrderedDictionary<string, VK_RelationOneD> data = [];
    [JsonIgnore] public Dictionary<string, VK_RelationOneD> name_data = [];
}

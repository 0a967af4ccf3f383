using Newtonsoft.Json;

namespace Varnok;

/// <summary>The file of the action table.</summary>
public sealed class VK_RelationActionD
{
    /// <summary>Rows by id, in file order.</summary>
    public OrderedDictionary<string, VK_RelationActionOneD> data = [];

    /// <summary>Rows by name.</summary>
    [JsonIgnore] public Dictionary<string, VK_RelationActionOneD> name_data = [];
}

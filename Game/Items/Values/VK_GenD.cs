using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// The value entries. The file supplies <see cref="data"/>; most entries are derived from items, arts and recipes.
/// </summary>
public sealed class VK_GenD
{
    public OrderedDictionary<string, VK_GenOneD> data = [];
    /// <summary>Every entry, written and derived, by item name.</summary>
    [JsonIgnore]
    public OrderedDictionary<string, VK_GenOneD> name_data = [];
    [JsonIgnore]
    public Dictionary<string, List<VK_GenOneD>> type_name_data = [];
}

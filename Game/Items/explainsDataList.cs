namespace Varnok;

/// <summary>The catalogue's rows. The file supplies <see cref="data"/>; the indexes are built while loading.</summary>
public sealed class explainsDataList
{
    public OrderedDictionary<string, explainsData> data = [];
    public OrderedDictionary<string, explainsData> name_data = [];
    public OrderedDictionary<string, List<explainsData>> sell_name_data = [];
    /// <summary>By place: copies that carry the find rate of that place.</summary>
    public OrderedDictionary<string, List<explainsData>> place_name_data = [];
}

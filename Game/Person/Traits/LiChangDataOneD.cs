using Newtonsoft.Json;

namespace Varnok;

/// <summary>A band of alignment (立场 LiChang).</summary>
public sealed class LiChangDataOneD
{
    public string id = "";
    public string name = "";
    public string parent = "";
    /// <summary>First and last alignment of the band.</summary>
    public int from, to;
    public List<string> actions = [];
}

/// <summary>The alignment table with its index.</summary>
public sealed class LiChangDataD
{
    public OrderedDictionary<string, LiChangDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, LiChangDataOneD> name_data = [];
}

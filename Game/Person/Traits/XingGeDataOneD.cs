using Newtonsoft.Json;

namespace Varnok;

/// <summary>A personality (性格 XingGe).</summary>
public sealed class XingGeDataOneD
{
    public string id = "";
    public string name = "";
    public string explain = "";
    /// <summary>Personalities it gets on well with, and badly with.</summary>
    [Names(Named.Personality)] public List<string> xg_like = [], xg_hate = [];
}

/// <summary>The personality table with its index.</summary>
public sealed class XingGeDataD
{
    public OrderedDictionary<string, XingGeDataOneD> data = [];
    [JsonIgnore] public Dictionary<string, XingGeDataOneD> name_data = [];
}

using Newtonsoft.Json;

namespace Varnok;

/// <summary>A level that a martial art can have (武功 WuGong).</summary>
public sealed class WuGongOneData
{
    /// <summary>The level number.</summary>
    public string id = "";
    public string name = "";
    /// <summary>Colour code.</summary>
    public string color = "";
    /// <summary>Experience that leads to the next level.</summary>
    public int needExp;
}

/// <summary>The art-level table with its index.</summary>
public sealed class WuGongDataList
{
    public OrderedDictionary<string, WuGongOneData> data = [];
    [JsonIgnore] public Dictionary<int, WuGongOneData> lv_data = [];
}

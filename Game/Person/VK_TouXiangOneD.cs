using Newtonsoft.Json;

namespace Varnok;

/// <summary>One portrait. The last two characters of its name stay with a person for life.</summary>
public sealed class VK_TouXiangOneD
{
    public string id = "";
    public string name = "";
    public string sex = "";
    /// <summary>Nobody begins a life with it: too much is told of the hero's hair, and of his spouse's comb.</summary>
    public bool isBald;

    public VK_TouXiangOneD Clone() => (VK_TouXiangOneD)MemberwiseClone();
}

/// <summary>The portrait table as it stands in its file.</summary>
public sealed class VK_TouXiangD
{
    public OrderedDictionary<string, VK_TouXiangOneD> data = [];
    [JsonIgnore] public Dictionary<string, List<VK_TouXiangOneD>> sex_data = [];
}

using Newtonsoft.Json;

namespace Varnok;

/// <summary>One drink of the tavern (酒馆 JiuGuan).</summary>
public sealed class VK_JiuGuanOneD
{
    public string id = "";
    /// <summary>Name of the drink, without "(": the price follows there on the button.</summary>
    public string name = "";
    /// <summary>Event groups, one event of which follows the drink.</summary>
    public List<string> e_list = [];
    /// <summary>Price in spirit stones (灵石 LingShi).</summary>
    public int ls;

    public VK_JiuGuanOneD Clone()
    {
        var copy = (VK_JiuGuanOneD)MemberwiseClone();
        copy.e_list = [.. e_list];
        return copy;
    }
}

/// <summary>The tavern table as it stands in its file.</summary>
public sealed class VK_JiuGuanD
{
    public OrderedDictionary<string, VK_JiuGuanOneD> data = [];
    [JsonIgnore] public Dictionary<string, VK_JiuGuanOneD> name_data = [];
}

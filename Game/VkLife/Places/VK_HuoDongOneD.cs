using Newtonsoft.Json;

namespace Varnok;

/// <summary>One activity (活动 HuoDong): a submenu, a place of the sect, a practice or a dungeon.</summary>
public sealed partial class VK_HuoDongOneD
{
    public string id = "";
    /// <summary>Name of the row. Places and practices do what their name says.</summary>
    public string name = "";
    /// <summary>The menu that lists the row: "1" for the top menu, else the name of a row.</summary>
    public string parent = "";
    /// <summary>"副本" marks a dungeon.</summary>
    public string? enter_type;
    /// <summary>Dungeon: names of the opponents.</summary>
    [Names(Named.Person)] public List<string>? battle_pd;
    /// <summary>Dungeon: items to win.</summary>
    [Names(Named.Goods)] public List<string>? r_name;
    /// <summary>How many of each item.</summary>
    public List<int>? r_num;
    /// <summary>Chance of each item in percent.</summary>
    public List<int>? r_rand;

    public bool IsDungeon => enter_type == "副本";

    /// <summary>The opponents of a dungeon; names that nobody bears are left out.</summary>
    public List<M_PData> Opponents()
    {
        var opponents = new List<M_PData>();
        foreach (var opponent in battle_pd ?? [])
            if (ManagePerson.GI().getPDByName(opponent, isCheckSon: true) is { } person) opponents.Add(person);
        return opponents;
    }

    public VK_HuoDongOneD Clone()
    {
        var copy = (VK_HuoDongOneD)MemberwiseClone();
        copy.battle_pd = battle_pd is null ? null : [.. battle_pd];
        copy.r_name = r_name is null ? null : [.. r_name];
        copy.r_num = r_num is null ? null : [.. r_num];
        copy.r_rand = r_rand is null ? null : [.. r_rand];
        return copy;
    }
}

/// <summary>The activity table as it stands in its file, also by name and by menu.</summary>
public sealed class VK_HuoDongD
{
    public OrderedDictionary<string, VK_HuoDongOneD> data = [];
    [JsonIgnore] public Dictionary<string, VK_HuoDongOneD> name_data = [];
    [JsonIgnore] public Dictionary<string, List<VK_HuoDongOneD>> p_data = [];
}

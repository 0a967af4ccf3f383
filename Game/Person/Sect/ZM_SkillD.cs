using Newtonsoft.Json;

namespace Varnok;

/// <summary>The table of sect skills with its indexes.</summary>
public sealed class ZM_SkillD
{
    public OrderedDictionary<string, ZM_SkillOneD> data = [];
    [JsonIgnore] public OrderedDictionary<string, ZM_SkillOneD> name_data = [];
    [JsonIgnore] public Dictionary<string, List<ZM_SkillOneD>> type_data = [];

    /// <summary>Enters a skill into the indexes; one whose name is taken stays out.</summary>
    public void Index(ZM_SkillOneD skill)
    {
        if (name_data.TryAdd(skill.name, skill)) G_Fun.addToListDic(skill, skill.type, type_data);
    }
}

namespace Varnok;

/// <summary>A table of menu nodes, by id and by the person they belong to.</summary>
public class MC_Action_D
{
    public OrderedDictionary<string, MC_ActionOne_D> data = [];

    /// <summary>Built after reading; never part of a file.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public Dictionary<string, List<MC_ActionOne_D>> name_data = [];
}

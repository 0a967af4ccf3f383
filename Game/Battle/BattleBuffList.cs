using Newtonsoft.Json;

namespace Varnok;

/// <summary>The buff table with its index.</summary>
public sealed class BattleBuffList
{
    public OrderedDictionary<string, BR_Buff> data = [];
    [JsonIgnore] public Dictionary<string, BR_Buff> name_data = [];
}

using Newtonsoft.Json;

namespace Varnok;

/// <summary>Buff table: what can weigh on a fighter.</summary>
public sealed class ManageBattleBuff
{
    public BattleBuffList oBattleBuffList = new();

    public static ManageBattleBuff GI() => Session.Current.BattleBuffs;

    public void onStart()
    {
        oBattleBuffList = Manage.getTable<BattleBuffList>("Battle/config_battle_buff.json");
        foreach (var buff in oBattleBuffList.data.Values) oBattleBuffList.name_data.Add(buff.m_sName, buff);
    }

    /// <summary>A buff of one's own.</summary>
    public BR_Buff getBattleBuffByName(string name) => oBattleBuffList.name_data.GetValueOrDefault(name)?.clone()
        ?? throw new ArgumentException($"No buff is called \"{name}\" in Battle/config_battle_buff.json. Add its row.");
}

/// <summary>The buff table with its index.</summary>
public sealed class BattleBuffList
{
    public OrderedDictionary<string, BR_Buff> data = [];
    [JsonIgnore] public Dictionary<string, BR_Buff> name_data = [];
}

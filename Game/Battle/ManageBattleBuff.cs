/*
 * Loads the buff rows from JSON and indexes them by name; onStart must run before
 * getBattleBuffByName, which returns a clone of the row.
 */
namespace Varnok;

/// <summary>Buff table: what can weigh on a fighter.</summary>
public sealed class ManageBattleBuff
{
    public BattleBuffList oBattleBuffList = new();

    public static ManageBattleBuff GI() => Session.Current.BattleBuffs;

    public void onStart()
    {
        oBattleBuffList = Manage.getTable<BattleBuffList>("Battle/config_battle_buff.json");
        // Fills the index that getBattleBuffByName reads, so each m_sName must be unique.
        foreach (var buff in oBattleBuffList.data.Values) oBattleBuffList.name_data.Add(buff.m_sName, buff);
    }

    public BR_Buff getBattleBuffByName(string name) => oBattleBuffList.name_data[name].clone();
}

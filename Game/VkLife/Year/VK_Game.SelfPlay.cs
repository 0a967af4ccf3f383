/*
 * Plays one year for the protagonist in a fixed order: the master's row, at most one dungeon
 * battle, then a roll for each table row.
 */
namespace Varnok;

public sealed partial class VK_Game
{
    /// <summary>
    /// What the protagonist does by himself in a year: asks his master, fights the hardest dungeon he can win.
    /// </summary>
    public void RoundEnd4Test(SaveData sd)
    {
        var player = sd.m_oPlayer!;
        if (MasterOf(player, sd) is { } master) RunVK_R_D("请教", player, master, sd, null);
        foreach (var dungeon in Enumerable.Reverse(VK_HuoDong.GI().getList4P("副本") ?? []))
        {
            var battle = new VK_Battle([player], dungeon.Opponents(), dungeon) { n = dungeon.name };
            // Equal powers give exactly 50 and are passed over; the search runs from the list's
            // end.
            if (getBattleSucRate(battle, false) <= 50) continue;
            MainBaseWin.GI()?.RunBattle(battle, isShowWin: true);
            break;
        }
        foreach (var row in VK_Relation_Action.GI().getDic().Values)
            if (G_Fun.getIsRandIn(row.TestRand, 100, 0)) RunVK_R_D(row.name, player, player, sd, null);
    }

    static M_PData? MasterOf(M_PData player, SaveData sd)
    {
        // The last matching entry decides, and gives null when its person is not in m_dicPD.
        M_PData? master = null;
        foreach (var (name, entry) in player.m_oRelation_D.dic)
            if (entry.relation == "师徒") master = sd.m_dicPD.GetValueOrDefault(name);
        return master;
    }
}

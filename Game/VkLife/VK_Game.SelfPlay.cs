/*
 * Plays a year for the protagonist without input, and writes persons to the debug log.
 * RoundEnd4Test takes the master first, then one dungeon, then the rows of the action table, all
 * on the same SaveData.
 */
namespace Varnok;

public sealed partial class VK_Game
{
    /// <summary>What the protagonist does by himself in a year: asks his master, fights the hardest dungeon he can win.</summary>
    public void RoundEnd4Test(SaveData sd)
    {
        var player = sd.m_oPlayer!;
        if (MasterOf(player, sd) is { } master) RunVK_R_D("请教", player, master, sd, null);
        // Goes from the end of the list, so "hardest" rests on the table's order. The first rate
        // above 50 ends the search: 50 is passed over, 51 is fought. A null list counts as empty.
        foreach (var dungeon in Enumerable.Reverse(VK_HuoDong.GI().getList4P("副本") ?? []))
        {
            var battle = new VK_Battle([player], dungeon.Opponents(), dungeon) { n = dungeon.name };
            if (getBattleSucRate(battle, false) <= 50) continue;
            MainBaseWin.GI()?.RunBattle(battle, sd, dungeon.name, true);
            break;
        }
        // The player is initiator and receiver at once. Each row rolls for itself, so several or
        // none may run in a year.
        foreach (var row in VK_Relation_Action.GI().getDic().Values)
            if (G_Fun.getIsRandIn(row.TestRand, 100, 0)) RunVK_R_D(row.name, player, player, sd, null);
    }

    /// <summary>Writes a person to the debug log.</summary>
    public void PrintPD(M_PData pd)
    {
        G_Fun.Print($"名字 = {pd.getName()} 职业 = {pd.m_oJob} 修真 = {pd.XiuZhenExp} 炼体 = {pd.BodyExp} " +
            $"灵石 = {(int)pd.getLS_Num()} 魅力 = {pd.m_uMeiLi} 性别 = {(pd.isFeMale ? "女" : "男")}");
        if (pd.m_bIsPlayer)
            G_Fun.Print($"炼金 = {pd.m_oLS.vk_zz} 修真资质 = {pd.m_uX_ZhiZi} 炼体资质 = {pd.m_uB_ZhiZi} 心情 = {pd.m_uXingQing} " +
                $"五行 = {string.Concat(pd.m_oWH_D.m_oZZ_Dic.Select(element => $" {element.Key}{element.Value}"))}");
    }

    /// <summary>Writes a person's arts (WuGong) to the debug log.</summary>
    public void PrintPD4WG(M_PData pd)
    {
        foreach (var art in pd.m_dicPD_BagWG.Values.SelectMany(arts => arts))
            G_Fun.Print($"{pd.getName()} {art.lsName} {art.lsLV} {art.isEquip} {ManageExplains.GI().getExplainByName(art.lsName)?.JJ_Idx}");
    }

    static M_PData? MasterOf(M_PData player, SaveData sd)
    {
        // The last 师徒 entry decides; the result is null when its name isn't in m_dicPD.
        M_PData? master = null;
        foreach (var (name, entry) in player.m_oRelation_D.dic)
            if (entry.relation == "师徒") master = sd.m_dicPD.GetValueOrDefault(name);
        return master;
    }
}

/*
 * Formats a person's values, or the learned arts, as lines of text and hands them to G_Fun.Print.
 */
namespace Varnok;

// Persons in the game's log, for whoever balances it.
public sealed partial class VK_Game
{
    public void PrintPD(M_PData pd)
    {
        G_Fun.Print($"名字 = {pd.getName()} 职业 = {pd.m_oJob} 修真 = {pd.XiuZhenExp} 炼体 = {pd.BodyExp} " +
            $"灵石 = {(int)pd.getLS_Num()} 魅力 = {pd.m_uMeiLi} 性别 = {G_Fun.FemaleS(pd.isFeMale)}");
        // Only the protagonist gets this second line; each element is joined as name and value,
        // such as 金50.
        if (pd.m_bIsPlayer)
            G_Fun.Print($"炼金 = {pd.m_oLS.vk_zz} 修真资质 = {pd.m_uX_ZhiZi} 炼体资质 = {pd.m_uB_ZhiZi} 心情 = {pd.m_uXingQing} " +
                $"五行 = {string.Concat(pd.m_oWH_D.m_oZZ_Dic.Select(element => $" {element.Key}{element.Value}"))}");
    }

    /// <summary>The arts (WuGong) that the person has learned.</summary>
    public void PrintPD4WG(M_PData pd)
    {
        // One line per art; without an explanation entry the last column stays empty.
        foreach (var art in pd.m_dicPD_BagWG.Values.SelectMany(arts => arts))
            G_Fun.Print($"{pd.getName()} {art.lsName} {art.lsLV} {art.isEquip} {ManageExplains.GI().getExplainByName(art.lsName)?.JJ_Idx}");
    }
}

/*
 * Builds the popup for the goods in a bag cell. ShowGoods looks up the definition by m_sName2 and
 * shows nothing without one. ActionsFor derives the buttons from type, name and whose bag it is,
 * StatusOf the closing lines, and the popup hands the choice to ClickType.
 */
namespace Varnok;

/// <summary>The popup of something in the bag, with what can be done about it.</summary>
public partial class BagL_Click
{
    bool IsOwn => ManagePerson.GI().m_oPlayerPD.getName() == TagName;

    void ShowGoods()
    {
        if (ManageExplains.GI().getExplainByName(m_sName2) is not { } item) return;
        UIManage.GI().ShowExplain(this, ActionsFor(item), item.getNameLV(m_uLV), item.getExplain(m_uLV), item.type, ClickType,
            m_oGID.getAddKeyV_S(item.name, -1, false), StatusOf(item),
            string.IsNullOrEmpty(m_oGID.TZ_N) ? null : TaoZhuang_Ma.GI().getTZShowD(m_oGID.TZ_N));
    }

    List<SWBPOneClickType> ActionsFor(explainsData item)
    {
        List<SWBPOneClickType> actions = [];
        switch (item.type)
        {
            case "法术" or "武技" or "心法" or "内功":
                actions.Add(IsOwn ? SWBPOneClickType.学习 : SWBPOneClickType.赠送);
                break;
            case "碎片" when !IsOwn:
                actions.Add(SWBPOneClickType.赠送);
                break;
            case "武器" or "铠甲" or "头盔" or "鞋子" or "饰品" or "灵器":
                // Ownership is asked first, so whether the player wears the piece matters only in
                // his own bag.
                actions.Add(!IsOwn ? SWBPOneClickType.赠送 : IsWorn ? SWBPOneClickType.卸下 : SWBPOneClickType.装备);
                break;
            case "道具" or "商城":
                actions.Add(SWBPOneClickType.使用);
                break;
        }
        // These two checks go by name, so they add to whatever the type has already offered.
        if (item.name == HealingPill || ManageExplains.GI().isTeShuDanYao(item.name)) actions.Add(SWBPOneClickType.使用);
        if (item.name.Contains(HalfBook)) actions.Add(SWBPOneClickType.合成);
        return actions;
    }

    /// <summary>
    /// Slots are searched by bag key; the catalogue name serves only when the entry has no Name.
    /// </summary>
    bool IsWorn => ManagePerson.GI().m_oPlayerPD.getPDEDByName(m_oGID.Name ?? m_sName2) != null;

    /// <summary>Which mind an art suits, or who forged a piece, for whom, and how long it will last.</summary>
    string StatusOf(explainsData item)
    {
        // An art returns here, even with an empty mood, and so never shows a maker.
        if (ManageWuGong.GI().getBRByName(item.name) is { } art) return GoodsInfoData.MoodOf(art.AbsorbHPBodyRate, art.AbsorbMPMofaRate);
        if (string.IsNullOrEmpty(m_oGID.LQ_N)) return "";
        return $"[A1A1A1]制作者:{m_oGID.LQ_N}[-]\n[A1A1A1]耐久:{(long)m_oGID.NaiJiu}[-]";
    }
}

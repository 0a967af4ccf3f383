namespace Varnok;

/// <summary>The popup that explains an item or a learned art.</summary>
public sealed partial class GoodsInfoData
{
    /// <summary>Opens the popup beside what was tapped.</summary>
    /// <param name="l">What was tapped.</param>
    /// <param name="_gid">The item; not used when <paramref name="wgD"/> is given.</param>
    /// <param name="ClickType">Hears the chosen action.</param>
    /// <param name="wgD">A learned art to show in place of an item.</param>
    /// <param name="pd">Whose aptitudes and mood count.</param>
    /// <param name="listC">Actions to offer.</param>
    /// <param name="isRH">Also tell what melting it would give.</param>
    /// <param name="isSell">Also tell what the pawnshop pays.</param>
    public static void ClickShow(Widget? l, GoodsInfoData? _gid, Action<SWBPOneClickType, WinClickShow>? ClickType, PDWuGongData? wgD,
        M_PData pd, List<SWBPOneClickType>? listC, bool isRH, bool isSell)
    {
        if (wgD != null) ShowArt(l, wgD, ClickType, pd, listC);
        else if (_gid != null) ShowGoods(l, _gid, ClickType, pd, listC, isRH, isSell);
    }

    static void ShowArt(Widget? l, PDWuGongData learned, Action<SWBPOneClickType, WinClickShow>? chosen, M_PData pd, List<SWBPOneClickType>? actions)
    {
        var item = ManageExplains.GI().getExplainByName(learned.lsName)!;
        var art = item.name == "普通攻击" ? null : ManageWuGong.GI().getBRByName(learned.lsName);
        UIManage.GI().ShowExplain(l, actions, item.name, item.explain, item.type, chosen,
            item.getAddKV(learned.lsLV, pd.m_uXinJing, -1, pd, false), MoodOf(art?.AbsorbHPBodyRate ?? 0, art?.AbsorbMPMofaRate ?? 0));
    }

    /// <summary>Arts that drain life suit a killer's mind, arts that drain mana a gentle one.</summary>
    internal static string MoodOf(float lifeDrain, float manaDrain) => (lifeDrain > 0, manaDrain > 0) switch
    {
        (true, false) => "[ff0000]心境:杀戮[-]",
        (false, true) => "[00ff00]心境:扬善[-]",
        _ => "",
    };

    static void ShowGoods(Widget? l, GoodsInfoData goods, Action<SWBPOneClickType, WinClickShow>? chosen, M_PData pd,
        List<SWBPOneClickType>? actions, bool isRH, bool isSell)
    {
        var item = goods.toED(goods.Name)!;
        List<string> bonus = [];
        void Add(string? lines)
        {
            if (!string.IsNullOrEmpty(lines)) bonus.Add(lines);
        }
        Add(goods.getAddKeyV_S(item.name, -1, false));
        if (isRH && VK_Gen.GI().getD4Name(item.name, 0, false) is { } value)
            Add(VK_Gen.GI().getD4WH(value, pd.m_oWH_D.m_oZZ_Dic, pd.m_oLS.vk_zz).getShowCostString(true, true));
        if (isSell) Add("出售灵石:" + VK_Gen.GI().getSellLS(item.name));
        UIManage.GI().ShowExplain(l, actions, item.name, item.getExplain(goods.lv), item.type, chosen, string.Join('\n', bonus), goods.MakerLine,
            string.IsNullOrEmpty(goods.TZ_N) ? null : TaoZhuang_Ma.GI().getTZShowD(goods.TZ_N));
    }

    string MakerLine => string.IsNullOrEmpty(LQ_N) ? ""
        : $"[A1A1A1]制作者:{LQ_N}[-]" + (gi_type == "炼器符" ? "" : $"\n[A1A1A1]耐久:{(long)NaiJiu}[-]");
}

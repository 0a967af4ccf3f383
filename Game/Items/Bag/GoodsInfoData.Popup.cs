namespace Varnok;

/// <summary>The popup that explains an item or a learned art.</summary>
public sealed partial class GoodsInfoData
{
    /// <summary>Whoever only fights with an art doesn't know it better.</summary>
    static string Practised(string kind) => $"[A1A1A1]{Books.HowToPractiseOne(kind)}，加{Books.Practice}。[-]";

    /// <summary>Explains a learned art beside what was tapped, as it serves the person.</summary>
    public static WinClickShow ClickShow(Widget? l, PDWuGongData learned, M_PData pd, List<SWBPOneClickType>? actions,
        Action<SWBPOneClickType, WinClickShow>? chosen, string waits = "")
    {
        var item = ManageExplains.GI().getExplainByName(learned.lsName)!;
        var art = item.name == "普通攻击" ? null : learned.Row;
        return UIManage.GI().ShowExplain(l, actions, item.name, item.explain, item.type, chosen,
            item.getAddKV(learned.lsLV, pd.m_uXinJing, _pd: pd),
            art == null ? "" : UI_Fun.Lines(waits, Books.CanTeach(learned) && Books.AreFor(pd) ? Practised(item.type) : "", MoodOf(art.AbsorbHPBodyRate, art.AbsorbMPMofaRate), BagL_Click.GF(item, isOnlyJJ: false, pd)));
    }

    /// <summary>Arts that drain life suit a killer's mind, arts that drain mana a gentle one.</summary>
    internal static string MoodOf(float lifeDrain, float manaDrain) => (lifeDrain > 0, manaDrain > 0) switch
    {
        (true, false) => "[ff0000]心境:杀戮[-]",
        (false, true) => "[00ff00]心境:扬善[-]",
        _ => "",
    };

    /// <summary>Explains a thing beside what was tapped.</summary>
    /// <param name="l">What was tapped.</param>
    /// <param name="goods">The thing.</param>
    /// <param name="pd">Whose aptitudes and worn gear count.</param>
    /// <param name="actions">Actions to offer.</param>
    /// <param name="chosen">Hears the chosen one.</param>
    /// <param name="isRH">Also tell what melting it would give; only a life has a pool for that.</param>
    /// <param name="isSell">Also tell what the pawnshop pays.</param>
    public static WinClickShow ClickShow(Widget? l, GoodsInfoData goods, M_PData pd, List<SWBPOneClickType>? actions = null,
        Action<SWBPOneClickType, WinClickShow>? chosen = null, bool isRH = false, bool isSell = false)
    {
        var item = goods.toED(goods.Name)!;
        var melted = isRH && Manage.IsLife ? VK_Gen.GI().SmeltingYield(item.name, pd)?.getShowCostString(true, false) : null;
        var price = isSell ? "出售灵石:" + VK_Gen.GI().getSellLS(item.name) : null;
        return UIManage.GI().ShowExplain(l, actions, item.Called, item.getExplain(goods.lv), item.type, chosen,
            UI_Fun.Lines(goods.getAddKeyV_S(item.name), melted, price), KV.isAbove ? UI_Fun.Lines(goods.MakerLines, BagL_Click.GF(item, isOnlyJJ: false, pd)) : goods.MakerLines,
            string.IsNullOrEmpty(goods.TZ_N) ? null : TaoZhuang_Ma.GI().getTZShowD(goods.TZ_N, pd));
    }

    /// <summary>From now on a tap on a label explains the good or the art whose name it bears.</summary>
    public static void ExplainOnTap(Label label, string name) => label.Tapped = () =>
        ClickShow(label, new GoodsInfoData { baseN = name, Name = name, lv = 1 }, ManagePerson.GI().m_oPlayerPD);

    /// <summary>Maker and durability of forged gear, and the realm that it takes where one is asked for it; nothing for other goods.</summary>
    internal string MakerLines
    {
        get
        {
            if (string.IsNullOrEmpty(LQ_N) || getLQD() is not { } recipe) return "";
            if (!KV.isAbove || gi_type == LianQiUI.Talisman) return MakerLine;
            return $"[A1A1A1]制作者:{LQ_N}[-]\n[A1A1A1]要求:{XiuLianJingJie.GI().NeededFor(recipe.JJ)}[-]\n[A1A1A1]耐久:{(long)NaiJiu}[-]";
        }
    }

    string MakerLine => string.IsNullOrEmpty(LQ_N) ? ""
        : $"[A1A1A1]制作者:{LQ_N}[-]" + (WearsOut ? $"\n[A1A1A1]耐久:{(long)NaiJiu}[-]" : "");

    /// <summary>Forged gear does; a talisman is used up at once.</summary>
    internal bool WearsOut => IsForged && gi_type != LianQiUI.Talisman;
}

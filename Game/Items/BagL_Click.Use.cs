/*
 * Carries out the popup's actions on the player's bag. Click finds the item's row and branches by
 * action; those that act at once end in ShowChange, which redraws the open windows and saves.
 * Studying leaves early, since it waits for an answer and calls ShowChange itself afterwards.
 * Among usable things, the healing pill restores health and mana, and the catalogue's special
 * pills raise a stored value.
 */
namespace Varnok;

/// <summary>What the actions of the popup do.</summary>
public partial class BagL_Click
{
    const string HealingPill = "疗伤丹", HalfBook = "半本书籍", OtherHalf = "另半本书籍", WholeBook = "五行诀";
    const int HealedShare = 3;
    const string OnlyOnline = "该功能剧情模式无法使用。";

    /// <summary>Does something with a thing of the player's bag.</summary>
    /// <param name="type">What.</param>
    /// <param name="n">Its catalogue name.</param>
    /// <param name="gid">The thing.</param>
    public static void Click(SWBPOneClickType type, string n, GoodsInfoData gid)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        // The catalogue name serves only when the thing itself yields no row.
        var item = gid.toED(gid.Name) ?? ManageExplains.GI().getExplainByName(n)!;
        switch (type)
        {
            case SWBPOneClickType.学习: AskHowManyToStudy(player, item, gid); return;
            case SWBPOneClickType.装备: StrengthNews.Watch(player, () => player.AddPD_ED(item.type, gid.Name ?? n, gid.lv)); break;
            case SWBPOneClickType.卸下: StrengthNews.Watch(player, () => player.SubEDByName(item.type)); break;
            case SWBPOneClickType.使用: Use(player, item, gid); break;
            case SWBPOneClickType.合成: JoinBook(player); break;
            // Nothing has changed here, so the redraw and the save are skipped.
            default: UIManage.GI().ShowCenterText(OnlyOnline); return;
        }
        ShowChange();
    }

    /// <summary>Windows that show the bag or the person show them anew, and the game is kept.</summary>
    internal static void ShowChange()
    {
        // A window whose GI gives null is skipped. The save comes last, after the redraws.
        BagManage.GI()?.Flush();
        BattleStateMenu.GI()?.Flush();
        MainBaseWin.GI()?.flushPD();
        MainBaseWin.GI()?.Save(isCheck: true);
    }

    static void Use(M_PData player, explainsData item, GoodsInfoData gid)
    {
        if (item.name == HealingPill) Heal(player);
        else if (ManageExplains.GI().isTeShuDanYao(item.name)) UseDaoYao(player, item, gid);
        else UIManage.GI().ShowCenterText(OnlyOnline);
    }

    static void Heal(M_PData player)
    {
        fullHP_PD(HealedShare, player);
        player.subGoods4Bags(HealingPill, 1);
        UIManage.GI().ShowCenterText("你回复了部分状态。");
    }

    /// <summary>Gives back a share of somebody's health and mana; -1 stands for all of it.</summary>
    public static void fullHP_PD(int rate, M_PData pd)
    {
        var fighter = Calculate.getBRD_ByPData(pd, isAddEquit: true);
        // A rate of 3 adds a third of the maximum: at 250 of 300, 250 + 100 is cut to 300.
        pd.m_uPD_NowHP = Math.Min(fighter.hp + fighter.max_hp / rate, fighter.max_hp);
        pd.m_uPD_NowMP = Math.Min(fighter.mp + fighter.max_mp / rate, fighter.max_mp);
    }

    /// <summary>Eats a pill that lifts an aptitude or the charm, up to what the pill can do.</summary>
    static void UseDaoYao(M_PData player, explainsData pill, GoodsInfoData gid)
    {
        int now = ValueOf(player, pill.AddKey);
        // AddRange caps the gain but does not lower a value already above it. With a cap of 100
        // and a pill worth 10, 95 becomes 100, and 105 stays 105 while the pill is still used up.
        int then = Math.Max(now, Math.Min(now + pill.getYaoAddV(gid.lv), pill.AddRange));
        player.subGoods4Bags(gid.Name ?? pill.name, 1);
        SetValue(player, pill.AddKey, then);
        UIManage.GI().ShowCenterText($"你的{pill.AddKey}+{then - now}");
    }

    /// <summary>
    /// The keys must match those of SetValue: one known only here would show a gain that is not
    /// stored.
    /// </summary>
    static int ValueOf(M_PData player, string? key) => key switch
    {
        "修真资质" => player.m_uX_ZhiZi,
        "炼体资质" => player.m_uB_ZhiZi,
        "炼器资质" => player.m_oLS.lq_zz,
        "炼丹资质" => player.m_oLS.ld_zz,
        "魅力" => player.m_uMeiLi,
        _ => 0,
    };

    static void SetValue(M_PData player, string? key, int value)
    {
        switch (key)
        {
            case "修真资质": player.m_uX_ZhiZi = value; break;
            case "炼体资质": player.m_uB_ZhiZi = value; break;
            case "炼器资质": player.m_oLS.lq_zz = value; break;
            case "炼丹资质": player.m_oLS.ld_zz = value; break;
            case "魅力": player.m_uMeiLi = value; break;
        }
    }

    static void JoinBook(M_PData player)
    {
        // Both halves are checked before either is taken, so a lone half stays in the bag.
        if (player.getGoodNum(HalfBook) < 1 || player.getGoodNum(OtherHalf) < 1)
        {
            UIManage.GI().ShowCenterText("你缺少另一半书籍，无法合成。");
            return;
        }
        player.subGoods4Bags(HalfBook, 1);
        player.subGoods4Bags(OtherHalf, 1);
        player.addGoods4Bag(WholeBook, 1);
        UIManage.GI().ShowCenterText("你获得了五行诀。");
    }
}

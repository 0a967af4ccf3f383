/*
 * Applies what the player uses from a bag. Use chooses by the item's definition, while the bag key
 * says which entry shrinks. Healing goes through fullHP_PD, attribute pills through UseDaoYao,
 * which reads with ValueOf and writes with SetValue. An item that fits no branch is refused with
 * nothing taken.
 */
namespace Varnok;

/// <summary>Pills and purses.</summary>
public partial class BagL_Click
{
    static void Use(explainsData item, GoodsInfoData goods, string key, int count)
    {
        if (item.name == Salve) UseSalve(key);
        else if (ManageExplains.GI().isTeShuDanYao(item.name)) UseDaoYao(ManageSave.GI().getSaveData(), goods, key);
        else if (item is { type: "商城", AddKey: "铜钱" })
        {
            var coins = item.AddValue * count;
            Player.subGoods4Bags(key, count);
            Player.addGoods4Bag("铜钱", coins);
            Say($"你获得了{coins}铜钱");
        }
        else UIManage.GI().Refuse("该功能剧情模式无法使用。");
    }

    /// <summary>A third of life and spirit, for the player and every wounded companion.</summary>
    static void UseSalve(string key)
    {
        fullHP_PD(3, Player);
        foreach (var companion in ManageSave.GI().getSaveData().m_dicPD_SD.Values)
        {
            if (companion.nowSD_HP == -1) continue;
            // Healing works on an M_PData, so its two results must be written back to the saved
            // companion below.
            var person = companion.toPD(Player);
            fullHP_PD(3, person);
            (companion.nowSD_HP, companion.nowSD_MP) = (person.m_uPD_NowHP, person.m_uPD_NowMP);
        }
        Player.subGoods4Bags(key, 1);
        Say("你回复了部分状态。");
    }

    /// <summary>Gives back a part of life and spirit. Who is whole again stays so when his measure grows.</summary>
    public static void fullHP_PD(int rate, M_PData pd)
    {
        var fighter = Calculate.getBRD_ByPData(pd, true);
        pd.m_uPD_NowHP = Restored(fighter.hp, fighter.max_hp);
        pd.m_uPD_NowMP = Restored(fighter.mp, fighter.max_mp);

        // Integer division sets the step: with most 100 and rate 3 it is 33, so 50 becomes 83,
        // while 67 reaches 100 and is stored as -1, the mark for full.
        int Restored(int now, int most) => now + most / rate >= most ? -1 : now + most / rate;
    }

    /// <summary>Eats a special pill. It lifts one attribute up to its own bound; what stands higher stays.</summary>
    public static bool UseDaoYao(SaveData sd, GoodsInfoData gid, string n)
    {
        var pill = gid.toED(n)!;
        var player = sd.m_oPlayer!;
        // An attribute unknown to ValueOf is refused before the pill is taken.
        if (ValueOf(player, pill.AddKey) is not { } now)
        {
            UIManage.GI().Refuse("该功能剧情模式无法使用。");
            return false;
        }
        // With a bound of 100 and a gain of 10, 95 ends at 100 and tells +5, while 120 stays and
        // tells +0; the pill is spent either way.
        var next = Math.Max(now, Math.Min(now + pill.getYaoAddV(gid.lv), pill.AddRange));
        player.subGoods4Bags(n, 1);
        SetValue(player, pill.AddKey!, next);
        Say($"你的{pill.AddKey}+{next - now}");
        Session.Current.Screen.Refresh();
        return true;
    }

    static int? ValueOf(M_PData person, string? key) => key switch
    {
        "修真资质" => person.m_uX_ZhiZi,
        "炼体资质" => person.m_uB_ZhiZi,
        "炼器资质" => person.m_oLS.lq_zz,
        "炼丹资质" => person.m_oLS.ld_zz,
        "魅力" => person.GetMeiLi(),
        _ => null,
    };

    static void SetValue(M_PData person, string key, int value)
    {
        // The keys must match those of ValueOf: one known only there would pass the check, cost
        // the pill and change nothing.
        switch (key)
        {
            case "修真资质": person.m_uX_ZhiZi = value; break;
            case "炼体资质": person.m_uB_ZhiZi = value; break;
            case "炼器资质": person.m_oLS.lq_zz = value; break;
            case "炼丹资质": person.m_oLS.ld_zz = value; break;
            case "魅力": person.m_uMeiLi = value; break;
        }
    }
}

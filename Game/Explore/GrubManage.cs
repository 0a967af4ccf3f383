namespace Varnok;

/// <summary>
/// Digging: the shovel may break, the digger tires, and something comes to light that nobody has found before.
/// </summary>
public static class GrubManage
{
    /// <summary>Everybody knows who makes them.</summary>
    public static string NeedsShovel => "洛阳铲是挖掘的必需品。" + (Manage.IsOnline ? "倒扣的锅底下，铁三娘那儿有。" : "樊铁匠那儿有。");

    const string Shovel = "洛阳铲", Coins = "铜钱", Stones = "灵石", Nothing = "空白", Dug = "你好像挖到了什么。";
    const int BreakRate = 50, TireRate = 10;

    static ChatWindow Log => ChatWindow.GI();

    /// <summary>Digs once at a place.</summary>
    /// <param name="place">What lies buried there is known by this name.</param>
    /// <param name="action">The menu entry that let him dig.</param>
    public static void Grub(string place, string action)
    {
        if (KV.isAbove)
        {
            DungeonMessages.Dig.Ask(new() { n = place, action_id = action, fb_id = Manage.GI().m_uChapterPart }, Tell);
            return;
        }
        bool isBroken = G_Fun.getIsRandIn(BreakRate);
        var buried = ManageExplains.GI().getExplainByPlaceName(place) ?? [];
        if (G_Fun.getIsRandIn(TireRate))
        {
            XiuLianManage.GI().subXDL();
            TellTired();
        }
        ShowDuanS(isBroken);
        if (Find(buried) is { } found) ShowExplain(found);
        XiuLianManage.GI().CheckXDL(false);
    }

    /// <summary>What broke and what was found is in his bag already, or out of it.</summary>
    static void Tell(WS_FreeFB_GrubRC dug)
    {
        if (dug.is_l) TellTired();
        if (dug.is_d) TellBroken();
        if (ManageExplains.GI().getExplainByID(dug.e_id) is not { } found) return;
        if (IsNothing(found)) TellNothing();
        else TellFound(found, Dug);
    }

    /// <summary>The shovel breaks, or it doesn't.</summary>
    public static void ShowDuanS(bool isBroken)
    {
        if (!isBroken) return;
        ManagePerson.GI().m_oPlayerPD.subGoods4Bags(Shovel, 1);
        TellBroken();
    }

    /// <summary>It may have been his last strength: then he reads what he found before night falls over the log.</summary>
    static void TellTired() => Log.Narrate("挖了一阵，你感觉十分疲劳。");

    static void TellBroken() => Log.addText(Rgba.Red, "咔！突然一声清响，洛阳铲已经断成两截。");

    static void TellNothing() => Log.Report("你忙碌了一阵，并没有发现有价值的东西。");

    static void TellFound(explainsData found, string told)
    {
        Log.Report(told);
        Log.addText(Log.getEnterShowS(found.AddKey == Coins ? $"你获得了{found.getAddKV(1)}。" : $"你获得了 {found.name}。"));
    }

    /// <summary>Tells what came to light, and gives it to the player.</summary>
    public static void ShowExplain(explainsData found)
    {
        if (IsNothing(found)) TellNothing();
        else Take(found, Dug);
    }

    public static bool IsNothing(explainsData found) => found.name.Contains(Nothing, StringComparison.Ordinal);

    /// <summary>The player takes what he found, wherever it lay.</summary>
    internal static void Take(explainsData found, string told)
    {
        TellFound(found, told);
        Give(ManagePerson.GI().m_oPlayerPD, found);
    }

    public static void Give(M_PData finder, explainsData found)
    {
        if (found.AddKey == Coins) finder.setTongQian(finder.getTongQian() + found.AddValue);
        else if (found.AddKey == Stones) finder.addGoods4Bag(Stones, found.AddValue);
        else
        {
            finder.addGoods4Bag(found.name, 1);
            ManageSave.GI().AddGetGoods(found.name);
        }
    }

    /// <summary>Draws one of the things that nobody has found yet, each by its weight.</summary>
    public static explainsData? Find(List<explainsData> buried)
    {
        var left = buried.FindAll(thing => !ManageSave.GI().IsGetGoods(thing.name));
        int lot = Manage.Next(0, left.Sum(thing => thing.now_P_Rate));
        foreach (var thing in left)
        {
            if (lot < thing.now_P_Rate) return thing;
            lot -= thing.now_P_Rate;
        }
        return null;
    }
}

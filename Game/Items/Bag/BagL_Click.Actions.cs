namespace Varnok;

/// <summary>What the player does with an item of the bag. What comes of it, the item knows.</summary>
public partial class BagL_Click
{
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    static IEnumerable<PD_SD> Family => ManageSave.GI().Playing?.m_dicPD_SD.Values.AsEnumerable() ?? [];

    /// <summary>Carries an action out on the player.</summary>
    /// <param name="type">The action.</param>
    /// <param name="n">Bag key of the item.</param>
    /// <param name="tagN">Whose bag it lies in.</param>
    /// <param name="use_num">How many to use.</param>
    /// <param name="gid">The item, when the player's bag has no such key.</param>
    public static void Click(SWBPOneClickType type, string n, string? tagN, int use_num, GoodsInfoData? gid)
    {
        var goods = Player.m_dicGoodsNum.GetValueOrDefault(n) ?? gid;
        if (goods?.toED(n) is not { } item) return;
        if (type == SWBPOneClickType.学习 && item.type != "天赋" && item.WhyNotStudy(Player) == null) AskHowManyToStudy(item, goods, n);
        else if (type == SWBPOneClickType.使用 && ManageExplains.GI().isTeShuDanYao(item.name)) AskHowManyToTake(item, goods.lv, (int)Player.getGoodNum(n), Go);
        else if (type == SWBPOneClickType.使用 && item.IsUsedUpAlike) AskHowManyToUse((int)Player.getGoodNum(n), 99, Go);
        else if (type == SWBPOneClickType.种植 && Session.Current.Screen.Place is { } here) Plant(n, here);
        else if (type == SWBPOneClickType.升级 && !item.KnowsTalent(Player))
            Do(type, item, goods, n, (int)Math.Min(explainsData.EssencesOfTalent, Player.getGoodNum(n)));
        else Do(type, item, goods, n, use_num);
        ShowChange();

        void Go(int count)
        {
            Do(type, item, goods, n, count);
            ShowChange();
        }
    }

    static void AskHowManyToUse(int held, int most, Action<int> then) =>
        UIManage.GI().AskHowMany($"你有{held}个该物品，请选择你要使用的个数。", Math.Min(most, held), then);

    static void AskHowManyToStudy(explainsData book, GoodsInfoData goods, string key)
    {
        var held = (int)Player.getGoodNum(key);
        if (held < 1) return;
        string question = $"你确定要学习{book.name}吗？学会了，这本书就用掉了。去“更多”里的功法，可以换上它、查看进度";
        if (held > 1) UIManage.GI().AskForNumber(question + "，请选择要使用的数量。\n多读一本，熟练度多长一截。", Math.Min(99, held), Study);
        else UIManage.GI().ShowConfirmWin(question + "。", () => Study(1));

        void Study(int count)
        {
            Do(SWBPOneClickType.学习, book, goods, key, count);
            ShowChange();
        }
    }

    static void AskHowManyToTake(explainsData pill, int lv, int held, Action<int> then)
    {
        if (pill.WhyInVain(Player) is { } reason)
        {
            UIManage.GI().ShowConfirmWin(reason + "\n还吃么？", () => then(1));
            return;
        }
        int useful = pill.UsefulFor(Player, lv);
        string limit = useful <= held ? $"，再吃{useful}颗就到头了" : "";
        UIManage.GI().AskHowMany($"你有{held}颗{pill.name}{limit}。吃几颗？", Math.Min(Math.Min(99, held), useful), then, unit: "颗");
    }

    /// <summary>Does it. Gear and arts also tell what they are worth.</summary>
    static void Do(SWBPOneClickType action, explainsData item, GoodsInfoData goods, string key, int count)
    {
        var use = new GoodsUse(Player, goods, key, count) { Family = Family };
        bool isArt = action == SWBPOneClickType.学习 && item.type != "天赋";
        if (isArt || action is SWBPOneClickType.装备 or SWBPOneClickType.卸下)
            StrengthNews.Watch(Player, () => Do(action, item, use));
        else Do(action, item, use);
        XiuLianManage.GI().flushXDL();
    }

    /// <summary>Tells what came of it, or why it can't be.</summary>
    static void Do(SWBPOneClickType action, explainsData item, GoodsUse use) =>
        UIManage.GI().Accept(item.Do(action, use), use.News);

    /// <summary>Eats a special pill.</summary>
    public static bool UseDaoYao(SaveData sd, GoodsInfoData gid, string n)
    {
        var use = new GoodsUse(sd.m_oPlayer!, gid, n);
        return UIManage.GI().Accept(gid.toED(n)!.TakePill(use), use.News);
    }

    /// <summary>Gives back a part of life and spirit.</summary>
    public static void fullHP_PD(int rate, M_PData pd) => pd.Restore(rate);

    /// <summary>Windows that show the bag or the person show them anew, and the game is kept.</summary>
    internal static void ShowChange()
    {
        IShowsPerson.FlushAll();
        Session.Current.ShowAndSave();
    }

    static void Say(string text) => UIManage.GI().ShowCenterText(text, false);
}

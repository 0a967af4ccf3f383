namespace Varnok;

/// <summary>What the player does with an item of the bag.</summary>
public partial class BagL_Click
{
    const string Salve = "疗伤丹", BookHalf = "半本书籍", OtherHalf = "另半本书籍", WholeBook = "五行诀";

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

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
        switch (type)
        {
            case SWBPOneClickType.学习 when item.type == "天赋": LearnTalent(item.name, n); break;
            case SWBPOneClickType.学习: AskHowManyToStudy(item, n); break;
            case SWBPOneClickType.升级: RaiseTalent(item.name.Replace("精魄", "", StringComparison.Ordinal), n); break;
            case SWBPOneClickType.装备: StrengthNews.Watch(Player, () => Player.AddPD_ED(item.type, n, goods.lv)); break;
            case SWBPOneClickType.卸下: StrengthNews.Watch(Player, () => Player.SubEDByName(item.type)); break;
            case SWBPOneClickType.使用 when item is { type: "食物", IsFoodOfTheStory: false }: Eat(item, n); break;
            case SWBPOneClickType.使用: Use(item, goods, n, use_num); break;
            case SWBPOneClickType.种植 when Session.Current.Screen.Place is { } here: Plant(n, here); break;
            case SWBPOneClickType.合成 when item.type != "五行": JoinBook(); break;
            default: UIManage.GI().Refuse("该功能剧情模式无法使用。"); break; // presents and splitting: only the shared world knows them
        }
        ShowChange();
    }

    /// <summary>Windows that show the bag or the person show them anew, and the game is kept.</summary>
    internal static void ShowChange()
    {
        foreach (var shown in Session.Current.Stage.Windows.OfType<IShowsPerson>().ToArray()) shown.Flush();
        Session.Current.ShowAndSave();
    }

    static void JoinBook()
    {
        if (Player.getGoodNum(BookHalf) < 1 || Player.getGoodNum(OtherHalf) < 1)
        {
            UIManage.GI().Refuse("你缺少另一半书籍，无法合成。");
            return;
        }
        Player.subGoods4Bags(BookHalf, 1);
        Player.subGoods4Bags(OtherHalf, 1);
        Player.addGoods4Bag(WholeBook, 1);
        Say($"你获得了{WholeBook}。");
    }

    static void Say(string text) => UIManage.GI().ShowCenterText(text, false);
}

namespace Varnok;

// In the world above its server decides what is done with goods. What can't be taken back is asked about first.
public partial class BagL_Click
{
    const string Rename = "改名卡", BlankBook = "无字天书", Pieces = "碎片";
    public const int PiecesToPonder = 20;

    void AskAbove(SWBPOneClickType action, explainsData item)
    {
        int held = (int)Player.getGoodNum(Key);
        switch (action)
        {
            case SWBPOneClickType.赠送 when item.type == Pieces:
                AskHowMany($"你拥有{held}个{item.name}，请选择要赠送碎片的个数，该人物将会更加精通此技能。", held, Give);
                break;
            case SWBPOneClickType.赠送:
                Ask(ManageExplains.GI().getParentType(item.type) == "修炼" ? $"你确定要赠送【{item.name}】么？该人物将学会此功法。" : "你确定要赠送他该装备么？赠送将返回他现有的该部位装备。", () => Give(1));
                break;
            case SWBPOneClickType.参悟:
                Ask("你确定要参悟该功法来添加新的属性点么？如果是参悟碎片，将需要使用20个该碎片。", () => Use(action));
                break;
            case SWBPOneClickType.种植 when Session.Current.Screen.Place is { } here:
                Plant(Key, here);
                break;
            case SWBPOneClickType.修复:
                Ask($"你确定要使用{ManageExplains.getBTS_Name(item.JJ_Idx)}来修复该装备么？优先使用同级的补天石，如没有同级将使用更高一级的。", () => Use(action));
                break;
            case SWBPOneClickType.升级:
                AskHowMany($"你有{held}个该物品，请选择你要使用的个数。", held, count => Use(action, count));
                break;
            case SWBPOneClickType.合成 when item.type == "五行":
                AskHowMany($"你有{held}个该物品，用2个{item.name}可以合成1个更高阶的属性灵石，请选择需要合成的数量。", 99, count => Join(count, isHC: true));
                break;
            case SWBPOneClickType.分解:
                AskHowMany(item.type switch
                {
                    "天赋" => $"你有{held}个该天赋，用1个{item.name}可以分解10个天赋碎片，请选择需要分解的数量。",
                    "五行" => $"你有{held}个该物品，用1个{item.name}可以分解1.5个更低阶的属性灵石，请选择需要分解的数量。",
                    _ => $"你有{held}个该功法，用1个{item.name}可以分解20个该功法碎片，请选择需要分解的数量。",
                }, held, count => Join(count, isHC: false));
                break;
            case SWBPOneClickType.使用 when item.name == Rename: AskName(); break;
            case SWBPOneClickType.使用 when item.name.Contains(BlankBook): ChooseElements(item.name); break;
            case SWBPOneClickType.学习:
                Ask(TagName == Player.getName() ? $"你确定要学习{item.name}吗？" : $"你确定要让【{TagName}】学习{item.name}吗？", () => Use(action));
                break;
            default: Use(action); break;
        }
    }

    static void Ask(string question, Action then) => UIManage.GI().ShowConfirmWin(question, then);

    static void AskHowMany(string question, int most, Action<int> then)
    {
        ConfirmWin? asked = null;
        asked = UIManage.GI().ShowConfirmWin(question, () => then(asked!.getSliderNum()), isShowSlider: true, SliderNum: Math.Clamp(most, 1, 99));
    }

    void Give(int count) => MarketMessages.Deal.Ask(new() { s_e = ManageSave.getSDE(), name = Key, e = SWBPOneClickType.赠送, tagN = TagName, lv = m_uLV, m_oType = MarketTypeE.GiveGongFa, num = count }, outcome =>
    {
        if (outcome.isSuc) Say($"{TagName}收下了。");
        else UIManage.GI().Refuse(outcome.tag);
        ShowChange();
    });

    void Use(SWBPOneClickType action, int count = 1) => Use(action, Key, TagName, count);

    void Join(int count, bool isHC) => UseMessages.Join.Ask(new() { s_e = ManageSave.getSDE(), n = Key, num = count, isHC = isHC }, _ => ShowChange());

    /// <summary>Asks for it. What is granted happens here as it happened there.</summary>
    public static void Use(SWBPOneClickType action, string key, string tag, int count) =>
        UseMessages.Use.Ask(new() { s_e = ManageSave.getSDE(), n = key, _type = action, tag = tag, num = count }, granted =>
        {
            if (key == Rename)
            {
                Say("改名成功。");
                UIManage.GI().ShowConfirmWin("改名后需重进游戏，点击确定后将重进游戏。", Manage.GI().LoginAgain);
                return;
            }
            if (!granted.isTold) Do(action, key, count);
            ShowChange();
        });

    /// <summary>
    /// Does something with the player's goods, without a question. The server follows the same rule: what changes nothing
    /// there isn't granted.
    /// </summary>
    public static void Do(SWBPOneClickType action, string key, int count)
    {
        if (Player.m_dicGoodsNum.GetValueOrDefault(key) is not { } goods || goods.toED(key) is not { } item) return;
        switch (action)
        {
            case SWBPOneClickType.学习 when item.type == "天赋": LearnTalent(item.name, key); break;
            case SWBPOneClickType.学习 when IsTooDeep(item.name): UIManage.GI().Refuse("此心法对你来说太过于深奥。"); break;
            case SWBPOneClickType.学习: StrengthNews.Watch(Player, () => Study(item, key, 1)); break;
            case SWBPOneClickType.升级:
                for (; count > 0 && Player.getGoodNum(key) >= 1; count--) RaiseTalent(item.name.Replace("精魄", "", StringComparison.Ordinal), key);
                break;
            case SWBPOneClickType.装备: StrengthNews.Watch(Player, () => Player.AddPD_ED(item.type, key, goods.lv)); break;
            case SWBPOneClickType.卸下: StrengthNews.Watch(Player, () => Player.SubEDByName(item.type)); break;
            case SWBPOneClickType.参悟: Ponder(item, key); break;
            case SWBPOneClickType.修复: Mend(item, goods); break;
            case SWBPOneClickType.使用 when item.type == "食物": Eat(item, key); break;
            case SWBPOneClickType.使用: Use(item, goods, key, count); break;
        }
    }

    static void Ponder(explainsData art, string key)
    {
        int price = art.type == Pieces ? PiecesToPonder : 1;
        if (Player.getGoodNum(key) < price) UIManage.GI().Refuse("没有足够的该物品。");
        else if (!Player.JD_addPJ_Num(1)) UIManage.GI().Refuse("以你的境界，已经无法再添加属性点。");
        else
        {
            Player.subGoods4Bags(key, price);
            Say("参悟成功，人物战斗界面可加新的属性");
        }
    }

    /// <summary>A mending stone of the piece's grade, or else the next better one.</summary>
    static void Mend(explainsData item, GoodsInfoData piece)
    {
        const int once = 100, most = 500;
        string? stone = Enumerable.Range(item.JJ_Idx, 10).Select(ManageExplains.getBTS_Name).FirstOrDefault(name => Player.getGoodNum(name) >= 1);
        if (stone == null) UIManage.GI().Refuse("你没有可用的补天石。");
        else if (piece.NaiJiu >= most) UIManage.GI().Refuse("它还好好的。");
        else
        {
            Player.subGoods4Bags(stone, 1);
            piece.NaiJiu = Math.Min(most, piece.NaiJiu + once);
            Say("修复成功");
        }
    }

    static void Eat(explainsData food, string key)
    {
        if (food.AddKey != "行动力") return;
        Player.subGoods4Bags(key, 1);
        Player.m_uXingDongLi += food.AddValue;
        XiuLianManage.GI().flushXDL();
        Say($"你获得了{food.AddValue}点{food.AddKey}");
    }

    // a book without words: which elements does the reader think of?

    static void ChooseElements(string book)
    {
        var choices = ElementsOf(book, Player);
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "选择五行",
            colName = ["名称"],
            ClickText = "选择",
            sel_listD = choices.ConvertAll(elements => new List<string> { string.Concat(elements) }),
            ClickCB = chosen => AskHowMany($"你选择了【{chosen}】属性，天书中的功法属性将会是此{chosen.Length}种属性中一个。你有{(int)Player.getGoodNum(book)}个该物品，请选择你要使用的个数。",
                (int)Player.getGoodNum(book), count =>
                {
                    SimpleSelWin.GI()?.Remove();
                    Use(SWBPOneClickType.使用, book, $"{choices.FindIndex(elements => string.Concat(elements) == chosen)}", count);
                }),
        }, StateMenuOf());
    }

    static Window? StateMenuOf() => Session.Current.Stage.Windows.OfType<IShowsPerson>().OfType<Window>().LastOrDefault();

    /// <summary>The elements that somebody may choose among, side by side; an art of one of them stands in the book.</summary>
    public static List<List<string>> ElementsOf(string book, M_PData reader)
    {
        bool isThick = book == BlankBook + "2";
        int big = reader.m_uJJ_Idx <= 1 ? 1 : ManageExplains.getBigJJ(reader.m_uJJ_Idx), count = isThick ? 4 : 3;
        int realm = isThick ? Math.Max(big, 3) : Math.Min(ManageExplains.GI().maxJJ, big + 2);
        var known = WuXingData.GI().getWH_List().FindAll(name => !(WuXingData.GI().getDByName(name)?.minJJ > realm));
        return [.. Enumerable.Range(0, Math.Max(0, known.Count - count + 1)).Select(i => known.GetRange(i, count))];
    }
}

/*
 * Turns a chosen action on a bag item into a question for the player and then into a request whose
 * answer is applied here. AskAbove first lets WhyNot refuse, then picks a dialog by action and
 * kind of item. The dialog's callback goes on to Give, Use or Join, which send the item's key and
 * handle the reply, ending in ShowChange. A granted Use is also carried out on the player's own
 * data through Do, so both sides must work from the same key, action and count. UseAll sends
 * several requests without asking and gathers their answers into one report.
 */
namespace Varnok;

// In the world above its server decides what is done with goods. What can't be taken back is asked about first.
public partial class BagL_Click
{
    /// <summary>
    /// Compared with the item's name when the dialog is chosen and with the bag key when the answer
    /// comes, so for this card the two have to be the same text.
    /// </summary>
    internal const string Rename = "改名卡";

    /// <summary>
    /// The order of the cases matters: a case with a condition must stand before the plain case of
    /// the same action, and whatever fits none of them is sent at once with a count of 1.
    /// </summary>
    void AskAbove(SWBPOneClickType action, explainsData item)
    {
        int held = (int)Player.getGoodNum(Key);
        // The refusal comes before any dialog, so the cases below may rely on it. Joining stones,
        // for instance, only gets there with at least two held.
        if (WhyNot(action, item, held) is { } reason)
        {
            UIManage.GI().Refuse(reason);
            return;
        }
        switch (action)
        {
            case SWBPOneClickType.赠送 when item.type == explainsData.Pieces:
                AskHowMany($"你拥有{held}个{item.name}，请选择要赠送碎片的个数，该人物将会更加精通此技能。", held, Give);
                break;
            case SWBPOneClickType.赠送:
                // Gear has its own question. For a book the wording depends on whether the
                // companion knows the art already, and the warning about a forgotten art is added
                // only when it is new to him.
                Ask(item.IsGear
                    ? Gifts.AskAboutGear(Companion?.They)
                    : $"你确定要赠送【{item.name}】么？{(Companion?.Known(item.name) != null ? "该人物将会更加精通此技能。" : "该人物将学会此功法。" + WhatIsForgotten(item))}", () => Give(1));
                break;
            case SWBPOneClickType.参悟:
                Ask("你确定要参悟该功法来添加新的属性点么？如果是参悟碎片，将需要使用20个该碎片。", () => Use(action));
                break;
            case SWBPOneClickType.种植 when Session.Current.Screen.Place is { } here:
                Plant(Key, here);
                break;
            case SWBPOneClickType.修复:
                Ask($"你确定要使用{ManageExplains.getBTS_Name(item.JJ_Idx)}来修复该装备么？优先使用同级的补天石，如没有同级将使用更高一级的。",
                    () => Use(action));
                break;
            // Without the talent a fixed lot of EssencesOfTalent is spent in one go. Once it is
            // known, the next case lets the player choose how many to use.
            case SWBPOneClickType.升级 when !item.KnowsTalent(Player):
                Ask($"{explainsData.EssencesOfTalent}个{item.name}，凑得出【{item.Talent}】天赋。凑么？", () => Use(action, explainsData.EssencesOfTalent));
                break;
            case SWBPOneClickType.升级:
                UIManage.GI().AskHowMany($"你有{held}个该物品，请选择你要使用的个数。", Math.Min(99, held), count => Use(action, count));
                break;
            case SWBPOneClickType.合成 when item.type == "五行":
                // Two stones make one, so the most that can be chosen is half of what is held,
                // rounded down: 7 stones allow 3 joins, and one is left over. The count sent is
                // the number of joins, not of stones.
                AskHowMany($"你有{held}个该物品，用2个{item.name}可以合成1个更高阶的属性灵石，请选择需要合成的数量。", held / 2,
                    count => Join(count, isHC: true));
                break;
            case SWBPOneClickType.分解:
                AskHowMany(item.type switch
                {
                    "天赋" => $"你有{held}个该天赋，用1个{item.name}可以分解10个天赋碎片，请选择需要分解的数量。",
                    "五行" => $"你有{held}个该物品，用1个{item.name}可以分解1.5个更低阶的属性灵石，请选择需要分解的数量。个数是单的，最后那半个就碎了。",
                    _ => $"你有{held}个该功法，用1个{item.name}可以分解20个该功法碎片，请选择需要分解的数量。",
                }, held, count => Join(count, isHC: false));
                break;
            case SWBPOneClickType.使用 when item.name == Rename: AskName(); break;
            case SWBPOneClickType.使用 when item.name.Contains(WordlessBook.Name): ChooseElements(item.name); break;
            case SWBPOneClickType.使用 when ManageExplains.GI().isTeShuDanYao(item.name):
                AskHowManyToTake(item, m_oGID.lv, held, count => Use(action, count));
                break;
            case SWBPOneClickType.使用 when item.IsUsedUpAlike:
                // Purses may be opened up to 99 at a time. Other things share the day's allowance
                // of meals, so what was eaten today is taken off the limit, and AskHowManyToUse
                // lowers it further to the number held.
                AskHowManyToUse(held, item.IsPurse ? 99 : DoneToday.MostMeals - DoneToday.GI().Of(DoneToday.Meals), count => Use(action, count));
                break;
            case SWBPOneClickType.学习:
                Ask(TagName == Player.getName() ? $"你确定要学习{item.name}吗？" : $"你确定要让【{TagName}】学习{item.name}吗？",
                    () => Use(action));
                break;
            default: Use(action); break;
        }
    }

    /// <summary>For whom the player's bag is open.</summary>
    PD_SD? Companion => ManageSave.GI().getPD_SD(TagName);

    /// <summary>Why there is nothing to ask about; null when it can be done.</summary>
    Refusal? WhyNot(SWBPOneClickType action, explainsData item, int held) => action switch
    {
        SWBPOneClickType.学习 when TagName == Player.getName() => item.WhyNotStudy(Player),
        SWBPOneClickType.赠送 when Companion is { } companion => Gifts.WhyNot(Player, companion, Key),
        SWBPOneClickType.参悟 when TagName == Player.getName() => item.WhyNoPoint(Player, held),
        SWBPOneClickType.参悟 when Companion is { } companion => item.WhyNoPoint(companion.toPD(Player), held, companion.They),
        SWBPOneClickType.装备 => item.WhyTooEarly(Player),
        SWBPOneClickType.使用 when item.type == "食物" && DoneToday.GI().IsOver(DoneToday.Meals) => TownWords.GI().回绝["吃够了"],
        SWBPOneClickType.使用 when item.name == explainsData.Salve => explainsData.WhyNoSalve(Player, Family),
        SWBPOneClickType.种植 when KV.isAbove => Session.Current.Screen.WhyNoSoil,
        SWBPOneClickType.种植 when Session.Current.Screen.Place is { } here => FreeZZ.WhyNot(Key, here.x, here.y),
        SWBPOneClickType.修复 => item.WhyNoMending(Player, m_oGID),
        SWBPOneClickType.升级 => item.WhyNoTalent(Player, held),
        SWBPOneClickType.合成 when item.type == "五行" => item.StoneBeside(+1) == null ? "再往上，没有更高阶的了。"
            : held < 2 ? $"两个{item.name}才合得成一个，你只有{held}个。" : null,
        SWBPOneClickType.分解 when item.type == "五行" && item.StoneBeside(-1) == null => "它已经是最低的一阶，再拆就只剩灰了。",
        _ => null,
    };

    /// <summary>Nobody gets back what a new art takes the place of.</summary>
    string WhatIsForgotten(explainsData book) => Gifts.DisplacedBy(book, TagName) is { } art ? $"原来的【{art}】就忘了。" : "";

    static void Ask(string question, Action then) => UIManage.GI().ShowConfirmWin(question, then);

    /// <summary>
    /// Keeps the upper limit between 1 and 99: with 250 held the player can choose up to 99, and a
    /// limit of 0 would still be shown as 1. Callers therefore have to rule out an empty stock
    /// beforehand.
    /// </summary>
    static void AskHowMany(string question, int most, Action<int> then) => UIManage.GI().AskForNumber(question, Math.Clamp(most, 1, 99), then);

    void Give(int count)
    {
        // Worked out before the request is sent, because it depends on what the receiver knows,
        // and the gift can change that before the answer is handled.
        string thanks = Gifts.ThanksFor(Key, TagName);
        MarketMessages.Deal.Ask(new() { name = Key, e = SWBPOneClickType.赠送, tagN = TagName, lv = m_uLV, m_oType = MarketTypeE.GiveGongFa, num = count }, outcome =>
        {
            if (outcome.isSuc) Say(thanks);
            else UIManage.GI().Refuse(outcome.tag);
            // Shown anew after a refusal as well as after a success.
            ShowChange();
        });
    }

    /// <summary>
    /// Fills in the key and the bag owner of this cell for the static version, which does the
    /// asking.
    /// </summary>
    void Use(SWBPOneClickType action, int count = 1) => Use(action, Key, TagName, count);

    /// <summary>
    /// The flag chooses the direction: true joins items into a higher one, false takes them apart.
    /// The reply itself is not read, only the windows are refreshed.
    /// </summary>
    void Join(int count, bool isHC) =>
        UseMessages.Join.Ask(new() { n = Key, num = count, isHC = isHC }, _ => ShowChange());

    /// <summary>Asks for it. What is granted happens here as it happened there.</summary>
    public static void Use(SWBPOneClickType action, string key, string tag, int count) =>
        UseMessages.Use.Ask(new() { n = key, _type = action, tag = tag, num = count }, granted =>
        {
            // Renaming ends here: nothing is carried out locally and nothing is refreshed or
            // saved, since the only way on is to log in again.
            if (key == Rename)
            {
                Say("改名成功。");
                // There is no other answer: until he comes in again he goes by a name that his world has forgotten.
                UIManage.GI().ShowConfirmWin("改名后需重进游戏，点击确定后将重进游戏。", Manage.GI().LoginAgain, isBGClickClose: false, OnlyOk: true);
                return;
            }
            if (granted.isTold && action == SWBPOneClickType.参悟) Say(explainsData.HasPondered); // a companion did
            // An answer that is marked as told is not carried out on the player. Otherwise the
            // goods are looked up only now, as the bag may have changed while the request was
            // under way, and a key that is gone by then is passed over.
            if (!granted.isTold && Player.m_dicGoodsNum.GetValueOrDefault(key) is { } goods && goods.toED(key) is { } item) Do(action, item, goods, key, count);
            ShowChange();
        });

    /// <summary>
    /// Asks for the same with several things of the player's. In between he may well be weaker: what all of it was worth is told
    /// with the last answer.
    /// </summary>
    /// <param name="action">What is done with them.</param>
    /// <param name="keys">The things.</param>
    /// <param name="goBackTo">Gives its place back to an inner art that is worth more than what was learned in its stead, and then goes on.</param>
    /// <param name="tell">Tells with which of them it was done.</param>
    public static void UseAll(
        SWBPOneClickType action, IReadOnlyCollection<string> keys, Action<PDWuGongData, Action>? goBackTo = null, Action<IReadOnlyCollection<string>>? tell = null)
    {
        // Strength is measured once, before the first request, and open starts at the full number
        // of keys, so an early answer can't end the count while others are still to be sent. With
        // no keys nothing is reported.
        var (before, open) = (Calculate.getFT(Player), keys.Count);
        List<string> done = [];
        foreach (string key in keys)
        {
            int count = Math.Min(99, (int)Player.getGoodNum(key));
            UseMessages.Use.Ask(new() { n = key, _type = action, tag = Player.getName(), num = count }, _ =>
            {
                // Only granted keys get into the list that tell receives; refused ones merely
                // count down.
                done.Add(key);
                // BetterThan is handed the action itself, so it stands before the test of
                // goBackTo. With the two swapped, the goods would not be used here when no
                // goBackTo is given.
                if (Player.m_dicGoodsNum.GetValueOrDefault(key) is { } goods
                    && Calculate.BetterThan(key, Player, () => goods.toED(key)?.Do(action, new(Player, goods, key, count))) is { } used && goBackTo != null)
                {
                    // Swapping back is one more thing to wait for, and must be counted before it
                    // starts. With two keys of which the first swaps back, open goes from 2 to 3,
                    // and three calls of Answered bring it to 0.
                    open++;
                    goBackTo(used, Answered);
                }
                Answered();
            }, refused: _ => Answered());
        }

        void Answered()
        {
            // Only the last answer reports, with the difference over all the keys together. The
            // refresh below happens on each answer.
            if (--open == 0)
            {
                if (done.Count > 0) tell?.Invoke(done);
                StrengthNews.Tell(Player, Calculate.getFT(Player) - before);
            }
            ShowChange();
        }
    }

    // a book without words: which elements does the reader think of?

    static void ChooseElements(string book)
    {
        // The callback below finds the chosen row in this same list, so its order decides which
        // number is sent.
        var choices = WordlessBook.ElementsOf(book, Player);
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "选择五行",
            colName = ["名称"],
            ClickText = "选择",
            sel_listD = choices.ConvertAll(elements => new List<string> { string.Concat(elements) }),
            ClickCB = chosen => AskHowMany(
                $"你选择了【{chosen}】属性，天书中的功法属性将会是此{chosen.Length}种属性中一个。你有{(int)Player.getGoodNum(book)}个该物品，请选择你要使用的个数。",
                (int)Player.getGoodNum(book), count =>
                {
                    SimpleSelWin.GI()?.Remove();
                    // For such a book the tag carries the index of the chosen elements instead of
                    // a person's name: the third row is sent as "2".
                    Use(SWBPOneClickType.使用, book, $"{choices.FindIndex(elements => string.Concat(elements) == chosen)}", count);
                }),
        }, Session.Current.Stage.Windows.OfType<IShowsPerson>().OfType<Window>().LastOrDefault());
    }
}

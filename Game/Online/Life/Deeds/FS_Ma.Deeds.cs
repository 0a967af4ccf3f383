/*
 * Carries out the deeds that the player picks at the places above. Each goes through a request of
 * DeedMessages, and its outcome is handled in the callback or left to the server. Taking the
 * basket and paying for a permit or a beggar ask the server first, since the question to the
 * player depends on the answer; pondering, appraising and resetting ask the player first. Results
 * appear as popups, on cards or in the chat log, and no state is kept here between calls.
 */
using System.Globalization;

namespace Varnok;

// What one does at the places above.
public static partial class FS_Ma
{
    const string Oldest = "虚空老人", Appraiser = "欧阳立", Beggar = "小乞丐";

    static ChatWindow Log => ChatWindow.GI();

    static void Ask(string question, Action then) => UIManage.GI().ShowConfirmWin(question, then);

    /// <summary>
    /// The basket is fetched before the question, so that nobody is asked to confirm taking
    /// nothing.
    /// </summary>
    public static void WS_NaQuSonLS() => DeedMessages.Basket.Ask(basket =>
    {
        if (basket.m_oDic.Count == 0) UIManage.GI().Refuse(DeedKeywords.IsEmpty);
        else Ask("你确定要全部拿取么？该操作无法返回。", () => DeedMessages.TakeBasket.Ask(new()));
    });

    /// <summary>The card stays until nothing more can be had today.</summary>
    public static void WS_TanXunLS(CharacterWin card) => DeedMessages.Search.Ask(new(), _ =>
    {
        // The count comes from DoneToday, not from the answer. With a limit of 3 and 2 searches
        // counted, 1 is left and the card stays; at 0 it is closed.
        int left = DoneToday.MostSearches - DoneToday.GI().Of(DoneToday.Search);
        card.SetMoneyL(DeedKeywords.SearchesLeft(left));
        if (left <= 0) CharacterManage.GI().Close(card);
    });

    /// <summary>Buys a permit for a duel, or gives to a beggar; the price is asked for first.</summary>
    public static void WS_FreeFS_JueDouXuKe(bool isCheck, bool isJD, double known = 0) => DeedMessages.Permit.Ask(new() { isCheck = isCheck, isJD = isJD, ls = known }, told =>
    {
        // The answer's isCheck decides, not the argument. The first round brings the price, the
        // second, after his consent, pays and ends here. If the price has gone up in between, say
        // from 5 to 7, an answer marked as a check leads on to the question again, now with 7.
        if (!told.isCheck)
        {
            if (!isJD) CharacterManage.GI().Listen(Beggar, () => ChatWindow.GI().Narrate(TownWords.GI().施舍));
            return;
        }
        string price = told.ls.ToString(CultureInfo.InvariantCulture);
        if (ManagePerson.GI().m_oPlayerPD.getLS_Num() < told.ls)
            UIManage.GI().Refuse(told.isJD
                ? $"目前购买一个决斗许可需花费 {price}个灵石，你身上没有这么多。"
                : $"想给他{price}个灵石，你把口袋翻过来，也凑不出这个数。");
        else Ask(told.isJD ? $"目前购买一个决斗许可需花费 {price}个灵石，你确定购买么？\n一天头十回切磋用不着它。" : $"你确定给予他 {price}个灵石么？", () =>
        {
            CharacterManage.GI().StartRemoveCharacterWin();
            // Sends along the price he has just agreed to, so that the server can tell whether it
            // still holds.
            WS_FreeFS_JueDouXuKe(isCheck: false, told.isJD, told.ls);
        });
    });

    public static void WS_CanWuJS(AnswerCall call) => call.AskFirst($"花1点行动力，今天还能参悟{DoneToday.MostPonderings - DoneToday.GI().Of(DoneToday.Pondering)}回。"
        + "参悟剑法多半有得，也有可能走火入魔，退一点修为，你确定要参悟么？", () =>
    {
        // The cards are closed at once, without waiting for how the pondering ends.
        DeedMessages.Ponder.Ask();
        CharacterManage.GI().StartRemoveCharacterWin();
    });

    public static void WS_XK_GetDaoLing() => DeedMessages.Age.Ask(told =>
    {
        // A group without a season in TotalRank gets the same words as idx 0, too young.
        string group = told.idx != 0 && TotalRank.GI().getIdxD(told.idx) is { } season
            ? $"可以在【{season.name}界石】处报名比试。"
            : TotalRank.GI().TooYoung;
        string born = G_Fun.getDT_ByInt(told.birthT).ToString("yyyy年MM月dd日HH点mm分", CultureInfo.InvariantCulture);
        CharacterManage.GI().Answer(Oldest, $"这位道友你于公元历{born}诞生于此世间，道龄为{told.year.ToString("F1", CultureInfo.InvariantCulture)}年，{group}");
    });

    public static void WS_WH_JianDing(AnswerCall call) => call.AskFirst("你确定要鉴定五行么？"
        + "一个人一个属性一生只可鉴定一次，且只受修真天赋影响。" + Prospect, () => DeedMessages.Appraise.Ask(found =>
    {
        // An average of 0 means that it was known before, so this must return before any gift is
        // written to the player.
        if (found.avg_num == 0)
        {
            UIManage.GI().ShowCenterText("你已经鉴定过了");
            return;
        }
        foreach (var (element, gift) in found.m_oDicZZ) ManagePerson.GI().m_oPlayerPD.SetWH_ZZ(element, gift);
        UIManage.GI().ShowCenterText("鉴定成功");
        Remark(found.avg_num);
    }));

    /// <summary>What he would find now: whoever waits until he is more gifted finds more.</summary>
    static string Prospect
    {
        get
        {
            int gift = ManagePerson.GI().m_oPlayerPD.XiuZhenZhiZi;
            // If MostGift doesn't cut it short, a gift of 80 gives 60 to 100 and the advice that
            // it isn't worth it yet; 90 gives 70 to 110 and no advice, as one element may pass
            // 100.
            var (least, most) = WS_WH_JianDingRC.Range(gift);
            string advice = most > 100 ? "" : "，还不划算";
            return "\n哪一行过了一百，往后给它升级就省经验；不到一百，反倒多费些。没鉴过的按一百算。\n"
                + $"你的修真资质是{gift}，眼下去鉴，每一行在{least}到{most}之间{advice}。"
                + "推箱子和奇遇会让资质长高，长高了再来，鉴出来的也高。";
        }
    }

    /// <summary>He only speaks up when somebody is worth it.</summary>
    static void Remark(int gift)
    {
        // This is the average over the elements, so a single one above 100 may not be enough. Up
        // to 80 nothing is said at all.
        if (gift > 100) Log.Report("石柱突然大放异彩，这好像预示着什么。");
        bool isFeMale = ManagePerson.GI().m_oPlayerPD.isFeMale;
        string? words = gift switch
        {
            > 100 => $"这，这，{(isFeMale ? "姑娘" : "公子")}看来日后前途不可限量，未来必将成就一番丰功伟业！",
            > 90 and < 100 => $"石柱居然有反应了，{(isFeMale ? "小姑娘" : "小兄弟")}真是天生修炼的人才！",
            > 80 and < 90 => "咦，年轻人看起来天赋不错！",
            _ => null,
        };
        if (words != null) Log.addText(Log.getRoleSayS(Appraiser, words)); // what he found stands on a card already
    }

    /// <summary>
    /// No points are changed locally after the reset. The box therefore can't be clicked away and
    /// offers only OK, which logs in again.
    /// </summary>
    public static void WS_MI_ChongZhiJiaDian(AnswerCall call) => call.AskFirst(
        "你确定要重置加点么？该操作会重置主角以及所有队友的加点，另外只可重置一次。", () => DeedMessages.ResetPoints.Ask(_ =>
        UIManage.GI().ShowConfirmWin("重置成功，请重新登录游戏。", Manage.GI().LoginAgain, isBGClickClose: false, OnlyOk: true)), isLoss: true);

    public static void WS_EC_GetInfo() => DeedMessages.Economy.Ask(told =>
    {
        // A page that is already open takes the new numbers instead of a second one being laid
        // over it.
        if (JingJiWin.GI() is { } open) open.Flush(told);
        else UIManage.GI().ShowJingJiWin(told);
    });
}

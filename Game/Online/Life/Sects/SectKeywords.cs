/*
 * Connects the sentences chosen in conversations with what can be done in a sect. All maps each
 * keyword to an action, and for some of them to a test that gives a reason why it would be in vain
 * now. Actions that need a text or a number first open a written question, whose confirming
 * keyword then reads the card's input. Most end in a request through SectMessages, and the windows
 * and chat change only in its reply. Membership and leadership are read from DoneToday, so the
 * tests depend on those counters being up to date.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The words of sects, from the stone by the gate to the hall on the mountain.</summary>
static class SectKeywords
{
    /// <summary>
    /// A function in InVain returns null where the way is open, otherwise a short reason. Keywords
    /// without an entry there have no such test. Leaving takes two requests, the own sect and then
    /// the first page of all sects, because the warning differs if that page lists only one.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "free_前往宗门", "to the player's own sect", _ => SectMessages.GoIn.Ask(_ => LiLianMa.EnterFuBen4ID(LiLianMa.Sect)) },
            { "free_创立宗门", "how is it to be called?", call => call.AskInWriting(CW_TypeEnum.宗门创建) },
            { "free_加入宗门", "which one?", call => call.AskInWriting(CW_TypeEnum.宗门加入) },
            { "free_退出宗门", "leaves it", _ => SectMessages.Look.Ask(new(), own =>
                BoardMessages.Sects.Ask(new() { page = 1 }, all => AskToLeave(own.zm_rc, isOnlyOne: all.list_rc.Count == 1))) },
            { "fs_宗门名册", "which sects are there?", call => call.Then(() => F_Rank_Ma.WS_Free_GetZM_Rank(1)) },
            { "fs_宗门确定名称", "founds a sect of that name", Found },
            { "fs_宗门确定加入", "joins the sect of that number", call => With(call, "ID不能为空。", id => Join(id, CharacterManage.GI().RemoveAllCharacterWin)) },
            { "fs_宗门确定捐献", "gives it so many spirit stones", call => With(call, "数量不能为空。", Donate) },
            { "fs_宗门确定战力", "who joins must be so strong", call => With(call, "战力不能为空。", power => SetThreshold(power, call.Card)) },
            { "f_zm_查看", "the sect, its offices and members", _ => Show(0) },
            { "f_zm_任免", "gives somebody an office", _ => ZM_RenMian.Ask(isRenM: true) },
            { "f_zm_罢黜", "takes somebody's office", _ => ZM_RenMian.Ask(isRenM: false) },
            { "f_zm_悟道", "what does the sect study?", _ => ZM_WuDao.Ask(isLearn: false, "") },
            { "f_zm_学习", "who wants to learn from it?", _ => Teach() },
            { "f_zm_三界征战", "it doesn't go to war yet", _ => UIManage.GI().Refuse(Refusal.NotOpen) },
            { "f_zm_战力要求", "how strong must one be to join?", call => call.AskInWriting(CW_TypeEnum.宗门战力要求) },
            { "f_zm_捐献", "how much is to be given?", call => call.AskInWriting(CW_TypeEnum.捐献) },
            { "f_zm_扩建", "makes the sect larger", _ => Expand() },
        },
        InVain = new()
        {
            ["free_前往宗门"] = _ => IsMember ? null : None,
            ["free_创立宗门"] = _ => IsMember ? Settled : WhyNotFound(),
            ["free_加入宗门"] = _ => IsMember ? Settled : null,
            ["free_退出宗门"] = _ => IsMember ? null : None,
            ["f_zm_三界征战"] = _ => "还没开打",
            ["f_zm_任免"] = _ => Leads ? null : ForHeads,
            ["f_zm_罢黜"] = _ => Leads ? null : ForHeads,
            ["f_zm_战力要求"] = _ => Leads ? null : ForHeads,
            ["宗门给予"] = _ => !IsMember ? None : DoneToday.GI().IsOver(DoneToday.Helped) ? "今天交满了" : null,
            ["f_zm_扩建"] = _ => !Leads ? ForHeads : DoneToday.GI().Of(DoneToday.SectCanGrow) > 0 ? null : "还没攒够",
        },
        Results = new() { { "宗门给予", "the sect's errand is done; what it brings comes as news", _ => { } } },
    };

    internal const string None = "还没有宗门";
    const string Settled = "已有宗门", ForHeads = "宗主来定";

    /// <summary>
    /// Membership is a counter in DoneToday; anything above 0 counts.
    /// </summary>
    internal static bool IsMember => DoneToday.GI().Of(DoneToday.InSect) > 0;

    /// <summary>He is its head or deputy.</summary>
    internal static bool Leads => DoneToday.GI().Of(DoneToday.LedSect) > 0;

    /// <summary>
    /// The realm is tested before the stones, so whoever lacks both hears of the realm. Owning
    /// exactly the price is enough.
    /// </summary>
    static string? WhyNotFound()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        return XiuLianJingJie.GI().CultivationRealm(player).JJ_Idx < SectMessages.LeastRealm ? "要元婴期"
            : player.getLS_Num() < SectMessages.PriceOfSect ? "灵石不够" : null;
    }

    /// <summary>
    /// Reads a whole number from the card and passes it on only if it parses. It is read as a long
    /// so that 3000000000, too big for an int, gets its own message instead of being called no
    /// number. A minus sign is accepted, so limits from below are up to the receiver.
    /// </summary>
    static void With(AnswerCall call, string nothing, Action<int> then)
    {
        string text = call.Card.getInputS().Trim();
        if (text.Length == 0) UIManage.GI().Refuse(nothing);
        else if (!long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long number)) UIManage.GI().Refuse("只能输入数字。");
        else if (number > int.MaxValue) UIManage.GI().Refuse("这个数太大了。");
        else then((int)number);
    }

    static void Found(AnswerCall call)
    {
        // Trimmed first, so a name of nothing but spaces counts as empty.
        string name = call.Card.getInputS().Trim();
        if (name.Length == 0) UIManage.GI().Refuse("新的名字不能为空。");
        else SectMessages.Found.Ask(new() { name = name }, _ =>
        {
            UIManage.GI().ShowCenterText("创建宗门成功");
            ChatWindow.GI().addText($"【{UI_Fun.Quote(name)}】立起来了，匾上的字还没有干。眼下宗里只有你一个。跟牌坊下的老石匠说“去我的宗门”，就进得去。");
            // The card closes only after the reply, so the typed name stays in view until then.
            CharacterManage.GI().Close(call.Card);
        });
    }

    /// <summary>
    /// Asks twice: with isCheck, to learn the name for the confirmation, and after the player
    /// agrees without it, to join. The caller's joined action runs first in the second reply, so
    /// each caller can close its own windows.
    /// </summary>
    internal static void Join(int id, Action joined) => SectMessages.Join.Ask(new() { zm_id = id, isCheck = true }, found =>
        UIManage.GI().ShowConfirmWin($"你确定要加入【{found.name}】吗？", () => SectMessages.Join.Ask(new() { zm_id = id }, _ =>
        {
            joined();
            UIManage.GI().ShowCenterText("加入成功，你可以前往宗门了");
            ChatWindow.GI().addText($"你拜进了【{UI_Fun.Quote(found.name)}】，领到一块腰牌，背面还没有字。");
        })));

    static void Donate(int number)
    {
        // How much may still be given depends on what DoneToday records as given already. A gift
        // exactly as large as this room passes; one more is refused, with the limit and the room
        // in the message.
        int room = SectMessages.RoomForGifts(DoneToday.GI().Of(DoneToday.Given));
        if (number < SectMessages.LeastGift) UIManage.GI().Refuse(SectMessages.TooLittle);
        else if (number > room) UIManage.GI().Refuse(string.Format(CultureInfo.InvariantCulture, TownWords.GI().回绝["捐够了"], SectMessages.MostGifts, room));
        else UIManage.GI().AskToPay(number, $"你确定要捐献{number}个灵石么？\n宗门给你记{number / SectMessages.StonesForThanks}点贡献。", () => SectMessages.Donate.Ask(new() { num = number }, given =>
        {
            // Both amounts come from the reply, not from the number typed or the points forecast
            // in the question.
            UIManage.GI().ShowCenterText($"宗门灵石增加了{given.ls}个");
            UIManage.GI().ShowCenterText($"你获得了 {given.gx} 宗门贡献");
            ChatWindow.GI().Report($"宗门给你记了{given.gx}点贡献。"); // beside the stones that it cost
            CharacterManage.GI().RemoveAllCharacterWin();
        }));
    }

    /// <summary>Whoever comes alone isn't asked who wants to learn.</summary>
    static void Teach()
    {
        // With companions a window asks who is to learn; without any the player's own name is
        // passed on directly.
        if (ManagePerson.GI().m_oPlayerPD.Companions.Any()) UIManage.GI().ShowZongMenXueXiSel(ZM_XueXiSel.Learn);
        else ZM_WuDao.Ask(isLearn: true, ManagePerson.GI().m_oPlayerPD.getName());
    }

    /// <summary>
    /// The price is the same whatever threshold is set. The card closes only when the reply has
    /// come.
    /// </summary>
    static void SetThreshold(int power, CharacterWin card) => UIManage.GI().AskToPay(SectMessages.PriceOfThreshold,
        $"你确定要设定战力{power}为最低加入战力要求么？该操作将花费{SectMessages.PriceOfThreshold}个灵石。",
        () => SectMessages.SetThreshold.Ask(new() { ft = power }, _ =>
        {
            UIManage.GI().ShowCenterText("设定战力成功，可在宗门信息查看");
            CharacterManage.GI().Close(card);
        }));

    /// <summary>
    /// The first request, with pre set, brings the price for the question; only the second, sent
    /// after the player agrees, is followed by the message of success.
    /// </summary>
    static void Expand() => SectMessages.Expand.Ask(new() { pre = true }, price =>
        UIManage.GI().ShowConfirmWin($"扩建需消耗{price.ls}宗门灵石和{price.fzd}发展度，你确定要扩建么？扩建可以拥有更多的人数上限和更高级的技能。",
            () => SectMessages.Expand.Ask(new(), _ => UIManage.GI().ShowCenterText("扩建成功"))));

    /// <summary>
    /// Decides whether the player may go at all and what he is warned of. While others remain,
    /// whoever stands first in the sect's list is refused and told that an heir is needed. Alone he
    /// may go, and isLast adds the warning that the sect ends with him.
    /// </summary>
    internal static void AskToLeave(ZM_BaseInfoRC own, bool isOnlyOne = false)
    {
        string me = Manage.GI().m_sID;
        // The ids are compared as text. An empty first place gives an empty string, which doesn't
        // match the player's id.
        if (own.numPD > 1 && $"{ZM_PD_BaseC.getList(own.dicHX_PD)[0].one?.id}" == me) UIManage.GI().Refuse(SectMessages.NeedsHeir);
        else Leave(int.Parse(me, CultureInfo.InvariantCulture), isLast: own.numPD == 1, isOnlyOne: isOnlyOne);
    }

    /// <summary>Shows somebody the door, or goes himself. A sect ends with its last member.</summary>
    /// <param name="id">Who leaves.</param>
    /// <param name="shownOut">His name, if he doesn't do it himself.</param>
    /// <param name="isLast">Nobody stays.</param>
    /// <param name="isOnlyOne">There is no other sect to go to.</param>
    internal static void Leave(int id, string? shownOut = null, bool isLast = false, bool isOnlyOne = false) =>
        UIManage.GI().AskBeforeLoss("你确定要" + (shownOut != null ? $"逐出{shownOut}么？5天内无法再次加入本宗门。" : "离开宗门么？这将5天内无法再次加入该宗门。\n攒下的贡献带不走。")
            + (isLast ? "\n宗里只剩你一个了。你一走，匾就摘下来，柜里的灵石也跟着散了。"
                : isOnlyOne ? "\n这一界眼下就这一家。走了，这五天没有差事可领，也没有人教你。" : ""), () => SectMessages.Leave.Ask(new() { isZhuChu = shownOut != null, id = id }, gone =>
        {
            // The reply says whether somebody was shown out. Then an open sect window drops that
            // member from its list; with no window open there is nothing to update.
            if (gone.isZhuChu) ZM_BaseInfo.GI()?.SubOneID(gone.id);
            UIManage.GI().ShowCenterText(gone.isZhuChu ? "逐出成功" : "退出成功");
            // Only a player who left by himself gets a farewell in the chat, and its wording
            // depends on whether he was the last.
            if (!gone.isZhuChu) ChatWindow.GI().addText(isLast ? "你把匾摘下来，夹在胳膊底下，走了。" : "你把腰牌放在桌上，走了。谁也没锁门。");
        }));

    /// <summary>Shows a sect; 0 is the player's own.</summary>
    internal static void Show(int id) => SectMessages.Look.Ask(new() { checkID = id }, found => UIManage.GI().ShowZongMen(found));
}

public sealed partial class UIManage
{
    /// <summary>
    /// Sect, threshold and permission to join come from one reply, so they describe the same
    /// moment.
    /// </summary>
    public void ShowZongMen(WS_ZM_ChaKanRC found) => Over(new ZM_BaseInfo(found.zm_rc, found.min_ft, found.canJoin));

    public void ShowRenMian(WS_ZM_RenMianRC rc) => Over(new ZM_RenMian(rc));

    public void ShowWuDao(WS_ZM_WuDaoListRC rc, string pd_name) => Over(new ZM_WuDao(rc, pd_name));

    /// <summary>
    /// The type says what the chosen person is wanted for; Teach passes ZM_XueXiSel.Learn.
    /// </summary>
    public void ShowZongMenXueXiSel(string type) => FromScreen(new ZM_XueXiSel(type));
}

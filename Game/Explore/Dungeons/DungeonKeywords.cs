/*
 * Binds dungeon, journey and tribulation keywords to code through one table, All. Its Results
 * handlers take a story node, its Answers handlers take the chosen answer together with its card,
 * and InVain gives a short reason why an answer would be useless now, or null. The methods below
 * the table do the work that doesn't fit into a lambda, mostly by reading the dungeon from the
 * card and passing it on to LiLianMa, WoFangWin or RolePlay. Nothing is stored here: a lost
 * tribulation, for instance, lives in LiLianMa.isLeiJi_Lose, which some entries set and others
 * read.
 */
namespace Varnok;

/// <summary>The words of dungeons, journeys and tribulations.</summary>
static class DungeonKeywords
{
    /// <summary>
    /// Key of a result and of an answer alike; both set LiLianMa.isLeiJi_Lose, on which the entries
    /// for 渡劫没开始 and the text in IfHeStays depend.
    /// </summary>
    internal const string ThunderIsGone = "渡劫结束";
    internal const string Tired = "没力气了";
    /// <summary>
    /// The two words that WS_F_PDFB_XiuLianC.type knows; resting passes null in their place.
    /// </summary>
    const string Inner = "内功", Cultivation = "心法";

    /// <summary>
    /// In InVain the first reason that applies wins, so the order of a chain decides what the
    /// player reads: an unfinished earlier dungeon is named before his age, a missing key or his
    /// strength. Null lets the answer through, as with an ft_rate of 99, while 100 gives 已经满了. A
    /// key that ends in * takes its remainder from call.Rest.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { "副本结束", "the run has come to its end", _ => LiLianMa.FuBenEnd() },
            { "副本-通过", "somebody's own dungeon is done; its reward waits in the bedroom", _ => { LiLianMa.HasTravelled(); CharacterManage.GI().WhenRead(Passed); } },
            { ThunderIsGone, "the tribulation is lost; there is no second one here", _ => LiLianMa.isLeiJi_Lose = true },
            { "副本-退出", "out of the dungeon, whose tale ends so where it counts", GoHome },
            { "副本-失败", "the fight was lost; the dungeon has something to say about it", _ => CharacterManage.GI().WhenRead(Lost) },
        },
        Answers = new()
        {
            { "Free_历练", "the coachman's list", call => call.Then(UIManage.GI().ShowLiLianwin) },
            { "fs_历练", "the journeys of the three worlds", call => call.Then(() => UIManage.GI().ShowFS_LiLianWin(isWH: false)) },
            { "fs_五行之境", "the realms of the elements", call => call.Then(() => UIManage.GI().ShowFS_LiLianWin(isWH: true)) },
            { "进入副本", "into the dungeon of the card", Enter },
            { "free_传送", "into the clouds, where the tribulation waits", _ => FaceTribulation() },
            { ThunderIsGone, "not today", _ => LiLianMa.isLeiJi_Lose = true },
            { "副本-退出", "out of the dungeon", _ => LiLianMa.Left() },
            { "free_返回卧房", "back to the bedroom", call => call.Then(UIManage.GI().ShowWoFangGo) },
            { "副本挂机", "goes there in idle hours", call => WoFangWin.Travel(DungeonOf(call)) },
            { "副本设定", "what to hope for there", call => WoFangWin.Hope(DungeonOf(call)) },
            { "副本-扫荡", "its rewards without the way", call => LiLianMa.Sweep(DungeonOf(call), () => WoFangWin.TellSwept(call.Card, DungeonOf(call))) },
            { "副本-领取历练", "what the journey of idle hours has brought", call => WoFangWin.GI()?.Fetch(DungeonOf(call)) },
            { "副本-领取通关奖励", "what waits for whoever has come through", Claim },
            { "副本-重置", "begins somebody's own dungeons anew", call => WoFangWin.Reset(DungeonOf(call)) },
            { "副本-提升状态", "gifts keep him strong there", call =>
                CharacterManage.GI().ShowCharacterWin(call.Card.getCOD(), isAdd: true, DungeonOf(call), type: CW_TypeEnum.人物副本_提升) },
            { "副本-给予物品", "gives things", call => WoFangWin.Strengthen(DungeonOf(call), WS_F_PDFB_UP_FT_C.Goods) },
            { "副本-给予灵玉", "gives jade", call => WoFangWin.Strengthen(DungeonOf(call), WS_F_PDFB_UP_FT_C.Jade) },
            { "副本-修真", "practises as whom he is there", _ => RolePlay.Practise(Cultivation, isFullHP: false) },
            { "副本-炼体", "practises the body there", _ => RolePlay.Practise(Inner, isFullHP: false) },
            { "副本-休息", "rests there", _ => RolePlay.Practise(null, isFullHP: true) },
            { "副本-进入_*", "into the next of his dungeons", call => RolePlay.Pass(isEnter: true, call.Rest) },
            { "副本-离开", "back to the one before", _ => RolePlay.Pass(isEnter: false, $"{Manage.GI().m_uChapterPart}") },
            { "副本-失败", "it was lost here", _ => CharacterManage.GI().WhenRead(Lost) },
        },
        Effort = new() { ["副本-修真"] = 1, ["副本-炼体"] = 1, ["副本-休息"] = 1 },
        InVain = new()
        {
            ["副本挂机"] = card => WoFangWin.IsThere(DungeonOf(card)) ? "正在历练" : null,
            ["副本-领取历练"] = _ => WoFangWin.GI()?.HasBroughtNothing == true ? "还没攒满一份" : null,
            ["副本-休息"] = _ => ManagePerson.GI().m_oPlayerPD.IsRested ? "不累" : null,
            ["副本-进入_*"] = _ => DoneToday.GI().Of(DoneToday.Lived(Manage.GI().m_uChapterPart)) > 0 ? null : "先走到底",
            ["free_传送"] = _ => WhyNoThunder,
            ["渡劫没开始"] = _ => LiLianMa.isLeiJi_Lose ? "雷收了，下回再来" : null,
            ["进入副本"] = card => card.getPostD() is not FuBenOne_D dungeon ? null
                : dungeon.waitsFor.Length > 0 ? $"先走完{dungeon.waitsFor}"
                : dungeon.IsTooYoung(ManagePerson.GI().m_oPlayerPD) ? "这船只渡大人"
                : LiLianMa.Lacks(dungeon.id) ? $"缺{FuBenD_Ma.Key}"
                : dungeon.IsTooMuchFor(ManagePerson.GI().m_oPlayerPD) ? Tired : null,
            ["副本-提升状态"] = card => DungeonOf(card).ft_rate >= 100 ? "已经满了" : null,
            ["副本-给予物品"] = card => HowMany(DungeonOf(card).ft_r_name),
            ["副本-给予灵玉"] = card => HowMany(DungeonOf(card).ft_ly_r_name),
            ["副本-领取通关奖励"] = card => !DungeonOf(card).isEnd ? "走到底才有" : DungeonOf(card).isTaken ? "领过了" : null,
            ["副本-重置"] = card => DungeonOf(card).isBegun ? null : "还没开头",
            ["副本-扫荡"] = card => !DungeonOf(card).isEnd ? "走到底才行" : LiLianMa.CanPayForSweep ? null : Tired,
        },
        Prices = new() { { "渡劫没开始", "no tribulation was lost here", AskForLuck } },
    };

    /// <summary>Why none comes yet, in a word or two; null when the player may face the next one.</summary>
    internal static string? WhyNoThunder => XiuLianManage.TooEarly() == null ? null
        : XiuLianManage.IsBelowThunder ? "雷不找你"
        : XiuLianJingJie.GI().NextThunder(ManagePerson.GI().m_oPlayerPD) == null ? "到顶了"
        : "修真没满";

    static FuBenOne_D DungeonOf(AnswerCall call) => DungeonOf(call.Card);

    /// <summary>
    /// The card must carry a FuBenOne_D. Another type throws here, while null passes the cast and
    /// fails at the first use of the result; 进入副本 in InVain therefore tests the type itself and
    /// doesn't come through here.
    /// </summary>
    static FuBenOne_D DungeonOf(CharacterWin card) => (FuBenOne_D)card.getPostD()!;

    /// <summary>
    /// Gives a reason for InVain, not a number: null from one piece upwards, the text at zero.
    /// </summary>
    static string? HowMany(string gift) => WoFangWin.Owned(gift) > 0 ? null : "身上没有";

    static void Enter(AnswerCall call)
    {
        var dungeon = DungeonOf(call);
        if (LiLianMa.LacksKey(dungeon.id) || call.IsInVain()) return; // nobody is asked whether he is sure of what can't be done yet
        // Runs at once or after the confirmation. Whether the bedroom is open is looked up only
        // when the dungeon is entered, and only then is the way back to it handed over.
        void Go() =>
            call.Then(() => LiLianMa.EnterFuBen(dungeon, WoFangWin.GI() == null ? null : UIManage.GI().ShowWoFangGo));
        // The kind of card decides which warning counts: on a 人物副本 card only weakness asks, and
        // isDayOne is ignored; on other cards only isDayOne asks. Null means that he enters
        // without a question.
        string? question = call.Card.getE() == CW_TypeEnum.人物副本
            ? dungeon.IsTooWeak ? "当前战力发挥较低，可以给予物品提升状态，你确定直接进入吗？\n一天只进一趟：在里头输了还能再打，离开就等明天。" : null
            : dungeon.isDayOne ? "此类副本一天只能进入一次，并且副本获得的道具离开后就会消失，你确定要进入么？" : null;
        if (question == null) Go();
        else UIManage.GI().ShowConfirmWin(question, Go);
    }

    static void FaceTribulation()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        // TooEarly gives the reason for a refusal, or null when the tribulation may begin.
        if (XiuLianManage.TooEarly() is { } why) UIManage.GI().Refuse(why);
        else UIManage.GI().ShowConfirmWin($"你确定要开始渡劫么？渡劫成功将会影响比武大会中的分组。{XiuLianManage.BeforeThunder}", () =>
        {
            // Pills are used only after he has confirmed, and before he enters, so declining costs
            // none.
            if (XiuLianManage.PillsToWear.Length > 0) XiuLianManage.UseDuJieDan();
            LiLianMa.EnterFuBen4ID($"{MapPart.FirstTribulation + player.m_uJJ_Idx}");
        });
    }

    /// <summary>
    /// Leaves the call untouched unless a tribulation was lost; then it refuses with the reason and
    /// ends the call.
    /// </summary>
    static void AskForLuck(PriceCall call)
    {
        if (!LiLianMa.isLeiJi_Lose) return;
        call.Refuse("你已经渡劫失败。");
        call.End();
    }

    static void Claim(AnswerCall call)
    {
        // Read before the cards are removed, since the reply comes back to a callback that needs
        // the id. The cards go without waiting for that reply, and if the bedroom is closed by
        // then, nothing is marked there.
        string dungeon = DungeonOf(call).id;
        BedroomMessages.Reward.Ask(new() { fb_id = dungeon }, _ => WoFangWin.GI()?.HasTaken(dungeon));
        CharacterManage.GI().RemoveAllCharacterWin();
    }

    /// <summary>
    /// The result goes through here, whereas the answer of the same name calls only LiLianMa.Left,
    /// so giving up doesn't count as having travelled.
    /// </summary>
    static void GoHome(NodeCall call)
    {
        if (call.Node.isNet) LiLianMa.HasTravelled(); // and not whoever gives up
        LiLianMa.Left();
    }

    /// <summary>
    /// Runs once the text of 副本-通过 has been read. HadPrizeBefore decides on the message, on the
    /// hint in the chat and on isTaken below.
    /// </summary>
    static void Passed()
    {
        UIManage.GI().ShowCenterText(LiLianMa.HadPrizeBefore ? "又走到底了。这儿的奖励只有头一回有，你领过了" : "已通关，在进入副本处可领取奖励");
        if (!LiLianMa.HadPrizeBefore) ChatWindow.GI().Report("走到底了。奖励搁在卧室：翻到“机遇”，点这一段的“详情”，就能领。"); // he may tap the card away
        CharacterManage.GI().RemoveAllCharacterWin();
        // A clone, because isTaken is set for this card alone and mustn't change the dungeon in
        // Here. Without a current dungeon it ends with the message, and no card follows.
        if (FuBenD_Ma.Here?.Clone() is not { } dungeon) return;
        dungeon.isTaken = LiLianMa.HadPrizeBefore;
        LiLianOne.Explain(dungeon, CW_TypeEnum.副本通过);
    }

    /// <summary>Not every place has a card for those who lose there.</summary>
    static void Lost()
    {
        // Without such a card nothing happens, and the open cards stay, because they are removed
        // only after this check.
        if (CharacterManage.GI().getDByName("副本失败") is not { } card) return;
        CharacterManage.GI().RemoveAllCharacterWin();
        // The warning is appended to a clone; written into the object that getDByName gave, it
        // could pile up with each defeat.
        card = card.Clone();
        card.explain += IfHeStays;
        CharacterManage.GI().ShowCharacterWin(card, isCanClickBG: false, type: CW_TypeEnum.副本失败);
    }

    /// <summary>What he should know first: no salve helps against a thunder that is over, and without one he won't fight again.</summary>
    static string IfHeStays =>
        LiLianMa.isLeiJi_Lose ? "\n雷落过了，留下来只能看看天，带着什么药也接不成。想再接，出去从头来。"
        : ManagePerson.GI().m_oPlayerPD.getGoodNum(explainsData.Salve) < 1 ? $"\n身上没有{explainsData.Salve}，留下来还能走走看看，手是抬不起来了。"
        : "";
}

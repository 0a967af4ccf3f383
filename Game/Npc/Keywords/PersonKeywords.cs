/*
 * Ties the words of menu nodes about people, coins, training and companions to small rules,
 * gathered in one Keywords value that Keywords.Join can merge with those of other rooms.
 * KeywordCall.Run finds the rule of a word, stores Word, Rest and Amount on the call and then
 * invokes it; the rule reads them there and answers through members such as Gain, Refuse, Lack,
 * Holds or End. Local rules reach the player through the Player property, while Booked rules work
 * on the account they are handed. In the world above, NodeCall skips the local result of a word
 * whose Booked entry has CountsHere false.
 */
namespace Varnok;

/// <summary>
/// The words about persons, their arts and their goods. Those rooms lie below the cards and don't know them.
/// </summary>
static class PersonKeywords
{
    /// <summary>
    /// Keys both the rule in Results and the reason in InVain. The text must equal the rewardName
    /// that nodes carry, or the word counts as unknown.
    /// </summary>
    internal const string HealsOthers = "恢复他人气血";
    const string Coins = "铜钱", Ready = "帮派准备就绪", Member = "青竹帮帮众", OfTheGang = "是" + Member;

    /// <summary>
    /// Join copies Effort and InVain with Dictionary.Add, which throws on a key already present, so
    /// a word listed in them here must not stand in the same list of another room. InVain goes by
    /// the word alone, whichever table runs it: 休息 is an answer, 恢复他人气血 a result, 是青竹帮帮众 a price.
    /// For an entry that ends in *, Rest holds the remainder: 修真_500 meets 修真_* and leaves "500",
    /// which the rule turns into a number.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Results = new()
        {
            { Coins, "so many coins", GainCoins },
            { "帮忙_铜钱", "coins for a helping hand; who takes a side gets more", call => BaoHuFeiManage.GI().getBangMang((int)call.Amount) },
            { "缴纳保护费", "the person pays a part of what he has", call => BaoHuFeiManage.GI().getBHF(call.Name, isAdd: true) },
            { "保护费失败", "the person pays nothing; the point is spent", call => BaoHuFeiManage.GI().getBHF(call.Name, isAdd: false) },
            { "立场", "the stance changes by so much", call => BaoHuFeiManage.GI().addLiChang((int)call.Amount) },
            { "行动力", "so many action points; -1 spends one", ChangePoints },
            { "恢复气血", "the player is well again", _ => Recover() },
            { HealsOthers, "everybody else is well again", _ => HealOthers() },
            { "炼体增加", "so much body experience", call => Train(call, JJEnum.炼体) },
            { "修真增加", "so much cultivation experience", call => Train(call, JJEnum.修真) },
            { "突破瓶颈", "the tribulation of that number is passed", BreakThrough },
            { Member, "the player belongs to the gang", _ => JoinGang() },
        },
        Booked = new()
        {
            { Coins, "so many coins", new((who, amount, _) => Pay(who.Person, amount)) },
            { "帮忙_铜钱", "coins for a helping hand; who takes a side gets more", new((who, amount, _) => Pay(who.Person, BaoHuFeiManage.Thanks(who.Person, (int)amount))) },
            { "立场", "the stance changes by so much", new((who, amount, _) => who.Person.TakeSide((int)amount)) },
            { "free_立场", "the stance changes by so much", new((who, amount, _) => who.Person.TakeSide((int)amount), CountsHere: true) },
            { "行动力", "so many action points; -1 spends one", new((who, amount, _) => who.Spend(-amount)) },
            { "恢复*", "the player and those with him are well again", new((who, _, _) => XiuLianManage.Heal(who.Person, who.Save.m_dicPD_SD.Values), CountsHere: true) },
            { "炼体增加", "so much body experience", new((who, amount, _) => who.Train(amount)) },
            { "修真增加", "so much cultivation experience", new((who, amount, _) => who.Learn(amount)) },
            { "突破瓶颈", "the tribulation of that number is passed",
                new((who, amount, _) => who.Person.m_uJJ_Idx = Math.Max(who.Person.m_uJJ_Idx, (int)amount), CountsHere: true) },
        },
        Answers = new()
        {
            { "修真", "a session of cultivation; the card closes", _ => Practise(XiuLianManage.GI().XiuZhen) },
            { "炼体", "a session of body tempering; the card closes", _ => Practise(XiuLianManage.GI().LianTi) },
            { "休息", "rest; the card closes", _ => Practise(XiuLianManage.GI().XiuXi) },
            { "查看详情", "the person's numbers in place of the text, and back", call => call.Card.ShowState(call.Card.m_oStateGoClone == null, CharacterState.BasePage) },
            { "资助修真", "pays for the person's cultivation", call => Fund(call, XiuLianManage.GI().ZhiZhuXiuZhen) },
            { "资助炼体", "pays for the person's body tempering", call => Fund(call, XiuLianManage.GI().ZhiZhuLianTi) },
            { "加入队伍", "the person comes along; the card closes", Invite },
            { "遣散", "the person goes home", call => DW_Ma.GI().LeftDW(call.Name) },
            { "赌馆老板赌", "a throw against the owner of the gambling house", _ => Gamble() },
            { Ready, "the gang is ready", _ => Player.AddChengHao(Ready) },
        },
        Effort = new() { ["修真"] = 1, ["炼体"] = 1, ["休息"] = 1, ["缴纳保护费"] = 1, ["保护费失败"] = 1 },
        InVain = new()
        {
            ["休息"] = _ => XiuLianManage.IsNobodyTired ? "不累" : null,
            [HealsOthers] = _ => IsNobodyHurt ? "没人受伤" : null,
            [OfTheGang] = card => WhyNoGang(card)?.Short,
            ["资助修真"] = card => HasKeptUp(card, JJEnum.修真),
            ["资助炼体"] = card => HasKeptUp(card, JJEnum.炼体),
        },
        Prices = new()
        {
            { Coins, "so many coins, which go to the person of the card", PayCoins },
            { Ready, "the gang is ready", call => { if (!IsKnownAs(Ready)) call.Refuse("目前帮派尚未准备就绪。"); } },
            { "free_洛阳铲", "a shovel in the bag; it stays there", AskForShovel },
            { OfTheGang, "the player belongs to the gang, and no companion minds", call => { if (WhyNoGang(call.Card) is { } why) call.Refuse(why.Told); } },
        },
        Greetings = new()
        {
            { "拥有武功_*", "the player knows the art; that is enough by itself", call => Enough(call, Player.getWGData(call.Rest) != null) },
            { "拥有物品_*", "the player has the thing; that is enough by itself", call => Enough(call, Player.m_dicGoodsNum.ContainsKey(call.Rest)) },
            { "带着_*", "the player has the thing with him", call => call.Holds &= Player.CountOf(call.Rest) >= 1 },
            { "修真_*", "the player has cultivated so much", call => call.Holds &= Player.XiuZhenExp >= G_Fun.String2Int(call.Rest) },
            { "渡劫_*", "so many tribulations lie behind the player", call => call.Holds &= Player.m_uJJ_Idx >= G_Fun.String2Int(call.Rest) },
            { "今天_*", "the player has done it today, as the shared world counts it", call => call.Holds &= DoneToday.GI().Of(call.Rest) > 0 },
            { "立场_*", "a good stance at least so good, a bad one at least so bad", call => call.Holds &= Reaches(Player.m_uLiChang, G_Fun.String2Int(call.Rest)) },
        },
    };

    /// <summary>
    /// Looked up at each use, not stored: the rules in All are built once, but must act on whoever
    /// is the player when they run.
    /// </summary>
    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    /// <summary>
    /// Adds to the purse of the person given, for the Booked rules; the sum is passed on without a
    /// lower bound being checked here.
    /// </summary>
    static void Pay(M_PData person, double coins) => person.setTongQian(person.getTongQian() + coins);

    /// <summary>
    /// Gain only collects the text; NodeCall.Happen joins it with the node's other gains into one
    /// line at the end.
    /// </summary>
    static void GainCoins(NodeCall call)
    {
        Player.saveTongQian(Player.getTongQian() + call.Amount);
        call.Gain(VerUI_Ma.GI().Exactly((int)call.Amount));
    }

    static void ChangePoints(NodeCall call)
    {
        // Only a positive amount is passed on. Zero and negative ones take the other branch, where
        // subXDL is called once and is told no number.
        if (call.Amount > 0) XiuLianManage.GI().addXDL((int)call.Amount);
        else XiuLianManage.GI().subXDL();
        XiuLianManage.GI().CheckXDL(false);
    }

    /// <summary>Neither the player nor anybody whom he knows has anything to heal. Of his companions the save knows it.</summary>
    internal static bool IsNobodyHurt => Player.IsRested
        && ManagePerson.GI().m_dicRunningID4PD.Values.All(person => person.IsRested || ManageSave.GI().getPD_SD(person.getName()) != null)
        && ManageSave.GI().getPD_SD().Values.All(companion => companion is { nowSD_HP: -1, nowSD_MP: -1 });

    static void Recover()
    {
        // Asked before the healing, because afterwards it could no longer tell whether anything
        // had hurt. The healing itself runs either way.
        if (!Player.IsRested) ChatWindow.GI().Report("你缓过来了，身上没有一处疼。");
        Player.flushHPMP();
    }

    static void HealOthers()
    {
        // The dictionary may hold the player too, and this word is for everybody else.
        foreach (var person in ManagePerson.GI().m_dicRunningID4PD.Values)
            if (person != Player) person.flushHPMP();
        // IsNobodyHurt judges companions by these records of the save, so healing the running
        // persons alone would leave it false and the answer would go on being offered.
        foreach (var companion in ManageSave.GI().getPD_SD().Values) companion.Heal();
    }

    /// <summary>
    /// In the world above nobody grows past his next tribulation; the cap of cultivation holds for both. Whoever is beyond it stays there.
    /// </summary>
    static void Train(NodeCall call, JJEnum kind)
    {
        var discipline = Discipline.Of(kind);
        // The sum is tested before anything is added. With a cap of 1000, 900 plus 100 passes,
        // since the cap itself may be reached; 950 plus 100 does not, and the experience is set to
        // 1000 instead.
        if (Manage.IsOnline
            && XiuLianJingJie.GI().getCanToJJ(Player.m_uJJ_Idx).to is var cap && cap < discipline.ExperienceOf(Player) + call.Amount)
        {
            // Max keeps experience that already lies above the cap: with a cap of 1000, 950 rises
            // to 1000 while 1200 stays 1200.
            if (discipline.IsBody) Player.BodyExp = Math.Max(cap, Player.BodyExp);
            else Player.XiuZhenExp = Math.Max(cap, Player.XiuZhenExp);
            // This text takes the place of the gain: the return comes before Gain and AddXiuLian,
            // so the line about gains doesn't mention the capped experience.
            ChatWindow.GI().addText(XiuLianJingJie.GI().getFullString(discipline.IsBody));
            return;
        }
        // Only an amount that fits under the cap, or one outside the online world, gets here. Told
        // and added amounts are both cut to whole numbers, so 12.7 counts as 12 in each.
        call.Gain($"{(int)call.Amount} {discipline.Experience}");
        XiuLianManage.GI().AddXiuLian(kind, (int)call.Amount);
    }

    static void BreakThrough(NodeCall call)
    {
        // The amount is the index itself, not a step: 3 sets it to 3. Train derives its cap from
        // this index, and the greeting 渡劫_* compares against it.
        Player.m_uJJ_Idx = (int)call.Amount;
        ChatWindow.GI().addText(Rgba.Magenta, "战胜雷劫后，你终于突破了瓶颈！");
    }

    static void JoinGang()
    {
        // This title is what IsKnownAs(Member) looks for, so it opens the answers priced with
        // 是青竹帮帮众, as far as the other checks of WhyNoGang allow.
        Player.AddChengHao(Member);
        UIManage.GI().ShowCenterText(Manage.IsStory && TimeManage.GI().getTimeVerion() > 1 ? "你是帮主，如今也算青竹帮帮众了。" : "你成为了青竹帮帮众。");
    }

    /// <summary>
    /// The action gives no result, so the card closes without asking how the session went.
    /// </summary>
    static void Practise(Action practise)
    {
        practise();
        CharacterManage.GI().StartRemoveCharacterWin();
    }

    /// <summary>
    /// Gives a reason only in the world above, and only for a person who can be found; otherwise
    /// null, which leaves the answer open. KeepsBehind is asked with ZhiZuNum + 1, one more than
    /// the present count.
    /// </summary>
    static string? HasKeptUp(CharacterWin card, JJEnum kind) =>
        KV.isAbove && ManagePerson.GI().Find(card.getCharacterName()) is { } person
            && !XiuLianManage.KeepsBehind(Player, person, kind, XiuLianManage.GI().ZhiZuNum + 1) ? "先练你自己" : null;

    /// <summary>
    /// The refresh is handed to the payer as a callback, so the card, its prices and the lists
    /// change only when pay invokes it, not when this method returns.
    /// </summary>
    static void Fund(AnswerCall call, Action<string, Action> pay) => pay(call.Name, () =>
    {
        call.Card.updateStateGo();
        call.Card.TellAgain(); // he may have come further
        foreach (var answer in call.Card.Buttons) answer.PriceAgain();
        call.Card.LetRead(Window.DoubleTap); // the next time costs more
        IShowsPerson.FlushAll(); // the list of companions may lie below
    });

    /// <summary>In the story a full party asks at once who makes room: the weakest offers to.</summary>
    static void Invite(AnswerCall call)
    {
        // Leaves before the party is touched and before the card is closed, so the player can
        // still choose another answer.
        if (call.IsInVain()) return;
        var party = DW_Ma.GI();
        // MinBy gives null for an empty list of companions; then nobody can make room, and the
        // plain JoinDW below runs as it does outside the story.
        if (Manage.IsStory && !DW_Ma.HasPlace && Player.Companions.MinBy(Calculate.getFT) is { } weakest)
        {
            // Nobody is exchanged yet: JoinDW gets the name of the one who leaves only if the
            // player agrees, and a refusal goes to PutOff.
            UIManage.GI().ShowConfirmWin($"队伍满了。让{weakest.getName()}先回去，换{call.Name}来？",
                () => party.JoinDW(call.Name, call.Node, weakest.getName()), () => DW_Ma.PutOff(call.Name));
        }
        else party.JoinDW(call.Name, call.Node);
        // Runs after both branches, so the card goes also when the question about the exchange has
        // just been put.
        CharacterManage.GI().StartRemoveCharacterWin();
    }

    /// <summary>He pays what he has; the house never asks for a stake.</summary>
    static void Gamble()
    {
        const int winsInPercent = 30, prize = 200000;
        var log = ChatWindow.GI();
        bool isWon = G_Fun.getIsRandIn(winsInPercent, 100, 0);
        log.Report($"买定离手，经过一阵博弈，最终你{(isWon ? "胜利" : "失败")}了。");
        if (!isWon) return;
        Player.saveTongQian(Player.getTongQian() + prize);
        log.addText(log.getYaoQingMaS(prize));
        // The player's prize doesn't depend on the owner's purse. An owner with 50000 coins ends
        // at 0, one with 300000 at 100000, and if he isn't found nobody is charged.
        if (ManagePerson.GI().getPDByName("赌馆老板", isCheckSon: true) is { } owner)
            owner.saveTongQian(Math.Max(0, owner.getTongQian() - prize));
    }

    static void AskForShovel(PriceCall call)
    {
        // One shovel is enough, and nothing is taken from the bag.
        if (Player.getGoodNum("洛阳铲") > 0) return;
        call.Refuse("洛阳铲是挖掘的必需品。");
        // Ends the call, so that price words after this one no longer count once the player has
        // been told about the shovel.
        call.End();
    }

    /// <summary>
    /// Test mode counts as having the title. That lifts only the checks for 帮派准备就绪 and for
    /// membership; WhyNoGang can still refuse over a companion, a good stance or an empty purse.
    /// </summary>
    static bool IsKnownAs(string title) => Player.isHaveChengHao(title) || KV.GI().isTest;

    /// <summary>Why he can't do what the gang does: as he is told, and short enough for the answer's slip.</summary>
    static (string Told, string Short)? WhyNoGang(CharacterWin card) =>
        DW_Ma.IsCompanion(card.getCharacterName()) ? ("你不能对同伴收保护费。", "自己人")
        : Player.Companions.FirstOrDefault(one => one.m_uLiChang >= 1)?.getName() is { } good ? ($"{good}不同意你的行为。", $"{good}不肯")
        : !IsKnownAs(Member) ? ("你不是青竹帮帮众。", "不是帮众")
        : ManagePerson.GI().Find(card.getCharacterName()) is { } payer && BaoHuFeiManage.ShareOf(payer) == 0
            ? ($"{payer.getName()}的钱袋早让你倒空了。", "钱袋空了") : null;

    static void PayCoins(PriceCall call)
    {
        if (KV.isAbove) return; // its server has taken them already
        int amount = (int)call.Amount;
        if (Player.getTongQian() < amount)
        {
            // With 40 coins against a price of 100 this notes 60 as missing. Lack only collects,
            // so other missing things can join the same line, and the return leaves both purses as
            // they are.
            call.Lack(VerUI_Ma.GI().Exactly(amount - (int)Player.getTongQian()));
            return;
        }
        string told = $"你失去了{VerUI_Ma.GI().Exactly(amount)}。";
        ChatWindow.GI().Lose(told);
        CharacterManage.GI().Mention(told);
        Player.setTongQian(Player.getTongQian() - amount);
        // The payee is the person the card shows. In a trial, for SaveData.Sister, or when no such
        // person is found, the coins leave the player and reach nobody.
        string payee = call.Card.getCharacterName();
        if (!Manage.IsInTrial && payee != SaveData.Sister && ManagePerson.GI().Find(payee) is { } paid) // she only says what the house needs
            paid.saveTongQian(paid.getTongQian() + amount);
    }

    /// <summary>Having it opens the menu whatever else is asked; what was asked before no longer matters.</summary>
    static void Enough(GreetingCall call, bool has)
    {
        // Assigned, not combined with &=, so having the thing overrides a condition that failed
        // earlier. Lacking it leaves false, which later rules with &= cannot lift; only another
        // word of this kind can.
        call.Holds = has;
        if (has) call.End();
    }

    /// <summary>Nobody is asked to have no stance.</summary>
    static bool Reaches(int stance, int asked) => asked > 0 ? stance >= asked : asked < 0 && stance <= asked;
}

/*
 * Plays a player's taps on people's cards, menus, shops and companion lists against a test world,
 * and checks what he pays, receives, reads and decides. A test usually prepares the stored
 * character through world.Change, opens a session with Play or PlayApart, acts inside game.Run,
 * and then waits, because the server answers later than the tap. Waiting goes through
 * Playing.Until for something that can be seen, or through WaitForAnswers where nothing visible
 * would tell. After that the game's own copy, the stored character or both are compared with the
 * expected numbers. Tap and MakeFriends prepare offers and conditions that several tests need.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Those who stand by somebody above, or against him.</summary>
public sealed class CompanyTests : WorldTests
{
    /// <summary>
    /// Both names serve as keys: the permit for bag and cost entries, the friend for menus, for the
    /// party and for the record in m_dicPD_SD. A different spelling in one place would simply find
    /// nothing.
    /// </summary>
    const string Permit = "决斗许可", Friend = "韩不挪";

    /// <summary>
    /// Filled by Begin, so it must not be read before that has finished.
    /// </summary>
    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("甲");

    [Fact]
    public async Task A_duel_with_somebody_who_brings_friends_is_fought_for_one_permit()
    {
        // Tap runs this twice, once on the server's menus and once on the game's, so it may depend
        // on nothing but its arguments. That way both sides hold the same offer at the same price.
        static void Write(MC_Action_D menus, string challenger)
        {
            // actionText and resultTo belong together by position: the button 决斗 leads to the
            // entry stored under "duel".
            menus.data["challenge"] = new() { id = "challenge", name = challenger, maxFriend = 100, actionText = ["决斗"], resultTo = ["duel"], roleNames = [Friend] };
            menus.data["duel"] = new()
            {
                id = "duel",
                rewardName = ["战斗", "关闭对话框"],
                battleEndTo = ["61005", "61005"],
                costName = [Permit],
                costNum = [1],
                roleNames = [Friend],
            };
        }
        // Two permits are given although one is the price: 2 - 1 leaves 1. With a single permit, a
        // second payment could not be told from a first.
        using var game = await Tap(who => who.Person.addGoods4Bag(Permit, 2), Write, "challenge", isApart: true);
        game.Run(() =>
        {
            // A card takes no tap before the stage has settled, so this comes before the click
            // below.
            game.Stage.Settle();
            // The friend has a button of his own ahead of the one that begins the fight, so the
            // card still stands between the first tap and the battle.
            Assert.Equal([Friend, "战斗"], CharacterManage.GI().getTopWin()!.Buttons.Select(button => button.Text));
            CharacterManage.GI().getTopWin()!.MainButton!.Click();
        });
        Playing.Until(game, () => BattleWin.GI() != null);
        // Counted on the stored character, and only after the battle window is there, when the
        // duel has really begun.
        await world.Change("甲", who => Assert.Equal(1, who.Person.getGoodNum(Permit)));
    }

    /// <summary>Somebody at his place offers one answer, in the server's tables and in the game's; the player taps it.</summary>
    async Task<Session> Tap(Action<Character> gifts, Action<MC_Action_D, string> offer, string first, bool isApart = false)
    {
        // Set inside the first world.Change and used again in the game's turn below, so that
        // Change has to be awaited before anything reads it.
        ExplorePosC_One_D place = null!;
        await world.Change("甲", who =>
        {
            gifts(who);
            var part = world.Rules.Maps.Of(who.Place);
            place = SomebodyOf(part);
            // The server gets the offer before the session starts; the game's tables get the same
            // one further down, under the same person's name.
            offer(part.Menus.m_oData, place.name!);
        });
        var game = isApart ? await world.PlayApart("甲") : world.Play("甲");
        game.Run(() =>
        {
            // Without writing here too, menus.data[first] below would have no entry to open.
            var menus = ManageCharacterAction.GI().getNowD();
            offer(menus, place.name!);
            CharacterManage.GI().ShowCharacterWin(new() { name = place.name }, menu: menus.data[first], COD: place);
            game.Stage.Settle();
            // The offers written by the callers have one actionText each, so the first button is
            // the one meant. Its answer may still be on the way when this method returns; the
            // caller has to wait for it and also disposes the session.
            CharacterManage.GI().getTopWin()!.Buttons[0].Click();
        });
        return game;
    }

    /// <summary>
    /// Takes the first entry with a name that isn't marked isRunShow and that ManagePerson knows as
    /// a person. It throws if the place has nobody like that, so a test fails here and not later on
    /// an empty card.
    /// </summary>
    static ExplorePosC_One_D SomebodyOf(LifePart part) =>
        part.Schedule.data.Values.First(entry => entry is { name.Length: > 0, isRunShow: false } && ManagePerson.GI().getPDByName(entry.name, isCheck: false) != null);

    /// <summary>
    /// The price is checked in both books: 100 coins less 30 leaves 70 in the game and on the
    /// stored character. A doubled payment would show as 40, and one that only the game had noted
    /// would show as 100 on the other side.
    /// </summary>
    [Fact]
    public async Task Whoever_buys_for_coins_pays_once()
    {
        static void Write(MC_Action_D menus, string seller)
        {
            menus.data["stall"] = new() { id = "stall", name = seller, maxFriend = 100, actionText = ["喝一碗"], resultTo = ["tea"] };
            menus.data["tea"] = new() { id = "tea", rewardName = ["关闭对话框"], costName = ["铜钱"], costNum = [30] };
        }
        using var game = await Tap(who => who.Person.setTongQian(100), Write, "stall");
        // Closing the dialogue leaves nothing particular to look for, so the test waits for the
        // answers themselves.
        WaitForAnswers(game);
        game.Run(() => Assert.Equal(70, ManagePerson.GI().m_oPlayerPD.getTongQian()));
        await world.Change("甲", who => Assert.Equal(70, who.Person.getTongQian()));
    }

    /// <summary>He waited for the offer longer than for the card.</summary>
    [Fact]
    public async Task Jade_is_taken_for_what_is_missing_also_when_the_card_was_closed_meanwhile()
    {
        static void Write(MC_Action_D menus, string smith)
        {
            menus.data["stall"] = new() { id = "stall", name = smith, maxFriend = 100, actionText = ["镶一块"], resultTo = ["stone"] };
            // The price is a stone that the test never gives him; he only gets one 回信玉, which is
            // what ends up being taken.
            menus.data["stone"] = new() { id = "stone", rewardName = ["关闭对话框"], costName = ["天青石"], costNum = [1] };
        }
        using var game = await Tap(who => who.Person.addGoods4Bag("回信玉", 1), Write, "stall");
        // Closes the card straight after the tap, while the question about the jade is still to
        // come. It must appear all the same.
        game.Run(CharacterManage.GI().RemoveAllCharacterWin);
        Playing.Until(game, () => ConfirmWin.GI() != null);
        game.Run(() => ConfirmWin.GI()!.m_oOk.Click());
        // The single jade going from 1 to 0 shows that the agreement was carried out without the
        // card it began on.
        Playing.Until(game, () => ManagePerson.GI().m_oPlayerPD.getGoodNum("回信玉") == 0);
    }

    /// <summary>Whatever was asked before is answered by then.</summary>
    static void WaitForAnswers(Session game)
    {
        // The ping is asked last, so its answer marks the end of the earlier ones. It says nothing
        // about requests sent after it: call this after the game.Run with the click, never before.
        bool isAnswered = false;
        game.Run(() => LoginMessages.Ping.Ask(_ => isAnswered = true));
        Playing.Until(game, () => isAnswered);
    }

    /// <summary>
    /// He has 10 health and one permit. The duel is refused with a word about resting, and the
    /// permit must still be there: 1 before, 1 after.
    /// </summary>
    [Fact]
    public async Task Whoever_is_too_weak_for_a_duel_keeps_his_permit()
    {
        await world.Change("甲", who =>
        {
            who.Save.AddFuBenCondi("副本_第二名下山");
            who.Person.addGoods4Bag(Permit, 1);
            who.Person.m_uPD_NowHP = 10;
        });
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            // Looked up in the game's own map data, because the card needs the place entry as COD
            // and not only the name. First throws if nobody of that name is there.
            var rival = ExploreManage.GI()!.m_oMEP.m_oData.data.Values.First(place => place.name == "第二名");
            CharacterManage.GI().ShowCharacterWin(new() { name = rival.name }, menu: ManageCharacterAction.GI().getActionByID("10310", isAllowNull: false), COD: rival);
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "决斗").Click();
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText.StartsWith("你需要休息", StringComparison.Ordinal)); // he practises meanwhile, and hears of that as well
        // The refusal alone doesn't prove that nothing was paid. After this wait a payment sent
        // along with it would be on the stored character too.
        WaitForAnswers(game);
        await world.Change("甲", who => Assert.Equal(1, who.Person.getGoodNum(Permit)));
    }

    /// <summary>
    /// Both clicks go to the same button object within one game.Run, so no answer can come between
    /// them. With 100 灵石 in the bag, exactly one shovel must be held at the end.
    /// </summary>
    [Fact]
    public async Task Whoever_taps_twice_while_his_machine_is_busy_pays_once()
    {
        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 100));
        using var game = world.Play("甲");
        game.Run(() =>
        {
            var smith = ExploreManage.GI()!.m_oMEP.m_oData.data.Values.First(place => place.name == "铁三娘");
            CharacterManage.GI().ShowCharacterWin(new() { name = smith.name }, COD: smith);
            game.Stage.Settle();
            var buy = CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "买把洛阳铲");
            buy.Click();
            buy.Click(); // both came before the game could move on
        });
        WaitForAnswers(game);
        Assert.Equal(1, await world.Held("甲", "洛阳铲"));
    }

    /// <summary>
    /// Compares three pictures of the same companion: on the card seen through another player, on
    /// that player's side in a duel, and in the player's own game. The text of the card must begin
    /// with the story he has at home.
    /// </summary>
    [Fact]
    public async Task Whoever_goes_with_a_friend_looks_there_as_he_does_at_home()
    {
        var friend = await world.Guest("乙");
        string inDuels = "";
        await world.Change("乙", who =>
        {
            // The record is put in place before he joins the party, so that the party and the duel
            // below work with this one.
            who.Save.m_dicPD_SD[Friend] = world.Rules.Family.Person(Friend, 30);
            who.Person.AddDW(-1, true, Friend);
            // Takes the last of the people on the side, who is the companion just added, and keeps
            // his picture for the comparison in the game.
            inDuels = FightSide.Of(who).People[^1].m_sTouXiang;
        });
        using var game = await world.PlayApart("甲");
        game.Run(() => F_Rank_Ma.WS_FreeRK_One_PD_Info(friend.Ticket!.id, Friend, isJB: false));
        Playing.Until(game, () => CharacterManage.GI().getTopWin() != null);
        game.Run(() =>
        {
            var (card, himself) = (CharacterManage.GI().getTopWin()!, CharacterManage.GI().getDByName(Friend)!);
            // Only the title differs from home: it puts the owner in front, as in 乙的韩不挪.
            Assert.Equal("乙的" + Friend, card.getCharacterName());
            Assert.StartsWith(himself.explain!, card.m_oLabel.Text);
            string face = ManagePerson.GI().Find(Friend)!.m_sTouXiang;
            Assert.Equal((face, face), (card.m_oSP.Picture, inDuels));
        });
    }

    /// <summary>
    /// Story and face are read once, then the cards are started anew for the online chapter, and
    /// both must come out unchanged.
    /// </summary>
    [Fact]
    public async Task A_companion_is_still_the_same_away_from_home()
    {
        await world.Change("甲", who => who.Save.m_dicPD_SD[Friend] = world.Rules.Family.Person(Friend, 30));
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            var cards = CharacterManage.GI();
            var (story, face) = (cards.getDByName(Friend)!.explain, cards.getDByName(Friend)!.zhangxiang);
            cards.start(Manage.OnlineChapter, MapPart.OwnSect);
            Assert.Equal((story, face), (cards.getDByName(Friend)!.explain, cards.getDByName(Friend)!.zhangxiang));
        });
    }

    /// <summary>
    /// Each row gives a name to tap, the place to stand at and whether the player leaves before the
    /// answer. If he stays, a card must open; if he goes on to (0, 0), none may. So goesOn is also
    /// the expected value of "there is no top window".
    /// </summary>
    [Theory]
    [InlineData("对面的空凳", 0, 1, false)]
    [InlineData("对面的空凳", 0, 1, true)]
    [InlineData("第一垄", 1, -1, true)] // he would tend what grows at the other place
    public async Task Whoever_answers_too_late_follows_nobody_to_another_place(string name, int x, int y, bool goesOn)
    {
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            var map = ExploreManage.GI()!;
            // The checks and the animation are switched off, so he stands at the new place at once
            // and the step fits between the tap and its answer.
            void Stand(int x, int y) => map.goToPos((x, y), isCheckMoveTo: false, isAni: false, isCheckStop: false);
            Stand(x, y);
            game.Stage.Settle();
            map.m_ListNPCBtn.Single(one => one.Name == name).Click();
            // This has to stay in the same game.Run as the click. In a later one the answer might
            // already have been dealt with, and the test would no longer be about being late.
            if (goesOn) Stand(0, 0);
        });
        WaitForAnswers(game);
        game.Run(() => Assert.Equal(goesOn, CharacterManage.GI().getTopWin() == null));
    }

    /// <summary>
    /// He asks on one card, closes it and opens another with a choice of its own. The late answer
    /// may be written among the story lines but must not make that choice for him.
    /// </summary>
    [Fact]
    public async Task What_somebody_says_too_late_answers_nobody_else()
    {
        using var game = await world.PlayApart("甲");
        void Open(string name, string menu)
        {
            var there = ExploreManage.GI()!.m_oMEP.m_oData.data.Values.First(place => place.name == name);
            CharacterManage.GI().ShowCharacterWin(new() { name = name }, menu: ManageCharacterAction.GI().getActionByID(menu, isAllowNull: false), COD: there);
            game.Stage.Settle();
        }
        game.Run(() =>
        {
            Open("第二名", "10310");
            CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "掉落").Click();
            CharacterManage.GI().RemoveAllCharacterWin(); // it takes too long for him
            Open("缺口的碗", "10009");
        });
        // Waits for the late words themselves. Without them the empty list below would prove
        // nothing, as it was just as empty before.
        Playing.Until(game, () => ManageSave.GI().getSaveData().m_oListAddText.Exists(line => line.Contains("我在寻找")));
        game.Run(() => Assert.Empty(ManageSave.GI().getSaveData().getFuBenCondi()));
    }

    /// <summary>
    /// The sentence has to keep apart what is certain, 2 花岗石, and what comes only sometimes, 1 寒晶砂.
    /// The menu is made up on the spot and leads straight to 10323, so its single button is enough.
    /// </summary>
    [Fact]
    public void Whoever_asks_for_an_errand_hears_what_is_only_given_now_and_then()
    {
        using var game = world.Play("甲");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(new() { name = "第二名" }, menu: new() { actionText = ["要什么"], resultTo = ["10323"] });
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons[0].Click();
        });
        Playing.Until(game, () => ManageSave.GI().getSaveData().m_oListAddText.Exists(line => line.Contains("给你2个花岗石，有时还有1个寒晶砂。")));
    }

    /// <summary>
    /// The same button is clicked twice, first before the card has settled and then after. The
    /// first click must leave 0 decisions on the stored character, the second exactly 1, even
    /// though the card is closed before its answer.
    /// </summary>
    [Fact]
    public async Task A_finger_that_is_faster_than_a_card_decides_nothing()
    {
        using var game = await world.PlayApart("甲");
        // Reads the number from the stored character and not from the game, so a decision that the
        // game only dropped on its own side would still be found.
        async Task<int> Decided()
        {
            int decided = 0;
            await world.Change("甲", who => decided = who.Save.getFuBenCondi().Count);
            return decided;
        }
        game.Run(() =>
        {
            var bowl = ExploreManage.GI()!.m_oMEP.m_oData.data.Values.First(place => place.name == "缺口的碗");
            CharacterManage.GI().ShowCharacterWin(new() { name = bowl.name }, menu: ManageCharacterAction.GI().getActionByID("10009", isAllowNull: false), COD: bowl);
            // There is deliberately no Settle before this click; adding one would turn it into an
            // ordinary choice.
            CharacterManage.GI().getTopWin()!.Buttons[0].Click();
        });
        // Gives a wrongly sent decision time to arrive, since otherwise the 0 below could just
        // mean that it was read too early.
        WaitForAnswers(game);
        Assert.Equal(0, await Decided());
        game.Run(() =>
        {
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons[0].Click();
            CharacterManage.GI().RemoveAllCharacterWin(); // the answer takes too long for him
        });
        Playing.Until(game, () => ManageSave.GI().getSaveData().getFuBenCondi().Count > 0);
        Assert.Equal(1, await Decided());
    }

    /// <summary>
    /// Giving asks first and takes afterwards. The question must name the number, the thing and the
    /// person, and agreeing takes one of the two: 2 - 1 = 1.
    /// </summary>
    [Fact]
    public async Task Whoever_brings_what_was_asked_for_reads_first_what_he_gives()
    {
        const string wanted = "像娘做的面";
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag(wanted, 2);
            who.Save.AddFuBenCondi("副本_第二名下山");
        });
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            var place = ExploreManage.GI()!.m_oMEP.m_oData.data.Values.First(one => one.name == "第二名");
            CharacterManage.GI().ShowCharacterWin(new() { name = place.name }, menu: ManageCharacterAction.GI().getActionByID("10310", isAllowNull: false), COD: place);
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "给予").Click();
        });
        Playing.Until(game, () => ConfirmWin.GI() != null);
        game.Run(() =>
        {
            Assert.Equal($"把1个{wanted}交给第二名吗？", ConfirmWin.GI()!.m_oTitleL.Text);
            // The question is a window like the others and has to settle before its button is
            // clicked.
            game.Stage.Settle();
            ConfirmWin.GI()!.m_oOk.Click();
        });
        Playing.Until(game, () => ManagePerson.GI().m_oPlayerPD.getGoodNum(wanted) == 1);
    }

    /// <summary>
    /// The second card carries a button that would leave a mark. If the late answer to the first
    /// card were taken for a choice on the second, 副本_收下 would be set.
    /// </summary>
    [Fact]
    public void What_somebody_wants_is_told_late_and_chooses_nothing_on_the_next_card()
    {
        using var game = world.Play("甲");
        game.Run(() =>
        {
            // The reward is written 副本添加_收下, while the mark checked at the end is 副本_收下.
            ManageCharacterAction.GI().getNowD().data["taken"] = new() { id = "taken", rewardName = ["副本添加_收下"] };
            CharacterManage.GI().ShowCharacterWin(new() { name = "第二名" }, menu: new() { actionText = ["要什么"], resultTo = ["10323"] });
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons[0].Click();
            // Closing the first card and opening the second happen in the turn of the click, so
            // the answer finds the second card on top.
            CharacterManage.GI().RemoveAllCharacterWin(); // the answer takes too long for him
            CharacterManage.GI().ShowCharacterWin(new() { name = Friend }, menu: new() { actionText = ["收下"], resultTo = ["taken"] });
            game.Stage.Settle();
        });
        bool isAnswered = false;
        game.Run(() => LoginMessages.Ping.Ask(_ => isAnswered = true)); // whatever was asked before is answered by then
        Playing.Until(game, () => isAnswered);
        game.Run(() => Assert.False(ManageCharacterAction.IsMarked("副本_收下")));
    }

    /// <summary>
    /// A service is asked for something that opens a card of its own when told, and another card is
    /// opened before that. The text on the top card must stay the one given here.
    /// </summary>
    [Fact]
    public void What_a_place_tells_too_late_is_not_written_on_somebodys_card()
    {
        using var game = world.Play("甲");
        game.Run(() =>
        {
            var cards = CharacterManage.GI();
            // The callback, not the service, shows the card, and it runs only when the answer
            // comes. By then the card of the next line is already open.
            game.Keywords.Services.Find("查看子嗣")!(new(new(), (kind, about) => cards.ShowCharacterWin(new() { name = "菜篮子" }, _cbd: about, type: kind)));
            cards.ShowCharacterWin(new() { name = Friend, explain = "他在等水开。" });
        });
        WaitForAnswers(game);
        game.Run(() => Assert.Equal("他在等水开。", CharacterManage.GI().getTopWin()!.m_oLabel.Text));
    }

    /// <summary>
    /// A story made for a new name must contain that name and no brace left over from a pattern.
    /// Adding the same name again must not tell another story.
    /// </summary>
    [Fact]
    public void Neighbours_and_shops_have_names_that_somebody_gave_them()
    {
        using var game = world.Play("甲");
        game.Run(() =>
        {
            CharacterManage.GI().AddDWName("王小满");
            string told = CharacterManage.GI().getDByName("王小满")!.explain!;
            Assert.Contains("王小满", told);
            Assert.DoesNotContain("{", told);
            CharacterManage.GI().AddDWName("王小满");
            Assert.Equal(told, CharacterManage.GI().getDByName("王小满")!.explain);

            UIManage.GI().ShowMarket("三界商人3", MarketTypeE.LingShi);
            // The sign shows a given name, although the shop is opened and stocked under 三界商人3.
            Assert.Equal("丹药柜", MarketWin.GI()!.Sign.Text);
            Assert.NotEmpty(MarketWin.GI()!.listSellOneC); // he still sells under his own name
        });
    }

    /// <summary>Nobody is sent home for somebody who doesn't come.</summary>
    [Theory]
    [InlineData(false, "甲一 甲二")]
    [InlineData(true, "甲二 韩不挪")]
    public async Task Whoever_makes_room_goes_when_the_other_comes(bool isAsked, string party)
    {
        // The party is 甲一 and 甲二, and the friend is to replace 甲一. Only when his conditions are
        // met does the request succeed and give 甲二 韩不挪; otherwise it fails and the party stays as
        // it was.
        await world.Change("甲", who =>
        {
            foreach (string name in (string[])["甲一", "甲二"])
            {
                // The party members are made up for this test, so their records are written by
                // hand before they join.
                who.Save.m_dicPD_SD[name] = new() { n = name };
                who.Person.AddDW(-1, true, name);
            }
            if (isAsked) MakeFriends(who);
        });
        var reply = await guest.Ask(ArtMessages.Join, new() { n = Friend, a_id = "10060", instead = "甲一" });
        Assert.Equal(isAsked, reply.isSuc);
        // Order counts in this comparison: the newcomer stands at the end and doesn't take the
        // place of the one who left.
        await world.Change("甲", who => Assert.Equal(party, string.Join(' ', who.Person.getAryDW().Select(one => one.n))));
    }

    /// <summary>
    /// He joins through the server before the session begins, so the game opens with him in the
    /// party. His card must then offer parting and not the invitation.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_along_is_asked_to_go_home_instead()
    {
        await world.Change("甲", MakeFriends);
        Assert.True((await guest.Ask(ArtMessages.Join, new() { n = Friend, a_id = "10060" })).isSuc);
        world.Pass(TimeSpan.FromHours(1)); // he has left his step
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(Friend)!, COD: ExploreManage.GI()!.EntryOf(Friend));
            game.Stage.Settle();
            var answers = CharacterManage.GI().getTopWin()!.Buttons;
            // Checked before the click below, because once he has left, an invitation would be no
            // mistake.
            Assert.DoesNotContain("请他同行", answers.Select(answer => answer.Text));
            answers.Single(answer => answer.Text == "退出队伍").Click();
        });
        Playing.Until(game, () => !DW_Ma.IsCompanion(Friend));
        await world.Change("甲", who => Assert.Empty(who.Person.getAryDW()));
    }

    /// <summary>Everything has happened that he waits for before he comes along.</summary>
    void MakeFriends(Character who)
    {
        // Finds the friend's menu that leads to 10060, the same id the tests send with Join, and
        // marks all of its words that begin with 副本_ as done. Reading them from the rules keeps
        // the tests right when the conditions change. It throws if the player's place has no such
        // menu.
        var menus = world.Rules.Maps.Of(who.Place).Menus.m_oData.data;
        var greeting = menus.Values.First(menu => menu.name == Friend && menu.resultTo?.Contains("10060") == true);
        who.Save.m_listFuBenCondi.AddRange(greeting.priorityName?.Where(word => word.StartsWith("副本_", StringComparison.Ordinal)) ?? []);
    }

    /// <summary>
    /// Goes through joining twice. What lies within the player's realm is kept, end - 1 staying end
    /// - 1; what lies beyond it is cut down, end + 1000 becoming end. Both kinds of practice are
    /// checked together.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_along_again_keeps_what_he_has_learned_in_the_players_realm()
    {
        double end = 0;
        foreach (bool isBeyond in (bool[])[false, true])
        {
            await world.Change("甲", who =>
            {
                MakeFriends(who);
                // The player is put just inside the realm that 5000 belongs to, so its upper bound
                // is the limit for the companion.
                var realm = XiuLianJingJie.GI().getD(5000, JJEnum.修真);
                (who.Person.XiuZhenExp, who.Person.BodyExp, end) = (realm.from + 1, realm.from + 1, realm.to); // both kinds have the same bounds
                double has = isBeyond ? end + 1000 : end - 1;
                // A fresh record in each round, so the second doesn't start from what the first
                // left behind.
                who.Save.m_dicPD_SD[Friend] = new() { n = Friend, m_uXiuZhen = has, m_body = has };
            });
            Assert.True((await guest.Ask(ArtMessages.Join, new() { n = Friend, a_id = "10060" })).isSuc);
            double left = isBeyond ? end : end - 1;
            await world.Change("甲", who => Assert.Equal((left, left), (who.Save.m_dicPD_SD[Friend].m_uXiuZhen, who.Save.m_dicPD_SD[Friend].m_body)));
            // He has to leave again, or the next round would ask somebody to join who is already
            // there.
            Assert.True((await guest.Ask(ArtMessages.Leave, new() { n = Friend })).isSuc);
        }
    }

    /// <summary>
    /// Follows the coins and the practice through three cases: paying twice one after the other,
    /// paying at the limit, and clicking twice before an answer. The game's books and the stored
    /// ones have to agree after the first and the last.
    /// </summary>
    [Fact]
    public async Task Practice_of_a_companion_can_be_paid_for_up_to_the_end_of_ones_own_realm()
    {
        // The first payment costs 10000 and the next 20000, so this is just enough for two and
        // leaves 0.
        const double paid = 10000 + 20000;
        double before = 0;
        await world.Change("甲", who =>
        {
            who.Person.AddDW(-1, true, Friend);
            (who.Person.m_uMeiLi, who.Person.m_uTongQian, who.Person.BodyExp) = (60, paid, 5000);
            who.Save.m_dicPD_SD[Friend].b_zz = 50;
            before = who.Save.m_dicPD_SD[Friend].m_body = 1000;
        });
        using var game = await world.PlayApart("甲");
        // Waits for the answer after each click, so the next payment already has the higher price.
        void Pay()
        {
            game.Run(() => CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "资助炼体").Click());
            WaitForAnswers(game);
        }
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(new() { name = Friend }, type: CW_TypeEnum.free_me_队友);
            game.Stage.Settle();
            // The second button shows a reason where a price would be: the player has to practise
            // himself before he can pay for that kind.
            Assert.Equal(["10000铜钱 炼体+10", "先练你自己"], CharacterManage.GI().getTopWin()!.Buttons
                .Where(answer => answer.Text.StartsWith("资助", StringComparison.Ordinal)).Select(answer => answer.Price));
        });
        Pay();
        Pay();
        (double, double) Books(SaveData save) => (save.m_oPlayer!.getTongQian(), save.m_dicPD_SD[Friend].m_body);
        // 30000 - 10000 - 20000 = 0 coins, and 1000 + 10 + 20 = 1030 practice.
        game.Run(() => Assert.Equal((0, before + 10 + 20), Books(ManageSave.GI().getSaveData())));
        await world.Change("甲", who =>
        {
            Assert.Equal((0, before + 10 + 20), Books(who.Save));
            (who.Person.m_uTongQian, who.Save.m_dicPD_SD[Friend].m_body) = (paid, XiuLianManage.MostBeside(who.Person, Discipline.Body));
        });
        Pay();
        await world.Change("甲", who =>
        {
            // With the companion already at the most that MostBeside allows, the click must cost
            // nothing: all 30000 coins are still there.
            Assert.Equal(paid, who.Person.getTongQian());
            who.Save.m_dicPD_SD[Friend].m_body = before;
        });
        // Coins and practice are set back in the game as well, to match what the stored character
        // was given above.
        game.Run(() =>
        {
            (ManageSave.GI().getSaveData().m_oPlayer!.m_uTongQian, ManageSave.GI().getPD_SD(Friend)!.m_body) = (paid, before);
            XiuLianManage.GI().ResetZZNum();
            var pay = CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "资助炼体");
            pay.Click();
            pay.Click(); // before he is answered
        });
        WaitForAnswers(game);
        // Unanswered, the second click still has the first price: 30000 - 10000 - 10000 = 10000
        // coins, and 1000 + 10 + 10 = 1020 practice.
        var twice = (paid - 10000 - 10000, before + 10 + 10);
        game.Run(() => Assert.Equal(twice, Books(ManageSave.GI().getSaveData())));
        await world.Change("甲", who => Assert.Equal(twice, Books(who.Save)));
    }

    /// <summary>
    /// Dismissing has two results that must both be there: he is no longer a companion, and the
    /// card on top is his reply. If no card were open, IsReply would be null and the comparison
    /// would fail too.
    /// </summary>
    [Fact]
    public async Task Whoever_is_sent_home_says_a_word_that_can_be_read()
    {
        await world.Change("甲", who => who.Person.AddDW(-1, true, Friend));
        using var game = world.Play("甲");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(new() { name = Friend }, type: CW_TypeEnum.free_me_队友);
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "遣散").Click();
        });
        WaitForAnswers(game);
        game.Run(() =>
        {
            game.Stage.Settle();
            Assert.Equal((false, true), (DW_Ma.IsCompanion(Friend), CharacterManage.GI().getTopWin()?.IsReply));
        });
    }

    [Fact]
    public async Task A_companion_turns_to_another_inner_art()
    {
        await world.Change("甲", who =>
        {
            who.Person.AddDW(-1, true, Friend);
            // A second inner art beside the one he already uses, so that there is something to
            // change to.
            who.Save.m_dicPD_SD[Friend].m_dicNameWG["挑担功"] = new("挑担功", 1, -1, -1);
        });
        using var game = world.Play("甲");
        game.Run(() =>
        {
            UIManage.GI().ShowPD_FT_Win(null, ManagePerson.GI().m_oPlayerPD.Companions.Single());
            game.Stage.Settle();
            BattleStateMenu.GI()!.Arts.SelClick("内功");
            // Select is lazy, so Offered runs for one art after the other while the lists are
            // compared. The first art must offer nothing, the second only 切换.
            Assert.Equal(["", "切换"], BattleStateMenu.GI()!.Arts.m_listWuGongC.Select(Offered)); // the first one he uses already
        });

        string Offered(WuGongOneClick art)
        {
            art.m_oNameL.Tap();
            game.Stage.Settle();
            string offered = string.Join(' ', game.Stage.Windows.OfType<WinClickShow>().Single().Buttons.Select(button => button.Text));
            // The window has to be closed before the next art is tapped, as Single above would
            // throw with two of them open.
            game.Stage.PressEscape();
            game.Stage.Settle();
            return offered;
        }
    }

    /// <summary>
    /// Two players take the same person along, and only one of them teaches him. The other's record
    /// must show 0 for both, which would fail if the two shared a record or one of its tables.
    /// </summary>
    [Fact]
    public async Task What_one_player_teaches_a_companion_the_companion_of_another_does_not_know()
    {
        const string friend = "韩不挪";
        var (one, other) = (await world.Guest("甲一"), await world.Guest("乙一"));
        await world.Change("甲一", me =>
        {
            Assert.Null(me.Person.TakeAlong(friend));
            (me.Person.m_uJJ_Idx, me.Save.m_dicPD_SD[friend].m_oJD.m_uPJ_Num, me.Save.m_dicPD_SD[friend].m_oWH_D.m_oExp) = (10, 5, 100_000);
        });
        // Both requests must succeed; otherwise the zeros at the end would only mean that nobody
        // had learned anything.
        Assert.True((await one.Ask(SheetMessages.SpendPoints, new() { tag = friend, dicAdd = new() { ["力量"] = 5 } })).isSuc);
        Assert.True((await one.Ask(SheetMessages.RaiseElement, new() { pd_n = friend, n = "金" })).isSuc);
        await world.Change("乙一", me =>
        {
            Assert.Null(me.Person.TakeAlong(friend));
            var met = me.Save.m_dicPD_SD[friend];
            // A missing key counts as 0 here, so it makes no difference whether the tables are
            // empty or hold a zero.
            Assert.Equal((0, 0), (met.m_oJD.m_oDicJD.GetValueOrDefault("力量"), met.m_oWH_D.m_oDic.GetValueOrDefault("金")));
        });
    }

    [Fact]
    public async Task The_list_of_companions_shows_how_strong_new_points_have_made_one()
    {
        await world.Change("甲", who =>
        {
            who.Person.AddDW(-1, true, Friend);
            (who.Person.m_uJJ_Idx, who.Save.m_dicPD_SD[Friend].m_oJD.m_uPJ_Num) = (10, 5);
        });
        using var game = world.Play("甲");
        string before = "";
        // Looks the row up again at each call, so after coming back the test reads the row shown
        // then and not one kept from before.
        DuiWuPDClick Row() => StateMenuManage.GI()!.Party.Rows.Single();
        game.Run(() =>
        {
            CStateManage.GI().Show(null);
            StateMenuManage.GI()!.OnMyClick("队伍");
            before = Row().Power.V.Text;
            Row().b_c.Click();
            game.Stage.Settle();
            game.SpendAPoint();
        });
        // The point is spent only when the server has agreed; going back earlier could show the
        // old strength rightly.
        Playing.Until(game, () => UIManage.GI().LastCenterText == "加点成功");
        game.Run(() =>
        {
            BattleStateMenu.GI()!.BackButton.Click();
            game.Stage.Settle();
            Assert.NotEqual(before, Row().Power.V.Text);
            // A different number is not enough: it has to be the strength calculated from the
            // companion as he is now.
            Assert.Equal($"{Calculate.getFT(ManagePerson.GI().m_oPlayerPD.Companions.Single())}", Row().Power.V.Text);
        });
    }

    [Fact]
    public async Task The_list_of_companions_shows_how_strong_one_is_for_whom_the_player_has_paid()
    {
        await world.Change("甲", who =>
        {
            who.Person.AddDW(-1, true, Friend);
            (who.Person.m_uXiuZhenExp, who.Person.m_uTongQian) = (9000, 1_000_000);
            // The companion starts at 1 and the player at 9000, which leaves room to pay for his
            // practice.
            who.Save.m_dicPD_SD[Friend].m_uXiuZhen = 1;
        });
        using var game = world.Play("甲");
        string before = "";
        DuiWuPDClick Row() => StateMenuManage.GI()!.Party.Rows.Single();
        game.Run(() =>
        {
            CStateManage.GI().Show(null);
            StateMenuManage.GI()!.OnMyClick("队伍");
            before = Row().Power.V.Text;
            Row().m_oNameL.Tap();
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == "资助修真").Click();
        });
        // The coins falling below the starting 1,000,000 is the sign that the payment went
        // through; only then can the row be expected to change.
        Playing.Until(game, () => ManagePerson.GI().m_oPlayerPD.getTongQian() < 1_000_000);
        game.Run(() =>
        {
            game.Stage.Settle();
            Assert.NotEqual(before, Row().Power.V.Text);
        });
    }

    /// <summary>
    /// The number in the message must be the difference between the companion's strength after he
    /// takes up the art and before.
    /// </summary>
    [Fact]
    public async Task What_an_art_is_worth_in_the_hands_of_a_companion_is_told()
    {
        string art = "";
        await world.Change("甲", who =>
        {
            // Picks the art with the highest worth, so that taking it up makes a difference that
            // can be measured.
            art = ManageExplains.GI().getTypeList("武技").Select(book => book.name).MaxBy(ManageWuGong.GI().getFT)!;
            who.Person.AddDW(-1, true, Friend);
            // Replaces the record that came with joining by a blank one, so the art added next is
            // the only one written into it here.
            who.Save.m_dicPD_SD[Friend] = new() { n = Friend };
            who.Save.m_dicPD_SD[Friend].m_dicNameWG[art] = new(art, 5, -1, -1);
        });
        using var game = world.Play("甲");
        int power = 0;
        game.Run(() =>
        {
            UIManage.GI().ShowPD_FT_Win(null, ManagePerson.GI().m_oPlayerPD.Companions.Single());
            game.Stage.Settle();
            // Has to be read before the art is chosen, because the last line subtracts it from the
            // strength afterwards.
            power = Calculate.getFT(BattleStateMenu.GI()!.m_oPD);
            var arts = BattleStateMenu.GI()!.Arts;
            arts.m_oListWG_Set[0].Click();
            arts.m_listWuGongC.Single(row => row.m_sName == art).m_oNameL.Tap();
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText.StartsWith("该人物战斗力", StringComparison.Ordinal));
        game.Run(() => Assert.Equal($"该人物战斗力增加了{Calculate.getFT(BattleStateMenu.GI()!.m_oPD) - power}", UIManage.GI().LastCenterText));
    }
}

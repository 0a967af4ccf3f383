/*
 * Covers what a character can learn and be: arts, points, elements, talents and sides. Each test
 * gives 甲 his goods and learning with world.Change, sends requests through guest or works the
 * windows of a game client, and then reads the stored character again. Where a client is used, the
 * tests also compare what it shows with what the world has decided, since the answer comes only
 * after the click. Playing.Until bridges that gap, and Settle lets a window appear before it is
 * used.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What somebody can do above, and who he is.</summary>
public sealed class ArtTests : WorldTests
{
    const string Art = "擀面推掌";

    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("甲");

    /// <summary>
    /// Enters anew and parses what is sent, so a test sees the player as a client would get him and
    /// not the object in the world's memory.
    /// </summary>
    async Task<JToken> Person() => JObject.Parse(await guest.Enter())["m_oPlayer"]!;

    [Fact]
    public async Task All_pieces_of_an_art_go_into_it_at_once()
    {
        // The same request is sent three times: before the art is known, with 12 pieces, and with
        // none left. The first refusal must keep the pieces, or the second answer couldn't report
        // all 12.
        var ask = new WS_FreeWuGongLearnC { n = Art, _type = SWBPOneClickType.学习, m_sPD_Name = "甲" };
        await world.Change("甲", who => who.Person.addGoods4Bag(Art + "碎片", 12));
        Assert.Equal("你还不会这门功法。", (await guest.Ask(ArtMessages.Learn, ask)).tips);
        await world.Change("甲", who => who.Person.learnNewWG(true, Art, 0, isAddBag: true, ForceIdx: true));
        Assert.Equal(12, (await guest.Ask(ArtMessages.Learn, ask)).sp_n);
        int exp = 0;
        await world.Change("甲", who => exp = who.Person.getWGData(Art)!.exp);
        // Each piece is worth 2.5 of practice, so 12 of them give 30.
        Assert.Equal(30, exp);
        Assert.Equal("没有该物品", (await guest.Ask(ArtMessages.Learn, ask)).tips);
    }

    [Fact]
    public async Task Pieces_that_an_art_has_no_use_for_stay_in_the_bag()
    {
        var ask = new WS_FreeWuGongLearnC { n = Art, _type = SWBPOneClickType.学习, m_sPD_Name = "甲" };
        await world.Change("甲", who =>
        {
            // One level below the peak, with more pieces than the rest of the way needs.
            who.Person.learnNewWG(true, Art, 0, lv: 9, isAddBag: true, ForceIdx: true);
            who.Person.addGoods4Bag(Art + "碎片", 150);
        });
        Assert.Equal(100, (await guest.Ask(ArtMessages.Learn, ask)).sp_n); // 250 of practice
        Assert.Equal("该技能已经到达顶峰。", (await guest.Ask(ArtMessages.Learn, ask)).tips);
        // Of 150 pieces 100 were taken to reach level 10, and 50 are left. The second request,
        // refused at the peak, took none of them.
        await world.Change("甲", who => Assert.Equal((10, 50), (who.Person.getWGData(Art)!.lsLV, who.Person.getGoodNum(Art + "碎片"))));
    }

    [Fact]
    public async Task An_art_that_makes_room_takes_the_place_of_the_other()
    {
        const string other = "拔葱手";
        await world.Change("甲", who =>
        {
            who.Person.learnNewWG(isWG: true, Art, 0, isAddBag: true, ForceIdx: true);
            who.Person.learnNewWG(isWG: true, other, 3, isAddBag: true, ForceIdx: true);
        });
        Assert.True((await guest.Ask(ArtMessages.Place, new() { n = other, pd_n = "甲", idx = 0 })).isSuc);
        // The two have changed places: the one from 3 is at 0, and the one from 0 is at 3. Neither
        // was dropped from its slot.
        await world.Change("甲", who => Assert.Equal((0, 3), (who.Person.getWGData(other)!.idx, who.Person.getWGData(Art)!.idx)));
    }

    [Fact]
    public async Task Whoever_learns_everything_at_once_goes_on_with_the_inner_art_that_he_has_practised()
    {
        await world.Change("甲", who =>
        {
            (who.Person.m_uBodyExp, who.Person.m_uXiuZhenExp) = (20_000, 20_000);
            // The practised inner art is at 5, while the book in the bag is new to him. Learning
            // everything at once must not put the new one in its place.
            who.Person.learnNewWG(isWG: false, "等雾篇", -1, 5, isAddBag: true);
            who.Person.addGoods4Bag("空谷篇", 1);
        });
        using var game = world.Play("甲");
        var player = game.Persons.m_oPlayerPD;
        game.Run(() =>
        {
            UIManage.GI().ShowPD_FT_Win(null, player);
            game.Stage.Settle();
            BattleStateMenu.GI()!.m_oOneKeyGF_Learn.Click();
            game.Stage.Settle();
            ConfirmWin.GI()!.m_oOk.Click();
        });
        // Waits for both conditions together, as the old art is in use before the book is learned
        // as well. The world is then asked the same, so that client and world agree.
        Playing.Until(game, () => player.getWGData("空谷篇") != null && player.GetEquipWuGong4Bag("心法")!.lsName == "等雾篇");
        await world.Change("甲", who => Assert.Equal(("等雾篇", true), (who.Person.GetEquipWuGong4Bag("心法")!.lsName, who.Person.getWGData("空谷篇") != null)));
    }

    [Fact]
    public async Task Nobody_reads_that_he_has_learned_what_he_was_refused()
    {
        const string book = "空谷篇";
        await world.Change("甲", who => who.Person.addGoods4Bag(book, 1));
        using var game = await world.PlayApart("甲");
        await world.Change("甲", who => who.Person.subGoods4Bags(book, 1)); // his game doesn't know
        game.Run(() =>
        {
            UIManage.GI().ShowPD_FT_Win(null, game.Persons.m_oPlayerPD);
            game.Stage.Settle();
            BattleStateMenu.GI()!.m_oOneKeyGF_Learn.Click();
            game.Stage.Settle();
            ConfirmWin.GI()!.m_oOk.Click();
            // Checked directly after OK, before an answer can be there: the client must not
            // announce success on its own. The wait below then looks for the world's refusal.
            Assert.DoesNotContain(book, UIManage.GI().LastCenterText);
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText == "没有该物品");
    }

    [Fact]
    public async Task Points_are_spent_as_far_as_they_were_earned()
    {
        await world.Change("甲", who => (who.Person.m_uJJ_Idx, who.Person.m_oJD.m_uPJ_Num) = (10, 5));
        async Task<bool> Spend(string attribute, int points) => (await guest.Ask(SheetMessages.SpendPoints, new() { tag = "甲", dicAdd = new() { [attribute] = points } })).isSuc;
        // The tries run in this order: more than the 5 he has, a negative number, something that
        // isn't an attribute, exactly 5, and one more when nothing is left. Only the fourth
        // succeeds, so the refusals before it must not have cost a point.
        Assert.Equal((bool[])[false, false, false, true, false],
            new[] { await Spend("力量", 6), await Spend("力量", -1), await Spend("运气", 1), await Spend("力量", 5), await Spend("体质", 1) });
        Assert.Equal(5, (int)(await Person()).SelectToken("m_oJD.m_oDicJD.力量")!);
    }

    [Fact]
    public async Task Points_that_were_confirmed_are_spent_also_for_whoever_takes_them_back_before_the_answer()
    {
        await world.Change("甲", who => (who.Person.m_uJJ_Idx, who.Person.m_oJD.m_uPJ_Num) = (10, 5));
        using var game = world.Play("甲");
        game.Run(() =>
        {
            UIManage.GI().ShowPD_FT_Win(null, ManagePerson.GI().m_oPlayerPD);
            game.Stage.Settle();
            // Spends a point and takes it back at once, while the request is still on its way. The
            // answer has to win over the withdrawal.
            game.SpendAPoint();
            BattleStateMenu.GI()!.ForgetPoints.Click();
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText == "加点成功");
        // One point in 力量 and 4 left of 5: the client shows what the world has booked, not what it
        // had taken back.
        game.Run(() => Assert.Equal((1, "4"), (ManagePerson.GI().m_oPlayerPD.JD_get("力量"), BattleStateMenu.GI()!.m_oUseJD.V.Text)));
    }

    [Fact]
    public async Task Whoever_is_told_how_much_he_can_turn_can_turn_that_much()
    {
        await world.Change("甲", who =>
        {
            (who.Person.m_uXiuZhenExp, who.Person.m_uJJ_Idx) = (3500, 0);
            who.Person.TakeUp(ManageWuGong.GI().getBRByName("听蛙篇")!);
        });
        using var game = world.Play("甲");
        game.Run(() =>
        {
            var practice = game.Ui.ShowXiuLianWin();
            for (int hour = 0; hour < 100; hour++) practice.AddXiuLian(); // his game shows it, and his world will pay it later
            practice.Remove();
            game.Stage.Settle();
            game.Ui.ShowPD_FT_Win(null, ManagePerson.GI().m_oPlayerPD);
            game.Stage.Settle();
            var page = BattleStateMenu.GI()!.Elements;
            // Far too much on purpose, for the refusal names the amount that he can turn. Its
            // digits are picked out of the text and typed in again, and that number has to be
            // accepted by the world.
            page.m_oWH_XiuZhenIn.Text = "999999";
            page.m_oWH_XiuZhenC.Click();
            page.m_oWH_XiuZhenIn.Text = string.Concat(game.Ui.LastCenterText.Where(char.IsAsciiDigit));
            page.m_oWH_XiuZhenC.Click();
            game.Stage.Settle();
            ConfirmWin.GI()!.OK();
        });
        Playing.Until(game, () => game.Ui.LastCenterText == "转化成功");
    }

    /// <summary>
    /// With 10 he can't pay for the first element and the window says what he has. With 100 he can,
    /// and it only asks whether he is sure.
    /// </summary>
    [Theory]
    [InlineData(10, "现在只有10五行经验")]
    [InlineData(100, "你确定要升级么？")]
    public async Task Whoever_cannot_pay_for_an_element_reads_so_beside_its_price(int experience, string told)
    {
        await world.Change("甲", who => who.Person.m_oWH_D.m_oExp = experience);
        using var game = world.Play("甲");
        game.Run(() =>
        {
            UIManage.GI().ShowPD_FT_Win(null, ManagePerson.GI().m_oPlayerPD);
            game.Stage.Settle();
            BattleStateMenu.GI()!.Elements.Rows[0].Raise.Click();
        });
        Playing.Until(game, () => ConfirmWin.GI() != null);
        game.Run(() => Assert.Contains(told, ConfirmWin.GI()!.m_oTitleL.Text));
    }

    /// <summary>
    /// The tag decides who gets the point: 甲 himself or his companion, and the other one has none.
    /// There is only one copy of the art, so the second request is refused in both rows.
    /// </summary>
    [Theory]
    [InlineData("甲", 1, 0)]
    [InlineData("韩雪", 0, 1)]
    public async Task Whoever_thinks_about_an_art_has_the_point(string who, int mine, int hers)
    {
        await world.Change("甲", me =>
        {
            me.Person.m_uJJ_Idx = 1;
            me.Person.addGoods4Bag(Art, 1);
            me.Save.m_dicPD_SD["韩雪"] = new() { n = "韩雪" };
        });
        var ask = new WS_FreeUseGoodsC { n = Art, _type = SWBPOneClickType.参悟, tag = who };
        Assert.Equal((bool[])[true, false], new[] { (await guest.Ask(UseMessages.Use, ask)).isSuc, (await guest.Ask(UseMessages.Use, ask)).isSuc });
        await world.Change("甲", me => Assert.Equal((mine, hers), (me.Person.m_oJD.m_uPJ_Num, me.Save.m_dicPD_SD["韩雪"].m_oJD.m_uPJ_Num)));
    }

    /// <summary>
    /// Each row tries a use that stones don't have. The refusal has to come before anything is
    /// taken, so all 10 are still there.
    /// </summary>
    [Theory]
    [InlineData(SWBPOneClickType.参悟, "甲")]
    [InlineData(SWBPOneClickType.参悟, "韩雪")]
    [InlineData(SWBPOneClickType.升级, "甲")]
    public async Task Stones_hold_neither_a_point_nor_a_talent(SWBPOneClickType action, string who)
    {
        const string stone = "一阶补天石";
        await world.Change("甲", me =>
        {
            me.Person.m_uJJ_Idx = 1;
            me.Person.addGoods4Bag(stone, 10);
            me.Save.m_dicPD_SD["韩雪"] = new() { n = "韩雪" };
        });
        Assert.False((await guest.Ask(UseMessages.Use, new() { n = stone, num = 10, _type = action, tag = who })).isSuc);
        await world.Change("甲", me => Assert.Equal(10, me.Person.getGoodNum(stone)));
    }

    [Fact]
    public async Task Whoever_gives_a_companion_an_art_hears_what_he_does_with_it()
    {
        const string friend = "韩不挪", book = "听蛙篇";
        await world.Change("甲", me =>
        {
            me.Person.m_uJJ_Idx = 5;
            // Two copies, one to be thought about and one to be given away, and a piece for the
            // different wording at the end.
            me.Person.addGoods4Bag(book, 2);
            me.Person.addGoods4Bag(book + "碎片", 1);
            me.Save.m_dicPD_SD[friend] = world.Rules.Family.Person(friend, 40);
        });
        using var game = await world.PlayApart("甲");
        game.Run(() => BagL_Click.Use(SWBPOneClickType.参悟, book, friend, 1));
        Playing.Until(game, () => UIManage.GI().LastCenterText.StartsWith("参悟成功", StringComparison.Ordinal));
        game.Run(() =>
        {
            UIManage.GI().ShowMarket(friend, MarketTypeE.GiveGongFa);
            MarketWin.GI()!.listBagOneC.Single(cell => cell.name == book).Tap();
            game.Stage.Settle();
            // Taps the book, presses the first button of the window that it opens, and then
            // answers the question. Each step needs a Settle, because the next window doesn't
            // exist before it.
            game.Stage.Find<WinClickShow>()!.Buttons[0].Click();
            game.Stage.Settle();
            Assert.Equal("你确定要赠送他功法么？", ConfirmWin.GI()!.m_oTitleL.Text); // he loses nothing that he has learned
            ConfirmWin.GI()!.m_oOk.Click();
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText == friend + "学会了" + book);
        // A piece teaches nothing new but adds practice, so its thanks are worded differently from
        // those for a whole book.
        game.Run(() => Assert.Equal(book + "碎片经验增加了", Gifts.ThanksFor(book + "碎片", friend)));
    }

    [Fact]
    public async Task Whoever_has_seen_where_an_art_leads_hears_so_and_needs_no_stones_for_that()
    {
        string art = "";
        await world.Change("甲", me =>
        {
            // Only an art with a non-empty CanWuGF leads anywhere, so one is searched for and not
            // named here.
            var known = ManageWuGong.GI().getRunAllWGList().First(one => one.CanWuGF is { Length: > 0 });
            me.Person.TakeUp(known);
            me.Person.addGoods4Bag("灵石", 10_000);
            art = known.m_sName;
        });
        Assert.True((await guest.Ask(CanWuMessages.Comprehend, new() { n = art })).isSuc);
        Assert.Contains(guest.Heard, news => news.data?.Contains(DoneToday.Comprehended(art, null), StringComparison.Ordinal) == true);
        // All stones are taken away before he asks again. The answer must be that he has seen it
        // already, and not that he can't pay, so that check has to come first.
        await world.Change("甲", me => me.Person.subGoods4Bags("灵石", me.Person.getLS_Num()));
        Assert.Equal(world.Rules.Words.回绝["已悟过"], (await guest.Ask(CanWuMessages.Comprehend, new() { n = art })).tips);
    }

    [Fact]
    public async Task Experience_turns_into_an_element_and_a_stone_of_it_makes_that_cheap()
    {
        await world.Change("甲", who => who.Person.XiuZhenExp = 60);
        // He has 60, so 1000 is refused as a whole and not cut down to what he has. Of the 50
        // after it nothing is lost: 50 turn into 50.
        Assert.False((await guest.Ask(SheetMessages.TurnExperience, new() { num = 1000, pd_n = "甲" })).isSuc);
        Assert.Equal(50, (await guest.Ask(SheetMessages.TurnExperience, new() { num = 50, pd_n = "甲" })).exp);
        // With isPre set this only asks for the price. It is needed to know which stone to give
        // him, and the request after it shows that without the stone his 50 aren't enough.
        var price = await guest.Ask(SheetMessages.RaiseElement, new() { n = "金", pd_n = "甲", isPre = true });
        Assert.Contains("五行经验还差", (await guest.Ask(SheetMessages.RaiseElement, new() { n = "金", pd_n = "甲" })).tips);
        await world.Change("甲", who => who.Person.addGoods4Bag(price.ls_name, 1));
        var raised = await guest.Ask(SheetMessages.RaiseElement, new() { n = "金", pd_n = "甲" });
        Assert.True(raised.isSuc, raised.tips);
        // With the stone the price holds that was told before: it is taken from the 50, and the
        // stone is gone from the bag.
        Assert.Equal(50 - price.need_exp, raised.m_oWH!.m_oExp);
        Assert.True(WuXing(raised.m_oWH) > 0);
        Assert.Null((await Person())["m_dicGoodsNum"]![price.ls_name]);

        static int WuXing(PD_WH_D elements) => elements.m_oDic["金"];
    }

    [Fact]
    public async Task Nobody_gives_the_elements_so_much_that_he_falls_out_of_his_realm()
    {
        await world.Change("甲", who => who.Person.XiuZhenExp = 12_500);
        async Task<bool> Turn(int number) => (await guest.Ask(SheetMessages.TurnExperience, new() { num = number, pd_n = "甲" })).isSuc;
        // From 12,500 a turn of 500 would leave 12,000 and is refused, while 499 leave 12,001 and
        // are allowed. After that even 1 is too much, so 12,001 is the least that keeps him in
        // this realm.
        Assert.Equal((false, true, false), (await Turn(500), await Turn(499), await Turn(1)));
        await world.Change("甲", who => Assert.Equal("金丹一重天", XiuLianJingJie.GI().CultivationRealm(who.Person).name));
    }

    /// <summary>
    /// Both have 12,000. Whoever has no thunder behind him can turn all 1000, while the other is
    /// given 0, since any loss would take him below the thunder he has stood.
    /// </summary>
    [Theory]
    [InlineData(0, 1000)]
    [InlineData(XiuLianJingJie.BetweenThunders, 0)] // he would fall back before the one that he has just stood
    public async Task Whoever_can_learn_no_more_before_the_thunder_has_something_for_the_elements(int behind, int given)
    {
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.m_uJJ_Idx) = (12_000, behind));
        Assert.Equal(given, (await guest.Ask(SheetMessages.TurnExperience, new() { num = 1000, pd_n = "甲" })).exp);
    }

    [Fact]
    public async Task Everybody_is_seen_through_once_and_takes_sides_only_in_the_other_realm()
    {
        async Task<bool> Ask(string what) => (await guest.Ask(TempleMessages.Appraise, new() { n = what })).isSuc;
        // At home 性格 and 善 are refused, one talent is found, and a second one is refused because
        // he has been seen through already.
        Assert.Equal((bool[])[false, false, true, false], new[] { await Ask("性格"), await Ask("善"), await Ask("饭量大"), await Ask("气长") });
        Assert.Equal("饭量大", (string?)(await Person()).SelectToken("m_oTF_D.learn_d.m_oIdxDic.1"));
        string child = await world.GoDown(guest);
        // In the other realm the first two become possible, but again once each: 性格 isn't told
        // twice, and after 善 he can't choose 恶.
        Assert.Equal((bool[])[true, false, true, false], new[] { await Ask("性格"), await Ask("性格"), await Ask("善"), await Ask("恶") });
        Assert.Single(guest.Heard, news => news.eTag == TextMessages.Said.Code && G_Fun.getObFromJosn<WS_FreeFlushTextChatRC>(news.data!)!.name == "扫地的僧人"); // on a card
        await world.Change(child, who => Assert.Equal(20, who.Person.m_uLiChang));
    }

    [Fact]
    public async Task The_monk_finds_only_what_he_asks_about_and_the_abbot_who_washes_it_away_lives_in_the_other_realm()
    {
        async Task<bool> Ask(string talent) => (await guest.Ask(TempleMessages.Appraise, new() { n = talent })).isSuc;
        async Task<bool> Washes() => (await guest.Ask(TempleMessages.Reset)).isSuc;
        // 命硬 isn't in him and doesn't use up his chance, for 气长 is found after it. The washing is
        // refused here though there is now a talent, so the place must be the reason.
        Assert.Equal((bool[])[false, true, false], new[] { await Ask("命硬"), await Ask("气长"), await Washes() });
        string child = await world.GoDown(guest);
        Assert.False(await Washes()); // there is nothing yet
        await world.Change(child, who => who.Person.m_oTF_D.learn_d.m_oHaveDic["气长"] = new("气长", "", 1, 0));
        // The tuple is worked out from left to right: first the talent is washed away, then he
        // asks for it, and the monk doesn't give it back.
        Assert.Equal((true, false), (await Washes(), await Ask("气长")));
    }
}

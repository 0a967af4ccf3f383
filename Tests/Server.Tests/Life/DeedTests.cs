/*
 * Puts 甲 through the deeds of both realms and checks what they cost, what they bring and what he
 * is told. Begin sets up the guest that the tests share. Some tests send requests with guest.Ask
 * and judge by the answer, by the news gathered in guest.Heard or by a freshly read save. Others
 * open a game with world.Play or world.PlayApart, click inside game.Run, and wait with
 * Playing.Until for what the click brings. Goods and numbers are put on the character with
 * world.Change before that, and world.Pass moves the clock wherever a rule counts by the day.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What one does at the places above, and what it brings and takes.</summary>
public sealed class DeedTests : WorldTests
{
    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("甲");

    /// <summary>
    /// Enters again at each call, so the numbers are those of the moment and not of an earlier
    /// save.
    /// </summary>
    async Task<JObject> Save() => JObject.Parse(await guest.Enter());

    /// <summary>
    /// A bag without stones has no such entry in the save; the missing path then counts as 0.
    /// </summary>
    async Task<double> Stones() => (double?)(await Save()).SelectToken("m_oPlayer.m_dicGoodsNum.灵石.num") ?? 0;

    /// <summary>What he was told about his stones, added up.</summary>
    double Told() => guest.Heard.Where(msg => msg.eTag == WS_Enum.WS_FreeFlushGoods4Game).Select(msg => G_Fun.getObFromJosn<WS_FreeFlushGoods4GameRC>(msg.data!)!)
        .Where(news => news.name == "灵石").Sum(news => news.add - news.sub);

    [Fact]
    public async Task Whoever_has_a_shovel_digs_where_something_lies()
    {
        const string heap = "碎瓷堆";
        await world.Change("甲", who => who.Person.addGoods4Bag("洛阳铲", 1));
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(heap)!, COD: ExploreManage.GI()!.EntryOf(heap));
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer is { Text: "用洛阳铲往下探", Price: "有时花1行动力" }).Click();
        });
        // Digging may find something or nothing, so either line ends the wait.
        Playing.Until(game, () => ManageSave.GI().getSaveData().m_oListAddText.Exists(line => line.Contains("你好像挖到了什么") || line.Contains("你忙碌了一阵")));
    }

    [Fact]
    public async Task Whoever_has_sold_his_last_herb_sees_on_the_open_card_that_none_is_left()
    {
        const string buyer = "采药老者";
        await world.Change("甲", who => who.Person.addGoods4Bag("灵草", 3));
        using var game = await world.PlayApart("甲");
        // Looks the button up afresh at each call, so the last check reads the card as it stands
        // after the sale and not the button that was clicked before it.
        ActionBtnClick Sell() => CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "卖给他灵草");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(buyer)!, COD: ExploreManage.GI()!.EntryOf(buyer));
            game.Stage.Settle();
            Assert.False(Sell().IsOutOfReach);
            Sell().Click();
            game.Stage.Settle();
            ConfirmWin.GI()!.m_oOk.Click();
        });
        // One click and one confirmation have to sell all three herbs, for nothing else is clicked
        // before the count must be 0.
        Playing.Until(game, () => ManagePerson.GI().m_oPlayerPD.getGoodNum("灵草") == 0);
        game.Run(() => Assert.Equal((true, "身上没有"), (Sell().IsOutOfReach, Sell().Price)));
    }

    /// <summary>
    /// A row names the person, the cell at home where he stands, the answer to click and the words
    /// that must follow. Some rows fail for want of strength, others for want of stones or a card.
    /// </summary>
    [Theory]
    [InlineData("磨墙的妇人", -1, 1, "面壁参悟", "腿迈出去，又自己收回来了。歇歇，力气是一点一点长的。")]
    [InlineData("对面的空凳", 0, 1, "切磋几招", "没力气了。")]
    [InlineData("孟添茶", 0, 1, "报名论道", "灵石不够。你把口袋翻过来抖了抖，掉出来一粒米。")]
    [InlineData("殷正和", 0, 2, "办决斗许可", "目前购买一个决斗许可需花费 5个灵石，你身上没有这么多。")]
    [InlineData("名册", 0, -2, "用改名卡改成它", "神秘商人有卖。")]
    public async Task Whoever_has_nothing_left_to_give_hears_so_and_is_not_asked_first(string name, int x, int y, string answer, string told)
    {
        await world.Change("甲", who =>
        {
            who.Person.m_uXingDongLi = 0;
            // Takes away exactly as many stones as he has, so that no price can be paid, however
            // small.
            who.Person.subGoods4Bags("灵石", who.Person.getLS_Num());
        });
        using var game = world.Play("甲");
        game.Run(() =>
        {
            Manage.GI().SetNowC_Part(new() { toPart = MapPart.Home, x = x, y = y });
            game.Stage.Settle();
            ExploreManage.GI()!.m_ListNPCBtn.Single(person => person.Name == name).Click();
        });
        Playing.Until(game, () => CharacterManage.GI().getTopWin() != null);
        game.Run(() =>
        {
            game.Stage.Settle();
            var button = CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == answer);
            // Out of reach doesn't mean dead: the button still takes the click, and the click is
            // what brings up the reason.
            Assert.True(button.IsOutOfReach);
            button.Click();
        });
        Playing.Until(game, () => UIManage.GI().LastCenterText == told);
        // The reason has to come in place of the question, so no confirmation may be open once it
        // has been read.
        game.Run(() => Assert.Null(ConfirmWin.GI()));
    }

    [Theory]
    [InlineData("元婴期", false)]
    [InlineData("金丹期", true)]
    public async Task Nobody_is_asked_whether_he_pays_for_a_contest_that_is_not_for_him(string group, bool isAsked)
    {
        const string host = "殷正和";
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(host)!, COD: ExploreManage.GI()!.EntryOf(host));
            // The second answer is to be found only on the card that the first one leads to, so
            // the stage is settled and the top card looked up anew for each click.
            foreach (string answer in (string[])["报名比武", group])
            {
                game.Stage.Settle();
                CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == answer).Click();
            }
        });
        // Whoever fits the group is asked to confirm. Whoever doesn't gets the refusal at once,
        // without a question about payment.
        if (isAsked) Playing.Until(game, () => ConfirmWin.GI() != null);
        else Playing.Until(game, () => UIManage.GI().LastCenterText == "你的境界不在这一组。");
    }

    [Fact]
    public async Task What_a_shovel_brings_up_is_told_once()
    {
        await world.Change("甲", who => who.Person.addGoods4Bag("洛阳铲", 100));
        for (int i = 0; i < 10; i++)
        {
            // Emptied before each dig, so that the loop below sees the news of this dig alone.
            guest.Heard.Clear();
            string found = (await guest.Ask(DungeonMessages.Dig, new() { n = "碎瓷堆", action_id = "10211" })).e_id;
            // An id that leads to no explanation gives null and so counts as no stones.
            bool isStones = await world.Rules.Do(() => ManageExplains.GI().getExplainByID(found)?.AddKey == "灵石"); // a game doesn't say how many
            // Stones have to come with isShowC set, and other finds without it, or the same find
            // would be told twice.
            foreach (var news in guest.Heard.Where(news => news.eTag == GoodsMessages.BagChanged.Code))
                Assert.Equal(isStones, G_Fun.getObFromJosn<WS_FreeFlushGoods4GameRC>(news.data!)!.isShowC);
        }
    }

    [Fact]
    public async Task Whoever_tires_while_he_digs_is_told_why()
    {
        await world.Change("甲", who =>
        {
            // Far more shovels than the loop is likely to use up, so that it ends through
            // tiredness and not for want of a tool.
            who.Person.addGoods4Bag("洛阳铲", 1000);
            who.Person.m_uXingDongLi = 9;
        });
        async Task<double> Points() => (double)(await Save()).SelectToken("m_oPlayer.m_uXingDongLi")!;
        bool isTold;
        // Tiring is a matter of chance, so he digs until he is told of it or a point is gone. A
        // point lost without a word also ends the loop, and then isTold is false and the check
        // fails.
        do isTold = (await guest.Ask(DungeonMessages.Dig, new() { n = "碎瓷堆", action_id = "10211" })).is_l; while (!isTold && await Points() == 9);
        Assert.Equal((true, 8), (isTold, await Points()));
    }

    [Fact]
    public async Task A_crack_is_searched_three_times_a_day_and_whatever_comes_out_is_told()
    {
        for (int i = 0; i < 3; i++) Assert.True((await guest.Ask(DeedMessages.Search, new())).isSuc);
        Assert.Equal("今天已经探寻过三次。", (await guest.Ask(DeedMessages.Search, new())).tips);
        // He begins with 30 stones, so the purse must hold 30 and whatever the news added up to. A
        // gain or loss that nobody told him of would show here.
        Assert.Equal(30 + Told(), await Stones());
        world.Pass(TimeSpan.FromDays(1));
        Assert.Equal(3, (await guest.Ask(DeedMessages.SearchesLeft)).t);
    }

    [Fact]
    public async Task Nobody_pulls_an_empty_hand_out_of_the_crack_twice_a_day()
    {
        // What a search brings is random, so forty days are tried. The clock moves on after each
        // day's three searches, which makes the next three possible.
        for (int day = 0; day < 40; day++, world.Pass(TimeSpan.FromDays(1)))
        {
            int empty = 0;
            for (int i = 0; i < 3; i++)
            {
                // Remembers how much was heard before, so that only the news of this one search is
                // looked through.
                int heard = guest.Heard.Count;
                await guest.Ask(DeedMessages.Search, new());
                if (guest.Heard.Skip(heard).Any(told => G_Fun.getObToJosn(told).Contains("没有灵石", StringComparison.Ordinal))) empty++;
            }
            Assert.InRange(empty, 0, 1);
        }
    }

    [Fact]
    public async Task A_soul_that_was_helped_pays_back_on_another_day()
    {
        await world.Rules.Do(() =>
        {
            // The debt is written straight into the table with today as its day. It must not be
            // paid yet, which the first look at the stones checks.
            world.Rules.Data.Change($"INSERT INTO debt (c, day, stones) SELECT id, {world.Rules.Clock.Today}, 12 FROM character WHERE name = '甲'");
            world.Rules.Data.Commit();
        });
        Assert.Equal(30, await Stones());
        world.Pass(TimeSpan.FromDays(1));
        // The payment has arrived by the time this request is answered: 30 and the 12 owed make
        // 42, and he is told of the 12.
        await guest.Ask(WorldMessages.Base, new());
        Assert.Equal(42, await Stones());
        Assert.Equal(12, Told());
    }

    [Fact]
    public async Task A_permit_costs_what_was_said_and_a_question_costs_nothing()
    {
        // With isCheck the request only names the price; the stones are still 30 after it.
        Assert.Equal(5, (await guest.Ask(DeedMessages.Permit, new() { isCheck = true, isJD = true })).ls);
        Assert.Equal(30, await Stones());
        Assert.True((await guest.Ask(DeedMessages.Permit, new() { isJD = true })).isSuc);
        Assert.Equal((25, 1), (await Stones(), (int)(await Save()).SelectToken("m_oPlayer.m_dicGoodsNum.决斗许可.num")!));
        // One permit has left 25 stones, and five more at 5 each bring them to 0, so the next one
        // has to be refused.
        for (int i = 0; i < 5; i++) await guest.Ask(DeedMessages.Permit, new() { isJD = true });
        Assert.StartsWith("灵石不够", (await guest.Ask(DeedMessages.Permit, new() { isJD = true })).tips);
    }

    [Fact]
    public async Task Whoever_sleeps_after_a_duel_fights_once_a_day_and_not_without_a_permit()
    {
        await world.Change("甲", who =>
        {
            who.Save.AddFuBenCondi("副本_第二名下山");
            // Four permits for the four challenges that succeed below.
            who.Person.addGoods4Bag("决斗许可", 4);
        });
        Task<WS_FreeFB_RunOneRC> Challenge() => guest.Ask(NodeMessages.Run, new() { f_id = "10310", id = "10324", x = 0, y = 2 });
        async Task<bool> Fight()
        {
            bool isFought = (await guest.Ask(FightMessages.Fight, new() { f_id = "10310", to_id = "10324", x = 0, y = 2, isFastBattle = true })).isSuc;
            // Sent after every try, so that a fight that has been fought counts as watched before
            // the next request.
            await guest.Ask(FightMessages.Seen, new());
            return isFought;
        }

        // No challenge went before, so there is nothing to fight for yet.
        Assert.False(await Fight());
        // The challenge has to succeed first; if it fails, && leaves the fight out and the check
        // fails.
        Assert.True((await Challenge()).isSuc && await Fight());
        await world.Change("甲", who => Assert.True(who.Person.IsRested)); // no journey begins with the bruises of home
        Assert.False(await Fight());
        Assert.Contains("睡下了", (await Challenge()).tips);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await Challenge()).isSuc && await Fight());

        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await Challenge()).isSuc);
        world.Pass(TimeSpan.FromHours(12)); // past midnight
        // A challenge made before midnight still holds after it, but for one fight only. The tuple
        // is filled from left to right, so the first try is the one that counts.
        Assert.Equal((true, false), (await Fight(), await Fight()));
        // The fight left over from yesterday doesn't use up the new day: he can challenge and
        // fight once more.
        Assert.True((await Challenge()).isSuc && await Fight());
    }

    [Fact]
    public async Task A_permit_grows_no_cheaper_while_people_fight_again()
    {
        for (int day = 0; day < 2; day++, world.Pass(TimeSpan.FromDays(1)))
        {
            await world.Change("甲", who => world.Rules.Limits.Use(who, DoneToday.Spar, 10));
            // Ten spars are entered on both days, yet the price is 5 on the first and 10 on the
            // second. The new day's own spars must not bring it down again.
            Assert.Equal(day == 0 ? 5 : 10, (await guest.Ask(DeedMessages.Permit, new() { isCheck = true, isJD = true })).ls);
        }
    }

    [Fact]
    public async Task Whoever_says_yes_after_midnight_is_told_the_new_price_before_he_pays()
    {
        await world.Change("甲", who => world.Rules.Limits.Use(who, DoneToday.Spar, 10));
        double told = (await guest.Ask(DeedMessages.Permit, new() { isCheck = true, isJD = true })).ls;
        world.Pass(TimeSpan.FromDays(1));
        // Sends along the price he agreed to, 5, which no longer holds after midnight.
        var again = await guest.Ask(DeedMessages.Permit, new() { isJD = true, ls = told });
        // The answer is a question again, now with the price 10, and the 30 stones haven't been
        // touched.
        Assert.Equal((5, true, 10, 30), (told, again.isCheck, again.ls, await Stones()));
        // This time the price sent is the one in force, so he pays at once and 30 becomes 20.
        Assert.False((await guest.Ask(DeedMessages.Permit, new() { isJD = true, ls = again.ls })).isCheck);
        Assert.Equal(20, await Stones());
    }

    [Fact]
    public async Task A_basket_holds_what_can_be_taken_out_of_it()
    {
        // Only whole tenths can be seen and taken. 0.04 shows nothing but stays; with 0.07 it
        // makes 0.11, of which 0.1 is taken; the 0.01 left over and 0.09 make 0.1 again.
        double[] put = [0.04, 0.07, 0.09], seen = [0, 0.1, 0.1];
        foreach (var (more, there) in put.Zip(seen))
        {
            await world.Change("甲", who => world.Rules.Economy.Put(who, LifeEconomy.Children, more));
            Assert.Equal(there, (await guest.Ask(DeedMessages.Basket)).m_oDic.GetValueOrDefault("灵石"));
            // Taking succeeds just when something was shown, and an unsuccessful try must not lose
            // the small remainder.
            Assert.Equal(there > 0, (await guest.Ask(DeedMessages.TakeBasket, new())).isSuc);
        }
        Assert.Empty((await guest.Ask(DeedMessages.Basket)).m_oDic);
    }

    [Fact]
    public async Task Steady_trade_is_usual_from_the_second_day_of_a_world_on()
    {
        for (int day = 0; day < 9; day++)
        {
            await world.Change("甲", who =>
            {
                world.Rules.Economy.SpentJade(who, 10);
                world.Rules.Economy.Traded(50, 0);
            });
            world.Pass(TimeSpan.FromDays(1));
            // Checked after each day, the first included: with the same trade every day the rate
            // stays at 1 and the index at 100, to three decimals.
            Assert.Equal(1, (await guest.Ask(MarketMessages.JadeRate)).xy_rate, 3);
            Assert.Equal(100, (await guest.Ask(DeedMessages.Economy)).jj_zhishu, 3);
        }
    }

    [Fact]
    public async Task Whoever_has_no_share_isnt_told_that_he_has_taken_it()
    {
        await world.Change("甲", who => world.Rules.Economy.Put(who, LifeEconomy.Auctions, 7));
        async Task<string?> Take(string type) => (await guest.Ask(DeedMessages.TakeShare, new() { type = type })).tips;
        Assert.Null(await Take(LifeEconomy.Auctions));
        // The second try at the auctions comes after a share was taken, while jade never had one.
        // The two refusals must therefore differ.
        Assert.Equal((world.Rules.Words.回绝["已领过"], world.Rules.Words.回绝["没有份"]), (await Take(LifeEconomy.Auctions), await Take(LifeEconomy.Jade)));
    }

    [Fact]
    public async Task Whoever_can_learn_no_more_hears_once_a_day_who_helps_him()
    {
        await world.Change("甲", who => who.Person.XiuZhenExp = 12000);
        async Task<string> Learn()
        {
            int before = guest.Heard.Count;
            // Single requires that exactly one person is in the world, and he is the one who
            // learns.
            await world.Rules.Do(() => world.Rules.Happen(call => new Deed(world.Rules, call, call.Me).Learn(10), world.Rules.Here.Single()));
            await guest.Ask(DuelMessages.Standing, new()); // whatever was told before has arrived with the answer
            // Single also makes sure that a lesson brings one line of chat and not two, with or
            // without the advice.
            return guest.Heard.Skip(before).Single(news => news.eTag == WS_Enum.WS_FreeFlushTextChat).data!;
        }
        Assert.Contains("仙人掌", await Learn());
        Assert.DoesNotContain("仙人掌", await Learn());
        world.Pass(TimeSpan.FromDays(1));
        await guest.Come();
        await guest.Enter();
        Assert.Contains("仙人掌", await Learn());
    }

    [Fact]
    public async Task An_insight_makes_no_element_dearer_and_the_appraisal_leaves_it()
    {
        // With isPre the request only asks for the price, so the element isn't raised by looking.
        async Task<int> Price() => (await guest.Ask(SheetMessages.RaiseElement, new() { n = "水", pd_n = "甲", isPre = true })).full_need_exp;
        int before = await Price();
        await world.Rules.Do(() => world.Rules.Happen(call => Gains.Give(new Deed(world.Rules, call, call.Me), "水", 1), world.Rules.Here.Single()));
        await guest.Ask(DeedMessages.Appraise);
        // Read after both the insight and the appraisal, so neither of them may have driven the
        // price up.
        Assert.True(await Price() <= before);
    }

    [Fact]
    public async Task Elements_are_appraised_once()
    {
        var first = await guest.Ask(DeedMessages.Appraise);
        Assert.All(first.m_oDicZZ.Values, gift => Assert.InRange(gift, 40, 80));
        // An average of 0 in the second answer shows that nothing was given again.
        Assert.Equal(0, (await guest.Ask(DeedMessages.Appraise)).avg_num);
    }

    [Fact]
    public async Task A_stance_grows_with_the_first_alms_of_a_day_where_the_beggar_sits()
    {
        // The same request serves two deeds: without isJD it is alms and belongs to the other
        // realm, with isJD it is a permit and belongs above. Each is refused in the wrong realm.
        Assert.Equal("这件事只有异界才办得到。", (await guest.Ask(DeedMessages.Permit, new())).tips);
        // Down there he goes by another name, which the changes below have to use.
        string child = await world.GoDown(guest);
        Assert.Equal("这件事只有上界才办得到。", (await guest.Ask(DeedMessages.Permit, new() { isJD = true })).tips);
        await world.Change(child, who => who.Person.addGoods4Bag("灵石", 20));
        for (int i = 0; i < 2; i++) await guest.Ask(DeedMessages.Permit, new());
        await world.Change(child, who =>
        {
            // Both alms were paid for, but the stance is only 1, so the second of the day added
            // nothing.
            Assert.Equal((1, 14), (who.Person.m_uLiChang, who.Person.getLS_Num()));
            // Starts the next day at 100, where the first alms of that day must not lift the
            // stance any higher.
            who.Person.setLiChang(100);
        });
        world.Pass(TimeSpan.FromDays(1));
        await guest.Ask(DeedMessages.Permit, new());
        await world.Change(child, who => Assert.Equal(100, who.Person.m_uLiChang));
    }

    [Fact]
    public async Task Whoever_brings_what_somebody_looks_for_is_liked_for_it()
    {
        await world.Change("甲", who =>
        {
            // Opens the way to the person who is looking for the noodles; the noodles alone
            // wouldn't do.
            who.Save.AddFuBenCondi("副本_第二名下山");
            who.Person.addGoods4Bag("像娘做的面", 1);
        });
        Assert.True((await guest.Ask(NodeMessages.Run, new() { f_id = "10310", id = "10322", x = 0, y = 2 })).isSuc);
        Assert.Equal(10, (double)(await Save()).SelectToken("m_dicD.第二名.m_uFriend")!);
    }

    [Fact]
    public async Task Pondering_takes_strength_and_never_leads_out_of_a_realm()
    {
        for (int day = 0; day < 30; day++) // long enough to step back, too
        {
            double known = 0;
            // Sets the one kind of experience and adds the other in the same line, so known is the
            // sum of both before he ponders.
            await world.Change("甲", who => known = (who.Person.XiuZhenExp = 12_001) + who.Person.BodyExp);
            for (int i = 0; i < 3; i++) Assert.True((await guest.Ask(DeedMessages.Ponder)).isSuc);
            Assert.False((await guest.Ask(DeedMessages.Ponder)).isSuc);
            // Three rounds cost one point each and leave 21 of 24, and the refused fourth costs
            // none. The sum is compared because a day may add to either kind of experience.
            await world.Change("甲", who => Assert.Equal((21, 3, true), (who.Person.m_uXingDongLi, who.Realm, who.Person.XiuZhenExp + who.Person.BodyExp > known))); // no day is in vain
            world.Pass(TimeSpan.FromDays(1));
        }
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(12_000, false)]
    public async Task Whoever_waits_for_the_thunder_hardens_himself_at_the_wall_while_he_can(int body, bool isOpen)
    {
        double hardened = 0;
        for (int day = 0; day < 5; day++)
        {
            // Everything is set anew each day, so what an earlier day brought can't close the wall
            // or change the number of points.
            await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp, who.Person.m_uXingDongLi) = (12_000, body, 24));
            for (int i = 0; i < 3; i++) Assert.Equal(isOpen, (await guest.Ask(DeedMessages.Ponder)).isSuc);
            await world.Change("甲", who =>
            {
                // Added up over the five days, because only the total has to grow, not each single
                // day.
                hardened += who.Person.BodyExp - body;
                Assert.Equal(isOpen ? 21 : 24, who.Person.m_uXingDongLi);
            });
            world.Pass(TimeSpan.FromDays(1));
        }
        Assert.Equal(isOpen, hardened > 0);
    }

    [Theory]
    [InlineData("10006", "10009", 0, 0, true)]
    [InlineData("10006", "10009", 3, 3, false)] // the bowl doesn't lie there
    [InlineData("10020", "10019", 0, 0, false)] // nobody has the bowl yet
    [InlineData("10007", "10001", 0, 0, false)] // somebody else's answer
    public async Task What_one_did_is_remembered_if_one_was_there(string node, string from, int x, int y, bool isDone)
    {
        Assert.Equal(isDone, (await guest.Ask(NodeMessages.Run, new() { id = node, f_id = from, x = x, y = y })).isSuc);
        // A new visitor of the same name reads the save, so the deed must have been kept with the
        // character and not with the first visitor.
        guest = await world.Visitor("甲");
        await guest.Come();
        // A save without the list counts as an empty one, which is right for the rows where
        // nothing was done.
        Assert.Equal(isDone ? ["副本_碗带着"] : [], (await Save())["m_listFuBenCondi"]?.Values<string>().ToList() ?? []);
    }

    [Theory]
    [InlineData("迎新使者", 0, "问问年月", "“这位道友你好，本修真界开辟于")]
    [InlineData("林她", -4, "身怀六甲", "据推断")]
    [InlineData("甲小", -5, "对话", "“")]
    public async Task What_somebody_answers_stands_on_his_card(string name, int y, string question, string answer)
    {
        await world.Change("甲", who =>
        {
            // Both are made for every row, though only two of the rows ask them. The wife's
            // HuaiYunT is set ahead of the clock so that she can be asked about the child.
            PD_SD wife = who.Save.m_dicPD_SD["林她"] = world.Rules.Family.Person("林她", 25), son = who.Save.m_dicPD_SD["甲小"] = world.Rules.Family.Person("甲小", 7);
            (wife.e, wife.preE, wife.HuaiYunT) = (PD_SD_E.PD_Wife, PD_SD_E.PD_Wife, world.Rules.Clock.Now + 10_000);
            (son.e, son.preE) = (PD_SD_E.PD_Son, PD_SD_E.PD_Son);
        });
        using var game = world.Play("甲");
        game.Run(() =>
        {
            Manage.GI().SetNowC_Part(new() { toPart = MapPart.Home, x = 0, y = y });
            game.Stage.Settle();
            ExploreManage.GI()!.m_ListNPCBtn.Single(person => person.Name == name).Click();
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == question).Click();
        });
        // The card with the question is already open, so the wait is for a card marked as a reply
        // and not for just any card.
        Playing.Until(game, () => CharacterManage.GI().getTopWin() is { IsReply: true });
        game.Run(() => Assert.StartsWith(answer, CharacterManage.GI().getTopWin()!.m_oLabel.Text));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(8, false)]
    public async Task Whoever_is_too_young_for_the_summit_hears_it_before_he_climbs(int days, bool isTooYoung)
    {
        // Moves his arrival back instead of the clock forward, so he has been here for eight days
        // while the world is no older.
        await world.Change("甲", who => world.Rules.Data.Change($"UPDATE character SET arrived = arrived - {days * Clock.Day} WHERE id = {who.Id}"));
        using var game = world.Play("甲");
        game.Run(() =>
        {
            Manage.GI().SetNowC_Part(new() { toPart = MapPart.Home, x = 0, y = 3 });
            game.Stage.Settle();
            ExploreManage.GI()!.m_ListNPCBtn.Single(person => person.Name == "看帘子的").Click();
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == "问虚空之巅").Click();
        });
        // The answer comes on a card that bears the name of the summit, so that name shows when it
        // has taken the place of the doorkeeper's.
        Playing.Until(game, () => CharacterManage.GI().getTopWin()?.getCharacterName() == DoneToday.Summit);
        game.Run(() => Assert.Equal(isTooYoung, CharacterManage.GI().getTopWin()!.m_oLabel.Text.Contains(TotalRank.GI().TooYoung)));
    }

    /// <summary>What he likes lies deep in the mine of the other realm.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public async Task For_a_gift_that_is_hard_to_have_jade_will_do(int jade)
    {
        const string friend = "欧阳立";
        // In the row with 0 he gets no jade, and the same clicks then have to end in a refusal.
        await world.Change("甲", who => who.Person.addGoods4Bag("回信玉", jade));
        using var game = world.Play("甲");
        game.Run(() =>
        {
            Manage.GI().SetNowC_Part(new() { toPart = MapPart.Home, x = -1, y = 0 });
            game.Stage.Settle();
            ExploreManage.GI()!.m_ListNPCBtn.Single(person => person.Name == friend).Click();
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(button => button.Text == "送他点东西").Click();
            SimpleSelWin.getTop()!.Change("天青石");
            game.Stage.Settle();
            // Without jade he reads at once where the gift can be had and what would do instead.
            // With jade he is asked first, and OK spends it.
            if (jade == 0) Assert.StartsWith("你身上没有天青石。异界的矿里有。挖矿练到六十级，才挖得动它。拿一块回信玉也顶得上，三界商人", game.Ui.LastCenterText);
            else ConfirmWin.GI()!.OK();
        });
        // Nothing was given, so there is neither jade to wait for nor a liking to check.
        if (jade == 0) return;
        Playing.Until(game, () => ManagePerson.GI().m_oPlayerPD.getGoodNum("回信玉") == 0);
        await world.Change("甲", who => Assert.True(who.Save.m_dicD[friend].m_uFriend > 0));
    }

    [Fact]
    public async Task Whoever_keeps_his_jade_still_reads_what_he_gains()
    {
        const string asker = "第二名", gain = "你获得了一碗面。";
        await world.Change("甲", who =>
        {
            who.Save.AddFuBenCondi("副本_第二名下山");
            who.Person.addGoods4Bag("听话玉", 1);
        });
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName(asker)!, COD: ExploreManage.GI()!.EntryOf(asker));
            game.Stage.Settle();
            CharacterManage.GI().getTopWin()!.Buttons.Single(answer => answer.Text == "给予").Click();
        });
        // The question alone isn't enough: the waiting sign must be gone as well before Cancel is
        // clicked.
        Playing.Until(game, () => ConfirmWin.GI() != null && WaitingMa.GI() == null);
        game.Run(() =>
        {
            Assert.StartsWith("可以使用1个【听话玉】", ConfirmWin.GI()!.m_oTitleL.Text);
            ConfirmWin.GI()!.m_oCancel.Click();
            // Having said no must not swallow what is told next, so a gain is announced right
            // after it.
            game.Ui.TellGain(gain);
            Assert.Equal(gain, game.Ui.LastCenterText);
        });
    }

    /// <summary>His lot was sold, and the man on the ladder has paid nothing.</summary>
    [Fact]
    public async Task What_comes_from_elsewhere_does_not_stand_below_somebody_s_words()
    {
        using var game = await world.PlayApart("甲");
        game.Run(() => CharacterManage.GI().Answer("扶梯子的人", "梯子不晃，是你在晃。"));
        Playing.Until(game, () => CharacterManage.GI().getTopWin() != null);
        // The stones are given by the world and not by a click on the card, which is what makes
        // them news from elsewhere.
        await world.Rules.Do(() => world.Rules.Happen(call =>
            call.Give(world.Rules.Characters.Find(world.Rules.Data.Number($"SELECT id FROM character WHERE name = '甲'"))!, "灵石", 7)));
        Playing.Until(game, () => game.Ui.LastCenterText.Contains("7个灵石"));
        // The news must have appeared in the centre only. The card still ends with his words once
        // the markup is taken off, so nothing was added below them.
        game.Run(() => Assert.EndsWith("是你在晃。”", UI_Fun.StripMarkup(CharacterManage.GI().getTopWin()!.m_oLabel.Text)));
    }

    [Fact]
    public async Task Who_looks_for_something_else_looks_for_what_can_be_had()
    {
        const string errand = "1002103";
        HashSet<string> wanted = [];
        Assert.False((await guest.Ask(NodeMessages.GiveUp, new() { id = "10323" })).isSuc); // he wants noodles, and nothing else
        int sect = await world.Rules.Do(() =>
        {
            // Has to run before the query, so that there is a sect to join.
            world.Rules.Natives.Everywhere();
            return world.Rules.Data.Number($"SELECT id FROM sect");
        });
        Assert.True((await guest.Ask(SectMessages.Join, new() { zm_id = sect })).isSuc);
        // Entering comes after joining, and the errands below are asked for inside.
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = LiLianMa.Sect })).isSuc);
        // The next errand is drawn by chance, so fifteen are given up one after another and what
        // they ask for is gathered in a set.
        for (int i = 0; i < 15; i++)
        {
            Assert.True((await guest.Ask(NodeMessages.GiveUp, new() { id = "1002104" })).isSuc);
            wanted.Add((await guest.Ask(NodeMessages.Errand, new() { id = errand })).fb_n.costName![0]);
        }
        Assert.All(wanted, goods => Assert.DoesNotContain(goods, (string[])["塌鼻草", "绊驴铁"])); // nobody sells them or their seeds
    }
}

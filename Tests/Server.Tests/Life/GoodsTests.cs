/*
 * Checks on the server's side that goods, money, strength and daily limits stay in balance when
 * somebody buys, eats, stores, plants, digs or takes gifts. Begin brings in one guest, 甲, whom the
 * tests share as their customer. A test usually prepares him with Have or world.Change, sends
 * messages with guest.Ask, and then reads his belongings anew through Person and Num. Some tests
 * open a whole game with PlayApart instead and wait for its windows to follow the server. Time
 * moves by world.Pass, from a Monday noon, so what depends on the day can be reached at will.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Nothing is handed out without pay, and nothing is paid without goods.</summary>
public sealed class GoodsTests : WorldTests
{
    /// <summary>
    /// Begin fills this in before a test uses it. One test puts a new visitor of the same name in
    /// its place after seeing the first one off.
    /// </summary>
    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("甲");

    /// <summary>
    /// Lays goods straight into the bag of 甲, without any message or payment, in the order given.
    /// That order matters to the test of what lies last.
    /// </summary>
    Task Have(params (string Goods, int Number)[] goods) => world.Change("甲", who =>
    {
        foreach (var (name, number) in goods) who.Person.addGoods4Bag(name, number);
    });

    /// <summary>
    /// Enters again for each reading, so the answer is what the server holds now and not what the
    /// guest remembers.
    /// </summary>
    async Task<JToken> Person() => JObject.Parse(await guest.Enter())["m_oPlayer"]!;

    /// <summary>
    /// Goods that are not in the bag have no entry at all. The missing entry counts as 0, so a test
    /// can compare numbers before and after without asking first.
    /// </summary>
    async Task<double> Num(string goods) => (double?)(await Person())["m_dicGoodsNum"]![goods]?["num"] ?? 0;

    [Fact]
    public async Task Whoever_puts_on_the_best_of_his_bag_hears_once_what_it_was_worth()
    {
        await Have(("青钢剑", 1), ("竹编盔", 1), ("藤皮甲", 1));
        using var game = await world.PlayApart("甲");
        var ear = new Ear();
        game.Run(() =>
        {
            game.Stage.Add(ear);
            UIManage.GI().ShowPD_FT_Win(null, ManagePerson.GI().m_oPlayerPD);
            // Settling lets the window finish opening, and only then is the ear emptied. Whatever
            // was said on the way would otherwise count against the single sentence expected for
            // the click.
            game.Stage.Settle();
            ear.Heard.Clear();
            BattleStateMenu.GI()!.m_oOneKeyChange.Click();
        });
        Playing.Until(game, () => ManagePerson.GI().m_oPlayerPD.m_dicPDED.Count == 3 && WaitingMa.GI() == null);
        // Three pieces are put on, yet one sentence may be heard: a message for each piece would
        // make Assert.Single fail.
        Assert.StartsWith("你的战斗力增加了", Assert.Single(ear.Heard), StringComparison.Ordinal);
    }

    /// <summary>
    /// Keeps each text that reaches it as a window on the stage, so that a test can count them.
    /// </summary>
    sealed class Ear : Window
    {
        public List<string> Heard { get; } = [];
        public override void Hear(string text) => Heard.Add(text);
    }

    [Fact]
    public async Task What_came_last_lies_last_for_whoever_comes_back_too()
    {
        string[] came = ["陨铁", "猫耳青", "半个馒头", "灵草"];
        await Have([.. came.Select(goods => (goods, 1))]);
        // Seeing him off and coming back as a new visitor makes the order pass through leaving and
        // entering, instead of being read from the same visit.
        await world.SeeOff(guest);
        guest = await world.Visitor("甲");
        await guest.Come();
        // Intersect keeps the order of its first sequence, the bag, and drops whatever else he
        // owns. So the comparison tests the bag's order and not merely its contents.
        Assert.Equal(came, ((JObject)(await Person())["m_dicGoodsNum"]!).Properties().Select(goods => goods.Name).Intersect(came));
    }

    [Fact]
    public async Task Several_meals_are_eaten_at_once_and_ten_a_day()
    {
        await Have(("盐豆一碟", 20));
        // Strength starts at 0 so that the meals can be counted by it: each one eaten adds one.
        await world.Change("甲", who => who.Person.m_uXingDongLi = 0);
        async Task<bool> Eat(int meals) => (await guest.Ask(UseMessages.Use, new() { n = "盐豆一碟", num = meals, _type = SWBPOneClickType.使用 })).isSuc;
        // Three are eaten, then eight are refused because 3 + 8 = 11 is over ten. The refusal eats
        // none of them, so seven still fit, and one more does not. Of the 20 meals 10 remain.
        Assert.Equal((true, false, true, false), (await Eat(3), await Eat(8), await Eat(7), await Eat(1)));
        await world.Change("甲", who => Assert.Equal((10, 10), (who.Person.getGoodNum("盐豆一碟"), who.Person.m_uXingDongLi)));
    }

    [Fact]
    public async Task A_market_takes_its_price_and_refuses_who_cannot_pay()
    {
        await Have(("灵石", 1000));
        var shelf = await guest.Ask(MarketMessages.TodaysGoods, new() { type = "灵玉" });
        // Asking twice must show the same goods, or somebody could go on asking until the shelf
        // suited him.
        Assert.Equal(shelf.dic.Keys, (await guest.Ask(MarketMessages.TodaysGoods, new() { type = "灵玉" })).dic.Keys);
        var pieces = (await guest.Ask(MarketMessages.TodaysGoods, new() { type = "" })).dic.First(goods => goods.Value.r_num![0] > 0);
        var deal = new WS_FreeBuyGoods4GameC { name = pieces.Key, num = 1, e = SWBPOneClickType.购买, m_oType = MarketTypeE.LingShi, isRandType = "碎片", tagN = "三界商人" };
        double before = await Num("灵石");
        Assert.True((await guest.Ask(MarketMessages.Deal, deal)).isSuc);
        // The news of the shelf is sent beside the answer to the deal. The last one must name the
        // piece bought and show one fewer than the shelf had before.
        var shelved = G_Fun.getObFromJosn<WS_FreeFlushRandShopRC>(guest.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreeFlushRandShop).data!)!;
        Assert.Equal((pieces.Key, pieces.Value.r_num![0] - 1), (shelved.n, shelved.e_d.r_num![0]));
        Assert.Equal((before - pieces.Value.buyLS, 1), (await Num("灵石"), await Num(pieces.Key)));
        // Takes away whatever money is left and changes nothing else, so the same deal now fails
        // for want of money, and the count of pieces must stay at 1.
        await world.Change("甲", who => who.Person.subGoods4Bags("灵石", who.Person.getLS_Num()));
        Assert.Equal("灵石不足", (await guest.Ask(MarketMessages.Deal, deal)).tag);
        Assert.Equal(1, await Num(pieces.Key));
    }

    [Fact]
    public async Task A_shelf_is_there_to_the_last_piece_and_for_everybody()
    {
        var other = await world.Guest("乙");
        // Picks goods of which the seller has more than one. The stock is bought below as 1 and
        // then the rest, and with a stock of 1 that rest would be 0.
        var usual = await world.Rules.Do(() => ManageExplains.GI().getExplainBySellerName("神秘商人")!.First(goods => goods is { r_num: [> 1, ..], isDieJia: true }));
        // Both customers buy the whole stock in turn. The second succeeds only if the first has
        // not emptied the shelf for him, so the stock is counted for each person.
        foreach (var customer in (Visitor[])[guest, other])
        {
            await world.Change(customer == guest ? "甲" : "乙", who =>
            {
                who.Person.addGoods4Bag("灵石", 100_000);
                // Jade is kept with the account and not in the bag, so it is set in the database
                // while 灵石 is added like other goods.
                world.Rules.Data.Change($"UPDATE account SET jade = 100000 WHERE id = {who.Account}");
            });
            var (name, shown) = (await customer.Ask(MarketMessages.TodaysGoods, new())).dic.First(goods => goods.Value.r_num![0] > 1);
            var pieces = new WS_FreeBuyGoods4GameC { name = name, e = SWBPOneClickType.购买, m_oType = MarketTypeE.LingShi, isRandType = "碎片", tagN = "三界商人" };
            var rare = new WS_FreeBuyGoods4GameC { name = usual.name, e = SWBPOneClickType.购买, m_oType = MarketTypeE.XianYu, tagN = "神秘商人" };
            foreach (var (deal, stock) in new[] { (pieces, shown.r_num![0]), (rare, usual.r_num![0]) })
            {
                // With a stock of 5 this buys 1 and then 4. Both must succeed, and one piece more
                // must find the shelf sold out, so the limit is neither one too low nor one too
                // high.
                foreach (int number in (int[])[1, stock - 1])
                {
                    deal.num = number;
                    Assert.Equal($"你获得了{deal.name}x{number}", (await customer.Ask(MarketMessages.Deal, deal)).tag);
                }
                deal.num = 1;
                Assert.Equal("今天已经卖完了。", (await customer.Ask(MarketMessages.Deal, deal)).tag);
            }
        }
    }

    [Fact]
    public async Task What_grew_dearer_over_midnight_is_not_sold_at_a_price_that_nobody_was_told()
    {
        await world.Change("甲", who =>
        {
            world.Rules.Data.Change($"UPDATE account SET jade = 1000 WHERE id = {who.Account}");
            // Some jade is spent on the first day. On the day after, the price of 20 that the deal
            // names is still accepted.
            world.Rules.Economy.SpentJade(who, 10);
        });
        // The jade in the deal is the price the customer was told. The server compares it with
        // today's price and refuses when it has risen, instead of taking more than he agreed to.
        var deal = new WS_FreeBuyGoods4GameC { name = "虚空石", jade = 20, e = SWBPOneClickType.购买, m_oType = MarketTypeE.XianYu, tagN = "神秘商人" };
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await guest.Ask(MarketMessages.Deal, deal)).isSuc);
        world.Pass(TimeSpan.FromDays(2)); // yesterday nobody wanted jade
        Assert.Contains("涨", (await guest.Ask(MarketMessages.Deal, deal)).tag, StringComparison.Ordinal);
        Assert.Equal(1, await Num("虚空石"));
        // The rate divides the price: at a rate of 0.8 the 20 would become 25. The cast drops any
        // fraction, as the deal carries whole jade.
        deal.jade = (int)(20 / (await guest.Ask(MarketMessages.JadeRate)).xy_rate);
        Assert.True((await guest.Ask(MarketMessages.Deal, deal)).isSuc);
    }

    [Fact]
    public async Task The_book_that_comes_on_weekends_is_not_there_on_a_Monday()
    {
        const string book = "无字天书1";
        await world.Change("甲", who => world.Rules.Data.Change($"UPDATE account SET jade = 1000 WHERE id = {who.Account}"));
        var deal = new WS_FreeBuyGoods4GameC { name = book, num = 1, e = SWBPOneClickType.购买, m_oType = MarketTypeE.XianYu, isRandType = "灵玉", tagN = "三界商人-限量" };
        // Each number is both the stock expected and, as 0 or 1, whether the deal succeeds. Five
        // days after the Monday it is Saturday, and the book is there.
        foreach (int there in (int[])[0, 1])
        {
            Assert.Equal([there], (await guest.Ask(MarketMessages.TodaysGoods, new() { type = "灵玉" })).dic[book].r_num);
            Assert.Equal(there == 1, (await guest.Ask(MarketMessages.Deal, deal)).isSuc);
            world.Pass(TimeSpan.FromDays(5));
        }
    }

    [Fact]
    public async Task Nobody_opens_a_blank_book_to_find_what_he_can_never_learn()
    {
        string earth = "";
        await world.Change("甲", who =>
        {
            // Ten rounds of 99 open all 990. So many openings give an unsuitable book ample chance
            // to turn up, if one could.
            who.Person.addGoods4Bag("无字天书", 990);
            // The choice is sent as its place in the list, written as text. It is looked up with
            // this very person, since the list is made for him.
            earth = $"{WordlessBook.ElementsOf("无字天书", who.Person).FindIndex(elements => elements.Contains("土"))}";
        });
        for (int i = 0; i < 10; i++)
            Assert.True((await guest.Ask(UseMessages.Use, new() { n = "无字天书", num = 99, tag = earth, _type = SWBPOneClickType.使用 })).isSuc);
        await world.Change("甲", who => Assert.DoesNotContain(who.Person.m_dicGoodsNum.Keys, book => ManageExplains.GI().getExplainByName(book)!.IsTooDeep));
    }

    /// <summary>
    /// The values are pieces of raw JSON, so the first and third are strings while the second is a
    /// bare word. 1e999 is too large for a double, and 0.5 is a proper number but not a whole one.
    /// </summary>
    [Theory]
    [InlineData("\"NaN\"")]
    [InlineData("NaN")]
    [InlineData("\"Infinity\"")]
    [InlineData("1e999")]
    [InlineData("0.5")]
    public async Task What_counts_nothing_is_not_let_in(string number)
    {
        await Have(("洛阳铲", 3));
        // The message is put together by hand, so that the number reaches the server exactly as
        // written. The server answers by ending the connection, which the guest sees as an
        // IOException, and he must come back before he can ask again.
        await Assert.ThrowsAsync<IOException>(() =>
            guest.Ask(new WS_Msg { tag = guest.NextTag(), eTag = StoreMessages.Move.Code, data = $$"""{"n":"洛阳铲","num":{{number}},"add":true}""" }));
        await guest.ComeBack();
        Assert.Empty((await guest.Ask(StoreMessages.List)).dic);
        Assert.Equal(3, await Num("洛阳铲"));
    }

    [Fact]
    public async Task A_new_piece_never_takes_the_place_of_another()
    {
        Assert.True(await world.Server.Give("甲", "青钢剑", 3));
        Assert.False((await guest.Ask(StoreMessages.Move, new() { n = "没有的", num = 1, add = true })).isSuc); // what was refused is forgotten, and he is read anew
        Assert.True(await world.Server.Give("甲", "青钢剑", 2));
        // Each sword has an entry of its own whose name begins with a brace. Three and two must
        // make five; if a new piece were given a name already in use, it would replace the old one
        // and the count would be smaller.
        Assert.Equal(5, (await Person())["m_dicGoodsNum"]!.Count(entry => ((JProperty)entry).Name.StartsWith('{')));
    }

    /// <summary>
    /// Of three shovels one may be stored, but not four, and not minus one, which would otherwise
    /// add to the bag.
    /// </summary>
    [Theory]
    [InlineData("洛阳铲", 1, "")]
    [InlineData("洛阳铲", 4, "没有该物品")]
    [InlineData("洛阳铲", -1, "没有该物品")]
    [InlineData("灵石", 1, "没有该物品")] // money is no luggage
    public async Task The_storage_room_takes_what_somebody_has(string goods, int number, string refusal)
    {
        await Have(("洛阳铲", 3));
        var reply = await guest.Ask(StoreMessages.Move, new() { n = goods, num = number, add = true });
        Assert.Equal(refusal, reply.tips ?? "");
        double stored = (await guest.Ask(StoreMessages.List)).dic.Values.Sum(entry => entry.num);
        // Storage and bag together hold three in every row: 1 + 2 after the move that succeeds, 0
        // + 3 after a refusal. Nothing is doubled or lost.
        Assert.Equal(3, stored + await Num("洛阳铲"));
        // Without add the move goes the other way and fetches things back. It can only succeed
        // where something was stored, and afterwards all three are in the bag again.
        Assert.Equal(refusal == "", (await guest.Ask(StoreMessages.Move, new() { n = goods })).isSuc);
        Assert.Equal(3, await Num("洛阳铲"));
    }

    [Theory]
    [InlineData(12)]
    [InlineData(36)] // what is ripe waits
    public async Task A_bed_is_planted_tended_by_somebody_else_and_brought_in_later(int hours)
    {
        string seed = "";
        await world.Change("甲", who => who.Person.addGoods4Bag(seed = ManageExplains.GI().getTypeList("种子")[0].name, 9));
        var (x, y) = (0, 0);
        await world.Change("甲", who => (x, y) = world.Rules.Maps.Of(who.Place).Schedule.data.Values.First(entry => entry.cp_tag == "土壤").m_vPos);
        double points = 0;
        // The right side is read before anything is assigned, so points keeps his old strength
        // while he himself is set to 0. It is given back after the refusal.
        await world.Change("甲", who => (points, who.Person.m_uXingDongLi) = (who.Person.m_uXingDongLi, 0));
        Assert.False((await guest.Ask(PlantingMessages.Plant, new() { n = seed, x = x, y = y, isPre = true })).isSuc); // nobody chooses how many when he is too tired
        await world.Change("甲", who => who.Person.m_uXingDongLi = points);
        // Nine seeds are in the bag, so seven are refused for the room in the bed and not for want
        // of seeds.
        Assert.Equal("没有该物品", (await guest.Ask(PlantingMessages.Plant, new() { n = seed, x = x, y = y, zz_num = 7 })).tips); // six plants have room
        Assert.Equal("只能在药圃中种植", (await guest.Ask(PlantingMessages.Plant, new() { n = seed, x = x + 99, y = y, zz_num = 1 })).tips);
        Assert.True((await guest.Ask(PlantingMessages.Plant, new() { n = seed, x = x, y = y, zz_num = 5 })).isSuc);
        // Nine less the five planted. The three refused attempts before must not have used up a
        // single seed.
        Assert.Equal(4, await Num(seed));
        Assert.True((await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Care, isPre = true })).isPre); // he has only had a look
        Assert.Equal(5, (await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Care })).num);
        Assert.Equal("没有要照看的药草。", (await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Care })).tips); // he is at it already
        Assert.Equal("药圃里没有熟了的药草。", (await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Harvest })).tips);
        Assert.Equal("它还没有成熟", (await guest.Ask(PlantingMessages.Tend, new() { x = x, y = y, m_oE = ZZ_E.收获 })).tips);
        world.Pass(TimeSpan.FromHours(hours));
        Assert.Equal(15, (await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Harvest })).num); // three herbs of each: it lacked nothing
        // The herb bears the name of its seed without the word 种子, and what was harvested must
        // really be in the bag, not only in the answer.
        Assert.Equal(15, await Num(seed.Replace("种子", "", StringComparison.Ordinal)));
        Assert.False((await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Harvest })).isSuc);
    }

    /// <summary>
    /// The hour is counted from midnight and the parts are visits four hours apart. The first row
    /// looks at hours 1, 5 and 9; the second only at 21, because four hours later would be the next
    /// day.
    /// </summary>
    [Theory]
    [InlineData(1, 3)] // it lacks nothing until it is ripe
    [InlineData(21, 1)] // it needs nobody before tomorrow
    public async Task The_herb_gatherer_takes_no_stone_when_nothing_will_need_him_today(int hour, int parts)
    {
        string seed = "";
        var (x, y) = (0, 0);
        // First goes exactly to midnight and then on by the hour, so the row does not depend on
        // the time at which the world begins.
        world.Pass(TimeSpan.FromSeconds(world.Rules.Clock.Midnight - world.Rules.Clock.Now) + TimeSpan.FromHours(hour));
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag(seed = ManageExplains.GI().getTypeList("种子")[0].name, 1);
            (x, y) = world.Rules.Maps.Of(who.Place).Schedule.data.Values.First(entry => entry.cp_tag == "土壤").m_vPos;
        });
        Assert.True((await guest.Ask(PlantingMessages.Plant, new() { n = seed, x = x, y = y, zz_num = 1 })).isSuc);
        for (int part = 0; part < parts; part++)
        {
            if (part > 0) world.Pass(TimeSpan.FromHours(4));
            // A look first shows that there is work for him, and only then does the guest water
            // the bed himself. After the last watering the real hire must be refused.
            Assert.True((await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Care, isPre = true })).isPre);
            await guest.Ask(PlantingMessages.Tend, new() { x = x, y = y, m_oE = ZZ_E.浇水 });
        }
        Assert.Equal("没有要照看的药草。", (await guest.Ask(PlantingMessages.Hire, new() { type = WS_ZZ_AutoC.Care })).tips);
    }

    [Fact]
    public async Task Whoever_comes_home_from_a_journey_still_has_work_for_the_herb_gatherer()
    {
        string seed = "";
        var (x, y) = (0, 0);
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag(seed = ManageExplains.GI().getTypeList("种子")[0].name, 1);
            (x, y) = world.Rules.Maps.Of(who.Place).Schedule.data.Values.First(entry => entry.cp_tag == "土壤").m_vPos;
        });
        Assert.True((await guest.Ask(PlantingMessages.Plant, new() { n = seed, x = x, y = y, zz_num = 1 })).isSuc);
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" })).isSuc);
        // A meal is noted while he is away, so that news of his day is sent from there. The bed at
        // home must still be named in it after he returns.
        await world.Change("甲", who => world.Rules.Limits.Use(who, DoneToday.Meals));
        await guest.Ask(DeedMessages.SearchesLeft); // on the way his game hears what he has done today
        Assert.True((await guest.Ask(DungeonMessages.Leave, new())).isSuc);
        // Looks for the last news each time it is called, so the same call below sees the state
        // after each passing of time.
        string Today() => guest.Heard.Last(msg => msg.eTag == WS_Enum.WS_FreeToday).data!;
        Assert.Contains(DoneToday.Grows, Today());
        // Eleven hours and one more make the twelve that the herb needs. The news must be silent
        // at eleven, or it would call him too early.
        foreach (var (hours, isRipe) in new[] { (11, false), (1, true) }) // he only waits
        {
            world.Pass(TimeSpan.FromHours(hours));
            // The clock has moved but the rules look at it in their ticks, so they are given ten
            // of them to notice the herb.
            for (int second = 0; second < 10; second++) await world.Rules.Do(world.Rules.Tick);
            await guest.Ask(LoginMessages.Ping); // whatever was told before has been heard
            Assert.Equal(isRipe, Today().Contains(DoneToday.RipeHerbs));
        }
        await guest.Ask(PlantingMessages.Tend, new() { x = x, y = y, m_oE = ZZ_E.收获 });
        Assert.DoesNotContain(DoneToday.RipeHerbs, Today());
    }

    [Fact]
    public async Task The_mine_gives_up_what_was_drawn_and_only_once()
    {
        // Goods from the mine belong to the child named here, not to the guest, so the tests ask
        // world.Held instead of Num.
        string child = await world.GoDown(guest);
        double stones = await world.Held(child, "灵石");
        var drawn = (await guest.Ask(MiningMessages.Start)).dic;
        world.Pass(TimeSpan.FromSeconds(31));
        // Claims far more than was drawn, and money as well. The copper is cut down to what was
        // drawn, the money must not grow, and the second claim succeeds but adds nothing.
        OrderedDictionary<string, int> greedy = new() { ["铜矿"] = 999, ["灵石"] = 999 };
        for (int i = 0; i < 2; i++) Assert.True((await guest.Ask(MiningMessages.Over, new() { dic = greedy })).isSuc);
        Assert.Equal((drawn["铜矿"], stones), (await world.Held(child, "铜矿"), await world.Held(child, "灵石")));
    }

    [Fact]
    public async Task Who_has_others_dig_is_told_what_they_brought()
    {
        string child = await world.GoDown(guest);
        var brought = (await guest.Ask(MiningMessages.Auto)).dic;
        Assert.True(brought["铜矿"] > 0);
        Assert.Equal(brought["铜矿"], await world.Held(child, "铜矿"));
    }

    [Fact]
    public async Task Whoever_is_called_away_from_the_mine_keeps_what_he_can_have_caught_by_then()
    {
        string child = await world.GoDown(guest);
        var drawn = (await guest.Ask(MiningMessages.Start)).dic;
        world.Pass(TimeSpan.FromSeconds(4));
        await guest.Ask(MiningMessages.Over, new() { dic = new() { ["石头"] = 2, ["铜矿"] = 3 } });
        // After four seconds he claims three pieces of copper, but gets no more than were drawn:
        // with two drawn he would have two.
        Assert.Equal(Math.Min(3, drawn["铜矿"]), await world.Held(child, "铜矿"));
        await guest.Ask(MiningMessages.Start);
        world.Pass(TimeSpan.FromSeconds(4));
        await guest.Ask(MiningMessages.Over, new() { dic = new() { ["铜矿"] = 99, ["白晶石"] = 99 } });
        // The first turn can have brought at most 3 and the second at most 6, hence 9 at the top,
        // although 198 pieces were claimed.
        Assert.InRange(await world.Held(child, "铜矿") + await world.Held(child, "白晶石"), 4, 9); // six pieces have looked out
    }

    [Fact]
    public async Task Who_comes_every_day_is_given_something_else_each_time()
    {
        Assert.True((await guest.Ask(GiftMessages.SignIn)).isSuc);
        Assert.False((await guest.Ask(GiftMessages.SignIn)).isSuc);
        Assert.Equal(40, await Num("灵石"));
        // A day is left out here, and the next gift must be there nonetheless.
        world.Pass(TimeSpan.FromDays(2));
        Assert.True((await guest.Ask(GiftMessages.SignIn)).isSuc);
        world.Pass(TimeSpan.FromDays(1)); // 5 March 2026; 3 March was the day of the lanterns
        Assert.True((await guest.Ask(GiftMessages.SignIn)).isSuc);
        Assert.Equal(1, await Num("奇缘石"));
        Assert.False((await guest.Ask(GiftMessages.FeastGift, new())).isSuc);
    }

    [Fact]
    public async Task The_lanterns_bring_a_gift_once()
    {
        world.Pass(TimeSpan.FromDays(1));
        // Only a look: it says that there is a gift but must not use it up, or the first real
        // request below would fail.
        Assert.True((await guest.Ask(GiftMessages.FeastGift, new() { isPre = true })).isSuc);
        Assert.Equal((bool[])[true, false], new[] { (await guest.Ask(GiftMessages.FeastGift, new())).isSuc, (await guest.Ask(GiftMessages.FeastGift, new())).isSuc });
    }

    [Fact]
    public async Task A_yard_is_solved_by_walking_through_it()
    {
        Assert.Equal("", (await guest.Ask(SokobanMessages.Get, new())).content);
        string yard = (await guest.Ask(SokobanMessages.Get, new() { isStart = true })).content;
        string way = Solve(yard);
        // The way without its last step can be walked but does not solve the yard. It is refused,
        // and the whole way is still accepted afterwards.
        Assert.Equal("这条路走不通。", (await guest.Ask(SokobanMessages.Win, new() { moves = way[..^1] })).tips);
        double before = (double?)(await Person())["m_uXiuZhenExp"] ?? 0;
        Assert.Equal(2, (await guest.Ask(SokobanMessages.Win, new() { moves = way })).round);
        Assert.False((await guest.Ask(SokobanMessages.Win, new() { moves = way })).isSuc);
        Assert.Contains(guest.Heard, msg => msg.data?.Contains("\"天道\"") == true); // as promised, it has something to say, behind its answer
        var person = await Person();
        Assert.Equal(16, (int)person["m_uXingDongLi"]!);
        Assert.True((double)person["m_uXiuZhenExp"]! > before);
    }

    [Fact]
    public async Task Whoever_cannot_learn_more_before_the_thunder_hardens_himself_for_it()
    {
        // As much as somebody can learn before his first thunder. The yard's reward must leave
        // this number alone and go into the body's experience.
        const int full = 12_000;
        await world.Change("甲", who => who.Person.m_uXiuZhenExp = full);
        string yard = (await guest.Ask(SokobanMessages.Get, new() { isStart = true })).content;
        await guest.Ask(SokobanMessages.Win, new() { moves = Solve(yard) });
        var person = await Person();
        Assert.Equal(full, (int)person["m_uXiuZhenExp"]!);
        Assert.True((int)person["m_uBodyExp"]! > 100);
    }

    [Fact]
    public async Task Whoever_has_bought_a_shelf_empty_and_stays_sees_it_filled_at_midnight()
    {
        await Have(("灵石", 1000));
        using var game = await world.PlayApart("甲");
        game.Run(() => UIManage.GI().ShowRandomMarket("三界商人", ""));
        Playing.Until(game, () => MarketWin.GI() != null);
        // Takes pieces whose chance is 100, so that they are sure to lie on the shelf both today
        // and after midnight, whatever else is drawn.
        var (pieces, shelved) = world.Rules.Words.货架["三界商人-碎片"].First(goods => goods.Value.chance == 100);
        bool IsThere() => MarketWin.GI()!.listSellOneC.Any(offer => offer.Item.name == pieces);
        game.Run(() => MarketMessages.Deal.Ask(
            new() { name = pieces, num = shelved.r_num[0], e = SWBPOneClickType.购买, m_oType = MarketTypeE.LingShi, isRandType = explainsData.Pieces }));
        Playing.Until(game, () => !IsThere());
        world.Pass(TimeSpan.FromDays(1));
        Playing.Until(game, IsThere);
    }

    [Fact]
    public async Task Nobody_is_offered_more_than_a_seller_has_for_him_today()
    {
        const string pill = "洗髓丹"; // two a day, for jade or for the day's score
        await world.Change("甲", who =>
        {
            world.Rules.Data.Change($"UPDATE account SET jade = 1000 WHERE id = {who.Account}");
            world.Rules.Economy.Put(who, LifeGoods.Score, 1000);
        });
        using var game = await world.PlayApart("甲");
        game.Run(() => UIManage.GI().ShowJadeMarket());
        Playing.Until(game, () => MarketWin.GI() != null && WaitingMa.GI() == null);
        // Looks through the window's list at each call, because the offer changes with every
        // purchase and is gone when nothing is left.
        MarketOneClick? Offer() => MarketWin.GI()!.listSellOneC.FirstOrDefault(offer => offer.name == pill);
        game.Run(() =>
        {
            Assert.Equal(2, Offer()!.Count);
            Offer()!.Tap();
            game.Stage.PressEnter(); // buys
            game.Stage.Settle();
            game.Stage.PressEnter(); // one
        });
        Playing.Until(game, () => Offer()!.Count == 1);
        game.Run(() => ScoreMarketUI_Ma.Open());
        Playing.Until(game, () => ScoreMarketUI_Ma.GI() != null && WaitingMa.GI() == null);
        game.Run(() =>
        {
            game.Stage.Settle();
            ScoreMarketUI_Ma.GI()!.Goods.First(goods => goods.Item.name == pill).Tap();
            game.Stage.Settle();
            game.Stage.PressEnter();
        });
        // One of the two was bought for jade, so the other seller may offer only one for score.
        // Once that is exchanged, the jade offer must vanish too: both count against the same two
        // a day.
        Playing.Until(game, () => ConfirmWin.GI()?.m_oTitleL.Text.Contains("兑换1个") == true);
        game.Run(ConfirmWin.GI()!.m_oOk.Click);
        Playing.Until(game, () => Offer() == null);
    }

    [Fact]
    public async Task What_a_friend_sends_is_seen_by_whoever_waits_for_it()
    {
        const string iron = "陨铁";
        using var game = await world.PlayApart("甲");
        game.Run(() =>
        {
            CStateManage.GI().Show(null);
            BagManage.GI()!.SelClick("其他");
            UIManage.GI().ShowLianDan();
            // Chooses a pill that needs iron and nothing else. One piece of iron is then all it
            // takes to bring the button into reach.
            LianDanUI.GI()!.Select(LianDanUI.GI()!.listP.First(pill => pill.Item.MatK is [iron]));
            Assert.True(LianDanUI.GI()!.Act.IsOutOfReach);
        });
        Assert.True(await world.Server.Give("甲", iron, 1));
        // Both must follow without a click: the bag shows the iron, and the open window notices
        // that the pill can now be made.
        Playing.Until(game, () => BagManage.GI()!.ListBagC.Any(cell => cell.m_sName2 == iron) && !LianDanUI.GI()!.Act.IsOutOfReach);
    }

    [Fact]
    public async Task Nobody_goes_on_under_a_name_that_his_world_has_forgotten()
    {
        await Have(("改名卡", 1));
        using var game = await world.PlayApart("甲");
        game.Run(() => BagL_Click.ChangeName("石小猴"));
        Playing.Until(game, () => ConfirmWin.GI() != null);
        game.Run(() =>
        {
            // A tap beside the window would be the way round it, so it must stay open, and without
            // a button to cancel.
            game.Stage.TapGround();
            Assert.True(ConfirmWin.GI() is { m_oCancel.IsShown: false }); // he comes in again, and can do nothing before
        });
    }

    /// <summary>The shortest way, found by trying all.</summary>
    static string Solve(string yard)
    {
        // Ways are tried in order of length, as the queue gives back shorter ones first. So the
        // first way that wins is a shortest one.
        var waiting = new Queue<string>([""]);
        HashSet<string> seen = [];
        while (waiting.TryDequeue(out var way))
            foreach (char next in BoardManager.Ways)
            {
                // Steps change the board, so each way is walked again from the start on a new one.
                // Walking stops at the first step that cannot be made, and that way is dropped.
                var board = new BoardManager(yard);
                if (!(way + next).All(step => board.Step(step, out _))) continue;
                if (board.IsWin) return way + next;
                // A position is where the player stands and where the crates are. Sorting makes
                // crates interchangeable: at 3 and 7 is the same as at 7 and 3. Positions met
                // before are not followed again, which keeps the search finite.
                if (seen.Add($"{board.Player} {string.Join(' ', board.Crates.Order())}")) waiting.Enqueue(way + next);
            }
        throw new InvalidOperationException("There is no way through this yard.");
    }
}

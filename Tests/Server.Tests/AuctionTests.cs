/*
 * Plays an auction house on a test server through visitors who send it messages, and checks who
 * ends up with which goods and stones. Begin fills three purses; a test then puts up a lot with
 * Offer, bids with Bid and moves the clock with world.Pass. Results are read from replies, from
 * what a visitor has heard, or from the characters through Count and Stones. The last four tests
 * run the game beside the server with PlayApart and wait with Playing.Until. Apart from quick
 * trade, the sums rest on a fee of a twentieth, of the starting price for the seller and of each
 * bid for the bidder.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>The auction house: what is promised there, to the last stone.</summary>
public sealed class AuctionTests : WorldTests
{
    const string Herb = "猫耳青";

    /// <summary>
    /// xUnit makes a new instance for each test, so these are null until Begin has run.
    /// </summary>
    Visitor seller = null!, one = null!, other = null!;

    /// <summary>
    /// The sums below hang on these amounts: a guest starts with 30 stones, so 970 more make the
    /// thousand, and of 8 herbs an Offer of 5 leaves the seller 3.
    /// </summary>
    protected override async Task Begin()
    {
        (seller, one, other) = (await world.Guest("卖家"), await world.Guest("甲"), await world.Guest("乙"));
        foreach (string name in (string[])["卖家", "甲", "乙"]) await world.Change(name, who => who.Person.addGoods4Bag("灵石", 970)); // everybody has a thousand
        await world.Change("卖家", who => who.Person.addGoods4Bag(Herb, 8));
    }

    /// <summary>
    /// Reads the bag on the server and not what a client believes. The callback hands the number
    /// out through the captured variable, so it counts only once Change has been awaited.
    /// </summary>
    async Task<double> Count(string who, string goods = "灵石")
    {
        double count = 0;
        await world.Change(who, character => count = character.Person.getGoodNum(goods));
        return count;
    }

    async Task<(double Seller, double One, double Other)> Stones() =>
        (await Count("卖家"), await Count("甲"), await Count("乙"));

    /// <summary>Puts some herbs up for a hundred stones; answers the number of the lot.</summary>
    async Task<int> Offer(int price = 100, int number = 5, bool isQuick = false)
    {
        var reply = await seller.Ask(AuctionMessages.Sell, new() { n = Herb, ls = price, num = number, isYKJ = isQuick });
        Assert.True(reply.isSuc, reply.tips);
        // The seller's own lots are among those he watches, and the newest has the highest pm_id.
        return (await seller.Ask(AuctionMessages.Watched, new())).list.Max(lot => lot.pm_id);
    }

    static Task<WS_FreePM_JingPaiRC> Bid(Visitor who, int lot, int stones) =>
        who.Ask(AuctionMessages.Bid, new() { pm_id = lot, m = stones });

    static Task<WS_FreePM_GID_BuyOneRC> Look(Visitor who, int lot) =>
        who.Ask(AuctionMessages.Look, new() { pm_id = lot });

    static int Bids(Visitor who) => who.Heard.Count(msg => msg.eTag == WS_Enum.WS_FreePM_FlushJP);

    [Fact]
    public async Task The_seller_reads_of_the_first_bid_and_whoever_watches_reads_who_leads()
    {
        int lot = await Offer();
        // A lot without bids keeps its place in listTop, with an empty name.
        Assert.Equal([""], (await seller.Ask(AuctionMessages.Watched, new())).listTop);
        await Bid(one, lot, 100);
        await Bid(other, lot, 200);
        Assert.Equal(["乙"], (await one.Ask(AuctionMessages.Watched, new())).listTop);
        Assert.Equal((0, 1), ((await one.Ask(AuctionMessages.Watched, new())).own_top.Count, (await other.Ask(AuctionMessages.Watched, new())).own_top.Count));
        Assert.Equal((true, false, true), ((await Look(seller, lot)).isOwn, (await Look(one, lot)).isTop, (await Look(other, lot)).isTop));
        var news = (await seller.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h;
        // Only the first bid leaves a line in his news: Single fails if the bid of 200 adds
        // another.
        Assert.Contains("甲", Assert.Single(news).c);
        Assert.Equal(2, seller.Heard.Count(msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains("pm_id")));
    }

    /// <summary>
    /// The bag's key is 无字天书1, but a player is shown 厚的无字天书. There are two bidders so that the
    /// seller, the one outbid and the winner all have news in which the key could slip through.
    /// </summary>
    [Fact]
    public async Task A_thing_is_called_the_same_in_the_news_as_in_the_bag()
    {
        await world.Change("卖家", who => who.Person.addGoods4Bag("无字天书1", 1));
        Assert.True((await seller.Ask(AuctionMessages.Sell, new() { n = "无字天书1", ls = 100, num = 1 })).isSuc);
        int lot = Assert.Single((await seller.Ask(AuctionMessages.Watched, new())).list).pm_id;
        await Bid(one, lot, 100);
        await Bid(other, lot, 200);
        world.Pass(TimeSpan.FromDays(2));
        await Look(one, lot);
        foreach (var reader in (Visitor[])[seller, one, other])
        {
            string read = string.Concat((await reader.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h.Select(line => line.c));
            Assert.Contains("厚的无字天书", read);
            Assert.DoesNotContain("无字天书1", read);
        }
    }

    /// <summary>
    /// A page holds eight, the dearest first: the lots at 510 fill page 1 and the one at 500 is
    /// alone on page 2. The bid of 600 lifts it out of the bounds 500 to 510, so page 2 is left
    /// empty.
    /// </summary>
    [Fact]
    public async Task Whoever_bids_past_his_own_bounds_for_the_last_lot_of_a_page_goes_on_looking()
    {
        // Nine lots of one herb each are more than the eight from Begin allow.
        await world.Change("卖家", who => who.Person.addGoods4Bag(Herb, 8));
        int cheapest = await Offer(price: 500, number: 1);
        for (int i = 0; i < 8; i++) await Offer(price: 510, number: 1);
        WS_FreePM_GID_NameC Ask(bool isAgain) => new() { n = Herb, page = 2, min = 500, max = 510, isAgain = isAgain };
        Assert.Equal(cheapest, Assert.Single((await one.Ask(AuctionMessages.OfName, Ask(isAgain: true))).list).pm_id);
        await Bid(one, cheapest, 600);
        // Going on (isAgain false) is told that there is no more, while asking again for the page
        // that has vanished falls back to page 1.
        Assert.Equal("这已经是最后一页。", (await one.Ask(AuctionMessages.OfName, Ask(isAgain: false))).tips);
        var seen = await one.Ask(AuctionMessages.OfName, Ask(isAgain: true));
        Assert.Equal((1, 8), (seen.page, seen.list.Count));
    }

    /// <summary>
    /// The bid falls while the seller is away as a child, so the news has to reach him there,
    /// exactly once, and without the invitation to click.
    /// </summary>
    [Fact]
    public async Task Whoever_plays_his_child_reads_of_his_lots_as_of_something_at_home()
    {
        int lot = await Offer();
        await seller.Ask(RealmMessages.Depart, new() { r_id = (await seller.Ask(RealmMessages.Worlds, new())).listR[0].id, zy = 1 });
        await seller.Come(5970);
        await seller.Ask(RealmMessages.Child);
        await Bid(one, lot, 100);
        await seller.Ask(WorldMessages.Base, new()); // what was on its way to him has arrived before this answer
        string news = seller.Heard.Single(msg => msg.eTag == WS_Enum.WS_FreeFlushTextChat && msg.data!.Contains(Herb)).data!;
        Assert.Contains("家里捎话", news);
        Assert.DoesNotContain("点击", news); // the house doesn't open for a child
    }

    /// <summary>
    /// A bidder pays his bid and a twentieth of it; when outbid he gets back the bid but not the
    /// fee. 甲 pays 105, gets 100 back and pays 315, which leaves 680. 乙 pays 210 and gets 200 back,
    /// which leaves 990. The seller has paid 5 for putting up.
    /// </summary>
    [Fact]
    public async Task Two_bid_against_each_other_to_the_last_minute_and_goods_and_stones_change_hands_once()
    {
        int lot = await Offer();
        foreach (var visitor in (Visitor[])[one, other]) await Look(visitor, lot);
        // A bid this late adds 60 seconds to what is left. 20 + 60 - 79 leaves 1 when 乙 bids, and
        // 1 + 60 - 60 leaves 1 when 甲 bids again, hence the 61 in his reply.
        world.Pass(TimeSpan.FromHours(24) - TimeSpan.FromSeconds(20));
        Assert.True((await Bid(one, lot, 100)).isSuc);
        world.Pass(TimeSpan.FromSeconds(79)); // only his bid keeps the lamp burning
        Assert.True((await Bid(other, lot, 200)).isSuc);
        world.Pass(TimeSpan.FromSeconds(60));
        Assert.Equal(1 + 60, (await Bid(one, lot, 300)).t);
        Assert.Equal((995, 1000 - 5 - 315, 1000 - 10), await Stones());
        foreach (var visitor in (Visitor[])[one, other])
            Assert.Equal([100, 200, 300], (await Look(visitor, lot)).list_His.Select(bid => bid.m));
        // Nobody is sent his own bid: of the three, 甲 made two and hears one, 乙 made one and hears
        // two, and the seller hears them all.
        Assert.Equal((1, 2, 3), (Bids(one), Bids(other), Bids(seller)));

        world.Pass(TimeSpan.FromSeconds(61));
        // The second round runs after a restart and must find the same sums, or the lot was
        // settled twice: the seller has 995 + 300, and the herbs are with 甲. 乙 is fetched anew
        // after each restart because he goes on asking; the other two are only read by name.
        for (int i = 0; i < 2; i++)
        {
            Assert.True((await Look(other, lot)).msgC.pm_c.isOver);
            Assert.Equal((1295, 680, 990), await Stones());
            Assert.Equal((3, 5, 0), (await Count("卖家", Herb), await Count("甲", Herb), await Count("乙", Herb)));
            await world.Restart();
            other = await world.Visitor("乙");
            await other.Come();
            await other.Enter();
        }
        var told = (await other.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h;
        Assert.Equal([ChatRC_OneEnum.PaiMai, ChatRC_OneEnum.PaiMaiEnd], told.Select(line => line.e));
    }

    [Fact]
    public async Task While_the_computer_sleeps_lamps_wait_and_news_are_kept_for_those_who_were_here()
    {
        int lot = await Offer();
        await Bid(one, lot, 100);
        await other.Ask(DuelMessages.Offer, new());
        // The lot had a day to run and the clock jumps two. The jump, WakeUp and Tick share one
        // Do, with WakeUp before the Tick that looks at what is due.
        await world.Rules.Do(() =>
        {
            world.Pass(TimeSpan.FromDays(2));
            world.Rules.WakeUp();
            world.Rules.Tick();
        });
        await other.Gone;
        await other.ComeBack();
        Assert.Contains((await other.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h, line => line.c == world.Rules.Words.News("约战无人"));
        // After the sleep the lamp has ten minutes, not the rest of its day. Even with a minute
        // added by the bid, twelve minutes see it out.
        Assert.Equal(600, (await Look(other, lot)).t);
        Assert.True((await Bid(other, lot, 200)).isSuc);
        world.Pass(TimeSpan.FromMinutes(12));
        Assert.True((await Look(other, lot)).msgC.pm_c.isOver);
    }

    [Theory]
    [InlineData("below the price", "至少要出100灵石。")]
    [InlineData("below the next step", "至少要出105灵石。")]
    [InlineData("one's own lot", "不能竞拍自己的东西。")]
    [InlineData("twice", "你已经是最高价。")]
    [InlineData("stones one hasn't", "灵石不够。你把口袋翻过来抖了抖，掉出来一粒米。")]
    [InlineData("the fee one hasn't", "灵石不够。你把口袋翻过来抖了抖，掉出来一粒米。")]
    [InlineData("after the end", "灯已经灭了。")]
    [InlineData("days after the end", "这件东西已经不在楼里了。")]
    [InlineData("another lot", "这件东西已经不在楼里了。")]
    public async Task A_bid_that_cannot_be_is_refused_and_costs_nothing(string what, string refusal)
    {
        int lot = await Offer();
        // The state a case needs is brought about before the purses are read, so what an earlier
        // bid cost isn't taken for a cost of the refused one.
        if (what is "below the next step" or "twice") await Bid(what == "twice" ? one : other, lot, 100);
        if (what == "after the end") world.Pass(TimeSpan.FromHours(24));
        if (what == "days after the end") world.Pass(TimeSpan.FromDays(1));
        // A lot that has just ended is still known and answers that its lamp is out. This look
        // comes after the end, and four more days then exceed the three for which it is kept, so
        // the answer changes to one for an unknown lot.
        if (what == "days after the end") await Look(one, lot);
        if (what == "days after the end") world.Pass(TimeSpan.FromDays(4)); // lots are kept for three days
        var before = await Stones();
        // The numbers lie just past each limit: 99 for a price of 100; 104 where 100 and a
        // twentieth ask for 105; 1000, which the purse holds, but not with a fee of 50 on top. In
        // the other cases 500 is both enough and affordable, so only the named reason can refuse
        // it.
        int stones = what switch { "below the price" => 99, "below the next step" => 104, "stones one hasn't" => 5000, "the fee one hasn't" => 1000, _ => 500 };
        Assert.Equal(refusal, (await Bid(what == "one's own lot" ? seller : one, what == "another lot" ? lot + 1000 : lot, stones)).tips);
        Assert.Equal(before, await Stones());
    }

    [Fact]
    public async Task Of_two_who_bid_the_same_at_one_instant_one_wins()
    {
        int lot = await Offer();
        var replies = await Task.WhenAll(Bid(one, lot, 150), Bid(other, lot, 150));
        Assert.Single(replies, reply => reply.isSuc);
        // The least next bid is a twentieth more, rounded up: 150 + 7.5 gives 158. The winner's
        // payment of bid and fee is rounded the same way. Either may have won, so the purses are
        // added up.
        Assert.Equal("至少要出158灵石。", replies.Single(reply => !reply.isSuc).tips);
        var (_, mine, theirs) = await Stones();
        Assert.Equal(2000 - 158, mine + theirs); // nobody pays half a stone
    }

    /// <summary>
    /// The fee is a twentieth of 300, so 15 stones are gone for good, while the five herbs join the
    /// three that stayed in the bag.
    /// </summary>
    [Fact]
    public async Task What_nobody_wants_comes_back_and_the_fee_stays()
    {
        await Offer(price: 300);
        Assert.Equal((985, 3), (await Count("卖家"), await Count("卖家", Herb)));
        world.Pass(TimeSpan.FromDays(1));
        await one.Ask(AuctionMessages.Kinds);
        Assert.Equal((985, 8), (await Count("卖家"), await Count("卖家", Herb)));
    }

    /// <summary>
    /// Nothing is taken in advance here: of a bid of 100, 甲 pays 112 and the seller gets 88, so 12
    /// stay with the house from each side.
    /// </summary>
    [Fact]
    public async Task Quick_trade_opens_at_weekends_and_is_paid_out_of_what_it_brings()
    {
        var ask = new WS_FreePM_SellC { n = Herb, ls = 100, num = 8, isYKJ = true };
        Assert.Equal("快速交易周末10点~22点开启。", (await seller.Ask(AuctionMessages.Sell, ask)).tips);
        // Five days on it is a weekend, within the hours from 10 to 22.
        world.Pass(TimeSpan.FromDays(5));
        int lot = await Offer(number: 8, isQuick: true);
        Assert.True((await Bid(one, lot, 100)).isSuc);
        // A quick lot is over within half an hour or so, where a common one runs for a day.
        world.Pass(TimeSpan.FromMinutes(31));
        await one.Ask(AuctionMessages.Kinds);
        Assert.Equal((1088, 888, 1000), await Stones());
        await seller.Ask(AuctionMessages.Kinds); // by now he has heard it
        Assert.Contains(seller.Heard, msg => msg.data?.Contains($"【{Herb}】换了88灵石") == true); // what he has got, and not what was bid
        Assert.DoesNotContain(seller.Heard, msg => msg.eTag == GoodsMessages.BagChanged.Code
            && G_Fun.getObFromJosn<WS_FreeFlushGoods4GameRC>(msg.data!) is { name: "灵石", add: > 0, isShowC: true }); // he reads it once
    }

    [Fact]
    public async Task A_forged_piece_arrives_as_it_was_made()
    {
        string key = "";
        await world.Change("卖家", who =>
        {
            who.Person.addGoods4Bag("青钢剑", 1);
            // A forged piece lies in the bag under a key of its own that contains lq_id, not under
            // its plain name. The sale has to name this key, and the piece must turn up under it
            // in the buyer's bag.
            key = who.Person.m_dicGoodsNum.Keys.Single(name => name.Contains("lq_id"));
            who.Person.AddPD_ED("武器", key, 1);
        });
        var ask = new WS_FreePM_SellC { n = key, ls = 10, num = 1 };
        Assert.Equal("请先卸下装备。", (await seller.Ask(AuctionMessages.Sell, ask)).tips);
        GoodsInfoData? made = null, got = null;
        await world.Change("卖家", who =>
        {
            who.Person.m_dicPDED.Clear();
            // Copied before the sale, because afterwards the entry is gone from the seller's bag.
            made = who.Person.m_dicGoodsNum[key].Clone();
        });
        Assert.True((await seller.Ask(AuctionMessages.Sell, ask)).isSuc);
        // The search goes by the plain name and may find other swords, so the lot is picked by its
        // key.
        var lot = (await one.Ask(AuctionMessages.OfName, new() { n = "青钢剑" })).list.Single(lot => lot.pm_c.gid.gi_id == key);
        Assert.True((await Bid(one, lot.pm_id, 10)).isSuc);
        world.Pass(TimeSpan.FromDays(2));
        await one.Ask(AuctionMessages.Kinds);
        await world.Change("甲", who => got = who.Person.m_dicGoodsNum[key].Clone());
        Assert.Equal((made!.num, made.NaiJiu, made.LQ_N), (got!.num, got.NaiJiu, got.LQ_N));
        Assert.Equal(made.addValue, got.addValue);
    }

    /// <summary>
    /// Bidding on a lot also puts it on the bidder's list, so with twenty watched the bid itself is
    /// refused. Once one of them has ended, the same bid goes through, and the list holds 19 copies
    /// and the lot.
    /// </summary>
    [Fact]
    public async Task Twenty_lots_can_be_watched_and_what_is_over_makes_room()
    {
        int lot = await Offer(), first = (await one.Ask(AuctionMessages.OfKind, new() { type = "其他" })).list[0].pm_id;
        await world.Server.Rules.Do(() =>
        {
            // Copying the row spares twenty sales with their goods and fees. The copies take the
            // numbers following the lot, lot + 1 to lot + 20, on which the lines below rely.
            for (int i = 0; i < 20; i++)
                world.Rules.Data.Change($"""
                    INSERT INTO lot SELECT NULL, c, house, key, goods, name, kind, of_set, num, start, max, top, rounds, quick, fees, put, ends, NULL
                    FROM lot WHERE id = {lot}
                    """);
            world.Rules.Data.Commit();
        });
        var copies = Enumerable.Range(0, 20).Select(i => i + lot + 1);
        foreach (int copy in copies)
            Assert.True((await one.Ask(AuctionMessages.Watch, new() { isGZ = true, pm_id = copy })).isSuc);
        Assert.Equal("最多只能关注20个竞拍", (await Bid(one, lot, 100)).tips);
        await world.Server.Rules.Do(() => { world.Rules.Data.Change($"UPDATE lot SET ended = 1 WHERE id = {lot + 7}"); world.Rules.Data.Commit(); });
        Assert.True((await Bid(one, lot, 100)).isSuc);
        var watched = await one.Ask(AuctionMessages.Watched, new());
        Assert.Equal((20, false, true), (watched.list.Count, watched.list.Exists(one => one.pm_id == lot + 7), first > 0));
    }

    [Fact]
    public async Task The_house_has_something_of_every_kind_each_day_and_for_a_newcomer_too()
    {
        var kinds = (await one.Ask(AuctionMessages.Kinds)).dic;
        Assert.Equal(["武器", "防具", "饰品", "修炼", "其他"], kinds.Keys);
        Assert.All(kinds.Values, kind => Assert.True(kind.n >= 2));
        var cheapest = new List<PaiMaiMsgC>();
        foreach (string kind in kinds.Keys)
            cheapest.AddRange((await one.Ask(AuctionMessages.OfKind, new() { type = kind })).list);
        // A newcomer has 30 stones: 28 with its fee of 1.4, rounded up, costs just 30, while 29
        // would cost 31.
        Assert.Contains(cheapest, lot => lot.pm_c.max_m <= 28);
    }

    /// <summary>
    /// Collects what the house puts up over 120 days and what dungeons reward, then looks for
    /// materials found in neither and sold nowhere, neither themselves nor as seed. Items that
    /// LianQi_Ma knows need a 图纸 of their name as well.
    /// </summary>
    [Fact]
    public async Task Whatever_a_recipe_asks_for_can_be_had_somewhere()
    {
        HashSet<string> seen = [];
        for (int day = 0; day < 120; day++, world.Pass(TimeSpan.FromDays(1)))
        {
            // He asks anew each day because the house puts up its goods when somebody asks.
            await one.ComeBack();
            await one.Ask(AuctionMessages.Kinds);
            await world.Server.Rules.Do(() => seen.UnionWith(world.Rules.Data.All($"SELECT name FROM lot WHERE house = 1", row => row.GetString(0))));
        }
        await world.Server.Rules.Do(() => seen.UnionWith(FuBenD_Ma.GI().getD().Values.SelectMany(dungeon => dungeon.rewardS ?? [])));
        string[] missing = await world.Server.Rules.Do(() => ManageExplains.GI().getDicExplains().Values
            .SelectMany(item => LianQi_Ma.GI().getDByName(item.name) == null ? item.MatK ?? [] : [.. item.MatK ?? [], item.name + "图纸"])
            .Distinct().Where(need => !seen.Contains(need) && !IsSold(need) && !IsSold(need + "种子")).ToArray());
        Assert.Empty(missing);

        static bool IsSold(string goods) => ManageExplains.GI().getExplainByName(goods) is { sellName.Count: > 0 };
    }

    /// <summary>
    /// The trigger makes each insert of a lot fail, so the first answer counts nothing. Once it is
    /// dropped, the next question on the same day must try again and not take the morning as done.
    /// </summary>
    [Fact]
    public async Task What_the_house_could_not_put_up_in_the_morning_it_puts_up_later()
    {
        var guest = await world.Guest("早来的");
        await world.Rules.Do(() => world.Rules.Data.Change($"CREATE TEMP TRIGGER full BEFORE INSERT ON lot BEGIN SELECT raise(ABORT, 'full'); END"));
        Assert.All((await guest.Ask(AuctionMessages.Kinds)).dic.Values, kind => Assert.Equal(0, kind.n));
        await world.Rules.Do(() => world.Rules.Data.Change($"DROP TRIGGER full"));
        // The failure has been recorded as a trouble; it is expected here and taken off the queue.
        Assert.True(world.Troubles.TryDequeue(out _));
        Assert.All((await guest.Ask(AuctionMessages.Kinds)).dic.Values, kind => Assert.True(kind.n > 0));
    }

    [Fact]
    public async Task Whoever_is_in_the_house_finds_what_a_friend_has_just_put_up()
    {
        using var game = await world.PlayApart("甲");
        game.Run(PM_Ma.JingPai);
        Playing.Until(game, () => PM_UI_BuyMa.GI()?.listP.Count > 0 && WaitingMa.GI() == null);
        int before = 0;
        // The count is taken before the offer, and the tab is clicked only after it: the game has
        // to fetch the list again instead of showing the one it holds.
        game.Run(() => before = Others().getNum());
        await Offer();
        game.Run(() => Others().Click());
        Playing.Until(game, () => PM_UI_BuyMa.GI()!.listP.Any(row => row._gid.Name == Herb));
        game.Run(() => Assert.Equal(before + 1, Others().getNum()));

        static CountedBtn Others() => PM_UI_BuyMa.GI()!.Tabs[^1];
    }

    [Fact]
    public async Task Whoever_turns_back_to_all_things_while_somebody_bids_stays_there()
    {
        int lot = await Offer();
        using var game = await world.PlayApart("甲");
        game.Run(PM_Ma.JingPai);
        Playing.Until(game, () => PM_UI_BuyMa.GI()?.listP.Count > 0 && WaitingMa.GI() == null);
        game.Run(() => PM_UI_BuyMa.GI()!.Tabs[^1].Click());
        Playing.Until(game, () => PM_UI_BuyMa.GI()!.listP.Any(row => row._gid.Name == Herb));
        game.Run(() => PM_UI_BuyMa.GI()!.listP.First(row => row._gid.Name == Herb).m_oSameC.Click());
        Playing.Until(game, () => !PM_UI_BuyMa.GI()!.bIsInit);
        bool isHeard = false;
        game.Run(() =>
        {
            PM_UI_BuyMa.GI()!.Back();
            PM_Ma.WS_FreePM_FlushJP(new() { pd_n = "乙", gid_n = Herb, pm_id = lot, ls = 150 });
            AuctionMessages.Kinds.Ask(_ => isHeard = true); // answers come in the order of the questions
        });
        Playing.Until(game, () => isHeard);
        game.Run(() => Assert.True(PM_UI_BuyMa.GI()!.bIsInit));
    }

    [Fact]
    public async Task Whoever_has_only_looked_at_a_lot_hears_of_bids_as_long_as_he_does()
    {
        var third = await world.Guest("丙");
        await world.Change("丙", who => who.Person.addGoods4Bag("灵石", 970));
        int lot = await Offer();
        using var game = await world.PlayApart("甲");
        game.Run(() => PM_Ma.WS_FreePM_GID_BuyOneRC(lot, null));
        Playing.Until(game, () => PM_UI_Detail_Ma.GI() != null && WaitingMa.GI() == null);
        await Bid(other, lot, 100);
        bool isHeldUp = false;
        Playing.Until(game, () =>
        {
            // Looked at on each turn of the waiting, since a waiting window could open and close
            // again before the end.
            isHeldUp |= WaitingMa.GI() != null; // he may be about to bid himself
            return game.Ui.LastCenterText == $"乙刚才以100灵石竞拍了{Herb}" && PM_UI_Detail_Ma.GI()!.m_oListText.Count == 2;
        });
        Assert.False(isHeldUp);
        game.Run(() => PM_UI_Detail_Ma.GI()!.Back());
        // A third bidder is needed: had the closed lot still sent its news, the last text would
        // begin with 丙 and no longer with 乙.
        await Bid(third, lot, 200);
        bool isHeard = false;
        game.Run(() => AuctionMessages.Kinds.Ask(_ => isHeard = true)); // what was on its way to him has arrived before this answer
        Playing.Until(game, () => isHeard);
        Assert.StartsWith("乙", game.Ui.LastCenterText);
    }

    [Fact]
    public async Task Whoever_watches_a_lot_again_that_he_had_given_up_finds_it_in_his_list()
    {
        int lot = await Offer();
        await one.Ask(AuctionMessages.Watch, new() { pm_id = lot, isGZ = true });
        using var game = await world.PlayApart("甲");
        game.Run(PM_Ma.GuanZhuWin);
        Playing.Until(game, () => PM_GuanZhuMa.GI()?.listP.Count == 1);
        game.Run(() => PM_GuanZhuMa.GI()!.listP[0].m_oDetailC.Click());
        Playing.Until(game, () => PM_UI_Detail_Ma.GI() != null);
        // The lot is given up while its detail window stays open, and is watched again from there
        // after a bid has changed its price. The row must come back into the list behind it
        // without that window being opened anew.
        game.Run(() => PM_Ma.WS_FreePM_GuanZhu(lot, isGZ: false));
        Playing.Until(game, () => PM_GuanZhuMa.GI()!.listP.Count == 0);
        await Bid(other, lot, 150);
        Playing.Until(game, () => PM_UI_Detail_Ma.GI()!.m_oPrice.Text == "150" && WaitingMa.GI() == null);
        game.Run(() => PM_Ma.WS_FreePM_GuanZhu(lot, isGZ: true));
        Playing.Until(game, () => PM_GuanZhuMa.GI()!.listP.Count == 1);
    }
}

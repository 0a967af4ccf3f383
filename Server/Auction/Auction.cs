/*
 * Handlers registered in the constructor answer what characters ask about lots, and the database
 * tables lot, bid and watch hold all that must last. A lot begins in Put, called by Sell or by the
 * house's stock, grows in price and time through Bid, and is closed by Settle, which hands each
 * due lot to End. CatchUp settles before it refills the stock. A Lot record is a snapshot: after
 * an UPDATE the code goes on with the old values and relies on that. Watching decides who is told
 * of bids and of the end.
 */
namespace Varnok.Server;

/// <summary>
/// The auction house. Whoever bids pays at once, and has it back as soon as somebody bids more; at the end goods and stones change
/// hands once, whoever is there to see it.
/// </summary>
sealed class Auction : LifeRoom
{
    /// <summary>
    /// Times are in seconds: a quick lot burns for 30 minutes, every bid adds 60 seconds, and an
    /// ended lot can be looked up for three days until ForgetOld deletes it. Page is the number of
    /// lots in one answer of OfName, MostLots the number of open lots one seller may have.
    /// </summary>
    const int Page = 8, Quickly = 30 * 60, Longer = 60, AfterSleep = 10 * 60, Kept = 3 * Day, MostLots = 10;
    const string Gone = "这件东西已经不在楼里了。", Wrong = "输入错误。";

    /// <summary>
    /// It gets this auction so that it can call Put and ForgetOld; CatchUp has it filled.
    /// </summary>
    readonly AuctionStock stock;

    /// <summary>The second up to which everything has ended that was due.</summary>
    int settled;

    public Auction(Rules rules, Answers answers) : base(rules, answers)
    {
        stock = new(rules, this);
        On(AuctionMessages.Kinds, _ => Kinds());
        // Shows one lot for each name, the open one with the lowest price; of equal prices the
        // lowest id wins.
        On(AuctionMessages.OfKind, (_, ask) => new() { list = Data.All($"""
            SELECT * FROM lot_seen
            WHERE ended IS NULL AND kind = {ask.type}
              AND id = (SELECT id FROM lot WHERE lot.name = lot_seen.name AND ended IS NULL ORDER BY max, id LIMIT 1)
            """, Read).ConvertAll(Seen) });
        On(AuctionMessages.OfName, OfName);
        On(AuctionMessages.Look, Look);
        On(AuctionMessages.Bid, Bid);
        On(AuctionMessages.Sell, Sell);
        On(AuctionMessages.Watch, Watch);
        On(AuctionMessages.Watched, (deed, _) => Watched(deed.Me));
        On(AuctionMessages.ForgetOver, ForgetOver);
        // WakeUp stretches short remainders: a lot that had 40 seconds left when the server
        // stopped gets 60 from now, one that had two hours gets at least 600. A later end that it
        // already has is kept, because the outer max never shortens.
        if (!rules.IsOwn) WakeUp(rules.Clock.LivedUntil);
    }

    /// <summary>
    /// Nobody could bid while the server slept: what ended meanwhile has as long as it had then, and at most ten minutes. So friends
    /// who come for a quarter of an hour see their lots end, too.
    /// </summary>
    void WakeUp(int since) => Data.Change(
        $"UPDATE lot SET ends = max(ends, {Now} + min({AfterSleep}, max({Longer}, ends - {since}))) WHERE ended IS NULL");

    /// <summary>The same when the computer has slept, and the server with it.</summary>
    public void WakeUp() => Rules.Happen(_ => WakeUp(settled));

    /// <summary>Only those who live above come here. A line of the chat leads to a lot from anywhere.</summary>
    protected override string? WhyNot(Character me, Request question) => IsAbove(me) ? null : "只有上界才有拍卖。";

    /// <summary>
    /// Key is the name under which the goods lie in a bag, Name the one that searches compare. Top
    /// is null until somebody bids, and Max then equals Start. Rounds counts bids, and Fees sums up
    /// what seller and bidders have paid on top so far.
    /// </summary>
    sealed record Lot(
        int Id, int Seller, string SellerName, bool IsHouse, string Key, GoodsInfoData Goods, string Name, int Number, int Start, int Max,
        int? Top, int Rounds, bool IsQuick, double Fees, int Put, int Ends, bool IsOver)
    {
        public string Called => ManageExplains.Called(Name);
    }

    /// <summary>
    /// Needs rows of lot_seen, not of lot: the seller's name is read from there.
    /// </summary>
    static Lot Read(Statement row) => new(
        row.Int("id"), row.Int("c"), row.Text("seller")!, row.Int("house") == 1,
        row.Text("key")!, G_Fun.getObFromJosn<GoodsInfoData>(row.Text("goods")!)!, row.Text("name")!, row.Int("num"),
        row.Int("start"), row.Int("max"), row.Has("top") ? row.Int("top") : null, row.Int("rounds"), row.Int("quick") == 1,
        row.Real("fees"), row.Int("put"), row.Int("ends"), row.Has("ended"));

    /// <summary>
    /// Finds ended lots too, until they are deleted, so callers that need an open one must look at
    /// IsOver themselves.
    /// </summary>
    Lot Find(int id) => Data.First($"SELECT * FROM lot_seen WHERE id = {id}", Read) ?? throw new Refused(Gone);

    /// <summary>
    /// Settle ends a lot only once its time has come, so without the first case an ended one could
    /// show a negative rest.
    /// </summary>
    int Left(Lot lot) => lot.IsOver ? 0 : lot.Ends - Now;

    PaiMaiMsgC Seen(Lot lot) => new()
    {
        pm_id = lot.Id,
        pm_c = new()
        {
            gid = lot.Goods,
            name = lot.Name,
            num = lot.Number,
            start_m = lot.Start,
            max_m = lot.Max,
            isYKJ = lot.IsQuick,
            t = lot.Put,
            lave_t = Left(lot),
            isOver = lot.IsOver
        },
    };

    // Looking around.

    WS_FreePM_BaseTypeRC Kinds()
    {
        // A kind without open lots still gets its entry, with 0.
        var reply = new WS_FreePM_BaseTypeRC();
        foreach (string kind in BagManage.Kinds)
            reply.dic[kind] = new() { n = Data.Number($"SELECT count(*) FROM lot WHERE ended IS NULL AND kind = {kind}") };
        return reply;
    }

    WS_FreePM_GID_NameRC OfName(Deed deed, WS_FreePM_GID_NameC ask)
    {
        // Page numbers below 1 count as the first page.
        int page = Math.Max(1, ask.page);
        // A highest price of 0 means no upper limit. Page 3 skips 16 lots. The order stands twice
        // because the inner one only picks the page, and a list inside IN gives its order to
        // nobody.
        var lots = Data.All($"""
            SELECT * FROM lot_seen WHERE id IN (
              SELECT id FROM lot
              WHERE ended IS NULL AND name = {ask.n} AND max >= {ask.min} AND max <= {(ask.max == 0 ? int.MaxValue : ask.max)} AND of_set >= {ask.isTZ}
              ORDER BY max DESC, id LIMIT {Page} OFFSET {(page - 1) * Page})
            ORDER BY max DESC, id
            """, Read);
        // An empty first page is a proper answer. A later page may have emptied meanwhile: with
        // isAgain the search starts over at page 1, which returns here at once, so the call goes
        // no deeper than that.
        if (page == 1 || lots.Count > 0) return new() { page = page, list = lots.ConvertAll(Seen) };
        if (!ask.isAgain) throw new Refused("这已经是最后一页。");
        ask.page = 1;
        return OfName(deed, ask);
    }

    /// <summary>
    /// Columns are read by their position, so the order in the SELECT must stay in step with the
    /// indexes below.
    /// </summary>
    List<PaiMaiOneC> BidsFor(int lot) => Data.All(
        $"SELECT name, account, m, t FROM bid JOIN character ON character.id = bid.c WHERE lot = {lot} ORDER BY m",
        row => new PaiMaiOneC { nick = row.GetString(0), p_id = row.GetInt32(1), m = row.GetInt32(2), t = row.GetInt32(3) });

    WS_FreePM_GID_BuyOneRC Look(Deed deed, WS_FreePM_GID_BuyOneC ask)
    {
        var lot = Find(ask.pm_id);
        // Remembered so that TellOthers also reaches a player who looks at the lot without
        // watching it.
        deed.Call.Player.Lot = lot.Id;
        return new()
        {
            msgC = Seen(lot),
            nick = lot.SellerName,
            t = Left(lot),
            isGZ = IsWatched(deed.Me, lot.Id),
            isOwn = lot.Seller == deed.Me.Id,
            isTop = lot.Top == deed.Me.Id,
            list_His = BidsFor(lot.Id)
        };
    }

    // Bidding.

    WS_FreePM_JingPaiRC Bid(Deed deed, WS_FreePM_JingPaiC ask)
    {
        // All refusals stand before the payment.
        var (me, lot) = (deed.Me, Find(ask.pm_id));
        if (lot.IsOver) throw new Refused("灯已经灭了。");
        if (lot.Seller == me.Id) throw new Refused("不能竞拍自己的东西。");
        if (lot.Top == me.Id) throw new Refused("你已经是最高价。");
        // The least bid depends on whether Max is a real bid or only the starting price.
        int least = AuctionRules.NextBid(lot.Max, hasBids: lot.Top != null);
        if (ask.m < least) throw new Refused(AuctionRules.TooLittle(least));
        if (ask.m > AuctionRules.HighestPrice) throw new Refused(Wrong);
        // This can refuse as well, when his list is full of running lots, so it comes before he
        // pays.
        BeginToWatch(me, lot.Id);
        double fee = AuctionRules.FeeOf(ask.m, lot.IsQuick);
        deed.Pay(ask.m + fee);
        // The snapshot still holds the previous bidder and his bid. Bidding 1200 over 1000 gives
        // him back 1000; his fee stays in the lot's fees.
        if (lot.Top is { } outbid) GiveBack(deed, Rules.Characters.Find(outbid)!, lot, ask.m);
        // Every bid prolongs the lot, not only a late one. The fee is added up here because End
        // reports the sum to the economy.
        Data.Change(
            $"UPDATE lot SET max = {ask.m}, top = {me.Id}, rounds = rounds + 1, fees = fees + {fee}, ends = ends + {Longer} WHERE id = {lot.Id}");
        Data.Change($"INSERT INTO bid (lot, c, m, t) VALUES ({lot.Id}, {me.Id}, {ask.m}, {Now})");
        if (!lot.IsHouse) TellSeller(deed, lot, ask.m);
        TellOthers(deed, lot, ask.m);
        // The snapshot has the end from before the UPDATE, hence the added minute; the bids are
        // read anew and include this one.
        return new() { pm_id = lot.Id, max_m = ask.m, t = Left(lot) + Longer, m_oSeverPM_ListRC = BidsFor(lot.Id) };
    }

    /// <summary>Whoever watches the lot hears of it, and whoever has only looked at it last.</summary>
    void TellOthers(Deed deed, Lot lot, int bid)
    {
        // Splits the listeners into two groups, those who watch and those who only look, since
        // isUnGZ differs between them. The bidder is left out by his account.
        var watching = Watchers(lot.Id);
        var others = Rules.Here.Where(player => player.Account != deed.Me.Account && (player.Lot == lot.Id || watching.Contains(player.Character)));
        foreach (var some in others.ToLookup(player => watching.Contains(player.Character), player => player.Account))
            deed.Call.Tell(some, AuctionMessages.HasBid, new() { pd_n = deed.Me.Name, gid_n = lot.Called, pm_id = lot.Id, ls = bid, isUnGZ = !some.Key });
    }

    /// <summary>He hears of every bid while he is here; of the first one he can read later.</summary>
    void TellSeller(Deed deed, Lot lot, int bid)
    {
        var seller = Rules.Characters.Find(lot.Seller)!;
        string news = Rules.Words.News("有人出价", deed.Me.Name, lot.Called, bid);
        Say(deed.Call, seller, deed.Call.IsPlayed(seller) ? news + new ChatClickContent { pm_id = lot.Id }.On("点击查看") : news); // from the other realm no way leads to it
        // Rounds is from before this bid, so 0 means that it is the first.
        if (lot.Rounds == 0) Rules.Chat.Note(deed.Call, seller, news);
    }

    void GiveBack(Deed deed, Character outbid, Lot lot, int more)
    {
        // Only the bid returns, without the fee that was paid with it.
        deed.Call.Give(outbid, Stones, lot.Max, isSaidElsewhere: true); // he may be in the middle of something else
        Say(deed.Call, outbid, Rules.Words.News("被超价", lot.Called, more, lot.Max));
        // Built after the stones are back, so nowLS is read from the purse after the refund.
        Rules.Chat.Tell(deed.Call, outbid, ChatRC_OneEnum.PaiMai, new ChatRC_One4PaiMaiJP
        {
            nick = deed.Me.Name,
            p_id = deed.Call.Account,
            ls = more,
            pm_id = lot.Id,
            t = Now,
            gid_n = lot.Called,
            nowLS = outbid.Person.getLS_Num()
        });
    }

    // Selling.

    WS_NormalRC Sell(Deed deed, WS_FreePM_SellC ask)
    {
        // The starting price must lie between 1 and the highest price, and at least one piece must
        // be offered.
        if (ask.ls is < 1 or > AuctionRules.HighestPrice || ask.num < 1) throw new Refused(Wrong);
        // Works on a clone, because Name is set here and Put changes the goods further. The number
        // is checked against what Runs lets him count as his own.
        if (deed.Person.m_dicGoodsNum.GetValueOrDefault(ask.n)?.Clone() is not { } goods || Rules.Runs.Own(deed.Me, ask.n) < ask.num)
            throw new Refused(Refusal.NotOwned);
        if (deed.Person.getPDEDByName(ask.n) != null) throw new Refused(AuctionRules.Worn);
        goods.Name = ask.n;
        if (goods.IsForged) ManageExplains.GI().addExp4LianQi(goods);
        if (!AuctionRules.IsTraded(goods)) throw new Refused("这件东西不能出售。");
        if (ask.isYKJ && !AuctionRules.IsWantedBySects(goods)) throw new Refused("只可交易宗门任务所需物品。");
        if (ask.isYKJ && !Rules.Clock.IsWeekend(AuctionRules.Opens, AuctionRules.Closes)) throw new Refused("快速交易周末10点~22点开启。");
        // Ended lots and those of the house don't count; with ten open ones the eleventh is
        // refused.
        if (Data.Number($"SELECT count(*) FROM lot WHERE c = {deed.Me.Id} AND house = 0 AND ended IS NULL") >= MostLots)
            throw new Refused("你已经有十件东西在楼里了。");
        double fee = ask.isYKJ ? 0 : AuctionRules.FeeOf(ask.ls, isQuick: false); // who trades quickly pays out of what he gets
        deed.Pay(fee);
        deed.Hand(ask.n, ask.num);
        // Put runs first and answers the id that is then watched, so the seller follows his own
        // lot like any other watcher.
        BeginToWatch(deed.Me, Put(deed.Me.Id, ask.n, goods, ask.num, ask.ls, Now + (ask.isYKJ ? Quickly : Day), fee, ask.isYKJ));
        return new();
    }

    /// <summary>Lights a lamp for some goods; answers the number of the lot.</summary>
    public int Put(
        int seller, string key, GoodsInfoData goods, int number, int start, int ends,
        double fee = 0, bool isQuick = false, bool isHouse = false)
    {
        // The name and kind are worked out while goods still carries its key; afterwards Name is
        // cleared, as the key has a column of its own, and num becomes the size of the lot. The
        // caller's object is changed by this, and goods that fit no kind throw.
        goods.Name = key;
        string name = goods.getLQD()?.name ?? goods.GetN(key), kind = BagManage.Kinds.First(kind => BagManage.isKind(kind, goods));
        (goods.Name, goods.num) = (null, number);
        // Max begins as the starting price, so searches by price work before anybody has bid.
        return Data.Add($"""
            INSERT INTO lot (c, house, key, goods, name, kind, of_set, num, start, max, quick, fees, put, ends)
            VALUES ({seller}, {isHouse}, {key}, {G_Fun.getObToJosn(goods)}, {name}, {kind}, {!string.IsNullOrEmpty(goods.TZ_N)},
              {number}, {start}, {start}, {isQuick}, {fee}, {Now}, {ends})
            """);
    }

    // Watching.

    bool IsWatched(Character who, int lot) => Data.Number($"SELECT count(*) FROM watch WHERE c = {who.Id} AND lot = {lot}") > 0;

    HashSet<int> Watchers(int lot) => [.. Data.All($"SELECT c FROM watch WHERE lot = {lot}", row => row.GetInt32(0))];

    /// <summary>When he watches enough already, the one that has been over for the longest makes room.</summary>
    void BeginToWatch(Character who, int lot)
    {
        // Watching twice changes nothing and needs no room.
        if (IsWatched(who, lot)) return;
        // Only a full list gets to the DELETE. It removes one entry whose lot has ended or no
        // longer exists; when it removes none, all are still running and the wish is refused.
        if (Data.Number($"SELECT count(*) FROM watch WHERE c = {who.Id}") >= AuctionRules.MostWatched && Data.Change($"""
            DELETE FROM watch
            WHERE c = {who.Id} AND lot = (
              SELECT lot FROM watch LEFT JOIN lot ON lot.id = watch.lot
              WHERE watch.c = {who.Id} AND (lot.id IS NULL OR ended IS NOT NULL) ORDER BY ended LIMIT 1)
            """) == 0) throw new Refused($"最多只能关注{AuctionRules.MostWatched}个竞拍");
        Data.Change($"INSERT INTO watch (c, lot, t) VALUES ({who.Id}, {lot}, {Now})");
    }

    WS_FreePM_GuanZhuRC Watch(Deed deed, WS_FreePM_GuanZhuC ask)
    {
        // Only a lot that exists can be watched, but dropping one asks for nothing, so it also
        // works for a lot that is gone.
        if (ask.isGZ) BeginToWatch(deed.Me, Find(ask.pm_id).Id);
        else Data.Change($"DELETE FROM watch WHERE c = {deed.Me.Id} AND lot = {ask.pm_id}");
        return new() { isGZ = ask.isGZ };
    }

    WS_FreePM_GuanZhuListRC Watched(Character who)
    {
        // Running lots come first, the soonest to end at the top.
        var lots = Data.All(
            $"SELECT lot_seen.* FROM watch JOIN lot_seen ON lot_seen.id = watch.lot WHERE watch.c = {who.Id} ORDER BY ended IS NOT NULL, ends",
            Read);
        // Lots deleted by ForgetOld fall out of the join above. Their ids are reported once in
        // del_list, and the entries are then removed.
        var gone = Data.All($"SELECT lot FROM watch WHERE c = {who.Id} AND lot NOT IN (SELECT id FROM lot)", row => row.GetInt32(0));
        if (gone.Count > 0) Data.Change($"DELETE FROM watch WHERE c = {who.Id} AND lot NOT IN (SELECT id FROM lot)");
        // The first three lists run in parallel: the same index means the same lot, so a lot
        // without bids needs its empty text.
        return new()
        {
            list = lots.ConvertAll(Seen),
            listNick = lots.ConvertAll(lot => lot.SellerName),
            listTop = lots.ConvertAll(lot => lot.Top is { } top ? Rules.Characters.Find(top)!.Name : ""),
            own_top = [.. lots.Where(lot => lot.Top == who.Id).Select(lot => lot.Id)],
            del_list = gone
        };
    }

    WS_FreePM_GuanZhuListRC ForgetOver(Deed deed)
    {
        // Entries whose lot is already deleted are left to Watched, which clears them and reports
        // them.
        Data.Change($"DELETE FROM watch WHERE c = {deed.Me.Id} AND lot IN (SELECT id FROM lot WHERE ended IS NOT NULL)");
        return Watched(deed.Me);
    }

    // The end.

    protected override void CatchUp()
    {
        // Must come first: the stock counts the house's open lots to see how many places are free,
        // and one that is due but not closed would still take a place.
        Settle();
        stock.Fill();
    }

    /// <summary>Ends what has burned down, each lot by itself: whatever happens, none is settled twice.</summary>
    public void Settle()
    {
        // One search for each second is enough, however many requests come in it. The same field
        // tells WakeUp from when to count a sleep.
        if (settled == Now) return;
        settled = Now;
        foreach (var lot in Data.All($"SELECT * FROM lot_seen WHERE ended IS NULL AND ends <= {Now} ORDER BY ends, id", Read))
            Rules.Happen(call => End(call, lot));
    }

    /// <summary>Nobody remembers it any more.</summary>
    public void ForgetOld() => Data.Change($"DELETE FROM lot WHERE ended < {Now - Kept}");

    void End(Call call, Lot lot)
    {
        // The condition and the count of changed rows make this the claim on the lot: whoever
        // changes no row comes too late and must hand out nothing.
        if (Data.Change($"UPDATE lot SET ended = {Now} WHERE id = {lot.Id} AND ended IS NULL") == 0) return;
        var seller = Rules.Characters.Find(lot.Seller)!;
        var winner = lot.Top is { } top ? Rules.Characters.Find(top) : null;
        if (winner != null)
        {
            // Sellers of ordinary lots paid their fee in Sell; for a quick one it is taken from
            // the proceeds now. The winner pays nothing more, since Bid has already taken his
            // stones.
            double fee = lot.IsQuick ? AuctionRules.FeeOf(lot.Max, isQuick: true) : 0;
            Receive(winner);
            call.Give(seller, Stones, lot.Max - fee, isSaidElsewhere: true);
            // The economy hears of the price and of all fees together: those gathered in the lot
            // and the one just kept back.
            Rules.Economy.Traded(lot.Max, lot.Fees + fee, seller.Id, winner.Id);
            Say(call, winner, Rules.Words.News("拍到", lot.Called));
            if (!lot.IsHouse) Say(call, seller, Rules.Words.News("卖出", lot.Called, lot.Max - fee));
        }
        else
        {
            // Goods of the house that nobody wanted go to nobody; a real seller has his back, but
            // not his fee.
            if (!lot.IsHouse) Receive(seller);
            Rules.Economy.Traded(0, lot.Fees);
            if (!lot.IsHouse) Say(call, seller, Rules.Words.News("流拍", lot.Called));
        }
        TellEnd(call, lot, winner);

        // A forged piece is handed over with its own data, since key and level alone don't
        // describe it; other goods are added by key, number and level.
        void Receive(Character who) =>
            call.Change(who, person => person.addGoods4Bag(lot.Key, lot.Number, lot.Goods.lv, lot.Goods.IsForged ? lot.Goods : null));
    }

    /// <summary>Whoever had to do with it, or watched it, finds the end in the chat.</summary>
    void TellEnd(Call call, Lot lot, Character? winner)
    {
        // Being a set, it tells somebody who both sold and watched only once. Native sellers of
        // house lots are not added.
        var concerned = Watchers(lot.Id);
        if (winner != null) concerned.Add(winner.Id);
        if (!lot.IsHouse) concerned.Add(lot.Seller);
        foreach (int one in concerned)
            Rules.Chat.Tell(call, Rules.Characters.Find(one)!, ChatRC_OneEnum.PaiMaiEnd, new ChatRC_One4PaiMaiEnd
            {
                ls = lot.Max,
                pm_count = lot.Rounds,
                pm_id = lot.Id,
                t = Math.Min(Now, lot.Ends), // nobody may have played when the light went out
                gid_n = lot.Called,
                nick = winner?.Name
            });
    }

    /// <summary>He reads it at once. While he plays his child in the other realm it comes from home: there his purse and bag are others.</summary>
    void Say(Call call, Character who, string news) =>
        call.Tell(who.Account, TextMessages.Said, new() { text = call.IsPlayed(who) ? news : Rules.Words.News("家里捎话", news) });
}

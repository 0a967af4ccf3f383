/*
 * Answers messages about buying and trading goods, and about using, joining, splitting and
 * recycling what is in the bag. The constructor ties a handler to each message. Deal takes an
 * offer from Usual or Shelf, checks it against Purse, then lets Pay take the price. Both kinds of
 * offer are clones whose stock Left has reduced by today's purchases, so the daily count in
 * Rules.Limits is what links one purchase to the next. Handlers refuse by throwing Refused or by
 * filling the reply's tag.
 */
namespace Varnok.Server;

/// <summary>Markets, and what is done with goods.</summary>
sealed class LifeGoods : LifeRoom
{
    /// <summary>
    /// The name under which Rules.Economy keeps the points; Purse, Pay and the score message must
    /// use the same one.
    /// </summary>
    public const string Score = "积分";
    const string Rename = "改名卡", BlankBook = "无字天书", Elements = "五行", Pieces = explainsData.Pieces, Talent = "天赋", Jade = "灵玉",
        Essence = "精魄";
    /// <summary>
    /// MostAtOnce is applied in two ways: Deal cuts a larger number down to it, while Use and Join
    /// refuse one.
    /// </summary>
    const int MostAtOnce = 99, PiecesOfArt = 20, StonesForOne = 2;
    const double HalfOfStone = 1.5;

    /// <summary>
    /// Goods that can be recycled, each with the menu answer that must be on offer to the character
    /// before Recycle takes them.
    /// </summary>
    static readonly Dictionary<string, string> recycled = new() { ["灵草"] = "free_灵草回收", ["陨铁"] = "free_陨石回收" };

    public LifeGoods(Rules rules, Answers answers) : base(rules, answers)
    {
        On(MarketMessages.Deal, Deal);
        On(MarketMessages.Score, deed => new() { score = (int)Rules.Economy.Waiting(deed.Me, Score) });
        On(MarketMessages.TodaysGoods, (deed, ask) => new() { type = ask.type, dic = Shelf(deed.Me, ask.type) });
        On(UseMessages.Use, Use);
        On(UseMessages.Join, Join);
        On(UseMessages.Recycle, Recycle);
    }

    // Markets: every refusal is found before anything changes hands.

    WS_FreeBuyGoods4GameRC Deal(Deed deed, WS_FreeBuyGoods4GameC ask)
    {
        deed.Save.m_dicGetGoods.Clear(); // what was had once may be had again
        // Gifts skip the checks of place. Rank needs no home, because IsOpen asks IsAbove for it
        // instead of looking for a counter.
        if (ask.e == SWBPOneClickType.赠送) deed.Rearm();
        else if (ask.m_oType != MarketTypeE.Rank && !IsAtHome(deed.Me)) throw new Refused(OnlyAtHome);
        else if (!IsOpen(deed.Me, ask.m_oType)) throw new Refused("这里不收这个。");
        // Whatever is not a purchase ends here: lent goods get a reply with OnlyLent, all others
        // go to Trade.Settle.
        if (ask.e != SWBPOneClickType.购买)
            return IsLent(deed, ask.name)
                ? new() { tag = OnlyLent, e = ask.e, m_oType = ask.m_oType, name = ask.name, tagN = ask.tagN }
                : Trade.Settle(deed.Person, ask);
        // A filled isRandType means a changing shop. The request calls the shop of pieces by
        // Pieces, but Shelf knows it as the empty string. Goods that are not on offer give null.
        var offer = ask.isRandType.Length > 0
            ? Shelf(deed.Me, ask.isRandType == Pieces ? "" : ask.isRandType).GetValueOrDefault(ask.name)
            : Usual(deed.Me, ask);
        // Goods that don't stack are sold singly; otherwise 0 becomes 1 and 150 becomes 99. An
        // offer without an r_num entry has no daily limit, which int.MaxValue stands for from here
        // on.
        int count = offer is { isDieJia: false } ? 1 : Math.Clamp(ask.num, 1, MostAtOnce),
            left = offer?.r_num is [var stock, ..] ? stock : int.MaxValue;
        double one = offer == null ? 0 : MarketPrices.Asked(offer, ask.m_oType, ask.m_oType == MarketTypeE.XianYu ? Rules.Economy.JadeRate : 1),
            price = count * one;
        // The order matters: a missing offer has price 0 and is refused first, so offer can't be
        // null further down. ask.jade is the unit price the customer expects, and 0 skips that
        // check. With 10 expected, a price of 12 is refused, but 10.9 is cut to 10 and passes.
        string refusal = price <= 0 ? "购买失败。"
            : left < 1 ? "今天已经卖完了。"
            : left < count ? $"今天只剩{left}个了。"
            : ask.jade > 0 && (int)one > ask.jade ? $"过了一夜，价钱涨了，如今一个要{MarketPrices.Told(one, ask.m_oType)}。"
            : Purse(deed, ask.m_oType) < price ? MarketPrices.Currency(ask.m_oType) + "不足"
            : "";
        if (refusal.Length > 0) return new() { tag = refusal, e = ask.e, m_oType = ask.m_oType, name = ask.name, tagN = ask.tagN };

        Pay(deed, ask.m_oType, price);
        deed.Person.addGoods4Bag(offer!.name, count);
        if (left < int.MaxValue)
        {
            // Left reads this count back the next time the goods are shown: of a stock of 5,
            // buying 2 leaves 3. Unlimited goods are not counted.
            Rules.Limits.Use(deed.Me, DoneToday.Bought(ask.name), count);
            offer.r_num = [left - count];
            if (ask.isRandType.Length > 0)
                deed.Call.Tell(deed.Call.Account, MarketMessages.OfferChanged, new() { n = offer.name, e_d = offer });
        }
        return new()
        {
            isSuc = true,
            tag = $"你获得了{offer.name}x{count}",
            e = ask.e,
            m_oType = ask.m_oType,
            num = count,
            name = ask.name,
            tagN = ask.tagN
        };
    }

    /// <summary>
    /// Jade is read from the account, the rest belongs to the character or is kept under it. A
    /// market not listed here has 0, so Deal refuses any price in it.
    /// </summary>
    double Purse(Deed deed, MarketTypeE market) => market switch
    {
        MarketTypeE.Normal => deed.Person.getTongQian(),
        MarketTypeE.LingShi => deed.Person.getLS_Num(),
        MarketTypeE.XianYu => Data.Number($"SELECT jade FROM account WHERE id = {deed.Me.Account}"),
        MarketTypeE.Rank => Rules.Economy.Waiting(deed.Me, Score),
        _ => 0,
    };

    /// <summary>
    /// Must cover the same markets as Purse: one that only Purse knew would hand out goods for
    /// nothing.
    /// </summary>
    void Pay(Deed deed, MarketTypeE market, double price)
    {
        switch (market)
        {
            case MarketTypeE.Normal: deed.Person.setTongQian(deed.Person.getTongQian() - price); break;
            case MarketTypeE.LingShi: deed.Pay(price); break;
            case MarketTypeE.Rank: Rules.Economy.Put(deed.Me, Score, -price); break;
            case MarketTypeE.XianYu:
                Rules.Economy.GiveJade(deed.Call, -(int)price);
                Rules.Economy.SpentJade(deed.Me, (int)price);
                break;
        }
    }

    /// <summary>Does somebody deal for this money where he lives, this seller or any?</summary>
    bool IsOpen(Character who, MarketTypeE money, string? seller = null) => money == MarketTypeE.Rank ? IsAbove(who)
        : MarketPrices.Counters.Any(counter => counter.Market == money && (seller ?? counter.Seller) == counter.Seller && IsOffered(who, counter.Answer));

    /// <summary>What a seller always has. Some of it only a few times a day for each customer.</summary>
    explainsData? Usual(Character who, WS_FreeBuyGoods4GameC ask)
    {
        // Points are spent with one fixed seller, whatever tagN says. For other money tagN names
        // the seller, and IsOpen makes sure that this very one deals here.
        string seller = ask.m_oType == MarketTypeE.Rank ? "积分商城" : ask.tagN;
        if (!IsOpen(who, ask.m_oType, seller)) return null;
        // The clone keeps one customer's remaining stock out of the shared description.
        var offer = ManageExplains.GI().getExplainBySellerName(seller)?.Find(goods => goods.name == ask.name)?.Clone();
        if (offer?.r_num is [var stock, ..]) offer.r_num = [Left(who, offer.name, stock)];
        return offer;
    }

    /// <summary>
    /// Counted by name alone, so goods found both with a usual seller and in a changing shop share
    /// one daily count. If the count exceeds the stock, the result is 0.
    /// </summary>
    int Left(Character who, string goods, int stock) => Math.Max(0, stock - Rules.Limits.Today(who, DoneToday.Bought(goods)));

    /// <summary>A changing shop has the same goods all day, and each customer finds others.</summary>
    OrderedDictionary<string, explainsData> Shelf(Character who, string type)
    {
        if (type is not ("" or Jade) || !IsOffered(who, type == "" ? "fs_买碎片" : "fs_灵玉商城")) return []; // a third shop would be another draw
        // The seed is made of day, character and shop, so Deal finds the same shelf that was shown
        // before. The length of type, 0 or 2, gives the two shops different draws.
        var luck = ThreadRandoms.New(ThreadRandoms.SeedOf(Rules.Clock.Today, who.Id, type.Length));
        var shelf = new OrderedDictionary<string, explainsData>();
        // Each entry takes one draw, in table order, so adding or moving an entry changes what
        // later ones draw. A chance of 30 succeeds on 0 to 29.
        foreach (var (name, goods) in Rules.Words.货架[type == "" ? "三界商人-碎片" : "三界商人-限量"])
            if (luck.Next(100) < goods.chance)
            {
                // Goods without a description get a bare one with name and type. Prices come from
                // the shelf table, and everything here stacks.
                var offer = (ManageExplains.GI().getExplainByName(name) ?? new() { name = name, type = goods.type }).Clone();
                (offer.buyLS, offer.buyXY, offer.isDieJia) = (goods.buyLS, goods.buyXY, true);
                // Festive goods keep their place on other days with a stock of 0, which Deal
                // answers as sold out.
                offer.r_num = [goods.isFestive && !Rules.Clock.IsFestive ? 0 : Left(who, name, goods.r_num[0])];
                shelf[name] = offer;
            }
        return shelf;
    }

    // The bag.

    WS_FreeUseGoodsRC Use(Deed deed, WS_FreeUseGoodsC ask)
    {
        var reply = new WS_FreeUseGoodsRC { n = ask.n, num = ask.num, tag = ask.tag, _type = ask._type };
        // The key must be in the bag, resolve to an item, and be held in at least the number asked
        // for, from 1 to 99. The branches below rely on this.
        if (deed.Person.m_dicGoodsNum.GetValueOrDefault(ask.n) is not { } goods
            || goods.toED(ask.n) is not { } item
            || ask.num is < 1 or > MostAtOnce
            || goods.num < ask.num)
            throw new Refused(Refusal.NotOwned);
        if (ask._type is SWBPOneClickType.装备 or SWBPOneClickType.卸下 or SWBPOneClickType.学习) deed.Rearm();
        if (ask._type == SWBPOneClickType.使用 && item.name == Rename)
        {
            deed.Hand(ask.n, 1);
            // Read before the renaming, since the news names both the old and the new name.
            string known = deed.Me.Name;
            Rules.Homes.Rename(deed.Me, ask.tag);
            Rules.Friends.Tell(deed.Call, deed.Me, Rules.Words.News("好友改名", known, ask.tag));
            reply.isTold = true;
        }
        else if (ask._type == SWBPOneClickType.使用 && item.name.Contains(BlankBook))
        {
            Read(deed, item.name, ask.tag, ask.num);
            reply.isTold = true;
        }
        else if (ask._type is SWBPOneClickType.学习 or SWBPOneClickType.参悟 && ask.tag.Length > 0 && ask.tag != deed.Me.Name)
        {
            // Reached only when tag names somebody other than the player; studying or pondering
            // for himself goes to the last branch. Studying gives the companion one copy, whatever
            // num says.
            var companion = deed.Companion(ask.tag);
            if (ask._type == SWBPOneClickType.参悟) Ponder(deed, companion, item, ask.n);
            else Give(deed, companion, ask.n, 1);
            reply.isTold = true;
        }
        else
        {
            if (ask._type == SWBPOneClickType.装备 && item.IsBeyond(deed.Person)) throw Rules.Words.No("境界不足");
            // Each portion counts as a meal, so eating 3 at once uses up 3 of the day's MostMeals.
            if (ask._type == SWBPOneClickType.使用 && item.type == "食物") deed.Count(DoneToday.Meals, DoneToday.MostMeals, "吃够了", ask.num);
            Refused.If(item.Do(ask._type, new(deed.Person, goods, ask.n, ask.num) { Family = deed.Save.m_dicPD_SD.Values }));
            deed.IsQuiet = true;
        }
        return reply;
    }

    /// <summary>A companion thinks about an art, and has a point more to spend.</summary>
    void Ponder(Deed deed, PD_SD companion, explainsData art, string key)
    {
        if (!art.IsOfArt) throw new Refused("这件东西不能这么用。");
        if (IsLent(deed, key)) throw new Refused(OnlyLent);
        Refused.If(art.WhyNoPoint(companion.toPD(deed.Person), deed.Person.getGoodNum(key), companion.They));
        // Taken only after the checks above. Pieces cost PiecesToPonder, a whole art costs 1, and
        // either gives one point.
        deed.Hand(key, art.type == Pieces ? explainsData.PiecesToPonder : 1);
        companion.m_oJD.m_uPJ_Num++;
    }

    /// <summary>A book without words becomes books with some, of one of the elements that the reader thought of.</summary>
    void Read(Deed deed, string book, string choice, int count)
    {
        var choices = WordlessBook.ElementsOf(book, deed.Person);
        // The choice is an index into the elements this book offers this reader, so 3 choices
        // allow 0 to 2.
        if (!int.TryParse(choice, out int at) || at < 0 || at >= choices.Count) throw Rules.Words.No("找不到人");
        var arts = WordlessBook.ArtsIn(book, choices[at], deed.Person);
        if (arts.Count == 0) throw Rules.Words.No("不在时辰");
        deed.Hand(book, count);
        // Every book is drawn separately, so several may turn into the same art.
        for (int i = 0; i < count; i++) deed.Person.addGoods4Bag(arts[Manage.Next(0, arts.Count)].m_sName, 1);
    }

    WS_NormalRC Join(Deed deed, WS_FreeHeChengC ask)
    {
        if (deed.Person.m_dicGoodsNum.GetValueOrDefault(ask.n)?.toED(ask.n) is not { } item || ask.num is < 1 or > MostAtOnce)
            throw new Refused(Refusal.NotOwned);
        // Yields the product, how many come from each unit asked for, and how many goods each unit
        // costs. Joining 3 stones takes 6 and gives 3 of the next; splitting 3 takes 3 and gives
        // 4, as 4.5 is rounded down. A stone with no neighbour on that side yields null.
        var (made, perPiece, price) = (item.type, ask.isHC) switch
        {
            (Elements, true) => (item.StoneBeside(+1)?.name, 1.0, StonesForOne),
            (Elements, false) => (item.StoneBeside(-1)?.name, HalfOfStone, 1),
            (Talent, false) => (item.name + Essence, explainsData.EssencesOfTalent, 1),
            (_, false) when item.IsBook => (item.name + Pieces, PiecesOfArt, 1),
            _ => (null, 0, 0),
        };
        // A product must also have a description, or a name put together above could bring unknown
        // goods into the bag. Nothing has been taken yet.
        if (made == null || ManageExplains.GI().getExplainByName(made) == null) throw new Refused("这件东西不能这么用。");
        deed.Hand(ask.n, ask.num * price);
        deed.Person.addGoods4Bag(made, Math.Floor(ask.num * perPiece));
        return new();
    }

    WS_NormalRC Recycle(Deed deed, WS_FreeHuiShouC ask)
    {
        if (!recycled.TryGetValue(ask.n, out string? answer) || !IsOffered(deed.Me, answer)) throw new Refused(Refusal.NotOwned);
        // The request's amount plays no part: everything held under this name goes at once, paid
        // at its Recycled value apiece.
        double held = deed.Person.getGoodNum(ask.n);
        deed.Hand(ask.n, held);
        deed.Gain(held * ManageExplains.GI().getExplainByName(ask.n)!.Recycled);
        return new();
    }
}

/// <summary>Something on the shelf of a changing shop.</summary>
sealed class ShelfGoods
{
    /// <summary>
    /// Used only when ManageExplains has no description under this name.
    /// </summary>
    public string type = "";
    /// <summary>
    /// This price and the next replace those of the description, so the same goods may cost
    /// something else at a usual seller.
    /// </summary>
    public double buyLS;
    public int buyXY;
    /// <summary>How many a customer may have in a day.</summary>
    public List<int> r_num = [];
    /// <summary>That it lies there today, in percent.</summary>
    public int chance;
    /// <summary>On a working day its place is empty.</summary>
    public bool isFestive;
}

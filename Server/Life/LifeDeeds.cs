/*
 * Answers what people do in the realm above: empty the basket from their children, search, buy
 * permits or give alms, ponder, ask their age, have their elements appraised and reset points. The
 * constructor ties messages to handlers, and WhyNot turns away those who are elsewhere, except for
 * the permit message, where BuyPermit checks the place itself. Rules.Limits holds the counts for a
 * day and for life that many handlers read before they give anything. The permit's price is worked
 * out once a day and kept in a field.
 */
namespace Varnok.Server;

/// <summary>What one does at the places above.</summary>
sealed class LifeDeeds : LifeRoom
{
    const string Permit = "决斗许可", Alms = "施舍", Luck = "奇缘石", EmptyHand = "地缝空手", Insight = "悟到";
    const int DearestPermit = 50;

    public LifeDeeds(Rules rules, Answers answers) : base(rules, answers)
    {
        // An empty basket is told as an empty dictionary, not as zero stones.
        On(DeedMessages.Basket, deed => new() { m_oDic = InBasket(deed) is > 0 and var stones ? new() { [Stones] = stones } : [] });
        On(DeedMessages.TakeBasket, TakeBasket);
        On(DeedMessages.SearchesLeft, deed => new() { t = DoneToday.MostSearches - Rules.Limits.Today(deed.Me, DoneToday.Search) });
        On(DeedMessages.Search, Search);
        On(DeedMessages.Permit, BuyPermit);
        On(DeedMessages.Ponder, Ponder);
        On(DeedMessages.Age, Age);
        Quietly(DeedMessages.Appraise, Appraise);
        Quietly(DeedMessages.ResetPoints, ResetPoints);
    }

    /// <summary>A beggar sits in the other realm as well.</summary>
    protected override string? WhyNot(Character me, Request question) => IsAbove(me) || question == DeedMessages.Permit ? null : OnlyAbove;

    /// <summary>Crumbs too small to be told wait until there are more of them.</summary>
    double InBasket(Deed deed) => Math.Floor(Math.Round(Rules.Economy.Waiting(deed.Me, LifeEconomy.Children) * 10, 3)) / 10;

    WS_NormalRC TakeBasket(Deed deed, WS_FreeFS_NaQuSonLS_C _)
    {
        // InBasket cuts to tenths: 1.26 waiting gives 1.2. It rounds to three places before the
        // cut, so that a sum stored a hair below 0.3 still counts as 0.3.
        double stones = InBasket(deed);
        if (stones <= 0) throw new Refused("异界子嗣没有可以拿取的灵石。");
        // Just what was told is taken off, so the 0.06 left of 1.26 goes on waiting.
        Rules.Economy.Put(deed.Me, LifeEconomy.Children, -stones);
        deed.Gain(stones);
        return new();
    }

    WS_NormalRC Search(Deed deed, WS_FreeFS_NaQuSonLS_C _)
    {
        if (Rules.Limits.Today(deed.Me, DoneToday.Search) >= DoneToday.MostSearches) throw new Refused("今天已经探寻过三次。");
        Rules.Limits.Use(deed.Me, DoneToday.Search);
        // The day's count doesn't serve for life, so the first search leaves a lasting mark as
        // well; later ones leave it as it is.
        if (Rules.Limits.Ever(deed.Me, DoneToday.Search) == 0) Rules.Limits.UseUp(deed.Me, DoneToday.Search);
        const int hit = 85, hitOrMiss = 100;
        // Of 100 lots, 60 bring 1 to 6 stones, 20 bring 10 to 20, 5 a luck stone and 15 nothing.
        // After an empty hand the draw ends below 85, so the last case can't come up and the
        // others grow likelier.
        switch (Manage.Next(0, Rules.Limits.Today(deed.Me, EmptyHand) > 0 ? hit : hitOrMiss)) // nobody pulls out an empty hand twice a day
        {
            case < 60: deed.Gain(Manage.Next(1, 7)); break;
            case < 80: deed.Gain(Manage.Next(10, 21)); break;
            case < hit: deed.Person.addGoods4Bag(Luck, 1); break;
            default:
                Rules.Limits.Use(deed.Me, EmptyHand);
                deed.SayAloud(Rules.Words.InTurn("地缝空着", Rules.Limits.Today(deed.Me, DoneToday.Search)));
                break;
        }
        return new();
    }

    /// <summary>Today's price, and of which day it is: to count what everybody has done takes a while.</summary>
    (int Day, int Stones) permit;

    /// <summary>Whoever fought much yesterday makes today's permits dear.</summary>
    int PriceOfPermit()
    {
        int today = Rules.Clock.Today;
        // The price holds for everybody until the day changes. Half of yesterday's count, rounded
        // down, is added to the cheapest price: 41 adds 20, and the sum stops at 50.
        if (permit.Day != today)
            permit = (today, Math.Min(
                DearestPermit, DeedMessages.CheapestPermit + Data.Number($"SELECT sum(n) FROM daily WHERE day = {today - 1} AND key = {DoneToday.Spar}") / 2));
        return permit.Stones;
    }

    WS_FreeFS_JueDouXuKeRC BuyPermit(Deed deed, WS_FreeFS_JueDouXuKeC ask)
    {
        // The permit and the alms share a message but belong to different places, so the place is
        // checked by what he asks for.
        string way = ask.isJD ? "fs_决斗许可" : "Free_小乞丐";
        if (!IsOffered(deed.Me, way)) throw new Refused(Elsewhere(deed.Me, way));
        int price = ask.isJD ? PriceOfPermit() : DeedMessages.Alms;
        // If the price is now above the one he names, nothing is paid and the new price goes back
        // as a question: 20 named and 25 due asks again, 25 named and 20 due takes 20. Naming 0
        // skips this comparison.
        bool isQuestion = ask.isCheck || ask.ls > 0 && price > ask.ls; // it was cheaper before midnight
        if (!isQuestion)
        {
            deed.Pay(price);
            if (ask.isJD) deed.Person.addGoods4Bag(Permit, 1);
            else
            {
                // Only the day's first alms move his side, though later ones cost the same. This
                // must be read before Use counts the present one.
                if (Rules.Limits.Today(deed.Me, Alms) == 0) deed.Person.TakeSide(1);
                Rules.Limits.Use(deed.Me, Alms);
            }
        }
        return new() { ls = price, isCheck = isQuestion, isJD = ask.isJD };
    }

    /// <summary>Twice of what a point teaches elsewhere, or a hundredth of the realm backwards, but never out of it.</summary>
    WS_NormalRC Ponder(Deed deed)
    {
        if (!XiuLianManage.CanStrive(deed.Person)) throw new Refused(deed.WhyFull(deed.Person)!); // he could only step back
        deed.Spend(1);
        deed.Count(DoneToday.Pondering, DoneToday.MostPonderings, "做够了");
        var person = deed.Person;
        var realm = XiuLianJingJie.GI().CultivationRealm(person);
        // In a realm from 1000 to 3000 a step is 20.
        double step = (realm.to - realm.from) / 100.0;
        // Count has already added this visit, so the equality holds on the day's last one. If no
        // insight came before it, lot 0 is forced, which is the first case.
        bool isDue = Rules.Limits.Today(deed.Me, DoneToday.Pondering) == DoneToday.MostPonderings && Rules.Limits.Today(deed.Me, Insight) == 0; // nobody stands there a whole day in vain
        switch (isDue ? 0 : Manage.Next(0, 100))
        {
            case < 60:
                // This mark is what isDue reads; without it the last visit would bring an insight
                // even after earlier ones.
                Rules.Limits.Use(deed.Me, Insight);
                deed.Strive(2, person, least: 2 * step);
                break;
            case < 85: deed.SayAloud(Rules.Words.InTurn("没悟到", Rules.Limits.Today(deed.Me, DoneToday.Pondering))); break;
            default:
                // He stays at least one point above the realm's start: with a start of 1000 and a
                // step of 20, 1011 falls by 10 to 1001. At 1000 the difference is negative, and
                // Max turns it into no loss.
                person.XiuZhenExp -= Math.Max(0, Math.Floor(Math.Min(step, person.XiuZhenExp - realm.from - 1)));
                deed.SayAloud("剑痕忽然动了一下，你胸口一闷，退了半步。");
                break;
        }
        return new();
    }

    WS_XK_GetDaoLingRC Age(Deed deed)
    {
        // The casts below keep fractions of a year and of a day, which integer division would
        // drop. Where no rank fits the days, idx is 0.
        int arrived = deed.Me.Arrived;
        return new()
        {
            birthT = arrived,
            year = (float)(Now - arrived) / Homes.Year,
            idx = TotalRank.GI().getD4Day((double)(Now - arrived) / Day)?.idx ?? 0
        };
    }

    WS_WH_JianDingRC Appraise(Deed deed, string _)
    {
        // A second request gets an empty reply instead of a refusal, and nothing is drawn again.
        if (Rules.Limits.Ever(deed.Me, DoneToday.Appraised) > 0) return new();
        Rules.Limits.UseUp(deed.Me, DoneToday.Appraised);
        var person = deed.Person;
        var reply = new WS_WH_JianDingRC();
        var (least, most) = WS_WH_JianDingRC.Range(person.XiuZhenZhiZi);
        foreach (string element in FiveElements.Names)
        {
            // The upper bound of Next is left out of the draw, hence most + 1. Someone who has 70
            // and draws 55 keeps 70.
            int gift = Math.Max(person.GetWH_ZZ(element), Manage.Next(least, most + 1)); // what an insight has brought stays
            person.SetWH_ZZ(element, reply.m_oDicZZ[element] = gift);
        }
        // The average loses its fraction: 68.2 is told as 68.
        reply.avg_num = (int)reply.m_oDicZZ.Values.Average();
        deed.TellEnding("鉴定五行", Rules.Words.News("鉴定五行",
            string.Join("，", reply.m_oDicZZ.Select(gift => $"{gift.Key}{gift.Value}")), reply.m_oDicZZ.MaxBy(gift => gift.Value).Key));
        return reply;
    }

    WS_NormalRC ResetPoints(Deed deed, string _)
    {
        // The companions' points are reset together with his own, under one use.
        List<JD_Data> all = [deed.Person.m_oJD, .. deed.Save.m_dicPD_SD.Values.Select(companion => companion.m_oJD)];
        // This comes before CountForLife, so that asking with nothing to reset doesn't cost him
        // his one chance.
        if (all.TrueForAll(one => one.m_oDicJD.Count == 0)) throw new Refused("点数一个也没动过，洗不出什么。");
        deed.CountForLife(DoneToday.PointsReset, "已选过");
        foreach (var one in all) one.m_oDicJD.Clear();
        return new();
    }
}

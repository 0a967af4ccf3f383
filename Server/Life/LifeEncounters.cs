using System.Globalization;

namespace Varnok.Server;

/// <summary>Chance encounters: five run at a time, each for its hours, and then bring what they promised.</summary>
sealed class LifeEncounters : LifeRoom
{
    const int Slots = QiYu_Win.Slots, Offered = 6, OffersLast = 4 * 60 * 60, Hour = 60 * 60, Usual = 2 * Hour, OfGift = 12 * Hour,
        MeetsIn = 50;
    public const string Luck = "奇缘石";
    /// <summary>Encounters since he last met somebody: each makes the next meeting likelier.</summary>
    public const string WalkedAlone = "独行";
    const string Ready = "奇缘熟了", AllReady = "奇缘都熟了", Everyday = "日常", Lived = "奇缘 ";

    public LifeEncounters(Rules rules, Answers answers) : base(rules, answers)
    {
        On(EncounterMessages.List, List);
        On(EncounterMessages.Take, Take);
        On(EncounterMessages.Offers, Offers);
        On(EncounterMessages.Choose, Choose);
    }

    protected override string? WhyNot(Character me, Request question) => !IsAbove(me) ? OnlyAbove : IsAtHome(me) ? null : OnlyAtHome;

    sealed record Slot(int Number, QiYuDataOneD Encounter, int Due, bool IsPaid);

    /// <summary>
    /// How an encounter is written down. An insight has its number from the length of the table: it would be another one, or none, as soon
    /// as somebody adds a tale.
    /// </summary>
    static string Noted(QiYuDataOneD one) => IsInsight(one) ? one.name : one.id;

    static QiYuDataOneD? Find(string noted) =>
        QiYuData.GI().m_oData.data.GetValueOrDefault(noted) ?? QiYuData.GI().getList4Type(Everyday)!.Find(one => Noted(one) == noted);

    List<Slot> SlotsOf(Character who) =>
    [
        .. Data.All(
                $"SELECT slot, id, due, paid FROM encounter WHERE c = {who.Id} ORDER BY slot",
                row => (Slot: row.GetInt32(0), Id: row.GetString(1), Due: row.GetInt32(2), IsPaid: row.GetInt32(3) == 1))
            .Where(row => Find(row.Id) != null)
            .Select(row => new Slot(row.Slot, Find(row.Id)!, row.Due, row.IsPaid))
    ];

    static int Lasts(QiYuDataOneD encounter) => encounter.addType == QiYuDataOneD.Gift ? OfGift : Usual;

    WS_QY_ListRC List(Deed deed) => new()
    {
        sel_dic = SlotsOf(deed.Me).ToDictionary(slot => slot.Number.ToString(CultureInfo.InvariantCulture), slot => new WS_QY_ListRC_One
        {
            qy_id = slot.Encounter.id,
            name = slot.Encounter.name,
            need_t = Math.Max(0, slot.Due - Now),
            sum_t = Lasts(slot.Encounter),
        }),
        wh_fb_name = Lucky(deed.Me) ?? "-1",
    };

    /// <summary>One realm of the elements, among those for people like him, pays double today.</summary>
    public string? Lucky(Character who)
    {
        var realms = FuBenD_Ma.GI().getP_ListD(XiuLianJingJie.GI().CultivationRealm(who.Person).name[..2]);
        return realms?[Rules.Clock.Today % realms.Count].id;
    }

    /// <summary>How much more there is to gain where he is today.</summary>
    public int Fortune(Character who) => Lucky(who) == who.Place.ToString(CultureInfo.InvariantCulture) ? DungeonMessages.LuckyDay : 1;

    /// <summary>Tells somebody, once, which are ready.</summary>
    public void Remind(Call call, Character who)
    {
        var ready = Data.All($"SELECT slot FROM encounter WHERE c = {who.Id} AND due <= {Now} AND told = 0", row => row.GetInt32(0));
        if (ready.Count == 0) return;
        Data.Change($"UPDATE encounter SET told = 1 WHERE c = {who.Id} AND due <= {Now}");
        Rules.Limits.Renew(who.Id);
        call.Tell(call.Account, TextMessages.Said, new() { text = ready is [var slot] ? Rules.Words.News(Ready, Numerals.Of(slot + 1)) : Rules.Words.News(AllReady, Numerals.Count(ready.Count)) });
    }

    WS_QY_GetOneRC Take(Deed deed, WS_QY_GetOneC ask)
    {
        if (SlotsOf(deed.Me).Find(slot => slot.Number == ask.idx) is not { } one) throw Rules.Words.No("不在时辰");
        int due = one.Due;
        if (due > Now) // while he was asked about the stone it may have become ready
        {
            if (!ask.isJiaSu) throw Rules.Words.No("不在时辰");
            PayLuck(deed, 1);
            Data.Change($"UPDATE encounter SET due = {due -= Hour} WHERE c = {deed.Me.Id} AND slot = {ask.idx}");
        }
        if (due <= Now) Finish(deed, one);
        return new() { idx = ask.idx };
    }

    static void PayLuck(Deed deed, int stones)
    {
        if (deed.Person.getGoodNum(Luck) < stones) throw new Refused(QiYu_Win.TooLittleLuck);
        deed.Hand(Luck, stones);
    }

    List<(string What, int Number)> GainsOf(Slot slot) =>
        slot.IsPaid && Rules.Words.奇遇加码.GetValueOrDefault(slot.Encounter.id) is { } more
            ? [.. more.加码所得.Select(gain => (gain.Key, gain.Value))]
            : [.. slot.Encounter.Gains];

    /// <summary>
    /// So many have come to their end and can be had; and he may draw, and none is under way. What somebody has no room for waits for his
    /// next thunder, and counts for neither.
    /// </summary>
    public (int Ripe, bool IsFree) LotsOf(Character who)
    {
        var slots = SlotsOf(who);
        var open = slots.FindAll(slot => slot.Due > Now || !XiuLianJingJie.GI().MustWait(who.Person, GainsOf(slot)));
        return (open.Count(slot => slot.Due <= Now), open.Count == 0 && slots.Count < Slots);
    }

    void Finish(Deed deed, Slot slot)
    {
        Data.Change($"DELETE FROM encounter WHERE c = {deed.Me.Id} AND slot = {slot.Number}");
        var (one, more) = (slot.Encounter, Rules.Words.奇遇加码.GetValueOrDefault(slot.Encounter.id));
        bool isPaid = slot.IsPaid && more != null;
        var gains = GainsOf(slot);
        var realms = XiuLianJingJie.GI();
        if (realms.MustWait(deed.Person, gains))
        {
            Rules.Limits.Renew(deed.Me.Id); // he has grown since he heard that it was ripe
            throw new Refused(gains.Max(gain => realms.RoomFor(gain.What, deed.Person)) is >= 1 and var room
                ? $"你眼下只装得下{room:0}点，余下的就洒了。这份替你留着，先练满，挨过雷再来拿。"
                : "你眼下装不下，这份替你留着。挨过雷再来拿。");
        }
        var vain = gains.FindAll(gain => realms.RoomFor(gain.What, deed.Person) <= 0);
        foreach (var (what, number) in gains) Gains.Give(deed, what, number);
        if ((isPaid ? more!.加码后 : more?.选择后 ?? Rules.Words.悟道.GetValueOrDefault(one.AddKey?.FirstOrDefault() ?? "")) is { } tale)
        {
            // experience that he had room for, and goods, have a line of their own
            var brought = gains.Where(gain => vain.Contains(gain)
                || !gain.What.EndsWith("经验", StringComparison.Ordinal) && ManageExplains.GI().getExplainByName(gain.What) == null);
            deed.TellEnding(one.name, $"{tale}\n{Told(deed.Person, brought)}".TrimEnd());
        }
        Rules.Limits.UseUp(deed.Me, WalkedAlone);
        int alone = Rules.Limits.Ever(deed.Me, WalkedAlone);
        if (Manage.Next(0, MeetsIn) < alone && Rules.Family.Meet(deed)) Rules.Limits.UseUp(deed.Me, WalkedAlone, -alone);
    }

    static string Told(M_PData person, IEnumerable<(string What, int Number)> gains) =>
        string.Join("，", gains.Select(gain => string.Create(CultureInfo.InvariantCulture, $"{Called(gain.What)}+{gain.Number}{UseOf(gain.What, person)}")));

    /// <summary>An element's gift shows only when the element is raised, and who is full has no room for experience before the thunder.</summary>
    static string UseOf(string what, M_PData person) => WuXingData.GI().getWH_List().Contains(what) ? $"，往后升{what}少用些五行经验"
        : what is not ("修真经验" or "炼体经验") || XiuLianManage.Room(what[..2], person) > 0 ? ""
        : XiuLianJingJie.GI().IsLast(person) ? "，可你早就满了，再挨雷也装不下" : "，可你眼下装不下，得先挨过雷";

    static string Called(string what) =>
        what is "修真" or "炼体" or "炼丹" or "炼器" ? what + "天赋" : WuXingData.GI().getWH_List().Contains(what) ? what + "之天赋" : what;

    WS_QY_GetChooseListRC Offers(Deed deed, WS_QY_GetChooseListC ask)
    {
        var (tales, until) = OffersOf(deed.Me);
        if (ask.isFlush && until > Now) PayLuck(deed, QiYu_Win.PriceOfOthers); // others may have come by themselves meanwhile
        if (ask.isFlush || until <= Now)
        {
            (tales, until) = (Draw(deed.Me, ask.isFlush ? tales : []), Now + OffersLast);
            Keep(deed.Me, tales, until);
        }
        var reply = new WS_QY_GetChooseListRC { NextFlushT = until - Now };
        foreach (var one in tales) reply.dic.Add(one.id, new() { qy_id = one.id, name = one.name, sum_t = Lasts(one) });
        return reply;
    }

    (List<QiYuDataOneD> Tales, int Until) OffersOf(Character who) =>
        Data.All(
            $"SELECT ids, until FROM choice WHERE c = {who.Id}",
            row => (row.GetString(0).Split(' ').Select(Find).OfType<QiYuDataOneD>().ToList(), row.GetInt32(1))) is [var known]
            ? known
            : ([], 0);

    void Keep(Character who, List<QiYuDataOneD> tales, int until) =>
        Data.Change($"INSERT OR REPLACE INTO choice (c, ids, until) VALUES ({who.Id}, {string.Join(' ', tales.Select(Noted))}, {until})");

    static bool IsInsight(QiYuDataOneD one) => one.addType == QiYuDataOneD.Gift;

    /// <summary>Nobody has an insight that can't make him better.</summary>
    static bool IsFor(Character who, QiYuDataOneD one) => !IsInsight(one) || Gains.GiftFor(one.AddKey![0], who.Person) < Gains.MostGift;

    /// <summary>
    /// Each by its weight, none twice, and one insight at most. No tale comes again before all others have come, unless he pays not to
    /// see those.
    /// </summary>
    List<QiYuDataOneD> Draw(Character who, List<QiYuDataOneD> unwanted)
    {
        List<QiYuDataOneD> drawn = [];
        var rounds = new Queue<IGrouping<(bool, int), QiYuDataOneD>>(
            QiYuData.GI().getList4Type(Everyday)!.Where(one => IsFor(who, one))
                .GroupBy(one => (unwanted.Contains(one), Rules.Limits.Ever(who, Lived + Noted(one)))).OrderBy(round => round.Key));
        List<QiYuDataOneD> left = [];
        while (drawn.Count < Offered)
        {
            if (drawn.Exists(IsInsight)) left.RemoveAll(IsInsight);
            if (left.Count == 0)
            {
                if (!rounds.TryDequeue(out var round)) break;
                left = [.. round];
                continue;
            }
            int lot = Manage.Next(0, left.Sum(one => one.weight)), i = 0;
            while (lot >= left[i].weight) lot -= left[i++].weight;
            drawn.Add(left[i]);
            left.RemoveAt(i);
        }
        return drawn;
    }

    WS_QY_ChooseOneRC Choose(Deed deed, WS_QY_ChooseOneC ask)
    {
        var (tales, until) = OffersOf(deed.Me);
        if (tales.Find(tale => tale.id == ask.id) is not { } one) throw Rules.Words.No("找不到人");
        if (ask.idx is < 0 or >= Slots || SlotsOf(deed.Me).Exists(slot => slot.Number == ask.idx)) throw Rules.Words.No("人数已满");
        var more = Rules.Words.奇遇加码.GetValueOrDefault(ask.id);
        int price = more?.加码花费.GetValueOrDefault(Stones) ?? 0;
        if (ask.isPre && deed.Person.getLS_Num() is var purse && purse < price) throw new Refused($"这要{price}灵石，你有{(long)purse}。");
        if (ask.isPre) return new()
        {
            isPre = true,
            ok_s = more == null ? "不要钱，只要你半天工夫。去么？"
                : $"{more.加码问话}\n带回来的换成：{Told(deed.Person, more.加码所得.Select(gain => (gain.Key, gain.Value)))}",
        };
        bool isPaid = ask.isPay && more != null;
        if (isPaid)
            foreach (var (what, number) in more!.加码花费)
                if (what == Stones) deed.Pay(number);
                else deed.Hand(what, number);
        Rules.Limits.UseUp(deed.Me, Lived + Noted(one));
        tales.Remove(one);
        Keep(deed.Me, tales, until);
        Data.Change( // a tale that no table tells any more leaves its slot free
            $"INSERT OR REPLACE INTO encounter (c, slot, id, due, paid) VALUES ({deed.Me.Id}, {ask.idx}, {Noted(one)}, {Now + Lasts(one)}, {(isPaid ? 1 : 0)})");
        return new();
    }
}

/// <summary>What an encounter tells at its end, and what more it can be for a price.</summary>
sealed class MoreOfIt
{
    public string 选择后 = "", 加码问话 = "", 加码后 = "";
    public Dictionary<string, int> 加码花费 = [], 加码所得 = [];
}

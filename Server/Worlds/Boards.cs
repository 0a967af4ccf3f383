namespace Varnok.Server;

/// <summary>Who is strong, who is rich, and who has made the most this week.</summary>
sealed class Boards : LifeRoom
{
    const int Page = 10, WeeksKept = 5, Unplaced = 1000;

    /// <summary>Who is rich in a world, and which sects its people have.</summary>
    readonly LongLists<int, Rich> riches;
    readonly LongLists<int, WS_Free_GetZM_RankOne> sects;

    public Boards(Rules rules, Answers answers) : base(rules, answers)
    {
        (riches, sects) = (new(rules.Clock), new(rules.Clock));
        On(BoardMessages.Power, Power);
        On(BoardMessages.Stones, Riches);
        On(BoardMessages.Sects, Sects);
        On(BoardMessages.Work, Work);
    }

    /// <summary>Nobody has a sect in the other realm.</summary>
    protected override string? WhyNot(Character me, Request question) => question == BoardMessages.Sects && !IsAbove(me) ? OnlyAbove : null;

    static int First(int page) => (page - 1) * Page;

    /// <summary>Of two equals the older one stands higher.</summary>
    public int PlaceByPower(Character who)
    {
        Rules.Natives.Of(who.World); // nobody is the first only because nobody has asked yet
        return 1 + Data.Number(
            $"SELECT count(*) FROM character WHERE world = {who.World} AND (power > {who.Power} OR (power = {who.Power} AND id < {who.Id}))");
    }

    WS_FreeRK_FT_ListRC Power(Deed deed, WS_FreeRK_FT_ListC ask)
    {
        var (me, page) = (deed.Me, Math.Max(1, ask.page));
        Rules.Natives.Of(me.World);
        int place = First(page);
        return new()
        {
            page = page,
            rank = ask.needMy ? PlaceByPower(me) : 0,
            list = Rows(page, Data.All(
                $"SELECT account, name, body, exp, power, id FROM character WHERE world = {me.World} ORDER BY power DESC, id LIMIT {Page} OFFSET {First(page)}",
                row =>
                {
                    var (body, exp) = Reached(row.GetInt32(5), row.GetDouble(2), row.GetDouble(3));
                    return (Who: row.GetInt32(5), One: new WS_FreeRK_FT_OneC { rank = ++place, id = row.GetInt32(0), n = row.GetString(1), b = body, x = exp, ft = row.GetInt32(4) });
                }).ConvertAll(found =>
                {
                    found.One.jj = Rules.Characters.Find(found.Who)!.Person.m_uJJ_Idx;
                    return found.One;
                })),
        };
    }

    /// <summary>How far somebody is: whoever is here practises while one reads, and has heard already where it has brought him.</summary>
    public (int Body, int Cultivation) Reached(int id, double body, double cultivation)
    {
        if (Rules.Characters.Here(id) is not { } who) return ((int)body, (int)cultivation);
        var seen = Homes.AsOf(who, Now);
        return ((int)seen.BodyExp, (int)seen.XiuZhenExp);
    }

    /// <summary>What lies in a running bid is still one's own.</summary>
    sealed record Rich(int Id, int Account, string Name, int Power, int Stones);

    /// <summary>The others are read once a minute. Whoever looks knows his own purse, and stands where it puts him.</summary>
    WS_Free_GetLS_RankRC Riches(Deed deed, WS_FreeRK_FT_ListC ask)
    {
        var (me, page) = (deed.Me, Math.Max(1, ask.page));
        double bids = Data.All($"SELECT total(max) FROM lot WHERE top = {me.Id} AND ended IS NULL", row => row.GetDouble(0))[0];
        var mine = new Rich(me.Id, me.Account, me.Name, me.Power, (int)(me.Person.getLS_Num() + bids));
        List<Rich> all = [.. riches.Of(deed.Call, me.World, () => RichesOf(me.World)).Where(one => one.Id != me.Id)];
        int above = all.Count(one => one.Stones > mine.Stones || (one.Stones == mine.Stones && one.Id < me.Id)), place = First(page);
        all.Insert(above, mine);
        var reply = new WS_Free_GetLS_RankRC
        {
            page = page,
            listMsg = Rows(page, [.. all.Skip(place).Take(Page).Select(one =>
                new LS_RankMsg { rank = ++place, id = one.Account, nick = one.Name, ft = one.Power, sumLS = one.Stones })]),
        };
        if (ask.needMy) (reply.rank, reply.sumLS) = (above + 1, mine.Stones);
        return reply;
    }

    List<Rich> RichesOf(int world)
    {
        Rules.Natives.Of(world);
        return Data.All($"""
            SELECT id, account, name, power, stones + (SELECT total(max) FROM lot WHERE top = character.id AND ended IS NULL) AS owned
            FROM character WHERE world = {world} ORDER BY owned DESC, id
            """, row => new Rich(row.GetInt32(0), row.GetInt32(1), row.GetString(2), row.GetInt32(3), (int)row.GetDouble(4)));
    }

    /// <summary>The sects in which somebody of this home is: whoever looks one up finds its people on the other boards.</summary>
    WS_Free_GetZM_RankRC Sects(Deed deed, WS_FreeRK_FT_ListC ask)
    {
        int page = Math.Max(1, ask.page), world = deed.Me.World;
        return new()
        {
            page = page,
            list_rc = Rows(page, [.. sects.Of(deed.Call, world, () => SectsOf(world)).Skip(First(page)).Take(Page)])
        };
    }

    /// <summary>A sect has other people, or has learned something: whoever was told of it finds it so.</summary>
    public void HearOfSects() => sects.Forget();

    List<WS_Free_GetZM_RankOne> SectsOf(int world)
    {
        Rules.Natives.Of(world);
        return Data.All($"""
            SELECT sect.id, sect.name, min(total(power), {int.MaxValue}) AS strength, (SELECT count(*) FROM sect_skill WHERE sect = sect.id), count(*)
            FROM sect JOIN sect_member ON sect_member.sect = sect.id JOIN character ON character.id = sect_member.c
            GROUP BY sect.id HAVING max(world = {world}) ORDER BY strength DESC, sect.id
            """, row => new WS_Free_GetZM_RankOne
        {
            id = row.GetInt32(0),
            name = row.GetString(1),
            ft = (int)row.GetDouble(2),
            skill_num = row.GetInt32(3),
            num = row.GetInt32(4)
        });
    }

    // The week's work.

    /// <summary>Somebody has made something: it counts on the week's board of that craft. The first time in a week he hears that there is one.</summary>
    public void AddWork(Deed deed, string craft, int points)
    {
        bool isFirst = PlaceOf(deed.Me, Rules.Clock.Week, craft).Score == 0;
        AddWork(deed.Me, craft, points);
        if (isFirst) Rules.Chat.Inform(deed.Call, deed.Me, Rules.Words.News("上榜", craft, PlaceOf(deed.Me, Rules.Clock.Week, craft).Place));
    }

    public void AddWork(Character who, string craft, int points) => Data.Change($"""
        INSERT INTO work (week, c, type, score, t) VALUES ({Rules.Clock.Week}, {who.Id}, {craft}, {points}, {Now})
        ON CONFLICT DO UPDATE SET score = score + {points}, t = {Now}
        """);

    /// <summary>Of two who have made the same, whoever was done first stands higher.</summary>
    (int Score, int Place) PlaceOf(Character who, int week, string craft)
    {
        var (score, t) = Data.All($"SELECT score, t FROM work WHERE week = {week} AND c = {who.Id} AND type = {craft}", Pair)
            .FirstOrDefault();
        return (score, score == 0 ? Unplaced : 1 + Data.Number($"""
            SELECT count(*) FROM work JOIN character ON character.id = c WHERE world = {who.World} AND week = {week} AND type = {craft}
            AND (score > {score} OR (score = {score} AND (t < {t} OR (t = {t} AND c < {who.Id}))))
            """));

        static (int, int) Pair(Statement row) => (row.GetInt32(0), row.GetInt32(1));
    }

    WS_DR_GetListRC Work(Deed deed, WS_DR_GetListC ask)
    {
        int page = Math.Max(1, ask.page);
        var (score, place) = ask.needMy ? PlaceOf(deed.Me, Rules.Clock.Week, ask.type) : default;
        return new()
        {
            page = page,
            needMy = ask.needMy,
            score = score,
            rank = place,
            list = Rows(page, Data.All($"""
                SELECT name, score, account FROM work JOIN character ON character.id = c
                WHERE world = {deed.Me.World} AND week = {Rules.Clock.Week} AND type = {ask.type}
                ORDER BY score DESC, t, c LIMIT {Page} OFFSET {First(page)}
                """, row => new WS_DR_GetListRC_One { n = row.GetString(0), score = row.GetInt32(1), id = row.GetInt32(2) })),
        };
    }

    /// <summary>Pays what somebody has earned on the boards of weeks that are over.</summary>
    public void Reward(Call call, Character who)
    {
        int week = Rules.Clock.Week, stones = 0, points = 0;
        var owed = Data.All(
            $"SELECT week, type FROM work WHERE c = {who.Id} AND paid = 0 AND week < {week} ORDER BY week",
            row => (Week: row.GetInt32(0), Craft: row.GetString(1)));
        if (owed.Count == 0) return;
        bool isLate = owed.Exists(work => work.Week < week - 1);
        string When(int then) => !isLate ? "" : then == week - 1 ? "上周" : $"{Numerals.Count(week - then)}周前";
        List<string> earned = [];
        foreach (var (then, craft) in owed)
        {
            int place = PlaceOf(who, then, craft).Place;
            if (DayRankOne.getLS(place) > 0) earned.Add($"{When(then)}{craft}第{place}");
            (stones, points) = (stones + DayRankOne.getLS(place), points + DayRankOne.getScore(place));
        }
        Data.Change($"UPDATE work SET paid = 1 WHERE c = {who.Id} AND week < {week}");
        Data.Change($"DELETE FROM work WHERE week < {week - WeeksKept}");
        if (stones == 0) return;
        call.Give(who, Stones, stones);
        bool isAbove = IsAbove(who);
        if (points > 0) Rules.Economy.Put(isAbove ? who : Rules.Characters.Find(Rules.Homes.ParentOf(who.Account)) ?? who, LifeGoods.Score, points); // the shop for them is above
        call.Tell(who.Account, TextMessages.Said, new()
        {
            text = Rules.Words.News(isLate ? "发奖-久别" : "发奖", string.Join("，", earned))
                + (points > 0 ? $"积分商城给你{(isAbove ? "" : "家里")}记了{points}分。" : ""),
        });
    }
}

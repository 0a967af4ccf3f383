/*
 * Answers what a player asks from his bedroom: chores with a waiting time, an idle journey that
 * pays by elapsed time, and dungeons played in the person of a younger self. The constructor ties
 * each request to its handler. The bedroom table holds one row per character, read by BaseOf and
 * written back by Keep; the journey table holds, per dungeon, what was cleared, wished for,
 * strengthened, claimed and learned. PlayRole puts a temporary save into the character's Role,
 * Practise and PassDay work on it, and EndRole stores its experience and clears it. Pass chains
 * both to move between linked dungeons.
 */
namespace Varnok.Server;

/// <summary>Chores, journeys of idle hours, and dungeons in which somebody is himself at an earlier time.</summary>
sealed class LifeBedroom : LifeRoom
{
    /// <summary>
    /// Me stands in a dungeon's parent field for the player himself, so it is compared with names
    /// of party members and must not be taken for one.
    /// </summary>
    const string Me = "主角", Jade = "灵玉", Inner = "内功", Heart = "心法";
    /// <summary>
    /// An idle journey earns one share per PayEvery seconds and stops earning after MostPays of
    /// them. HopeIn is the range of the roll for the wished item, which comes only on a zero.
    /// </summary>
    const int PayEvery = BedroomMessages.SecondsOfShare, MostPays = BedroomMessages.MostShares, HopeIn = 5;

    /// <summary>Whoever lives the day again on which he climbed the mountain is as old as he was.</summary>
    const int AgeThen = 7;

    public LifeBedroom(Rules rules, Answers answers) : base(rules, answers)
    {
        On(BedroomMessages.Base, deed => new() { baseC = BaseOf(deed.Me), nowT = Now, fb_ws_d = Journeys(deed.Me) });
        On(BedroomMessages.Chores, deed => new() { dicTask = Cooling(deed.Me) });
        On(BedroomMessages.DoChore, DoChore);
        On(BedroomMessages.Journey, Travel);
        On(BedroomMessages.Hope, Hope);
        On(BedroomMessages.Follow, Follow);
        On(DungeonMessages.Sweep, Sweep);
        On(BedroomMessages.Reward, Claim);
        On(BedroomMessages.Reset, Reset);
        On(BedroomMessages.Strengthen, Strengthen);
        On(BedroomMessages.Pass, Pass);
        Quietly(BedroomMessages.Practise, Practise);
        Quietly(BedroomMessages.PassDay, PassDay);
    }

    /// <summary>Somebody else's strength comes back every morning: what it finds elsewhere would never end.</summary>
    protected override bool IsForRoles(Request question) => question != DungeonMessages.Sweep;

    /// <summary>
    /// Turns an unknown id into a refusal, so callers can use the row without a null check.
    /// </summary>
    static FuBenOne_D Dungeon(string id) => FuBenD_Ma.GI().getD4ID(id) ?? throw new Refused("路牌上没有这个地方。");

    /// <summary>A chore is what he is at until he can do it again.</summary>
    WoShiBaseRC BaseOf(Character who) =>
        Data.First($"SELECT chore, who, fb, t FROM bedroom WHERE c = {who.Id}", row => new WoShiBaseRC
        {
            lastTask = Cooling(who).ContainsKey(row.GetString(0)) ? row.GetString(0) : "",
            jiyu_pd_n = GoesWith(who, row.GetString(1)) ? row.GetString(1) : "",
            auto_fb_id = row.GetString(2),
            fb_t = row.GetInt32(3)
        })
            ?? new();

    /// <summary>
    /// Replaces the whole row, so start from BaseOf and change only the field that is meant; a
    /// fresh object would wipe the running journey. BaseOf blanks a chore that has cooled down and
    /// a companion who has left the party, and those blanks are stored here too.
    /// </summary>
    void Keep(Character who, WoShiBaseRC room) =>
        Data.Change(
            $"INSERT OR REPLACE INTO bedroom (c, chore, who, fb, t) VALUES ({who.Id}, {room.lastTask}, {room.jiyu_pd_n}, {room.auto_fb_id}, {room.fb_t})");

    /// <summary>
    /// Keyed by the dungeon's number as text. A row can exist merely because a wish or a
    /// strengthening was stored, so isBegun also asks for a clearing or some experience.
    /// </summary>
    Dictionary<string, FB_WS_D> Journeys(Character who) =>
        Data.All(
            $"SELECT fb, cleared, target, rate, claimed, exp FROM journey WHERE c = {who.Id}",
            row => (Text(row.GetInt32(0)), new FB_WS_D
            {
                isEnd = row.GetInt32(1) == 1,
                target = row.GetString(2),
                ft_rate = row.GetInt32(3),
                isTaken = row.GetInt32(4) == 1,
                isBegun = row.GetInt32(1) == 1 || row.GetDouble(5) > 0,
            }))
            .ToDictionary();

    // Chores.

    Dictionary<string, GJ_TaskOne> Cooling(Character who) => Data
        .All($"SELECT id, t FROM chore WHERE c = {who.Id}", row => (Id: row.GetString(0), Pass: Now - row.GetInt32(1)))
        .Where(done => GuaJiTask.GI().getDByID(done.Id) is { } chore && done.Pass < chore.cd)
        .ToDictionary(done => done.Id, done => new GJ_TaskOne
        {
            ta_id = done.Id,
            name = GuaJiTask.GI().getDByID(done.Id)!.name,
            pass = done.Pass
        });

    /// <summary>
    /// All refusals come before the first write, so a refused chore neither starts its waiting time
    /// nor counts towards the day.
    /// </summary>
    WS_NormalRC DoChore(Deed deed, WS_TA_CompleteC ask)
    {
        var person = deed.Person;
        if (GuaJiTask.GI().getDByName(ask.n) is not { } chore) throw Rules.Words.No("找不到人");
        // The wait is over once the seconds passed reach cd: with a cd of 60, he is refused after
        // 59 and may work again after 60.
        if (Cooling(deed.Me).ContainsKey(chore.id)) throw new Refused("歇一歇，活计不会跑。");
        var seen = Homes.AsOf(deed.Me, Now); // his game shows what he has practised before he is paid for it
        // The stronger of his two disciplines decides, both for the lower and for the upper bound.
        // Exactly minExp and exactly maxExp are still accepted.
        double learned = Math.Max(seen.BodyExp, seen.XiuZhenExp);
        if (person.m_uJJ_Idx < chore.needIdx || learned < chore.minExp || chore.IsTooMuchFor(person)) throw Rules.Words.No("境界不足");
        if (learned > chore.maxExp) throw new Refused(chore.pass_t);
        Data.Change($"INSERT OR REPLACE INTO chore (c, id, t) VALUES ({deed.Me.Id}, {chore.id}, {Now})");
        var room = BaseOf(deed.Me);
        room.lastTask = chore.id;
        Keep(deed.Me, room);
        Rules.Limits.Use(deed.Me, DoneToday.Chore);
        // The two lists run in parallel, so addValue needs an entry for every key. Without addkey
        // the comparison with null is false and nothing is given.
        for (int i = 0; i < chore.addkey?.Count; i++) Gains.Give(deed, chore.addkey[i], chore.addValue![i]);
        return new();
    }

    // Journeys.

    WS_TA_AutoLiLianRC Travel(Deed deed, WS_TA_AutoLiLianC ask)
    {
        // Setting out puts the new place and the present time over the old ones. Shares of an
        // earlier journey that were not collected by Sweep are gone, even if he chooses the same
        // place again.
        var (row, room) = (Dungeon(ask.id), BaseOf(deed.Me));
        if (!row.isSetTarget) throw Rules.Words.No("不在时辰");
        if (!IsOpenTo(deed.Me, row)) throw Rules.Words.No("没同路", row.parent);
        (room.auto_fb_id, room.fb_t) = (ask.id, Now);
        Keep(deed.Me, room);
        Rules.Limits.Renew(deed.Me.Id); // the bag is empty again
        return new() { ws_d = room, nowT = Now };
    }

    /// <summary>Whose journey it is must be there: he himself, or somebody of his party.</summary>
    public static bool IsOpenTo(Character who, FuBenOne_D row) =>
        !row.isSetTarget && !row.isPD_FB() || row.parent == Me || GoesWith(who, row.parent);

    static bool GoesWith(Character who, string name) => who.Person.getAryDW().Exists(one => one.n == name);

    WS_TA_SetTargetRC Hope(Deed deed, WS_TA_SetTargetC ask)
    {
        var row = Dungeon(ask.id);
        // Only something on the dungeon's own reward list can be wished for, and never the stones.
        // A dungeon without a list refuses every wish.
        if (row.rewardS?.Contains(ask.gid_name) != true || ask.gid_name == Stones) throw Rules.Words.No("不在时辰");
        // The upsert touches the target alone; replacing the row would lose what he has cleared,
        // learned and claimed there.
        Data.Change(
            $"INSERT INTO journey (c, fb, target) VALUES ({deed.Me.Id}, {row.CPart}, {ask.gid_name}) ON CONFLICT DO UPDATE SET target = excluded.target");
        return new() { fb_ws_d = Journeys(deed.Me) };
    }

    /// <summary>
    /// Changes the companion only. The idle journey and its start time go back into the row as they
    /// were read.
    /// </summary>
    WS_TA_SetTargetRC Follow(Deed deed, WS_TA_ChangeJiYuPD_C ask)
    {
        if (ask.n != Me && !GoesWith(deed.Me, ask.n)) throw Rules.Words.No("没同路", ask.n);
        var room = BaseOf(deed.Me);
        room.jiyu_pd_n = ask.n;
        Keep(deed.Me, room);
        return new() { fb_ws_d = Journeys(deed.Me) };
    }

    WS_FreeFB_SaoDangRC Sweep(Deed deed, WS_FreeFB_SaoDangC ask)
    {
        if (ask.type != WS_FreeFB_SaoDangC.Idle)
        {
            // A count of zero or less is taken as one sweep.
            Rules.Runs.Sweep(deed, ask.id, Math.Max(1, ask.num));
            return new() { fb_id = ask.id, type = ask.type };
        }
        var room = BaseOf(deed.Me);
        // Whole shares only, up to the cap. If a share took 600 seconds and he left 1500 seconds
        // ago, this gives 2.
        int times = Math.Min(MostPays, (Now - room.fb_t) / PayEvery);
        // Must stand before any payment: somebody without a journey has no real start time, so the
        // count above means nothing for him.
        if (room.auto_fb_id.Length == 0) throw Rules.Words.No("不在时辰");
        if (times == 0) throw new Refused($"还没走出多远。再过{G_Fun.GetTimeT(PayEvery - (Now - room.fb_t))}，路上就有东西可捡了。");
        var row = Dungeon(room.auto_fb_id);
        // No row for this dungeon means no wish, and the empty text skips the roll below.
        string hope = Data.First($"SELECT target FROM journey WHERE c = {deed.Me.Id} AND fb = {row.CPart}", found => found.GetString(0))
            ?? "";
        for (int i = 0; i < times; i++)
        {
            // Each share is rewarded separately and has its own roll for the wished item, so a
            // long absence can bring several of them.
            LifeRuns.Reward(deed, row);
            if (hope.Length > 0 && Manage.Next(0, HopeIn) == 0) deed.Me.Person.addGoods4Bag(hope, 1);
        }
        // The clock starts again from now, not from the last full share: in the example of 1500
        // seconds, the 300 left over are dropped.
        room.fb_t = Now;
        Keep(deed.Me, room);
        Rules.Limits.Renew(deed.Me.Id);
        return new() { fb_id = row.CPart, type = ask.type, ws_d = room };
    }

    /// <summary>Of which full journey somebody has heard, by its beginning.</summary>
    readonly Dictionary<int, int> heard = [];

    /// <summary>The idle journey into whose bag nothing more fits, and when it began; null when there is none.</summary>
    public (string Id, int Since)? FullJourneyOf(Character who) =>
        Data.All($"SELECT fb, t FROM bedroom WHERE c = {who.Id} AND fb <> '' AND t <= {Now - PayEvery * MostPays}", row => (row.GetString(0), row.GetInt32(1)))
            is [var full] ? full : null;

    /// <summary>Tells somebody, once, that nothing more fits into the bag of his idle journey.</summary>
    public void Remind(Call call, Character who)
    {
        // The start time tells journeys apart: the same one is not announced twice, while a new
        // one, or one emptied by Sweep, has a new start and is announced when it fills. The memory
        // lives in this object only and is not stored.
        if (FullJourneyOf(who) is not var (id, since) || heard.GetValueOrDefault(who.Id) == since || FuBenD_Ma.GI().getD4ID(id) is not { } place) return;
        heard[who.Id] = since;
        Rules.Limits.Renew(who.Id);
        call.Tell(call.Account, TextMessages.Said, new() { text = Rules.Words.News("历练满了", place.name) });
    }

    // Somebody else.

    /// <summary>
    /// He begins there as he was, as far as the place asks of him or as what happened earlier has taught him, and without anything of
    /// his own.
    /// </summary>
    public void PlayRole(Character who, FuBenOne_D row)
    {
        // The highest of three counts: what the place demands, what he learned here before, and
        // what he learned in the dungeon before it. With a demand of 100 and 250 learned earlier
        // he begins with 250. An aggregate over no rows still returns one row holding null, hence
        // the null test and the index.
        double learned = Math.Max(
            row.jingjie,
            Data.All(
                $"SELECT max(exp) FROM journey WHERE c = {who.Id} AND fb IN ({row.CPart}, {row.pre_id})",
                found => found.IsDBNull(0) ? 0 : found.GetDouble(0))[0]);
        // The role is a new person, so play inside the dungeon changes this one and not his own;
        // only the fields copied below come along.
        var (self, role) = (who.Person, new M_PData { m_bIsPlayer = true });
        (role.Name, role.SurName, role.isFeMale, role.m_uAge) = (self.Name, self.SurName, self.isFeMale, AgeThen);
        role.m_sTouXiang = VK_TouXiang.At(self.isFeMale, AgeThen, self.m_sTouXiang ?? "");
        (role.m_uB_ZhiZi, role.m_uX_ZhiZi, role.m_uXiuZhenExp, role.m_uBodyExp, role.m_uXingDongLi) =
            (self.m_uB_ZhiZi, self.m_uX_ZhiZi, learned, learned, row.init_xdl);
        role.initWG(isAddBag: true);
        var save = new SaveData
        {
            db_id = who.Account,
            sd_type = (int)who.Kind,
            m_oPlayer = role,
            m_oBirthT = who.Born,
            m_uYear = 1,
            m_uMonth = 1,
            m_uDay = 1
        };
        save.m_dicShiLiD[who.Name] = new ShiLiData { BaseCampPosS = "x_0_y_1" };
        who.Role = save;
    }

    /// <summary>He is himself again. What he learned there stays there.</summary>
    public void EndRole(Character who)
    {
        // Needs a Role, and needs Place to be still the dungeon he is leaving, since the
        // experience is filed under it.
        double learned = who.Role!.m_oPlayer!.XiuZhenExp;
        // The better result stays: with 300 stored, leaving with 250 changes nothing.
        Data.Change(
            $"INSERT INTO journey (c, fb, exp) VALUES ({who.Id}, {who.Place}, {learned}) ON CONFLICT DO UPDATE SET exp = max(exp, excluded.exp)");
        who.Role = null;
    }

    /// <summary>Without gifts he is hardly himself.</summary>
    public void Weaken(Character who, MB_RecData record)
    {
        // Other dungeons, and places whose id is unknown, leave the record as it is.
        if (FuBenD_Ma.GI().getD4ID(Text(who.Place))?.isFT_RateFB() != true) return;
        record.uLeftRate = FuBenOne_D.Vigour(Data.Number($"SELECT rate FROM journey WHERE c = {who.Id} AND fb = {who.Place}"));
        // Only fighters on the left side are weakened. The rate is a percentage, so 60 is handed
        // on as 0.6.
        record.m_aryRunRoleD = record.m_aryRunRoleD.ConvertAll(fighter => fighter.m_bIsLeft ? LifeRuns.Weaker(fighter, record.uLeftRate / 100f) : fighter);
    }

    WS_NormalRC Claim(Deed deed, WS_F_PDFB_GetRewardC ask)
    {
        var row = Dungeon(ask.fb_id);
        if (!row.isPD_FB()) throw Rules.Words.No("没有份"); // who walks there as himself was paid on the way
        if (!Rules.Runs.IsCleared(deed.Me, row.CPart)) throw new Refused($"【{row.name}】还没走到底，奖励在底下等着。");
        // Test and mark are a single statement: the count of changed rows is zero when the reward
        // was claimed before, so a repeated request is refused before anything is given.
        if (Data.Change($"UPDATE journey SET claimed = 1 WHERE c = {deed.Me.Id} AND fb = {row.CPart} AND claimed = 0") == 0)
            throw Rules.Words.No("已领过");
        LifeRuns.Reward(deed, row);
        return new();
    }

    WS_TA_SetTargetRC Reset(Deed deed, WS_F_PDFB_ResetC ask)
    {
        // Clears the whole chain that carries this name. Wish, strength and claimed mark stay, so
        // clearing a dungeon again does not pay its reward again, while the role starts once more
        // from what the place itself demands.
        foreach (var row in FuBenD_Ma.GI().getD().Values.Where(row => row.isPD_FB() && row.pd_fb_n == ask.n))
            Data.Change($"UPDATE journey SET cleared = 0, exp = 0 WHERE c = {deed.Me.Id} AND fb = {row.CPart}");
        Rules.Limits.Renew(deed.Me.Id);
        return new() { fb_ws_d = Journeys(deed.Me) };
    }

    WS_TA_SetTargetRC Strengthen(Deed deed, WS_F_PDFB_UP_FT_C ask)
    {
        var row = Dungeon(ask.fb_id);
        if (!row.isFT_RateFB()) throw Rules.Words.No("不在时辰");
        // Two kinds of gift can strengthen him, each with its own number for a full hundred
        // percent; that number governs both the limit and the sum below.
        var (gift, full) = ask.type == Jade ? (row.ft_ly_r_name, row.ft_ly_r_num) : (row.ft_r_name, row.ft_r_num);
        int rate = Data.Number($"SELECT rate FROM journey WHERE c = {deed.Me.Id} AND fb = {row.CPart}"),
            missing = FuBenOne_D.Missing(rate, full);
        if (ask.num < 1 || ask.num > missing) throw Rules.Words.No("不在时辰");
        int left = ask.num;
        // Takes from every stack that is the gift or is based on it, until enough is given: for 5
        // wanted and stacks of 3 and 4, it takes 3 and then 2. The list is copied first because
        // handing goods over changes the bag.
        foreach (var (key, held) in deed.Person.m_dicGoodsNum.Where(goods => goods.Key == gift || goods.Value.baseN == gift)
                .Select(goods => (goods.Key, (int)goods.Value.num))
                .ToList())
        {
            int given = Math.Min(left, held);
            if (given > 0) deed.Hand(key, given);
            left -= given;
        }
        if (left > 0) throw new Refused(Refusal.NotOwned);
        // What was given is counted, not what became of it: three thirds are a whole.
        int gifts = (int)Math.Round(rate * full / 100.0) + ask.num, stronger = Math.Min(100, ((100 * gifts) + full - 1) / full);
        // Rounding up when storing and to the nearest when reading back keeps the count exact.
        // With full at 3, one gift gives 34; 34 reads back as 1, so the second gives 67; 67 reads
        // back as 2, so the third gives 100.
        Data.Change(
            $"INSERT INTO journey (c, fb, rate) VALUES ({deed.Me.Id}, {row.CPart}, {stronger}) ON CONFLICT DO UPDATE SET rate = excluded.rate");
        return new() { fb_ws_d = Journeys(deed.Me) };
    }

    /// <summary>From one of his dungeons into the next, without going home between them.</summary>
    WS_F_PDFB_Enter_LeftRC Pass(Deed deed, WS_F_PDFB_Enter_LeftC ask)
    {
        if (deed.Me.Role == null) throw Rules.Words.No("不在时辰");
        var here = Dungeon(Text(deed.Me.Place));
        // Going on leads to the dungeon asked for; going back ignores that id and leads to the
        // predecessor of the present one.
        var next = Dungeon(ask.isEnter ? ask.fb_id : FuBenD_Ma.GI().getPreID(here.id));
        // The next place must have a predecessor, belong to the same chain, and have that
        // predecessor cleared. Going back asks for none of this.
        if (ask.isEnter && (next.pre_id == 0 || next.pd_fb_n != here.pd_fb_n || !Rules.Runs.IsCleared(deed.Me, next.pre_id)))
            throw new Refused($"先把【{here.name}】走到底，才轮得到后来。");
        // The order matters: EndRole files the experience under the old Place, and PlayRole then
        // reads it for the next dungeon. Leaving with 300, he begins the following one with 300 if
        // it demands less. Changing Place earlier would credit the wrong dungeon.
        EndRole(deed.Me);
        PlayRole(deed.Me, next);
        deed.Me.Place = next.CPart;
        // The run goes on under the new dungeon with an empty list of things done, and must be
        // updated before the answer asks where he is.
        Data.Change($"UPDATE run SET fb = {next.CPart}, done = '' WHERE c = {deed.Me.Id}");
        return new() { isEnter = ask.isEnter, fb_id = next.id, fb_c = Rules.Runs.Where(deed.Me), m_oFB_SD = deed.Me.Role };
    }

    WS_F_PDFB_XiuLianRC Practise(Deed deed, WS_F_PDFB_XiuLianC ask)
    {
        if (deed.Me.Role == null) throw Rules.Words.No("不在时辰");
        // A fraction of a point is not enough here, while PassDay accepts just that case, so one
        // of the two is open to him at any time.
        if (deed.Person.m_uXingDongLi < 1) throw Rules.Words.No("行动力不足");
        if (ask.isFullHP)
        {
            // Healing is paid for here, before it takes effect. In the other branch a refusal
            // returned by Practise is thrown, and any type other than Inner counts as Heart.
            deed.Spend(1);
            XiuLianManage.Heal(deed.Person, deed.Save.m_dicPD_SD.Values);
        }
        else Refused.If(XiuLianManage.Practise(deed.Person, ask.type == Inner ? Inner : Heart, []));
        return new() { isFullHP = ask.isFullHP };
    }

    WS_F_PDFB_PassRoundRC PassDay(Deed deed, WS_F_PDFB_PassRoundC _)
    {
        // A day can only be ended when less than one action point is left.
        if (deed.Me.Role is not { } role || deed.Person.m_uXingDongLi >= 1) throw Rules.Words.No("不在时辰");
        var row = Dungeon(Text(deed.Me.Place));
        var morning = row.Morning(DateOf(role));
        (role.m_uYear, role.m_uMonth, role.m_uDay) = (morning.m_uY, morning.m_uM, morning.m_uD);
        // What falls due on the new day is marked as happened before the answer collects it;
        // otherwise the player would not see it in this reply.
        foreach (var due in Rules.Maps.Of(deed.Me).DueOn(Action4Priority.DayS(morning))) Rules.Runs.HasHappened(deed.Me, due);
        // The points are set, not added, so a leftover fraction does not carry over into the new
        // day.
        deed.Person.m_uXingDongLi = row.init_xdl;
        XiuLianManage.Heal(deed.Person, deed.Save.m_dicPD_SD.Values);
        return new() { dicFB_Run = Rules.Runs.Happened(deed.Me) };
    }

    /// <summary>
    /// PlayRole starts the role's calendar at year 1, month 1, day 1. PassDay moves on from this
    /// date, and Knows offers it to menus as a condition.
    /// </summary>
    static TimeData DateOf(SaveData role) => new() { m_uY = role.m_uYear, m_uM = role.m_uMonth, m_uD = role.m_uDay };

    /// <summary>What menus may ask of him: his memories, and in a dungeon with days of its own the day.</summary>
    public static List<string> Knows(Character who) =>
        [.. who.Playing.getFuBenCondi(), .. who.Role is { } role ? [Action4Priority.DayS(DateOf(role))] : Array.Empty<string>()];
}

/*
 * Answers the messages about the other realm: which worlds there are, loading the child who lives
 * there, crossing over, leaving for good, and how the two camps stand. The constructor binds each
 * message to its method, and these share the database rather than fields of their own. A row in
 * character with kind 0 is somebody of that realm, and ChildOf finds an account's own by it.
 * Worlds opens new worlds through Begin; natives and those who come from above both get their row
 * and home in Settle. Leave ends such a life: the family goes into heir, then the row is deleted.
 */
namespace Varnok.Server;

/// <summary>
/// The other realm: a few worlds, each with an end to how far one can grow there, and two camps that fight for its cities.
/// Ancestors send their children there. Those who have always lived there stand on both sides.
/// </summary>
sealed partial class Realms
{
    /// <summary>
    /// First is the highest cap for which Worlds keeps a place open. Crowded counts everybody in a
    /// world, natives included. Stock is what each camp begins with of each element, and Camp
    /// reports it again as the starting figure, so changing it also changes what is shown for
    /// worlds already running.
    /// </summary>
    const int First = 4, Crowded = 200, Locals = 80, Elements = 3, Stock = 1000, Shown = 100;
    /// <summary>
    /// AgeToLeave holds for the child who is played and for heirs, not for the brothers who go with
    /// him. AgeOfRelatives is also the least age of a native.
    /// </summary>
    const int AgeToLeave = JiaZuMa.AgeOfHeirs, AgeOfRelatives = 18;
    /// <summary>
    /// Measured on the same clock as Now, like Homes.Year.
    /// </summary>
    const int ClimbLasts = 60;
    const string Cities = "100/config_city_100.json", Left = "退出修真界";

    readonly Rules rules;

    public Realms(Rules rules, Answers answers)
    {
        this.rules = rules;
        answers.On(RealmMessages.Worlds, Worlds);
        answers.On(RealmMessages.Depart, Depart);
        answers.On(RealmMessages.Leave, Leave);
        answers.On(RealmMessages.Cross, Cross);
        answers.On(RealmMessages.Child, Child);
        answers.On(RealmMessages.Heirs, call => new() { list = HeirsOf(call.Me) });
        answers.On(RealmMessages.News, News);
        answers.On(RealmMessages.Camps, Camps);
        answers.On(RealmMessages.Camp, Camp);
        answers.On(RealmMessages.Summit, Climb);
    }

    Database Data => rules.Data;

    int Now => rules.Clock.Now;

    /// <summary>
    /// Cap is compared with 1 to First when Worlds looks for room. Elements holds the names in one
    /// string with a space between them, as Begin joins and Worlds splits them.
    /// </summary>
    sealed record Realm(int Id, int Started, int Cap, string Elements);

    public sealed class CityTable { public OrderedDictionary<string, ExploreCityPosD_One> data = []; }

    public static CityTable ReadCities() => Manage.getTable<CityTable>(Cities);

    /// <summary>
    /// Callers read 0 as nobody. It takes for granted that an account has one character of this
    /// kind at the most, which is why Check refuses to send a second.
    /// </summary>
    int ChildOf(int account) => Data.Number($"SELECT id FROM character WHERE kind = 0 AND account = {account}");

    List<Realm> All() => Data.All(
        $"SELECT id, started, cap, elements FROM world WHERE kind = 0 ORDER BY id",
        row => new Realm(row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), row.GetString(3)));

    /// <summary>
    /// Sees to it that each cap has a world with room before the list is made, so asking for the
    /// list can write to the database.
    /// </summary>
    WS_GetRoomListRC Worlds(Call call, WS_GetRoomListC ask)
    {
        var worlds = All();
        for (int cap = 1; cap <= First; cap++)
        {
            var same = worlds.FindAll(world => world.Cap == cap);
            // TrueForAll also holds for an empty list, so a cap without any world gets its first
            // one here. With worlds of 200 and 199 people nothing is opened; once the second has
            // 200 as well, a third begins.
            if (same.TrueForAll(world => Data.Number($"SELECT count(*) FROM character WHERE world = {world.Id}") >= Crowded)) Begin(cap);
        }
        int mine = Data.Number($"SELECT world FROM character WHERE kind = 0 AND account = {call.Account}");
        // The worlds are read a second time here, because the loop may have added some since.
        return new()
        {
            r_type = ask.r_type,
            now = Now,
            listR = All().ConvertAll(world => new WS_GetRoomListRC_One
            {
                id = world.Id,
                startTime = world.Started,
                jj_idx = world.Cap,
                wh_list = [.. world.Elements.Split(' ')],
                p_in = world.Id == mine,
                dicZY_PD = CampsOf(world.Id),
            }),
        };
    }

    /// <summary>
    /// Maps the account, as text, to the camp, 1 or -1. ToDictionary throws on a key that comes
    /// twice, so no account may have two characters in one world; that is why Begin makes a new
    /// account for each native.
    /// </summary>
    Dictionary<string, int> CampsOf(int world) =>
        Data.All($"SELECT account, camp FROM character WHERE world = {world}", row => (row.GetInt32(0), row.GetInt32(1)))
            .ToDictionary(one => $"{one.Item1}", one => one.Item2);

    /// <summary>Opens a new world, with people who have always been there.</summary>
    void Begin(int cap)
    {
        // Sorting by random numbers shuffles the names, and the first three are this world's.
        var elements = FiveElements.Names.OrderBy(_ => Manage.Next(0, int.MaxValue)).Take(Elements).ToList();
        int world = Data.Add(
            $"INSERT INTO world (kind, area, started, cap, elements) VALUES (0, {rules.OtherRealm}, {Now}, {cap}, {string.Join(' ', elements)})");
        // The cities have to be there before anybody settles, since Settle picks a home among
        // them. They start without an owner, which is what Village looks for.
        foreach (var city in ReadCities().data.Values)
            Data.Change(
                $"INSERT INTO city (world, id, pos) VALUES ({world}, {city.id}, {ExploreManage.getPosS(city.pos[0], city.pos[1])})");
        // Two camps with three elements each make six rows.
        foreach (int camp in (int[])[1, -1])
            foreach (string element in elements)
                Data.Change($"INSERT INTO camp (world, zy, element, stock) VALUES ({world}, {camp}, {element}, {Stock})");
        rules.Lands.Lay(world, elements);
        // Even numbers go to camp 1 and odd ones to -1, so the camps differ by one native at the
        // most. One person more than Locals is generated because the player among them is left
        // out. Whoever was generated younger than 18 is settled as 18.
        int i = 0;
        foreach (var person in VK_Game.GI().GenSD(Locals + 1).m_dicPD.Values.Where(person => !person.m_bIsPlayer))
            Settle(
                rules.Accounts.AddNative(rules.OtherRealm), world, i++ % 2 == 0 ? 1 : -1, Math.Max(person.m_uAge, AgeOfRelatives),
                Natives.Gifted(Natives.UpTo(cap, person)));
        rules.Chat.LetPeopleTalk();
    }

    /// <summary>
    /// Somebody begins to live in a world, where his camp has the most room; among such cities, where the other one has the most, too: only one
    /// of two friends could hold the same home.
    /// </summary>
    Character Settle(int account, int world, int camp, int age, M_PData person, bool isGuest = false)
    {
        // A guest gets a village if one is free; without one, Village gives null and he is placed
        // like a native. That query takes the city with the fewest homes of his own camp, then the
        // fewest homes at all, then the lowest id. Of two cities without anybody of his camp, one
        // with a single opponent loses to an empty one. The world must have a city, or there is no
        // home to give.
        string home = (isGuest ? Village(world, camp) : null) ?? Data.First($"""
            SELECT pos FROM city WHERE world = {world}
            ORDER BY (SELECT count(*) FROM character WHERE world = city.world AND base = pos AND camp = {camp}),
                (SELECT count(*) FROM character WHERE world = city.world AND base = pos), id LIMIT 1
            """, row => row.GetString(0))!;
        // Birth is reckoned back from now: somebody of 18 was born 18 times Homes.Year ago. The
        // row comes first, because Find looks him up by its id; only then can he be given his
        // person and be kept.
        int id = Data.Add($"""
            INSERT INTO character (id, account, area, kind, world, name, born, arrived, camp, base, points_t, practised, place)
            VALUES ({rules.Characters.NewNumber()}, {account}, {rules.OtherRealm}, 0, {world}, {person.getName()}, {Now - age * Homes.Year}, {Now}, {camp}, {home}, {Now}, {Now}, 1)
            """);
        var settled = rules.Characters.Find(id)!;
        settled.Become(person);
        settled.Keep(Data);
        return settled;
    }

    /// <summary>
    /// A village that is nobody's, and that no other guest has before his door: whoever comes from above can win it within days, and so can the
    /// friend who comes after him. Best is one beside the land of a friend on the same side, then one that has others beside it: there the two
    /// can go on together.
    /// </summary>
    string? Village(int world, int camp)
    {
        // The keys must be written just as Begin wrote pos into the city table, since every
        // position read below is looked up here.
        var cities = ReadCities().data.Values.ToDictionary(city => city.getPosS());
        // The order matters beyond the query: MaxBy below keeps the first of equals, so among
        // equally good villages the one with the fewest homes of this camp wins, then the lowest
        // id.
        var free = Data.All($"""
            SELECT pos FROM city WHERE world = {world} AND owner IS NULL
            ORDER BY (SELECT count(*) FROM character WHERE world = city.world AND base = pos AND camp = {camp}), id
            """, row => row.GetString(0)).FindAll(pos => cities[pos].isVillage);
        // Guests are told from others by issued on their account. Homes of both camps count here,
        // while friends below are of the same camp only.
        var taken = Data.All(
            $"SELECT base FROM character JOIN account ON account.id = account WHERE world = {world} AND issued > 0", row => row.GetString(0)).ToHashSet();
        // A friend's land is his home and whatever cities he owns.
        var friends = Data.All($"""
            SELECT base FROM character JOIN account ON account.id = account WHERE world = {world} AND camp = {camp} AND issued > 0
            UNION SELECT pos FROM city JOIN character ON character.id = owner JOIN account ON account.id = account
            WHERE city.world = {world} AND camp = {camp} AND issued > 0
            """, row => row.GetString(0));
        // Pairs are compared from the left, and true is more than false: a village beside a friend
        // with no free neighbour beats one with four free neighbours and no friend. If nothing is
        // left, MaxBy gives null and Settle falls back on its own query.
        return free.Where(pos => !taken.Contains(pos)).MaxBy(pos => (Beside(pos, friends) > 0, Beside(pos, free)));

        // Only straight neighbours count: from (3,4) to (3,5) is 1, to (4,5) is 2. A village is at
        // distance 0 from itself, so it doesn't count itself among the free ones.
        int Beside(string pos, List<string> others) =>
            others.Count(other => Math.Abs(cities[pos].pos[0] - cities[other].pos[0]) + Math.Abs(cities[pos].pos[1] - cities[other].pos[1]) == 1);
    }

    /// <summary>
    /// Whole years, with the rest cut off: a child of 1.9 years is 1.
    /// </summary>
    int AgeOf(PD_SD child) => (Now - child.BirthT) / Homes.Year;

    /// <summary>
    /// Sons only, in the order of the save. With age 0 the very young are included, which Check
    /// needs for those who are carried along.
    /// </summary>
    List<PD_SD> ChildrenOf(Character parent, int age) =>
        [.. parent.Save.m_dicPD_SD.Values.Where(one => one.e == PD_SD_E.PD_Son && AgeOf(one) >= age)];

    /// <summary>Whose gifts a relative can have: children who are old enough, and whoever was in the other realm last.</summary>
    List<PD_SD> HeirsOf(Character ancestor) =>
        [
            .. ChildrenOf(ancestor, AgeToLeave)
                .Concat(Data.All(
                    $"SELECT data FROM heir WHERE account = {ancestor.Account} ORDER BY name",
                    row => G_Fun.getObFromJosn<PD_SD>(row.GetString(0))!))
                .DistinctBy(one => one.n)
        ];

    /// <summary>His game there is over, and his family is remembered in place of the one before it: himself, his brothers, his children.</summary>
    void Remember(Character child)
    {
        // Clearing first leaves one family for each account, never a mixture of two.
        Data.Change($"DELETE FROM heir WHERE account = {child.Account}");
        var family = child.Save.m_dicPD_SD.Values.Where(one => one.dad.Length > 0 && AgeOf(one) >= AgeToLeave);
        // He is put in front so that DistinctBy keeps him if one of the family has the same name.
        // The age asked of the others isn't asked of him.
        foreach (var one in family.Prepend(PD_SD.CreatePD_MPD(child.Person)).DistinctBy(one => one.n))
            Data.Change($"INSERT INTO heir (account, name, data) VALUES ({child.Account}, {one.n}, {G_Fun.getObToJosn(one)})");
    }

    /// <summary>
    /// Whatever still needs the child happens before his row is deleted, and dropping him from
    /// rules.Characters is left to call.After.
    /// </summary>
    WS_NormalRC Leave(Call call)
    {
        int child = ChildOf(call.Account);
        if (child == 0) throw new Refused(RealmMessages.NoChild);
        var ancestor = rules.Characters.Find(rules.Homes.ParentOf(call.Account))!;
        // The day's use is counted on the ancestor, who stays, so a new child sent on the same day
        // can't leave again.
        if (rules.Limits.Today(ancestor, Left) > 0) throw rules.Words.No("退过了");
        rules.Limits.Use(ancestor, Left);
        var leaving = rules.Characters.Find(child)!;
        Remember(leaving);
        rules.Ascension.HasLeft(leaving, ancestor);
        call.Keep(ancestor);
        rules.Chat.AnnounceFamily(call, ancestor, rules.Words.News("留在那边", leaving.Name));
        rules.Sieges.SetFree(call, leaving);
        Data.Change($"DELETE FROM character WHERE id = {child}");
        call.After(() => rules.Characters.Leave(child));
        return new();
    }

    /// <summary>
    /// Moves nobody: it checks the way and hands back the player's ticket. One way needs a climb
    /// not long ago, made by Climb: after one at 1000 it is open up to and including 1060. The
    /// other way only needs a child to go to.
    /// </summary>
    WS_FreeChangeYJ_PreRC Cross(Call call, WS_FreeChangeYJ_PreC ask)
    {
        if (ask.isToFS && call.Player.Climbed + ClimbLasts < Now) throw rules.Words.No("不在时辰");
        if (!ask.isToFS && ChildOf(call.Account) == 0) throw new Refused(RealmMessages.NoChild);
        return new() { isToFS = ask.isToFS, m_oVC = call.Player.Ticket };
    }

    /// <summary>Sects are only above. The trades that one learns there are known to whoever lives here for him.</summary>
    void LearnFromHome(Call call, int id)
    {
        var (child, home) = (rules.Characters.Find(id)!, rules.Characters.Find(rules.Homes.ParentOf(call.Account))!);
        foreach (var (name, skill) in home.Person.m_oZM_SK.m_oDic)
        {
            // Only skills of this type are taken over, and only if the home's level is higher: 3
            // against 3 changes nothing, and what the child has brought further himself stays. The
            // clone keeps the two from sharing one skill object.
            if (ZM_Skill_Ma.GI().getDByName(name) is not { type: "生活" } || skill.lv <= child.Person.getZM_SK_LV(name)) continue;
            child.Person.m_oZM_SK.m_oDic[name] = skill.Clone();
            call.Keep(child);
        }
    }

    WS_GetFreeSaveDataRC Child(Call call)
    {
        int id = ChildOf(call.Account);
        // The refusal carries a reply of its own, so the game can see from isNoneSD that there is
        // no child.
        if (id == 0) throw new Refused(RealmMessages.NoChild, new WS_GetFreeSaveDataRC { isNoneSD = true });
        // Must come before Load, so that the save which goes out already has the new skills.
        LearnFromHome(call, id);
        string save = rules.Homes.Load(call, id);
        // Read only after Load; everything below takes it to be the child.
        var child = call.Me;
        using var _ = rules.As(child);
        // Read once, so that the list of camps and the two head counts in the reply agree.
        var camps = CampsOf(child.World);
        return new()
        {
            sd = save,
            now = Now,
            startTime = child.Started,
            r_id = child.World,
            end = rules.Ascension.EndOf(child.World),
            fb_c = rules.Homes.WhereIsHe(call),
            rec_data = rules.Fights.Of(call.Player),
            resD = rules.Lands.FindsOf(child.World),
            CityD = G_Fun.getObToJosn(rules.Sieges.CitiesOf(child.World)),
            isGameOver = rules.Sieges.IsOut(child),
            dicZY = G_Fun.getObToJosn(camps),
            zy = camps.Values.Count(camp => camp == 1),
            xe = camps.Values.Count(camp => camp == -1),
        };
    }

    /// <summary>The game shows nothing of its own here, so the answer comes as a line before it.</summary>
    WS_NormalRC News(Call call)
    {
        // Camps also refuses whoever isn't in the other realm, so the world used below is one of
        // these. Its reply has no head count, which is why that is taken from CampsOf.
        var camps = Camps(call).dic;
        call.Tell(call.Account, TextMessages.Said, new()
        {
            text = string.Join(
                "；",
                camps.Select(camp =>
                    $"{camp.Key}：{CampsOf(call.Me.World).Values.Count(zy => zy == CampOf(camp.Key))}人，{camp.Value.city_num}座城，战力{camp.Value.sum_ft}")) + "。",
        });
        return new();
    }

    /// <summary>
    /// Gives the numbers that stand in the camp column. Any name but the first counts as -1.
    /// </summary>
    static int CampOf(string name) => name == "正义" ? 1 : -1;

    WS_FreeSL_GetInfoRC Camps(Call call)
    {
        int world = InTheOtherRealm(call);
        var reply = new WS_FreeSL_GetInfoRC();
        foreach (string name in (string[])["正义", "邪恶"])
            reply.dic[name] = new()
            {
                sum_ft = Data.Number(
                    $"SELECT min(sum(power), {int.MaxValue}) FROM character WHERE world = {world} AND camp = {CampOf(name)}"),
                city_num = Data.Number(
                    $"SELECT count(*) FROM city JOIN character ON character.id = owner WHERE city.world = {world} AND camp = {CampOf(name)}"),
                top_pd_name = Data.First(
                    $"SELECT name FROM character WHERE world = {world} AND camp = {CampOf(name)} ORDER BY power DESC, id LIMIT 1",
                    row => row.GetString(0)),
            };
        return reply;
    }

    WS_FreeSL_GetOneInfoRC Camp(Call call, WS_FreeSL_GetOneInfoC ask)
    {
        int world = InTheOtherRealm(call);
        var reply = new WS_FreeSL_GetOneInfoRC();
        // The 1 added to the people is the member himself, who has no row in person. Equal power
        // is ordered by id, so the list and its cut at 100 don't change from one call to the next.
        foreach (var member in Data.All($"""
            SELECT account, name, power, (SELECT count(*) FROM city WHERE owner = character.id), 1 + (SELECT count(*) FROM person WHERE c = character.id),
              (SELECT count(*) FROM city JOIN find USING (world, pos) WHERE owner = character.id)
            FROM character WHERE world = {world} AND camp = {ask.zy} ORDER BY power DESC, id LIMIT {Shown}
            """, row => new WS_FreeSL_GetOneInfoRC_One
        {
            id = row.GetInt32(0),
            nick = row.GetString(1),
            ft = row.GetInt32(2),
            cityNum = row.GetInt32(3),
            sl_num = row.GetInt32(4),
            res_city_num = row.GetInt32(5)
        }))
            reply.dic[$"{member.id}"] = member;
        foreach (var (element, stock) in Data.All(
                $"SELECT element, stock FROM camp WHERE world = {world} AND zy = {ask.zy}", row => (row.GetString(0), row.GetInt32(1))))
        {
            // What the camp's veins add is put on top of the stored stock, so num can be more than
            // init_num.
            var (places, more) = rules.Lands.VeinsOf(world, ask.zy, element);
            reply.wh_dic[element] = new() { num = stock + more, init_num = Stock, pos_list = places };
        }
        return reply;
    }

    /// <summary>
    /// Gives the world of whoever lives there and refuses everybody else, so the queries above
    /// never run without one.
    /// </summary>
    int InTheOtherRealm(Call call) => call.Me is { Kind: SaveDataE.YueKa_Son, World: var world } ? world : throw rules.Words.No("不在时辰");

    /// <summary>
    /// Opens the way that Cross checks. Both refusals come before the use is counted, so a climb
    /// that is refused costs none of the day's.
    /// </summary>
    WS_NormalRC Climb(Call call)
    {
        var me = call.Me;
        if (me.Place != MapPart.Home) throw new Refused(LifeRoom.OnlyAtHome);
        if (rules.Limits.Today(me, DoneToday.Summit) >= DoneToday.MostClimbs) throw rules.Words.No("登够了");
        rules.Limits.Use(me, DoneToday.Summit);
        call.Player.Climbed = Now;
        return new();
    }
}

/*
 * Takes 甲 through dungeons and the chores around them, and checks prices, fights, pay, marks and
 * the way home. The usual path is Grow for his strength, Enter, then Fight or a node, Seen once
 * the fight was watched, and Leave; world.Pass puts another day between two visits. The helpers
 * read the shared guest field at each call, so a test that replaces the visitor after a restart
 * can go on using them. Some tests look straight into the database or the saved person with
 * world.Rules.Do and world.Change. Others open a whole game with world.PlayApart and wait with
 * Playing.Until until it shows what the server did.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>Dungeons: the price, the fight, the end, and the way out.</summary>
public sealed class RunTests : WorldTests
{
    /// <summary>
    /// Not readonly, because some tests put a new visitor here after a restart or a lost line.
    /// </summary>
    Visitor guest = null!;

    protected override async Task Begin() => guest = await world.Guest("甲");

    /// <summary>
    /// Sets both kinds of experience to the same number and doesn't add to them, so a second call
    /// can also make him weaker.
    /// </summary>
    Task Grow(double experience) => world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (experience, experience));

    /// <summary>
    /// Asks afresh at each call; a token kept from before doesn't follow later changes.
    /// </summary>
    async Task<JToken> Person() => JObject.Parse(await guest.Enter())["m_oPlayer"]!;

    /// <summary>
    /// Doesn't check whether the way was open, so tests of closed doors can use it too. Where it
    /// matters, the caller asserts isSuc.
    /// </summary>
    Task<WS_FreeFB_EnterRC> Enter(string id) => guest.Ask(DungeonMessages.Enter, new() { fb_id = id });

    /// <summary>
    /// The two nodes are fixed, so this fits only dungeons whose fight runs from 10001 to 10002,
    /// and the place must be where the opponent stands. With isFastBattle the answer already holds
    /// the outcome.
    /// </summary>
    Task<WS_FreeFB_StartBattleRC> Fight(int x, int y) => guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = x, y = y, isFastBattle = true });

    /// <summary>Whoever has withstood one meets somebody else, not the one who strikes for the first time.</summary>
    [Fact]
    public Task Every_thunder_speaks_for_itself() => world.Rules.Do(() =>
    {
        var words = world.Rules.Words.雷劫图;
        // The first thunder is read from the game's own action and person files, the later ones
        // from the map that was made for them. A missing map gives no text, so that thunder's own
        // words aren't found and the check fails.
        string TablesOf(string thunder) =>
            thunder == "0"
                ? string.Concat(((string[])[Manage.getActionFileName(Manage.OnlineChapter, MapPart.FirstTribulation),
                    Manage.getPersonFileName(Manage.OnlineChapter, MapPart.FirstTribulation)]).Select(file => Manage.getFile(file)))
            : world.Rules.Maps.Of(MapPart.FirstTribulation + int.Parse(thunder)).Made is { } map ? $"{map.mca_d}{map.c_d}" : "";
        // Compares each thunder with the words of all: its own must be in its tables, and those of
        // the others must not.
        foreach (string thunder in words.对手.Keys)
            foreach (var (whose, own) in words.各道)
                foreach (string told in (string[])[own.样子, own.答话, own.胜后])
                    Assert.Equal(whose == thunder, TablesOf(thunder).Contains(told));
    });

    /// <summary>
    /// Holds one pill of each kind, so one fight shows which of them is taken.
    /// </summary>
    [Fact]
    public async Task The_thunder_takes_the_plain_pills_before_those_that_somebody_has_brewed_well()
    {
        await world.Change("甲", who =>
        {
            // At the upper end of the first realm, where the thunder lets him in.
            who.Person.XiuZhenExp = XiuLianJingJie.GI().getCanToJJ(0).to;
            // The better pill goes into the bag first, so a rule that merely took the first one it
            // was given would fail.
            who.Person.addGoods4Bag("斗笠丹+2", 1, lv: 3);
            who.Person.addGoods4Bag("斗笠丹", 1);
        });
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = $"{MapPart.FirstTribulation}" })).isSuc);
        // Pills count only because he asks for them with isUseDJD.
        Assert.True((await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 1, isFastBattle = true, isUseDJD = true })).isSuc);
        Assert.Equal((1, 0), (await world.Held("甲", "斗笠丹+2"), await world.Held("甲", "斗笠丹")));
    }

    /// <summary>
    /// At the cap he can't take in experience, so a ripe lot that pays it isn't worth sending him
    /// for; once the thunder has lifted him, it is.
    /// </summary>
    [Fact]
    public async Task Whoever_has_stood_his_thunder_is_sent_for_the_lot_that_he_had_no_room_for()
    {
        await world.Change("甲", who =>
        {
            (who.Person.XiuZhenExp, who.Person.BodyExp) = (XiuLianJingJie.GI().getCanToJJ(0).to, 1_000_000);
            // The pattern takes an encounter whose list of keys has exactly one entry, so nothing
            // else could make the lot worth fetching.
            string lesson = QiYuData.GI().m_oData.data.Values.First(one => one.AddKey is ["修真经验"]).id;
            // Written straight into the table as due now and not yet paid, so no waiting is needed
            // before it is ripe.
            world.Rules.Data.Change($"INSERT INTO encounter (c, slot, id, due, paid, told) VALUES ({who.Id}, 0, {lesson}, {world.Rules.Clock.Now}, 0, 1)");
            world.Rules.Limits.Renew(who.Id);
        });
        // Looks only at the newest list of today's deeds, so an older one can't answer for it.
        async Task<bool> IsSentForIt()
        {
            await guest.Ask(LoginMessages.Ping); // whatever was told before has been heard
            return guest.Heard.Last(news => news.eTag == DeedMessages.Today.Code).data!.Contains(DoneToday.RipeLots);
        }
        Assert.True((await guest.Ask(DungeonMessages.Enter, new() { fb_id = $"{MapPart.FirstTribulation}" })).isSuc);
        Assert.False(await IsSentForIt());
        var fight = await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 1, isFastBattle = true });
        Assert.True(G_Fun.getObFromJosn<MB_RecData>(fight.recData)!.isLeftWin);
        // The fight must be seen before the second look, for its consequences are told then.
        await guest.Ask(FightMessages.Seen, new());
        Assert.True(await IsSentForIt());
    }

    /// <summary>
    /// Covers a saved place that the tables no longer know; the game must open at home and not fail
    /// there.
    /// </summary>
    [Fact]
    public async Task Whoever_went_to_sleep_where_a_newer_version_has_no_place_wakes_up_at_home()
    {
        await Enter("17");
        // He leaves before his rows are changed, so the game below has to start from what was
        // stored.
        await world.SeeOff(guest);
        const int gone = 990;
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE run SET fb = {gone}"));
        // The run and the person each remember the place; both must point to the missing one.
        await world.Change("甲", who => who.Place = gone);
        using var game = await world.PlayApart("甲");
        Assert.Equal(MapPart.Home, game.Manage.m_uChapterPart);
    }

    /// <summary>
    /// Follows one fight from a wrong place through win, news and refusal to the closed door on the
    /// same day.
    /// </summary>
    [Fact]
    public async Task A_fight_is_told_when_it_was_seen_and_pays_once()
    {
        await Grow(9000);
        var entry = await Enter("17");
        Assert.Single(entry.gen_dic_map);
        Assert.False((await Fight(0, 4)).isSuc); // the crab sits elsewhere
        // Remembers how much was heard so far, so the checks below look only at what came after.
        int heard = guest.Heard.Count;
        var fight = await Fight(0, 2);
        Assert.True(G_Fun.getObFromJosn<MB_RecData>(fight.recData)!.isLeftWin);
        // The win is already in the answer, but the goods must not be announced before he has
        // watched it, or the game would give the end away.
        Assert.DoesNotContain(guest.Heard.Skip(heard), msg => msg.eTag == WS_Enum.WS_FreeFlushGoods4Game);
        await guest.Ask(FightMessages.Seen, new());
        Assert.Contains(guest.Heard.Skip(heard), msg => msg.eTag == WS_Enum.WS_FreeFlushGoods4Game);
        Assert.False((await Fight(0, 2)).isSuc); // it has gone
        // Both numbers are read after the refused second fight, so they show that it has neither
        // paid nor cost anything.
        Assert.Equal((38, 23), ((double)(await Person()).SelectToken("m_dicGoodsNum.灵石.num")!, (int)(await Person())["m_uXingDongLi"]!));
        Assert.True((await guest.Ask(DungeonMessages.Leave, new())).isSuc);
        Assert.Equal("那条路", (await Enter("17")).tips![..3]); // once a day
        // One passed visit is enough for 17 to stand in the list of what can be done without the
        // way, while 20 is still refused.
        Assert.Equal([17], (await guest.Ask(DungeonMessages.Sweeps)).passed);
        Assert.StartsWith("尚未通关。", (await guest.Ask(DungeonMessages.Sweep, new() { id = 20 })).tips);
    }

    /// <summary>
    /// The journey is written down as cleared in each case, so a refusal can only come from the
    /// dungeon not being on offer.
    /// </summary>
    [Theory]
    [InlineData(36, true)]
    [InlineData(40, true)]
    [InlineData(12, false)] // the coachman takes nobody who doesn't walk
    [InlineData(43, false)] // a day of one's childhood is rewarded once
    [InlineData(22, false)] // the list of what lies around the city stands there
    public async Task Only_what_a_list_offers_is_rewarded_without_the_way(int dungeon, bool isSwept)
    {
        await world.Change("甲", who => world.Rules.Data.Change($"INSERT INTO journey (c, fb, cleared) VALUES ({who.Id}, {dungeon}, 1)"));
        double before = await world.Held("甲", "灵石");
        Assert.Equal(isSwept, (await guest.Ask(DungeonMessages.Sweep, new() { id = dungeon })).isSuc);
        // The purse must agree with the answer: more stones after a yes, no more after a no.
        Assert.Equal(isSwept, await world.Held("甲", "灵石") > before);
    }

    [Fact]
    public async Task Whoever_comes_again_is_greeted_as_one_who_has_been_there()
    {
        await Grow(9000);
        // Counts the greetings in the map that comes with the entry. It goes in each time it is
        // called, which is why the fight below needs no Enter of its own.
        async Task<int> Greetings() => (await Enter("17")).gen_dic_map["17"].mca_d.SelectToken("data.10001.speakText")!.Count();
        Assert.Equal(1, await Greetings());
        await Fight(0, 2);
        await guest.Ask(DungeonMessages.Leave, new());
        world.Pass(TimeSpan.FromDays(1));
        // Needs the new day, since a second visit on the day of the win would be turned away.
        Assert.True(await Greetings() > 1);
    }

    /// <summary>
    /// The fight is begun and not settled when the server stops; the one that starts next has to
    /// finish it. The second case gives it a stake as an older server wrote it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_fight_that_a_server_has_left_open_pays_when_it_comes_back(bool isOfOlderServer)
    {
        await Grow(9000);
        await Enter("17");
        // Without isFastBattle, so that the fight is still open at the restart.
        Assert.True((await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 2 })).isSuc);
        // Holds only the part and the node; what the fight pays has to be found from these two.
        string older = """{"part":17,"node":"10002"}""";
        if (isOfOlderServer) await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE fight SET stake = {older}"));
        await world.Restart();
        // The restart has cut the old visitor off, so he comes back with a new one.
        guest = await world.Visitor("甲");
        await guest.Come();
        // The same 38 stones as after a fight that was watched to its end.
        Assert.Equal(38, (double)(await Person()).SelectToken("m_dicGoodsNum.灵石.num")!);
    }

    /// <summary>
    /// Turning back leaves the door open for the day, but what was done there stays done until
    /// tomorrow.
    /// </summary>
    [Fact]
    public async Task Who_turns_back_may_try_again_today_and_finds_nobody_twice()
    {
        await Grow(9000);
        await Enter("31");
        // Written out, because the opponent in 31 hangs on other nodes than those of the Fight
        // helper.
        Assert.True((await guest.Ask(FightMessages.Fight, new() { f_id = "10005", to_id = "10006", x = 0, y = 3, isFastBattle = true })).isSuc);
        await guest.Ask(FightMessages.Seen, new());
        double stones = (double)(await Person()).SelectToken("m_dicGoodsNum.灵石.num")!;
        await guest.Ask(DungeonMessages.Leave, new());
        // 10007 is where the won fight leads; it must still be in the run after he went out and
        // came in again.
        Assert.Contains("10007", (await Enter("31")).dicRun.Keys);
        Assert.False((await guest.Ask(FightMessages.Fight, new() { f_id = "10005", to_id = "10006", x = 0, y = 3, isFastBattle = true })).isSuc);
        // The stones are the same as after the first win, and 22 points are left after both ways
        // in.
        Assert.Equal((stones, 22), ((double)(await Person()).SelectToken("m_dicGoodsNum.灵石.num")!, (int)(await Person())["m_uXingDongLi"]!));
        await guest.Ask(DungeonMessages.Leave, new());
        world.Pass(TimeSpan.FromDays(1));
        // An empty run means that everybody there stands in his place again.
        Assert.Empty((await Enter("31")).dicRun);
    }

    /// <summary>
    /// Here midnight passes while he is still inside, so leaving and coming back must clear a run
    /// that belongs to yesterday.
    /// </summary>
    [Fact]
    public async Task Who_sleeps_where_he_has_won_finds_the_crab_at_home_again_in_the_morning()
    {
        await Grow(9000);
        await Enter("17");
        Assert.True((await Fight(0, 2)).isSuc);
        await guest.Ask(FightMessages.Seen, new());
        world.Pass(TimeSpan.FromDays(1));
        await guest.Ask(DungeonMessages.Leave, new());
        Assert.Empty((await Enter("17")).dicRun);
        Assert.True((await Fight(0, 2)).isSuc);
    }

    /// <summary>
    /// Fights the same swarm three times over, but only the first victory may pay.
    /// </summary>
    [Fact]
    public async Task Whoever_takes_one_swarm_for_the_other_is_paid_for_it_once()
    {
        await Grow(9000);
        Assert.True((await Enter("11")).isSuc);
        List<double> stones = [];
        for (int i = 0; i < 3; i++)
        {
            // Taken before each fight, so the list holds the purse at the start, after one fight
            // and after two. With 30 at first that is 30, 33, 33. A purse without stones has no
            // entry and counts as 0.
            stones.Add((double?)(await Person()).SelectToken("m_dicGoodsNum.灵石.num") ?? 0);
            await guest.Ask(FightMessages.Fight, new() { f_id = "10100", to_id = "10112", x = 0, y = 2, isFastBattle = true });
            await guest.Ask(FightMessages.Seen, new());
        }
        Assert.Equal([stones[0], stones[0] + 3, stones[0] + 3], stones);
    }

    /// <summary>
    /// Some marks belong to one visit and some to what he knows for good; the new day must clear
    /// the first kind and keep the second.
    /// </summary>
    [Fact]
    public async Task Whoever_has_put_down_the_shoes_goes_up_with_empty_hands_the_next_time()
    {
        // Mind the order: the node he comes from goes into f_id, the one he wants into id. The
        // place must be that of the first.
        Task<WS_FreeFB_RunOneRC> Run(string from, string to, int x, int y) => guest.Ask(NodeMessages.Run, new() { f_id = from, id = to, x = x, y = y });
        await Grow(90_000);
        Assert.True((await Enter("14")).isSuc);
        Assert.True((await Run("10001", "10004", 1, 3)).isSuc);
        Assert.True((await Run("10009", "10010", 0, 1)).isSuc);
        Assert.True((await Run("10015", "10016", 0, 0)).isSuc);
        await guest.Ask(DungeonMessages.Leave, new());
        world.Pass(TimeSpan.FromDays(1));
        await Enter("14");
        // Read after he has come in again: the mark of carrying the shoes is gone, the one for
        // having gone down second remains.
        await world.Change("甲", who => Assert.Equal((false, true), (who.Save.IsMarked("副本_捎着鞋"), who.Save.IsMarked("副本_第二名下山"))));
        Assert.True((await Run("10001", "10004", 1, 3)).isSuc);
        Assert.True((await Run("10024", "10025", 0, 1)).isSuc); // who has been down for noodles knows whose shoes they are
    }

    /// <summary>
    /// Only a win closes the door for the day.
    /// </summary>
    [Fact]
    public async Task Who_was_only_beaten_may_come_again_on_the_same_day()
    {
        // Experience of 1 makes sure that he loses both fights.
        await Grow(1);
        for (int i = 0; i < 2; i++)
        {
            Assert.True((await Enter("17")).isSuc);
            Assert.False(G_Fun.getObFromJosn<MB_RecData>((await Fight(0, 2)).recData)!.isLeftWin);
            Assert.True((await guest.Ask(DungeonMessages.Leave, new())).isSuc);
        }
        // The third visit of the same day is won, and the fourth is then refused, which shows that
        // the two defeats alone hadn't used up the day.
        await Grow(9000);
        await Enter("17");
        Assert.True(G_Fun.getObFromJosn<MB_RecData>((await Fight(0, 2)).recData)!.isLeftWin);
        await guest.Ask(DungeonMessages.Leave, new());
        Assert.Equal("那条路", (await Enter("17")).tips![..3]);
    }

    /// <summary>
    /// Follows a forged piece from new to worn out to mended.
    /// </summary>
    [Fact]
    public async Task Forged_gear_wears_out_and_a_stone_from_the_market_mends_it()
    {
        await Grow(9000);
        string key = "";
        await world.Change("甲", who =>
        {
            // Takes a recipe whose product has JJ_Idx 1, so that the mending stone bought below
            // fits it.
            var (person, recipe) = (who.Person, LianQi_Ma.GI().getD().Values.First(one => ManageExplains.GI().getExplainByName(one.name)!.JJ_Idx == 1).name);
            // Two points of wear are just what one fight uses up, so the piece is at 0 after it.
            var piece = new GoodsInfoData { LQ_N = "甲", NaiJiu = 2 };
            LianQi_Ma.GI().LQ(piece, LianQi_Ma.GI().NewIdentity(recipe), 60);
            person.addGoods4Bag(recipe, 1, gi: piece);
            // A forged piece lies in the bag under a key that isn't simply taken from the recipe
            // here, so it is looked up. Single also makes sure that no other forged piece is there
            // to confuse the checks.
            key = person.m_dicGoodsNum.Single(goods => goods.Value.IsForged).Key;
            // He must wear it, for the fight is meant to wear out what he has on.
            person.AddPD_ED(piece.toED(key)!.type, key, 1);
        });
        await Enter("17");
        int heard = guest.Heard.Count;
        Assert.True((await Fight(0, 2)).isSuc);
        await guest.Ask(FightMessages.Seen, new());
        // Exactly one news of wear may come for one fight; two would fail in Single.
        var worn = G_Fun.getObFromJosn<WS_FreeLS_FlushNJ_RC>(guest.Heard.Skip(heard).Single(msg => msg.eTag == WS_Enum.WS_FreeLS_FlushNJ).data!)!;
        Assert.Equal((key, 0), (worn.list.Single().n, worn.list.Single().nj));
        await guest.Ask(DungeonMessages.Leave, new());
        Assert.True((await guest.Ask(MarketMessages.Deal,
            new() { name = "一阶补天石", num = 1, e = SWBPOneClickType.购买, m_oType = MarketTypeE.LingShi, tagN = "炼丹童子" })).isSuc);
        Assert.True((await guest.Ask(UseMessages.Use, new() { n = key, _type = SWBPOneClickType.修复, num = 1 })).isSuc);
        // The stone brings it to 100, far above the 2 it started with.
        Assert.Equal(100, (double)(await Person())["m_dicGoodsNum"]![key]!["NaiJiu"]!);
    }

    /// <summary>
    /// A fight led by hand has no outcome in its first answer; it is decided while the clock runs,
    /// and must pay as a quick one does.
    /// </summary>
    [Fact]
    public async Task A_fight_that_he_leads_himself_counts_at_its_end()
    {
        await Grow(9000);
        await Enter("17");
        var fencer = new Fencer(guest);
        var begun = await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 2 });
        // Joins before time moves, so he is there to choose. The loop that follows moves the clock
        // by one second at a time until no fight is left without an end.
        await fencer.Join(G_Fun.getObFromJosn<MB_RecData>(begun.recData)!);
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        // Shows that he was really asked; a fight that ran by itself would pay too and prove
        // nothing here.
        Assert.True(fencer.Choices > 0);
        Assert.Equal(38, (double)(await Person()).SelectToken("m_dicGoodsNum.灵石.num")!);
        await world.SeeOff(guest); // he has never looked at its end
        guest = await world.Visitor("甲");
        await guest.Come();
        await guest.Enter();
        // Exactly one line tells him of the outcome, since he hadn't watched it before he left.
        Assert.Single((await guest.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.SystemE })).list_h, line => line.c!.EndsWith("的那一仗打完了：你赢了。", StringComparison.Ordinal));
    }

    /// <summary>
    /// Loses twelve times to the same opponent. If the wounds he deals stayed, they would add up,
    /// and a later round could be won.
    /// </summary>
    [Fact]
    public async Task Nobody_waits_there_with_the_wounds_of_the_last_visitor()
    {
        await Grow(0);
        await Enter("20");
        for (int i = 0; i < 12; i++)
        {
            Assert.False(G_Fun.getObFromJosn<MB_RecData>((await Fight(0, 4)).recData)!.isLeftWin);
            // He himself must be fresh each time, or his own wounds would decide the rounds.
            await world.Change("甲", who => who.Person.flushHPMP());
        }
        Assert.True((await guest.Ask(WorldMessages.Ancestor, new())).isSuc); // and whoever has lost so often still finds the door
    }

    /// <summary>
    /// The old visitor isn't seen off: the new one comes while the run is still going.
    /// </summary>
    [Fact]
    public async Task Who_lost_his_line_goes_on_where_he_was()
    {
        await Grow(9000);
        await Enter("17");
        await Fight(0, 2);
        guest = await world.Visitor("甲");
        await guest.Come();
        var there = (await guest.Ask(WorldMessages.Ancestor, new())).fb_c!;
        // Both the dungeon and the progress come back; 10003 is where the victory over the crab
        // leads.
        Assert.Equal(("17", true), (there.nowFB, there.dicFB_Run.ContainsKey("10003")));
        Assert.True((await Enter("17")).isSuc); // and pays no second time
    }

    /// <summary>
    /// Reads the tables alone, without playing: each dungeon that is shown needs an entry, somebody
    /// to meet and an end.
    /// </summary>
    [Fact]
    public async Task Every_dungeon_has_a_way_in_somebody_who_waits_and_an_end()
    {
        // Collects the faults and doesn't stop at the first, so one run names all the dungeons
        // that need work.
        List<string> faults = [];
        await world.Change("甲", _ =>
        {
            foreach (var dungeon in FuBenD_Ma.GI().getD().Values.Where(row => !row.isUnShow))
            {
                var part = world.Rules.Maps.Of(dungeon.CPart);
                // The places of this part; the entry and whoever is scheduled there must stand on
                // one of them.
                var places = ManageExploreData.loadPlaceData(Manage.getPlaceFileName(Manage.OnlineChapter, dungeon.CPart)).pos_data;
                if (!places.ContainsKey(PlaceKey.Of(dungeon.pos![0], dungeon.pos[1]))) faults.Add(dungeon.name + " has no entry");
                // Somebody counts only if he goes away once he was dealt with and the table of
                // persons knows him; isCheck: false lets an unknown name come back as null.
                if (!part.Schedule.data.Values.Any(entry => entry.isRemove && ManagePerson.GI().getPDByName(entry.name!, isCheck: false) != null))
                    faults.Add(dungeon.name + " is empty");
                // Reports just the first one who is lost, so another may show up after that one
                // was put right.
                if (part.Schedule.data.Values.FirstOrDefault(entry => !places.ContainsKey(PlaceKey.Of(entry.m_vPos))) is { } lost)
                    faults.Add($"{dungeon.name}: {lost.name} stands nowhere");
                // One node with any of the three words is enough: finished, passed or gone out.
                if (!part.Menus.m_oData.data.Values.Any(node => node.rewardName?.Any(word => word is "副本结束" or "副本-通过" or "副本-退出") == true))
                    faults.Add(dungeon.name + " has no end");
            }
        });
        Assert.Empty(faults);
    }

    /// <summary>
    /// Each row is a closed door and the beginning of what he is told there. The guest is as he
    /// came, without stone, sect or enough experience.
    /// </summary>
    [Theory]
    [InlineData("62", "没有该物品")] // no stone of the void
    [InlineData("1000", "你还没有宗门。")]
    [InlineData("4000", "门槛认得人")] // nobody is struck before his time
    [InlineData("44", "先把【上山那天】走到底。")]
    [InlineData("99", "")]
    public async Task Some_doors_are_closed(string id, string why)
    {
        var reply = await Enter(id);
        Assert.False(reply.isSuc);
        Assert.StartsWith(why, reply.tips);
    }

    /// <summary>
    /// behind is the realm he stands in, and after is the one he must have once the thunder was
    /// survived.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 6)] // he grew up elsewhere, between two of them
    public async Task A_tribulation_that_was_survived_opens_the_next_realm(int behind, int after)
    {
        double cap = 0;
        // Sets his realm and looks up its upper end in one go: the assignment yields the number
        // that getCanToJJ gets.
        await world.Change("甲", who => cap = XiuLianJingJie.GI().getCanToJJ(who.Person.m_uJJ_Idx = behind).to);
        await Grow(cap);
        // The doors lie in a row: 4000 for realm 0, 4001 for realm 1.
        var clouds = await Enter($"{4000 + behind}");
        // A made map is sent along only for the second case.
        Assert.Equal((true, behind > 0), (clouds.isSuc, clouds.gen_dic_map.Count > 0)); // only the first ones are in the game's own tables
        bool isWon = false;
        // Even a strong one may lose, so he gets up to twenty tries and stops at the first win.
        for (int i = 0; i < 20 && !isWon; i++)
        {
            await Grow(cap * 5); // whoever is that strong already
            isWon = G_Fun.getObFromJosn<MB_RecData>((await Fight(0, 1)).recData)!.isLeftWin;
        }
        Assert.True(isWon);
        Assert.Equal(after, (int)(await Person())["m_uJJ_Idx"]!);
    }

    /// <summary>
    /// Goes through the realm by each of its means in turn: answer, give, open, give up. The order
    /// matters, since the box and the hearth stay closed until those before them are gone.
    /// </summary>
    [Fact]
    public async Task The_illusion_realm_lets_through_who_answers_pays_or_gives_up()
    {
        // The stone opens the door; without it 62 is refused.
        await world.Change("甲", who => who.Person.addGoods4Bag("虚空石", 1));
        Assert.True((await Enter("62")).isSuc);
        List<(string Kind, WS_FB_BaseInfo Ask)> ways = [];
        await world.Change("甲", who =>
        {
            // Builds the requests from the map he is standing in and not from fixed ids, for the
            // realm changes from day to day. The kind is the first word on the button, and the
            // place comes from the schedule under the same id.
            var part = world.Rules.Maps.Of(who.Place);
            foreach (var menu in part.Menus.m_oData.data.Values.Where(menu => menu.actionText != null && menu.posTo != null))
                ways.Add((menu.actionText![0],
                    new() { f_id = menu.id!, to_id = menu.resultTo![0], x = part.Schedule.data[menu.id!].m_vPos.x, y = part.Schedule.data[menu.id!].m_vPos.y }));
        });
        // The first way of that kind; it throws if today's realm has none.
        WS_FB_BaseInfo Way(string kind) => ways.First(way => way.Kind == kind).Ask;

        var question = await guest.Ask(IllusionMessages.Quiz, Way("答题"));
        string right = "";
        // The answer is looked up by the id of the question that was put, so it fits only this
        // one.
        await world.Change("甲", _ => right = DaTiManage.GI().getDByID(question.dt_id).Right);
        Assert.Equal("答错了。今天再问，一回花1点行动力。", (await guest.Ask(IllusionMessages.Answer, new() { answer = "不知道" })).tips);
        Assert.Equal("答错了。今天再问，一回花1点行动力。", (await guest.Ask(IllusionMessages.Answer, new() { answer = right })).tips); // one try for a question
        // A wrong answer has used up the question, so a new one must be asked before he can try
        // again.
        await guest.Ask(IllusionMessages.Quiz, Way("答题"));
        Assert.Equal("", (await guest.Ask(IllusionMessages.Answer, new() { answer = "" })).f_id); // he thought too long
        question = await guest.Ask(IllusionMessages.Quiz, Way("答题"));
        // Looked up again, because another question was put.
        await world.Change("甲", _ => right = DaTiManage.GI().getDByID(question.dt_id).Right);
        // The answer names whoever goes away, so the game knows whom to remove.
        Assert.Equal(Way("答题").f_id, (await guest.Ask(IllusionMessages.Answer, new() { answer = right })).f_id);
        Assert.False((await guest.Ask(IllusionMessages.Quiz, Way("答题"))).isSuc); // he has gone

        Assert.False((await guest.Ask(IllusionMessages.OpenBox, Way("打开"))).isSuc); // two stand before it
        // A gift to both who want to talk clears the way to the box.
        foreach (var soul in ways.Where(way => way.Kind == "谈话")) Assert.True((await guest.Ask(IllusionMessages.Give, soul.Ask)).isSuc);
        Assert.True((await guest.Ask(IllusionMessages.OpenBox, Way("打开"))).isSuc);
        Assert.False((await guest.Ask(IllusionMessages.OpenBox, Way("打开"))).isSuc);
        var hearth = Way("添根柴");
        Task<WS_FreeFB_RunOneRC> Light() => guest.Ask(NodeMessages.Run, new() { id = hearth.to_id, f_id = hearth.f_id, x = hearth.x, y = hearth.y });
        // The hearth can't be lit while fights are still open; the same request succeeds once they
        // were given up.
        Assert.False((await Light()).isSuc);
        foreach (var fight in ways.Where(way => way.Kind == "一战")) Assert.True((await guest.Ask(IllusionMessages.GiveUp, fight.Ask)).isSuc);
        Assert.True((await Light()).isSuc);
        // Seven points are gone, 1 + 2 + 1 + 3, which leaves 17 of 24.
        Assert.Equal(17, (int)(await Person())["m_uXingDongLi"]!); // the way in, two more questions, a silence, three fights that weren't fought
    }

    /// <summary>It is another one each day, but not around somebody who walks there.</summary>
    [Fact]
    public async Task Whoever_is_in_the_illusion_realm_at_midnight_meets_those_whom_he_sees()
    {
        await Grow(9000);
        await world.Change("甲", who => who.Person.addGoods4Bag("虚空石", 1));
        // Kept from before midnight: this is what his game shows and goes by.
        var map = (await Enter("62")).gen_dic_map["62"];
        world.Pass(TimeSpan.FromDays(1));
        // Without points he can't pay for 17, so the refusal leaves him where he is.
        await world.Change("甲", who => who.Person.m_uXingDongLi = 0);
        Assert.False((await guest.Ask(DungeonMessages.Enter, new() { fb_id = "17" })).isSuc); // too tired to go elsewhere, he is still here
        // seen holds the names from the old map, met those of the opponents who really came to the
        // fight.
        List<string> seen = [], met = [];
        foreach (var menu in map.mca_d["data"]!.Values().Where(menu => (string?)menu["actionText"]?[0] == "一战"))
        {
            string id = (string)menu["id"]!;
            var at = map.exp_d["data"]![id]!["pos"]!;
            var fight = await guest.Ask(FightMessages.Fight, new() { f_id = id, to_id = (string)menu["resultTo"]![0]!, x = (int)at[0]!, y = (int)at[1]!, isFastBattle = true });
            seen.Add((string)menu["name"]!);
            // The guest fights on the left, so the first one on the other side is his opponent.
            met.Add(G_Fun.getObFromJosn<MB_RecData>(fight.recData)!.m_aryRunRoleD.First(fighter => !fighter.m_bIsLeft).name);
            await guest.Ask(FightMessages.Seen, new());
            await world.Change("甲", who =>
            {
                who.Person.flushHPMP();
                // Puts the next node into the run by hand, so a defeat doesn't keep him from the
                // remaining fights.
                world.Rules.Runs.HasHappened(who, world.Rules.Maps.Of(who).Node(id + "01")!); // however it went, he goes on to the next
            });
        }
        Assert.Equal(seen, met);
        // Compared as text, because the two maps were parsed apart and are different objects in
        // any case.
        Assert.NotEqual($"{map.mca_d}", $"{(await Enter("62")).gen_dic_map["62"].mca_d}"); // his game begins again, with the new day
    }

    /// <summary>
    /// Measures the strength of the opponents after a defeat and again after a victory, with his
    /// own experience held at 1000.
    /// </summary>
    [Fact]
    public async Task In_the_illusion_realm_opponents_grow_with_his_victories_and_not_with_his_defeats()
    {
        await Grow(1000);
        await world.Change("甲", who => who.Person.addGoods4Bag("虚空石", 1));
        await Enter("62");
        MC_ActionOne_D fight = null!;
        WS_FreeFB_StartBattleC ask = null!;
        double strength = 0;
        // Takes what he has done in this run into account. Rounded to one digit, so that the exact
        // comparisons below don't fail on the last places of a double.
        Task Measure() => world.Change("甲", who => strength = Math.Round(LifeIllusion.StrengthFor(who, world.Rules.Runs.Done(who)), 1));
        await world.Change("甲", who =>
        {
            var part = world.Rules.Maps.Of(who.Place);
            var (menu, at) = part.Menus.m_oData.data.Values.Where(menu => menu.actionText?[0] == "一战").Select(menu => (menu, part.Schedule.data[menu.id!].m_vPos)).First();
            fight = part.Node(menu.resultTo![0])!;
            ask = new() { f_id = menu.id!, to_id = fight.id!, x = at.x, y = at.y, isFastBattle = true };
            // Next to no life left, so that he surely loses the first fight.
            who.Person.m_uPD_NowHP = M_PData.LeastHP + 1;
        });
        Assert.False(G_Fun.getObFromJosn<MB_RecData>((await guest.Ask(FightMessages.Fight, ask)).recData)!.isLeftWin);
        await Measure();
        // A defeat leaves the opponents at 700, seven tenths of his 1000.
        Assert.Equal(700, strength);
        // Enters the node that follows a won battle without fighting, so the victory doesn't
        // depend on luck.
        await world.Change("甲", who => world.Rules.Runs.HasHappened(who, world.Rules.Maps.Of(who.Place).Node(fight.battleEndTo![0])!));
        await Measure();
        // One victory adds 7.5 percent: 700 * 1.075 = 752.5.
        Assert.Equal(752.5, strength);
    }

    /// <summary>
    /// In 43 he plays another person with a save of his own. What that one has and spends must stay
    /// apart from what 甲 has at home.
    /// </summary>
    [Fact]
    public async Task As_somebody_else_he_has_nothing_of_his_own_and_takes_nothing_home()
    {
        await world.Change("甲", who => who.Person.addGoods4Bag("盐豆一碟", 3));
        // Three dishes give the full 100; the test after this one brings two and gets only a part.
        Assert.Equal(100, (await guest.Ask(BedroomMessages.Strengthen, new() { fb_id = "43", type = "物品", num = 3 })).fb_ws_d["43"].ft_rate);
        var other = (await Enter("43")).fb_sd!["m_oPlayer"]!;
        // The other one has three points and no stones at all, whatever 甲 has in his purse.
        Assert.Equal((3, null), ((int)other["m_uXingDongLi"]!, other.SelectToken("m_dicGoodsNum.灵石")));
        Assert.Equal((7, 2000), ((int)other["m_uAge"]!, (double)other["m_uXiuZhenExp"]!)); // as strong as those who come to its end
        Assert.False((await guest.Ask(DeedMessages.Search, new())).isSuc);
        Assert.False((await guest.Ask(BedroomMessages.PassDay, new())).isSuc); // he isn't tired yet
        // Uses up the three points, so the fourth try fails and the day may end.
        for (int i = 0; i < 3; i++) Assert.True((await guest.Ask(BedroomMessages.Practise, new() { type = "心法" })).isSuc);
        Assert.False((await guest.Ask(BedroomMessages.Practise, new() { type = "心法" })).isSuc);
        var morning = await guest.Ask(BedroomMessages.PassDay, new());
        Assert.True(morning.isSuc);
        Assert.Equal(["10120"], morning.dicFB_Run.Keys); // whoever comes on the second day
        // The other one's calendar has moved on by a day, though the clock of the world wasn't
        // touched.
        await world.Change("甲", who => Assert.Equal((1, 2), (who.Role!.m_uMonth, who.Role.m_uDay)));
        Assert.True((await guest.Ask(BedroomMessages.Practise, new() { type = "内功" })).isSuc);
        await guest.Ask(DungeonMessages.Leave, new());
        var person = await Person();
        // His own numbers: the way in is paid, while the points that the other one spent are not
        // missing here.
        Assert.Equal((23, 30), ((int)person["m_uXingDongLi"]!, (int)person.SelectToken("m_dicGoodsNum.灵石.num")!));
    }

    /// <summary>
    /// The fight is fought with less than the full strength, so its wounds have to be translated
    /// back.
    /// </summary>
    [Fact]
    public async Task Whoever_has_only_a_part_of_his_strength_takes_home_no_more_than_his_wounds()
    {
        // Two dishes, one short of the three that give everything.
        await world.Change("甲", who => who.Person.addGoods4Bag("盐豆一碟", 2));
        await guest.Ask(BedroomMessages.Strengthen, new() { fb_id = "43", type = "物品", num = 2 });
        await Enter("43");
        (int x, int y) at = default;
        await world.Change("甲", who =>
        {
            // The place is read from the schedule, so the test holds if he is moved on the map.
            at = world.Rules.Maps.Of(who.Place).Schedule.data["11"].m_vPos;
            (who.Playing.m_oPlayer!.XiuZhenExp, who.Playing.m_oPlayer.BodyExp) = (9000, 9000);
        });
        var fight = await guest.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = at.x, y = at.y, isFastBattle = true });
        // The hero stands first in the record, with the life and the smaller maximum he had in the
        // fight.
        var hero = G_Fun.getObFromJosn<MB_RecData>(fight.recData)!.m_aryRunRoleD[0];
        await world.Change("甲", who =>
        {
            var after = Calculate.getBRD_ByPData(who.Playing.m_oPlayer!, true);
            Assert.True(hero.max_hp < after.max_hp);
            // Wounds go home as a share of the whole: with 30 of 60 left in the fight, he must
            // have 50 of 100 afterwards. Copying the bare number would make him look worse hurt
            // than he was.
            Assert.Equal((float)hero.hp / hero.max_hp, (float)after.hp / after.max_hp, 0.001f);
        });
    }

    /// <summary>
    /// Covers both a game that stayed open and one that came back in the middle of the day it was
    /// playing.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_came_to_him_while_he_was_somebody_else_he_hears_when_he_is_himself_again(bool hasComeBack)
    {
        await Enter("43");
        if (hasComeBack)
        {
            await guest.ComeBack();
            await guest.Ask(new WS_Msg { tag = guest.NextTag(), eTag = WorldMessages.Loaded.Code, data = "{}" }); // only a game can read the answer
        }
        int heard = guest.Heard.Count;
        // The gift goes to 甲 himself, while his game shows the bag of somebody else; news of it
        // now would change the wrong bag.
        Assert.True(await world.Server.Give("甲", "灵石", 50));
        Assert.DoesNotContain(guest.Heard.Skip(heard), msg => msg.eTag == GoodsMessages.BagChanged.Code);
        await guest.Ask(DungeonMessages.Leave, new());
        await guest.Ask(LoginMessages.Ping); // it comes after the answer that leads him out
        var news = guest.Heard.Skip(heard).Where(msg => msg.eTag == GoodsMessages.BagChanged.Code).Select(msg => G_Fun.getObFromJosn<WS_FreeFlushGoods4GameRC>(msg.data!)!);
        // Single makes sure that the gift is told once, not a second time for the one who came
        // back.
        Assert.Equal(("灵石", 50), news.Select(goods => (goods.name, goods.add)).Single());
    }

    [Fact]
    public async Task Whoever_comes_to_the_end_of_a_day_of_his_childhood_has_learned_from_it_himself()
    {
        double before = 0;
        await world.Change("甲", who => before = who.Person.XiuZhenExp);
        await Enter("43");
        // Makes the other one strong enough for the last fight.
        await world.Change("甲", who => (who.Role!.m_oPlayer!.XiuZhenExp, who.Role.m_oPlayer.BodyExp) = (9e5, 9e5));
        Assert.True((await Fight(0, 4)).isSuc);
        await guest.Ask(DungeonMessages.Leave, new());
        // He has learned something, but the 900000 of the other one didn't become his own:
        // anything above 800000 fails.
        await world.Change("甲", who => Assert.InRange(who.Person.XiuZhenExp, before + 1, 8e5));
    }

    /// <summary>
    /// Two ways of telling meet here, leaving and the next request; only one of them may speak of
    /// the point.
    /// </summary>
    [Fact]
    public async Task An_action_point_that_came_while_he_was_somebody_else_is_told_once()
    {
        await world.Change("甲", who => who.Person.m_uXingDongLi = 9);
        await Enter("43");
        int heard = guest.Heard.Count;
        // Half an hour brings one point while he is away from himself.
        world.Pass(TimeSpan.FromMinutes(30));
        await guest.Ask(DungeonMessages.Leave, new());
        await guest.Ask(WorldMessages.Base, new());
        // One more minute and one more request, which would bring out a second telling.
        world.Pass(TimeSpan.FromMinutes(1));
        await guest.Ask(WorldMessages.Base, new());
        Assert.Single(guest.Heard.Skip(heard), msg => msg.eTag == ValueMessages.Points.Code);
    }

    /// <summary>
    /// The same request is refused while he is somebody else and accepted once he is back, so
    /// nothing but the role can be the reason.
    /// </summary>
    [Fact]
    public async Task Whoever_lives_a_day_again_pays_no_journeys_with_its_strength()
    {
        await world.Change("甲", who => world.Rules.Data.Change($"INSERT INTO journey (c, fb, cleared) VALUES ({who.Id}, 20, 1)"));
        await Enter("43");
        Assert.False((await guest.Ask(DungeonMessages.Sweep, new() { id = 20 })).isSuc);
        await guest.Ask(DungeonMessages.Leave, new());
        Assert.True((await guest.Ask(DungeonMessages.Sweep, new() { id = 20 })).isSuc);
    }

    /// <summary>
    /// The gong takes the same questions as the illusion realm, but in an ordinary dungeon with
    /// fixed ids.
    /// </summary>
    [Fact]
    public async Task A_gong_that_asks_goes_when_it_was_answered()
    {
        await Grow(2000);
        Assert.True((await Enter("11")).isSuc);
        var gong = new WS_FB_BaseInfo { f_id = "10130", to_id = "200501", x = -1, y = 3 };
        var question = await guest.Ask(IllusionMessages.Quiz, gong);
        string right = "";
        await world.Change("甲", _ => right = DaTiManage.GI().getDByID(question.dt_id).Right);
        // The answer names the gong itself as gone, and a further question to it is refused.
        Assert.Equal("10130", (await guest.Ask(IllusionMessages.Answer, new() { answer = right })).f_id);
        Assert.False((await guest.Ask(IllusionMessages.Quiz, gong)).isSuc);
    }

    /// <summary>
    /// isCalled means that the guest has made the offer and the friend takes it up while he sits
    /// before a question. Otherwise he leaves the question to take up the friend's offer.
    /// </summary>
    [Theory]
    [InlineData(1, true, 0)]
    [InlineData(2, true, 0)] // the second question of a day costs a point
    [InlineData(1, false, 1)] // who goes to a duel himself has given up
    public async Task Whoever_is_called_to_a_duel_before_he_can_answer_is_asked_anew_for_nothing(int questions, bool isCalled, double price)
    {
        await Grow(2000);
        var friend = await world.Guest("乙");
        foreach (string name in (string[])["甲", "乙"]) await world.Change(name, who => who.Person.addGoods4Bag("灵石", 1));
        int account = 0;
        // The account of whoever makes the offer; the other one names it when he comes to fight.
        await world.Change(isCalled ? "甲" : "乙", who => account = who.Account);
        Assert.True((await (isCalled ? guest : friend).Ask(DuelMessages.Offer, new())).isSuc);
        Assert.True((await Enter("11")).isSuc);
        var gong = new WS_FB_BaseInfo { f_id = "10130", to_id = "200501", x = -1, y = 3 };
        for (int i = 0; i < questions; i++) Assert.True((await guest.Ask(IllusionMessages.Quiz, gong)).isSuc);
        // Read after the questions so far were paid for, so only the one after the duel is
        // measured.
        double before = (double)(await Person())["m_uXingDongLi"]!;
        Assert.True((await (isCalled ? friend : guest).Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.YueZhan, pk_id = account })).isSuc);
        Assert.True((await guest.Ask(IllusionMessages.Quiz, gong)).isSuc);
        // Called away after two questions, he pays 0 for the next. If he went himself after one,
        // it counts as the second of the day and costs 1.
        Assert.Equal(before - price, (double)(await Person())["m_uXingDongLi"]!);
    }

    /// <summary>
    /// Wins in today's lucky realm first, then compares what was paid with what the game's page
    /// promises.
    /// </summary>
    [Fact]
    public async Task On_its_lucky_day_a_realm_of_the_elements_promises_what_it_pays()
    {
        (int x, int y) chief = default;
        string lucky = "";
        await Grow(11_000);
        await world.Change("甲", who =>
        {
            who.Person.BodyExp = 200_000; // whoever waits there is no match for him
            lucky = world.Rules.Encounters.Lucky(who)!;
            var journey = FuBenD_Ma.GI().getD4ID(lucky)!;
            // Whoever guards the realm is found by name, for the lucky realm, and with it the
            // place, changes.
            chief = world.Rules.Maps.Of(journey.CPart).Schedule.data.Values.First(entry => entry.name == journey.guard).m_vPos;
        });
        double before = await world.Held("甲", "灵石");
        await Enter(lucky);
        // Relies on the fight with the guard running from 10001 to 10002 in whichever realm is
        // lucky.
        Assert.True((await Fight(chief.x, chief.y)).isSuc);
        double paid = await world.Held("甲", "灵石") - before;
        await guest.Ask(DungeonMessages.Leave, new());
        using var game = await world.PlayApart("甲");
        game.Run(() => game.Ui.ShowFS_LiLianWin(isWH: true));
        // The page opens some time after the call, so it has to be waited for.
        Playing.Until(game, () => FS_LiLianMa.GI() != null);
        game.Run(() =>
        {
            var page = FS_LiLianMa.GI()!;
            // Opens the group by its own callback; the rows are read only after that.
            page.Groups.Single(realm => realm.Name == "筑基").cb!();
            Assert.EndsWith($"至多{paid}灵石", page.listP.Single(row => row.D.id == lucky).m_oJinJieL.Text);
            // No other row may promise the same sum, or the lucky day would not show.
            Assert.DoesNotContain(page.listP, row => row.D.id != lucky && row.m_oJinJieL.Text.EndsWith($"至多{paid}灵石"));
        });
    }

    /// <summary>
    /// He stands at the cap with his experience but has none of the body. A chore is refused only
    /// where he would gain nothing by it.
    /// </summary>
    [Fact]
    public async Task Nobody_spends_hours_on_a_chore_that_teaches_him_nothing_before_the_thunder()
    {
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (XiuLianJingJie.GI().getCanToJJ(0).to, 0));
        // The refusal is read from the table of words, so the test doesn't break when its wording
        // changes.
        Assert.Equal(world.Rules.Words.回绝["境界不足"], (await guest.Ask(BedroomMessages.DoChore, new() { n = "守丹房" })).tips);
        Assert.True((await guest.Ask(BedroomMessages.DoChore, new() { n = "背石铺路" })).isSuc);
    }

    [Fact]
    public async Task Whoever_sees_that_he_has_learned_enough_for_a_chore_does_it()
    {
        // 999 is what is stored. The nine minutes since are earned but not yet paid, and the check
        // for the chore has to count them.
        await Grow(999);
        world.Pass(TimeSpan.FromMinutes(9)); // he will be paid in a minute
        Assert.Null((await guest.Ask(BedroomMessages.DoChore, new() { n = "抄经" })).tips);
    }

    /// <summary>
    /// Real hours must pass between two chores, and before a journey can be collected.
    /// </summary>
    [Fact]
    public async Task Chores_need_their_time_and_a_journey_pays_for_the_hours()
    {
        await Grow(0);
        Assert.True((await guest.Ask(BedroomMessages.DoChore, new() { n = "扫山门" })).isSuc);
        Assert.Equal("歇一歇，活计不会跑。", (await guest.Ask(BedroomMessages.DoChore, new() { n = "扫山门" })).tips);
        world.Pass(TimeSpan.FromMinutes(15));
        // Fifteen minutes later the same chore is open again.
        Assert.True((await guest.Ask(BedroomMessages.DoChore, new() { n = "扫山门" })).isSuc);
        Assert.Equal(6, (double)(await Person())["m_uXiuZhenExp"]!);

        Assert.StartsWith("韩不挪没跟你同路", (await guest.Ask(BedroomMessages.Journey, new() { id = "45" })).tips); // that is the journey of somebody who doesn't travel with him
        Assert.True((await guest.Ask(BedroomMessages.Journey, new() { id = "40" })).isSuc);
        // Too early: the journey has only just begun, so it can't be collected.
        Assert.False((await guest.Ask(DungeonMessages.Sweep, new() { id = 40, type = "任务挂机" })).isSuc);
        world.Pass(TimeSpan.FromHours(30));
        await guest.Ask(WorldMessages.Base, new());
        // He is told once that it is over, and Single fails if the news is repeated.
        Assert.Single(guest.Heard, msg => msg.data?.Contains("回卧室") == true);
        Assert.True((await guest.Ask(DungeonMessages.Sweep, new() { id = 40, type = "任务挂机" })).isSuc);
        // The journey adds 27 stones to 30, which makes 57; the sweep that was refused has paid
        // nothing.
        Assert.Equal(30 + (3 * 9), (double)(await Person()).SelectToken("m_dicGoodsNum.灵石.num")!);
    }

    /// <summary>
    /// The friend's name must leave the bedroom together with the friend, without a request from
    /// the guest.
    /// </summary>
    [Fact]
    public async Task The_opportunities_of_a_friend_who_has_gone_make_way_for_his_own()
    {
        const string friend = "韩不挪";
        await world.Change("甲", who => Assert.Null(who.Person.TakeAlong(friend)));
        Assert.True((await guest.Ask(BedroomMessages.Follow, new() { n = friend })).isSuc);
        Assert.Equal(friend, (await guest.Ask(BedroomMessages.Base)).baseC.jiyu_pd_n);
        // Takes the friend away behind the messages, so the bedroom has to notice by itself.
        await world.Change("甲", who => who.Person.SubDW(0, friend));
        Assert.Equal("", (await guest.Ask(BedroomMessages.Base)).baseC.jiyu_pd_n);
    }

    [Fact]
    public async Task Whoever_journeys_where_no_table_leads_any_more_still_comes_in()
    {
        Assert.True((await guest.Ask(BedroomMessages.Journey, new() { id = "40" })).isSuc);
        // An id that no table knows, as if the journey had been taken out of the game.
        await world.Rules.Do(() => world.Rules.Data.Change($"UPDATE bedroom SET fb = 'gone'"));
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await guest.Ask(WorldMessages.Base, new())).isSuc);
        // The lost journey must not block a new one either.
        Assert.True((await guest.Ask(BedroomMessages.Journey, new() { id = "41" })).isSuc);
    }

    /// <summary>
    /// The first visit leaves traces of the role behind; the second one, a day later, must still be
    /// known as a role when the line comes back.
    /// </summary>
    [Fact]
    public async Task Whoever_comes_twice_as_somebody_else_is_so_after_a_night_too()
    {
        Assert.True((await Enter("43")).isSuc);
        Assert.True((await guest.Ask(DungeonMessages.Leave, new())).isSuc);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await Enter("43")).isSuc);
        await guest.ComeBack();
        await world.Change("甲", who => Assert.NotNull(who.Role));
    }

    /// <summary>
    /// Plays in a whole game, since the matter is a button that it shows.
    /// </summary>
    [Fact]
    public async Task What_was_eaten_on_a_journey_is_not_offered_again()
    {
        const string bowl = "没动过的碗", eat = "吃了再说";
        await Grow(5000);
        using var game = await world.PlayApart("甲");
        game.Run(() => LiLianMa.EnterFuBen4ID("11"));
        // The chapter alone isn't enough: the waiting window must be gone too before he can act.
        Playing.Until(game, () => Manage.GI().m_uChapterPart == 11 && WaitingMa.GI() == null);
        // Puts him there at once, without checking the way or showing the walk.
        game.Run(() => ExploreManage.GI()!.goToPos((1, 3), isCheckMoveTo: false, isAni: false));
        // The condition also acts: with no card open it taps the bowl, and with a card whose first
        // button can be pressed it presses that. It ends when the card offers the meal as a button
        // that is switched off.
        Playing.Until(game, () =>
        {
            var card = CharacterManage.GI().getTopWin();
            if (card == null) ExploreManage.GI()!.m_ListNPCBtn.First(button => button.Name == bowl).Click();
            else if (card.Buttons[0] is not { IsEnabled: false }) card.Buttons[0].Click(); // he eats, and reads how it was
            return card?.Buttons.Exists(button => button is { Text: eat, IsEnabled: false }) == true;
        });
    }

    /// <summary>
    /// The same game stays open over midnight, so whatever it keeps in memory must be renewed too.
    /// </summary>
    [Fact]
    public async Task Those_who_bar_the_way_are_there_again_tomorrow_though_the_game_was_never_closed()
    {
        using var game = await world.PlayApart("甲");
        // Waits for the arrival, so that the counts below aren't taken on the old map.
        void Go(Action way, int to)
        {
            game.Run(way);
            Playing.Until(game, () => Manage.GI().m_uChapterPart == to && WaitingMa.GI() == null);
        }
        // The number comes out through a local, because Run takes an action without a result.
        int Barred()
        {
            int ways = 0;
            game.Run(() => ways = ExploreManage.GI()!.getStopPosC_D().Count);
            return ways;
        }
        Go(() => LiLianMa.EnterFuBen4ID("15"), 15);
        Assert.Equal(2, Barred());
        // Sends both of them away in the game alone, without a fight.
        game.Run(() => Manage.RunPosTo(["10003", "10007"])); // beaten
        Assert.Equal(0, Barred());
        Go(LiLianMa.Left, MapPart.Home);
        world.Pass(TimeSpan.FromDays(1));
        Go(() => LiLianMa.EnterFuBen4ID("15"), 15);
        Assert.Equal(2, Barred());
    }

    /// <summary>Carries the cub off, wakes its mother, and turns back before the end.</summary>
    [Fact]
    public async Task Who_has_turned_back_finds_a_journey_on_another_day_as_it_was_before_him()
    {
        // The first mark belongs to the visit, the second to the whole day.
        List<string> marks = ["副本_抱着熊", "副本_熊醒"];
        await Grow(60_000);
        await Enter("13");
        // He takes the cub first; the fight that follows wakes its mother.
        Assert.True((await guest.Ask(NodeMessages.Run, new() { f_id = "10001", id = "10003", x = 0, y = 3 })).isSuc);
        Assert.True((await guest.Ask(FightMessages.Fight, new() { f_id = "10011", to_id = "10013", x = -1, y = 2, isFastBattle = true })).isSuc);
        await guest.Ask(FightMessages.Seen, new());
        await guest.Ask(DungeonMessages.Leave, new());
        await Enter("13");
        await world.Change("甲", who => Assert.Equal([marks[1]], marks.Where(who.Save.IsMarked))); // she is awake all day, and the cub sleeps in its hat
        await guest.Ask(DungeonMessages.Leave, new());
        world.Pass(TimeSpan.FromDays(1));
        using var game = await world.PlayApart("甲");
        game.Run(() => LiLianMa.EnterFuBen4ID("13"));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == 13 && WaitingMa.GI() == null);
        // The game's own save must be clean as well; it is read here apart from the server's,
        // which is checked next.
        game.Run(() => Assert.Equal((0, 1), (marks.Count(game.Saves.getSaveData().IsMarked), ExploreManage.GI()!.getStopPosC_D().Count))); // the wind bars the way again
        await world.Change("甲", who => Assert.DoesNotContain(marks, who.Save.IsMarked));
    }

    /// <summary>
    /// The game is opened while he is still inside, after the family was brought together, so it
    /// has to build the map from the stored run.
    /// </summary>
    [Fact]
    public async Task Nobody_eats_from_the_bowl_of_those_who_have_come_home_to_supper()
    {
        await Grow(5000);
        await Enter("11");
        // Three nodes in order: where from, where to, and the place of the first.
        foreach (var (from, to, x, y) in ((string, string, int, int)[])[("10003", "10002", 1, 3), ("10008", "10009", 0, 1), ("10014", "10015", 0, 0)])
            Assert.True((await guest.Ask(NodeMessages.Run, new() { f_id = from, id = to, x = x, y = y })).isSuc);
        using var game = await world.PlayApart("甲");
        // PlaceOf gives null for somebody who isn't on the map.
        game.Run(() => Assert.Equal((11, null), (Manage.GI().m_uChapterPart, ExploreManage.GI()!.PlaceOf("没动过的碗"))));
    }

    /// <summary>
    /// Finishes the journey by messages, looks at it in a game that is opened afterwards, and comes
    /// back on another day.
    /// </summary>
    [Fact]
    public async Task A_journey_stays_at_its_end_for_whoever_walks_back_and_begins_anew_on_another_day()
    {
        await Grow(60_000);
        await Enter("13");
        // By these three steps the cub goes back to its mother and the end is reached, so nothing
        // should bar the ridge any more.
        foreach (var (from, to, x, y) in ((string, string, int, int)[])[("10001", "10003", 0, 3), ("10011", "10012", -1, 2), ("10014", "10015", 0, 0)])
            Assert.True((await guest.Ask(NodeMessages.Run, new() { f_id = from, id = to, x = x, y = y })).isSuc);
        using var game = await world.PlayApart("甲");
        (int, int, bool) Ridge()
        {
            (int, int, bool) seen = default;
            // Three facts from one moment: where he is, how many ways are barred, and whether the
            // place at (0, 1) has nothing left that is to come later.
            game.Run(() => seen = (Manage.GI().m_uChapterPart, ExploreManage.GI()!.getStopPosC_D().Count, ExploreManage.GI()!.getPosD_ByPos((0, 1))!.Later == null));
            return seen;
        }
        Assert.Equal((13, 0, true), Ridge()); // the wind has gone with the winter
        game.Run(() => Assert.DoesNotContain("爪印", ExploreManage.GI()!.getPosD_ByPos((-1, 2))!.description)); // with her cub she sleeps on
        game.Run(LeaveClick.OnClick); // nobody asks him whether he wants to, or tells him that the way stays open
        // He has to be home before the day passes, or the new entry would begin from inside.
        Playing.Until(game, () => Manage.GI().m_uChapterPart == MapPart.Home && WaitingMa.GI() == null);
        world.Pass(TimeSpan.FromDays(1));
        game.Run(() => LiLianMa.EnterFuBen4ID("13"));
        Playing.Until(game, () => Manage.GI().m_uChapterPart == 13 && WaitingMa.GI() == null);
        // All is as on the first day: one way barred again, and (0, 1) has its later state before
        // it.
        Assert.Equal((13, 1, false), Ridge());
    }
}

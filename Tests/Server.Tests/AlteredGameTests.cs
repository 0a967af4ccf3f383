/*
 * Sends the server requests that its own client would not offer and checks that they gain nothing.
 * Begin brings in a strong guest, 甲; the tests speak for him through cheat.Ask and reach past the
 * messages with world.Change to prepare or read what the server holds. What is allowed often
 * depends on where he stands, at home, in a dungeon or below, so the order of entering, leaving
 * and asking is part of each test. Time is moved by hand with world.Pass.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What somebody tries whose game has been altered. None of it gives him more than anybody else has.</summary>
public sealed class AlteredGameTests : WorldTests
{
    /// <summary>
    /// Numbers for Come: in OtherHalf nobody can register, while SecondHome is another home for
    /// somebody who already has one.
    /// </summary>
    const int OtherHalf = 5970, SecondHome = 5965;

    Visitor cheat = null!;

    protected override async Task Begin()
    {
        cheat = await world.Guest("甲");
        // Strong enough to win the fights below; a test that needs a defeat lowers both numbers to
        // 1 for a while.
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
    }

    /// <summary>
    /// Enters anew for each question, so it sees the present state. Goods without an entry count as
    /// 0, the same as goods used up.
    /// </summary>
    async Task<double> Own(string goods) => (double?)JObject.Parse(await cheat.Enter()).SelectToken($"m_oPlayer.m_dicGoodsNum.{goods}.num") ?? 0;

    /// <summary>
    /// Opponent and square stay the same, so two calls are about the same enemy and differ only in
    /// whether the fight is decided at once.
    /// </summary>
    Task<WS_FreeFB_StartBattleRC> Fight(bool isFast) => cheat.Ask(FightMessages.Fight, new() { f_id = "10001", to_id = "10002", x = 0, y = 2, isFastBattle = isFast });

    [Fact]
    public async Task Nobody_is_beaten_twice_in_two_fights_at_once()
    {
        await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        var fencer = new Fencer(cheat);
        var slow = await Fight(isFast: false);
        // The slow fight is still open, and that alone has to stop the fast one.
        Assert.Equal(Fights.Busy, (await Fight(isFast: true)).tips);
        // Once the slow fight is joined, the clock goes on second by second until no fight is left
        // without an end, so the stones are counted after the payment.
        await fencer.Join(G_Fun.getObFromJosn<MB_RecData>(slow.recData)!);
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        Assert.Equal(38, await Own("灵石"));
    }

    [Fact]
    public async Task Whoever_was_beaten_fights_again_only_when_he_has_rested()
    {
        await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        // Weakened so that he loses for certain, then made strong again, so the refusal that
        // follows can't be due to his strength.
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (1, 1));
        Assert.False(G_Fun.getObFromJosn<MB_RecData>((await Fight(isFast: true)).recData)!.isLeftWin);
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (9000, 9000));
        Assert.False((await Fight(isFast: true)).isSuc); // his friends are well again, and would win it for him one day
        // Leaving and entering again is the rest he needs; the same request succeeds right after
        // it.
        await cheat.Ask(DungeonMessages.Leave, new());
        await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        Assert.True((await Fight(isFast: true)).isSuc);
    }

    [Fact]
    public async Task What_practice_teaches_is_his_own_whoever_he_is_by_then()
    {
        // Begun as himself and not awaited: the fight is still open when he enters 43, where he
        // plays somebody else, and it ends there.
        await cheat.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.QieCuo });
        Assert.True((await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "43" })).isSuc);
        while (await world.Rules.Do(() => world.Rules.Data.Number($"SELECT count(*) FROM fight WHERE done IS NULL")) > 0) world.Pass(TimeSpan.FromSeconds(1));
        await world.Change("甲", who =>
        {
            // Role is the person he plays and must keep his 2000; the gain belongs to Person, who
            // had 9000 before.
            Assert.Equal(2000, who.Role!.m_oPlayer!.XiuZhenExp);
            Assert.True(who.Person.XiuZhenExp > 9000);
        });
    }

    [Fact]
    public async Task What_a_dungeon_lends_stays_there_however_he_leaves()
    {
        const string lent = "劈柴直拳碎片";
        // The stone is in the bag before 62 is entered, here as in the other tests that go there.
        await world.Change("甲", who => who.Person.addGoods4Bag("虚空石", 1));
        await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "62" });
        await world.Change("甲", who =>
        {
            // Puts him where an honest find would have left him: the piece is in the bag and the
            // run notes it as found, which marks it as lent.
            who.Person.addGoods4Bag(lent, 1);
            who.Save.m_dicPD_SD["阿飞"] = world.Rules.Family.Person("阿飞", 20);
            // The friend knows the art already, so the request to learn it from him can't fail for
            // want of a teacher.
            who.Save.m_dicPD_SD["阿飞"].addWG("武技", "劈柴直拳");
            world.Rules.Data.Change($"UPDATE run SET found = {lent} WHERE c = {who.Id}");
        });
        var sold = await cheat.Ask(MarketMessages.Deal, new() { name = lent, num = 1, e = SWBPOneClickType.出售, m_oType = MarketTypeE.LingShi, tagN = "炼丹童子" });
        // Three ways to turn the piece into something for a friend; they go through two different
        // messages and have to meet the same refusal.
        string?[] given =
        [
            (await cheat.Ask(ArtMessages.Learn, new() { n = "劈柴直拳", _type = SWBPOneClickType.学习, m_sPD_Name = "阿飞" })).tips,
            (await cheat.Ask(UseMessages.Use, new() { n = lent, num = 1, _type = SWBPOneClickType.学习, tag = "阿飞" })).tips,
            (await cheat.Ask(UseMessages.Use, new() { n = lent, num = 1, _type = SWBPOneClickType.参悟, tag = "阿飞" })).tips,
        ];
        Assert.All(given, refusal => Assert.Equal("借来的东西不能给别人。", refusal));
        var realm = (await cheat.Ask(RealmMessages.Worlds, new())).listR.Find(one => one.jj_idx == 3)!;
        var sent = await cheat.Ask(RealmMessages.Depart, new() { r_id = realm.id, zy = 1, ChooseGoodsDic = new() { [lent] = 1 } });
        // Neither the sale nor the journey went through, and the piece is still there, so a
        // refusal doesn't swallow it either.
        Assert.Equal((false, false, 1), (sold.isSuc, sent.isSuc, await Own(lent)));
        // He goes straight on into another dungeon without a Leave, and the lent piece has to be
        // gone that way too.
        Assert.True((await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "17" })).isSuc);
        Assert.Equal(0, await Own(lent));
    }

    [Fact]
    public async Task A_question_from_elsewhere_is_answered_nowhere()
    {
        await world.Change("甲", who => who.Person.addGoods4Bag("虚空石", 1));
        await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "62" });
        WS_FB_BaseInfo here = new();
        await world.Change("甲", who =>
        {
            // Place and menu are read from the server's own map, so the quiz is asked from the
            // right square and is really given.
            var part = world.Rules.Maps.Of(who.Place);
            var menu = part.Menus.m_oData.data.Values.First(menu => menu.actionText is ["答题", ..]);
            (here.f_id, here.x, here.y) = (menu.id!, part.Schedule.data[menu.id!].m_vPos.x, part.Schedule.data[menu.id!].m_vPos.y);
        });
        string question = (await cheat.Ask(IllusionMessages.Quiz, here)).dt_id, right = "";
        // The right answer is looked up, so what fails below is not his knowledge.
        await world.Change("甲", _ => right = DaTiManage.GI().getDByID(question).Right);
        await cheat.Ask(DungeonMessages.Leave, new());
        // Even the right answer is treated as a wrong one once he has left the place of the
        // question.
        Assert.Equal("答错了。今天再问，一回花1点行动力。", (await cheat.Ask(IllusionMessages.Answer, new() { answer = right })).tips);
    }

    [Fact]
    public async Task An_errand_is_paid_only_where_it_is_counted()
    {
        int sect = await world.Rules.Do(() =>
        {
            // Runs before the query and in the same Do, so that there is a sect for it to find.
            world.Rules.Natives.Everywhere();
            return world.Rules.Data.Number($"SELECT id FROM sect");
        });
        Assert.True((await cheat.Ask(SectMessages.Join, new() { zm_id = sect })).isSuc);
        Assert.True((await cheat.Ask(DungeonMessages.Enter, new() { fb_id = LiLianMa.Sect })).isSuc);
        // Two choices of the same person: the first merely asks what he wants, the second hands it
        // over.
        WS_FreeFB_RunOneC what = new() { f_id = "10021", id = "1002103" }, given = new() { f_id = "10021", id = "1002102" };
        await world.Change("甲", who =>
        {
            // Plenty of iron, so the row of gifts ends at the daily limit and not for lack of
            // goods.
            who.Person.addGoods4Bag("陨铁", 500);
            var at = world.Rules.Maps.Of(who).Schedule.data.Values.First(one => one.name == "补屋顶的长老").m_vPos;
            (what.x, what.y, given.x, given.y) = (at.x, at.y, at.x, at.y);
        });
        Assert.False((await cheat.Ask(NodeMessages.Run, what)).isSuc); // he only says what he looks for
        Assert.Equal(30, await Own("灵石"));
        // The loop goes one beyond the limit: calls 0 to MostHelps - 1 succeed, and the one with i
        // equal to MostHelps is refused.
        for (int i = 0; i <= DoneToday.MostHelps; i++) Assert.Equal(i < DoneToday.MostHelps, (await cheat.Ask(NodeMessages.Run, given)).isSuc);
    }

    [Theory]
    [InlineData("43", true)]
    [InlineData("17", false)] // its reward lay at the end of the way
    public async Task Only_whoever_was_somebody_else_is_rewarded_at_home(string dungeon, bool isRewarded)
    {
        // The finished journey is written straight into the table, so the dungeon needn't be
        // played.
        await world.Change("甲", who => world.Rules.Data.Change($"INSERT INTO journey (c, fb, cleared) VALUES ({who.Id}, {int.Parse(dungeon)}, 1)"));
        // The requests run from left to right: the first may bring the reward, the second must be
        // refused in either case.
        Assert.Equal((isRewarded, false),
            ((await cheat.Ask(BedroomMessages.Reward, new() { fb_id = dungeon })).isSuc, (await cheat.Ask(BedroomMessages.Reward, new() { fb_id = dungeon })).isSuc));
    }

    [Fact]
    public async Task Whoever_runs_to_and_fro_floods_nobody()
    {
        var friend = await world.Guest("乙");
        WS_FreeStandC here = new() { part = MapPart.Home }, there = new() { part = MapPart.Home, x = 1 };
        // The friend has to stand in the same part first, or he wouldn't be told of anybody's
        // steps there.
        await friend.Ask(PeopleMessages.Stand, here);
        // Switches between x = 0 and x = 1, so each request is a real move and not a repetition.
        for (int i = 0; i < 100; i++) await cheat.Ask(PeopleMessages.Stand, i % 2 == 0 ? here : there);
        // A question and its answer, so that the messages sent before have arrived when they are
        // counted.
        await friend.Ask(LoginMessages.Ping);
        // Of 100 moves he hears at least 10, so he is still kept informed, and at most 40, so the
        // rest is held back.
        Assert.InRange(friend.Heard.Count(msg => msg.eTag == WS_Enum.WS_FreeCompany), 10, 40);
        world.Pass(TimeSpan.FromSeconds(1));
        Assert.True((await cheat.Ask(PeopleMessages.Stand, here)).isSuc);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // the page lists only those who go along
    public async Task Whoever_stays_at_home_sees_where_no_art_leads(bool isThere)
    {
        const string art = "担水功";
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag("灵石", 10_000);
            var friend = who.Save.m_dicPD_SD["阿飞"] = world.Rules.Family.Person("阿飞", 20);
            friend.m_dicNameWG[art] = new(art, 1, -1, -1);
            // Stones and the friend's art are there in both cases; whether he goes along is the
            // only difference.
            if (isThere) who.Person.AddDW("1", -1, "阿飞");
        });
        Assert.Equal(isThere, (await cheat.Ask(CanWuMessages.Comprehend, new() { n = art, pd_n = "阿飞" })).isSuc);
    }

    [Fact]
    public async Task Only_gear_is_worn()
    {
        // He does own the pill, so the refusal is about its kind and not about a missing item.
        await world.Change("甲", who => who.Person.addGoods4Bag("养气丹", 1));
        Assert.False((await cheat.Ask(UseMessages.Use, new() { n = "养气丹", num = 1, _type = SWBPOneClickType.装备 })).isSuc);
    }

    [Theory]
    [InlineData("青龙-丹药 Lv.1", "养气丹", MarketTypeE.Normal, false, true)]
    [InlineData("炼丹童子", "猫耳青种子", MarketTypeE.Normal, false, false)] // he wants stones
    [InlineData("樊铁匠", "铁锅帽", MarketTypeE.Normal, false, false)] // he lives two hundred years earlier
    [InlineData("三界商人3", "斗笠丹", MarketTypeE.LingShi, true, false)]
    [InlineData("神秘商人", "洛阳铲", MarketTypeE.XianYu, true, false)]
    [InlineData("青龙-材料 Lv.1", "灵草", MarketTypeE.LingShi, true, true)]
    public async Task Everybody_sells_where_he_lives_and_for_what_he_takes(string seller, string goods, MarketTypeE money, bool isAbove, bool isBelow)
    {
        var deal = new WS_FreeBuyGoods4GameC { name = goods, num = 1, e = SWBPOneClickType.购买, m_oType = money, tagN = seller };
        async Task<bool> Buys(string who)
        {
            // Rich in copper, stones and jade alike, so a refused deal is never due to an empty
            // purse.
            await world.Change(who, one =>
            {
                one.Person.m_uTongQian = 100_000;
                one.Person.addGoods4Bag("灵石", 1000);
                world.Rules.Data.Change($"UPDATE account SET jade = 1000 WHERE id = {one.Account}");
            });
            bool isSold = (await cheat.Ask(MarketMessages.Deal, deal)).isSuc;
            // The bag has to agree with the answer: one piece after a sale, none after a refusal.
            Assert.Equal(isSold ? 1 : 0, await world.Held(who, goods));
            return isSold;
        }
        // The order matters: 甲 buys above first, and only then does GoDown make cheat speak for
        // the child below.
        Assert.Equal((isAbove, isBelow), (await Buys("甲"), await Buys(await world.GoDown(cheat))));
    }

    [Fact]
    public async Task Above_nobody_gives_copper_for_anything()
    {
        await world.Change("甲", who => who.Person.addGoods4Bag("养气丹", 9));
        Assert.False((await cheat.Ask(MarketMessages.Deal,
            new() { name = "养气丹", num = 9, e = SWBPOneClickType.出售所有, m_oType = MarketTypeE.Normal, tagN = "炼丹童子" })).isSuc);
        // All nine are still there, so the refused sale took nothing.
        Assert.Equal(9, await Own("养气丹"));
    }

    [Fact]
    public async Task On_the_way_nobody_does_what_somebody_at_home_would_lead_him_to()
    {
        await world.Change("甲", who => who.Person.addGoods4Bag("灵石", 1000));
        await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "17" });
        // Asked one after another while he is still in the dungeon. A request that got through
        // would bring other tips or none and fail the comparison below.
        string?[] refusals =
        [
            (await cheat.Ask(CraftMessages.Brew, new() { n = "养气丹" })).tips, (await cheat.Ask(StoreMessages.List)).tips,
            (await cheat.Ask(SectMessages.Found, new() { name = "路上" })).tips,
            (await cheat.Ask(BedroomMessages.DoChore, new() { n = "扫山门" })).tips, (await cheat.Ask(BedroomMessages.Journey, new() { id = "40" })).tips,
            (await cheat.Ask(DeedMessages.Search, new())).tips,
            (await cheat.Ask(DeedMessages.Permit, new() { isJD = true })).tips, (await cheat.Ask(DeedMessages.Appraise)).tips,
            (await cheat.Ask(SokobanMessages.Get, new() { isStart = true })).tips,
            (await cheat.Ask(DuelMessages.Fight, new() { pk_type = WS_PK_Type.QieCuo })).tips,
            (await cheat.Ask(ContestMessages.Enter, new() { idx = ContestBoard.Debate, type = BW_Rank_Ma.Debate })).tips,
            (await cheat.Ask(RealmMessages.Summit)).tips, (await cheat.Ask(FamilyMessages.Night, new() { n = "林巧儿" })).tips,
        ];
        Assert.All(refusals, refusal => Assert.Equal("这件事要回家才办得到。", refusal));
    }

    [Fact]
    public async Task Nobody_leaves_his_sect_while_he_stands_in_its_hall()
    {
        // The entry is replaced whole, so he has exactly 1000 stones, and he must have them and
        // the experience before he founds the sect.
        await world.Change("甲", who => (who.Person.XiuZhenExp, who.Person.m_dicGoodsNum["灵石"]) = (90_000, new() { num = 1000, lv = 1, baseN = "灵石" }));
        Assert.True((await cheat.Ask(SectMessages.Found, new() { name = "借伞门" })).isSuc);
        Assert.True((await cheat.Ask(DungeonMessages.Enter, new() { fb_id = LiLianMa.Sect })).isSuc);
        // Refused only for where he stands: the same request succeeds two lines on, after he has
        // left the hall.
        Assert.False((await cheat.Ask(SectMessages.Leave, new())).isSuc);
        await cheat.Ask(DungeonMessages.Leave, new());
        Assert.True((await cheat.Ask(SectMessages.Leave, new())).isSuc);
    }

    [Fact]
    public async Task A_child_has_no_part_in_what_is_done_above()
    {
        // The code is fetched from a real master before the descent, so the child's request is
        // refused for who asks and not for a wrong code.
        string master = (await (await world.Guest("乙")).Ask(FriendMessages.Guide, new() { isGet = true })).jym!, child = await world.GoDown(cheat, cap: 3);
        // With the stone in his bag, the child can't be turned away from 62 merely for lacking it.
        await world.Change(child, who => who.Person.addGoods4Bag("虚空石", 1));
        string?[] refusals =
        [
            (await cheat.Ask(DeedMessages.Search, new())).tips, (await cheat.Ask(SectMessages.Join, new() { zm_id = 1 })).tips,
            (await cheat.Ask(EncounterMessages.Offers, new())).tips,
            (await cheat.Ask(BedroomMessages.DoChore, new() { n = "扫山门" })).tips, (await cheat.Ask(BedroomMessages.Journey, new() { id = "40" })).tips,
            (await cheat.Ask(SokobanMessages.Get, new() { isStart = true })).tips, (await cheat.Ask(CanWuMessages.Comprehend, new() { n = "劈柴直拳" })).tips,
            (await cheat.Ask(FriendMessages.Guide, new() { jym = master })).tips,
            (await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "62" })).tips, (await cheat.Ask(DungeonMessages.Enter, new() { fb_id = "20" })).tips,
        ];
        Assert.All(refusals, refusal => Assert.Equal("这件事只有上界才办得到。", refusal));
        // Kept out of the list because climbing is measured by its score, which has to be 0, and
        // not by a refusal.
        Assert.Equal(0, (await cheat.Ask(LadderMessages.Climb, new())).addScore);
    }

    [Fact]
    public async Task Who_looks_at_another_home_is_still_the_parent_of_his_child()
    {
        var realm = (await cheat.Ask(RealmMessages.Worlds, new())).listR.Find(one => one.jj_idx == 3)!;
        await cheat.Ask(RealmMessages.Depart, new() { r_id = realm.id, zy = 1 });
        // He changes homes while his child is away; the answer to Leave shows that the child is
        // still found as his.
        await cheat.Come(SecondHome);
        Assert.True((await cheat.Ask(RealmMessages.Leave)).isSuc);
    }

    [Fact]
    public async Task Nobody_is_called_anything_in_a_half_that_is_no_home()
    {
        var other = await world.Visitor("乙");
        // A number that doesn't exist can't be entered at all, whereas OtherHalf lets him in but
        // gives him neither a name nor a save.
        await Assert.ThrowsAnyAsync<Exception>(() => other.Come(4711));
        await other.Come(OtherHalf);
        Assert.False((await other.Ask(LoginMessages.Register, new() { nickName = "乙" })).isSuc);
        Assert.Empty(await other.Enter());
        await other.Come();
        // The same name is still free at home, so the refused attempt didn't reserve it.
        Assert.True((await other.Ask(LoginMessages.Register, new() { nickName = "乙" })).isSuc);
    }

    [Theory]
    [InlineData("Ilo1", "1LO1")]
    [InlineData("自己", "自已")]
    [InlineData("周末", "周未")]
    public async Task Names_that_look_alike_belong_to_one(string first, string second)
    {
        // The order matters: the first account takes the name, and the second meets it in another
        // spelling, as with 1LO1 after Ilo1.
        foreach (var (account, name, isFree) in new[] { ("一", first, true), ("二", second, false) })
        {
            var visitor = await world.Visitor(account);
            await visitor.Come();
            Assert.Equal(isFree, (await visitor.Ask(LoginMessages.Register, new() { nickName = name })).isSuc);
        }
    }

    [Fact]
    public async Task A_forged_piece_arrives_in_the_other_realm_as_it_left()
    {
        string key = "";
        await world.Change("甲", who =>
        {
            var before = who.Person.m_dicGoodsNum.Keys.ToHashSet();
            who.Person.addGoods4Bag("青钢剑", 1);
            // The key isn't taken from the goods' name but found by comparing the bag before and
            // after; Single demands exactly one new entry.
            key = who.Person.m_dicGoodsNum.Keys.Single(one => !before.Contains(one));
        });
        var realm = (await cheat.Ask(RealmMessages.Worlds, new())).listR.Find(one => one.jj_idx == 3)!;
        Assert.True((await cheat.Ask(RealmMessages.Depart, new() { r_id = realm.id, zy = 1, ChooseGoodsDic = new() { [key] = 1 } })).isSuc);
        var bag = JObject.Parse((await cheat.Ask(RealmMessages.Child)).sd)["m_oPlayer"]!["m_dicGoodsNum"]!;
        // The piece is looked up in the child's bag by the key it had at home, so a piece made
        // anew under another key would fail.
        Assert.Equal(1, (double?)bag[key]?["num"]);
    }
}

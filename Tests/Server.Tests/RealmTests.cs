/*
 * Drives the other realm through the messages a game sends: worlds are listed, one is departed
 * for, the relative's save is read, and the world is left again. Choose signs 甲 in as guest and
 * picks a world by its jj_idx; Go and Arrive then depart for it through that same guest, so guest
 * must be set before either runs. What came of it is mostly read by JSON path from the save that
 * RealmMessages.Child answers. Server state is prepared with world.Change or world.Rules.Do, and
 * time moves only when a test calls world.Pass.
 */
using Newtonsoft.Json.Linq;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>The other realm, where children and relatives make their way.</summary>
public sealed class RealmTests : WorldTests
{
    const int OtherHalf = 5970;

    /// <summary>
    /// Null until Choose or the test itself assigns it; Go and Arrive ask through it without
    /// checking.
    /// </summary>
    Visitor guest = null!;

    /// <summary>
    /// Signs 甲 in and replaces guest, then takes the world whose jj_idx is cap. Find gives null
    /// when there is none, so cap has to be one of 1 to 4, which the first test expects to be on
    /// offer. In Go(await Choose(2)) the argument is evaluated first, so guest is ready when Go
    /// uses it.
    /// </summary>
    async Task<WS_GetRoomListRC_One> Choose(int cap)
    {
        guest = await world.Guest("甲");
        return (await guest.Ask(RealmMessages.Worlds, new())).listR.Find(one => one.jj_idx == cap)!;
    }

    /// <summary>
    /// Departs with at most one kind of goods. An empty name sends an empty dictionary and count is
    /// then ignored; "灵石" with 10 sends one entry of 10. The answer is returned unchecked, because
    /// some tests want the refusal in tips.
    /// </summary>
    Task<WS_GetFreeSaveDataRC> Go(WS_GetRoomListRC_One to, int camp = 1, string goods = "", int count = 1) =>
        guest.Ask(RealmMessages.Depart, new() { r_id = to.id, zy = camp, ChooseGoodsDic = goods.Length > 0 ? new() { [goods] = count } : [] });

    /// <summary>
    /// Looks at the worlds before anybody has departed: each must have its three wh_list entries,
    /// 40 people on either side, and p_in false for a guest who has joined none.
    /// </summary>
    [Fact]
    public async Task Four_worlds_wait_and_both_camps_have_people()
    {
        guest = await world.Guest("甲");
        var worlds = (await guest.Ask(RealmMessages.Worlds, new())).listR;
        Assert.Equal([1, 2, 3, 4], worlds.Select(one => one.jj_idx));
        Assert.All(worlds, one => Assert.Equal((3, 40, 40, false),
            (one.wh_list.Count, one.dicZY_PD.Values.Count(zy => zy == 1), one.dicZY_PD.Values.Count(zy => zy == -1), one.p_in)));
        // For each world the highest exp of its characters is turned into a JJ_Idx. The expected
        // row 1, 2, 3, 4 equals the jj_idx of the worlds themselves, so the strongest inhabitant
        // stands exactly at his world's limit.
        var furthest = await world.Rules.Do(() => worlds.ConvertAll(one =>
            XiuLianJingJie.GI().getD(world.Rules.Data.Number($"SELECT cast(max(exp) AS INTEGER) FROM character WHERE world = {one.id}"), JJEnum.修真).JJ_Idx));
        Assert.Equal([1, 2, 3, 4], furthest); // nobody has grown further than one can there
    }

    /// <summary>
    /// Follows one whole departure in order: crossing is refused while nobody is there, departing
    /// works once, a second departure is refused until he leaves, and crossing then succeeds.
    /// </summary>
    [Fact]
    public async Task Without_children_a_relative_goes_and_lives_there()
    {
        var place = await Choose(2);
        Assert.False((await guest.Ask(RealmMessages.Cross, new())).isSuc); // nobody waits for him there
        Assert.True((await Go(place)).isSuc);
        Assert.Equal("请退出其他修真界，再进入。", (await Go(place)).tips);

        Assert.True((await guest.Ask(RealmMessages.Cross, new())).isSuc);
        // The guest connects to the other half before he asks for the child, as a game would after
        // crossing.
        await guest.Come(OtherHalf);
        var child = await guest.Ask(RealmMessages.Child);
        var save = JObject.Parse(child.sd);
        // The world began with 40 people in each camp. The relative joined camp 1, so zy is 40 + 1
        // = 41 while xe stays at 40.
        Assert.Equal((place.id, 41, 40), (child.r_id, child.zy, child.xe));
        // sd_type may be absent from the save, which counts as 0 here.
        Assert.Equal((0, 60), ((int?)save["sd_type"] ?? 0, (int)save.SelectToken("m_oPlayer.m_uX_ZhiZi")!));
        // He can brew a little, and strike.
        Assert.Equal((Settler.Watched, "劈柴直拳", "心法"),
            ((int)save.SelectToken("m_oPlayer.m_oLS.ld_sld")!, (string?)save.SelectToken("m_oPlayer.m_sWaiGong1"), (string?)save.SelectToken("m_oPlayer.m_sLastXiuLian")));
        // dicZY is itself JSON text that maps a person's db_id to his camp, so the relative has to
        // be found there under his own id with camp 1.
        Assert.Equal(1, (int)JObject.Parse(child.dicZY)[save["db_id"]!.ToString()]!);
        Assert.Equal(15, JObject.Parse(child.CityD)["PosData"]!.Count());

        var camps = (await guest.Ask(RealmMessages.Camps)).dic;
        Assert.True(camps["正义"].sum_ft > 0 && camps["邪恶"].top_pd_name?.Length > 0);
        var ours = await guest.Ask(RealmMessages.Camp, new() { zy = 1 });
        // The 41 are again the 40 who were there and the relative.
        Assert.Equal((41, 3), (ours.dic.Count, ours.wh_dic.Count));
        // The answer is not looked at; the text is searched in everything the guest has heard, and
        // has to count the newcomer too.
        await guest.Ask(RealmMessages.News);
        Assert.Contains(guest.Heard, msg => msg.data!.Contains("正义：41人"));
    }

    /// <summary>
    /// A find row at a position that fits no city must not stop anybody from crossing or from
    /// loading the child.
    /// </summary>
    [Fact]
    public async Task Copper_near_a_city_that_a_newer_version_no_longer_has_keeps_nobody_out()
    {
        var place = await Choose(1);
        Assert.True((await Go(place)).isSuc);
        // The row goes in after the departure and before the crossing, so both the crossing and
        // the later loading of the child meet it.
        await world.Rules.Do(() => world.Rules.Data.Change($"INSERT INTO find (world, pos, element) VALUES ({place.id}, 'x_99_y_99', '')"));
        Assert.True((await guest.Ask(RealmMessages.Cross, new())).isSuc);
        await guest.Come(OtherHalf);
        Assert.NotEmpty((await guest.Ask(RealmMessages.Child)).sd);
    }

    /// <summary>
    /// The guest says nothing himself, so whatever stands in the world chat must have been put
    /// there without him.
    /// </summary>
    [Fact]
    public async Task Between_the_two_camps_people_have_talked_before_anybody_came()
    {
        await Go(await Choose(1));
        await guest.Ask(RealmMessages.Cross, new());
        await guest.Come(OtherHalf);
        await guest.Ask(RealmMessages.Child);
        Assert.NotEmpty((await guest.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.World })).list_h);
    }

    /// <summary>
    /// Lets two days pass, runs the chat's own step, and looks for at least one line taken from the
    /// stock of everyday talk.
    /// </summary>
    [Fact]
    public async Task Between_the_two_camps_people_go_on_talking()
    {
        await Go(await Choose(2));
        await guest.Ask(RealmMessages.Cross, new());
        await guest.Come(OtherHalf);
        await guest.Ask(RealmMessages.Child);
        world.Pass(TimeSpan.FromDays(2));
        // Called directly, so the test doesn't depend on when a timer of the server would next get
        // to it.
        await world.Rules.Do(world.Rules.Chat.Pass);
        var said = (await guest.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.World })).list_h.ConvertAll(line => line.c);
        // Each stock line is a row of which the second element is compared with the text c of a
        // chat line; the set makes the lookup independent of who says it.
        var theirs = await world.Rules.Do(() => world.Rules.Words.底下平日.Values.SelectMany(day => day).Select(line => line[1]).ToHashSet());
        Assert.True(said.Exists(line => line != null && theirs.Contains(line)), string.Join("|", said));
    }

    /// <summary>
    /// Of two skills at level 20, 挖矿 must reach the relative and 物攻修炼 must not.
    /// </summary>
    [Fact]
    public async Task Whoever_digs_in_the_other_realm_knows_what_a_sect_has_taught_at_home()
    {
        await Go(await Choose(2));
        // The skills are set on 甲 after the departure, so the child's save has to show what he
        // knows now and not only what he knew when he left.
        await world.Change("甲", who =>
        {
            foreach (string skill in (string[])["挖矿", "物攻修炼"]) who.Person.m_oZM_SK.m_oDic[skill] = new() { name = skill, lv = 20 };
        });
        var known = JObject.Parse((await guest.Ask(RealmMessages.Child)).sd).SelectToken("m_oPlayer.m_oZM_SK.m_oDic");
        // The ?. chain gives null for a skill that is missing, which is what is expected of the
        // second one.
        Assert.Equal((20, null), ((int?)known?["挖矿"]?["lv"], (int?)known?["物攻修炼"]?["lv"]));
    }

    /// <summary>
    /// One refusal per row: world 1 admits no goods at all, camp 0 is no camp, 31 is one more than
    /// the 30 a newcomer holds, a negative count is turned away, and so are goods he doesn't have.
    /// </summary>
    [Theory]
    [InlineData(1, 1, "灵石", 1, "这处修真界不可携带物品。")]
    [InlineData(2, 0, "", 1, "请选择阵营")]
    [InlineData(2, 1, "灵石", 31, "没有该物品")]
    [InlineData(2, 1, "灵石", -5, "没有该物品")]
    [InlineData(2, 1, "金山", 1, "没有该物品")]
    public async Task Luggage_is_counted(int cap, int camp, string goods, int count, string refused)
    {
        Assert.Equal(refused, (await Go(await Choose(cap), camp, goods, count)).tips);
        // A refused departure must leave nobody behind in the other realm, so asking for the child
        // is refused as well.
        Assert.Equal("你并没有异界子嗣。", (await guest.Ask(RealmMessages.Child)).tips);
    }

    /// <summary>
    /// A newcomer has 30 灵石. He sends 10 along, so 30 - 10 = 20 remain in the ancestor's save and
    /// the relative's save holds the 10.
    /// </summary>
    [Fact]
    public async Task What_is_carried_along_leaves_the_bag_at_home()
    {
        Assert.True((await Go(await Choose(3), goods: "灵石", count: 10)).isSuc);
        // Enter answers the save of the ancestor, while RealmMessages.Child below answers that of
        // the relative.
        Assert.Equal(20, (int)JObject.Parse(await guest.Enter()).SelectToken("m_oPlayer.m_dicGoodsNum.灵石.num")!);
        Assert.Equal(10, (int)JObject.Parse((await guest.Ask(RealmMessages.Child)).sd).SelectToken("m_oPlayer.m_dicGoodsNum.灵石.num")!);
    }

    /// <summary>
    /// Leaving is limited to once a day, departing is not. The steps are: no leave without a
    /// departure, a first leave, a second departure the same day, a second leave refused, and the
    /// same leave granted one day later.
    /// </summary>
    [Fact]
    public async Task One_leaves_a_world_once_a_day()
    {
        var place = await Choose(2);
        Assert.False((await guest.Ask(RealmMessages.Leave)).isSuc);
        await Go(place);
        Assert.True((await guest.Ask(RealmMessages.Leave)).isSuc);
        // isNoneSD tells that no relative is there any more, which is what lets him depart again
        // below.
        Assert.True((await guest.Ask(RealmMessages.Child)).isNoneSD);
        await Go(place);
        Assert.False((await guest.Ask(RealmMessages.Leave)).isSuc);
        world.Pass(TimeSpan.FromDays(1));
        Assert.True((await guest.Ask(RealmMessages.Leave)).isSuc);
    }

    /// <summary>
    /// Only lines said after somebody's arrival count as unread: the first line lies before the
    /// friend came and gives 0, the second gives 1.
    /// </summary>
    [Fact]
    public async Task What_was_said_in_a_realm_before_somebody_came_is_not_unread()
    {
        var place = await Choose(2);
        var friend = await world.Guest("乙");
        await Go(place);
        await guest.Ask(RealmMessages.Child);
        Assert.True((await guest.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "有人么？" })).isSuc);
        // Without this minute the first line and the friend's arrival would bear the same time,
        // since the clock stands still otherwise.
        world.Pass(TimeSpan.FromMinutes(1));
        await friend.Ask(RealmMessages.Depart, new() { r_id = place.id, zy = 1 });
        await friend.Ask(RealmMessages.Child);
        Assert.Equal(0, (await friend.Ask(ChatMessages.Unread, new())).w);
        await guest.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "这下有了。" });
        Assert.Equal(1, (await friend.Ask(ChatMessages.Unread, new())).w);
    }

    /// <summary>
    /// guest is in camp 1 and friend in camp -1; standing at the same place of the same map part
    /// must bring them together all the same.
    /// </summary>
    [Fact]
    public async Task Friends_meet_out_on_the_land_whatever_their_camps_and_see_who_has_sent_the_other()
    {
        var place = await Choose(2);
        await Go(place);
        var friend = await world.Guest("乙");
        await friend.Ask(RealmMessages.Depart, new() { r_id = place.id, zy = -1 });
        // The friend takes his place first, so he is told of nobody, and then of the guest when
        // that one comes.
        foreach (var one in (Visitor[])[friend, guest])
        {
            await one.Ask(RealmMessages.Child);
            await one.Ask(PeopleMessages.Stand, new() { part = MapPart.Cities, x = 0, y = 0 });
        }
        await guest.Ask(PeopleMessages.Stand, new() { part = MapPart.OtherRealm, x = 0, y = 0 });
        // The answer itself is not used. Waiting for it gives what the guest's move has caused
        // time to reach the friend before Heard is read.
        await friend.Ask(WorldMessages.Base, new());
        var seen = friend.Heard.Where(msg => msg.eTag == WS_Enum.WS_FreeCompany)
            .Select(msg => G_Fun.getObFromJosn<WS_FreeCompanyRC>(msg.data!)!.list.ConvertAll(one => one.id)).ToList();
        // The three lists are what the friend was told in turn: nobody when he arrived alone, the
        // guest beside him, and nobody again once the guest had gone to another map part.
        Assert.Equal([[], [guest.Ticket!.id], []], seen);
        var card = JObject.Parse(await friend.CardOf(guest.Ticket.id));
        Assert.Equal("甲", (string?)card["home"]);
    }

    /// <summary>
    /// Both ancestors send a son of the same name into the same world. The guest's view must keep
    /// them apart by account: his own under the plain name, the other with 另一位 before it.
    /// </summary>
    [Fact]
    public async Task Whoever_meets_a_namesake_there_sees_that_one_and_not_himself()
    {
        const string son = "林有涯"; // their mothers are called alike, and there are not many names
        var place = await Choose(2);
        var friend = await world.Guest("乙");
        foreach (var (name, one) in new[] { ("甲", guest), ("乙", friend) })
        {
            // The new person is stored in the save first, and the assignment's result is the same
            // object, so e marks the stored one as a son. Without that he could not be named in
            // ChooseSonList as a son.
            await world.Change(name, who => (who.Save.m_dicPD_SD[son] = world.Rules.Family.Person(son, 19)).e = PD_SD_E.PD_Son);
            Assert.True((await one.Ask(RealmMessages.Depart, new() { r_id = place.id, zy = 1, ChooseSonList = [son] })).isSuc);
            await one.Ask(RealmMessages.Child);
        }
        async Task<string?> Seen(int id) => (string?)JObject.Parse(await guest.CardOf(id)).SelectToken("pd.Name");
        Assert.Equal((son, "另一位" + son), (await Seen(guest.Ticket!.id), await Seen(friend.Ticket!.id)));
    }

    /// <summary>
    /// While the son is away the ancestor's save bears the mark ChildAway and the family chat names
    /// him; leaving the world takes the mark off again.
    /// </summary>
    [Fact]
    public async Task A_child_is_missed_as_long_as_it_is_away()
    {
        const string son = "林有涯";
        var place = await Choose(2);
        await world.Change("甲", who => (who.Save.m_dicPD_SD[son] = world.Rules.Family.Person(son, 19)).e = PD_SD_E.PD_Son);
        Assert.True((await guest.Ask(RealmMessages.Depart, new() { r_id = place.id, zy = 1, ChooseSonList = [son] })).isSuc);
        // Splitting at 【 and 】 puts the text between the first pair at index 1, so the newest
        // family line must have the son's name in its first brackets.
        Assert.Equal((true, son), (await IsMissed(), (await guest.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.JiaZu })).list_h[^1].c!.Split('【', '】')[1]));
        Assert.True((await guest.Ask(RealmMessages.Leave)).isSuc);
        Assert.False(await IsMissed());

        // Reads the mark on the server itself. The lambda writes into the captured variable, which
        // is complete once Change has been awaited.
        async Task<bool> IsMissed()
        {
            bool isMissed = false;
            await world.Change("甲", who => isMissed = who.Save.IsMarked(ManageCharacterAction.ChildAway));
            return isMissed;
        }
    }

    /// <summary>
    /// A relative with a child's face must have a grown one when he is next loaded: 小 disappears
    /// from the name of the picture, while its number 07 stays.
    /// </summary>
    [Fact]
    public async Task Whoever_left_home_as_a_child_grows_up_below()
    {
        await Go(await Choose(2));
        // The relative's name is looked up by the guest's account and kind 0, because world.Change
        // finds people by name.
        string name = await world.Rules.Do(() => world.Rules.Data.First($"SELECT name FROM character WHERE kind = 0 AND account = {guest.Ticket!.id}", row => row.GetString(0))!);
        await world.Change(name, who => who.Person.m_sTouXiang = who.Person.isFeMale ? "女小07" : "男小07");
        string face = (string)JObject.Parse((await guest.Ask(RealmMessages.Child)).sd).SelectToken("m_oPlayer.m_sTouXiang")!;
        Assert.DoesNotContain("小", face, StringComparison.Ordinal);
        Assert.EndsWith("07", face);
    }

    /// <summary>
    /// Runs once with the friend on the guest's side and once on the other, as Go puts the guest in
    /// camp 1.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public async Task Each_friend_begins_beside_a_village_of_his_own_that_he_can_win(int camp)
    {
        var place = await Choose(2);
        await Go(place);
        var friend = await world.Guest("乙");
        await friend.Ask(RealmMessages.Depart, new() { r_id = place.id, zy = camp });
        HashSet<string> homes = [];
        // The wildcard must match exactly one entry, since SelectToken throws when a path finds
        // several. So each save may hold only one BaseCampPosS.
        foreach (var one in (Visitor[])[guest, friend])
            homes.Add((string)JObject.Parse((await one.Ask(RealmMessages.Child)).sd).SelectToken("m_dicShiLiD.*.BaseCampPosS")!);
        Assert.Equal(2, homes.Count);
        var villages = await world.Rules.Do(() => Realms.ReadCities().data.Values.Where(city => city.isVillage).Select(city => city.getPosS()).ToList());
        // The first argument is the larger set: both homes must be among the positions of cities
        // that are villages.
        Assert.Subset(villages.ToHashSet(), homes);
        if (camp == 1) Assert.Contains(homes.Last(), ShiLiMa.Around(PlaceKey.Cell(homes.First()))); // two of one side can go on together
    }

    /// <summary>
    /// The code is redeemed while the guest plays his relative, yet the friendship has to belong to
    /// the ancestors.
    /// </summary>
    [Fact]
    public async Task Whoever_takes_an_invitation_in_the_other_realm_has_the_friend_at_home()
    {
        await Go(await Choose(2));
        var friend = await world.Guest("乙");
        await guest.Ask(RealmMessages.Child);
        Assert.True((await guest.Ask(GiftMessages.Invited, new() { yqm = (await friend.Ask(GiftMessages.Invitation)).yqm })).isSuc);
        // Back to the ancestor before the friends are listed; otherwise the question would still
        // come from the relative.
        await guest.Enter();
        foreach (var (one, known) in new[] { (guest, "乙"), (friend, "甲") })
            Assert.Equal(known, Assert.Single((await one.Ask(FriendMessages.Friends, new() { page = 1 })).list).nick);
    }

    /// <summary>
    /// Departs into camp 1 with a chosen talent and perhaps an heir, and answers the m_oPlayer part
    /// of the relative's save. A refusal fails the test with the server's own words.
    /// </summary>
    async Task<JToken> Arrive(WS_GetRoomListRC_One to, CR_ChooseTianFuE talent, string heir = "")
    {
        var told = await guest.Ask(RealmMessages.Depart, new() { r_id = to.id, zy = 1, m_oE = talent, m_oSelSonName = heir });
        Assert.True(told.isSuc, told.tips);
        return JObject.Parse((await guest.Ask(RealmMessages.Child)).sd)["m_oPlayer"]!;
    }

    /// <summary>
    /// Two choices shape a relative: a talent, and a person whose gifts he takes over. The test
    /// checks which heirs are refused, what the gifts become, and that whoever was there becomes an
    /// heir himself.
    /// </summary>
    [Fact]
    public async Task Whoever_leaves_is_good_at_one_thing_and_can_have_the_gifts_of_somebody_before_him()
    {
        var place = await Choose(2);
        await world.Change("甲", who => who.Save.m_dicPD_SD["甲大"] =
            new() { n = "甲大", e = PD_SD_E.PD_Son, BirthT = who.Born, b_zz = 95, x_zz = 70, ld_zz = 61, lq_zz = 62, m = 80 });
        Assert.Equal(["甲大"], (await guest.Ask(RealmMessages.Heirs)).list.Select(heir => heir.n));
        // Three requests that must fail: a talent number outside the known ones, an heir nobody
        // has, and an heir who is also sent along as a son.
        foreach (var ask in (WS_CreateRoleSaveData4FreeC[])[new() { m_oE = (CR_ChooseTianFuE)7 }, new() { m_oSelSonName = "乙大" },
            new() { m_oSelSonName = "甲大", ChooseSonList = ["甲大"] }])
        {
            (ask.r_id, ask.zy) = (place.id, 1);
            Assert.False((await guest.Ask(RealmMessages.Depart, ask)).isSuc);
        }

        var relative = await Arrive(place, CR_ChooseTianFuE.Body, heir: "甲大");
        // 甲大 gives 70 and 80 as they are. His 95 for the body becomes 100 with the talent Body.
        Assert.Equal((1000, 900, 100, 70, 80),
            ((int)relative["m_uBodyExp"]!, (int)relative["m_uXiuZhenExp"]!, (int)relative["m_uB_ZhiZi"]!, (int)relative["m_uX_ZhiZi"]!, (int)relative["m_uMeiLi"]!));
        Assert.True((await guest.Ask(RealmMessages.Leave)).isSuc);
        await guest.Enter();
        var heirs = (await guest.Ask(RealmMessages.Heirs)).list;
        Assert.Equal((2, 100), (heirs.Count, heirs[^1].b_zz)); // the son, who stayed, and the one who was there
        // The first round starts from the relative with charm 80 and the talent lifts it to 100;
        // the second must again give 100 and not more. A day passes in each round because a world
        // can be left only once a day.
        for (int day = 0; day < 2; day++)
        {
            world.Pass(TimeSpan.FromDays(1));
            Assert.Equal(100, (int)(await Arrive(place, CR_ChooseTianFuE.MeiLi, heirs[^1].n))["m_uMeiLi"]!); // nobody is more charming, however many were there before him
            Assert.True((await guest.Ask(RealmMessages.Leave)).isSuc);
            await guest.Enter();
            heirs = (await guest.Ask(RealmMessages.Heirs)).list;
        }
    }

    /// <summary>
    /// 甲 has a second connection that shows the child. Goods given to 甲 meanwhile must not be
    /// announced there, or that game would book them to the wrong person.
    /// </summary>
    [Fact]
    public async Task What_comes_for_the_ancestor_is_not_booked_by_a_game_that_shows_the_child()
    {
        await Go(await Choose(2));
        var there = await world.Visitor("甲"); // his old line still stands
        await there.Come(OtherHalf);
        Assert.NotEmpty((await there.Ask(RealmMessages.Child)).sd);
        foreach (string goods in (string[])["灵石", "青钢剑"]) Assert.True(await world.Server.Give("甲", goods, 1));
        // Heard is read only after this answer, so a gift message sent because of the two presents
        // would have had time to arrive.
        await there.Ask(LoginMessages.Ping);
        Assert.DoesNotContain(there.Heard, msg => msg.eTag is WS_Enum.WS_GM_Add_Gift or WS_Enum.WS_FreeFlushGoods4Game);
    }

    /// <summary>
    /// The same crossing with isToFS is refused before Summit has been asked and allowed after it.
    /// </summary>
    [Fact]
    public async Task Only_a_climber_reaches_the_summit()
    {
        guest = await world.Guest("甲");
        Assert.False((await guest.Ask(RealmMessages.Cross, new() { isToFS = true })).isSuc);
        Assert.True((await guest.Ask(RealmMessages.Summit)).isSuc);
        Assert.True((await guest.Ask(RealmMessages.Cross, new() { isToFS = true })).isSuc);
        await guest.Come(OtherHalf);
        Assert.NotEmpty(await guest.Enter());
    }

    /// <summary>
    /// Four ways to change oneself are tried twice, on the summit and at home. The second try shows
    /// that the requests are sound, so the refusals of the first can only come from the place.
    /// </summary>
    [Fact]
    public async Task Whoever_stands_on_the_summit_stays_as_he_came_up()
    {
        const string sword = "青钢剑", art = "擀面推掌", book = "拔葱手", friend = "韩不挪";
        guest = await world.Guest("甲");
        string key = "";
        await world.Change("甲", who =>
        {
            who.Person.addGoods4Bag(sword, 1);
            // Two copies, because the attempts below both study one and give one away.
            who.Person.addGoods4Bag(book, 2);
            who.Save.m_dicPD_SD[friend] = world.Rules.Family.Person(friend, 40);
            who.Person.learnNewWG(isWG: true, art, 3, isAddBag: true, ForceIdx: true);
            // The forged sword is looked up by IsForged, as the request to put it on needs its key
            // in the bag and not its plain name.
            key = who.Person.m_dicGoodsNum.First(goods => goods.Value.IsForged).Key;
        });
        // Asks the four one after another, in the order they are written: put on the sword, place
        // the art, study the book, give the book to the friend. It runs unchanged in both places.
        async Task<(bool, bool, bool, bool)> Change() => (
            (await guest.Ask(UseMessages.Use, new() { n = key, _type = SWBPOneClickType.装备, tag = "甲" })).isSuc,
            (await guest.Ask(ArtMessages.Place, new() { n = art, pd_n = "甲", idx = 0 })).isSuc,
            (await guest.Ask(UseMessages.Use, new() { n = book, _type = SWBPOneClickType.学习, tag = "甲" })).isSuc,
            (await guest.Ask(MarketMessages.Deal, new() { name = book, e = SWBPOneClickType.赠送, m_oType = MarketTypeE.GiveGongFa, tagN = friend })).isSuc);
        await guest.Ask(RealmMessages.Summit);
        await guest.Come(OtherHalf);
        await guest.Enter();
        Assert.Equal((false, false, false, false), await Change());
        // Come without a number leads back from the other half, and Enter makes him the ancestor
        // at home again.
        await guest.Come();
        await guest.Enter();
        Assert.Equal((true, true, true, true), await Change());
    }
}

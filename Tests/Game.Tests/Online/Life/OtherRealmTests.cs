/*
 * Checks the texts the game shows to a player in the other realm and, for comparison, to one who
 * stands above: advice on the next step, shop and workshop hints, and descriptions of people. A
 * test sets up shared game state through the singletons (player, Manage, DoneToday, the save's
 * sd_type) and then asks one text source, such as NextThing.Abroad, TownWords or a character
 * window. Order matters, because the text is worked out from whatever state holds at the moment of
 * asking. Where a window is involved, Stage.Settle has to run before the result is read. The
 * assertions compare literal game text, so rewording a line in the game data breaks them.
 */
namespace Varnok.Tests;

/// <summary>What somebody reads and hears in the other realm.</summary>
public sealed class OtherRealmTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of this class for each data row, so the session, and with it the
    /// copper, arts and memories a row sets, is opened and disposed per row.
    /// </summary>
    readonly Session session = Session.Open(world: World.Above);

    public OtherRealmTests() => session.StartGame();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// The purse decides at exactly 12000 copper: with 11999 he is sent home, with 12000 to buy the
    /// first book he lacks. A book already in his bag costs nothing, so it comes first even with 0
    /// copper. Once he knows the four arts of the last row, 90000 copper buys him nothing new and
    /// he is sent home again.
    /// </summary>
    [Theory]
    [InlineData(11_999, "", "", "回上界")]
    [InlineData(12_000, "", "", "学一门劈柴直拳")]
    [InlineData(12_000, "劈柴直拳 灶王吹火", "", "学一门推磨圆桩")]
    [InlineData(0, "", "数米静心", "把数米静心学了")]
    [InlineData(90_000, "拔葱手 揭盖放汽 推磨圆桩 数米静心", "", "回上界")] // he knows something of everything
    public void His_copper_is_for_books_as_long_as_one_teaches_him_something_new(int copper, string learned, string carried, string expected)
    {
        var person = New.Player();
        person.initWG(isAddBag: true); // what everybody begins with
        person.setTongQian(copper);
        foreach (string art in learned.Split(' ', StringSplitOptions.RemoveEmptyEntries)) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        if (carried.Length > 0) person.addGoods4Bag(carried, 1);
        // With null in place of a city there is no siege to suggest, which leaves books, the
        // thunder or the way up as advice.
        var next = NextThing.Abroad(MapPart.OtherRealm, null)!;
        Assert.Equal(expected, next.做);
        // A brace left in the text would mean that a placeholder of the template was never filled
        // in.
        Assert.DoesNotContain("{", next.Text + next.路);
    }

    /// <summary>
    /// The realm's end counts as reached when experience equals it: 2700 of 2701 still sends him
    /// home, 2700 of 2700 offers the ascent. The third step changes only the ancestor's experience,
    /// so it alone takes the offer back.
    /// </summary>
    [Fact]
    public void Whoever_has_outgrown_the_realm_is_shown_the_way_up()
    {
        New.Player().m_uXiuZhenExp = 2700;
        Manage.GI().EndOfRealm = 2701;
        Assert.Equal("回上界", NextThing.Abroad(MapPart.OtherRealm, null)!.做);
        Manage.GI().EndOfRealm = 2700;
        Assert.Equal("飞升", NextThing.Abroad(MapPart.OtherRealm, null)!.做);
        DoneToday.GI().Hear(new() { [DoneToday.Elder] = 200_000 });
        Assert.Equal("回上界", NextThing.Abroad(MapPart.OtherRealm, null)!.做); // his ancestor is far ahead, and would have to give way
    }

    /// <summary>Nobody who has learned so much has stood fewer.</summary>
    [Fact]
    public void Where_an_older_server_counts_no_thunders_of_the_ancestor_the_way_up_is_no_loss()
    {
        (New.Player().m_uXiuZhenExp, Manage.GI().EndOfRealm) = (12_000, 12_000);
        // Only the ancestor's experience is reported, with no count of his thunders. He is 1000
        // ahead, 13000 against 12000, and the ascent must still be offered.
        DoneToday.GI().Hear(new() { [DoneToday.Elder] = 13_000 });
        Assert.Equal("飞升", NextThing.Abroad(MapPart.OtherRealm, null)!.做);
    }

    /// <summary>
    /// The rows weigh three goals. Experience equal to the realm's end gives the ascent. Below an
    /// end of 30000 the thunder needs 12000 experience, so 11999 leaves him with the siege, and so
    /// does a body of only 900. The last row has reached its end, but the ancestor's 200000 rules
    /// the ascent out, and the siege is what remains.
    /// </summary>
    [Theory]
    [InlineData(12_000, 12_000, 12_000, "飞升")]
    [InlineData(30_000, 11_999, 12_000, "拿下鞋匠营")]
    [InlineData(30_000, 12_000, 12_000, "去渡劫崖把雷接了")]
    [InlineData(30_000, 12_000, 900, "拿下鞋匠营")] // he would only be struck down
    [InlineData(12_000, 12_000, 12_000, "拿下鞋匠营", 200_000)] // the way up would cost his house too much, and no thunder strikes there any more
    public void Whoever_can_learn_no_more_is_sent_to_the_thunder_where_there_is_one(int end, int experience, int body, string expected, int elder = 0)
    {
        DoneToday.GI().Hear(new() { [DoneToday.Elder] = elder });
        var person = New.Player();
        person.initWG(isAddBag: true);
        // These four arts leave no book to recommend, and the pill below is in his bag already, so
        // neither can push itself in front of the goal under test.
        foreach (string art in (string[])["推磨圆桩", "数米静心", "添柴诀", "挑担功"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        person.addGoods4Bag("斗笠丹", 1);
        (person.m_uXiuZhenExp, person.m_uBodyExp, Manage.GI().EndOfRealm) = (experience, body, end);
        // The tuple describes the city: its name, the strength of its defence, whether it is near,
        // the odds in words and the way there.
        var next = NextThing.Abroad(MapPart.Cities, ("鞋匠营", 1, true, "十回赢得下九回", ""))!;
        Assert.Equal(expected, next.做);
        Assert.DoesNotContain("{", next.Text + next.路);
    }

    /// <summary>
    /// The same unwinnable city is named as the goal while its defence is 1, but at 100000 it is
    /// out of reach and his experience, 2700 of 12000, is shown instead. When the ascent is open
    /// but too costly, there is nothing left to count towards, and even the city of 100000 is named
    /// again.
    /// </summary>
    [Fact]
    public void Where_no_city_is_in_reach_the_way_up_is_what_counts()
    {
        var person = New.Player();
        person.initWG(isAddBag: true);
        foreach (string art in (string[])["推磨圆桩", "数米静心", "灶王吹火", "偷尝一口"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        (person.m_uXiuZhenExp, Manage.GI().EndOfRealm) = (2700, 12000);
        // The advice is worked out anew at each call, so the later change of experience and
        // ancestor shows up in the next answer.
        string Told(int strength) => NextThing.Abroad(MapPart.OtherRealm, ("鞋匠营", strength, false, "眼下一回也赢不下", ""))!.要;
        Assert.Equal(("鞋匠营守城1加阵法，眼下一回也赢不下", "修真 2700/12000，满了就能飞升"), (Told(1), Told(100_000)));
        person.m_uXiuZhenExp = 12_000;
        DoneToday.GI().Hear(new() { [DoneToday.Elder] = 200_000 }); // the way is open, and would cost his house too much
        Assert.Equal("鞋匠营守城100000加阵法，眼下一回也赢不下", Told(100_000));
    }

    /// <summary>
    /// With 12000 experience and an end of 30000 the thunder is next, and a body of 2634 is too
    /// weak for it. If his homework trains something else, he is told to change it; if it is
    /// already 内功, he goes travelling, for which he has 24 points.
    /// </summary>
    [Theory]
    [InlineData("心法", "找教头换门功课，往后炼体")]
    [InlineData("内功", "跟车把式出门历练")]
    public void Whose_body_would_not_stand_the_thunder_that_waits_for_him_reads_what_it_lacks(string homework, string expected)
    {
        var person = New.Player();
        person.initWG(isAddBag: true);
        foreach (string art in (string[])["推磨圆桩", "数米静心", "灶王吹火", "偷尝一口"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_sLastXiuLian, person.m_uXingDongLi, Manage.GI().EndOfRealm) = (12_000, 2634, homework, 24, 30_000);
        var next = NextThing.Abroad(MapPart.OtherRealm, ("柿子坡", 1375, false, "眼下一回也赢不下", ""))!;
        Assert.Equal(expected, next.做);
        // The figure behind the slash depends on his arts and is left open here; the next test
        // pins it for two sets of arts.
        Assert.StartsWith("接雷要炼体 2634/", next.要);
    }

    /// <summary>
    /// The expected text joins the step and, after the dot, what is still missing. The arts decide
    /// how much body the thunder takes: 5000 with 添柴诀 and 挑担功, 12000 with the other pair, and then
    /// a strong helper as well. Once the body suffices, the pill is what he lacks, unless a helper
    /// is still missing, who comes first. With 0 points left he can only rest.
    /// </summary>
    [Theory]
    [InlineData("添柴诀 挑担功", 3000, "跟车把式出门历练 · 接雷要炼体 3000/5000")]
    [InlineData("添柴诀 挑担功", 12_000, "去炉房炼斗笠丹 · 斗笠丹 0/1")]
    [InlineData("添柴诀 挑担功", 12_000, "今天先歇歇脚 · 柿子坡守城1375加阵法，眼下一回也赢不下", 0)]
    [InlineData("劈柴直拳 灶王吹火", 3000, "跟车把式出门历练 · 接雷要炼体 3000/12000，还要硬帮手")] // all that his body can learn isn't enough
    [InlineData("劈柴直拳 灶王吹火", 12_000, "请个硬帮手一起挨雷 · 聚义厅里请得到")] // and the shop hasn't another book
    [InlineData("劈柴直拳 灶王吹火", 12_000, "去炉房炼斗笠丹 · 斗笠丹 0/1", 24, "", "白石")]
    [InlineData("添柴诀 挑担功", 6000, "去炉房炼斗笠丹 · 斗笠丹 0/1", 24, "火")] // by the time that he has it another day will have come
    public void Whoever_has_hardened_himself_for_the_thunder_reads_what_else_it_takes(
        string arts, int body, string told, int points = 24, string today = "", string guest = "")
    {
        var person = New.Player();
        person.initWG(isAddBag: true);
        // Each row adds two arts to the same two, so he knows four and is never sent to buy a book
        // instead.
        foreach (string art in $"推磨圆桩 数米静心 {arts}".Split(' ')) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_sLastXiuLian, person.m_uXingDongLi, Manage.GI().EndOfRealm) = (12_000, body, "内功", points, 30_000);
        // The day's sign is set to 火 in the last row only, and the advice to brew must stay the
        // same as on a day without one.
        Manage.GI().m_sFengShui = today;
        if (guest.Length > 0)
        {
            // The guest has to be saved first, since TakeAlong is given nothing but his name. With
            // 6000 in both experience and body he counts as the strong helper, which moves the
            // advice on to the pill.
            ManageSave.GI().SavePD_SD(new() { n = guest, m_uXiuZhen = 6000, m_body = 6000 });
            person.TakeAlong(guest);
        }
        Assert.Equal(told, NextThing.Abroad(MapPart.OtherRealm, ("柿子坡", 1375, false, "眼下一回也赢不下", ""))!.Text);
    }

    /// <summary>He has learned everything that can be learned there.</summary>
    [Fact]
    public void Whom_only_a_helper_would_save_isn_t_told_that_he_had_bad_luck()
    {
        // The lesson after a lost fight and the advice on the next step have to agree. Experience
        // and body both stand at 12000, so neither can be blamed, and the two texts must name the
        // helper.
        var person = New.Player();
        session.Saves.getSaveData().sd_type = (int)SaveDataE.YueKa_Son;
        person.initWG(isAddBag: true);
        foreach (string art in (string[])["劈柴直拳", "灶王吹火", "推磨圆桩", "数米静心"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        (person.m_uXiuZhenExp, person.m_uBodyExp) = (12_000, 12_000);
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, MapPart.FirstTribulation);
        // The record is put together by hand, with the player on the left and the first thunder on
        // the right. No fight is run, so the lesson can rest only on the two line-ups and the
        // state set above.
        var record = new MB_RecData();
        Lineup.Add(record, person, isLeft: true);
        Lineup.Add(record, ManagePerson.GI().getPDByName(XiuLianJingJie.GI().ThunderNamed(0))!, isLeft: false);
        Assert.Equal("差的不是修真，也不是丹。先请个硬帮手一起挨雷（聚义厅里请得到），再来挨它。", BattleLesson.Of(record, isLeft: true));
        Manage.GI().EndOfRealm = 30_000;
        Assert.Equal("请个硬帮手一起挨雷", NextThing.Abroad(MapPart.OtherRealm, null)!.做); // also where nobody is left to besiege
    }

    /// <summary>
    /// He is 200 short of the realm's end, 11800 of 12000, and the question is whether hardening
    /// pays before that. Against a defence of 1375 a body of 900 has to grow, while 3000 is enough
    /// to turn back to 修真. Against 20000 no body in these rows helps, so only experience counts.
    /// With points left he travels, except when his homework has to change first; without points he
    /// changes it or rests.
    /// </summary>
    [Theory]
    [InlineData(900, "心法", "找教头换门功课，往后炼体")]
    [InlineData(900, "心法", "跟车把式出门历练", 20_000)] // no city is in reach: only his mind brings him home
    [InlineData(900, "内功", "跟车把式出门历练")] // he has done it
    [InlineData(900, "内功", "今天先歇歇脚", 1375, 0)]
    [InlineData(3000, "内功", "找教头换门功课，往后修真", 1375, 0)]
    [InlineData(900, "内功", "找教头换门功课，往后修真", 20_000, 0)]
    [InlineData(9000, "心法", "跟车把式出门历练")]
    public void Whose_body_is_far_behind_is_sent_to_harden_it_before_a_siege(int body, string homework, string expected, int city = 1375, int points = 24)
    {
        var person = New.Player();
        person.initWG(isAddBag: true);
        foreach (string art in (string[])["推磨圆桩", "数米静心", "灶王吹火", "偷尝一口"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        (person.m_uXiuZhenExp, person.m_uBodyExp, person.m_sLastXiuLian, person.m_uXingDongLi) = (11_800, body, homework, points);
        Manage.GI().EndOfRealm = 12_000;
        Assert.Equal(expected, NextThing.Abroad(MapPart.OtherRealm, ("柿子坡", city, false, "眼下一回也赢不下", ""))!.做);
    }

    /// <summary>
    /// A near city draws him towards the siege: from the hall he goes up, and among the cities he
    /// reads the very sentence passed in with the city. When it is not near, the journeys are the
    /// goal, which start two squares to the left of the hall, so among the cities he must first go
    /// home.
    /// </summary>
    [Theory]
    [InlineData(MapPart.OtherRealm, true, "从大厅往上一格")]
    [InlineData(MapPart.Cities, true, "鞋匠营在盐井往左一格。")]
    [InlineData(MapPart.OtherRealm, false, "从大厅往左两格")]
    [InlineData(MapPart.Cities, false, "先回老宅")]
    public void The_way_begins_where_he_stands(int part, bool isNear, string begin)
    {
        var person = New.Player();
        person.initWG(isAddBag: true);
        person.m_uXingDongLi = 24;
        DoneToday.GI().Hear(FuBenD_Ma.GI().getD().Keys.ToDictionary(journey => DoneToday.Journey + journey, _ => 1)); // he has walked them all
        foreach (string art in (string[])["推磨圆桩", "数米静心", "灶王吹火", "偷尝一口"]) person.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        // Only the beginning is compared, because the rest of the way depends on the goal.
        Assert.StartsWith(begin, NextThing.Abroad(part, ("鞋匠营", 1, isNear, "十回赢得下九回", "鞋匠营在盐井往左一格。"))!.路);
    }

    /// <summary>
    /// The ferry's story has three stages, told apart by the memories a player has gathered. None
    /// means the toll is still taken, 桥通 means the men are gone, and 巧儿开铺 on top of it means that
    /// the seamstress has moved.
    /// </summary>
    [Theory]
    [InlineData("占着渡船收钱")]
    [InlineData("收钱的那几位走了", "桥通")]
    [InlineData("做针线的那位搬到咱们街上", "桥通", "巧儿开铺")]
    public void The_carter_knows_what_has_become_of_the_ferry(string told, params string[] memories)
    {
        New.Player();
        CharacterManage.GI().start(Manage.OnlineChapter, MapPart.OtherRealm);
        foreach (string memory in memories) ManageCharacterAction.AddFuBenCondi("副本_" + memory);
        var menu = ManageCharacterAction.GI().Menu("车把式")!;
        // Questions and the nodes they lead to are parallel lists, so the index of the question in
        // actionText finds its answer in resultTo.
        string answer = menu.resultTo![menu.actionText!.IndexOf("问河湾渡")];
        Assert.Contains(told, ManageCharacterAction.GI().getActionByID(answer, isAllowNull: false)!.speakText![0]);
    }

    [Theory]
    [InlineData("差事墙")]
    [InlineData("后巷")]
    public void Goods_that_are_of_use_only_above_say_so(string place)
    {
        var told = ManageExplains.GI().getDicExplains().Values.Select(row => row.explain).Where(text => text?.Contains(place) == true).ToList();
        // Assert.All passes on an empty list, so this line makes sure that some explanation
        // mentions the place at all.
        Assert.NotEmpty(told);
        Assert.All(told, text => Assert.Contains("上界" + place, text));
    }

    /// <summary>
    /// The reason and the window are checked against each other: a null reason means the ascent is
    /// possible, and only then may FeiSheng open the question. With 2700 experience an end of 2701
    /// refuses and 2700 allows.
    /// </summary>
    [Theory]
    [InlineData(2701, "修真没满")]
    [InlineData(2700, null)]
    public void Whoever_is_too_small_to_ascend_isn_t_asked_whether_he_wants_to(int end, string? why)
    {
        New.Player().m_uXiuZhenExp = 2700;
        Manage.GI().EndOfRealm = end;
        Assert.Equal(why, Session.Current.Keywords.WhyInVain("开始飞升")!(new()));
        XiuLianManage.FeiSheng();
        Session.Current.Stage.Settle();
        Assert.Equal(why == null, ConfirmWin.GI() != null);
    }

    /// <summary>
    /// The player's id is 7, so a city owned by 甲_7 is his and one owned by 乙_8 isn't. The price of
    /// 1 point stands in both cases; the note about having no city is added behind it.
    /// </summary>
    [Theory]
    [InlineData("乙_8", "1行动力 还没有城")]
    [InlineData("甲_7", "1行动力")]
    public void Whoever_holds_no_city_reads_that_he_has_none_to_dig_in(string owner, string price)
    {
        New.Player();
        var game = Manage.GI();
        (game.m_uNowChapter, game.m_sID) = (Manage.OnlineChapter, "7");
        // The map has to be on the stage before the part is set and its cities are read, since the
        // owner is written into the data that ExploreManage holds.
        session.Stage.Add(new ExploreManage());
        game.SetNowC_Part(new() { toPart = MapPart.OtherRealm });
        ExploreManage.GI()!.getCityPosD()!.PosData.Values.First().appertain = [owner];
        session.Cards.ShowCharacterWin(new CharacterOne_D { name = "白虎堂主" }, menu: ManageCharacterAction.GI().getActionByID("10013", isAllowNull: false));
        Assert.All(session.Cards.getTopWin()!.Buttons.Take(2), answer => Assert.Equal(price, answer.Price));
    }

    /// <summary>
    /// The same seed is tapped on four squares. Where it can grow, the popup adds nothing and its
    /// button works. Elsewhere it names the beds of the realm he is in, or says that there is no
    /// soil at all, and the button is out of reach.
    /// </summary>
    [Theory]
    [InlineData(MapPart.Home, 1, -1, "")]
    [InlineData(MapPart.Home, 0, 0, "只能在药圃、墙根、坡下种植。")]
    [InlineData(MapPart.OtherRealm, 0, 0, "只能在后园、晒坡种植。")]
    [InlineData(MapPart.Summit, 0, 4, "这里没有能种的土，回家再种。")]
    public void A_seed_says_where_it_can_grow_while_one_stands_elsewhere(int part, int x, int y, string told)
    {
        New.Player().addGoods4Bag("鸡不啄种子", 1);
        TimeManage.GI().SetTime(1, 1, 1);
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        session.Stage.Add(new ExploreManage());
        Manage.GI().SetNowC_Part(new() { toPart = part, x = x, y = y });
        // The seed is all he carries; Single would throw if the bag held a second cell.
        BagManage.CellsOf(null, _ => true).Single().Tap();
        session.Stage.Settle();
        var popup = session.Stage.Find<WinClickShow>()!;
        // The first line of the popup is skipped, so only what is added below it is compared. The
        // button has to be barred exactly when there is such a text.
        Assert.Equal((told, told != ""), (string.Concat(popup.m_oAddXinJingL.Text.Split('\n').Skip(1)), popup.Buttons.Single().IsOutOfReach));
    }

    /// <summary>
    /// The first thunder waits at 12000 experience, and the realm must reach beyond that for it to
    /// be seen: an end of exactly 12000 has none, 30000 has. An end of 0 reads as if there were no
    /// limit. Whoever already stands at the end, 2700 of 2700, hears that only the ascent is left.
    /// </summary>
    [Theory]
    [InlineData(0, 900, "修真满12000")]
    [InlineData(2700, 900, "只到2700")]
    [InlineData(2700, 2700, "只有飞升")]
    [InlineData(12_000, 900, "只到12000")]
    [InlineData(30_000, 900, "修真满12000")]
    public void Nobody_waits_for_a_thunder_that_his_realm_will_never_see(int end, int experience, string told)
    {
        New.Player().m_uXiuZhenExp = experience;
        Manage.GI().EndOfRealm = end;
        Assert.Contains(told, XiuLianManage.TooEarly());
    }

    /// <summary>
    /// The gift adds 100 to 900, but only 50 to 11950, because it stops at the 12000 where the
    /// first thunder waits. Beyond that the rows gain nothing and count the thunders that already
    /// lie behind: 3 at 18000 and 36 at 202500, which is also where the count stays for 203000.
    /// </summary>
    [Theory]
    [InlineData(900, 1000, 0)]
    [InlineData(11_950, 12_000, 0)]
    [InlineData(18_000, 18_000, 3)]
    [InlineData(202_500, 202_500, 36)]
    [InlineData(203_000, 203_000, 36)] // what happens to children above may lead them further than anybody can practise
    public void A_head_start_spares_nobody_a_thunder(int learned, int begins, int behind)
    {
        var child = Settler.Relative();
        (child.XiuZhenExp, child.BodyExp) = (learned, learned);
        Settler.Prepare(child, CR_ChooseTianFuE.XiuZhen);
        Assert.Equal((begins, behind), (child.XiuZhenExp, child.m_uJJ_Idx));
    }

    /// <summary>
    /// Four texts from different sources are run together and searched for four people who live
    /// above. All of them must be named to the one who is above, and none to the one in the other
    /// realm.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "采药老者 三界商人 欧阳立 铁三娘")]
    [InlineData(SaveDataE.YueKa_Son, "")]
    public void Nobody_in_the_other_realm_is_sent_to_people_who_live_above(SaveDataE kind, string helpers)
    {
        var player = New.Player();
        session.Saves.getSaveData().sd_type = (int)kind;
        // Each of the 101 things has its own name, so they can't be stacked and the bag is full
        // when the button is clicked.
        for (int i = 0; i < 101; i++) player.addGoods4Bag("杂物" + i, 1);
        session.Ui.ShowLianDan();
        session.Stage.Settle();
        LianDanUI.GI()!.Act.Click();
        session.Stage.Settle();
        string told = BagL_Click.HowToTend("灵草种子") + session.Ui.LastCenterText
            + ManageExplains.GI().getExplainByName("饭量大精魄")!.WhyNoTalent(player, 1)!.Why + ManageExplains.GI().getExplainByName("青钢剑图纸")!.getExplain(1);
        Assert.Equal(helpers, string.Join(' ', new[] { "采药老者", "三界商人", "欧阳立", "铁三娘" }.Where(told.Contains)));
        // An empty list of helpers would also come out if nothing had been said; this shows that
        // the message about the full bag was there.
        Assert.Contains("出售多余物品", told);
    }

    /// <summary>
    /// The two texts exclude each other: 上界 stands between the verb and the name, so the plain
    /// wording isn't contained in the longer one.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "找门板桌的陆姑姑")]
    [InlineData(SaveDataE.YueKa_Son, "找上界门板桌的陆姑姑")]
    public void Whoever_looks_for_a_pupil_reads_in_which_realm_to_ask(SaveDataE kind, string told)
    {
        New.Player();
        session.Saves.getSaveData().sd_type = (int)kind;
        session.Ui.ShowInvitation(null);
        Assert.Contains(told, session.Stage.Find<GiftMa>()!.m_oText.Text);
    }

    /// <summary>
    /// Finds three names that would draw the same story if each were looked up alone, and passes
    /// them as the guests in the hall. About has to give them different ones when it knows who else
    /// is there.
    /// </summary>
    [Fact]
    public void No_two_guests_in_the_hall_have_the_same_story()
    {
        New.Player();
        var stories = TownWords.GI().居民["新来"];
        var alike = RandName.sSurnames.Select(name => name + "白").GroupBy(name => G_Fun.OwnOf(stories, name)).First(names => names.Count() >= 3).Take(3).ToList();
        // The names are cut out, since otherwise they alone would make the texts differ.
        Assert.Equal(3, alike.Select(name => TownWords.GI().About(name, "他", 0, alike).Replace(name, "")).Distinct().Count());
    }

    /// <summary>
    /// Looks are drawn from the name, so a renamed person has to be looked up under the old one.
    /// The comparison with 白砚 shows that the name matters at all; without it, one text for
    /// everybody would pass.
    /// </summary>
    [Fact]
    public void Whoever_takes_another_name_keeps_his_ears()
    {
        New.Player();
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        session.Cards.start(Manage.OnlineChapter, MapPart.Home);
        string Told(string name, string? before)
        {
            ManagePerson.GI().AddNetNamePD(new() { Name = name, fullName = name, m_sOldName = before, m_uAge = 30, m_uXiuZhenExp = 5000, m_uBodyExp = 5000 });
            session.Cards.ShowCharacterWin(session.Cards.Resident(name), isAdd: true);
            return session.Cards.getTopWin()!.m_oLabel.Text.Replace(name, "");
        }
        Assert.Equal(Told("叶枫", null), Told("石小猴", "叶枫"));
        Assert.NotEqual(Told("叶枫", null), Told("白砚", null));
        Assert.Equal("叶枫", new PD_SD { n = "石小猴", borthN = "叶枫" }.toPD(null).KnownAs()); // a child, too
    }

    /// <summary>
    /// The list passed to About holds the guests in the hall. Whoever is in it is described as
    /// passing through, and so is a stranger in year 1; from year 2 on the stranger belongs to the
    /// place.
    /// </summary>
    [Theory]
    [InlineData(true, 2, "过客")]
    [InlineData(false, 2, "住熟")]
    [InlineData(false, 1, "过客")] // yesterday he stood above
    public void Only_a_guest_in_the_hall_is_described_as_somebody_who_moves_on(bool isGuest, int year, string kind)
    {
        const string name = "白石";
        New.Player();
        session.Saves.getSaveData().sd_type = (int)SaveDataE.YueKa_Son;
        TimeManage.GI().m_oD.m_uY = year;
        // Which of the texts he gets is left open; it only has to be one of that kind, with name
        // and pronoun filled in.
        Assert.Contains(TownWords.GI().About(name, "他", 0, isGuest ? [name] : []), TownWords.GI().居民[kind].Select(text => text.Replace("{0}", name).Replace("{1}", "他")));
    }

    /// <summary>
    /// The realm changes the answer in two ways: the thing is to be had at another place, as with
    /// 避人兰, or the place is the same but gets 上界 in front. What can be made at home names its
    /// ingredients too, and shop and stove may both appear, as for 屋檐丹.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "避人兰", "炉坊的筐里有种子，种得出来。")]
    [InlineData(SaveDataE.YueKa_Son, "避人兰", "青龙阁后院里有种子，种得出来。")]
    [InlineData(SaveDataE.YueKa_Son, "青钢剑图纸", "上界三界铺的图纸筒里有卖。")]
    [InlineData(SaveDataE.YueKa_Son, "半个馒头", "灶上做得出来，要用一阶食材。走一趟【月亮湾】，兴许有。")]
    [InlineData(SaveDataE.YueKa_FS, "更夫刀图纸", "灭灯楼隔几天挂一张。")]
    [InlineData(SaveDataE.YueKa_Son, "二阶食材", "上界走一趟【老戏台】，兴许有。")]
    [InlineData(SaveDataE.YueKa_Son, "隔年玉", "上界三界商人的“今日限量”里有卖。")]
    [InlineData(SaveDataE.YueKa_FS, "屋檐丹", "神秘商人的布底下那层里有卖。那儿只收仙玉。自己也炼得出，要用数云草、崖上灯。")]
    public void Whoever_needs_something_reads_where_it_is_to_be_had(SaveDataE who, string thing, string place)
    {
        New.Player();
        session.Saves.getSaveData().sd_type = (int)who;
        Assert.Equal(place, TownWords.GI().WhereToFind(thing));
    }

    /// <summary>
    /// A long list is cut after seven names and ends in 等, as the row with 陨铁 shows. The bracket in
    /// front of the workshop's name leaves no room for 上界 between them.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "避人兰", "用来炼:推舟丹、油伞丹、识火丹")]
    [InlineData(SaveDataE.YueKa_FS, "陨铁", "用来炼:淬体丹、青钢剑、枣木枪、藤皮甲、竹编盔、千层布鞋、铜钱坠等")] // and much more
    [InlineData(SaveDataE.YueKa_FS, "五阶食材", "]炉坊里能做:热过三回的饭")]
    [InlineData(SaveDataE.YueKa_Son, "五阶食材", "]炉房里能做:热过三回的饭")] // there is a stove in either realm
    public void Whoever_has_something_for_the_pot_reads_in_his_bag_what_it_becomes(SaveDataE who, string thing, string purpose)
    {
        New.Player().addGoods4Bag(thing, 1);
        session.Saves.getSaveData().sd_type = (int)who;
        BagManage.CellsOf(null, _ => true).Single().Tap();
        session.Stage.Settle();
        Assert.Contains(purpose, session.Stage.Find<WinClickShow>()!.m_oAddXinJingL.Text);
    }

    /// <summary>
    /// The art on the card belongs to 心法, so whoever practises that gets no hint. The others are
    /// sent to whoever changes homework in their realm.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, "心法", "")]
    [InlineData(SaveDataE.YueKa_FS, "内功", "想练它，去大厅跟管家说“换门功课”。")]
    [InlineData(SaveDataE.YueKa_Son, "内功", "想练它，去演武场找教头。")]
    public void Whoever_practises_something_else_reads_where_he_turns_to_an_art(SaveDataE who, string practised, string where)
    {
        New.Player().m_sLastXiuLian = practised;
        session.Saves.getSaveData().sd_type = (int)who;
        string card = BagL_Click.GF(ManageExplains.GI().getExplainByName("等雾篇")!, isOnlyJJ: false);
        Assert.Contains(where, card);
        // Every text contains the empty string, so the check above says nothing for the first row;
        // this one makes sure that the hint is missing there.
        Assert.Equal(where == "", !card.Contains("想练它"));
    }

    /// <summary>
    /// What he bought today is compared with the shelf's daily stock: one recipe or 20 pieces of
    /// 隔年玉 empty it, and the text then speaks of tomorrow. Goods that aren't on offer daily are
    /// said to be there only at times, even if he has bought none.
    /// </summary>
    [Theory]
    [InlineData("洗髓丹丹方", 0, "三界铺的丹药柜里有卖。")]
    [InlineData("洗髓丹丹方", 1, "三界铺的丹药柜里明天又有卖。")]
    [InlineData("隔年玉", 20, "三界商人的“今日限量”里明天又有卖。")]
    [InlineData("不冷玉", 0, "三界商人的“今日限量”里有时有卖。")] // one day in five
    public void Nobody_is_sent_to_a_shelf_that_he_has_emptied_today(string thing, int bought, string place)
    {
        New.Player();
        session.Saves.getSaveData().sd_type = (int)SaveDataE.YueKa_FS;
        DoneToday.GI().Hear(new() { [DoneToday.Bought(thing)] = bought });
        Assert.Equal(place, TownWords.GI().WhereToFind(thing));
    }

    /// <summary>
    /// Starting a part loads its dialogue nodes, so both realms are gone through one after the
    /// other. Nodes without a cost have a null costName and pass.
    /// </summary>
    [Fact]
    public void Nobody_asks_for_stones_which_all_stay_at_the_mine()
    {
        New.Player();
        foreach (int part in (int[])[MapPart.OtherRealm, MapPart.Home])
        {
            session.Cards.start(Manage.OnlineChapter, part);
            Assert.DoesNotContain(ManageCharacterAction.GI().m_oData.data.Values, node => node.costName?.Contains(nameof(KuangE.石头)) == true);
        }
    }

    [Fact]
    public void A_knot_that_was_tied_at_the_ferry_holds()
    {
        New.Player();
        session.Cards.start(Manage.OnlineChapter, 31);
        // The greeting is asked for again at each call, and the part isn't started anew in
        // between, so the memory has to take effect at once.
        string First() => ManageCharacterAction.GI().Greeting("红头绳", null)!.actionText![0];
        Assert.Equal("系上散的那头", First());
        ManageCharacterAction.AddFuBenCondi("副本_红头绳系上");
        Assert.Equal("看看你系的那头", First());
    }

    /// <summary>
    /// Young people are given their exact age, 11, while 24 is rounded down to the decade.
    /// </summary>
    [Theory]
    [InlineData(11, "十一岁")]
    [InlineData(24, "二十多岁")]
    public void A_friend_s_child_is_as_old_as_he_looks(int age, string told)
    {
        New.Player();
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        ManagePerson.GI().AddNetNamePD(new() { Name = "小石头", m_uAge = age });
        session.Cards.AddDWName("小石头");
        session.Cards.ShowCharacterWin(session.Cards.getDByName("小石头")!, type: CW_TypeEnum.战斗信息);
        Assert.Contains($"看起来{told}", session.Cards.getTopWin()!.m_oLabel.Text);
    }

    /// <summary>
    /// At age 0 no wife is saved, and the neighbour's fixed looks apply. Otherwise her age is
    /// counted from the year of birth: 33 reads as the thirties, but 90 stops at the forties. The
    /// three parts have to agree.
    /// </summary>
    [Theory]
    [InlineData(0, "二十多岁")] // she is no more than a neighbour
    [InlineData(33, "三十多岁")]
    [InlineData(90, "四十多岁")] // whoever lives above doesn't grow old there
    public void The_girl_from_the_river_is_no_younger_than_her_sons_later(int age, string told)
    {
        New.Player();
        if (age > 0) ManageSave.GI().SavePD_SD(new() { n = "林巧儿", e = PD_SD_E.PD_Wife, BornYear = TimeManage.GI().m_oD.m_uY - age });
        foreach (int part in (int[])[MapPart.Home, MapPart.OtherRealm, 31])
        {
            (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, part);
            session.Cards.start(Manage.OnlineChapter, part);
            session.Cards.ShowCharacterWin(session.Cards.getDByName("林巧儿")!, type: CW_TypeEnum.仅返回);
            Assert.Contains($"看起来{told}", session.Cards.getTopWin()!.m_oLabel.Text);
        }
    }

    [Fact]
    public void Of_five_sons_no_two_are_told_of_in_the_same_words()
    {
        New.Player();
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        string[] sons = ["林一", "林二", "林三", "林四", "林五"];
        // Index counts from 0, so the sons are saved with BirthT 1 to 5.
        foreach (var (place, name) in sons.Index()) ManageSave.GI().SavePD_SD(new() { n = name, e = PD_SD_E.PD_Son, BirthT = place + 1 });
        session.Cards.MeetFamily();
        // Without the names only the wording is left, so a story told of two sons would show up as
        // a duplicate.
        Assert.Distinct(sons.Select(name => session.Cards.getDByName(name)!.explain!.Replace(name, "")));
    }

    /// <summary>
    /// Her description at home is the measure. Those from the other two parts are reduced to their
    /// distinct texts, so just one may remain, and it has to equal the first.
    /// </summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS)]
    [InlineData(SaveDataE.YueKa_Son)] // the ferry is in both worlds
    public void The_wife_from_the_river_is_herself_on_every_journey(SaveDataE who)
    {
        New.Player();
        var save = ManageSave.GI().getSaveData();
        (save.sd_type, Manage.GI().m_uNowChapter) = ((int)who, Manage.OnlineChapter);
        ManageSave.GI().SavePD_SD(new() { n = "林巧儿", e = PD_SD_E.PD_Wife });
        string At(int part)
        {
            session.Cards.start(Manage.OnlineChapter, part);
            return session.Cards.getDByName("林巧儿")!.explain!;
        }
        Assert.Equal([At(MapPart.Home)], new[] { 11, MapPart.OwnSect }.Select(At).Distinct());
    }

    /// <summary>
    /// Below ten a brother is only said to be under ten, and his story comes from the texts for
    /// small children; at 12 he has his exact age and a grown-up's story.
    /// </summary>
    [Theory]
    [InlineData(0, true, "不满十岁")]
    [InlineData(9, true, "不满十岁")]
    [InlineData(12, false, "十二岁")]
    public void A_brother_in_the_cradle_neither_mends_umbrellas_nor_looks_twenty(int age, bool isSmall, string told)
    {
        const string brother = "林一";
        New.Player();
        Manage.GI().m_uNowChapter = Manage.OnlineChapter;
        ManageSave.GI().SavePD_SD(new() { n = brother, dad = "林远", BornYear = TimeManage.GI().m_oD.m_uY - age });
        session.Cards.start(Manage.OnlineChapter, MapPart.Home);
        var card = session.Cards.getDByName(brother)!;
        session.Cards.ShowCharacterWin(card, type: CW_TypeEnum.仅返回);
        Assert.Contains($"看起来{told}", session.Cards.getTopWin()!.m_oLabel.Text);
        Assert.Equal(isSmall, TownWords.GI().居民["年幼"].Exists(text => card.explain == text.Replace("{0}", brother).Replace("{1}", "他")));
        // The looks of grown residents must be used for the elder brother and must not be used for
        // the small ones.
        Assert.NotEqual(isSmall, TownWords.GI().居民长相.Contains(card.zhangxiang!)); // three hundred years of washing up leave their marks on others
    }
}

/*
 * Builds the journey lists, the player's room and the journey cards in a running session and
 * compares their texts, prices and open or closed state with what the player may do. xunit makes a
 * new instance for each case, so the constructor starts a game with one player and Dispose closes
 * it. A test sets up the player, the saves or the record of the day first, then builds a window or
 * asks a journey whether it is within reach. Some tests change that state while the page stays
 * open, and the page has to follow. Where a result comes about over steps of the stage, Settle or
 * Step runs before it is read.
 */
namespace Varnok.Tests;

/// <summary>What the lists and cards of the journeys above tell.</summary>
public sealed class JourneyTests : IDisposable
{
    /// <summary>
    /// 24 * 60 * 60 seconds. Today.Hear takes it as the second argument, and 2 * Midnight moves the
    /// record on by one day.
    /// </summary>
    const int Midnight = 86_400;

    /// <summary>
    /// The initializer runs before the constructor's body, so the session is there when the game is
    /// started in it.
    /// </summary>
    readonly Session session = Session.Open(world: World.Above);

    public JourneyTests()
    {
        // The game has to be started before a player is made in it; the tests then reach him
        // through ManagePerson.GI().m_oPlayerPD.
        session.StartGame();
        New.Player();
    }

    /// <summary>
    /// xunit calls this after each case. The tests change managers that are reached through static
    /// calls, so a session must not stay open into the next one.
    /// </summary>
    public void Dispose() => session.Dispose();

    /// <summary>It waits in the bedroom, once in a life; the way there was paid long ago.</summary>
    [Fact]
    public void Whoever_has_lived_a_day_again_reads_only_what_waits_for_him()
    {
        LiLianOne.Explain(FuBenD_Ma.GI().getD4ID("43")!, CW_TypeEnum.副本通过);
        // The expected text begins with an empty line, so the reward must be the last paragraph
        // and stand alone in it. A hint about strength after it, or joined to it, would fail here.
        // Markup and white space at the end are taken off first.
        Assert.EndsWith("\n\n奖励：10个灵石 2个一阶食材", UI_Fun.StripMarkup(session.Cards.getTopWin()!.m_oLabel.Text).TrimEnd());
    }

    /// <summary>There he is as strong as he was then: only gifts help.</summary>
    [Theory]
    [InlineData(0, "尚未通关，发挥战力10%")]
    [InlineData(67, "尚未通关，发挥战力67%")]
    public void Nobody_has_to_grow_for_a_day_that_he_lives_again(int rate, string told)
    {
        // The state of a day comes with the room's data, under the id of the journey. A rate of 0
        // is told as 10%, while 67 is told as it stands.
        var room = session.Stage.Add(new WoFangWin(new() { fb_ws_d = new() { ["43"] = new() { ft_rate = rate } } }));
        room.Tabs[2].Click();
        // The whole text is compared, so a word about experience that he lacks would fail. Single
        // also fails if the day is listed twice.
        Assert.Equal(told, room.listLiLianOne.Single(day => day.m_oName.Text == "上山那天").m_oExp.Text);
    }

    /// <summary>
    /// He is at the least health in all three cases, but the advice depends on the part: in 17
    /// leaving is enough to heal him, in 43 he is pointed to the cushion, and in 62 to giving up.
    /// </summary>
    [Theory]
    [InlineData(17, "离开就养好", "先离开这里")]
    [InlineData(43, "先养伤", "蒲团")]
    [InlineData(62, "先养伤", "放弃")]
    public void Nobody_who_is_hurt_is_sent_out_where_he_could_not_come_back_today(int part, string price, string advice)
    {
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart, ManagePerson.GI().m_oPlayerPD.m_uPD_NowHP) = (Manage.OnlineChapter, part, M_PData.LeastHP);
        // Nothing is clicked here. The advice that is read from the centre text below comes from
        // these calls, so they have to run before it.
        Assert.True(CharacterWin.MustRest());
        Assert.Equal(price, CharacterWin.Rest);
        Assert.Contains(advice, session.Ui.LastCenterText);
    }

    [Fact]
    public void Whoever_carries_the_bow_is_not_told_to_leave_it_on_the_wall()
    {
        var hunter = Manage.getTable<MC_Action_D>(Manage.getActionFileName(Manage.OnlineChapter, 13)).data["10001"];
        // Single checks that he has one thing to say and hands it over for the comparison.
        Assert.Contains("别碰", Assert.Single(hunter.Spoken));
        // The memory is added after the table was loaded, and the same hunter is asked again.
        // Spoken must therefore weigh the memories whenever it is read, and not once on loading.
        ManageCharacterAction.AddFuBenCondi("副本_借了弓");
        Assert.DoesNotContain("别碰", Assert.Single(hunter.Spoken));
    }

    /// <summary>
    /// The index tells how many thunders lie behind him. Experience is the same 9,000,000 in both
    /// cases, so the index alone decides: with 0 he still has to wait for the thunder, with 999
    /// there is nothing left to wait for.
    /// </summary>
    [Theory]
    [InlineData(0, "等雷")]
    [InlineData(999, "没有路了")]
    public void Whoever_has_withstood_the_last_thunder_waits_for_no_other(int thunder, string told)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        (player.m_uJJ_Idx, player.m_uXiuZhenExp, player.m_uBodyExp) = (thunder, 9_000_000, 9_000_000);
        Assert.EndsWith(told, session.Stage.Add(new WoFangWin(new() { baseC = new() { auto_fb_id = "40" } })).m_oTaskName.Text);
    }

    [Fact]
    public void Nobody_lacks_anything_for_the_realm_whose_people_are_as_strong_as_he()
    {
        // The illusion realm is listed in this half and not in the other, so without this line the
        // Single for it at the end would find nothing.
        session.Saves.getSaveData().sd_type = (int)SaveDataE.YueKa_FS;
        // Makes a new list at each call, so that the text is worked out from the experience he has
        // at that moment.
        string Told(string id) => new LiLianMa().listP.Single(journey => journey.D.id == id).m_oJinJieL.Text;
        Assert.Contains("差修真", Told("12"));
        (ManagePerson.GI().m_oPlayerPD.m_uXiuZhenExp, ManagePerson.GI().m_oPlayerPD.m_uBodyExp) = (9_000, 9_000);
        // With 9,000 of both the same row speaks of the reward and no longer of what he lacks. The
        // sum is the most that he can bring home.
        Assert.EndsWith("走到底至多34灵石", Told("12"));
        Assert.EndsWith("走到底至多29灵石", Told("11")); // 18 from the watchman, and what hangs under the eaves and in the gong
        Assert.DoesNotContain("差", Told(FuBenD_Ma.IllusionRealm));
    }

    /// <summary>He holds it against his own bar, which ends with the realm.</summary>
    [Theory]
    [InlineData("11", "炼气四重天后段，差修真600、炼体600")]
    [InlineData("18", "炼气五重天练满，差修真1000、炼体1000")]
    public void A_realm_must_be_filled_only_where_the_journey_asks_for_its_end(string id, string told)
    {
        (ManagePerson.GI().m_oPlayerPD.m_uXiuZhenExp, ManagePerson.GI().m_oPlayerPD.m_uBodyExp) = (500, 500);
        // He has 500 of both. Journey 11 asks for the later part of its realm, 500 + 600 = 1100,
        // which is also enough to open it in the next test. Journey 18 asks for a full realm, 500
        // + 1000 = 1500.
        Assert.Equal(told, UI_Fun.StripMarkup(new LiLianMa().listP.Single(journey => journey.D.id == id).m_oJinJieL.Text));
    }

    [Fact]
    public void Nobody_is_promised_a_journey_before_he_wins_its_fights()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        // Sets both kinds of experience and asks at once, so the calls may come in any order of
        // strength. The arts he has taken up stay with him from one call to the next.
        bool IsOpen(int experience, string id)
        {
            (player.m_uXiuZhenExp, player.m_uBodyExp) = (experience, experience);
            return FuBenD_Ma.GI().getD4ID(id)!.IsWithinReach(player);
        }
        player.initWG(isAddBag: true);
        const string emptyTown = "11", oldStage = "21", mountainOfRanks = "14";
        // The 600 that are refused and the 1100 that are enough lie on either side of what the
        // list tells him to reach.
        Assert.Equal((false, true), (IsOpen(600, emptyTown), IsOpen(1100, emptyTown)));
        Assert.False(IsOpen(70_000, mountainOfRanks)); // whoever waits there knows better arts than others who are as far
        // Asked before the arts are taken up. The same 2400 are enough two lines further down, so
        // it is the arts that make the difference and not the experience.
        Assert.False(IsOpen(2400, oldStage));
        foreach (string art in (string[])["添柴诀", "推磨圆桩"]) player.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        Assert.True(IsOpen(2400, oldStage));
    }

    /// <summary>What a journey asks for is only half of it: the other is what he strikes with.</summary>
    [Theory]
    [InlineData(4000, "修为到了，拳脚还没到", "修真、炼体都要到")]
    [InlineData(9000, "走到底至多13灵石", "拳脚还没到")]
    public void Whoever_has_learned_enough_and_would_still_be_beaten_reads_so(int experience, string told, string inHisRoom)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        player.initWG(isAddBag: true);
        (player.m_uXiuZhenExp, player.m_uBodyExp) = (experience, experience);
        // Two journeys are read at the same strength, and the second asks for more. At 4000 the
        // first lacks better arts alone, while the one in his room still lacks experience. At 9000
        // the first is open, and the second has come as far as lacking arts.
        Assert.EndsWith(told, new FS_LiLianMa(new(), isWH: false).listP.Single(journey => journey.D.name == "青灯城外").m_oJinJieL.Text);
        var room = session.Stage.Add(new WoFangWin(new()));
        room.Tabs[2].Click();
        Assert.EndsWith(inHisRoom, room.listLiLianOne.Single(journey => journey.m_oName.Text == "自己的那棵树").m_oExp.Text);
    }

    [Fact]
    public void Nobody_is_promised_a_journey_whose_second_fight_he_would_begin_too_badly_hurt()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        player.initWG(isAddBag: true);
        foreach (string art in (string[])["让路", "添柴诀", "揉面养劲", "听蛙篇"]) player.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        var starShop = FuBenD_Ma.GI().getD4ID("15")!;
        bool IsOpen(int experience, string doorman)
        {
            (player.m_uXiuZhenExp, player.m_uBodyExp, player.m_uJJ_Idx) = (experience, experience, XiuLianJingJie.GI().TribulationsBehind(experience));
            // The id and the doorman are overwritten below. A copy keeps the table's own entry
            // whole, and the later calls still read the true doorman from it.
            var journey = starShop.Clone();
            (journey.id, journey.doorman) = ("补星铺" + doorman, doorman); // each journey is tried once
            return journey.IsWithinReach(player);
        }
        // Same experience, same arts: without the doorman 37,000 are enough, with him they are
        // not. What closes the journey is the fight that comes on top, and at 60,000 he gets
        // through both.
        Assert.Equal((true, false), (IsOpen(37_000, ""), IsOpen(37_000, starShop.doorman)));
        Assert.True(IsOpen(60_000, starShop.doorman));
    }

    [Fact]
    public void Whoever_waits_above_is_tried_as_strong_as_his_server_lets_him_fight()
    {
        session.Manage.m_uNowChapter = Manage.OnlineChapter;
        var chief = ManagePerson.GI().getPDByName(FuBenD_Ma.GI().getD4ID("12")!.guard)!;
        chief.m_uXiuZhenExp = chief.m_uBodyExp = 100_000;
        // The same person is measured before and after init, so his strength must not depend on
        // anything that init sets up. The 100,000 were written straight onto him and have to count
        // in full both times.
        int strength = Calculate.getFT(chief);
        ManageSave.GI().init();
        Assert.Equal(strength, Calculate.getFT(chief));
    }

    [Fact]
    public void A_friend_who_has_grown_opens_a_journey()
    {
        const string friend = "孟添茶";
        var player = ManagePerson.GI().m_oPlayerPD;
        // Has to come before the next line, which counts on finding a saved record of the friend.
        player.TakeAlong(friend);
        var kept = ManageSave.GI().getPD_SD(friend)!;
        bool IsOpen(int experience)
        {
            // The friend grows in his saved record, while the player stays as he was.
            // IsWithinReach is given the player alone and must find the friend's strength through
            // him.
            kept.m_body = kept.m_uXiuZhen = experience;
            return FuBenD_Ma.GI().getD4ID("21")!.IsWithinReach(player);
        }
        Assert.Equal((false, true), (IsOpen(600), IsOpen(20_000)));
    }

    [Theory]
    [InlineData(17, false)] // an heir may be as young as ten
    [InlineData(18, true)]
    public void Nobody_is_sent_to_a_ferry_that_does_not_take_him(int age, bool isTaken)
    {
        // 9000 of both kinds in either case, so that age alone can close the way.
        var player = ManagePerson.GI().m_oPlayerPD;
        (player.m_uAge, player.m_uXiuZhenExp, player.m_uBodyExp) = (age, 9000, 9000);
        // The id of a journey is the number of its part written as text, which is why a MapPart
        // can be used to look it up.
        Assert.Equal(isTaken, FuBenD_Ma.GI().getD4ID($"{MapPart.RiverFerry}")!.IsWithinReach(player));
    }

    [Theory]
    [InlineData(17, "这船只渡大人")]
    [InlineData(18, "")]
    public void Whoever_is_too_young_for_the_ferry_sees_so_before_he_asks(int age, string price)
    {
        session.Cards.start(Manage.OnlineChapter, MapPart.Home);
        (ManagePerson.GI().m_oPlayerPD.m_uAge, ManagePerson.GI().m_oPlayerPD.m_uXingDongLi) = (age, 24);
        // He was given 24 points of strength above, because at 0 the button would name his
        // tiredness as the price and hide what is tested here.
        LiLianOne.Explain(FuBenD_Ma.GI().getD4ID($"{MapPart.RiverFerry}")!);
        session.Stage.Settle();
        var enter = session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "进入副本");
        // An empty price means that he may go. As soon as the button names a reason it must also
        // be out of reach, so the second value follows from the first.
        Assert.Equal((price, price.Length > 0), (enter.Price, enter.IsOutOfReach));
    }

    [Fact]
    public void A_friend_who_is_looked_at_on_a_journey_is_as_far_as_he_is_at_home()
    {
        const int river = 31;
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart) = (Manage.OnlineChapter, river);
        session.Cards.start(Manage.OnlineChapter, river);
        // A guest who is given to the session by name and figures. His 5000 are also what the
        // expected realm is looked up from, so the card has to show his own figure and not one
        // that was changed for the journey.
        ManagePerson.GI().AddNetNamePD(new() { Name = "石墩", fullName = "石墩", m_uAge = 30, m_uXiuZhenExp = 5000, m_uBodyExp = 5000 });
        session.Cards.ShowCharacterWin(session.Cards.Resident("石墩"), isAdd: true);
        Assert.Contains(XiuLianJingJie.GI().getD(5000, JJEnum.修真).name, session.Cards.getTopWin()!.m_oLabel.Text);
    }

    [Fact]
    public void Nobody_is_asked_whether_he_is_strong_enough_for_a_day_that_has_not_come()
    {
        session.Cards.start(Manage.OnlineChapter, MapPart.Home);
        // A copy, since both fields are changed. A rate of 1 is what brings up the question on a
        // click, as the next test shows with day 43, so here the day he waits for has to be
        // checked before the rate.
        var tomorrow = FuBenD_Ma.GI().getD4ID("44")!.Clone();
        (tomorrow.ft_rate, tomorrow.waitsFor) = (1, "上山那天");
        LiLianOne.Explain(tomorrow, CW_TypeEnum.人物副本);
        session.Stage.Settle();
        session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "进入副本").Click();
        session.Stage.Settle();
        // No window may ask him anything; the message in the middle of the screen is the whole
        // answer.
        Assert.Equal((null, "先走完上山那天。"), (ConfirmWin.GI(), session.Ui.LastCenterText));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Whoever_is_too_tired_for_a_journey_sees_so_and_is_not_asked_whether_he_goes(int points)
    {
        session.Cards.start(Manage.OnlineChapter, MapPart.Home);
        ManagePerson.GI().m_oPlayerPD.m_uXingDongLi = points;
        var past = FuBenD_Ma.GI().getD4ID("43")!.Clone();
        past.ft_rate = 1;
        LiLianOne.Explain(past, CW_TypeEnum.人物副本);
        session.Stage.Settle();
        var enter = session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "进入副本");
        Assert.Equal((points == 0 ? "没力气了" : "", points == 0), (enter.Price, enter.IsOutOfReach));
        // The button is clicked even when it is out of reach: with 0 points its look is not
        // enough, the question must stay away too. With 1 point it has to come.
        enter.Click();
        session.Stage.Settle();
        Assert.Equal(points > 0, ConfirmWin.GI() != null);
    }

    [Fact]
    public void Whoever_looks_at_his_journeys_when_his_strength_comes_back_can_set_out()
    {
        var page = session.Stage.Add(new FS_LiLianMa(new(), isWH: false));
        // A new player has no points of strength, so the rows are out of reach at first.
        Assert.All(page.listP, row => Assert.True(row.m_oC.IsOutOfReach));
        // The server's answer comes while the page is open. Nothing is built anew afterwards, so
        // the page itself has to change its rows and the text in its corner.
        ManageWS4Normal.WS_FreeFlushXDL(new() { isSuc = true, add = 1, now = 1 });
        Assert.All(page.listP, row => Assert.False(row.m_oC.IsOutOfReach));
        Assert.Equal("行动力:1", page.m_oRightTopL.Text);
    }

    /// <summary>
    /// Changes the session's own player and also returns him. One caller watches his experience
    /// grow from 500; the other leaves the return value aside and needs the change alone.
    /// </summary>
    static M_PData Practising()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        player.initWG(isAddBag: true);
        (player.m_sLastXiuLian, player.m_uX_ZhiZi, player.XiuZhenExp) = ("心法", 60, 500);
        return player;
    }

    [Fact]
    public void Whoever_sits_in_his_bedroom_sees_what_he_practises_there_and_his_strength_come_back()
    {
        var player = Practising();
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart) = (Manage.OnlineChapter, MapPart.Home);
        var room = session.Stage.Add(new WoFangWin(new()));
        // "add" is what he gains and "now" is the new total. With 1 and 7 the room must show 7.
        ManageWS4Normal.WS_FreeFlushXDL(new() { isSuc = true, add = 1, now = 7 });
        Assert.Equal("7", room.m_oXDL.V.Text);
        Assert.NotNull(session.Diligence);
        const int minutes = 10;
        // 10 * 60 * 60 = 36,000 steps, ten minutes at sixty steps a second.
        for (int step = 0; step < minutes * 60 * 60; step++) session.Stage.Step();
        // Experience grows by fractions; the cast drops them, as the label does.
        Assert.Equal($"{(long)player.XiuZhenExp}", room.m_oXiuZhen.V.Text);
        // Without this the test would also pass if nothing had grown, for then player and label
        // would both still say 500.
        Assert.NotEqual("500", room.m_oXiuZhen.V.Text);
    }

    /// <summary>What he reads there is about his idle hours, and nothing that he would learn on the way.</summary>
    [Theory]
    [InlineData(3, "还没攒满一份")]
    [InlineData(5, "")]
    public void Whoever_sends_his_idle_hours_on_a_journey_sees_whether_they_have_brought_anything(int hours, string price)
    {
        session.Cards.start(Manage.OnlineChapter, MapPart.Home);
        Practising();
        // The idle time is given in seconds: 3 hours are 10,800 and not yet a portion, 5 hours are
        // 18,000 and enough for one.
        session.Stage.Add(new WoFangWin(new() { baseC = new() { auto_fb_id = "40" }, nowT = hours * 60 * 60 }));
        LiLianOne.Explain(FuBenD_Ma.GI().getD4ID("40")!, CW_TypeEnum.挂机奖励);
        session.Stage.Settle();
        var card = session.Cards.getTopWin()!;
        Assert.Equal(price, card.Buttons.Single(answer => answer.Text == "领取奖励").Price);
        Assert.DoesNotContain("心得", card.m_oLabel.Text);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Nobody_is_asked_whether_he_pays_for_another_round_with_strength_that_he_has_not(int points)
    {
        ManagePerson.GI().m_oPlayerPD.m_uXingDongLi = points;
        // His free rounds for today are used up, so the next one has to be paid for with strength.
        session.Today.Hear(new() { [DoneToday.Swept] = DoneToday.FreeSweeps }, Midnight);
        var page = session.Stage.Add(new FS_LiLianMa(new(), isWH: false));
        var sweep = page.listP.First(row => row.m_oSD_C.IsShown).m_oSD_C;
        Assert.Equal(points > 0, sweep.IsOfUse);
        // Calls what stands behind the button directly. The refusal at 0 points must therefore lie
        // there as well, and not merely in how the button looks.
        sweep.cb!();
        session.Stage.Settle();
        Assert.Equal(points > 0, ConfirmWin.GI() != null);
    }

    /// <summary>Whoever greets newcomers asks for it, and some journeys end at home.</summary>
    [Theory]
    [InlineData("副本结束", true, true)]
    [InlineData("副本-退出", true, true)]
    [InlineData("副本-退出", false, false)] // he was beaten, and gives up
    [InlineData("副本-通过", false, true)]
    public void Whoever_has_come_to_the_end_of_a_journey_remembers_it_when_he_is_himself_again(string end, bool isNet, bool isEnd)
    {
        var own = session.Saves.getSaveData();
        (own.m_uYear, own.m_uMonth, own.m_uDay) = (1, 1, 1);
        // He travels on a copy of his save. BackSD_FromFB gives him his own again, so the mark has
        // to be found there after the change and not just in the copy.
        session.Saves.SetFB_SD(G_Fun.Copy(own));
        // For "副本-退出" the word alone doesn't decide: with isNet it counts as an end, without it as
        // giving up.
        new NodeCall(new() { rewardName = [end], isNet = isNet }, "").Happen();
        session.Saves.BackSD_FromFB();
        Assert.Equal(isEnd, session.Saves.getSaveData().IsMarked(NextThing.HasTravelled));
    }

    /// <summary>Nobody in the other realm can come by a stone that opens it.</summary>
    [Theory]
    [InlineData(SaveDataE.YueKa_FS, true)]
    [InlineData(SaveDataE.YueKa_Son, false)]
    public void The_way_into_the_illusion_realm_begins_above(SaveDataE half, bool isListed)
    {
        session.Saves.getSaveData().sd_type = (int)half;
        // The list is made after the half has been set, because that is what it is filtered by.
        Assert.Equal(isListed, new LiLianMa().listP.Any(journey => journey.D.id == FuBenD_Ma.IllusionRealm));
    }

    [Fact]
    public void Whoever_looks_at_his_journeys_at_midnight_can_set_out_again()
    {
        // One that is neither repeated nor a city, so that a single visit uses it up for the day.
        var journey = FuBenD_Ma.GI().getP_ListD("人界")!.First(dungeon => dungeon is { loop: false, isCity: false });
        session.Today.Hear(new() { [DoneToday.Journey + journey.id] = 1, [DoneToday.Swept] = DoneToday.FreeSweeps }, Midnight);
        var page = session.Stage.Add(new FS_LiLianMa(new(), isWH: false));
        (string, bool) Seen() => (page.m_oRightTopL.Text, page.listP.Single(row => row.D == journey).m_oC.IsEnabled);
        Assert.Equal(("行动力:0", false), Seen());
        // An empty record for the next day: the visit is forgotten, and the free rounds are back
        // at 3, which the corner now shows in place of his strength.
        session.Today.Hear([], 2 * Midnight);
        Assert.Equal(("扫荡次数:3", true), Seen());
    }

    [Fact]
    public void Whoever_leaves_the_illusion_realm_after_midnight_reads_that_he_may_come_again()
    {
        (session.Manage.m_uNowChapter, session.Manage.m_uChapterPart) = (Manage.OnlineChapter, 62);
        string Asked()
        {
            LeaveClick.OnClick();
            session.Stage.Settle();
            string told = ConfirmWin.GI()!.m_oTitleL.Text;
            // The old question has to go, or the second call could read its text instead of a new
            // one.
            ConfirmWin.GI()!.Destroy();
            return told;
        }
        session.Today.Hear(new() { [DoneToday.Journey + FuBenD_Ma.IllusionRealm] = 1 }, Midnight);
        Assert.EndsWith("今天就不能再来了。", Asked());
        session.Today.Hear([], 2 * Midnight);
        Assert.EndsWith("今天还能再来。", Asked());
    }

    /// <summary>The thunder, too, meets people from both realms.</summary>
    [Fact]
    public void A_journey_from_both_realms_speaks_of_nobody_who_lives_in_only_one_of_them()
    {
        static HashSet<string> People(int home) =>
            [.. Manage.getTable<ExplorePosC_D>(Manage.getPosFileName(Manage.OnlineChapter, home)).data.Values.Select(one => one.name!)];
        var strangers = People(MapPart.Home);
        // Leaves the names found in just one of the two realms: from {A, B} and {B, C} it keeps
        // {A, C}.
        strangers.SymmetricExceptWith(People(MapPart.OtherRealm));
        int[] journeys = [MapPart.FirstTribulation, .. FuBenD_Ma.GI().getD().Values.Where(one => one is { isUnShow: false, parent: "" }).Select(one => one.CPart)];
        // A part may lack one of these files, which then counts as empty. The search runs over the
        // raw text, so a name is found in the middle of a sentence too, and each hit carries its
        // file for the failure message.
        var told = from journey in journeys
                   from file in (string[])[Manage.getPlaceFileName(Manage.OnlineChapter, journey), Manage.getActionFileName(Manage.OnlineChapter, journey), Manage.getPersonFileName(Manage.OnlineChapter, journey)]
                   let text = Manage.getFile(file, isAllowNull: true) ?? ""
                   from stranger in strangers
                   where text.Contains(stranger)
                   select $"{file}: {stranger}";
        Assert.Empty(told);
    }

    /// <summary>Whoever has beaten the carpenters crosses the river on what they left of the old one.</summary>
    [Fact]
    public void Nobody_walks_over_a_bridge_that_was_never_built()
    {
        var menus = Manage.getTable<MC_Action_D>(Manage.getActionFileName(Manage.OnlineChapter, MapPart.RiverFerry)).data;
        // An answer that is missing from the table or has no text speaks of no bridge, so neither
        // case throws.
        bool HasBridge(string answer) => menus.GetValueOrDefault(answer)?.showText is { } told && (told.Contains("新桥") || told.Contains("第三块板"));
        var crossing = menus.Values.Where(menu => menu.resultTo?.Exists(HasBridge) == true).ToList();
        // Assert.All passes on an empty list, so this makes sure that there are menus to check.
        Assert.NotEmpty(crossing);
        Assert.All(crossing, menu => Assert.Contains("副本_桥修好", menu.priorityName!));
    }

    [Theory]
    [InlineData("10091", true)] // struck down
    [InlineData("10004", true)] // not today
    [InlineData("10003", false)]
    public void The_thunder_that_is_gone_stays_away_for_whoever_closed_his_game_there(string node, bool isGone)
    {
        session.Manage.m_uNowChapter = Manage.OnlineChapter;
        // Enters as if the game were opened again in the middle of the thunder: nowFB tells where
        // he was, and the dictionary which nodes had already run. The node alone decides whether
        // the thunder counts as lost.
        LiLianMa.AutoEnterFB(new() { nowFB = $"{MapPart.FirstTribulation}", dicFB_Run = { [node] = true } });
        Assert.Equal(isGone, LiLianMa.isLeiJi_Lose);
    }
}

/*
 * Plays a client against a test server and checks what a player sees. Begin sends the character to
 * a realm, gives him family, experience and goods, and starts the game; each test goes on from
 * there. Tests alter the server through world.Change and its clock through world.Pass, act on the
 * client inside game.Run, and poll with Until, because answers arrive later. Talk walks to
 * somebody and passes each reply to Answer, and Agree accepts a confirmation. Card and Page look
 * up the last live window of the current session at each call. The field hidden carries a finding
 * from Ask to the test that calls it.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>An evening above and the next day, played by the game itself: people on the map, their cards, and what the server says to it.</summary>
public sealed class EveningTests : WorldTests
{
    Session game = null!;

    protected override async Task Begin()
    {
        var me = await world.Guest("我");
        int far = (await me.Ask(RealmMessages.Worlds, new())).listR[0].id;
        Assert.True((await me.Ask(RealmMessages.Depart, new() { r_id = far, zy = 1 })).isSuc);
        await world.Change("我", who =>
        {
            foreach (var (name, kind, age) in ((string, PD_SD_E, int)[])[("林巧儿", PD_SD_E.PD_Wife, 21), ("林小满", PD_SD_E.PD_Son, 4)])
            {
                var one = who.Save.m_dicPD_SD[name] = world.Rules.Family.Person(name, age);
                one.e = one.preE = kind;
            }
        });
        // The tests that gather what a lot teaches lower both to 1000 first, because a full
        // character has no room for it.
        await world.Change("我", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (40000, 40000));
        await world.Change("我", who =>
        {
            foreach (var (goods, number) in ((string, int)[])[("灵石", 2000), ("虚空石", 1)]) who.Person.addGoods4Bag(goods, number);
        });
        // The client is opened only after the server's data are set, so that it starts from them.
        game = await world.PlayApart("我");
        Until(() => Page<RoomMa>() != null);
        game.Run(Page<RoomMa>()!.xianZuUI.m_oStart.cb!);
    }

    public override async ValueTask DisposeAsync()
    {
        // The client is closed first, while the world that it talks to is still there.
        game.Dispose();
        await base.DisposeAsync();
    }

    static ExploreManage Map => ExploreManage.GI()!;

    /// <summary>
    /// Destroyed windows can still stand in the list, hence the filter. Null means that no card is
    /// open, which the waits use as a condition of its own.
    /// </summary>
    static CharacterWin? Card => Session.Current.Stage.Windows.OfType<CharacterWin>().LastOrDefault(card => !card.IsDestroyed);

    static T? Page<T>() where T : Window => Session.Current.Stage.Windows.OfType<T>().LastOrDefault(page => !page.IsDestroyed);

    void Until(Func<bool> isTrue) => Playing.Until(game, isTrue);

    /// <summary>Walks there, turns to somebody and gives these answers, each as soon as he is asked.</summary>
    void Talk((int, int) place, string person, params string[] answers)
    {
        // Until runs this whole block again and again, so each round first clears away what could
        // stand in the way and then tries to walk.
        Until(() =>
        {
            if (Card is { IsReply: true } reply) reply.Back(); // read, whenever the server was done with it
            Page<FS_LiLianMa>()?.Remove(); // whoever comes back from a journey finds the list of them
            // The order matters: WalkTo is tried only when no request is pending and no reply is
            // open. It may fail in one round and succeed in a later one.
            return WaitingMa.GI() == null && Card is not { IsReply: true } && new StoryHands(game, new Random(1)).WalkTo(place);
        });
        // Arriving isn't enough: the person's button must also have come within reach, or the
        // click would come too early.
        Until(() => Map.m_ListNPCBtn.Any(button => button.Name == person && button.IsInReach));
        game.Run(() => Map.m_ListNPCBtn.First(button => button.Name == person).Click());
        foreach (string answer in answers) Answer(answer);
    }

    void Answer(string text)
    {
        // With no card the left side is null, and comparing with true turns that into "not yet".
        // The text must match exactly, and a pending request holds the answer back.
        Until(() => Card?.Buttons.Exists(button => button.Text == text && button.IsInReach) == true && WaitingMa.GI() == null);
        game.Run(() =>
        {
            game.Stage.Settle(); // a card counts once it has arrived
            Card!.Buttons.Find(button => button.Text == text)!.Click();
        });
    }

    void Agree()
    {
        // The confirmation may come only after an answer from the server, so it is awaited and not
        // expected at once.
        Until(() => ConfirmWin.GI() != null);
        game.Run(() => ConfirmWin.GI()!.OK());
    }

    /// <summary>Takes the first stick, and the first answer to what it says.</summary>
    void DrawLot()
    {
        Talk((2, 1), "卖签的", "看看奇缘");
        Until(() => QiYu_Win.GI() != null);
        // The same row is pressed twice with different meanings: the first press turns the page to
        // Choosing, the second takes the first offer and brings a card.
        game.Run(() => QiYu_Win.GI()!.listP[0].m_oC.cb!());
        Until(() => QiYu_Win.GI()!.Mode == QiYu_Win.Choosing);
        game.Run(() => QiYu_Win.GI()!.listP[0].m_oC.cb!());
        Until(() => Card != null);
        // Whatever the encounter says, its first button is taken, so the text is read from the
        // card and not written here.
        Answer(Card!.Buttons[0].Text);
    }

    /// <summary>
    /// The order is part of the test: the lot is drawn first and gathered last, after a day has
    /// passed, and the sect, the warning and two journeys fill the time between.
    /// </summary>
    [Fact]
    public async Task It_brings_stones_luck_a_sect_a_fight_and_something_for_tomorrow()
    {
        DrawLot();
        // The drawn lot is now ripening. The page is closed so that the walk to the next person
        // can go on.
        Until(() => QiYu_Win.GI() is { Mode: QiYu_Win.Running } page && page.listP[0].IsRunning);
        game.Run(() => QiYu_Win.GI()!.Remove());

        Talk((2, 2), "牌坊下的老石匠", "立个门户");
        // The name is given on the card itself: the field must be shown before it is filled, and
        // filled before the sign is hung.
        Until(() => Card!.m_oInput.IsShown);
        game.Run(() => Card!.setInputS("闲云"));
        Answer("挂上匾");
        Until(() => game.Ui.LastCenterText == "创建宗门成功");
        game.Run(() => CharacterManage.GI().RemoveAllCharacterWin());
        Talk((2, 2), "牌坊下的老石匠", "去我的宗门");
        // Part 1000 is the sect's own map and part 4 the one he comes back to; each change is
        // awaited before he talks to anybody again.
        Until(() => Manage.GI().m_uChapterPart == 1000);
        game.Run(LiLianMa.Left);
        Until(() => Manage.GI().m_uChapterPart == 4);
        Talk((2, 2), "牌坊下的老石匠", "交还腰牌");
        Until(() => ConfirmWin.GI() != null);
        game.Run(() =>
        {
            Assert.Contains("只剩你一个", ConfirmWin.GI()!.m_oTitleL.Text); // with him the sect would end
            // The question is closed without OK, so he stays in his sect; only the warning was to
            // be seen.
            ConfirmWin.GI()!.Destroy();
            CharacterManage.GI().RemoveAllCharacterWin();
        });

        // The first journey is won with the quick button, the second in the battle window, so that
        // both ways are walked.
        foreach (var (journey, fight) in ((int, string)[])[(0, "快速战斗"), (1, "动手")])
        {
            Talk((-1, 2), "贴差事的", "三界历练");
            Until(() => Page<FS_LiLianMa>() != null);
            game.Run(() =>
            {
                // A row shows either m_oC or m_oXQ_C here, depending on the journey, and the one
                // in sight is pressed.
                var row = Page<FS_LiLianMa>()!.listP[journey];
                (row.m_oC.IsShown ? row.m_oC : row.m_oXQ_C).cb!();
            });
            // Which part a row leads to isn't fixed here. Part 4, from which he starts, lies below
            // 20, so any part from 20 on shows that he has left.
            Until(() => Manage.GI().m_uChapterPart >= 20);
            string foe = "";
            (int, int) where = default;
            // Name and place of the foe come from the map's own entry "11", so the same steps fit
            // either journey.
            game.Run(() => (foe, where) = (Map.m_oMEP.getDById("11")!.name!, Map.m_oMEP.getDById("11")!.m_vPos));
            double before = 0;
            game.Run(() => before = ManagePerson.GI().m_oPlayerPD.getLS_Num());
            Talk(where, foe, fight);
            if (fight == "动手")
            {
                // Until the end panel is there, each look also presses m_oFast. Step returns
                // false, so the press alone never ends the wait.
                Until(() => Page<BattleWin>() is { Panel.Panel: BattlePanel.End } || Step(() => Page<BattleWin>()?.Panel.m_oFast.Click()));
                game.Run(() => Page<BattleWin>()!.Panel.m_oEnd.Click());
            }
            // The stones must have grown before he leaves, which shows that the victory was paid
            // and not just the fight closed.
            Until(() => ManagePerson.GI().m_oPlayerPD.getLS_Num() > before);
            game.Run(LiLianMa.Left);
            Until(() => Manage.GI().m_uChapterPart == 4);
        }

        world.Pass(TimeSpan.FromDays(1));
        await world.Change("我", who => (who.Person.XiuZhenExp, who.Person.BodyExp) = (1000, 1000)); // whoever is full can't take what it taught him
        Talk((2, 1), "卖签的", "看看奇缘");
        // While the page is missing the count is null, which doesn't equal 5, so the wait covers
        // both the page and its rows.
        Until(() => QiYu_Win.GI()?.listP.Count == 5);
        game.Run(() => QiYu_Win.GI()!.listP[0].m_oC.cb!());
        // The row stops running only when the ripe lot has been taken.
        Until(() => !QiYu_Win.GI()!.listP[0].IsRunning);
    }

    [Fact]
    public void Whoever_has_folded_the_game_away_sees_afterwards_what_time_has_brought()
    {
        DrawLot();
        Until(() => QiYu_Win.GI() is { Mode: QiYu_Win.Running } page && page.listP[0] is { IsRunning: true, m_oC.IsEnabled: false });
        // Only the server's clock moves; the client's stage takes no step, as with a window folded
        // away.
        world.Pass(TimeSpan.FromHours(12));
        long before = game.Stage.Frame;
        game.Run(game.Stage.GoOn);
        Until(() => QiYu_Win.GI()!.listP[0].m_oC.IsEnabled);
        // 60 / StepSeconds is one minute counted in steps: with a step of 0.1 seconds it would be
        // 600. The button has to wake within that, though twelve hours have gone by.
        Assert.InRange(game.Stage.Frame - before, 1, 60 / Stage.StepSeconds); // he needn't sit it out
    }

    [Fact]
    public async Task Whoever_only_waits_is_sent_for_his_lot_as_soon_as_it_is_ripe()
    {
        DrawLot();
        Until(() => QiYu_Win.GI() is { Mode: QiYu_Win.Running } page && page.listP[0].IsRunning);
        game.Run(() => QiYu_Win.GI()!.Remove());
        await world.Change("我", who =>
        {
            (who.Person.XiuZhenExp, who.Person.BodyExp) = (1000, 1000); // he has room for what it teaches
            // The due time is pulled to now and the clock stays where it is, so nothing else
            // ripens or lapses with it.
            world.Rules.Data.Change($"UPDATE encounter SET due = {world.Rules.Clock.Now}");
        });
        // The page was closed above and nobody presses anything, so this count can only have come
        // to the client by itself.
        Until(() => DoneToday.GI().Of(DoneToday.RipeLots) == 1);
    }

    [Fact]
    public void Whoever_waits_for_other_encounters_sees_them_come()
    {
        LookAtOffers();
        // One second short of four hours, the list is looked at again; the single second that
        // follows must then be what brings new offers.
        world.Pass(TimeSpan.FromHours(4) - TimeSpan.FromSeconds(1));
        LookAtOffers();
        string[] before = Offered();
        world.Pass(TimeSpan.FromSeconds(1));
        // Nobody presses anything between the passing second and this text, so the page has to
        // renew itself while it is open.
        Until(() => QiYu_Win.GI()!.m_oXDL.Text.Contains('分', StringComparison.Ordinal));
        Assert.NotEqual(before, Offered());

        void LookAtOffers()
        {
            // Asking for the list brings the page back to Running even when it stood at Choosing,
            // which is why the second call can take the same steps.
            game.Run(QiYu_Win.WS_QY_List);
            Until(() => QiYu_Win.GI() is { Mode: QiYu_Win.Running, listP.Count: > 0 });
            game.Run(() => QiYu_Win.GI()!.listP[0].m_oC.Click());
            Until(() => QiYu_Win.GI()!.Mode == QiYu_Win.Choosing);
        }

        string[] Offered()
        {
            string[] names = [];
            // The names are copied into a new array, so the one kept as before doesn't change when
            // the page fills its rows again.
            game.Run(() => names = [.. QiYu_Win.GI()!.listP.Select(row => row.m_oName.Text)]);
            return names;
        }
    }

    [Fact]
    public void The_illusion_realm_can_be_walked_to_its_end()
    {
        game.Run(() => LiLianMa.EnterFuBen4ID("62"));
        Until(() => Manage.GI().m_uChapterPart == 62);
        // Each place is one step from the last, in one direction only, so none can be left out.
        foreach (var place in ((int, int)[])[(-2, 1), (-2, 2), (-2, 3), (-1, 3), (0, 3), (0, 4)])
        {
            Until(() => WaitingMa.GI() == null);
            game.Run(() =>
            {
                game.Stage.Settle();
                // Here the walk has to succeed at the first try, unlike in Talk, where it is
                // repeated. A failure tells from where he started and what the game said.
                Assert.True(new StoryHands(game, new Random(1)).WalkTo(place), $"{place} from {Map.getNowPos()}: {game.Ui.LastCenterText}");
            });
            if (Map.m_ListNPCBtn.Count > 0) Pass(Map.m_ListNPCBtn[0]);
        }
        // The last place counts as the end in two ways: the closing line stands in the save, or
        // nobody is left there.
        Until(() => game.Saves.getSaveData().m_oListAddText.Exists(line => line.Contains("历练已经结束")) || Map.m_ListNPCBtn.Count == 0);
    }

    /// <summary>
    /// One minute is enough for the question to lapse, and the next try costs a point. 1440 minutes
    /// are a whole day, after which the next try is free again.
    /// </summary>
    [Theory]
    [InlineData(1, "再答一题，要花1点行动力。")]
    [InlineData(24 * 60, "今天还没答过，再答一题，不花行动力。")]
    public async Task Whoever_knew_the_answer_too_late_is_not_told_that_it_was_wrong(int minutes, string next)
    {
        game.Run(() => LiLianMa.EnterFuBen4ID("11"));
        Until(() => Manage.GI().m_uChapterPart == 11);
        Talk((-1, 3), "贴膏药的锣", "解惑");
        // The page can be open before its question has come; text on the first answer shows that
        // it has.
        Until(() => Page<DaTiWin>()?.m_listDaAnL[0].Text.Length > 0);
        world.Pass(TimeSpan.FromMinutes(minutes)); // his game lay behind another window, and stood still
        // The server is made to notice the new time at once, while the client still shows the old
        // question.
        await world.Rules.Do(world.Rules.Tick);
        game.Run(() =>
        {
            var quiz = Page<DaTiWin>()!;
            // The right answer is looked up by the question's text, so it doesn't matter which
            // question was drawn.
            string right = DaTiManage.GI().m_oData.data.Values.First(question => question.Question == quiz.m_oContentL.Text).Right;
            quiz.m_listDaAnL.First(answer => answer.Text == right).Click();
        });
        Until(() => ChatWindow.GI().IsInSight("没错，只是这一问已经过去了。" + next));
    }

    /// <summary>
    /// With 2 points the silence costs one of them; with 0 there is none to take, and only the
    /// silence is told.
    /// </summary>
    [Theory]
    [InlineData(2, "，白站掉1点行动力。")]
    [InlineData(0, "一句也没答上来。")]
    public async Task Who_is_silent_is_told_what_that_took(int points, string told)
    {
        game.Run(() => LiLianMa.EnterFuBen4ID("11"));
        Until(() => Manage.GI().m_uChapterPart == 11);
        Talk((-1, 3), "贴膏药的锣", "解惑");
        Until(() => Page<DaTiWin>()?.m_listDaAnL[0].Text.Length > 0);
        // Server and client are given the same number, so both sides reckon alike. Nobody clicks
        // after this, and the wait below lets the question run out.
        await world.Change("我", who => who.Person.m_uXingDongLi = points);
        game.Run(() => ManagePerson.GI().m_oPlayerPD.m_uXingDongLi = points);
        Until(() => ChatWindow.GI().IsInSight(told));
    }

    /// <summary>From his bedroom he sends himself on the first of his journeys.</summary>
    WoFangWin TravelIdly()
    {
        game.Run(UIManage.GI().ShowWoFangGo);
        Until(() => Page<WoFangWin>() != null);
        var room = Page<WoFangWin>()!;
        // Tabs[2] fills listLiLianOne with the journeys and Tabs[1] fills listTaskOne with what is
        // under way; the tests that call this rely on those places.
        game.Run(room.Tabs[2].Click);
        game.Run(room.listLiLianOne[0].m_oC.Click);
        Answer("在此历练");
        // The task's name changes once the journey has really begun, so callers may let time pass
        // as soon as they have the room.
        Until(() => room.m_oTaskName.Text.StartsWith("闲时在【垫床脚的书】历练", StringComparison.Ordinal));
        return room;
    }

    [Fact]
    public void Idle_hours_pay()
    {
        double Held(string goods) => ManagePerson.GI().m_oPlayerPD.getGoodNum(goods);
        var room = TravelIdly();
        game.Run(() =>
        {
            // The client itself steps through 65 seconds, just over a minute, and that is the one
            // minute its row shows later, although the server's clock goes on by five hours.
            for (float time = 0; time < 65; time += Stage.StepSeconds) game.Stage.Step();
        });
        world.Pass(TimeSpan.FromHours(5));
        game.Run(room.Tabs[1].Click);
        Until(() => room.listTaskOne.Count > 0 && WaitingMa.GI() == null);
        Assert.StartsWith("已进行 1分", room.listTaskOne[0].m_oJL.Text); // he has looked at other pages meanwhile
        double before = 0;
        game.Run(() => before = Held("灵石"));
        game.Run(room.listTaskOne[0].m_oC.Click);
        Answer("领取奖励");
        // The gain is compared exactly: those hours are worth nine stones, no more and no fewer.
        Until(() => Held("灵石") == before + 9);
    }

    /// <summary>
    /// There are two ways to empty the bag: to take the reward, or to set out on another journey,
    /// which asks for a confirmation first.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_has_emptied_the_bag_of_his_journey_is_not_sent_to_it_again(bool goesElsewhere)
    {
        var room = TravelIdly();
        world.Pass(TimeSpan.FromDays(9));
        // After nine days the bag is full, and the note about it must have come before anything is
        // done, or its vanishing would prove nothing.
        Until(() => DoneToday.GI().Of(DoneToday.FullBag) == 1);
        game.Run(room.Tabs[goesElsewhere ? 2 : 1].Click);
        // Only the way through the task list needs a row there; the other way uses the list of
        // journeys.
        Until(() => WaitingMa.GI() == null && (goesElsewhere || room.listTaskOne.Count > 0));
        game.Run(goesElsewhere ? room.listLiLianOne[1].m_oC.Click : room.listTaskOne[0].m_oC.Click);
        Answer(goesElsewhere ? "在此历练" : "领取奖励");
        if (goesElsewhere) Agree();
        Until(() => DoneToday.GI().Of(DoneToday.FullBag) == 0);
    }

    [Fact]
    public void A_lazy_round_in_the_mine_pays()
    {
        double Held(string goods) => ManagePerson.GI().m_oPlayerPD.getGoodNum(goods);
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        // The mine belongs to the other realm, so the save and the map part must both have changed
        // before its window is opened.
        Until(() => ManageSave.getSDE() == SaveDataE.YueKa_Son && Manage.GI().m_uChapterPart == MapPart.OtherRealm && WaitingMa.GI() == null);
        game.Run(UIManage.GI().ShowWK_Win);
        Until(() => KuangMa.GI()!.m_oAutoC.IsInReach);
        game.Run(KuangMa.GI()!.m_oAutoC.Click);
        Agree();
        // Either ore will do, since a round may bring the one or the other.
        Until(() => Held("铜矿") + Held("白晶石") > 0);
    }

    [Fact]
    public async Task What_a_guest_answers_stands_on_his_card()
    {
        game.Run(() => Manage.ChangePortPre(isToFS: false));
        Until(() => Manage.GI().m_uChapterPart == 1 && ManageCharacterAction.GI().DW_Data.Count > 0);
        // Who the guest is isn't fixed, so the name is taken from the data, and the wait above
        // makes sure that there is one.
        string guest = ManageCharacterAction.GI().DW_Data[0];
        await world.Change(ManagePerson.GI().m_oPlayerPD.getName(), who => who.Person.m_uTongQian = 1e6);
        // The order counts: 游历 sends the guest away, so it comes last, when nobody needs him any
        // more.
        foreach (var (answer, said) in ((string, string)[])[("结交", "我就加入你们！”\n"), ("赠送", "茶还没喝完"), ("邀请", "茶还没喝完"), ("游历", "离开此地")])
        {
            game.Run(() => ManagePerson.GI().m_oPlayerPD.m_uTongQian = 1e6); // older news of his purse were on their way when he came
            Talk((0, -2), guest, answer);
            if (answer == "赠送") Agree();
            Until(() => Card is { IsReply: true } reply && reply.m_oLabel.Text.Contains(said));
        }
    }

    [Fact]
    public async Task No_card_of_a_journey_offers_what_is_over()
    {
        // The journey is written down as cleared but not claimed, so its reward must still be
        // open. An empty price on a button means that nothing stands against it.
        await world.Change("我", who => world.Rules.Data.Change($"INSERT INTO journey (c, fb, cleared) VALUES ({who.Id}, 43, 1)"));
        game.Run(game.Ui.ShowWoFangGo);
        Until(() => Page<WoFangWin>() != null);
        string reward = "";
        // The card is opened anew at each look, so the price comes from the present state and not
        // from a card drawn before the reward was taken.
        void Look() => game.Run(() =>
        {
            var room = Page<WoFangWin>()!;
            room.Tabs[2].Click();
            room.listLiLianOne.Single(day => day.m_oName.Text == "上山那天").m_oC.Click();
            reward = Card!.Buttons.Single(button => button.Text == "领取奖励").Price;
        });
        Look();
        Assert.Equal("", reward);
        var player = game.Persons.m_oPlayerPD;
        double before = player.getGoodNum("灵石");
        Answer("领取奖励");
        Until(() => player.getGoodNum("灵石") > before && WaitingMa.GI() == null);
        Look();
        Assert.Equal("领过了", reward);
        Answer("重新来过");
        Agree();
        Until(() => game.Ui.LastCenterText == "重置成功");
        // Once the journey is reset, every button on the old card would speak of a state that is
        // over, so no card may remain.
        Assert.Null(game.Cards.getTopWin());
    }

    [Fact]
    public async Task Whoever_walks_again_to_a_prize_that_he_has_had_reads_it_there()
    {
        // This time the reward is already claimed, yet the journey can still be entered.
        await world.Change("我", who => world.Rules.Data.Change($"INSERT INTO journey (c, fb, claimed, rate) VALUES ({who.Id}, 43, 1, 100)"));
        game.Run(game.Ui.ShowWoFangGo);
        Until(() => Page<WoFangWin>() != null);
        game.Run(() =>
        {
            var room = Page<WoFangWin>()!;
            room.Tabs[2].Click();
            room.listLiLianOne.Single(day => day.m_oName.Text == "上山那天").m_oC.Click();
        });
        Answer("进入副本");
        Until(() => Manage.GI().m_uChapterPart == 43 && WaitingMa.GI() == null);
        game.Run(() =>
        {
            // The reward is called up directly, as if he had reached the prize, which spares the
            // test the whole walk.
            ChatWindow.GI().getRewardS_4Goods(new() { rewardName = ["副本-通过"] }, "");
            Assert.EndsWith("你领过了", game.Ui.LastCenterText);
            Assert.Contains("(领过了)", Card!.m_oLabel.Text);
            Assert.Equal("离开这里", Card.MainButton!.Text);
        });
    }

    [Fact]
    public void A_question_that_was_answered_in_writing_is_gone()
    {
        game.Run(() => SectMessages.Found.Ask(new() { name = "半碗宗" }));
        // The message's answer isn't awaited itself; this count shows that the client knows him as
        // the leader of a sect.
        Until(() => DoneToday.GI().Of(DoneToday.LedSect) > 0);
        game.Run(() => CharacterManage.GI().ShowCharacterWin(new() { name = "捧名册的弟子" }, type: CW_TypeEnum.宗门战力要求));
        game.Run(() => Card!.setInputS("300"));
        Answer("门槛就这么高");
        Agree();
        Until(() => game.Ui.LastCenterText == "设定战力成功，可在宗门信息查看");
        // A card on its way out may still be found, so the stage settles before the test looks for
        // one left over.
        game.Run(() => game.Stage.Settle());
        Assert.Null(game.Cards.getTopWin());
    }

    [Fact]
    public void A_sect_goes_to_war_once_a_week_and_only_then_finds_opponents()
    {
        game.Run(() => SectMessages.Found.Ask(new() { name = "半碗宗" }));
        Until(() => DoneToday.GI().Of(DoneToday.LedSect) > 0);
        (string, string) Offers()
        {
            // Both prices are read from the last card together: an empty one means open, any text
            // is the reason against it. Before the entry the pair is ("", "先报名"), afterwards
            // ("报过名了", "").
            var answers = game.Stage.Windows.OfType<CharacterWin>().Last().Buttons;
            return (answers.Single(answer => answer.Text == "报名宗门战").Price, answers.Single(answer => answer.Text == "等对家来").Price);
        }
        game.Run(() => CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("牌坊下的老石匠")!));
        Answer("宗门战");
        Assert.Equal(("", "先报名"), Offers());
        Answer("报名宗门战");
        Agree();
        // The same card is read again until the server's answer has turned both buttons round; it
        // isn't opened a second time.
        Until(() => Offers() == ("报过名了", ""));
    }

    [Fact]
    public void Whoever_enters_a_contest_sees_which_is_his_and_goes_on_from_there()
    {
        List<string> open = [];
        game.Run(() =>
        {
            CharacterManage.GI().ShowCharacterWin(new() { name = "殷正和" }, type: CW_TypeEnum.比武);
            // Only buttons that are of use are gathered, so a contest of another rank that can't
            // be entered drops out, and his own remains beside the way back.
            open = [.. Card!.Buttons.Where(button => button.IsOfUse).Select(button => button.Text)];
        });
        Assert.Equal(["元婴期", "返回"], open);
        Answer("元婴期");
        Until(() => ConfirmWin.GI() != null);
        game.Run(() => Assert.Contains("只留一周", ConfirmWin.GI()!.m_oTitleL.Text)); // after that his prize is gone
        Agree();
        Until(() => game.Ui.LastCenterText?.StartsWith("报名成功", StringComparison.Ordinal) == true);
        game.Run(() => game.Stage.Settle());
        Assert.Null(game.Cards.getTopWin());
    }

    [Fact]
    public void What_is_done_once_in_a_life_is_not_offered_a_second_time()
    {
        // All cards are searched, and Single demands exactly one button with this text, so the
        // same person mustn't stand open twice.
        string Offer(string answer) => game.Stage.Windows.OfType<CharacterWin>().SelectMany(card => card.Buttons).Single(button => button.Text == answer).Price;
        game.Run(() => CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("欧阳立")!));
        Assert.Equal(("", "没加过点"), (Offer("鉴定五行"), Offer("重新加点")));
        // Sent past the card, whose button already says that no points were spent: the server has
        // to refuse it by itself.
        game.Run(() => DeedMessages.ResetPoints.Ask());
        Until(() => game.Ui.LastCenterText == "点数一个也没动过，洗不出什么。"); // and he can still do it when he needs it
        Answer("鉴定五行");
        Agree();
        Until(() => Offer("鉴定五行") == "鉴过了");

        Answer("继续");
        Answer("看我天生什么");
        Until(() => Card!.Buttons.Any(button => button.Text == "记性好"));
        Assert.Equal("", Offer("记性好"));
        Answer("记性好");
        Agree();
        Until(() => game.Ui.LastCenterText == "在角色战斗信息中可以查看" && Card == null);
        // Taking a gift has closed all cards, so the man is called again and his first card must
        // know about it.
        game.Run(() => CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("欧阳立")!));
        Assert.Equal("你有一样了", Offer("看我天生什么"));
        Answer("看我天生什么");
        Assert.Contains(Card!.Buttons, button => button.Text == "鉴定五行"); // nobody is shown six things of which he can take none

        game.Run(() =>
        {
            // Nature, action and card are all set up in the client, so the price must follow from
            // the nature that it already knows.
            ManagePerson.GI().m_oPlayerPD.m_oTF_D.m_sTF_XG = "沉稳";
            ManageCharacterAction.GI().m_oData.data["nature"] = new() { id = "nature", rewardName = ["僧人_右_鉴定性格"] };
            CharacterManage.GI().ShowCharacterWin(new() { name = "扫地的僧人" }, isAdd: true, menu: new() { actionText = ["问自己的性子"], resultTo = ["nature"] });
        });
        Assert.Equal("看过了", Offer("问自己的性子"));
    }

    [Theory]
    [InlineData(true, "姑娘")]
    [InlineData(false, "公子")]
    public async Task The_appraiser_sees_whom_he_has_before_him(bool isFeMale, string called)
    {
        // The gift is set on the server, the sex only in the client, so the form of address has to
        // be chosen by the client.
        await world.Change("我", who => who.Person.m_uX_ZhiZi = Gains.MostGift);
        game.Run(() =>
        {
            ManagePerson.GI().m_oPlayerPD.isFeMale = isFeMale;
            CharacterManage.GI().ShowCharacterWin(CharacterManage.GI().getDByName("欧阳立")!);
        });
        Answer("鉴定五行");
        Agree();
        Until(() => ChatWindow.GI().IsInSight(called + "看来日后前途不可限量"));
    }

    [Fact]
    public void From_the_companions_of_somebody_a_button_leads_back()
    {
        // A card of somebody with an ID and one companion is made by hand, so no second player is
        // needed.
        game.Run(() => CharacterManage.GI().ShowCharacterWin(new() { name = "甲" }, _cbd: new WS_FreeRK_One_PD_InfoRC { id = 7, pd_sd_list = ["乙"] }, type: CW_TypeEnum.战斗信息));
        Answer("查看队友");
        Until(() => Card?.getE() == CW_TypeEnum.free_队友);
        Assert.Equal(["乙", "返回"], Card!.Buttons.Select(answer => answer.Text));
        Assert.Equal("ID:7", Card.m_oFriendL.Text); // he is as much a stranger as before
        Answer("返回");
        Until(() => Card?.getE() == CW_TypeEnum.战斗信息);
    }

    /// <summary>Two of his own days lie behind each other, and a cushion leads from one to the other.</summary>
    [Fact]
    public async Task Who_has_lived_a_day_again_sleeps_on_into_the_next()
    {
        var bed = (0, 2);
        game.Run(() => LiLianMa.EnterFuBen4ID("43", isTaken: true));
        Until(() => Manage.GI().m_uChapterPart == 43 && Map.m_ListNPCBtn.Count > 0);
        Talk(bed, "蒲团");
        // The button's price tells whether the next day is open: 先走到底 while this one isn't
        // finished, nothing once it is.
        string Sleep() => Card!.Buttons.Single(answer => answer.Text == "睡到【上山头一夜】").Price;
        Assert.Equal("先走到底", Sleep());
        // The answer can be pressed in spite of its price, and then the refusal is told in words.
        Answer("睡到【上山头一夜】");
        Until(() => game.Ui.LastCenterText?.StartsWith("先把【上山那天】走到底", StringComparison.Ordinal) == true);
        // The row says that this day was walked to its end and its prize taken, and the limits are
        // renewed so that the client hears of it.
        await world.Change("我", who =>
        {
            world.Rules.Data.Change($"INSERT INTO journey (c, fb, cleared, claimed) VALUES ({who.Id}, 43, 1, 1)");
            world.Rules.Limits.Renew(who.Id);
        });
        Assert.EndsWith("今天就不能再来了。", Leaving());
        Talk(bed, "蒲团", "修真");
        Until(() => ManagePerson.GI().m_oPlayerPD.m_uXingDongLi == 2 && WaitingMa.GI() == null);
        Talk(bed, "蒲团");
        Until(() => Sleep() == "");
        Answer("睡到【上山头一夜】");
        // Points go from 2 to 3 on the way, and the flag must fall, because it belongs to the day
        // he left and no prize was taken in this one.
        Until(() => Manage.GI().m_uChapterPart == 44 && ManagePerson.GI().m_oPlayerPD.m_uXingDongLi == 3 && !LiLianMa.HadPrizeBefore);
        Assert.EndsWith("今天还能再来。", Leaving());
        Talk((0, 4), "蒲团", "倒着睡回【上山那天】");
        // Back in the first day the flag has to rise again.
        Until(() => Manage.GI().m_uChapterPart == 43 && LiLianMa.HadPrizeBefore);
    }

    /// <summary>What he is told who thinks of leaving.</summary>
    string Leaving()
    {
        string told = "";
        game.Run(LeaveClick.OnClick);
        Until(() => ConfirmWin.GI() != null);
        game.Run(() =>
        {
            told = ConfirmWin.GI()!.m_oTitleL.Text;
            // The question is cancelled, so asking what leaving would cost doesn't make him leave.
            ConfirmWin.GI()!.Cancel(isBG: false);
        });
        return told;
    }

    /// <summary>Gives up on whoever stands in the way, or takes what there is.</summary>
    void Pass(NPCButton somebody)
    {
        game.Run(somebody.Click);
        Until(() => Card != null);
        // First throws when none of the four answers is there, so a new kind of obstacle on the
        // way stops the test here.
        string answer = Card!.Buttons.Select(button => button.Text).First(text => text is "放弃" or "打开" or "修炼" or "添根柴");
        Answer(answer);
        if (answer == "放弃") Agree();
        // The obstacle must be gone from the map before the next step, since it could bar the way.
        Until(() => !Map.m_ListNPCBtn.Any(button => button.Name == somebody.Name));
    }

    /// <summary>Everybody at home is asked everything, by somebody who has a wife, a child and a guest.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(1000)]
    [InlineData(1)]
    public void Whatever_one_answers_nothing_breaks(int part)
    {
        List<string> errors = [], covered = [];
        // Errors are gathered as they are written to the log, because a broken answer may
        // otherwise show nothing on the stage.
        game.Log.Written += (line, isError) => { if (isError) errors.Add(line); };
        // Part 4 is where Begin leaves him and needs no travel. Part 1 lies in the other realm,
        // and part 1000 exists for him only once he has founded a sect.
        if (part == 1)
        {
            game.Run(() => Manage.ChangePortPre(isToFS: false));
            Until(() => ManageSave.getSDE() == SaveDataE.YueKa_Son && Manage.GI().m_uChapterPart == 1 && Map.getDicC_D().Count > 0);
            Hear();
        }
        else if (part != 4)
        {
            game.Run(() => SectMessages.Found.Ask(new() { name = "闲云" }));
            Hear();
            game.Run(() => LiLianMa.EnterFuBen4ID($"{part}"));
            Until(() => Manage.GI().m_uChapterPart == part);
        }
        game.Run(() => game.Stage.Settle());
        // The list is made before anybody is asked, since answers can change the map or lead away
        // from it.
        var people = Map.getDicC_D().SelectMany(place => place.Value).Select(one => (one.name, one.m_vPos)).Distinct().ToList();
        foreach (var (name, place) in people)
            for (int i = 0; ; i++)
            {
                // The number goes up until Ask returns an empty text. Somebody with three answers
                // is visited four times, the last time in vain.
                string answer = Ask(part, name!, place, i);
                if (answer.Length == 0) break;
                // An error ends the test at once and names the answer behind it; covered pages are
                // gathered to the end and told together.
                Assert.True(errors.Count == 0, $"{name} “{answer}”: {string.Join('\n', errors)}");
                if (hidden.Length > 0) covered.Add($"{name} “{answer}” opens {hidden} behind the card");
            }
        Assert.True(covered.Count == 0, string.Join("\n", covered));
    }

    /// <summary>Answers that lead to another game or into a new one, to a fight or under the thunder.</summary>
    static readonly string[] leading = ["重新加点", "回下界看看", "上炷香，去找先祖", "切磋几招", "踏上渡劫台", "开始渡劫"];

    /// <summary>The page that the last answer opened where nobody could see it.</summary>
    string hidden = "";

    /// <summary>Gives somebody one of his answers, agrees to whatever follows, and comes back. Tells which; nothing after the last.</summary>
    string Ask(int part, string name, (int, int) place, int number)
    {
        string answer = "";
        CharacterWin? asked = null;
        game.Run(() =>
        {
            // The answer before may have led to another map, so each visit first comes back to the
            // part under test.
            if (Manage.GI().m_uChapterPart != part) Manage.GI().SetNowC_Part(new() { toPart = part });
            game.Stage.Settle();
            // Both checks are switched off, so he is set down at the place without a path and even
            // when he already stands there.
            Map.goToPos(place, isCheckMoveTo: false, isCheckSame: false);
            game.Stage.Settle();
            Map.m_ListNPCBtn.FirstOrDefault(button => button.Name == name)?.Click();
        });
        Hear();
        // Some people open a page and no card; then there is no button to press and the visit ends
        // with an empty answer.
        Until(() => Card is { IsReply: false } || Page<TopWinBase>() != null);
        game.Run(() =>
        {
            // Past the last button this finds nothing, and answer stays empty, which is the sign
            // to stop.
            if (Card?.Buttons.ElementAtOrDefault(number) is not { } button) return;
            asked = Card;
            answer = button.Text;
            // Leading answers are named but not pressed, so the count goes on to the next one
            // without leaving the game.
            if (!leading.Contains(answer)) button.Click();
        });
        // One confirmation may bring another after the server has spoken. Four rounds follow such
        // a chain, and a round without a question does nothing.
        for (int i = 0; i < 4; i++)
        {
            Hear();
            game.Run(() => ConfirmWin.GI()?.OK());
        }
        Until(() =>
        {
            if (Card is { IsReply: true } reply) reply.Back(); // a page that was opened meanwhile waits behind what was said
            return Card is not { IsReply: true };
        });
        game.Run(() => game.Stage.Settle());
        // A page counts as hidden only when the card that was asked is still alive beside it;
        // otherwise the finding of the last visit is wiped out.
        game.Run(() => hidden = asked is { IsDestroyed: false } && Page<TopWinBase>() is { } page ? page.GetType().Name : "");
        Until(() =>
        {
            CharacterManage.GI().RemoveAllCharacterWin();
            // The pages are copied into an array first, because removing them changes the list
            // being read, and the last one goes first.
            foreach (var open in game.Stage.Windows.OfType<TopWinBase>().Reverse().ToArray()) open.Remove();
            return Card == null && WaitingMa.GI() == null;
        });
        return answer;
    }

    /// <summary>Waits until the server has answered everything up to now.</summary>
    void Hear()
    {
        bool isHeard = false;
        Until(() => WaitingMa.GI() == null); // what comes too late opens no card
        game.Run(() =>
        {
            game.Stage.Settle();
            // A refusal counts as heard too: only the coming of an answer matters, not what it
            // says.
            LoginMessages.Ping.Ask(_ => isHeard = true, _ => isHeard = true);
        });
        Until(() => isHeard);
        game.Run(() => game.Stage.Settle());
    }

    /// <summary>
    /// Lets a deed stand inside a polled condition: it is done at each look, and false keeps the
    /// wait going.
    /// </summary>
    static bool Step(Action action)
    {
        action();
        return false;
    }
}

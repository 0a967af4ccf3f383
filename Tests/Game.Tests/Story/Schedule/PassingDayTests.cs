/*
 * Drives a day from its planning to the next morning and checks what the pages, the log and the
 * player's data then hold. Tests plan actions by quarter, where a time without a fraction is the
 * morning and 0.25, 0.5 and 0.75 are noon, afternoon and evening. The visible way goes through
 * Tire, the evening window and the HeroWin page, on which steps, taps or keys move the day on; the
 * short way calls DayEnd directly. Kill starts the game anew from what was saved, so tests compare
 * values taken before it with those found after it.
 */
namespace Varnok.Tests;

/// <summary>A planned day passes before the player's eyes, and is lived once.</summary>
public sealed class PassingDayTests : StoryFixture
{
    /// <summary>
    /// Evening and Day search the current stage on each read. Null therefore means that no such
    /// window is open, and after Kill they give the windows of the new session.
    /// </summary>
    static TimeEndClick? Evening => Session.Current.Stage.Find<TimeEndClick>();
    static HeroWin? Day => Session.Current.Stage.Find<HeroWin>();

    /// <summary>Spends what is left of the day and goes home.</summary>
    void Tire()
    {
        // The click on the evening window is what sets the day passing. With something planned it
        // leads to HeroWin, with nothing planned to UI_SelRoleTask, so a test that wants Day has
        // to plan first.
        UIManage.GI().ShowDayEnd();
        Session.Stage.Settle();
        Evening!.Anywhere.Click();
        Session.Stage.Settle();
    }

    /// <summary>
    /// Makes three steps for each tick, so Watch(20) is 60 steps. Unlike Settle it stops after a
    /// fixed count, which lets a test look at a day that is only half over.
    /// </summary>
    void Watch(int ticks)
    {
        for (int i = 0; i < ticks * 3; i++) Session.Stage.Step();
    }

    /// <summary>The program is killed: nothing is asked or finished.</summary>
    void Kill() => Begin();

    /// <summary>
    /// The day's end is asked for while a confirm window is still open. The evening has to wait,
    /// and comes by itself once that window has been answered.
    /// </summary>
    [Fact]
    public void The_last_answer_stands_alone_until_it_has_been_read()
    {
        UIManage.GI().ShowConfirmWin("他说：好。", () => { });
        UIManage.GI().ShowDayEnd();
        Session.Stage.Settle();
        Assert.Null(Evening);
        Session.Stage.Find<ConfirmWin>()!.m_oOk.Click();
        Session.Stage.Settle();
        Assert.NotNull(Evening);
    }

    /// <summary>
    /// Plans morning and afternoon. After 60 steps the morning's bar is partly filled and has no
    /// gains yet; after 75 more its gains are shown, but the afternoon isn't told.
    /// </summary>
    [Fact]
    public void Quarter_after_quarter_fills_and_tells_what_it_brought()
    {
        Player.Plan(new(1), "打木桩背面");
        Player.Plan(new(1, 0.5f), "打木桩");
        Tire();
        Watch(20);
        Assert.InRange(Day!.arr_day[0].Slider.Value, 0.3f, 0.8f);
        Assert.Equal("", Day.arr_day[0].Gains);
        Watch(25);
        Assert.NotEqual("", Day.arr_day[0].Gains);
        Assert.DoesNotContain("下午：", Day.m_pDayEndA_Data.Text);
        // One tap on the sky hurries the day and a second one holds it, so the 60 steps that
        // follow must leave DayTime where it was.
        Day.oTimeClick.Click();
        Day.oTimeClick.Click();
        float held = Day.DayTime;
        Watch(20);
        Assert.Equal(held, Day.DayTime);
        // The first tap on the paper brings the rest of the day at once and sets DayTime to 1.
        // Only the second one leaves the page and leads to day 2.
        Day.Paper.Click();
        Assert.Equal(1, Day.DayTime);
        Assert.Contains("下午：", Day.m_pDayEndA_Data.Text);
        Assert.Contains("今天：", Day.m_pDayEndA_Data.Text);
        Day.Paper.Click();
        Session.Stage.Settle();
        Assert.Equal((2, null), (Today, Day));
        Assert.True(Map.IsActive);
    }

    /// <summary>
    /// Crafts stays empty while the day is running. The tap on the paper finishes the day, and the
    /// practised craft then appears with its experience.
    /// </summary>
    [Fact]
    public void A_craft_that_was_practised_has_grown_by_the_evening()
    {
        Player.Plan(new(1), "种葱");
        Tire();
        Assert.Empty(Day!.Crafts);
        Day.Paper.Click();
        Assert.Equal($"{Player.getLSDByName("种葱")!.nowExp}/40", Day.Crafts.Single().V.Text);
    }

    /// <summary>
    /// The experience is raised while the page is already open, so the rank label has to be worked
    /// out again at the tap and not only when the page is built.
    /// </summary>
    [Fact]
    public void Whoever_has_grown_sees_his_new_place_at_once()
    {
        Player.Plan(new(1, 0.5f), "打木桩背面");
        Tire();
        string before = Day!.oRankLabel.Text;
        Player.BodyExp += 3000;
        Day.Paper.Click();
        Assert.NotEqual(before, Day.oRankLabel.Text);
    }

    /// <summary>
    /// Thirty steps are too few to finish the morning, so gains and purse still show nothing.
    /// Opening the market must complete that work first, or the player would stand there without
    /// his pay.
    /// </summary>
    [Fact]
    public void Whoever_goes_to_market_from_his_work_has_done_it_and_been_paid()
    {
        Player.Plan(new(1), "挑水换早饭");
        Tire();
        Watch(10);
        Assert.Equal(("", "0"), (Day!.arr_day[0].Gains, Day.Values[0].V.Text));
        Day.Market.Click();
        Assert.NotEqual("", Day.arr_day[0].Gains);
        Assert.Equal($"{Player.Spar}", Day.Values[0].V.Text);
        Assert.Contains($"晶石 {Player.Spar}", SimpleSelWin.getTop()!.m_oRightTopL.Text, StringComparison.Ordinal);
    }

    /// <summary>
    /// After one tap on the sky 30 steps are enough for the whole day, while at the usual pace 135
    /// steps do not reach the told afternoon.
    /// </summary>
    [Fact]
    public void Taps_hurry_the_sky_and_the_night()
    {
        Player.Plan(new(1), "打木桩背面");
        Tire();
        Day!.oTimeClick.Click();
        Watch(10);
        Assert.Equal(1, Day.DayTime);
        Day.Paper.Click();
        Session.Stage.Step();
        Evening!.Anywhere.Click();
        Assert.Equal(2, Today);
        // The first tap on the night has already turned the date to 2. This one may only close the
        // window; if it ended the day again, the last check would find day 3.
        Evening.Anywhere.Click();
        Session.Stage.Step();
        Assert.Null(Evening);
        Session.Stage.Settle();
        Assert.Equal(2, Today); // and only one day is over
    }

    /// <summary>
    /// The sky is tapped first, then the paper, which completes the day. However long the stage
    /// then runs, the page stays until it is tapped again, so the date is still 1.
    /// </summary>
    [Fact]
    public void Whoever_taps_sky_and_paper_still_reads_his_evening()
    {
        Player.Plan(new(1), "打木桩背面");
        Tire();
        Day!.oTimeClick.Click();
        Day.Paper.Click();
        Assert.Equal(1, Day.DayTime);
        Session.Stage.Settle();
        Assert.Equal((1, null), (Today, Evening));
    }

    /// <summary>
    /// A held key arrives as ten presses with one step between them. The first completes the day
    /// and the others must not leave the page; after a pause of 60 steps a new press counts again.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_holds_Enter_or_Esc_down_still_reads_his_evening(bool isEnter)
    {
        void Press()
        {
            if (isEnter) Session.Stage.PressEnter();
            else Session.Stage.PressEscape();
        }

        Player.Plan(new(1), "打木桩背面");
        Tire();
        for (int press = 0; press < 10; press++)
        {
            Press();
            Session.Stage.Step();
        }
        Assert.Equal((1, null), (Day!.DayTime, Evening));
        Watch(20);
        Press();
        Assert.NotNull(Evening);
    }

    /// <summary>
    /// The page is steered by messages whose text is the command, so these strings must match
    /// exactly. While the tabs are locked a click on them does nothing, but a message can still
    /// turn the page.
    /// </summary>
    [Fact]
    public void A_lesson_turns_the_pages_and_holds_them()
    {
        Session.Stage.Add(new HeroWin());
        NC.DC().Post(NC_Msg.Goto_BottomMenu, this, "对话");
        Assert.Equal("对话", Day!.Menu.Now);
        NC.DC().Post(NC_Msg.MainMenu_Event, this, "禁止底部按钮");
        Day.Menu.Pages[^1].Click();
        Assert.Equal("对话", Day.Menu.Now);
        NC.DC().Post(NC_Msg.MainMenu_Event, this, "底部背景跳转_世界");
        Assert.Equal("世界", Day.Menu.Now);
        NC.DC().Post(NC_Msg.MainMenu_Event, this, "开启底部按钮");
        Day.Menu.Pages[^1].Click();
        Assert.Equal("战斗", Day.Menu.Now);
    }

    /// <summary>Watched, hurried or not seen at all: a seed has one day.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    [InlineData(200)]
    public void However_it_passes_a_day_brings_the_same(int watched)
    {
        // Four actions for the four quarters: Zip pairs them in order, so a shorter list would
        // leave the last quarters unplanned.
        string[] plan = ["打木桩背面", "给药铺磨药", "打木桩", "请街坊吃饭"];
        // Lives day 1 from a fresh start and returns log, experience and all purses as one string
        // to compare. The same seed is set before each DayStart, so a difference can only come
        // from the way the day was passed.
        string Live(Action pass)
        {
            Kill();
            ManageSave.GI().getSaveData().m_oDays = new() { Seed = 5, isAsked = true };
            ManageTime.GI().DayStart();
            foreach (var (time, action) in TimeBase.PartsOf(1).Zip(plan)) Player.Plan(time, action);
            pass();
            return $"{Player.m_sDayLog} {Player.BodyExp} {string.Join(',', ManageTime.People().Select(person => person.Spar))}";
        }
        string atOnce = Live(ManageTime.GI().DayEnd);
        Assert.Equal(atOnce, Live(() =>
        {
            Tire();
            Watch(watched);
            // After a long watch the day may be over already. Another tap on the paper would then
            // go on to the night, and the string would no longer describe day 1.
            if (!ManageTime.GI().IsOver) Day!.Paper.Click();
        }));
    }

    /// <summary>
    /// Covers two restarts: one in the middle of the day and one after the day is done but before
    /// the night.
    /// </summary>
    [Fact]
    public void Who_is_killed_in_the_evening_comes_back_to_it()
    {
        Player.Plan(new(1), "打木桩背面");
        double before = Player.BodyExp;
        Tire();
        Watch(45);
        double gain = Player.BodyExp - before;
        // The day was not finished, so its gain is gone and experience is back at its old value.
        // The evening opens again without Tire, and living it once more must bring exactly the
        // same gain.
        Kill();
        Assert.Equal(before, Player.BodyExp);
        Evening!.Anywhere.Click();
        Session.Stage.Settle();
        Day!.Paper.Click();
        Session.Stage.Settle();
        Assert.Equal(before + gain, Player.BodyExp);
        string told = Day.arr_day[0].Gains;
        // Now the day was finished before the restart. The gain stays and isn't added twice, the
        // action points are 0, and the page opens with DayTime at 1 and the same words.
        Kill();
        Assert.Equal((1, before + gain, 0), (Today, Player.BodyExp, Player.getXingDongLi()));
        Evening!.Anywhere.Click();
        Session.Stage.Settle();
        Assert.Equal((1, told), (Day!.DayTime, Day.arr_day[0].Gains));
        Assert.NotEqual("", told);
        Assert.Single(ManageSave.GI().getSaveData().m_oListAddText, line => line.Contains("抽空要办的都办完了", StringComparison.Ordinal));
        Day.Paper.Click();
        Session.Stage.Settle();
        Assert.Equal((2, before + gain, XiuLianManage.PointsOfADay), (Today, Player.BodyExp, Player.getXingDongLi()));
    }

    /// <summary>
    /// The reason given to ShowEvening has to survive the restart and takes the place of the usual
    /// words. On the following evening, reached through Tire, the usual words are back, so the
    /// reason holds for one evening only.
    /// </summary>
    [Fact]
    public void Whoever_comes_back_to_an_evening_reads_why_it_came()
    {
        const string early = "你早早睡下了。";
        Player.Plan(new(1), "打木桩");
        UIManage.GI().ShowEvening(early);
        Session.Stage.Settle();
        Kill();
        Assert.Equal(early, Evening!.Words.Text);
        Assert.DoesNotContain(Log, line => line.Contains("都办完了", StringComparison.Ordinal));
        Evening.Anywhere.Click();
        Session.Stage.Settle();
        // A tap may complete the day or leave the page, depending on how far the day has come, so
        // the loop goes by the date and not by a count of taps.
        while (Today == 1)
        {
            Day!.Paper.Click();
            Session.Stage.Settle();
        }
        Read();
        Tire();
        Assert.Contains(Log, line => line.Contains("都办完了", StringComparison.Ordinal));
    }

    /// <summary>
    /// The tale stops the day at 0.5, its own hour, although the paper was tapped. Its goods are in
    /// the bag as soon as the answer is given, but they are kept over a restart only when the tale
    /// has been closed and the day completed.
    /// </summary>
    [Fact]
    public void A_tale_opens_at_its_hour_and_pays_once()
    {
        Player.Plan(new(1, 0.5f), "井里的灯");
        Tire();
        Day!.Paper.Click();
        Session.Stage.Settle(6000);
        Answer();
        Assert.Equal((3, 0.5f), (Player.getGoodNum("甜米汤"), Day.DayTime));
        Kill(); // before the tale was closed
        Assert.Equal(0, Player.getGoodNum("甜米汤"));
        Evening!.Anywhere.Click();
        Session.Stage.Settle();
        Day!.Paper.Click();
        Session.Stage.Settle(6000);
        Answer().lContinue.Click();
        Session.Stage.Settle();
        Day.Paper.Click();
        Assert.Contains("甜米汤", Day.m_pDayEndA_Data.Text);
        Assert.Contains("轮到你，葱花捞完了", Day.m_pDayEndA_Data.Text); // how it ended, not how it began
        Assert.Contains(ManageTime.Kept.Pages[1].said, line => line.Contains("〔回家拿碗〕"));
        Session.Stage.Settle();
        // The finished tale must not open again after a restart: ending the day finds no tale
        // window, and the count stays at 3 instead of rising to 6.
        Kill();
        TimeManage.GI().DayEnd();
        Session.Stage.Settle(6000);
        Assert.Null(Session.Stage.Find<PlotAddItems>());
        Assert.Equal(3, Player.getGoodNum("甜米汤"));

        // Takes the last choice in the tale, clicks the one answer with this text and lets the
        // tale run on. The window stays open, so the caller decides whether the tale is closed.
        PlotAddItems Answer()
        {
            var tale = Session.Stage.Find<PlotAddItems>()!;
            tale.Blocks.OfType<PlotChoice>().Last().Answers.Single(answer => answer.Text == "回家拿碗").Click();
            Session.Stage.Settle(6000);
            return tale;
        }
    }

    /// <summary>
    /// Day 6 is told with its date. Day 91 comes after three months of thirty days, so it falls in
    /// the fourth month, where only the month is named.
    /// </summary>
    [Theory]
    [InlineData(6, "1年1月6日中午，你出门走走。")]
    [InlineData(91, "1年4月，有一天中午，你出门走走。")]
    public void A_tale_says_when_it_was(int day, string told)
    {
        WakeUpOn(day);
        Player.Plan(new(day, 0.25f), "井里的灯");
        TimeManage.GI().DayEnd();
        Session.Stage.Step();
        Assert.Equal(told, ((PlotText)Session.Stage.Find<PlotAddItems>()!.Blocks[0]).Words);
    }

    /// <summary>
    /// A fight that starts inside a tale must be listed on the fights page under the tale's name.
    /// The text of its link is the date with the quarter, and tapping it opens the battle in its
    /// own scene.
    /// </summary>
    [Fact]
    public void A_fight_in_a_tale_is_one_of_the_day()
    {
        Player.Plan(new(1, 0.5f), "没有影子的朝奉");
        Tire();
        Day!.Paper.Click();
        var tale = Session.Stage.Find<PlotAddItems>()!;
        foreach (string answer in (string[])["赎一件东西", "把票抢过来"])
        {
            Session.Stage.Settle(6000);
            tale.Blocks.OfType<PlotChoice>().Last().Answers.Single(one => one.Text == answer).Click();
        }
        Session.Stage.Settle(6000);
        tale.lContinue.Click();
        Session.Stage.Settle();
        Day.Paper.Click();
        Day.Menu.Pages.Single(tab => tab.Name == BottomMenu.Fights).Click();
        Assert.StartsWith("1年1月1日下午 没有影子的朝奉 战斗", UI_Fun.StripMarkup(Day.m_pDayEndA_Data.Text));
        Day.m_pDayEndA_Data.LinkTapped!("1年1月1日下午");
        Assert.Equal("街口白天", Session.Stage.Find<BattleWin>()!.Scene);
    }

    /// <summary>
    /// Closing the planning page without a choice still lets day 1 pass, so the question can't hold
    /// the player up. What is planned for day 2 is then found on day 3 without being planned again.
    /// </summary>
    [Fact]
    public void A_plan_goes_on_until_it_is_changed_and_who_has_none_is_asked_once()
    {
        Tire();
        Assert.Equal("你需要设定当天的行程", UIManage.GI().LastCenterText);
        Session.Stage.Find<UI_SelRoleTask>()!.Remove();
        Session.Stage.Settle();
        Assert.Equal(2, Today);
        Player.Plan(new(2), "打木桩");
        TimeManage.GI().DayEnd();
        Assert.Equal("打木桩", Player.getPlanned(new(3))!.name);
    }

    /// <summary>
    /// The evening's habit is first 早些睡 and from day 2 on 请街坊吃饭. With 5 in the purse he wakes up to
    /// the older one for nine days, and with 50 the newer one returns, so the poor days have not
    /// overwritten it.
    /// </summary>
    [Fact]
    public void A_poor_evening_changes_no_habit()
    {
        Player.Plan(new(1, 0.75f), "早些睡");
        Player.Plan(new(2, 0.75f), "请街坊吃饭");
        // The day's work is done first, then the purse is set, then the next day begins. Set any
        // earlier, the amount could still be changed by the work before the new plan is made.
        string WakeUpWith(int spar)
        {
            ManageTime.GI().DayEnd();
            Player.Spar = spar;
            TimeManage.GI().DayEnd();
            return Player.getPlanned(new(Today, 0.75f))!.name;
        }
        Assert.Equal("请街坊吃饭", WakeUpWith(0));
        for (int day = 3; day < 12; day++) Assert.Equal("早些睡", WakeUpWith(5));
        Assert.Equal("请街坊吃饭", WakeUpWith(50));
    }

    /// <summary>
    /// Collects the log of 19 days, then looks for the opponent's name in its colour tag, for no
    /// stray # in the text, and for the result of a fight.
    /// </summary>
    [Fact]
    public void The_evening_names_whoever_was_fought_and_who_won()
    {
        string told = "";
        for (int day = 1; day < 20; day++) // not every evening names him
        {
            Player.Plan(new(day), "打木桩");
            Player.Plan(new(day, 0.5f), "码头打擂");
            TimeManage.GI().DayEnd();
            told += Player.m_sDayLog;
        }
        Assert.Matches(@"\[\w{8}\]拔笋客\[-\]", told);
        Assert.DoesNotContain("#", told);
        Assert.Matches("战斗(胜利|失败) 点击详情", UI_Fun.StripMarkup(told));
    }

    /// <summary>
    /// After the restart the fight can still be opened from its link. The text kept for day 1 holds
    /// no url, so an old page can't offer a link to a fight that is gone.
    /// </summary>
    [Fact]
    public void The_last_days_fight_can_still_be_seen_after_a_restart_and_then_leaves_no_dead_link()
    {
        Player.Plan(new(1, 0.5f), "码头打擂");
        TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        Kill();
        var page = Session.Stage.Add(new HeroWin(page: BottomMenu.Fights));
        Assert.Contains("码头打擂", page.m_pDayEndA_Data.Text);
        page.m_pDayEndA_Data.LinkTapped!("1年1月1日下午");
        Session.Stage.Settle();
        Assert.Equal("擂台", Session.Stage.Find<BattleWin>()!.Scene);
        Assert.DoesNotContain("url", ManageTime.Kept.Pages[1].told);
    }

    /// <summary>
    /// The words are spoken on day 2, before the restart, and must be found on the page of day 2
    /// once that day has ended.
    /// </summary>
    [Fact]
    public void Past_days_can_be_read_again()
    {
        Player.Plan(new(1), "打木桩");
        TimeManage.GI().DayEnd();
        ChatWindow.GI().addText("他说：好。");
        Session.Current.ShowAndSave();
        Session.Saves.Finish();
        Kill();
        TimeManage.GI().DayEnd();
        Assert.Contains("他说：好。", ManageTime.Kept.Pages[2].said);
        Session.Saves.Finish();
        Kill();
        var page = Session.Stage.Add(new HeroWin());
        Assert.StartsWith("1年1月2日", page.m_pDayEndA_Data.Text);
        page.Earlier.Click();
        Assert.StartsWith("1年1月1日", page.m_pDayEndA_Data.Text);
        Assert.Equal((false, true), (page.Earlier.IsShown, page.Later.IsShown));
        // Changing the tab leaves the old page of day 1 and starts from the newest one. For talk
        // that is day 3, so one step back shows day 2.
        page.Menu.Pages.Single(tab => tab.Name == BottomMenu.Talk).Click();
        page.Earlier.Click();
        Assert.StartsWith("1年1月2日", page.m_pDayEndA_Data.Text);
        Assert.DoesNotContain("\n1月2日", page.m_pDayEndA_Data.Text); // the log has written the date there, too
        page.Menu.Pages.Single(tab => tab.Name == BottomMenu.World).Click();
        Assert.StartsWith("1年1月2日", page.m_pDayEndA_Data.Text); // it is the third, and tells of yesterday
        Assert.False(page.oTimeLabel.IsShown);
    }

    /// <summary>
    /// The hero is equally strong in both cases and only the number of showdowns won differs, so
    /// strength alone must not give him the first place.
    /// </summary>
    [Theory]
    [InlineData(6, 2)]
    [InlineData(24, 1)]
    public void Nobody_is_called_the_strongest_before_he_would_beat_the_chief_of_the_gang(int won, int place)
    {
        MakeStrong(Player.getName());
        ManageTime.Kept.Showdown = new() { Won = won };
        Assert.Equal($"地区第{place}名", new HeroWin().oRankLabel.Text);
    }

    /// <summary>
    /// Day 2 is complete, so a tap on its own page would end it. On the older page the same tap
    /// must only lead back to today.
    /// </summary>
    [Fact]
    public void Nobody_goes_to_bed_over_an_old_page()
    {
        Player.Plan(new(1), "打木桩");
        TimeManage.GI().DayEnd();
        Session.Current.ShowAndSave();
        Session.Saves.Finish();
        Kill();
        Player.Plan(new(2), "打木桩");
        Tire();
        Day!.Paper.Click();
        Day.Earlier.Click();
        Assert.Equal(("1年1月1日", "点一下翻回今天。"), (Day.oTimeLabel.Text, Day.Words.Text));
        Day.Paper.Click();
        Assert.Equal("1年1月2日", Day!.oTimeLabel.Text);
        Assert.StartsWith("1年1月2日", Day.m_pDayEndA_Data.Text);
    }

    /// <summary>
    /// Replacing the whole dictionary removes the habit of day 1, and the tale on day 2 starts
    /// none. Day 3 thus has no plan: the newest page is that of day 2, and one step back must show
    /// day 1.
    /// </summary>
    [Fact]
    public void Whoever_leafs_back_after_a_day_without_a_plan_reads_no_page_twice()
    {
        Player.Plan(new(1), "打木桩");
        TimeManage.GI().DayEnd();
        Player.m_dicDPA = new() { [2] = new() { m_dicPA = { ["中午"] = new() { name = "井里的灯", isChosen = true } } } }; // it comes once, and is no habit
        for (int day = 2; day < 4; day++) TimeManage.GI().DayEnd();
        var page = Session.Stage.Add(new HeroWin());
        Assert.StartsWith("1年1月2日", page.m_pDayEndA_Data.Text);
        page.Earlier.Click();
        Assert.StartsWith("1年1月1日", page.m_pDayEndA_Data.Text);
    }

    /// <summary>
    /// Fills all quarters, then ends 60 turns and remembers each sentence told. A sentence that
    /// comes a second time fails the test and is shown in the message.
    /// </summary>
    [Fact]
    public void No_sentence_comes_twice()
    {
        foreach (var time in TimeBase.PartsOf(1)) ManageAction.GI().getRandPA(Player, time);
        HashSet<string> told = [];
        for (int turn = 0; turn < 60; turn++)
        {
            TimeManage.GI().DayEnd();
            string[] lines = UI_Fun.StripMarkup(Player.m_sDayLog!).Split("\n\n");
            string[] sums = ["今天：", "这个月："], others = ["这天：", "有一天："];
            // Starts at 1 because the first block isn't compared. Sums are left out, and so is a
            // block that is followed by one of the town's lines.
            for (int i = 1; i < lines.Length; i++)
            {
                bool isOnlyNamed = i + 1 < lines.Length && others.Any(town => lines[i + 1].StartsWith(town, StringComparison.Ordinal)); // the town speaks instead
                // Add returns false for a sentence already in the set. The text is cut at the
                // first （ so that different amounts behind it can't make a repeated sentence look
                // new.
                if (!isOnlyNamed && !sums.Any(sum => lines[i].StartsWith(sum, StringComparison.Ordinal))) Assert.True(told.Add(lines[i].Split('（')[0]), lines[i]);
            }
            if (Session.Stage.Find<ContinuePlot>() is { } words) words.Destroy();
        }
    }

    /// <summary>
    /// The second of three people throws. He gets an empty day, the others keep theirs, and the
    /// error goes to the log. With two slices the sizes are 1 and 2, so the third person shares a
    /// slice with the one who fails and must still get his turn.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    public void Who_fails_at_his_day_keeps_nobody_else_up(int slices)
    {
        M_PData[] people = [.. ManageTime.People().Take(3)];
        var day = new ManageThread(people, (_, i) => i == 1 ? throw new InvalidOperationException("lame") : [new PlayerAction()], slices);
        Assert.Equal([1, 0, 1], day.End().Select(one => one.Day.Count));
        Assert.Contains(Session.Log.Lines, line => line.Contains("lame"));
    }

    /// <summary>
    /// Each slice gets people / slices rounded down, and the last one the remainder as well: 10 / 4
    /// gives 2, three slices take 6 and the last takes 4. With 3 people and 4 slices the first
    /// three are empty. To lies one past the end, as To - From is the size.
    /// </summary>
    [Theory]
    [InlineData(10, 4, "2 2 2 4")]
    [InlineData(3, 4, "0 0 0 3")]
    public void The_last_slice_takes_the_rest(int people, int slices, string sizes) =>
        Assert.Equal(sizes, string.Join(' ', ManageThread.Slices(people, slices).Select(slice => slice.To - slice.From)));
}

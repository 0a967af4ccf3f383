/*
 * Plays chapter ends, tales and lost fights of the story, and checks what the player is told, in
 * which order, and what the save slots hold afterwards. A test usually wakes up on a given day,
 * opens a page through Session.Ui or ends the day through TimeManage, lets the stage move on, and
 * then looks at Told, the log or the windows. The later tests are about slots: stories that change
 * places, the earlier days offered after a loss, and the room for stories put down. Saves.Finish
 * comes before slots are read from disk. Once Manage.Enter and a step have changed the session,
 * the new one is started and entered through Session.Current.
 */
namespace Varnok.Tests;

public sealed class CutsceneTests : StoryFixture
{
    [Fact]
    public void The_first_morning_opens_with_its_tale_and_then_the_map_is_free()
    {
        Assert.StartsWith("你叫秦天", Prologue);
        Assert.StartsWith("你叫秦天", Log[0]); // his log begins with it, too
        Assert.Same(Map, Session.Stage.Top);
    }

    [Fact]
    public void What_the_last_day_brought_is_told_before_the_weeks_that_follow()
    {
        WakeUpOn(31);
        Player.Plan(new(31), "打木桩");
        Session.Ui.ShowSecondStartWin();
        Read();
        // Reading the page to its end is what makes the weeks pass, from day 31 to day 61.
        Assert.Equal(61, Today);
        List<string> day = ManageTime.Kept.Pages[31].said.ConvertAll(UI_Fun.StripMarkup), log = ManageSave.GI().getSaveData().m_oListAddText.ConvertAll(UI_Fun.StripMarkup);
        // The lower bound 0 rules out a missing first line, whose index would be -1. If the line
        // about the fight is missing, the upper bound is -1 and the check fails as well.
        foreach (var told in (List<string>[])[day, log])
            Assert.InRange(told.FindIndex(line => line.Contains("今天：", StringComparison.Ordinal)), 0, told.FindIndex(line => line.Contains("凌霸输了", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_tale_of_the_last_day_is_heard_before_the_weeks_that_follow()
    {
        WakeUpOn(31);
        Player.Plan(new(31, 0.25f), "井里的灯");
        Player.m_uPD_NowHP = 1; // after such a fight
        Session.Ui.ShowSecondStartWin();
        Session.Stage.Settle(6000);
        var tale = Session.Stage.Find<PlotAddItems>()!;
        // The tale comes before everything else: the day is still 31, no page is told yet, and the
        // health set to 1 above reads -1.
        Assert.Equal((31, null, -1), (Today, Told, Player.m_uPD_NowHP));
        tale.Blocks.OfType<PlotChoice>().Last().Answers[^1].Click();
        Session.Stage.Settle(6000);
        tale.lContinue.Click();
        // Only when the tale has been answered and continued does the page about the fight open,
        // and reading that one leads on to day 61.
        Assert.StartsWith("凌霸输了", Told!.m_oTE.Text);
        Read();
        Assert.Equal((61, null), (Today, Session.Stage.Find<PlotAddItems>()));
    }

    [Fact]
    public void Tales_of_that_day_follow_its_hours_and_not_the_order_in_which_they_were_planned()
    {
        WakeUpOn(31);
        // The tale of the later hour, 0.5, is planned first and the one of 0.25 second, so a queue
        // in order of planning would open the wrong one.
        Player.Plan(new(31, 0.5f), "陈婆婆的锅");
        Player.Plan(new(31, 0.25f), "井里的灯");
        Session.Ui.ShowSecondStartWin();
        Session.Stage.Settle(6000);
        Assert.Contains("中午", Session.Stage.Find<PlotAddItems>()!.Blocks.OfType<PlotText>().First().Words);
    }

    /// <summary>
    /// A null argument ends the first chapter; "Atk" and "Def" are the two ways into the third one.
    /// </summary>
    [Theory]
    [InlineData(31, null, "凌霸输了", 2)]
    [InlineData(541, "Atk", "城打下来了", 3)]
    [InlineData(901, "Def", "墙塌了一半", 3)]
    public void Whoever_closes_the_game_on_the_last_page_of_a_chapter_has_won_its_fight(int day, string? how, string told, int next)
    {
        WakeUpOn(day);
        if (how == null) Session.Ui.ShowFirstEndWin("“别把灯碰倒了。”");
        else Session.Ui.Show3StartWin(how);
        Session.Stage.Settle();
        // Begins again before anything was read. The page then has to come back as the prologue,
        // and reading it to the end must still lead to the next chapter.
        Begin();
        Assert.StartsWith(told, Prologue);
        while (Told != null) Read();
        Assert.Equal((next, Map), (Manage.GI().m_uNowChapter, Session.Stage.Top));
        // The second time there is no prologue left: a page that was read is not told again.
        Begin();
        Assert.Equal((next, ""), (Manage.GI().m_uNowChapter, Prologue));
    }

    [Fact]
    public void Whoever_closes_the_game_again_and_again_at_the_end_of_a_chapter_lives_its_last_day_once()
    {
        WakeUpOn(31);
        Player.Plan(new(31, 0.25f), "井里的灯");
        Session.Ui.ShowFirstEndWin("“别把灯碰倒了。”");
        for (int i = 0; i < 3; i++)
        {
            Session.Stage.Settle();
            Begin();
        }
        // The planned tale may neither be lost nor pile up, however often the game is begun again
        // before it is read.
        Assert.Single(Session.Stage.Windows.OfType<PlotAddItems>());
    }

    [Theory]
    [InlineData("照常打更")]
    [InlineData("不打更")]
    public void The_night_before_the_fight_holds_whatever_the_watchman_was_asked_to_do(string request)
    {
        WakeUpOn(30);
        ManageCharacterAction.AddFuBenCondi("副本_" + request);
        TimeManage.GI().DayEnd();
        Session.Stage.Settle();
        Assert.Contains("这一夜没有人睡好", Told!.m_oTE.Text);
        // The pattern stays within one sentence, since [^。]* stops at the full stop; words about
        // the round in another sentence do no harm.
        Assert.DoesNotMatch("葛更夫[^。]*(梆|巷|没有落下)", Told.m_oTE.Text); // he walks his round, or he doesn't
    }

    /// <summary>
    /// The quiet is counted up to day 931, in months of 30 days: from 541 it is 390 days, so
    /// thirteen months, and from 871 it is 60 days, so two. In the row with null no such page
    /// comes.
    /// </summary>
    [Theory]
    [InlineData("Atk", 541, "世虞城", "占领世虞城之后，罗宇浩扬言", "十三个月")]
    [InlineData("Atk", 871, "世虞城", "占领世虞城之后，罗宇浩扬言", "两个月")]
    [InlineData("Def", 901, "塌了的墙", "罗家进攻失败后，感觉无力抵抗秦天的步伐离开了世虞城，但是罗宇浩扬言", null)]
    public void The_third_chapter_remembers_how_the_second_ended_and_when(string type, int day, string painting, string opening, string? quiet)
    {
        WakeUpOn(day);
        Player.setLiChang(10);
        // Taken before the chapter changes and compared after it. FriendshipWith is more than the
        // stored value here, so a change of chapter that wrote the sum back, or dropped the shared
        // views, would show up as a different number.
        int liking = ManageCharacterAction.FriendshipWith("林依凝");
        Assert.True(liking > ManageSave.GI().getFriend("林依凝")); // they think alike
        Session.Ui.Show3StartWin(type);
        Assert.Equal(painting, Told!.Scene);
        Read();
        Assert.StartsWith(opening, Told!.m_oTE.Text);
        Read();
        if (quiet != null)
        {
            Assert.Contains(quiet, Told!.m_oTE.Text);
            Read();
        }
        Assert.Equal((3, liking), (Manage.GI().m_uNowChapter, ManageCharacterAction.FriendshipWith("林依凝")));
        Assert.Equal(["Day931"], Action4Priority.GI().getFullCondi().Keys); // the day he came from is over
        Session.Saves.Finish();
        Assert.Contains("第二章结束", SaveData.getTitleList().Select(save => save.title));
    }

    [Fact]
    public void Whoever_hurries_through_a_tale_is_not_married_at_its_end()
    {
        List<bool> answers = [];
        Session.Ui.ShowYXJM_Win("林巧儿", (isYes, _) => answers.Add(isYes));
        Read();
        // Keys and a tap on the ground give no answer at all, neither yes nor no; only the click
        // on OK does, and just once.
        Session.Stage.PressEnter();
        Session.Stage.PressEscape();
        Session.Stage.TapGround();
        Assert.Empty(answers);
        ConfirmWin.GI()!.m_oOk.Click();
        Assert.Equal([true], answers);
    }

    [Theory]
    [InlineData(true, "")]
    [InlineData(false, "没灯")]
    public void Whoever_sits_down_to_the_feast_stays_until_the_bowls_are_in(bool hasLamps, string paintedWith)
    {
        ManageCharacterAction.AddFuBenCondi("副本_席_门板");
        if (hasLamps) ManageCharacterAction.AddFuBenCondi("副本_席_灯");
        // Set before waking up, since the talk with 挑盐的 and one line of the feast depend on the
        // plundered town.
        ManageCharacterAction.AddFuBenCondi("副本_盐井城_劫掠");
        WakeUpOn(1051);
        Assert.Equal(hasLamps ? "街" : "没灯的街", Map.getKuang().Values.Single(place => place.m_sName == "长街").m_oData.iconFileName);
        Meet("挑盐的");
        Assert.Contains(Log, line => line.Contains("罐子在你们城里", StringComparison.Ordinal));
        Answer("请他坐");
        Meet("长桌");
        HashSet<string> paintings = [];
        string told = "";
        Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "敲锅开席").Click();
        Session.Stage.Settle();
        // Turns the pages of the feast until one comes that is a reply; that page is the cleared
        // table checked below.
        while (Session.Cards.getTopWin() is { IsReply: false } page)
        {
            paintings.Add(page.Scene);
            told += UI_Fun.StripMarkup(page.m_oLabel.Text) + "\n";
            Assert.DoesNotContain(page.Buttons, answer => answer.Text == "返回");
            // Neither Back nor a tap on the ground may close the page, so the same object has to
            // be on top afterwards; only the last button leads on.
            page.Back();
            Session.Stage.TapGround();
            Session.Stage.Settle();
            Assert.Same(page, Session.Cards.getTopWin());
            page.Buttons[^1].Click();
            Session.Stage.Settle();
        }
        // Without lamps the first four paintings carry the suffix, as in 开席没灯, but 收碗 looks the
        // same either way.
        Assert.Equal([.. from painting in (string[])["开席", "酱油", "差一只碗", "添一只碗"] select painting + paintedWith, "收碗"], paintings);
        Assert.Equal(hasLamps, !told.Contains("灯不够", StringComparison.Ordinal));
        Assert.Equal("收了的长桌", Session.Cards.getTopWin()!.getCharacterName());
        Assert.True(Remembers("席散"));
        Assert.Contains("看看碗底是谁家的。\n八座城的人都坐下了。", told);
        Assert.Contains("盐井城那桌的碗是洗过的。", told);
        Assert.DoesNotContain("墨池", told); // nobody plundered it
        Assert.DoesNotContain('[', told);
    }

    /// <summary>
    /// With an empty type, winning or losing chooses the painting; an unknown type gives none, but
    /// the window still opens and can be left.
    /// </summary>
    [Theory]
    [InlineData(false, "", "凉饭")]
    [InlineData(true, "", "留灯")]
    [InlineData(true, "第二章Lose", "不响的钟")] // the name decides, whatever was won
    [InlineData(false, "没有这个结局", "")]
    public void An_end_shows_its_painting_and_leads_back_to_the_start(bool isWon, string type, string scene)
    {
        Session.Ui.ShowGameEndWin(isWon, type);
        var end = Session.Stage.Windows.OfType<GameEndWin>().Single();
        Assert.Equal(scene, end.Scene);
        end.m_oBack.Click();
        Session.Stage.Step();
        // Going back from here asks first, and the question stands only after a step. The end of
        // the third chapter, in the next test, leads back without one.
        ConfirmWin.GI()!.m_oOk.Click();
        Session.Stage.Step();
        Assert.NotNull(StartMenu.GI());
    }

    [Fact]
    public void Who_has_read_the_last_page_goes_without_a_question_and_finds_his_story_kept()
    {
        Session.Ui.ShowThirdEndWin();
        Assert.Contains(ManageSave.GI().Playing!.m_oListAddText, line => line.Contains("钟敲到第九声", StringComparison.Ordinal));
        Read();
        Session.Stage.Windows.OfType<GameEndWin>().Single().m_oBack.Click();
        Session.Stage.Step();
        Assert.NotNull(StartMenu.GI());
        Session.Saves.Finish();
        Assert.Contains("第三章结束", SaveData.getTitleList().Select(save => save.title));
        // The running story already has the last page in its log, but the slot was written without
        // it, so whoever opens that save has the page still before him.
        Assert.DoesNotContain(SaveData.Read(SaveData.PathOf(ManageSave.getJuQingSaveName(2))).m_oListAddText, line => line.Contains("钟敲到第九声", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_married_leaves_somebody_behind_who_keeps_the_lamp(bool isMarried)
    {
        if (isMarried) ManageCharacterAction.AddFuBenCondi("副本_成家");
        Session.Ui.ShowThirdEndWin();
        // The sentence about the lamp is a paragraph of its own after one blank line. Where it is
        // left out, no wider gap may remain, which the next check looks for.
        Assert.Equal(isMarried, Told!.m_oTE.Text.Contains("没有拿出来。\n\n院子里还留着一盏灯。", StringComparison.Ordinal));
        Assert.DoesNotContain("\n\n\n", Told.m_oTE.Text);
    }

    /// <summary>
    /// The date is that of the morning after the first of three turns: day 20 leads to day 21, and
    /// from 301 the twelfth month begins 30 days later, on day 331.
    /// </summary>
    [Theory]
    [InlineData(20, "1年1月21日")]
    [InlineData(301, "1年12月")]
    public void The_way_back_begins_where_a_turn_began(int day, string date)
    {
        WakeUpOn(day);
        for (int turn = 0; turn < 3; turn++)
        {
            TimeManage.GI().DayEnd();
            Session.Saves.Finish();
        }
        Assert.Equal($"从早些日子再来（{date}）", Lost().m_oEarlier.Text);

        WakeUpOn(day); // as whoever put that story down for an older one
        // Waking up on the same day by another way leaves no earlier days to offer, although those
        // of the story before had been kept.
        Assert.False(Lost().m_oEarlier.IsShown);
    }

    [Theory]
    [InlineData("9131", "阿飞没有跑")]
    [InlineData("9130", "两只脚都还在原地")]
    public void Whoever_stood_beside_the_hero_on_the_last_evening_is_told_of(string end, string told)
    {
        WakeUpOn(31);
        ManageCharacterAction.AddFuBenCondi("副本_阿飞站你");
        Manage.GI().RunResultByID(end, "凌霸");
        Session.Stage.Settle();
        // Depending on the result, the words stand in the end window or on an ordinary page, so
        // whichever is there is read.
        string page = Session.Stage.Find<GameEndWin>()?.m_oWords.Text ?? Told!.m_oTE.Text;
        Assert.Contains(told, page);
        Assert.DoesNotContain("樊铁匠没听见", page); // he stayed at home
        Assert.DoesNotContain('[', page);
    }

    /// <summary>
    /// Lamps alone change nothing: it stays 散坐. With 门板 but no 灯 it becomes 开席没灯, and 花厅 does as
    /// well as 门板 once there are lamps.
    /// </summary>
    [Theory]
    [InlineData("散坐")]
    [InlineData("散坐", "灯")]
    [InlineData("开席没灯", "门板")]
    [InlineData("开席", "花厅", "灯")]
    public void The_feast_looks_as_it_was_prepared(string picture, params string[] prepared)
    {
        WakeUpOn(1051);
        Enter(3, 1);
        foreach (string thing in prepared) ManageCharacterAction.AddFuBenCondi("副本_席_" + thing);
        Assert.Equal(picture, ManageCharacterAction.GI().getActionByID("4413", isAllowNull: false)!.Painting);
    }

    [Theory]
    [InlineData(0, "从早些日子再来")]
    [InlineData(9000, "从早上再来")]
    public void Whoever_would_lose_again_is_led_further_back_than_to_the_morning(int practised, string way)
    {
        while (Today < 31) TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        (Player.m_uBodyExp, Player.m_uXiuZhenExp) = (Player.m_uBodyExp + practised, Player.m_uXiuZhenExp + practised);
        Assert.StartsWith(way, Lost().MainButton.Text);
    }

    /// <summary>
    /// Goes through the statics, so it also works after Open has put another session in place.
    /// Last, not Single, because a test may lose more than once and leave older windows behind.
    /// </summary>
    static GameEndWin Lost()
    {
        UIManage.GI().ShowGameEndWin(false, "");
        return Session.Current.Stage.Windows.OfType<GameEndWin>().Last();
    }

    [Fact]
    public void Who_loses_a_day_lives_it_again_from_its_morning()
    {
        TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        Player.addGoods4Bag("灵草", 1);
        Session.ShowAndSave();
        Session.Saves.Finish();
        Session.Ui.ShowGameEndWin(false, "");
        Player.addGoods4Bag("灵草", 1);
        Session.ShowAndSave(); // a lost fight is not kept
        Session.Stage.Windows.OfType<GameEndWin>().Single().m_oAgain.Click();
        Session.Stage.Step();

        // The save still holds the one herb from before the loss; the second, added after it, was
        // not written.
        Assert.Equal((2, 1), (SaveData.Load().m_uDay, SaveData.Load().m_oPlayer!.getGoodNum("灵草")));
        Session.Current.StartGame();
        Worlds.Enter(Session.Current);
        // Entering again brings back the morning of day 2, from before either herb was added.
        Assert.Equal((2, 0), (Today, Player.getGoodNum("灵草")));
    }

    [Fact]
    public void An_older_save_is_named_and_the_story_that_was_played_stays()
    {
        const string older = "jq_save01";
        Session.Saves.Save(slot: older);
        Session.Saves.Finish();
        TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        Session.Ui.AskForOlder(older, () => Manage.Enter(World.Story, older));
        Session.Stage.Step();
        // The question names both dates, that of the older save first and that of the running
        // story on a line below it.
        Assert.Matches("1年1月1日.*\n.*1年1月2日", ConfirmWin.GI()!.m_oTitleL.Text);
        ConfirmWin.GI()!.m_oOk.Click();
        Session.Stage.Step();
        Session.Current.StartGame();
        Worlds.Enter(Session.Current);
        Session.Current.Saves.Finish();
        Assert.Equal(1, Today);
        Assert.Equal(1, SaveData.DateOf(SaveData.MorningSlot)!.m_uD); // who loses today comes back to today
        Assert.Equal(2, SaveData.DateOf(SaveData.getTitleList().Single(save => save.title == "放下的故事").path)!.m_uD);
    }

    [Fact]
    public void Two_stories_that_take_turns_change_places()
    {
        Session.Saves.Save(slot: "jq_save01");
        Session.Saves.Finish();
        TimeManage.GI().DayEnd();
        Open("jq_save01");
        foreach (int day in (int[])[2, 1, 2])
        {
            Open(PutDown());
            // The stories stand on day 1 and day 2, so whichever is played, the other is on 3 -
            // day: 2 and 1, then 1 and 2, then 2 and 1.
            Assert.Equal((day, 3 - day), (Today, SaveData.DateOf(PutDown())!.m_uD));
        }

    }

    /// <summary>One of them has come to its 21st day, the other one to its 11th, when the first one is lost.</summary>
    [Fact]
    public void Each_of_two_stories_has_earlier_days_of_its_own()
    {
        Session.Saves.Save(slot: "jq_save01");
        Session.Saves.Finish();
        LiveUntil(21);
        Open("jq_save01");
        LiveUntil(11);
        Open(PutDown());
        // The other story was played last, up to day 11, yet the date offered is from this one's
        // own days.
        Assert.Equal("从早些日子再来（1年1月21日）", Lost().m_oEarlier.Text);
        Open(PutDown());
        Assert.Equal("从早些日子再来（1年1月11日）", Lost().m_oEarlier.Text);

        static void LiveUntil(int day)
        {
            while (Today < day) TimeManage.GI().DayEnd();
            Session.Current.Saves.Finish();
        }
    }

    /// <summary>He has come to the third chapter once, tries the second one again, and then goes on with the third.</summary>
    [Fact]
    public void Whoever_loses_after_the_end_of_a_chapter_comes_back_to_no_other_story()
    {
        WakeUpOn(931);
        Session.Saves.Save(slot: "jq_save02");
        Session.Saves.Finish();
        WakeUpOn(301);
        TimeManage.GI().DayEnd();
        Open("jq_save02");
        // Day 931 is 211 days into the third year, at 360 days a year, and so the first day of its
        // eighth month. The days kept from the second chapter must not be offered here.
        Assert.Equal("从早些日子再来（3年8月）", Lost().m_oEarlier.Text);
        Open(PutDown());
        Assert.Equal("从早些日子再来（1年12月）", Lost().m_oEarlier.Text);
    }

    [Fact]
    public void Where_the_program_ends_while_two_stories_change_places_both_are_there()
    {
        Session.Saves.Save(slot: "jq_kept1");
        Session.Saves.Finish();
        TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        SaveData.PutDown("jq_kept1");
        // Now jq_kept1 is missing and its story lies under jq_between alone. The list has to show
        // it all the same, and opening it has to leave the day 1 story in jq_kept1.
        File.Move(SaveData.PathOf("jq_kept1"), SaveData.PathOf("jq_between")); // as if the last step were still to come
        Open(PutDown());
        Assert.Equal((2, 1), (Today, SaveData.DateOf("jq_kept1")!.m_uD));
    }

    [Fact]
    public void Whoever_then_goes_on_from_a_third_one_loses_none()
    {
        // Leaves three stories behind: day 1 in jq_kept2, day 2 in jq_between, and the running one
        // on day 3. Putting the last down must overwrite neither of the others.
        foreach (string slot in (string[])["jq_kept2", "jq_between"])
        {
            Session.Saves.Save(slot: slot);
            Session.Saves.Finish();
            TimeManage.GI().DayEnd();
        }
        Session.Saves.Finish();
        SaveData.PutDown("jq_kept2");
        Assert.Equal([1, 2, 3], SaveData.getTitleList().Select(save => SaveData.DateOf(save.path)!.m_uD).Order());
    }

    /// <summary>
    /// Fails if no story or more than one has been put down, so callers may rely on there being
    /// exactly one.
    /// </summary>
    static string PutDown() => Assert.Single(SaveData.getTitleList(), save => save.title == "放下的故事").path;

    /// <summary>
    /// Manage.Enter only asks for the change; the step carries it out, and after that
    /// Session.Current is the new session, which still has to be started and entered. Finish at the
    /// end lets callers read the slots from disk.
    /// </summary>
    static void Open(string slot)
    {
        Manage.Enter(World.Story, slot);
        Session.Current.Stage.Step();
        Session.Current.StartGame();
        Worlds.Enter(Session.Current);
        Session.Current.Saves.Finish();
    }

    [Fact]
    public void Who_opens_an_older_save_hears_which_story_has_no_room_left()
    {
        const string older = "jq_save01";
        // With two stories put down there is still room for a third, so opening the older save
        // costs nothing.
        foreach (string slot in (string[])[older, "jq_kept1", "jq_kept2"]) Session.Saves.Save(slot: slot);
        Session.Saves.Finish();
        TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        Assert.DoesNotContain("没了", Question(isLoss: false));

        // Now jq_kept1 and jq_kept3 are on day 2 and all three places are taken. Only jq_kept2 is
        // still on day 1, and it is the one the question has to name.
        Session.Saves.Save(slot: "jq_kept1");
        Session.Saves.Save(slot: "jq_kept3");
        Session.Saves.Finish();
        Assert.Contains("走到1年1月1日的那个就没了", Question(isLoss: true));

        string Question(bool isLoss)
        {
            Session.Ui.AskForOlder(older, () => { });
            Session.Stage.Step();
            string question = ConfirmWin.GI()!.m_oTitleL.Text;
            Assert.Equal(isLoss, ConfirmWin.GI()!.MainButton == null); // Enter alone throws no story away
            // Cancelling closes the window and changes no slot, so the second question starts from
            // the same stories.
            ConfirmWin.GI()!.m_oCancel.Click();
            Session.Stage.Step();
            return question;
        }
    }

    [Fact]
    public void Who_begins_the_story_anew_hears_what_goes_with_it()
    {
        foreach (string slot in (string[])["jq_save01", "jq_kept1", "jq_kept2"]) Session.Saves.Save(slot: slot);
        Session.Saves.Finish();
        ResetGame.OnClick();
        Session.Stage.Step();
        // Two slots hold a story put down, but their common title is named once.
        Assert.EndsWith("剧情存档里的第一章结束、放下的故事也会一起没了。", ConfirmWin.GI()!.m_oTitleL.Text);
    }

    [Fact]
    public void A_story_that_cannot_be_kept_goes_on()
    {
        const string older = "jq_save01";
        Session.Saves.Save(slot: older);
        Session.Saves.Finish();
        TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        Directory.CreateDirectory(SaveData.PathOf("jq_kept1") + ".new"); // nothing can be written there
        Manage.Enter(World.Story, older);
        Session.Stage.Step();
        Session.Current.StartGame();
        Worlds.Enter(Session.Current);
        Session.Current.Saves.Finish();
        // The running story could not be put down, so the older one is not opened over it: the
        // game and its save both stay on day 2.
        Assert.Equal((2, 2), (Today, SaveData.Load().m_uDay));
    }

    [Fact]
    public void The_last_page_opens_on_a_full_disk_too()
    {
        Session.Saves.Finish();
        // A folder with the name of the file to be written makes saving this slot fail; the end
        // window has to open nevertheless.
        Directory.CreateDirectory(SaveData.PathOf(ManageSave.getJuQingSaveName(2)) + ".new");
        Session.Ui.ShowThirdEndWin();
        Read();
        Assert.Single(Session.Stage.Windows.OfType<GameEndWin>());
    }

    [Fact]
    public void Who_begins_the_story_anew_hears_that_its_older_saves_go_too()
    {
        Session.Saves.Finish();
        ResetGame.OnClick();
        Session.Stage.Step();
        // Without older saves the question leaves them out; after one is saved, the same click has
        // to mention them.
        Assert.DoesNotContain("剧情存档", ConfirmWin.GI()!.m_oTitleL.Text, StringComparison.Ordinal);
        ConfirmWin.GI()!.Back();
        Session.Saves.Save(slot: "jq_save01");
        Session.Saves.Finish();
        ResetGame.OnClick();
        Session.Stage.Step();
        Assert.Contains("剧情存档", ConfirmWin.GI()!.m_oTitleL.Text, StringComparison.Ordinal);
    }
}

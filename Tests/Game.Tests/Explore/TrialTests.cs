/*
 * Plays the trials, parts 41 to 47 of chapter 2, through the same windows and answers that a
 * player uses. A test enters a part, meets people by name and picks answers, then looks at the
 * saved state, the log, the map or the goal shown at the top. Entering part 2 leaves a trial, and
 * entering the trial again begins it anew; Begin starts the game again, so that a test can tell
 * what was kept. What has been passed is saved under the one character that names the trial.
 */
namespace Varnok.Tests;

/// <summary>The seven trials below the old well, each passed and failed by the finger.</summary>
public class TrialTests : StoryFixture
{
    static double Practice(string name) => ManagePerson.GI().Find(name)!.m_uXiuZhenExp;
    static bool IsPassed(string trial) => ManageSave.GI().getHJ_State().ContainsKey(trial);

    [Theory]
    [InlineData(41, "善", true, "发抖的人:把棉袄给他", "幻影:说说今晚的事")]
    [InlineData(41, "善", false, "撑船的:交牌上船", "幻影:说说今晚的事")]
    [InlineData(42, "恶", true, "班主:接过面具", "幻影:走过去")]
    [InlineData(42, "恶", false, "里正:指他是恶人", "幻影:走过去")]
    [InlineData(43, "正", true, "验秤簿:照实写，落自己的名", "幻影:帮他扶着扁担")]
    [InlineData(43, "正", false, "验秤簿:写：准", "幻影:帮他扶着扁担")]
    [InlineData(44, "杀", true, "小男孩:放过他，往里走", "门框上的刀:拔下来，刀柄朝他递", "洗手的小男孩:一起切根萝卜", "幻影:陪那人站一会儿")]
    [InlineData(44, "杀", false, "小男孩:放过他，往里走", "门框上的刀:收进自己怀里", "幻影:陪那人站一会儿")]
    [InlineData(45, "赌", true, "庄家:推开椅子站起来", "幻影:在那块空处坐下")]
    [InlineData(45, "赌", false, "骰盅:摇一把", "幻影:在那块空处坐下")]
    [InlineData(46, "择", true, "灯笼:摘下来", "光杆子:爬上去，把灯挂好", "幻影:走到他们中间去")]
    [InlineData(46, "择", false, "看屋的人:进屋睡一觉", "幻影:走到他们中间去")]
    [InlineData(47, "武", true, "守场木人:看看它的胳膊/替它放下胳膊", "幻影:替那人系好带子")]
    [InlineData(47, "武", false, "守场木人:抱拳，动手", "倒下的木人:再补一拳")] // nobody comes to judge him
    public void What_was_chosen_decides(int part, string trial, bool isPassed, params string[] deeds)
    {
        // The strength is there so that the fights which some deeds lead to can be won; the
        // choices alone are to decide the result.
        MakeStrong("秦天");
        Enter(2, part);
        // A deed reads who:answer, with further answers after a slash. 守场木人:看看它的胳膊/替它放下胳膊 meets
        // the wooden man and gives two answers in turn. The limit of 2 cuts at the first colon
        // only.
        foreach (string[] deed in deeds.Select(deed => deed.Split(':', 2)))
        {
            Meet(deed[0], deed[1].Split('/'));
            // An answer may open a battle, which has to be over before the next person can be met.
            if (Manage.GI().isShowBattle()) Assert.True(Fight());
        }
        Assert.Equal(isPassed, IsPassed(trial));
        // The voice must agree with the saved state in both directions, so a failed trial may not
        // be congratulated.
        Assert.Equal(isPassed, Log.Contains($"井里的声音：恭喜，你已经通过了{trial}幻境。"));
    }

    [Fact]
    public void Down_there_one_knows_what_to_do_and_who_speaks()
    {
        const int killing = 44;
        Enter(2, killing);
        Assert.Contains("背对着你", StateTopMa.GI()!.Next.Text);
        // The monster is looked up by name and its key turned back into a position, so the test
        // doesn't depend on the cell where it stands.
        string monster = Map.getDicC_D().First(place => place.Value.Exists(person => person.name == "幻境怪物")).Key;
        Map.goToPos(ExploreManage.getVecFromS(monster), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Session.Stage.Settle();
        // It speaks under the name that genGuaiWuName gives, not under 幻境怪物, by which the map
        // knows it.
        Assert.Contains(Log, line => line == $"{HuanJingMa.genGuaiWuName()}：让我，进去，坐一会儿。");
    }

    [Fact]
    public void Whoever_has_come_out_while_he_was_asked_brings_nobody_back_to_the_city()
    {
        var gone = Map.getDicC_D().Values.First(place => place.Count > 0)[0];
        // The mark is set by hand and no trial is entered, so confirming the way out has nothing
        // to undo. It must leave the mark alone, or somebody who is gone would return.
        ManageSave.GI().AddRemovePD(gone.name!, gone.id!);
        LeaveClick.OK();
        Assert.True(ManageSave.GI().IsRemovePD(gone.name!, gone.id!));
    }

    [Fact]
    public void The_map_tells_where_something_waits()
    {
        Enter(2, 42);
        // The number on each frame has to equal the count of people in that cell.
        Assert.All(Map.getDicC_D(), place => Assert.Equal(place.Value.Count, Map.getKuang()[place.Key].num));
    }

    [Fact]
    public void The_goal_goes_on_with_what_was_done()
    {
        static string Goal() => StateTopMa.GI()!.Next.Text;
        Enter(2, 41);
        Assert.Contains("做一件事", Goal());
        Meet("幻影");
        // The place for the price shows why an answer can't be taken yet. Picking it all the same
        // must change nothing, which the next meeting with 幻影 relies on.
        Assert.Equal("先做一件事", Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "说说今晚的事").Price);
        Answer("说说今晚的事"); // he waits all the same
        // The refused answer may leave its window open, so the windows are cleared before somebody
        // else is met.
        Session.Cards.RemoveAllCharacterWin();
        Meet("发抖的人", "把棉袄给他");
        Assert.Contains("去找背对着你的人", Goal());
        Assert.DoesNotContain("做一件事", Goal());
        Meet("幻影", "说说今晚的事");
        Assert.Contains("该上去了", Goal());

        Enter(2, 42);
        Meet("稻草人", "扛它上台");
        Meet("幻影", "走过去");
        // The trial has been judged here, but the chest is still shut, so the goal sends him round
        // once more before it sends him up.
        Assert.Contains("再四处看看", Goal());
        Meet("戏箱", "掀开箱盖");
        Assert.Contains("该上去了", Goal());

        Enter(2, 46);
        Meet("灯笼", "摘下来");
        Assert.Contains("还差一步", Goal());
        Enter(2, 47);
        // Picks the outcome of a lost fight directly, without playing one. The goal must still ask
        // for the missing step, as a defeat doesn't close the peaceful way.
        HuanJingMa.GI().Select("结果_打输了");
        Session.ShowAndSave();
        Session.Stage.Settle();
        Assert.Contains("还差一步", Goal());
        Meet("守场木人", "看看它的胳膊", "替它放下胳膊");
        Assert.Contains("去找背对着你的人", Goal());
        Meet("幻影", "替那人系好带子");
        Assert.Contains("走进", Goal());
        LeaveClick.OK(); // what he has earned waits for him
        Session.Stage.Settle();
        Enter(2, 47);
        Assert.Contains("走进", Goal());
        Assert.DoesNotContain(Map.getDicC_D().Values, people => people.Exists(one => one.name == "守场木人")); // his arms are down
        Meet("门缝里的光", "走进去");
        Assert.True(HuanJingMa.HasInherited);
        Assert.Contains("该怎么讲：\n你沐浴在能量球中", Heard); // what is written in the light can be read there
    }

    [Theory]
    [InlineData(46, "灯笼:摘下来", "看屋的人:进屋睡一觉")]
    [InlineData(44, "小男孩:放过他，往里走", "门框上的刀:拔下来，刀柄朝他递", "幻境怪物:动手")]
    public void The_goal_asks_for_no_second_step_that_is_out_of_reach(int part, params string[] deeds)
    {
        MakeStrong("秦天");
        Enter(2, part);
        foreach (string[] deed in deeds.Select(deed => deed.Split(':', 2))) Meet(deed[0], deed[1]);
        if (Manage.GI().isShowBattle()) Assert.True(Fight());
        // In both rows a first good step is followed by a deed that puts the second out of reach.
        // The goal must then point to the judge and not go on asking for one step more.
        Assert.Contains("去找背对着你的人", StateTopMa.GI()!.Next.Text);
    }

    [Theory]
    [InlineData(42, 0, -1, "稻草人:扛它上台")]
    [InlineData(43, 0, 1, "盐行掌柜:收下那份礼")]
    [InlineData(43, 0, 0, "盐行掌柜:收下那份礼")]
    [InlineData(46, 0, 1, "灯笼:摘下来", "光杆子:爬上去，把灯挂好")]
    public void A_trial_that_begins_anew_shows_nothing_of_what_was_done_there(int part, int x, int y, params string[] deeds)
    {
        string Told() => Map.getPosD_ByPos((x, y))!.description;
        Enter(2, part);
        // The text is taken before the deeds, and must differ after them. Without that middle
        // check the last comparison would also hold for a deed that changes nothing in this cell.
        string before = Told();
        foreach (string[] deed in deeds.Select(deed => deed.Split(':', 2))) Meet(deed[0], deed[1]);
        Assert.NotEqual(before, Told());
        Enter(2, 2);
        Enter(2, part);
        Assert.Equal(before, Told());
    }

    /// <summary>He carves for those who wait for the boat, and she queues for a balance that stands there no more.</summary>
    [Theory]
    [InlineData(41, "刻碑的", "抱坛子的女人", "把船牌给她")]
    [InlineData(41, "刻碑的", "撑船的", "交牌上船")]
    [InlineData(43, "排队的婆婆", "盐行掌柜", "收下那份礼")]
    public void Nobody_speaks_of_what_a_deed_has_taken_away(int part, string who, string with, string deed)
    {
        Enter(2, part);
        // They must be there first; otherwise their absence after the deed would prove nothing.
        Assert.NotNull(Map.EntryOf(who));
        Meet(with, deed);
        Assert.Null(Map.EntryOf(who));
    }

    [Fact]
    public void The_last_door_knows_who_has_opened_it()
    {
        // Reads the text of the cell anew at each call, so one name serves for the door in all its
        // states: after the blow, after a new beginning and after the peaceful way.
        string Door() => Map.getPosD_ByPos((0, 3))!.description;
        MakeStrong("秦天");
        Enter(2, 47);
        Meet("守场木人", "抱拳，动手");
        Assert.True(Fight());
        Meet("倒下的木人", "再补一拳");
        Assert.Contains("碗都收回去了", Door());
        Enter(2, 2);
        Enter(2, 47);
        Assert.Contains("搁到桌上", Door());
        Meet("守场木人", "看看它的胳膊", "替它放下胳膊");
        Meet("幻影", "替那人系好带子");
        Assert.Contains("虚掩着", Door());
        // Six trials are marked as passed by hand; the seventh, 武, was earned just above. With all
        // of them ReadyEnter leads to part 47 again.
        foreach (char trial in "善恶正杀赌择") ManageSave.GI().SaveHJ($"{trial}");
        LeaveClick.OK();
        Session.Stage.Settle();
        // Remembers the end of the log, so that only lines written by the new entry are searched
        // and the earlier talk of the wooden man doesn't count.
        int told = Log.Length;
        HuanJingMa.GI().ReadyEnter();
        Assert.DoesNotContain(Log[told..], line => line.Contains("木人")); // he has gone in
    }

    [Fact]
    public void When_the_whole_wall_is_warm_it_points_to_the_light()
    {
        Enter(2, 47);
        // 武 is left out, so the wall still has a cold part. Once it is saved too, the same answer
        // must lead to the other text.
        foreach (char trial in "善恶正杀赌择") ManageSave.GI().SaveHJ($"{trial}");
        Meet("井绳", "摸摸井壁");
        Assert.Contains(Log, line => line.Contains("别的还凉着"));
        ManageSave.GI().SaveHJ("武");
        Meet("井绳", "摸摸井壁");
        Assert.Contains("光给你留着", Log[^1]);
    }

    [Fact]
    public void Whoever_comes_down_again_is_not_sent_to_the_chest_that_he_opened_today()
    {
        Enter(2, 42);
        Meet("戏箱", "掀开箱盖");
        Enter(2, 2);
        Enter(2, 42);
        Meet("稻草人", "扛它上台");
        Meet("幻影", "走过去");
        // The chest isn't opened in this second visit, yet the goal goes straight to the way up,
        // because today's opening still counts after the trial has begun anew.
        Assert.Contains("该上去了", StateTopMa.GI()!.Next.Text);
    }

    [Fact]
    public void An_empty_chest_says_so()
    {
        // One opening may well bring something, so the test asks only that at least one of fifty
        // is reported as empty.
        for (int i = 0; i < 50; i++) HuanJingMa.OpenBox();
        Assert.Contains(Log, line => line.Contains("箱子里是空的"));
    }

    [Fact]
    public void The_well_leads_into_each_trial_once_and_then_to_what_they_are_for()
    {
        Manage.GI().m_uNowChapter = 2;
        HashSet<int> seen = [];
        for (int i = 0; i < 6; i++)
        {
            HuanJingMa.GI().ReadyEnter();
            Assert.True(seen.Add(Manage.GI().m_uChapterPart));
            // Parts 41 to 46 become places 0 to 5 in the text, so part 44 gives 杀. Part 47 would
            // give 6 and throw, which also shows that the last trial can't come before the other
            // six.
            ManageSave.GI().SaveHJ("善恶正杀赌择"[Manage.GI().m_uChapterPart - 41].ToString());
        }
        HuanJingMa.GI().ReadyEnter();
        Assert.Equal(47, Manage.GI().m_uChapterPart);
        double before = Player.XiuZhenExp;
        HuanJingMa.GI().Select("获得传承");
        HuanJingMa.GI().Select("获得传承"); // once is all there is
        Assert.Equal((before + 4000, 3100, 40), (Player.XiuZhenExp, Practice("罗宇浩"), Practice("吴嫂"))); // whoever practises has got some of it
        Session.ShowAndSave();
        Begin();
        // The share was saved with the game, and starting again must not hand it out a second
        // time.
        Assert.Equal(3100, Practice("罗宇浩"));
        Enter(2, 2);
        HuanJingMa.GI().ReadyEnter();
        // Once the inheritance is taken, ReadyEnter only shows a message and he stays in part 2.
        // The well's own answer is refused too, with its reason in the place of the price.
        Assert.Equal((2, "你已经获得传承。"), (Manage.GI().m_uChapterPart, UIManage.GI().LastCenterText));
        Meet(HuanJingMa.Well);
        Assert.Equal("都走过了", Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == "下井看看").Price);
    }

    [Fact]
    public void The_light_of_the_well_reaches_companions_once_whenever_they_have_joined()
    {
        Player.AddDW(-1, true, "阿飞");
        ManageSave.GI().SaveHJ("结束"); // an older version shared it with nobody
        // 阿飞 is in the team before the first start and 林依凝 joins only after it. The same totals
        // must hold after both starts, so neither a restart nor joining late may add the share
        // again.
        for (int starts = 0; starts < 2; starts++)
        {
            Session.ShowAndSave();
            Begin();
            Assert.Equal((2160, 2220), (Practice("阿飞"), Practice("林依凝")));
            Player.AddDW(-1, true, "林依凝");
        }
    }

    [Fact]
    public void Who_leaves_finds_everybody_back_in_place_and_has_lost_a_part_of_the_day()
    {
        Enter(2, 41);
        Meet("发抖的人", "把棉袄给他");
        Assert.DoesNotContain(Map.getDicC_D().Values, persons => persons.Exists(person => person.name == "发抖的人"));
        Map.Top.m_oLeave.Click();
        Session.Stage.Settle();
        // The button on the map only asks; he leaves when the question is confirmed.
        ConfirmWin.GI()!.m_oOk.Click();
        Session.Stage.Settle();
        // He is back in part 2 at (0, -2) with one point less than a full day has.
        Assert.Equal((2, (0, -2), XiuLianManage.PointsOfADay - 1, true), (Manage.GI().m_uChapterPart, Map.getNowPos(), Player.getXingDongLi(), Map.Top.IsTime));
        Enter(2, 41);
        Meet("发抖的人", "把棉袄给他");
    }

    [Fact]
    public void Who_puts_the_game_down_in_a_trial_begins_it_anew_and_still_has_to_climb_out()
    {
        WakeUpOn(61);
        Enter(2, 43);
        Meet("验秤簿", "写：准");
        Begin();
        // Starting again keeps the part but puts him back where the trial begins. The wrong entry
        // in the book is undone, so the right one can be chosen and the trial passed.
        Assert.Equal((43, (0, -1)), (Manage.GI().m_uChapterPart, Map.getNowPos()));
        Meet("验秤簿", "照实写，落自己的名");
        Meet("幻影", "帮他扶着扁担");
        Assert.True(IsPassed("正"));
    }

    [Theory]
    [InlineData(44, "幻境怪物", "动手")]
    [InlineData(47, "熟透的柿子", "用手兜住它")]
    [InlineData(47, "倒下的木人", "再补一拳", "守场木人", "抱拳，动手")]
    public void A_trial_that_begins_anew_makes_nobody_stronger_twice_a_month(int part, string whose, string gain, params string[] fight)
    {
        WakeUpOn(61);
        Enter(2, part);
        // Brings the game to the point where the gain is offered and returns its button without
        // pressing it. It is used before and after the restart, so both offers are reached in the
        // same way.
        ActionBtnClick Offered()
        {
            MakeStrong("秦天");
            // Matches only when exactly a foe and a blow were given. In the third row 守场木人 has to
            // be beaten before 倒下的木人 can be met; the other rows pass an empty array and skip this.
            if (fight is [var foe, var blow])
            {
                Meet(foe, blow);
                Assert.True(Fight());
            }
            Meet(whose);
            return Session.Cards.getTopWin()!.Buttons.Single(answer => answer.Text == gain);
        }
        Offered().Click();
        Session.Stage.Settle();
        if (Manage.GI().isShowBattle()) Assert.True(Fight());
        Begin();
        Assert.False(Offered().IsEnabled);
    }

    [Theory]
    [InlineData(41, "幻影", "发抖的人:把棉袄给他", "幻影:说说今晚的事")]
    [InlineData(47, "门缝里的光", "守场木人:看看它的胳膊/替它放下胳膊", "幻影:替那人系好带子", "门缝里的光:走进去")]
    public void Who_puts_the_game_down_when_all_is_done_has_only_to_climb_out(int part, string last, params string[] deeds)
    {
        WakeUpOn(61);
        Enter(2, part);
        foreach (string[] deed in deeds.Select(deed => deed.Split(':', 2))) Meet(deed[0], deed[1].Split('/'));
        Begin();
        // The part is unchanged, but whoever was met last is no longer on the map, so nothing is
        // left that could be done twice.
        Assert.Equal((part, null), (Manage.GI().m_uChapterPart, Map.EntryOf(last)));
        Assert.Contains("该上去了", StateTopMa.GI()!.Next.Text);
    }

    [Fact]
    public void Who_comes_back_the_same_day_is_not_greeted_with_the_same_words()
    {
        int Greetings() => Log.Count(line => line.Contains("我砍人很疼的！"));
        for (int i = 0; i < 2; i++)
        {
            Enter(2, 44);
            Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
            // The count is 1 in both rounds: the first visit writes the greeting, and the second
            // adds none on the same day.
            Assert.Equal(1, Greetings());
            Enter(2, 2);
        }
        TimeManage.GI().DayEnd(); // and the log begins anew
        Assert.Equal(0, Greetings());
        Enter(2, 44);
        Map.goToPos((0, 1), isCheckMoveTo: false, isAni: false);
        Assert.Equal(1, Greetings());
    }

    [Fact]
    public void The_monster_wears_the_same_known_face_until_it_is_fought()
    {
        MakeStrong("秦天");
        Enter(2, 44);
        Tap("幻境怪物");
        // The face is read from the open window, which is then closed without an answer. Looking
        // again must not draw another one.
        string face = Session.Cards.getTopWin()!.getCharacterName();
        Assert.DoesNotContain(face, (string[])["", "秦天", "妹妹"]);
        Session.Stage.PressEscape();
        Session.Stage.Settle();
        Tap("幻境怪物");
        Assert.Equal(face, Session.Cards.getTopWin()!.getCharacterName());
        const string old = "旧脸";
        // A face that can be told from others is put in before the fight, so it shows that the
        // fight has led to a new one.
        Session.Cards.BorrowedFace = old;
        Answer("动手");
        // The strength is its own.
        Assert.NotEqual(Calculate.getHP(ManagePerson.GI().getPDByName(face)!), ManagerBattle.GI().getFirstIA()!.getRoles(false, true).Single().getD().max_hp);
        string next = Map.m_ListNPCBtn.Single(person => person.Name == "幻境怪物").Portrait.Picture; // whoever loses finds it so
        Assert.NotEqual(old, next);
        Assert.Equal(HuanJingMa.genGuaiWuName(), next);
    }

    [Fact]
    public void The_wooden_man_is_a_match_for_whoever_comes()
    {
        MakeStrong("秦天");
        Enter(2, 47);
        var man = ManagePerson.GI().getPDByName("守场木人")!;
        // A wound left from before must not carry over. He starts the fight at full health, and
        // with more than twice what his own values would give, as he is fitted to his opponent.
        man.m_uPD_NowHP = 1; // somebody was here before
        Meet("守场木人", "抱拳，动手");
        var fighter = ManagerBattle.GI().getFirstIA()!.getRoles(false, true).Single().getD();
        Assert.True(fighter.max_hp > 2 * Calculate.getHP(man));
        Assert.Equal(fighter.max_hp, fighter.hp);
    }

    [Theory]
    [InlineData(null, "", true)]
    [InlineData("概率", "", true)]
    [InlineData("甲_乙,丙", "乙,丁,甲", true)]
    [InlineData("甲_乙,丙", "甲", false)]
    [InlineData("甲_乙,丙", "丙", true)]
    public void A_trial_asks_for_one_of_several_ways(string? condition, string choices, bool isPassed) =>
        Assert.Equal(isPassed, new HuanJingOneData { needCondi = condition?.Split(',').ToList() }.isPass([.. choices.Split(',')]));
}

/*
 * Plans days through the planning page and checks what is stored, what is carried on to later days
 * and what the page refuses or asks first. A test usually moves to a day with GoTo, opens the page
 * with Open, taps days, quarters, rows or the one-key button, and then reads the page or the
 * player's plan. Habits are the thread through it: what was chosen once goes on until something
 * else is chosen, while feasts and tales only interrupt it. Early turns are single days, later
 * ones stand for a whole month.
 */
namespace Varnok.Tests;

/// <summary>The pages on which a week is planned, tapped as a player taps them.</summary>
public sealed class ScheduleTests : StoryFixture
{
    /// <summary>
    /// Settles before it looks for the page. Single throws when the page is missing or open twice,
    /// so a test has to close its page before it calls Open again.
    /// </summary>
    static UI_SelRoleTask Open()
    {
        UIManage.GI().ShowSchedule();
        Session.Current.Stage.Settle();
        return Session.Current.Stage.Windows.OfType<UI_SelRoleTask>().Single();
    }

    /// <summary>
    /// Looks only at the first month shown and gives the numbers of its days that still have gaps.
    /// </summary>
    static IEnumerable<int> Lacking(UI_SelRoleTask page) =>
        page.oCalendar.Months[0].Days.Where(day => day.IsLacking).Select(day => day.Day);

    /// <summary>
    /// Goes forward only; for today or an earlier day it ends no day, but still clears the windows.
    /// ToList copies them first, because destroying windows may change the collection that is being
    /// read.
    /// </summary>
    static void GoTo(int day)
    {
        while (Today < day) TimeManage.GI().DayEnd();
        foreach (var window in Session.Current.Stage.Windows.Where(window => window is not ExploreManage).ToList()) window.Destroy(); // tales of the days between
        Session.Current.Stage.Settle();
    }

    /// <summary>
    /// On day 3 the days 3 to 7 have gaps, while days 1 and 2 are past and don't count. One tap
    /// fills these five and must stop at the week's end, so day 8 has no plan.
    /// </summary>
    [Fact]
    public void One_tap_fills_the_rest_of_the_week()
    {
        GoTo(3);
        var page = Open();
        Assert.Equal([3, 4, 5, 6, 7], Lacking(page));
        page.OneKey.Click();
        Assert.Empty(Lacking(page));
        Assert.DoesNotContain(page.m_aryTimeV_L, quarter => quarter.IsEmpty);
        Assert.Null(Player.getDPA(8));
    }

    /// <summary>
    /// Day 3 is over, so there is nothing left in it to fill. The tap chooses index 3, which is day
    /// 4, and shows its filled quarters.
    /// </summary>
    [Fact]
    public void In_the_evening_the_same_tap_shows_the_next_morning()
    {
        GoTo(3);
        ManageTime.GI().DayEnd();
        var page = Open();
        page.OneKey.Click();
        Assert.True(page.oCalendar.Months[0].Days[3].IsChosen);
        Assert.DoesNotContain(page.m_aryTimeV_L, quarter => quarter.IsEmpty);
    }

    [Fact]
    public void Whoever_has_planned_his_week_isnt_sent_to_do_it_any_more()
    {
        GoTo(3);
        Assert.StartsWith("把平日的活儿排上", Map.Top.Next.Text);
        var page = Open();
        page.OneKey.Click();
        page.BackButton.Click();
        Assert.DoesNotContain("平日的活儿", Map.Top.Next.Text);
    }

    /// <summary>
    /// A tap on a row plans it for own use, and Sell changes that. Another kind of list keeps the
    /// choice marked. The first Enter closes only the list, the second the page, and one quarter is
    /// stored.
    /// </summary>
    [Fact]
    public void A_quarter_takes_what_was_tapped_and_sells_it_if_asked()
    {
        var page = Open();
        page.m_aryTimeV_L[1].Click();
        var row = page.table_TaskSel_Show.Rows.Single(row => row.Action.name == "给药铺磨药");
        row.Click();
        Assert.Equal(("给药铺磨药", false, true), (page.m_aryTimeV_L[1].Text, page.m_aryTimeV_L[1].IsSold, row.IsChosen));
        row.Sell.Click();
        Assert.True(page.m_aryTimeV_L[1].IsSold);
        page.table_TaskSel_Show.Kinds.Single(kind => kind.Text == "日常").Click();
        Assert.Equal("给药铺磨药", page.table_TaskSel_Show.Rows.Single(row => row.IsChosen).Action.name);
        Session.Stage.PressEnter();
        Assert.Equal((false, false, "给药铺磨药"), (page.IsChoosing, page.IsDestroyed, page.m_aryTimeV_L[1].Text));
        Session.Stage.PressEnter();
        Assert.Equal((true, 1), (page.IsDestroyed, Player.getDPA(Today)!.m_dicPA.Count));
    }

    /// <summary>
    /// Cancel must leave the one chosen quarter and add nothing; OK fills the week. When nothing is
    /// lacking any more, the same button asks no question.
    /// </summary>
    [Fact]
    public void What_one_has_chosen_himself_goes_only_after_a_question()
    {
        var page = Open();
        page.m_aryTimeV_L[1].Click();
        page.table_TaskSel_Show.Rows.Single(row => row.Action.name == "给药铺磨药").Click();
        page.OneKey.Click();
        Session.Stage.Settle();
        ConfirmWin.GI()!.m_oCancel.Click();
        Assert.Equal(["给药铺磨药"], Player.getDPA(Today)!.m_dicPA.Values.Select(quarter => quarter.name));
        page.Remove();
        page = Open(); // he still likes it tomorrow
        page.OneKey.Click();
        Session.Stage.Settle();
        ConfirmWin.GI()!.m_oOk.Click();
        Session.Stage.Settle();
        Assert.Empty(Lacking(page));
        page.OneKey.Click();
        Session.Stage.Settle();
        Assert.Null(ConfirmWin.GI());
    }

    /// <summary>
    /// The morning was chosen on day 2 and the day now open has only inherited it. That still
    /// counts as his own choice, so the button asks, and until he answers the plan stays.
    /// </summary>
    [Theory]
    [InlineData(9)] // another week
    [InlineData(121)] // months later
    public void What_he_does_ever_since_he_chose_it_goes_only_after_a_question_too(int day)
    {
        GoTo(2);
        var page = Open();
        page.m_aryTimeV_L[0].Click();
        page.table_TaskSel_Show.Rows.Single(row => row.Action.name == "打木桩").Click();
        page.Remove();
        GoTo(day);
        page = Open();
        page.OneKey.Click();
        Session.Stage.Settle();
        Assert.NotNull(ConfirmWin.GI());
        Assert.Equal("打木桩", Player.getPlanned(new(day))!.name);
    }

    [Fact]
    public void A_craft_says_what_it_takes_before_it_is_chosen() =>
        Assert.StartsWith("晶石 -2  晶石 +", ManageAction.GI().getPAByName("打铁")!.Promise);

    /// <summary>
    /// Five levels raise the promised chance by 15 points, so the text has to be made from the
    /// player's present level.
    /// </summary>
    [Theory]
    [InlineData(0, "45%")]
    [InlineData(5, "60%")]
    public void The_better_one_knows_a_craft_the_more_it_promises(int level, string chance)
    {
        Player.learnLSD("打铁", level);
        Assert.Contains(chance, ManageAction.GI().getPAByName("打铁")!.Promise);
    }

    [Fact]
    public void A_fight_promises_either_its_prize_or_a_meal() =>
        Assert.Matches("^晶石 .+（赢了）  炼体 .+（输了）$", ManageAction.GI().getPAByName("码头打擂")!.Promise);

    /// <summary>
    /// The range grows with the length of the turn: once gives 1~3, and three times on day 61 gives
    /// 3~9.
    /// </summary>
    [Theory]
    [InlineData(12, 1)]
    [InlineData(61, 3)]
    public void Practice_promises_what_its_turn_brings(int day, int times)
    {
        WakeUpOn(day);
        Assert.Contains($"炼体 +{times}~{3 * times}", ManageAction.GI().getPAByName("打木桩")!.Promise);
    }

    /// <summary>
    /// Months have thirty days: for day 301, 300 / 30 is 10, so ten months are over and the
    /// eleventh is shown with the one after it.
    /// </summary>
    [Theory]
    [InlineData(1, "一月 二月")]
    [InlineData(301, "十一月 十二月")]
    public void Every_month_has_its_name(int day, string names)
    {
        WakeUpOn(day);
        Assert.Equal(names, string.Join(' ', Open().oCalendar.Months.Select(month => month.Name)));
    }

    /// <summary>
    /// The whole week was filled on day 1, so yesterday shows four filled quarters. Tapping one
    /// gives a message and must not open the list.
    /// </summary>
    [Fact]
    public void Yesterday_can_be_seen_but_not_changed()
    {
        Open().OneKey.Click();
        GoTo(2);
        var page = Open();
        page.oCalendar.Months[0].Days[0].Click();
        Assert.DoesNotContain(page.m_aryTimeV_L, quarter => quarter.IsEmpty);
        page.m_aryTimeV_L[2].Click();
        Assert.Equal(("以前日程不可再修改", false), (UIManage.GI().LastCenterText, page.IsChoosing));
    }

    /// <summary>
    /// Take plans the first 0, 1 or 4 quarters of day 1, one case each for an empty, a begun and a
    /// full day.
    /// </summary>
    [Theory]
    [InlineData(0, "日程还是空的")]
    [InlineData(1, "今天的日程还没排满")]
    [InlineData(4, "今天的日程排好了")]
    public void Before_the_first_evening_ones_page_says_how_much_is_planned(int quarters, string told)
    {
        foreach (var time in TimeBase.PartsOf(1).Take(quarters)) ManageAction.GI().getRandPA(Player, time);
        Assert.StartsWith(told, Session.Stage.Add(new HeroWin()).m_pDayEndA_Data.Text);
    }

    /// <summary>
    /// The button is marked as of no use, yet a click on it must still answer with the reason.
    /// </summary>
    [Fact]
    public void In_the_evening_of_a_month_the_page_tells_when_the_next_one_is_planned()
    {
        WakeUpOn(61);
        ManageTime.GI().DayEnd();
        var page = new UI_SelRoleTask();
        Assert.False(page.OneKey.IsOfUse);
        page.OneKey.Click();
        Assert.Equal("这个月过完了。下个月一早再排，不排就照旧。", UIManage.GI().LastCenterText);
    }

    [Fact]
    public void On_the_last_evening_of_the_week_nothing_is_left_to_plan()
    {
        GoTo(7);
        ManageTime.GI().DayEnd();
        Open().OneKey.Click();
        Assert.Equal("以前日程不可再修改", UIManage.GI().LastCenterText);
    }

    /// <summary>
    /// The market is on day 7, index 6, at noon, index 1. In that quarter the list offers nothing
    /// else, so the event can't be planned away. Skip(1) leaves out day 31, the first of the next
    /// month.
    /// </summary>
    [Fact]
    public void On_market_day_everybody_goes_to_the_market()
    {
        var page = Open();
        var market = page.oCalendar.Months[0].Days[6];
        Assert.Equal(("赶集", true), (market.Text, market.IsNotable));
        Assert.All(page.oCalendar.Months[1].Days.Skip(1), day => Assert.Equal("日常", day.Text)); // that month is over in a night
        market.Click();
        Assert.True(page.m_aryTimeV_L[1].IsEvent);
        page.m_aryTimeV_L[1].Click();
        Assert.Equal(["赶集"], page.table_TaskSel_Show.Rows.Select(row => row.Text));
    }

    [Fact]
    public void A_fight_of_the_day_can_be_seen_again()
    {
        (Player.BodyExp, Player.XiuZhenExp) = (900, 900);
        Player.Plan(new(1, 0.5f), "码头打擂");
        TimeManage.GI().DayEnd();
        Assert.Equal(-1, Player.m_uPD_NowHP);
        UIManage.GI().ShowHero(Map);
        var page = Session.Current.Stage.Windows.OfType<HeroWin>().Single();
        Session.Current.Stage.Step();
        // Cuts the first link out of the page's text, between [url= and the next bracket, so the
        // test taps just what the page offers.
        string link = page.m_pDayEndA_Data.Text.Split("[url=")[1].Split(']')[0];
        page.m_pDayEndA_Data.TapLink(link);
        Assert.True(ManagerBattle.GI().getFirstIA()!.getRecData().bIsLoadRecData);
    }

    [Fact]
    public void A_plan_and_the_market_outlive_the_program()
    {
        Player.Plan(new(4, 0.75f), "早些睡", PASelType.出售);
        Player.Spar = 100;
        Assert.True(ManageMarket.GI().buyGoods("灵草", 2, Player));
        TimeManage.GI().DayEnd();
        // ToList reads the purses now. A lazy query would read them only at the comparison, after
        // the restart.
        var purses = ManageTime.People().Select(person => person.Spar).ToList();
        Begin();
        Assert.Equal("早些睡", Player.getPlanned(new(4, 0.75f))!.name);
        Assert.Equal(10, ManageMarket.GI().m_dicGMD["灵草"].num);
        Assert.Equal(purses, ManageTime.People().Select(person => person.Spar));
    }

    /// <summary>
    /// From day 61 to 121 two monthly turns pass, each with 3 to 9 from practice, so the gain lies
    /// between 6 and 18. The choice was made on the twentieth of the month and must count for the
    /// whole month and those after it.
    /// </summary>
    [Fact]
    public void Later_a_day_stands_for_its_month_and_goes_on_until_it_is_changed()
    {
        GoTo(61);
        Player.Plan(new(61, 0.25f), "给药铺磨药");
        var page = Open();
        page.oCalendar.Months[0].Days[19].Click(); // it stands for nothing by itself
        page.m_aryTimeV_L[0].Click();
        page.table_TaskSel_Show.Rows.Single(row => row.Action.name == "打木桩").Click();
        page.Remove();
        double before = Player.BodyExp;
        GoTo(121);
        Assert.InRange(Player.BodyExp - before, 2 * 3, 2 * 9);
        Assert.Equal("打木桩", Player.getPlanned(new(121))!.name);
        Assert.Equal("给药铺磨药", Player.getPlanned(new(121, 0.25f))!.name); // though the month between had a market at that hour
    }

    /// <summary>
    /// A tale drawn by lot is replaced by a new draw on the next turn. One that the player chose
    /// himself leaves the quarter empty, so null is expected just when isChosen is true.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)] // whoever wanted to hear a tale wanted nothing else
    public void Where_the_lot_had_given_a_tale_it_draws_again(bool isChosen)
    {
        GoTo(61);
        Player.Plan(new(61, 0.25f), "猪跑了");
        Player.getPlanned(new(61, 0.25f))!.isChosen = isChosen;
        GoTo(91);
        Assert.Equal(isChosen, Player.getPlanned(new(91, 0.25f)) == null);
    }

    /// <summary>
    /// A feast or visitor takes a quarter of the first planned day, so that day alone can't give a
    /// habit for it. The button has to provide one, or the next day would have a gap there.
    /// </summary>
    [Theory]
    [InlineData(7, 8)] // on market day everybody goes to the market at noon
    [InlineData(31, 61)] // that morning belongs to whoever knocks
    public void Whoever_first_plans_on_a_day_that_is_no_other_finds_the_next_one_filled_too(int day, int next)
    {
        GoTo(day);
        Open().OneKey.Click();
        GoTo(next);
        Assert.True(Player.getIsFullDefaultAction4Day(next));
    }

    /// <summary>
    /// Only the morning is planned. The market fills noon on day 7, but that must not become a
    /// habit, so day 16 again holds nothing but the morning.
    /// </summary>
    [Fact]
    public void Whoever_keeps_an_hour_free_has_it_free_again_after_a_feast()
    {
        GoTo(6);
        Player.Plan(new(6), "打木桩");
        GoTo(7);
        Assert.Equal("赶集", Player.getPlanned(new(7, 0.25f))!.name);
        GoTo(16); // the day after the full moon, too
        Assert.Equal(["早上"], Player.getDPA(16)!.m_dicPA.Keys);
    }

    /// <summary>
    /// At level 10 there is nothing to practise, so days 2 and 3 get something else. With the level
    /// back at 1, day 4 returns to the practice, which shows that the substitute did not overwrite
    /// the player's wish.
    /// </summary>
    [Fact]
    public void The_hour_of_an_art_that_is_at_its_top_goes_to_something_else_until_there_is_another_one()
    {
        const string practice = "修炼主内功";
        Player.addGoods4Bag("绕磨步", 1);
        SparBook.Learn(Player, "绕磨步", 0);
        Player.Plan(new(1, 0.25f), practice);
        Player.getPlanned(new(1, 0.25f))!.isChosen = true;
        var art = Player.getWGData("绕磨步")!;
        art.lsLV = 10;
        foreach (int day in (int[])[2, 3])
        {
            GoTo(day);
            Assert.NotEqual(practice, Player.getPlanned(new(day, 0.25f))!.name);
        }
        art.lsLV = 1;
        GoTo(4);
        Assert.Equal(practice, Player.getPlanned(new(4, 0.25f))!.name);
    }
}

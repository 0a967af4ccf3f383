/*
 * Plays the first day with the tutorial left on and checks which lesson follows which, also across
 * restarts. GrowUp has to come first, since it answers the opening questions. After it Learn
 * carries out the lesson that is up and returns its text, and GoHome closes windows until the map
 * is on top or the next lesson appears. The last tests look at the page about fights and at the
 * place of the arrow without playing the day.
 */
using System.Text.RegularExpressions;

namespace Varnok.Tests;

public sealed class TutorialTests : StoryFixture
{
    protected override bool IsTaught => true;

    /// <summary>
    /// Null while no panel is active, even if one lies on the stage; two active ones would throw.
    /// </summary>
    static BT_Panel? Panel => Session.Current.Stage.Windows.OfType<BT_Panel>().SingleOrDefault(panel => panel.IsActive);

    /// <summary>
    /// Rounds up: a remainder smaller than one step still costs a whole step.
    /// </summary>
    void Pass(float seconds)
    {
        for (int i = 0; i < seconds / Stage.StepSeconds; i++) Session.Stage.Step();
    }

    /// <summary>Does what the tutorial asks, closes what it opened, and answers what was shown.</summary>
    string Learn()
    {
        Pass(0.3f);
        // Read before anything is tapped, because the panel may show the next lesson afterwards.
        var (panel, told) = (Panel!, Panel!.m_oPlotL.Text);
        if (panel.isShowing) panel.Ground.Click(); // the rest is written at once
        Assert.Equal(told.Length, panel.m_oPlotL.Typed);
        // A lesson without a target is taken further by a click on the ground; otherwise the thing
        // it points at has to be tapped.
        if (panel.Target == null) panel.Ground.Click(); else panel.TapTarget();
        Pass(1);
        return told;
    }

    /// <summary>How he grew up: two answers, and the numbers that the sky gives him.</summary>
    void GrowUp()
    {
        Pass(0.3f);
        var tale = Session.Stage.Windows.OfType<PlotAddItems>().Single();
        for (int question = 1; question <= 2; question++)
        {
            Session.Stage.Settle(6000);
            // Earlier questions stay among the blocks, so the second one is found at index 1. The
            // first answer is taken both times.
            tale.Blocks.OfType<PlotChoice>().ElementAt(question - 1).Answers[0].Click();
        }
        Session.Stage.Settle(6000);
        Pass(0.5f);
        var role = tale.Blocks.OfType<PlotRandomRole>().Single();
        role.Stop.Click();
        // Kept before Confirm, so that what was shown can be compared with what the player really
        // got.
        var given = role.Values.ToDictionary(one => one.Name, one => one.Value);
        role.Confirm.Click();
        Assert.All(given, one => Assert.Equal(one.Value, (int)Player.getKeyValue(Enum.Parse<goodsEnum>(one.Key))));
    }

    void GoHome()
    {
        // Nine tries at most, so a window that can't be closed doesn't hang the test.
        for (int i = 0; i < 9 && Session.Stage.Top != Map && Panel == null; i++)
        {
            // A card with a main button is answered by it; any other window is left by Escape.
            if (Session.Stage.Top is CharacterWin { MainButton: { } answer }) answer.Click();
            else Session.Stage.PressEscape();
            Pass(1);
        }
    }

    [Fact]
    public void The_first_day_is_taught_by_doing_it_and_never_again()
    {
        List<string> lessons = [];
        _ = Map.Menu; // the page shows it
        GrowUp();
        while (ManageTutorial.GI() != null)
        {
            lessons.Add(Learn());
            GoHome();
        }
        // A lesson that is skipped or told twice changes this number.
        Assert.Equal(12, lessons.Count);
        Assert.Contains(Map.getPlaceName(), "北巷"); // he was sent there
        Assert.True(Player.getIsFullDefaultAction4Day(Today));
        Begin();
        Assert.Null(ManageTutorial.GI());
    }

    [Fact]
    public void Enter_finishes_the_words_and_then_does_what_the_arrow_points_at()
    {
        int taps = 0;
        var panel = Session.Stage.Add(new BT_Panel());
        panel.ShowBtn(new BtnC { cb = () => taps++ }, new() { content = "门在那儿，推一下。" });
        Session.Stage.PressEnter();
        // The first Enter only completes the text; the target hasn't been tapped yet.
        Assert.Equal((false, 0), (panel.isShowing, taps));
        Session.Stage.PressEnter();
        Assert.Equal((false, 1), (panel.IsActive, taps));
    }

    [Fact]
    public void Whoever_begins_another_story_is_only_asked_how_he_grew_up()
    {
        // The state of somebody who has had the lessons and starts over: the mark in the settings
        // is there, the save is gone.
        ManageSetting.GI().SetInt(ManageTutorial.Seen, 1);
        ManageSave.GI().DeleteData();
        Begin();
        GrowUp();
        Session.Stage.Windows.OfType<PlotAddItems>().SingleOrDefault()?.Remove();
        Pass(1);
        Assert.Equal((null, null, Map), (Panel, ManageTutorial.GI(), Session.Stage.Top));

        TimeManage.GI().DayEnd();
        ManageSetting.GI().DeleteKey(ManageTutorial.Seen); // the settings are lost, the story isn't
        Session.Saves.Finish();
        Begin();
        Pass(1);
        Assert.Equal((2, null), (Today, Panel));
    }

    [Fact]
    public void Whoever_leaves_the_book_in_the_stove_is_sent_back_for_it()
    {
        const string stove = "灶膛里";
        GrowUp();
        while (!Learn().StartsWith(stove, StringComparison.Ordinal)) GoHome();
        // GoHome would press the card's main button; Escape leaves it unanswered, so the same
        // lesson has to come back.
        Session.Stage.PressEscape();
        Pass(1);
        Assert.StartsWith(stove, Panel!.m_oPlotL.Text);
        Learn();
        GoHome();
        Assert.StartsWith("红点连着", Panel!.m_oPlotL.Text);
    }

    [Fact]
    public void Whoever_closes_the_game_over_an_answer_isnt_sent_to_ask_again()
    {
        GrowUp();
        Learn();
        Learn();
        // Stops at the reply and leaves it open, so the game is closed over an answer that was
        // already given.
        while (CharacterManage.GI().getTopWin() is { IsReply: false } card)
        {
            card.Buttons[0].Click();
            Pass(1);
        }
        Session.Saves.Finish();
        Begin();
        Pass(1);
        Assert.StartsWith("钱没有了", Panel!.m_oPlotL.Text);
    }

    [Fact]
    public void Nobody_is_taught_while_he_is_talking_or_born_twice()
    {
        GrowUp();
        // If the restart asked again how he grew up, the Learn that follows would find no lesson.
        Begin();
        Learn();
        Learn();
        Assert.Equal("妹妹", CharacterManage.GI().getTopWin()!.getCharacterName());
        Assert.Null(Panel);
        GoHome();
        Pass(1);
        Assert.NotNull(Panel);
    }

    [Fact]
    public void Whoever_leaves_on_the_first_morning_reads_nothing_twice()
    {
        Pass(1);
        Assert.NotEqual("", Prologue);
        Begin(); // while he was asked how he grew up
        Assert.Equal("", Prologue);
        GrowUp();
        Pass(1);
        string lesson = Panel!.m_oPlotL.Text;
        ManageSave.GI().Save();
        Begin();
        Pass(1);
        Assert.Equal(lesson, Panel!.m_oPlotL.Text);
        // The lesson was shown in both sessions but may stand in the log only once, whatever comes
        // before it on the line.
        Assert.Single(ManageSave.GI().getSaveData().m_oListAddText, line => line.EndsWith(lesson, StringComparison.Ordinal));
    }

    [Fact]
    public void Lessons_go_on_after_a_night_and_a_restart()
    {
        GrowUp();
        Learn();
        Learn();
        GoHome();
        TimeManage.GI().DayEnd();
        Session.Saves.Finish();
        Begin();
        Pass(1);
        Assert.Equal(2, Today);
        Assert.StartsWith("离他再上门", Panel?.m_oPlotL.Text); // he has left, and nobody is sent to him any more
    }

    [Fact]
    public void Whoever_has_planned_his_day_before_the_lesson_keeps_his_plan()
    {
        List<string> lessons = [];
        _ = Map.Menu;
        GrowUp();
        Player.Plan(new(Today), "打木桩"); // he went to bed early, and was asked for a plan
        while (ManageTutorial.GI() != null)
        {
            lessons.Add(Learn());
            GoHome();
        }
        Assert.Contains(lessons, lesson => lesson.StartsWith("平日的活儿", StringComparison.Ordinal));
        // This lesson asks for a plan, so it has to be left out once there is one.
        Assert.DoesNotContain(lessons, lesson => lesson.StartsWith("点一下", StringComparison.Ordinal));
        // Assert.Single also fails if a lesson has added a second entry to the plan.
        Assert.Equal("打木桩", Assert.Single(Player.getDPA(Today)!.m_dicPA.Values).name);
    }

    [Fact]
    public void The_page_about_fights_names_their_buttons()
    {
        Manage.GI().ShowBattle(null, "战斗", "", "", "", isFastBattle: false);
        var panel = PlayerControl.GI()!;
        string page = BeginTutorial.GI().getD().Values.Single(page => page.title == "打架").content;
        // Takes what stands between the curly quotes, in order, so renaming a button without
        // changing the page fails here.
        Assert.Equal([panel.m_oAuto.Text, panel.m_oFast.Text], Regex.Matches(page, "“(.+?)”").Select(named => named.Groups[1].Value));
    }

    /// <summary>
    /// The target is 100 wide and 50 high, and the arrow keeps 2 away from it. With its top at 600
    /// the arrow stands at 598; with its top at 20 there is no room for 84 above, so it goes below,
    /// to 20 + 50 + 2 = 72. On the left it stands at 250 - 2 = 248, at half height, 600 + 25 = 625.
    /// </summary>
    [Theory]
    [InlineData(300, 600, ArrowDirectionE.Default, 300, 598, 180)] // above, where there is room
    [InlineData(300, 20, ArrowDirectionE.Default, 300, 72, 0)]     // below at the upper edge
    [InlineData(300, 600, ArrowDirectionE.Left, 248, 625, 90)]
    public void The_arrow_finds_its_side(double middle, double top, ArrowDirectionE side, double x, double y, double turn) =>
        Assert.Equal((x, y, turn), ArrowAni.LookAtGo(new(middle - 50, top, 100, 50), 84, side, new(0, 0, 720, 1280)));
}

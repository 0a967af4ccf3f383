/*
 * Plays tales by their file names in a PlotAddItems window and checks what is written, what is
 * paid and how the window answers to keys and taps. A typical test opens a tale, lets the stage
 * run with Settle or single Steps, clicks an answer of the newest PlotChoice and then reads the
 * PlotText blocks. Tell bundles that path, closes the tale and leaves its texts in last for the
 * assertions. Two tests call PlotRewards without any window, and the final one reads the tables of
 * tales instead of playing them.
 */
namespace Varnok.Tests;

/// <summary>Stories in a column: words, answers and what happens between them.</summary>
public class PlotTests : StoryFixture
{
    /// <summary>
    /// Looked up anew on every use, and Single throws unless exactly one tale is open. Whoever
    /// needs the window after it has closed must keep it in a variable first.
    /// </summary>
    static PlotAddItems Page => Session.Current.Stage.Windows.OfType<PlotAddItems>().Single();

    /// <summary>Answers by the text until the story is over.</summary>
    void Tell(string file, params string[] answers)
    {
        // Only the callback sets this, so the check at the end proves that closing the tale also
        // reports its end to whoever opened it.
        bool isOver = false;
        PlotAddItems.Open(file, ended: _ => isOver = true);
        Session.Stage.Settle(6000);
        foreach (string answer in answers)
        {
            // Choices that were answered may still stand higher up in the column, so the last one
            // counts. Single makes a missing or doubled answer text fail right here.
            Page.Blocks.OfType<PlotChoice>().Last().Answers.Single(one => one.Text == answer).Click();
            Session.Stage.Settle(6000);
        }
        Assert.True(Page.isEnd);
        // The texts are copied before Escape closes the window, because Page finds nothing
        // afterwards.
        last = [.. Page.Blocks.OfType<PlotText>().Select(block => block.Read.Text)];
        Session.Stage.PressEscape();
        Session.Stage.Settle();
        Assert.True(isOver);
    }

    /// <summary>
    /// What the latest Tell left behind, in the order of the column, so that last[0] is the opening
    /// of the tale.
    /// </summary>
    string[] last = [];

    [Fact]
    public void An_answer_leads_on_and_the_others_are_gone()
    {
        Tell("config_plot_dang", "当掉影子", "花掉再说");
        Assert.StartsWith("城南新开一家当铺", last[0]);
        Assert.Contains(last, line => line.StartsWith("他拿剪子沿着你的脚后跟"));
        Assert.DoesNotContain(last, line => line.StartsWith("你把坏脾气拍在柜台上"));
    }

    [Theory]
    [InlineData(true, "票是空白的")]
    [InlineData(false, "他把你扔出门")]
    public void A_fight_decides_how_it_goes_on(bool isStrong, string follows)
    {
        // Both cases give the same two answers, so the hero's strength alone has to turn the tale
        // to one ending or the other.
        if (isStrong) MakeStrong("秦天");
        Tell("config_plot_dang", "赎一件东西", "把票抢过来");
        Assert.Contains(last, line => line.StartsWith(follows));
        Assert.All((M_PData[])[Player, ManagePerson.GI().getPDByBattleName("无影朝奉")!], fighter => Assert.NotEqual(0, fighter.m_uPD_NowHP)); // nobody is left lying there
    }

    [Fact]
    public void A_tale_can_teach_a_craft()
    {
        Assert.NotNull(PlotRewards.Give("认药", 2));
        Assert.Equal(2, Player.getLSDByName("认药")?.lsLV);
    }

    [Fact]
    public void A_tale_teaches_an_art_once_and_takes_nothing_back()
    {
        const string art = "讨碗茶";
        PlotRewards.Learn(art, 1);
        // Keeps the slot and lifts the level to 5 by hand, well above the 1 that the lesson gives.
        var known = Player.getWGData(art)!;
        (int slot, known.lsLV) = (known.idx, 5);
        // A second lesson at level 1 must change nothing: overwriting would drop the level from 5
        // to 1, and filing the art anew could move its slot.
        PlotRewards.Learn(art, 1);
        Assert.Equal((slot, 5), (known.idx, known.lsLV));
    }

    [Fact]
    public void A_fight_that_nobody_watched_can_be_seen_afterwards()
    {
        PlotAddItems.Open("config_plot_dang");
        // A round whose text matches no answer clicks nothing, since FirstOrDefault gives null,
        // but it still settles the stage once more.
        foreach (string answer in (string[])["赎一件东西", "把票抢过来", ""])
        {
            Session.Stage.Settle(6000);
            Page.Blocks.OfType<PlotChoice>().Last().Answers.FirstOrDefault(one => one.Text == answer)?.Click();
        }
        // The line that offers the details is a link. Tapping it has to put a battle in front that
        // is marked as only shown, not one to be fought again.
        Page.Blocks.OfType<PlotText>().Single(block => block.Read.Text.Contains("点击详情")).Read.TapLink("");
        Assert.True(ManagerBattle.GI().getFirstIA()?.getRecData().isOnlyShow);
    }

    [Fact]
    public void A_finger_holds_the_brush_and_a_tap_hurries_it()
    {
        NC.DC().Post(NC_Msg.ShowPlotEvent, null, "config_plot_dang");
        // Single steps instead of Settle, so that the brush is caught in the middle of the first
        // text.
        for (int step = 0; step < 20; step++) Session.Stage.Step();
        var words = Page.Blocks.OfType<PlotText>().Single().m_oTE;
        Page.onPlotPanelOnPress(true);
        int written = words.Typed;
        for (int step = 0; step < 60; step++) Session.Stage.Step();
        // The brush must have begun and not finished when the finger came down. Otherwise an
        // unchanged count after 60 steps would prove nothing about holding it.
        Assert.InRange(written, 1, words.Text.Length - 1);
        Assert.Equal(written, words.Typed);
        Page.onPlotPanelOnPress(false);
        Page.Paper.Click();
        Assert.False(words.IsTyping);
    }

    [Fact]
    public void Whoever_hurries_a_tale_by_a_key_doesnt_close_it_over_its_last_words()
    {
        PlotAddItems.Open("config_plot_dang");
        // Kept in a variable because the test asks for IsDestroyed after the window has gone, when
        // Page would throw.
        var tale = Page;
        // One step for each key, so that Enter falls while words are still being written. Choices
        // are clicked, and the loop ends at the very step where the tale is over.
        while (!tale.isEnd)
        {
            Session.Stage.Step();
            if (tale.Blocks.LastOrDefault() is PlotChoice choice) choice.Answers[0].Click();
            else Session.Stage.PressEnter();
        }
        Session.Stage.PressEnter();
        Assert.False(tale.IsDestroyed);
        // Enter right after the end is ignored, and only once the stage has settled does the same
        // key close the tale.
        Session.Stage.Settle();
        Session.Stage.PressEnter();
        Assert.True(tale.IsDestroyed);
    }

    [Fact]
    public void A_hero_is_rolled_until_the_player_likes_him()
    {
        PlotAddItems.Open("config_plot_3");
        // Two questions come before the roll. The first answer to each is taken, which the range
        // of 炼体 below relies on.
        for (int question = 0; question < 2; question++)
        {
            Session.Stage.Settle(6000);
            Page.Blocks.OfType<PlotChoice>().Last().Answers[0].Click();
        }
        Session.Stage.Settle(6000);
        for (int step = 0; step < 30; step++) Session.Stage.Step();
        var role = Page.Blocks.OfType<PlotRandomRole>().Single();
        Session.Stage.PressEnter(); // hurries the words, and takes nobody whom the player hasn't stopped at
        Assert.False(role.Confirm.IsShown);
        role.Stop.Click();
        Session.Stage.PressEnter(); // nor by a key that comes before anybody could read his numbers
        var numbers = role.Values.ToDictionary(one => one.Name, one => one.Value);
        Assert.InRange(numbers["炼体"], 161, 359); // two answers promised 30 each
        Assert.All((string[])["家族", "资质", "毅力"], key => Assert.InRange(numbers[key], 1, 100));
        Session.Stage.PressEscape(); // he isn't taken by going back
        Session.Stage.Settle();
        // By now the stage has settled since the stop, so the button is shown, and the next Enter
        // takes the hero and closes the window.
        Assert.True(role.Confirm.IsShown && !Page.IsDestroyed);
        Session.Stage.PressEnter();
        Session.Stage.Settle();
        Assert.Empty(Session.Stage.Windows.OfType<PlotAddItems>());
    }

    [Fact]
    public void An_event_that_was_planned_is_told_and_pays()
    {
        var hero = ManagePerson.GI().m_oPlayerPD;
        // Adds up four kinds of gain, so the test holds whichever of them the tale pays, as long
        // as the total rises.
        double Sum() => hero.m_uBodyExp + hero.m_uXiuZhenExp + hero.m_uSpar + hero.m_uJiaZu;
        double before = Sum();
        hero.Plan(TimeBase.Of(Today, "中午"), "猪跑了");
        // The end of the day plays what was planned, and that is what opens the tale here; nothing
        // in the test opens it directly.
        TimeManage.GI().DayEnd();
        Session.Stage.Settle(6000);
        // Takes the first answer until the column ends in something other than a choice. Each
        // click needs its own Settle, or the answered choice could still be the last block.
        while (Page.Blocks.Last() is PlotChoice choice)
        {
            choice.Answers[0].Click();
            Session.Stage.Settle(6000);
        }
        Assert.Contains(Page.Blocks.OfType<PlotText>(), block => block.Read.Text.StartsWith("你获得了"));
        Assert.True(Sum() > before);
    }

    /// <summary>Whoever heard it at noon has his afternoon before him, and whoever heard it in the afternoon has had his noon.</summary>
    [Fact]
    public void A_tale_takes_no_other_hour_than_its_own()
    {
        // Phrases that would use up a whole part of the day. A new one has to be added here to be
        // looked for.
        string[] otherHours = ["一早上", "一中午", "一下午", "一晚上", "摸黑"];
        // Goes through every event in the table, loads its plot and looks at the answers, the
        // content and the told text of each node. It yields the offending words themselves, so a
        // failure shows which text to change.
        var told = from tale in ManageEvent.GI().getEventDic4Name().Values
                   from node in PlotData.loadNewPlotD(tale.file_name)!.data.Values
                   from words in node.OptionText.Append(node.content).Append(node.told)
                   where otherHours.Any(words.Contains)
                   select words;
        Assert.Empty(told);
    }
}

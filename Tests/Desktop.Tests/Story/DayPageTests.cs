/*
 * Checks the page of a day and the choice of tasks: where links and hurrying taps are felt, and
 * where a long text stands after it has grown or been exchanged. The tests open a sample, often
 * put their own words into the log, let time pass, and compare scroll offsets or the frontmost
 * window. Several first make sure that a list really was scrolled, since an offset of zero would
 * otherwise prove nothing.
 */
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class DayPageTests
{
    /// <summary>The line under a link's words belongs to them, and a finger that misses both leaves no page.</summary>
    [AvaloniaFact]
    public void A_link_is_hit_where_it_is_seen()
    {
        using var game = new TestWindow();
        Samples.Open("HeroWin");
        var day = (HeroWin)game.Top;
        List<string> followed = [];
        // The link's target is noted here in place of being followed, so the page stays open for
        // the second tap.
        day.m_pDayEndA_Data.LinkTapped = followed.Add;
        day.m_pDayEndA_Data.Text = "今天：\n\n[url=擂台][u]点击详情[/u][/url]";
        game.Pass(0.5f);
        var log = game.Find<InkText>(text => text.Model == day.m_pDayEndA_Data);
        // The index is sought in the text as laid out, since the model's string also holds the
        // link's markup. The result is the rectangle of that one character.
        var word = log.TextLayout.HitTestTextPosition(log.Inlines!.Text!.IndexOf('击', StringComparison.Ordinal));
        // Four units below the character still belong to the link. A hundred below hit nothing,
        // and must not close the page either.
        game.Tap(log, new(word.Center.X, word.Bottom + 4));
        Assert.Equal(["擂台"], followed);
        game.Tap(log, new(word.Center.X, word.Bottom + 100));
        Assert.Same(day, game.Top);
    }

    [AvaloniaFact]
    public void A_passing_day_is_hurried_from_its_paper()
    {
        using var game = new TestWindow();
        Samples.Open("HeroWinPassing");
        game.Pass(0.5f);
        var day = (HeroWin)game.Top;
        var log = game.Find<InkText>(text => text.Model == day.m_pDayEndA_Data);
        game.Tap(log, new(log.Bounds.Width / 2, log.Bounds.Height - 10));
        Assert.Equal(1, day.DayTime);
    }

    [AvaloniaFact]
    public void A_finger_that_comes_too_late_to_hurry_a_day_leaves_its_evening_to_be_read()
    {
        using var game = new TestWindow();
        Samples.Open("HeroWinPassing");
        // With the clock held, the day can't run on by itself between its end and the tap.
        game.HoldTime();
        var day = (HeroWin)game.Top;
        while (!ManageTime.GI().IsOver) game.Pass(0.05f);
        var log = game.Find<InkText>(text => text.Model == day.m_pDayEndA_Data);
        // This tap comes just after the day is over, so it must not count as leaving the evening.
        game.Tap(log);
        Assert.Same(day, game.Top);
        game.Pass(1);
        game.Tap(game.Find<Border>(part => part.Name == "Foot")); // twice at the same place would be a double tap
        Assert.IsType<TimeEndClick>(game.Top);
    }

    [AvaloniaFact]
    public void An_evening_that_goes_on_below_the_edge_is_read_before_one_goes_to_bed()
    {
        using var game = new TestWindow();
        Samples.Open("HeroWinPassing");
        var day = (HeroWin)game.Top;
        while (!ManageTime.GI().IsOver) game.Pass(0.05f);
        // Forty lines make the evening longer than the view, so that several taps are needed to
        // read it.
        day.m_pDayEndA_Data.Text = string.Concat(Enumerable.Repeat("他说：好。\n", 40));
        game.Pass(1);
        var log = game.Find<ScrollViewer>(view => view.Name == "Log");
        log.ScrollToHome();
        game.Pass(1);
        int taps = 0;
        for (; game.Top == day && taps < 20; taps++)
        {
            // The button says "往下看" just while more than 20 units remain below. With an offset of
            // 300, a viewport of 400 and an extent of 720 it no longer does, as 720 isn't less
            // than 720.
            Assert.Equal(log.Offset.Y + log.Viewport.Height + 20 < log.Extent.Height, day.Words.Text == "往下看");
            day.Back();
            game.Pass(0.5f);
        }
        // At least three taps show that the text was leafed through. Twenty would mean that the
        // loop gave up before the page was left.
        Assert.InRange(taps, 3, 19);
        Samples.Close();
    }

    [AvaloniaFact]
    public void A_page_as_long_as_the_one_before_begins_at_its_first_line_too()
    {
        using var game = new TestWindow();
        Samples.Open("HeroWin");
        var day = (HeroWin)game.Top;
        // Both past days get equally long texts, so an offset kept from one would also fit the
        // other and go unnoticed.
        foreach (int past in (int[])[1, 2])
            ManageSave.GI().getSaveData().m_oDays!.Pages[past] = new() { said = [.. Enumerable.Repeat("他说：好。", 40)] };
        day.Menu.Pages.Single(tab => tab.Name == BottomMenu.Talk).Click();
        day.Earlier.Click();
        game.Pass(0.5f);
        var log = game.Find<ScrollViewer>(view => view.Name == "Log");
        log.ScrollToEnd();
        game.Pass(0.5f);
        // Makes sure the first page was scrolled, so that the zero below comes from turning the
        // page.
        Assert.NotEqual(0, log.Offset.Y);
        day.Earlier.Click();
        game.Pass(0.5f);
        Assert.Equal(0, log.Offset.Y);
    }

    [AvaloniaTheory]
    [InlineData(2, false)]
    [InlineData(60, true)]
    public void Whoever_hurries_a_day_reads_on_where_he_was(int lines, bool isMoreBelow)
    {
        using var game = new TestWindow();
        Samples.Open("HeroWinPassing");
        game.HoldTime();
        game.Pass(0.05f);
        var (words, log) = (((HeroWin)game.Top).m_pDayEndA_Data, game.Find<ScrollViewer>(view => view.Name == "Log"));
        words.Text = string.Concat(Enumerable.Repeat("他说：好。\n", 40));
        // Zero seconds step no clock: only pending jobs and the layout are done.
        game.Pass(0);
        // The height of the old words is also the place where the new ones will begin.
        double read = log.Extent.Height;
        words.Text += string.Concat(Enumerable.Repeat("她说：好。\n", lines));
        game.Pass(0);
        // Two more lines fit into the view and leave nothing below, while sixty run on past its
        // edge. One unit is allowed for rounding.
        Assert.Equal(isMoreBelow, log.Extent.Height - log.Viewport.Height - log.Offset.Y > 1);
        // The first new line then stands at the top of the view, within one unit.
        if (isMoreBelow) Assert.Equal(read, log.Offset.Y, 1.0);
    }

    [AvaloniaFact]
    public void What_another_hour_offers_is_read_from_its_start()
    {
        using var game = new TestWindow();
        Samples.Open("UI_SelRoleTaskChoice");
        game.Pass(0.5f);
        var days = (UI_SelRoleTask)game.Top;
        var list = game.Find<RowList>(rows => rows.ItemsSource == days.table_TaskSel_Show.Rows);
        list.ToEnd();
        game.Pass(0.5f);
        days.table_TaskSel_Show.Rows[^1].Click();
        game.Pass(0.5f);
        // Choosing a row must leave the list where it was. Only another hour sends it back to the
        // start.
        Assert.NotEqual(0, Offset());
        days.m_aryTimeV_L[2].Click();
        game.Pass(0.5f);
        Assert.Equal(0, Offset());

        double Offset() => list.GetVisualDescendants().OfType<ScrollViewer>().First().Offset.Y;
    }
}

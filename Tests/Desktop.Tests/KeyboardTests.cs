/*
 * Tests the game without a pointer: what Enter presses, how long texts scroll, and where Tab leads
 * on maps and in lists. Most tests open a window of the game, press keys through TestWindow and
 * look at the window on top, the scroll offset or the focused control. One test builds a bare
 * window with two buttons instead, because there the way in which a button got its focus is what
 * counts.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless;
using Avalonia.Headless.XUnit;
using Avalonia.Input;
using Avalonia.VisualTree;
using Varnok.Desktop.Explore;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class KeyboardTests
{
    [AvaloniaFact]
    public void Enter_takes_the_main_button_after_a_page_was_turned()
    {
        using var game = new TestWindow();
        Samples.Open("HeroWin");
        game.Pass(0.5f);
        var page = game.Top;
        game.Tap(game.Find<RadioButton>(tab => tab.Tag is BtnC { Name: "战斗" }));
        game.Press(PhysicalKey.Enter);
        Assert.NotSame(page, game.Top);
    }

    [AvaloniaFact]
    public void Enter_presses_a_button_that_one_came_to_by_key_and_not_one_that_was_tapped()
    {
        int clicks = 0;
        var button = new QuickButton { Width = 100, Height = 50 };
        button.Click += (_, _) => clicks++;
        var other = new QuickButton { Width = 100, Height = 50 };
        var window = new Avalonia.Controls.Window { Width = 100, Height = 100, Content = new StackPanel { Children = { button, other } } };
        window.Show();

        window.MouseDown(new(50, 25), MouseButton.Left);
        window.MouseUp(new(50, 25), MouseButton.Left);
        // The click of the mouse has already counted once. Enter must add nothing, although the
        // button was just tapped.
        Press(PhysicalKey.Enter);
        Assert.Equal(1, clicks);

        // The focus goes elsewhere first, so that the button receives it anew, this time as if by
        // Tab.
        other.Focus();
        button.Focus(NavigationMethod.Tab);
        Press(PhysicalKey.Enter);
        Assert.Equal(2, clicks);
        window.Close();

        void Press(PhysicalKey key)
        {
            window.KeyPressQwerty(key, RawInputModifiers.None);
            window.KeyReleaseQwerty(key, RawInputModifiers.None);
        }
    }

    /// <summary>The tutorial's layer stays, and steps aside while its lesson is done.</summary>
    [AvaloniaFact]
    public void Enter_belongs_to_a_window_that_shows_itself_again()
    {
        using var game = new TestWindow();
        game.ReadOn();
        var layer = Session.Current.Stage.Add(new BT_Panel { IsActive = false });
        game.Pass(0.5f);
        // Tab is pressed while the layer is inactive, so the key goes to the page below. Once the
        // layer shows its lesson, Enter must nevertheless do what the lesson points at and open
        // the state menu.
        game.Press(PhysicalKey.Tab);
        layer.ShowBtn(MainBaseWin.GI()!.m_oState, new() { content = "看看自己。" });
        game.Pass(1);
        game.Press(PhysicalKey.Enter);
        Assert.NotNull(StateMenuManage.GI());
    }

    [AvaloniaTheory]
    [InlineData(PhysicalKey.ArrowDown, PhysicalKey.ArrowUp)]
    [InlineData(PhysicalKey.PageDown, PhysicalKey.PageUp)]
    public void A_long_text_is_read_to_its_end_by_key(PhysicalKey on, PhysicalKey back)
    {
        using var game = new TestWindow();
        Samples.Open("InfoWinMa");
        game.Pass(0.5f);
        var text = game.Find<ScrollViewer>(text => text.Extent.Height > text.Viewport.Height);
        for (int keys = 0; keys < 40; keys++) game.Press(on);
        // Forty presses have to reach the end, where the offset is the height of the text less
        // that of its view; a difference of 1 is allowed.
        Assert.Equal(text.Extent.Height - text.Viewport.Height, text.Offset.Y, 1.0);
        game.Press(back);
        // One press back must move the text by at least 50, but not beyond its beginning.
        Assert.InRange(text.Offset.Y, 0, text.Extent.Height - text.Viewport.Height - 50);
    }

    /// <summary>The first of them lie far beyond the upper edge.</summary>
    [AvaloniaTheory]
    [InlineData("ExploreManageLand")]
    [InlineData("MapMa")]
    public void A_place_that_one_comes_to_by_key_is_seen(string view)
    {
        using var game = new TestWindow();
        Samples.Open(view);
        game.Pass(1);
        game.ReadOn();
        var page = game.Find<Page>(_ => true);
        int seen = 0;
        for (int keys = 0; keys < 8; keys++)
        {
            game.Press(PhysicalKey.Tab);
            // Tab may also stop at controls that are no places; those presses are passed over, and
            // the count at the end makes sure that enough were left.
            if (TopLevel.GetTopLevel(page)!.FocusManager!.GetFocusedElement() is not MapPlace place) continue;
            var middle = place.TranslatePoint(new(place.Bounds.Width / 2, place.Bounds.Height / 2), page)!.Value;
            // The hit test gives the topmost element at the middle of the place. It must be the
            // place or something within it, so a place that lies off the page or under another
            // control fails.
            Assert.Contains(place, ((Visual)page.InputHitTest(middle)!).GetSelfAndVisualAncestors());
            seen++;
        }
        Assert.True(seen > 2);
        Samples.Close();
    }

    /// <summary>Each brew has the list filled anew; the second one leaves fewer rows.</summary>
    [AvaloniaFact]
    public void Whoever_chooses_by_key_goes_on_where_he_was_in_the_list()
    {
        using var game = new TestWindow();
        game.HoldTime();
        List<string> chosen = [];
        // Every second choice takes one row from the top: after none or one there are all five,
        // after two or three 丹药 is gone and 灵草 comes first.
        List<List<string>> Rows() => [.. "丹药 灵草 法器 功法 杂物".Split(' ').Skip(chosen.Count / 2).Select(name => new List<string> { name, "1" })];
        UIManage.GI().ShowSimpleWin(new SimpleSelWinD
        {
            title = "炼金",
            sel_listD = Rows(),
            ClickCB = name => UIManage.GI().ShowConfirmWin("炼么？", () =>
            {
                chosen.Add(name);
                SimpleSelWin.GI()!.FlushList(Rows(), null, null);
            }),
        }, MainBaseWin.GI());
        game.Pass(0.5f);
        for (int keys = 0; keys < 3; keys++) game.Press(PhysicalKey.Tab); // 返回, then the rows
        // Each brew takes two presses, one on the row and one on the question, so six make three
        // brews.
        for (int keys = 0; keys < 6; keys++) game.Press(PhysicalKey.Enter);
        // Three Tabs lead to the second row, 灵草. After the first brew the rows are the same, so it
        // is chosen again; after the second 丹药 is missing, and the second row is now 法器.
        Assert.Equal(["灵草", "灵草", "法器"], chosen);
    }
}

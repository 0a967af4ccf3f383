/*
 * Checks lists and tables in the game's window: which row answers a tap, which rows lie in view,
 * when a list begins to scroll, and how marked, faded or overlong entries look. Each test opens
 * its own TestWindow and brings up a page through the game's managers, the stage or a sample. It
 * then lets time pass before it looks, because Pass is what steps the clock and lays the window
 * out. Where a test changes a model, it looks up the control that shows it only afterwards.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;
using Varnok.Desktop.Npc;

namespace Varnok.Desktop.Tests;

public class ListTests
{
    [AvaloniaFact]
    public void The_first_tap_on_a_row_counts()
    {
        using var game = new TestWindow();
        string chosen = "";
        UIManage.GI().ShowSimpleWin(new SimpleSelWinD { title = "活动", sel_listD = [["修炼"], ["副本"]], ClickCB = name => chosen = name }, MainBaseWin.GI());
        game.Pass(0.5f);
        // The second row is tapped, so a list that answered with its first row whatever was
        // touched would fail.
        game.Tap(SimpleSelWin.getTop()!.getList()[1].m_oChange);
        Assert.Equal("副本", chosen);
    }

    [AvaloniaFact]
    public void Among_eighty_the_player_finds_himself_without_scrolling()
    {
        using var game = new TestWindow();
        NC.DC().Post(NC_Msg.Show_PersonInfoWin, MainBaseWin.GI(), ManagePerson.GI().m_oPlayerPD);
        game.Pass(0.5f);
        var table = (TablePersonInfo)game.Top;
        table.Tabs[^1].Click();
        game.Pass(0.5f);
        // Guards the check below: a row near the top would be in view even if the list had never
        // moved.
        Assert.True(table.OwnPlace > 20);
        var (row, list) = (game.Find<ValueBlock>(row => row.Model == table.Rows[table.OwnPlace]), game.Find<ScrollViewer>(list => list.FindAncestorOfType<RowList>() != null));
        // The row's top, measured from the list's own corner, must leave room for its whole
        // height. With a viewport of 600 and a row of 50, anything from 0 to 550 will do.
        Assert.InRange(row.TranslatePoint(default, list)!.Value.Y, 0, list.Viewport.Height - row.Bounds.Height);
    }

    [AvaloniaFact]
    public void Whatever_can_be_set_can_be_reached()
    {
        using var game = new TestWindow();
        CStateManage.GI().Show(MainBaseWin.GI());
        StateMenuManage.GI()!.OnMyClick("设置");
        game.Pass(0.5f);
        var last = game.Find<SettingRow>(row => row.Title == "笔墨");
        var list = last.FindAncestorOfType<ScrollViewer>()!;
        // Scrolled as far as it goes, the list must show the last row whole. The short pass lets
        // the new offset take effect before the row is measured.
        list.ScrollToEnd();
        game.Pass(0.1f);
        Assert.InRange(last.TranslatePoint(default, list)!.Value.Y, 0, list.Viewport.Height - last.Bounds.Height);
    }

    /// <summary>Eleven rows find room; one more, and the list shows that it goes on.</summary>
    [AvaloniaTheory]
    [InlineData("名称")]
    [InlineData("名称", "总量")]
    public void A_list_scrolls_only_when_it_has_more_to_show(params string[] heads)
    {
        using var game = new TestWindow();
        // The counts lie on both sides of the limit, so the comparison has to come out false,
        // false, true, with one column head as with two.
        foreach (int rows in (int[])[10, 11, 12])
        {
            UIManage.GI().ShowSimpleWin(new SimpleSelWinD
            {
                title = "炼金",
                colName = [.. heads],
                sel_listD = [.. Enumerable.Range(0, rows).Select(i => new List<string> { $"丹药{i}", "1" })],
            }, MainBaseWin.GI());
            game.Pass(0.5f);
            var list = game.Find<ScrollViewer>(list => list.FindAncestorOfType<RowList>() != null);
            Assert.Equal(rows > 11, list.Extent.Height > list.Viewport.Height);
            // The window must be gone before the next round, since Find takes the first visible
            // list and could measure the old one.
            SimpleSelWin.GI()!.Remove();
            game.Pass(0.5f);
        }
    }

    [AvaloniaTheory]
    [InlineData(0)]
    [InlineData(12500)]
    public void What_a_journey_still_asks_for_ends_before_its_buttons(int experience)
    {
        using var game = new TestWindow();
        (ManagePerson.GI().m_oPlayerPD.m_uXiuZhenExp, ManagePerson.GI().m_oPlayerPD.m_uBodyExp) = (experience, experience);
        // The page is added after both experience values are set, so it is built for somebody who
        // has that much.
        var page = Session.Current.Stage.Add(new FS_LiLianMa(new(), isWH: false));
        foreach (var world in page.Groups)
        {
            world.Click();
            game.Pass(0.5f);
            // CutOff gathers visible texts that run over their edge. It is asked again after each
            // click, as another world may bring other texts.
            Assert.Empty(game.CutOff);
        }
    }

    [AvaloniaFact]
    public void At_a_market_a_piece_of_a_set_is_told_from_its_like()
    {
        using var game = new TestWindow();
        Samples.Open("MarketWin");
        var (plain, ofSet) = (MarketWin.GI()!.listBagOneC[6], MarketWin.GI()!.listBagOneC[7]);
        // The names must be equal, or the mark wouldn't be the thing that tells the two pieces
        // apart.
        Assert.Equal(plain.name, ofSet.name);
        (plain.m_oGID!.TZ_N, ofSet.m_oGID!.TZ_N) = ("", "吵架");
        game.Pass(0.5f);
        // Only the first character of the set's name is shown: "吵架" becomes "吵", and an empty name
        // leaves no mark.
        Assert.Equal(("", "吵"), (Mark(plain), Mark(ofSet)));

        // A hidden SetRoom counts as no mark, whatever text its control may still hold.
        string Mark(MarketOneClick piece) => game.Find<Items.MarketCell>(cell => cell.DataContext == piece) is var cell && cell.SetRoom.IsVisible ? cell.Set.Text! : "";
    }

    [AvaloniaFact]
    public void What_cant_be_done_yet_looks_so()
    {
        using var game = new TestWindow();
        Samples.Open("ShiLiMaSend");
        var (child, grown) = (ShiLiMa.GI()!.Candidates[0].m_oPaiQianOneC, ShiLiMa.GI()!.Candidates[1].m_oPaiQianOneC);
        // Only the first candidate is changed. The second shows that fading doesn't spread to its
        // neighbour.
        child.IsOutOfReach = true;
        game.Pass(0.5f);
        Assert.Equal((true, false), (IsFaded(child), IsFaded(grown)));

        bool IsFaded(BtnC model) => game.Find<TapButton>(button => button.Model == model).Opacity < 1;
    }

    /// <summary>The log is full by then: each new line pushes the first one out.</summary>
    [AvaloniaFact]
    public void Late_in_a_life_a_new_line_doesnt_have_the_others_drawn_again()
    {
        using var game = new TestWindow();
        game.ReadOn();
        var log = MainBaseWin.GI()!.m_oTextList;
        for (int night = 0; night < 500; night++) log.Tell($"第{night}夜");
        game.Pass(0.1f);
        // Remembers the control itself, not its words, while its line is still the last.
        var drawn = game.Find<InkText>(line => line.Model == log[^1]);
        log.Tell("又一夜");
        game.Pass(0.1f);
        // The same line is now last but one. A new control with equal words would fail here,
        // because Same compares the objects.
        Assert.Same(drawn, game.Find<InkText>(line => line.Model == log[^2]));
    }
}

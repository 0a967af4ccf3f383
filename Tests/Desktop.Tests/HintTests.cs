using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class HintTests
{
    /// <summary>The tutorial's words stand where they should, whatever was told before.</summary>
    [AvaloniaFact]
    public void Words_without_a_button_stand_in_the_middle()
    {
        using var game = new TestWindow();
        var panel = Session.Current.Stage.Add(new BT_Panel());
        foreach (string words in new[] { "今天初一。", "门外有人，\n手举在半空，\n本来是要砸门的。", "去开门。" })
        {
            panel.ShowPlot(words, new());
            game.Pass(1);
            Assert.Equal(Page.PageHeight / 2, game.Find<Ui.BT_PanelView>(_ => true).Board.Bounds.Center.Y, 1.0);
        }
    }

    /// <summary>One finger reads a hint and goes on; where there is something to decide, it only closes that.</summary>
    [AvaloniaTheory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_tap_beside_a_hint_does_what_it_hits(bool isQuestion, bool isDone)
    {
        using var game = new TestWindow();
        game.ReadOn();
        var main = MainBaseWin.GI()!;
        UIManage.GI().ShowExplain(main.m_oLS, isQuestion ? [SWBPOneClickType.使用] : null, "灵草", "生于寒潭石隙。", "植物", null, "");
        game.Pass(0.5f);
        game.Tap(main.m_oState);
        Assert.Empty(Session.Current.Stage.Windows.OfType<WinClickShow>());
        Assert.Equal(isDone, StateMenuManage.GI() != null);
    }

    /// <summary>Whoever compares the goods of a shop taps each of them once.</summary>
    [AvaloniaFact]
    public void A_tap_on_the_next_of_a_list_shows_the_next()
    {
        using var game = new TestWindow();
        Samples.Open("MarketWinDeal");
        game.Pass(1);
        var (first, next) = (((WinClickShow)game.Top).m_oTitleL.Text, MarketWin.GI()!.listSellOneC[1]);
        game.Tap(game.Find<Items.MarketCell>(cell => cell.DataContext == next));
        var shown = (WinClickShow)game.Top;
        Assert.NotEqual(first, shown.m_oTitleL.Text);
        Assert.Same(next, shown.Tapped);
    }
}

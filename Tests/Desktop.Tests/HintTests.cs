using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class HintTests
{
    /// <summary>One finger reads a hint and goes on; where there is something to decide, it only closes that.</summary>
    [AvaloniaTheory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_tap_beside_a_hint_does_what_it_hits(bool isQuestion, bool isDone)
    {
        using var game = new TestWindow();
        while (game.Top is ContinuePlot story)
        {
            game.Pass(4);
            game.Tap(story.m_oClickGo);
        }
        var main = MainBaseWin.GI()!;
        UIManage.GI().ShowExplain(main.m_oLS, isQuestion ? [SWBPOneClickType.使用] : null, "灵草", "生于寒潭石隙。", "植物", null, "");
        game.Pass(0.5f);
        game.Tap(main.m_oState);
        Assert.Empty(Session.Current.Stage.Windows.OfType<WinClickShow>());
        Assert.Equal(isDone, StateMenuManage.GI() != null);
    }
}

using Avalonia.Headless.XUnit;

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
        game.Tap(SimpleSelWin.getTop()!.getList()[1].m_oChange);
        Assert.Equal("副本", chosen);
    }
}

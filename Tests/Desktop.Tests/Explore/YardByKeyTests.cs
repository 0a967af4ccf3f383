using Avalonia.Headless.XUnit;
using Avalonia.Input;

namespace Varnok.Desktop.Tests;

public class YardByKeyTests
{
    /// <summary>A fight may begin while somebody pushes chests.</summary>
    [AvaloniaFact]
    public void Arrows_move_nobody_behind_another_window()
    {
        using var game = new TestWindow();
        Samples.Open("SokobanMaLarge");
        game.Pass(0.5f);
        var yard = SokobanMa.GI()!;
        string before = yard.m_oTimes.Text;
        UIManage.GI().ShowConfirmWin("", () => { });
        game.Pass(0.5f);
        game.Press(PhysicalKey.ArrowRight);
        Assert.Equal(before, yard.m_oTimes.Text);
        Session.Current.Stage.PressEscape();
        game.Pass(0.5f);
        game.Press(PhysicalKey.ArrowRight);
        Assert.NotEqual(before, yard.m_oTimes.Text);
    }
}

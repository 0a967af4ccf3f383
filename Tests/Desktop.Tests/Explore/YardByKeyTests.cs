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
    /// <summary>Feet are slower than fingers. A key that is held down doesn't run on when it is let go.</summary>
    [AvaloniaTheory]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    public void Each_press_of_an_arrow_is_a_step(bool isHeld, int steps)
    {
        using var game = new TestWindow();
        game.HoldTime();
        Samples.Open("SokobanMaLarge");
        var yard = SokobanMa.GI()!;
        yard.Flush(new() { round = 1, content = "#######\n#@   .#\n#   $ #\n#######" });
        game.Pass(0.5f);
        game.Hurry(PhysicalKey.ArrowRight, times: 3, isHeld);
        game.Pass(2);
        Assert.Equal($"步数:{steps}", yard.m_oTimes.Text);
    }
}

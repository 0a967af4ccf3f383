using Avalonia.Headless.XUnit;

namespace Varnok.Desktop.Tests;

public class MineTests
{
    /// <summary>A second click would end the circle that the first one calls.</summary>
    [AvaloniaFact]
    public void A_tap_on_a_piece_of_ore_counts_once()
    {
        using var game = new TestWindow();
        Samples.Open("KuangMa");
        var mine = KuangMa.GI()!;
        var before = mine.koList.ToList(); // one of these may be about to leave
        KuangOne? Fresh() => mine.koList.Except(before).FirstOrDefault(piece => piece.Size == 1 && piece.Circle == null);
        while (Fresh() == null) game.Pass(0.02f);
        var button = Fresh()!.Button;
        int taps = 0;
        button.cb = () => taps++;
        game.Tap(button);
        Assert.Equal(1, taps);
    }
}

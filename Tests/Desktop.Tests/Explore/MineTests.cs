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
        while (mine.koList.All(piece => piece.Size < 1 || piece.Circle != null)) game.Pass(0.02f);
        var button = mine.koList.First(piece => piece.Size == 1 && piece.Circle == null).Button;
        int taps = 0;
        button.cb = () => taps++;
        game.Tap(button);
        Assert.Equal(1, taps);
    }
}

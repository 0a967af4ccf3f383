using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Explore;

namespace Varnok.Desktop.Tests;

public class WholeMapTests
{
    /// <summary>At the rim the land ends; a hand that turns back takes it along at once.</summary>
    [AvaloniaFact]
    public void A_map_dragged_to_its_rim_comes_back_with_the_hand()
    {
        using var game = new TestWindow();
        Samples.Open("MapMa");
        game.Pass(1);
        var map = Session.Current.Stage.Find<MapMa>()!.Sheet;
        var sheet = game.Find<MapSheet>(sheet => sheet.FindAncestorOfType<MapMaView>() != null);
        double Place() => sheet.RenderTransform!.Value.M31;
        map.Press();
        map.Drag((-20, 0));
        map.Release();
        game.Pass(2);
        double rim = Place();
        map.Press();
        map.Drag((0.1f, 0));
        Assert.True(Place() < rim - 5, $"{Place()} after {rim}");
    }
}

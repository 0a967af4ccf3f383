/*
 * Puts a long date and the points into the status bar above the map and measures on the real
 * controls that the two don't overlap.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Tests;

public class StatusBarTests
{
    /// <summary>Two years pass in a day of the shared world: soon its date is long.</summary>
    [AvaloniaFact]
    public void In_an_old_world_the_element_of_the_day_can_still_be_read()
    {
        using var game = new TestWindow();
        Samples.Open("ExploreManageLand");
        var top = ExploreManage.GI()!.Top;
        (top.Time.m_oYearL.Text, top.Time.m_oL.Text, top.Time.m_oFengShuiL.Text, top.State.m_oRightGo.Text) = ("1605年", "11月10日", "火", "100");
        game.Pass(0.5f);
        var date = game.Find<InkText>(text => text.Model == top.Time.m_oFengShuiL).FindAncestorOfType<Viewbox>()!; // shrinks what doesn't fit
        var points = game.Find<InkText>(text => text.Model == top.State.m_oRightGo).FindAncestorOfType<Plaque>()!;
        // The right end of the date is measured from the left edge of the points' plaque. Anything
        // above 0 would mean that the date reaches under it.
        Assert.InRange(date.TranslatePoint(new Point(date.Bounds.Width, 0), points)!.Value.X, double.MinValue, 0);
    }
}

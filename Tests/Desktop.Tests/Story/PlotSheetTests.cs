using Avalonia.Controls;
using Avalonia.Headless.XUnit;
using Avalonia.VisualTree;
using Varnok.Desktop.Story;

namespace Varnok.Desktop.Tests;

public class PlotSheetTests
{
    /// <summary>A finger holds the brush. One that only leafs back lets go of it, too.</summary>
    [AvaloniaFact]
    public void A_tale_goes_on_when_somebody_has_looked_back()
    {
        using var game = new TestWindow();
        Samples.Open("Plot");
        var page = Session.Current.Stage.Windows.OfType<PlotAddItems>().Single();
        game.Pass(0.1f);
        var sheet = game.Find<ScrollViewer>(list => list.FindAncestorOfType<PlotAddItemsView>() != null);
        while (sheet.Extent.Height <= sheet.Viewport.Height || page.Blocks.Last() is not PlotText { m_oTE: { IsTyping: true, Typed: > 0, Text.Length: > 40 } })
        {
            if (page.Blocks.Last() is PlotChoice choice) choice.Answers[0].Click();
            game.Pass(0.05f);
        }
        var words = ((PlotText)page.Blocks.Last()).m_oTE;
        game.Drag(sheet, new(0, 60));
        game.Pass(5);
        Assert.False(words.IsTyping);
    }
}

using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.VisualTree;

namespace Varnok.Desktop.Story;

public partial class PlotAddItemsView : UserControl
{
    /// <summary>Steps after which a finger isn't in a hurry: it has held the brush.</summary>
    const int Held = 24;

    long pressedAt;

    public PlotAddItemsView()
    {
        InitializeComponent();
        Sheet.ScrollChanged += (_, change) => { if (change.ExtentDelta.Y > 0) Sheet.ScrollToEnd(); }; // the newest words are the ones that are read
        Sheet.AddHandler(PointerPressedEvent, Press, RoutingStrategies.Tunnel);
        Sheet.PointerCaptureLost += (_, _) => Page?.onPlotPanelOnPress(false); // also when the finger has scrolled
        Sheet.Tapped += Hurry;
        Sheet.DoubleTapped += Hurry;
    }

    PlotAddItems? Page => DataContext as PlotAddItems;

    void Press(object? sender, PointerPressedEventArgs press)
    {
        if (Page == null) return;
        pressedAt = Page.Stage.Frame;
        Page.onPlotPanelOnPress(true);
    }

    /// <summary>An answer has called the words that are written now; its tap wasn't meant for them.</summary>
    void Hurry(object? sender, TappedEventArgs tap)
    {
        if (Page == null || Page.Stage.Frame - pressedAt >= Held || Desktop.Page.ButtonAt(tap) != null) return;
        Page.Paper.Click();
    }
}

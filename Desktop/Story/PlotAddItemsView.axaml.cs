using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;

namespace Varnok.Desktop.Story;

public partial class PlotAddItemsView : UserControl
{
    public PlotAddItemsView()
    {
        InitializeComponent();
        Sheet.ScrollChanged += (_, change) => { if (change.ExtentDelta.Y > 0) Sheet.ScrollToEnd(); }; // the newest words are the ones that are read
        Sheet.AddHandler(PointerPressedEvent, (_, _) => Page?.onPlotPanelOnPress(true), RoutingStrategies.Tunnel);
        Sheet.PointerCaptureLost += (_, _) => Page?.onPlotPanelOnPress(false); // also when the finger has scrolled
        Sheet.DoubleTapped += (_, _) => Page?.Paper.Click();
    }

    PlotAddItems? Page => DataContext as PlotAddItems;
}

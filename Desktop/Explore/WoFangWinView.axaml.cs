using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>A room with a bed, a list of chores, and a window.</summary>
public partial class WoFangWinView : UserControl
{
    public WoFangWinView()
    {
        InitializeComponent();
        Lines.ScrollChanged += (_, change) => { if (change.ExtentDelta.Y > 0) Lines.ScrollToEnd(); }; // the newest line is the one that is read
    }
}

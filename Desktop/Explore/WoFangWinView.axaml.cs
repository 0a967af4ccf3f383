using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>A room with a bed, a list of chores, and a window.</summary>
public partial class WoFangWinView : UserControl
{
    public WoFangWinView() => InitializeComponent();
}

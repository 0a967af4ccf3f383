using Avalonia.Controls;

namespace Varnok.Desktop.Npc;

/// <summary>Experience and attributes.</summary>
public partial class PointsPage : UserControl
{
    public PointsPage() => InitializeComponent();
}

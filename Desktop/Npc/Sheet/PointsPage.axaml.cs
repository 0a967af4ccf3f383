using Avalonia.Controls;
using Avalonia.Input;

namespace Varnok.Desktop.Npc;

/// <summary>Experience and attributes.</summary>
public partial class PointsPage : UserControl
{
    public PointsPage() => InitializeComponent();

    /// <summary>An attribute is its whole tile, not only its name.</summary>
    void Choose(object? tile, TappedEventArgs _) => ((tile as Control)?.DataContext as ValueLabel)?.Tap();
}

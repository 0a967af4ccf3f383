using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

/// <summary>The menu at the foot of a map.</summary>
public partial class MapMenu : UserControl
{
    public MapMenu() => InitializeComponent();
}

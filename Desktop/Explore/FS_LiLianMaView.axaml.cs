using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>Three worlds, or the realms of the elements.</summary>
public partial class FS_LiLianMaView : UserControl
{
    public FS_LiLianMaView() => InitializeComponent();
}

using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The worlds of the other realm.</summary>
public partial class RoomMaView : UserControl
{
    public RoomMaView() => InitializeComponent();
}

using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>A slip of paper before the platform: how long one has waited.</summary>
public partial class BW_PiPei_UI_MaView : UserControl
{
    public BW_PiPei_UI_MaView() => InitializeComponent();
}

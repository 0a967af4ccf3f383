using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>Bout after bout, two names and who left the platform on his own feet.</summary>
public partial class ZJ_Rank_UI_MaView : UserControl
{
    public ZJ_Rank_UI_MaView() => InitializeComponent();
}

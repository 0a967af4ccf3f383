using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>A board under three flags: who won how often, or what for.</summary>
public partial class BW_Rank_UI_MaView : UserControl
{
    public BW_Rank_UI_MaView() => InitializeComponent();
}

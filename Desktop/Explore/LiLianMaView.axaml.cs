using Avalonia.Controls;

namespace Varnok.Desktop.Explore;

/// <summary>Where the coachman goes.</summary>
public partial class LiLianMaView : UserControl
{
    public LiLianMaView() => InitializeComponent();
}

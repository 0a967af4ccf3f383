using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>Six tallies that are washed each night.</summary>
public partial class RankMaView : UserControl
{
    public RankMaView() => InitializeComponent();
}

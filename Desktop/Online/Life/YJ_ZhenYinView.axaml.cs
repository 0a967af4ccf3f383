using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The camps of a world, then one of them.</summary>
public partial class YJ_ZhenYinView : UserControl
{
    public YJ_ZhenYinView() => InitializeComponent();
}

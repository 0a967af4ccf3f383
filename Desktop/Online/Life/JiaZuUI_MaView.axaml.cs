using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The family, and how gifted everybody is.</summary>
public partial class JiaZuUI_MaView : UserControl
{
    public JiaZuUI_MaView() => InitializeComponent();
}

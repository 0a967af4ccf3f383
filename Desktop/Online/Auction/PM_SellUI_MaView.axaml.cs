using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The player's bag, and one thing of it under the lamp.</summary>
public partial class PM_SellUI_MaView : UserControl
{
    public PM_SellUI_MaView() => InitializeComponent();
}

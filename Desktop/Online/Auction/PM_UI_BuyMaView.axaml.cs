using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The hall of the auction house.</summary>
public partial class PM_UI_BuyMaView : UserControl
{
    public PM_UI_BuyMaView() => InitializeComponent();
}

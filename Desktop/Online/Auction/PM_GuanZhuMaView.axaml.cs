using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The lamps that the player keeps an eye on.</summary>
public partial class PM_GuanZhuMaView : UserControl
{
    public PM_GuanZhuMaView() => InitializeComponent();
}

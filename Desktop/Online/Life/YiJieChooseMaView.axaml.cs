using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The last things before a departure.</summary>
public partial class YiJieChooseMaView : UserControl
{
    public YiJieChooseMaView() => InitializeComponent();
}

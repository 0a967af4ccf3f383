using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>Who sits at the table, and whether he knows what to say.</summary>
public partial class BW_LD_SettingView : UserControl
{
    public BW_LD_SettingView() => InitializeComponent();
}

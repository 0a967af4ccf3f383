using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>Ten chairs, and who sits on them.</summary>
public partial class ZM_RenMianView : UserControl
{
    public ZM_RenMianView() => InitializeComponent();
}

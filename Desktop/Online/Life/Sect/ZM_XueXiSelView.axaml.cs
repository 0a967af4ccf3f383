using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>Who is to learn.</summary>
public partial class ZM_XueXiSelView : UserControl
{
    public ZM_XueXiSelView() => InitializeComponent();
}

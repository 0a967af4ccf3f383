using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>A sect: its offices, its books, its people.</summary>
public partial class ZM_BaseInfoView : UserControl
{
    public ZM_BaseInfoView() => InitializeComponent();
}

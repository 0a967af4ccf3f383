using Avalonia.Controls;

namespace Varnok.Desktop.Online;

/// <summary>The hall: shelves of skills, and one taken down.</summary>
public partial class ZM_WuDaoView : UserControl
{
    public ZM_WuDaoView() => InitializeComponent();
}

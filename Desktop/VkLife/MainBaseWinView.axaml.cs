using Avalonia.Controls;

namespace Varnok.Desktop.VkLife;

public partial class MainBaseWinView : UserControl
{
    public MainBaseWinView() => InitializeComponent();
}

using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

public partial class SimpleSelWinView : UserControl
{
    public SimpleSelWinView() => InitializeComponent();
}

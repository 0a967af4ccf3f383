using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

public partial class ConfirmWinView : UserControl
{
    public ConfirmWinView() => InitializeComponent();
}

using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

public partial class CenterTextView : UserControl
{
    public CenterTextView() => InitializeComponent();
}

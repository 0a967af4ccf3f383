using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

public partial class ContinuePlotView : UserControl
{
    public ContinuePlotView() => InitializeComponent();
}

using Avalonia.Controls;

namespace Varnok.Desktop.Ui;

/// <summary>The foot of a window with several pages: back, the number, on.</summary>
public partial class PageTurner : UserControl
{
    public PageTurner() => InitializeComponent();
}

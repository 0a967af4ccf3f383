using Avalonia.Controls;

namespace Varnok.Desktop.Start;

/// <summary>A small board over the page with a few choices.</summary>
public partial class MiniWinView : UserControl
{
    public MiniWinView()
    {
        InitializeComponent();
        Board.PointerPressed += (_, e) => e.Handled = true;
    }
}

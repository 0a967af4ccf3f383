/*
 * Places a board beside what was tapped and passes a press on it to the window's OnClick. Each
 * arrange pass measures the board again, so its place follows its present height.
 */
using Avalonia;
using Avalonia.Controls;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Ui;

public partial class WinClickShowView : UserControl
{
    const double Margins = 16;

    public WinClickShowView()
    {
        InitializeComponent();
        Board.PointerPressed += (_, e) => { e.Handled = true; (DataContext as WinClickShow)?.OnClick(); };
    }

    /// <summary>Beside what was tapped, wholly on the page.</summary>
    protected override Size ArrangeOverride(Size finalSize)
    {
        Board.Measure(new Size(Board.Width, Page.PageHeight - 2 * Margins));
        var tapped = Shown.RectangleOf((DataContext as WinClickShow)?.Tapped);
        // The room asked for is 16 larger on each side than the board; adding the margin back sets
        // the board inside it.
        var place = PopupPlace.Beside(tapped, Board.Width + 2 * Margins, Board.DesiredSize.Height + 2 * Margins, new Box(0, 0, Page.PageWidth, Page.PageHeight));
        Canvas.SetLeft(Board, place.X + Margins);
        Canvas.SetTop(Board, place.Y + Margins);
        return base.ArrangeOverride(finalSize);
    }
}

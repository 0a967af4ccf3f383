/*
 * Turns coloured pieces of text into outlines, side by side, when Write is called. Render only
 * paints the stored shapes, and Write also sets the control's size from them.
 */
using System.Globalization;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Battle;

/// <summary>
/// Large figures with an edge of ink, readable over anything. Each part of the text has a colour of its own.
/// </summary>
sealed class DamageText : Control
{
    static readonly ImmutablePen Rim = new(Field.Solid("#F0141C21"), 8, lineJoin: PenLineJoin.Round);

    (Geometry Shape, IBrush Fill)[] parts = [];
    double size;

    public void Write(double size, params (string Text, IBrush Fill)[] texts)
    {
        this.size = size;
        // Starts at 4, half the rim's width, so the rim fits on the left. Each part adds its width
        // and a gap of 14; taking back 10 at the end leaves 4 on the right: a width of 100 gives
        // 108.
        double x = 4, tall = 0;
        var face = new Typeface((FontFamily)Application.Current!.FindResource("KaiFont")!, weight: FontWeight.Bold);
        parts = [.. texts.Where(part => part.Text.Length > 0).Select(part =>
        {
            var line = new FormattedText(part.Text, CultureInfo.InvariantCulture, FlowDirection.LeftToRight, face, size, part.Fill);
            var shape = line.BuildGeometry(new Point(x, 0))!;
            (x, tall) = (x + line.Width + 14, line.Height);
            return (shape, part.Fill);
        })];
        (Width, Height) = (x - 10, tall);
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        // All rims come first, so that none covers the fill of its neighbour.
        foreach (var (shape, _) in parts) context.DrawGeometry(null, Rim, shape);
        foreach (var (shape, fill) in parts) context.DrawGeometry(fill, new Pen(fill, size * 0.05), shape);
    }
}

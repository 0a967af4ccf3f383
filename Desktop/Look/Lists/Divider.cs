using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>A thin ink line that swells in the middle and holds a small diamond.</summary>
public class Divider : Control
{
    public Divider() => Height = 14;

    public override void Render(DrawingContext context)
    {
        double w = Bounds.Width, y = Bounds.Height / 2;
        var line = new StreamGeometry();
        using (var c = line.Open())
        {
            c.BeginFigure(new Point(0, y), true);
            c.QuadraticBezierTo(new Point(w / 2, y - 2.4), new Point(w, y));
            c.QuadraticBezierTo(new Point(w / 2, y + 2.4), new Point(0, y));
            c.EndFigure(true);
        }
        context.DrawGeometry(new SolidColorBrush(Color.Parse("#8A8A6420")), null, line);
        var d = new StreamGeometry();
        using (var c = d.Open())
        {
            c.BeginFigure(new Point(w / 2 - 8, y), true);
            c.LineTo(new Point(w / 2, y - 6)); c.LineTo(new Point(w / 2 + 8, y)); c.LineTo(new Point(w / 2, y + 6));
            c.EndFigure(true);
        }
        context.DrawGeometry(new SolidColorBrush(Color.Parse("#B23A2B")), null, d);
    }
}

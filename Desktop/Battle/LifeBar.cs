using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Battle;

/// <summary>
/// A short bar on a dark ground: one wet stroke in a groove. It grows away from the fighter's own edge of the screen.
/// </summary>
/// <param name="stroke">Its colour.</param>
/// <param name="isFromRight">It begins at the right.</param>
sealed class LifeBar(IBrush stroke, bool isFromRight) : Control
{
    const float Seconds = 0.35f;

    static readonly ImmutableSolidColorBrush Groove = Field.Solid("#B30E161B"), Shine = Field.Solid("#55FFF8E8");
    static readonly ImmutablePen Edge = new(Field.Solid("#55F4EAD4"), 1);

    double shown = -1, from, aim = -1, passed = 1;

    /// <summary>Goes to a new value within a third of a second.</summary>
    public void Follow(double value)
    {
        if (value != aim) (from, aim, passed) = (aim < 0 ? value : shown, value, 0);
        if (passed >= 1 && shown == aim) return;
        passed = Math.Min(1, passed + Stage.StepSeconds / Seconds);
        Show(aim + (from - aim) * Math.Pow(1 - passed, 3));
    }

    /// <summary>Is there already: for what grows by itself. Steps that nobody would see are saved.</summary>
    public void Show(double value)
    {
        if (value != aim && Math.Abs(value - shown) * Plate.Wide < 1 && value is > 0 and < 1) return;
        if (value == shown) return;
        shown = value;
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        double w = Bounds.Width, h = Bounds.Height, full = Math.Clamp(shown, 0, 1) * (w - 4);
        context.DrawRectangle(Groove, Edge, new RoundedRect(new Rect(0, 0, w, h), h / 2));
        if (full < 2) return;
        double X(double t) => isFromRight ? w - 2 - t : 2 + t;
        var line = new StreamGeometry();
        using (var c = line.Open())
        {
            c.BeginFigure(new Point(X(0), h / 2), true);
            for (double t = 2; t < full; t += 5) c.LineTo(new Point(X(t), 2 + 0.5 * Math.Sin(t * 0.21 + h)));
            c.LineTo(new Point(X(full), h / 2));
            for (double t = full; t > 2; t -= 5) c.LineTo(new Point(X(t), h - 2 + 0.5 * Math.Sin(t * 0.17)));
            c.EndFigure(true);
        }
        context.DrawGeometry(stroke, null, line);
        if (h > 8 && full > 16) context.DrawRectangle(Shine, null, new RoundedRect(new Rect(isFromRight ? w - full : 6, 3.4, full - 6, 1.8), 0.9));
    }
}

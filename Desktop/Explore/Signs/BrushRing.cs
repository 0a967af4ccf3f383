using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Explore;

/// <summary>A red ring as a brush draws it, once around.</summary>
sealed class BrushRing : Control
{
    const float Seconds = 0.2f;
    const double Start = -Math.PI * 0.65;

    double part = 1;

    public BrushRing() => IsHitTestVisible = false;

    public void Draw(Actor clock) => clock.Tween(Seconds, drawn =>
    {
        part = drawn;
        InvalidateVisual();
    }, key: nameof(BrushRing));

    public override void Render(DrawingContext context)
    {
        if (Pictures.Get("图/朱圈") is not { } ring) return;
        var whole = new Rect(Bounds.Size);
        using (part < 1 ? context.PushGeometryClip(Slice(whole)) : default)
        using (context.PushRenderOptions(Sharp.Quick)) context.DrawImage(Sharp.Of(ring, this, Bounds.Width), whole);
    }

    /// <summary>As much of the ground as the brush has gone around.</summary>
    StreamGeometry Slice(Rect whole)
    {
        const int Corners = 24;
        var slice = new StreamGeometry();
        using var edge = slice.Open();
        edge.BeginFigure(whole.Center, true);
        for (int i = 0; i <= Corners; i++)
        {
            double angle = Start + 2 * Math.PI * part * i / Corners;
            edge.LineTo(whole.Center + new Vector(Math.Cos(angle), Math.Sin(angle)) * whole.Width);
        }
        edge.EndFigure(true);
        return slice;
    }
}

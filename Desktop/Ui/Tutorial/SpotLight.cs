/*
 * Shades the page except for a rounded hole around the target, rings the hole, points an arrow at
 * it and reports touches. Show stores the target, the arrow and the shade and asks for a redraw;
 * Render and OnPointerPressed work from the stored target, so drawing and touch agree. Without a
 * target there is no hole, ring or arrow, and a touch reports false.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Ui;

/// <summary>Darkens the page around one thing and points a brush arrow at it.</summary>
public sealed class SpotLight : Control
{
    public const double ArrowLength = 84;
    const double Rim = 8;

    static readonly ImmutableSolidColorBrush Dusk = new(Color.Parse("#1D262C"), 0.55);
    static readonly ImmutablePen Ring = new(new ImmutableSolidColorBrush(Color.Parse("#C39A4A")), 3);
    static readonly ImmutableSolidColorBrush Red = new(Color.Parse("#B23A2B"));
    static readonly ImmutablePen Paper =
        new(new ImmutableSolidColorBrush(InkColour.Cream), 5, lineJoin: PenLineJoin.Round);

    /// <summary>Its tip at the origin, pointing up.</summary>
    static readonly Geometry Arrow =
        Geometry.Parse("M0 6 C10 22 20 32 32 38 C22 39 16 38 11 35 C12 54 9 70 3 84 C-1 82 -5 82 -8 84 C-12 68 -13 52 -11 35 C-17 38 -23 39 -32 38 C-20 32 -10 22 0 6 Z");

    Rect? target;
    (double X, double Y, double Turn) arrow;
    bool isDark;

    /// <summary>A finger; on the target or beside it.</summary>
    public event Action<bool>? Touched;

    public void Show(Box? box, TutorialOneData step)
    {
        // The rim widens the hole, and with it the area that counts as a hit: a box of 100 by 40
        // becomes 116 by 56.
        target = box is { } place ? new Rect(place.X, place.Y, place.Width, place.Height).Inflate(Rim) : null;
        isDark = !step.isUnShowBG;
        if (target is { } rim) arrow = ArrowAni.LookAtGo(new(rim.X, rim.Y, rim.Width, rim.Height), ArrowLength, step.eArrowDirection, new(0, 0, Page.PageWidth, Page.PageHeight));
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        var page = new RectangleGeometry(new Rect(Bounds.Size));
        var lit = target is { } spot ? new RectangleGeometry(spot, 12, 12) : null;
        context.DrawGeometry(isDark ? Dusk : Brushes.Transparent, null,
            lit == null ? page : new CombinedGeometry(GeometryCombineMode.Exclude, page, lit));
        if (lit == null) return;
        // The transparent fill shows nothing but makes the hole hittable, so that a touch on the
        // target still reaches this control.
        context.DrawGeometry(Brushes.Transparent, Ring, lit);
        // The rotation comes first, while the tip lies at the origin: the arrow turns about its
        // tip and is then moved into place.
        using (context.PushTransform(Matrix.CreateRotation(arrow.Turn * Math.PI / 180) * Matrix.CreateTranslation(arrow.X, arrow.Y))) context.DrawGeometry(Red, Paper, Arrow);
    }

    protected override void OnPointerPressed(PointerPressedEventArgs e)
    {
        base.OnPointerPressed(e);
        e.Handled = true;
        Touched?.Invoke(target?.Contains(e.GetPosition(this)) == true);
    }
}

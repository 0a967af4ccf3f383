using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;
using Avalonia.Rendering;

namespace Varnok.Desktop.Look;

/// <summary>
/// Draws its child once and keeps the picture. That pays for whatever moves as a whole, and for what lies above something
/// that moves. The picture has whole pixels of the screen, so showing it is a mere copy.
/// </summary>
public sealed class Still : Decorator, ICustomHitTest
{
    static readonly BitmapCache Picture = new() { SnapsToDevicePixels = true };

    /// <summary>
    /// Kept pictures begin on the pixel at their left. A little to the right of it, nothing makes them tremble to the
    /// one before.
    /// </summary>
    readonly TranslateTransform aside = new();
    double pixels = 1;

    public Still()
    {
        (CacheMode, ClipToBounds, UseLayoutRounding, RenderTransform) = (Picture, true, false, aside);
        (HorizontalAlignment, VerticalAlignment) = (HorizontalAlignment.Left, VerticalAlignment.Top); // as large as its picture
    }

    /// <summary>How far its child draws beyond its place: shadows.</summary>
    public double Around { get => Padding.Left; set => (Padding, Margin) = (new(value), new(-value)); }

    /// <summary>Only the child can be touched.</summary>
    public bool HitTest(Point point) => false;

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ChildProperty && Child != null) Child.UseLayoutRounding = true;
    }

    protected override Size MeasureOverride(Size availableSize)
    {
        if (TopLevel.GetTopLevel(this) is { } screen)
            (pixels, Picture.RenderAtScale) = (Page.Pixels(this), Page.Pixels(this) / screen.RenderScaling);
        aside.X = aside.Y = 0.4 / pixels;
        var size = base.MeasureOverride(availableSize);
        return new(Whole(size.Width), Whole(size.Height));
    }

    public override void Render(DrawingContext context) => context.FillRectangle(Brushes.Transparent, new(Bounds.Size)); // the kept picture is as large as what is drawn

    /// <summary>A hair more than whole pixels: with less the last one would be lost.</summary>
    double Whole(double units) => Math.Ceiling(units * pixels - 0.01) * (1 + 5e-7) / pixels;
}

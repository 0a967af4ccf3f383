using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;
using Avalonia.VisualTree;

namespace Varnok.Desktop.Look;

/// <summary>
/// A landscape behind everything. It is scaled once for the window's real size: whatever moves above it then costs a copy
/// of its ground and no new scaling.
/// </summary>
public class Scenery : Control
{
    public static readonly StyledProperty<Bitmap?> SourceProperty = AvaloniaProperty.Register<Scenery, Bitmap?>(nameof(Source));

    Bitmap? fitted;
    Bitmap? fittedFrom;

    public Bitmap? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }

    static Scenery() => AffectsRender<Scenery>(SourceProperty);

    public override void Render(DrawingContext context)
    {
        if (Source is not { } source || TopLevel.GetTopLevel(this) is not { } screen) return;
        double scale = (this.TransformToVisual(screen)?.M11 ?? 1) * screen.RenderScaling;
        var size = new PixelSize((int)Math.Round(Bounds.Width * scale), (int)Math.Round(Bounds.Height * scale));
        if (size.Width < 1 || size.Height < 1) return;
        if (fitted == null || fittedFrom != source || fitted.PixelSize != size)
        {
            fitted?.Dispose();
            fitted = source.CreateScaledBitmap(size, BitmapInterpolationMode.HighQuality);
            fittedFrom = source;
        }
        using (context.PushRenderOptions(new RenderOptions { BitmapInterpolationMode = BitmapInterpolationMode.None }))
            context.DrawImage(fitted, new Rect(fitted.Size), new Rect(Bounds.Size));
    }

    protected override void OnDetachedFromVisualTree(VisualTreeAttachmentEventArgs e)
    {
        base.OnDetachedFromVisualTree(e);
        fitted?.Dispose();
        fitted = null;
    }
}

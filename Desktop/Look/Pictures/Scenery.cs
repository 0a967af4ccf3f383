using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;
using Avalonia.Media.Imaging;

namespace Varnok.Desktop.Look;

/// <summary>
/// A landscape behind everything. Whatever moves above it costs a copy of its ground and no new scaling.
/// </summary>
public class Scenery : Control
{
    public static readonly StyledProperty<Picture?> SourceProperty = AvaloniaProperty.Register<Scenery, Picture?>(nameof(Source));

    public Picture? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }

    static Scenery() => AffectsRender<Scenery>(SourceProperty);

    public override void Render(DrawingContext context)
    {
        if (Source is not { } source) return;
        var sharp = Sharp.Of(source, this, Bounds.Width);
        // scaled for its place, a plain copy is enough
        using (context.PushRenderOptions(sharp.Size.Width == source.Size.Width ? Sharp.Quick : new RenderOptions { BitmapInterpolationMode = BitmapInterpolationMode.None }))
            context.DrawImage(sharp, new Rect(Bounds.Size));
    }
}

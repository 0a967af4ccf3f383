using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>A small drawing, whole and sharp at every size.</summary>
public class Emblem : Control
{
    public static readonly StyledProperty<Picture?> SourceProperty = AvaloniaProperty.Register<Emblem, Picture?>(nameof(Source));

    public Picture? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }

    static Emblem()
    {
        AffectsRender<Emblem>(SourceProperty);
        AffectsMeasure<Emblem>(SourceProperty);
    }

    /// <summary>By itself it is as large as it was designed.</summary>
    protected override Size MeasureOverride(Size availableSize)
    {
        if (Source == null) return default;
        var designed = Source.Size / Sharp.Baked;
        return designed * Math.Min(1, Math.Min(availableSize.Width / designed.Width, availableSize.Height / designed.Height));
    }

    public override void Render(DrawingContext context)
    {
        if (Source is not { } picture || Bounds.Width <= 0 || Bounds.Height <= 0) return;
        var size = picture.Size * Math.Min(Bounds.Width / picture.Size.Width, Bounds.Height / picture.Size.Height);
        using (context.PushRenderOptions(Sharp.Quick))
            context.DrawImage(Sharp.Of(picture, this, size.Width), new Rect(Bounds.Size).CenterRect(new Rect(size)));
    }
}

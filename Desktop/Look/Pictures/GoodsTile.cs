using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;

namespace Varnok.Desktop.Look;

/// <summary>
/// A thing on a tile washed in the colour of its grade. Something that is no good of the catalogue shows nothing.
/// </summary>
public class GoodsTile : Plaque
{
    public static readonly StyledProperty<string?> GoodProperty = AvaloniaProperty.Register<GoodsTile, string?>(nameof(Good));

    Picture? picture;

    /// <summary>The good's name.</summary>
    public string? Good { get => GetValue(GoodProperty); set => SetValue(GoodProperty, value); }

    public GoodsTile()
    {
        (Width, Height, Notch, Inset) = (78, 78, 8, 0);
        InnerLine = new ImmutableSolidColorBrush(Colors.White, 0.4);
        Show(null);
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == GoodProperty) Show(GoodsLook.Find(Good));
    }

    /// <summary>For what the catalogue does not know, such as a forged piece.</summary>
    public void Show(explainsData? good)
    {
        IsVisible = good != null;
        if (good == null) return;
        Fill = Grade.Wash(good.JJ_Idx);
        Line = Grade.Text(good.JJ_Idx);
        picture = GoodsLook.Picture(good);
        InvalidateVisual();
    }

    public override void Render(DrawingContext context)
    {
        base.Render(context);
        if (picture == null) return;
        using (context.PushRenderOptions(Sharp.Quick))
            context.DrawImage(Sharp.Of(picture, this), new Rect(Bounds.Size).Deflate(Bounds.Width * 0.09));
    }
}

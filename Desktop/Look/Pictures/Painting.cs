using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>
/// A portrait that fills its frame. What does not fit is cut at the foot and the sides, never at the head.
/// </summary>
public class Painting : Control
{
    public static readonly StyledProperty<Sprite?> ModelProperty = AvaloniaProperty.Register<Painting, Sprite?>(nameof(Model));
    public static readonly StyledProperty<Picture?> SourceProperty = AvaloniaProperty.Register<Painting, Picture?>(nameof(Source));

    /// <summary>A sprite of the game.</summary>
    public Sprite? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    /// <summary>What it shows; comes from the model where there is one.</summary>
    public Picture? Source { get => GetValue(SourceProperty); set => SetValue(SourceProperty, value); }

    static Painting()
    {
        AffectsRender<Painting>(SourceProperty);
        Shown.By<Painting, Sprite>(ModelProperty, control => control.Show());
    }

    public override void Render(DrawingContext context)
    {
        if (Source is not { } picture || Bounds.Width <= 0 || Bounds.Height <= 0) return;
        double scale = Math.Max(Bounds.Width / picture.Size.Width, Bounds.Height / picture.Size.Height);
        var part = new Size(Bounds.Width / scale, Bounds.Height / scale);
        var sharp = Sharp.Of(picture, this, picture.Size.Width * scale);
        double smaller = sharp.Size.Width / picture.Size.Width;
        using (context.PushRenderOptions(Sharp.Quick))
            context.DrawImage(sharp, new Rect((picture.Size.Width - part.Width) / 2 * smaller, 0, part.Width * smaller, part.Height * smaller), new Rect(Bounds.Size));
    }

    void Show()
    {
        if (Model == null) return;
        IsVisible = Model.IsShown;
        Source = Model.Picture.Length == 0 ? null : Pictures.Get("人/" + Model.Picture);
    }
}

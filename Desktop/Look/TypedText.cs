using Avalonia;
using Avalonia.Controls;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>
/// A text that types itself. All of it has its place from the start, so no word jumps to the next line.
/// </summary>
public class TypedText : TextBlock
{
    public static readonly StyledProperty<TypedLabel?> ModelProperty = AvaloniaProperty.Register<TypedText, TypedLabel?>(nameof(Model));

    int typed;

    static TypedText() => Shown.By<TypedText, TypedLabel>(ModelProperty, control => control.Show());

    public TypedLabel? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(TextBlock);

    /// <summary>The foot of the line that is being written.</summary>
    public double BrushBottom => TextLayout.HitTestTextPosition(Math.Max(0, typed - 1)).Bottom;

    void Show()
    {
        Text = InkText.Plain(Model?.Text ?? "");
        typed = Math.Clamp(Model?.Typed ?? 0, 0, Text.Length);
        InvalidateVisual();
    }

    protected override void RenderTextLayout(DrawingContext context, Point origin)
    {
        if (typed == Text?.Length)
        {
            base.RenderTextLayout(context, origin);
            return;
        }
        foreach (var written in TextLayout.HitTestTextRange(0, typed))
            using (context.PushClip(written.Translate(origin))) base.RenderTextLayout(context, origin);
    }
}

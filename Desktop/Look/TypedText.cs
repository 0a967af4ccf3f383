using Avalonia;
using Avalonia.Controls;
using Avalonia.Controls.Documents;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>
/// A text that types itself. All of it has its place from the start, so no word jumps to the next line.
/// </summary>
public class TypedText : TextBlock
{
    public static readonly StyledProperty<TypedLabel?> ModelProperty = AvaloniaProperty.Register<TypedText, TypedLabel?>(nameof(Model));

    readonly Run typed = new(), rest = new() { Foreground = Avalonia.Media.Brushes.Transparent };

    static TypedText() => Shown.By<TypedText, TypedLabel>(ModelProperty, control => control.Show());

    public TypedLabel? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(TextBlock);

    public TypedText() => Inlines = [typed, rest];

    /// <summary>The foot of the line that is being written.</summary>
    public double BrushBottom => TextLayout.HitTestTextPosition(Math.Max(0, (typed.Text ?? "").Length - 1)).Bottom;

    void Show()
    {
        var text = InkText.Plain(Model?.Text ?? "");
        int at = Math.Clamp(Model?.Typed ?? 0, 0, text.Length);
        (typed.Text, rest.Text) = (text[..at], text[at..]);
    }
}

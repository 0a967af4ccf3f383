using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;

namespace Varnok.Desktop.Look;

/// <summary>A line that the player writes. Characters that don't belong there never stay.</summary>
public class InkLine : TextBox
{
    public static readonly StyledProperty<Input?> ModelProperty = AvaloniaProperty.Register<InkLine, Input?>(nameof(Model));

    static InkLine() => Shown.By<InkLine, Input>(ModelProperty, line => line.Show());

    public InkLine()
    {
        TextChanged += (_, _) => Write();
        LostFocus += (_, _) => Model?.Submit();
        KeyDown += (_, e) => { if (e.Key == Key.Enter) Model?.Submit(); };
    }

    public Input? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(TextBox);

    protected virtual void Show()
    {
        if (Model is not { } model) return;
        (IsVisible, PlaceholderText, MaxLength) = (model.IsShown, model.Hint, model.MaxLength);
        if (Text != model.Text) Text = model.Text;
    }

    /// <summary>Hands over what was written, as far as it is allowed.</summary>
    protected virtual void Take(string allowed) => Model!.Text = allowed;

    void Write()
    {
        if (Model is not { } model || Text == model.Text) return;
        int end = (Text?.Length ?? 0) - CaretIndex;
        Take(model.Validation.Clean(Text ?? ""));
        if (Text == model.Text) return;
        Text = model.Text;
        CaretIndex = Math.Max(0, Text.Length - end);
    }
}

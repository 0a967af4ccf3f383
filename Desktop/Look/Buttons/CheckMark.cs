/*
 * Mirrors a Check: Show copies its text, visibility and state, and a click goes to the model's
 * Tap, after which the mark is read from the model again.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;

namespace Varnok.Desktop.Look;

/// <summary>Shows whether something is so.</summary>
public class CheckMark : CheckBox
{
    public static readonly StyledProperty<Check?> ModelProperty = AvaloniaProperty.Register<CheckMark, Check?>(nameof(Model));

    static CheckMark() => Shown.By<CheckMark, Check>(ModelProperty, mark => mark.Show());

    public Check? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(CheckBox);

    protected override void OnKeyDown(KeyEventArgs e)
    {
        if (QuickButton.IsMeant(this, e)) base.OnKeyDown(e);
    }

    /// <summary>
    /// The base is left out because it would toggle IsChecked by itself, whatever the model holds.
    /// </summary>
    protected override void OnClick()
    {
        Model?.Tap();
        Show(); // the page may have refused
    }

    void Show()
    {
        if (Model is { } model) (Content, IsVisible, IsChecked) = (model.Text, model.IsShown, model.IsOn);
    }
}

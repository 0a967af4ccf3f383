using Avalonia;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Layout;
using Avalonia.Media;

namespace Varnok.Desktop.Look;

/// <summary>A value of the game and its caption: above it, or in front of it on one line.</summary>
public class ValueBlock : DockPanel
{
    public static readonly StyledProperty<ValueLabel?> ModelProperty = AvaloniaProperty.Register<ValueBlock, ValueLabel?>(nameof(Model));

    readonly InkText caption = new() { Classes = { "small" }, VerticalAlignment = VerticalAlignment.Center };
    readonly InkText value =
        new() { FontSize = 29, FontWeight = FontWeight.Bold, VerticalAlignment = VerticalAlignment.Center };

    public ValueLabel? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    /// <summary>One line: the caption on the left, the value on the right.</summary>
    public bool IsLine
    {
        get;
        set
        {
            field = value;
            SetDock(caption, value ? Dock.Left : Dock.Top);
            this.value.HorizontalAlignment = value ? HorizontalAlignment.Right : HorizontalAlignment.Left;
            this.value.FontSize = value ? 26 : 29;
        }
    }

    public ValueBlock()
    {
        Children.Add(caption);
        Children.Add(value);
        IsLine = false;
        Background = Brushes.Transparent; // a finger finds the space between them too
    }

    protected override void OnPointerReleased(PointerReleasedEventArgs e)
    {
        base.OnPointerReleased(e);
        if (Model is not { Tapped: not null } row || !new Rect(Bounds.Size).Contains(e.GetPosition(this))) return;
        e.Handled = true;
        row.Tap();
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ModelProperty) (caption.Model, value.Model) = (Model, Model?.V);
    }
}

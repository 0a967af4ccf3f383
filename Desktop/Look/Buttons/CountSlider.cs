using System.ComponentModel;
using Avalonia;
using Avalonia.Input;
using ToolkitSlider = Avalonia.Controls.Slider;

namespace Varnok.Desktop.Look;

/// <summary>Shows a slider of the game (0 to 1).</summary>
public class CountSlider : ToolkitSlider
{
    public static readonly StyledProperty<Slider?> ModelProperty = AvaloniaProperty.Register<CountSlider, Slider?>(nameof(Model));

    public Slider? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(ToolkitSlider);

    public CountSlider() => (Minimum, Maximum, LargeChange) = (0, 1, 0.1);

    /// <summary>An arrow key is one more or one less, however many there are.</summary>
    protected override void OnKeyDown(KeyEventArgs e)
    {
        int way = e.Key switch { Key.Left or Key.Down => -1, Key.Right or Key.Up => 1, _ => 0 };
        if (way == 0) base.OnKeyDown(e);
        else Model?.Step(way);
        e.Handled |= way != 0;
    }

    protected override void OnPropertyChanged(AvaloniaPropertyChangedEventArgs change)
    {
        base.OnPropertyChanged(change);
        if (change.Property == ValueProperty && Model != null && Math.Abs(Model.Value - Value) > 1e-6)
            Model.Drag((float)Value);
        if (change.Property != ModelProperty) return;
        Shown.Follow(this, change, OnModelChanged);
        if (Model != null) Value = Model.Value;
    }

    void OnModelChanged(object? sender, PropertyChangedEventArgs e) => Value = Model!.Value;
}

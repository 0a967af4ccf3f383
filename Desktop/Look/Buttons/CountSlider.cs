using System.ComponentModel;
using Avalonia;
using ToolkitSlider = Avalonia.Controls.Slider;

namespace Varnok.Desktop.Look;

/// <summary>Shows a slider of the game (0 to 1).</summary>
public class CountSlider : ToolkitSlider
{
    public static readonly StyledProperty<Slider?> ModelProperty = AvaloniaProperty.Register<CountSlider, Slider?>(nameof(Model));

    public Slider? Model { get => GetValue(ModelProperty); set => SetValue(ModelProperty, value); }

    protected override Type StyleKeyOverride => typeof(ToolkitSlider);

    public CountSlider() => (Minimum, Maximum, SmallChange, LargeChange) = (0, 1, 0.01, 0.1);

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

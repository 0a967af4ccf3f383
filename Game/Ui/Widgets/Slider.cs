using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A value the player drags between 0 and 1.</summary>
public partial class Slider : Widget
{
    [ObservableProperty]
    public partial float Value { get; set; }

    public Action? Changed { get; set; }

    /// <summary>The player drags it.</summary>
    public void Drag(float value) => Touch(() => Value = value);

    /// <summary>How far an arrow key leads, back (-1) or on (1): whoever counts knows.</summary>
    public Action<int>? Stepped { get; set; }

    /// <summary>The player presses an arrow key.</summary>
    public void Step(int way) => Touch(() => Stepped?.Invoke(way));

    partial void OnValueChanged(float value) => Changed?.Invoke();
}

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

    partial void OnValueChanged(float value) => Changed?.Invoke();
}

using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A value the player drags between 0 and 1.</summary>
public partial class Slider : Widget
{
    [ObservableProperty]
    public partial float Value { get; set; }

    public Action? Changed { get; set; }

    partial void OnValueChanged(float value) => Changed?.Invoke();
}

using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Something that is so or not; a tap changes it.</summary>
public sealed partial class Check(string text) : Widget
{
    public string Text { get; } = text;

    [ObservableProperty]
    public partial bool IsOn { get; set; }

    /// <summary>Hears what the player changed.</summary>
    public Action? Changed { get; set; }

    public void Tap() => Touch(() =>
    {
        IsOn = !IsOn;
        Changed?.Invoke();
    });
}

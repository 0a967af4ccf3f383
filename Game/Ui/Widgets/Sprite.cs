using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A picture by name. An unknown name draws nothing.</summary>
public partial class Sprite : Widget
{
    [ObservableProperty]
    public partial string Picture { get; set; } = "";

    /// <summary>RRGGBB to colour it, or empty.</summary>
    [ObservableProperty]
    public partial string Tint { get; set; } = "";
}

using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>How full something is.</summary>
public partial class Bar : Widget
{
    /// <summary>0 to 1.</summary>
    [ObservableProperty]
    public partial float Value { get; set; }

    /// <summary>The number on it.</summary>
    [ObservableProperty]
    public partial string Text { get; set; } = "";
}

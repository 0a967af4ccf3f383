using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A part of a window that the player sees. It has a name and a parent because the game's rules read them.</summary>
public abstract partial class Widget : ObservableObject
{
    public string Name { get; set; } = "";
    public Widget? Parent { get; set; }

    /// <summary>The window it lies in, if that one cares who taps it.</summary>
    public Window? Window { get => field ?? Parent?.Window; set; }

    /// <summary>Would a finger reach it now?</summary>
    public bool IsInReach => IsShown && Parent is not { IsInReach: false } && Window is not { IsInFront: false };

    [ObservableProperty]
    public partial bool IsShown { get; set; } = true;
}

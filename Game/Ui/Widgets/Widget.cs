using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A part of a window that the player sees. It has a name and a parent because the game's rules read them.</summary>
public abstract partial class Widget : ObservableObject
{
    public string Name { get; set; } = "";
    public Widget? Parent { get; set; }

    [ObservableProperty]
    public partial bool IsShown { get; set; } = true;
}

using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// A part of a window that the player sees. It has a name and a parent because the game's rules read them.
/// </summary>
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

    /// <summary>Tabs lie on it. Each opens what it is named after.</summary>
    protected void Own(IEnumerable<BtnC> tabs, Action<string> open)
    {
        foreach (var tab in tabs) (tab.Parent, tab.cb) = (this, () => open(tab.Name));
    }

    /// <summary>
    /// Every tap on every widget comes through here: it does what it is for, if a finger can reach it.
    /// </summary>
    protected void Touch(Action? deed)
    {
        if (deed != null && IsInReach) ByHand(deed);
    }

    /// <summary>Whatever the player does may change what is being saved: that is copied first.</summary>
    internal static void ByHand(Action deed)
    {
        if (Session.IsOpen) Session.Current.Saves.WaitForCopy();
        deed();
    }
}

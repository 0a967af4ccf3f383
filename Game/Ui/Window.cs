using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>Layers from back to front.</summary>
public enum Layer { Main, Top, Card, Popup, Dialog, Wait, Toast }

/// <summary>
/// A window without a picture: what it knows and does. Its view carries the same name plus "View" and only shows it.
/// </summary>
public abstract partial class Window : Actor
{
    /// <summary>What it lies above.</summary>
    public virtual Layer Layer => Layer.Top;

    /// <summary>0 is out of sight, 1 in its place; the view draws the way between as it likes.</summary>
    [ObservableProperty]
    public partial float Appearance { get; set; } = 1;

    /// <summary>On its way out: it takes no more taps.</summary>
    [ObservableProperty]
    public partial bool IsLeaving { get; protected set; }

    /// <summary>Toasts and the like let taps through.</summary>
    public virtual bool TakesTaps => true;

    /// <summary>Esc, or a tap beside the window. False when it must be answered.</summary>
    public virtual bool Back() => false;

    /// <summary>Enter: what its one main button does, if it has one.</summary>
    public virtual BtnC? MainButton => null;
}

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

    /// <summary>The layer in which it was put.</summary>
    internal Layer Depth { get; set; }

    /// <summary>0 is out of sight, 1 in its place; the view draws the way between as it likes.</summary>
    [ObservableProperty]
    public partial float Appearance { get; set; } = 1;

    /// <summary>On its way out: it takes no more taps.</summary>
    [ObservableProperty]
    public partial bool IsLeaving { get; protected set; }

    /// <summary>Toasts and the like let taps through.</summary>
    public virtual bool TakesTaps => true;

    /// <summary>It lies there only until the present deed is done.</summary>
    public virtual bool LeavesAtOnce => false;

    /// <summary>Windows of one desk lie side by side: whichever of them came last, a finger reaches them all.</summary>
    public Window? Desk { get; init; }

    /// <summary>A finger reaches it: it is there to stay and nothing that takes taps lies above it.</summary>
    public bool IsInFront =>
        !IsDestroyed && !IsLeaving && (Stage == null || Stage.Top == this || Desk != null && Stage.Top?.Desk == Desk);

    const int StepsToRead = 45;

    /// <summary>Steps in which a double tap is over.</summary>
    public const int DoubleTap = 24;

    long readAt, freshUntil;

    /// <summary>
    /// Something came up a moment ago, maybe under a finger that was still busy with what stood there before. The player's view drops
    /// taps that would decide it: nobody has read it yet.
    /// </summary>
    public bool IsUnread => !Stage.IsMotionOff && Stage.Frame < readAt;

    /// <summary>It came up a moment ago: a key that is pressed twice, or a tap beside it, wasn't meant for it.</summary>
    public bool IsFresh => !Stage.IsMotionOff && Stage.Frame < freshUntil;

    internal override bool IsBusy => base.IsBusy || !IsDestroyed && (IsUnread || IsFresh);

    /// <summary>Something new is there to be read.</summary>
    internal void LetRead(int steps = StepsToRead) => readAt = Stage.Frame + steps;

    /// <summary>It comes up under the finger, or the key, that has called it.</summary>
    internal void ComeUp() => freshUntil = Stage.Frame + DoubleTap;

    /// <summary>The place it is about: its landscape and its music.</summary>
    public virtual PlaceLook? Place => null;

    /// <summary>What it tells hasn't come to pass yet: who leaves the game now comes back to what was before.</summary>
    public virtual bool HoldsSaves => false;

    /// <summary>A short message drifts by; a page may keep it.</summary>
    public virtual void Hear(string text) { }

    /// <summary>What can still be done today is different now.</summary>
    public virtual void HearOfToday() { }

    /// <summary>It is midnight in the shared world: what was over for the day can be done again.</summary>
    public virtual void HearOfMidnight() { }

    /// <summary>Nobody has seen the game for a while. It stood still; the shared world went on.</summary>
    public virtual void HearOfPause() { }

    /// <summary>Esc. A window that must be answered does nothing.</summary>
    public virtual void Back() { }

    /// <summary>A tap beside the window.</summary>
    public virtual void TapGround() => Back();

    /// <summary>Enter: what its one main button does, if it has one.</summary>
    public virtual BtnC? MainButton => null;

    /// <summary>
    /// Tells these widgets that they lie in this window, so that they take taps only while it is in front.
    /// </summary>
    protected void Own(params ReadOnlySpan<Widget> widgets)
    {
        foreach (var widget in widgets) widget.Window = this;
    }

    /// <summary>The same for tabs. Each opens what it is named after.</summary>
    protected void Own(IEnumerable<BtnC> tabs, Action<string> open)
    {
        foreach (var tab in tabs) (tab.Window, tab.cb) = (this, () => open(tab.Name));
    }

    /// <summary>Fades out and is gone. From now on it takes no more taps; a second call does nothing.</summary>
    protected void Leave(float seconds = 0.15f)
    {
        if (IsLeaving || IsDestroyed) return;
        IsLeaving = true;
        float from = Appearance;
        Tween(seconds, part => Appearance = from * (1 - part), Destroy, nameof(Appearance));
    }
}

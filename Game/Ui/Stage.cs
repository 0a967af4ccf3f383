using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>
/// The stage keeps everything that lives in game time, and is the only place where game time passes: one
/// <see cref="Step"/> is a sixtieth of a second. The window's frame clock calls it, and so do tests and self-played lives.
/// </summary>
public sealed class Stage
{
    public const float StepSeconds = 1 / 60f;

    readonly List<Actor> actors = [];
    readonly List<Actor> newcomers = [];
    readonly List<Actor> leaving = [];
    long closedAt = -100, escapedAt = -100;
    const int HastySteps = 90, StepsOfWayOut = 30, Drumming = 15;
    (long At, bool IsDropped) entered = (-100, false);

    /// <summary>Open windows from back to front, in the order in which they are drawn.</summary>
    public ObservableCollection<Window> Windows { get; } = [];

    /// <summary>The open window of a kind, if there is one.</summary>
    public T? Find<T>() where T : Window
    {
        for (int i = Windows.Count - 1; i >= 0; i--)
            if (Windows[i] is T { IsDestroyed: false } window) return window;
        return null;
    }

    /// <summary>Steps since the start.</summary>
    public long Frame { get; private set; }

    /// <summary>Self-played lives and impatient players: every motion ends at once.</summary>
    public bool IsMotionOff { get; set; }

    /// <summary>Whoever must be ready before anything moves.</summary>
    public event Action? Early;

    /// <summary>Work that must run after all actors of a step had their turn (the main-thread queue).</summary>
    public event Action? Late;

    /// <summary>
    /// An actor's step failed. Without a listener the error reaches the caller of <see cref="Step"/>.
    /// </summary>
    public event Action<Exception>? Failed;

    /// <summary>Brings an actor to life; it starts with the next step.</summary>
    public T Add<T>(T actor) where T : Actor
    {
        actor.Stage = this;
        newcomers.Add(actor);
        if (actor is Window window)
        {
            // A page that somebody's card leads to lies over that card.
            bool isOverCard = window.Layer == Layer.Top && Windows.Any(other => other is { Depth: Layer.Card, IsActive: true, IsLeaving: false, IsDestroyed: false });
            window.Depth = isOverCard ? Layer.Card : window.Layer;
            Windows.Insert(Windows.Count(other => other.Depth <= window.Depth), window);
        }
        return actor;
    }

    /// <summary>
    /// The frontmost window that catches taps. One on its way out catches them too, and does nothing:
    /// a hasty second tap was not meant for what lies below.
    /// </summary>
    public Window? Top
    {
        get
        {
            for (int i = Windows.Count - 1; i >= 0; i--)
                if (Windows[i] is { IsDestroyed: false, IsActive: true, TakesTaps: true } window) return window;
            return null;
        }
    }

    /// <summary>Esc: the frontmost window goes back one step, if it may.</summary>
    public void PressEscape()
    {
        escapedAt = Frame;
        Widget.ByHand(() => InFront?.Back());
    }

    /// <summary>
    /// Enter: the frontmost window's main button. One press too many, meant for a message that has just closed, moves no
    /// main screen on. Whoever drums on the key reads nothing: once a press has come too early, the rest of them does nothing either.
    /// </summary>
    public void PressEnter()
    {
        var window = InFront;
        bool isTooEarly = window == null || !IsMotionOff
            && (entered.IsDropped && Frame - entered.At < Drumming || window.Layer == Layer.Main && Frame - closedAt < HastySteps);
        entered = (Frame, isTooEarly);
        if (!isTooEarly) window!.MainButton?.Click();
    }

    /// <summary>A tap on the free ground around the frontmost window.</summary>
    public void TapGround() => Widget.ByHand(() => InFront?.TapGround());

    /// <summary>
    /// A window closed a moment ago. The player's view drops a tap where the last one was: the second half of a double tap
    /// would otherwise hit what appeared below the finger. Whoever closed it by a key has tapped nothing yet.
    /// </summary>
    public bool HasJustClosed => !IsMotionOff && Frame - closedAt < 12 && closedAt - escapedAt > StepsOfWayOut;

    /// <summary>The frontmost window, once the player can have read it: neither a key nor a tap beside it decides anything before.</summary>
    Window? InFront => Top is { IsLeaving: false, IsUnread: false, IsFresh: false } window ? window : null;

    /// <summary>One sixtieth of a second: starts, steps, delays and motions, late work, removals.</summary>
    public void Step()
    {
        Early?.Invoke();
        Frame++;
        while (newcomers.Count > 0) // a start may bring others, or even let time pass
        {
            var actor = newcomers[0];
            newcomers.RemoveAt(0);
            if (actor.IsDestroyed) continue;
            actors.Add(actor);
            Try(actor, static one => one.Start());
        }
        for (int i = 0; i < actors.Count; i++) if (!actors[i].IsDestroyed) Try(actors[i], static one => one.Step());
        for (int i = 0; i < actors.Count; i++) if (!actors[i].IsDestroyed && actors[i].IsActive) Try(actors[i], static one => one.StepLate());
        if (Late != null) Try(Late, static work => work());
        RemoveLeaving();
    }

    /// <summary>The player looks at the game again after a while in which no step was made.</summary>
    public void GoOn()
    {
        foreach (var window in Windows.ToArray()) window.HearOfPause();
    }

    /// <summary>Steps until nothing waits, moves or has just arrived; for tests and self-played lives.</summary>
    public void Settle(int atMost = 600)
    {
        do Step(); while (--atMost > 0 && (newcomers.Count > 0 || actors.Exists(actor => actor.IsBusy)));
    }

    /// <summary>Ends everything at once.</summary>
    public void Clear()
    {
        foreach (var actor in actors.Concat(newcomers).ToArray()) actor.Destroy();
        newcomers.Clear();
        RemoveLeaving();
        actors.Clear();
    }

    internal void Leave(Actor actor)
    {
        leaving.Add(actor);
        if (actor is Window { TakesTaps: true }) closedAt = Frame;
    }

    void RemoveLeaving()
    {
        if (leaving.Count == 0) return;
        for (int i = 0; i < leaving.Count; i++)
        {
            if (leaving[i] is Window window) Windows.Remove(window);
            Try(leaving[i], static one => one.End());
        }
        leaving.Clear();
        actors.RemoveAll(actor => actor.IsDestroyed);
    }

    /// <summary>Whoever acts is handed over, so that sixty times a second nothing is made only to be thrown away.</summary>
    void Try<T>(T one, Action<T> act)
    {
        if (Failed == null) { act(one); return; }
        try { act(one); }
        catch (Exception problem) when (problem is not OutOfMemoryException) { Failed(problem); }
    }
}

using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// Something that lives on the stage. It starts with the step after its arrival, when its opener has set its fields,
/// and everything it began (delays, repeats, motions) ends with it.
/// </summary>
public abstract partial class Actor : ObservableObject
{
    List<Timer>? timers;

    /// <summary>The stage it was added to.</summary>
    public Stage Stage { get; internal set; } = null!;

    /// <summary>Gone, or going with this step: a reference to it counts as none.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>An inactive actor is not drawn, takes no taps and has no steps; its delays go on.</summary>
    [ObservableProperty]
    public partial bool IsActive { get; set; } = true;

    /// <summary>Does it still wait for something or move?</summary>
    internal virtual bool IsBusy => !IsDestroyed && timers is { Count: > 0 } && timers.Exists(timer => !timer.Repeats);

    /// <summary>The actor, or null when it was destroyed.</summary>
    public static T? Alive<T>(T? actor) where T : Actor => actor is { IsDestroyed: false } ? actor : null;

    /// <summary>Removes it at the end of this step; until then it can still be read.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        IsDestroyed = true;
        timers = null;
        Stage?.Leave(this);
    }

    /// <summary>Runs once after a while. Give a key to be able to cancel it.</summary>
    public void Delay(float seconds, Action action, string? key = null) =>
        (timers ??= []).Add(new Timer(seconds, 0, null, action, key));

    /// <summary>Runs first after a while and then again and again.</summary>
    public void Repeat(float first, float every, Action action, string? key = null) =>
        (timers ??= []).Add(new Timer(first, Math.Max(every, Stage.StepSeconds), null, action, key));

    /// <summary>
    /// A motion: calls <paramref name="step"/> with 0 to 1 and then <paramref name="done"/>. One motion a key.
    /// </summary>
    public void Tween(float seconds, Action<float> step, Action? done = null, string? key = null)
    {
        if (key != null) Cancel(key);
        (timers ??= []).Add(new Timer(Stage is { IsMotionOff: true } ? 0 : seconds, 0, step, done, key));
    }

    /// <summary>Ends what was begun under this key, without its callback.</summary>
    public void Cancel(string key) => timers?.RemoveAll(timer => timer.Key == key);

    /// <summary>Before its first step.</summary>
    protected virtual void OnStart() { }

    /// <summary>Sixty times a second.</summary>
    protected virtual void OnStep() { }

    /// <summary>After all others had their step.</summary>
    protected virtual void OnLate() { }

    /// <summary>It has left the stage.</summary>
    protected virtual void OnRemoved() { }

    internal void Start() => OnStart();

    internal void StepLate() => OnLate();

    internal void End() => OnRemoved();

    internal void Step()
    {
        if (IsActive) OnStep();
        if (timers == null) return;
        var due = timers; // a callback may add timers or destroy the owner
        for (int i = 0; i < due.Count && ReferenceEquals(due, timers); i++)
        {
            var timer = due[i];
            if (timer.Advance() || !ReferenceEquals(due, timers)) continue;
            int now = due.IndexOf(timer);
            if (now < 0) continue;
            due.RemoveAt(now);
            i = now - 1;
            timer.Done?.Invoke();
        }
    }

    sealed class Timer(float seconds, float every, Action<float>? motion, Action? done, string? key)
    {
        float passed;

        public string? Key => key;
        public bool Repeats => every > 0;
        public Action? Done => done;

        /// <summary>True while it goes on.</summary>
        public bool Advance()
        {
            passed += Stage.StepSeconds;
            bool isOver = passed >= seconds - 1e-5f;
            motion?.Invoke(isOver ? 1 : passed / seconds);
            if (!isOver) return true;
            if (!Repeats) return false;
            passed -= seconds;
            seconds = every;
            done?.Invoke();
            return true;
        }
    }
}

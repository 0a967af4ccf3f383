namespace Varnok.Tools;

/// <summary>A clock that only its holder moves. Whatever waits for a pulse gets one from him as well.</summary>
sealed class HandClock : TimeProvider
{
    readonly List<Pulse> pulses = [];
    DateTimeOffset now = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero); // a Monday

    public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
    public override DateTimeOffset GetUtcNow() => now;

    public void Pass(TimeSpan time) => now += time;

    public void Beat() => pulses.ForEach(pulse => pulse.Beat());

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
    {
        var pulse = new Pulse(() => callback(state));
        pulses.Add(pulse);
        return pulse;
    }

    sealed class Pulse(Action beat) : ITimer
    {
        public Action Beat { get; } = beat;
        public bool Change(TimeSpan dueTime, TimeSpan period) => true;
        public void Dispose() { }
        public ValueTask DisposeAsync() => ValueTask.CompletedTask;
    }
}

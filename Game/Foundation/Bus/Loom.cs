namespace Varnok;

/// <summary>
/// Hands work from any thread to the game's own thread, where windows and the world may be touched. Work of the first
/// kind runs late in the next step, work of the second when the day's end refreshes the heroes.
/// </summary>
public sealed class Loom
{
    readonly Lock guard = new();
    readonly List<Action> dayEnd = [];
    List<Action> waiting = [];
    List<Action> running = [];

    /// <summary>The running game's queue.</summary>
    public static Loom GI() => Session.Current.Loom;

    /// <summary>Queues work. Only the kinds 0 (next step) and 1 (day's end) exist; any other is dropped.</summary>
    public static void QueueOnMainThread(Action action, float time = 0)
    {
        if (Session.IsOpen) GI().Queue(action, time);
    }

    /// <summary>Begins to serve this stage and bus.</summary>
    public void onStart(Stage stage, NC bus)
    {
        stage.Late += RunFrame;
        bus.AddO(new NC_Event(NC_Msg.runHeroUIFlush, onRunHeroUIFlush, this));
    }

    /// <summary>Queues work for this session, from any thread.</summary>
    public void Queue(Action action, float kind = 0)
    {
        lock (guard)
        {
            if (kind == 0) waiting.Add(action);
            else if (kind == 1) dayEnd.Add(action);
        }
    }

    /// <summary>Drops what waits, and what is left of this step: nobody is there to see it.</summary>
    public void Forget()
    {
        lock (guard)
        {
            waiting.Clear();
            running.Clear();
        }
    }

    /// <summary>
    /// Runs what waited when the step came; what it queues in turn runs in the next one. An error drops the rest.
    /// </summary>
    void RunFrame()
    {
        if (waiting.Count == 0) return;
        lock (guard)
        {
            running.Clear();
            (waiting, running) = (running, waiting);
        }
        for (int i = 0; i < running.Count; i++) running[i]();
    }

    void onRunHeroUIFlush(Notification _)
    {
        Action[] batch;
        lock (guard)
        {
            batch = [.. dayEnd];
            dayEnd.Clear();
        }
        foreach (var action in batch) action();
    }
}

namespace Varnok.Server;

/// <summary>What waits for its turn. Whoever takes it sleeps while there is nothing, and costs nothing.</summary>
sealed class Inbox
{
    readonly List<Action> waiting = [];
    bool isClosed;

    /// <summary>Puts something behind everything else. Whatever comes after the end is forgotten.</summary>
    public void Add(Action work)
    {
        lock (waiting)
        {
            if (isClosed) return;
            waiting.Add(work);
            Monitor.Pulse(waiting);
        }
    }

    /// <summary>What is there already is still taken, and nothing new.</summary>
    public void Close()
    {
        lock (waiting)
        {
            isClosed = true;
            Monitor.Pulse(waiting);
        }
    }

    /// <summary>Waits until there is something, and takes all of it; null when there will be nothing.</summary>
    public List<Action>? Take()
    {
        lock (waiting)
        {
            while (waiting.Count == 0)
                if (isClosed) return null;
                else Monitor.Wait(waiting);
            List<Action> all = [.. waiting];
            waiting.Clear();
            return all;
        }
    }
}

using System.Diagnostics.CodeAnalysis;

namespace Varnok.Server;

/// <summary>What waits for its turn. Whoever takes it sleeps while there is nothing, and costs nothing.</summary>
sealed class Inbox
{
    readonly Queue<Action> waiting = [];
    bool isClosed;

    /// <summary>Puts something behind everything else. Whatever comes after the end is forgotten.</summary>
    public void Add(Action work)
    {
        lock (waiting)
        {
            if (isClosed) return;
            waiting.Enqueue(work);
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

    /// <summary>Waits for the next thing; false when there will be none.</summary>
    public bool Take([NotNullWhen(true)] out Action? work)
    {
        lock (waiting)
        {
            while (!waiting.TryDequeue(out work))
                if (isClosed) return false;
                else Monitor.Wait(waiting);
            return true;
        }
    }
}

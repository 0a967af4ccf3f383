namespace Varnok;

/// <summary>
/// Writes files beside the game, one after another. Of several texts that wait for the same file only the last is written.
/// </summary>
public sealed class FileWriter
{
    readonly Lock guard = new();
    readonly Dictionary<string, string> waiting = [];
    /// <summary>What the disk has refused, until a newer text comes for the same file.</summary>
    readonly Dictionary<string, string> refused = [];
    Task work = Task.CompletedTask;

    /// <summary>A file could not be written; it comes on the writing thread.</summary>
    public event Action<string, Exception>? Failed;

    /// <summary>Queues a file.</summary>
    public void Write(string path, string text)
    {
        lock (guard)
        {
            waiting[path] = text;
            refused.Remove(path);
            if (work.IsCompleted) work = Task.Run(WriteAll);
        }
    }

    /// <summary>Waits until everything queued so far is on the disk.</summary>
    public void Finish()
    {
        Task last;
        lock (guard) last = work;
        last.Wait();
    }

    /// <summary>Queues once more what the disk has refused: there may be room now.</summary>
    public void TryAgain()
    {
        lock (guard) // a newer text for the same file would be lost between looking and writing
            foreach (var (path, text) in refused.ToArray()) Write(path, text);
    }

    /// <summary>What the disk has refused for this file isn't wanted any more.</summary>
    public void Forget(string path) { lock (guard) refused.Remove(path); }

    void WriteAll()
    {
        while (true)
        {
            string path, text;
            lock (guard)
            {
                if (waiting.Count == 0)
                {
                    work = Task.CompletedTask; // under the lock: whoever queues now starts a new round
                    return;
                }
                (path, text) = waiting.First();
                waiting.Remove(path);
            }
            try { SaveFiles.Write(path, text); }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
            {
                lock (guard) if (!waiting.ContainsKey(path)) refused[path] = text;
                Failed?.Invoke(path, problem);
            }
        }
    }
}

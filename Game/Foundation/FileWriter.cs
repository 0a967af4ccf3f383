namespace Varnok;

/// <summary>
/// Writes files beside the game, one after another. Of several texts that wait for the same file only the last is written.
/// </summary>
public sealed class FileWriter
{
    readonly Lock guard = new();
    readonly Dictionary<string, Action<TextWriter>> waiting = [];
    Task work = Task.CompletedTask;

    /// <summary>A file could not be written; it comes on the writing thread.</summary>
    public event Action<string, Exception>? Failed;

    public void Write(string path, string text) => Write(path, writer => writer.Write(text));

    /// <summary>Queues a file; its content is made on the writing thread.</summary>
    public void Write(string path, Action<TextWriter> content)
    {
        lock (guard)
        {
            waiting[path] = content;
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

    void WriteAll()
    {
        while (true)
        {
            string path;
            Action<TextWriter> content;
            lock (guard)
            {
                if (waiting.Count == 0)
                {
                    work = Task.CompletedTask; // under the lock: whoever queues now starts a new round
                    return;
                }
                (path, content) = waiting.First();
                waiting.Remove(path);
            }
            try { SaveFiles.Write(path, content); }
            catch (Exception problem) when (problem is IOException or UnauthorizedAccessException) { Failed?.Invoke(path, problem); }
        }
    }
}

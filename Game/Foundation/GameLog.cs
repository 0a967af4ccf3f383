namespace Varnok;

/// <summary>
/// What the game notes for those who look after it. It keeps the last lines; the program may show them too.
/// </summary>
public sealed class GameLog
{
    const int Kept = 500;
    static readonly GameLog withoutGame = new();

    readonly Queue<string> lines = new();

    /// <summary>The running game's log; without a game the lines go nowhere else.</summary>
    public static GameLog Current => Session.IsOpen ? Session.Current.Log : withoutGame;

    /// <summary>Every new line; the flag tells an error. It comes on the thread that wrote it.</summary>
    public event Action<string, bool>? Written;

    /// <summary>The last lines, oldest first.</summary>
    public string[] Lines { get { lock (lines) return [.. lines]; } }

    public void Write(string? line) => Add(line ?? "", isError: false);

    public void Error(string? line) => Add(line ?? "", isError: true);

    void Add(string line, bool isError)
    {
        lock (lines)
        {
            if (lines.Count == Kept) lines.Dequeue();
            lines.Enqueue(line);
        }
        Written?.Invoke(line, isError);
    }
}

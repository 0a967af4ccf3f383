using System.Collections.ObjectModel;
using System.Collections.Specialized;

namespace Varnok;

/// <summary>The log of a main screen, oldest line first. The save keeps every line, the screen only the latest.</summary>
/// <param name="screen">Where it is shown.</param>
/// <param name="follow">A link in a line was tapped.</param>
public sealed class MessageLog(Window screen, Action<string, Widget> follow) : ObservableCollection<LogLine>
{
    const int MostLines = 500, LinesAfterLoading = 50, MostKept = 1500;

    /// <summary>Adds a line here and to the game that is played.</summary>
    public void Tell(string line, LineKind kind = LineKind.Event)
    {
        var told = Bind(new(line, kind));
        if (Count == MostLines) RemoveAt(0);
        Add(told);
        ManageSave.GI().Playing?.m_oListAddText.Add(told.Kept);
    }

    /// <summary>Begins a new page under a mark. The save keeps the old ones, but for the very oldest lines.</summary>
    public void Turn(string mark)
    {
        if (ManageSave.GI().Playing?.m_oListAddText is { Count: > MostKept } kept) kept.RemoveRange(0, kept.Count - MostKept);
        Open([]);
        Tell(mark, LineKind.Year);
    }

    /// <summary>Goes on with the last page of a save.</summary>
    public void GoOn(List<string> kept) => Open(kept[Math.Max(0, kept.FindLastIndex(line => LogLine.Read(line).Kind == LineKind.Year))..], MostLines);

    /// <summary>Shows how the log of a save ended.</summary>
    public void Open(IReadOnlyCollection<string> kept, int most = LinesAfterLoading)
    {
        Items.Clear();
        foreach (var line in kept.TakeLast(most)) Items.Add(Bind(LogLine.Read(line)));
        OnCollectionChanged(new(NotifyCollectionChangedAction.Reset));
    }

    LogLine Bind(LogLine line)
    {
        line.Window = screen;
        line.LinkTapped = link => follow(link, line);
        return line;
    }
}

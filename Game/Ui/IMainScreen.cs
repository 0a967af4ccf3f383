namespace Varnok;

/// <summary>What a line of the log is about: a view may draw each kind in its own way.</summary>
public enum LineKind { Event, Year, Gain, Refusal }

/// <summary>The main screen in charge. Rules tell and show through it what happened, whichever world is played.</summary>
public interface IMainScreen
{
    /// <summary>Adds a line to the log, and to the save with it.</summary>
    void Tell(string line, LineKind kind = LineKind.Event);

    /// <summary>Shows the protagonist's numbers as they are now.</summary>
    void Refresh();

    /// <summary>May the game be kept? Not after its end.</summary>
    bool MaySave { get; }
}

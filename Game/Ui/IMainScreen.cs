namespace Varnok;

/// <summary>What a line of the log is about: a view may draw each kind in its own way.</summary>
public enum LineKind
{
    Event, Year, Gain, Refusal,
    /// <summary>A hint, a call or a sum: it matters now, and nobody tells of it later.</summary>
    Notice,
}

/// <summary>
/// The main screen in charge. Rules tell and show through it what happened, whichever world is played.
/// </summary>
public interface IMainScreen
{
    /// <summary>Adds a line to the log, and to the save with it.</summary>
    void Tell(string line, LineKind kind = LineKind.Event);

    /// <summary>Shows the protagonist's numbers as they are now.</summary>
    void Refresh();

    /// <summary>Something is remembered or forgotten: somebody may come to the map, or leave it.</summary>
    void PlacePeople() { }

    /// <summary>The cell of the map on which the player stands; none where there is no map.</summary>
    (int x, int y)? Place => null;

    /// <summary>Who and what stands where the player is, by name.</summary>
    IEnumerable<string> Company => [];

    /// <summary>Why nothing can be planted here, and where else on this map; null on soil, or where nobody knows.</summary>
    string? WhyNoSoil => null;

    /// <summary>May the game be kept? Not after its end.</summary>
    bool MaySave { get; }

    /// <summary>Name of the place where the player is; empty in a world without places.</summary>
    string getPlaceName() => "";

    /// <summary>The player has sold goods; the dearest of them is named.</summary>
    void RememberSale(string dearest, long stones) { }

    /// <summary>The game gives way to a new one: last chance to keep something of it.</summary>
    void GiveWay() { }

    /// <summary>What is played here has come to its end, and can be read.</summary>
    bool IsPast => false;

    /// <summary>Opens what is left to read of earlier games; null where there is nothing.</summary>
    Action? EarlierGames => null;

    /// <summary>
    /// Somebody of this world whom a card is about, by the card's name or by what it was opened with.
    /// </summary>
    PersonSketch? Sketch(string name, object? about) => null;
}

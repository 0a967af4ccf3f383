namespace Varnok;

/// <summary>
/// Somebody on the map, or something, that answers a tap in its own way; its tag (cp_tag) is the word.
/// </summary>
/// <param name="entry">The entry of the map's schedule.</param>
/// <param name="show">Opens the card of a kind, about something.</param>
public sealed class ServiceCall(ExplorePosC_One_D entry, Func<CW_TypeEnum, object?, CharacterWin?> show)
{
    public ExplorePosC_One_D Entry { get; } = entry;

    /// <summary>Null when the answer came late, and the player is with somebody else by now.</summary>
    public CharacterWin? Show(CW_TypeEnum kind, object? about = null) => show(kind, about);
}

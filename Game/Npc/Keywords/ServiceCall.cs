namespace Varnok;

/// <summary>
/// Somebody on the map, or something, that answers a tap in its own way; its tag (cp_tag) is the word.
/// </summary>
/// <param name="entry">The entry of the map's schedule.</param>
/// <param name="show">Opens the card of a kind, about something.</param>
public sealed class ServiceCall(ExplorePosC_One_D entry, Action<CW_TypeEnum, object?> show)
{
    public ExplorePosC_One_D Entry { get; } = entry;

    public void Show(CW_TypeEnum kind, object? about = null) => show(kind, about);
}

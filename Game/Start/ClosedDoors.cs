namespace Varnok;

/// <summary>
/// Words of parts of the world that can't be entered yet. An answer that leads there isn't offered, and a condition about it
/// never holds. A word that a room lists is open, whatever stands here.
/// </summary>
static class ClosedDoors
{
    public static Keywords All { get; } = new()
    {
        Closed = new()
        {
            { "free_竞拍", "the auction house", "Online" }, { "free_pm_出售", "the auction house", "Online" }, { "free_关于我", "the auction house", "Online" },
        },
    };
}

namespace Varnok;

/// <summary>The worlds behind the game's one door. Each run of the game plays one of them.</summary>
public enum World
{
    /// <summary>百年: one year a turn.</summary>
    Life,
    /// <summary>剧情: days and months on a map, two hundred years earlier.</summary>
    Story,
    /// <summary>自由: the shared world on a server.</summary>
    Above,
    /// <summary>Where maps and tales are made.</summary>
    Editor,
}

namespace Varnok;

/// <summary>Parts of the map that a shared world shows (chapter 100), by their numbers.</summary>
public static class MapPart
{
    /// <summary>The camp in the other realm (异界), where an ancestor's children live.</summary>
    public const int OtherRealm = 1;

    /// <summary>The cities of that realm. The story shows its own under the same number.</summary>
    public const int Cities = 2;

    /// <summary>An ancestor's home above.</summary>
    public const int Home = 4;

    /// <summary>河湾渡, a journey on which one may find a wife. The ferry doesn't take everybody there.</summary>
    public const int RiverFerry = 31;

    /// <summary>The halls of one's own sect.</summary>
    public const int OwnSect = 1000;

    /// <summary>虚空之巅, above the other realm.</summary>
    public const int Summit = 1001;

    /// <summary>The sea of clouds of the first tribulation (渡劫); each realm has its own, one after another.</summary>
    public const int FirstTribulation = 4000;
}

namespace Varnok;

/// <summary>What the editor remembers from one time to the next, besides the map itself.</summary>
public sealed class EM_C_Setting
{
    /// <summary>The map on which one tries things out.</summary>
    public const int Scratch = -1;

    /// <summary>The events that are switched on.</summary>
    public List<string> m_oCondiList = [];

    /// <summary>Where the maker stood last; nowhere before his first time.</summary>
    public LastPos? m_oLastPos;

    /// <summary>Somebody else has drawn the map, and he hasn't taken up a brush yet.</summary>
    public bool m_bIsGuest;

    /// <summary>The map's number, which its files bear.</summary>
    public int m_oLastID = Scratch;

    public sealed class LastPos { public int x, y; }
}

namespace Varnok;

// What the shared world's server told about its map.
public sealed partial class Manage
{
    /// <summary>The table of its cities; empty without a server.</summary>
    public string m_sCityFreeS { get; set; } = "";

    /// <summary>What lies there besides villages.</summary>
    public FreeSpecialRes? m_oFreeResD { get; set; }

    /// <summary>The camp (阵营 ZhenYing) of each save, by its id.</summary>
    public Dictionary<string, int> dic_ZY { get; } = [];
}

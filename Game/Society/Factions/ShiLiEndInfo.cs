namespace Varnok;

/// <summary>A truce in the shared world: until it ends, nobody attacks the city.</summary>
public sealed class ShiLiEndInfo
{
    /// <summary>The faction that it protects, and its name.</summary>
    public int sl_id;
    public string n = "";
    /// <summary>The server's time from which it counts.</summary>
    public int m_uLastT;
    public bool isEnd;
}

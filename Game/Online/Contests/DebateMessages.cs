namespace Varnok;

/// <summary>
/// Debates (论道 LunDao) are fought by copies of the player and his companions; their points and arts are set apart.
/// </summary>
public static class DebateMessages
{
    public static readonly Request<WS_LD_PD_OneC, WS_LD_PD_OneRC> Copy = new(WS_Enum.WS_LD_PD_One);

    public static readonly Request<WS_LD_PD_ListRC> LineUp = new(WS_Enum.WS_LD_PD_List);
}

public sealed class WS_LD_PD_OneC
{
    /// <summary>Place in the line-up, from 1.</summary>
    public int idx;
}

public sealed class WS_LD_PD_OneRC : WS_NormalRC
{
    public M_PData? m_oPD;
}

public sealed class WS_LD_PD_ListRC : WS_NormalRC
{
    public List<WS_LD_PD_ListRC_One> list = [];
}

public sealed class WS_LD_PD_ListRC_One
{
    public string n = "";
    /// <summary>All attribute points are spent.</summary>
    public bool is_full_jd;
}

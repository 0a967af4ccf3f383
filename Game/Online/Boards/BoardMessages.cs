namespace Varnok;

/// <summary>The boards (排行 PaiHang) of those who live above, ten places to a page.</summary>
public static class BoardMessages
{
    public static readonly Request<WS_FreeRK_FT_ListC, WS_FreeRK_FT_ListRC> Power = new(WS_Enum.WS_FreeRK_FT_List);
    public static readonly Request<WS_FreeRK_FT_ListC, WS_Free_GetLS_RankRC> Stones = new(WS_Enum.WS_Free_GetLS_Rank);
    public static readonly Request<WS_FreeRK_FT_ListC, WS_Free_GetZM_RankRC> Sects = new(WS_Enum.WS_Free_GetZM_Rank);

    /// <summary>What everybody has made this week.</summary>
    public static readonly Request<WS_DR_GetListC, WS_DR_GetListRC> Work = new(WS_Enum.WS_DR_GetList);
}

public class WS_FreeRK_FT_ListC
{
    public int page;
    /// <summary>The player's own place, too.</summary>
    public bool needMy;
}

public sealed class WS_FreeRK_FT_ListRC : WS_NormalRC
{
    public List<WS_FreeRK_FT_OneC> list = [];
    /// <summary>The player's own place; 0 when it wasn't asked for.</summary>
    public int rank;
    public int page;
}

public sealed class WS_FreeRK_FT_OneC
{
    /// <summary>Experience of body and cultivation, power.</summary>
    public int b, x, ft;
    /// <summary>The tribulations behind him.</summary>
    public int jj;
    public int rank, id;
    public string n = "";
}

public sealed class WS_Free_GetLS_RankRC : WS_NormalRC
{
    public List<LS_RankMsg> listMsg = [];
    /// <summary>The player's own place and stones.</summary>
    public int rank, sumLS;
    public int page;
}

public sealed class LS_RankMsg
{
    public int id, sumLS, rank, ft;
    public string nick = "";
}

public sealed class WS_Free_GetZM_RankRC : WS_NormalRC
{
    public List<WS_Free_GetZM_RankOne> list_rc = [];
    public int page;
}

public sealed class WS_Free_GetZM_RankOne
{
    public string name = "";
    /// <summary>Number of the sect, power of all its members, how many skills it knows.</summary>
    public int id, ft, skill_num;
    /// <summary>How many people belong to it.</summary>
    public int num;
}

public sealed class WS_DR_GetListC : WS_FreeRK_FT_ListC
{
    /// <summary>炼丹, 炼器, 种植 or 挖矿.</summary>
    public string type = "";
}

public sealed class WS_DR_GetListRC : WS_NormalRC
{
    public List<WS_DR_GetListRC_One> list = [];
    /// <summary>The player's own points and place.</summary>
    public int score, rank;
    public int page;
    public bool needMy;
}

public sealed class WS_DR_GetListRC_One
{
    public string n = "";
    public int score, id;
}

namespace Varnok;

/// <summary>What the factions of a shared world ask their server. The story's own cities need none.</summary>
public static class FactionMessages
{
    /// <summary>How long a guest in the hall will stay.</summary>
    public static readonly Request<WS_FreeGetDW_JieJiaoT_C, WS_FreeGetDW_JieJiaoT_RC> Stay = new(WS_Enum.WS_FreeGetDW_JieJiaoT);

    /// <summary>Sends a member to a city.</summary>
    public static readonly Request<WS_FreeB_PaiQianC, WS_FreeB_PaiQianRC> Send = new(WS_Enum.WS_FreeB_PaiQian);

    /// <summary>What the cities have earned since it was asked last.</summary>
    public static readonly Request<WS_FreeSL_GetCityAddC, WS_FreeSL_GetCityAddRC> Income = new(WS_Enum.WS_FreeSL_GetCityAdd);

    /// <summary>What each city yields of a resource, and digging it out.</summary>
    public static readonly Request<WS_FreeSL_GetCityLS_C, WS_FreeSL_GetCityLS_RC> Yields = new(WS_Enum.WS_FreeSL_GetCityLS);
    public static readonly Request<WS_FreeSL_GetWaJueLS_C, WS_FreeSL_GetWaJueLS_RC> Dig = new(WS_Enum.WS_FreeSL_GetWaJueLS);
}

public sealed class WS_FreeGetDW_JieJiaoT_C { public string name = ""; }

public sealed class WS_FreeGetDW_JieJiaoT_RC : WS_NormalRC
{
    /// <summary>Server time until he leaves.</summary>
    public int t;
}

/// <summary>Whom to send, and the place of the city.</summary>
public sealed class WS_FreeB_PaiQianC { public string n = "", to = ""; }

public sealed class WS_FreeB_PaiQianRC : WS_NormalRC { public string n = "", to = ""; }

public sealed class WS_FreeSL_GetCityAddC
{
    /// <summary>Asked for the panel that shows the income.</summary>
    public bool IsC;
}

public sealed class WS_FreeSL_GetCityAddRC
{
    public int addNum;
    /// <summary>The server's time.</summary>
    public int nowT;
    /// <summary>Spirit stones, and those of the elements.</summary>
    public double addLS;
    public OrderedDictionary<string, double>? addWH_LS;
    public bool IsC;
}

/// <summary>灵石 or 铜钱.</summary>
public sealed class WS_FreeSL_GetCityLS_C { public string type = ""; }

public sealed class WS_FreeSL_GetCityLS_RC { public List<WS_FreeSL_GetCityLS_RC_One> list = []; }

public sealed class WS_FreeSL_GetCityLS_RC_One
{
    public string n = "", pos = "";
    /// <summary>What is left to dig.</summary>
    public double lave;
}

public sealed class WS_FreeSL_GetWaJueLS_C : WS_NormalRC { public string type = ""; }

public sealed class WS_FreeSL_GetWaJueLS_RC : WS_NormalRC;

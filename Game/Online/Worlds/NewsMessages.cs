namespace Varnok;

/// <summary>What a shared world tells of people and gifts.</summary>
public static class NewsMessages
{
    /// <summary>A present of whoever looks after the server.</summary>
    public static readonly Push<WS_GM_Add_GiftC> Gift = new(WS_Enum.WS_GM_Add_Gift, Manage.WS_GM_Add_GiftFun);

    /// <summary>Family and companions as they are now.</summary>
    public static readonly Push<WS_FreePD_SD_FlushRC> People =
        new(WS_Enum.WS_FreePD_SD_Flush, ManageWS.WS_FreePD_SD_Flush);

    /// <summary>Somebody of the family is gone.</summary>
    public static readonly Push<WS_FreePD_Son_RemoveRC> Gone =
        new(WS_Enum.WS_FreePD_Son_Remove, ManageWS4JZ.WS_FreePD_Son_Remove);

    /// <summary>Somebody follows the player.</summary>
    public static readonly Push<WS_FreeFlushAddToSL_RC> Follower =
        new(WS_Enum.WS_FreeFlushAddToSL, ManageWS.WS_FreeFlushAddToSL);
}

public sealed class WS_GM_Add_GiftC
{
    public string name = "";
    public double num;
}

public sealed class WS_FreePD_SD_FlushRC
{
    public List<PD_SD>? l_sd;
    /// <summary>Nobody has moved on the map.</summary>
    public bool isUnFlushMap;
}

public sealed class WS_FreePD_Son_RemoveRC
{
    public string n = "";
}

public sealed class WS_FreeFlushAddToSL_RC
{
    public string n = "";
}

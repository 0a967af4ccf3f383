namespace Varnok;

/// <summary>What a shared world tells of people and gifts.</summary>
public static class NewsMessages
{
    /// <summary>A present of whoever looks after the server.</summary>
    public static readonly Push<WS_GM_Add_GiftC> Gift = new(WS_Enum.WS_GM_Add_Gift, Manage.WS_GM_Add_GiftFun);

    /// <summary>Somebody follows the player.</summary>
    public static readonly Push<WS_FreeFlushAddToSL_RC> Follower = new(WS_Enum.WS_FreeFlushAddToSL, ManageWS.WS_FreeFlushAddToSL);
}

public sealed class WS_GM_Add_GiftC
{
    public string name = "";
    public double num;
}

public sealed class WS_FreeFlushAddToSL_RC
{
    public string n = "";
}

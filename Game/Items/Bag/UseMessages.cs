namespace Varnok;

/// <summary>What is done with goods in the world above.</summary>
public static class UseMessages
{
    public static readonly Request<WS_FreeUseGoodsC, WS_FreeUseGoodsRC> Use = new(WS_Enum.WS_FreeUseGoods);

    /// <summary>Joins stones of an element to a greater one, or takes things apart.</summary>
    public static readonly Request<WS_FreeHeChengC, WS_NormalRC> Join = new(WS_Enum.WS_FreeHeCheng);

    /// <summary>Hands in everything of a kind for spirit stones.</summary>
    public static readonly Request<WS_FreeHuiShouC, WS_NormalRC> Recycle = new(WS_Enum.WS_FreeHuiShou);
}

public sealed class WS_FreeUseGoodsC : GameQuestion
{
    /// <summary>Bag key.</summary>
    public string n = "";
    /// <summary>For whom, or which choice.</summary>
    public string tag = "";
    public int num = 1;
    public SWBPOneClickType _type;
}

public sealed class WS_FreeUseGoodsRC : WS_NormalRC
{
    public string n = "", tag = "";
    public int num;
    public SWBPOneClickType _type;
    /// <summary>Nothing is left to do: what came of it is news of the bag.</summary>
    public bool isTold;
}

public sealed class WS_FreeHeChengC : GameQuestion
{
    public string n = "";
    public int num;
    /// <summary>Joins; otherwise takes apart.</summary>
    public bool isHC;
}

public sealed class WS_FreeHuiShouC : GameQuestion
{
    /// <summary>灵草 or 陨铁.</summary>
    public string n = "";
}

namespace Varnok;

/// <summary>The storage room (储藏室 ChuCangShi): what lies there isn't carried.</summary>
public static class StoreMessages
{
    public static readonly Request<WS_MI_GetChangKuRC> List = new(WS_Enum.WS_MI_GetChangKu);

    /// <summary>Puts goods in, or takes everything of a kind out.</summary>
    public static readonly Request<WS_MI_AddSubChangKuC, WS_NormalRC> Move = new(WS_Enum.WS_MI_AddSubChangKu);
}

public sealed class WS_MI_GetChangKuRC : WS_NormalRC
{
    /// <summary>By bag key.</summary>
    public OrderedDictionary<string, GoodsInfoData> dic = [];
    public int max_num;
}

public sealed class WS_MI_AddSubChangKuC
{
    /// <summary>Bag key.</summary>
    public string n = "";
    /// <summary>0 is all of it.</summary>
    public double num;
    public bool add;
}

namespace Varnok;

public static partial class ManageWS4Normal
{
    /// <summary>Goods came into the player's bag or left it.</summary>
    public static void WS_FreeFlushGoods4Game(WS_FreeFlushGoods4GameRC news) => GoodsNews.Receive(news);
}

namespace Varnok;

/// <summary>The words about sellers, smiths and gardens.</summary>
static class ItemKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "铁匠交易", "the person's market opens: goods for copper", call => UIManage.GI().ShowMarket(call.Name, MarketTypeE.Normal) },
            { "free_除虫", "the plant is freed of vermin", call => call.Card.Tend(ZZ_E.除虫) },
            { "free_浇水", "the plant is watered", call => call.Card.Tend(ZZ_E.浇水) },
            { "free_施肥", "the plant is manured", call => call.Card.Tend(ZZ_E.施肥) },
            { "free_收获", "what is ripe is brought in", call => call.Card.Tend(ZZ_E.收获) },
        },
        Results = new()
        {
            { "强化武器", "the worn weapon becomes better, for copper", _ => QiangHuaManage.QiangHua("武器") },
            { "强化铠甲", "the worn armour becomes better, for copper", _ => QiangHuaManage.QiangHua("铠甲") },
            { "强化头盔", "the worn helmet becomes better, for copper", _ => QiangHuaManage.QiangHua("头盔") },
            { "强化鞋子", "the worn shoes become better, for copper", _ => QiangHuaManage.QiangHua("鞋子") },
        },
    };
}

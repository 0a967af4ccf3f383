namespace Varnok;

/// <summary>The words about sellers and smiths.</summary>
static class ItemKeywords
{
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "铁匠交易", "the person's market opens: goods for copper", call => UIManage.GI().ShowMarket(call.Name, MarketTypeE.Normal) },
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

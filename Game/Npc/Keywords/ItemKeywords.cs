/*
 * Ties words on cards to trade, crafting, gardening and the strengthening of worn gear. Most
 * entries only pass a call on to UIManage, the card or QiangHuaManage. Counters of the shared
 * world open through Visit, which looks up the market by the seller's exact name in
 * MarketPrices.Counters and throws if no counter has it, so a seller renamed there must be renamed
 * here too.
 */
namespace Varnok;

/// <summary>The words about sellers, smiths and gardens.</summary>
static class ItemKeywords
{
    /// <summary>
    /// Entries wrapped in call.Then open their window first and close the card afterwards; the
    /// others leave the card alone. 买材料 depends on where the player is: at MapPart.Home it leads to
    /// 炼丹童子, elsewhere to the 青龙 counter. A key under InVain must equal the word it guards, because
    /// AnswerCall.IsInVain looks the reason up by that word. The slot name given to WhyNoFire must
    /// likewise be the one given to QiangHua, or the check would look at other gear than the word
    /// improves.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "铁匠交易", "the person's market opens: goods for copper", call => UIManage.GI().ShowMarket(call.Name, MarketTypeE.Normal) },
            { "买丹药", "pills for copper", _ => Visit("青龙-丹药 Lv.1") },
            { "买装备", "gear for copper", _ => Visit("青龙-装备 Lv.1") },
            { "买功法", "books of arts for copper", _ => Visit("青龙-功法 Lv.1") },
            { "买材料", "materials for spirit stones", _ => Visit(Manage.GI().m_uChapterPart == MapPart.Home ? "炼丹童子" : "青龙-材料 Lv.1") },
            { "fs_买功法", "books of arts for spirit stones", call => call.Then(() => Visit("三界商人")) },
            { "fs_买图纸", "drawings for spirit stones", call => call.Then(() => Visit("三界商人2")) },
            { "fs_买丹药", "pills for spirit stones", call => call.Then(() => Visit("三界商人3")) },
            { "fs_仙玉商城2", "goods for jade", call => call.Then(() => Visit("神秘商人2")) },
            { "fs_仙玉商城", "goods for jade, at the day's rate", call => call.Then(UIManage.GI().ShowJadeMarket) },
            { "fs_灵玉商城", "rare goods, others each day", call => call.Then(() => UIManage.GI().ShowRandomMarket("三界商人-限量", "灵玉")) },
            { "fs_买碎片", "pieces of arts, others each day", call => call.Then(() => UIManage.GI().ShowRandomMarket("三界商人-碎片", "")) },
            { "赠送功法", "the player gives the person an art", call => UIManage.GI().ShowMarket(call.Name, MarketTypeE.GiveGongFa) },
            { "ft_赠送装备", "the player gives the person gear", call => UIManage.GI().ShowMarket(call.Name, MarketTypeE.GiveZhuangBei) },
            { "free_炼丹", "the place for brewing pills opens", _ => UIManage.GI().ShowLianDan() },
            { "free_炼器", "the forge opens", _ => UIManage.GI().ShowLianQi(LianQiUI.Forging) },
            { "free_烹饪", "the kitchen opens", _ => UIManage.GI().ShowLianQi(LianQiUI.Cooking) },
            { "free_强化", "the place for strengthening gear opens", _ => UIManage.GI().ShowQiangHua() },
            { "free_除虫", "the plant is freed of vermin", call => call.Card.Tend(ZZ_E.除虫) },
            { "free_浇水", "the plant is watered", call => call.Card.Tend(ZZ_E.浇水) },
            { "free_施肥", "the plant is manured", call => call.Card.Tend(ZZ_E.施肥) },
            { "free_收获", "what is ripe is brought in", call => call.Card.Tend(ZZ_E.收获) },
        },
        Services = new() { { "土壤", "a plot of soil: what grows on it?", CharacterWin.ShowSoil } },
        Results = new()
        {
            { "强化武器", "the worn weapon becomes better, for copper", _ => QiangHuaManage.QiangHua("武器") },
            { "强化铠甲", "the worn armour becomes better, for copper", _ => QiangHuaManage.QiangHua("铠甲") },
            { "强化头盔", "the worn helmet becomes better, for copper", _ => QiangHuaManage.QiangHua("头盔") },
            { "强化鞋子", "the worn shoes become better, for copper", _ => QiangHuaManage.QiangHua("鞋子") },
        },
        InVain = new()
        {
            ["free_强化"] = _ => LQ_QiangHuaMa.HasGear ? null : "没有炼出来的",
            ["强化武器"] = _ => WhyNoFire("武器"),
            ["强化铠甲"] = _ => WhyNoFire("铠甲"),
            ["强化头盔"] = _ => WhyNoFire("头盔"),
            ["强化鞋子"] = _ => WhyNoFire("鞋子"),
        },
    };

    /// <summary>
    /// Null means that the word may go ahead; otherwise the text is the reason, without its full
    /// stop, which IsInVain adds before showing it. Only an empty slot counts as a reason here;
    /// whether the player has enough copper isn't looked at.
    /// </summary>
    static string? WhyNoFire(string slot) => ManagePerson.GI().m_oPlayerPD.getPDEDByType(slot) == null ? "没穿戴" : null;

    /// <summary>A counter of the shared world opens.</summary>
    static void Visit(string seller) =>
        UIManage.GI().ShowMarket(seller, MarketPrices.Counters.First(counter => counter.Seller == seller).Market);
}

/*
 * Settles one wish against the player's bag and purse. Settle picks Buy, Sell or Give by market
 * and action, and the text they return becomes the outcome's tag, for success and refusal alike.
 * Buy and Sell finish their checks before they move money or goods, and set isSuc only afterwards,
 * so a new check belongs above the first Pay or subGoods4Bags. Pay and Purse hide that copper is a
 * sum on the person while spirit stones are goods in the bag.
 */
namespace Varnok;

/// <summary>
/// Deals with a seller. Price, purse and bag are looked at when the deal is made, whatever a window showed before:
/// nothing is paid without goods, and nothing handed out without pay.
/// </summary>
public static class Trade
{
    const int MostAtOnce = 99;
    const string Stones = "灵石";

    public static WS_FreeBuyGoods4GameRC Settle(M_PData player, WS_FreeBuyGoods4GameC wish)
    {
        var outcome = new WS_FreeBuyGoods4GameRC { e = wish.e, m_oType = wish.m_oType, name = wish.name, tagN = wish.tagN };
        outcome.tag = (wish.m_oType, wish.e) switch
        {
            (MarketTypeE.Normal or MarketTypeE.LingShi, SWBPOneClickType.购买) => Buy(player, wish, outcome),
            (MarketTypeE.Normal or MarketTypeE.LingShi, SWBPOneClickType.出售) => Sell(player, wish, 1, outcome),
            (MarketTypeE.Normal or MarketTypeE.LingShi, SWBPOneClickType.出售所有) => Sell(player, wish, int.MaxValue, outcome),
            (_, SWBPOneClickType.赠送) when KV.isAbove => Give(player, wish, outcome),
            _ => Refusal.NotHere,
        };
        return outcome;
    }

    static string Buy(M_PData player, WS_FreeBuyGoods4GameC wish, WS_FreeBuyGoods4GameRC outcome)
    {
        // The offer comes from the seller's own catalogue, so neither the price nor the goods
        // depend on what the wish claims.
        if (ManageExplains.GI().getExplainBySellerName(wish.tagN)?.Find(goods => goods.name == wish.name) is not { } offer) return "购买失败。";
        if (!offer.isDieJia && IsHad(player, offer)) return "你已经拥有该物品。";
        // A wish for 0 buys 1 and one for 500 buys 99; what doesn't stack is sold singly.
        var count = offer.isDieJia ? Math.Clamp(wish.num, 1, MostAtOnce) : 1;
        var cost = count * MarketPrices.Asked(offer, wish.m_oType);
        // An offer without a price in this currency would otherwise be free.
        if (cost <= 0) return "购买失败。";
        if (Purse(player, wish.m_oType) < cost) return wish.m_oType == MarketTypeE.Normal ? "金钱不足~" : "灵石不足";

        Pay(player, wish.m_oType, -cost);
        player.addGoods4Bag(offer.name, count);
        // Half the copper goes to the seller if he exists as a person: of 300 he gets 150.
        if (wish.m_oType == MarketTypeE.Normal && ManagePerson.GI().getPDByName(wish.tagN) is { } seller)
            Pay(seller, wish.m_oType, cost / 2);
        // IsHad reads this mark to take goods that don't stack off the shelf.
        ManageSave.GI().AddGetGoods(offer.name);
        (outcome.isSuc, outcome.num) = (true, count);
        return $"你获得了{offer.name}x{count}";
    }

    /// <summary>
    /// Goods that don't stack are had once: they leave the shelf until they are sold back, and gear as long as he has it. Above books
    /// stay there, since companions want to read, too.
    /// </summary>
    public static bool IsHad(M_PData player, explainsData offer) =>
        !(KV.isAbove && offer.IsBook) && (!offer.IsGear && ManageSave.GI().IsGetGoods(offer.name) || player.getGoodNum(offer.name) > 0);

    static string Sell(M_PData player, WS_FreeBuyGoods4GameC wish, int most, WS_FreeBuyGoods4GameRC outcome)
    {
        if (!player.m_dicGoodsNum.TryGetValue(wish.name, out var held) || held.num < 1 || held.toED(wish.name) is not { } item) return "你没有那么多该物品";
        if (player.getPDEDByName(wish.name) != null) return Refusal.InUse;
        // A price of 0 means that this market doesn't take the thing.
        var price = MarketPrices.Paid(item, held.lv, wish.m_oType);
        if (price <= 0 || IsMoney(item)) return "这里不收这个。";

        // With 5 held, a single sale takes 1 and selling all takes 5.
        var count = (int)Math.Min(most, held.num);
        player.subGoods4Bags(wish.name, count);
        Pay(player, wish.m_oType, count * price);
        // Takes back the mark that Buy set.
        ManageSave.GI().SubGetGoods(item.name);
        (outcome.isSuc, outcome.num) = (true, count);
        return $"你获得了{MarketPrices.Told(count * price, wish.m_oType)}";
    }

    static string Give(M_PData player, WS_FreeBuyGoods4GameC wish, WS_FreeBuyGoods4GameRC outcome)
    {
        if (!ManageSave.GI().getSaveData().m_dicPD_SD.TryGetValue(wish.tagN, out var companion)) return "找不到这个人。";
        // The number counts only for pieces; gear and books go one at a time.
        var refusal = Gifts.Give(player, companion, wish.name, Math.Max(1, wish.num));
        (outcome.isSuc, outcome.num) = (refusal == null, wish.num);
        return refusal?.Why ?? "";
    }

    /// <summary>Nobody changes money at a market.</summary>
    public static bool IsMoney(explainsData item) => item.name == Stones;

    static double Purse(M_PData person, MarketTypeE market) =>
        market == MarketTypeE.Normal ? person.getTongQian() : person.getLS_Num();

    /// <summary>
    /// A negative change is a payment: -40 in stones takes 40 from the bag.
    /// </summary>
    static void Pay(M_PData person, MarketTypeE market, double change)
    {
        if (market == MarketTypeE.Normal) person.saveTongQian(person.getTongQian() + change);
        else if (change >= 0) person.addGoods4Bag(Stones, change);
        else person.subGoods4Bags(Stones, -change);
    }
}

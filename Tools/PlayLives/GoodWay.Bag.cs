namespace Varnok.Tools;

// Reads better books, bids for them, wears better gear, and makes essence or stones of what is left over.
public sealed partial class GoodWay
{
    /// <summary>Essence of this quality times the realm is good enough for pills.</summary>
    const int PurityPerRealm = 10;

    /// <summary>Learns, practises and wears whatever in the bag is better than what is in use.</summary>
    void UseTheBag()
    {
        foreach (var (key, goods) in Hands.Player.m_dicGoodsNum.ToArray())
        {
            if (goods.num < 1 || goods.toED(key) is not { } item) continue;
            if (item.IsBook && IsWorthReading(item)) Do("读书", () => Hands.Use(key, SWBPOneClickType.学习));
            else if (item.IsGear && item.JJ_Idx > WornGrade(item.type)) Do("换装", () => Hands.Use(key, SWBPOneClickType.装备));
        }
    }

    /// <summary>Buys what the auction has of better arts.</summary>
    void Bid()
    {
        foreach (var offer in Hands.Save.dicPM.Values.ToArray())
        {
            if (offer.sellNum > FreeStones || ManageExplains.GI().getExplainByName(offer.name) is not { } book || !IsWorthReading(book)) continue;
            Do("拍卖大会", () =>
            {
                Hands.HowMany = 1;
                Activity("拍卖大会", offer.name);
                Hands.HowMany = 0;
                Hands.Use(offer.name, SWBPOneClickType.学习);
            });
        }
    }

    /// <summary>Melts what is pure enough for pills, and pawns the rest.</summary>
    void ClearTheBag()
    {
        var need = PurityPerRealm * Realm;
        List<string> rest = [];
        foreach (var (key, goods) in Hands.Player.m_dicGoodsNum.ToArray())
        {
            if (goods.num < 1 || goods.toED(key) is not { type: not ("丹药" or "灵石") } item || Hands.Player.getPDEDByName(key) != null) continue;
            if (VK_Gen.GI().SmeltingYield(item.name, Hands.Player) is not { } essence) continue;
            if (item.type is "植物" or "矿石" && Math.Max(essence.mu, essence.huo) >= need) Do("融合", () => Hands.Melt(key));
            else rest.Add(key);
        }
        if (rest.Count > 0) Do("典当铺", () => Hands.Pawn(rest));
    }

    /// <summary>A stronger art than the one in use, or another copy of that one.</summary>
    bool IsWorthReading(explainsData book)
    {
        if (Hands.Player.getWGData(book.name) is { } known) return known is { isEquip: true, lsLV: < 9 };
        var rival = book.type is "武技" or "法术" ? Stronger("武技", "法术") : Stronger(book.type);
        return Worth(book.name) > rival;

        // Blows and spells share a place.
        int Stronger(params ReadOnlySpan<string> types)
        {
            var best = 0;
            foreach (var type in types)
                foreach (var art in Hands.Player.GetWuGong4Bag(type) ?? [])
                    if (art.isEquip) best = Math.Max(best, Worth(art.lsName));
            return best;
        }
    }

    static int Worth(string art) => VK_Gen.GI().getD4Name(art)?.getSum() ?? 0;

    /// <summary>Grade of what is worn in a slot; 0 when it is empty.</summary>
    int WornGrade(string slot) => Hands.Player.getPDEDByType(slot)?.toED(Hands.Player)?.JJ_Idx ?? 0;
}

namespace Varnok;

/// <summary>
/// Answers the two requests of alchemy: smelting goods into the spirit pool and refining items out of it.
/// </summary>
public sealed class DB_Free4VK
{
    /// <summary>The skill with which every refinement is done.</summary>
    const int RefiningSkill = 70;

    /// <summary>A refinement never gives fewer pills.</summary>
    const int FewestPills = 3;

    readonly RefiningNews news = new();

    public static DB_Free4VK GI() => Session.Current.Alchemy;

    /// <summary>Smelts goods: every unit pours what it holds into the pool. Refusals change nothing.</summary>
    public WS_VK_LingChiTouRuRC WS_VK_LingChiTouRu(WS_VK_LingChiTouRuC c)
    {
        var reply = new WS_VK_LingChiTouRuRC();
        if (ManageSave.GI().Playing is not { m_oPlayer: { } player }) return reply;
        reply.tips = WhyNotSmelt(player, c, out var yield);
        if (reply.tips != null) return reply;
        reply.isSuc = true;
        foreach (var element in FiveElements.Each)
            if (yield![element] is not 0 and var quality)
                for (var unit = 0; unit < c.num; unit++) player.m_oLC_D.AddD(element.Name(), quality);
        DB_Free4Normal.GI().FlushPD_Bag(c.n!, 0, c.num, player, isShowCenter: false);
        return reply;
    }

    /// <summary>
    /// Refines one unit. The essence is gone whether it succeeds or not; the worst element decides the chance.
    /// </summary>
    public WS_VK_GenRC WS_VK_Gen(WS_VK_GenC c)
    {
        var reply = new WS_VK_GenRC();
        if (ManageSave.GI().Playing is not { m_oPlayer: { } player }) return reply;
        var rate = c.n is null ? 0 : VK_Gen.GI().getRate(c.n, player);
        if (rate == 0)
        {
            reply.tips = "成功率太低，无法炼制";
            return reply;
        }
        Dictionary<string, int> taken = new(5);
        VK_Gen.GI().Gen(c.n!, player, taken);
        foreach (var (element, amount) in taken) news.Spend(element, amount);
        var isSuccess = G_Fun.getIsRandIn(rate, 1000);
        news.Try(c.n!, isSuccess);
        if (!isSuccess)
        {
            reply.tips = RefiningNews.Failed;
            return reply;
        }
        reply.isSuc = true;
        reply.n = c.n;
        GiveProduct(ManageExplains.GI().getExplainByName(c.n)!, player);
        return reply;
    }

    static string? WhyNotSmelt(M_PData player, WS_VK_LingChiTouRuC c, out VK_GenOneD? yield)
    {
        yield = null;
        if (c.n is null || !player.m_dicGoodsNum.TryGetValue(c.n, out var goods) || goods.num < c.num)
            return "你没有那么多该物品";
        if (player.getPDEDByName(c.n) != null) return Refusal.InUse;
        var item = goods.toED(c.n);
        if (item?.type == "丹药") return "丹药类物品无法再次熔炼";
        yield = item is null ? null : VK_Gen.GI().SmeltingYield(item.name, player);
        return yield is null ? "该物品不含灵气，无法熔炼" : null;
    }

    void GiveProduct(explainsData item, M_PData player)
    {
        var count = 1;
        LianQiID? identity = null;
        switch (item)
        {
            case { IsGear: true }:
                identity = LianQi_Ma.GI().NewIdentity(item.name);
                break;
            case { type: "丹药" }:
                DB_FreeLifeSkill.GI().getYaoNum(RefiningSkill, item.AddKey == "难度", ManageExplains.GI().isTeShuDanYao(item.name), out count, out _);
                count = Math.Max(FewestPills, count);
                break;
            case { IsBook: true }:
                break;
            default:
                return;
        }
        DB_Free4Normal.GI().FlushPD_Bag(item.name, count, 0, player, isShowCenter: false, lq_d: identity);
        news.Make(item.name, count);
    }
}

namespace Varnok.Tools;

// Buys plants and ores, melts them and refines the pills that this year's practice can use.
public sealed partial class GoodWay
{
    /// <summary>Nobody refines for fewer.</summary>
    const int FewestPills = 3;

    /// <summary>What a good of the store gives the pool of one element.</summary>
    readonly record struct Source(VK_GenOneD Good, BR_WXType Element, int Cost, int Yield)
    {
        public float PricePerPill => (float)Cost / Yield * Good.getSellNum();
    }

    void Refine(string effect)
    {
        if (PillFor(effect) is not { } pill) return;
        var sources = pill.getCostDic(false).Select(cost => SourceOf(cost.Key, cost.Value)).ToList();
        if (sources.Contains(null)) return;
        var wanted = VK_RelationGen.GI().getPD_XL_Time(Hands.Player) - (int)Hands.Player.getGoodNum(pill.name);
        var purse = Hands.Player.getLS_Num() - (VK_Job.GI().Row(Hands.Player.m_oJob)?.up_rank_ls ?? 0);
        var pills = Math.Min(wanted, (int)(purse / 2 / sources.Sum(source => source!.Value.PricePerPill)));
        if (pills < FewestPills) return;
        Do("炼丹·" + effect, () =>
        {
            foreach (var source in sources) Fill(source!.Value, pills);
            Hands.HowMany = pills;
            Hands.Choose(Hands.Screen.m_oVarnokC, "丹药", pill.name);
            Hands.HowMany = 0;
        });
    }

    /// <summary>Buys and melts what the pool still lacks of an element.</summary>
    void Fill(Source source, int pills)
    {
        var missing = pills * source.Cost - Hands.Player.m_oLC_D.getD(source.Element.Name()).sum;
        if (missing <= 0) return;
        Hands.HowMany = (missing + source.Yield - 1) / source.Yield;
        Activity("杂货铺", source.Good.name);
        Hands.Melt(source.Good.name);
    }

    /// <summary>The strongest speed pill that the protagonist's realm knows.</summary>
    VK_GenOneD? PillFor(string effect)
    {
        var realm = VK_RelationGen.GI().getPD_JJ_Idx(Hands.Player);
        var pill = ManageExplains.GI().getTypeList("丹药").Where(item => item.AddKey == effect && item.JJ_Idx <= realm).MaxBy(item => item.JJ_Idx);
        return pill == null ? null : VK_Gen.GI().getD4Name(pill.name, 0, false);
    }

    /// <summary>The cheapest good of the store whose essence is pure enough.</summary>
    Source? SourceOf(BR_WXType element, int cost)
    {
        Source? best = null;
        foreach (var good in VK_Gen.GI().getSellList())
        {
            if (good[element] < cost) continue;
            var source = new Source(good, element, cost, VK_Gen.GI().SmeltingYield(good.name, Hands.Player)![element]);
            if (source.Yield >= cost && source.PricePerPill < (best?.PricePerPill ?? float.MaxValue)) best = source;
        }
        return best;
    }
}

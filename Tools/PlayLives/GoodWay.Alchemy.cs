namespace Varnok.Tools;

// Melts booty, buys what is missing, and refines pills for practice and tribulations, and gear.
public sealed partial class GoodWay
{
    /// <summary>Pills that one refinement of speed pills gives on average.</summary>
    const int PillsAtOnce = 5;

    readonly Dictionary<VK_GenOneD, VK_GenOneD> yields = [];
    readonly Dictionary<string, List<Source>?> sourcesFor = [];
    string giftsThen = "";

    /// <summary>What a good of the store gives the pool of one element.</summary>
    readonly record struct Source(VK_GenOneD Good, BR_WXType Element, int Cost, int Yield)
    {
        public float PricePerPiece => Yield == 0 ? float.MaxValue : (float)Cost / Yield * Good.getSellNum();
    }

    /// <summary>Speed pills for this year's practice.</summary>
    void RefineSpeed(string effect)
    {
        var pills = ManageExplains.GI().getTypeList("丹药").Where(item => item.AddKey == effect && item.JJ_Idx <= Realm);
        if (pills.MaxBy(item => item.JJ_Idx) is not { } pill) return;
        var missing = VK_RelationGen.GI().getPD_XL_Time(Hands.Player) - (int)Hands.Player.getGoodNum(pill.name);
        Refine("丹药", pill.name, (missing + PillsAtOnce - 1) / PillsAtOnce, "炼丹·" + effect);
    }

    /// <summary>The pills that the next tribulation takes.</summary>
    void RefineShelter()
    {
        var cap = XiuLianJingJie.GI().getCanToJJ(Hands.Player.m_uJJ_Idx);
        if (cap.yaoK is { } pill && Hands.Player.getGoodNum(pill) < cap.yaoV) Refine("丹药", pill, 1, "炼丹·渡劫");
    }

    /// <summary>One piece of gear for the slot that is furthest behind.</summary>
    void Forge()
    {
        var (realm, worn) = (Realm, LianQi_Ma.GI().getD().Values.Select(one => one.type).Distinct().ToDictionary(type => type, WornGrade));
        var recipe = LianQi_Ma.GI().getD().Values.Where(one => one.JJ_Idx <= realm && one.JJ_Idx > worn[one.type])
            .OrderByDescending(one => one.JJ_Idx).ThenBy(one => worn[one.type])
            .ToList().Find(one => SourcesOf(one.name) != null);
        if (recipe != null) Refine(recipe.type, recipe.name, 1, "炼器");
    }

    /// <summary>Refines as many as half of the free stones allow.</summary>
    void Refine(string type, string name, int wanted, string activity)
    {
        if (wanted <= 0 || SourcesOf(name) is not { } sources) return;
        var affordable = (int)(FreeStones / 2 / sources.Sum(source => source.PricePerPiece));
        var pieces = Math.Min(wanted, affordable);
        if (pieces <= 0) return;
        Do(activity, () =>
        {
            foreach (var source in sources) Fill(source, pieces);
            Hands.HowMany = pieces;
            Hands.Choose(Hands.Screen.m_oVarnokC, type, name);
            Hands.HowMany = 0;
        });
    }

    /// <summary>
    /// Buys and melts what the pool still lacks of an element. Thin essence in the pool is thrown away first.
    /// </summary>
    void Fill(Source source, int pieces)
    {
        var element = source.Element.Name();
        if (Hands.Player.m_oLC_D.getD(element) is { sum: > 0 } pool && pool.avg < source.Cost) Hands.Empty(element);
        var missing = pieces * source.Cost - Hands.Player.m_oLC_D.getD(element).sum;
        if (missing <= 0) return;
        Hands.HowMany = (missing + source.Yield - 1) / source.Yield;
        Activity("杂货铺", source.Good.name);
        Hands.Melt(source.Good.name);
    }

    /// <summary>What to buy for a recipe; null when the store has nothing pure enough.</summary>
    List<Source>? SourcesOf(string recipe)
    {
        MindGifts();
        return sourcesFor.TryGetValue(recipe, out var sources) ? sources : sourcesFor[recipe] = FindSourcesOf(recipe);
    }

    List<Source>? FindSourcesOf(string recipe)
    {
        List<Source> sources = [];
        if (!VK_Gen.GI().getGenDic().TryGetValue(recipe, out var costs)) return null;
        var needed = Array.FindAll([.. FiveElements.Each], element => costs[element] != 0);
        List<(VK_GenOneD, VK_GenOneD)> offers = [];
        foreach (var good in VK_Gen.GI().getSellList())
            foreach (var element in needed)
                if (good[element] >= costs[element]) { offers.Add((good, YieldOf(good))); break; }
        foreach (var element in needed)
            if (SourceOf(element, costs, offers) is { } source) sources.Add(source);
            else return null;
        return sources.Count > 0 ? sources : null;
    }

    /// <summary>Forgets what the store's goods give the player's pool when his gifts have changed.</summary>
    void MindGifts()
    {
        var gifts = $"{string.Join(',', Hands.Player.m_oWH_D.m_oZZ_Dic.Values)},{Hands.Player.m_oLS.vk_zz}";
        if (gifts == giftsThen) return;
        yields.Clear();
        sourcesFor.Clear();
        giftsThen = gifts;
    }

    VK_GenOneD YieldOf(VK_GenOneD good) =>
        yields.TryGetValue(good, out var known) ? known : yields[good] = VK_Gen.GI().SmeltingYield(good.name, Hands.Player)!;

    /// <summary>
    /// The cheapest good of the store that holds an element, and thins no other one that the recipe needs.
    /// </summary>
    static Source? SourceOf(BR_WXType element, VK_GenOneD costs, List<(VK_GenOneD, VK_GenOneD)> offers)
    {
        Source? best = null;
        var cheapest = float.MaxValue;
        foreach (var (good, yield) in offers)
        {
            if (good[element] < costs[element]) continue;
            var source = new Source(good, element, costs[element], yield[element]);
            if (source.PricePerPiece < cheapest && !IsThin(yield, costs)) (best, cheapest) = (source, source.PricePerPiece);
        }
        return best;
    }

    static bool IsThin(VK_GenOneD yield, VK_GenOneD costs)
    {
        foreach (var element in FiveElements.Each)
            if (yield[element] != 0 && yield[element] < costs[element]) return true;
        return false;
    }
}

namespace Varnok;

/// <summary>
/// What somebody's spirit pool lacks for a recipe. More of the same makes it fuller, not stronger: what would is named before he buys
/// anything.
/// </summary>
/// <param name="person">Whose pool it is.</param>
/// <param name="needed">What the recipe takes of each element.</param>
sealed class PoolAdvice(M_PData person, Dictionary<BR_WXType, int> needed)
{
    /// <summary>The elements that are weaker in his pool than the recipe asks.</summary>
    readonly List<BR_WXType> thin = [.. needed.Keys.Where(element => person.m_oLC_D.getD(element.Name()).avg < needed[element])];

    /// <summary>What each good of the grocer gives to his pool.</summary>
    List<VK_GenOneD> Wares => field ??= [.. VK_Gen.GI().getSellList().Select(good => VK_Gen.GI().SmeltingYield(good.name, person)!)];

    PD_LingChiOneD Pool(BR_WXType element) => person.m_oLC_D.getD(element.Name());

    /// <summary>For the end of the recipe's card; nothing when the pool has it all.</summary>
    public string Words
    {
        get
        {
            var few = needed.Keys.Except(thin).Where(element => Pool(element).sum < needed[element]).ToList();
            var scant = thin.FindAll(element => Pool(element).sum < Pool(element).avg);
            return (few.Count == 0 ? "" : $"\n\n{string.Join('、', few)}够浓了，总量不够一炉，再投一份一样浓的。")
                + (scant.Count == 0 ? "" : $"\n\n{string.Join('、', scant)}剩得连一勺都不满，先添一份。")
                + (thin.Count == 0 ? "" : $"\n\n{string.Join('、', thin)}{(scant.Count == 0 ? "看平均，不看总量" : "还得更浓")}：淡汤添多少碗，也还是淡的，炼坏了倒多赔几碗。{InTheBag}杂货铺里{AtTheGrocers}。");
        }
    }

    /// <summary>A herb or an ore that he has already and that is stronger in a thin element than all that the grocer has.</summary>
    string InTheBag
    {
        get
        {
            var own = from good in person.m_dicGoodsNum.Keys
                      where ManageExplains.GI().getExplainByName(good)?.type is "植物" or "矿石" or "宝石"
                      let worth = VK_Gen.GI().SmeltingYield(good, person)
                      where worth != null
                      from element in thin
                      where worth[element] > Wares.Max(ware => ware[element]) && worth[element] > Pool(element).avg
                      orderby worth[element] descending
                      select $"你包袱里的【{good}】就浓，一份{element}{worth[element]}。";
            return own.FirstOrDefault() ?? "";
        }
    }

    /// <summary>What the grocer has that makes thin elements stronger.</summary>
    string AtTheGrocers
    {
        get
        {
            var isEnough = thin.TrueForAll(element => Wares.Exists(good => good[element] >= needed[element]));
            var books = isEnough ? "" : "。再浓的要自己带来：副本里拾的草石，用不上的旧书，都能投进灵池";
            var thinnest = thin.MinBy(element => (double)Pool(element).avg / needed[element]); // the chance gets no better than this one
            if (!IsTasted(thinnest, BestFor(thinnest))) return $"的，再添十份，池里的{thinnest}也浓不起来{books}";
            var better = thin.GroupBy(BestFor).Where(best => best.Any(element => IsTasted(element, best.Key))).ToList();
            var advice = better.Select(best => $"【{best.Key.name}】{(best.All(element => best.Key[element] >= needed[element]) ? "" : "最浓，")}"
                + $"一份{string.Join('、', best.Select(element => $"{element}{best.Key[element]}"))}");
            var drowning = better.SelectMany(best => best.Where(element => IsDrowned(Pool(element), best.Key[element], needed[element]))).ToList();
            return $"，{string.Join('，', advice)}{books}"
                + (drowning.Count == 0 ? "" : $"。先把{string.Join('、', drowning)}的旧汤倒掉，新的才不会冲淡：退出炼金，灵池里有“重置”");
        }
    }

    VK_GenOneD BestFor(BR_WXType element) => Wares.Where(good => good[element] > 0).OrderByDescending(WorstOf).ThenBy(good => good.getSum()).First();

    /// <summary>
    /// What a few units of it would come to. A good pours in all that it holds: what is enough for one element may thin another, and
    /// what is just enough by itself is lost in a big pool.
    /// </summary>
    double WorstOf(VK_GenOneD good) => needed.Where(cost => good[cost.Key] > 0).Min(cost => Math.Min(1,
        (thin.Contains(cost.Key) && IsDrowned(Pool(cost.Key), good[cost.Key], cost.Value) ? good[cost.Key] : Mixed(Pool(cost.Key), good[cost.Key])) / cost.Value));

    /// <summary>Would ten units make the pool stronger, if need be after the old soup is poured away?</summary>
    bool IsTasted(BR_WXType element, VK_GenOneD good) => good[element] > Pool(element).avg
        && (Mixed(Pool(element), good[element], Ten) >= Pool(element).avg + 1 || IsDrowned(Pool(element), good[element], needed[element]));

    /// <summary>Would a few units of something better hardly be tasted in the pool? In an empty one a single unit gives all that it can.</summary>
    static bool IsDrowned(PD_LingChiOneD pool, int better, int needed)
    {
        const double nearly = 0.9;
        return pool.sum > 0 && Mixed(pool, better) < Math.Min(better, needed) * nearly;
    }

    const int Few = 3, Ten = 10;

    /// <summary>The average of a pool after some units of something else.</summary>
    static double Mixed(PD_LingChiOneD pool, int quality, int units = Few) => (pool.sum + units * quality) / (pool.volume + units);
}

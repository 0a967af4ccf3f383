namespace Varnok.Tools;

/// <summary>
/// Buying, making and selling never pays by itself. Asked of a game that has started: its prices count, written or
/// worked out.
/// </summary>
static class MoneyChecks
{
    const double PillsOfOneBrew = 16 / 3.0;

    const int UsualLevel = 4;

    public static IEnumerable<TableProblem> NoEndlessMoney(TableSet tables) =>
        from item in ManageExplains.GI().getDicExplains().Values
        from way in (IEnumerable<(string Where, double Cost, double Gain)>)[.. Refined(item), .. Traded(item)]
        where way.Gain > way.Cost
        let row = tables.Items.Rows.FirstOrDefault(row => row.Value.name == item.name).Key
        select tables.Items.Problem(row, "name", $"{item.name} costs {way.Cost:F1} and brings {way.Gain:F1} {way.Where}: endless money.");

    /// <summary>
    /// Herbs and ores can be bought without limit. Even the best alchemist must not live on refining and pawning.
    /// </summary>
    static IEnumerable<(string, double, double)> Refined(explainsData item)
    {
        var model = VK_Gen.GI();
        if (!DianDangPuUI.Takes(item.type) || !model.getGenDic().TryGetValue(item.name, out var holds)) yield break;
        double keptOfOne = model.m_fShunHao * model.m_fFixRate * model.m_fFixRate;
        double herb = 3 * model.m_fSellRate / keptOfOne, ore = 2 * model.m_fSellRate / keptOfOne; // per point of each of their elements
        double cost = herb * Math.Max(holds.mu, Math.Max(holds.shui, holds.tu)) + ore * Math.Max(holds.jin, holds.huo);
        yield return ("at the pawnshop", cost, MadeAtOnce(item) * model.getSellLS(item.name));
    }

    static IEnumerable<(string, double, double)> Traded(explainsData item)
    {
        foreach (var market in (MarketTypeE[])[MarketTypeE.Normal, MarketTypeE.LingShi, MarketTypeE.XianYu])
            if (MarketPrices.Asked(item, market) is > 0 and var asked)
                yield return ($"where one pays in {MarketPrices.Currency(market)}", asked, MarketPrices.Paid(item, 1, market));
        if (item.type == "丹药" && ManageExplains.GI().getLS_Num(item) is > 0 and var materials)
            yield return ("once it is brewed", materials, MadeAtOnce(item) * MarketPrices.Paid(item, UsualLevel, MarketTypeE.LingShi));
    }

    static double MadeAtOnce(explainsData item) => item.type == "丹药" ? PillsOfOneBrew : 1;
}

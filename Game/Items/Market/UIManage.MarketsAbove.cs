namespace Varnok;

// Markets whose goods or prices change by the day: the world above tells them first.
public sealed partial class UIManage
{
    /// <summary>Goods for jade, at the day's rate.</summary>
    public void ShowJadeMarket() =>
        MarketMessages.JadeRate.Ask(today => ShowMarket("神秘商人", MarketTypeE.XianYu, xy_rate: today.xy_rate));

    /// <summary>A shop with other goods each day.</summary>
    /// <param name="name">The seller.</param>
    /// <param name="type">"灵玉" for the rare things, nothing for pieces of arts.</param>
    public void ShowRandomMarket(string name, string type) =>
        MarketMessages.TodaysGoods.Ask(new() { type = type }, today =>
            ShowMarket(name, type == "" ? MarketTypeE.LingShi : MarketTypeE.XianYu, today.dic, type == "" ? "碎片" : type));
}

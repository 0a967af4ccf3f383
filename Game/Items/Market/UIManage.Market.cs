namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Opens a market.</summary>
    /// <param name="name">The seller, or who gets the presents.</param>
    /// <param name="e">What it deals in.</param>
    /// <param name="dic">The offers of a changing shop; a usual seller has those of the catalogue.</param>
    /// <param name="randType">Which changing shop it is.</param>
    /// <param name="xy_rate">How dear jade is.</param>
    public void ShowMarket(string name, MarketTypeE e, OrderedDictionary<string, explainsData>? dic = null, string? randType = null, double xy_rate = 1) =>
        Stage.Add(new MarketWin()).setName(name, e, dic, randType, xy_rate);
}

namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>The year's offers by item.</summary>
    public OrderedDictionary<string, VK_PaiMaiC> dicPM => getSD().dicPM;

    /// <summary>Opens the auction (拍卖 PaiMai) with three new offers.</summary>
    public void FlushPM()
    {
        dicPM.Clear();
        if (VK_Gen.GI().getListPMH() is not { } goods) return;
        VK_PaiMaiC? best = null;
        foreach (var good in goods)
        {
            var price = good.getPMH_Num();
            var offer = new VK_PaiMaiC(good.name, Manage.Next(1, 4), price);
            if (price <= 0) continue; // a book without essence has no price and is no offer
            dicPM.Add(good.name, offer);
            if (price > (best?.sellNum ?? 0)) best = offer;
        }
        if (best is not null)
            Tell($"听闻拍卖大会已经开始，其中宝物【{best.name}】最为珍贵，吸引众多修真人士前来竞拍。", LineKind.Notice);
    }
}

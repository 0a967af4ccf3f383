namespace Varnok.Server;

/// <summary>
/// What the house offers every morning in the name of those who have always lived here, so that somebody who plays alone can win
/// something tonight. They never bid, and what nobody wants is gone.
/// </summary>
sealed class AuctionStock(Rules rules, Auction house)
{
    const int Most = 12, First = 10 * 60, Apart = 2 * 60 * 60, PerGrade = 2, Bundle = 5, Cheap = 10, PerGradeOfDrawing = 10;
    const double Share = 0.6;
    const string Drawing = "图纸";

    int filled;

    public void Fill()
    {
        if (filled == rules.Clock.Today) return;
        if (rules.Happen(_ => Renew())) filled = rules.Clock.Today; // a full disk has room again later
    }

    void Renew()
    {
        house.ForgetOld();
        if (rules.Data.Number($"SELECT count(*) FROM lot WHERE house = 1 AND put >= {rules.Clock.Midnight - Clock.Day}") > 0) return; // the server was away for a moment
        var sellers = rules.Natives.Everywhere();
        for (int i = rules.Data.Number($"SELECT count(*) FROM lot WHERE house = 1 AND ended IS NULL"); i < Most; i++)
            Offer(sellers[Manage.Next(0, sellers.Count)], BagManage.Kinds[(i + rules.Clock.Today) % BagManage.Kinds.Count],
                1 + (i / PerGrade), rules.Clock.Now + First + (i * Apart));
    }

    /// <summary>
    /// Something of a kind and a grade, or of the next lower one that there is. Within some days every kind comes in every grade.
    /// </summary>
    void Offer(int seller, string kind, int grade, int ends)
    {
        var fit = ManageExplains.GI().getDicExplains().Values
            .Where(item => item.JJ_Idx <= grade && item.buyLS > 0 && BagManage.isKind(kind, Piece(item)) && AuctionRules.IsTraded(Piece(item)))
            .GroupBy(item => item.JJ_Idx).MaxBy(group => group.Key)?.ToList();
        if (fit == null) return;
        var goods = fit[Manage.Next(0, fit.Count)];
        double price = Math.Min(goods.buyLS * Share, goods.type == Drawing ? PerGradeOfDrawing * goods.JJ_Idx : double.MaxValue);
        int number = price < Cheap ? Bundle : 1;
        house.Put(seller, goods.name, Piece(goods), number, Math.Max(1, (int)Math.Ceiling(price * number)), ends,
            isHouse: true);
    }

    static GoodsInfoData Piece(explainsData item) => new() { baseN = item.name, Name = item.name, lv = 1, num = 1 };
}

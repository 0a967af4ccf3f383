namespace Varnok;

/// <summary>The market (集市) where spar buys and goods bring spar.</summary>
static class SparShop
{
    const string Buy = "买", Sell = "卖", SoldOut = "无人拥有", YoursAlone = "只有你有";

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    public static void Open(Window from)
    {
        UIManage.GI().ShowSimpleWin(Shelves(), from);
        FadeSoldOut();
    }

    static SimpleSelWinD Shelves() => new()
    {
        title = "集市",
        colName = ["!名称", "单价/数量"],
        m_oPopList = [Buy, Sell],
        popText = Buy,
        popCB = Show,
        ColCB = Explain,
        sel_listD = Rows(Buy),
        ClickText = "选择",
        ClickCB = Choose,
        rightTopText = Purse,
    };

    static string Purse => $"{TimeManage.GI().m_oD.toTurnS()}  晶石 {Player.Spar}";

    static SimpleSelWin List => SimpleSelWin.getTop()!;

    static bool IsBuying => List.m_oPop.Value == Buy;

    /// <summary>Whatever there is most of lies in front, and empty places at the end.</summary>
    static List<List<string>> Rows(string side) =>
    [
        .. from goods in ManageMarket.GI().m_dicGMD.Values
           let had = side == Buy ? goods.num : (int)Player.getGoodNum(goods.name)
           where side == Buy || had > 0
           orderby had descending
           select new List<string> { goods.name, had == 0 ? (Player.getGoodNum(goods.name) > 0 ? YoursAlone : SoldOut) : $"{Price(goods, side, had)}晶石/{had}" },
    ];

    /// <summary>What one costs, or brings when all are sold: the more at once, the less each.</summary>
    static int Price(goodsMarketData goods, string side, int had) =>
        side == Buy ? goods.unitPrice : ManageMarket.GI().getSellUnitPrice(goods.name, had);

    static void FadeSoldOut()
    {
        foreach (var row in List.listGo) row.IsFaded = row.m_oLvExp.Text is SoldOut or YoursAlone;
    }

    static void Show(string side) => Show(Rows(side));

    static void Show(List<List<string>> rows)
    {
        List.FlushList(rows, Explain, null);
        FadeSoldOut();
        List.m_oRightTopL.Text = Purse;
    }

    static void Explain(string name, Label tapped) =>
        GoodsInfoData.ClickShow(tapped, new GoodsInfoData { baseN = name, lv = 1 }, Player, isRH: true);

    /// <summary>What can be done with it stands beside its row.</summary>
    static void Choose(string name)
    {
        var row = List.RowOf(name)!.m_oChange;
        if (IsBuying && ManageMarket.GI().m_dicGMD[name].num == 0 && SparBook.ArtOf(name) == null) UIManage.GI().Refuse(BtnShowWinBasePopups4Buy.NobodySells);
        else if (IsBuying) new BtnShowWinBasePopups4Buy(ManageMarket.GI().m_dicGMD[name], Changed).Show(row);
        else new BtnShowWinBasePopups4Sell(name, Changed).Show(row);
    }

    /// <summary>Nothing jumps away under the finger that buys it again.</summary>
    static void Changed()
    {
        var places = List.getList().ConvertAll(row => row.getN());
        Show([.. Rows(IsBuying ? Buy : Sell).OrderBy(row => places.IndexOf(row[0]))]);
        (List.m_oFromGo as HeroWin)?.Flush();
        Session.Current.ShowAndSave();
    }
}

using System.Globalization;

namespace Varnok;

/// <summary>Choosing and selling. Only what the bag really gives is paid.</summary>
public sealed partial class DianDangPuUI
{
    /// <summary>A cell was tapped.</summary>
    public void BagCB(string s, Label l)
    {
        var goods = l is BagL_Click cell ? cell.m_oGID : Original(s);
        if (IsQuick) Sell(goods.Name!, (int)goods.num);
        else GoodsInfoData.ClickShow(l, goods, Player, [SWBPOneClickType.放上柜台], (type, popup) => ClickType(type, popup, goods), isSell: true)
            .Fade(_ => Player.getPDEDByName(goods.Name!) != null);
    }

    void ClickType(SWBPOneClickType _type, WinClickShow _s, GoodsInfoData goods)
    {
        if (_type != SWBPOneClickType.放上柜台) return;
        _s.Close();
        if (BagL_Click.IsInUse(goods.Name!)) return;
        var held = (int)Player.getGoodsNum(goods.Name!);
        if (held < 1) return;
        UIManage.GI().AskHowMany($"你拥有{held}个{goods.toED(goods.Name)!.name}，请选择要出售的数量", Math.Min(99, held),
            count => Sell(goods.Name!, count), use: "出售");
    }

    /// <summary>Chooses so many of a bag entry, at most as many as there are.</summary>
    public void Sell(string n, int num)
    {
        if (BagL_Click.IsInUse(n) || !Player.m_dicGoodsNum.TryGetValue(n, out var held)) return;
        if (!m_oGID_Dic.TryGetValue(n, out var chosen))
            m_oGID_Dic.Add(n, chosen = new GoodsInfoData { baseN = held.toED(n)?.name, Name = n });
        chosen.num = Math.Min(chosen.num + num, Math.Truncate(held.num));
        FlushPop();
        FlushBag(false);
        SellAction(true);
    }

    /// <summary>Shows what the chosen goods would fetch, or sells them.</summary>
    public void SellAction(bool isFlush)
    {
        if (isFlush)
        {
            m_oLS_NumL.Text = Show(m_oGID_Dic.Values.Sum(goods => Price(goods, goods.num)));
            m_oSell_NumL.Text = Show(m_oGID_Dic.Values.Sum(goods => (long)goods.num));
            m_oSell_Type_NumL.Text = Show(KindsOnCounter);
            IsSomethingChosen = m_oGID_Dic.Count > 0;
            return;
        }
        long stones = 0, most = 0;
        string dearest = "";
        foreach (var (key, goods) in m_oGID_Dic)
        {
            var price = Price(goods, TakeOut(key, goods.num));
            stones += price;
            if (price > most) (most, dearest) = (price, goods.baseN ?? "");
        }
        if (stones > 0) Player.addGoods4Bag(Stones, stones);
        UIManage.GI().ShowCenterText($"你获得了{stones}灵石", false);
        if (stones > 0) Session.Current.Screen.RememberSale(dearest + (KindsOnCounter is > 1 and var kinds ? $"等{Numerals.Count(kinds)}样" : ""), stones);
        Session.Current.ShowAndSave();
        m_oGID_Dic.Clear();
        FlushBag(true);
        FlushPop();
        SellAction(true);
    }

    public void OK_Sell()
    {
        if (m_oGID_Dic.Count == 0) UIManage.GI().Refuse("你还没有选择物品");
        else if (m_oGID_Dic.Values.Sum(goods => goods.num) <= 1) OK_Sell2(); // a single piece was chosen on purpose
        else UIManage.GI().ShowConfirmWin($"你确定要出售这么多物品么？\n{OnCounter()}", OK_Sell2);
    }

    /// <summary>Forged pieces of one name are one kind.</summary>
    int KindsOnCounter => m_oGID_Dic.Values.DistinctBy(goods => goods.baseN).Count();

    /// <summary>What would be sold, the dearest first: whoever taps fast may have put something there that he wants to keep.</summary>
    string OnCounter()
    {
        const int shown = 12;
        List<string> kinds = [.. m_oGID_Dic.Values.GroupBy(goods => goods.baseN).OrderByDescending(kind => Price(kind.First(), 1))
            .Select(kind => $"{kind.Key} x{kind.Sum(goods => (long)goods.num)}")];
        return string.Join('、', kinds.Take(shown)) + (kinds.Count > shown ? $"，还有{kinds.Count - shown}种" : "");
    }

    public void OK_Sell2() => SellAction(false);

    static long Price(GoodsInfoData goods, double count) => (long)(count * VK_Gen.GI().getSellLS(goods.baseN ?? ""));

    /// <summary>Takes goods out of the bag and tells how many there were; worn things stay.</summary>
    static double TakeOut(string key, double count)
    {
        if (Player.getPDEDByName(key) != null || !Player.m_dicGoodsNum.TryGetValue(key, out var held)) return 0;
        var taken = Math.Min(count, held.num);
        Player.subGoods4Bags(key, taken);
        return taken;
    }

    static string Show(long number) => number.ToString(CultureInfo.InvariantCulture);
}

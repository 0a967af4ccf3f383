/*
 * Sells the auction's offers from a list window. ShowPMH shows what dicPM holds, a choice there
 * goes to PMH_Buy, and AskHowMany takes payment before the stock is reduced here. Selling the last
 * lot notes the current year in m_dicTold, which decides the refusal text when the list is empty.
 */
namespace Varnok;

public sealed partial class MainBaseWin
{
    const string LastLot = "灭灯";

    /// <summary>
    /// A missing entry reads as 0, so this holds only in the year whose number was stored.
    /// </summary>
    bool IsSoldOut => getSD().m_dicTold.GetValueOrDefault(LastLot) == getSD().m_uYear;

    public void ShowPMH(string s)
    {
        if (dicPM.Count == 0)
        {
            UIManage.GI().Refuse(IsSoldOut ? "今年的东西都让你买走了，灯也灭了。" : "拍卖大会暂未开始，哪一年开锣，那年开头就听得见。");
            return;
        }
        ShowList(new()
        {
            title = s,
            colName = ["!名称", "单价/数量"],
            sel_listD = [.. dicPM.Values.Select(offer => new List<string> { offer.name, PriceAndCount(offer) })],
            ClickText = "选择",
            ClickCB = PMH_Buy,
            ColCB = BuyColB,
        });
    }

    public void PMH_Buy(string s)
    {
        if (!dicPM.TryGetValue(s, out var offer)) return;
        AskHowMany(s, offer.sellNum, offer.num, count =>
        {
            // AskHowMany has already capped the count by purse and stock: with 120 stones, a price
            // of 50 and 3 left, at most 2 can be bought and 1 stays on offer.
            offer.num -= count;
            if (offer.num <= 0) dicPM.Remove(s);
            if (dicPM.Count == 0) getSD().m_dicTold[LastLot] = getSD().m_uYear;
            FlushOffers();
            MarkAuction();
            Remember("拍下", s, (long)count * offer.sellNum);
        }, BesideHisOwn(s));
    }

    void FlushOffers()
    {
        // Without an open list there is nothing to redraw; the stock itself has already changed.
        if (SimpleSelWin.getTop() is not { } list) return;
        foreach (var row in list.getList())
        {
            if (dicPM.TryGetValue(row.getN(), out var offer)) row.setShow1(PriceAndCount(offer));
            else list.RemoveOne(row);
        }
    }

    static string PriceAndCount(VK_PaiMaiC offer) => $"{offer.sellNum}/{offer.num}";
}

/// <summary>One offer of the auction (拍卖 PaiMai).</summary>
public sealed class VK_PaiMaiC(string n, int num, int sellNum)
{
    public string name = n;
    /// <summary>Items left.</summary>
    public int num = num;
    /// <summary>Price of one item in spirit stones.</summary>
    public int sellNum = sellNum;
}

/*
 * Lists the meltable goods of the bag and sends the chosen ones to the pool. RongHe builds the
 * cells, and a tap ends in RH_Start, either through the cell's Melt or, with direct melting on,
 * through RH_CB with the whole stack. RH_Start compares the pool before and after the request to
 * tell the player what changed, while WS_VK_LingChiTouRu queues the redrawing of labels and list.
 */
namespace Varnok;

/// <summary>Melting goods.</summary>
public sealed partial class LingChiUI
{
    public void RongHeInit() => RongHe(true);

    /// <summary>Lists the goods that hold the chosen element; pills never melt.</summary>
    public void RongHe(bool isInit)
    {
        IsGoodsOpen = true;
        var element = m_oPopType == AllGoods
            ? null
            : FiveElements.Of(m_oPopType.Replace(Attribute, "", StringComparison.Ordinal));
        List<GoodsInfoData> goods = [];
        foreach (var (key, entry) in Player.m_dicGoodsNum)
        {
            // CanMelt looks the item up by this name, and RH_CB later takes it from the cell as
            // the key, so it must be set before both.
            entry.Name = key;
            if (entry.num >= 1 && CanMelt(entry, element)) goods.Add(entry);
        }
        BagManage.SortList(goods);
        // OrderBy is stable, so the order made by SortList survives within both groups.
        ListBagC = [.. goods.OrderBy(entry => entry.isInBag()).Select(entry => // what is worn can't melt, and stands last
        {
            var cell = BagL_Click.Of(entry, isRH: true);
            (cell.Window, cell.Melt) = (this, RH_Start);
            return cell;
        })];
        flushRH_CB();
        if (isInit) ScrollReset?.Invoke();
    }

    public void RongHeClose()
    {
        if (m_bIsShowBtns) IsGoodsOpen = false;
        else Remove();
    }

    /// <summary>Switches direct melting.</summary>
    public void ZJ_RH()
    {
        ManageSetting.GI().Switch(Directly);
        ShowWay();
        flushRH_CB();
        UIManage.GI().ShowCenterText(isHJ_RH ? "点哪样，哪样就整摞投进灵池。" : "点一样东西，先问投几个。");
    }

    void ShowWay() => m_oZJ_RH.Colour = isHJ_RH ? "00D200" : "";

    /// <summary>
    /// The cells carry the callback themselves, so this has to run after each rebuild of the list
    /// and after each switch of the setting.
    /// </summary>
    public void flushRH_CB()
    {
        foreach (var cell in ListBagC) cell.SetCB(isHJ_RH ? RH_CB : null);
    }

    /// <summary>Melts the whole stack of a cell; gear, and a book that nobody has read yet, only after a question.</summary>
    public void RH_CB(string n, Label label)
    {
        var key = label is BagL_Click { m_oGID.Name: { } name } ? name : n;
        if (BagL_Click.IsInUse(key)) return;
        if (UnreadBook(key) is { } book) UIManage.GI().AskBeforeLoss($"【{book}】你还没有学过，确定要融合吗？", MeltAll);
        else if (Player.m_dicGoodsNum.GetValueOrDefault(key)?.toED(key) is { IsGear: true } gear)
            UIManage.GI().AskBeforeLoss($"【{gear.name}】投下去就捞不回来了，确定要融合吗？", MeltAll);
        else MeltAll();

        // The count is read when the melting starts, not when the question is asked.
        void MeltAll() => RH_Start(key, (int)Player.getGoodsNum(key));
    }

    static string? UnreadBook(string key) =>
        Player.m_dicGoodsNum.GetValueOrDefault(key)?.toED(key) is { IsBook: true } item && Player.getWGData(item.name) == null ? item.name : null;

    public void RH_Start(string n, int num)
    {
        // Taken before the request, since the reply arrives when the pool has already changed.
        Dictionary<string, (int Energy, int Average)> before = m_oDicL.Keys.ToDictionary(element => element, State);
        AlchemyMessages.Smelt.Ask(new() { n = n, num = num }, reply =>
        {
            WS_VK_LingChiTouRu(reply);
            List<string> gains = [], thinner = [], drowned = [];
            foreach (var (element, was) in before)
            {
                var (energy, average) = State(element);
                if (energy != was.Energy) gains.Add($"{element}灵气{energy - was.Energy:+0;-0}");
                // Reached only if the average did not fall. Two units that add 180 give 90 each;
                // with an average of 40 afterwards, 90 exceeds 2 * 40 and the element is reported
                // as drowned.
                if (average < was.Average) thinner.Add($"{element}从{was.Average}到{average}");
                else if (was.Energy > 0 && (energy - was.Energy) / num > Rich * average) drowned.Add($"{element}才到{average}");
            }
            UIManage.GI().ShowCenterText(gains.Count == 0 ? "投进去了，灵池没什么变化。"
                : $"灵池：{string.Join('，', gains)}{(thinner.Count == 0 ? "" : $"。它比池里的淡，平均降了：{string.Join('，', thinner)}")}"
                    + (drowned.Count == 0 ? "" : $"。旧汤冲淡了它，平均{string.Join('，', drowned)}。嫌淡，下回先重置再投"), false);
        });
    }

    /// <summary>What is so many times as strong as the pool has become was poured into too much old soup.</summary>
    const int Rich = 2;

    static (int Energy, int Average) State(string element)
    {
        var pool = Player.m_oLC_D.getD(element);
        return (pool.sum + pool.rest, pool.avg);
    }

    /// <summary>The goods are in the pool.</summary>
    public void WS_VK_LingChiTouRu(WS_VK_LingChiTouRuRC rc)
    {
        Session.Current.AskForSave();
        Loom.QueueOnMainThread(() =>
        {
            MainBaseWin.FlushRates(); // the recipes may lie below
            // The queued step may run after the window is gone; the recipe rates above are
            // refreshed even then.
            if (IsDestroyed) return;
            FlushLQ();
            // Rebuilds the list because stacks have shrunk, and leaves the scroll position alone.
            RongHe(false);
        });
    }

    /// <summary>
    /// A null element accepts whatever has an entry in the table; otherwise the item must hold some
    /// of that element.
    /// </summary>
    static bool CanMelt(GoodsInfoData entry, BR_WXType? element) =>
        entry.toED(entry.Name) is { type: not "丹药" } item
        && VK_Gen.GI().getGenDic().TryGetValue(item.name, out var value)
        && (element is null || value[element.Value] > 0);
}

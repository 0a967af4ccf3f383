using System.Globalization;

namespace Varnok;

public sealed partial class MainBaseWin
{
    const int MostAtOnce = 99;

    /// <summary>The protagonist's whole spirit stones (灵石 LingShi).</summary>
    public int getPD_LS() => (int)getPD().getLS_Num();

    /// <summary>The general store: plants and ores at fixed prices, all or of one kind.</summary>
    public void ShowBuyMarket(string s) => ShowList(new()
    {
        title = s,
        colName = ["!名称", "价格"],
        sel_listD = Wares(DianDangPuUI.AllGoods),
        ClickText = "选择",
        ClickCB = Buy,
        ColCB = BuyColB,
        popText = DianDangPuUI.AllGoods,
        m_oPopList = [DianDangPuUI.AllGoods, .. VK_Gen.GI().getSellList().Select(KindOf).Distinct()],
        popCB = filter => SimpleSelWin.getTop()?.FlushList(Wares(filter), BuyColB, null),
    });

    static List<List<string>> Wares(string filter) =>
        [.. VK_Gen.GI().getSellList()
            .Where(good => good.getSellNum() > 0 && (filter == DianDangPuUI.AllGoods || KindOf(good) == filter))
            .Select(good => new List<string> { good.name, good.getSellNum().ToString() })];

    static string KindOf(VK_GenOneD good) => ManageExplains.GI().getExplainByName(good.name)?.type ?? "";

    public void Buy(string s)
    {
        if (VK_Gen.GI().getD4Name(s) is { } good) AskHowMany(s, good.getSellNum(), MostAtOnce, _ => { }, Strength(s));
    }

    /// <summary>How strong the pool becomes of it: more of the same makes it fuller, not stronger.</summary>
    string Strength(string item) => VK_Gen.GI().SmeltingYield(item, getPD())?.getCostDic(false) is { Count: > 0 } essence
        ? $"\n\n[A1A1A1]投进灵池，一份的浓淡是{string.Join('、', essence.Select(one => $"{one.Key}{one.Value}"))}。多投只会更满，不会更浓。[-]" : "";

    /// <summary>Explains an item beside its name in the list: it gives the buyer what his pool will get of it.</summary>
    public void BuyColB(string n, Label l)
    {
        if (ManageExplains.GI().getExplainByName(n) is not { } item) return;
        var essence = VK_Gen.GI().SmeltingYield(n, getPD())?.getShowCostString(true, false);
        UIManage.GI().ShowExplain(l, null, item.name, item.explain, item.type, null,
            UI_Fun.Lines(item.getAddKV(1), essence, PractisedArt(item.type)), BagL_Click.GF(item, isOnlyJJ: true));
    }

    /// <summary>Beside a book of practice stands how good the present one is.</summary>
    string PractisedArt(string kind) =>
        getPD().GetEquipWuGong4Bag(kind)?.lsName is { } own && ManageWuGong.GI().getBRByName(own) is { } art && kind is "心法" or "内功"
            ? $"[A1A1A1]你现在练的：{own}，{Pace(kind, art)}[-]" : "";

    /// <summary>How fast one practises by a book, and by the present one; of other arts, what they do.</summary>
    string BesideHisOwn(string book) =>
        ManageExplains.GI().getExplainByName(book) is not { } item || ManageWuGong.GI().getBRByName(item.ArtName) is not { } art ? ""
            : item.type is "心法" or "内功" ? $"\n\n[A1A1A1]照它练：{Pace(item.type, art)}[-]\n{PractisedArt(item.type)}".TrimEnd()
            : item.getAddKV(1) is { Length: > 0 } deeds ? $"\n\n[A1A1A1]{deeds}[-]" : "";

    /// <summary>In the words of the book's own page.</summary>
    static string Pace(string kind, BR_BaseAction art) =>
        string.Create(CultureInfo.InvariantCulture, $"{Discipline.Of(kind).Name}效率 {Discipline.Of(kind).RateOf(art):F1}");

    /// <summary>Asks for a count the purse allows, then pays and takes the goods.</summary>
    void AskHowMany(string item, int price, int most, Action<int> bought, string use = "")
    {
        var purse = getPD_LS();
        if (price > purse)
        {
            UIManage.GI().ShowConfirmWin($"你没有那么多灵石。一个【{item}】要{price}，你有{purse}，还差{price - purse}。", null, OnlyOk: true);
            return;
        }
        UIManage.GI().AskForNumber($"购买一个【{item}】需要{price}灵石，请选择要购买的数量，你现在拥有{purse}个灵石。{use}", Math.Min(purse / Math.Max(1, price), most), count =>
        {
            Pay(count * price);
            DB_Free4Normal.GI().FlushPD_Bag(item, count, 0, getPD(), isShowCenter: true);
            bought(count);
            Session.Current.ShowAndSave();
        }).m_oSlider.ShowTotal(count => $"{(long)count * price}灵石");
    }

    void Pay(int stones, bool isShown = true) => DB_Free4Normal.GI().FlushPD_Bag("灵石", 0, stones, getPD(), isShowCenter: isShown);
}

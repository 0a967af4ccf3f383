using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The pawnshop (典当铺 DianDangPu): goods of the bag for spirit stones. What is chosen is sold in one go.
/// </summary>
public sealed partial class DianDangPuUI : TopWinBase
{
    /// <summary>The filter that keeps everything.</summary>
    internal const string AllGoods = "所有物品";
    const string Stones = "灵石";

    public DianDangPuUI() => Own(m_oClose, m_oOK_Sell, m_oSelToSell, m_oPop);

    /// <summary>What the chosen goods would fetch, how many they are, and of how many kinds.</summary>
    public Label m_oLS_NumL { get; } = new();
    public Label m_oSell_NumL { get; } = new();
    public Label m_oSell_Type_NumL { get; } = new();

    public BtnC m_oClose { get; } = new() { Text = "返回" };
    public BtnC m_oOK_Sell { get; } = new() { Text = "出售" };
    public BtnC m_oSelToSell { get; } = new() { Text = "快速选择" };
    /// <summary>Green while one tap chooses a whole stack.</summary>
    public Label m_oSelToSellL { get; } = new() { Name = "Name", Text = "快速选择" };
    public DropDown m_oPop { get; } = new();

    /// <summary>What was chosen, by bag key, with the count to sell.</summary>
    public OrderedDictionary<string, GoodsInfoData> m_oGID_Dic { get; } = [];

    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(EmptyText))]
    public partial List<BagL_Click> ListBagC { get; private set; } = [];

    public string m_oPopType { get; private set; } = AllGoods;

    /// <summary>One tap chooses a whole stack.</summary>
    public bool IsQuick { get; private set; }

    /// <summary>Something lies on the counter, and can be sold.</summary>
    [ObservableProperty]
    [NotifyPropertyChangedFor(nameof(EmptyText))]
    public partial bool IsSomethingChosen { get; private set; }

    /// <summary>Why nothing is offered any more.</summary>
    public string EmptyText => getBagDic().Values.Any(IsTaken) ? "这一类空了。\n别的还在包袱里，右上角换一类看看。"
        : IsSomethingChosen ? "都在柜台上了。\n掌柜等你按“出售”。"
        : "包袱里没有当铺肯收的东西。\n掌柜看看你，又看看你的鞋。";

    /// <summary>The list shows its beginning again.</summary>
    public event Action? ScrollReset;

    public override BtnC MainButton => m_oOK_Sell;

    public static DianDangPuUI? GI() => Session.Current.Stage.Find<DianDangPuUI>();

    /// <summary>Whoever leaves goods on the counter takes them home again, and is told so.</summary>
    public override void Back()
    {
        if (m_oGID_Dic.Count > 0) UIManage.GI().ShowCenterText("还没卖出去，挑出来的都放回了包袱。");
        Remove();
    }

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    public void Init()
    {
        m_oClose.cb = Back;
        m_oOK_Sell.cb = OK_Sell;
        m_oSelToSell.cb = SelToSell;
        FlushPop();
        FlushBag(true);
        SellAction(true);
    }

    /// <summary>The bag without what was chosen already; copies, by bag key.</summary>
    public OrderedDictionary<string, GoodsInfoData> getBagDic()
    {
        OrderedDictionary<string, GoodsInfoData> left = [];
        foreach (var (key, goods) in Player.m_dicGoodsNum)
        {
            if (goods.num <= 0 || m_oGID_Dic.ContainsKey(key)) continue;
            var copy = goods.Clone();
            copy.Name = key;
            left.Add(key, copy);
        }
        return left;
    }

    /// <summary>
    /// Lists the types that are there. The chosen one stays in force, also when its last piece is gone.
    /// </summary>
    public void FlushPop()
    {
        var types = getBagDic().Values.Where(goods => goods.baseN != Stones).Select(goods => goods.CatalogueType).Where(Takes);
        m_oPop.Offer([AllGoods, .. types.Distinct().Order(StringComparer.Ordinal)], m_oPopType);
        m_oPop.Changed = PopChange;
    }

    /// <summary>Shows the goods that can be pawned: everything but stones and pills, whole pieces only.</summary>
    public void FlushBag(bool isInit)
    {
        List<GoodsInfoData> goods = [.. getBagDic().Values.Where(IsOffered)];
        // Copies are never the worn thing itself, so the order is found on the originals.
        List<GoodsInfoData> order = goods.ConvertAll(copy => Original(copy.Name!));
        BagManage.SortList(order);
        ListBagC = [.. order.OrderBy(one => one.isInBag()).Select(one => // what is worn stays with him, and stands last
        {
            var cell = BagL_Click.Of(one);
            cell.Window = this;
            cell.SetCB(BagCB);
            return cell;
        })];
        if (isInit) ScrollReset?.Invoke();
    }

    public void PopChange()
    {
        m_oPopType = m_oPop.Value ?? AllGoods;
        FlushBag(true);
    }

    public void SelToSell()
    {
        IsQuick = !IsQuick;
        m_oSelToSellL.Colour = IsQuick ? "00FF00" : "";
        UIManage.GI().ShowCenterText(IsQuick ? "往后点哪样，哪样整叠上柜台。" : "往后点哪样，先问你卖几件。");
    }

    static GoodsInfoData Original(string key)
    {
        var goods = Player.m_dicGoodsNum[key];
        goods.Name = key;
        return goods;
    }

    bool IsOffered(GoodsInfoData goods) => IsTaken(goods) && (m_oPopType == AllGoods || m_oPopType == goods.CatalogueType);

    static bool IsTaken(GoodsInfoData goods) => goods.num >= 1 && goods.GetN(goods.Name) != Stones && Takes(goods.CatalogueType);

    /// <summary>Whatever somebody has swallowed before isn't taken.</summary>
    public static bool Takes(string type) => type is not ("丹药" or "");
}

public sealed partial class UIManage
{
    /// <summary>Opens the pawnshop (典当铺) over another window.</summary>
    public void ShowDianDangPu(Window? from)
    {
        var shop = Stage.Add(new DianDangPuUI { m_oFromGo = from });
        shop.Init();
    }
}

using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The page 背包 of the state menu: one cell for each thing, kind by kind.</summary>
public sealed partial class BagManage : Widget
{
    const string LastTab = "BagLastType", Blueprint = "图纸";

    public BagManage()
    {
        Own(m_list_Type_Click, SelClick);
    }

    public static readonly IReadOnlyList<string> Kinds = ["武器", "防具", "饰品", "修炼", "其他"];

    /// <summary>A tab for each kind, for a page that counts its goods by kinds.</summary>
    internal static IReadOnlyList<CountedBtn> Tabs() => [.. Kinds.Select(kind => new CountedBtn { Name = kind, Text = kind })];

    /// <summary>The kinds; a button's name is its kind.</summary>
    public IReadOnlyList<BtnC> m_list_Type_Click { get; } =
        [.. Kinds.Select(kind => new BtnC { Name = kind, Text = kind })];

    /// <summary>The kind that is shown.</summary>
    [ObservableProperty]
    public partial string m_sNowType { get; private set; } = "武器";

    /// <summary>The cells, row by row.</summary>
    [ObservableProperty]
    public partial IReadOnlyList<BagL_Click> ListBagC { get; private set; } = [];

    /// <summary>The page of the open menu.</summary>
    public static BagManage? GI() => StateMenuManage.GI()?.Bag;

    /// <summary>Opens on the kind that was seen last, or where nothing of it is left, on the first of which there is something.</summary>
    public void Open()
    {
        if (ManageSetting.GI().GetString(LastTab) is { Length: > 0 } last) m_sNowType = last;
        m_sNowType = Kinds.Prepend(m_sNowType).FirstOrDefault(Has) ?? m_sNowType;
        Flush();
    }

    static bool Has(string kind) => CellsOf(null, goods => isKind(kind, goods)).Count > 0;

    public void SelClick(string s)
    {
        ManageSetting.GI().SetString(LastTab, s);
        m_sNowType = s;
        Flush();
    }

    /// <summary>Do goods belong to a kind?</summary>
    public static bool isKind(string kind, GoodsInfoData goods) => ManageExplains.GI().isSubType(kind, ShelfOf(goods));

    /// <summary>Lists what the player owns now.</summary>
    public void Flush() => ListBagC = CellsOf(this, goods => isKind(m_sNowType, goods));

    /// <summary>Cells for some of the player's goods, in the order that every list uses.</summary>
    internal static List<BagL_Click> CellsOf(Widget? page, Predicate<GoodsInfoData> isShown, string? owner = null)
    {
        List<GoodsInfoData> goods = [];
        foreach (var (key, entry) in ManagePerson.GI().m_oPlayerPD.m_dicGoodsNum)
        {
            entry.Name = key;
            if (isShown(entry)) goods.Add(entry);
        }
        SortList(goods);
        return goods.ConvertAll(entry => BagL_Click.Of(entry, page, owner: owner));
    }

    /// <summary>A blueprint lies beside what it is for.</summary>
    static string ShelfOf(GoodsInfoData goods) => goods.CatalogueType != Blueprint ? goods.CatalogueType
        : ManageExplains.GI().getExplainByName(goods.GetN(goods.Name).Replace(Blueprint, ""))?.type ?? Blueprint;
}

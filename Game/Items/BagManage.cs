using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The bag (背包): a page with what the player owns, by kind.</summary>
public sealed partial class BagManage : Widget
{
    const string LastTab = "BagLastType", Drawing = "图纸";

    public BagManage()
    {
        foreach (var tab in m_list_Type_Click)
        {
            tab.Parent = this;
            tab.cb = () => SelClick(tab.Name);
        }
    }

    /// <summary>The tabs; each one's name is the kind it shows.</summary>
    public IReadOnlyList<BtnC> m_list_Type_Click { get; } =
        [.. new[] { "武器", "防具", "饰品", "修炼", "其他" }.Select(type => new BtnC { Name = type, Text = type })];

    /// <summary>Says that there is nothing of this kind.</summary>
    public Label m_oEmpty { get; } = new() { Text = "空空如也" };

    [ObservableProperty]
    public partial List<BagL_Click> ListBagC { get; private set; } = [];

    [ObservableProperty]
    public partial string m_sNowType { get; private set; } = "武器";

    /// <summary>The list shows its beginning again.</summary>
    public event Action? ScrollReset;

    /// <summary>The page of the open menu, or null.</summary>
    public static BagManage? GI() => Session.Current.OpenBag is { Window.IsDestroyed: false } page ? page : null;

    /// <summary>Opens the page on the tab seen last.</summary>
    public void Init()
    {
        Session.Current.OpenBag = this;
        string last = ManageSetting.GI().GetString(LastTab);
        SelClick(last == "" ? m_sNowType : last);
    }

    public void SelClick(string s)
    {
        ManageSetting.GI().SetString(LastTab, s);
        m_sNowType = s;
        Flush();
        ScrollReset?.Invoke();
    }

    public bool isType(string g_type) => ManageExplains.GI().isSubType(m_sNowType, g_type);

    /// <summary>Fills the cells anew; called after every change of the bag.</summary>
    public void Flush()
    {
        if (ManagePerson.GI().m_oPlayerPD is not { } player) return;
        List<GoodsInfoData> shown = [];
        foreach (var (key, goods) in player.m_dicGoodsNum)
        {
            goods.Name = key;
            if (TabTypeOf(goods) is { } type && isType(type)) shown.Add(goods);
        }
        SortList(shown);
        ListBagC = shown.ConvertAll(goods => BagL_Click.Of(goods, this));
        m_oEmpty.IsShown = ListBagC.Count == 0;
    }

    /// <summary>A drawing stands beside the gear that it is for.</summary>
    static string? TabTypeOf(GoodsInfoData goods)
    {
        var item = ManageExplains.GI().getExplainByName(goods.GetN(goods.Name));
        return item?.type == Drawing
            ? ManageExplains.GI().getExplainByName(item.name.Replace(Drawing, "", StringComparison.Ordinal))?.type ?? Drawing
            : item?.type;
    }
}

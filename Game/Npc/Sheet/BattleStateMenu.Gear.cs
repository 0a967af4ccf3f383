using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

public sealed partial class BattleStateMenu
{
    /// <summary>Why there is nothing to put on.</summary>
    [ObservableProperty]
    public partial string NoGear { get; private set; } = "";

    const string LastBag = "BattleState_Bag", Nothing = "无", Manuals = "修炼";

    public SheetNumbers Numbers { get; } = new();

    /// <summary>What the person wears, slot by slot.</summary>
    public OrderedDictionary<string, ValueLabel> Gear { get; } = new()
    {
        ["武器"] = new("武器"),
        ["头盔"] = new("头盔"),
        ["铠甲"] = new("铠甲"),
        ["鞋子"] = new("鞋子"),
        ["饰品"] = new("饰品"),
        ["灵器"] = new("灵器"),
    };

    /// <summary>The kinds of goods below the gear.</summary>
    public IReadOnlyList<BtnC> m_oBagBtns { get; } =
        [.. new[] { "武器", "防具", "饰品", Manuals }.Select(kind => new BtnC { Name = kind, Text = kind })];

    /// <summary>Wears the best that there is.</summary>
    public BtnC m_oOneKeyChange { get; } = new() { Text = "一键换装" };

    /// <summary>The cells of the bag lie in it.</summary>
    public SheetBag Bag { get; } = new();

    /// <summary>The kind of goods that is shown.</summary>
    [ObservableProperty]
    public partial string m_sNowType { get; private set; } = "武器";

    void ChangeBag(string s)
    {
        m_sNowType = s;
        ManageSetting.GI().SetString(LastBag, s);
        FlushBag();
    }

    /// <summary>
    /// The player's bag, whoever is shown: above, others can be given things, but they don't dress the player. Pills and recipes have no
    /// place here.
    /// </summary>
    void FlushBag()
    {
        bool takesNothing = !KV.isAbove && m_oPD != ManagePerson.GI().m_oPlayerPD;
        NoGear = takesNothing ? $"{m_oPD.getName()}穿惯了这一身，给什么也不换。"
            : m_sNowType == Manuals ? "包袱里没有秘籍。"
            : "没有能换上的。\n" + WhereGearIs;
        Bag.ListBagC = takesNothing ? [] : BagManage.CellsOf(Bag, goods => goods.CatalogueType is not ("图纸" or "丹药" or "丹方")
            && ManageExplains.GI().isSubType(m_sNowType, goods.CatalogueType), m_oPD.getName());
    }

    /// <summary>The first chapter knows only its own town, and in the third all swords have become a bell.</summary>
    static string WhereGearIs => !Manage.IsStory ? "兵甲从炉子里和副本里来。" : TimeManage.GI().getTimeVerion() switch
    {
        1 => "兵甲铁匠铺有卖。",
        2 => "兵甲铁匠铺有卖，别的城门口也碰得着。",
        _ => "八座城的兵器，都化进钟台上那口钟里了。",
    };

    void FlushGear() => FlushZB_Label(m_oPD, Gear);

    /// <summary>Writes what somebody wears at each place.</summary>
    internal static void FlushZB_Label(M_PData person, OrderedDictionary<string, ValueLabel> slots)
    {
        foreach (var (slot, label) in slots)
        {
            var worn = person.getPDEDByType(slot)?.getGID(person);
            string? name = worn?.toED(worn.Name)?.name;
            label.V.Text = name == null ? Nothing : worn!.lv >= 2 ? $"{name}+{worn.lv - 1}" : name;
        }
    }

    void ClickZB(string slot, Label l)
    {
        if (m_oPD.getPDEDByType(slot)?.getGID(m_oPD) is { } worn)
            GoodsInfoData.ClickShow(l, worn, m_oPD);
    }

    /// <summary>In the world above the player's things are its server's to change.</summary>
    bool IsBookedAbove => KV.isAbove && Himself == ManagePerson.GI().m_oPlayerPD;

    void OneKeyChange()
    {
        var better = Calculate.BestPieces(Himself).Where(best => Himself.getPDEDByType(best.Key)?.lsName != best.Value.k).Select(best => best.Value.k).ToList();
        if (better.Count == 0) UIManage.GI().Refuse("包袱里没有更好的装备可换。");
        else if (IsBookedAbove) BagL_Click.UseAll(SWBPOneClickType.装备, better);
        else
        {
            StrengthNews.Tell(Himself, Calculate.EquipBest(Himself));
            BagL_Click.ShowChange();
        }
    }
}

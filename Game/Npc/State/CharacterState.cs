using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The numbers of whom a card shows, on three pages in place of the text.</summary>
public sealed partial class CharacterState : Widget
{
    public const string BasePage = "默认", FightPage = "战力", GearPage = "装备";

    M_PData? person;

    public CharacterState()
    {
        Numbers.Parent = this;
        Own(Tabs, setType);
        foreach (var (slot, label) in Gear)
        {
            label.Parent = this;
            label.V.Tapped = () => ClickZB(slot, label.V);
        }
    }

    public IReadOnlyList<BtnC> Tabs { get; } =
        [new() { Name = BasePage, Text = "修为" }, new() { Name = FightPage, Text = "战力" }, new() { Name = GearPage, Text = "装备" }];

    /// <summary>The page that is seen.</summary>
    [ObservableProperty]
    public partial string Page { get; private set; } = BasePage;

    public SheetNumbers Numbers { get; } = new();

    /// <summary>What he has practised, and what he is gifted for.</summary>
    public IReadOnlyList<ValueLabel> Practice { get; } =
        [new("炼体经验"), new("修真经验"), new("炼体资质"), new("修真资质"), new("炼器资质"), new("炼丹资质")];

    public OrderedDictionary<string, ValueLabel> Gear { get; } = new()
    {
        ["武器"] = new("武器"),
        ["铠甲"] = new("铠甲"),
        ["鞋子"] = new("鞋子"),
        ["头盔"] = new("头盔"),
        ["饰品"] = new("饰品"),
        ["灵器"] = new("灵器"),
    };

    /// <summary>Shows the person of that name as he is now.</summary>
    public void setD(string name)
    {
        if (ManagePerson.GI().getPDByName(name, isCheckSon: true) is not { } found) return;
        person = found;
        Numbers.Show(found, Calculate.getBRD_ByPData(found, isAddEquit: true));
        long[] values = [(long)found.m_uBodyExp, (long)found.m_uXiuZhenExp, found.m_uB_ZhiZi, found.m_uX_ZhiZi, found.m_oLS.lq_zz, found.m_oLS.ld_zz];
        for (int i = 0; i < values.Length; i++) Practice[i].Set(values[i]);
        BattleStateMenu.FlushZB_Label(found, Gear);
    }

    public void setType(string type) => Page = type;

    /// <summary>Explains what he wears there.</summary>
    void ClickZB(string slot, Label label)
    {
        if (person?.getPDEDByType(slot)?.getGID(person) is { } worn) GoodsInfoData.ClickShow(label, worn, person);
    }
}

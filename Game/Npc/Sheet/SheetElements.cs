using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The page 五行: how far the person has come with each element.</summary>
public sealed partial class SheetElements : Widget
{
    /// <summary>Experience that is not given to an element yet.</summary>
    public ValueLabel m_oWX_Exp { get; } = new("五行经验");

    [ObservableProperty]
    public partial IReadOnlyList<WH_One> Rows { get; private set; } = [];

    internal void Show(M_PData person)
    {
        m_oWX_Exp.Set((long)person.m_oWH_D.m_oExp);
        var elements = WuXingData.GI();
        var isPlayer = person == ManagePerson.GI().m_oPlayerPD;
        Rows = [.. elements.getWH_List().Select(name => new WH_One(name, elements.getWH_FixC(person.m_oWH_D.m_oDic, name),
            isPlayer ? person.GetWH_ZZ(name) : person.m_uX_ZhiZi, this))];
    }
}

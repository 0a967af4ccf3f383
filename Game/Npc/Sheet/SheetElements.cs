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
        Rows = [.. elements.getWH_List().Select(name => RowOf(person, name, elements))];
    }

    static WH_One RowOf(M_PData person, string name, WuXingData elements)
    {
        var level = elements.getWH_FixC(person.m_oWH_D.m_oDic, name);
        int aptitude = person == ManagePerson.GI().m_oPlayerPD ? person.GetWH_ZZ(name) : person.m_uX_ZhiZi;
        return new(name, elements.getWH_Color(name), level.jj_s + "阶", $"功法+{level.add_rate}%",
            aptitude == 0 ? level.lv_up_exp : level.lv_up_exp * 100 / aptitude, aptitude == 0 ? "未知" : $"{aptitude}");
    }
}

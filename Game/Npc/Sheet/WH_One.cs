namespace Varnok;

/// <summary>One element (五行 WuHang) on the character sheet. A tap on its name explains it.</summary>
public sealed class WH_One : Widget
{
    /// <summary>With a stone of the element its experience counts so many times.</summary>
    public const int WithStone = 10;

    public WH_One(string element, WuXingFixC level, int aptitude, SheetElements page)
    {
        (Name, Parent) = (element, page);
        m_oName.Parent = Raise.Parent = this;
        Raise.cb = () => page.RaiseElement(element);
        (m_oName.Text, m_oName.Tapped) = (element, NameCB);
        m_oDengJie.Text = level.jj_s + "阶";
        m_oShuoMing.Text = $"功法+{level.add_rate}%";
        Aptitude = aptitude;
        Needed = level.isMax ? 0 : aptitude == 0 ? level.lv_up_exp : level.lv_up_exp * 100 / aptitude;
        Price = Math.Max(1, ManagePerson.GI().m_oPlayerPD.getGoodNum(level.StoneFor(element)) >= 1 ? Needed / WithStone : Needed);
    }

    public Label m_oName { get; } = new();
    /// <summary>How far it has come.</summary>
    public Label m_oDengJie { get; } = new();
    /// <summary>What it gives to arts of this element.</summary>
    public Label m_oShuoMing { get; } = new();

    public BtnC Raise { get; } = new() { Text = "升级" };

    /// <summary>Experience up to the next level; 0 at its peak.</summary>
    public int Needed { get; }
    /// <summary>What of it the player has to pay, with the stones that he has.</summary>
    public int Price { get; }
    /// <summary>The person's gift for it; 0 is not known.</summary>
    public int Aptitude { get; }

    void NameCB()
    {
        var text = $"该属性升级需一定的五行经验，如有{InItsColour(Name)}属性的灵石，转化效果将提升{WithStone}倍。";
        if (WuXingData.GI().getDByName(Name) is { } compound)
            text += $"它蕴含 {string.Concat(compound.n_list.Zip(compound.n_rate, (part, rate) => $"{rate}%{InItsColour(part)} "))} 能量。";
        UIManage.GI().ShowExplain(m_oName, Name + "属性", text, "法则");
    }

    static string InItsColour(string element) =>
        UI_Fun.getUILabelStringByS(WuXingData.GI().getWH_Color(element), element);
}

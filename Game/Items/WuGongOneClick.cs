namespace Varnok;

/// <summary>One learned art in a list: its name, how far it has come, and whether it is in use.</summary>
public sealed partial class WuGongOneClick : Widget
{
    const string BasicAttack = "普通攻击";

    public WuGongOneClick()
    {
        m_oNameL.Parent = m_oSp.Parent = this;
        m_oNameL.Tapped = OnTap;
    }

    public Label m_oNameL { get; } = new();
    public Label m_oExpL { get; } = new();
    public Label m_oLvL { get; } = new();
    /// <summary>Name of its level (评价 PingJia).</summary>
    public Label m_oPingJiaL { get; } = new();
    /// <summary>Marks an art in use.</summary>
    public Sprite m_oSp { get; } = new();

    public string m_sName { get; private set; } = "";
    /// <summary>"论道" in a list for debates.</summary>
    public string? m_sStateType { get; private set; }
    public M_PData m_oD { get; private set; } = null!;

    /// <summary>Set by the list's owner: hears a tap in place of the popup, for instance to fill a slot.</summary>
    public Action<WuGongOneClick>? m_oCB { get; set; }

    public void setD(PDWuGongData art, M_PData person, string? state)
    {
        (m_sStateType, m_oD) = (state, person);
        m_sName = art.lsName == "普攻" ? BasicAttack : art.lsName;
        string shown = ManageWuGong.GI().getBRByName(art.lsName) is { } row ? $"{m_sName}({row.getWXType(0)})" : m_sName;
        string? colour = ManageExplains.GI().getExplainByName(m_sName)?.showColor;
        m_oNameL.Text = string.IsNullOrEmpty(colour) ? shown : $"[{colour}]{shown}[-]";
        m_oSp.IsShown = art.isEquip;
        var level = XiuLianWuGong.GI().getDByLV(art.lsLV);
        m_oPingJiaL.Text = level?.name ?? "";
        m_oExpL.Text = $"{art.exp}/{level?.needExp ?? 0}";
        m_oLvL.Text = art.lsLV + "级";
    }

    void OnTap()
    {
        if (m_oCB != null) m_oCB(this);
        else if (ManageExplains.GI().getExplainByName(m_sName) is { } item) ShowArt(item);
    }

    void ShowArt(explainsData item)
    {
        var art = ManageWuGong.GI().getBRByName(m_sName);
        string mood = art is null ? "" : GoodsInfoData.MoodOf(art.AbsorbHPBodyRate, art.AbsorbMPMofaRate);
        UIManage.GI().ShowExplain(m_oNameL, Actions(item.type), item.name, item.explain, item.type, ClickType,
            item.getAddKV(m_oD.getWGData(m_sName)?.lsLV ?? 1, m_oD.m_uXinJing, -1, m_oD, false),
            m_sName == BasicAttack ? "" : BagL_Click.GF(item, mood, true, false));
    }

    List<SWBPOneClickType> Actions(string type)
    {
        bool isPlayer = ReferenceEquals(m_oD, ManagePerson.GI().m_oPlayerPD);
        if (m_sName == BasicAttack) return [];
        List<SWBPOneClickType> actions = [];
        if (type is "内功" or "心法" && (isPlayer || m_sStateType == "论道")) actions.Add(SWBPOneClickType.切换);
        if (isPlayer) actions.Add(SWBPOneClickType.学习);
        return actions;
    }

    void ClickType(SWBPOneClickType action, WinClickShow popup)
    {
        Click(action, m_sName, 0, null, false);
        popup.Close();
    }
}

namespace Varnok;

/// <summary>
/// One learned art in a list: name, level and progress. A tap explains it and offers to study or to use it.
/// </summary>
public sealed partial class WuGongOneClick : Widget
{
    const string BasicAttack = "普通攻击", Spare = "备";

    readonly PDWuGongData art;
    readonly M_PData m_oD;

    public WuGongOneClick(PDWuGongData art, M_PData person, Widget page)
    {
        (this.art, m_oD, Parent) = (art, person, page);
        m_sName = art.lsName == "普攻" ? BasicAttack : art.lsName;
        m_oNameL.Parent = this;
        m_oNameL.Text = ColouredName();
        m_oNameL.Tapped = ManageExplains.GI().getExplainByName(art.lsName) == null ? null : OnTap; // an older version may have taught it
        Seal = !art.isEquip ? "" : art.Row is BR_NG || !B_S_WG_Change.IsSpare(art.idx) ? "用" : Spare;
        var level = XiuLianWuGong.GI().getDByLV(art.lsLV);
        bool isAtPeak = XiuLianWuGong.GI().getDByLV(art.lsLV + 1) == null;
        m_oPingJiaL.Text = level?.name ?? "";
        m_oExpL.Text = isAtPeak ? "已满级" : $"{art.exp}/{level?.needExp}";
        m_oLvL.Text = art.lsLV + "级";
        Progress = !isAtPeak && level is { needExp: > 0 } ? Math.Clamp((float)art.exp / level.needExp, 0, 1) : 1;
    }

    public string m_sName { get; }
    public Label m_oNameL { get; } = new();
    public Label m_oExpL { get; } = new();
    public Label m_oLvL { get; } = new();
    /// <summary>The name of its level (评价).</summary>
    public Label m_oPingJiaL { get; } = new();

    /// <summary>How much of the way to the next level is done, 0 to 1.</summary>
    public float Progress { get; }

    /// <summary>用 for what the person fights with, 备 for what lies ready beside it.</summary>
    public string Seal { get; }

    string ColouredName()
    {
        var text = m_sName;
        if (art.Row is { } definition) text += $"({definition.getWXType(0)})";
        var colour = ManageExplains.GI().getExplainByName(m_sName)?.showColor;
        return string.IsNullOrEmpty(colour) ? text : $"[{colour}]{text}[-]";
    }

    void OnTap()
    {
        var type = ManageExplains.GI().getExplainByName(m_sName)?.type ?? "";
        if (BattleStateMenu.GI()?.Arts is not { } sheet || !sheet.isSelWG()) Explain(type);
        else if (type is "内功" or "心法") UIManage.GI().Refuse("需选择攻击功法。");
        else if (m_sName == BasicAttack) UIManage.GI().Refuse("无法设定普通攻击。");
        else sheet.isChangeWG(art.lsName);
    }

    void Explain(string type)
    {
        List<SWBPOneClickType> actions = [];
        bool isPlayer = m_oD == ManagePerson.GI().m_oPlayerPD;
        bool isMine = isPlayer || IsInDebate || KV.isAbove && DW_Ma.IsCompanion(m_oD.getName());
        if (type is "内功" or "心法" && isMine && !art.isEquip) actions.Add(SWBPOneClickType.切换);
        if (m_sName != BasicAttack && isPlayer && m_oD.getGoodNum(KV.isAbove ? art.lsName + explainsData.Pieces : art.lsName) >= 1) actions.Add(SWBPOneClickType.学习);
        GoodsInfoData.ClickShow(m_oNameL, art, m_oD, actions, (action, popup) =>
        {
            popup.Close();
            if (IsInDebate) PlaceInDebate(type);
            else if (KV.isAbove) AskAbove(action, type);
            else Do(action);
        }, WhereToUse).Fade(action => action == SWBPOneClickType.学习 && (KV.isAbove ? Books.PiecesFor(art) == 0 : Books.WhyNotReadOn(m_oD, art.lsName) != null));
    }

    /// <summary>What lies ready is put in use on another page.</summary>
    string WhereToUse => Seal == Spare && Parent is WuGongWinManage ? "[A1A1A1]先备着。想用它动手，去“更多”里的功法换上。[-]" : "";

    void Do(SWBPOneClickType action)
    {
        if (action == SWBPOneClickType.学习) StrengthNews.Watch(m_oD, Study);
        else if (action == SWBPOneClickType.切换) StrengthNews.Watch(m_oD, Use);
        BagL_Click.ShowChange();
    }

    void Study()
    {
        List<string> news = [];
        UIManage.GI().Accept(Books.ReadOn(m_oD, art.lsName, news), news);
    }

    /// <summary>An inner art takes the place that its type has.</summary>
    void Use()
    {
        if (art.Row is { } definition)
            m_oD.learnNewWG(definition is not BR_NG, art.lsName, -1, art.lsLV);
    }
}

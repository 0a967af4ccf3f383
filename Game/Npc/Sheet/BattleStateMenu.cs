using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The character sheet: everything about one person, and the place to change gear and arts.</summary>
public sealed partial class BattleStateMenu : TopWinBase, IShowsPerson
{
    /// <summary>
    /// The kind of sheet that shows somebody's copy for debates: only arts and points are set apart there.
    /// </summary>
    public const string Debate = "论道";

    const string LastPage = "BattleState_";

    public BattleStateMenu(string type = "")
    {
        m_sStateType = type;
        if (IsDebate)
            Tabs = [.. Tabs.Where(tab => tab.Name is "切换功法" or "切换加点")];
        Arts = new(this);
        Face = TablePersonInfo.Portrait4(() => Himself);
        Own(Face, m_oNameL, Numbers, Arts, Bag, Talents, Elements, BackButton, m_oOneKeyChange, m_oOneKeyGF_Learn);
        Own(Tabs, FlushType);
        Own(m_oBagBtns, ChangeBag);
        foreach (var (slot, label) in Gear)
        {
            label.Window = this;
            label.V.Tapped = () => ClickZB(slot, label.V);
        }
        SetUpPoints();
        BackButton.cb = Remove;
        m_oOneKeyChange.cb = OneKeyChange;
        m_oOneKeyGF_Learn.cb = OneKeyGF_Learn;
    }

    /// <summary>论道, or empty for the person as he is.</summary>
    public string m_sStateType { get; }

    public bool IsDebate => m_sStateType == Debate;

    /// <summary>What its opener does when it is closed.</summary>
    public Action? Closed { get; init; }

    /// <summary>The person shown.</summary>
    public M_PData m_oPD { get; private set; } = null!;

    public Sprite Portrait { get; } = new();
    /// <summary>A tap on the portrait.</summary>
    public BtnC Face { get; }
    public Label m_oNameL { get; } = new();
    public Label Job { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };

    /// <summary>The buttons of the pages; their names are the pages' names. Elements grow only above.</summary>
    public IReadOnlyList<BtnC> Tabs { get; } =
    [
        new() { Name = "切换基础", Text = "装备" }, new() { Name = "战斗属性", Text = "战斗" }, new() { Name = "切换功法", Text = "功法" },
        new() { Name = "切换加点", Text = "属性" }, .. KV.isAbove ? [new BtnC { Name = "查看五行", Text = "五行" }] : Array.Empty<BtnC>(),
    ];

    /// <summary>The page that is seen.</summary>
    [ObservableProperty]
    public partial string m_sGF_Type { get; private set; } = "切换基础";

    /// <summary>The open sheet.</summary>
    public static BattleStateMenu? GI() => Session.Current.Stage.Find<BattleStateMenu>();

    public void Init(M_PData pd)
    {
        m_oPD = pd;
        if (pd != ManagePerson.GI().m_oPlayerPD) // others have no bag to choose from
            m_oOneKeyChange.IsShown = m_oOneKeyGF_Learn.IsShown = false;
        var settings = ManageSetting.GI();
        if (settings.GetString(LastPage) is { Length: > 0 } page) m_sGF_Type = page;
        if (Tabs.All(tab => tab.Name != m_sGF_Type)) m_sGF_Type = Tabs[0].Name;
        if (settings.GetString(LastBag) is { Length: > 0 } kind) m_sNowType = kind;
        Flush();
        Arts.SelClick(ManageExplains.ArtTypes[0]);
    }

    /// <summary>Shows everything anew, after something about the person has changed.</summary>
    public void Flush()
    {
        if (m_oPD_O != null) m_oPD = With(m_oPD_O);
        var fighter = Calculate.getBRD_ByPData(m_oPD, isAddEquit: true);
        (Portrait.Picture, m_oNameL.Text, Job.Text) = (m_oPD.Face, m_oPD.getName(), m_oPD.m_oJob);
        Numbers.Show(m_oPD, fighter);
        FlushGear();
        FlushBag();
        FlushPoints();
        Elements.Show(Himself);
        Talents.Show(Himself);
        Arts.Flush(fighter);
    }

    /// <summary>
    /// A companion has changed. What the sheet shows of him is a copy, made anew here; points that are being tried out
    /// stay.
    /// </summary>
    public void Renew(string name)
    {
        if (IsDebate || m_oPD.getName() != name || ManagePerson.GI().getPDByName(name, isCheckSon: true) is not { } now)
            return;
        if (m_oPD_O == null) m_oPD = now;
        else m_oPD_O = now;
        Flush();
    }

    /// <summary>Turns to a page and remembers it.</summary>
    void FlushType(string page)
    {
        m_sGF_Type = page;
        ManageSetting.GI().SetString(LastPage, page);
    }

    public override void Remove()
    {
        base.Remove();
        Closed?.Invoke();
        StateMenu.GI()?.FlushUI();
    }
}

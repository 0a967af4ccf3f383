using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The player's menu: who he is, and pages with his state, his bag, his arts, his party and the settings.
/// </summary>
public sealed partial class StateMenuManage : TopWinBase, IShowsPerson
{
    internal const string StatePage = "状态";
    const string LastPage = "StateLastType", BagPage = "背包", ArtsPage = "技能", SettingsPage = "设置", PartyPage = "队伍";

    public StateMenuManage()
    {
        Own(Face, m_oTouXiang, m_oName, m_oSex, m_oMoreBtnC, m_oChangeCH, m_oOtherSkills, m_oCloseC, State, Party, Bag,
            Arts, Settings);
        ShowTabs();
        m_oMoreBtnC.cb = More;
        m_oChangeCH.cb = ChangeCH_CB;
        m_oOtherSkills.cb = () => UIManage.GI().ShowOtherSkills(this);
        m_oCloseC.cb = Remove;
    }

    public Sprite m_oTouXiang { get; } = new();
    /// <summary>A tap on the portrait.</summary>
    public BtnC Face { get; } = TablePersonInfo.Portrait4(() => ManagePerson.GI().m_oPlayerPD);
    /// <summary>A tap on it tells what there is to tell about him, where the tables know him.</summary>
    public Label m_oName { get; } = new();
    public Label m_oSex { get; } = new();
    public BtnC m_oMoreBtnC { get; } = new() { Text = "更多" };
    /// <summary>Skills besides the arts, which only sects above teach.</summary>
    public BtnC m_oOtherSkills { get; } = new() { Text = "手艺", IsShown = KV.isAbove };
    public BtnC m_oCloseC { get; } = new() { Text = "返回" };

    /// <summary>
    /// The buttons of the pages; their names are the pages' names. Who goes alone has no page for company.
    /// </summary>
    [ObservableProperty]
    public partial IReadOnlyList<BtnC> Tabs { get; private set; } = [];

    public StateMenu State { get; } = new();
    public DuiWuMenu Party { get; } = new();
    public BagManage Bag { get; } = new();
    public WuGongWinManage Arts { get; } = new();
    public SettingMa Settings { get; } = new();

    /// <summary>The page that is seen.</summary>
    [ObservableProperty]
    public partial string Page { get; private set; } = StatePage;

    public static StateMenuManage? GI() => CStateManage.GI().Open;

    /// <summary>Opens on the page seen last; the arts are never first.</summary>
    public void Init()
    {
        if (ManagePerson.GI().m_oPlayerPD is not { } player) return;
        m_oTouXiang.Picture = player.m_sTouXiang;
        flushName();
        if (CharacterManage.GI().getDByName(player.getName()) is { } himself)
            m_oName.Tapped = () => CharacterManage.GI().ShowCharacterWin(himself, type: CW_TypeEnum.仅返回);
        m_oSex.Text = G_Fun.FemaleS(player.isFeMale);
        string last = ManageSetting.GI().GetString(LastPage);
        OnMyClick(last is "" or ArtsPage || Tabs.All(tab => tab.Name != last) ? StatePage : last);
    }

    /// <summary>
    /// Next time it opens on the state: who left through the settings doesn't look for them where he arrives.
    /// </summary>
    public static void ForgetPage() => ManageSetting.GI().DeleteKey(LastPage);

    /// <summary>Turns to a page.</summary>
    public void OnMyClick(string s)
    {
        ManageSetting.GI().SetString(LastPage, s);
        Page = s;
        switch (s)
        {
            case StatePage: State.FlushUI(); break;
            case PartyPage: Party.Flush(); break;
            case BagPage: Bag.Open(); break;
            case ArtsPage: Arts.Flush(); break;
            default: Settings.Open(); break;
        }
    }

    void ShowTabs()
    {
        bool hasCompany = Page == PartyPage || ManagePerson.GI().m_oPlayerPD.Companions.Any();
        string?[] pages = [StatePage, hasCompany ? PartyPage : null, BagPage, ArtsPage, KV.isEditMode ? null : SettingsPage]; // whoever draws has his own tools
        Tabs = [.. pages.OfType<string>().Select(page => new BtnC { Name = page, Text = page })];
        Own(Tabs, OnMyClick);
    }

    /// <summary>Somebody has come along, or gone home.</summary>
    internal void FlushParty()
    {
        ShowTabs();
        Party.Flush();
    }

    /// <summary>The bag's cells are the player's own, whichever page is seen.</summary>
    public void Flush()
    {
        Bag.Flush();
        if (Page == StatePage) State.FlushUI();
        if (Page == PartyPage) Party.Flush();
        if (Page == ArtsPage) Arts.Flush();
    }

    /// <summary>The whole character sheet.</summary>
    void More() => UIManage.GI().ShowPD_FT_Win(this, ManagePerson.GI().m_oPlayerPD);

    public override void TapGround() => Remove();
}

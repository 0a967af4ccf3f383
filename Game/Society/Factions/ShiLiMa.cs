using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>What the faction's page shows: its cities, its people, or who is sent to one of the cities.</summary>
public enum ShiLiPage { Cities, People, Sending }

/// <summary>
/// The player's faction (势力 ShiLi). This window shows it; the rules by which factions win and lose cities stand in the
/// other files of the class.
/// </summary>
public sealed partial class ShiLiMa : TopWinBase
{
    /// <summary>Who leads the other faction of the story.</summary>
    public const string Rival = "庞烈川";

    public ShiLiMa()
    {
        Own(m_oTitleL, m_oSumMoneyL, m_oCityNumL, m_oPersonNumL, m_oNoPD_DefL, m_oPaiQianNoBodyL, m_oChangeMode, m_oRes,
            m_oClose);
        (m_oChangeMode.cb, m_oRes.cb, m_oClose.cb) = (() => ChangeToMode(Page == ShiLiPage.Cities), OpenResources, Back);
        m_oRes.IsShown = Manage.IsOnline;
    }

    public Label m_oTitleL { get; } = new() { Text = "势力" };
    public Label m_oSumMoneyL { get; } = new();
    public Label m_oCityNumL { get; } = new();
    public Label m_oPersonNumL { get; } = new();
    /// <summary>Nobody holds the city.</summary>
    public Label m_oNoPD_DefL { get; } = new();
    /// <summary>Nobody is left who could be sent.</summary>
    public Label m_oPaiQianNoBodyL { get; } = new();
    public BtnC m_oChangeMode { get; } = new();
    /// <summary>What its cities dig out of the ground; only the shared world counts that.</summary>
    public BtnC m_oRes { get; } = new() { Text = "资源" };
    public BtnC m_oClose { get; } = new() { Text = "返回" };

    public ObservableCollection<ShiLiCityOne> Cities { get; } = [];
    /// <summary>The members; while people are sent, those who are in the city already.</summary>
    public ObservableCollection<ShiLiPersonOneP> People { get; } = [];
    /// <summary>Who could be sent there.</summary>
    public ObservableCollection<ShiLiPersonOneP> Candidates { get; } = [];

    [ObservableProperty]
    public partial ShiLiPage Page { get; private set; }

    public ShiLiData m_oSL_Data { get; private set; } = new();

    /// <summary>What whoever leads nobody yet reads. It only happens in the shared world.</summary>
    public string NoPeople { get; } = "眼下没有人跟你。\n聚义厅里有请得动的，请来了，就在这儿。";

    /// <summary>The city to which people are sent.</summary>
    public string m_sPaiQ_CityS { get; private set; } = "";

    public static ShiLiMa? GI() => Session.Current.Stage.Find<ShiLiMa>();

    /// <summary>Under whose name the player's faction goes.</summary>
    public static string OwnFaction => Manage.IsOnline ? Manage.GI().m_sNickName : Manage.HeroOfTheStory;

    internal static ICityMap? Map => Session.Current.Screen as ICityMap;

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    static ShiLiData? FactionOf(string leader) => ManageSave.GI().getSLD_ByName(leader);

    /// <summary>Opens with the faction's cities, or with the question whom to send to one of them.</summary>
    public void Init(string send)
    {
        m_oSL_Data = FactionOf(OwnFaction) ?? new();
        if (send.Length > 0) InitSend(send);
        else ChangeToMode(isPerson: false);
    }

    protected override void OnStart()
    {
        base.OnStart();
        NC.DC().AddO(new(NC_Msg.PersonInfoShow4Table, _ => { foreach (var member in People.Concat(Candidates)) member.FlushPlace(); }, this));
    }

    protected override void OnRemoved() => NC.DC().RemoveO(this);

    /// <summary>In the shared world people are sent from the list of cities.</summary>
    public override void Back()
    {
        if (Manage.IsOnline && Page == ShiLiPage.Sending) ChangeToMode(isPerson: false);
        else Remove();
    }

    public void ChangeToMode(bool isPerson)
    {
        Clear(isPerson ? ShiLiPage.People : ShiLiPage.Cities);
        m_oChangeMode.Text = isPerson ? "查看地域" : "查看人物";
        if (Manage.IsOnline) m_oTitleL.Text = Player.getName() + "势力"; // an heir who went ahead leads it under his own name
        if (isPerson) foreach (string member in m_oSL_Data.dicPD_Name.Keys) People.Add(Member(member));
        else InitCity();
        m_oPersonNumL.Text = $"部下人数：{m_oSL_Data.dicPD_Name.Count}";
    }

    /// <summary>In the shared world a city was won or lost while he reads. Nobody is sent to one that isn't his any more.</summary>
    void FlushLand()
    {
        if (Page == ShiLiPage.Sending && Told(m_sPaiQ_CityS) is { IsOwn: true }) InitSend(m_sPaiQ_CityS);
        else ChangeToMode(Page == ShiLiPage.People);
    }

    /// <summary>In the shared world half of it is earned in a year.</summary>
    void InitCity()
    {
        var income = CityMa.GI().GetPlayerCityAdd();
        int part = Manage.IsOnline ? 2 : 1;
        foreach (var (place, money) in income)
            Cities.Add(new(this, Map!.getCityPosD()!.PosData[place], money / part, PeopleAt(place)));
        m_oSumMoneyL.Text = $"{(Manage.IsOnline ? "总年收入" : "总月收入")}：{income.Values.Sum() / part}两";
        m_oCityNumL.Text = $"占领地域：{income.Count}";
    }

    string PeopleAt(string place) => string.Join('，', Stationed(place)) is { Length: > 0 } people ? people : "无";

    List<string> Stationed(string place) => (getCityDic(m_oSL_Data).GetValueOrDefault(place) ?? []).FindAll(member => Holds(member, place));

    /// <summary>In the shared world whoever merely lives near a city doesn't hold it, though somebody of his name may do it for another.</summary>
    static bool Holds(string member, string place) => !Manage.IsOnline || Told(place) is { IsOwn: true, defend: { } guards } && guards.Contains(member);

    /// <summary>Where somebody serves, or lives meanwhile.</summary>
    internal static string WhereIs(string member, string place) =>
        Holds(member, place) ? Told(place)?.name ?? "主城" : DW_Ma.IsCompanion(member) ? "跟着你" : "老宅";

    /// <summary>Who holds the city, and who could be sent there.</summary>
    public void InitSend(string s)
    {
        Clear(ShiLiPage.Sending);
        m_sPaiQ_CityS = s;
        m_oTitleL.Text = "派遣到" + (Manage.IsOnline ? Told(s) : Map?.getCityD_ByPos(s))?.name;
        var stationed = Stationed(s);
        foreach (string member in stationed) People.Add(Member(member));
        foreach (string member in getCityDic(m_oSL_Data).Values.SelectMany(members => members).Except(stationed))
            if (!StaysHome(member)) Candidates.Add(Member(member));
        m_oNoPD_DefL.Text = People.Count == 0 ? "此地无人驻守" : "";
        m_oPaiQianNoBodyL.Text = Candidates.Count > 0 ? "" : m_oSL_Data.dicPD_Name.Count > 0 ? "已经没有其他人员" : NoPeople;
    }

    /// <summary>Somebody goes to a city, and defends it from now on.</summary>
    public void OnClickPaiQiang(string s, string toCityS)
    {
        if (m_oSL_Data.dicPD_Name.TryGetValue(s, out string? from) && Holds(s, from)) Told(from)?.Relieve(s);
        Told(toCityS)?.Station(s);
        Serve(m_oSL_Data, s, toCityS);
        if (Manage.IsOnline) Map?.ChangeECD();
        bool isAtHome = !Manage.IsOnline && toCityS == PlaceKey.Of(Home);
        if (!isAtHome && DW_Ma.IsCompanion(s))
            ChatWindow.GI().addText(ChatWindow.GI().getRoleSayS(s, Manage.IsOnline ? "这儿我看着。你出门喊一声，我交代一句就来。" : "名字先记在那边，脚还跟着你。真打起来，我先过去站好。"));
        Map?.FlushCities();
        Session.Current.AskForSave();
        InitSend(m_sPaiQ_CityS);
        if (!Manage.IsOnline && !isAtHome) TellWhoWaits(toCityS);
    }

    /// <summary>Beside the player only so many stand on the wall. He had better know before the day on which they are needed.</summary>
    void TellWhoWaits(string city)
    {
        var sent = Stationed(city).FindAll(member => member != Manage.HeroOfTheStory && !StaysHome(member));
        const int beside = Lineup.OwnSide - 1;
        if (sent.Count > beside)
            UIManage.GI().ShowCenterText($"阵前站得下三个人：你，{string.Join('，', sent[..beside])}。{string.Join('、', sent[beside..])}在后头烧水。要换人，先把前头的派走。");
    }

    void Clear(ShiLiPage page)
    {
        Cities.Clear();
        People.Clear();
        Candidates.Clear();
        m_oNoPD_DefL.Text = m_oPaiQianNoBodyL.Text = "";
        (Page, m_oChangeMode.IsShown) = (page, page != ShiLiPage.Sending);
    }

    ShiLiPersonOneP Member(string name) => new(this, name, m_oSL_Data.dicPD_Name[name]);

    void OpenResources()
    {
        if (Manage.IsOnline) UIManage.GI().ShowRes_Win(this);
        else UIManage.GI().Refuse("该功能在自由模式中开放。");
    }
}

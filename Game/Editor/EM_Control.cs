using System.Globalization;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>The tools of the editor, and the map that they work on. Each kind of tool has a file of its own.</summary>
public sealed partial class EM_Control : IMapEditor
{
    const string Chosen = "LastEM_Control", Settings = "EM_C_Setting";

    readonly EM_UIMa desk;

    public EM_Control(EM_UIMa desk)
    {
        this.desk = desk;
        sel_list = new() { ["新建地点"] = m_oNewPlace, ["删除地点"] = m_oDelPlace, ["打开行动"] = m_oOpenAction };
        (m_oNewPlace.cb, m_oDelPlace.cb, m_oOpenAction.cb) = (ShowNewPlace, () => SelBtn(m_oDelPlace.Text), () => SelBtn(m_oOpenAction.Text));
        (m_oAddPerson.cb, m_oEventList.cb, m_oFB_EventList.cb) = (() => desk.TurnTo(AddPerson), () => desk.TurnTo(EventList), () => desk.TurnTo(FB_EventList));
        (m_oMapList.cb, fullHP.cb, GoBack.cb, Redraw.cb) = (() => desk.TurnTo(MapList), fullHP_CB, Leave, () => desk.TurnTo(Turn));
        Myself.cb = () => Map.Top.State.Click();
        foreach (var tool in (BtnC[])[.. Brushes, Myself, fullHP, GoBack, Redraw]) tool.Window = desk;
        if (ManageSetting.GI().GetString(Settings) is { Length: > 0 } kept) m_oSettting = Remembered(kept);
    }

    public EM_Tool m_oNewPlace { get; } = new() { Text = "新建地点" };
    public EM_Tool m_oDelPlace { get; } = new() { Text = "删除地点" };
    public EM_Tool m_oOpenAction { get; } = new() { Text = "打开行动" };
    public BtnC m_oAddPerson { get; } = new() { Text = "添加人物" };
    public BtnC m_oEventList { get; } = new() { Text = "事件列表" };
    public BtnC m_oFB_EventList { get; } = new() { Text = "副本事件" };
    public BtnC m_oMapList { get; } = new() { Text = "地图列表" };
    public BtnC fullHP { get; } = new() { Text = "回满气血" };
    /// <summary>Lays everything down, and looks where to go from here.</summary>
    public BtnC GoBack { get; } = new() { Text = "收起图纸" };

    /// <summary>What he has been given, and how he is.</summary>
    public BtnC Myself { get; } = new() { Text = "看看自己" };
    /// <summary>A guest would like to draw as well, or the maker to be a guest.</summary>
    public BtnC Redraw { get; } = new();

    /// <summary>Whatever changes the map.</summary>
    BtnC[] Brushes => [.. sel_list.Values, m_oAddPerson, m_oEventList, m_oFB_EventList, m_oMapList];

    /// <summary>The tools of which one can be in hand.</summary>
    public OrderedDictionary<string, EM_Tool> sel_list { get; }

    public EM_C_Setting m_oSettting { get; private set; } = new() { m_bIsGuest = true };

    /// <summary>The map as it was saved last.</summary>
    public MapFiles Files { get; private set; } = new();

    static ExploreManage Map => ExploreManage.GI()!;

    public static EM_Control? GI() => EM_UIMa.GI()?.m_oControl;

    void Leave()
    {
        if (desk.MayLeave(Leave)) UIManage.GI().ShowStartWin();
    }

    bool isSelDel() => m_oDelPlace.IsChosen;

    bool isOpenAction() => m_oOpenAction.IsChosen;

    /// <summary>Takes a tool in hand, or lays it down again.</summary>
    void SelBtn(string key)
    {
        desk.ClearNewPlaces();
        m_oNewPlace.IsChosen = false;
        foreach (var (name, tool) in sel_list) tool.IsChosen = name == key && !tool.IsChosen;
        if (m_oOpenAction.IsChosen)
        {
            desk.TurnTo(desk.RemoveGo); // who stands there lies below
            UIManage.GI().ShowCenterText("再点一个人，写他说什么、你能答什么");
        }
        if (m_oDelPlace.IsChosen) UIManage.GI().ShowCenterText("再点要去掉的地点");
        if (sel_list.GetValueOrDefault(key)?.IsChosen == true) ManageSetting.GI().SetString(Chosen, key);
        else ManageSetting.GI().DeleteKey(Chosen);
    }

    /// <summary>
    /// Everything is loaded: the tool of last time is in hand again, unless it destroys, and the maker stands where he stood.
    /// </summary>
    public void LoadEnd()
    {
        if (ManageSetting.GI().GetString(Chosen) is { Length: > 0 } key && key != m_oDelPlace.Text) SelBtn(key);
        if (!IsGuest && m_oSettting.m_oLastPos is { } last && (last.x, last.y) != Map.getNowPos()) GoToMapPos((last.x, last.y));
        if (IsBare && IsGuest) LayOut(isGuest: false);
        else ShowBrushes();
    }

    void Welcome()
    {
        ChatWindow.GI().Report(IsBare ? FirstSteps : IsGuest ? Invitation : Reminder);
        hasRead = !IsBare && !IsGuest;
    }

    /// <summary>Nothing is drawn yet.</summary>
    bool IsBare => Files is { Places.Count: <= 1, Persons.Count: 0 };

    public bool IsGuest => isWalking || m_oSettting.m_bIsGuest;

    /// <summary>What counts as remembered on this map: the events that are on, and that a guest is one.</summary>
    internal List<string> Marks => IsGuest ? [.. m_oSettting.m_oCondiList, MapTables.LooksAround] : m_oSettting.m_oCondiList;

    /// <summary>Its maker tries the map as a guest would.</summary>
    bool isWalking;

    /// <summary>Whoever takes up the brushes reads how they are used.</summary>
    void Turn()
    {
        LayOut(!IsGuest);
        if (!IsGuest && !hasRead) ChatWindow.GI().Report(Reminder);
        hasRead |= !IsGuest;
    }

    /// <summary>He has read today how they are used.</summary>
    bool hasRead;

    /// <summary>Puts the brushes out of a guest's way, or back.</summary>
    void LayOut(bool isGuest)
    {
        (isWalking, m_oSettting.m_bIsGuest) = (isGuest, false);
        foreach (var tool in sel_list.Values) tool.IsChosen = false;
        desk.ClearNewPlaces();
        ShowBrushes();
        FlushMap();
    }

    void ShowBrushes()
    {
        Redraw.Text = IsGuest ? "改这张图" : "只走走看";
        foreach (var brush in Brushes) brush.IsShown = !IsGuest;
    }

    const string Invitation = "这地方是别人画的，请你来走走。点路那头的地方就过去，点谁，谁就同你说话。\n"
        + "一口气走完：合上以后再来，又从头走起，得的东西也不留。";

    /// <summary>For whoever comes back after a week.</summary>
    static string Reminder => "要改一处地方，站上去，再点它一下。要改谁说的话，先点“打开行动”，再点他。\n"
        + $"要送给朋友：把文件夹“{Path.GetDirectoryName(SaveData.PathOf(GI()!.getMapFile()))}”整个拷给他，放进他那边同样的地方。"
        + "他要是也画过，先把自己那份“100”收好，不然就盖掉了。他从状态里的设置返回主界面，右上角进来，从头一块地走起。";

    const string FirstSteps = "第一块地已经替你铺好了。站在上头，再点它一下，给它起个名字。\n"
        + "点“新建地点”，再点地边上的加号，地就宽了。\n"
        + "点“添加人物”，请谁来站着。点“打开行动”，再点他，写他说什么、你能答什么。\n"
        + "画到哪儿，就在这张桌上玩到哪儿。下回返回主界面，从右上角进来，地图还在，你也站在原处；试玩时得的东西不留。";

    /// <summary>Remembers where the maker stands, and which events are on.</summary>
    internal void KeepSetting()
    {
        var (x, y) = desk.Map.getNowPos();
        if (Files.At((x, y)) != null) m_oSettting.m_oLastPos = new() { x = x, y = y };
        ManageSetting.GI().SetString(Settings, G_Fun.getObToJosn(m_oSettting, Formatting.Indented));
    }

    static EM_C_Setting Remembered(string kept)
    {
        try { return G_Fun.getObFromJosn<EM_C_Setting>(kept) ?? new(); }
        catch (JsonException) { return new(); }
    }

    /// <summary>The keys under which the files of the map are kept.</summary>
    string getMapFile() => Manage.getPlaceFileName(Manage.OnlineChapter, m_oSettting.m_oLastID);
    string getPersonPosFile() => Manage.getPosFileName(Manage.OnlineChapter, m_oSettting.m_oLastID);
    string getMCA_File() => Manage.getActionFileName(Manage.OnlineChapter, m_oSettting.m_oLastID);
    /// <summary>Which events are on goes with the map: at a friend's nobody would stand there.</summary>
    string getSwitchFile() => ExploreManage.getFileName("config_switched_on", Manage.OnlineChapter, m_oSettting.m_oLastID);

    string Number => m_oSettting.m_oLastID.ToString(CultureInfo.InvariantCulture);
}

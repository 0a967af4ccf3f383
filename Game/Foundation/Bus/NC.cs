namespace Varnok;

/// <summary>
/// The bus (NC = notification center): whoever posts a message has been heard by every listener when the call returns,
/// in the order in which they began to listen. A listener that fails is logged and ends that delivery.
/// </summary>
public sealed class NC
{
    /// <summary>Messages too frequent for the log of posts.</summary>
    static readonly HashSet<NC_Msg> unlogged =
    [
        NC_Msg.SpringPanelBegin, NC_Msg.SpringPanelFinish, NC_Msg.roleActionStart, NC_Msg.roleActionEnd,
        NC_Msg.PersonInfoFlush4OneLabel, NC_Msg.UISetPositon,
    ];

    /// <summary>Listeners of each message. Guarded by itself, and so are its lists.</summary>
    readonly Dictionary<NC_Msg, List<NC_Event>> m_dicEvent = [];

    /// <summary>The running game's bus (DC = default center).</summary>
    public static NC DC() => Session.Current.Bus;

    public void AddO(NC_Event _event)
    {
        lock (m_dicEvent)
        {
            if (!m_dicEvent.TryGetValue(_event.name, out var listeners)) m_dicEvent[_event.name] = listeners = [];
            listeners.Add(_event);
        }
    }

    /// <summary>Ends one registration of this owner for every message.</summary>
    public void RemoveO(object observer)
    {
        lock (m_dicEvent)
            foreach (var message in m_dicEvent.Keys.ToArray()) RemoveO(observer, message);
    }

    /// <summary>Ends one registration of this owner for one message.</summary>
    public void RemoveO(object observer, NC_Msg name)
    {
        lock (m_dicEvent)
        {
            var listeners = m_dicEvent[name];
            int at = listeners.FindIndex(listener => ReferenceEquals(listener.m_oObject, observer));
            if (at < 0) return;
            listeners.RemoveAt(at);
            if (listeners.Count == 0) m_dicEvent.Remove(name);
        }
    }

    public void Post(NC_Msg aName, object? _from, object? aData = null) => Post(new Notification(_from, aName, aData));

    public void Post(Notification no)
    {
        if (KV.GI().bIsShowPostMsgLog && !unlogged.Contains(no.name)) LogPost(no);
        List<NC_Event>? listeners;
        lock (m_dicEvent) if (!m_dicEvent.TryGetValue(no.name, out listeners)) return;
        try
        {
            // By place and not by copy: who begins to listen now hears this message too.
            for (int i = 0; At(listeners, i) is { } listener; i++) listener.m_oEvent(no);
        }
        catch (Exception problem)
        {
            GameLog.Current.Error($"{no.name} {problem}");
        }
    }

    /// <summary>Forgets every listener.</summary>
    public void Clear() { lock (m_dicEvent) m_dicEvent.Clear(); }

    NC_Event? At(List<NC_Event> listeners, int i) { lock (m_dicEvent) return i < listeners.Count ? listeners[i] : null; }

    static void LogPost(Notification no) => G_Fun.Log(no.name == NC_Msg.InitGameMsg
        ? $"<color=red>Post {no.name}(</color> {no.data}"
        : $"<color=red>{Environment.CurrentManagedThreadId} Post {no.name}(</color>");
}

/// <summary>One listener of the bus: which message, what to do, and whose it is.</summary>
public sealed class NC_Event(NC_Msg name, Action<Notification> handler, object owner)
{
    public readonly NC_Msg name = name;
    public readonly Action<Notification> m_oEvent = handler;
    public readonly object m_oObject = owner;
}

/// <summary>An actor that listens to the bus; it stops listening when it leaves the stage.</summary>
public abstract class NC_Parent : Actor
{
    /// <summary>Listens to a message for as long as it lives.</summary>
    protected void Listen(NC_Msg message, Action<Notification> handler) =>
        NC.DC().AddO(new NC_Event(message, handler, this));

    protected override void OnRemoved() => NC.DC().RemoveO(this);
}

/// <summary>
/// The messages that travel on the game's bus (NC = notification center), by number. The yearly life uses three of them:
/// <see cref="InitGameMsg"/>, a step of the start is done; <see cref="DelayCB"/>, run an action later; and
/// <see cref="runHeroUIFlush"/>, a day's end has work for the queue. The others belong to the story's days and battles.
/// </summary>
public enum NC_Msg
{
    NullEnum, ApplicationQuit, allRoleInitOver, BR_Dead4View, BattleStart, BattleEnd, BattleEnd4TimeOver, BattleEndOver,
    BattleForcedEnd, BattleReload, BattleShowPlayerAction, Click_BtnTaskSelOne, Click_Time, Click_BattleSV, Click_TimeStart,
    Click_SelRoleTask, Click_SelRoleTaskOK, Click_SelRoleTaskSell, Click_SelRoleTask4PaMenu, Click_CalendarLabel,
    Click_CalendarOneKey, Click_BtnPASelCategory, Click_PlayerLabel, DayEnd, DelayCB, Del_LabelCenter, DoubleClickPlotEvent,
    startDayBattle, endDayBattle, Event_ManageStartOver, Flush_PersonLayer, FlushPlayerBag4One, FlushPlayer4CompleteAllAction,
    FlushPlayer4TimeAction, Goto_BottomMenu, GameSaveEnd, InitGameMsg, monthEnd, MB_OneAtkLCreate, MB_OneAtkLShowEnd,
    MainSV_Event, MainMenu_Event, onEnterPage, onEnterTaskPage, onLeftPage, WorldTimeEnd, StartOneBattle, StartOneBattleRec,
    StartOneBattleRec4Save, SpringPanelBegin, SpringPanelFinish, ShowPlotEvent, UISetPositon, PlotShowEnd, PlotBtnClick,
    PlotBtnShowEnd, PlotPanelOnPress, PersonInfoFlush4OneLabel, PersonInfoShow4Table, removePsTable, runHeroUIFlush,
    runBattleActionFlush, roleActionStart, roleActionEnd, onUpdateRank, SetGamePause, SetGameStart, Show_LabelCenter,
    Show_PersonInfoWin, Show_PersonWGInfoWin, ShowNowTime4Calendar, Tutorial_Run4Tag, Tutorial_OneStartEnd, Tutorial_OneClick,
    Tutorial_OneClick_BG, Tutorial_OnePlotShowEnd, Tutorial_OneEventEnd, Win_RankTableReset, Win_RankTableClose, weekEnd,
    Ads_Show, Ads_End,
}

/// <summary>
/// Content of a message that needs more than one value, such as the seconds and the action of a delay.
/// </summary>
public sealed class PostMsg
{
    public string? type;
    public object? o1;
    public object? o2;
    public object? o3;
}

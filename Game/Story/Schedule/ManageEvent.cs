namespace Varnok;

/// <summary>
/// The events that can be put into a day. The story of one that was planned is told at its hour, and what comes of it decides
/// itself there.
/// </summary>
public sealed class ManageEvent
{
    eventsDataList table = new();

    public static ManageEvent GI() => Session.Current.StoryEvents;

    public void onStart()
    {
        table = Manage.getTable<eventsDataList>("config_events.json");
        foreach (var one in table.data.Values) table.name_data.Add(one.name, one);
    }

    public OrderedDictionary<string, eventsData> getEventDic4Name() => table.name_data;

    public eventsData? getEventDByName(string name) => table.name_data.GetValueOrDefault(name);

    /// <summary>
    /// Tells the event of a quarter that has just begun, and adds what it pays and its fight to the quarter. False when nobody
    /// wrote it.
    /// </summary>
    public bool startEvent(PlayerAction quarter) =>
        ManagePerson.GI().m_oPlayerPD.getPlanned(quarter.Time) is { isTold: false } planned && Tell(planned, quarter.Time, tale =>
        {
            quarter.m_oAD.AddRange(tale.Paid);
            if (tale.Told.Length > 0) quarter.introduce = tale.Told;
            if (tale.Fight != null) quarter.Keep(tale.Fight);
        });

    /// <summary>
    /// Tells what happened to the player while he slept on it: the events of days that nobody watched, one after the
    /// other.
    /// </summary>
    /// <param name="then">Follows when all of them have been heard.</param>
    public void startEvent(Action? then = null)
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (player.getUntoldEvent() is { } planned)
        {
            player.flushHPMP(); // whatever has hurt him came later
            if (Tell(planned, player.PlannedAt(planned.name).First(), _ =>
            {
                player.flushHPMP(); // and he has slept since
                startEvent(then);
            })) return;
        }
        then?.Invoke();
    }

    bool Tell(PASaveD planned, TimeBase time, Action<PlotAddItems> ended) =>
        getEventDByName(planned.name) is { } happening && PlotAddItems.Open(happening.file_name, Intro(time), tale =>
        {
            planned.isTold = true;
            ended(tale);
        }, happening.ground);

    static string Intro(TimeBase time) =>
        $"{time.getTimeString()}{(time.Day < TimeManage.SecondPhase ? "" : "，有一天")}{time.Part}，你出门走走。";

    public sealed class eventsDataList
    {
        public OrderedDictionary<string, eventsData> data = [];
        public OrderedDictionary<string, eventsData> name_data = [];
    }
}

/// <summary>Something that happens in town, for whoever goes there.</summary>
public sealed class eventsData
{
    public string id = "", name = "";
    /// <summary>What the list says about it, and what one may expect.</summary>
    public string introduce = "", target_reward = "";
    /// <summary>The file of its story.</summary>
    public string file_name = "";
    /// <summary>Where a fight in it is seen.</summary>
    [Names(Named.Scene)] public string ground = BattleStages.Usual;
    public int event_weight;
}

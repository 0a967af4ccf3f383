namespace Varnok;

/// <summary>
/// The events that can be put into a day. The story of one that was planned is told after the day, and what comes of it decides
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

    /// <summary>Tells what happened to the player while he slept on it: the events of days that are over, one after the other.</summary>
    public void startEvent()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (player.getUntoldEvent() is not { } planned || getEventDByName(planned.name) is not { } happening) return;
        PlotAddItems.Open(happening.file_name, Intro(player, planned.name), () =>
        {
            planned.isTold = true;
            player.flushHPMP(); // it was yesterday, and he has slept since
            Session.Current.AskForSave();
            startEvent();
        });
    }

    static string Intro(M_PData player, string happening)
    {
        var time = player.PlannedAt(happening).First();
        return $"{player.getName()}在{time.getTimeString()}{time.Part}{UI_Fun.getColorStringByTag("探索")}中...";
    }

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
    public int event_weight;
}

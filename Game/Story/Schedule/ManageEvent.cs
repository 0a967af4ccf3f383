namespace Varnok;

/// <summary>
/// The events that can be put into a day. One that was planned waits for its quarter; then its story is told, and what comes of
/// it decides itself there.
/// </summary>
public sealed class ManageEvent
{
    eventsDataList table = new();

    /// <summary>Events whose hour has come, in the order of the day.</summary>
    readonly Queue<PlayerAction> waiting = [];

    /// <summary>
    /// Tells the story of an event (<see cref="PlayerAction.plot_data"/> names its file) and calls back when it has ended, however
    /// it did. As long as nobody can tell stories, events are not offered.
    /// </summary>
    public Action<PlayerAction, Action>? ShowPlot { get; set; }

    public static ManageEvent GI() => Session.Current.StoryEvents;

    public void onStart()
    {
        table = Manage.getTable<eventsDataList>("config_events.json");
        foreach (var one in table.data.Values) table.name_data.Add(one.name, one);
    }

    public OrderedDictionary<string, eventsData> getEventDic4Name() => table.name_data;

    public eventsData? getEventDByName(string name) => table.name_data.GetValueOrDefault(name);

    /// <summary>The player spent a quarter on it.</summary>
    public void runEventPA(PlayerAction action) => waiting.Enqueue(action);

    /// <summary>Tells what waits, one after the other.</summary>
    public void startEvent()
    {
        if (ShowPlot != null && waiting.TryDequeue(out var action)) ShowPlot(action, startEvent);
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

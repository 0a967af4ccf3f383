namespace Varnok;

/// <summary>All that one can do with a quarter of a day: what is offered when, and what comes of it.</summary>
public sealed partial class ManageAction
{
    const string EventTemplate = "事件模板";

    PlayerActionList table = new();

    public static ManageAction GI() => Session.Current.DayActions;

    public void startByData()
    {
        table = Manage.getTable<PlayerActionList>("config_player_action.json");
        foreach (var action in table.data.Values) table.name_data.Add(action.name, action);
    }

    /// <summary>Looks the keys of every action up, and makes one of each event.</summary>
    public void initOver()
    {
        foreach (var action in table.data.Values) action.initAddKey();
        initGenPA();
    }

    /// <summary>Each week people speak of another event; it is offered until the player has been there.</summary>
    void initGenPA()
    {
        if (!table.name_data.Remove(EventTemplate, out var template)) return;
        int week = 0;
        foreach (var (name, happening) in ManageEvent.GI().getEventDic4Name())
        {
            var action = G_Fun.Copy(template);
            (action.name, action.introduce, action.plot_data, action.ground) = (name, happening.introduce, happening.file_name, happening.ground);
            (action.isGenPA, action.uPACategory, action.FirstWeek) = (true, PACategory.事件, ++week);
            action.initAddKey();
            table.name_data.Add(name, action);
        }
    }

    public OrderedDictionary<string, PlayerAction> getDicAction() => table.name_data;

    public PlayerAction? getPAByName(string name) => table.name_data.GetValueOrDefault(name);

    /// <summary>
    /// What stands at an hour: the most urgent first. Some come by themselves, the others are there to choose from.
    /// </summary>
    public IEnumerable<PlayerAction> getPAListByTB(TimeBase time, bool isOnlyAuto) =>
        table.name_data.Values.Where(action => action.isAuto == isOnlyAuto && action.IsOn(time)).OrderByDescending(action => action.Rank);

    /// <summary>What somebody may do with a quarter.</summary>
    public List<PlayerAction> getPlayerActionListByTB(TimeBase time, M_PData person)
    {
        List<PlayerAction> usable = [];
        foreach (var action in getPAListByTB(time, isOnlyAuto: false))
        {
            var answer = action.isCanUse(time, person);
            if (answer != PACanDoCheck.Remove) usable.Add(action);
            if (answer == PACanDoCheck.BreakAndAdd) break;
        }
        return usable;
    }

    /// <summary>The event that holds a quarter: nothing else can be done then.</summary>
    public PlayerAction? getEvent(TimeBase time) =>
        getPAListByTB(time, isOnlyAuto: false).FirstOrDefault() is { Rank: > 0 } first ? first : null;

    public bool isEventDay(TimeBase time) => getEvent(time) != null;

    /// <summary>What a day is known for.</summary>
    public PlayerAction? getTopTimePA(int day) =>
        TimeBase.PartsOf(day).Select(getEvent).Where(action => action != null).MaxBy(action => action!.priority);

    /// <summary>Fills a quarter of somebody's day by lot; it stays as it was when there is nothing to do.</summary>
    public void getRandPA(M_PData person, TimeBase time)
    {
        if (G_Fun.getListRand(getPlayerActionListByTB(time, person)) is { } action) person.Plan(time, action.name);
    }

    public sealed class PlayerActionList
    {
        public OrderedDictionary<string, PlayerAction> data = [];
        public OrderedDictionary<string, PlayerAction> name_data = [];
    }
}

namespace Varnok;

/// <summary>What somebody did in the world (IG = in game): who, what, when and where.</summary>
public sealed record IGWorldEvent(string Person, string Event, string Time, string Scene)
{
    public string getEventString() => $"{Person}_{Time}_在{Scene}_{Event}";
}

/// <summary>Everything that people did with their days, found by any of its four parts. People talk about it.</summary>
public sealed class ManageIGWorldEvent
{
    /// <summary>Stands for everybody, everything, any time or any place.</summary>
    public const string All = "*";

    readonly OrderedDictionary<string, OrderedDictionary<string, OrderedDictionary<string, OrderedDictionary<string, IGWorldEvent>>>> m_e = [];

    public static ManageIGWorldEvent GI() => Session.Current.WorldEvents;

    static string Player => ManagePerson.GI().m_oPlayerPD.getName();

    /// <summary>Somebody has done something. The same once more, at the same time and place, is no news.</summary>
    public void compeleteAction(string person, string time, string scene, string action)
    {
        var events = Under(m_e, person);
        var times = Under(events, action);
        Under(times, time).TryAdd(scene, new(person, action, time, scene));
    }

    /// <summary>Somebody has lived a quarter of his day.</summary>
    public void compeleteAction(M_PData person, PlayerAction quarter)
    {
        var map = ExploreManage.GI();
        compeleteAction(person.getName(), TimeOf(quarter.Time), (person.m_bIsPlayer ? map?.getPlaceName() : map?.PlaceOf(person.getName())) ?? "", quarter.name);
    }

    /// <summary>What is known of this person, deed, time and place.</summary>
    public List<IGWorldEvent> getItem(string person, string action, string time, string scene) =>
    [
        .. from events in Of(m_e, person)
           from times in Of(events, action)
           from scenes in Of(times, time)
           from one in Of(scenes, scene)
           select one,
    ];

    /// <summary>What people say of the others' day, hour by hour: only what the player didn't do himself.</summary>
    public IEnumerable<(string Deed, string Words)> Hearsay(int day) =>
        from time in TimeBase.PartsOf(day)
        from one in Others(time)
        where !TimeBase.PartsOf(day).Any(part => getItem(Player, one.Event, TimeOf(part), All).Count > 0)
        select (one.Event, $"{one.Person}{time.Part}{DayWords.GI().Spoken(one.Event)}。");

    /// <summary>Who was busy with what, a paragraph for each hour.</summary>
    public IEnumerable<string> Whereabouts(int day) =>
        from time in TimeBase.PartsOf(day)
        let deeds = Others(time).GroupBy(one => one.Event, one => one.Person).Select(deed => $"{DayWords.GI().Spoken(deed.Key).Split('，')[0]}：{string.Join('、', deed)}").ToList()
        where deeds.Count > 0
        select string.Join('\n', deeds.Prepend(UI_Fun.getUILabelString(Rgba.Yellow, time.Part)));

    /// <summary>
    /// Nobody talks about people who weren't seen, or believes what isn't like them. Who may have been with the player wasn't elsewhere,
    /// nor was anybody of whom the morning's news or the street has something else to tell.
    /// </summary>
    IEnumerable<IGWorldEvent> Others(TimeBase time)
    {
        List<string> told = [DayWords.GI().MayBeSaid(time), .. getItem(Player, All, TimeOf(time), All)
            .SelectMany(own => ManageAction.GI().getPAByName(own.Event)?.Sentences ?? [])];
        return getItem(All, All, TimeOf(time), All).Where(one => one.Scene.Length > 0 && one.Person != Player && DayWords.GI().IsLike(one.Person, one.Event) && !DayWords.GI().IsShut(time, one.Event)
            && !told.Exists(words => words.Contains(one.Person, StringComparison.Ordinal)) && !DayEventData.GI().IsAbout(one.Person, time.Day));
    }

    public static string TimeOf(TimeBase time) => time.getTimeString() + time.Part;

    static T Under<T>(OrderedDictionary<string, T> level, string key) where T : new()
    {
        if (!level.TryGetValue(key, out var below)) level[key] = below = new();
        return below;
    }

    static IEnumerable<T> Of<T>(OrderedDictionary<string, T> level, string key)
    {
        if (key is All)
            foreach (var each in level.Values) yield return each;
        else if (level.TryGetValue(key, out var one)) yield return one;
    }
}

namespace Varnok;

/// <summary>The sentences of the evenings. None comes twice in a story: when an action has no new one left, the town's day speaks.</summary>
public sealed class DayWords
{
    readonly Dictionary<string, SpokenAction> spoken = [];
    List<DayLine> days = [], memories = [];

    /// <summary>The hour of today at which the town speaks, and a sentence that knows what the player did.</summary>
    string townPart = "";
    DayLine? memory;

    public static DayWords GI() => Session.Current.DayWords;

    static HashSet<string> Told => ManageTime.Kept.Told;

    public void Init()
    {
        var lines = Manage.getWords<DayLineList>("config_day_lines.json").data.Values;
        (days, memories) = ([.. lines.Where(line => line.condi.Length == 0).OrderBy(line => line.Day)], [.. lines.Where(line => line.condi.Length > 0)]);
        foreach (var one in Manage.getWords<SpokenActionList>("config_spoken_actions.json").data.Values) spoken.Add(one.name, one);
    }

    /// <summary>How people speak of what somebody did.</summary>
    public string Spoken(string action) => spoken.GetValueOrDefault(action)?.told ?? $"去{action}了";

    /// <summary>Whether it is like him.</summary>
    public bool IsLike(string person, string action) => spoken.GetValueOrDefault(action)?.without.Contains(person) != true;

    /// <summary>Chooses who speaks today.</summary>
    /// <param name="planned">The hours that have something to tell.</param>
    public void DayStart(IReadOnlyList<string> planned)
    {
        var deeds = ManageCharacterAction.getListFuBenCondi();
        memory = memories.Find(line => !Told.Contains(line.id) && deeds.Contains(line.condi) && TimeManage.Today <= line.until
            && planned.Any(part => line.At(part).Length > 0));
        townPart = memory == null ? G_Fun.getListRand([.. planned]) ?? "" : "";
    }

    /// <summary>What the evening says about a quarter: what the player did, and apart from it what the town did meanwhile.</summary>
    public (string Own, string Town) Of(PlayerAction quarter)
    {
        if (quarter.isGenPA || quarter.name.Length == 0) return (quarter.introduce, ""); // a tale, or an evening at home
        string own = $"{UI_Fun.getColorStringByTag(quarter.getName())}{(quarter.IsFailure ? Reason(quarter) + "，没成" : "")}。";
        if (memory?.At(quarter.Time.Part) is { Length: > 0 } remembered)
        {
            Told.Add(memory.id);
            return (own, remembered);
        }
        bool isTown = quarter.Time.Part == townPart || quarter.Time.Part == TimeBase.actionTimeTitle[^1] && ManageTime.Kept.UpLate == quarter.Time.Day;
        if (isTown && !quarter.IsFailure) return (own, OfTheTown(quarter.Time));
        var (kind, sentences) = About(quarter);
        bool isMoonless = IsMoonless(quarter.Time);
        List<string> away = [.. ManageTime.People().Select(person => person.getName()).Where(name => IsElsewhere(name, quarter.Time.Day))];
        List<string> fresh = [.. sentences.Index().Where(one => !Told.Contains($"{kind}{one.Index}") && !(isMoonless && one.Item.Contains('月')) && !away.Exists(one.Item.Contains))
            .Select(one => one.Item)];
        if (G_Fun.getListRand(fresh) is not { } sentence) return (own, OfTheTown(quarter.Time));
        Told.Add($"{kind}{sentences.IndexOf(sentence)}");
        return (sentence, "");
    }

    /// <summary>Something has called him away for today, or the morning's news has something else to tell of him.</summary>
    static bool IsElsewhere(string person, int day) =>
        ExploreManage.GI()?.EntryOf(person) is { isPassDayRemove: true } || DayEventData.GI().IsAbout(person, day);

    /// <summary>The joke about an empty pocket is told once, but he must know every time why he stayed at home.</summary>
    static string Reason(PlayerAction quarter) => quarter.m_oAD.Exists(change => change.key == goodsEnum.晶石不足) ? "，晶石不够"
        : quarter.m_oAD.Exists(change => change.key == goodsEnum.已经满级) ? "，已经到顶" : "";

    static (string Kind, List<string> Sentences) About(PlayerAction quarter)
    {
        foreach (var change in quarter.m_oAD)
            if (change.key is goodsEnum.晶石不足 or goodsEnum.已经满级)
                return ($"{quarter.name}{change.key}", [$"{UI_Fun.getColorStringByTag(quarter.getName())}。{ManageGoods.GI().WordsAbout(change.key)}"]);
        return quarter.IsFailure ? ($"{quarter.name}-", quarter.failed ?? [quarter.introduce]) : ($"{quarter.name}+", quarter.done ?? [quarter.introduce]);
    }

    DayLine LineOf(TimeBase time) => days.Find(line => line.Day == AsTold(time).Day) ?? days[0];

    /// <summary>Nobody sees the moon that night.</summary>
    public bool IsMoonless(TimeBase time) => LineOf(time).isMoonless;

    /// <summary>What may be told of the town at an hour of today.</summary>
    internal string MayBeSaid(TimeBase time) => LineOf(time).At(time.Part) + memory?.At(time.Part);

    /// <summary>The town tells that day that nobody got in there.</summary>
    internal bool IsShut(TimeBase time, string deed) => LineOf(time).unless.Contains(deed);

    /// <summary>What the town did at that hour.</summary>
    string OfTheTown(TimeBase time)
    {
        var line = LineOf(time);
        var plans = ManagePerson.GI().m_oPlayerPD.getDPA(time.Day)?.m_dicPA.Values;
        return plans?.Any(plan => line.unless.Contains(plan.name)) == true ? "" : line.At(time.Part);
    }

    /// <summary>
    /// The hour whose words and baskets belong to an hour. Whoever lives longer than the town's days has those of the same month again,
    /// the year that is longest ago first: nobody sleeps in the street in December.
    /// </summary>
    public TimeBase AsTold(TimeBase time)
    {
        const int year = TimeManage.DaysOfAYear, firstMonth = 2 * TimeManage.DaysOfAMonth + 1;
        if (days is not [.., var last] || time.Day <= last.Day) return time;
        int first = firstMonth + (time.Day - firstMonth) % year, years = (last.Day - first) / year + 1;
        return time with { Day = first + (time.Day - first) / year % years * year };
    }

    public sealed class DayLineList { public OrderedDictionary<string, DayLine> data = []; }
    public sealed class SpokenActionList { public OrderedDictionary<string, SpokenAction> data = []; }
}

/// <summary>What the town did on a day, by its quarters. With a condition it is what came of something that the player did.</summary>
public sealed class DayLine
{
    public string id = "";
    [Names(Named.Memory)] public string condi = "";
    /// <summary>Number of the day in the story.</summary>
    public int Day;
    /// <summary>The last day on which it is still so.</summary>
    public int until = int.MaxValue;
    /// <summary>Whoever did one of these that day was there himself, and knows better.</summary>
    [Names(Named.Deed)] public List<string> unless = [];
    /// <summary>It rains or snows that night, or the moon is new.</summary>
    public bool isMoonless;
    /// <summary>早上, 中午, 下午, 晚上; an empty one says nothing. Lines may ask for memories like those of a tale.</summary>
    public List<string> parts = [];

    public string At(string part) => MC_ActionOne_D.TrueNow(parts.ElementAtOrDefault(Array.IndexOf(TimeBase.actionTimeTitle, part)) ?? "");
}

/// <summary>How people speak of an action.</summary>
public sealed class SpokenAction
{
    public string name = "", told = "";
    /// <summary>Of whom nobody would believe it.</summary>
    public List<string> without = [];
}

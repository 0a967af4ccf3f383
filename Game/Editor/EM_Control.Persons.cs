namespace Varnok;

// Who stands at the present place, each with an event that brings him there.
public sealed partial class EM_Control
{
    const string Names = "名字", Events = "事件", NoEvent = "null", Flag = CardKeywords.Remembered;

    /// <summary>Joins the parts of an event's id, and may therefore stand in none of them.</summary>
    internal const string Joint = "_";

    /// <summary>Lists who is to stand here, seen or not.</summary>
    void AddPerson()
    {
        var here = Map.getNowPos();
        if (Files.At(here) == null)
        {
            UIManage.GI().Refuse("这里还没有地点");
            return;
        }
        List<string> names = [], events = [];
        foreach (var person in Files.PersonsAt(here))
        {
            names.Add(person.name!);
            events.Add(EventOf(person));
        }
        desk.ShowChangeData($"{Map.getPlaceName()}的人物", null, new()
        {
            [Names] = new(160, names, new() { hint = "如：阿飞", choices = Known }),
            [Events] = new(160, events, new() { hint = "如：初遇" }),
        }, dic => AddPersonCB(dic, here), new()
        {
            isShowLimit = false,
            about = "请谁来站在这儿，来了为什么事。他站着说话，不拦路。能来的都在“挑”里，新的人造不出来。保存以后点“打开行动”，再点他，写他说什么。",
        });
    }

    /// <summary>Whoever can be asked to come, the village first. Those with a number only wait in dungeons.</summary>
    internal static IEnumerable<(string Name, string Told)> Known()
    {
        var told = MapTables.Everybody();
        return CharacterManage.GI().getDicName().Values.Where(person => person.IsPerson && !string.IsNullOrEmpty(person.name)).Select(person => person.name!)
            .Concat(ManagePerson.GI().m_dicName4PD.Keys.Where(name => !char.IsAsciiDigit(name[^1])))
            .Where(name => !IsPlayer(name))
            .Select(name => (name, Whereabouts(name) + Strength(name) + (CharacterManage.GI().getDByName(name) ?? told.GetValueOrDefault(name))?.explain));
    }

    /// <summary>He has something to tell elsewhere already, and can't be in two places.</summary>
    static string Whereabouts(string name) => GI()?.Files is { } map && map.Persons.Values.FirstOrDefault(one => one.name == name) is { } standing
        && map.At(standing.m_vPos) is { } place ? $"已经请去{place.name}了。" : "";

    /// <summary>Whoever plans a fight wants to know what he lets himself in for.</summary>
    static string Strength(string name) => ManagePerson.GI().Find(name) is { } person ? $"战力{Calculate.getFT(person)}。" : "";

    /// <summary>He walks about on the map already, and can't meet himself there.</summary>
    internal static bool IsPlayer(string name) => name == ManagePerson.GI().m_oPlayerPD.getName();

    static string EventOf(ExplorePosC_One_D person) =>
        person.ShowCondiK is [var condition, ..] ? condition.Replace(Flag, "", StringComparison.Ordinal).Replace(person.name + Joint, "", StringComparison.Ordinal) : NoEvent;

    /// <summary>Puts these persons on a cell, and nobody else.</summary>
    /// <param name="dic">Their names and events.</param>
    /// <param name="here">The cell.</param>
    /// <param name="isSure">What was written for those who leave may go as well.</param>
    bool AddPersonCB(Dictionary<string, List<string>> dic, (int x, int y) here, bool isSure = false)
    {
        var (names, events) = (dic[Names], dic[Events]);
        if ((Files.At(here) == null ? "那块地已经删掉了，人没处站。" : WhyNot(names, events)) is { } reason)
        {
            UIManage.GI().Refuse(reason);
            return false;
        }
        var cast = new Cast(Files, here, names, events);
        cast.Dismiss();
        if (!cast.Gather()) return false;
        if (cast.Lost.Count > 0 && !isSure) return EM_UIMa.AskToLose($"{string.Join('、', cast.Lost)}在这儿说的话", () => AddPersonCB(dic, here, isSure: true));
        cast.After.Place(here, cast.Standing);
        // An event that is gone and comes back isn't on by itself.
        if (!Keep(cast.After, [.. m_oSettting.m_oCondiList.Union(cast.Begun).Intersect(getFuBenCondiList(cast.After.Actions))])) return false;
        TellWhoIsUnseen(cast.Standing, here);
        return true;
    }

    /// <summary>Whoever is on another place of the map, or too far behind in the crowd. That stays to be read.</summary>
    static void TellWhoIsUnseen(List<ExplorePosC_One_D> standing, (int x, int y) here)
    {
        foreach (var person in standing)
            if (IsOn(person) && Map.EntryOf(person.name!) is { } elsewhere && elsewhere.m_vPos != here)
            {
                string they = CharacterManage.GI().getDByName(person.name!)?.They ?? "他";
                ChatWindow.GI().Report($"{person.name}眼下在{Map.PlaceOf(person.name!)}，分不开身。去“事件列表”把那边的事写成0，{they}就过来。");
            }
        if (standing.FindAll(IsOn) is { Count: > ExploreManage.MostPersons } crowd)
            ChatWindow.GI().Report($"这儿只看得见{Numerals.Count(ExploreManage.MostPersons)}个人，{string.Join('、', crowd.Skip(ExploreManage.MostPersons).Select(person => person.name))}给挡住了。请到旁边那块地去站。");
    }

    static bool IsOn(ExplorePosC_One_D person) => person.ShowCondiK?.TrueForAll(SwitchedOn.Contains) != false;

    /// <summary>What forbids these rows; null when nothing does.</summary>
    static string? WhyNot(List<string> names, List<string> events)
    {
        foreach (var (i, name) in names.Index())
        {
            if (names.IndexOf(name) < i) return name + " 重复添加";
            if (IsPlayer(name)) return $"{name}就是你自己，请别人来吧";
            if (ManagePerson.GI().Find(name) == null && CharacterManage.GI().getDByName(name) == null) return $"并没有{name}这个人";
        }
        return events.Find(what => what.Contains(Joint, StringComparison.Ordinal)) is { } wrong
            ? $"事件“{wrong}”里不能有“{Joint}”"
            : null;
    }

    /// <summary>With the right tool in hand a tap opens what somebody says, instead of talking to him.</summary>
    public bool TakePerson(ExplorePosC_One_D person)
    {
        if (!isOpenAction()) return false;
        desk.TurnTo(() =>
        {
            if (Files.Actions.ContainsKey(person.id ?? "")) WriteTale(person.id!);
            else UIManage.GI().Refuse($"{person.name}在这里还没有事件");
        });
        return true;
    }

    void WriteTale(string id)
    {
        if (Files.Actions.GetValueOrDefault(id) is { name: { } name } tale && CharacterManage.GI().getDByName(name) is { } shown) desk.ShowPersonAction(shown, tale);
    }
}

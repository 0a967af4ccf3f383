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
        var next = Files.Copy();
        List<string> begun = [], lost = [];
        Dictionary<string, ExplorePosC_One_D> staying = [];
        foreach (var person in Files.PersonsAt(here))
        {
            int row = names.IndexOf(person.name!);
            if (row >= 0 && (events[row] == NoEvent || events[row] == EventOf(person) && next.Actions.ContainsKey(person.id!)))
            {
                staying[person.name!] = person;
                continue;
            }
            next.Persons.Remove(person.id!);
            if (row >= 0 && EM_ChangeData.GI()!.Was(row) == person.name)
            {
                string renamed = person.name + Joint + events[row];
                next.Rename(person.id!, renamed);
                if (IsOn(person)) begun.Add(Flag + renamed); // it stays on, or off
            }
            else if (SuccessorOf(person) is { } other && !next.Actions.ContainsKey(other + Joint + EventOf(person)))
            {
                string told = other + Joint + EventOf(person);
                next.Rename(person.id!, told);
                next.PassOn(told, person.name!, other);
                if (IsOn(person)) begun.Add(Flag + told);
            }
            else
            {
                if (Files.IsWritten(person.id!)) lost.Add(person.name!);
                next.Remove(person.id!);
            }
        }
        List<ExplorePosC_One_D> standing = [];
        foreach (var (name, what) in names.Zip(events))
        {
            if (!staying.TryGetValue(name, out var person) && what != NoEvent)
            {
                string id = name + Joint + what;
                if (next.Persons.TryGetValue(id, out var same))
                {
                    UIManage.GI().Refuse("已经存在此事件");
                    if (next.At(same.m_vPos) is { } there) ChatWindow.GI().Report($"{name}为“{what}”站在{there.name}。这边的事要另起一个名字。");
                    return false;
                }
                if (!next.Actions.ContainsKey(id))
                {
                    BeginTale(next, name, id);
                    begun.Add(Flag + id);
                }
                person = Standing(name, id, here);
            }
            if (person != null) standing.Add(person);
        }
        if (lost.Count > 0 && !isSure) return EM_UIMa.AskToLose($"{string.Join('、', lost)}在这儿说的话", () => AddPersonCB(dic, here, isSure: true));
        next.Place(here, standing);
        // An event that is gone and comes back isn't on by itself.
        if (!Keep(next, [.. m_oSettting.m_oCondiList.Union(begun).Intersect(getFuBenCondiList(next.Actions))])) return false;
        foreach (var person in standing)
            if (IsOn(person) && Map.EntryOf(person.name!) is { } elsewhere && elsewhere.m_vPos != here)
            {
                string they = CharacterManage.GI().getDByName(person.name!)?.They ?? "他";
                // It stays to be read.
                ChatWindow.GI().Report($"{person.name}眼下在{Map.PlaceOf(person.name!)}，分不开身。去“事件列表”把那边的事写成0，{they}就过来。");
            }
        if (standing.FindAll(IsOn) is { Count: > ExploreManage.MostPersons } crowd)
            ChatWindow.GI().Report($"这儿只看得见{Numerals.Count(ExploreManage.MostPersons)}个人，{string.Join('、', crowd.Skip(ExploreManage.MostPersons).Select(person => person.name))}给挡住了。请到旁边那块地去站。");
        return true;

        // Whose name was written over his, beside the same event.
        string? SuccessorOf(ExplorePosC_One_D person) => Enumerable.Range(0, names.Count)
            .Where(row => EM_ChangeData.GI()!.Was(row) == person.name && events[row] == EventOf(person)).Select(row => names[row]).FirstOrDefault();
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

    static ExplorePosC_One_D Standing(string name, string id, (int x, int y) here)
    {
        var person = new ExplorePosC_One_D { id = id, name = name, ShowCondiK = [Flag + id], ShowCondiV = [-1] };
        person.SetPos(here);
        return person;
    }

    /// <summary>A new event: the person offers one answer, which closes the card.</summary>
    static void BeginTale(MapFiles map, string name, string id)
    {
        string first = id + Joint + NewName;
        map.Actions[first] = new() { id = first, rewardName = [MapTables.Close], rewardNum = [1], rewardRand = [0], rewardType = [0] };
        map.Actions[id] = new() { id = id, name = name, priorityName = [Flag + id], priority = 1, actionText = [NewName], resultTo = [first] };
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

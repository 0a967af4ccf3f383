namespace Varnok.Tools;

/// <summary>Lists where in the world above each keyword of a card is found: the map, the place, the person and his answers.</summary>
public static class Doors
{
    public const string Help = "lists who in the world above leads to each keyword, and those to which nobody does";

    static readonly int[] parts = [4, 1, 2, 1000, 1001, 31, 11, 12, 13, 14, 15, 16, 4000];

    const string Guest = "客人";

    /// <summary>Those who stand on the map only if the player has them.</summary>
    static readonly (string Name, PD_SD_E Kind)[] household = [("妻子", PD_SD_E.PD_Wife), ("孩子", PD_SD_E.PD_Son)];

    /// <summary>Answers of menus that are made while somebody plays: those who stand in the illusion realm, and the companions on a card.</summary>
    static readonly string[] made = ["200500", "200501", "200502", "200503", "200504", "200505", "200506", "200507", "100026"];

    public static int Run(string[] args)
    {
        var session = Session.Open(world: World.Above);
        var doors = Find(session);
        var words = session.Keywords;
        foreach (var (word, door) in doors.OrderBy(door => door.Value, StringComparer.Ordinal))
            Console.WriteLine($"{word}  {door}{(words.Answers.Contains(word) || words.Results.Contains(word) ? "" : "  (still closed)")}");
        var lost = Lost(session, doors);
        foreach (string word in lost) Console.WriteLine($"{word}  NOBODY LEADS THERE");
        return lost.Count == 0 ? 0 : 1;
    }

    /// <summary>Each keyword of the menus above, and the first way to it.</summary>
    public static Dictionary<string, string> Find(Session session)
    {
        session.StartGame();
        var save = new SaveData { m_oPlayer = new() { m_bIsPlayer = true, m_uAge = Romance.AdultAge } };
        foreach (var (name, kind) in household) save.m_dicPD_SD[name] = new() { n = name, e = kind };
        ManagePerson.GI().SetSD(save);
        Dictionary<string, string> doors = [];
        foreach (int part in parts) Search(part, doors);
        return doors;
    }

    /// <summary>Keywords that the tables of the world above use, and that no way reaches.</summary>
    public static List<string> Lost(Session session, Dictionary<string, string> doors)
    {
        var words = session.Keywords;
        return [.. Menus(parts[0]).m_oData.data.Values.Concat(parts.Skip(1).SelectMany(part => Menus(part).m_oData.data.Values))
            .SelectMany(node => node.rewardName ?? []).Where(word => words.Answers.Contains(word)).Distinct().Where(word => !doors.ContainsKey(word))];
    }

    static ManageCharacterAction Menus(int part)
    {
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, part);
        var menus = new ManageCharacterAction { DW_Data = { Guest } };
        menus.init(Manage.getActionFileName(Manage.OnlineChapter, part));
        return menus;
    }

    static void Search(int part, Dictionary<string, string> doors)
    {
        var menus = Menus(part);
        var people = ExplorePosDataManage.loadData4D(Manage.getPosFileName(Manage.OnlineChapter, part)).data.Values.Select(one => one.name).Concat(household.Select(one => one.Name)).Append(Guest).ToHashSet();
        var open = new Queue<(MC_ActionOne_D Node, string Way)>(menus.m_oData.data.Values.Where(node => node.name is { Length: > 0 } name && people.Contains(name)).Select(node => (node, $"{part} {node.name}")));
        if (part == parts[0])
            foreach (var (way, node) in CharacterWin.KindMenus.Select(kind => ($"card {kind.Key}", kind.Value)).Concat(made.Select(node => ("made", node))))
                if (menus.getActionByID(node, isAllowNull: true) is { } card) open.Enqueue((card, way));
        HashSet<string> seen = [];
        while (open.TryDequeue(out var step))
        {
            foreach (string word in (step.Node.rewardName ?? []).Where(word => ManageExplains.GI().getExplainByName(word) == null)) doors.TryAdd(word, step.Way);
            for (int i = 0; i < step.Node.resultTo?.Count; i++)
                if (seen.Add(step.Node.resultTo[i]) && menus.getActionByID(step.Node.resultTo[i], isAllowNull: true) is { } next) open.Enqueue((next, $"{step.Way}“{step.Node.actionText?.ElementAtOrDefault(i)}”"));
        }
    }
}

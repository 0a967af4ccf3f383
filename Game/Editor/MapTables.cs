using System.Text.RegularExpressions;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>Makes the tables of a map out of what its maker keeps, in the form of every other map.</summary>
static partial class MapTables
{
    /// <summary>By these words a card closes, or gives way to the next one.</summary>
    internal const string Close = CardKeywords.Close, NextCard = "子窗口";

    /// <summary>What the answer with which every event begins tells until somebody has made one of it.</summary>
    const string Unwritten = "这句后头还没有写。改图的时候点“打开行动”，再点人，就能写。";

    /// <summary>A guest looks only around, and isn't shown what still waits to be written.</summary>
    internal const string LooksAround = CardKeywords.Remembered + "只走走看";

    /// <summary>The texts of its tables, by their names below the tables' folder.</summary>
    public static Dictionary<string, string> Of(MapFiles map, int part)
    {
        string Name(string prefix) => ExploreManage.getFileName(prefix, Manage.OnlineChapter, part);
        return new()
        {
            [Name("config_place_pos")] = Table(Rows(map)),
            [Name("config_character_pos")] = Table(map.Persons),
            [Name("config_character_action")] = Table(Reached(map).ToDictionary(node => node.id!, node => Played(map, node))),
            [Name("config_character")] = Table(map.Persons.Values.Select(person => person.name!).Concat(Helpers(map)).Distinct().ToDictionary(name => name, Described)),
            [$"{Manage.OnlineChapter}/config_fuben/{part}.json"] = Table(new Dictionary<string, FuBenOne_D> { [$"{part}"] = Dungeon(map, part) }),
        };
    }

    /// <summary>Whoever joins a fight can be looked at before.</summary>
    static IEnumerable<string> Helpers(MapFiles map) => Reached(map).SelectMany(node => node.roleNames ?? []);

    static string Table(object rows) =>
        G_Fun.getObToJosn(new Dictionary<string, object> { ["data"] = rows }, Formatting.Indented);

    /// <summary>A row for each y, with a text for each of its places.</summary>
    static Dictionary<string, ExplorePlacePosOne_D> Rows(MapFiles map) =>
        (from place in map.Places.Values group place by place.m_vPos.y into row orderby row.Key descending select row)
        .ToDictionary(row => $"{row.Key}", row => new ExplorePlacePosOne_D
        {
            id = $"{row.Key}",
            m_oDicX = new(row.OrderBy(place => place.m_vPos.x).Select(place => KeyValuePair.Create($"{place.m_vPos.x}", (string?)Cell(place)))),
        });

    static string Cell(ExploreOne_D place) =>
        (place.iconFileName.Length > 0 ? $"icon:{place.iconFileName}\n" : "") + place.name + (place.description.Length > 0 ? "\n" + place.description : "");

    static FuBenOne_D Dungeon(MapFiles map, int part)
    {
        var entry = (map.At((0, 0)) ?? map.Places.Values.First()).m_vPos;
        return new() { id = $"{part}", name = "自制地图", CPart = part, pos = [entry.x, entry.y], isUnShow = true };
    }

    /// <summary>
    /// What those who stand somewhere say when they are met, and everything that follows. The rest is only kept, in case somebody wants it
    /// back.
    /// </summary>
    static IEnumerable<MC_ActionOne_D> Reached(MapFiles map)
    {
        HashSet<string> seen = [.. map.Actions.Values.Where(node => !string.IsNullOrEmpty(node.name) && map.Persons.ContainsKey(node.id!)).Select(node => node.id!)];
        Queue<string> open = new(seen);
        while (open.TryDequeue(out string? id))
            foreach (string next in (map.Actions[id].resultTo ?? []).Concat(map.Actions[id].battleEndTo ?? []))
                if (map.Actions.ContainsKey(next) && seen.Add(next)) open.Enqueue(next);
        return map.Actions.Values.Where(node => seen.Contains(node.id!));
    }

    /// <summary>
    /// What somebody says at an event he says only there. An answer that has answers of its own leads to the next card, and
    /// one that brings nothing ends the talk.
    /// </summary>
    static MC_ActionOne_D Played(MapFiles map, MC_ActionOne_D node)
    {
        var played = node.memberClone();
        if (node.id!.EndsWith(EM_Control.Joint + EM_Control.NewName, StringComparison.Ordinal) && node is { IsWayBack: true, actionText: not { Count: > 0 } })
            (played.showText, played.settledBy) = (Unwritten, LooksAround);
        if (map.Persons.GetValueOrDefault(node.id!) is { m_vPos: var (x, y) }) played.priorityName = [.. node.priorityName ?? [], $"pos_{x}_{y}"];
        played.isNet &= EM_PersonAction.Brings(node); // what is given is given once; one may talk as often as one likes
        if (!string.IsNullOrEmpty(node.name)) return IsHeldFast(map, node) ? WithWayBack(played) : played;
        if (node.rewardName is { Count: > 0 } gifts && node.actionText is not { Count: > 0 })
            return gifts.Contains(Close) || EM_PersonAction.IsBattle(node) ? played : Ending(played);
        bool goesOn = node.actionText is { Count: > 0 };
        (played.rewardName, played.rewardNum, played.rewardRand, played.rewardType) = ([goesOn ? NextCard : Close], [1], null, null);
        if (goesOn) played.speakText = node.speakText?.ConvertAll(Quoted);
        return played;
    }

    /// <summary>Whatever one answers the greeting, something comes of it.</summary>
    static bool IsHeldFast(MapFiles map, MC_ActionOne_D greeting) => greeting.resultTo is { Count: > 0 } next
        && next.TrueForAll(id => map.Actions.GetValueOrDefault(id) is { } node && (node.actionText is { Count: > 0 } || EM_PersonAction.Brings(node)));

    static MC_ActionOne_D WithWayBack(MC_ActionOne_D greeting)
    {
        (greeting.actionText, greeting.resultTo) = ([.. greeting.actionText!, "返回"], [.. greeting.resultTo!, ManageCharacterAction.Back]);
        return greeting;
    }

    /// <summary>Whoever has got something has had his answer.</summary>
    static MC_ActionOne_D Ending(MC_ActionOne_D gift)
    {
        (gift.rewardName, gift.rewardNum) = ([.. gift.rewardName!, Close], [.. gift.rewardNum!, 1]);
        if (gift.rewardRand != null) gift.rewardRand = [.. gift.rewardRand, 0];
        if (gift.rewardType != null) gift.rewardType = [.. gift.rewardType, 0];
        return gift;
    }

    /// <summary>A card tells what happens: what somebody only says gets quotation marks there. What stands between brackets is told, as in the log.</summary>
    static string Quoted(string line) => line is ['（', .. var seen, '）'] && !seen.Contains('）', StringComparison.Ordinal) ? seen
        : line.Contains("：“", StringComparison.Ordinal) || line is ['“', ..] or [.., '”'] ? line : $"“{line.Replace('“', '‘').Replace('”', '’')}”";

    /// <summary>
    /// Who stands on a map must be described; most are known from the village, or from another part of the story.
    /// </summary>
    static CharacterOne_D Described(string name)
    {
        var known = (CharacterManage.GI().getDByName(name) ?? Everybody().GetValueOrDefault(name))?.Clone()
            ?? new() { explain = $"{(IsWoman(name) ? "她" : "他")}就是{name}。", isMale = !IsWoman(name) };
        (known.id, known.name) = (name, name);
        known.isRole |= ManagePerson.GI().getPDByName(name, isCheck: false) != null; // whom one only passes in a dungeon one can befriend here
        return known;
    }

    /// <summary>Whoever is described somewhere in the story, as one meets him first.</summary>
    public static Dictionary<string, CharacterOne_D> Everybody() =>
        (from file in Manage.GI().m_oGDL.Names
         where PersonsOfAPart().IsMatch(file)
         from person in Manage.getTable<Character_D>(file).data.Values
         where !string.IsNullOrEmpty(person.name)
         group person by person.name).ToDictionary(same => same.Key, same => same.First());

    [GeneratedRegex(@"/config_character_\d+(_\d+)?\.json$")]
    private static partial Regex PersonsOfAPart();

    static bool IsWoman(string name) => ManagePerson.GI().getPDByName(name, isCheck: false) is { isFeMale: true };
}

using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Varnok;

/// <summary>
/// A map as its maker keeps it: its places, who stands there, and what they say. Every change is made on a copy, and the
/// copy takes this one's place once it is saved.
/// </summary>
public sealed class MapFiles
{
    /// <summary>Places by position key.</summary>
    public OrderedDictionary<string, ExploreOne_D> Places { get; private set; } = [];

    /// <summary>Who stands where, by event: 阿飞_初遇.</summary>
    public OrderedDictionary<string, ExplorePosC_One_D> Persons { get; private set; } = [];

    /// <summary>What they say and offer, by node: 阿飞_初遇, 阿飞_初遇_新建 and so on.</summary>
    public OrderedDictionary<string, MC_ActionOne_D> Actions { get; private set; } = [];

    public MapFiles Copy() =>
        new() { Places = G_Fun.Copy(Places), Persons = G_Fun.Copy(Persons), Actions = G_Fun.Copy(Actions) };

    public ExploreOne_D? At((int x, int y) cell) => Places.GetValueOrDefault(ExploreManage.getPosS(cell));

    /// <summary>Everybody who is to stand on a cell, whether he is seen there now or not.</summary>
    public IEnumerable<ExplorePosC_One_D> PersonsAt((int x, int y) cell) =>
        Persons.Values.Where(person => person.m_vPos == cell);

    /// <summary>
    /// Puts these persons on a cell, and nobody else. The others keep their turns: where somebody has two events that are
    /// on, the first one says where he is.
    /// </summary>
    public void Place((int x, int y) cell, IEnumerable<ExplorePosC_One_D> persons)
    {
        Queue<ExplorePosC_One_D> coming = new(persons);
        List<ExplorePosC_One_D> all = [];
        foreach (var person in Persons.Values)
            if (person.m_vPos != cell) all.Add(person);
            else if (coming.TryDequeue(out var next)) all.Add(next);
        Persons = new(all.Concat(coming).Select(person => KeyValuePair.Create(person.id!, person)));
    }

    /// <summary>Somebody has written something there, or behind one of its answers: more than what every event begins with.</summary>
    public bool IsWritten(string node) => Actions.Values.Any(one => IsBelow(one.id!, node)
        && (one.speakText is { Count: > 0 } || one.actionText is { Count: > 0 } and not [EM_Control.NewName] || EM_PersonAction.Brings(one)));

    /// <summary>The node itself, or something that follows from it.</summary>
    static bool IsBelow(string id, string node) => id == node || id.StartsWith(node + EM_Control.Joint, StringComparison.Ordinal);

    /// <summary>Forgets a node, and everything that follows from it.</summary>
    public void Remove(string node)
    {
        foreach (string id in Actions.Keys.Where(id => IsBelow(id, node)).ToList()) Actions.Remove(id);
    }

    /// <summary>Gives a node another id, and everything that follows from it.</summary>
    public void Rename(string from, string to)
    {
        Remove(to); // kept of an earlier one
        foreach (var node in Actions.Values)
        {
            node.id = New(node.id!);
            node.resultTo = node.resultTo?.ConvertAll(New);
            node.battleEndTo = node.battleEndTo?.Select(New).ToArray();
            node.priorityName = node.priorityName?.ConvertAll(condition => condition == CardKeywords.Remembered + from ? CardKeywords.Remembered + to : condition);
        }
        Actions = new(Actions.Values.Select(node => KeyValuePair.Create(node.id!, node)));

        string New(string id) => IsBelow(id, from) ? to + id[from.Length..] : id;
    }

    /// <summary>
    /// Somebody else tells the same from now on. Lines that begin with the name of the one before him begin with his, and nobody stands
    /// beside himself in a fight.
    /// </summary>
    public void PassOn(string tale, string from, string to)
    {
        foreach (var node in Actions.Values.Where(node => IsBelow(node.id!, tale)))
        {
            if (node.id == tale) node.name = to;
            node.roleNames = node.roleNames?.Where(name => name != to).ToArray();
            node.speakText = node.speakText?.ConvertAll(line => line.StartsWith(from, StringComparison.Ordinal) ? to + line[from.Length..] : line);
        }
    }

    /// <summary>Puts a new place on a cell.</summary>
    public void Add(string name, (int x, int y) cell)
    {
        var place = new ExploreOne_D { name = name, pos = [cell.x, cell.y] };
        place.setPos(cell);
        Places[place.id] = place;
    }

    /// <summary>Where no road would lead any more without a place: all but the largest of the parts that it joins, or the one where its maker stands.</summary>
    public List<ExploreOne_D> LostWithout((int x, int y) cell, (int x, int y) here)
    {
        List<List<ExploreOne_D>> parts = [];
        foreach (var neighbour in PlacesAround(cell))
            if (!parts.Exists(part => part.Contains(neighbour))) parts.Add(Reach(neighbour, cell));
        return [.. parts.OrderByDescending(part => part.Count).ThenByDescending(part => part.Exists(place => place.m_vPos == here)).Skip(1).SelectMany(part => part)];
    }

    /// <summary>Does a road lead from one place to another?</summary>
    public bool AreJoined((int x, int y) one, (int x, int y) other) =>
        At(one) is { } start && Reach(start, one).Exists(place => place.m_vPos == other);

    List<ExploreOne_D> Reach(ExploreOne_D from, (int x, int y) without)
    {
        List<ExploreOne_D> found = [from];
        for (int i = 0; i < found.Count; i++)
            found.AddRange(PlacesAround(found[i].m_vPos).Where(place => place.m_vPos != without && !found.Contains(place)));
        return found;
    }

    IEnumerable<ExploreOne_D> PlacesAround((int x, int y) cell) => ExploreManage.getRoundPos(cell).Select(At).OfType<ExploreOne_D>();

    /// <summary>Reads a map's files. One that can't be read is put aside, and the player is told.</summary>
    public static MapFiles Load(string places, string persons, string actions)
    {
        var map = new MapFiles { Places = Read<ExploreOne_D>(places), Persons = Read<ExplorePosC_One_D>(persons), Actions = Read<MC_ActionOne_D>(actions) };
        if (map.Persons.Count > 0 && !File.Exists(places)) // whoever mends the places wants to see their people there, too
            Session.Current.PutAside(persons, "地图上的人", new FileNotFoundException("Their places are missing."));
        foreach (var place in map.Places.Values) place.init();
        foreach (var person in map.Persons.Values) person.init();
        map.Mend();
        return map;
    }

    /// <summary>
    /// Somebody may have written into the files by hand: what belongs nowhere would only be in the way.
    /// </summary>
    void Mend()
    {
        foreach (var (key, place) in Places.ToList())
            if (place.pos is not [_, _] || ExploreManage.getPosS(place.m_vPos) != key) Places.Remove(key);
        foreach (var (id, person) in Persons.ToList())
            if (string.IsNullOrEmpty(person.name) || person.id != id || At(person.m_vPos) == null) Persons.Remove(id);
            else if (person.ShowCondiK?.Count != person.ShowCondiV?.Count) (person.ShowCondiK, person.ShowCondiV) = ([CardKeywords.Remembered + id], [-1]);
        foreach (var (id, node) in Actions.ToList())
            if (node.id != id) Actions.Remove(id);
        foreach (var node in Actions.Values.ToList())
        {
            (node.rewardNum, node.rewardRand, node.rewardType) =
                (Beside(node.rewardName, node.rewardNum, 1), Beside(node.rewardName, node.rewardRand, 0), Beside(node.rewardName, node.rewardType, 0));
            if (node.actionText?.Count != node.resultTo?.Count) node.resultTo = node.actionText?.ConvertAll(text => node.id + EM_Control.Joint + text);
            foreach (string next in (node.resultTo ?? []).Concat(node.battleEndTo ?? [])) Actions.TryAdd(next, new() { id = next });
        }
    }

    /// <summary>A number for each reward, also where somebody has cut some out.</summary>
    static List<T>? Beside<T>(List<string>? rewards, List<T>? numbers, T usual) =>
        rewards == null ? null : [.. rewards.Select((_, i) => i < numbers?.Count ? numbers[i] : usual)];

    /// <summary>The texts of the three files.</summary>
    public (string Places, string Persons, string Actions) Texts() => (Text(Places), Text(Persons), Text(Actions));

    static string Text(object dictionary) => G_Fun.getObToJosn(dictionary, Formatting.Indented);

    /// <summary>The events that were on when a map was left; null where nobody has written that down.</summary>
    public static List<string>? SwitchedOn(string path) => Parse<List<string>>(path);

    static OrderedDictionary<string, T> Read<T>(string path) where T : class =>
        new((Parse<OrderedDictionary<string, T?>>(path) ?? []).Where(row => row.Value != null).Select(row => KeyValuePair.Create(row.Key, row.Value!)));

    static T? Parse<T>(string path) where T : class
    {
        try
        {
            string text = SaveFiles.Read(path);
            if (G_Fun.getObFromJosn<JToken>(text) is not JContainer written) return G_Fun.getObFromJosn<T>(text);
            foreach (var gap in written.Descendants().Where(one => one is { Type: JTokenType.Null or JTokenType.Undefined, Parent: JArray }).ToList())
                gap.Remove(); // there was a comma too many
            return G_Fun.getObFromJosn<T>(written.ToString());
        }
        catch (Exception problem) when (SaveFiles.IsUnreadable(problem))
        {
            Session.Current.PutAside(path, "地图", problem);
            return null;
        }
    }
}

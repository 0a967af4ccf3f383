namespace Varnok;

/// <summary>Whom one may meet by chance: beings of the wild who fit the place and the player.</summary>
public sealed class Strangers
{
    /// <summary>One of the wild, and the characters in the names of places where he is at home.</summary>
    public sealed class Stranger
    {
        [Names(Named.Person)] public string name = "";
        public string home = "";
        /// <summary>A beast, a stone or a word: no shoes, and nothing to shake hands with.</summary>
        public bool isThing;
    }

    public sealed class StrangerD { public OrderedDictionary<string, Stranger> data = []; }

    /// <summary>Of so many who come closest in strength, the lot decides.</summary>
    const int Choice = 6;

    StrangerD table = new();

    public static Strangers GI() => Session.Current.Strangers;

    public void Init() => table = Manage.getTable<StrangerD>("Battle/config_strangers.json");

    /// <summary>
    /// Different beings, each about as strong as asked for. Those at home in a place like this come first.
    /// </summary>
    public Queue<M_PData> Draw(int count, int strength, string place)
    {
        var drawn = new Queue<M_PData>();
        var left = table.data.Values.OrderBy(one => !one.home.Any(place.Contains)).ThenBy(one => Distance(one, strength)).ToList();
        while (drawn.Count < count && left.Count > 0)
        {
            var locals = left.Count(one => one.home.Any(place.Contains));
            var at = Manage.Next(0, Math.Min(Choice, locals > 0 ? locals : left.Count));
            if (ManagePerson.GI().getPDByName(left[at].name) is { } being) drawn.Enqueue(being);
            left.RemoveAt(at);
        }
        return drawn;
    }

    public bool IsThing(string name) => table.data.Values.Any(one => one.isThing && one.name == name);

    static double Distance(Stranger one, int strength) =>
        ManagePerson.GI().getPDByName(one.name) is { } being ? Math.Abs(Math.Log((double)Calculate.getFT(being) / strength)) : double.MaxValue;
}

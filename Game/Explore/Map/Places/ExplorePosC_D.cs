using Newtonsoft.Json;

namespace Varnok;

/// <summary>The schedule of one map part: who stands where from which day on.</summary>
public sealed class ExplorePosC_D
{
    /// <summary>The map part. Who has left it, and who has come into sight there, is kept for each part.</summary>
    [JsonIgnore] public int Part;
    /// <summary>Entries by id, in the table's order.</summary>
    public OrderedDictionary<string, ExplorePosC_One_D> data = [];
    /// <summary>Each person's entries.</summary>
    public OrderedDictionary<string, List<ExplorePosC_One_D>> TimeData = [];

    /// <summary>The same entries in lists of its own: what is taken out of them stays in the schedule.</summary>
    public ExplorePosC_D CloneData() => new() { Part = Part, data = new(data), TimeData = new(TimeData) };

    /// <summary>The entries of these persons alone.</summary>
    public ExplorePosC_D Of(HashSet<string> names) => new()
    {
        Part = Part,
        data = new(data.Where(entry => names.Contains(entry.Value.name ?? ""))),
        TimeData = new(TimeData.Where(person => names.Contains(person.Key))),
    };
}

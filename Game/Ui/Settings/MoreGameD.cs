namespace Varnok;

/// <summary>The table of other games.</summary>
public class MoreGameD
{
    public OrderedDictionary<string, MoreGameOneD> data = [];
    public Dictionary<string, MoreGameOneD> name_data = [];
}

namespace Varnok;

/// <summary>The table of other games.</summary>
public sealed class MoreGameD
{
    public OrderedDictionary<string, MoreGameOneD> data = [];
}

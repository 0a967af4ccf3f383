namespace Varnok;

/// <summary>A file of persons.</summary>
public sealed class M_PDataList
{
    public OrderedDictionary<string, M_PData> data = [];
}

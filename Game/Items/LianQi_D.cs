namespace Varnok;

/// <summary>The forging recipes by id (from the file) and by name.</summary>
public sealed class LianQi_D
{
    public OrderedDictionary<string, LianQiOne_D> data = [];
    public Dictionary<string, LianQiOne_D> name_data = [];
}

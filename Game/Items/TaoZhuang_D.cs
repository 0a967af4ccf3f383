namespace Varnok;

/// <summary>The equipment sets by id (from the file) and by name.</summary>
public sealed class TaoZhuang_D
{
    public OrderedDictionary<string, TaoZhuangOne_D> data = [];
    public OrderedDictionary<string, TaoZhuangOne_D> name_data = [];
}

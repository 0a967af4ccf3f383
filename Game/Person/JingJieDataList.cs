using Newtonsoft.Json;

namespace Varnok;

/// <summary>The realm table with its indexes.</summary>
public sealed class JingJieDataList
{
    public OrderedDictionary<string, JingJieOneData> data = [];
    [JsonIgnore] public Dictionary<string, JingJieOneData> name_data = [];
    /// <summary>First cultivation realm of each big realm.</summary>
    [JsonIgnore] public Dictionary<int, JingJieOneData> jj_idx_data = [];
    [JsonIgnore] public Dictionary<int, JingJieOneData> sub_jj_idx_data = [];
    /// <summary>Last cap of cultivation (x) and of the body (b).</summary>
    [JsonIgnore] public JingJieOneData? max_x_d, max_b_d;
}

namespace Varnok;

/// <summary>A title (称号 ChengHao) and what earns it.</summary>
public sealed class ChengHaoOne
{
    public string id = "";
    public string name = "";
    public string explain = "";
    /// <summary>Days for which it is held.</summary>
    public int keep_day;
    /// <summary>Conditions: keys and, at the same places, their values.</summary>
    public List<string> get_k = [], get_v = [];

    public bool isIn(string k, string v)
    {
        for (var i = 0; i < get_k.Count && i < get_v.Count; i++)
            if (get_k[i] == k && get_v[i] == v) return true;
        return false;
    }
}

namespace Varnok;

/// <summary>Everything that one action did to one target.</summary>
public sealed class BattleOneResult
{
    public OrderedDictionary<RE_Type, List<roleEffect>> m_dicResult = [];
    /// <summary>What those took who stepped in for the target, by their names in the battle.</summary>
    public OrderedDictionary<string, OrderedDictionary<RE_Type, List<roleEffect>>> m_dic_protect = [];
    public string sAtkRole = "", sDefRole = "";
    /// <summary>Elements (五行 WuHang) count.</summary>
    public bool isCheckWH;

    /// <summary>Notes an effect; nothing is not worth a note.</summary>
    public void Add(RE_Type kind, int value)
    {
        if (value == 0) return;
        if (!m_dicResult.TryGetValue(kind, out var effects)) m_dicResult.Add(kind, effects = []);
        effects.Add(new roleEffect { key = kind, value = value });
    }

    public int Sum(RE_Type kind)
    {
        var sum = 0;
        if (m_dicResult.TryGetValue(kind, out var effects))
            foreach (var effect in effects) sum += effect.value;
        return sum;
    }
}

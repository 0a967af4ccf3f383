namespace Varnok;

/// <summary>Worn gear (装备 ZhuangBei). A slot that names nothing in the bag is empty.</summary>
public sealed partial class M_PData
{
    /// <summary>Wears the piece under this bag key.</summary>
    public void AddPD_ED(string type, string name, int lv) => m_dicPDED[type] = new PDEquipData(name);

    /// <summary>Empties the slot of a type.</summary>
    public void SubEDByName(string s) => m_dicPDED.Remove(s);

    public OrderedDictionary<string, PDEquipData> getPDED() => m_dicPDED;
    public PDEquipData? getPDEDByType(string type) => m_dicPDED.GetValueOrDefault(type);

    /// <summary>The slot that wears this bag key; null when it isn't worn.</summary>
    public PDEquipData? getPDEDByName(string name)
    {
        foreach (var (_, slot) in m_dicPDED)
            if (slot.lsName == name) return slot;
        return null;
    }

    /// <summary>How many of it he can give away: what he wears stays on.</summary>
    public double SpareOf(string goods) => getGoodNum(goods) - (getPDEDByName(goods) == null ? 0 : 1);

    /// <summary>How many worn pieces belong to a set.</summary>
    public int getTZNum(string? TZ_N)
    {
        if (string.IsNullOrEmpty(TZ_N)) return 0;
        var pieces = 0;
        foreach (var (_, slot) in m_dicPDED)
            if (slot.getGID(this)?.TZ_N == TZ_N) pieces++;
        return pieces;
    }

    void TakeOff(string bagKey)
    {
        for (var i = m_dicPDED.Count - 1; i >= 0; i--)
            if (m_dicPDED.GetAt(i).Value.lsName == bagKey) m_dicPDED.RemoveAt(i);
    }
}

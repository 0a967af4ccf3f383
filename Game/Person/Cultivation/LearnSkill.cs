namespace Varnok;

/// <summary>The talents somebody has, and the ones in use.</summary>
public sealed class LearnSkill
{
    /// <summary>Slot "1" to "3" to the talent in use there.</summary>
    public OrderedDictionary<string, string> m_oIdxDic = [];
    /// <summary>Every talent of the person by name.</summary>
    public OrderedDictionary<string, LearnSkillOneD> m_oHaveDic = [];

    static readonly string[] slots = ["1", "2", "3"];

    /// <summary>The first slot in which no talent is used; empty when all of them are taken.</summary>
    public string FreeSlot() => slots.FirstOrDefault(slot => !m_oIdxDic.ContainsKey(slot), "");

    /// <summary>
    /// Uses a talent in a slot. From another slot it changes places with the one that was here, which otherwise waits only where there is no
    /// room for it.
    /// </summary>
    public bool Use(string talent, string slot)
    {
        if (!m_oHaveDic.TryGetValue(talent, out var chosen)) return false;
        var before = m_oIdxDic.TryGetValue(slot, out var name) ? m_oHaveDic.GetValueOrDefault(name) : null;
        if (before == chosen) return true;
        var left = chosen.idx;
        Place(chosen, slot);
        if (before != null) Place(before, left.Length > 0 ? left : FreeSlot());
        else m_oIdxDic.Remove(left);
        return true;
    }

    void Place(LearnSkillOneD talent, string slot)
    {
        talent.idx = slot;
        if (slot != "") m_oIdxDic[slot] = talent.name;
    }

    public LearnSkill Clone()
    {
        var copy = new LearnSkill();
        foreach (var (slot, talent) in m_oIdxDic) copy.m_oIdxDic.Add(slot, talent);
        foreach (var (talent, one) in m_oHaveDic) copy.m_oHaveDic.Add(talent, one.Clone());
        return copy;
    }
}

/// <summary>A talent somebody has.</summary>
public sealed class LearnSkillOneD
{
    public string name = "";
    /// <summary>Slot it is used in; empty for none.</summary>
    public string idx = "";
    public int lv;
    /// <summary>Experience within the level.</summary>
    public int exp;

    public LearnSkillOneD() { }

    public LearnSkillOneD(string name, string idx, int lv, int exp) =>
        (this.name, this.idx, this.lv, this.exp) = (name, idx, lv, exp);

    public LearnSkillOneD Clone() => (LearnSkillOneD)MemberwiseClone();
}

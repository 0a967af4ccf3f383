namespace Varnok;

/// <summary>The talents somebody has, and the ones in use.</summary>
public sealed class LearnSkill
{
    /// <summary>Slot "1" to "3" to the talent in use there.</summary>
    public OrderedDictionary<string, string> m_oIdxDic = [];
    /// <summary>Every talent of the person by name.</summary>
    public OrderedDictionary<string, LearnSkillOneD> m_oHaveDic = [];

    public LearnSkill Clone()
    {
        var copy = new LearnSkill();
        foreach (var (slot, talent) in m_oIdxDic) copy.m_oIdxDic.Add(slot, talent);
        foreach (var (talent, one) in m_oHaveDic) copy.m_oHaveDic.Add(talent, one.Clone());
        return copy;
    }
}

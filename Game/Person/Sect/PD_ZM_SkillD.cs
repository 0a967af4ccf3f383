namespace Varnok;

/// <summary>Sect skills of a person (宗门技能 ZongMen JiNeng).</summary>
public sealed class PD_ZM_SkillD
{
    public OrderedDictionary<string, ZM_SkillC> m_oDic = [];

    /// <summary>A skill of the person; a new one that is not kept when it was never learned.</summary>
    public ZM_SkillC getSkill(string s) => m_oDic.GetValueOrDefault(s) ?? new ZM_SkillC { name = s };

    public PD_ZM_SkillD Clone()
    {
        var copy = new PD_ZM_SkillD();
        foreach (var (name, skill) in m_oDic) copy.m_oDic.Add(name, skill.Clone());
        return copy;
    }
}

namespace Varnok;

/// <summary>Talents (天赋) and personality (性格) of a person.</summary>
public sealed class PD_TF_D
{
    /// <summary>Name of the personality, a row of the personality table; empty for none.</summary>
    public string m_sTF_XG = "";
    public LearnSkill learn_d = new();

    public PD_TF_D Clone() => new() { m_sTF_XG = m_sTF_XG, learn_d = learn_d.Clone() };
}

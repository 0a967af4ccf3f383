namespace Varnok;

/// <summary>How far somebody has come in one sect skill.</summary>
public sealed class ZM_SkillC
{
    public string name = "";
    /// <summary>Progress towards the next level.</summary>
    public int propress;
    /// <summary>Level; 0 is not learned.</summary>
    public int lv;

    public ZM_SkillC Clone() => (ZM_SkillC)MemberwiseClone();
}

namespace Varnok;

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

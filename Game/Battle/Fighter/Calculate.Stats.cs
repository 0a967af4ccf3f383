namespace Varnok;

/// <summary>Turns a person into the numbers of a fighter.</summary>
public static partial class Calculate
{
    /// <summary>What a point of 灵力, 神识 or 耐力 adds to the spirit sense.</summary>
    const int addShenShi = 3;

    /// <summary>Experience up to which a stat grows evenly; from here on every tribulation lifts it.</summary>
    const int EvenGrowth = 12000;

    /// <summary>The part of a stat that the realm gives.</summary>
    /// <param name="d">Whose stat it is.</param>
    /// <param name="isB">Read the body experience, not the cultivation.</param>
    /// <param name="OneJJAdd">What each realm beyond the even growth adds.</param>
    /// <param name="baseFix">Experience for one point during the even growth.</param>
    public static double JJ_Fix(M_PData d, bool isB, float OneJJAdd, int baseFix)
    {
        var experience = isB ? d.m_uBodyExp : d.m_uXiuZhenExp;
        if (experience < EvenGrowth) return experience / baseFix;
        var (key, cap) = CapOf(ref experience);
        return (key - 1) * OneJJAdd + (experience - cap.from) / (cap.to - cap.from) * OneJJAdd + (float)EvenGrowth / baseFix;
    }

    /// <summary>The cap row that an experience lies in; beyond the last one the stat stands still.</summary>
    static (int Key, JingJieOneData Cap) CapOf(ref double experience)
    {
        var realms = XiuLianJingJie.GI();
        var below = (Key: 0, Cap: (JingJieOneData?)null);
        foreach (var (key, cap) in realms.dicX_JJ_YaZhi)
        {
            if (experience < cap.from) continue;
            if (experience <= cap.to) return (key, cap);
            if (cap.from >= (below.Cap?.from ?? 0)) below = (key, cap);
        }
        experience = below.Cap!.to;
        return below!;
    }

    public static int getHP(M_PData d) =>
        (int)JJ_Fix(d, true, 500, 2) + d.JD_getPD("耐力") * 70 + d.JD_getPD("体质") * 200 + d.JD_getPD("力量") * 100;

    public static int getMP(M_PData d) => (int)JJ_Fix(d, false, 200, 5) + d.JD_getPD("灵力") * 10;
    public static int getBodyAtk(M_PData d) => (int)JJ_Fix(d, true, 100, 10) + d.JD_getPD("力量") * 20 + 5;
    public static int getBodyDef(M_PData d) => (int)JJ_Fix(d, true, 10, 100) + d.JD_getPD("耐力") * 20 + 1;
    public static int getXiuZhenAtk(M_PData d) => (int)JJ_Fix(d, false, 100, 10) + d.JD_getPD("灵力") * 15 + 5;
    public static int getXiuZhenDef(M_PData d) => (int)JJ_Fix(d, false, 10, 100) + d.JD_getPD("神识") * 20 + 5;

    public static float getSpeed(M_PData d) =>
        (float)JJ_Fix(d, true, 0.0005f, 2000000) + 0.025f + (float)JJ_Fix(d, false, 0.0005f, 2000000) + d.JD_getPD("敏捷") / 10000f;

    /// <summary>Strength of the spirit sense (神识 ShenShi) in attack, and in defence.</summary>
    public static int getShenShiAtk(int baseD, M_PData d) => baseD + (d.JD_getPD("灵力") + d.JD_getPD("神识")) * addShenShi;
    public static int getShenShiDef(int baseD, M_PData d) => baseD + (d.JD_getPD("耐力") + d.JD_getPD("神识")) * addShenShi;
}

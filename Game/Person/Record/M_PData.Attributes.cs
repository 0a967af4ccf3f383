namespace Varnok;

/// <summary>Attribute points (加点 JiaDian): 体质, 耐力, 力量, 灵力, 神识, 敏捷.</summary>
public sealed partial class M_PData
{
    public int JD_getPJ_Num() => m_oJD.m_uPJ_Num;

    /// <summary>Points spent on one attribute.</summary>
    public int JD_get(string s) => m_oJD.m_oDicJD.GetValueOrDefault(s);

    /// <summary>Points spent on all of them.</summary>
    public int JD_getAdd()
    {
        var sum = 0;
        foreach (var (_, points) in m_oJD.m_oDicJD) sum += points;
        return sum;
    }

    /// <summary>The most points that may be granted at the person's realm.</summary>
    public int JD_getMax()
    {
        var lastTribulation = (XiuLianJingJie.GI().getMax()?.sub_jj ?? 18) - 18;
        return 3 * Math.Min(m_uJJ_Idx, lastTribulation);
    }

    /// <summary>Why nothing grants him another point before he has come further; null while something can.</summary>
    /// <param name="who">How the player is told of him.</param>
    public Refusal? JD_WhyFull(string who) => m_oJD.m_uPJ_Num < JD_getMax() ? null
        : JD_getMax() <= 0 ? "渡过头一道雷劫，才装得下属性点。"
        : $"以{who}眼下的境界，属性点就装得下这么多。";

    /// <summary>Grants points; refuses more than the realm allows.</summary>
    public bool JD_addPJ_Num(int n)
    {
        if (m_oJD.m_uPJ_Num + n > JD_getMax()) return false;
        m_oJD.m_uPJ_Num += n;
        return true;
    }

    /// <summary>Points that he can spend now. Whoever was granted more at home than his own realm bears has to grow first.</summary>
    public int JD_getFree() => Math.Max(0, Math.Min(JD_getMax(), m_oJD.m_uPJ_Num) - JD_getAdd());

    public bool JD_isCanAdd(string s, int d) => d <= JD_getFree();

    public void JD_add(string s, int d) => m_oJD.m_oDicJD[s] = JD_get(s) + d;

    /// <summary>The value of an attribute: tribulations passed, points spent and talents.</summary>
    public int JD_getPD(string s) => m_uJJ_Idx + JD_get(s) + TianFuData.GI().AddTo(s, this);
}

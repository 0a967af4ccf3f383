namespace Varnok;

/// <summary>Shield of a whole side (聚灵阵法): takes up to half of every hit as long as it holds energy.</summary>
public sealed class BR_TeamBuff
{
    public const string FullName = "聚灵阵法";

    public string name = FullName;
    public string sub_name = "聚";
    /// <summary>Energy (真气 ZhenQi) left, and at the start.</summary>
    public int m_uZhenQi, m_uinitZQ;

    /// <summary>The hit after the shield. The shield itself pays when the result is applied.</summary>
    public int getFixValue(int _v, BattleOneResult _result, bool isBody)
    {
        if (_v is 0 or 1 || m_uZhenQi == 0) return _v;
        var absorbed = Math.Min(m_uZhenQi, _v / 2);
        _result.Add(isBody ? RE_Type.buff_t_absorb_Body : RE_Type.buff_t_absorb_Mofa, absorbed);
        return Math.Max(_v - absorbed, 1);
    }

    /// <summary>The same shield as a fight begins with it.</summary>
    internal BR_TeamBuff Refilled() =>
        new() { name = name, sub_name = sub_name, m_uZhenQi = m_uinitZQ, m_uinitZQ = m_uinitZQ };

    public void SubZhenQi(int sub) => m_uZhenQi = Math.Max(0, m_uZhenQi - sub);
}

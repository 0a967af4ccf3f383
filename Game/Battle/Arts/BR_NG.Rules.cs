namespace Varnok;

public sealed partial class BR_NG
{
    /// <summary>What the art adds at its level; null when it adds nothing.</summary>
    public BattleRoleData? getAddBRD() => m_oAddBRD == null ? null : m_oAddBRD * getLV_Rate(true);

    /// <summary>Adds the art's bonus to a fighter.</summary>
    internal void Strengthen(BattleRoleData fighter)
    {
        if (m_oAddBRD != null) fighter.AddScaled(m_oAddBRD, getLV_Rate(true));
    }

    public void setAddBRD(BattleRoleData? brd)
    {
        if (brd == null) return;
        m_oAddBRD = brd;
        brd.max_hp = brd.hp;
        brd.max_mp = brd.mp;
    }

    public void setAddLVBRD(BattleRoleData? brd) => m_oAddPerLVBRD = brd;
    public BattleRoleData? getAddLV_BRD() => m_oAddSumLVBRD;
    public int getNG_LV() => m_uBattleRunLV;
    public bool getIsZhuNG() => m_bIsZhuNG;
    public void setIsZhuNG(bool b) => m_bIsZhuNG = b;

    public void add_NG_LV() => SetBattleLevel(m_uBattleRunLV + 1);
    public void sub_NG_LV(int _v) => SetBattleLevel(m_uBattleRunLV - _v);
    public void flushNGByLV() => SetBattleLevel(m_uBattleRunLV);

    void SetBattleLevel(int level)
    {
        m_uBattleRunLV = Math.Clamp(level, 0, 9);
        if (m_oAddPerLVBRD != null) m_oAddSumLVBRD = m_oAddPerLVBRD * m_uBattleRunLV;
    }

    public override int getFixBodyAtkValue(int _v, BattleOneResult _result, BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction) =>
        m_fBodyFixAtkRate == 0 ? _v : Absorb(Meet(_v, _result, _atk, _def, _atkAction), m_fBodyFixAtkRate, RE_Type.absorb_bodyAtk, _result);

    public override int getFixMofaAtkValue(int _v, BattleOneResult _result, BattleRoleData _atk, BattleRoleData _def, BR_BaseAction _atkAction) =>
        m_fMofaFixAtkRate == 0 ? _v : Absorb(Meet(_v, _result, _atk, _def, _atkAction), m_fMofaFixAtkRate, RE_Type.absorb_mofaAtk, _result);

    /// <summary>
    /// It changes what this technique does to its owner: some arts stand up to blows, others to spells.
    /// </summary>
    internal bool Meets(BR_BaseAction technique) =>
        m_fBodyFixAtkRate != 0 && technique.m_fBodyAtk_BodyRate + technique.m_fBodyAtk_MofaRate > 0
        || m_fMofaFixAtkRate != 0 && technique.m_fMofaAtk_BodyRate + technique.m_fMofaAtk_MofaRate > 0;

    /// <summary>In the shared world elements count.</summary>
    int Meet(int damage, BattleOneResult result, BattleRoleData attacker, BattleRoleData defender, BR_BaseAction action) =>
        result.isCheckWH ? fixWuHang(damage, attacker, defender, action, this, []) : damage;

    /// <summary>Turns up to half of the damage into lost MP; a quarter of the MP is never touched.</summary>
    int Absorb(int damage, float perPoint, RE_Type kind, BattleOneResult result)
    {
        if (damage is 0 or 1) return damage;
        var needed = (int)MathF.Ceiling(damage / perPoint);
        var free = Math.Max(m_oData!.mp - result.Sum(RE_Type.mp_sub4NG) - (int)MathF.Round(m_oData.max_mp * 0.25f), 0);
        var absorbed = Math.Min((int)MathF.Round(perPoint * Math.Min(needed, free)), damage / 2);
        result.Add(RE_Type.mp_sub4NG, (int)MathF.Ceiling(absorbed / perPoint));
        result.Add(kind, absorbed);
        return Math.Max(damage - absorbed, 1);
    }
}

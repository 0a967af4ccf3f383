namespace Varnok;

/// <summary>What the art is worth at its level, for its owner.</summary>
public partial class BR_BaseAction
{
    /// <summary>Five percent more with each level, and the owner's element on top.</summary>
    float LevelFactor => WH_Rate * (1 + 0.05f * (uLV - 1));

    /// <summary>State of mind: killers drain life, the kind drain spirit.</summary>
    int Mood => m_oData?.m_uXinJing ?? uXinJing;

    public float BodyAtk_BodyRate => m_fBodyAtk_BodyRate * LevelFactor;
    public float BodyAtk_MofaRate => m_fBodyAtk_MofaRate * LevelFactor;
    public float MofaAtk_BodyRate => m_fMofaAtk_BodyRate * LevelFactor;
    public float MofaAtk_MofaRate => m_fMofaAtk_MofaRate * LevelFactor;
    public float AddHp_BodyRate => m_fAddHp_BodyRate * LevelFactor;
    public float AddHp_MofaRate => m_fAddHp_MofaRate * LevelFactor;
    public float AddMp_MaxRate => m_fAddMp_MaxRate;
    public int SubNG_LV => m_uSubNG_LV;
    public float Buff_YunXuanRate => m_fBuff_YunXuanRate == 0 ? 0 : m_fBuff_YunXuanRate + 0.005f * uLV;
    public float AbsorbHPBodyRate => m_fAbsorbHPBodyRate * getXinJing_Rate(true);
    public float AbsorbHPMofaRate => m_fAbsorbHPMofaRate * getXinJing_Rate(true);
    public float AbsorbBodyMPRate => m_fAbsorbBodyMPRate * getXinJing_Rate(false);
    public float AbsorbMPMofaRate => m_fAbsorbMPMofaRate * getXinJing_Rate(false);

    public float getTeamBuffQiangDu() => m_fBuffQiangDu * LevelFactor;
    public float getBodyFixAtkRate() => m_fBodyFixAtkRate * WH_Rate;
    public float getMofaFixAtkRate() => m_fMofaFixAtkRate * WH_Rate;
    public float getLV_Rate(bool isNG) => WH_Rate * (1 + (isNG ? 0.1f : 0.05f) * (uLV - 1));
    public float getXinJing_Rate(bool isBody) => Math.Max(isBody ? 0.5f - Mood / 100f : 0.5f + Mood / 100f, 0);

    /// <summary>The MP cost that players read; a fight takes the plain <see cref="m_uSubMp"/>.</summary>
    public int getSubMp() => (int)(m_uSubMp * LevelFactor);

    public int getTargetNum() => isTargetSelf ? 1 : uTargetNum;
    public BR_WXType getWXType(int i) => eWX_Type is { Length: > 0 } elements ? elements[i] : BR_WXType.无;

    public int getAddHP(BattleRoleData? _d)
    {
        var healer = _d ?? m_oData!;
        return (int)(AddHp_BodyRate * healer.body_atk) + (int)(AddHp_MofaRate * healer.mofa_atk);
    }

    public int getAddMP(BattleRoleData? _d) => (int)(m_fAddMp_MaxRate * (_d ?? m_oData!).max_mp);

    /// <summary>Experience up to the next level; -1 when there is none.</summary>
    public int getNextLvExp(int cur_lv) => m_uLvExp?.Length >= cur_lv ? m_uLvExp[cur_lv - 1] : -1;
}

using Newtonsoft.Json;

namespace Varnok;

/// <summary>A martial art as its table describes it, and in a fight the action made of it (BR = battle role).</summary>
public partial class BR_BaseAction
{
    /// <summary>Who performs it; nobody for rows of the table.</summary>
    [JsonIgnore] public BattleRoleData? m_oData;
    public bool isTargetSameTeam, isTargetSelf;
    public int uTargetNum;
    /// <summary>MP that one use costs.</summary>
    public int m_uSubMp;
    /// <summary>Physical damage for each point by which body attack, or spell attack, beats the defence.</summary>
    public float m_fBodyAtk_BodyRate, m_fBodyAtk_MofaRate;
    /// <summary>Strength of the stun (晕眩); 0 never stuns.</summary>
    public float m_fBuff_YunXuanRate;
    /// <summary>Chance to slow down (减速).</summary>
    public float m_fBuff_JianSuRate;
    /// <summary>Spell damage for each point by which body attack, or spell attack, beats the defence.</summary>
    public float m_fMofaAtk_BodyRate, m_fMofaAtk_MofaRate;
    /// <summary>Healing for each point of body attack, and of spell attack.</summary>
    public float m_fAddHp_BodyRate, m_fAddHp_MofaRate;
    /// <summary>HP drained as a part of the physical damage, and of the spell damage.</summary>
    public float m_fAbsorbHPBodyRate, m_fAbsorbHPMofaRate;
    /// <summary>MP drained as a part of the physical damage, and of the spell damage.</summary>
    public float m_fAbsorbBodyMPRate, m_fAbsorbMPMofaRate;
    /// <summary>MP restored as a part of the maximum.</summary>
    public float m_fAddMp_MaxRate;
    /// <summary>Inner arts: physical damage, and spell damage, that one point of MP absorbs.</summary>
    public float m_fBodyFixAtkRate, m_fMofaFixAtkRate;
    public int m_uSubNG_LV;
    public int[]? m_uLvExp;
    /// <summary>How well the art serves cultivation (修真), and body refining (炼体).</summary>
    public float m_fXiuZhenRate, m_fLianTiRate;
    /// <summary>Whom it is aimed at, and their names in the fight for the record.</summary>
    [JsonIgnore] public List<BattleRoleData> m_aryTargetD = [];
    public List<string> m_aryTargetD_Name = [];
    public BR_BAType m_sType;
    public string m_sName = "";
    public string m_sProcessType = "";
    public string m_sRoleD_Name = "";
    public string m_sShortName = "";
    /// <summary>Place in the record of a battle; -1 for a new action.</summary>
    public int uStep = -1;
    /// <summary>Whole for an art; with a fraction for what its levels add.</summary>
    public float fA_ID = -1;
    public float m_fDebugRoleDSpeed, m_fDebugRoleDHP, m_fDebugActionV;
    /// <summary>What it raises for the whole side, and how strongly.</summary>
    public string m_sTeamBuff = "";
    public float m_fBuffQiangDu;
    /// <summary>A spell, not a blow.</summary>
    public bool isMoFaAction;
    /// <summary>Grade: 0 人阶, 1 地阶, 2 天阶.</summary>
    public int br_lv;
    /// <summary>The art that can be comprehended from this one (参悟 CanWu); empty for none.</summary>
    [Names(Named.Goods)] public string CanWuGF = "";
    /// <summary>Elements; the first one counts.</summary>
    public BR_WXType[]? eWX_Type;
    public bool isBR_BaoJi;
    /// <summary>Level, from 1.</summary>
    public int uLV;
    /// <summary>What the owner's points in the art's element multiply it by.</summary>
    [JsonIgnore] public float WH_Rate = 1;
    /// <summary>State of mind of whoever looks at the art while nobody owns it.</summary>
    public int uXinJing;
    [JsonIgnore] public int m_uIdx;
}

/// <summary>An outer technique, or an inner art that works by itself.</summary>
public enum BR_BAType { 外功, 内功 }

/// <summary>Which row of an art's group is meant.</summary>
public enum BR_BALVType
{
    基础 = 1,
    /// <summary>What each level adds outside battle.</summary>
    平时每级 = 2,
    /// <summary>What each level adds in battle.</summary>
    战时每级 = 3,
}

/// <summary>Elements of martial arts (五行 WuXing).</summary>
public enum BR_WXType { 金, 木, 水, 火, 土, 无, 雷, 暗 }

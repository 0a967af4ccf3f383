using Newtonsoft.Json;

namespace Varnok;

/// <summary>A fighter: everything a battle needs to know about somebody.</summary>
public sealed partial class BattleRoleData
{
    /// <summary>Who leads him in a running fight; null outside of one.</summary>
    [JsonIgnore] public BattleRoleC? m_oBRC;
    /// <summary>The part of his strength that he has in this fight; more than 1 for whoever outdoes himself.</summary>
    public float fRate = 1;
    public int hp;
    /// <summary>Physical attack and defence.</summary>
    public int body_atk, body_def;
    /// <summary>Spell attack and defence.</summary>
    public int mofa_atk, mofa_def;
    public int max_hp, mp, max_mp;
    /// <summary>Strength of the spirit sense (神识强度) in attack and defence.</summary>
    public int ShenShiQD, ShenShiQD_FY;
    /// <summary>What the realm alone is worth, the measure for the spirit sense.</summary>
    public int jj_Base;
    /// <summary>The fighter acts when this reaches 1.</summary>
    public float fActionV;
    public PD_WH_D m_oPD_WH = new();
    public string name = "";
    /// <summary>Slot on its side, from 0.</summary>
    public int m_uIdx;
    public bool m_bIsLeft;
    public float m_fSpeed;
    public int m_uID;
    public int m_uXinJing;
    /// <summary>HP and MP regained with every turn.</summary>
    public int per_hp_add, per_mp_add;
    /// <summary>Chance of a critical hit in percent: physical, spell.</summary>
    public int m_uBaoJiRate, m_uMoFaBaoJiRate;
    /// <summary>Extra damage of critical hits in percent: physical, spell.</summary>
    public int m_uBaoJiAddRate, m_uMofaBaoJiAddRate;
    /// <summary>Chance to step in for a companion, in percent.</summary>
    public int m_uProtectRate;
    public bool m_bIsPlayerC;
    public string m_sNickName = "";
    /// <summary>Who brought him along, if somebody of his name stands on the other side, too.</summary>
    public string Host = "";
    /// <summary>Portrait and weapon, for games that don't know him.</summary>
    public string? m_sTouXiang, m_sWuQi;
    /// <summary>The fighter's actions; null as long as nobody asked for them.</summary>
    [JsonIgnore] public BattleRoleData_A? m_oBRDA;
    /// <summary>What gear and sets gave, by name.</summary>
    public OrderedDictionary<string, roleEquipEffect> m_dicREE = [];
    public OrderedDictionary<string, PDWuGongData> m_dicPD_WG = [], m_dicPD_NG = [];
    [JsonIgnore] public bool isDead;
    /// <summary>Strength; 0 is not worked out yet.</summary>
    [JsonIgnore] public int uFT;
}

/// <summary>Each slot has its colour: under the name of who stands there, and under every number he causes.</summary>
public static class BattleRoleSetting
{
    static readonly Rgba[] colours = [new(1, 237 / 255f, 0), new(1, 69 / 255f, 0), new(0, 202 / 255f, 1), new(0, 1, 12 / 255f), new(1, 0, 174 / 255f)];

    public static Rgba getRoleColor(int idx) => colours[idx];
}

/// <summary>One effect of an action on a fighter.</summary>
public sealed class roleEffect
{
    public RE_Type key;
    public int value;
    public string tag = "";
}

/// <summary>What one piece of gear, or one set, gave to a fighter.</summary>
public sealed class roleEquipEffect
{
    public List<roleEquipEffectOne> listREEO = [];
}

/// <summary>One value that gear gave to a fighter.</summary>
public sealed class roleEquipEffectOne
{
    public string key = "";
    public int value;
}

using System.ComponentModel;
using Newtonsoft.Json;

namespace Varnok;

/// <summary>A person (PD = person data): the player, everybody of the sect, opponents and family.
/// The record is saved as it stands, and a row of the person tables has the same form.</summary>
public sealed partial class M_PData : BaseData
{
    /// <summary>Body experience (炼体经验).</summary>
    public double m_uBodyExp;
    /// <summary>Cultivation experience (修真经验).</summary>
    public double m_uXiuZhenExp;
    /// <summary>Old spar count (晶石).</summary>
    public int m_uSpar;
    public int id;
    /// <summary>Body aptitude (炼体资质).</summary>
    public int m_uB_ZhiZi;
    /// <summary>Cultivation aptitude (修真资质).</summary>
    public int m_uX_ZhiZi;
    /// <summary>Mood (心情), 0..100.</summary>
    public int m_uXingQing;
    /// <summary>Forging aptitude that a table row gives.</summary>
    public int LQ_ZZ;
    /// <summary>Alchemy aptitude that a table row gives.</summary>
    public int LD_ZZ;

    public string SurName = "";
    /// <summary>Given name, or the whole name of somebody without a surname.</summary>
    public string Name = "";
    public bool isFeMale;
    public bool isRunning;
    public bool m_bIsPlayer;
    public bool isFB_PD;

    /// <summary>Outer arts (外功) in the slots 0 to 2: the name, in tables also "name-level"; empty for none.</summary>
    public string m_sWaiGong1 = "", m_sWaiGong2 = "", m_sWaiGong3 = "";
    /// <summary>Main inner art (主内功), inner slot 0.</summary>
    public string m_sZhuNeiG = "";
    /// <summary>Second inner art (辅内功, a 心法), inner slot 1.</summary>
    public string m_sFuNeiG = "";

    /// <summary>Copper coins (铜钱).</summary>
    public double m_uTongQian;
    /// <summary>Action points (行动力).</summary>
    public double m_uXingDongLi;
    /// <summary>Charm (魅力); read it with <see cref="GetMeiLi"/>.</summary>
    public int m_uMeiLi;
    /// <summary>Current HP; -1 is full, and so is the 0 of a save: nobody stays lying there.</summary>
    public int m_uPD_NowHP = -1;
    /// <summary>Current MP; -1 is full.</summary>
    [DefaultValue(-1)] public int m_uPD_NowMP = -1;
    /// <summary>Alignment (立场), -100..100.</summary>
    public int m_uLiChang;
    /// <summary>State of mind (心境), -100..100.</summary>
    public int m_uXinJing;
    /// <summary>Factor on everything that the person's fighter can do.</summary>
    public float m_fPD_FT_Rate = 1;

    [JsonIgnore] public string fullName = "";
    [JsonIgnore] public int m_uSumFT;
    [JsonIgnore] public int uFT;

    /// <summary>The bag: bag key to goods.</summary>
    public OrderedDictionary<string, GoodsInfoData> m_dicGoodsNum = [];
    /// <summary>Story titles earned for good; the ones held for a time are in <see cref="m_oCH_D"/>.</summary>
    public OrderedDictionary<string, bool> m_dicChengHao = [];
    /// <summary>Learned arts by type (武技, 法术, 内功, 心法).</summary>
    public OrderedDictionary<string, List<PDWuGongData>> m_dicPD_BagWG = [];
    /// <summary>Worn gear: slot type to the bag key of the piece.</summary>
    public OrderedDictionary<string, PDEquipData> m_dicPDED = [];
    /// <summary>Outer arts the person fights with, each name mapped to itself.</summary>
    public OrderedDictionary<string, string> m_dicPD_WG = [];
    /// <summary>Inner arts the person fights with, each name mapped to itself.</summary>
    public OrderedDictionary<string, string> m_dicPD_NG = [];
    /// <summary>Party (队伍): slot number to companion.</summary>
    public OrderedDictionary<string, PDDuiWuData> m_dicPD_DW = [];

    public int m_uXL_FlushTime;
    public string m_sLastXiuLian = "内功";
    /// <summary>Tribulation index: which cap of the realm table holds for the person.</summary>
    public int m_uJJ_Idx;
    public int m_uLD_SLD;

    /// <summary>Crafting aptitudes and proficiencies (LS = life skills).</summary>
    public LS_Data m_oLS = new();
    /// <summary>Attribute points (加点).</summary>
    public JD_Data m_oJD = new();
    /// <summary>Sect skills (宗门技能).</summary>
    public PD_ZM_SkillD m_oZM_SK = new();
    /// <summary>Five elements (五行).</summary>
    public PD_WH_D m_oWH_D = new();
    /// <summary>Talents (天赋) and personality (性格).</summary>
    public PD_TF_D m_oTF_D = new();
    /// <summary>Titles held for a time (称号).</summary>
    public PD_ChengHao_D m_oCH_D = new();
    /// <summary>Spirit pool (灵池).</summary>
    public PD_LingChiD m_oLC_D = new();
    /// <summary>Relations to other persons.</summary>
    public PD_Relation_D m_oRelation_D = new();

    public int m_uAge;
    /// <summary>Job name (职业), a row of the job table.</summary>
    public string m_oJob = "";
    /// <summary>Sect name (宗门).</summary>
    public string m_oZM_Name = "";
    /// <summary>Personality that a table row gives.</summary>
    [Names(Named.Personality)] public string m_sXG4Data = "";
    /// <summary>Portrait name (头像).</summary>
    [Names(Named.Portrait)] public string m_sTouXiang = "";

    /// <summary>The picture of his face: the portrait he was given, else the one that bears his name.</summary>
    public string Face => m_sTouXiang.Length > 0 ? m_sTouXiang : getName();
}

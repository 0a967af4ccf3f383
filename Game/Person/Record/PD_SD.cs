using System.ComponentModel;
namespace Varnok;

/// <summary>What the save keeps of a companion, spouse or child (SD = save data).</summary>
public sealed partial class PD_SD
{
    /// <summary>So much closer a wedding brings the two.</summary>
    public const int LikesHisSpouse = 100;

    /// <summary>Body and cultivation experience.</summary>
    public double m_body, m_uXiuZhen;
    /// <summary>Aptitudes: body, cultivation, alchemy, forging.</summary>
    public int b_zz, x_zz, ld_zz, lq_zz;
    /// <summary>A child that has grown up.</summary>
    public bool isChengNian;
    public PD_SD_E e, preE;
    /// <summary>Charm.</summary>
    public int m;
    /// <summary>Arts in use as "name" or "name-level": two outer ones, the main inner art, the heart method.</summary>
    public string wg1 = "", wg2 = "", ng1 = "", ng2 = "";
    public JD_Data m_oJD = new();
    public PD_WH_D m_oWH_D = new();
    public PD_TF_D m_oTF_D = new();
    /// <summary>Full name.</summary>
    public string n = "";
    public string dad = "", mom = "";
    /// <summary>Was married to the one whose place the player has taken.</summary>
    public bool isElder;
    /// <summary>Has always lived in the player's house.</summary>
    public bool IsOfHouse => isElder || dad.Length > 0;
    /// <summary>The name somebody was born with; empty for those whom the tables describe.</summary>
    public string borthN = "";
    /// <summary>The name under which it is counted what he has done, however he is called later.</summary>
    public string FirstName => borthN.Length > 0 ? borthN : n;
    /// <summary>The roster knows, or the portrait. Children are sons.</summary>
    public bool IsFeMale => ManagePerson.GI().m_dicName4PD.GetValueOrDefault(n) is { isFeMale: true } || Looks.GI().FaceOf(n, playerAge: 0).StartsWith('女');
    public string They => IsFeMale ? "她" : "他";
    /// <summary>Mark of a pregnancy.</summary>
    public int HuaiYunT;
    public int BirthT;
    /// <summary>The story's year in which somebody was born, where his age is known.</summary>
    public int? BornYear;
    /// <summary>An opportunity that waits for the child.</summary>
    public int a;
    /// <summary>Current HP and MP; -1 is full.</summary>
    public int nowSD_HP = -1;
    [DefaultValue(-1)] public int nowSD_MP = -1;
    public void Heal() => nowSD_HP = nowSD_MP = -1;
    /// <summary>Arts in use by type.</summary>
    public OrderedDictionary<string, PDWuGongData> m_dicWG = [];
    /// <summary>Further arts by name.</summary>
    public OrderedDictionary<string, PDWuGongData> m_dicNameWG = [];
    /// <summary>Worn gear by slot.</summary>
    public OrderedDictionary<string, GoodsInfoData> m_dicGoods = [];
}

/// <summary>What a companion or relative is to the player.</summary>
public enum PD_SD_E
{
    /// <summary>Party member (队伍).</summary>
    PD_DW,
    PD_Wife,
    PD_Son,
}

/// <summary>Talents (天赋) and personality (性格) of a person.</summary>
public sealed class PD_TF_D
{
    /// <summary>Name of the personality, a row of the personality table; empty for none.</summary>
    public string m_sTF_XG = "";
    public LearnSkill learn_d = new();

    public PD_TF_D Clone() => new() { m_sTF_XG = m_sTF_XG, learn_d = learn_d.Clone() };
}

/// <summary>Five elements of a person (五行 WuXing).</summary>
public sealed class PD_WH_D
{
    /// <summary>Points by element.</summary>
    public OrderedDictionary<string, int> m_oDic = [];
    /// <summary>Aptitude by element.</summary>
    public OrderedDictionary<string, int> m_oZZ_Dic = [];
    /// <summary>Experience not yet turned into points.</summary>
    public int m_oExp;

    /// <summary>A copy that shares both maps.</summary>
    public PD_WH_D Clone() => (PD_WH_D)MemberwiseClone();
}

namespace Varnok;

/// <summary>What the save keeps of a companion, spouse or child (SD = save data).</summary>
public sealed partial class PD_SD
{
    /// <summary>Body and cultivation experience.</summary>
    public double m_body, m_uXiuZhen;
    /// <summary>Aptitudes: body, cultivation, alchemy, forging.</summary>
    public int b_zz, x_zz, ld_zz, lq_zz;
    /// <summary>A child that has grown up.</summary>
    public bool isChengNian;
    public PD_SD_E e, preE;
    /// <summary>Spouse or child, not a companion.</summary>
    public bool IsFamily => e != PD_SD_E.PD_DW || preE != PD_SD_E.PD_DW;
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
    /// <summary>The name the child was born with.</summary>
    public string borthN = "";
    /// <summary>Mark of a pregnancy.</summary>
    public int HuaiYunT;
    public int BirthT;
    /// <summary>The story's year in which somebody was born, where his age is known.</summary>
    public int? BornYear;
    /// <summary>An opportunity that waits for the child.</summary>
    public int a;
    /// <summary>Current HP and MP; -1 is full.</summary>
    public int nowSD_HP = -1, nowSD_MP = -1;
    /// <summary>Arts in use by type.</summary>
    public OrderedDictionary<string, PDWuGongData> m_dicWG = [];
    /// <summary>Further arts by name.</summary>
    public OrderedDictionary<string, PDWuGongData> m_dicNameWG = [];
    /// <summary>Worn gear by slot.</summary>
    public OrderedDictionary<string, GoodsInfoData> m_dicGoods = [];
}

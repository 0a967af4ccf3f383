using Newtonsoft.Json;

namespace Varnok;

/// <summary>One forging recipe (炼器 LianQi): what is made, from what, and how strong it can get.</summary>
public sealed class LianQiOne_D
{
    public string name = "";
    /// <summary>A whole number as text, equal to the key of the row.</summary>
    public string id = "";
    public string explan = "";
    /// <summary>One of the six gear types.</summary>
    public string type = "";
    public string showColor = "";
    public int JJ_Idx;
    /// <summary>Affix keys, their ranges ("10~30") in <see cref="AddV"/>.</summary>
    public List<string>? AddK;
    public List<string>? AddV;
    [Names(Named.Goods)] public List<string>? MatK;
    public List<double>? MatV;
    [Names(Named.Goods)] public List<string>? QH_K;
    public List<double>? QH_V;
    public List<int>? bigJJ;
    public List<int>? b_rate;
    public List<string>? b_num;
    public string? skill_k;
    public int skill_v;
    public int lqf_lv;
    public int ShuLian;
    public int JJ;

    /// <summary>The ranges of <see cref="AddV"/> as numbers.</summary>
    [JsonIgnore]
    public List<MinMaxD> AddMMD = [];

    /// <summary>Reads the ranges. A recipe with a different number of keys and ranges is reported and stays.</summary>
    public void init()
    {
        AddMMD = [.. (AddV ?? []).Select(G_Fun.getMinMaxD)];
        if (AddMMD.Count != (AddK?.Count ?? 0))
            GameLog.Current.Error("AddMMD.Count != AddV.Count");
    }

    /// <summary>The recipe's product as a catalogue row; the affixes belong to each forged piece.</summary>
    public explainsData toED() => new()
    {
        name = name,
        explain = explan,
        type = type,
        showColor = showColor,
        MatK = MatK,
        MatV = MatV,
        bigJJ = bigJJ,
        b_rate = b_rate,
        b_num = b_num,
        JJ_Idx = JJ_Idx,
        QH_K = QH_K,
        QH_V = QH_V,
        skill_k = skill_k,
        skill_v = skill_v,
        lqf_lv = lqf_lv,
        ShuLian = ShuLian,
        JJ = JJ,
    };
}

/// <summary>The forging recipes by id (from the file) and by name.</summary>
public sealed class LianQi_D
{
    public OrderedDictionary<string, LianQiOne_D> data = [];
    public Dictionary<string, LianQiOne_D> name_data = [];
}

/// <summary>
/// Identity of one forged item (炼器 LianQi). Its compact JSON is the item's key in a bag, so the order of the fields
/// matters.
/// </summary>
public sealed class LianQiID
{
    /// <summary>Id of the forging recipe.</summary>
    public int lq_id;
    /// <summary>Id of the person for whom it was made.</summary>
    public int pd_id;
    /// <summary>Serial number, so that no two forged items are the same.</summary>
    public int num;
    /// <summary>Kind of the save in which it was made.</summary>
    public int s_e;
    public string? lq_type;

    /// <summary>The realm that the item asks for.</summary>
    public int getJJ() => LianQi_Ma.GI().getByGI_LQ_ID(lq_id).JJ;
}

/// <summary>Identity of a forging talisman (炼器符 LianQiFu).</summary>
public sealed class LianQiFuID
{
    public int quality;
    /// <summary>Grade of the talisman; names its catalogue row.</summary>
    public int lv;
    public int pd_id;
    public int num;
    public int s_e;
}

namespace Varnok;

/// <summary>One row of the item catalogue: what every item of this name is.</summary>
public sealed partial class explainsData
{
    /// <summary>Key of the row; empty for forged items.</summary>
    public string? id;
    /// <summary>Unique name; also the key of a stack in a bag.</summary>
    public string name = "";
    /// <summary>How people call it, where its name is only a number.</summary>
    public string called = "";
    public string explain = "";
    public string type = "";
    /// <summary>The attribute that the item gives or raises, such as 修真速度 or 难度.</summary>
    public string? AddKey;
    public int AddValue;
    /// <summary>"比例" marks a value that is shown unchanged at every level.</summary>
    public string? AddType;
    /// <summary>Upper bound to which using the item may raise <see cref="AddKey"/>.</summary>
    public int AddRange;
    /// <summary>Name of the martial art or talent behind the item, when it is not the item's own.</summary>
    public string? dataName;
    /// <summary>Grade: rarity 1 to 9, or the big realm that a derived entry belongs to.</summary>
    public int JJ_Idx = 1;
    public int Use_JJ;
    public List<string>? placeFrom;
    public List<int>? placeRate;
    public List<string>? randFrom;
    public List<int>? r_rate;
    public List<int>? r_num;
    public List<int>? r_type;
    /// <summary>Materials by name, their amounts in <see cref="MatV"/>.</summary>
    [Names(Named.Goods)] public List<string>? MatK;
    public List<double>? MatV;
    /// <summary>Enhancement materials (强化 QiangHua), their amounts in <see cref="QH_V"/>.</summary>
    [Names(Named.Goods)] public List<string>? QH_K;
    public List<double>? QH_V;
    /// <summary>Affixes of one forged item, their values in <see cref="N_AddV"/>.</summary>
    public List<string>? N_AddK;
    public List<int>? N_AddV;
    /// <summary>Big realms in which the item is found, with rate and count for each.</summary>
    public List<int>? bigJJ;
    public List<int>? b_rate;
    public List<string>? b_num;
    /// <summary>Proficiency (熟练 ShuLian) at which making the item never fails.</summary>
    public int ShuLian;
    /// <summary>Realm that a forged item asks for.</summary>
    public int JJ;
    /// <summary>Find rate at one place; only set on the copies of the place index.</summary>
    public int now_P_Rate;
    public List<string>? sellName;
    public int buyMoney;
    public int buyScore;
    public int buyXY;
    /// <summary>Price in spirit stones (灵石 LingShi).</summary>
    public double buyLS;
    /// <summary>What those give for one who take all of it.</summary>
    public double Recycled => buyLS / 2;
    public double SuiPianLS;
    /// <summary>Rarity colour, six hexadecimal digits.</summary>
    public string showColor = "";
    /// <summary>Stackable (叠加 DieJia).</summary>
    public bool isDieJia;
    public bool isBD;
    /// <summary>Plantable (种植 ZhongZhi): the catalogue makes a seed for it.</summary>
    public bool ZhongZhi;
    public bool is_use_ly;
    public bool isEconomyEffect;
    public bool is_zm_use_sp;
    public string? skill_k;
    public int skill_v;
    public int lqf_lv;
    public ResetEnum ResetType;

    /// <summary>It can lie in a bag. Some rows only explain a word.</summary>
    public bool IsThing => type != "说明";

    /// <summary>Something to wear.</summary>
    public bool IsGear => ManageExplains.GearTypes.Contains(type);

    /// <summary>It teaches an art.</summary>
    public bool IsBook => ManageExplains.ArtTypes.Contains(type);

    /// <summary>A book, or pieces of one.</summary>
    public bool IsOfArt => IsBook || type == Pieces;

    /// <summary>The art that a book or its pieces are about.</summary>
    internal string ArtName => type == Pieces ? name.Replace(Pieces, "", StringComparison.Ordinal) : name;

    /// <summary>Food gives action points; the yearly life, which counts none, only keeps it.</summary>
    public bool IsFoodOfTheStory => type == "食物" && Manage.IsLife;

    /// <summary>A copy that shares the lists.</summary>
    public explainsData Clone() => (explainsData)MemberwiseClone();
}

/// <summary>The catalogue's rows. The file supplies <see cref="data"/>; the indexes are built while loading.</summary>
public sealed class explainsDataList
{
    public OrderedDictionary<string, explainsData> data = [];
    public OrderedDictionary<string, explainsData> name_data = [];
    public OrderedDictionary<string, List<explainsData>> sell_name_data = [];
    /// <summary>By place: copies that carry the find rate of that place.</summary>
    public OrderedDictionary<string, List<explainsData>> place_name_data = [];
}

/// <summary>What a reset does to an item (carried with its catalogue row).</summary>
public enum ResetEnum
{
    Default = 0,
    Remove = 1,
    Half = 2,
    Save = 3,
}

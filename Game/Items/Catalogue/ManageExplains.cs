namespace Varnok;

/// <summary>
/// The item catalogue: what every thing that a bag can hold is. Look-ups by name, id, type, seller and place.
/// </summary>
public sealed partial class ManageExplains
{
    /// <summary>Types without a parent stand under this tab.</summary>
    const string OtherTypes = "其他";

    public explainsDataList oExplainsDataList = new();
    /// <summary>Prices of 灵草 and 陨铁 in spirit stones.</summary>
    public double lcBuyLS;
    public double ytBuyLS;
    /// <summary>Parent category of an item type.</summary>
    public Dictionary<string, string> subTypeDic = [];
    public Dictionary<string, List<explainsData>> typeDic = [];
    /// <summary>The groups 装备 (gear) and 功法 (arts) with their types.</summary>
    public OrderedDictionary<string, List<string>> subJJ_Type = [];
    /// <summary>Pill groups: 炼体, 修真, 特殊, 渡劫.</summary>
    public Dictionary<string, List<explainsData>> dicYao = [];
    /// <summary>Rarity colour by grade.</summary>
    public Dictionary<int, string> dicColorS = [];
    /// <summary>Big realms of the realm table.</summary>
    public List<int> list_jj = [];
    public ME_ShouChang m_sME_ShouChang = new();
    /// <summary>The highest big realm; 0 until everything is loaded.</summary>
    public int maxJJ;

    public static ManageExplains GI() => Session.Current.Catalogue;

    /// <summary>The row of an item, or null. 普攻 is the art's name of the item 普通攻击.</summary>
    public explainsData? getExplainByName(string? name)
    {
        if (name is null) return null;
        if (name == "普攻") name = "普通攻击";
        if (!oExplainsDataList.name_data.TryGetValue(name, out var row)) return null;
        return name.Contains("无字天书1", StringComparison.Ordinal) ? WithSeasonHint(row) : row;
    }

    public explainsData? getExplainByID(string id) => oExplainsDataList.data.GetValueOrDefault(id);

    public OrderedDictionary<string, explainsData> getDicExplains() => oExplainsDataList.name_data;

    /// <summary>The catalogue's own list of one type; empty for a type that no row has.</summary>
    public List<explainsData> getTypeList(string type) => typeDic.GetValueOrDefault(type) ?? [];

    public explainsData? getExplainByTypeIdx(string type, int jj_idx, string? add_key) =>
        getTypeList(type).Find(row => row.JJ_Idx == jj_idx && row.AddKey == add_key);

    /// <summary>What is brewed or cooked from it.</summary>
    public IEnumerable<string> MadeFrom(string material) =>
        getDicExplains().Values.Where(row => row.MatK?.Contains(material) == true).Select(row => row.name);

    /// <summary>Food (食物 ShiWu) that can be cooked and costs no premium currency.</summary>
    public List<explainsData> getShiWuList() => getTypeList("食物").FindAll(row => row is { buyXY: 0, MatK: not null });

    public List<explainsData>? getExplainBySellerName(string name) =>
        oExplainsDataList.sell_name_data.GetValueOrDefault(name);

    public List<explainsData>? getExplainByPlaceName(string name) =>
        oExplainsDataList.place_name_data.GetValueOrDefault(name);

    public List<explainsData>? getYaoTypeList(string n) => dicYao.GetValueOrDefault(n);

    /// <summary>Is it one of the special pills (特殊丹药 TeShu DanYao)?</summary>
    public bool isTeShuDanYao(string n) => getYaoTypeList("特殊")?.Exists(row => row.name == n) ?? false;

    /// <summary>Does a type belong under this tab?</summary>
    public bool isSubType(string m_sNowType, string g_type) => (getParentTypeNull(g_type) ?? OtherTypes) == m_sNowType;

    public string getParentType(string sub) => getParentTypeNull(sub) ?? sub;

    public string? getParentTypeNull(string sub) => subTypeDic.GetValueOrDefault(sub);

    /// <summary>The group that a type belongs to, or the type itself.</summary>
    public string getSubJJType(string s)
    {
        foreach (var (group, types) in subJJ_Type)
            if (types.Contains(s)) return group;
        return s;
    }

    public string getColorByJJ(int jj) => dicColorS.GetValueOrDefault(jj, "FFFFFF");

    /// <summary>What a row's materials cost in spirit stones; only stones, 灵草 and 陨铁 count.</summary>
    public double getLS_Num(explainsData e_d)
    {
        double sum = 0;
        for (var i = 0; i < (e_d.MatK?.Count ?? 0); i++)
            sum += e_d.MatV![i] * e_d.MatK![i] switch { "灵石" => 1, "灵草" => lcBuyLS, "陨铁" => ytBuyLS, _ => 0 };
        return sum;
    }

    public List<int> getJJ_List() => list_jj;

    public int getMaxJJ() => maxJJ;

    public double getLcBuyLS() => lcBuyLS;

    public double getYtBuyLS() => ytBuyLS;

    static explainsData WithSeasonHint(explainsData row)
    {
        var copy = row.Clone();
        if (SeverInfo.GI().getNowD() is not { isPK: true }) copy.explain += "此物只会在周末或节日期间才会出现。";
        return copy;
    }
}

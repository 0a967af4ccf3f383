namespace Varnok;

// One way to read and change a person's attribute that a table names.
public sealed partial class VK_Game
{
    /// <summary>How an attribute is read, and written if it can be.</summary>
    sealed record Attribute(Func<M_PData, int> Get, Action<M_PData, int>? Set = null);

    static readonly Dictionary<string, Attribute> attributes = new()
    {
        ["炼体资质"] = new(pd => pd.m_uB_ZhiZi, (pd, v) => pd.m_uB_ZhiZi = v),
        ["修真资质"] = new(pd => pd.m_uX_ZhiZi, (pd, v) => pd.m_uX_ZhiZi = v),
        ["炼金资质"] = new(pd => pd.m_oLS.vk_zz, (pd, v) => pd.m_oLS.vk_zz = v),
        ["金"] = Element("金"),
        ["木"] = Element("木"),
        ["水"] = Element("水"),
        ["火"] = Element("火"),
        ["土"] = Element("土"),
        ["心情"] = new(pd => pd.m_uXingQing, (pd, v) => pd.m_uXingQing = v),
        ["魅力"] = new(pd => pd.m_uMeiLi, (pd, v) => pd.m_uMeiLi = v),
        ["修真经验"] = new(pd => (int)pd.XiuZhenExp),
        ["炼体经验"] = new(pd => (int)pd.BodyExp),
    };

    static Attribute Element(string name) => new(pd => pd.GetWH_ZZ(name), (pd, v) => pd.SetWH_ZZ(name, v));

    /// <summary>An attribute's value; 0 for a key that nobody knows.</summary>
    public int getOne(string key, M_PData pd) => attributes.TryGetValue(key, out var one) ? one.Get(pd) : 0;

    public void SetOne(string key, int sum, M_PData pd)
    {
        if (attributes.TryGetValue(key, out var one)) one.Set?.Invoke(pd, sum);
    }

    /// <summary>Adds within the caps and tells how much was really added.</summary>
    public int AddOne(string key, int v, M_PData pd)
    {
        var old = getOne(key, pd);
        var sum = dic_max.TryGetValue(key, out var cap) ? Math.Clamp(old + v, 0, cap) : old + v;
        SetOne(key, sum, pd);
        return sum - old;
    }

    /// <summary>How much of a change the caps and, for goods, the bag leave; null for what has no bounds.</summary>
    /// <param name="name">A key, an element aptitude such as "金属性资质", or goods.</param>
    internal int? PossibleChange(string name, int change, M_PData pd)
    {
        var key = getWH_Pre(name) ?? name;
        if (!dic_max.TryGetValue(key, out var cap))
            return change < 0 && IsGoods(name) ? Math.Max(change, -(int)pd.getGoodNum(name)) : null;
        var now = getOne(key, pd);
        return Math.Clamp(now + change, 0, cap) - now;
    }

    static bool IsGoods(string name) => name == "灵石" || ManageExplains.GI().getExplainByName(name) != null;

    public bool isMaxOne(string key, M_PData pd) => dic_max.TryGetValue(key, out var cap) && getOne(key, pd) >= cap;

    /// <summary>Can nothing that this result raises grow any more?</summary>
    internal bool IsFull(string result, M_PData pd) => result switch
    {
        "[五行资质]" => list_wh.TrueForAll(name => isMaxOne(getWH_Pre(name)!, pd)),
        "[修炼资质]" => list_xl.TrueForAll(name => isMaxOne(name, pd)),
        _ => isMaxOne(result, pd),
    };

    /// <summary>Experience of one event training (修炼 XiuLian): at least 150.</summary>
    /// <param name="type">"修真经验" or "炼体经验".</param>
    public int getXL_AddExp(string type, M_PData pd)
    {
        var aptitude = getOne(type.Replace("经验", "资质"), pd);
        var gain = aptitude / 100f * (getSettingNum("事件修炼效率") / 100f * getOne(type, pd));
        return Math.Max(150, (int)gain);
    }

    /// <summary>A training aptitude that can still grow, or any when none can.</summary>
    public string getXL_Rand(M_PData pd) => AnyBelowCap(list_xl, name => name, pd);

    /// <summary>An element aptitude ("金属性资质") that can still grow, or any when none can.</summary>
    public string getWH_Rand(M_PData pd) => AnyBelowCap(list_wh, name => getWH_Pre(name)!, pd);

    string AnyBelowCap(List<string> names, Func<string, string> keyOf, M_PData pd)
    {
        var growing = names.FindAll(name => !isMaxOne(keyOf(name), pd));
        return G_Fun.getListRand(growing.Count > 0 ? growing : names)!;
    }

    /// <summary>Everybody but the player who holds the job; null when nobody does.</summary>
    public List<M_PData>? getPD_List4Job(string? job, SaveData sd)
    {
        List<M_PData> holders = [];
        foreach (var person in sd.m_dicPD.Values)
            if (!person.m_bIsPlayer && person.m_oJob == job) holders.Add(person);
        return holders.Count > 0 ? holders : null;
    }
}

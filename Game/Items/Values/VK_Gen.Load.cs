namespace Varnok;

/// <summary>
/// Fills the model: a few written entries, then books, gear, plants, pills and ores from their own tables.
/// </summary>
public sealed partial class VK_Gen
{
    /// <summary>Legendary arts: they have a price but are never offered by type.</summary>
    static readonly string[] NeverOffered = ["天诛斩", "无尽天雷"];

    /// <summary>How much of each element a point of an affix is worth.</summary>
    public Dictionary<string, Dictionary<BR_WXType, float>> lq_dic = [];

    public void init()
    {
        lq_dic.Clear();
        list_sell.Clear();
        list_pmh.Clear();
        m_oData = Manage.getTable<VK_GenD>("General/config_game_VK_GenD.json");
        foreach (var written in m_oData.data.Values) Add(written);
        init4WG();
        init4LQ();
        init4Other();
        foreach (var entry in m_oData.name_data.Values)
            if (!NeverOffered.Contains(entry.name) && ManageExplains.GI().getExplainByName(entry.name) is { IsTooDeep: false } item)
                G_Fun.getAddListT4Dic(m_oData.type_name_data, item.type, entry);
    }

    /// <summary>
    /// Books of martial arts (武功 WuGong): grade and realm make the value, the art's element takes it.
    /// </summary>
    public void init4WG()
    {
        foreach (var art in ManageWuGong.GI().getAllDicByID().Values)
        {
            var kind = art.getWXType(0);
            if (kind == BR_WXType.无 || NeverOffered.Contains(art.m_sName) || m_oData.name_data.ContainsKey(art.m_sName)
                || ManageExplains.GI().getExplainByName(art.m_sName) is not { } book) continue;
            var grade = art.br_lv switch { 2 => br_lv_rate * 3, 1 => br_lv_rate, 0 => 1, _ => 0 };
            var entry = new VK_GenOneD { name = art.m_sName, skill_lv = book.JJ_Idx * 20 };
            Split(entry, kind, grade * book.JJ_Idx * wg_base * 6);
            if (art.br_lv is 1 or 2 && !book.IsTooDeep) list_pmh.Add(entry);
            Add(entry);
        }
    }

    /// <summary>Forged gear (炼器 LianQi): every affix at its best.</summary>
    public void init4LQ()
    {
        lq_dic = new()
        {
            ["物伤"] = new() { [BR_WXType.金] = 1 },
            ["物防"] = new() { [BR_WXType.土] = 1 },
            ["魔伤"] = new() { [BR_WXType.火] = 1 },
            ["魔防"] = new() { [BR_WXType.木] = 1 },
            ["气血"] = new() { [BR_WXType.金] = 0.5f, [BR_WXType.土] = 0.5f },
            ["真气"] = new() { [BR_WXType.火] = 0.5f, [BR_WXType.木] = 0.5f },
            ["速度"] = new() { [BR_WXType.水] = 2, [BR_WXType.金] = 1, [BR_WXType.火] = 1 },
            ["神识攻击"] = new() { [BR_WXType.火] = 8, [BR_WXType.金] = 8 },
            ["神识防御"] = new() { [BR_WXType.木] = 8, [BR_WXType.土] = 8 },
        };
        foreach (var recipe in LianQi_Ma.GI().getD().Values)
        {
            var entry = new VK_GenOneD();
            for (var i = 0; i < recipe.AddMMD.Count; i++)
                foreach (var (element, amount) in getLQ_Num(recipe.AddK![i], recipe.AddMMD[i].max))
                    entry.addOneD(element, amount);
            setOneD(entry, recipe.name, ManageExplains.GI().getExplainByName(recipe.name)!.JJ_Idx);
            Add(entry);
        }
    }

    /// <summary>Plants, then pills (made of plants), then ores.</summary>
    public void init4Other()
    {
        var catalogue = ManageExplains.GI();
        foreach (var plant in catalogue.getTypeList("植物"))
        {
            var each = zw_base * plant.JJ_Idx;
            list_sell.Add(AddItem(plant, new VK_GenOneD { mu = each, shui = each, tu = each }));
        }
        foreach (var pill in catalogue.getTypeList("丹药"))
            if (pill.name is not ("养气丹" or "淬体丹" or "疗伤丹")) AddItem(pill, PillValue(pill));
        foreach (var ore in catalogue.getTypeList("矿石"))
        {
            var each = ks_base * ore.JJ_Idx;
            list_sell.Add(AddItem(ore, new VK_GenOneD { jin = each, huo = each }));
        }
    }

    /// <summary>What an affix of this value is worth, element by element.</summary>
    public Dictionary<BR_WXType, int> getLQ_Num(string addK, int num)
    {
        Dictionary<BR_WXType, int> amounts = [];
        foreach (var (element, weight) in lq_dic.GetValueOrDefault(addK) ?? [])
            VK_GenOneD.AddToOne(element, (int)(num * weight), amounts);
        return amounts;
    }

    public void setOneD(VK_GenOneD oneD, string n, int jj_idx)
    {
        oneD.name = n;
        oneD.skill_lv = jj_idx * 10;
    }

    /// <summary>A compound element such as 雷 passes the value on to the elements it is made of.</summary>
    static void Split(VK_GenOneD entry, BR_WXType kind, int value)
    {
        if (WuXingData.GI().getDByName(kind.ToString()) is not { } compound)
        {
            entry.addOneD(kind, value);
            return;
        }
        for (var i = 0; i < compound.n_list.Count; i++)
            if (FiveElements.Of(compound.n_list[i]) is { } part)
                entry.addOneD(part, (int)((float)(value * compound.n_rate[i]) / 100));
    }

    /// <summary>A pill is worth one of each material that has an entry by now; the counts play no part.</summary>
    VK_GenOneD PillValue(explainsData pill)
    {
        if (pill.MatK is null) return new VK_GenOneD { mu = 10, shui = 10, tu = 10 };
        var value = new VK_GenOneD();
        foreach (var material in pill.MatK)
            if (m_oData.name_data.TryGetValue(material, out var entry))
                foreach (var element in FiveElements.Each) value.addOneD(element, entry[element]);
        return value;
    }

    VK_GenOneD AddItem(explainsData item, VK_GenOneD entry)
    {
        if (m_oData.name_data.TryGetValue(item.name, out var written)) return written;
        setOneD(entry, item.name, item.JJ_Idx);
        Add(entry);
        return entry;
    }

    void Add(VK_GenOneD entry)
    {
        m_oData.name_data.Add(entry.name, entry);
        entry.init();
    }
}

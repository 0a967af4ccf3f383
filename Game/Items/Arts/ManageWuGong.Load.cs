using System.Globalization;

namespace Varnok;

public sealed partial class ManageWuGong
{
    /// <summary>Id of the basic attack, which everybody has.</summary>
    const float BasicAttack = 1;

    public void onStart()
    {
        oWuGongDataList = Manage.getTable<wuGongDataList>("Battle/config_wugong.json");
        oNG_ShuXingDataList = Manage.getTable<NG_ShuXingDataList>("Battle/config_ng_shuxing.json");
        foreach (var (key, bonus) in oNG_ShuXingDataList.data)
        {
            var id = double.Parse(key, CultureInfo.InvariantCulture);
            if (id != Math.Truncate(id)) oNG_ShuXingDataList.data_lv.Add(WholeId(id), bonus);
        }
        IndexArts();
    }

    /// <summary>Reports books whose type says technique where the art says spell, or the other way round.</summary>
    public void GameInitEnd()
    {
        foreach (var art in oWuGongDataList.data.Values)
        {
            var type = ManageExplains.GI().getExplainByName(art.m_sName)?.type;
            if (type == "武技" && art.isMoFaAction) GameLog.Current.Error("GameInitEnd ManageWuGong" + art.m_sName);
            if (type == "法术" && !art.isMoFaAction) GameLog.Current.Error("GameInitEnd ManageWuGong " + art.m_sName);
        }
    }

    /// <summary>
    /// Works out what each art is worth in a fight; that takes two fighters an art, so it is remembered.
    /// </summary>
    public void initWG4FT()
    {
        dic_WG_FT.Clear();
        foreach (var name in oWuGongDataList.name_data.Keys)
            if (name != "普攻" && ManageExplains.GI().getExplainByName(name) != null)
                dic_WG_FT[name] = Calculate.getWG_FT(new M_PData(), name);
    }

    void IndexArts()
    {
        var table = oWuGongDataList;
        BR_BaseAction[] rows = [.. table.data.Values];
        table.data.Clear();
        foreach (var row in rows)
        {
            var id = IdText(row.fA_ID);
            var art = row.m_sType == BR_BAType.内功 ? ToInternalArt(row, id) : row;
            (art is BR_NG ? table.ng_data : table.wg_data).Add(id, art);
            G_Fun.getAddListT4Dic(table.list_lv_data, WholeId(art.fA_ID), art);
            table.data.Add(id, art);
            table.name_data.Add(art.m_sName, art);
        }
        table.list_ng_data = [.. table.ng_data.Values];
        table.list_wg_data = [.. table.wg_data.Values];
        table.run_list_ng_data = table.list_ng_data.FindAll(IsWhole);
        table.run_list_wg_data = table.list_wg_data.FindAll(art => IsWhole(art) && art.fA_ID != BasicAttack);
        table.run_list_all_wg_data = [.. table.run_list_ng_data, .. table.run_list_wg_data];
    }

    BR_NG ToInternalArt(BR_BaseAction row, string id)
    {
        var art = new BR_NG();
        // The row is not used again, so the art may have its lists.
        foreach (var field in typeof(BR_BaseAction).GetFields()) field.SetValue(art, field.GetValue(row));
        art.setAddBRD(oNG_ShuXingDataList.data.GetValueOrDefault(id));
        if (oNG_ShuXingDataList.data_lv.TryGetValue(id, out var perLevel)) art.m_oAddPerLVBRD = perLevel;
        return art;
    }

    static bool IsWhole(BR_BaseAction art) => art.fA_ID == MathF.Truncate(art.fA_ID);

    /// <summary>101 and 101.1, whatever the key in the file said.</summary>
    static string IdText(float id) => id.ToString("G7", CultureInfo.InvariantCulture);

    static string WholeId(double id) => ((int)id).ToString(CultureInfo.InvariantCulture);
}

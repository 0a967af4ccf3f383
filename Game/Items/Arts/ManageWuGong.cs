namespace Varnok;

/// <summary>The table of martial arts (武功 WuGong).</summary>
public sealed partial class ManageWuGong
{
    public wuGongDataList oWuGongDataList = new();
    public NG_ShuXingDataList oNG_ShuXingDataList = new();
    /// <summary>What each art is worth in a fight.</summary>
    public Dictionary<string, int> dic_WG_FT = [];

    public static ManageWuGong GI() => Session.Current.MartialArts;

    /// <summary>Combat power of an art; 0 for one that is no item.</summary>
    public int getFT(string name)
    {
        if (dic_WG_FT.Count == 0) initWG4FT();
        return dic_WG_FT.GetValueOrDefault(name);
    }

    public List<BR_BaseAction> getRunWGList() => oWuGongDataList.run_list_wg_data;

    public List<BR_BaseAction> getRunNGList() => oWuGongDataList.run_list_ng_data;

    public List<BR_BaseAction> getRunAllWGList() => oWuGongDataList.run_list_all_wg_data;

    public OrderedDictionary<string, BR_BaseAction> getAllDicByID() => oWuGongDataList.data;

    public BR_BaseAction? getBRByName(string name) => oWuGongDataList.name_data.GetValueOrDefault(name);

    public bool IsStrike(string name) => getBRByName(name) is { IsStrike: true };

    public BR_BaseAction? getBRByID(string id) => oWuGongDataList.data.GetValueOrDefault(id);

    /// <summary>
    /// The art itself, or what one level adds outside or inside a battle; null when it has no such row.
    /// </summary>
    public BR_BaseAction? getWGByID_LV(string id, BR_BALVType _lv) =>
        oWuGongDataList.list_lv_data.TryGetValue(id, out var rows) && rows.Count >= (int)_lv ? rows[(int)_lv - 1] : null;
}

namespace Varnok;

/// <summary>
/// The martial arts (武功 WuGong). The file supplies <see cref="data"/>; everything else is built while loading.
/// </summary>
public sealed class wuGongDataList
{
    /// <summary>Every row by its printed id; 101.1 and 101.2 are what each level adds to art 101.</summary>
    public OrderedDictionary<string, BR_BaseAction> data = [];
    public OrderedDictionary<string, BR_BaseAction> name_data = [];
    /// <summary>Outer techniques (外功).</summary>
    public OrderedDictionary<string, BR_BaseAction> wg_data = [];
    /// <summary>Internal arts (内功).</summary>
    public OrderedDictionary<string, BR_BaseAction> ng_data = [];
    public List<BR_BaseAction> list_wg_data = [];
    public List<BR_BaseAction> list_ng_data = [];
    /// <summary>The arts that a person can be given: no level rows, no basic attack.</summary>
    public List<BR_BaseAction> run_list_wg_data = [];
    public List<BR_BaseAction> run_list_ng_data = [];
    public List<BR_BaseAction> run_list_all_wg_data = [];
    /// <summary>An art with its level rows, by the whole part of its id.</summary>
    public Dictionary<string, List<BR_BaseAction>> list_lv_data = [];
}

/// <summary>What internal arts add to a fighter (内功属性 NeiGong ShuXing).</summary>
public sealed class NG_ShuXingDataList
{
    public OrderedDictionary<string, BattleRoleData> data = [];
    /// <summary>What each level adds, by the art's whole id: the rows whose key has a fraction.</summary>
    public Dictionary<string, BattleRoleData> data_lv = [];
}

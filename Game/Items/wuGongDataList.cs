namespace Varnok;

/// <summary>The martial arts (武功 WuGong). The file supplies <see cref="data"/>; everything else is built while loading.</summary>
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

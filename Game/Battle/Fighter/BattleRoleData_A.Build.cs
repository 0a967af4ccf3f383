namespace Varnok;

public sealed partial class BattleRoleData_A
{
    /// <summary>The art that everybody knows (普攻), and the slot it takes.</summary>
    public const int BasicAttack = 1, BasicAttackSlot = 4;

    /// <summary>Makes an action of every art in use, and of the basic attack.</summary>
    public void init()
    {
        var points = m_oData.m_oPD_WH.m_oDic;
        // Slots are few and persons fight with one art in each: walking them backwards sorts the arts.
        for (var slot = 4; slot >= 0; slot--)
            foreach (var (_, art) in m_oData.m_dicPD_WG)
                if (art.idx == slot) addActionByID(art.id, art.idx, art.lsLV, points);
        addActionByID(BasicAttack, BasicAttackSlot, 1, points);
        foreach (var (_, art) in m_oData.m_dicPD_NG) addActionByID(art.id, art.idx, art.lsLV, points);
    }

    /// <summary>
    /// Adds the action of one art. An art that isn't placed adds none, and the first one keeps its slot.
    /// </summary>
    public void addActionByID(float _id, int _idx, int _lv, OrderedDictionary<string, int> wh_dic)
    {
        if (_idx == -1 || MBR_Action.GI().getA_ByID(_id, _lv) is not { } action) return;
        var today = m_oData.m_oBRC?.m_oInitMB.getRecData().m_sFengShui;
        action.WH_Rate = WuXingData.GI().ArtFactor(wh_dic, NameOf(action.getWXType(0))) * BR_NG.DayFactor(action.getWXType(0), today);
        action.m_oData = m_oData;
        action.m_uIdx = _idx;
        if (action is BR_NG inner) inner.m_bIsZhuNG = _idx == 0;
        var slots = action is BR_NG ? m_DicNG : m_DicWG;
        if (slots.TryAdd(_idx, action)) m_dicAction.TryAdd(action.m_sName, action);
    }

    static readonly string[] elementNames = Enum.GetNames<BR_WXType>();

    static string NameOf(BR_WXType element) => elementNames[(int)element];

    public BR_BaseAction? getWGByIdx(int idx) => m_DicWG.GetValueOrDefault(idx);
    public BR_BaseAction? getNGByIdx(int idx) => m_DicNG.GetValueOrDefault(idx);
    public OrderedDictionary<string, BR_BaseAction> getActions() => m_dicAction;
    public OrderedDictionary<int, BR_BaseAction> getAllNG() => m_DicNG;
    public List<BR_BaseAction> getAllActions() => [.. m_DicWG.Values];

    public BR_BaseAction? getNGByName(string n)
    {
        foreach (var (_, inner) in m_DicNG)
            if (inner.m_sName == n) return inner;
        return null;
    }
}

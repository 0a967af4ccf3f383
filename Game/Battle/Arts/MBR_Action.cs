namespace Varnok;

/// <summary>Every martial art by the number of its table row, ready to be handed to fighters.</summary>
public sealed class MBR_Action
{
    readonly Dictionary<float, BR_BaseAction> m_dicA = [];

    public static MBR_Action GI() => Session.Current.ArtActions;

    public void init()
    {
        m_dicA.Clear();
        foreach (var (_, art) in ManageWuGong.GI().getAllDicByID()) m_dicA.Add(art.fA_ID, art);
    }

    /// <summary>The row itself, for display.</summary>
    public BR_BaseAction? getA4Show(float _v)
    {
        if (m_dicA.Count == 0) init();
        return m_dicA.GetValueOrDefault(_v);
    }

    /// <summary>An action of one's own, at a level; null for an art that the table doesn't know.</summary>
    public BR_BaseAction? getA_ByID(float _v, int _lv)
    {
        var action = getA4Show(_v)?.clone();
        action?.setLV(_lv);
        return action;
    }

    /// <summary>The live action of a recorded one; null for an art that the table doesn't know.</summary>
    public BR_BaseAction? createA_ByData(BR_BaseAction _data, BattleRoleData _askRole)
    {
        if (getA_ByID(_data.fA_ID, _data.uLV) is not { } action) return null;
        action.m_oData = _askRole;
        action.setTargetD_ByData(_data.m_aryTargetD_Name);
        (action.m_sRoleD_Name, action.m_sProcessType) = (_data.m_sRoleD_Name, _data.m_sProcessType);
        (action.uStep, action.isBR_BaoJi) = (_data.uStep, _data.isBR_BaoJi);
        return action;
    }
}

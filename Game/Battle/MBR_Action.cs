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
}

namespace Varnok;

/// <summary>What a spectator sees of him: a blow hurts when it lands, not when it is struck.</summary>
public sealed partial class BattleRoleC
{
    int onTheWay;
    (int HP, int MP, string[] Buffs) before;
    bool isFallTold;

    /// <summary>HP, MP and what weighs on him, without the blows that are still on their way.</summary>
    public int ShownHP => onTheWay > 0 ? before.HP : m_oBRD.hp;
    public int ShownMP => onTheWay > 0 ? before.MP : m_oBRD.mp;
    public IEnumerable<string> ShownBuffs => onTheWay > 0 ? before.Buffs : m_dicBuff.Keys;

    /// <summary>Beaten, and everybody has seen it.</summary>
    public bool HasFallen => onTheWay == 0 && m_oBRD.getIsDead();

    /// <summary>The same, for whoever tells it: once.</summary>
    internal bool IsNewlyFallen() => HasFallen && !isFallTold && (isFallTold = true);

    /// <summary>What he does next; null while only a server knows, or nobody.</summary>
    public BR_BaseAction? NextAction =>
        m_oInitMB.getRecData().bIsLoadRecData && m_oInitMB.Turn?.Fighter != this ? m_oInitMB.Reader.NextOf(m_oBRD) : getNowAction();

    /// <summary>A blow is on its way, to him or from him. He still stands as he stood.</summary>
    internal void Await()
    {
        if (onTheWay++ == 0) before = (m_oBRD.hp, m_oBRD.mp, [.. m_dicBuff.Keys]);
    }

    internal void Landed() => onTheWay--;
}

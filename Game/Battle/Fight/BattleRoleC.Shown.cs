namespace Varnok;

/// <summary>What a spectator sees of him: a blow hurts when it lands, not when it is struck.</summary>
public sealed partial class BattleRoleC
{
    int onTheWay, hpBefore;
    bool isFallTold;

    /// <summary>HP without the blows that are still on their way.</summary>
    public int ShownHP => onTheWay > 0 ? hpBefore : m_oBRD.hp;

    /// <summary>Beaten, and everybody has seen it.</summary>
    public bool HasFallen => onTheWay == 0 && m_oBRD.getIsDead();

    /// <summary>The same, for whoever tells it: once.</summary>
    internal bool IsNewlyFallen() => HasFallen && !isFallTold && (isFallTold = true);

    /// <summary>What he does next; null while only a server knows, or nobody.</summary>
    public BR_BaseAction? NextAction =>
        m_oInitMB.getRecData().bIsLoadRecData && m_oInitMB.Turn?.Fighter != this ? m_oInitMB.Reader.NextOf(m_oBRD) : getNowAction();

    /// <summary>A blow is on its way to him. He still stands as he stood.</summary>
    internal void Await(int hp)
    {
        if (onTheWay++ == 0) hpBefore = hp;
    }

    internal void Landed() => onTheWay--;
}

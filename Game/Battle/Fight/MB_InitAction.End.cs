namespace Varnok;

/// <summary>How fighters fall, and how a fight ends.</summary>
public sealed partial class MB_InitAction
{
    bool isEndTold;

    /// <summary>One side has won. What is in the air may still be on its way.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Somebody fell: nobody aims at him any more, and a side without fighters has lost.</summary>
    internal void onBR_Dead(BattleRoleData e)
    {
        foreach (var fighter in inOrder)
            if (!fighter.m_oBRD.getIsDead()) fighter.m_oBRD.m_oBRDA!.updataTargetD(e);
        if (getRoles(e.m_bIsLeft, true).Count == 0) battleEnd(!e.m_bIsLeft);
    }

    /// <summary>Ends it. When both sides fall in the same step, the last word holds.</summary>
    public void battleEnd(bool _left)
    {
        IsOver = true;
        Turn = null;
        record.isLeftWin = _left;
    }

    /// <summary>Tells the end once everything has landed.</summary>
    void TellEnd()
    {
        if (!IsOver || isEndTold || hits.Count > 0) return;
        isEndTold = true;
        NC.DC().Post(NC_Msg.BattleEnd, this, this);
        NC.DC().Post(NC_Msg.BattleEndOver, this, this);
        Watcher?.Over(this);
    }
}

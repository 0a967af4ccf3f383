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
        if (isRehearsal) return;
        NC.DC().Post(NC_Msg.BattleEnd, this, this);
        NC.DC().Post(NC_Msg.BattleEndOver, this, this);
        Watcher?.Over(this);
    }

    /// <summary>
    /// Two healers could go on for ever. After so many actions the side with the larger part of its health has won; a replay
    /// ends where its record did.
    /// </summary>
    internal bool IsTimeOver()
    {
        if (StepsDone != (record.bIsLoadRecData ? record.ChaoShiStep : MostActions) || StepsDone == 0) return false;
        if (!record.bIsLoadRecData) record.ChaoShiStep = StepsDone;
        battleEnd(record.bIsLoadRecData ? record.isLeftWin : HasMoreHealth());
        if (Watcher == null) return true;
        UIManage.GI().ShowCenterText("由于战斗超时，气血比例多的一方自动获胜", isBattleShow: true);
        UIManage.GI().ShowCenterText((record.isLeftWin ? "左方" : "右方") + "获胜", isBattleShow: true);
        return true;
    }

    /// <summary>50 in a duel, 130 when five fight against five: a minute to three.</summary>
    public int MostActions => 30 + 10 * inOrder.Count;

    bool HasMoreHealth()
    {
        return Share(m_ary_L_GO) >= Share(m_ary_R_GO);
        static double Share(List<BattleRoleC> side) =>
            side.Sum(fighter => (double)fighter.m_oBRD.hp) / side.Sum(fighter => (double)fighter.m_oBRD.max_hp);
    }
}

namespace Varnok;

/// <summary>Carries out what fighters do, and writes it down. In a replay it reads instead.</summary>
public sealed class MB_RoleDoAction(MB_InitAction fight)
{
    const string Done = "a_end";

    /// <summary>Whose action is under way. He thinks of his next one when it is over.</summary>
    public BattleRoleC? Acting { get; private set; }

    /// <summary>A fighter chooses what he does next, and to whom.</summary>
    public void roleAskNewAction(BattleRoleC e)
    {
        if (fight.IsOver || fight.getRecData().bIsLoadRecData || e == Acting) return;
        e.m_oBRD.m_oBRDA!.genNowAction(false);
        e.getNowAction().updateTargetD(null);
    }

    /// <summary>A fighter does what he has chosen, to each of his targets in turn.</summary>
    public void roleActionEnd(BattleRoleC e)
    {
        var record = fight.getRecData();
        if (record.bIsLoadRecData) Repeat(e, record);
        else Do(e, record);
    }

    void Do(BattleRoleC e, MB_RecData record)
    {
        Acting = e;
        var action = e.getNowAction();
        action.m_sProcessType = Done;
        action.save();
        var result = new BattleResult { brStep = record.addToSequenceAction(action) };
        action.BR_ActionEnd();
        foreach (var target in action.m_aryTargetD.ToArray()) // who falls leaves the list
        {
            var one = MB_Calculate.getCalAtk(e.m_oBRD, target);
            result.aryBOR.Add(one);
            MB_Calculate.genCalAtk(e.m_oBRD, target, one);
        }
        record.addToBR(result.brStep, result);
        TellShield(e, action, result);
        Acting = null;
        roleAskNewAction(e);
    }

    void Repeat(BattleRoleC e, MB_RecData record)
    {
        var action = fight.Reader.getRoleAction(e.m_oBRD);
        e.m_oBRD.m_oBRDA!.m_oNowAction = action;
        action.BR_ActionEnd();
        if (record.dicBR.GetValueOrDefault(fight.Reader.uNowStep - 1) is not { } result || result.aryBOR.Count < action.m_aryTargetD.Count)
            throw new ReplayException($"Result {fight.Reader.uNowStep - 1} {e.m_oBRD.getD_Name()}");
        var targets = action.m_aryTargetD.ToArray();
        for (var i = 0; i < targets.Length; i++) MB_Calculate.genCalAtk(e.m_oBRD, targets[i], result.aryBOR[i]);
        TellShield(e, action, result);
    }

    void TellShield(BattleRoleC e, BR_BaseAction action, BattleResult result)
    {
        if (fight.Watcher == null) return;
        var raised = result.aryBOR.Sum(one => one.Sum(RE_Type.聚灵));
        if (raised == 0) return;
        fight.Watcher.Tells(BattleHit.Plain(e.m_oBRD.getNickName() + "使用 ") + BattleHit.Coloured(Rgba.Yellow, action.m_sName)
            + BattleHit.Plain("，为队伍增加了 ") + raised + BattleHit.Coloured(BattleHit.Cyan, " 聚灵阵法"));
    }
}

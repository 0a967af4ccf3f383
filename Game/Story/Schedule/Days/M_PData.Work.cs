namespace Varnok;

// A planned day is lived.
public sealed partial class M_PData
{
    /// <summary>Lives the quarters that were planned for a day, and gives what became of them.</summary>
    public List<PlayerAction> completeAllAction(int day) =>
        [.. TimeBase.PartsOf(day).Select(completeAction).OfType<PlayerAction>()];

    /// <summary>Somebody who isn't the player fills his day by whim, and lives it.</summary>
    public List<PlayerAction> LiveByWhim(int day)
    {
        flushDPA(day);
        return completeAllAction(day);
    }

    /// <summary>Lives a quarter, and gives what became of it; nothing when none was planned and nobody knocked.</summary>
    public PlayerAction? completeAction(TimeBase time)
    {
        if (getPlanned(time) is not { } plan) return IsVisited(time) ? Rest(time) : null;
        if (plan.Action is not { } action) return null;
        var own = action.At(time, plan.uSelType);
        own.Art = ArtOf(own);
        completeAction(own);
        return own;
    }

    /// <summary>Neighbours who owe him something come in the evening, whatever he is doing.</summary>
    bool IsVisited(TimeBase time) =>
        m_uJiaZu > 0 && ManageAction.GI().getPAListByTB(time, isOnlyAuto: true).Any(visit => visit.addKeyEnum.Contains(goodsEnum.家族_奖励));

    /// <summary>Somebody will knock on a day.</summary>
    internal bool IsVisited(int day) => TimeBase.PartsOf(day).Any(IsVisited);

    PlayerAction Rest(TimeBase time)
    {
        var rest = new PlayerAction { Time = time };
        completeAction(rest);
        return rest;
    }

    /// <summary>The art that an action practises, as it stands before.</summary>
    ArtInPractice? ArtOf(PlayerAction action)
    {
        int at = action.uAType == PAActionType.阶段
            ? action.addKeyEnum.Index().LastOrDefault(key => action.getAddValueType(key.Index) == GoodsAddValueType.阶段任务属性, (-1, default)).Index
            : -1;
        if (at < 0 || getProcessUpLvExp(action.getAddKey(at)) is not (> 0 and var needed)) return null;
        return new()
        {
            startV = getProcess(getProcessName(action.getAddKey(at))),
            addPaStageV = Worth(new ActionData(action.getAddKey(at), action.addValue![at])),
            endV = needed,
        };
    }

    void completeAction(PlayerAction action)
    {
        if (action.isGenPA) return; // its story decides
        ManageAction.GI().genPA4Complete(action, this);
        if (!checkHaveSpar(action))
        {
            (action.isSuccessType, action.Aside) = (PASuccessType.Failed, "");
            action.m_oAD = [new(goodsEnum.晶石不足, 0, ADFromType.Jing石不足)];
        }
        for (int i = 0; i < action.m_oAD.Count; i++)
        {
            var change = action.m_oAD[i];
            int value = Worth(change);
            if (change.key == goodsEnum.境界) value = Math.Max(value, -(int)m_uXiuZhenExp); // nobody forgets what he never knew
            action.m_oAD[i] = change = change with { value = value };
            AddKeyValue(change.key, change.value);
        }
        completeAction4LifeSkill(action);
    }

    /// <summary>What a change comes to for him.</summary>
    internal int Worth(ActionData change) => ManageCalculate.addRoleValue(change, this) * TimesOf(change);

    int TimesOf(ActionData change) =>
        m_bIsPlayer && change is { value: > 0, key: goodsEnum.炼体 or goodsEnum.境界 or goodsEnum.主内功 or goodsEnum.辅内功 } ? XiuLianManage.SessionsOfTurn : 1;

    /// <summary>Can he pay for it? Whoever pays must have something left.</summary>
    bool checkHaveSpar(PlayerAction action)
    {
        int sum = action.m_oAD.Where(change => change.key == goodsEnum.晶石).Sum(change => change.value);
        return sum >= 0 || m_uSpar + sum > 0;
    }

    void completeAction4LifeSkill(PlayerAction action)
    {
        if (!m_bIsPlayer || action.getLifeSkillData() == null || action.isSuccessType == PASuccessType.Failed) return;
        if (Begin(action.name).Practise(action.isSuccessType == PASuccessType.LifeSkillSuccess))
            action.Add(action.m_uEnum, 1, ADFromType.技能升级);
    }
}

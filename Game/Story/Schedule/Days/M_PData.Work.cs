namespace Varnok;

// A planned day is lived.
public sealed partial class M_PData
{
    /// <summary>Lives the quarters that were planned for a day, and gives what became of them.</summary>
    public List<PlayerAction> completeAllAction(int day)
    {
        List<PlayerAction> lived = [];
        if (getDPA(day) is not { isLived: false } plans) return lived;
        plans.isLived = true;
        foreach (var time in TimeBase.PartsOf(day))
        {
            if (getPlanned(time) is not { } plan || ManageAction.GI().getPAByName(plan.name) is not { } action) continue;
            var own = action.At(time, plan.uSelType);
            completeAction(own);
            lived.Add(own);
            ManageIGWorldEvent.GI().compeleteAction(getName(), ManageIGWorldEvent.TimeOf(time), Whereabouts, own.getTaskShowName());
        }
        return lived;
    }

    /// <summary>Where he stands today, as the map calls it.</summary>
    string Whereabouts => m_bIsPlayer ? ExploreManage.GI()?.getPlaceName() ?? "" : ExploreManage.GI()?.PlaceOf(getName()) ?? "";

    void completeAction(PlayerAction action)
    {
        if (action.isGenPA) return; // its story decides
        ManageAction.GI().genPA4Complete(action, this);
        if (!checkHaveSpar(action))
        {
            action.isSuccessType = PASuccessType.Failed;
            action.m_oAD = [new(goodsEnum.晶石不足, 0, ADFromType.Jing石不足)];
        }
        for (int i = 0; i < action.m_oAD.Count; i++)
        {
            var change = action.m_oAD[i];
            action.m_oAD[i] = change = change with { value = ManageCalculate.addRoleValue(change, this) };
            AddKeyValue(change.key, change.value);
            if (change.fromType == ADFromType.家族) m_uJiaZu = 0; // the neighbours have paid what they owed
        }
        completeAction4LifeSkill(action);
    }

    /// <summary>Can he pay for it? Whoever pays must have something left.</summary>
    bool checkHaveSpar(PlayerAction action)
    {
        int sum = action.m_oAD.Where(change => change.key == goodsEnum.晶石).Sum(change => change.value);
        return sum >= 0 || m_uSpar + sum > 0;
    }

    void completeAction4LifeSkill(PlayerAction action)
    {
        if (!m_bIsPlayer || action.getLifeSkillData() == null || action.isSuccessType == PASuccessType.Failed) return;
        m_dicLSD ??= [];
        if (!m_dicLSD.TryGetValue(action.name, out var skill)) m_dicLSD[action.name] = skill = new() { lsName = action.name };
        if (skill.Practise(action.isSuccessType == PASuccessType.LifeSkillSuccess)) action.Add(action.m_uEnum, 1, ADFromType.技能升级);
    }
}

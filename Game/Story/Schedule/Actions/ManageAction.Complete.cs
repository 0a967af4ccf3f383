namespace Varnok;

// What comes of a quarter.
public sealed partial class ManageAction
{
    /// <summary>Fills the list of changes that an action brings somebody.</summary>
    public void genPA4Complete(PlayerAction action, M_PData person)
    {
        Fight(action, person);
        genPlayerAction4StageTask(action, person);
        genPlayerAction4Goods(action, person);
        if (action.uSelType == PASelType.出售) Sell(action);
        foreach (var automatic in getPAListByTB(action.Time, isOnlyAuto: true))
            genPlayerAction4Auto(action, automatic, person);
    }

    /// <summary>Whoever has to beat somebody meets him, though nobody watches.</summary>
    static void Fight(PlayerAction action, M_PData person)
    {
        if (!action.getIsBattlePA()) return;
        var fight = new MB_RecData();
        action.Keep(fight);
        Lineup.Add(fight, person, isLeft: true);
        foreach (string name in action.battle_target!)
            if (ManagePerson.GI().getPDByBattleName(name) is { } opponent)
            {
                Lineup.Add(fight, opponent, isLeft: false);
                fight.sRightLeader ??= opponent.getName();
            }
        new MB_InitAction(fight, isRehearsal: true).Finish();
        action.isSuccessType = fight.isLeftWin ? PASuccessType.BattleSuccess : PASuccessType.BattleFailed;
    }

    /// <summary>Practice of an art that is at its top, or about to reach its next level.</summary>
    static void genPlayerAction4StageTask(PlayerAction action, M_PData person)
    {
        for (int i = 0; i < action.addKeyEnum.Length; i++)
        {
            if (action.getAddValueType(i) != GoodsAddValueType.阶段任务属性) continue;
            var key = action.getAddKey(i);
            int needed = person.getProcessUpLvExp(key);
            if (needed == -1)
            {
                action.isSuccessType = PASuccessType.Failed;
                action.Add(goodsEnum.已经满级, 0, ADFromType.已经满级);
            }
            else if (person.getProcess(person.getProcessName(key)) + person.Worth(new(key, action.addValue![i])) >= needed) action.isSuccessType = PASuccessType.StageTaskEnd;
        }
    }

    static void genPlayerAction4Goods(PlayerAction action, M_PData person)
    {
        if (action.isSuccessType == PASuccessType.Failed) return;
        int drawn = genPlayerAction4MutuallyExclusive(action);
        for (int i = 0; i < action.addKeyEnum.Length; i++)
        {
            bool comes = action.getAddType(i) switch
            {
                PAAddType.战斗胜利 => action.isSuccessType == PASuccessType.BattleSuccess,
                PAAddType.战斗概率获得 => action.isSuccessType == PASuccessType.BattleSuccess && Rolls(action.getSuccessRate(i), person),
                PAAddType.战斗Failed => action.isSuccessType == PASuccessType.BattleFailed && Rolls(action.getSuccessRate(i), person),
                PAAddType.阶段任务完成 => action.isSuccessType == PASuccessType.StageTaskEnd,
                PAAddType.任务概率互斥获得 => i == drawn,
                PAAddType.技能概率获得 => TryCraft(action, i, person),
                _ => Rolls(action.getSuccessRate(i), person),
            };
            if (comes && action.addValue![i] != 0) action.Add(action.getAddKey(i), action.addValue[i], ADFromType.默认);
        }
        if (action.m_oAD.Count == 0) action.isSuccessType = PASuccessType.Failed;
    }

    /// <summary>Whoever has the will for it tries once more.</summary>
    static bool Rolls(int chance, M_PData person) =>
        G_Fun.getIsRandIn(chance) || person.m_uYiLi > 0 && G_Fun.getIsRandIn(person.m_uYiLi) && G_Fun.getIsRandIn(chance);

    /// <summary>Whether a craft succeeds or not, its material is gone.</summary>
    static bool TryCraft(PlayerAction action, int i, M_PData person)
    {
        bool isSuccess = Rolls(action.CraftRate(i, person), person);
        action.isSuccessType = isSuccess ? PASuccessType.LifeSkillSuccess : PASuccessType.LifeSkillFailed;
        foreach (var (key, cost) in action.Costs(person))
            action.Add(key, -cost, isSuccess ? ADFromType.生活技能生成 : ADFromType.行动Shi败);
        return isSuccess;
    }

    /// <summary>Of the additions that exclude each other one comes, by weight; -1 when there are none.</summary>
    static int genPlayerAction4MutuallyExclusive(PlayerAction action)
    {
        List<RandNumO> ranges = [];
        int sum = 0;
        for (int i = 0; i < action.addKeyEnum.Length; i++)
            if (action.getAddType(i) == PAAddType.任务概率互斥获得)
                ranges.Add(new() { idx = i, min = sum, max = sum += action.getSuccessRate(i) });
        return sum == 0 ? -1 : G_Fun.getRandNum(ranges, sum);
    }

    /// <summary>What was made goes to the market instead of into the house.</summary>
    static void Sell(PlayerAction action)
    {
        int worth = action.m_oAD.Where(change => change.value > 0).Sum(change => ManageMarket.getWorth4AnyThing(change.key, change.value).getWorth());
        action.m_oAD.RemoveAll(change => change.value > 0);
        if (worth > 0) action.Add(goodsEnum.晶石, worth, ADFromType.默认);
    }

    /// <summary>What the hour brings by itself.</summary>
    static void genPlayerAction4Auto(PlayerAction action, PlayerAction automatic, M_PData person)
    {
        var amounts = automatic.genAddValue();
        for (int i = 0; i < automatic.addKeyEnum.Length; i++)
        {
            var key = automatic.getAddKey(i);
            if (key != goodsEnum.家族_奖励)
            {
                action.Add(key, amounts[i], ADFromType.晚上);
                // It comes again every week. The others live on threads of their own, while the player's day is told.
                if (person.m_bIsPlayer && !ManageTime.Kept.Told.Contains(automatic.introduce)) action.Aside = automatic.introduce;
            }
            else if (ManageMarket.getRankReward4JiaZu(person) is { value: > 0 } basket)
            {
                action.m_oAD.Add(basket);
                action.Add(goodsEnum.家族, -ManageMarket.FavoursPaid(person), ADFromType.家族);
                action.Aside = automatic.introduce;
            }
        }
    }
}

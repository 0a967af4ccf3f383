namespace Varnok;

/// <summary>When an action is offered: on days of the week, at a date, or every day.</summary>
public enum MATimePADataType { Week, Time, EveryDay }

/// <summary>What a condition asks for: to hold so much, to pay it, or to pay it for each level of the craft.</summary>
public enum PACondiType { 存在, 消耗, 消耗4LV }

/// <summary>The kinds under which actions are listed; 不显示 is never listed.</summary>
public enum PACategory { 不显示 = -1, 所有, 日常, 修炼, 事件, 生活, 任务 }

/// <summary>What can be done with the fruits of an action besides keeping them.</summary>
public enum PAOptionalType { 默认, 买卖, 修炼外功, 修炼内功 }

/// <summary>Does somebody keep what a quarter brings, or sell it?</summary>
public enum PASelType { 自用, 出售 }

/// <summary>An action of stages goes on from day to day.</summary>
public enum PAActionType { 默认, 阶段 }

/// <summary>Actions that are called by one of the player's inner arts.</summary>
public enum PAShowType { 默认, 内功1, 内功2 }

public enum PASuccessType { Failed = -1, Default, Success, BattleSuccess, BattleFailed, StageTaskEnd, LifeSkillSuccess, LifeSkillFailed }

/// <summary>
/// May somebody take an action? <see cref="BreakAndAdd"/>: yes, and nothing that stands behind it in the list.
/// </summary>
public enum PACanDoCheck { Next, BreakAndAdd, Remove }

/// <summary>Where a change comes from.</summary>
public enum ADFromType { 默认, 排名, 晚上, 战斗结果获得, 使用物品, Jing石不足, 常规物品生成, 生活技能生成, 行动Shi败, 技能升级, 阶段任务完成, 已经满级, 家族, 事件解锁 }

/// <summary>An art on its way to the next level.</summary>
public sealed class ArtInPractice
{
    /// <summary>Experience before the quarter, what the quarter adds, and what the next level asks for.</summary>
    public int startV, addPaStageV, endV = 1;
}

/// <summary>One change that a quarter of a day brings.</summary>
/// <param name="key">Of what.</param>
/// <param name="value">By how much.</param>
/// <param name="fromType">Where it comes from.</param>
public sealed record ActionData(goodsEnum key, int value, ADFromType fromType = ADFromType.默认);

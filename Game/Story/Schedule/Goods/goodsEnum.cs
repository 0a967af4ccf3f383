namespace Varnok;

/// <summary>
/// What a quarter of a day can bring, cost or ask for. Goods, life skills and events have numbers above these; their rows
/// stand in <see cref="ManageGoods"/>.
/// </summary>
public enum goodsEnum
{
    NullEnum, 晶石, 境界, 精力, 家族, 炼体, 资质, 毅力, 探索_资质, 探索_毅力, 预设_晶石, 预设_境界, 预设_毅力, 预设_家族, 预设_炼体, 预设_资质, 武器等级,
    晶石不足, 主内功, 主内功等级, 辅内功, 辅内功等级, 外功1, 外功2, 外功3, 内功1_存在, 内功2_存在, 已经满级, 内功1_不满级, 内功2_不满级, 排名_奖励, 家族_奖励,
    地区排名, 全部物品, 全部事件,
}

/// <summary>What a key stands for.</summary>
public enum goodsTypeEnum { 默认, 行动, 物品, 生活技能, 生活技能等级, 武功, 说明, 残章, 事件 }

/// <summary>A manual (秘籍) and its fragments (残章) differ from plain goods.</summary>
public enum goodsDataType { 默认, 秘籍, 秘籍残章 }

/// <summary>How the value of an addition is read.</summary>
public enum GoodsAddValueType { 默认, 物品ID, 物品名字, 阶段任务属性, 一类物品 }

/// <summary>When an addition comes: always, after a battle, by skill, by chance, or when a level is reached.</summary>
public enum PAAddType { 参加就有, 战斗胜利, 战斗概率获得, 技能概率获得, 任务概率获得, 阶段任务完成, 战斗Failed, 任务概率互斥获得 }

namespace Varnok;

/// <summary>Kinds of cards. The year uses <see cref="Default"/>; the others belong to the story and to the shared world.</summary>
public enum CW_TypeEnum
{
    Default, 仅返回, 队友, 仅遣散, 驻守, 攻陷, 改名, 隐居, 副本, 拿灵石, 挑战, 战斗信息, 探寻灵石, free_队友, free_me_队友,
    free_赠送物品, 种植, 宗门创建, 宗门加入, 捐献, 比武, 子窗口, 奇遇, 举报, 宗门战力要求, 挂机, 挂机奖励, 副本失败, 副本通过,
    人物副本, 人物副本_提升, 虚空之巅,
}

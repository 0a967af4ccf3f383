namespace Varnok;

/// <summary>How the run of an action ended.</summary>
public enum VK_Rel_A_E
{
    /// <summary>Applied, well or badly: <see cref="VK_Rel_A_D.isSuc"/> tells.</summary>
    默认 = 0,
    /// <summary>Refused: used up for this year.</summary>
    每回合只能够一次 = 1,
    /// <summary>Refused: used up for this life.</summary>
    游戏中次数已经满了 = 2,
    /// <summary>Nothing happened yet: the player has to confirm first.</summary>
    需确定 = 3,
    /// <summary>Nothing happened: a price can't be paid.</summary>
    基础消耗不满足 = 4,
}

namespace Varnok;

/// <summary>What workshops ask. Only the world above has masters who do the work.</summary>
public static class CraftMessages
{
    public static readonly Request<WS_FreeLS_LianDanC, WS_NormalRC> Brew = new(WS_Enum.WS_FreeLS_LianDan);
    public static readonly Request<WS_FreeLS_LianQiC, WS_FreeLS_LianQiRC> Forge = new(WS_Enum.WS_FreeLS_LianQi);
    public static readonly Request<WS_FreeLS_LianDanC, WS_FreeLS_LianQiRC> Strengthen = new(WS_Enum.WS_FreeLS_QiangHua);

    /// <summary>A talisman gets better with so many levels of forging, and takes so much more iron and one action point more.</summary>
    public const int LevelsForGrade = 10, IronForGrade = 5;

    /// <summary>Makes a talisman by which others can forge.</summary>
    public static readonly Request<WS_NormalRC> Talisman = new(WS_Enum.WS_FreeLS_LianQiFu);
}

/// <summary>Work on a thing: a pill to brew, or the bag key of a piece to strengthen.</summary>
public class WS_FreeLS_LianDanC : GameQuestion
{
    public string n = "";
}

public sealed class WS_FreeLS_LianQiC : WS_FreeLS_LianDanC
{
    /// <summary>炼器 or 烹饪.</summary>
    public string type = "";
    /// <summary>Bag key of the talisman that helps.</summary>
    public string? lqf_n;
}

public sealed class WS_FreeLS_LianQiRC : WS_NormalRC
{
    /// <summary>What was made, or made better.</summary>
    public string n = "";
}

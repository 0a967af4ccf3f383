namespace Varnok;

/// <summary>What somebody is good at when he begins in another realm.</summary>
public enum CR_ChooseTianFuE
{
    Default,
    /// <summary>Body tempering (炼体).</summary>
    Body,
    /// <summary>Cultivation (修真).</summary>
    XiuZhen,
    /// <summary>Charm (魅力).</summary>
    MeiLi,
    /// <summary>People who go with him and live in his first city (人口).</summary>
    RenKou,
    /// <summary>Alchemy (炼丹).</summary>
    LianDan,
    /// <summary>Forging (炼器).</summary>
    LianQi,
}

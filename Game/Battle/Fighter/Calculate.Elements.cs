namespace Varnok;

/// <summary>The circles in which elements overcome (克制 KeZhi) and feed (相生 XiangSheng) each other.</summary>
public static partial class Calculate
{
    /// <summary>The element that this one overcomes.</summary>
    public static BR_WXType getKZ(BR_WXType element) => element switch
    {
        BR_WXType.金 => BR_WXType.木,
        BR_WXType.木 => BR_WXType.土,
        BR_WXType.土 => BR_WXType.水,
        BR_WXType.水 => BR_WXType.火,
        BR_WXType.火 => BR_WXType.金,
        _ => BR_WXType.无,
    };

    /// <summary>The element that overcomes this one.</summary>
    public static BR_WXType getBKZ(BR_WXType element) => element switch
    {
        BR_WXType.木 => BR_WXType.金,
        BR_WXType.土 => BR_WXType.木,
        BR_WXType.水 => BR_WXType.土,
        BR_WXType.火 => BR_WXType.水,
        BR_WXType.金 => BR_WXType.火,
        _ => BR_WXType.无,
    };

    /// <summary>The element that this one feeds.</summary>
    public static BR_WXType getXS(BR_WXType element) => element switch
    {
        BR_WXType.金 => BR_WXType.水,
        BR_WXType.水 => BR_WXType.木,
        BR_WXType.木 => BR_WXType.火,
        BR_WXType.火 => BR_WXType.土,
        BR_WXType.土 => BR_WXType.金,
        _ => BR_WXType.无,
    };
}

namespace Varnok;

/// <summary>What belongs to the account and not to one of its characters.</summary>
public sealed class F_BaseC
{
    /// <summary>Jade (仙玉 XianYu).</summary>
    public int xy;
}

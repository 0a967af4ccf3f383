namespace Varnok;

/// <summary>What something counts for, in practice and in spar.</summary>
public readonly record struct WorthData(int XiuZhenWorth, int JingShiWorth)
{
    public int getWorth() => XiuZhenWorth + JingShiWorth;
}

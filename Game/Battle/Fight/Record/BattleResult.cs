namespace Varnok;

/// <summary>What one action did: a result for each of its targets, in their order.</summary>
public sealed class BattleResult
{
    public List<BattleOneResult> aryBOR = [];
    /// <summary>The step it belongs to; -1 until it is stored.</summary>
    public int brStep = -1;
}

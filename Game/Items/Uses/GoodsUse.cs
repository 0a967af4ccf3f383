namespace Varnok;

/// <summary>Somebody does something with a thing of his bag.</summary>
/// <param name="Person">Who does it.</param>
/// <param name="Goods">The entry of his bag.</param>
/// <param name="Key">Its key there.</param>
/// <param name="Count">How many of them.</param>
public sealed record GoodsUse(M_PData Person, GoodsInfoData Goods, string Key, int Count = 1)
{
    /// <summary>Those around him, as his save keeps them: some things are good for everybody.</summary>
    public IEnumerable<PD_SD> Family { get; init; } = [];

    /// <summary>What can be told about it, if anybody wants to know.</summary>
    public List<string> News { get; } = [];

    internal bool HasOne => Person.getGoodNum(Key) >= 1;

    internal void UseUp(double count = 1) => Person.subGoods4Bags(Key, count);
}

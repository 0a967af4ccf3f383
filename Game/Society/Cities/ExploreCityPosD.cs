namespace Varnok;

/// <summary>The cities of a chapter.</summary>
public sealed class ExploreCityPosD
{
    public OrderedDictionary<string, ExploreCityPosD_One> data = [];
    /// <summary>The same by position key.</summary>
    public OrderedDictionary<string, ExploreCityPosD_One> PosData = [];
}

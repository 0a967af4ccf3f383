namespace Varnok;

/// <summary>What an instance gives to whoever wears it.</summary>
public sealed partial class GoodsInfoData
{
    /// <summary>Part of an affix's mean range that an enhancement level adds.</summary>
    public static float getN_LV_Rate(int lv) => lv == 10 ? 0.5f : (lv - 1) * 0.05f;

    /// <summary>Its bonus values, one for every affix; one single value for ordinary goods.</summary>
    public List<int> getSumAddV(string key)
    {
        if (!IsForged) return [toED(key)?.getAddV(lv) ?? 0];
        var ranges = getLQD()!.AddMMD;
        var sum = new List<int>();
        for (var i = 0; i < addValue?.Count; i++)
        {
            var mean = i < ranges.Count ? (ranges[i].min + ranges[i].max) / 2 : 0;
            sum.Add(addValue[i] + (int)(getN_LV_Rate(lv) * mean));
        }
        return sum;
    }
}

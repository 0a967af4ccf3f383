namespace Varnok;

/// <summary>What a goods row of the story's days brings: keys, each with its range and its chance.</summary>
public class goodsDataProtocol : BaseData
{
    public int uGoodsType;
    public string[]? addKey;
    /// <summary>"3~6" or "5", one for each key.</summary>
    public string[]? addRangeValue;
    /// <summary>What changes its chance.</summary>
    public string[]? effectSR_Key;
    public int[]? effectSR_Value;
    public int[]? addValue;
    /// <summary>Percent, one for each key.</summary>
    public int[]? successRate;
    public int[]? addType, addValueType;
    /// <summary>1 to 254; the rarer, the dearer.</summary>
    public int dropWeight;
    public int marketInitNum;
    public string id = "", name = "";

    /// <summary>Chance of a key; certain when the row says nothing.</summary>
    public int getSuccessRate(int idx) => successRate == null || idx >= successRate.Length ? 100 : successRate[idx];
}

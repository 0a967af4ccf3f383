using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// What goods and actions of the story's days have in common: keys, each with its range and its chance.
/// </summary>
public class goodsDataProtocol : BaseData
{
    public goodsDataType uGoodsType;
    public string[]? addKey;
    /// <summary>"3~6" is 3, 4 or 5, and "5" is 5: one for each key.</summary>
    public string[]? addRangeValue;
    /// <summary>What changes its chance.</summary>
    public string[]? effectSR_Key;
    public int[]? effectSR_Value;
    public int[]? addValue;
    /// <summary>Percent, one for each key.</summary>
    public int[]? successRate;
    public PAAddType[]? addType;
    public GoodsAddValueType[]? addValueType;
    /// <summary>1 to 254; the rarer, the dearer.</summary>
    public int dropWeight;
    public int marketInitNum;
    public string id = "", name = "";

    /// <summary>The keys by number, and its own.</summary>
    [JsonIgnore] public goodsEnum[] addKeyEnum = [];
    [JsonIgnore] public goodsEnum m_uEnum;

    /// <summary>Chance of a key; certain when the row says nothing.</summary>
    public int getSuccessRate(int idx) => successRate == null || idx >= successRate.Length ? 100 : successRate[idx];

    /// <summary>The keys that change its chance.</summary>
    public goodsEnum[] getEffectSR() => KeysOf(effectSR_Key);

    public goodsEnum getAddKey(int idx) => At(addKeyEnum, idx);
    public PAAddType getAddType(int idx) => At(addType, idx);
    public GoodsAddValueType getAddValueType(int idx) => At(addValueType, idx);

    /// <summary>What it counts for on the market.</summary>
    public float getWorthWeight()
    {
        if (dropWeight is < 1 or > 254) GameLog.Current.Error("getWorthWeight");
        return 255f / dropWeight;
    }

    /// <summary>Looks its keys up; an unknown one is told and counts as none.</summary>
    public virtual void initAddKey()
    {
        addKeyEnum = KeysOf(addKey);
        m_uEnum = ManageGoods.GI().getEDByName(name)?.uEnum ?? default;
    }

    /// <summary>Draws an amount for each of its keys.</summary>
    public int[] genAddValue() => [.. (addRangeValue ?? []).Select(G_Fun.RandS2Num)];

    protected goodsEnum[] KeysOf(string[]? names) => [.. (names ?? []).Select(key =>
    {
        if (ManageGoods.GI().getEDByName(key) is { } known) return known.uEnum;
        GameLog.Current.Error($"{name} speaks of \"{key}\", which no day can bring.");
        return default;
    })];

    /// <summary>The entry of a list that a row may leave out or cut short.</summary>
    protected static T? At<T>(T[]? list, int idx) => list != null && idx < list.Length ? list[idx] : default;
}

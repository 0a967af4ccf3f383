namespace Varnok;

/// <summary>What an instance gives: ordinary goods follow the catalogue, forged ones their own affixes.</summary>
public sealed partial class GoodsInfoData
{
    /// <summary>Its bonus lines; at most <paramref name="lineNum"/> of them unless that is -1.</summary>
    public string? getAddKeyV_S(string key, int lineNum = -1, bool isAddSkip = false)
    {
        if (!IsForged)
            return toED(key) is { IsFoodOfTheStory: true }
                ? null
                : toED(key)!.getAddKV(lv, lineNum: lineNum, isAddSkip: isAddSkip);
        var values = getSumAddV(key);
        return string.Join('\n', values.Take(lineNum == -1 ? values.Count : lineNum)
            .Select((value, i) => addKey![i] + (addKey[i] == Quality ? "：" : "+") + value));
    }

    /// <summary>What a talisman tells about what will be forged with it.</summary>
    public const string Quality = "炼器品质";

    public string getLV_S() => lv == 1 ? "" : "+" + (lv - 1);

    /// <summary>One character of its set's name, as a bag cell shows it.</summary>
    public string? getSubTZ() => string.IsNullOrEmpty(TZ_N) ? TZ_N : TZ_N[..1];
}

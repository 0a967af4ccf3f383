namespace Varnok;

/// <summary>What a plant needs, and what can be done with it.</summary>
public enum ZZ_E { 正常, 除虫, 浇水, 施肥, 收获 }

/// <summary>One plot with a plant (种植 ZhongZhi).</summary>
public sealed partial class ZZ_C
{
    /// <summary>The seed; the harvest has the same name without 种子.</summary>
    public string? n;
    /// <summary>What it needs in this part of its growth.</summary>
    public ZZ_E e;
    /// <summary>1 withers, 2 grows, 3 thrives.</summary>
    public int now = 2;
    /// <summary>Day on which it was planted.</summary>
    public int startT;
    public int x, y;
    /// <summary>Parts of its growth that are over.</summary>
    public int idx;
    /// <summary>Length of one part.</summary>
    public int part_t = 14400;
    /// <summary>Its time counts in days of this game.</summary>
    public bool isJQ;
    public bool isWeiTuo;
}

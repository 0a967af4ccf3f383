namespace Varnok;

/// <summary>One entry of a bag: a stack of ordinary goods, or a single forged item with its own affixes.</summary>
public sealed partial class GoodsInfoData
{
    /// <summary>Grade of a pill or enhancement of a forged item, 1 to 10; 1 for everything else.</summary>
    public int lv;
    public double num;
    /// <summary>Catalogue name of a stack; empty for forged items.</summary>
    public string? baseN;
    /// <summary>Affixes in the order in which they were rolled.</summary>
    public List<string>? addKey;
    public List<int>? addValue;
    /// <summary>"炼器" for forged gear, "炼器符" for a talisman, empty for ordinary goods.</summary>
    public string? gi_type;
    /// <summary>
    /// Compact JSON of the <see cref="LianQiID"/> or <see cref="LianQiFuID"/>: bag key and catalogue name of a forged
    /// item.
    /// </summary>
    public string? gi_id;
    /// <summary>Who made it.</summary>
    public string? LQ_N;
    /// <summary>Name of its equipment set (套装 TaoZhuang).</summary>
    public string? TZ_N;
    /// <summary>Durability (耐久 NaiJiu).</summary>
    public double NaiJiu;
    /// <summary>The key under which its holder knows it, as a rule the bag key.</summary>
    public string? Name;

    /// <summary>Forged gear and talismans are single things; everything else is a stack.</summary>
    public bool IsForged => !string.IsNullOrEmpty(gi_id);

    /// <summary>Catalogue name of a stack, or <paramref name="n"/> when it has none.</summary>
    public string GetN(string? n) => string.IsNullOrEmpty(baseN) ? n ?? "" : baseN;

    public void setN(string s) => Name = s;

    public string? getKeyN() => Name;

    public GoodsInfoData Clone()
    {
        var copy = (GoodsInfoData)MemberwiseClone();
        copy.addKey = addKey is null ? null : [.. addKey];
        copy.addValue = addValue is null ? null : [.. addValue];
        return copy;
    }
}

/// <summary>Receives the bag entry that an addition created or increased.</summary>
public sealed class AddGoods4BagBack
{
    public GoodsInfoData? gid;
}

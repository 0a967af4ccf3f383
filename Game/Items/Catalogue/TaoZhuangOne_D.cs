namespace Varnok;

/// <summary>One equipment set (套装 TaoZhuang): the more pieces are worn, the higher its bonuses.</summary>
public sealed class TaoZhuangOne_D
{
    public string name = "";
    public string id = "";
    public string explain = "";
    /// <summary>How often a forged piece gets this set, compared with the others.</summary>
    public int weight;
    /// <summary>Bonus keys, each with its percentage per piece in <see cref="AddV"/>.</summary>
    public List<string> AddK = [];
    public List<double> AddV = [];

    /// <summary>The bonuses of so many pieces, or null for none. A full set of six counts as seven.</summary>
    public List<double>? getAddKV(int num)
    {
        if (num == 0) return null;
        var pieces = num == 6 ? 7 : num;
        return AddV.ConvertAll(perPiece => perPiece * pieces);
    }
}

/// <summary>The equipment sets by id (from the file) and by name.</summary>
public sealed class TaoZhuang_D
{
    public OrderedDictionary<string, TaoZhuangOne_D> data = [];
    public OrderedDictionary<string, TaoZhuangOne_D> name_data = [];
}

using System.Globalization;

namespace Varnok;

/// <summary>The equipment sets (套装 TaoZhuang).</summary>
public sealed class TaoZhuang_Ma
{
    public TaoZhuang_D m_oData = new();
    public int sum_weight;
    /// <summary>Each set's slot on the scale from 0 to <see cref="sum_weight"/>.</summary>
    public List<RandNumO> list_r = [];

    public static TaoZhuang_Ma GI() => Session.Current.EquipmentSets;

    public void OnStart()
    {
        m_oData = Manage.getTable<TaoZhuang_D>("100/config_taozhuang.json");
        sum_weight = 0;
        list_r.Clear();
        foreach (var set in m_oData.data.Values)
        {
            m_oData.name_data.Add(set.name, set);
            list_r.Add(new RandNumO { min = sum_weight, max = sum_weight + set.weight, tag = set.name });
            sum_weight += set.weight;
        }
    }

    public OrderedDictionary<string, TaoZhuangOne_D> getD() => m_oData.data;

    /// <summary>Null for a set that no table has any more: a piece keeps the name of its own.</summary>
    public TaoZhuangOne_D? getDByName(string n) => m_oData.name_data.GetValueOrDefault(n);

    /// <summary>A set by weight, or null when the game has none.</summary>
    public TaoZhuangOne_D? getTZ_RandOne()
    {
        if (sum_weight == 0) return null;
        var drawn = Manage.Next(0, sum_weight);
        return getDByName(list_r.First(slot => slot.min <= drawn && drawn < slot.max).tag!);
    }

    /// <summary>The set as it serves somebody, the player unless told otherwise: what the worn pieces give, and what one more would.</summary>
    public TaoZhuangShowD? getTZShowD(string n, M_PData? wearer = null) =>
        getDByName(n) is { } set ? Show(set, (wearer ?? ManagePerson.GI().m_oPlayerPD)?.getTZNum(n) ?? 0) : null;

    /// <summary>The panel of a set of which <paramref name="worn"/> pieces are worn.</summary>
    public static TaoZhuangShowD Show(TaoZhuangOne_D set, int worn) => new()
    {
        name = set.name,
        explain = set.explain,
        num = "个数:" + worn,
        addV = string.Join('\n', set.AddK.Select((key, i) => $"{key[..2]}:+({Steps(set, i, worn)})%")),
    };

    static string Steps(TaoZhuangOne_D set, int bonus, int worn)
    {
        var last = worn > 5 ? 6 : worn + 1;
        var steps = Enumerable.Range(worn, last - worn + 1)
            .Select(pieces => (set.getAddKV(pieces)?[bonus] ?? 0).ToString(CultureInfo.InvariantCulture))
            .ToList();
        steps[0] = $"[00FFFF]{steps[0]}[-]";
        return string.Join('/', steps);
    }
}

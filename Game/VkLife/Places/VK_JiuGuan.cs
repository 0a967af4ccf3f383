namespace Varnok;

/// <summary>The drinks of the tavern.</summary>
public sealed class VK_JiuGuan
{
    public const string File = "Varnok/config_game_VK_JiuGuan.json";
    const int DrinksOfAVisit = 3;

    public VK_JiuGuanD m_oData = new();

    public static VK_JiuGuan GI() => Session.Current.Tavern;

    public void init()
    {
        m_oData = Manage.getTable<VK_JiuGuanD>(File);
        foreach (var row in m_oData.data.Values) m_oData.name_data.Add(row.name, row);
    }

    /// <summary>The drinks of one visit: three different ones, or all when the table has fewer.</summary>
    public List<VK_JiuGuanOneD> getRandList()
    {
        List<VK_JiuGuanOneD> all = [.. m_oData.data.Values];
        return G_Fun.getListRandom(all, Math.Min(DrinksOfAVisit, all.Count)) ?? [];
    }

    public VK_JiuGuanOneD? getD(string s) => m_oData.name_data.GetValueOrDefault(s)?.Clone();
}

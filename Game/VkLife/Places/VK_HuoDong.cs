namespace Varnok;

/// <summary>The tree of things to do in a year.</summary>
public sealed class VK_HuoDong
{
    public const string File = "Varnok/config_game_VK_HuoDong.json";

    public VK_HuoDongD m_oData = new();

    public static VK_HuoDong GI() => Session.Current.Activities;

    public void init()
    {
        m_oData = Manage.getTable<VK_HuoDongD>(File);
        foreach (var row in m_oData.data.Values)
        {
            row.init();
            m_oData.name_data.Add(row.name, row);
            G_Fun.addToListDic(row, row.parent, m_oData.p_data);
        }
    }

    /// <summary>The rows of one menu, or null when nothing belongs to it.</summary>
    public List<VK_HuoDongOneD>? getList4P(string p) => m_oData.p_data.GetValueOrDefault(p);

    /// <summary>Where something lies that nobody sells and no recipe knows; nothing about everything else.</summary>
    public string WhereToFind(string goods) => goods != "灵石" && !VK_Gen.GI().getGenDic().ContainsKey(goods)
        && m_oData.data.Values.FirstOrDefault(row => row.IsDungeon && row.r_name?.Contains(goods) == true) is { } dungeon ? $"，副本里的{dungeon.name}有" : "";

    public VK_HuoDongOneD? getD(string s) => m_oData.name_data.GetValueOrDefault(s)?.Clone();
}

using System.Globalization;

namespace Varnok;

/// <summary>The online world's dungeons: those of the table, and one for each element in each great realm.</summary>
public sealed partial class FuBenD_Ma
{
    /// <summary>Read when somebody first asks for a dungeon: a life never does.</summary>
    public FuBen_D m_oData
    {
        get
        {
            if (field != null) return field;
            field = Manage.getTable<FuBen_D>("100/config_fuben.json");
            OnStart();
            GameInitEnd();
            return field;
        }
    }

    public static FuBenD_Ma GI() => Session.Current.Dungeons;

    void OnStart()
    {
        foreach (var dungeon in m_oData.data.Values)
        {
            List(dungeon);
            if (dungeon.isAuoReward) init4AuoReward(dungeon);
        }
    }

    public OrderedDictionary<string, FuBenOne_D> getD() => m_oData.data;

    public FuBenOne_D? getD4ID(string id) => m_oData.data.GetValueOrDefault(id);

    public List<FuBenOne_D>? getP_ListD(string parent) => m_oData.p_data.GetValueOrDefault(parent);

    /// <summary>The dungeon before this one, or itself.</summary>
    public string getPreID(string id) =>
        getD4ID(id) is { pre_id: not 0 } dungeon ? dungeon.pre_id.ToString(CultureInfo.InvariantCulture) : id;

    /// <summary>In which of the three worlds a dungeon lies, perhaps round one of its cities; null for elsewhere.</summary>
    public string? WorldOf(string id)
    {
        string parent = getD4ID(id)?.parent ?? "";
        if (getD().Values.FirstOrDefault(region => region.isCity && region.name == parent) is { } city) parent = city.parent;
        return parent is "人界" or "仙界" or "魔界" ? parent : null;
    }

    /// <summary>First small realm of a great one.</summary>
    public static int getJJ_FromBig(int big) => Math.Max(9 * big - 26, 1);

    void List(FuBenOne_D dungeon)
    {
        m_oData.to_data.Add(dungeon.CPart, dungeon);
        if (dungeon.parent.Length > 0) G_Fun.addToListDic(dungeon, dungeon.parent, m_oData.p_data);
    }

    public sealed class FuBen_D
    {
        public OrderedDictionary<string, FuBenOne_D> data = [];
        public Dictionary<int, FuBenOne_D> to_data = [];
        public Dictionary<string, List<FuBenOne_D>> p_data = [];
    }
}

/*
 * Holds the dungeons under three keys that share the same objects: id, map number and group.
 * OnStart must run first, since it replaces m_oData; GameInitEnd then adds the realms of the
 * elements, and only once, because adding an id again throws. Lookups return the shared objects,
 * so clone one before writing a player's state on it.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The online world's dungeons: those of the table, and one for each element in each great realm.</summary>
public sealed class FuBenD_Ma
{
    public FuBen_D m_oData { get; private set; } = new();

    public static FuBenD_Ma GI() => Session.Current.Manage.m_oFB;

    public void OnStart()
    {
        m_oData = Manage.getTable<FuBen_D>("100/config_fuben.json");
        foreach (var dungeon in m_oData.data.Values) List(dungeon);
    }

    /// <summary>Adds the realms of the elements: 金之境2 and so on.</summary>
    public void GameInitEnd()
    {
        var elements = WuXingData.GI().getWH_List();
        foreach (int realm in ManageExplains.GI().list_jj)
        {
            // Each great realm spans nine small ones: realm 2 begins at 10 and ends at 18.
            int sub = Math.Max(9 * realm - 8, 1);
            var realms = XiuLianJingJie.GI();
            if (realms.getJJ4Idx(realm) is not { } big || realms.getSubJJ4Idx(sub) is not { } low || realms.getSubJJ4Idx(sub + 8) is not { } high) continue;
            // Whole division drops the remainder. From 1000 to 6000 with five elements the step is
            // 1000, and they ask for 2000, 3000 and so on up to 6000.
            int step = (high.to - low.from) / elements.Count;
            for (int i = 0; i < elements.Count; i++)
            {
                if (WuXingData.GI().getD(elements[i]) is { minJJ: not 0 } element && realm < element.minJJ) continue;
                // Realm 2 gives 1102 for the first element and 1122 for the second. The realm
                // numbers must span less than 20, or two elements would meet on one number.
                int part = realm + 20 * i + 1100;
                var dungeon = new FuBenOne_D
                {
                    name = $"{elements[i]}之境{realm}", id = part.ToString(CultureInfo.InvariantCulture), CPart = part, parent = big.name[..2],
                    jingjie = low.from + (i + 1) * step, costName = ["行动力"], costNum = [1], costType = [0], pos = [0, -6],
                };
                m_oData.data.Add(dungeon.id, dungeon);
                List(dungeon);
            }
        }
    }

    public OrderedDictionary<string, FuBenOne_D> getD() => m_oData.data;

    public FuBenOne_D? getD4ID(string id) => m_oData.data.GetValueOrDefault(id);

    public List<FuBenOne_D>? getP_ListD(string parent) => m_oData.p_data.GetValueOrDefault(parent);

    /// <summary>The dungeon before this one, or itself.</summary>
    public string getPreID(string id) => getD4ID(id) is { pre_id: not 0 } dungeon ? dungeon.pre_id.ToString(CultureInfo.InvariantCulture) : id;

    /// <summary>First small realm of a great one.</summary>
    public static int getJJ_FromBig(int big) => Math.Max(9 * big - 26, 1);

    void List(FuBenOne_D dungeon)
    {
        // Throws if two dungeons have the same CPart.
        m_oData.to_data.Add(dungeon.CPart, dungeon);
        // A dungeon without a parent is found by id or number alone.
        if (dungeon.parent.Length > 0) G_Fun.addToListDic(dungeon, dungeon.parent, m_oData.p_data);
    }

    public sealed class FuBen_D
    {
        public OrderedDictionary<string, FuBenOne_D> data = [];
        public Dictionary<int, FuBenOne_D> to_data = [];
        public Dictionary<string, List<FuBenOne_D>> p_data = [];
    }
}

namespace Varnok;

/// <summary>
/// Five elements (五行 WuXing): the base elements, the compounds of the table, and what points in them are worth.
/// </summary>
public sealed class WuXingData
{
    public WuXingDataD? m_oData;
    public List<string> listWH = [];

    public static WuXingData GI() => Session.Current.Elements;

    public void Init()
    {
        m_oData = Manage.getTable<WuXingDataD>("General/config_wuhang.json");
        listWH = [.. FiveElements.Names];
        foreach (var element in m_oData.data.Values)
        {
            m_oData.name_data.Add(element.name, element);
            element.init();
            listWH.Add(element.name);
        }
    }

    public List<string> getWH_List() => [.. listWH];

    public WuXingDataOneD? getDByName(string n) => m_oData?.name_data.GetValueOrDefault(n);

    public OrderedDictionary<string, WuXingDataOneD> getD() => m_oData!.data;

    /// <summary>Level, bonus and grade that somebody's points in an element give.</summary>
    public WuXingFixC getWH_FixC(OrderedDictionary<string, int> pd_wh, string s)
    {
        pd_wh.TryGetValue(s, out var points);
        var level = LevelOf(points, out var realm, out var isMax);
        return new WuXingFixC
        {
            wh_num = points,
            isMax = isMax,
            jj_s = Numerals.Of(level / 9 + 1),
            lv_up_exp = (realm.to - realm.from) * 3 / 10,
            add_rate = Bonus(level),
        };
    }

    /// <summary>Factor on every art of an element, from 1.</summary>
    public float ArtFactor(OrderedDictionary<string, int> points, string element)
    {
        points.TryGetValue(element, out var own);
        return Bonus(LevelOf(own, out _, out _)) / 100f + 1;
    }

    /// <summary>One percent a level, and ten for every nine levels.</summary>
    static int Bonus(int level) => level % 9 + level / 9 * 10;

    static int LevelOf(int points, out JingJieOneData realm, out bool isMax)
    {
        var realms = XiuLianJingJie.GI();
        var experience = points * 10 / 3;
        realm = realms.getD(experience, JJEnum.修真);
        isMax = experience >= (realms.getMax()?.to ?? 0);
        return isMax ? realm.sub_jj : realm.sub_jj - 1;
    }

    /// <summary>Colour of an element as RRGGBB; a compound has that of its largest part.</summary>
    public string getWH_Color(string s) => (getDByName(s)?.getShowName() ?? s) switch
    {
        "金" => "E5E500",
        "木" => "00E500",
        "水" => "00E5E5",
        "火" => "E50000",
        "土" => "E59000",
        _ => "E5E5E5",
    };
}

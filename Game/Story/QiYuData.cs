/*
 * Init reads the encounter table, adds a made entry of type 日常 for each talent, then files them
 * all by type. Lookups by id or type go through the same objects, so Init has to run before them.
 */
using System.Globalization;

namespace Varnok;

/// <summary>The chance encounters: those of the table, and one insight for each talent.</summary>
public sealed class QiYuData
{
    const int FirstMadeId = 10000;

    public QiYuDataD m_oData { get; private set; } = new();

    public static QiYuData GI() => Session.Current.Encounters;

    public void Init()
    {
        m_oData = Manage.getTable<QiYuDataD>("General/config_f_qiyu.json");
        // Must come before the loop, or the insights would be missing from the lists by type.
        AddInsights();
        foreach (var one in m_oData.data.Values)
        {
            // A mismatch is only logged; the entry stays, and its Gains stop at the shorter list.
            if (!G_Fun.CompareListNum(one.AddKey, one.AddV)) GameLog.Current.Error("QiYuDataOneD Init");
            G_Fun.addToListDic(one, one.type, m_oData.type_data);
        }
    }

    /// <summary>
    /// Throws for an unknown id, whereas an unknown type gives null below.
    /// </summary>
    public QiYuDataOneD getD(string id) => m_oData.data[id];

    public List<QiYuDataOneD>? getList4Type(string type) => m_oData.type_data.GetValueOrDefault(type);

    void AddInsights()
    {
        string[] crafts = ["炼体", "修真", "炼器", "炼丹"];
        string[] talents = [.. WuXingData.GI().getWH_List(), .. crafts];
        for (int i = 0; i < talents.Length; i++)
        {
            // Count grows with each Add, so ids rise by two: after 50 rows, 10050, then 10052. An
            // id already in the table would make Add throw.
            string id = (FirstMadeId + m_oData.data.Count + i).ToString(CultureInfo.InvariantCulture);
            m_oData.data.Add(id, new QiYuDataOneD
            {
                id = id,
                name = talents[i] + "★悟道",
                type = "日常",
                addType = QiYuDataOneD.Gift,
                weight = 2,
                AddKey = [talents[i]],
                AddV = [1],
                content = "突然你感觉到一股浓厚的气息，你好像悟到了什么，是否寻找个合适的地方去感悟天道呢？需注意天赋上限为120。",
                showAdd = "提升" + talents[i] + (crafts.Contains(talents[i]) ? "天赋" : "之天赋"),
            });
        }
    }

    public sealed class QiYuDataD
    {
        public OrderedDictionary<string, QiYuDataOneD> data = [];
        public Dictionary<string, List<QiYuDataOneD>> type_data = [];
    }
}

/*
 * Fills the realm lookups from the table. Start reads it, and Use has Index enter each row before
 * it derives the realm arrays and the highest cap. Rows must ascend by experience, because cap
 * numbers and later searches follow table order.
 */
namespace Varnok;

public sealed partial class XiuLianJingJie
{
    /// <summary>Reads and indexes the table.</summary>
    public void Start() => Use(Manage.getTable<JingJieDataList>("config_jingjie.json"));

    /// <summary>
    /// Needs a table whose indexes are still empty, since Index adds to them and a repeated name
    /// throws.
    /// </summary>
    internal void Use(JingJieDataList table)
    {
        m_oData = table;
        dicB_JJ_YaZhi = [];
        dicX_JJ_YaZhi = [];
        // Must precede the negative keys: Index numbers caps by Count, so entries already present
        // would shift 0, 1, 2 upwards.
        foreach (var realm in table.data.Values) Index(realm);
        // Beginners are held back by the story at two early realms, long before the first tribulation.
        if (table.name_data.TryGetValue("炼气一重天", out var first)) dicX_JJ_YaZhi.Add(-17, first);
        if (table.name_data.TryGetValue("筑基一重天", out var second)) dicX_JJ_YaZhi.Add(-8, second);

        bodyRealms = [.. table.data.Values.Where(realm => realm.getType() == JJEnum.炼体)];
        cultivationRealms = [.. table.data.Values.Where(realm => realm.getType() == JJEnum.修真)];
        endsOfRealms = [.. cultivationRealms.GroupBy(step => step.JJ_Idx, (_, steps) => steps.Max(step => step.to))];
        highestCap = getMax(dicX_JJ_YaZhi);
    }

    void Index(JingJieOneData realm)
    {
        if (realm.getType() == JJEnum.炼体 && realm.IsCap)
        {
            dicB_JJ_YaZhi.Add(dicB_JJ_YaZhi.Count, realm);
            if (m_oData.max_b_d == null || m_oData.max_b_d.to < realm.to) m_oData.max_b_d = realm;
        }
        if (realm.getType() == JJEnum.修真)
        {
            if (realm.IsCap)
            {
                dicX_JJ_YaZhi.Add(dicX_JJ_YaZhi.Count, realm);
                if (m_oData.max_x_d == null || m_oData.max_x_d.to < realm.to) m_oData.max_x_d = realm;
            }
            // The first row of a big realm stays; a repeated sub_jj throws instead.
            m_oData.jj_idx_data.TryAdd(realm.JJ_Idx, realm);
            m_oData.sub_jj_idx_data.Add(realm.sub_jj, realm);
        }
        initColor(realm);
        m_oData.name_data.Add(realm.name, realm);
    }

    public void initColor(JingJieOneData d) => d.color = ManageExplains.GI().getColorByJJ(d.JJ_Idx);
}

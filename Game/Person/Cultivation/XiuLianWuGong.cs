namespace Varnok;

/// <summary>Art-level table (修炼武功 XiuLian WuGong): what each level of a martial art is called and costs.</summary>
public sealed class XiuLianWuGong
{
    public WuGongDataList m_oData = new();
    /// <summary>Experience from nothing up to the end of a level.</summary>
    public Dictionary<int, int> maxDicExp = [];

    public static XiuLianWuGong GI() => Session.Current.ArtLevels;

    public void Start() => Use(Manage.getTable<WuGongDataList>("General/config_wugongLV.json"));

    internal void Use(WuGongDataList table)
    {
        m_oData = table;
        var sum = 0;
        maxDicExp = new() { [0] = 0 };
        foreach (var level in table.data.Values)
        {
            maxDicExp.Add(maxDicExp.Count, sum += level.needExp);
            table.lv_data.Add(int.Parse(level.id), level);
        }
    }

    public WuGongOneData? getDByLV(int lv) => m_oData.lv_data.GetValueOrDefault(lv);

    public int getMax(int lv) => maxDicExp[lv];
}

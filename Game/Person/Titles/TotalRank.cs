namespace Varnok;

/// <summary>The groups of the contest between the servers; their places have titles.</summary>
public sealed class TotalRank
{
    /// <summary>Each group enters at a stone (界石 JieShi) that is called after it.</summary>
    public const string Stone = "界石";

    public TotalRankD m_oData { get; private set; } = new();

    public static TotalRank GI() => Session.Current.Contests;

    public void Init()
    {
        m_oData = Manage.getTable<TotalRankD>("General/config_total_rank.json");
        foreach (var group in m_oData.data.Values)
        {
            m_oData.name_data.Add(group.name, group);
            m_oData.idx_data.Add(group.idx, group);
        }
    }

    public OrderedDictionary<string, TotalRankOneD> getD() => m_oData.data;

    public Dictionary<int, TotalRankOneD> getIdxD() => m_oData.idx_data;

    public TotalRankOneD? getIdxD(int idx) => m_oData.idx_data.GetValueOrDefault(idx);

    public TotalRankOneD? getD4Name(string name) => m_oData.name_data.GetValueOrDefault(name);

    public bool isTotoalIdx(int idx) => m_oData.idx_data.ContainsKey(idx);

    /// <summary>The group of an age; where two meet, the later one.</summary>
    public TotalRankOneD? getD4Day(double day) =>
        m_oData.data.Values.LastOrDefault(group => group.fromDay <= day && day < group.toDay);

    /// <summary>Whoever has just come up is in none, and hears at every stone which one will know him first.</summary>
    public string TooYoung
    {
        get
        {
            var first = m_oData.data.Values.MinBy(group => group.fromDay)!;
            return $"你还太年轻了，无法参与比试。住满{first.fromDay}天，头一个收你的是{first.name}{Stone}。";
        }
    }

    public sealed class TotalRankD
    {
        public OrderedDictionary<string, TotalRankOneD> data = [];
        public Dictionary<string, TotalRankOneD> name_data = [];
        public Dictionary<int, TotalRankOneD> idx_data = [];
    }
}

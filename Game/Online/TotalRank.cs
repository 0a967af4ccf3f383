namespace Varnok;

/// <summary>The groups of the contest between the servers; their places have titles.</summary>
public sealed class TotalRank
{
    public TotalRankD m_oData { get; private set; } = new();

    public static TotalRank GI() => Session.Current.Contests;

    public void Init() => m_oData = Manage.getTable<TotalRankD>("General/config_total_rank.json");

    public OrderedDictionary<string, TotalRankOneD> getD() => m_oData.data;

    public sealed class TotalRankD { public OrderedDictionary<string, TotalRankOneD> data = []; }
}

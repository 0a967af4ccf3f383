namespace Varnok.Tools;

/// <summary>What is left of a played life for whoever balances the game.</summary>
public sealed class LifeSummary
{
    /// <summary>Ages at which a life is measured.</summary>
    public static readonly int[] Ages = [10, 20, 30, 40, 50, 60, 70, 80, 90, 98];

    public required int Seed { get; init; }
    public required string Way { get; init; }
    public SortedDictionary<int, Moment> Moments { get; } = [];
    public HashSet<string> Rows { get; } = [];
    public Profits<Belongings> Profits { get; } = new();
    public string Ending { get; set; } = "";
    public int EndAge { get; set; }
    /// <summary>Age at the first contest, and whether it was won; null for those who never entered one.</summary>
    public (int Age, bool IsWon)? FirstContest { get; set; }
    /// <summary>Time of the life alone, without reading the tables.</summary>
    public TimeSpan Took { get; set; }
    public PlayProblem? Problem { get; set; }

    /// <summary>How far somebody has come at an age.</summary>
    public readonly record struct Moment(int Realm, string RealmName, double Experience, int Power, double Stones,
        int Rank)
    {
        public static Moment Of(M_PData person) => new(
            XiuLianJingJie.GI().CultivationRealm(person).sub_jj, XiuLianJingJie.GI().CultivationRealm(person).name, person.XiuZhenExp, Calculate.getFT(person),
            person.getLS_Num(), RankOf(person));
    }

    /// <summary>Somebody's step in the sect.</summary>
    public static int RankOf(M_PData person) => VK_Job.GI().Row(person.m_oJob)?.job_lv ?? 0;
}

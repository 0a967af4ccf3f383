namespace Varnok;

/// <summary>
/// The boards of the contests, and what a place on one of them is worth. Game and server follow the same rules.
/// </summary>
public static class ContestBoard
{
    public const int Debate = -1, FirstRealm = 3, LastRealm = 6, SectWar = 100;

    /// <summary>What it costs to enter any of them.</summary>
    public const int Fee = 15;

    /// <summary>So many bouts a day count on each board.</summary>
    public const int BoutsADay = 10;

    /// <summary>What they are counted as.</summary>
    public static string BoutsOn(int board) => $"比武 {board}";

    const int LastWithGoods = 10, LastGraded = 20;

    /// <summary>The realms that have a board. Whoever is below the first of them belongs there too.</summary>
    public static readonly IReadOnlyList<string> Realms = ["金丹", "元婴", "出窍", "分神"];

    /// <summary>What is fought there.</summary>
    public static string NameOf(int board) => board == Debate ? "论道" : board == SectWar ? "宗门战" : board > SectWar ? "界石比试" : "比武";

    public static int OfRealm(int realm) => Math.Clamp(realm, FirstRealm, LastRealm);

    /// <summary>Spirit stones for a place.</summary>
    /// <param name="idx">The board.</param>
    /// <param name="rank">The place.</param>
    /// <param name="wins">Won bouts.</param>
    /// <param name="sum">How many have entered.</param>
    public static int getLS(int idx, int rank, int wins, int sum)
    {
        if (TotalRank.GI().getIdxD(idx) is { } season)
            return rank > season.end_idx ? season.end_ls : season.start_ls - (rank * ((season.start_ls - season.end_ls) / season.end_idx)) + (wins * season.win_ls);
        if (idx == Debate)
            return rank > LastGraded
                ? 26
                : (5 * wins) + Math.Max(2 * Fee, (int)((101 - (2 * rank)) / 100f * (sum + 150)));
        return rank > LastGraded ? 45 : (200 * idx) + (2 * wins) - (rank * (((200 * idx) - 145) / LastGraded)) - 100;
    }

    /// <summary>Pieces of arts for a place. Only the three higher realms give any.</summary>
    public static int getGoods(int idx, int rank) =>
        idx is <= FirstRealm or > LastRealm || rank > LastWithGoods ? 0 : rank switch { 1 => 3, <= 4 => 2, _ => 1 };

    /// <summary>What a member of a sect gets for the sects' war.</summary>
    /// <param name="rank">The place of his sect; 0 when it had none.</param>
    /// <param name="wins">His own won bouts.</param>
    public static int OfSectWar(int rank, int wins) =>
        wins == 0 ? 0 : (5 * wins) + (rank is < 1 or > LastWithGoods ? 0 : 66 - (6 * rank));
}

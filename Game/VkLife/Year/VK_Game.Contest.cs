namespace Varnok;

public sealed partial class VK_Game
{
    /// <summary>
    /// The entrants in the order of their places. The others stand by power; the protagonist duels each of them,
    /// from the weakest up, and takes the place of the best one he beat. Who beats nobody stands before the weakest, but never first.
    /// </summary>
    /// <param name="bouts">Takes up how each of the protagonist's duels ended.</param>
    public List<M_PData> getBattleRank(List<M_PData> list_pd, List<Bout>? bouts = null)
    {
        var player = list_pd.Find(person => person.m_bIsPlayer);
        List<M_PData> ranking = [.. list_pd.Where(person => !person.m_bIsPlayer).OrderByDescending(Calculate.getFT)];
        if (player is null) return ranking;

        var place = ranking.Count > 1 ? ranking.Count - 1 : ranking.Count;
        for (var i = ranking.Count - 1; i >= 0; i--)
        {
            var chance = getBattleSucRate(VK_Battle.Duel(player, ranking[i]), false);
            var isWon = G_Fun.getIsRandIn(chance, 100, 0);
            if (isWon) place = i;
            bouts?.Add(new(ranking[i], chance, isWon));
        }
        ranking.Insert(place, player);
        return ranking;
    }
}

/// <summary>One duel of the protagonist in the sect contest, with the chance in percent that he had.</summary>
public sealed record Bout(M_PData Opponent, int Chance, bool IsWon);

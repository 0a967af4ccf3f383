namespace Varnok;

public sealed partial class VK_Game
{
    /// <summary>
    /// The entrants in the order of their places. The others stand by power; the protagonist duels each of them,
    /// from the weakest up, and takes the place of the best one he beat.
    /// </summary>
    public List<M_PData> getBattleRank(List<M_PData> list_pd)
    {
        var player = list_pd.Find(person => person.m_bIsPlayer);
        List<M_PData> ranking = [.. list_pd.Where(person => !person.m_bIsPlayer).OrderByDescending(Calculate.getFT)];
        if (player is null) return ranking;

        var place = Math.Max(0, ranking.Count - 1);
        for (var i = ranking.Count - 1; i >= 0; i--)
            if (G_Fun.getIsRandIn(getBattleSucRate(VK_Battle.Duel(player, ranking[i]), false), 100, 0)) place = i;
        ranking.Insert(place, player);
        return ranking;
    }
}

/*
 * Collects finished fights and writes a short summary: the first ten replay problems, the share of
 * left wins, then one line for each party size. Write divides by the number of fights, so Add must
 * have been called before it.
 */
namespace Varnok.Tools;

/// <summary>What many fights have in common.</summary>
sealed class FightReport
{
    readonly List<FightTrial> fights = [];

    public int Problems => fights.Count(fight => fight.Problem != null);

    public void Add(FightTrial fight) => fights.Add(fight);

    public void Write(TextWriter to)
    {
        foreach (var fight in fights.Where(fight => fight.Problem != null).Take(10)) to.WriteLine($"seed {fight.Seed}: {fight.Problem}");
        to.WriteLine($"{fights.Count} fights, left wins {fights.Count(f => f.Record.isLeftWin) * 100 / fights.Count}%");
        foreach (var g in fights.GroupBy(f => f.Record.m_aryInitRoleD.Count / 2).OrderBy(g => g.Key))
        {
            // Sorted, so that a place is a rank: of 20 fights, places 2, 10 and 18 give the low,
            // middle and high count.
            var steps = g.Select(f => f.Record.m_arySequenceAction.Count).Order().ToArray();
            var ms = g.Select(f => f.Took.TotalMilliseconds).Order().ToArray();
            to.WriteLine($"{g.Key}v{g.Key}: left {g.Count(f => f.Record.isLeftWin) * 100 / g.Count()}%  actions {steps[steps.Length / 10]} {steps[steps.Length / 2]} {steps[steps.Length * 9 / 10]} max {steps[^1]}  ms {ms[ms.Length / 2]:F2} max {ms[^1]:F2}");
        }
    }
}

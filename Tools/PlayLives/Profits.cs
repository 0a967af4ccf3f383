/*
 * Keeps a running count and sum per activity, so that the tallies of single lives can be merged
 * and averaged later.
 */
namespace Varnok.Tools;

/// <summary>How often each activity was done, and what it brought altogether.</summary>
public sealed class Profits
{
    public OrderedDictionary<string, (int Times, Belongings Sum)> ByActivity { get; } = [];

    public void Add(string activity, Belongings gain) => Add(activity, 1, gain);

    public void Add(Profits others)
    {
        foreach (var (activity, (times, sum)) in others.ByActivity) Add(activity, times, sum);
    }

    void Add(string activity, int times, Belongings gain)
    {
        // An activity not met before starts from zero times and a default sum.
        var (before, sum) = ByActivity.GetValueOrDefault(activity);
        ByActivity[activity] = (before + times, sum + gain);
    }
}

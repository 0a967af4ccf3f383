using System.Numerics;

namespace Varnok.Tools;

/// <summary>How often each activity was done, and what it brought altogether.</summary>
public sealed class Profits<TGain> where TGain : struct, IAdditionOperators<TGain, TGain, TGain>
{
    public OrderedDictionary<string, (int Times, TGain Sum)> ByActivity { get; } = [];

    public void Add(string activity, TGain gain) => Add(activity, 1, gain);

    public void Add(Profits<TGain> others)
    {
        foreach (var (activity, (times, sum)) in others.ByActivity) Add(activity, times, sum);
    }

    void Add(string activity, int times, TGain gain)
    {
        var (before, sum) = ByActivity.GetValueOrDefault(activity);
        ByActivity[activity] = (before + times, sum + gain);
    }
}

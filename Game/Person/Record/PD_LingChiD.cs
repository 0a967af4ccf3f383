using Newtonsoft.Json;

namespace Varnok;

/// <summary>Spirit pool of a person (灵池 LingChi): the energy of the five elements that alchemy draws on.</summary>
public sealed class PD_LingChiD
{
    public OrderedDictionary<string, PD_LingChiOneD> m_oDic = [];

    /// <summary>The pool of an element; an empty one that is not kept when nothing went in yet.</summary>
    public PD_LingChiOneD getD(string s) => m_oDic.TryGetValue(s, out var one) ? one : new PD_LingChiOneD();

    /// <summary>Melts one unit of the given quality into the pool of an element.</summary>
    public void AddD(string n, int num)
    {
        if (num <= 0) return;
        if (!m_oDic.TryGetValue(n, out var one)) m_oDic.Add(n, one = new PD_LingChiOneD());
        one.Add(num);
    }

    /// <summary>Draws energy from the pool of an element; answers how much of it was there.</summary>
    public int SubD(string n, int num)
    {
        if (num <= 0 || !m_oDic.TryGetValue(n, out var one)) return num;
        var available = Math.Min(one.sum, num);
        var before = one.volume;
        one.volume -= (float)num / one.avg;
        // A pool of quality 0 holds no energy whatever its volume, so nothing of it is worth keeping.
        if (!(one.volume >= 0)) m_oDic.Remove(n);
        else one.rest = (int)(one.rest * one.volume / before); // what is left would otherwise be far richer than it was
        return available;
    }

    public void RemoveD(string n) => m_oDic.Remove(n);
}

/// <summary>The pool of one element.</summary>
public sealed class PD_LingChiOneD
{
    /// <summary>Average quality of what went in.</summary>
    public int avg;
    /// <summary>How many units are left.</summary>
    public float volume;

    /// <summary>Energy that the rounded average leaves out. It isn't lost: it raises the average of what comes next.</summary>
    public int rest;

    /// <summary>Energy left.</summary>
    [JsonProperty] public int sum => Whole(volume * avg);

    /// <summary>The most that one brewing may use of this element.</summary>
    public int getEffectNum() => Math.Min(avg, sum);
    public int getAVG() => avg;

    /// <summary>39.99999 units are forty: what was drawn leaves fractions behind.</summary>
    static int Whole(float energy) => (int)MathF.Round(energy, 2);

    internal void Add(int quality)
    {
        var next = volume + 1;
        var total = sum + rest + quality;
        avg = Whole(total / next);
        volume = next;
        if (sum > total + 1) avg--; // a hundredth of a big pool is much, and nobody has put it in
        rest = Math.Max(0, total - sum);
    }
}

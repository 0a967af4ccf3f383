using Newtonsoft.Json;

namespace Varnok;

/// <summary>The pool of one element.</summary>
public sealed class PD_LingChiOneD
{
    /// <summary>Average quality of what went in.</summary>
    public int avg;
    /// <summary>How many units are left.</summary>
    public float volume;

    /// <summary>Energy left.</summary>
    [JsonProperty] public int sum => (int)(volume * avg);

    /// <summary>The most that one brewing may use of this element.</summary>
    public int getEffectNum() => Math.Min(avg, sum);
    public int getAVG() => avg;

    internal void Add(int quality)
    {
        var next = volume + 1;
        avg = (int)((sum + quality) / next);
        volume = next;
    }
}

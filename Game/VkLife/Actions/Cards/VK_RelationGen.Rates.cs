namespace Varnok;

// Modifiers: a measure of the persons that scales a condition or a result.
public sealed partial class VK_RelationGen
{
    /// <summary>Where a value lies between two ends, 0 to 1.</summary>
    public float getRangePreRate(float min, float max, float now) =>
        min >= max ? 1 : (Math.Clamp(now, min, max) - min) / (max - min);

    /// <summary>The value at that place between two ends.</summary>
    public float getRangeRate(float min, float max, float rate) =>
        rate is >= 0 and <= 1 ? min + (max - min) * rate : 1;

    /// <summary>The factor that a modifier gives in this run; 1 for a word that measures nothing.</summary>
    public float getRate(ActionRun run, string? k, MinMaxFloatD baseD, MinMaxFloatD rate, bool is_to) =>
        ActionKeywords.Modifiers.Find(k) is { } measure
            ? getRangeRate(rate.min, rate.max, getRangePreRate(baseD.min, baseD.max, measure(run, is_to)))
            : 1;
}

namespace Varnok;

/// <summary>What a story gives.</summary>
static class PlotRewards
{
    public static void Give(string name, int count) { }

    /// <summary>An answer may teach an art or a craft at once.</summary>
    public static void Learn(string name, int level) { }
}

namespace Varnok;

/// <summary>One thing that a workshop can make or work on. A tap chooses it.</summary>
/// <param name="key">Name of the recipe, or bag key of the player's own.</param>
/// <param name="item">What it is.</param>
/// <param name="rate">Chance of success in percent; -1 where nothing can fail.</param>
public sealed class CraftRow(string key, explainsData item, int rate = -1) : BtnC
{
    public string m_sName { get; } = key;
    public explainsData Item { get; } = item;
    public int Rate { get; } = Math.Min(rate, 100);

    /// <summary>
    /// A word in its corner: what kind of pill it is, how many blueprints lie in the bag, which set it belongs to.
    /// </summary>
    public string m_oTypeL { get; init; } = "";

    /// <summary>Its level, from 1.</summary>
    public int lv { get; init; } = 1;

    /// <summary>The player wears it.</summary>
    public bool IsWorn { get; init; }
}

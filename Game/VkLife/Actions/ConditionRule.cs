namespace Varnok;

/// <summary>A condition of a row as one run sees it.</summary>
public readonly record struct Condition(string Key, int Value);

/// <summary>
/// What a word of condiK stands for: either another condition, worked out first, or a test of its own.
/// </summary>
public sealed class ConditionRule
{
    /// <summary>The plain condition that takes this one's place before its value is scaled.</summary>
    public Func<ActionRun, Condition, Condition>? Becomes { get; init; }

    /// <summary>
    /// Does it hold? The number is the condition's value. One whose price depends on the persons also adds that to the costs of the run.
    /// </summary>
    public Func<ActionRun, int, bool>? Holds { get; init; }

    /// <summary>What the player is told to be short of; the word itself when not given.</summary>
    public Func<ActionRun, string>? Missing { get; init; }
}

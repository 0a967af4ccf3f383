namespace Varnok.Tools;

/// <summary>
/// Something wrong in a table: where it is, what is wrong and, where we can tell, what to write instead.
/// </summary>
public sealed record TableProblem(string File, string? Row, string? Field, string Text)
{
    /// <summary>The same in the game's own language, where somebody who draws a map in the game can cause it.</summary>
    public string? Told { get; init; }

    public override string ToString() =>
        File + (Row == null ? "" : $", row {Row}") + (Field == null ? "" : $", {Field}") + ": " + Text;
}

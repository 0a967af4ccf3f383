namespace Varnok.Tools;

/// <summary>Something wrong in a table: where it is, what is wrong and, where we can tell, what to write instead.</summary>
public sealed record TableProblem(string File, string? Row, string? Field, string Text)
{
    public override string ToString() =>
        File + (Row == null ? "" : $", row {Row}") + (Field == null ? "" : $", {Field}") + ": " + Text;
}

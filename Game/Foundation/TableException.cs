using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// A table that the game cannot use. Its message tells file, row and field to whoever writes the tables.
/// </summary>
public sealed class TableException(string file, string? row, string? @field, string problem, Exception? cause = null)
    : Exception(Tell(file, row, @field, problem), cause)
{
    public string File => file;
    public string? Row => row;
    public string? Field => @field;
    public string Problem => problem;

    /// <summary>Finds row and field in what the JSON reader complains about.</summary>
    public static TableException From(string file, JsonException cause)
    {
        string path = cause switch
        {
            JsonReaderException reading => reading.Path ?? "",
            JsonSerializationException filling => filling.Path ?? "",
            _ => "",
        };
        var steps = path.Split('.', 3);
        string problem = cause.Message.Split(" Path '")[0];
        return steps.Length > 1 && steps[0] == "data"
            ? new(file, steps[1], steps.ElementAtOrDefault(2), problem, cause)
            : new(file, null, path.Length == 0 ? null : path, problem, cause);
    }

    static string Tell(string file, string? row, string? field, string problem) =>
        file + (row == null ? "" : $", row {row}") + (field == null ? "" : $", {field}") + ": " + problem;
}

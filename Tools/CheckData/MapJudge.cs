namespace Varnok.Tools;

/// <summary>Judges the map that somebody draws in the game, by the same checks as every other table.</summary>
/// <param name="folder">The game's own tables.</param>
public sealed class MapJudge(string folder) : ITableJudge
{
    /// <summary>
    /// Reading everything takes a while: it begins when the editor opens, and is done before anybody has drawn much.
    /// </summary>
    readonly Lazy<Task<TableSet>> game = new(() => Task.Factory.StartNew(() =>
    {
        using var session = Session.Open(); // persons are counted in the game they belong to
        return TableSet.Read(folder);
    }, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default)); // a thread of its own: whoever waits for it must not lose his own game

    public void Prepare() => _ = game.Value;

    public string? FaultOf(IReadOnlyDictionary<string, string> texts)
    {
        if (CheckData.ProblemsOfMap(game.Value.Result.With(texts)) is not [var first, ..]) return null;
        if (first.Told is { } told) return told; // the player wrote it, and can write it otherwise
        GameLog.Current.Error($"{first}");
        return $"“{first.Row}”填写有误，没有保存。";
    }
}

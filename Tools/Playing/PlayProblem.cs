namespace Varnok.Tools;

/// <summary>Something in a played life or story that must not be. The message names who or what it is about.</summary>
public sealed class PlayProblem(string what, Exception? cause = null) : Exception(what, cause)
{
    /// <summary>The problem with where it came from, when the game itself failed.</summary>
    public static PlayProblem At(string where, Exception problem) =>
        new($"{where}: {problem.Message}{Place(problem)}", problem);

    static string Place(Exception problem) =>
        problem is PlayProblem ? "" : "\n" + string.Join('\n', (problem.StackTrace ?? "").Split('\n').Take(4));
}

using System.Reflection;

namespace Varnok.Tools;

/// <summary>
/// Starts the game as a new player does and follows whatever he can tap, through every window and every card. What was built
/// and can't be reached so is named.
/// </summary>
public static class Doors
{
    public const string Help =
        "names what is built and can't be reached by taps: windows, questions to a server, words of tables, cards";

    const string All = "--all";

    public static int Run(string[] args)
    {
        using var session = Session.Open(world: World.Above);
        var walk = new Walk(session, Desktop());
        walk.Go();
        if (args is [var method] && method != All)
        {
            Console.WriteLine(string.Join("\n  from ", walk.WayTo(method).DefaultIfEmpty($"Nobody gets to {method}, or nothing is called so.")));
            return 0;
        }
        var lost = walk.Lost().Concat(ListMessages.Unexplained()).ToList();
        var faults = KnownGaps.Judge(lost).ToList();
        foreach (string what in args is [All] ? lost.Select(KnownGaps.Describe) : faults) Console.WriteLine(what);
        Console.WriteLine(faults.Count == 0 ? $"Everything can be reached but {lost.Count} things, whose reasons are known." : $"{faults.Count} findings.");
        return faults.Count == 0 ? 0 : 1;
    }

    /// <summary>The program that players start, built beside this one.</summary>
    static Assembly Desktop()
    {
        string here = AppContext.BaseDirectory;
        return Assembly.LoadFrom(Path.GetFullPath(Path.Combine(here, "../../../../Desktop/bin", new DirectoryInfo(here).Parent!.Name, "net10.0", "Varnok.dll")));
    }
}

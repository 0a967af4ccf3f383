using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>Plays many lives at once and reports to whoever balances the game.</summary>
static class PlayLives
{
    public static string Help => $"N [--seed S] [--way {string.Join('|', WayToPlay.All.Keys)}]   plays N whole lives and reports how they went";

    public static int Run(string[] args)
    {
        if (args.Length == 0 || !int.TryParse(args[0], out var count) || count < 1) return Fail("How many lives? For instance: play-lives 100");
        var seed = 1;
        List<string> ways = [.. WayToPlay.All.Keys];
        for (var i = 1; i < args.Length; i += 2)
        {
            var value = args.ElementAtOrDefault(i + 1);
            if (args[i] == "--seed" && int.TryParse(value, out seed)) continue;
            if (args[i] == "--way" && value != null && WayToPlay.All.ContainsKey(value)) { ways = [value]; continue; }
            return Fail($"\"{args[i]} {value}\" is not understood. There are --seed with a number, and --way with one of {string.Join(", ", WayToPlay.All.Keys)}.");
        }

        var clock = Stopwatch.StartNew();
        var lives = new LifeSummary[count];
        Parallel.For(0, count, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, i => lives[i] = Life.Play(seed + i, ways[i % ways.Count]));
        LifeReport.Write(lives, clock.Elapsed, Console.Out);
        return lives.Any(life => life.Problem != null) ? 1 : 0;
    }

    static int Fail(string what)
    {
        Console.Error.WriteLine(what);
        return 2;
    }
}

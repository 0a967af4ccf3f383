using System.Diagnostics;
using System.Net;
using Varnok.Server;

namespace Varnok.Tools;

/// <summary>Taps every answer that looks ready. None of them may be refused, and nobody may be asked a question and refused after his yes.</summary>
static class Refusals
{
    public const string Help = "[life|story|above]   taps every answer that looks ready, as somebody poor, rich, tired, beaten or strong, and lists those that are refused";

    const int Threads = 100;

    public static int Run(string[] args)
    {
        if (args is [] or ["life" or "story" or "above"]) return Run(args.FirstOrDefault()).GetAwaiter().GetResult();
        Console.Error.WriteLine("Which world? life, story or above; without one all of them.");
        return 2;
    }

    static async Task<int> Run(string? only)
    {
        var clock = Stopwatch.StartNew();
        ThreadPool.SetMinThreads(Threads, Threads); // explorers wait for a server that needs some as well
        string folder = Directory.CreateTempSubdirectory("varnok").FullName;
        try
        {
            await using var server = await GameServer.Start(Path.Combine(folder, "world"), 0, IPAddress.Loopback, new HandClock()).ConfigureAwait(false);
            await server.Ready.ConfigureAwait(false);
            Dictionary<string, Func<IEnumerable<Standpoint>>> worlds = new()
            {
                ["life"] = () => SavedStandpoint.OfLife(folder),
                ["story"] = () => SavedStandpoint.OfStory(folder),
                ["above"] = () => SharedStandpoint.Of(server),
            };
            var chosen = worlds.Where(world => only == null || world.Key == only);
            var explorers = await Task.WhenAll(chosen.Select(world => Task.Run(() => Explore(world.Value())))).ConfigureAwait(false);
            return Report([.. explorers.SelectMany(some => some)], clock.Elapsed);
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>Everybody explores a map of his own, or the same one in another state.</summary>
    static List<Explorer> Explore(IEnumerable<Standpoint> standpoints)
    {
        var explorers = standpoints.GroupBy(from => from.Map).SelectMany(_ => State.All, (map, state) => new Explorer(state, map)).ToList();
        Parallel.ForEach(explorers, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, explorer => explorer.GoEverywhere());
        return explorers;
    }

    static int Report(List<Explorer> explorers, TimeSpan took)
    {
        var refused = explorers.SelectMany(explorer => explorer.Refused).GroupBy(one => (one.Way, one.Why), one => one.State).ToList();
        Console.WriteLine($"{refused.Count} answers look ready and are refused. {explorers.Sum(explorer => explorer.Taps)} were tapped, {took.TotalSeconds:0} s.");
        foreach (var ((way, why), states) in refused.Select(one => (one.Key, string.Join("; ", one)))) Console.WriteLine($"\n{way} ({states})\n    {why}");
        return refused.Count == 0 ? 0 : 1;
    }
}

/*
 * Checks the arguments, starts a server in a temporary folder, lets CheatedWorld ask its questions
 * there and prints the faults. The result serves as exit code: 0 without faults, 1 with some, 2
 * for arguments that make no sense. Faults is filled both by the server's callback and by the
 * questioner, hence its lock.
 */
using System.Diagnostics;
using System.Globalization;
using System.Net;
using Varnok.Server;

namespace Varnok.Tools;

/// <summary>
/// Altered games in a world with honest players: whatever they ask, nobody may own more for it than the rules give.
/// </summary>
static class Cheat
{
    public const string Help = "N [--seed S]   lets altered games ask a server N things that make no sense, among honest players, and does the sums after each";

    const int Shown = 60;

    public static int Run(string[] args)
    {
        int seed = 1;
        // NumberStyles.None takes digits alone, so -5 is refused. Without --seed the seed stays 1.
        if (args.Length is not (1 or 3) || !int.TryParse(args[0], NumberStyles.None, CultureInfo.InvariantCulture, out int number) || number < 1
            || (args.Length == 3 && (args[1] != "--seed" || !int.TryParse(args[2], NumberStyles.None, CultureInfo.InvariantCulture, out seed))))
        {
            Console.Error.WriteLine("How many requests? For instance: cheat 100000 --seed 7");
            return 2;
        }
        return Play(number, seed).GetAwaiter().GetResult();
    }

    static async Task<int> Play(int number, int seed)
    {
        string folder = Directory.CreateTempSubdirectory("varnok-world").FullName;
        try
        {
            var (start, clock, faults) = (Stopwatch.StartNew(), new HandClock(), new Faults());
            using var tables = Session.Open(world: World.Above);
            tables.KV.bIsLoadData = tables.KV.bIsSaveData = false;
            tables.StartGame();
            await using var server = await GameServer.Start(folder, 0, IPAddress.Loopback, clock, thrown => faults.Add("It threw.", thrown)).ConfigureAwait(false);
            await server.Ready.ConfigureAwait(false);
            // Disposal runs in reverse order, this world first, then server and tables, and all of
            // it before finally deletes the folder with the world's file.
            using var evening = new CheatedWorld(server, folder, clock, tables, faults, seed);
            await evening.Play(number).ConfigureAwait(false);
            Console.WriteLine($"{evening.Asked} requests of {evening.Codes} kinds, {evening.Granted} of them granted, {start.Elapsed.TotalSeconds:F0} s. "
                + $"{faults.Kinds.Count} kinds of faults.");
            // The list stops after 60 kinds, but the count above and the exit code take in all of
            // them.
            foreach (var (kind, times, example) in faults.Kinds.Take(Shown))
                Console.WriteLine($"{times,6} × {kind}\n         {example}");
            return faults.Kinds.Count == 0 ? 0 : 1;
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}

/// <summary>What went wrong: each kind once, with its first example.</summary>
public sealed class Faults
{
    /// <summary>
    /// Keeps the order in which the kinds first came up, which is also the order of the printed
    /// list.
    /// </summary>
    readonly OrderedDictionary<string, (int Times, string Example)> all = [];

    public IReadOnlyList<(string Kind, int Times, string Example)> Kinds { get { lock (all) return [.. all.Select(one => (one.Key, one.Value.Times, one.Value.Example))]; } }

    public void Add(string kind, string example)
    {
        const int longest = 700;
        // Later examples are only counted. The first is cut to 700 characters, since one bent text
        // alone can have 3000.
        lock (all)
            all[kind] = all.TryGetValue(kind, out var known)
                ? (known.Times + 1, known.Example)
                : (1, example[..Math.Min(longest, example.Length)]);
    }
}

using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace Varnok.Tools;

/// <summary>
/// Fills a world with people who live there, each with two requests a second. Tells how long they wait for answers, and how much
/// memory and computing the server takes for them.
/// </summary>
static class VisitorCrowd
{
    public const string Help =
        "N [SECONDS]   lets N players into a server of their own and measures how long they wait";

    /// <summary>Milliseconds that nobody notices.</summary>
    const int Bar = 50;

    const int Purse = 1000, Shelf = 10, Strangers = 400;

    const string Rush = "--rush";

    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(500);

    /// <summary>So long a new server still translates what it is asked for the first time. It happens once in its life, and isn't part of an answer.</summary>
    static readonly TimeSpan settling = TimeSpan.FromSeconds(30);

    public static int Run(string[] args)
    {
        if (args is [Rush, var world]) return ComeAtOnce(G_Fun.getObFromJosn<ServerSettings>(world)!).GetAwaiter().GetResult();
        int seconds = 60;
        if (args.Length is 0 or > 2 || !int.TryParse(args[0], CultureInfo.InvariantCulture, out int number)
            || (args.Length == 2 && !int.TryParse(args[1], CultureInfo.InvariantCulture, out seconds)))
        {
            Console.Error.WriteLine("How many players, and for how long? For instance: crowd 1000 60");
            return 2;
        }
        using var server = new ServerProcess();
        return Play(server, number, TimeSpan.FromSeconds(seconds)).GetAwaiter().GetResult();
    }

    static async Task<int> Play(ServerProcess server, int number, TimeSpan time)
    {
        var people = new ConcurrentBag<Townsman>();
        var start = Stopwatch.StartNew();
        await Parallel.ForAsync(0, number, async (i, _) =>
        {
            string name = "客" + i.ToString(CultureInfo.InvariantCulture);
            people.Add(new(await Visitor.Arrive(server.Settings, name).ConfigureAwait(false), name));
            server.Give(name, Townsman.Stones, Purse);
            server.Give(name, Townsman.Wares, Shelf);
        }).ConfigureAwait(false);
        Console.WriteLine($"{number} players came in {start.Elapsed.TotalSeconds:F0} s. The server takes {server.Memory} MB.");

        var waits = new ConcurrentBag<double>();
        async Task LiveFor(TimeSpan time)
        {
            using var end = new CancellationTokenSource(time);
            await Task.WhenAll(people.Select((one, i) => Live(one, i, waits, end.Token))).ConfigureAwait(false);
        }
        await LiveFor(settling).ConfigureAwait(false);
        waits.Clear();
        double busy = server.Cpu;
        int before = people.Sum(one => one.Answers);
        await LiveFor(time).ConfigureAwait(false);
        double[] sorted = [.. waits.Order()];
        int answers = people.Sum(one => one.Answers) - before;
        busy = server.Cpu - busy;
        double calm = At(0.99);
        Console.WriteLine($"{answers / time.TotalSeconds:F0} answers a second: half within {At(0.5):F1} ms, 99 of 100 within {At(0.99):F1} ms, "
            + $"the slowest after {sorted[^1]:F0} ms.");
        Console.WriteLine($"The server takes {server.Memory} MB and has used {busy / time.TotalSeconds:P0} of a core, {busy / answers * 1000:F2} ms for an answer.");

        waits.Clear();
        using var rush = new CancellationTokenSource();
        var others = Task.WhenAll(people.Select((one, i) => Live(one, i, waits, rush.Token)));
        // Their side of it is work for a processor, too: it must not hold up those who measure.
        using var strangers = Process.Start(Environment.ProcessPath!, ["crowd", Rush, G_Fun.getObToJosn(server.Settings)]);
        await strangers.WaitForExitAsync().ConfigureAwait(false);
        await rush.CancelAsync().ConfigureAwait(false);
        await others.ConfigureAwait(false);
        sorted = [.. waits.Order()];
        Console.WriteLine($"Meanwhile 99 of 100 answers come within {At(0.99):F1} ms.");
        foreach (var one in people) one.Dispose();
        return calm <= Bar && At(0.99) <= Bar && strangers.ExitCode == 0 ? 0 : 1;

        double At(double part) => sorted[(int)(part * (sorted.Length - 1))];
    }

    /// <summary>Many new people type a name and a password at the same moment. Answers whether each of them was told something.</summary>
    static async Task<int> ComeAtOnce(ServerSettings world)
    {
        var replies = await Task.WhenAll(Enumerable.Range(0, Strangers).Select(async i =>
        {
            using var stranger = new Visitor(world);
            return await stranger.Login("stranger" + i.ToString(CultureInfo.InvariantCulture), "secret").ConfigureAwait(false);
        })).ConfigureAwait(false);
        int isIn = replies.Count(reply => reply.isSuc), isInQueue = replies.Count(reply => reply.tips == Server.Accounts.Queue);
        Console.WriteLine($"{Strangers} come at once: {isIn} are let in, {isInQueue} read that there is a queue.");
        return isIn + isInQueue == Strangers ? 0 : 1;
    }

    static async Task Live(Townsman who, int i, ConcurrentBag<double> waits, CancellationToken end)
    {
        try
        {
            await Task.Delay(pause * (i % 100) / 100, end).ConfigureAwait(false);
            while (true)
            {
                var start = Stopwatch.StartNew();
                await who.Act().ConfigureAwait(false);
                var took = start.Elapsed;
                waits.Add(took.TotalMilliseconds);
                if (took < pause) await Task.Delay(pause - took, end).ConfigureAwait(false);
            }
        }
        catch (OperationCanceledException) { }
    }
}

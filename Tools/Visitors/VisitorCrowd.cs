using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace Varnok.Tools;

/// <summary>
/// Fills a world with people who do what players do: they look at the clock, read what is said, and say something once a
/// minute. Tells how long they wait for answers, and how much memory the server takes for them.
/// </summary>
static class VisitorCrowd
{
    public const string Help = "N [SECONDS]   lets N players into a server of their own and measures how long they wait";

    static readonly TimeSpan pause = TimeSpan.FromMilliseconds(500);

    public static int Run(string[] args)
    {
        int seconds = 60;
        if (args.Length is 0 or > 2 || !int.TryParse(args[0], CultureInfo.InvariantCulture, out int number) || (args.Length == 2 && !int.TryParse(args[1], CultureInfo.InvariantCulture, out seconds)))
        {
            Console.Error.WriteLine("How many players, and for how long? For instance: crowd 1000 60");
            return 2;
        }
        using var server = new ServerProcess();
        return Play(server, number, TimeSpan.FromSeconds(seconds)).GetAwaiter().GetResult();
    }

    static async Task<int> Play(ServerProcess server, int number, TimeSpan time)
    {
        var visitors = new ConcurrentBag<Visitor>();
        var start = Stopwatch.StartNew();
        await Parallel.ForAsync(0, number, async (i, _) => visitors.Add(await Visitor.Arrive(server.Settings, "客" + i.ToString(CultureInfo.InvariantCulture)).ConfigureAwait(false))).ConfigureAwait(false);
        Console.WriteLine($"{number} players came in {start.Elapsed.TotalSeconds:F0} s. The server takes {server.Memory} MB.");

        double busy = server.Cpu;
        var waits = new ConcurrentBag<double>();
        using var end = new CancellationTokenSource(time);
        await Task.WhenAll(visitors.Select((visitor, i) => Live(visitor, i, waits, end.Token))).ConfigureAwait(false);
        double[] sorted = [.. waits.Order()];
        Console.WriteLine($"{sorted.Length / time.TotalSeconds:F0} answers a second: half within {At(0.5):F1} ms, 99 of 100 within {At(0.99):F1} ms, the slowest after {sorted[^1]:F0} ms.");
        Console.WriteLine($"The server takes {server.Memory} MB and has used {(server.Cpu - busy) / time.TotalSeconds:P0} of a core.");
        foreach (var visitor in visitors) visitor.Dispose();
        return At(0.99) <= 50 ? 0 : 1;

        double At(double part) => sorted[(int)(part * (sorted.Length - 1))];
    }

    static async Task Live(Visitor visitor, int i, ConcurrentBag<double> waits, CancellationToken end)
    {
        int last = 0;
        try
        {
            await Task.Delay(pause * (i % 100) / 100, end).ConfigureAwait(false);
            for (int turn = i; ; turn++)
            {
                var start = Stopwatch.StartNew();
                if (turn % 120 == 0) await visitor.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "今天没事，就是来坐坐。" }).ConfigureAwait(false);
                else if (visitor.Heard.TryDequeue(out _))
                {
                    var lines = (await visitor.Ask(ChatMessages.Lines, new() { m_oE = ChatMode.World, startNum = last }).ConfigureAwait(false)).list_h;
                    if (lines.Count > 0) last = lines[^1].c_id;
                }
                else if (turn % 4 == 0) await visitor.Ask(ChatMessages.Unread, new() { w = last }).ConfigureAwait(false);
                else await visitor.Ask(WorldMessages.Base, new()).ConfigureAwait(false);
                waits.Add(start.Elapsed.TotalMilliseconds);
                if (start.Elapsed < pause) await Task.Delay(pause - start.Elapsed, end).ConfigureAwait(false);
            }
        }
        catch (OperationCanceledException) { }
    }
}

/*
 * Runs random players against the game in parallel and sums up what broke. Run reads the arguments
 * and chooses RunMonkeys, for touches anywhere and then in the map editor, or RunTrade, for
 * traders whose books are checked. Both start one server for all players, split the work into
 * shares of TouchesOfOne and end in Report, whose result is the exit code.
 */
using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>Lets playful monkeys loose on the game: whatever they touch, it must go on.</summary>
static class Chaos
{
    public const string Help = "N [--seed S] [--trade]   taps, drags and writes N times without any sense, and reports what broke; "
        + "with --trade only where goods and money change hands, and does the sums after every tap";

    /// <summary>So many touches each monkey makes; the same seed gives the same monkeys.</summary>
    const int TouchesOfOne = 2000;

    const string Trade = "--trade";

    static readonly World[] homes = [World.Life, World.Story, World.Above];

    public static int Run(string[] args)
    {
        // The word is recognised only as the last argument, and is cut off so that the check below
        // sees the same one or three arguments either way.
        bool isTrade = args is [.., Trade];
        if (isTrade) args = args[..^1];
        var seed = 1;
        if (args.Length is not (1 or 3) || !int.TryParse(args[0], out var touches) || touches < 1
            || args.Length == 3 && (args[1] != "--seed" || !int.TryParse(args[2], out seed)))
        {
            Console.Error.WriteLine("How many touches? For instance: chaos 100000 --seed 7");
            return 2;
        }
        return isTrade ? RunTrade(touches, seed) : RunMonkeys(touches, seed);
    }

    static int RunMonkeys(int touches, int seed)
    {
        using var server = new ServerProcess();
        var clock = Stopwatch.StartNew();
        // Rounds up, so that the rest gets a monkey too: 4500 touches make three, with 2000, 2000
        // and 500. At least one touch is required above, so there is always a last monkey.
        var monkeys = new Monkey[(touches + TouchesOfOne - 1) / TouchesOfOne];
        Parallel.For(0, monkeys.Length, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            // Each monkey is closed when its thread is done, but stays in the array, because its
            // counts and problems are read below. The worlds take turns by i, and the name from i
            // keeps the guests on the server apart.
            using var monkey = monkeys[i] = new Monkey(seed + i, homes[i % homes.Length], new HostDoor(server.Settings, $"猴{i}"));
            monkey.Play(Math.Min(TouchesOfOne, touches - i * TouchesOfOne));
        });

        using var maker = new MapMonkey(seed);
        // The editor gets as many touches as the last monkey made, 500 in the example of 4500, on
        // top of the number asked for.
        maker.Play(monkeys[^1].Touches);

        Console.WriteLine($"{monkeys.Sum(monkey => monkey.Touches)} touches in {monkeys.Sum(monkey => monkey.Games)} lives, stories and visits above, and "
            + $"{monkeys.Sum(monkey => monkey.Turns)} turns; {maker.Touches} in the editor, {clock.Elapsed.TotalSeconds:0} s");
        Console.WriteLine("In front was: " + Seen(monkeys.SelectMany(monkey => monkey.Windows).Concat(maker.Windows)));
        return Report(monkeys.SelectMany(monkey => monkey.Problems).Concat(maker.Problems));
    }

    /// <summary>Half of the taps are made alone in the story, the other half in a shared world.</summary>
    static int RunTrade(int taps, int seed)
    {
        using var server = new ServerProcess();
        var clock = Stopwatch.StartNew();
        var traders = new TradeMonkey[(taps + TouchesOfOne - 1) / TouchesOfOne];
        Parallel.For(0, traders.Length, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            int share = Math.Min(TouchesOfOne, taps - i * TouchesOfOne);
            // Even shares go to the story and odd ones to the server, so a run of up to 2000 taps
            // trades only in the story.
            traders[i] = i % 2 == 0 ? StoryTrader.Play(seed + i, share) : AboveTrader.Play(server, seed + i, share);
        });
        Console.WriteLine($"{traders.Sum(trader => trader.Taps)} taps, {traders.Sum(trader => trader.Deals)} of which changed purse or bag, {clock.Elapsed.TotalSeconds:0} s");
        Console.WriteLine("In front was: " + Seen(traders.SelectMany(trader => trader.Windows)));
        return Report(traders.SelectMany(trader => trader.Problems));
    }

    /// <summary>
    /// Adds up the counts of the same window over all players, then sorts by name so that runs are
    /// easy to compare.
    /// </summary>
    static string Seen(IEnumerable<KeyValuePair<string, int>> windows) =>
        string.Join(", ", windows.GroupBy(window => window.Key).Select(window => $"{window.Key} {window.Sum(one => one.Value)}").Order(StringComparer.Ordinal));

    static int Report(IEnumerable<(string What, string Trail)> found)
    {
        // Problems with the same text count as one kind, the most frequent first, and only the
        // first trail of each is printed.
        var problems = found.GroupBy(problem => problem.What).OrderByDescending(problem => problem.Count()).ToList();
        foreach (var problem in problems)
            Console.WriteLine($"\n{problem.Count()} times: {problem.Key}\n{problem.First().Trail}");
        Console.WriteLine($"\n{problems.Sum(problem => problem.Count())} problems, {problems.Count} different");
        return problems.Count == 0 ? 0 : 1;
    }
}

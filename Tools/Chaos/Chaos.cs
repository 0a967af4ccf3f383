using System.Diagnostics;

namespace Varnok.Tools;

/// <summary>Lets playful monkeys loose on the game: whatever they touch, it must go on.</summary>
static class Chaos
{
    public const string Help = "N [--seed S]   taps, drags and writes N times without any sense, and reports what broke";

    /// <summary>So many touches each monkey makes; the same seed gives the same monkeys.</summary>
    const int TouchesOfOne = 2000;

    public static int Run(string[] args)
    {
        var seed = 1;
        if (args.Length is not (1 or 3) || !int.TryParse(args[0], out var touches) || touches < 1
            || args.Length == 3 && (args[1] != "--seed" || !int.TryParse(args[2], out seed)))
        {
            Console.Error.WriteLine("How many touches? For instance: chaos 100000 --seed 7");
            return 2;
        }

        var clock = Stopwatch.StartNew();
        var monkeys = new Monkey[(touches + TouchesOfOne - 1) / TouchesOfOne];
        Parallel.For(0, monkeys.Length, new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, i =>
        {
            using var monkey = monkeys[i] = new Monkey(seed + i, i % 2 == 0 ? World.Life : World.Story);
            monkey.Play(Math.Min(TouchesOfOne, touches - i * TouchesOfOne));
        });

        var windows = monkeys.SelectMany(monkey => monkey.Windows).GroupBy(window => window.Key).Select(window => $"{window.Key} {window.Sum(one => one.Value)}");
        Console.WriteLine($"{monkeys.Sum(monkey => monkey.Touches)} touches in {monkeys.Sum(monkey => monkey.Games)} lives and stories and {monkeys.Sum(monkey => monkey.Turns)} turns, {clock.Elapsed.TotalSeconds:0} s");
        Console.WriteLine("In front was: " + string.Join(", ", windows.Order(StringComparer.Ordinal)));
        var problems = monkeys.SelectMany(monkey => monkey.Problems).GroupBy(problem => problem.What).OrderByDescending(problem => problem.Count()).ToList();
        foreach (var problem in problems) Console.WriteLine($"\n{problem.Count()} times: {problem.Key}\n{problem.First().Trail}");
        Console.WriteLine($"\n{problems.Sum(problem => problem.Count())} problems, {problems.Count} different");
        return problems.Count == 0 ? 0 : 1;
    }
}

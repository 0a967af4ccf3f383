namespace Varnok.Tools;

/// <summary>How many to play, from which seed on, and in which ways.</summary>
sealed record PlayOptions(int Count, IReadOnlyDictionary<string, int> Numbers, IReadOnlyList<string> Ways)
{
    const string Seed = "--seed", Way = "--way";

    public static string Help(IEnumerable<string> ways) => $"N [{Seed} S] [{Way} {string.Join('|', ways)}]";

    /// <summary>Null, and a word to the player, when the arguments are not understood.</summary>
    /// <param name="args">A count, and pairs of an option and its value.</param>
    /// <param name="ways">The ways that there are; without a choice all are played by turns.</param>
    /// <param name="more">Options with numbers that only this command has, and what they are when not given.</param>
    public static PlayOptions? Read(string[] args, IReadOnlyCollection<string> ways, params ReadOnlySpan<(string Name, int Usual)> more)
    {
        if (args.Length == 0 || !int.TryParse(args[0], out var count) || count < 1)
            return Fail("How many? For instance: 100");
        Dictionary<string, int> numbers = new() { [Seed] = 1 };
        foreach (var (name, usual) in more) numbers[name] = usual;
        var options = new PlayOptions(count, numbers, [.. ways]);
        for (var i = 1; i < args.Length; i += 2)
        {
            var value = args.ElementAtOrDefault(i + 1);
            if (numbers.ContainsKey(args[i]) && int.TryParse(value, out var number)) numbers[args[i]] = number;
            else if (args[i] == Way && value != null && ways.Contains(value)) options = options with { Ways = [value] };
            else return Fail($"\"{args[i]} {value}\" is not understood. "
                + $"There are {string.Join(", ", numbers.Keys)} with a number, and {Way} with one of {string.Join(", ", ways)}.");
        }
        return options;
    }

    /// <summary>Plays them side by side, the ways by turns.</summary>
    public T[] Play<T>(Func<int, string, T> play)
    {
        var played = new T[Count];
        Parallel.For(0, Count, new() { MaxDegreeOfParallelism = Environment.ProcessorCount },
            i => played[i] = play(Numbers[Seed] + i, Ways[i % Ways.Count]));
        return played;
    }

    static PlayOptions? Fail(string what)
    {
        Console.Error.WriteLine(what);
        return null;
    }
}

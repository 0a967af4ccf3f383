namespace Varnok;

/// <summary>
/// One random generator for each thread. The game's own thread draws from the seed, so a life can be repeated.
/// </summary>
public sealed class ThreadRandoms
{
    readonly int mainThread = Environment.CurrentManagedThreadId;
    readonly Dictionary<int, Random> others = [];
    [ThreadStatic] static Random? lent;

    public ThreadRandoms() => Seed = Guid.NewGuid().GetHashCode();

    /// <summary>Where the game's draws begin. Set it before a life begins and the same life comes again.</summary>
    public int Seed
    {
        get;
        set
        {
            field = value;
            Main = New(value);
        }
    }

    Random Main { get; set; } = null!;

    public bool IsMainThread => Environment.CurrentManagedThreadId == mainThread;

    /// <summary>
    /// Does something with draws of its own: it comes out the same on whatever thread, and whoever else draws
    /// meanwhile.
    /// </summary>
    public static T With<T>(int seed, Func<T> deed)
    {
        var before = lent;
        lent = New(seed);
        try { return deed(); }
        finally { lent = before; }
    }

    /// <inheritdoc cref="With{T}"/>
    public static void With(int seed, Action deed) => With(seed, () =>
    {
        deed();
        return true;
    });

    /// <summary>The calling thread's generator.</summary>
    public Random Of()
    {
        if (lent != null) return lent;
        int thread = Environment.CurrentManagedThreadId;
        if (thread == mainThread) return Main;
        lock (others)
        {
            if (!others.TryGetValue(thread, out var random))
                others[thread] = random = New(Guid.NewGuid().GetHashCode());
            return random;
        }
    }

    public void dayEnd() { lock (others) others.Clear(); }

    /// <summary>
    /// One seed for what several numbers name together, such as an hour of a day. Seeds that follow each other draw nearly alike, so
    /// the numbers are stirred well.
    /// </summary>
    public static int SeedOf(params ReadOnlySpan<int> numbers)
    {
        uint seed = 0;
        foreach (int number in numbers)
        {
            seed = unchecked((seed + 0x9E3779B9) ^ (uint)number);
            seed = unchecked((seed ^ (seed >> 16)) * 0x85EBCA6B);
            seed = unchecked((seed ^ (seed >> 13)) * 0xC2B2AE35);
            seed ^= seed >> 16;
        }
        return unchecked((int)seed);
    }

#pragma warning disable RS0030 // Here the generators are made; everybody else draws through Manage.
    /// <summary>A generator apart, for what must come out the same whoever else draws meanwhile.</summary>
    public static Random New(int seed) => new(seed);
#pragma warning restore RS0030
}

/// <summary>
/// One entry of a draw by weight: it wins when the draw falls between <see cref="min"/> and <see cref="max"/>.
/// </summary>
public sealed class RandNumO
{
    public int min;
    /// <summary>First number after the slot.</summary>
    public int max;
    /// <summary>What the draw answers for this entry.</summary>
    public int idx;
    public int weight;
    public string? tag;
    public object? go;
}

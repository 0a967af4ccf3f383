namespace Varnok.Server;

/// <summary>How often something has happened lately. It counts for a while after the first time, and isn't worth being written down.</summary>
sealed class Recent(Clock clock, int seconds)
{
    readonly Dictionary<string, (int Times, int Until)> counted = [];

    public int Times(string what)
    {
        int now = clock.Now;
        foreach (var (forgotten, _) in counted.Where(one => one.Value.Until <= now).ToList()) counted.Remove(forgotten);
        return counted.GetValueOrDefault(what).Times;
    }

    public void Add(string what)
    {
        int times = Times(what);
        counted[what] = (times + 1, times > 0 ? counted[what].Until : clock.Now + seconds);
    }
}

namespace Varnok.Server;

/// <summary>Lists that take a while to read, and that thousands may look at: each is read once a minute.</summary>
sealed class LongLists<TKey, TRow>(Clock clock) where TKey : notnull
{
    const int ReadEvery = 60;

    readonly Dictionary<TKey, (int Until, List<TRow> All)> known = [];

    public List<TRow> Of(Call call, TKey key, Func<List<TRow>> read)
    {
        if (known.TryGetValue(key, out var one) && clock.Now < one.Until) return one.All;
        foreach (var (old, list) in known)
            if (clock.Now >= list.Until) known.Remove(old); // last week's boards, for instance
        var all = read();
        if (all.Count > 0) call.After(() => known[key] = (clock.Now + ReadEvery, all)); // one may ask for lists that never were
        return all;
    }

    /// <summary>Something has happened that everybody wants to see at once.</summary>
    public void Forget() => known.Clear();
}

namespace Varnok;

// A plant grows in three parts. In each it needs one thing, once; what it doesn't get, it lacks at the harvest.
public sealed partial class ZZ_C
{
    const int Parts = 3, Withering = 1, Thriving = 3;

    /// <summary>How long it grows in the story.</summary>
    internal const int DaysToRipen = Parts * TimeManage.DaysOfAMonth;
    static readonly ZZ_E[] needs = [ZZ_E.施肥, ZZ_E.浇水, ZZ_E.除虫];

    /// <summary>A seed is put into the soil of this game, where time counts in days.</summary>
    public static ZZ_C Planted(string seed, int x, int y, int today)
    {
        var plot = new ZZ_C { n = seed, x = x, y = y, startT = today, part_t = TimeManage.DaysOfAMonth, isJQ = true };
        plot.NewState();
        return plot;
    }

    /// <summary>The same above, where time counts in seconds.</summary>
    public static ZZ_C PlantedAbove(string seed, int x, int y, int now)
    {
        var plot = new ZZ_C { n = seed, x = x, y = y, startT = now };
        plot.NewState();
        return plot;
    }

    /// <summary>What is harvested.</summary>
    public string Herb => HerbOf(n ?? "");

    /// <summary>What a seed grows into; an herb is one already.</summary>
    public static string HerbOf(string seed) => seed.Replace("种子", "", StringComparison.Ordinal);

    /// <summary>How long it grows above.</summary>
    public int Hours => Parts * part_t / 3600;

    public bool IsMature(int t) => t - startT >= Parts * part_t;

    /// <summary>How long until it can be cared for again; 0 for now.</summary>
    public int WaitsFor(int t) => IsMature(t) || (t - startT) / part_t >= idx ? 0 : startT + idx * part_t - t;

    /// <summary>Parts that went by without care cost their share. Tells whether there were any. Once it is ripe, it lacks nothing.</summary>
    public bool FlushT(int t)
    {
        var part = Math.Min(Parts, (t - startT) / part_t);
        var missed = part - idx;
        for (; idx < part; idx++) now = Math.Max(Withering, now - 1);
        if (missed > 0) NewState();
        return missed > 0;
    }

    /// <summary>Cares for the plant, once in each part of its growth.</summary>
    /// <param name="e">What is done.</param>
    /// <param name="t">When.</param>
    /// <param name="isDo">Was it done?</param>
    /// <returns>How the plant takes it, or why it wasn't done.</returns>
    public string CheckDo(ZZ_E e, int t, out bool isDo)
    {
        FlushT(t);
        isDo = !IsMature(t) && (t - startT) / part_t >= idx;
        if (isDo) return Do(e);
        if (IsMature(t)) return isJQ ? "已成熟，植物的周期为三个月" : "已成熟，植物的周期为一年";
        return isJQ ? "一个回合只能操作一次" : "四小时内只能操作一次";
    }

    string Do(ZZ_E care)
    {
        var isRight = care == e;
        now = isRight ? Math.Min(Thriving, now + 1) : Math.Max(Withering, now - 1);
        idx++;
        NewState();
        return isRight ? "它看起来变得欣欣向荣了。" : "它变得看起来不太好的样子。";
    }

    void NewState() => e = needs[Manage.Next(0, needs.Length)];
}

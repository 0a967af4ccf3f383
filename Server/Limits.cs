namespace Varnok.Server;

/// <summary>How often somebody has done what has a limit.</summary>
sealed class Limits(Rules rules)
{
    public int Today(Character who, string what) => Count(who, what, rules.Clock.Today);

    public int Ever(Character who, string what) => Count(who, what, 0);

    /// <summary>Counts once more, for today.</summary>
    public void Use(Character who, string what, int times = 1)
    {
        if (Today(who, what) == 0)
            rules.Data.Change($"DELETE FROM daily WHERE c = {who.Id} AND key = {what} AND day > 0");
        Add(who, what, rules.Clock.Today, times);
    }

    /// <summary>Counts once more, for life.</summary>
    public void UseUp(Character who, string what, int times = 1) => Add(who, what, 0, times);

    int Count(Character who, string what, int day) =>
        rules.Data.Number($"SELECT n FROM daily WHERE c = {who.Id} AND day = {day} AND key = {what}");

    void Add(Character who, string what, int day, int times = 1) =>
        rules.Data.Change(
            $"INSERT INTO daily (c, day, key, n) VALUES ({who.Id}, {day}, {what}, {times}) ON CONFLICT DO UPDATE SET n = n + {times}");
}

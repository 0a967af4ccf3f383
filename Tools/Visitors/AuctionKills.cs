/*
 * Tests whether an auction house keeps its books straight when its server dies in the middle of
 * the trade. `Run` starts the server; `Play` brings in the bidders, endows them and takes a first
 * count. Then every `Bidder` trades in a loop of his own, while `Play` watches the sum of their
 * bids and spreads the kills evenly over it. A bidder who loses his connection comes back and goes
 * on. The counts are read straight from the world file, and the exit code is 0 only if both agree.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Varnok.Tools;

/// <summary>
/// Lets two hundred people sell to each other while the server is killed again and again, and a day passes every ten seconds.
/// Afterwards every stone and every thing is counted: what the players have, what lies in the house, and what it has earned.
/// </summary>
static class AuctionKills
{
    public const string Help =
        "BIDS KILLS   lets 200 players bid so often, kills the server meanwhile, and counts stones and goods";

    /// <summary>
    /// Together the players are given 20,000,000 stones and 10,000 things. Days must be short, so
    /// that lots end and change hands during the run.
    /// </summary>
    const int People = 200, StonesOfOne = 100_000, ThingsOfOne = 50, Speed = 10_000;
    const string Stones = "灵石", Thing = "隔夜露"; // the house itself never sells these

    public static int Run(string[] args)
    {
        if (args.Length != 2 || !int.TryParse(args[0], CultureInfo.InvariantCulture, out int bids) || !int.TryParse(args[1], CultureInfo.InvariantCulture, out int kills))
        {
            Console.Error.WriteLine("How many bids, and how many kills? For instance: auction-kills 100000 100");
            return 2;
        }
        using var server = new ServerProcess(
            "--hurry", Speed.ToString(CultureInfo.InvariantCulture), DateTimeOffset.UtcNow.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
        return Play(server, bids, kills).GetAwaiter().GetResult();
    }

    static async Task<int> Play(ServerProcess server, int bids, int kills)
    {
        // The arrivals run in parallel and add to it from several threads. The order in which
        // people end up here is arbitrary, and nothing depends on it.
        var people = new ConcurrentBag<Bidder>();
        await Parallel.ForAsync(0, People, async (i, _) =>
        {
            string name = "客" + i.ToString(CultureInfo.InvariantCulture);
            people.Add(new(await Visitor.Arrive(server.Settings, name).ConfigureAwait(false), name));
        }).ConfigureAwait(false);
        // Has to come before the first count: the stones of those who arrive later would look like
        // a gain.
        await people.First().Look().ConfigureAwait(false); // the house fills, and everybody who lives here has come
        foreach (var one in people)
        {
            server.Give(one.Name, Stones, StonesOfOne);
            server.Give(one.Name, Thing, ThingsOfOne);
        }
        var before = Count(server.WorldFile);

        using var end = new CancellationTokenSource();
        var start = Stopwatch.StartNew();
        var lives = people.Select(one => one.Live(end.Token)).ToArray();
        // Kill number i is due once i / (kills + 1) of the bids are made. With 100000 bids and 100
        // kills the first comes at 990 bids and the last at 99009. The `long` keeps the product
        // from overflowing, and `continue` still runs the delay of 20 ms.
        for (int i = 1; people.Sum(one => one.Bids) < bids; await Task.Delay(20).ConfigureAwait(false))
        {
            if (people.Sum(one => one.Bids) < (long)bids * i / (kills + 1)) continue;
            server.Kill();
            i++;
        }
        server.Kill();
        // The token is looked at only between two deeds. `WhenAll` therefore waits until everybody
        // has finished what he was doing, so no bidder acts any more during the second count.
        await end.CancelAsync().ConfigureAwait(false);
        await Task.WhenAll(lives).ConfigureAwait(false);

        var after = Count(server.WorldFile);
        int confirmed = people.Sum(one => one.Bids);
        Console.WriteLine($"{confirmed} bids and {people.Sum(one => one.Offers)} offers in {start.Elapsed.TotalSeconds:F0} s, with {kills} kills; "
            + $"things changed hands for {after.Traded} stones.");
        Console.WriteLine($"Stones before {before.Stones:F2}, after {after.Stones:F2}; things before {before.Things}, after {after.Things}.");
        foreach (var one in people) one.Dispose();
        // Comparing doubles exactly works here because the query rounds both sums to two decimals.
        return before.Stones == after.Stones && before.Things == after.Things ? 0 : 1;
    }

    /// <summary>Everything there is: in bags, in running bids and lots, and what the house has taken.</summary>
    static (double Stones, long Things, long Traded) Count(string file)
    {
        // Without pooling the file is really closed on disposal, and no idle connection holds on
        // to it while the server runs.
        using var world = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        world.Open();
        using var count = world.CreateCommand();
        // Stones in a running lot are its fees and, only if somebody leads, the highest bid. Lots
        // that have ended are left out. With 900 stones in bags, 5 in fees, a leading bid of 90
        // and 5 in the turnover the sum is 1000. `total` gives 0.0 instead of NULL for no rows,
        // and always a real number, hence `GetDouble` and the casts.
        count.CommandText = """
            SELECT round((SELECT total(stones) FROM character)
                + (SELECT total(fees) + total(iif(top IS NULL, 0, max)) FROM lot WHERE ended IS NULL) + (SELECT total(fees) FROM turnover), 2),
              (SELECT total(data ->> 'num') FROM bag WHERE key = $thing) + (SELECT total(num) FROM lot WHERE ended IS NULL AND key = $thing),
              (SELECT total(stones) FROM turnover)
            """;
        count.Parameters.AddWithValue("$thing", Thing);
        using var row = count.ExecuteReader();
        row.Read();
        return (row.GetDouble(0), (long)row.GetDouble(1), (long)row.GetDouble(2));
    }

    /// <summary>Somebody who sells what he has and bids for what others sell.</summary>
    sealed class Bidder(Visitor visitor, string name) : IDisposable
    {
        /// <summary>
        /// Bidders differ by their names. String hashes in .NET also change from process to
        /// process, so no two runs need follow the same course.
        /// </summary>
        readonly Random whim = new(name.GetHashCode(StringComparison.Ordinal));
        /// <summary>
        /// Lots from the last look, used up from the end. When none is left he looks again, on a
        /// random page from 1 to 9.
        /// </summary>
        List<PaiMaiMsgC> seen = [];

        public string Name { get; } = name;

        /// <summary>How often the house has taken his bid, and his goods.</summary>
        public int Bids { get; private set; }
        public int Offers { get; private set; }

        public async Task Look() => seen = (await visitor.Ask(AuctionMessages.OfName, new() { n = Thing, page = whim.Next(1, 10) }).ConfigureAwait(false)).list;

        /// <summary>
        /// Only a lost connection is survived; any other exception ends this life and comes out at
        /// `WhenAll`. A deed cut off by a kill isn't counted, even if the server had carried it
        /// out, so `Bids` and `Offers` hold confirmed ones only.
        /// </summary>
        public async Task Live(CancellationToken end)
        {
            while (!end.IsCancellationRequested)
            {
                // Emptied each time, or the messages would pile up over a long run.
                visitor.Heard.Clear();
                try { await DoSomething().ConfigureAwait(false); }
                catch (Exception problem) when (Connection.IsLoss(problem)) { await visitor.ComeBack().ConfigureAwait(false); }
            }
        }

        async Task DoSomething()
        {
            // One deed in twenty is an offer, of one to three things.
            if (whim.Next(20) == 0)
            {
                if ((await visitor.Ask(AuctionMessages.Sell, new() { n = Thing, num = whim.Next(1, 4), ls = whim.Next(1, 50) }).ConfigureAwait(false)).isSuc) Offers++;
            }
            else if (seen.Count == 0) await Look().ConfigureAwait(false);
            else
            {
                var lot = seen[^1];
                // Taken off before he asks, so a lot is not tried again at the old price if the
                // bid is refused or the connection breaks.
                seen.RemoveAt(seen.Count - 1);
                // Bids the next step above the price he saw, plus 0 to 2. Others may have gone
                // higher since, so only a reply with `isSuc` counts.
                var reply = await visitor.Ask(AuctionMessages.Bid,
                    new() { pm_id = lot.pm_id, m = AuctionRules.NextBid(lot.pm_c.max_m, hasBids: true) + whim.Next(3) }).ConfigureAwait(false);
                if (reply.isSuc) Bids++;
            }
        }

        public void Dispose() => visitor.Dispose();
    }
}

/*
 * Runs a `Season` against a server of its own in a temporary folder and prints what it finds.
 * `Play` opens a session for the rules of the boards, starts the server with `Calendar` as its
 * clock, and hands the season `Pass` as the means to move that clock. The exit code is 0 without
 * findings, 1 with some, and 2 for wrong usage.
 */
using System.Globalization;
using System.Net;
using Varnok.Server;

namespace Varnok.Tools;

/// <summary>A season of contests in a world whose weeks pass in a minute.</summary>
static class PlaySeason
{
    public const string Help =
        "N [BOUTS]   lets N players compete for a season, and compares their prizes with what the boards had promised";

    const int MostBouts = 10;

    public static int Run(string[] args)
    {
        // Stays 3 if only one argument is given: "season 20" plays three bouts on each board.
        int bouts = 3;
        if (args.Length is 0 or > 2 || !int.TryParse(args[0], CultureInfo.InvariantCulture, out int number) || number < 1
            || (args.Length == 2 && !int.TryParse(args[1], CultureInfo.InvariantCulture, out bouts)) || bouts is < 1 or > MostBouts)
        {
            Console.Error.WriteLine($"How many players, and how many bouts on each board (at most {MostBouts})? For instance: season 20 3");
            return 2;
        }
        return Play(number, bouts).GetAwaiter().GetResult();
    }

    static async Task<int> Play(int number, int bouts)
    {
        string folder = Directory.CreateTempSubdirectory("varnok-world").FullName;
        var calendar = new Calendar();
        // Session and server are declared inside the `try`, so both are closed before `finally`
        // deletes the folder.
        try
        {
            using var tables = Session.Open(world: World.Above);
            tables.KV.bIsLoadData = tables.KV.bIsSaveData = false;
            tables.StartGame();
            await using var server = await GameServer.Start(folder, 0, IPAddress.Loopback, calendar, Console.Error.WriteLine).ConfigureAwait(false);
            await server.Ready.ConfigureAwait(false);
            // The pulse is 20 ms of real time, in which the server can work while its calendar
            // stands still.
            var wrong = await new Season(server.Settings, tables, calendar.Pass, () => Task.Delay(20)).Play(number, bouts, Console.WriteLine).ConfigureAwait(false);
            foreach (string complaint in wrong) Console.WriteLine(complaint);
            Console.WriteLine($"{wrong.Count} findings.");
            return wrong.Count == 0 ? 0 : 1;
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>A clock that only stands or jumps.</summary>
    sealed class Calendar : TimeProvider
    {
        DateTimeOffset now = new(2026, 3, 2, 12, 0, 0, TimeSpan.Zero); // a Monday

        /// <summary>
        /// Keeps the ends of days and weeks the same, whatever zone the computer is in.
        /// </summary>
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;
        public override DateTimeOffset GetUtcNow() => now;
        public void Pass(TimeSpan time) => now += time;
    }
}

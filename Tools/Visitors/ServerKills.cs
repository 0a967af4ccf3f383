/*
 * Run starts one ServerProcess, and Play lets fifty Witness objects send it requests while it is
 * killed again and again. Each Live is a task of its own that tallies what was answered or lost,
 * and returns with its ticket after a loss. Once the kills are over the lives are ended and
 * awaited, and only then does Account compare the tallies with the server. The exit code is 0
 * without complaints, 1 with some, 2 for unusable arguments.
 */
using System.Collections.Concurrent;
using System.Globalization;

namespace Varnok.Tools;

/// <summary>
/// Ends the server in the middle of everything, while people say things, make friends and send their children away. They come
/// back with their old tickets, and afterwards everybody counts: what was confirmed is there, and not a stone more or less.
/// </summary>
static class ServerKills
{
    public const string Help =
        "N   kills the server N times while fifty players are in it, and counts what they have left";

    /// <summary>
    /// Stones is what a player and his child must own together at the end; SayADay is the allowance
    /// from which Account works out the sayings counted.
    /// </summary>
    const int People = 50, Stones = 30, SayADay = 60;

    public static int Run(string[] args)
    {
        if (args.Length != 1 || !int.TryParse(args[0], CultureInfo.InvariantCulture, out int kills) || kills < 1)
        {
            Console.Error.WriteLine("How many kills? For instance: server-kills 300");
            return 2;
        }
        using var server = new ServerProcess();
        return Play(server, kills).GetAwaiter().GetResult();
    }

    static async Task<int> Play(ServerProcess server, int kills)
    {
        var people = new ConcurrentBag<Witness>();
        // Everybody must be in before the first kill: Arrive does not retry, so a lost line here
        // would end the run.
        await Parallel.ForAsync(0, People, async (i, _) => people.Add(await Witness.Arrive(server.Settings, i).ConfigureAwait(false))).ConfigureAwait(false);
        using var end = new CancellationTokenSource();
        var lives = people.Select(one => one.Live(end.Token)).ToArray();
        var whim = new Random(1);
        for (int i = 0; i < kills; i++)
        {
            // Waits for 1 to 99 more answers, so that the kills fall at uneven moments and work
            // gets done between them.
            int enough = people.Sum(one => one.Answers) + whim.Next(1, 2 * People);
            while (people.Sum(one => one.Answers) < enough) await Task.Delay(1).ConfigureAwait(false);
            server.Kill();
        }
        await Task.Delay(500).ConfigureAwait(false);
        // Live looks at the token only between two actions, so after WhenAll no request is under
        // way when the counting starts.
        await end.CancelAsync().ConfigureAwait(false);
        await Task.WhenAll(lives).ConfigureAwait(false);
        int wrong = 0;
        foreach (var one in people)
            if (await one.Account().ConfigureAwait(false) is { } complaint)
            {
                wrong++;
                Console.WriteLine(complaint);
            }
        Console.WriteLine($"{kills} kills, {people.Sum(one => one.Confirmed)} things confirmed meanwhile: {wrong} of {People} players miss something");
        return wrong == 0 ? 0 : 1;
    }

    /// <summary>A visitor who remembers what the server has confirmed.</summary>
    sealed class Witness(Visitor visitor, string name)
    {
        readonly Random whim = new(name.GetHashCode(StringComparison.Ordinal));
        int said, doubtful;
        /// <summary>
        /// isChildAway means that the departure was asked for, isChildSure that it was granted.
        /// </summary>
        bool isChildSure, isChildAway;

        public int Confirmed { get; private set; }

        /// <summary>How often he was answered at all.</summary>
        public int Answers { get; private set; }

        public static async Task<Witness> Arrive(ServerSettings world, int i)
        {
            string name = "客" + i.ToString(CultureInfo.InvariantCulture);
            return new(await Visitor.Arrive(world, name).ConfigureAwait(false), name);
        }

        public async Task Live(CancellationToken end)
        {
            while (!end.IsCancellationRequested)
            {
                try
                {
                    await DoSomething().ConfigureAwait(false);
                    Answers++;
                }
                catch (Exception problem) when (Connection.IsLoss(problem)) { await visitor.ComeBack().ConfigureAwait(false); }
            }
        }

        async Task DoSomething()
        {
            if (whim.Next(8) > 0 || isChildAway)
            {
                doubtful++; // until the answer comes, it may have counted or not
                if ((await visitor.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = name }).ConfigureAwait(false)).isSuc) (said, Confirmed) = (said + 1, Confirmed + 1);
                // A lost line throws past this step, so that saying stays doubtful for good; a
                // refused one ends up neither said nor doubtful.
                doubtful--;
                await Task.Delay(whim.Next(30)).ConfigureAwait(false);
                return;
            }
            var worlds = (await visitor.Ask(RealmMessages.Worlds, new()).ConfigureAwait(false)).listR;
            // Set before the request, so a departure whose answer is lost is not asked for again;
            // a loss while fetching the worlds leaves it false.
            isChildAway = true;
            isChildSure = (await visitor.Ask(RealmMessages.Depart, new() { r_id = worlds[^1].id, zy = 1, ChooseGoodsDic = new() { ["灵石"] = 10 } }).ConfigureAwait(false)).isSuc;
            Confirmed++;
        }

        /// <summary>What is not as it should be; null when everything is.</summary>
        public async Task<string?> Account()
        {
            await visitor.ComeBack().ConfigureAwait(false);
            int counted = SayADay - (await visitor.Ask(WorldMessages.Base, new()).ConfigureAwait(false)).ChatTime;
            double stones = StonesIn(await visitor.Enter().ConfigureAwait(false));
            var child = await visitor.Ask(RealmMessages.Child).ConfigureAwait(false);
            // The child carries ten stones: 20 + 10 and 30 + 0 both pass, while 20 without a
            // child, or 40 together, betrays a departure half done.
            if (child.isSuc) stones += StonesIn(child.sd);
            visitor.Dispose();
            // With 20 said and 2 doubtful, 20 to 22 will do; a ChatTime of 37 makes 23 and a
            // complaint.
            if (counted < said || counted > said + doubtful)
                return $"{name} said {said} to {said + doubtful} things, the server counts {counted}";
            if (isChildSure && !child.isSuc) return $"{name} sent somebody away, who never arrived";
            return stones == Stones ? null : $"{name} and his have {stones} stones instead of {Stones}";
        }

        static double StonesIn(string save) =>
            (double?)Newtonsoft.Json.Linq.JObject.Parse(save).SelectToken("m_oPlayer.m_dicGoodsNum.灵石.num") ?? 0;
    }
}

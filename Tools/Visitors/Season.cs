/*
 * Plays contests on three boards and checks that the prizes match what the boards had shown.
 * `Play` brings the people in and lets them save up. Then, board by board, everybody enters,
 * fights his bouts in `Round`, and has his place noted by `Read`. After a jump of a week `Count`
 * compares what each one was given with those notes. The fights themselves are fought by each
 * competitor's `Fencer`, which answers the server's messages while `Round` keeps asking who is
 * still busy. Differences are returned as text, but a refused request throws.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>
/// A week of contests among people who know nothing but the protocol. Before it ends they read what the boards promise them;
/// afterwards they count what they were given.
/// </summary>
/// <param name="tables">A game that knows the rules of the boards.</param>
/// <param name="pass">Lets time pass in the world.</param>
/// <param name="pulse">Gives the server a moment to do what comes by itself.</param>
public sealed class Season(ServerSettings world, Session tables, Action<TimeSpan> pass, Func<Task> pulse)
{
    /// <summary>
    /// Three fees, one for each entry in `contests`; another board there needs a higher factor
    /// here.
    /// </summary>
    const int Newest = 101, StonesWanted = 3 * ContestBoard.Fee;

    /// <summary>
    /// Played in this order, which is also the order in which titles are expected in `Count`.
    /// </summary>
    static readonly (int Board, string Kind)[] contests = [(ContestBoard.FirstRealm, ""), (Newest, BW_Rank_Ma.Season), (ContestBoard.Debate, BW_Rank_Ma.Debate)];

    /// <summary>
    /// Filled by `Play` and not emptied after its people are disposed of, so a `Season` serves for
    /// one `Play`.
    /// </summary>
    readonly List<Competitor> people = [];

    /// <summary>Somebody who competes, and what he expects for each board.</summary>
    sealed class Competitor(string name, Visitor visitor) : IDisposable
    {
        public string Name => name;
        public Visitor Visitor => visitor;
        public Fencer Fencer { get; } = new(visitor);
        public Dictionary<int, (int Rank, int Wins, int Stones, string? Title)> Promised { get; } = [];

        /// <summary>
        /// Enters anew each time to get the current save. A save without stones counts as 0, and
        /// one without titles gives an empty list.
        /// </summary>
        public async Task<(double Stones, List<string> Titles)> Own()
        {
            var save = JObject.Parse(await visitor.Enter().ConfigureAwait(false));
            return ((double?)save.SelectToken("m_oPlayer.m_dicGoodsNum.灵石.num") ?? 0,
                [.. (save.SelectToken("m_oPlayer.m_oCH_D.m_oDic") as JObject ?? []).Properties().Select(title => title.Name)]);
        }

        public void Dispose() => visitor.Dispose();
    }

    /// <summary>Plays it. Answers what was wrong.</summary>
    /// <param name="number">How many compete.</param>
    /// <param name="bouts">How often each of them fights on each board.</param>
    public async Task<IReadOnlyList<string>> Play(int number, int bouts, Action<string>? tell = null)
    {
        try
        {
            for (int i = 0; i < number; i++) people.Add(await Arrive(i).ConfigureAwait(false));
            await SaveUp().ConfigureAwait(false);
            foreach (var (board, kind) in contests)
            {
                // Everybody has to be entered before the first round, since `Round` sends all of
                // them to wait.
                foreach (var one in people)
                    await Must(one, await one.Visitor.Ask(ContestMessages.Enter, new() { idx = board, type = kind }).ConfigureAwait(false)).ConfigureAwait(false);
                for (int i = 0; i < bouts; i++) await Round(kind).ConfigureAwait(false);
                // Read when all bouts of this board are over and before the week ends; a place
                // noted earlier could still change.
                foreach (var one in people) await Read(one, board).ConfigureAwait(false);
            }
            // Seven days cross the end of a week from whichever day the saving up ended on.
            pass(TimeSpan.FromDays(7));
            List<string> wrong = [];
            foreach (var one in people.OrderBy(one => one.Promised[Newest].Rank))
                wrong.AddRange(await Count(one, tell).ConfigureAwait(false));
            return wrong;
        }
        finally { foreach (var one in people) one.Dispose(); }
    }

    async Task<Competitor> Arrive(int i)
    {
        string name = "客" + i.ToString(CultureInfo.InvariantCulture);
        return new(name, await Visitor.Arrive(world, name).ConfigureAwait(false));
    }

    /// <summary>The first days above: nobody is old enough for the season yet, or rich enough.</summary>
    async Task SaveUp()
    {
        // At least seven days pass; `Poorest` is asked only after that. Then days are added one at
        // a time until even the poorest has `StonesWanted`.
        for (int day = 0; day < 7 || await Poorest().ConfigureAwait(false) < StonesWanted; day++)
        {
            pass(TimeSpan.FromDays(1));
            foreach (var one in people)
            {
                await one.Visitor.Ask(WorldMessages.Base, new()).ConfigureAwait(false); // he has practised
                for (int i = 0; i < 3; i++) await one.Visitor.Ask(DeedMessages.Search, new()).ConfigureAwait(false);
            }
        }
    }

    /// <summary>
    /// With nobody there it answers the greatest double, which ends the saving up after its seven
    /// days.
    /// </summary>
    async Task<double> Poorest()
    {
        double least = double.MaxValue;
        foreach (var one in people) least = Math.Min(least, (await one.Own().ConfigureAwait(false)).Stones);
        return least;
    }

    static Task Must(Competitor who, WS_NormalRC reply) =>
        reply.isSuc ? Task.CompletedTask : throw new InvalidOperationException($"{who.Name} was refused: {reply.tips}");

    /// <summary>Everybody waits for somebody and fights once.</summary>
    async Task Round(string kind)
    {
        foreach (var one in people) await Must(one, await one.Visitor.Ask(ContestMessages.Wait, new() { type = kind }).ConfigureAwait(false)).ConfigureAwait(false);
        // Each turn gives the server a moment and moves the clock by one second, then drops those
        // who are done. `ToList` makes a copy, as `busy` shrinks during the loop.
        for (List<Competitor> busy = [.. people]; busy.Count > 0;)
        {
            await pulse().ConfigureAwait(false);
            pass(TimeSpan.FromSeconds(1));
            foreach (var one in busy.ToList())
                if (!(await one.Visitor.Ask(ContestMessages.Queue, new()).ConfigureAwait(false)).isSuc) busy.Remove(one); // neither waiting nor fighting
        }
        // Tells the server that the last fight has been watched. Somebody who has never fought
        // sends an empty name.
        foreach (var one in people) await one.Visitor.Ask(FightMessages.Seen, new() { m_sRecName = one.Fencer.Fight?.sRecBattleName ?? "" }).ConfigureAwait(false);
    }

    async Task Read(Competitor who, int board)
    {
        var told = await who.Visitor.Ask(ContestMessages.Board, new() { idx = board, page = 1, needMy = true }).ConfigureAwait(false);
        // The rules are looked up inside the `tables` session. Titles are filed by board and
        // place, such as "101-1" for the first on the newest board; a place without a title gives
        // null.
        tables.Run(() => who.Promised[board] = (told.rank, told.winT, ContestBoard.getLS(board, told.rank, told.winT, told.sum),
            ChengHaoData.GI().getD4KV(BW_Rank_Ma.Season, string.Create(CultureInfo.InvariantCulture, $"{board}-{told.rank}"))?.name));
    }

    /// <summary>
    /// The clock stands still between the two readings, so the difference is what the prize
    /// brought.
    /// </summary>
    static async Task<List<string>> Count(Competitor who, Action<string>? tell)
    {
        var (before, _) = await who.Own().ConfigureAwait(false);
        await Must(who, await who.Visitor.Ask(ContestMessages.Prize).ConfigureAwait(false)).ConfigureAwait(false);
        var (after, titles) = await who.Own().ConfigureAwait(false);
        // One request pays for all boards together: promises of 300, 200 and 0 stones must bring
        // 500.
        int expected = who.Promised.Values.Sum(one => one.Stones);
        // `OfType` drops the boards that promised no title.
        string[] earned = [.. who.Promised.Values.Select(one => one.Title).OfType<string>()];
        tell?.Invoke($"{who.Name}: {string.Join("; ", who.Promised.Select(one => $"board {one.Key}: place {one.Value.Rank}, {one.Value.Wins} wins"))}; "
            + $"{after - before} stones {string.Join(' ', titles)}");
        List<string> wrong = [];
        if (after - before != expected) wrong.Add($"{who.Name} got {after - before} stones instead of {expected}.");
        // Compares the order too, and all titles he bears, not just new ones: one from elsewhere
        // would be reported.
        if (!titles.SequenceEqual(earned))
            wrong.Add($"{who.Name} bears {string.Join(' ', titles)} instead of {string.Join(' ', earned)}.");
        // A second request must be refused. It comes after the last reading, so it can't disturb
        // the sums.
        if ((await who.Visitor.Ask(ContestMessages.Prize).ConfigureAwait(false)).isSuc)
            wrong.Add($"{who.Name} was paid twice.");
        return wrong;
    }
}

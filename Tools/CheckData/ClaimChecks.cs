/*
 * Searches the texts of the action rows for phrases that claim something, and compares each claim
 * with the conditions or fields that would make it true. Two of the checks start from cards with
 * an auto_key and use Followers to collect the rows their answers lead to, since a claim may stand
 * deep in the chain while the condition stands on the opening card. The check of positions looks
 * at each row by itself. LongAgoIsLongAgo also works with years: First gives the earliest year of
 * the telling card, Last the latest year of the event it looks back on.
 */
using System.Text.RegularExpressions;

namespace Varnok.Tools;

/// <summary>What an event says of the hero and his years is true by its conditions, not by luck.</summary>
static partial class ClaimChecks
{
    /// <summary>
    /// Last falls back on these years for cards without a date of their own.
    /// </summary>
    const int LastYear = 98, LastYearOfYouth = 32, LastYearBeforeOldAge = 48;

    /// <summary>
    /// One of these in target_pd or target_limit is enough to count the hero as married.
    /// </summary>
    static readonly string[] atHome = ["娘子", "夫君", "[新婚]", "[老夫老妻]"];

    [GeneratedRegex("当年|那年|这些年|这么些年|几十年|许多年|半辈子|一辈子")]
    private static partial Regex LongAgo();

    [GeneratedRegex("娘子|夫君|家里那位|老伴|枕边人")]
    private static partial Regex Spouse();

    /// <summary>Nobody is told of a husband or wife before there is one.</summary>
    public static IEnumerable<TableProblem> SpousesAreMarried(TableSet tables)
    {
        var byName = ByName(tables);
        // The finding names the opening card, because the condition belongs there, though the word
        // may stand in a later row. A row that several cards lead to is reported for each of them.
        return from card in tables.Actions.Rows.Values
               where !string.IsNullOrEmpty(card.auto_key) && card.target_type != "夫妻"
                   && !atHome.Intersect([card.target_pd ?? "", .. card.target_limit ?? []]).Any()
               from row in Followers(card, byName)
               let word = Spouse().Match(string.Concat(TextsOf(row)))
               where word.Success
               select tables.Actions.Problem(card.id, "target_limit",
                   $"{row.name} speaks of {word.Value}, and nothing says that the hero is married. Aim it at 娘子 and 夫君, or add [新婚] or [老夫老妻].");
    }

    /// <summary>
    /// The job is two to four characters and ends before punctuation: "石满仓做了长老，" gives who 石满仓 and
    /// job 长老.
    /// </summary>
    [GeneratedRegex("(?<who>石满仓|纪小灯)(?:做了|当了|升了)(?<job>[^，。、“”]{2,4})")]
    private static partial Regex Promotion();

    /// <summary>Whoever is said to hold a position holds it on his own card, too.</summary>
    public static IEnumerable<TableProblem> PositionsAreHeld(TableSet tables) =>
        from row in tables.Actions.Rows.Values
        from Match claim in Promotion().Matches(string.Concat(TextsOf(row)))
        let who = claim.Groups["who"].Value
        let job = claim.Groups["job"].Value
        where row.offices?.GetValueOrDefault(who) != job || tables.Jobs.Rows.Values.All(known => known.name != job)
        select tables.Actions.Problem(row.id, "offices",
            $"\"{claim.Value}\", and the register of the sect doesn't know. Write {{ \"{who}\": \"{job}\" }}; {tables.Jobs.File} needs that row.");

    /// <summary>"In those days" needs some years since what it speaks of.</summary>
    public static IEnumerable<TableProblem> LongAgoIsLongAgo(TableSet tables)
    {
        const int years = 3;
        var byName = ByName(tables);
        // Maps each event to the cards whose chains record it. The opening card is kept, not the
        // row that writes the event, because the date stands on the card.
        var recorded = (from card in tables.Actions.Rows.Values
                        where !string.IsNullOrEmpty(card.auto_key)
                        from row in Followers(card, byName)
                        from word in row.r_name ?? []
                        let flag = ActionKeywords.EventOf(word)
                        where flag != null
                        select (Flag: flag, Card: card)).ToLookup(one => one.Flag, one => one.Card);
        // The order of the last conditions matters: for an event that nothing records, All is true
        // of the empty group, so Max is never asked for the largest of nothing. An event recorded
        // in years 10 to 12 has 12 as its last year; a card of year 14 is reported, as 14 - 12 is
        // below 3, and one of year 15 passes.
        return from card in tables.Actions.Rows.Values
               where card.auto_key is "时间" or "事件"
               let told = LongAgo().Match(string.Concat(Followers(card, byName).SelectMany(TextsOf)))
               where told.Success
               from word in card.target_limit ?? []
               let flag = BeganWith(word)
               where flag != null && card.target_limit!.All(other => ActionKeywords.LongAgoOf(other)?.Event != flag)
                   && !recorded[flag].All(IsOneDay) && First(card, recorded) - recorded[flag].Max(Last) < years
               select tables.Actions.Problem(card.id, "target_limit",
                   $"\"{told.Value}\" may be said a year after {word}. Write {word.Replace("事件-", "三年前-")}, or a longer time.");
    }

    static string? BeganWith(string word) => ActionKeywords.EventOf(word) ?? ActionKeywords.SharedOf(word);

    /// <summary>The first year in which it can come.</summary>
    static int First(VK_RelationActionOneD card, ILookup<string, VK_RelationActionOneD> recorded)
    {
        // A dated card begins with its first year. Otherwise all its conditions have to hold, so
        // the latest of them decides: one event from year 10 and another from year 4 that must be
        // 3 years past give 10. No such condition gives 0.
        return card.auto_key == "时间" ? Years(card)[0]
            : (card.target_limit ?? []).Select(word =>
                BeganWith(word) is { } flag ? Recorded(flag)
                : ActionKeywords.LongAgoOf(word) is (var old, var since) ? Recorded(old) + since : 0).DefaultIfEmpty().Max();

        // Any one of the recording cards will do, hence the earliest. An event that nothing
        // records counts as year 0.
        int Recorded(string flag) => recorded[flag].Select(origin => First(origin, recorded)).DefaultIfEmpty().Min();
    }

    /// <summary>
    /// A range that ends in year 5 with an auto_late of 2 gives 7. Without a date the tag for youth
    /// is asked first, so it wins over the one for old age.
    /// </summary>
    static int Last(VK_RelationActionOneD card) => card.auto_key == "时间" ? Years(card)[^1] + card.auto_late
        : card.target_limit?.Contains("[年轻]") == true ? LastYearOfYouth
        : card.target_limit?.Contains("[未曾-暮年]") == true ? LastYearBeforeOldAge : LastYear;

    static bool IsOneDay(VK_RelationActionOneD card) => card.auto_key == "时间" && Years(card).Length == 1 && card.auto_late == 0;

    /// <summary>A date that nobody can read has no year; another check names it.</summary>
    static int[] Years(VK_RelationActionOneD card) =>
        [.. (card.auto_data ?? "").Split('~').Select(day => int.TryParse(day.Split('.')[0], out int year) ? year : 0)];

    /// <summary>
    /// Several rows may share a name, and ToDictionary would throw on the second; the first row
    /// stands for all of them.
    /// </summary>
    static Dictionary<string, VK_RelationActionOneD> ByName(TableSet tables) =>
        tables.Actions.Rows.Values.GroupBy(row => row.name).ToDictionary(rows => rows.Key, rows => rows.First());

    /// <summary>The row itself, and everything that its answers lead to.</summary>
    static HashSet<VK_RelationActionOneD> Followers(VK_RelationActionOneD card, Dictionary<string, VK_RelationActionOneD> byName)
    {
        HashSet<VK_RelationActionOneD> seen = [card];
        Queue<VK_RelationActionOneD> open = new(seen);
        // Add refuses a row already seen, so answers that lead back in a circle come to an end.
        // Names that no row bears are passed over.
        while (open.TryDequeue(out var row))
            foreach (var next in row.resultTo ?? [])
                if (byName.TryGetValue(next, out var follower) && seen.Add(follower)) open.Enqueue(follower);
        return seen;
    }

    static IEnumerable<string> TextsOf(VK_RelationActionOneD row) =>
        [row.showText ?? "", .. row.success ?? [], .. row.success_again ?? [], .. row.failed ?? [], .. row.failed_again ?? []];
}

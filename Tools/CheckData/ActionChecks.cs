/*
 * Checks the table of actions between persons and yields a problem, with row key, column and
 * advice, for what the rules couldn't run as written. Each public method is a check of its own
 * that reads the TableSet and keeps nothing, so they can run in any order. Rows lead to each other
 * by name, not by key, and several may share one; checks that follow such links therefore use a
 * lookup from name to rows. A name without rows gives an empty group there, which passes All: dead
 * links in resultTo are left to ButtonsLeadSomewhere.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Varnok.Tools;

/// <summary>
/// The actions between persons: every word is one that the rules know, and every button leads somewhere.
/// </summary>
static partial class ActionChecks
{
    /// <summary>
    /// Stands in resultTo for a button that only closes, so no row has to bear this name.
    /// WordsAreKnown also accepts it in cond_f_K and r_fixK.
    /// </summary>
    const string CloseOnly = "无";
    /// <summary>
    /// What follows this prefix in showEvent is the name of a quiz set; without the prefix
    /// showEvent names a row.
    /// </summary>
    const string Quiz = "答题-";

    /// <summary>Rows that the game itself runs by name.</summary>
    static readonly string[] runByName = ["修真", "炼体", "渡劫", "医馆"];

    [GeneratedRegex(@"^\[事件-(?<flag>.+)\]$")]
    private static partial Regex Flag();

    /// <summary>
    /// Matches only at the very end of a button, in full-width brackets, and something must follow
    /// the first digit: "（5灵石）" is a price, "（5）" is not.
    /// </summary>
    [GeneratedRegex(@"（\d+.+）$")]
    private static partial Regex Price();

    /// <summary>
    /// The whole match keeps its brackets, as the placeholder list is searched with them; the group
    /// "word" is the text between them, which Markup tests.
    /// </summary>
    [GeneratedRegex(@"\[(?<word>[^\]]*)\]")]
    private static partial Regex Bracket();

    /// <summary>
    /// Bracketed words that format text instead of being replaced: a dash, underlining, links, and
    /// six or eight hex digits. "ABCDEF" passes as markup, "ABCDE" doesn't.
    /// </summary>
    [GeneratedRegex(@"^(-|/?u|/url|url=.*|[0-9A-Fa-f]{6}|[0-9A-Fa-f]{8})$")]
    private static partial Regex Markup();

    public static IEnumerable<TableProblem> ButtonsLeadSomewhere(TableSet tables) =>
        from row in tables.Actions.Rows
        from next in row.Value.resultTo ?? []
        where next != CloseOnly && !tables.ActionNames.Contains(next)
        select tables.Actions.Problem(row.Key, "resultTo", $"no row is called \"{next}\"."
            + Or(Nearest.Hint(next, tables.ActionNames), " Write \"无\" to only close the card."));

    /// <summary>Whoever can't pay what a button says must be told so, and not get it for what he has.</summary>
    public static IEnumerable<TableProblem> PricesAreTaken(TableSet tables)
    {
        var rows = tables.Actions.Rows.Values.ToLookup(row => row.name);
        // Zip pairs each button with the target at the same position and stops at the shorter
        // list. All rows that share the target's name must take the price, since any of them may
        // be the one that runs.
        return from row in tables.Actions.Rows
               from button in (row.Value.actionText ?? []).Zip(row.Value.resultTo ?? [])
               where Price().IsMatch(button.First) && !rows[button.Second].All(IsPaid)
               select tables.Actions.Problem(row.Key, "actionText",
                   $"\"{button.First}\" names a price that \"{button.Second}\" doesn't take. Give it a condition with condi_a_cost.");

        // A random row is judged by where it leads: each of its outcomes must be paid, and one
        // without outcomes isn't. Any other row needs at least one true in condi_a_cost.
        bool IsPaid(VK_RelationActionOneD row) => row.type == VK_RAOD_Type.随机
            ? row.resultTo?.TrueForAll(next => rows[next].All(IsPaid)) == true
            : row.condi_a_cost?.Contains(true) == true;
    }

    /// <summary>The card of an event stays until it is answered. Whoever has nothing could never go on with his life.</summary>
    public static IEnumerable<TableProblem> ThePoorCanAnswer(TableSet tables)
    {
        var rows = tables.Actions.Rows.Values.ToLookup(row => row.name);
        // One free answer is enough for a card. Each answer starts with an empty set of seen
        // names, so that none is judged by the way of another. The closing word has no rows and so
        // counts as free.
        return from row in tables.Actions.Rows
               where row.Value.type == VK_RAOD_Type.弹窗 && row.Value.resultTo?.Exists(next => IsFree(next, [])) == false
               select tables.Actions.Problem(row.Key, "resultTo", "every answer costs something. Add one for those who have nothing.");

        // A name met again counts as free, which ends circles. That hides no cost: the first row
        // found to cost something makes the whole answer false at once, so a second visit happens
        // only while nothing has cost anything. A random row needs all its outcomes free, because
        // chance may pick either.
        bool IsFree(string next, HashSet<string> seen) => !seen.Add(next) || rows[next].All(row => row.type == VK_RAOD_Type.随机
            ? row.resultTo?.TrueForAll(further => IsFree(further, seen)) == true
            : row.condi_a_cost?.Contains(true) != true);
    }

    /// <summary>A row that nothing leads to is work that no player will see.</summary>
    public static IEnumerable<TableProblem> EveryRowIsReached(TableSet tables)
    {
        // Being named anywhere in the table counts as reached; the ways aren't followed from a
        // beginning. Quiz names and empty texts get in too, but do no harm, as the set is only
        // asked for names of rows.
        HashSet<string> reached =
        [
            .. runByName,
            .. tables.Actions.Rows.Values.SelectMany(row => row.resultTo ?? []),
            .. tables.Actions.Rows.Values.Select(row => row.showEvent ?? ""),
            .. tables.RelationKinds.Rows.Values.SelectMany(kind => kind.action ?? []),
        ];
        // Rows with an auto_key start by themselves and need nobody to lead to them.
        return from row in tables.Actions.Rows
               where string.IsNullOrEmpty(row.Value.auto_key) && !reached.Contains(row.Value.name)
               select tables.Actions.Problem(row.Key, "name", "no event, button or relation leads to this row.");
    }

    /// <summary>Words of the rules, names of goods, and flags that some row records.</summary>
    public static IEnumerable<TableProblem> WordsAreKnown(TableSet tables)
    {
        // A flag exists only if some row gives it in r_name, so a limit on a flag that nothing
        // records is reported. Each recorded flag also allows three variants in target_limit:
        // "[事件-拜师]" brings "[未曾-拜师]", "[在世-拜师]" and "[当年-拜师]". Each column below joins a field,
        // the way to its words and the set of right ones; null means that the row has nothing to
        // check there.
        var flags = tables.Actions.Rows.Values.SelectMany(row => row.r_name ?? []).Where(name => Flag().IsMatch(name)).ToHashSet();
        (string Field, Func<VK_RelationActionOneD, IEnumerable<string>?> Words, HashSet<string> Right)[] columns =
        [
            ("condiK", row => row.condiK, [.. ActionKeywords.Conditions.Names, .. tables.ItemNames]),
            ("cond_f_K", row => row.cond_f_K, [.. ActionKeywords.Modifiers.Names, CloseOnly]),
            ("r_fixK", row => row.r_fixK, [.. ActionKeywords.Modifiers.Names, CloseOnly]),
            ("target_limit", row => row.target_limit?.Concat(GuardsOf(row)) ?? GuardsOf(row),
                [.. ActionKeywords.LimitTags.Names, .. flags, .. from flag in flags from mark in (string[])["未曾-", "在世-", "当年-"] select flag.Replace("事件-", mark)]),
            ("r_name", row => row.r_name, [.. ActionKeywords.Rewards.Names, .. ActionKeywords.Results.Names, .. tables.ItemNames, .. flags]),
            ("cost", row => row.cost, ["[身价灵石]", "[渡劫丹药]", .. tables.ItemNames]),
            ("target_type", row => row.target_type == null ? null : [row.target_type], [.. ActionKeywords.TargetTypes.Names, "自己"]),
            ("to_target", row => string.IsNullOrEmpty(row.to_target) ? null : [row.to_target], [ActionKeywords.ClosestOfOtherSex]),
        ];
        // If LongAgoOf recognises a word, the flag behind it is looked up instead: the first
        // character of its first part gives way to "[事件-", so "[拜师]" is sought as "[事件-拜师]". A
        // misspelt flag gets its hint from the recorded flags, other words from all that their
        // column allows.
        return from row in tables.Actions.Rows
               from column in columns
               from word in column.Words(row.Value) ?? []
               where !column.Right.Contains(ActionKeywords.LongAgoOf(word) is (var old, _) ? $"[事件-{old[1..]}" : word)
               select tables.Actions.Problem(row.Key, column.Field, Flag().IsMatch(word)
                   ? $"no row ever records {word}." + Nearest.Hint(word, flags)
                   : $"the rules know no \"{word}\"." + Nearest.Hint(word, column.Right));
    }

    /// <summary>
    /// Limits written inside the result texts. WordsAreKnown checks them together with
    /// target_limit, so a wrong one is reported under that column although it stands in a text.
    /// </summary>
    static IEnumerable<string> GuardsOf(VK_RelationActionOneD row)
    {
        foreach (var text in (string[])[.. row.success ?? [], .. row.success_again ?? [], .. row.failed ?? [], .. row.failed_again ?? []])
        {
            // Only the limits matter here, so the returned text is dropped; PlaceholdersAreKnown
            // does the reverse.
            ActionKeywords.Unguarded(text, out var limits);
            foreach (var limit in limits) yield return limit;
        }
    }

    /// <summary>
    /// [伴侣] is taken out of withSpouse beforehand, so it is accepted there without being in the
    /// general list. Guards are removed by Unguarded and markup is skipped; what is left in
    /// brackets must be a known placeholder. All these columns report as "text", so look for the
    /// quoted placeholder in the row.
    /// </summary>
    public static IEnumerable<TableProblem> PlaceholdersAreKnown(TableSet tables) =>
        from row in tables.Actions.Rows
        from text in (string?[])[row.Value.showText, row.Value.showTitle, row.Value.withSpouse?.Replace("[伴侣]", ""), .. row.Value.showText_again ?? [], .. row.Value.actionText ?? [],
            .. row.Value.success ?? [], .. row.Value.success_again ?? [], .. row.Value.failed ?? [], .. row.Value.failed_again ?? []]
        from Match found in Bracket().Matches(ActionKeywords.Unguarded(text ?? "", out _))
        where !Markup().IsMatch(found.Groups["word"].Value) && !ActionKeywords.Placeholders.Contains(found.Value)
        select tables.Actions.Problem(row.Key, "text", $"nothing replaces {found.Value}." + Nearest.Hint(found.Value, ActionKeywords.Placeholders.Names));

    public static IEnumerable<TableProblem> TargetsExist(TableSet tables)
    {
        var nicknames = tables.RelationKinds.Rows.Values.SelectMany(kind => new[] { kind.nick1, kind.nick2 }).ToHashSet();
        var jobs = tables.Jobs.Rows.Values.Select(job => job.name).ToHashSet();
        // Surname and name are joined without a space, and target_pd must be written the same way.
        var persons = tables.Persons.Rows.Values.Select(person => person.SurName + person.Name).ToHashSet();
        // The target_type decides which list must hold the target. For other types there is no
        // list and the row is passed over; whether the type itself is known is checked in
        // WordsAreKnown.
        return from row in tables.Actions.Rows
               let target = row.Value.target_pd
               where !string.IsNullOrEmpty(target) && target != "自己"
               let right = row.Value.target_type switch { "关系" => nicknames, "职业" => jobs, "名称" => persons, _ => null }
               where right != null && !right.Contains(target)
               select tables.Actions.Problem(row.Key, "target_pd", $"nobody is \"{target}\" by {row.Value.target_type}." + Nearest.Hint(target, right.OfType<string>()));
    }

    public static IEnumerable<TableProblem> CardsShowSomething(TableSet tables)
    {
        var sets = tables.Questions.Rows.Values.Select(question => question.name).ToHashSet();
        // The prefix is cut off before the search: "答题-诗词" needs a question set called 诗词, while
        // any other text needs a row of that name.
        return from row in tables.Actions.Rows
               let shown = row.Value.showEvent
               where !string.IsNullOrEmpty(shown)
               let isQuiz = shown.StartsWith(Quiz, StringComparison.Ordinal)
               where isQuiz ? !sets.Contains(shown[Quiz.Length..]) : !tables.ActionNames.Contains(shown)
               select tables.Actions.Problem(row.Key, "showEvent", isQuiz
                   ? $"no quiz set is called \"{shown[Quiz.Length..]}\"." + Nearest.Hint(shown[Quiz.Length..], sets)
                   : $"no row is called \"{shown}\"." + Nearest.Hint(shown, tables.ActionNames));
    }

    /// <summary>What each kind of row needs to work as its author meant it.</summary>
    public static IEnumerable<TableProblem> RowsCanWork(TableSet tables)
    {
        // The tests don't exclude each other, so one row may yield several problems. Null lists
        // count as missing, not as errors.
        foreach (var (key, row) in tables.Actions.Rows)
        {
            if (row.type is not (VK_RAOD_Type.默认 or VK_RAOD_Type.弹窗 or VK_RAOD_Type.随机))
                yield return tables.Actions.Problem(key, "type", "nothing happens. Write 1 for a row that runs, 2 for a card, 3 for one that chance leads on.");
            if (row.type == VK_RAOD_Type.默认 && row.condiK is not { Count: > 0 })
                yield return tables.Actions.Problem(key, "condiK",
                    "a row without a condition always fails. For a sure success write [\"随机\"] and [100].");
            // condiK and condiV belong together by position. With "随机" second in condiK, the
            // second number in condiV is its chance; a row without that word is passed over.
            if (row.condiK?.IndexOf("随机") is >= 0 and var lot && G_Fun.getListOne4Idx(row.condiV, lot) < 1)
                yield return tables.Actions.Problem(key, "condiV", "a chance of 0 never comes. Write 1 to 100.");
            // The order of the two is fixed, success at 0 and failure at 1, and ChanceLeadsOut
            // relies on it. A missing list is reported as well.
            if (row.type == VK_RAOD_Type.随机 && (row.condiK?.Count != 1 || row.resultTo?.Count != 2))
                yield return tables.Actions.Problem(key, "resultTo",
                    "a random row has one condition and two rows to go on with: success, failure.");
            // A quiz card is let off, as its showEvent names a question set.
            if (row.type == VK_RAOD_Type.弹窗 && row.actionText is not { Count: > 0 } && row.showEvent?.StartsWith(Quiz, StringComparison.Ordinal) != true)
                yield return tables.Actions.Problem(key, "actionText", "a card without a button can't be left.");
            if (row.actionText is { } buttons && buttons.Distinct().Count() < buttons.Count)
                yield return tables.Actions.Problem(key, "actionText",
                    "two buttons read the same; only the first would ever answer.");
            if (row is { auto_key: "事件", type: VK_RAOD_Type.默认, game_time: 1 })
                yield return tables.Actions.Problem(key, "game_time",
                    "the pick and the run both count: with 1 the row never runs. Write 2 for once in a life.");
            // Weight matters only for rows with an auto_key; the others are reached by name and
            // may leave it at 0.
            if (!string.IsNullOrEmpty(row.auto_key) && row.auto_weight < 1)
                yield return tables.Actions.Problem(key, "auto_weight",
                    "an automatic row without weight is never picked. Write 1 or more.");
            if (!string.IsNullOrEmpty(row.auto_key) && string.IsNullOrEmpty(row.target_pd))
                yield return tables.Actions.Problem(key, "target_pd", "nobody begins it, so it never happens. Write \"自己\", or who else does.");
            if (row.auto_key == "时间" && (string.IsNullOrEmpty(row.auto_data) || row.auto_rand < 1))
                yield return tables.Actions.Problem(key, "auto_data",
                    "a dated row needs its date and an auto_rand of 1 or more.");
            if (!string.IsNullOrEmpty(row.to_target) && row.success?.Exists(text => text.Contains("[奖励]", StringComparison.Ordinal)) == true)
                yield return tables.Actions.Problem(key, "success",
                    "this happens between two others, and the player would take [奖励] for his own. Leave it out.");
            // Either number column is enough beside r_name. Names with only r_num pass, as does a
            // row with none of the three; names without numbers, or numbers without names, are
            // reported.
            if ((row.r_name == null) != (row.r_num_s == null && row.r_num == null))
                yield return tables.Actions.Problem(key, "r_name", "results and their numbers go together: one of the two is missing.");
            if (row.r_num_s?.Contains("0") == true)
                yield return tables.Actions.Problem(key, "r_num_s",
                    "a result of 0 gives nothing. Leave the result out.");
            // Find stops at the first amount that can't be read, so a row with several shows them
            // one run at a time.
            if (row.r_num_s?.Find(amount => !ScheduleChecks.IsAmount(amount)) is { } unreadable)
                yield return tables.Actions.Problem(key, "r_num_s", $"\"{unreadable}\" is no amount. Write 5, or 3~7 for 3 to 6.");
            // All four columns hold spans of the same form; each reports its first bad one.
            foreach (var (field, spans) in ((string, List<string>?)[])
                [("cond_f_Range", row.cond_f_Range), ("cond_fRate", row.cond_fRate), ("r_fixRange", row.r_fixRange), ("r_fixRate", row.r_fixRate)])
                if (spans?.Find(span => !IsSpan(span)) is { } unclear)
                    yield return tables.Actions.Problem(key, field, $"\"{unclear}\" has no two ends. Write them as in 0.5~2.");
            // Since any other word counts as success, a misspelt 失败 would reward the wrong outcome
            // without a sign.
            if (row.r_type?.Find(branch => branch is not ("成功" or "失败")) is { } other)
                yield return tables.Actions.Problem(key, "r_type", $"\"{other}\" would be given for a success. Write \"成功\" or \"失败\".");
        }
    }

    /// <summary>
    /// Exactly two numbers around one "~", with a decimal point whatever the machine's language:
    /// "0.5~2" passes, while "0.5", "1~2~3" and "0,5~2" don't.
    /// </summary>
    static bool IsSpan(string text) =>
        text.Split('~') is [var from, var to] && Array.TrueForAll([from, to], end => float.TryParse(end, NumberStyles.Float, CultureInfo.InvariantCulture, out _));

    /// <summary>Random rows may lead in a circle as long as chance ends it: otherwise the game stands still and falls.</summary>
    public static IEnumerable<TableProblem> ChanceLeadsOut(TableSet tables)
    {
        // Random rows whose way isn't left to luck: neither a lone chance from 1 to 99 nor a
        // cond_fRate. Rows that real chance decides are missing here, so a search ends at them,
        // and a circle through them is allowed.
        var withoutChance = tables.Actions.Rows.Values
            .Where(row => row is { type: VK_RAOD_Type.随机, resultTo.Count: 2 } and not ({ condiK: ["随机"], condiV: [>= 1 and <= 99] } or { cond_fRate: not null }))
            .ToLookup(row => row.name);
        // Starts only from rows whose way is certain, and follows just that one: a chance of 0
        // goes to index 1, the failure, and 100 to index 0, the success.
        return from row in tables.Actions.Rows
               where row.Value is { type: VK_RAOD_Type.随机, condiK: ["随机"], condiV: [< 1 or > 99], cond_fRate: null, resultTo.Count: 2 }
                   && LeadsTo(row.Value, [row.Value.resultTo[row.Value.condiV[0] < 1 ? 1 : 0]])
               select tables.Actions.Problem(row.Key, "condiV", "it always goes the same way, and that leads back here without end. Write 1 to 99.");

        // Tells whether the way can come back to the row's own name, following both exits of each
        // row in withoutChance. If A surely leads to B, and B to C or A, the way grows from [B] to
        // [B, C, A] and A is found.
        bool LeadsTo(VK_RelationActionOneD row, List<string> way)
        {
            // The list is both queue and memory. It grows while it is read, which a foreach would
            // refuse with an exception. Except leaves out names already there, so the loop ends
            // even in a circle.
            for (int i = 0; i < way.Count; i++) way.AddRange(withoutChance[way[i]].SelectMany(next => next.resultTo!).Except(way).ToList());
            return way.Contains(row.name);
        }
    }

    /// <summary>The rules refuse romance to anybody under 18; its rows say so themselves.</summary>
    public static IEnumerable<TableProblem> RomanceIsForGrownUps(TableSet tables) =>
        from row in tables.Actions.Rows
        let reason = Romance.ReasonOf(row.Value)
        where reason != null && row.Value.target_limit?.Contains(Romance.GrownUpTag) != true
        select tables.Actions.Problem(row.Key, "target_limit", $"{reason} makes this a row for grown-ups. Add \"{Romance.GrownUpTag}\".");

    /// <summary>
    /// Nearest.Hint may be empty when nothing is close; then the general advice takes its place.
    /// </summary>
    static string Or(string hint, string otherwise) => hint.Length > 0 ? hint : otherwise;
}

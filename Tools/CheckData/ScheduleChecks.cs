/*
 * Checks what the days of the story are made of: actions with their keys, amounts, costs, hours
 * and opponents, and also day goods, happenings and rumours. Each check reads the tables and
 * reports rows by itself, but some leave a case to another: AmountsCanBeRead passes over a row
 * without amounts, which KeysHaveAmounts reports. KeysOfADay gives KeysAreKnown its vocabulary,
 * and IsAmount decides for AmountsCanBeRead what can be read. Hours are compared with those of
 * TimeBase, rumour days with the turns of StoryChecks.
 */
namespace Varnok.Tools;

/// <summary>The days of the story: every quarter has something to offer, and every evening something to tell.</summary>
static class ScheduleChecks
{
    /// <summary>
    /// The action called Template is left out where free choices are counted and where sentences
    /// are demanded. Fighter is the prefix that an entry of battle_target carries before a person's
    /// name.
    /// </summary>
    const string Template = "事件模板", Fighter = "PD_NAME_";
    /// <summary>
    /// A time with two free actions is reported, one with three passes.
    /// </summary>
    const int FewestChoices = 3;

    /// <summary>All that a day can bring, cost or ask for.</summary>
    public static HashSet<string> KeysOfADay(TableSet tables) =>
        [.. Enum.GetNames<goodsEnum>(), .. tables.DayGoods.Rows.Values.Select(goods => goods.name), .. tables.Crafts.Rows.Values.Select(craft => craft.name)];

    /// <summary>
    /// Keys that an action brings and keys that it asks for are held against the same vocabulary.
    /// Either list may be missing and then counts as empty.
    /// </summary>
    public static IEnumerable<TableProblem> KeysAreKnown(TableSet tables)
    {
        // Built once, before the query, as every key is looked up in it and it also feeds the
        // hint.
        var known = KeysOfADay(tables);
        return from row in tables.DayActions.Rows
               from key in (row.Value.addKey ?? []).Concat(row.Value.condi_goodsK ?? [])
               where !known.Contains(key)
               select tables.DayActions.Problem(row.Key, "addKey", $"a day knows no \"{key}\"." + Nearest.Hint(key, known));
    }

    /// <summary>
    /// An action counts only if somebody can choose it (isAuto is false), it is offered every day,
    /// has no condi_goodsK at all, isn't the template and is on at that time. An action tied to
    /// goods or to certain days doesn't help to reach FewestChoices. The fault belongs to the time
    /// and not to a row, so the key is null.
    /// </summary>
    public static IEnumerable<TableProblem> EveryQuarterOffersSomething(TableSet tables) =>
        from part in TimeBase.actionTimeTitle
        let time = TimeBase.Of(1, part)
        where tables.DayActions.Rows.Values.Count(action => action is { isAuto: false, condi_type: MATimePADataType.EveryDay, condi_goodsK: null }
            && action.name != Template && action.IsOn(time)) < FewestChoices
        select tables.DayActions.Problem(null, "condi_parts", $"fewer than {FewestChoices} actions are free for everybody on every day at {time.fDayPart} ({part}).");

    /// <summary>
    /// "done" is asked for first and "failed" only once "done" is there, so a row lacking both is
    /// reported for one at a time. "failed" is needed only where CanFail holds. With chances of 60
    /// and 100 the action can't fail, since one key is certain; with 60 and 80 it can. An action
    /// without keys counts as able to fail, because All holds for an empty list.
    /// </summary>
    public static IEnumerable<TableProblem> EveryEveningHasItsWords(TableSet tables) =>
        from row in tables.DayActions.Rows
        let action = row.Value
        where !action.isAuto && action.name != Template
        let missing = action.done is not { Count: > 0 } ? "done" : CanFail(action) && action.failed is not { Count: > 0 } ? "failed" : null
        where missing != null
        select tables.DayActions.Problem(row.Key, missing, "the evening has no sentence for it. Write one of 20 to 45 characters.");

    /// <summary>A fight, a craft, or chances of which none may hold.</summary>
    static bool CanFail(PlayerAction action) => action.battle_target != null || action.addType?.Contains(PAAddType.技能概率获得) == true
        || (action.addKey ?? []).Index().All(key => action.getSuccessRate(key.Index) < 100);

    /// <summary>An amount that can't be read stops the day on which it is drawn.</summary>
    public static IEnumerable<TableProblem> AmountsCanBeRead(TableSet tables) =>
        from row in tables.DayActions.Rows
        from amount in row.Value.addRangeValue ?? []
        where !IsAmount(amount)
        select tables.DayActions.Problem(row.Key, "addRangeValue", $"\"{amount}\" is no amount. Write 5, or 3~7 for 3 to 6.");

    /// <summary>Without amounts the day stops at this hour, and pages that somebody understands are gone for nothing.</summary>
    public static IEnumerable<TableProblem> KeysHaveAmounts(TableSet tables) =>
    [
        .. from row in tables.DayActions.Rows
           where row.Value is { addKey: not null, addRangeValue: null }
           select tables.DayActions.Problem(row.Key, "addRangeValue", "nothing says how much it brings. Write an amount for each addKey."),
        .. from row in tables.DayGoods.Rows
           where row.Value.addKey is { } books && books.Length != row.Value.addValue?.Length
           select tables.DayGoods.Problem(row.Key, "addValue", "nothing says how much it turns into. Write a number for each addKey."),
    ];

    /// <summary>The list tells what an action takes away. Whoever plans it would keep it all the same.</summary>
    public static IEnumerable<TableProblem> CostsAreTaken(TableSet tables) =>
        from row in tables.DayActions.Rows
        where row.Value.condi_goodsType?.Any(type => type != PACondiType.存在) == true
            && row.Value.addType?.Count(type => type == PAAddType.技能概率获得) != 1
        select tables.DayActions.Problem(row.Key, "condi_goodsType", "only the chance of a craft (3 in addType) takes this away, each time. Write other costs into addKey, as -5.");

    /// <summary>
    /// A whole number passes, a negative one such as -5 too. Anything else must be a range: "3~7"
    /// passes, while "7~3", "3~3" and "3~5~7" don't.
    /// </summary>
    internal static bool IsAmount(string amount) => int.TryParse(amount, out _) || IsRange(amount.Split('~'));

    /// <summary>
    /// The upper end is itself not drawn, so it must lie above the lower one for at least one value
    /// to remain: 3~4 leaves just 3. The pattern demands exactly two parts.
    /// </summary>
    static bool IsRange(string[] bounds) => bounds is [var low, var high] && int.TryParse(low, out int least) && int.TryParse(high, out int end) && least < end;

    /// <summary>What stands at an hour that never strikes is never offered.</summary>
    public static IEnumerable<TableProblem> HoursStrike(TableSet tables) =>
        from row in tables.DayActions.Rows
        from code in row.Value.condi_parts
        let isHour = TimeBase.PartsOf(0).Any(hour => hour.fDayPart == code - MathF.Floor(code))
        where !isHour || row.Value.condi_type == MATimePADataType.Week && ((int)code < 10 || (int)code % 10 is 0 or > 7)
        select tables.DayActions.Problem(row.Key, "condi_parts", $"{code} never comes. Hours are 0, 0.25, 0.5 and 0.75; in a week 23.5 is the third day of every second one.");

    /// <summary>
    /// A happening needs a table whose File is its file_name with ".json" behind it, and a name
    /// that no action bears. The two queries are separate, so a row that breaks both rules is
    /// reported twice.
    /// </summary>
    public static IEnumerable<TableProblem> EventsAreWritten(TableSet tables) =>
    [
        .. from row in tables.Happenings.Rows
           where !tables.All.Any(table => table.File == row.Value.file_name + ".json")
           select tables.Happenings.Problem(row.Key, "file_name", $"nobody wrote \"{row.Value.file_name}\"."),
        .. from row in tables.Happenings.Rows
           where tables.DayActions.Rows.Values.Any(action => action.name == row.Value.name)
           select tables.Happenings.Problem(row.Key, "name", $"an action is called \"{row.Value.name}\" already; a second one stops the game's start."),
    ];

    /// <summary>Each goes round on a day of its own, in the months also halfway between two turns.</summary>
    public static IEnumerable<TableProblem> RumoursGoRound(TableSet tables) =>
    [
        .. from row in tables.Rumours.Rows
           let day = (int)row.Value.date
           where day != row.Value.date || !StoryChecks.IsTurn(day) && !(day - ManageRumors.HalfAMonth is > 31 and var turn && StoryChecks.IsTurn(turn))
           select tables.Rumours.Problem(row.Key, "date", $"nobody hears it on day {row.Value.date}. Days are 1 to 31, then 61, 76, 91 and so on."),
        .. from day in tables.Rumours.Rows.GroupBy(row => row.Value.date)
           from later in day.Skip(1)
           select tables.Rumours.Problem(later.Key, "date", $"day {day.Key} belongs to row {day.First().Key} already; a second one stops the story's start."),
    ];

    /// <summary>
    /// A target is the prefix followed by the full name that getName gives. An action without
    /// battle_target has nothing to check.
    /// </summary>
    public static IEnumerable<TableProblem> OpponentsExist(TableSet tables)
    {
        // The prefix is tested before the name is cut out, so the slice can't run past the end of
        // a shorter text. A bare name without the prefix is reported even if such a person exists.
        var persons = tables.Persons.Rows.Values.Select(person => person.getName()).ToHashSet();
        return from row in tables.DayActions.Rows
               from target in row.Value.battle_target ?? []
               where !target.StartsWith(Fighter, StringComparison.Ordinal) || !persons.Contains(target[Fighter.Length..])
               select tables.DayActions.Problem(row.Key, "battle_target", $"\"{target}\" is nobody. Write {Fighter} and a name of the persons' table.");
    }

    /// <summary>
    /// Goods with a marketInitNum of 0 or less aren't checked. For the others the name comes first
    /// and the rarity is looked at only if the item exists, so a row has one fault at a time. The
    /// ends 1 and 254 are allowed, 0 and 255 aren't.
    /// </summary>
    public static IEnumerable<TableProblem> MarketGoodsExist(TableSet tables) =>
        from row in tables.DayGoods.Rows
        where row.Value.marketInitNum > 0
        let fault = !tables.ItemNames.Contains(row.Value.name) ? tables.NoItem(row.Value.name) : row.Value.dropWeight is < 1 or > 254 ? "a rarity goes from 1 to 254." : null
        where fault != null
        select tables.DayGoods.Problem(row.Key, "dropWeight", fault);
}

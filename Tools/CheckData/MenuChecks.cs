/*
 * Checks the menu rows of each map in three respects: whether somebody is greeted and by which
 * row, whether a player who can't pay is told so and told the right price, and whether template
 * rows can be written out. FaultsOf is the centre of the last: TemplatesAreWhole reports what it
 * finds, and NumbersAreFree leaves out the rows that have a fault and lets the game's own init_ID
 * number the others. The checks share no changing state and can run in any order.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Varnok.Tools;

/// <summary>
/// The menus with which people greet, and the rows that stand for a whole one. The game writes those out when a map is entered; one
/// that can't be written out keeps everybody from the map.
/// </summary>
static partial class MenuChecks
{
    /// <summary>
    /// Belongs to the scale itself: EverybodyIsGreeted tries the 101 values from 0 to 100 and
    /// reports the first gap of each person.
    /// </summary>
    const int MostFriendship = 100;

    /// <summary>
    /// The words that xg_type may hold; FaultsOf reports others and takes its hint from here.
    /// </summary>
    static readonly string[] traits = ["赠送物品", "身上物品"];

    /// <summary>Whoever greets somebody at all greets him whatever he thinks of him.</summary>
    public static IEnumerable<TableProblem> EverybodyIsGreeted(TableSet tables) =>
        from map in tables.Maps
        from menus in map.Menus.Rows.Where(row => IsGreeting(row.Value)).GroupBy(row => row.Value.name)
        from friendship in Enumerable.Range(0, MostFriendship + 1)
            .Where(friendship => !menus.Any(menu => menu.Value.minFriend <= friendship && friendship <= menu.Value.maxFriend)).Take(1)
        select map.Menus.Problem(menus.Last().Key, "maxFriend", $"{menus.Key} has no answers for somebody with a friendship of {friendship}. It goes from 0 to {MostFriendship}.");

    /// <summary>
    /// Counts rows that greet without conditions: those with a priorityName may not apply, so they
    /// can't close a gap in friendship. A row needs answers of its own or the mark of a template
    /// that gets them later. An empty mark counts as none.
    /// </summary>
    static bool IsGreeting(MC_ActionOne_D row) => row is { name.Length: > 0, priorityName: null, copyPos: null } && (row.resultTo != null || row.yq_num != 0
        || new[] { row.special_type, row.pk_id, row.dt_id, row.xg_id, row.cost_id }.Any(mark => mark?.Length > 0));

    /// <summary>Of two menus with the same conditions only the more urgent one ever greets.</summary>
    public static IEnumerable<TableProblem> EveryMenuHasItsTime(TableSet tables) =>
        from map in tables.Maps
        from menus in map.Menus.Rows.Where(row => row.Value is { name.Length: > 0, priorityName: not null, resultTo: not null }).GroupBy(row => row.Value.name)
        let urgent = menus.OrderByDescending(menu => menu.Value.priority).ToList()
        from menu in urgent.Index()
        from sooner in urgent.Take(menu.Index).Where(other => AlwaysBefore(other.Value, menu.Item.Value)).Take(1)
        select map.Menus.Problem(menu.Item.Key, "priority", $"nobody is ever greeted so: row {sooner.Key} asks for no more and comes first.");

    /// <summary>Of those without conditions the first one greets that suits the friendship, whatever its priority.</summary>
    public static IEnumerable<TableProblem> EveryPlainMenuHasItsFriends(TableSet tables) =>
        from map in tables.Maps
        let answers = map.Menus.Rows.Values.SelectMany(row => row.resultTo ?? []).ToHashSet()
        from menus in map.Menus.Rows.Where(row => row.Value is { name.Length: > 0, priorityName: null, resultTo: not null }).GroupBy(row => row.Value.name)
        from menu in menus.Index()
        where !answers.Contains(menu.Item.Key)
        from sooner in menus.Take(menu.Index)
            .Where(other => other.Value.minFriend <= menu.Item.Value.minFriend && menu.Item.Value.maxFriend <= other.Value.maxFriend).Take(1)
        select map.Menus.Problem(menu.Item.Key, "minFriend", $"nobody is ever greeted so: row {sooner.Key} greets the same friends and comes first.");

    /// <summary>What has happened today is asked of each node by itself.</summary>
    static bool AlwaysBefore(MC_ActionOne_D sooner, MC_ActionOne_D later) =>
        sooner is { isNews: false, minFriend: 0, maxFriend: 0 or MostFriendship }
            && sooner.priorityName!.TrueForAll(need => need is not ("当天已谈话" or "奖励已领取") && later.priorityName!.Contains(need));

    /// <summary>
    /// Finds sums in running text: numerals followed by 千 or 万 and perhaps one more digit, or by 两
    /// or 文. So 一万二 and 五百文 are found, while a bare 三百 is not taken for a price. 两 stands among the
    /// numerals too, since it means two in 两千.
    /// </summary>
    [GeneratedRegex("[一二两三四五六七八九十百]+(?:[千万][一二三四五六七八九]?|两|文)")]
    private static partial Regex Sum();

    /// <summary>What somebody would say isn't heard then: only a showText is told.</summary>
    public static IEnumerable<TableProblem> ShortagesAreTold(TableSet tables) =>
        from map in tables.Maps
        from row in map.Menus.Rows
        where row.Value.costTo is [_, var why, ..] && map.Menus.Rows.GetValueOrDefault($"{why}") is not { showText.Length: > 0 }
        select map.Menus.Problem(row.Key, "costTo", $"whoever can't pay reads nothing. Write a showText into row {row.Value.costTo![1]}.");

    /// <summary>Whoever can't pay is told no other price than the one on his answer.</summary>
    public static IEnumerable<TableProblem> ShortagesNameThePrice(TableSet tables) =>
        from map in tables.Maps
        from row in map.Menus.Rows
        where row.Value is { costName: ["铜钱"], costNum: [_], costTo: [_, _, ..] }
        let refusal = map.Menus.Rows.GetValueOrDefault($"{row.Value.costTo![1]}")
        from Match told in Sum().Matches(refusal?.showText ?? "")
        where Worth(told.Value) != row.Value.costNum![0]
        select map.Menus.Problem(row.Key, "costTo", $"it costs {row.Value.costNum![0]}, and whoever can't pay reads of {told.Value} in row {refusal!.id}.");

    /// <summary>How many coins that is: 一万二 is 12000, and so is 十二两.</summary>
    static int Worth(string sum)
    {
        // The position gives the value: 二 stands at 2 in digits, and 十 at 0 in scales, which makes
        // 10 to the power of 0 + 1.
        const string digits = "零一二三四五六七八九", scales = "十百千万";
        int total = 0, digit = 0, scale = 1;
        // The unit at the end goes first. Otherwise the 两 of 十二两 would be turned into 二 and read
        // as a digit.
        foreach (char sign in sum.TrimEnd('两', '文').Replace('两', '二'))
            if (scales.IndexOf(sign) is >= 0 and var power)
            {
                scale = (int)Math.Pow(10, power + 1);
                // A scale without a digit before it counts once: 十二 is 1 × 10 and then 2.
                total += Math.Max(digit, 1) * scale;
                digit = 0;
            }
            else digit = digits.IndexOf(sign);
        // A last digit behind 千 or 万 counts tenths of that scale: 一万二 is 10000 + 2 × 1000. Behind
        // 十 or 百 it counts ones.
        total += digit * (scale >= 1000 ? scale / 10 : 1);
        // One 两 is 1000 coins, so 十二两 is 12 × 1000 = 12000. A sum in 文, or without a unit, is in
        // coins already.
        return sum.EndsWith('两') ? total * 1000 : total;
    }

    /// <summary>
    /// Each menu row is examined, template or not, and gets one problem for each fault that
    /// FaultsOf yields.
    /// </summary>
    public static IEnumerable<TableProblem> TemplatesAreWhole(TableSet tables) =>
        from map in tables.Maps
        from row in map.Menus.Rows
        from fault in FaultsOf(row.Value, map)
        select map.Menus.Problem(row.Key, fault.Field, fault.Text);

    /// <summary>The answers of a template get numbers of their own, counted from the one that it names.</summary>
    public static IEnumerable<TableProblem> NumbersAreFree(TableSet tables)
    {
        foreach (var map in tables.Maps)
        {
            // Starts empty for each map, so templates of different maps may use the same numbers.
            // Holds each number with the row of the template that took it first.
            Dictionary<string, string> taken = [];
            // Rows with faults are left out, because their answers can't be counted from an id
            // that is no number. TemplatesAreWhole reports them.
            foreach (var (key, row) in map.Menus.Rows.Where(row => !FaultsOf(row.Value, map).Any()))
                foreach (string id in WrittenOut(key, row))
                {
                    // A written row goes before a template. If 501 is written, each template that
                    // needs it is told of row 501; if not, the first template takes it, and a
                    // later one is told of the first.
                    string? other = map.Menus.Rows.ContainsKey(id) || tables.GeneralMenus.Rows.ContainsKey(id) ? id : taken.GetValueOrDefault(id);
                    if (other != null) yield return map.Menus.Problem(key, "id", $"an answer of this template needs the number {id}, which belongs to row {other}.");
                    taken.TryAdd(id, key);
                }
        }
    }

    /// <summary>
    /// Puts a clone of the row alone into a fresh table and lets the game write it out, so that the
    /// new nodes land there and not in the map's menus. Whatever key stands there besides the row's
    /// own is a number that the template needs.
    /// </summary>
    static IEnumerable<string> WrittenOut(string key, MC_ActionOne_D row)
    {
        var alone = new MC_Action_D { data = { [key] = row.Clone() } };
        ManageCharacterAction.init_ID(alone, _ => null);
        return alone.data.Keys.Where(id => id != key);
    }

    /// <summary>
    /// Yields the field and the text of each fault; the tests don't exclude each other.
    /// NumbersAreFree asks only whether there is any, so a new test here also takes the rows that
    /// it hits out of that check.
    /// </summary>
    static IEnumerable<(string Field, string Text)> FaultsOf(MC_ActionOne_D row, MapPart map)
    {
        // Compares the two tests for null: both missing or both written is right, one alone is
        // not.
        if (row.actionText == null != (row.resultTo == null)) yield return ("actionText", "answers and the nodes behind them go together. Write both, actionText and resultTo.");
        // Concerns rows without a name. Apart from the name only null counts as missing, so an
        // empty showText is enough to pass.
        if (row is { name: null or "", speakText: null, showText: null, rewardName: null, resultTo: null, isJumpToWin: false })
            yield return ("rewardName", "whoever answers so sees nothing happen. Write at least \"关闭对话框\".");
        // Such a word is right when it stands alone; it is reported only with others beside it.
        if (row.rewardName is { Count: > 1 } words && words.Find(word => word.StartsWith("子窗口", StringComparison.Ordinal)) is { } card)
            yield return ("rewardName", $"\"{card}\" only opens the next card. What else is to happen belongs to the answers there.");
        if (row.costNum?.Any(price => price < 1) == true) yield return ("costNum", "a price is 1 or more.");
        if (row.rewardName?.Contains("性格_赠送") == true && !map.Menus.Rows.ContainsKey(row.id + CharacterWin4XG.Thanks))
            yield return ("rewardName", $"nobody thanks for the present. Write a row {row.id}{CharacterWin4XG.Thanks}.");
        bool isErrand = row.special_type?.Length > 0, isDuel = row.pk_id?.Length > 0, isFight = row.ft_id?.Length > 0;
        if (isErrand && !ManageCharacterAction.IsErrand(row.special_type!))
            yield return ("special_type", $"no sect has errands of the kind \"{row.special_type}\"." + Nearest.Hint(row.special_type!, ["宗门", "宗门-普通", "宗门-神兵"]));
        // The id must be a number only where answers are counted from it, for errands and for rows
        // with a yq_num. NumberStyles.None takes digits alone: "2201" passes, while "-5", " 5" and
        // a number too large for an int are reported.
        foreach (var (field, number) in new[] { ("id", isErrand || row.yq_num != 0 ? row.id : null), ("pk_id", row.pk_id), ("ft_id", row.ft_id) })
            if (number?.Length > 0 && !int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out _))
                yield return (field, $"\"{number}\" is no number, and the answers of this template are counted from it.");
        if ((isErrand || isDuel || row.cost_id?.Length > 0) && row.costName is not { Length: > 0 })
            yield return ("costName", "this template lets the player give something. Write what, and how much of it in costNum.");
        // All four must be written, and one that is null is enough for the fault. Empty ones pass.
        if (isDuel && (row.rewardName, row.rewardNum, row.rewardRand, row.rewardType) is not ({ }, { }, { }, { }))
            yield return ("rewardName", "whoever offers a duel carries something. Write rewardName, rewardNum, rewardRand and rewardType.");
        foreach (string trait in (row.xg_type ?? []).Except(traits))
            yield return ("xg_type", $"nobody asks for \"{trait}\"." + Nearest.Hint(trait, traits));
        // The three lists belong together by position. All missing is right; a missing one beside
        // an empty one is not, since null differs from 0.
        if (row.xg_type?.Count != row.xg_k?.Count || row.xg_k?.Count != row.xg_v?.Count)
            yield return ("xg_type", "each entry has its thing in xg_k and its number in xg_v.");
        foreach (var fault in FaultsOfCopies(row, isFight, map)) yield return ("copyPos", fault);
    }

    /// <summary>
    /// Judges where the copies of a person stand. The caller puts each text under copyPos, even
    /// when it speaks of copySpeak.
    /// </summary>
    static IEnumerable<string> FaultsOfCopies(MC_ActionOne_D row, bool isFight, MapPart map)
    {
        // Without copyPos the row makes no copies, which is wrong only for a fight.
        if (row.copyPos is not { } places)
        {
            if (isFight) yield return "nobody stands anywhere to be fought. Write his entries of the schedule.";
            yield break;
        }
        if (places.Count == 0) yield return "he stands nowhere. Write his entries of the schedule.";
        // Only a fight may leave copySpeak out. Once written, it needs one entry for each place,
        // in a fight too: 3 places with 2 speeches are reported.
        if (row.copySpeak == null ? !isFight : row.copySpeak.Count != places.Count) yield return "at each of these places he says something of his own. Write it in copySpeak.";
        // An id that the schedule lacks gives null and is reported like an entry that belongs to
        // somebody else.
        foreach (string id in places.Where(id => map.Schedules.Rows.GetValueOrDefault(id)?.name != row.name)) yield return $"the schedule has no entry {id} for {row.name}.";
        foreach (var twice in places.GroupBy(id => id).Where(same => same.Count() > 1)) yield return $"entry {twice.Key} comes twice.";
    }
}

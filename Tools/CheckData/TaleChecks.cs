/*
 * Reports places where a tale would come to a stop or names something that doesn't exist, one
 * TableProblem for each. The public methods don't depend on each other's results or order: each
 * takes the whole TableSet and goes through the nodes of its tales. WaysLeadOn learns from WaysOf
 * where a node can lead, and EveryEndIsTold learns from EndsOf how its event can end, so an event
 * that branches is checked only as far as these two know it. RewardsExist also covers the
 * happenings.
 */
namespace Varnok.Tools;

/// <summary>
/// The tales that a day holds still for: whatever the player answers, they go on. One that stops can't be closed, and its day never
/// ends.
/// </summary>
static class TaleChecks
{
    const string GoTo = "GO_TO_";

    /// <summary>
    /// Ids and ways are compared as text, prefix included: an option reaches node 40 with "40", a
    /// reward with "GO_TO_40". "040" matches neither.
    /// </summary>
    public static IEnumerable<TableProblem> WaysLeadOn(TableSet tables) =>
        from tale in tables.Tales
        from node in tale.Rows
        from way in WaysOf(node.Value)
        where !tale.Rows.Keys.Any(id => way.Prefix + id == way.To)
        select tale.Problem(node.Key, way.Field, $"\"{way.To}\" leads to no node of this tale. Write {way.Prefix}40 for node 40.");

    /// <summary>
    /// Entries of eventV are ways only under GetReward. Elsewhere they mean other things, such as
    /// the fighters' names of a battle, and would be reported wrongly.
    /// </summary>
    static IEnumerable<(string Field, string Prefix, string To)> WaysOf(PlotOneData node) =>
    [
        .. node.OptionTo.Select(to => (nameof(node.OptionTo), "", to)),
        .. node.eventResultTo.Select(to => (nameof(node.eventResultTo), "", $"{to}")),
        .. node.eventE == PlotEventEnum.GetReward ? node.eventV.Select(to => (nameof(node.eventV), GoTo, to)) : [],
    ];

    public static IEnumerable<TableProblem> QuestionsHaveAnswers(TableSet tables) =>
        from tale in tables.Tales
        from node in tale.Rows
        where node.Value is { type: PlotODType.选项, eventE: PlotEventEnum.Default, OptionText.Count: 0 }
        select tale.Problem(node.Key, "OptionText", "there is nothing to answer, and nobody gets any further.");

    public static IEnumerable<TableProblem> EveryEndIsTold(TableSet tables) =>
        from tale in tables.Tales
        from node in tale.Rows
        from end in EndsOf(node.Value)
        where !node.Value.eventResult.Contains(end)
        select tale.Problem(node.Key, "eventResult", $"it may end with {(int)end} ({end}), and nothing follows then.");

    /// <summary>
    /// A battle has two ends. A random event has one for each entry of eventV: Enum.GetValues sorts
    /// by value, so three entries ask for the first three values from 随机1 upwards. Other events ask
    /// for none.
    /// </summary>
    static IEnumerable<PlotEventResultEnum> EndsOf(PlotOneData node) => node.eventE switch
    {
        PlotEventEnum.PlotBattle4One => [PlotEventResultEnum.战斗胜利, PlotEventResultEnum.战斗Failed],
        PlotEventEnum.RandNumEvent => Enum.GetValues<PlotEventResultEnum>().Where(end => end >= PlotEventResultEnum.随机1).Take(node.eventV.Count),
        _ => [],
    };

    public static IEnumerable<TableProblem> FightersExist(TableSet tables)
    {
        // Collected once, before the query runs, and used both for the test and for the hint.
        var persons = tables.Persons.Rows.Values.Select(person => person.getName()).ToHashSet();
        return from tale in tables.Tales
               from node in tale.Rows
               where node.Value.eventE == PlotEventEnum.PlotBattle4One
               from name in node.Value.eventV
               where !persons.Contains(name)
               select tale.Problem(node.Key, "eventV", $"no person is called \"{name}\"." + Nearest.Hint(name, persons));
    }

    /// <summary>What nobody knows is given to nobody. An answer may teach an art at once.</summary>
    public static IEnumerable<TableProblem> RewardsExist(TableSet tables)
    {
        var known = ScheduleChecks.KeysOfADay(tables);
        HashSet<string> taught = [.. known, .. tables.Arts.Rows.Values.Select(art => art.getName())];
        // Names are split at "&" without empty parts, but the comparison with the numbers keeps
        // them: "a&b" with "5" is two against one and is reported. Zip ends with the shorter list,
        // so entries beyond it aren't compared.
        return
        [
            .. from tale in tables.Tales
               from node in tale.Rows
               from name in node.Value.rewardGoods.SelectMany(goods => goods.Split('&', StringSplitOptions.RemoveEmptyEntries))
               let choice = node.Value.type == PlotODType.选项 ? taught : known
               where !choice.Contains(name)
               select tale.Problem(node.Key, "rewardGoods", $"a day knows no \"{name}\"." + Nearest.Hint(name, choice)),
            .. from tale in tables.Tales
               from node in tale.Rows
               from one in node.Value.rewardGoods.Zip(node.Value.rewardNumS)
               where one.First.Split('&').Length != one.Second.Split('&').Length
               select tale.Problem(node.Key, "rewardNumS", $"\"{one.First}\" and \"{one.Second}\" go together: write a number for each."),
            .. from row in tables.Happenings.Rows
               where row.Value.target_reward.Length > 0 && !known.Contains(row.Value.target_reward)
               select tables.Happenings.Problem(row.Key, "target_reward", $"a day knows no \"{row.Value.target_reward}\"." + Nearest.Hint(row.Value.target_reward, known)),
        ];
    }
}

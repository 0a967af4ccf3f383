namespace Varnok.Tools;

/// <summary>What people are like, what they are gifted for, and what their children ask for.</summary>
static class TraitChecks
{
    /// <summary>Besides the six attributes, talents can raise two of a fighter's own numbers.</summary>
    static readonly string[] raised = [.. BattleStateMenu.Attributes, "真气", "法暴几率"];

    public static IEnumerable<TableProblem> TalentsRaiseSomething(TableSet tables) =>
        from row in tables.Talents.Rows
        from attribute in row.Value.AddK.Except(raised)
        select tables.Talents.Problem(row.Key, "AddK", $"no talent can raise \"{attribute}\"." + Nearest.Hint(attribute, raised));

    /// <summary>Whatever a table of stances leaves out is taken for the first one.</summary>
    public static IEnumerable<TableProblem> EveryStanceHasItsName(TableSet tables)
    {
        if (!tables.Stances.Rows.ContainsKey(LiChangData.Usual))
            yield return tables.Stances.Problem(null, "id", $"the game needs a row {LiChangData.Usual}, for a stance that no other row holds.");
        foreach (var (key, stance) in tables.Stances.Rows)
            if (stance.name.Length == 0) yield return tables.Stances.Problem(key, "name", "nobody reads on which side somebody is who stands here. Write its name.");
    }

    /// <summary>A child is asked every year, and says something each time.</summary>
    public static IEnumerable<TableProblem> Children(TableSet tables)
    {
        var children = tables.Children;
        if (!children.Rows.ContainsKey(ChildMa.Grown))
            yield return children.Problem(null, "id", $"the game needs a row {ChildMa.Grown}, for an age that no other row holds.");
        foreach (var (key, row) in children.Rows)
        {
            if (!ItemChecks.IsNumber(key) || key == "0")
                yield return children.Problem(key, "id", $"an opportunity is kept as a number that begins with that of its row, and \"{key}\" can't begin one.");
            if (row.speak.Count == 0) yield return children.Problem(key, "speak", "a child of this age has nothing to say.");
            if (row.reward?.Count > ChildMa.Options) yield return children.Problem(key, "reward", $"a child of one age has {ChildMa.Options} opportunities at most.");
            foreach (string gift in (row.reward ?? []).SelectMany(ChildAction.Parts).Except(ChildMa.Gifts))
                yield return children.Problem(key, "reward", $"no child can be given \"{gift}\"." + Nearest.Hint(gift, ChildMa.Gifts));
            foreach (string amount in row.rewardNumS.SelectMany(ChildAction.Parts).Where(amount => !ScheduleChecks.IsAmount(amount)))
                yield return children.Problem(key, "rewardNumS", $"\"{amount}\" is no amount. Write 5, or 3~7 for 3 to 6.");
        }
    }
}

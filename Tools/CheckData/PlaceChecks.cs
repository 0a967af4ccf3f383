/*
 * Compares the tables for the activity menu, dungeons, drinks, jobs and relation kinds with the
 * names and limits that the game counts on. The public methods stand alone: they take a TableSet,
 * only read it, and give back one TableProblem for each fault, so they can run in whatever order.
 * MenuLeadsSomewhere, DungeonsAreComplete and Jobs are iterators and do their work while the
 * caller enumerates them. A problem about one row carries that row's key; a name that no row bears
 * is reported with a null key.
 */
namespace Varnok.Tools;

/// <summary>The activity menu with its dungeons, the taverns, jobs and relation kinds.</summary>
static class PlaceChecks
{
    /// <summary>
    /// Jobs reports whichever of these no row bears. "普通弟子" is written out once more in its check
    /// of limit_num, so a new name for it must be changed in both places.
    /// </summary>
    static readonly string[] jobs = ["掌门", "大长老", "长老", "供奉", "大师兄", "小师妹", "内门弟子", "普通弟子"];
    /// <summary>
    /// RelationKinds demands a row for each of these names. The table may hold further kinds.
    /// </summary>
    static readonly string[] kinds = ["相识", "师徒", "收徒", "夫妻", "和离", "宿敌"];
    /// <summary>A drink with fewer events soon tells the same story again.</summary>
    const int EventsPerDrink = 4;
    const string Proposal = "[求亲]";

    /// <summary>Every entry of the menu does something when it is tapped.</summary>
    public static IEnumerable<TableProblem> MenuLeadsSomewhere(TableSet tables)
    {
        var rows = tables.Activities.Rows;
        // The built-in names come from the current session, not from the tables, so a session must
        // be there before this runs.
        var builtIn = Session.Current.Keywords.Activities.Names;
        var names = rows.Values.Select(row => row.name).ToList();
        // This goes from the game to the table: a built-in place without a row has no entry to
        // tap. The loop below goes the other way, from each row to what it leads to.
        foreach (var name in builtIn.Except(names))
            yield return tables.Activities.Problem(null, "name", $"\"{name}\" cannot be reached: no row is called so.");
        foreach (var (key, row) in rows)
        {
            // A parent of "1" is accepted without a row of that name; every other parent must be
            // the name of a row.
            if (row.parent != "1" && !names.Contains(row.parent))
                yield return tables.Activities.Problem(key, "parent",
                    $"no menu is called \"{row.parent}\"." + Nearest.Hint(row.parent, names));
            // A row leads somewhere if it is a dungeon (副本), bears a built-in name, or is the
            // parent of some row. Only a row that fails all three is reported, so a submenu needs
            // no built-in name as long as it has an entry.
            if (row.enter_type != "副本" && !builtIn.Contains(row.name) && rows.Values.All(child => child.parent != row.name))
                yield return tables.Activities.Problem(key, "name", $"\"{row.name}\" does nothing: no dungeon, no menu, no built-in place." + Nearest.Hint(row.name, builtIn));
        }
    }

    /// <summary>
    /// Only rows whose enter_type is 副本 are looked at. The four tests are independent, so one
    /// dungeon can be reported several times.
    /// </summary>
    public static IEnumerable<TableProblem> DungeonsAreComplete(TableSet tables)
    {
        foreach (var (key, row) in tables.Activities.Rows.Where(row => row.Value.enter_type == "副本"))
        {
            // The pattern fails for a missing list as well as for an empty one.
            if (row.battle_pd is not { Count: > 0 })
                yield return tables.Activities.Problem(key, "battle_pd", "nobody to fight.");
            // Null is refused here but an empty list passes. The two tests below skip a null list,
            // so it is reported once, by this test.
            if (row.r_name == null || row.r_num == null || row.r_rand == null)
                yield return tables.Activities.Problem(key, "r_name",
                    "a dungeon needs its three reward lists, even empty ones.");
            if (row.r_num?.Exists(count => count < 1) == true)
                yield return tables.Activities.Problem(key, "r_num", "whoever wins it gets none. Write 1 or more.");
            // Both ends count: 1 and 100 pass, 0 and 101 don't. One problem is given per row,
            // however many of its chances are out of range.
            if (row.r_rand?.Exists(chance => chance is < 1 or > 100) == true)
                yield return tables.Activities.Problem(key, "r_rand", "that is no chance. Write 1 to 100.");
        }
    }

    /// <summary>
    /// An action belongs to a drink when its auto_key stands in the drink's e_list. Three such
    /// actions are reported, four pass. A "(" in the name is reported whatever the count, and then
    /// in place of it, so a drink gets one problem at a time. The hint starts from the first entry
    /// of e_list only.
    /// </summary>
    public static IEnumerable<TableProblem> DrinksHaveTheirEvents(TableSet tables) =>
        from row in tables.Drinks.Rows
        let events = tables.Actions.Rows.Values.Count(action => row.Value.e_list.Contains(action.auto_key ?? ""))
        where events < EventsPerDrink || row.Value.name.Contains('(')
        select tables.Drinks.Problem(row.Key, "e_list", row.Value.name.Contains('(')
            ? "the name may not contain \"(\": the price follows there."
            : $"{events} events follow this drink; {EventsPerDrink} are the least." + Nearest.Hint(row.Value.e_list.FirstOrDefault() ?? "",
                tables.Actions.Rows.Values.Select(action => action.auto_key).OfType<string>().Distinct()));

    public static IEnumerable<TableProblem> Jobs(TableSet tables)
    {
        // A list rather than a set, because it also serves as the right names for the hint.
        var names = tables.Jobs.Rows.Values.Select(job => job.name).ToList();
        foreach (var name in jobs.Except(names))
            yield return tables.Jobs.Problem(null, "name",
                $"the game asks for the job \"{name}\"." + Nearest.Hint(name, names));
        foreach (var (key, job) in tables.Jobs.Rows)
        {
            // Each pair of bounds gives at most one problem. Equal bounds pass: 20 to 20 is a
            // fixed value. With b_exp_f 500 and b_exp_to 50 the first branch reports "500 is above
            // b_exp_to, 50". The upper bound needs no test against 0, since it is not below a
            // start that is itself 0 or more.
            foreach (var (field, from, to) in ((string, int, int)[])
                [("b_exp", job.b_exp_f, job.b_exp_to), ("x_exp", job.x_exp_f, job.x_exp_to), ("ls", job.ls_f, job.ls_to), ("age", job.age_f, job.age_to)])
                if (from > to) yield return tables.Jobs.Problem(key, field + "_f", $"{from} is above {field}_to, {to}. Is a 0 missing there?");
                else if (from < 0) yield return tables.Jobs.Problem(key, field + "_f", $"nobody begins with {from}. Write 0 or more.");
            if (job.limit_sex is not (null or "" or "男" or "女"))
                yield return tables.Jobs.Problem(key, "limit_sex", $"\"{job.limit_sex}\" keeps nobody out. Write \"男\" or \"女\", or leave it out.");
            // An up_next that matches no job is passed over here. Where it matches, the next level
            // must be strictly higher: from job_lv 3 to another 3 is reported, from 3 to 4 is not.
            if (tables.Jobs.Rows.Values.FirstOrDefault(next => next.name == job.up_next) is { } next && next.job_lv <= job.job_lv)
                yield return tables.Jobs.Problem(key, "job_lv", $"whoever rises to {next.name} doesn't stand higher: {next.job_lv} isn't above {job.job_lv}.");
            if (job.name == "普通弟子" && job.limit_num != 0)
                yield return tables.Jobs.Problem(key, "limit_num",
                    "somebody must be left for the last places: write 0, no limit.");
        }
    }

    /// <summary>
    /// The three queries run one after the other: missing names, then empty nicknames, then
    /// conditions. A row that lacks both nicknames is reported twice, once for each field. A
    /// missing show_condi counts as an empty list and passes.
    /// </summary>
    public static IEnumerable<TableProblem> RelationKinds(TableSet tables) =>
    [
        .. from name in kinds
           where tables.RelationKinds.Rows.Values.All(kind => kind.name != name)
           select tables.RelationKinds.Problem(null, "name", $"the game asks for the relation \"{name}\"."),
        .. from row in tables.RelationKinds.Rows
           from nick in new[] { (Field: "nick1", Name: row.Value.nick1), (Field: "nick2", Name: row.Value.nick2) }
           where string.IsNullOrEmpty(nick.Name)
           select tables.RelationKinds.Problem(row.Key, nick.Field, "the two don't know what to call each other."),
        .. from row in tables.RelationKinds.Rows
           from condition in row.Value.show_condi ?? []
           where condition is not ("" or "0" or Proposal)
           select tables.RelationKinds.Problem(row.Key, "show_condi",
               $"\"{condition}\" hides the action from nobody. Write \"{Proposal}\" for a proposal, \"0\" for all others."),
    ];
}

/*
 * Looks up the names that table fields hold in the set of names they must come from. Each table
 * lists in References which field holds which kind of name; Known turns a kind into its set, Texts
 * takes the single texts out of the written JSON, and what is missing from the set is reported
 * with a hint. A new kind of Named needs a case in Known, or the check throws.
 */
using Newtonsoft.Json.Linq;

namespace Varnok.Tools;

/// <summary>Follows the marks in the records of tables: whatever a field names exists.</summary>
static class ReferenceChecks
{
    /// <summary>
    /// It reads Written, the JSON of the rows, so that a field can be found by its name. Each text
    /// is split into lines, and WordsOf is applied to every line before the lookup.
    /// </summary>
    public static IEnumerable<TableProblem> NamesLeadSomewhere(TableSet tables)
    {
        Dictionary<Named, IReadOnlySet<string>?> known = [];
        foreach (var table in tables.All)
            foreach (var (field, what) in table.References)
            {
                // Sets are built once per kind and shared by all tables. A null is kept too, so a
                // kind without pictures isn't worked out again.
                if (!known.TryGetValue(what, out var names)) known.Add(what, names = Known(tables, what));
                // Null means that nothing can be said about this kind yet, unlike an empty set,
                // which would report every name.
                if (names == null) continue;
                foreach (var (key, row) in table.Written)
                    foreach (string name in Texts(row[field]).SelectMany(text => text.Split('\n')).Select(MC_ActionOne_D.WordsOf).Where(name => !names.Contains(name)))
                        yield return table.Problem(key, field,
                            $"no {Word(what)} is called \"{name}\"." + Nearest.Hint(name, names));
            }
    }

    /// <summary>Every name of a kind; null while the pictures aren't painted.</summary>
    static IReadOnlySet<string>? Known(TableSet tables, Named what) => what switch
    {
        Named.Goods => tables.ItemNames,
        Named.Person => tables.Persons.Rows.Values.Select(person => person.getName()).ToHashSet(),
        Named.Personality => tables.Personalities.Rows.Values.Select(personality => personality.name).ToHashSet(),
        Named.Element => FiveElements.Names.ToHashSet(),
        Named.Job => tables.Jobs.Rows.Values.Select(job => job.name).ToHashSet(),
        Named.Action => tables.ActionNames,
        Named.Card => tables.GeneralMenus.Rows.Keys.ToHashSet(),
        Named.Gain => KnownGains(tables),
        Named.Memory => StoryChecks.Memories(tables),
        Named.Deed => tables.DayActions.Rows.Values.Select(action => action.name).ToHashSet(),
        Named.Icon => Pictures(tables, "物/"),
        Named.Portrait => Pictures(tables, "人/"),
        Named.Scene => Pictures(tables, "景/"),
        Named.Cutscene => Pictures(tables, "幕/"),
        Named.Woodcut => Pictures(tables, "地/"),
        _ => throw new ArgumentOutOfRangeException(nameof(what), what, "Nobody knows where these names stand. Add them here."),
    };

    /// <summary>Whatever somebody above can be given.</summary>
    public static HashSet<string> KnownGains(TableSet tables) =>
        [.. Gains.Words, .. FiveElements.Names, .. tables.CompoundElements.Rows.Values.Select(element => element.name), .. tables.ItemNames];

    /// <summary>
    /// The folder is cut off, since fields name a picture without it: "物/剑" becomes "剑". Without
    /// pictures the whole chain gives null.
    /// </summary>
    static HashSet<string>? Pictures(TableSet tables, string folder) =>
        tables.Pictures?.Where(name => name.StartsWith(folder, StringComparison.Ordinal)).Select(name => name[folder.Length..]).ToHashSet();

    /// <summary>
    /// Goods are called "item" in messages; every other kind appears under its own name in small
    /// letters, such as "person".
    /// </summary>
    static string Word(Named what) => what == Named.Goods ? "item" : what.ToString().ToLowerInvariant();

    /// <summary>
    /// A field may hold a list, an object or a single value. Of an object only the values count,
    /// not the keys. Missing and empty texts are dropped, so an optional field left out is no
    /// problem.
    /// </summary>
    static IEnumerable<string> Texts(JToken? written) =>
        (written switch { JArray list => list.AsEnumerable<JToken?>(), JObject pairs => pairs.PropertyValues(), _ => [written] }).Select(text => (string?)text).OfType<string>().Where(text => text.Length > 0);
}

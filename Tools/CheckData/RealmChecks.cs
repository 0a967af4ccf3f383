/*
 * Checks the ladders of realms, aptitudes and art levels. Realms and Aptitudes split their table
 * by type and hand each part to Gaps, which walks the rungs in the order of the table; the rows
 * must therefore be written from low to high. Realms then compares the cultivation and the body
 * ladder rung by rung. CapsHaveTheirPill checks that the realms from FirstCap on name a pill that
 * exists among the items.
 */
namespace Varnok.Tools;

/// <summary>Ladders on which a person's numbers are looked up: no number may fall between two rungs.</summary>
static class RealmChecks
{
    /// <summary>From this experience on a realm is also a cap that only a tribulation lifts.</summary>
    public const int FirstCap = 10000;

    /// <summary>
    /// Type 1 is the cultivation ladder, type 0 the body ladder. Both have to start at 0.
    /// </summary>
    public static IEnumerable<TableProblem> Realms(TableSet tables)
    {
        var table = tables.Realms;
        var cultivation = table.Rows.Where(row => row.Value.type == 1).ToList();
        var body = table.Rows.Where(row => row.Value.type == 0).ToList();
        foreach (var problem in Gaps(table, cultivation, row => (row.from, row.to), 0)) yield return problem;
        foreach (var problem in Gaps(table, body, row => (row.from, row.to), 0)) yield return problem;
        // The position in the list is the measure for everything here. At i = 8 the row must have
        // sub_jj 9 and JJ_Idx 8 / 9 + 1 = 1; at i = 9 it must have sub_jj 10 and JJ_Idx 2. A row
        // put in the middle shifts all that follow.
        for (var i = 0; i < cultivation.Count; i++)
        {
            var (key, row) = cultivation[i];
            if (row.sub_jj != i + 1)
                yield return table.Problem(key, "sub_jj",
                    $"{row.sub_jj} should be {i + 1}: the steps are counted without gaps.");
            if (row.JJ_Idx != i / 9 + 1)
                yield return table.Problem(key, "JJ_Idx",
                    $"{row.JJ_Idx} should be {i / 9 + 1}: nine steps make a realm.");
            // Fighters look both experiences up among the body realms.
            if (i < body.Count && (body[i].Value.from != row.from || body[i].Value.JJ_Idx != row.JJ_Idx))
                yield return table.Problem(body[i].Key, "from", $"begins at {body[i].Value.from}, its twin {table.Row(key)} at {row.from}: both ladders need the same rungs.");
        }
        // The negated pattern also catches a missing name. Two letters are too few, as nothing
        // would be left for the step.
        foreach (var (key, row) in table.Rows.Where(row => !(row.Value.name?.Length > 2)))
            yield return table.Problem(key, "name", "a life tells of the realm by its first two letters, and of the step by the rest. Write both.");
        foreach (var name in (string[])["炼气一重天", "筑基一重天"])
            if (cultivation.All(row => row.Value.name != name))
                yield return table.Problem(null, "name", $"the game needs a cultivation realm called \"{name}\".");
    }

    /// <summary>
    /// Realms of both types are asked. A pill counts if it is a 丹药 whose AddKey is 难度, and yaoV
    /// must be at least 1.
    /// </summary>
    public static IEnumerable<TableProblem> CapsHaveTheirPill(TableSet tables) =>
        from row in tables.Realms.Rows
        where row.Value.@from >= FirstCap
        let pills = tables.Items.Rows.Values.Where(item => item is { type: "丹药", AddKey: "难度" }).Select(item => item.name).ToArray()
        where row.Value.yaoV < 1 || !pills.Contains(row.Value.yaoK)
        select tables.Realms.Problem(row.Key, "yaoK", $"\"{row.Value.yaoK}\" × {row.Value.yaoV} is no pill against tribulations."
            + Nearest.Hint(row.Value.yaoK ?? "", pills));

    public static IEnumerable<TableProblem> Aptitudes(TableSet tables)
    {
        // Types 0 and 1 are separate ladders, each starting at 0.
        foreach (var type in (int[])[0, 1])
        {
            var rows = tables.Aptitudes.Rows.Where(row => row.Value.type == type).ToList();
            foreach (var problem in Gaps(tables.Aptitudes, rows, row => (row.from, row.to), 0)) yield return problem;
            // A range ends just before its "to". A last grade of 80 to 100 therefore leaves out
            // 100 itself, while 80 to 101 holds it.
            if (rows.Count > 0 && rows[^1].Value.to <= 100)
                yield return tables.Aptitudes.Problem(rows[^1].Key, "to",
                    "an aptitude of 100 has no grade. Write 101 or more.");
        }
    }

    public static IEnumerable<TableProblem> ArtLevels(TableSet tables)
    {
        // Number and order both count, so a missing, an extra or a swapped row gives this one
        // problem.
        if (!tables.ArtLevels.Rows.Keys.SequenceEqual(Enumerable.Range(1, 10).Select(level => $"{level}")))
            yield return tables.ArtLevels.Problem(null, "id", "an art has the levels 1 to 10, in this order.");
    }

    /// <summary>Each rung begins where the one before it ends.</summary>
    static IEnumerable<TableProblem> Gaps<TRow>(Table<TRow> table, List<KeyValuePair<string, TRow>> rows, Func<TRow, (int From, int To)> range, int start)
        where TRow : class
    {
        foreach (var (key, row) in rows)
        {
            var (from, to) = range(row);
            // With the rows 0–100, 100–300 and 250–500, the third is reported: it begins at 250,
            // but the range before it ends at 300.
            if (from != start)
                yield return table.Problem(key, "from",
                    $"{from} leaves a gap or an overlap: the range before it ends at {start}.");
            if (to <= from)
                yield return table.Problem(key, "to", $"{to} is not above the start, {from}. Is a 0 missing?");
            // The next row is measured against this row's end even if this row was faulty, so one
            // wrong start isn't reported again at every later rung.
            start = to;
        }
    }
}

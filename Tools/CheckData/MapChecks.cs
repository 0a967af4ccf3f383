/*
 * Checks the parts of the chapters' maps: their cells, the ways between them, the people in their
 * schedules and the cities that lead into them. MapPart.Cells is filled only while ReadCells is
 * enumerated, which CellsCanBeRead does; until then Has finds no place, and starts, schedules and
 * cities would be reported wrongly. PlacesCanBeReached joins the starts from StartsOf with the
 * cells that WalksOf reads out of the menus, and lets MapPart.ReachableFrom spread from there.
 * Problems about a cell name its row and, through Column, its column.
 */
using System.Globalization;

namespace Varnok.Tools;

/// <summary>The maps: every place can be reached, and everybody stands on one.</summary>
static class MapChecks
{
    /// <summary>Those who stand for somebody else, and have no description of their own.</summary>
    public static readonly string[] Masks = ["幻境怪物", "幻影", "player"];
    /// <summary>From here on a dungeon's number is its map part, entered in the middle.</summary>
    const int OwnPart = 4000;
    /// <summary>
    /// WalksOf turns Home into 前往 first, so that 自动前往_2_x_1_y_0 is read like 前往_2_x_1_y_0. Walk
    /// ends in an underscore and therefore doesn't match 前往End_, which needs a prefix of its own.
    /// </summary>
    const string Home = "自动前往", Walk = "前往_", WalkAndEnd = "前往End_";

    /// <summary>
    /// Enumerate this to its end before the checks that ask for cells: it reads part by part, and
    /// stopping early leaves the later parts without places.
    /// </summary>
    public static IEnumerable<TableProblem> CellsCanBeRead(TableSet tables) =>
        tables.Maps.SelectMany(map => map.ReadCells());

    /// <summary>
    /// Reports two things: starts where no place is, and places that no start and no walk leads to.
    /// </summary>
    public static IEnumerable<TableProblem> PlacesCanBeReached(TableSet tables)
    {
        // Walks are gathered from the menus of all maps before any map is judged, because a node
        // in one part can send the player into another. A part that nobody is sent to gets an
        // empty sequence from the lookup.
        var walks = tables.Maps.SelectMany(map => map.Menus.Rows.Values).SelectMany(node => node.rewardName ?? []).SelectMany(WalksOf)
            .ToLookup(walk => walk.Part, walk => walk.Cell);
        foreach (var map in tables.Maps)
        {
            var starts = StartsOf(tables, map).ToList();
            // A missing start doesn't end the check. ReachableFrom drops cells without a place, so
            // whatever could be reached only from that start is reported below as well.
            foreach (var start in starts.Where(start => !map.Has(start)))
                yield return map.Places.Problem(null, "X",
                    $"the player begins at {ExploreManage.getPosS(start)}, where no place is.");
            var reached = map.ReachableFrom([.. starts, .. walks[map.Part]]);
            foreach (var (cell, (row, place)) in map.Cells.Where(entry => !reached.Contains(entry.Key)))
                yield return map.Places.Problem(row, Column(cell.x), $"nobody can walk to {place.name}.");
        }
    }

    /// <summary>Ways that a place names lead to its neighbours; where it carries people on, there is a place.</summary>
    public static IEnumerable<TableProblem> WaysLeadToPlaces(TableSet tables) =>
        from map in tables.Maps
        from entry in map.Cells
        let place = entry.Value.Place
        from wrong in ((string Key, bool IsRight)[])
        [
            .. place.m_oEOD_To.list.Select(key => (key, MapPart.Key(key) is { } cell && map.Has(cell) && ExploreManage.getRoundPos(entry.Key).Contains(cell))),
            .. place.over_to_pos.Length == 0 ? [] : new[] { (place.over_to_pos, MapPart.Key(place.over_to_pos) is { } cell && map.Has(cell)) },
        ]
        where !wrong.IsRight
        select map.Places.Problem(entry.Value.Row, Column(entry.Key.x), $"{place.name} leads to {wrong.Key}, which is no place it can lead to.");

    /// <summary>The parts of a chapter describe its people each for themselves. Who is somebody in one is somebody in all.</summary>
    public static IEnumerable<TableProblem> PeopleStayPeople(TableSet tables) =>
        from known in tables.Maps.SelectMany(map => map.Persons.Rows.Select(row => (map, row))).GroupBy(one => (one.map.Chapter, one.row.Value.name))
        where known.Any(one => one.row.Value.isRole)
        from one in known
        where !one.row.Value.isRole
        select one.map.Persons.Problem(one.row.Key, "isRole", $"{one.row.Value.name} is a person elsewhere in this chapter. Write true.");

    /// <summary>
    /// Tests name, place, day and RemovePos of each entry separately, so one entry can be reported
    /// several times.
    /// </summary>
    public static IEnumerable<TableProblem> EverybodyStandsSomewhere(TableSet tables)
    {
        foreach (var map in tables.Maps)
        {
            // Names builds a new set whenever it is asked, so it is kept for all entries of the
            // map.
            var names = map.Names;
            foreach (var (key, entry) in map.Schedules.Rows)
            {
                string name = entry.name ?? "";
                if (!names.Contains(name) && !Masks.Contains(name))
                    yield return map.Schedules.Problem(key, "name",
                        $"nobody here is called \"{name}\"." + Nearest.Hint(name, names));
                // An entry may do without pos. One that is written needs exactly two numbers and a
                // place there: [3] and [3, 4, 5] are reported before any cell is looked up.
                if (entry.pos is { } pos && (pos is not [int x, int y] || !map.Has((x, y))))
                    yield return map.Schedules.Problem(key, "pos", $"there is no place at ({string.Join(", ", pos)}).");
                // IsDay takes day 1 in each chapter and otherwise a turn within the chapter's
                // range, in chapter 2 from 31 to 901. AfterAChoice is allowed by itself, whatever
                // IsDay says.
                if (!IsDay(entry.uDay, map.Chapter) && entry.uDay != StoryChecks.AfterAChoice)
                    yield return map.Schedules.Problem(key, "uDay",
                        $"chapter {map.Chapter} never shows day {entry.uDay}." + StoryChecks.DaysHelp);
                // An entry may remove only entries of the same person on the same map. An unknown
                // id gives null, so for a named entry it fails the same test as the id of somebody
                // else.
                foreach (string id in (entry.RemovePos ?? []).Where(id => map.Schedules.Rows.GetValueOrDefault(id)?.name != entry.name))
                    yield return map.Schedules.Problem(key, "RemovePos", $"{name} has no entry {id} here.");
            }
        }
    }

    /// <summary>Whoever has ended a journey with his answer doesn't stand there and ask once more.</summary>
    public static IEnumerable<TableProblem> NobodyAsksAfterTheEnd(TableSet tables) =>
        from map in tables.Maps
        from node in map.Menus.Rows
        where node.Value.rewardName?.Contains("副本结束") == true
        let places = map.Schedules.Rows.Values.Where(entry => entry.name == node.Value.name).ToList()
        where places.Count > 0 && !places.Exists(entry => entry.isRemove && node.Value.posTo?.Contains(entry.id!) == true)
        select map.Menus.Problem(node.Key, "posTo", $"{node.Value.name} still stands there after the journey's end. Name his entry, with isRemove.");

    /// <summary>
    /// Expects pos and reserve to be there in each city; appertain and defend may be missing.
    /// </summary>
    public static IEnumerable<TableProblem> Cities(TableSet tables)
    {
        var persons = tables.Persons.Rows.Values.Select(person => person.getName()).ToHashSet();
        foreach (var (chapter, table) in tables.Cities)
            foreach (var (key, city) in table.Rows)
            {
                // Stays null when the chapter has no such part. The test below then reports the
                // city just as it does one whose cell is empty.
                var map = tables.Maps.FirstOrDefault(map => map.Chapter == chapter && map.Part == city.C_Part);
                if (city.pos is not [int x, int y] || map?.Has((x, y)) != true)
                    yield return table.Problem(key, "pos",
                        $"part {city.C_Part} has no place at ({string.Join(", ", city.pos)}).");
                // First can't fail, since the city matches itself at least. Of three cities on one
                // cell the second and the third are reported, both naming the first.
                if (table.Rows.First(other => other.Value.C_Part == city.C_Part && other.Value.pos.SequenceEqual(city.pos)).Key is var first && first != key)
                    yield return table.Problem(key, "pos", $"row {first} lies there already.");
                // -1 marks a city without an inside. Any other number must be a part of the same
                // chapter; a part of that number in another chapter doesn't count.
                if (city.ToPart != -1 && tables.Maps.All(inside => inside.Chapter != chapter || inside.Part != city.ToPart))
                    yield return table.Problem(key, "ToPart",
                        $"chapter {chapter} has no part {city.ToPart}. Write -1 for a city that can't be entered.");
                foreach (string name in (city.appertain ?? []).Concat(city.defend ?? []).Concat(city.reserve.Keys).Where(name => !persons.Contains(name)))
                    yield return table.Problem(key, "defend",
                        $"no person is called \"{name}\"." + Nearest.Hint(name, persons));
            }
    }

    /// <summary>
    /// Cells to which a word of a menu sends the player: 前往_2_x_1_y_0, several of them joined by "~".
    /// </summary>
    public static IEnumerable<(int Part, (int x, int y) Cell)> WalksOf(string word) =>
        from walk in word.Replace(Home, "前往", StringComparison.Ordinal).Split('~')
        let target = walk.StartsWith(Walk, StringComparison.Ordinal) ? walk[Walk.Length..]
            : walk.StartsWith(WalkAndEnd, StringComparison.Ordinal) ? walk[WalkAndEnd.Length..] : null
        where target != null
        let cut = target.IndexOf('_')
        where cut > 0 && int.TryParse(target[..cut], out _) && MapPart.Key(target[(cut + 1)..]) != null
        select (int.Parse(target[..cut], CultureInfo.InvariantCulture), MapPart.Key(target[(cut + 1)..])!.Value);

    /// <summary>Is this a turn of the chapter?</summary>
    public static bool IsDay(int day, int chapter) => day == 1 || StoryChecks.IsTurn(day) && chapter switch
    {
        1 => day <= 31,
        2 => day is >= 31 and <= 901,
        3 => day >= 931,
        _ => true,
    };

    /// <summary>Where the player comes into a part: its own start, a dungeon's, or his faction's city.</summary>
    static IEnumerable<(int x, int y)> StartsOf(TableSet tables, MapPart map)
    {
        // The cases go by precedence: a start that ExploreManage knows wins over the rest, and a
        // part from OwnPart on begins at (0, 0) without a look at the dungeons.
        if (ExploreManage.StartOf(map.Chapter, map.Part) is { } start) return [start];
        if (map.Part >= OwnPart) return [(0, 0)];
        var dungeon = tables.Dungeons.Rows.Values.FirstOrDefault(dungeon => dungeon.CPart == map.Part);
        // Each city of the part is a possible start, since the faction isn't known here. The
        // pattern on pos lets only pairs through, which the two index reads need. Without such a
        // city there is no start at all.
        if (map.Part == 2) return tables.Cities[map.Chapter].Rows.Values.Where(city => city.C_Part == map.Part && city.pos is [_, _]).Select(city => (city.pos[0], city.pos[1]));
        return [dungeon?.pos is [int x, int y] ? (x, y) : (0, 4)];
    }

    /// <summary>
    /// Column names carry no minus sign: 3 becomes X3, 0 becomes X0 and -3 becomes X_3.
    /// </summary>
    static string Column(int x) => x < 0 ? $"X_{-x}" : $"X{x}";
}

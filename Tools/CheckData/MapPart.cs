namespace Varnok.Tools;

/// <summary>One part of a chapter's map: its places, who stands there when, who they are and what they say.</summary>
public sealed record MapPart(int Chapter, int Part, Table<ExplorePlacePosOne_D> Places, Table<ExplorePosC_One_D> Schedules,
    Table<CharacterOne_D> Persons, Table<MC_ActionOne_D> Menus)
{
    /// <summary>The part's places by cell, each with its row; a cell that cannot be read is left out.</summary>
    public Dictionary<(int x, int y), (string Row, ExploreOne_D Place)> Cells { get; } = [];

    /// <summary>Whom all parts of the chapter know, when there is a table of them.</summary>
    public Table<CharacterOne_D>? Everywhere { get; init; }

    /// <summary>Whom the part knows.</summary>
    public HashSet<string> Names => [.. Persons.Rows.Values.Concat(Everywhere?.Rows.Values.AsEnumerable() ?? []).Select(person => person.name ?? "")];

    /// <summary>Somebody draws it in the game's editor.</summary>
    public bool IsOwn => Part < 0;

    /// <summary>Reads the cells and tells which rows can't be read.</summary>
    public IEnumerable<TableProblem> ReadCells()
    {
        Cells.Clear();
        foreach (var (key, row) in Places.Rows)
        {
            string? fault = null;
            try { row.init(); }
            catch (Exception problem) when (problem is FormatException or Newtonsoft.Json.JsonException) { fault = problem.Message; }
            if (fault != null) yield return Places.Problem(key, "X", fault);
            foreach (var place in row.listD)
                if (!Cells.TryAdd(place.m_vPos, (key, place)))
                    yield return Places.Problem(key, "id", $"{ExploreManage.getPosS(place.m_vPos)} has a place already, in row {Cells[place.m_vPos].Row}.");
        }
    }

    public bool Has((int x, int y) cell) => Cells.ContainsKey(cell);

    /// <summary>Everywhere one can walk to from these cells.</summary>
    public HashSet<(int x, int y)> ReachableFrom(IEnumerable<(int x, int y)> starts)
    {
        HashSet<(int x, int y)> seen = [.. starts.Where(Has)];
        Queue<(int x, int y)> open = new(seen);
        while (open.TryDequeue(out var cell))
        {
            var here = Cells[cell].Place;
            foreach (var next in ExploreManage.getRoundPos(cell).Where(next => Has(next) && here.IsJoined(Cells[next].Place)))
                if (seen.Add(next)) open.Enqueue(next);
            if (Key(here.over_to_pos) is { } further && Has(further) && seen.Add(further)) open.Enqueue(further);
        }
        return seen;
    }

    /// <summary>The cell of a position key; null for any other text.</summary>
    public static (int x, int y)? Key(string key)
    {
        try { return ExploreManage.getVecFromS(key); }
        catch (FormatException) { return null; }
    }
}

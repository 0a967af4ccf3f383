namespace Varnok.Tools;

/// <summary>
/// The cards of one part of the map: who stands there, and which of his menus somebody can get to see.
/// </summary>
/// <param name="file">The table that its menus come from.</param>
/// <param name="own">The nodes that this table itself has.</param>
/// <param name="nodes">All of them, with those that belong to every map.</param>
/// <param name="schedule">Who stands there when.</param>
sealed class Cards(string file, IReadOnlyCollection<string> own, OrderedDictionary<string, MC_ActionOne_D> nodes, IReadOnlyCollection<ExplorePosC_One_D> schedule)
{
    const int Gone = 9999;

    readonly HashSet<string> reached = [], run = [];

    public string File => file;

    public IEnumerable<MC_ActionOne_D> Reached => reached.Select(id => nodes[id]);

    public IEnumerable<string> Lost => own.Where(id => !reached.Contains(id));

    /// <summary>The part's menus as the game makes them: templates stand for whole menus.</summary>
    public static Cards Of(MapPart map, Table<MC_ActionOne_D> general)
    {
        MC_Action_D menus = new() { data = new(map.Menus.Rows) };
        foreach (var (id, node) in general.Rows) menus.data.TryAdd(id, node.Clone());
        foreach (var (id, node) in menus.data) node.id = id;
        foreach (var (id, entry) in map.Schedules.Rows) entry.id = id;
        ManageCharacterAction.init_ID(menus, id => map.Schedules.Rows.GetValueOrDefault(id));
        return new(map.Menus.File, [.. from row in map.Menus.Rows where row.Value.copyPos == null select row.Key],
            menus.data, [.. map.Schedules.Rows.Values]);
    }

    /// <summary>Cards that the game opens by their title.</summary>
    public static Cards Of(Table<MC_ActionOne_D> titled) => new(titled.File, titled.Rows.Keys, titled.Rows, []);

    /// <summary>Whoever can be met there now.</summary>
    public IEnumerable<ExplorePosC_One_D> Standing(Predicate<string> isTrue) => schedule.Where(entry =>
        entry.uDay != Gone && (!entry.isRunShow || run.Contains(entry.id!)) && (entry.ShowCondiK ?? []).TrueForAll(isTrue));

    /// <summary>Finds what can be seen now; true when that is more than before.</summary>
    /// <param name="isTrue">Can this condition come true?</param>
    /// <param name="isOpened">Does the game itself open this card?</param>
    /// <param name="moves">Entries of the schedule that a day runs.</param>
    public bool Look(Predicate<string> isTrue, Predicate<string> isOpened, IEnumerable<string> moves)
    {
        run.UnionWith(moves);
        int before = reached.Count;
        var people = Standing(isTrue).Select(entry => entry.name).ToHashSet();
        Queue<string> open = new(from node in nodes.Values
                                 where isOpened(node.id!) || schedule.Count == 0 && isOpened(node.name ?? "")
                                     || people.Contains(node.name) && (node.priorityName ?? []).TrueForAll(isTrue)
                                 select node.id);
        HashSet<string> seen = [];
        while (open.TryDequeue(out string? id))
        {
            if (!seen.Add(id) || !nodes.TryGetValue(id, out var node)) continue;
            reached.Add(id);
            foreach (string next in (node.resultTo ?? []).Concat(node.battleEndTo ?? []).Concat((node.costTo ?? []).Select(to => $"{to}"))) open.Enqueue(next);
            if (node.isJumpToWin)
                foreach (var other in nodes.Values.Where(other => other.name == node.name)) open.Enqueue(other.id!);
            run.UnionWith(node.posTo ?? []);
        }
        return reached.Count > before;
    }
}

namespace Varnok.Server;

/// <summary>The parts of the map as the tables have them: who stands where, and what his menus offer.</summary>
sealed class LifeMaps(Words words, Clock clock)
{
    readonly Dictionary<int, LifePart> parts = [];
    int day;
    readonly LifeMapMaker maker = new(words, clock);

    /// <summary>The map as a game needs it when no table has it.</summary>
    public GenMapSaveGo? Made(int part) => maker.Make(part);

    public LifePart Of(int part)
    {
        if (day != clock.Today) parts.Clear(); // one of them changes by the day
        day = clock.Today;
        if (parts.TryGetValue(part, out var known)) return known;
        maker.Make(part)?.Use();
        using var _ = new InCharge(part);
        var schedule = ExplorePosDataManage.loadData4D($"{Manage.OnlineChapter}/config_character_pos_{Manage.OnlineChapter}_{part}.json");
        ExplorePosDataManage.initD(schedule);
        var menus = new ManageCharacterAction();
        menus.init(Manage.getActionFileName(Manage.OnlineChapter, part));
        menus.initOver(schedule.data.GetValueOrDefault);
        return parts[part] = new(menus, schedule);
    }
}

/// <summary>One part of the map.</summary>
sealed record LifePart(ManageCharacterAction Menus, ExplorePosC_D Schedule)
{
    public MC_ActionOne_D? Node(string id) => Menus.getActionByID(id, isAllowNull: true);

    /// <summary>May somebody who stands there answer this menu so? A menu that belongs to nobody was opened by another one.</summary>
    /// <param name="from">The menu.</param>
    /// <param name="id">The answer's node.</param>
    /// <param name="at">Where he stands.</param>
    /// <param name="remembered">What he remembers.</param>
    /// <param name="done">Nodes that have happened: some people have gone since.</param>
    public bool Offers(MC_ActionOne_D from, string id, (int x, int y) at, ICollection<string> remembered, IEnumerable<string> done)
    {
        const string memory = "副本_";
        if (from.resultTo?.Exists(next => next == id || next + CharacterWin4XG.Thanks == id) != true) return false;
        if (from.priorityName?.Exists(word => word.StartsWith(memory, StringComparison.Ordinal) && !remembered.Contains(word)) == true) return false;
        if (string.IsNullOrEmpty(from.name)) return true;
        var ran = done.SelectMany(node => Node(node)?.posTo ?? []).ToHashSet();
        var gone = ran.Where(entry => Schedule.data.GetValueOrDefault(entry)?.isRemove == true).Concat(ran.SelectMany(entry => Schedule.data.GetValueOrDefault(entry)?.RemovePos ?? [])).ToHashSet();
        return Schedule.data.Values.Any(entry => entry.name == from.name && entry.m_vPos == at && !gone.Contains(entry.id ?? "") && (!entry.isRunShow || ran.Contains(entry.id ?? "")));
    }
}

namespace Varnok.Server;

/// <summary>The parts of the map as the tables have them: who stands where, and what his menus offer.</summary>
sealed class LifeMaps(Words words, Clock clock)
{
    readonly Dictionary<int, LifePart> parts = [];
    int day;
    readonly LifeMapMaker maker = new(words, clock);

    /// <summary>The map that was given to the game of whoever is away from home, and of which part. At midnight he still sees it.</summary>
    readonly Dictionary<int, (int Part, LifePart Map)> given = [];

    /// <summary>The maps are the same for everybody: whoever asks first brings neither his name nor his family into them.</summary>
    readonly SaveData nobody = new() { m_oPlayer = new() { Name = "player" } };

    /// <summary>The part where somebody is, as his game shows it.</summary>
    public LifePart Of(Character who) => given.TryGetValue(who.Id, out var known) && known.Part == who.Place ? known.Map : Of(who.Place);

    /// <summary>The part as it is today; from now on his game shows it so.</summary>
    public LifePart GiveTo(Character who, int part) => (given[who.Id] = (part, Of(part))).Map;

    /// <summary>He has gone: the map that he saw last is no longer around him.</summary>
    public void Forget(Character who)
    {
        if (given.TryGetValue(who.Id, out var known) && known.Part != who.Place) given.Remove(who.Id);
    }

    /// <summary>Is there such a part? Somebody may have gone to sleep where a newer version has no place any more.</summary>
    public bool Has(int part)
    {
        try { _ = Of(part); return true; }
        catch (TableException) { return false; }
    }

    public LifePart Of(int part)
    {
        if (day != clock.Today) parts.Clear(); // one of them changes by the day
        day = clock.Today;
        if (parts.TryGetValue(part, out var known)) return known;
        var (made, again) = (maker.Make(part), maker.Make(part, isKnown: true));
        made?.Use();
        using var _ = new InCharge(nobody, part);
        var schedule = ExplorePosDataManage.loadData4D($"{Manage.OnlineChapter}/config_character_pos_{Manage.OnlineChapter}_{part}.json");
        ExplorePosDataManage.initD(schedule);
        var menus = new ManageCharacterAction();
        menus.init(Manage.getActionFileName(Manage.OnlineChapter, part));
        menus.initOver(schedule.data.GetValueOrDefault);
        return parts[part] = new(
            menus,
            schedule,
            ManageExploreData.loadPlaceData($"{Manage.OnlineChapter}/config_place_pos_{Manage.OnlineChapter}_{part}.json"))
        { Made = made, Known = again, WayIn = FuBenD_Ma.GI().getD4ID($"{part}")?.pos is [var x, var y] ? (x, y) : default, IsIllusion = $"{part}" == FuBenD_Ma.IllusionRealm };
    }
}

/// <summary>One part of the map.</summary>
sealed record LifePart(ManageCharacterAction Menus, ExplorePosC_D Schedule, ExplorePlacePos_D Places)
{
    /// <summary>The map as a game needs it when no table has it.</summary>
    public GenMapSaveGo? Made { get; init; }

    /// <summary>The same for somebody who has been at its end before.</summary>
    public GenMapSaveGo? Known { get; init; }

    public MC_ActionOne_D? Node(string id) => Menus.getActionByID(id, isAllowNull: true);

    /// <summary>What all answers here lead to.</summary>
    readonly HashSet<string> words = [.. Menus.m_oData.data.Values.SelectMany(answer => answer.rewardName ?? [])];

    /// <summary>Somebody here gives an answer that leads to this.</summary>
    public bool HasAnswer(string word) => words.Contains(word);

    const string Memory = "副本_", Day = "Day";

    /// <summary>Where a dungeon begins.</summary>
    public (int x, int y) WayIn { get; init; }

    /// <summary>There nobody gets past whoever waits for him to the next one.</summary>
    public bool IsIllusion { get; init; }

    /// <summary>The menus that lead to each one.</summary>
    readonly ILookup<string, MC_ActionOne_D> above =
        (from menu in Menus.m_oData.data.Values from next in menu.resultTo ?? [] select (next, menu))
            .ToLookup(one => one.next, one => one.menu);

    /// <summary>May somebody who stands there answer this menu so?</summary>
    /// <param name="from">The menu.</param>
    /// <param name="id">The answer's node.</param>
    /// <param name="at">Where he stands.</param>
    /// <param name="remembered">What he remembers, and the day where days count.</param>
    /// <param name="done">Nodes that have happened: some people have gone since.</param>
    public bool Offers(MC_ActionOne_D from, string id, (int x, int y) at, ICollection<string> remembered, IEnumerable<string> done)
    {
        if (from.resultTo?.Exists(next => next == id || next + CharacterWin4XG.Thanks == id) != true) return false;
        var ran = done.SelectMany(node => Node(node)?.posTo ?? []).ToHashSet();
        var gone = ran.Where(entry => Schedule.data.GetValueOrDefault(entry)?.isRemove == true)
            .Concat(ran.SelectMany(entry => Schedule.data.GetValueOrDefault(entry)?.RemovePos ?? []))
            .ToHashSet();
        var there = Schedule.data.Values
            .Where(entry => !gone.Contains(entry.id ?? "") && (!entry.isRunShow || ran.Contains(entry.id ?? "")) && IsShown(entry, remembered)).ToList();
        return IsOpen(from, there.Where(entry => entry.m_vPos == at).Select(entry => entry.name).ToHashSet(), remembered, [])
            && IsReached(at, there);
    }

    /// <summary>He has come, and nothing that was done has called him away.</summary>
    static bool IsShown(ExplorePosC_One_D entry, ICollection<string> remembered) =>
        entry.ShowCondiK?.TrueForAll(remembered.Contains) != false
        && !(entry.UnShowCondiK is { Count: > 0 } away && away.TrueForAll(remembered.Contains));

    /// <summary>Can one walk there from the way in? The game walks without telling, and an altered one would begin at the end.</summary>
    bool IsReached((int x, int y) at, List<ExplorePosC_One_D> there)
    {
        var barred = there.Where(entry => entry.m_vStopToPos.x != ExplorePosC_One_D.Nowhere).Select(entry => (entry.m_vPos, entry.m_vStopToPos)).ToHashSet();
        var held = there.Select(entry => entry.m_vPos).Where(cell => IsIllusion && cell != WayIn).ToHashSet();
        if (barred.Count + held.Count == 0) return true;
        HashSet<(int x, int y)> reached = [WayIn];
        var ends = new Queue<(int x, int y)>(reached);
        while (!reached.Contains(at) && ends.TryDequeue(out var end))
            foreach (var next in ((int x, int y)[])[(end.x, end.y - 1), (end.x, end.y + 1), (end.x - 1, end.y), (end.x + 1, end.y)])
                if (Places.pos_data.ContainsKey(PlaceKey.Of(next)) && !IsBarred(end, next) && reached.Add(next)) ends.Enqueue(next);
        return reached.Contains(at);

        bool IsBarred((int x, int y) from, (int x, int y) to) => barred.Contains((from, to)) || held.Contains(from) && held.Contains(to);
    }

    /// <summary>Whoever comes on a day brings a menu that belongs to it.</summary>
    public IEnumerable<MC_ActionOne_D> DueOn(string day) =>
        Menus.m_oData.data.Values.Where(menu => menu.posTo != null && menu.priorityName?.Contains(day) == true);

    /// <summary>Does this person, who stands somewhere in this part, offer the answer?</summary>
    public bool Speaks(string name, string id, ICollection<string> remembered) =>
        Schedule.data.Values.Any(entry => entry.name == name && IsShown(entry, remembered)) && above[id].Any(menu => IsOpen(menu, [name], remembered, []));

    /// <summary>Its owner is here and speaks of it. A menu that belongs to nobody was opened by another one.</summary>
    bool IsOpen(MC_ActionOne_D menu, HashSet<string?> here, ICollection<string> remembered, HashSet<MC_ActionOne_D> seen) =>
        seen.Add(menu)
        && menu.priorityName?.Exists(word =>
            (word.StartsWith(Memory, StringComparison.Ordinal) || word.StartsWith(Day, StringComparison.Ordinal))
            && !remembered.Contains(word)) != true
        && (string.IsNullOrEmpty(menu.name)
            ? above[menu.id ?? ""].Any(one => IsOpen(one, here, remembered, seen))
            : here.Contains(menu.name));
}

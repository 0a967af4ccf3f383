namespace Varnok.Server;

/// <summary>The parts of the map as the tables have them: who stands where, and what his menus offer.</summary>
sealed class LifeMaps
{
    readonly Dictionary<int, LifePart> parts = [];

    public LifePart Of(int part)
    {
        if (parts.TryGetValue(part, out var known)) return known;
        (Manage.GI().m_uNowChapter, Manage.GI().m_uChapterPart) = (Manage.OnlineChapter, part);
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
    public bool Offers(MC_ActionOne_D from, string id, (int x, int y) at, ICollection<string> remembered)
    {
        const string memory = "副本_";
        if (from.resultTo?.Contains(id) != true) return false;
        if (from.priorityName?.Exists(word => word.StartsWith(memory, StringComparison.Ordinal) && !remembered.Contains(word)) == true) return false;
        return string.IsNullOrEmpty(from.name) || Schedule.data.Values.Any(entry => entry.name == from.name && entry.m_vPos == at);
    }
}

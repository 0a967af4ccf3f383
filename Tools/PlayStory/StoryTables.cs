using System.Globalization;

namespace Varnok.Tools;

/// <summary>What the tables of a map hold: all that a player could come to.</summary>
static class StoryTables
{
    /// <param name="map">As <see cref="ExploreManage.MapName"/>: 1, or 2_4.</param>
    public static (List<string> Places, List<(string Id, string About)> Nodes) Of(string map)
    {
        using var story = new Story(seed: 1, "lazy");
        story.Begin();
        var numbers = map.Split('_').Select(number => int.Parse(number, CultureInfo.InvariantCulture)).ToArray();
        var (chapter, part) = (numbers[0], numbers.ElementAtOrDefault(1));
        CharacterManage.GI().start(chapter, part);
        var menus = ManageCharacterAction.GI().getInitD(isClone: false);
        Dictionary<string, string> answers = []; // what the player tapped to come there
        foreach (var menu in menus.Values)
            foreach (var (answer, id) in (menu.actionText ?? []).Zip(menu.resultTo ?? [])) answers.TryAdd(id, answer);
        var places = ManageExploreData.loadPlaceData(ExploreManage.getFileName("config_place_pos", chapter, part));
        return ([.. places.pos_data.Values.Where(place => place.over_to_pos.Length == 0).Select(place => place.name)],
            [.. menus.Values.Select(node => (node.id!, node.name ?? answers.GetValueOrDefault(node.id!, "")))]);
    }
}

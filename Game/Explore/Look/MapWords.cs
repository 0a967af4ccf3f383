namespace Varnok;

/// <summary>The words by which a map finds its looks: a woodcut for every place, a mood for the land.</summary>
public sealed class MapWords
{
    public const string WoodcutFile = "General/config_map_woodcut.json", MoodFile = "General/config_map_mood.json";

    /// <summary>Serves a place of which no word speaks.</summary>
    public const string AnyPlace = "亭";

    MapWoodcutD woodcuts = new();
    MapMoodD moods = new();

    public static MapWords GI() => Session.Current.MapWords;

    public void Init()
    {
        woodcuts = Manage.getWords<MapWoodcutD>(WoodcutFile);
        moods = Manage.getWords<MapMoodD>(MoodFile);
    }

    /// <summary>
    /// The woodcut of a place: one of its own, else its icon's, else the one its name speaks of. Whoever draws a map himself chooses the
    /// icon with his own hand, and gets it. An icon that has the place's name in its own shows it as it is today (城门, 放着斗的城门).
    /// </summary>
    /// <param name="isDrawn">Is there a woodcut of that name?</param>
    public string Woodcut(string name, string icon, Func<string, bool> isDrawn)
    {
        if (KV.isEditMode && icon.Length > 0 && isDrawn(icon)) return icon;
        if (isDrawn(name)) return icon.Contains(name) && isDrawn(icon) ? icon : name;
        var spoken = woodcuts.data.Values.FirstOrDefault(row => row.words.Any(name.Contains))?.picture ?? AnyPlace;
        return icon.Length > 0 && isDrawn(icon) && !woodcuts.data.Values.Any(row => row.picture == icon && row.yields_to.Contains(spoken)) ? icon : spoken;
    }

    /// <summary>
    /// The mood of a map, by its name (100_12) and its places. Those without a name have no say. Whoever draws a map himself doesn't
    /// want one snowy slope to bring winter over his village.
    /// </summary>
    public string Mood(string map, IReadOnlyCollection<MapSpot> spots)
    {
        List<MapSpot> named = [.. spots.Where(spot => spot.Name != MapSpot.Unnamed)];
        var heard = moods.data.Values.Where(mood => !KV.isEditMode || mood.IsPlain(named)).MaxBy(mood => mood.Share(named));
        return (moods.data.Values.FirstOrDefault(mood => mood.maps.Contains(map)) ?? heard)?.name ?? "";
    }

    public sealed class MapWoodcutD { public OrderedDictionary<string, MapWoodcutOneD> data = []; }

    public sealed class MapMoodD { public OrderedDictionary<string, MapMoodOneD> data = []; }
}

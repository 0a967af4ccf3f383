namespace Varnok;

/// <summary>What a map says about one of its places.</summary>
public readonly record struct PlaceWords(string Name, string Text, string Icon);

// How any map finds its woodcuts and its ground, also one that somebody has just made.
public sealed partial class Looks
{
    const string AnyPlace = "亭", AnyGround = "村";

    WoodcutLook[] woodcuts = [];
    GroundLook[] grounds = [];

    /// <summary>The woodcut of a place: one of its own, else its icon's, else what its name speaks of.</summary>
    /// <param name="isDrawn">Is there a woodcut of that name?</param>
    public string Woodcut(string name, string icon, Func<string, bool> isDrawn)
    {
        if (isDrawn(name)) return name;
        var spoken = woodcuts.FirstOrDefault(woodcut => woodcut.words.Exists(name.Contains));
        return icon.Length > 0 && isDrawn(icon) && spoken?.finerThan.Contains(icon) != true ? icon : spoken?.mark ?? AnyPlace;
    }

    /// <summary>The mood of a map's ground: what its places speak of most.</summary>
    public string Ground(string map, IReadOnlyCollection<PlaceWords> places) =>
        (grounds.FirstOrDefault(ground => ground.maps.Contains(map)) ?? grounds.MaxBy(ground => Score(ground, places)))?.name ?? AnyGround;

    static double Score(GroundLook ground, IReadOnlyCollection<PlaceWords> places)
    {
        double speaking = places.Count(place => ground.words.Exists(Heard(ground, place).Contains)) / (double)Math.Max(1, places.Count);
        bool isSure = ground.sure.Length > 0 && places.Any(place => place.Icon == ground.sure || place.Name.EndsWith(ground.sure, StringComparison.Ordinal));
        return ground.start + speaking * ground.weight + (isSure ? 1 : 0);
    }

    static string Heard(GroundLook ground, PlaceWords place) => string.Join('\n', ground.heardIn.Select(part => part switch
    {
        "name" => place.Name,
        "text" => place.Text,
        "icon" => place.Icon,
        _ => "",
    }));
}

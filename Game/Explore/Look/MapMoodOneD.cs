namespace Varnok;

/// <summary>How the land of a map feels, and by what one hears it.</summary>
public sealed class MapMoodOneD
{
    public string id = "";
    public string name = "";
    /// <summary>The more places speak of one of them, the more the map is of this mood.</summary>
    public List<string> words = [];
    /// <summary>Where the words are looked for: in the names; 描述: in the descriptions too; 图标: in the icons.</summary>
    public string heard_in = "";
    /// <summary>How much the share of such places counts.</summary>
    public double weight;
    /// <summary>What a map has of this mood without any word.</summary>
    public double least;
    /// <summary>One place with this icon, or with this end of its name, and the map is all but decided.</summary>
    public string sign = "";
    /// <summary>Maps that are of this mood whatever their places say: 100_12.</summary>
    public List<string> maps = [];

    internal double Share(IReadOnlyCollection<MapSpot> spots) => least + Heard(spots) * weight + (IsShown(spots) ? 1 : 0);

    /// <summary>Most places speak of it, or nothing has to.</summary>
    internal bool IsPlain(IReadOnlyCollection<MapSpot> spots) => least > 0 || IsShown(spots) || Heard(spots) >= 0.5;

    double Heard(IReadOnlyCollection<MapSpot> spots) => spots.Count(spot => words.Any(Told(spot).Contains)) / (double)Math.Max(1, spots.Count);

    bool IsShown(IReadOnlyCollection<MapSpot> spots) =>
        sign.Length > 0 && spots.Any(spot => spot.Icon == sign || spot.Name.EndsWith(sign, StringComparison.Ordinal));

    string Told(MapSpot spot) => heard_in switch { "描述" => spot.Name + spot.Text, "图标" => spot.Icon, _ => spot.Name };
}

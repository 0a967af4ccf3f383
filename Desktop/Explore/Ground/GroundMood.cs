namespace Varnok.Desktop.Explore;

/// <summary>One kind of thing on a ground.</summary>
/// <param name="Kinds">Pieces by name; one of their variants at random.</param>
/// <param name="Many">How many on a million square units; what has no room is left out.</param>
/// <param name="Near">Least distance from places and paths.</param>
/// <param name="Far">Greatest distance from them.</param>
/// <param name="Above">Least height of the land, -1 to 1.</param>
/// <param name="Below">Greatest height.</param>
/// <param name="IsRange">They may stand before one another.</param>
/// <param name="Word">Only where the texts of the map have one of these characters.</param>
/// <param name="Chance">How many maps of this mood have it.</param>
public sealed record Sowing(string Kinds, double Many, int Near = 0, int Far = 9999, double Small = 0.85, double Large = 1.1,
    bool IsFlat = false, double Above = -9, double Below = 9, bool IsRange = false, string Word = "", double Chance = 1);

/// <summary>How the land of a map feels.</summary>
/// <param name="Papers">Colours from north to south; a map takes one row.</param>
/// <param name="Washes">Soft patches.</param>
/// <param name="Water">Body and dark edge of rivers; none: it's dry.</param>
public sealed record GroundMood(string Name, string[][] Papers, string[] Washes, string[]? Water, Sowing[] Sowings)
{
    const string People = "人", Lanterns = "灯串", Grass = "草", LaneInAutumn = "巷秋";

    /// <summary>No river passes a town that has to dig for its water, and nobody grows rice there.</summary>
    const string DryWell = "干井";

    /// <summary>Then nobody walks in the streets, either.</summary>
    const string NobodyHome = "家家没人";

    /// <summary>Nobody has hung lanterns in such a street, nor anywhere near it.</summary>
    const string NoLamps = "没灯的街";

    /// <summary>The same, where there is no water: wheat instead of rice.</summary>
    public static Sowing Dry(Sowing sowing) => sowing.Kinds == "水田" ? sowing with { Kinds = "麦田" } : sowing;

    /// <summary>Snow lies on the land and on whatever stands there.</summary>
    public bool IsSnowy { get; private init; }

    /// <summary>
    /// The same land in another season: blossoms are for spring and red leaves for autumn. Where nothing grows it stays
    /// as it is.
    /// </summary>
    public GroundMood In(string season)
    {
        if (season.Length == 0 || Name is not ("村" or "野" or "城" or "山")) return this;
        Sowing[] grown =
        [
            .. from sowing in Sowings
               where sowing.Kinds is not "花" || season == "春"
               where sowing.Kinds is not "秋" || season == "秋"
               select sowing.Kinds == LaneInAutumn && season != "秋" ? sowing with { Kinds = "巷树" } : sowing,
        ];
        if (season != TimeManage.Winter) return this with { Sowings = grown };
        return this with
        {
            IsSnowy = true,
            Papers = All[^1].Papers,
            Washes = All[^1].Washes,
            Sowings = [.. grown.Where(sowing => sowing.Kinds is not ("牛" or Grass))],
        };
    }

    /// <summary>What is there by day, and leaves its place empty now.</summary>
    public string[] Gone { get; private init; } = [];

    /// <summary>The same land when everybody has gone to bed and the lanterns are in.</summary>
    public GroundMood Asleep() => this with { Gone = [People, Lanterns] };

    public static readonly GroundMood[] All =
    [
        new("村",
            [["#dfe3d4", "#e6e5cf", "#e6e0c0", "#e4dab4"], ["#dde4d6", "#e0e6cc", "#e3e4c2", "#dcdcb2"], ["#e6e2d2", "#ebe2c6", "#ebdcb8", "#e6d3a8"]],
            ["#b9c78e", "#e3d08f", "#a9c08e"], ["#9dbfba", "#4f7f86"],
            [
                new("远", 8, 90, Above: 0.35, IsRange: true), new("峰", 26, 34, Small: 0.6, Above: 0.35, IsRange: true),
                new("竹", 14, 2, 200, Above: 0, Word: "竹"), new("盐田", 10, 4, 160, 0.7, 0.9, true, Below: 0, Word: "盐"),
                new("水田", 22, 2, 260, 0.66, 1.05, true, Below: 0.2), new("麦田", 20, 2, 260, 0.66, 1.05, true, Below: 0.3),
                new("林", 8, 20, Above: 0.1, Small: 0.7), new("屋子", 3, 30, 260, 0.7, 0.9, Below: 0.3),
                new("树", 26, 0, Small: 0.6), new("秋", 5, 0, Small: 0.6, Chance: 0.6), new("花", 6, 0, Small: 0.7, Chance: 0.7), new("牛", 1.6, 2),
                new(People, 4, 0), new("石", 4, 0), new(Grass, 60, IsFlat: true),
            ]),
        new("野",
            [["#dbe2da", "#e3e4d0", "#ebe3c6", "#e8ddbe"], ["#d9e2dd", "#dde4d2", "#e2e4c8", "#e6dfc0"], ["#e3ddd0", "#e9dec4", "#ecd9b4", "#e6d0a4"]],
            ["#bccb98", "#dcc98a", "#b3c79c"], ["#9fc0bd", "#4a7a84"],
            [
                new("远", 8, 60, Above: 0.3, IsRange: true), new("峰", 40, 24, Small: 0.5, Large: 1, Above: 0.24, IsRange: true),
                new("赭", 16, 24, Small: 0.55, Large: 0.9, Below: -0.5, IsRange: true, Chance: 0.7), new("林", 18, 2, Small: 0.55, Large: 0.9, Above: -0.1),
                new("水田", 8, 2, 160, 0.55, 0.8, true, Below: 0.1), new("麦田", 8, 2, 160, 0.55, 0.8, true, Below: 0.1),
                new("盐田", 5, 2, 160, 0.55, 0.75, true, Below: 0, Word: "盐"),
                new("屋子", 2, 12, 200, 0.55, 0.7, Below: 0.2), new("树", 14, 0, Small: 0.45, Large: 0.7), new("秋", 6, 0, Small: 0.45, Large: 0.7, Chance: 0.5),
                new("鹤", 1.4, 30), new("石", 3, 0), new(People, 1.6, 0), new(Grass, 44, IsFlat: true),
            ]),
        new("城",
            [["#e0e0d6", "#e6e2d0", "#e8dec6", "#e6d8ba"], ["#dde0dc", "#e0e0d6", "#e3ded0", "#dfd8c4"], ["#e8dfd2", "#ecdfca", "#ead6b8", "#e3cca8"]],
            ["#d6cdb0", "#c9cfb4", "#e0d0a4"], ["#9dbfba", "#5a7f84"],
            [
                new(Lanterns, 5, 0, 90, 0.7, 0.9), new("巷树", 14, 0, Small: 0.6, Large: 1), new(LaneInAutumn, 10, 0, Small: 0.6, Large: 1),
                new("花", 6, 0, 160, 0.6, 0.8, Chance: 0.5),
                new("竹", 6, 0, 160, 0.5, 0.7, Word: "竹"), new(People, 8, 0, 90),
            ]),
        new("山",
            [["#d3ddda", "#dbe1d4", "#dcdfc6", "#cfd3b4"], ["#d9dedd", "#dcdfda", "#dad9c8", "#cdc9ae"], ["#e3ded4", "#e6dccb", "#dccfb2", "#cdc39c"]],
            ["#a9bc94", "#c9cba0", "#93a99a"], ["#b9d2cc", "#4a727a"],
            [
                new("瀑", 2.6, 16, Small: 0.8), new("远", 8, 40, Above: 0.2, IsRange: true),
                new("峰", 34, 20, Small: 0.7, Large: 1.2, Above: 0.12, IsRange: true), new("岩", 30, 6, Small: 0.6, Large: 1.15, Below: 0.12, IsRange: true),
                new("云", 10, 0, Small: 0.5, Large: 0.9), new("松", 34, 0, Small: 0.5, Large: 0.9), new("秋", 8, 0, Small: 0.5, Large: 0.8, Chance: 0.6),
                new("石", 18, 0), new("鹤", 2, 20), new(Grass, 50, IsFlat: true),
            ]),
        new("雾",
            [["#c9d1d3", "#d3d8d6", "#dbdcd4", "#cfd2ca"], ["#cfcdd6", "#d8d5d9", "#dedad6", "#d2cdcc"],
                ["#c6d1cb", "#d0d9d0", "#d9ddd0", "#c9d0c2"], ["#d6cfc4", "#dcd6c9", "#e0dacb", "#d1c9b8"]],
            ["#f4f3ec", "#aebcc0", "#ffffff"], ["#b6c6c9", "#7f949b"],
            [
                new("影", 34, 14, Small: 0.6, Large: 1.15, Above: 0.1, IsRange: true), new("青坊", 12, 2, Small: 0.7, Large: 0.9, Word: "巷", Below: 0.2),
                new("盐田", 12, 2, Small: 0.7, Large: 0.9, IsFlat: true, Word: "盐"), new("麦田", 16, 2, Small: 0.7, Large: 1, IsFlat: true, Word: "稻", Below: 0.3),
                new("空门", 2.4, 4, Small: 0.7, Below: 0.2), new("孤灯", 4, 4, Small: 0.7, Word: "灯"), new("雪松", 14, 2, Word: "雪", Small: 0.6, Large: 0.8),
                new("枯", 18, 0, Small: 0.6, Below: 0.3), new("舟", 2, 4, Below: 0), new("苇", 30, 0, Below: -0.05),
                new("石", 8, 0), new("云", 16, 0, Small: 0.5, Large: 1), new("脚印", 12, 0, IsFlat: true),
            ]),
        new("云",
            [["#a9c3c6", "#c6d8d4", "#e3e6d8", "#f1ead6"], ["#b3bfd0", "#cfd3da", "#e9e0d8", "#f3e3cc"], ["#9dbcc6", "#b9d0d3", "#d3e0da", "#e6ead8"]],
            ["#fbf6e6", "#f6e6c6", "#ffffff"], null,
            [
                new("峰", 16, 40, Small: 0.6, Large: 1.1, Above: 0.2, IsRange: true), new("礁", 8, 6, Small: 0.7, Large: 1.1), new("星", 6, 6, Word: "星"),
                new("云", 60, 0, Small: 0.6, Large: 1.3, Below: 0.3, IsRange: true), new("云", 14, 0, Small: 0.4, Large: 0.8), new("鹤", 5, 2, Small: 0.7),
            ]),
        new("厨",
            [["#efe6d2", "#efdfc0", "#ebd3a8", "#e6c998"], ["#f0e9da", "#efe2c8", "#ead6b4", "#e3cca6"]],
            ["#fff8e8", "#f6dca8", "#fffaf0"], null,
            [
                new("碗山", 12, 20, Small: 0.55, Large: 1, Above: 0), new("包子", 10, 24, Small: 0.5, Large: 1, Below: -0.1, IsRange: true),
                new("蒸笼", 4, 14, Small: 0.55, Large: 0.9), new("汤", 2.4, 6, Small: 0.6, Large: 1, IsFlat: true),
                new("葱", 20, 0, Small: 0.4, Large: 0.9, Below: 0.3), new("酱坛", 9, 0, Small: 0.4, Large: 0.7),
                new("姜", 16, 0, Small: 0.4, Large: 0.75), new("筷", 3, 0, Small: 0.6, Large: 1, IsFlat: true), new("云", 14, 0, Small: 0.5), new(People, 4, 0, 160),
            ]),
        new("焦",
            [["#cfc4b6", "#c6b6a2", "#bda68e", "#b3967c"], ["#c9c4bd", "#bfb5aa", "#b3a594", "#a8937e"], ["#d1bfae", "#c9ad96", "#bf9b80", "#b38a6c"]],
            ["#7d6a5c", "#d98f5a", "#6d6560"], null,
            [
                new("焦山", 30, 30, Small: 0.5, Large: 1, Above: 0.12, IsRange: true), new("赭", 8, 24, Small: 0.5, Large: 0.9, Below: 0.1, IsRange: true),
                new("火缝", 16, 4, Small: 0.6, Large: 1.1, IsFlat: true), new("焦木", 40, 0, Small: 0.45, Large: 0.85), new("石", 16, 0),
            ]),
        new("雷",
            [["#b9bcc0", "#b3b1ae", "#ada599", "#a39884"], ["#b3b9c3", "#acaeb1", "#a8a49c", "#a09886"]],
            ["#7d8594", "#d3c99a", "#66686c"], null,
            [
                new("焦山", 24, 30, Small: 0.5, Large: 1, Above: 0.2, IsRange: true), new("雷云", 14, 6, Small: 0.6, Large: 1),
                new("焦木", 44, 0, Small: 0.45, Large: 0.85), new("石", 14, 0),
            ]),
        new("水",
            [["#c3dcdc", "#b3d3d4", "#a6cbce", "#9bc3c9"], ["#cbdedb", "#bcd7d2", "#aecfcb", "#a3c7c6"], ["#c0d6df", "#b0cbd6", "#a3c2cf", "#98bac9"]],
            ["#e3f0ec", "#86b3bd", "#f1f7f2"], null,
            [
                new("远", 8, 60, Above: 0.3, IsRange: true), new("舟", 3, 6), new("荷", 16, 2, Small: 0.6, Large: 1, IsFlat: true), new("苇", 26, 0, Small: 0.7),
                new("石", 10, 0), new("鸭", 3, 4), new("鹤", 1.6, 20), new("水纹", 60, 0, Small: 0.6, Large: 1.1, IsFlat: true),
            ]),
        new("暗",
            [["#566070", "#485263", "#3d4656", "#343c4a"], ["#585a70", "#4b4d62", "#3f4155", "#353748"]],
            ["#2f3745", "#66728a", "#262d39"], null,
            [
                new("黑山", 34, 20, Small: 0.5, Large: 1.05, Above: 0.05, IsRange: true), new("黑树", 34, 0, Small: 0.5, Large: 0.9), new("眼", 9, 2, Small: 0.6, Large: 0.9),
            ]),
        new("雪",
            [["#dbe4ea", "#e6ecee", "#eff1ee", "#eef0ea"], ["#d9dfe9", "#e3e7ee", "#edeef0", "#f1efea"], ["#e0e6e6", "#eaeeea", "#f2f1e8", "#efebe0"]],
            ["#ffffff", "#c9d8e1", "#ffffff"], ["#cfe2ea", "#7fa0b3"],
            [
                new("雪峰", 40, 20, Small: 0.55, Large: 1.1, Above: 0.14, IsRange: true), new("桦", 12, 2, Small: 0.7, Below: -0.35),
                new("屋子", 1, 20, 260, 0.7, 0.8, Below: 0.2), new("雪松", 44, 0, Small: 0.55, Large: 1, Above: -0.3), new("枯", 7, 0, Small: 0.5, Large: 0.7),
                new("石", 4, 0), new("雪丘", 34, 0, Small: 0.6, IsFlat: true), new("脚印", 9, 0, IsFlat: true),
            ]),
    ];

    /// <summary>What the places of a map speak of.</summary>
    public static GroundMood Of(string map, IReadOnlyCollection<MapSpot> spots)
    {
        var heard = MapWords.GI().Mood(map, spots);
        var mood = All.FirstOrDefault(mood => mood.Name == heard) ?? All[0];
        if (spots.Any(spot => spot.Text.Contains(NobodyHome, StringComparison.Ordinal))) mood = mood with { Sowings = [.. mood.Sowings.Where(sowing => sowing.Kinds != People)] };
        if (spots.Any(spot => spot.Icon == NoLamps)) mood = mood with { Gone = [Lanterns] };
        return spots.Any(spot => spot.Icon == DryWell) ? mood with { Water = null, Sowings = [.. mood.Sowings.Select(Dry)] } : mood;
    }
}

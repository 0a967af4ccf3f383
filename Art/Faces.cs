using System.Collections.Concurrent;
using System.Globalization;
using System.Text.RegularExpressions;

namespace Varnok.Art;

public enum Age { 小, 中, 老 }

/// <summary>One identity: what stays the same for a whole life.</summary>
public sealed record Identity(string Id, string Hair, string Eyes, string Brow, string Robe, string Beard,
    string RobeColour, string Trim, string Accent, string HairColour, string Wash, string Motif, string Shave = "none");

/// <summary>Builds a portrait from layered SVG parts. A part keeps its standard colours, so that it can be
/// opened alone; the composer replaces those colours with the colours of the identity.</summary>
public static partial class Faces
{
    public static readonly Identity[] Men =
    [
        new("01", "swordsman",  "phoenix", "sword",  "plain",  "thin", "#44707e", "#e8dfc8", "#b23a2b", "#2b2d38", "#a3bfc0", "bamboo"),
        new("02", "cloth-cap",  "smile",   "calm",   "plain",  "thin", "#8a5a33", "#e3cf9f", "#5f9c84", "#33302f", "#d9b98c", "smoke", "moustache"),
        new("03", "daoist",     "almond",  "sword",  "cloak",  "long", "#35506b", "#dfe3dc", "#b23a2b", "#2b2d38", "#a9b9c9", "cloud"),
        new("04", "monk",       "smile",   "thick",  "monk",   "full", "#9c3f2c", "#e2c48d", "#b23a2b", "#4a4744", "#e0bd9a", "lotus"),
        new("05", "gold-crown", "phoenix", "sword",  "cloak",  "thin", "#5b3f6e", "#e6d3a8", "#8c4a86", "#26242f", "#c3b1cb", "moon"),
        new("06", "wild",       "sharp",   "thick",  "fur",    "full", "#6b4a36", "#dcc8a2", "#a8392a", "#3b2a25", "#cdb8a0", "peak", "stubble"),
        new("07", "scholar",    "almond",  "willow", "plain",  "long", "#7c8f86", "#f1ead8", "#5f7f8f", "#2b2d38", "#c6cfbf", "plum"),
        new("08", "loose",      "sharp",   "sword",  "armour", "thin", "#3a3440", "#8d2f2a", "#b3261e", "#8f2f2a", "#d3a49a", "flame"),
        new("09", "straw-hat",  "almond",  "calm",   "straw",  "full", "#4c6b5c", "#ddd0ac", "#a8663a", "#35343a", "#b3c7b4", "reed", "stubble"),
        new("10", "half-tied",  "band",    "calm",   "plain",  "thin", "#dfe3dc", "#8fa7a5", "#5f7f8f", "#3a3f4f", "#b9c9cf", "snow"),
    ];

    public static readonly Identity[] Women =
    [
        new("01", "double-buns",   "almond",  "willow", "plain",  "", "#d98f85", "#f6e8d6", "#b8392c", "#2b2d38", "#ecc6b8", "plum"),
        new("02", "ponytail",      "sharp",   "sword",  "armour", "", "#557d92", "#eef0e8", "#3f7286", "#2b2d38", "#a9c3cc", "peak"),
        new("03", "side-bun",      "almond",  "calm",   "plain",  "", "#5f8f72", "#ecdfbd", "#b23a2b", "#3a2f2c", "#b7cfb4", "bamboo"),
        new("04", "cloud-loops",   "phoenix", "willow", "cloak",  "", "#9fb4c8", "#f4ead6", "#b8455a", "#2a2a38", "#cbd3e0", "cloud"),
        new("05", "braid-scarf",   "smile",   "calm",   "plain",  "", "#a9702f", "#efdcb0", "#a8502a", "#4a3328", "#e2c597", "smoke"),
        new("06", "phoenix-crown", "phoenix", "willow", "cloak",  "", "#a23a34", "#edd9a3", "#c23a2b", "#211f28", "#e3b09a", "lotus"),
        new("07", "straight",      "sharp",   "willow", "fur",    "", "#3f4468", "#d9dbe6", "#6f7fb0", "#20222e", "#aeb4cf", "snow"),
        new("08", "waves",         "phoenix", "sword",  "armour", "", "#6f2438", "#e2b9a0", "#c2303a", "#7d2b26", "#dba79c", "flame"),
        new("09", "lotus-crown",   "almond",  "sword",  "cloak",  "", "#6c7f86", "#f2ecdd", "#b23a2b", "#33353f", "#c3cdc9", "moon"),
        new("10", "veil",          "phoenix", "willow", "plain",  "", "#3f7f80", "#dfe9df", "#b23a2b", "#2d2a33", "#a6cbc5", "reed"),
    ];

    public static string Folder { get; set; } = "";

    /// <summary>Two sexes, three ages, ten identities.</summary>
    public static IEnumerable<Picture> All() =>
        from sex in "男女" from age in new[] { "小", "", "老" } from id in Men
        let sprite = $"{sex}{age}{id.Id}"
        select new Picture($"人/{sprite}", () => Build(sprite), IsOpaque: true, Waver: 0.55f);

    /// <summary>How sex and age set the shared parts: all faces have one skull, so every hair style fits every age.
    /// A child has a smaller body, a lower head and larger eyes; an elder sinks a little.</summary>
    sealed record Pose(string Face, double Blush, string Body, string Head, string Eyes, string Brow);

    static Pose PoseOf(bool man, Age age) => (age, man) switch
    {
        (Age.小, _) => new("child", 0.6, At(122, 300, 0.74, 0.8, 0, 6), At(122, 150, 1.04, 1.04, 0, 26), At(117, 126, 1.04, 1.2, 0, 8), At(117, 112, 0.94, 0.9, 0, 8)),
        (Age.中, false) => new("woman", 0.42, At(122, 300, 1, 1.04, 0, 6), At(0, 0, 1, 1, 0, 8), "", ""),
        (Age.中, true) => new("man", 0.14, At(122, 300, 1.08, 1.04, 0, 6), At(0, 0, 1, 1, 0, 8), At(117, 126, 0.96, 0.87, 0, 0), At(117, 112, 1, 1.2, 0, 2)),
        (_, false) => new("oldwoman", 0.2, At(122, 300, 1, 1.04, 0, 6), At(0, 0, 1, 1, 0, 13), At(117, 126, 1, 0.8, 0, 1), At(0, 0, 1, 1, 0, 1)),
        (_, true) => new("oldman", 0.14, At(122, 300, 1.08, 1.04, 0, 6), At(0, 0, 1, 1, 0, 13), At(117, 126, 1, 0.8, 0, 1), At(0, 0, 1, 1, 0, 1)),
    };

    /// <summary>Scale about the point (x, y), then move.</summary>
    static string At(double x, double y, double sx, double sy, double dx, double dy) =>
        FormattableString.Invariant($"translate({x + dx} {y + dy}) scale({sx} {sy}) translate({-x} {-y})");

    /// <summary>The sprite text: sex, age and identity, for example "女07", "男小07", "男老07".</summary>
    public static string Build(string sprite)
    {
        bool man = sprite[0] == '男';
        var age = sprite.Contains('小') ? Age.小 : sprite.Contains('老') ? Age.老 : Age.中;
        return Build((man ? Men : Women).First(i => i.Id == sprite[^2..]), man, age);
    }

    public static string Build(Identity id, bool man, Age age)
    {
        var pose = PoseOf(man, age);
        bool old = age == Age.老;
        string hair = "hair-" + id.Hair, robe = "robe-" + id.Robe, eyes = "eyes-" + id.Eyes;
        string brow = id.Eyes == "band" ? "" : Part("brow-" + (age != Age.小 ? id.Brow : man ? "thick" : "calm"), "brow");
        string beard = man && age != Age.小 ? Part("beard-" + (old ? id.Beard : id.Shave), "beard") : "";

        string figure =
            Group(pose.Head, Part(hair, "back") + Part("face-" + pose.Face, "neck")) +
            Group(pose.Body, Part(robe, "robe")) +
            Group(pose.Head, Part("face-" + pose.Face, "face") + Group(pose.Eyes, Part(eyes, "eyes")) + Group(pose.Brow, brow) + Part(hair, "front") + beard + Part(hair, "over"));

        var palette = new Dictionary<string, string>
        {
            ["#2b2d38"] = old ? Colours.Mix(id.HairColour, "#dedcd8", 0.78) : id.HairColour,          // hair
            ["#6a7286"] = old ? "#6f737c" : Colours.Mix(id.HairColour, "#b4bfd6", 0.42),              // strands
            ["#4f7480"] = id.RobeColour,                                                      // robe, its shade, folds and light edge
            ["#38555f"] = Colours.Mix(id.RobeColour, "#14181c", 0.28), ["#2f4953"] = Colours.Mix(id.RobeColour, "#101216", 0.45), ["#86a7ad"] = Colours.Mix(id.RobeColour, "#ffffff", 0.35),
            ["#e6d9bd"] = id.Trim,
            ["#b23a2b"] = id.Accent,
        };
        figure = Colour().Replace(figure, m => palette.GetValueOrDefault(m.Value, m.Value));

        return $"""
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 240 300" width="240" height="300">
            <defs>{Defs(eyes)}{Defs(robe)}
            <radialGradient id="blush"><stop offset="0" stop-color="#e58f7c" stop-opacity="{pose.Blush.ToString(CultureInfo.InvariantCulture)}"/><stop offset="1" stop-color="#e58f7c" stop-opacity="0"/></radialGradient>
            </defs>
            {Backdrop(id.Wash, id.Motif)}
            <g id="figure">{figure}</g>
            </svg>
            """;
    }

    /// <summary>A figure that is not composed of parts, on the same paper.</summary>
    public static string Frame(string wash, string motif, string figure) =>
        $"<svg xmlns=\"http://www.w3.org/2000/svg\" viewBox=\"0 0 240 300\" width=\"240\" height=\"300\">{Backdrop(wash, motif)}<g>{figure}</g></svg>";

    static readonly string[] Skins = ["#f8e6d5", "#e9c9af", "#c99473", "#efd0b6", "#e3b592", "#f0d6c0", "#f3dcc8", "#e6c4a8"];

    /// <summary>A portrait whose skin took on another colour, with things behind and before the figure.</summary>
    public static string Changed(string sprite, string skin, string behind, string before)
    {
        var portrait = Build(sprite);
        if (skin.Length > 0) foreach (var tone in Skins) portrait = portrait.Replace(tone, Colours.Mix(tone, skin, 0.72));
        return With(portrait, behind, before);
    }

    /// <summary>The same portrait with things behind and before the figure.</summary>
    public static string With(string portrait, string behind, string before)
    {
        const string figure = "<g id=\"figure\">";
        return portrait.Insert(portrait.LastIndexOf("</g>", StringComparison.Ordinal), before).Replace(figure, figure + behind);
    }

    /// <summary>Raw paper, a disc of wet colour and an ink motif: the home of the identity.</summary>
    static string Backdrop(string colour, string motif)
    {
        string wash = Colours.Mix(colour, "#e6dcc8", 0.38), edge = Colours.Mix(wash, "#3c4a50", 0.2);
        return $"""
            <rect width="240" height="300" fill="#efe7d6"/>
            <radialGradient id="home" gradientUnits="userSpaceOnUse" cx="122" cy="128" r="165"><stop offset="0" stop-color="{wash}" stop-opacity="0.45"/><stop offset="0.62" stop-color="{wash}" stop-opacity="0.85"/><stop offset="1" stop-color="{edge}" stop-opacity="0.95"/></radialGradient>
            <rect width="240" height="300" fill="url(#home)"/>
            <g opacity="0.85">{Part("motif-" + motif, "motif")}</g>
            """;
    }

    static string Group(string transform, string inner) => inner == "" || transform == "" ? inner : $"<g transform=\"{transform}\">{inner}</g>";

    // ---- part files ----

    static readonly ConcurrentDictionary<string, string> Files = [];

    static string Read(string name)
    {
        if (Files.TryGetValue(name, out var text)) return text;
        var path = Path.Combine(Folder, name + ".svg");
        return Files[name] = File.Exists(path) ? File.ReadAllText(path) : "";
    }

    /// <summary>The group with that id out of a part file; empty when the part has no such layer.</summary>
    static string Part(string file, string group)
    {
        var text = Read(file);
        int at = text.IndexOf($"<g id=\"{group}\"", StringComparison.Ordinal), depth = 0;
        if (at < 0) return "";
        foreach (Match m in Groups().Matches(text, at))
        {
            depth += m.Value[1] == '/' ? -1 : 1;
            if (depth == 0) return text[at..(m.Index + m.Length)];
        }
        throw new InvalidDataException($"{file}: the group {group} is not closed");
    }

    static string Defs(string file)
    {
        var text = Read(file);
        int from = text.IndexOf("<defs>", StringComparison.Ordinal), to = text.IndexOf("</defs>", StringComparison.Ordinal);
        return from < 0 ? "" : text[(from + 6)..to];
    }

    [GeneratedRegex("<g[ >]|</g>")] private static partial Regex Groups();
    [GeneratedRegex("#[0-9a-f]{6}")] private static partial Regex Colour();
}

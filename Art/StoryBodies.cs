namespace Varnok.Art;

/// <summary>The story's people in a fight: their own head and robe on the bodies of everybody.</summary>
partial class Faces
{
    public static IEnumerable<Picture> StoryBodies() =>
        from one in StoryFighters
        from pose in Enum.GetValues<Gesture>()
        from looksRight in new[] { false, true }
        select new Picture($"身/{one.Name}{pose}{(looksRight ? "右" : "")}", () => one.Body(pose, looksRight), 0.8f, Waver: 0.5f);

    static IEnumerable<(string Name, Func<Gesture, bool, string> Body)> StoryFighters =>
    [
        .. StoryPeople.Select(one => (one.Name, (Func<Gesture, bool, string>)((pose, looksRight) => Body(one, pose, looksRight)))),
        ("摸黑的凌霸", InTheDark), ("守场木人", (pose, looksRight) => OnFoot(Keeper(pose), looksRight)), ("鹅", (pose, looksRight) => OnFoot(Goose(pose), looksRight)),
    ];

    static string Body(Told one, Gesture pose, bool looksRight)
    {
        string Own(string layer, string general) => Part("story-" + one.File, layer) is { Length: > 0 } own ? own : layer == "beard" ? Part(Named("beard-" + one.Looks.Beard), "beard") : general;
        return Body(one.Looks, one.IsMan, one.Age, pose, looksRight, Sunburn, one.Sun, Own, Named, 1 + (one.Broad - 1) / 2);
    }

    /// <summary>The same man without his lamps: the dark leaves the whites of his eyes and one edge of the staff.</summary>
    static string InTheDark(Gesture pose, bool looksRight)
    {
        var lit = StoryPeople.First(one => one.Name == "凌霸");
        return Colour().Replace(Body(lit with { Looks = lit.Looks with { Eyes = "round" } }, pose, looksRight), m => m.Value switch { "#fffaf2" or "#8f9ba0" => "#fbf7ea", Rim => "#5f7080", _ => Colours.Mix(m.Value, "#171a22", 0.9) });
    }

    // ---- no persons: they step out of their portraits, and what can turn there turns ----

    static string OnFoot(string figure, bool looksRight)
    {
        figure = Group("translate(122 470) scale(1.3) translate(-120 -290)", figure);
        return Stage("", looksRight ? Flip(figure) : figure);
    }

    /// <summary>Nothing is seen below the ground. (Within the filter of the rim a clip path has no effect.)</summary>
    static string Above(string inner) => $"<svg x='-120' y='-120' width='480' height='412' viewBox='-120 -120 480 412' overflow='hidden'>{inner}</svg>";

    /// <summary>It sweeps with both arms, because they are one. When it lies, they still stand out.</summary>
    static string Keeper(Gesture pose)
    {
        const string file = "story-wooden-keeper";
        var (lean, sweep, reach) = pose switch { Gesture.击 => (-9, -17, -34), Gesture.受 => (10, 7, 6), _ => (0, 0, 0) };
        string log = Group(FormattableString.Invariant($"translate({reach} 0) rotate({sweep} 120 120)"), Part(file, "arms")) + Part(file, "trunk");
        return pose == Gesture.倒 ? Above(Group("translate(290 134) rotate(90)", log)) : Above(Turn(lean, 120, 292, log)) + Part(file, "mound");
    }

    static string Goose(Gesture pose)
    {
        const string file = "story-goose";
        var (neck, head, wing, sink) = pose switch { Gesture.击 => (-58, 52, -64, 0), Gesture.受 => (22, 8, -24, 0), Gesture.倒 => (-84, 82, 10, 26), Gesture.胜 => (-4, 16, -78, 0), _ => (0, 0, 0, 0) };
        return Above(Group($"translate(0 {sink})", (sink > 0 ? "" : Part(file, "legs")) + Part(file, "body") + Turn(neck, 104, 208, Part(file, "neck") + Turn(head, 92, 68, Part(file, "head"))) + Turn(wing, 120, 202, Part(file, "wing"))));
    }
}

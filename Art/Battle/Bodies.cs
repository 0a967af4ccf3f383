using static Varnok.Art.Woodcut;

namespace Varnok.Art;

public enum Gesture { 立, 击, 受, 倒, 胜 }

/// <summary>What the joints of a figure do; angles in degrees, forward is positive. Everybody looks to the left. Heading: where a held staff points, from upright, backwards positive.</summary>
public sealed record Stance(string Legs, double Lean, double Head, (double Upper, double Lower) Lead, (double Upper, double Lower) Trail, double Heading, double Sink = 0);

/// <summary>The bodies of all faces. The head is the portrait's own, the chest is the portrait's robe, narrowed;
/// sleeves, skirt and belt are cut once and take on the robe's colours. Nobody is drawn anew.</summary>
static partial class Faces
{
    /// <summary>A new pose is a new line here.</summary>
    static readonly Dictionary<Gesture, Stance> Stances = new()
    {
        [Gesture.立] = new("stand", 0, 0, (20, 52), (-12, 34), -28),
        [Gesture.击] = new("stride", 15, -6, (84, 2), (-66, -16), -88),
        [Gesture.受] = new("stand", -15, -10, (52, 74), (-46, -24), 24),
        [Gesture.倒] = new("sit", 9, 17, (16, 6), (-8, 18), -96, 84),
        [Gesture.胜] = new("stand", 0, 4, (158, 8), (-20, 58), 8),
    };

    const string Cuts = "../Figures/body", Rim = "#f2e8cf";

    static string Turn(double angle, double x, double y, string inner) => Group(FormattableString.Invariant($"rotate({angle} {x} {y})"), inner);

    /// <summary>The other way round about the figure's middle.</summary>
    static string Flip(string inner) => Group("translate(244 0) scale(-1 1)", inner);

    /// <summary>A sleeve: shoulder, elbow, hand, and what the hand always holds.</summary>
    static string Arm(double x, double y, (double Upper, double Lower) joint, string held = "", double heading = 0) =>
        Woodcut.At(x, y, 1, joint.Upper, Woodcut.At(0, 50, 1, joint.Lower, (held == "" ? "" : Woodcut.At(5, 60, 1, heading - joint.Upper - joint.Lower, held)) + Part(Cuts, "lower")) + Part(Cuts, "upper"));

    /// <summary>Every face that has a body: two sexes, all identities, as a child, grown, turning grey and old; and young men who will grow a beard.</summary>
    public static IEnumerable<string> Sprites =>
    [
        .. from sex in "男女" from age in new[] { "小", "", "灰", "老" } from id in Men select $"{sex}{age}{id.Id}",
        .. from id in Men where id.Shave != "none" select $"男青{id.Id}",
    ];

    /// <summary>A whole person, 320 x 470 about the portrait's own head.</summary>
    public static string Body(string sprite, Gesture pose, bool looksRight = false, string skin = "")
    {
        bool man = sprite[0] == '男';
        var age = AgeOf(sprite);
        var id = (man ? Men : Women).First(i => i.Id == sprite[^2..]);
        return skin.Length > 0 ? Body(id, man, age, pose, looksRight, skin, Transformed) : Body(id, man, age, pose, looksRight, id.Skin, Tanned);
    }

    /// <param name="own">What somebody has of his own in that layer, else the general part.</param>
    /// <param name="named">Which file serves a part of that name.</param>
    static string Body(Identity id, bool man, Age age, Gesture pose, bool looksRight, string skin, double share, Func<string, string, string>? own = null, Func<string, string>? named = null, double broad = 1)
    {
        own ??= (_, general) => general;
        named ??= part => part;
        var (look, stance) = (PoseOf(man, age), Stances[pose]);
        bool child = age == Age.小;
        string robe = child && id.Robe is "armour" or "cloak" or "official" ? "plain" : id.Robe, hair = named((child ? "child-" : "hair-") + id.Hair), eyes = named("eyes-" + id.Eyes), face = named("face-" + look.Face);
        string headAt = child ? "translate(122 206) scale(1.12) translate(-120 -206)" : "translate(0 7)";
        if (id.Girth != 1) headAt += " " + At(121, 214, id.Girth, 1, 0, 0);

        // a robe closes to the right, whoever wears it and wherever he looks: the chest is never turned round
        string chest = Group("translate(122 196) scale(0.66 1.16) translate(-122 -195)", own("robe", Part(named("robe-" + robe), "robe")) + own("dress", "") + Part(hair, "chest"));
        if (looksRight) chest = Flip(chest);
        string head = Group(headAt, Part(face, "face") + own("look", "") + Group(look.Eyes, own("eyes", child ? ChildLook(id) : Part(eyes, "eyes"))) + (child ? "" : Group(look.Brow, own("brow", Part(named("brow-" + id.Brow), "brow"))))
            + own("front", Part(hair, "front")) + (man && age is not (Age.小 or Age.青) ? own("beard", Part(named(BeardOf(id, age)), "beard")) : "") + own("worn", "") + Part(hair, "over"));

        string upper = Turn(-stance.Head, 122, 196, Group(headAt, own("back", Part(hair, "back")))) + (robe == "cloak" && stance.Sink == 0 ? Part(Cuts, "cloak") : "")
            + Arm(158, 222, stance.Trail) + Turn(-stance.Head, 122, 196, Group(headAt, Part(face, "neck"))) + chest;
        string lower = Part(Cuts, stance.Legs) + (robe == "fur" && stance.Legs == "stand" ? Part(Cuts, "fur") : "") + (stance.Sink > 0 ? "" : robe is "armour" or "straw" ? Part(Cuts, robe) : "") + Part(Cuts, "belt");
        string front = Turn(-stance.Head, 122, 196, head) + Arm(86, 222, stance.Lead, own("held", ""), stance.Heading + stance.Lean);
        string figure = Turn(-stance.Lean, 122, 312, upper) + lower + Turn(-stance.Lean, 122, 312, front);

        var dyes = Dyes(id, age, skin, share);
        figure = Colour().Replace(figure, m => dyes.GetValueOrDefault(m.Value, m.Value));
        figure = Group(FormattableString.Invariant($"translate(122 {stance.Sink}) scale({broad} 1) translate(-122 0)"), figure);
        if (child) figure = Group("translate(122 470) scale(0.8) translate(-122 -470)", figure);
        return Stage($"{Defs(eyes)}{Defs(named("robe-" + robe))}"
            + "<radialGradient id='blush'><stop offset='0' stop-color='#e58f7c' stop-opacity='.4'/><stop offset='1' stop-color='#e58f7c' stop-opacity='0'/></radialGradient>", looksRight ? Flip(figure) : figure);
    }

    /// <summary>Room for a figure with stretched arms: 640 x 560 units, the feet at (320, 520). A rim of paper shows that it is cut out;
    /// it keeps dark robes apart from a dark night.</summary>
    public static string Stage(string defs, string figure) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='-198 -50 640 560' width='640' height='560' {Scissors.Mark}='{Rim}'><defs>{defs}</defs>{figure}</svg>";
}

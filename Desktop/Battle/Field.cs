using Avalonia;
using Avalonia.Media;
using Avalonia.Media.Immutable;
using Varnok.Desktop.Look;

namespace Varnok.Desktop.Battle;

/// <summary>
/// The battlefield: five terraces with a slot on either side of each. Names and bars lie at the edges, the middle is
/// free for what flies.
/// </summary>
static class Field
{
    /// <summary>From one terrace to the next, and how far a step nearer to the others is.</summary>
    public const double Step = 147, Nearer = 36;

    /// <summary>Which terraces a side takes: few fighters stand in the middle of the field.</summary>
    static readonly int[][] Terraces = [[], [2], [1, 3], [1, 2, 3], [0, 1, 2, 3], [0, 1, 2, 3, 4]];

    /// <summary>Where the feet stand. On every second terrace it is a step nearer.</summary>
    public static Point Foot(BattleRoleV fighter)
    {
        int terrace = Terraces[fighter.m_oBRC.getInitA().getRoles(fighter.IsLeft, false).Count][fighter.Slot];
        double x = 240 + terrace % 2 * Nearer;
        return new(fighter.IsLeft ? x : Page.PageWidth - x, 312 + terrace * Step);
    }

    /// <summary>1 towards the right, -1 towards the left: whence he looks.</summary>
    public static int Ahead(BattleRoleV fighter) => fighter.IsLeft ? 1 : -1;

    /// <summary>Where spells and swords wait for him.</summary>
    public static Point Hand(BattleRoleV fighter) => Foot(fighter) + new Vector(82 * Ahead(fighter), -84);

    /// <summary>Where they hit him: the chest, never the eyes.</summary>
    public static Point Chest(BattleRoleV fighter) => Foot(fighter) + new Vector(0, -62);

    static readonly IBrush[] Slots = [.. Enumerable.Range(0, MB_InitAction.Slots).Select(slot => Readable(BattleRoleSetting.getRoleColor(slot)))];

    /// <summary>The colour of a fighter's slot.</summary>
    public static IBrush SlotBrush(BattleRoleV fighter) => Slots[fighter.Slot];

    static readonly Dictionary<string, IBrush> Elements = new()
    {
        ["金"] = Solid("#EBCB7C"),
        ["木"] = Solid("#A4D6A8"),
        ["水"] = Solid("#A5CDEC"),
        ["火"] = Solid("#F2A58C"),
        ["土"] = Solid("#DDBB93"),
    };

    static readonly IBrush Plain = Solid("#D5D6CC");

    /// <summary>The colour of a technique's name.</summary>
    public static IBrush TechniqueBrush(BR_BaseAction technique) =>
        technique.isMoFaAction ? Elements.GetValueOrDefault(MoFaShow.ElementOf(technique), Plain) : Plain;

    /// <summary>What a technique looks like on its button and beside its master.</summary>
    public static string Sign(BR_BaseAction technique) =>
        technique.isMoFaAction ? "术/" + MoFaShow.ElementOf(technique)
        : technique.getD()?.m_oBRC is { } master ? FighterLook.Of(BattleWin.GI()!.Of(master)).BlowOf(technique).Sign : "术/剑痕";

    public static ImmutableSolidColorBrush Solid(string colour) => new(Color.Parse(colour));

    static ImmutableSolidColorBrush Readable(Rgba colour) =>
        new(InkColour.Readable(Color.FromRgb((byte)(colour.R * 255), (byte)(colour.G * 255), (byte)(colour.B * 255)), onDark: true));
}

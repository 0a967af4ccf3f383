/*
 * Composes the scenery of the game as SVG text and lists it as named Picture entries. Pages pairs
 * each place with the method that draws it, and All puts the long scroll after them; both hand the
 * methods on without calling them. A drawing method here makes one Landscape, paints on it with
 * chained calls and separate statements that all change the same object, and ends with ToString.
 * What is written later in SVG covers what was written earlier, so the calls run from back to
 * front and their order is part of the picture.
 */
namespace Varnok.Art;

/// <summary>The places of the game, each a composition of its own. A board with text covers the middle of most,
/// so what tells the place stands in the upper 140 units and along the margins; the left of the head stays light for the title.</summary>
public static partial class Places
{
    const string Ink = "#26343b", Blue = "#3f6672", Green = "#5a8474", Far = "#7f979c", Wood = "#5d3a2c", Night = "#26323a", Cinnabar = "#b23a2b", Gold = "#c39a4a";

    /// <summary>酒, in a box of 20 by 24.</summary>
    const string Wine = "M2 3L4 6M0 10L3 12M1 22L5 16M7 3H20M8 9H19V22H8ZM11.500 3V13M15.500 3V13M8 17H19";

    /// <summary>
    /// The scroll stands outside the table in Pages because it hands Picture an extra argument,
    /// 1.34f, which the places leave at its default. The sequence is lazy, so each enumeration
    /// builds the Picture objects anew.
    /// </summary>
    public static IEnumerable<Picture> All() => Pages().Append(new Picture("景/长卷", LongScroll, 1.34f, IsOpaque: true));

    /// <summary>
    /// A place is listed only if it has a row here; a drawing method without one compiles but never
    /// reaches All. The name gets the prefix 景/, so the first row becomes 景/灵池, and a changed name
    /// changes what callers have to look up.
    /// </summary>
    static IEnumerable<Picture> Pages() =>
        from place in new (string Name, Func<string> Svg)[]
        {
            ("灵池", Pool), ("酒馆", Tavern), ("医馆", Clinic), ("杂货铺", Store), ("典当铺", Pawnshop), ("拍卖大会", Auction), ("宗门大比", Contest),
            ("渡劫", Tribulation), ("修炼", Practice), ("炼金", Alchemy), ("关系", Grove), ("终夜", LastNight), ("序", Village), ("封面", Cover), ("活动", Town), ("战斗", NightValley),
            ("副本", Gorge), ("险地地窟", Cave), ("险地幽林", DarkWood), ("险地水泽", Marsh), ("险地悬崖", Cliff), ("险地荒原", Waste), ("险地火谷", Furnace), ("险地旧城", OldTown),
        }
        select new Picture("景/" + place.Name, place.Svg, IsOpaque: true);

    /// <summary>The long scroll on which the page lies when the window is wider: down in the village on the left, up on the mountain on the right,
    /// and a hundred years between them. It is pale, for the page is the picture.</summary>
    public static string LongScroll()
    {
        // The scroll has its own size of 1920 by 1080, so it doesn't go through Sheet, and
        // coordinates from the places can't be carried over as they are.
        var l = new Landscape(1920, 1080, 285) { Veil = "#ece6d6" }.Paper("#dde1d9", "#e9e6d8", "#efe7d5", "#eadfc6");
        l.Sun(330, 176, 40, "#fbf6e6", 0.95).Peak(120, 260, 320, 190, Far, 0.34, null, 0.8, 26).Peak(420, 300, 280, 200, Far, 0.3, null, 0.82, 24).Peak(640, 270, 300, 150, Far, 0.34, null, 0.76, 24)
            .Mist(360, 600, 620, 60, 0.8).Crane(470, 150, 0.9, Ink, 0.7).Crane(540, 110, 0.6, Ink, 0.6).Crane(586, 160, 0.45, Ink, 0.5);
        // the village side: river, fields, somebody ploughing round a stone he knows
        l.Water(640, 130, "#54757a", 0.16, 70).Boat(480, 690, 0.6, "#4a5a5e", 0.7).Shape("M-10 800C200 760 420 790 960 720V1090H-10Z", "#d9cb9c", 0.8).Shape("M-10 890C240 850 460 890 960 820V1090H-10Z", "#c6b880", 0.8).Shape("M-10 990C220 950 480 990 960 930V1090H-10Z", "#b3a56c", 0.8);
        // Six rows of growth, 46 apart from y 840 to 1070 and rising in height from 20 to 40, run
        // across the three field shapes above. They have to follow those shapes, or the fields
        // would cover them.
        for (int i = 0; i < 6; i++) l.Reeds(-10, 660, 840 + i * 46, 20 + i * 4, "#8a9a4e", 0.4, 80);
        // Each house is built from its foot point and a scale s: at 0.9 the hall is 99 wide and
        // the roof about 148, so the eaves overhang on both sides. The roof comes after the hall
        // to lie over its upper edge. The decimals in the first entry make the whole array double.
        foreach (var (x, y, s) in new[] { (120.0, 770.0, 0.9), (250, 800, 1.1), (400, 770, 0.8) }) l.Hall(x, y, 110 * s, 62 * s, 3, "#7a5a44", "#f0dca8", 0.2).Roof(x, y + 4, 164 * s, 50 * s, "#9a8258", "#6b5432").Smoke(x + 30 * s, y - 50 * s, 90, "#8a9694", 0.4, 3);
        l.Figure(330, 930, 0.9, "#557d92").Figure(372, 934, 0.8, "#a8502a").Willow(-10, 130, 420, 330, "#6a8a62", 0.55, 30).Branch(560, 930, -1.4, 70, 10, "#5d4a3a", 5, "#d98f85");
        // the mountain side: steps, the gate, the hall that leaks
        l.Peak(1330, 240, 460, 140, Far, 0.4, null, 0.72, 34).Peak(1500, 130, 640, 150, Blue, 0.62, Green, 0.64, 70).Pavilion(1496, 134, 0.9, Ink, 0.75).Peak(1700, 70, 760, 190, Blue, 0.7, Green, 0.62, 90).Pine(1600, 330, 150, Ink, 0.8, -1).Mist(1560, 600, 420, 40, 0.85)
            .Peak(1900, 240, 760, 200, Ink, 0.7, Blue, 0.6, 90).Peak(1340, 700, 420, 170, Ink, 0.5, Blue, 0.62, 60);
        // The path is a single closed band, wide at the foot and narrow at the gate. The steps
        // below are placed by hand to lie on it, so moving one means moving the other.
        l.Shape("M1560 700C1580 760 1500 800 1520 860C1540 920 1440 960 1430 1090H1620C1610 990 1640 940 1610 870C1590 820 1620 760 1582 700Z", "#efe4c8", 0.9);
        // As i grows the left end moves 5 to the right and the length shrinks by 5, so the right
        // ends all stay at x 1600. The first step runs from 1440 at y 1070, the last from 1545 at
        // y 755, which narrows the stair from 160 to 55 as it climbs.
        for (int i = 0; i < 22; i++) l.Line($"M{1440 + i * 5} {1070 - i * 15}h{160 - i * 5}", "#a8966e", 2, 0.5);
        l.Hall(1580, 640, 150, 64, 4, "#8a3a2c", "#f3dda6", 0.3).Roof(1580, 644, 224, 60, "#4f6a72").Lantern(1522, 676, 0.4).Lantern(1638, 676, 0.4).Figure(1536, 900, 0.62, "#a8392a").Pine(1790, 900, 260, Ink, 0.85, -1).Pine(1330, 960, 190, Ink, 0.75).Rock(1820, 1100, 330, 190, "#5a6a6e", "#c3c8ba", 0.85).Rock(1300, 1100, 260, 110, "#5a6a6e", "#c3c8ba", 0.8);
        // The mist in the middle and the shade over the full 1920 by 1080 come last because they
        // pale everything beneath them. Anything painted after them would stand out at full
        // strength.
        return l.Mist(960, 560, 420, 560, 0.9, "#efe8d8").Shade(0, 0, 1920, 1080, "#f1e9d8", 0.3, 0.3).ToString();
    }

    /// <summary>
    /// Gives a place its 720 by 1280 canvas; the coordinates in the drawing methods are absolute on
    /// it. Many shapes run from -10 to 730 or down to 1300, past the edge, so that no gap shows
    /// along the border. A place with another ground tone passes its own veil, as the tavern does.
    /// </summary>
    static Landscape Sheet(int seed, string? veil = "#ece6d8") => new(720, 1280, seed) { Veil = veil };

    /// <summary>The spirit pool behind the old alchemy room: a ring of set stones, still water, lotus at the rim.</summary>
    static string Pool()
    {
        var l = Sheet(41).Paper("#dce3dc", "#d5e0da", "#c9d8d2", "#dfe1d2")
            .Peak(600, 20, 240, 150, Far, 0.42, null, 0.8, 16).Peak(440, 60, 190, 110, Far, 0.34, null, 0.78, 12).Peak(120, 70, 180, 170, Far, 0.26, null, 0.82, 12)
            .Mist(360, 190, 330, 24, 0.8).Pine(640, 236, 170, Ink, 0.9, -1).Bamboo(28, 250, -30, 11, "#3d6458", 0.75, 14, 20).Bamboo(56, 240, 30, 8, "#5a8474", 0.6, 20, 14);
        // the water: deep in the middle, light at the far rim
        string rim = "M40 520C40 320 170 226 360 226C550 226 680 320 680 520C684 760 650 910 560 970C470 1020 250 1020 160 970C70 910 36 760 40 520Z";
        // The rim is painted once at full size, then twice inside a group shrunk about its middle:
        // x 40 moves to about 51 and x 680 to about 670, which leaves a darker band all round. The
        // same path then serves as clip, so that the ripples of Water end at the bank. The Raw
        // pieces must close every group they open, and the id pool must match the url that refers
        // to it.
        l.Shape(rim, "#46626a", 0.35).Raw("<g transform='translate(12 12) scale(0.967 0.98)'>").Shape(rim, "#a9c8c4").Shape(rim, "#3f6f7d", 0.4).Raw("</g>")
            .Glow(360, 560, 290, 330, "#e6f1e8", 0.62).Glow(360, 330, 270, 90, "#f4f4e6", 0.7).Glow(360, 900, 260, 110, "#2f5f6a", 0.4)
            .Raw("<g opacity='0.9'><clipPath id='pool'><path d='" + rim + "'/></clipPath><g clip-path='url(#pool)'>").Water(270, 700, "#3f6f7d", 0.22, 110).Water(270, 500, "#fbf8ee", 0.5, 50).Raw("</g></g>");
        // The 46 stones start at the top of the ring, where a is -π/2, and go once round. They
        // follow the water so that they cover its edge.
        for (int i = 0; i < 46; i++)
        {
            // near runs from 0 at the far rim to 1 at the viewer's side and drives the size of the
            // stones. The vertical radius is 372 above the centre and 392 below it, so y goes from
            // 238 to 1002 before the offset in the Rock call.
            double a = i / 46.0 * Math.PI * 2 - Math.PI / 2, near = (Math.Sin(a) + 1) / 2, x = 360 + Math.Cos(a) * 334, y = 610 + Math.Sin(a) * (Math.Sin(a) < 0 ? 372 : 392);
            // The exponent below 1 pushes stones outwards and squares the ellipse to fit the rim:
            // at a cosine of 0.5 the offset is about 203 instead of 167. Abs is needed because
            // Math.Pow gives NaN for a negative base with a fractional exponent; Sign then puts
            // the stone back on its own side.
            x = 360 + Math.Sign(Math.Cos(a)) * Math.Pow(Math.Abs(Math.Cos(a)), 0.72) * 334;
            // A stone at the far rim measures 50 by 30, one at the near rim 84 by 56, and the near
            // one also sits 20 lower. This makes the ring seem to lie flat.
            l.Rock(x, y + 18 + near * 20, 50 + near * 34, 30 + near * 26, "#39474c", i % 3 == 0 ? "#a9b3a8" : "#94a3a0");
        }
        // The two stems end at (198, 868) and (566, 884), and the lotus flowers sit 4 units below
        // those points to hide the ends. Move a stem and its flower together.
        l.Leaf(150, 930, 150, "#3d6458", "#9dbb97").Leaf(96, 868, 90, "#4a7564", "#a9c4a0").Leaf(258, 962, 110, "#44705e", "#9dbb97").Leaf(590, 930, 130, "#3d6458", "#a3bf9a").Leaf(508, 966, 84, "#4a7564", "#a9c4a0")
            .Line("M196 936C200 910 194 890 198 868M566 940C562 918 570 900 566 884", "#3d6458", 3.4).Lotus(198, 872, 1.2).Lotus(566, 888, 0.92, "#e6b3a6", "#c26a5e")
            .Mist(110, 330, 120, 20, 0.6).Mist(620, 420, 90, 18, 0.5).Mist(360, 1090, 420, 40, 0.75);
        // The front stones stand at y 1300, below the lower edge of the canvas, so their feet are
        // cut off. Their heights alternate between 150 and 110.
        for (int i = 0; i < 5; i++) l.Rock(60 + i * 150, 1300, 220, 150 - i % 2 * 40, "#46545a", "#b4bcb0");
        return l.Reeds(-10, 150, 1290, 230, "#3d6458", 0.8, 40, "#a9854e").Reeds(590, 730, 1290, 200, "#4a7564", 0.8, 36, "#a9854e").ToString();
    }

    /// <summary>The tavern at Half-Way Town: lanterns under the eaves, the river, boats coming home.</summary>
    static string Tavern()
    {
        // The Wine glyph fills a box of 20 by 24, so the scale of 1.6 by 2 makes it 32 by 48.
        // Shifted to (455, 138) it ends at (487, 186) and stays inside the red sign, which spans x
        // 452 to 490 and is notched at y 200.
        var l = Sheet(52, "#efe0c8").Paper("#ecdfc9", "#f0dcbc", "#ead9bd", "#cfd0c2", "#a9bcb8").Sun(330, 138, 26, "#cf5a3a", 0.85)
            .Peak(250, 60, 210, 170, Far, 0.36, null, 0.82, 12).Peak(392, 84, 180, 110, Far, 0.34, null, 0.8, 12).Mist(300, 230, 260, 20, 0.7, "#f6e8cd")
            .Hall(610, 92, 250, 130, 4, Wood, "#f6dd9e", 0.7).Roof(612, 96, 330, 74).Hall(620, 238, 240, 110, 4, Wood, "#f3d592", 0.6).Roof(618, 242, 300, 52)
            .Line("M470 74V300", Wood, 7).Shape("M452 120H490V212L471 200L452 212Z", Cinnabar).Raw("<g transform='translate(455 138) scale(1.6 2)'>").Line(Wine, "#f4ead4", 1.8).Raw("</g>")
            .Lantern(510, 134, 0.72).Lantern(562, 140, 0.72, "#c2432f", 0.4).Lantern(698, 134, 0.72);
        l.Water(380, 860, "#54757a", 0.24, 160).Water(400, 860, "#fbf1d8", 0.4, 70);
        foreach (var (x, y) in new[] { (12.0, 420.0), (705, 470), (16, 760), (706, 820) }) l.Lantern(x, y, 0.8, "#c2432f", 0.5, 60);
        l.Boat(96, 1010, 0.6, "#4a5a5e", 0.8).Boat(560, 1086, 0.9).Glow(556, 1070, 70, 50, "#f3b95c", 0.7).Boat(170, 1190, -1.2);
        // The remainder is taken before the addition. Over nine lights x climbs evenly from 120 to
        // 616, while y wraps within 130: the fourth is at 1231 and the fifth, with 148 % 130 = 18,
        // at 1138. That scatters the reflections without random numbers.
        for (int i = 0; i < 9; i++) l.Glow(120 + i * 62 % 560, 1120 + i * 37 % 130, 26, 6, "#e88a3c", 0.5);
        return l.Willow(-10, 130, -10, 260, "#5a7a55", 0.75, 26).Reeds(-10, 120, 1290, 150, "#46615a", 0.9, 40, "#a9854e").Reeds(620, 730, 1290, 170, "#46615a", 0.9, 34, "#a9854e").ToString();
    }

    /// <summary>The clinic: a wall of drawers, herbs hung to dry, a plum branch at the door.</summary>
    static string Clinic()
    {
        var l = Sheet(63).Paper("#e6e6d6", "#e9e4d0", "#e7dfca").Shade(0, 0, 720, 160, "#8da58c", 0.28, 0);
        l.Raw("<rect x='430' y='-10' width='300' height='300' fill='#7a5437'/>");
        // The drawers are 52 wide at a pitch of 58, which leaves joints of 6 and fills the brown
        // cabinet painted just before.
        for (int r = 0; r < 5; r++)
            for (int c = 0; c < 5; c++)
            {
                // The lighter wood falls where r * 3 + c divides by 4: the diagonal from top left
                // to bottom right, and the two other corners.
                double x = 438 + c * 58, y = -2 + r * 58;
                l.Raw($"<rect x='{x}' y='{y}' width='52' height='52' fill='{((r * 3 + c) % 4 == 0 ? "#a9794e" : "#96683f")}'/><rect x='{x + 13}' y='{y + 8}' width='26' height='18' fill='#f0e2c2'/>").Line($"M{x + 18} {y + 14}H{x + 34}M{x + 20} {y + 20}H{x + 32}", "#5d3a2c", 1.6, 0.7)
                    .Raw($"<circle cx='{x + 26}' cy='{y + 38}' r='4.500' fill='#d9b45e' stroke='#5d3a2c'/>");
            }
        // The open drawer lies exactly over the one at row 1, column 2, since 438 + 2 * 58 = 554
        // and -2 + 58 = 56. It must come after the loop, and must move if the grid does.
        l.Raw("<rect x='554' y='56' width='52' height='52' fill='#3d2a20'/><path d='M546 74H614L608 118H552Z' fill='#b38458'/><path d='M546 74H614V82H546Z' fill='#c9a074'/>").Reeds(556, 604, 76, 30, "#5f8f6a", 1, 26)
            .Line("M-10 22C120 34 300 34 436 16", "#8a6420", 3);
        for (int i = 0; i < 9; i++)
        {
            double x = 24 + i * 46 + (i > 1 && i < 6 ? 0 : 0);
            // Only i 0, 1, 7 and 8 get a bundle, at x 24, 70, 346 and 392, so the pole stays bare
            // between them.
            if (i is > 1 and < 7) continue;
            // The negative height turns the reeds upside down, so they hang. They begin at y 44, a
            // little above the end of the string at 48, which closes the joint.
            l.Line($"M{x} 26V48", "#8a6420", 2).Reeds(x - 8, x + 8, 44, -70, i % 2 == 0 ? "#5f8f6a" : "#8a8f52", 0.95, 18);
        }
        l.Bamboo(14, 1290, -60, 15, "#5a8474", 0.55, 10, 26).Bamboo(706, 1290, 250, 13, "#5a8474", 0.5, -8, 24).Mist(360, 700, 260, 240, 0.4, "#f6f0de");
        // the table of the doctor: cushion for the pulse, mortar, ledger
        l.Shape("M-10 1180H730V1300H-10Z", "#8a5f3e").Shape("M-10 1180H730V1192H-10Z", "#b58a5e").Line("M0 1216H720M0 1250H720", "#5d3a2c", 1.4, 0.5)
            .Shape("M70 1186C70 1160 160 1160 168 1186Z", Cinnabar).Shape("M78 1180C90 1166 140 1166 158 1178C130 1172 104 1172 78 1180Z", "#d9765e")
            .Shape("M560 1130H650C648 1168 634 1182 605 1184C576 1182 562 1168 560 1130Z", "#8fa09c").Shape("M560 1130H650L648 1140H562Z", "#c5cfc6").Line("M612 1140L652 1076", "#6a7f7c", 13)
            .Shape("M282 1188L296 1166H420L432 1188Z", "#f3ead2").Line("M358 1166V1188M306 1173H346M304 1180H346M370 1173H410M370 1180H412", "#5c5a52", 1.6);
        return l.Smoke(220, 1180, 190, "#8fa09c", 0.4).ToString();
    }

    /// <summary>The store: shelves to the roof, cloth, pots, brooms, and a cat that is not for sale.</summary>
    static string Store()
    {
        var l = Sheet(74).Paper("#efe2c6", "#efe3ca", "#e8dabd").Shade(0, 0, 720, 30, "#8a5a33", 0.5, 0.1);
        // awning over the street side
        for (int i = 0; i < 13; i++) l.Shape($"M{i * 58 - 10} -10H{i * 58 + 48}V18C{i * 58 + 40} 36 {i * 58 - 2} 36 {i * 58 - 10} 18Z", i % 2 == 0 ? "#3f6f74" : "#cf9a5c");
        // The boards are 8 thick and centred on y 62 and 140, so their upper edges are at 58 and
        // 136. The cat and the vessels rest on just those heights; a board that moves has to take
        // them along.
        l.Line("M400 62H730M400 140H730M-10 140H60", Wood, 8).Line("M404 30V260M560 30V146", Wood, 6);
        string[] glaze = ["#3f6672", "#a8502a", "#5a8474", "#c39a4a", "#713a5c"];
        // The vessels stand 44 apart from x 430 to 694. Numbers 1 and 4 are boxes, the others
        // jars, and since there are five glazes, numbers 5 and 6 repeat the colours of 0 and 1.
        for (int i = 0; i < 7; i++)
        {
            double x = 430 + i * 44, y = 136;
            if (i % 3 == 1) l.Raw($"<rect x='{x - 16}' y='{y - 34}' width='32' height='34' fill='{glaze[i % 5]}'/><path d='M{x - 16} {y - 24}H{x + 16}M{x - 16} {y - 12}H{x + 16}' stroke='#f4ead4' stroke-width='3' opacity='.6'/>");
            else l.Shape($"M{x - 8} {y - 46}H{x + 8}V{y - 38}C{x + 22} {y - 32} {x + 20} {y - 6} {x + 10} {y}H{x - 10}C{x - 20} {y - 6} {x - 22} {y - 32} {x - 8} {y - 38}Z", glaze[i % 5]).Shape($"M{x - 8} {y - 36}C{x - 18} {y - 28} {x - 16} {y - 10} {x - 10} {y - 4}C{x - 12} {y - 16} {x - 12} {y - 28} {x - 4} {y - 36}Z", "#f4ead4", 0.4).Raw($"<rect x='{x - 10}' y='{y - 50}' width='20' height='6' fill='{Cinnabar}'/>");
        }
        l.Lantern(690, 84, 0.5, "#c39a4a", 0.4, 10);
        // a cat asleep on the upper board
        l.Shape("M452 58C448 36 470 28 494 30C500 22 506 20 508 14L516 20H526L534 13C540 26 538 42 526 46C528 54 526 58 520 58Z", "#d98b4a").Shape("M508 14L516 20H526L534 13C540 26 538 42 526 46C514 46 506 34 508 14Z", "#e8a868").Line("M512 34L518 36M530 33L524 36M466 34L470 44M480 31L483 42", "#7c4a22", 2).Line("M454 56C440 58 436 70 446 84", "#d98b4a", 7)
            .Mist(360, 640, 260, 320, 0.5, "#f8f0dc");
        // margins: hanging ladles, ropes, brooms; sacks and a jar at the foot
        foreach (double x in new[] { 12.0, 708 }) l.Line($"M{x} 150V1100", "#8a6420", 3).Shape($"M{x - 12} 300H{x + 12}L{x + 16} 380H{x - 16}Z", "#a9854e").Line($"M{x - 8} 306L{x - 12} 376M{x} 306V378M{x + 8} 306L{x + 12} 376", Wood, 1.4).Lantern(x, 620, 0.6, "#c2432f", 0.3, 8).Line($"M{x - 8} 860C{x - 16} 900 {x + 16} 900 {x + 8} 860C{x} 840 {x - 10} 850 {x - 8} 860", "#b58a5e", 6);
        l.Shape("M-10 1210H730V1300H-10Z", "#7a5437").Shape("M-10 1206H730V1218H-10Z", "#b58a5e");
        // A sack is drawn about its centre x, with its widths as fractions of w and its heights
        // fixed: at x 70 and w 130 the base runs from 5 to 135. The decimals in the first entry
        // make x and w double, so w / 2 would not be cut short for an odd width.
        foreach (var (x, w, c) in new[] { (70.0, 130.0, "#c9b183"), (180, 110, "#b59a68"), (640, 150, "#c9b183") })
            l.Shape($"M{x - w / 2} 1212C{x - w * 0.6} 1150 {x - w * 0.4} 1120 {x - w * 0.2} 1112L{x - w * 0.26} 1090H{x + w * 0.26}L{x + w * 0.2} 1112C{x + w * 0.4} 1120 {x + w * 0.6} 1150 {x + w / 2} 1212Z", c).Line($"M{x - w * 0.22} 1112H{x + w * 0.22}", Cinnabar, 5).Line($"M{x - w * 0.1} 1122C{x - w * 0.24} 1150 {x - w * 0.2} 1180 {x - w * 0.22} 1206M{x + w * 0.1} 1122C{x + w * 0.2} 1150 {x + w * 0.14} 1180 {x + w * 0.2} 1206", Wood, 1.5, 0.5);
        // The label is a square of 48 turned by 45 degrees about (520, 1170), its own centre. If
        // the square moves, the centre of rotation must move with it, or the label swings off the
        // jar.
        return l.Shape("M480 1212C456 1180 460 1140 486 1128H554C580 1140 584 1180 560 1212Z", "#3f6672").Shape("M486 1128C466 1144 468 1180 488 1206C482 1176 484 1150 500 1128Z", "#a9c3cc", 0.6).Raw($"<rect x='496' y='1146' width='48' height='48' fill='{Cinnabar}' transform='rotate(45 520 1170)'/>").ToString();
    }

    /// <summary>The pawnshop: a counter higher than a child, bars above it, and the child.</summary>
    static string Pawnshop()
    {
        // The bright rectangle is the lit opening, and the shade darkens it from above. It has to
        // precede the clerk, who is seen against it.
        var l = Sheet(85).Paper("#e4dcc6", "#e8dfc9", "#dccdb0").Raw("<rect x='400' y='-10' width='330' height='166' fill='#f1d79c'/>").Shade(400, -10, 330, 90, "#5d3a2c", 0.6, 0);
        // the clerk behind the bars: only spectacles, beard and a lamp can be seen
        l.Lantern(676, 74, 0.6, "#d9a441", 0.7, 30).Raw("<g transform='translate(-92 0)'>").Shape("M506 156C506 110 530 96 552 92H582C604 96 628 110 628 156Z", "#3f4d56").Shape("M540 60C540 34 594 34 594 60V76C594 98 540 98 540 76Z", "#ecd0b4").Shape("M534 56C534 22 600 22 600 56L594 50H540Z", Ink).Shape("M552 84C560 78 574 78 582 84L567 132Z", "#d9d8d0")
            .Raw("<g fill='#f6ead0' stroke='#26343b' stroke-width='2.400'><circle cx='556' cy='66' r='9'/><circle cx='579' cy='66' r='9'/></g></g>");
        // Twelve bars, 28 apart from x 408 to 716, are painted after the clerk so that they pass
        // in front of him. They end at y 152, where the counter top, painted next from 146 to 164,
        // hides their feet.
        for (int i = 0; i < 12; i++) l.Line($"M{408 + i * 28} -10V152", Wood, 5);
        l.Line("M400 -10V160M400 4H730", Wood, 10);
        // the counter fills the right and runs down along the margin
        l.Shape("M384 150H730V1300H680V196H384Z", "#6b4330").Shape("M376 146H730V164H376Z", "#a9744c").Shade(680, 196, 50, 1100, "#1d262c", 0, 0.5);
        for (int i = 0; i < 8; i++) l.Line($"M684 {300 + i * 118}H720", "#3d2a20", 2, 0.7).Raw($"<circle cx='704' cy='{250 + i * 118}' r='7' fill='#c39a4a'/>");
        // what could not be redeemed hangs on the other side
        l.Shape("M-10 -10H10V1300H-10Z", "#8a5a3c").Shade(-10, -10, 20, 1310, "#1d262c", 0.35, 0, true);
        // Three kinds of pledge take turns by i % 3: red at 0, gold at 1, a round disc at 2. They
        // are 138 apart and each hook starts 20 above its piece, so a piece taller than 118 would
        // run into the next hook.
        for (int i = 0; i < 7; i++)
        {
            double y = 210 + i * 138;
            l.Line($"M10 {y - 20}H20V{y}", "#5d3a2c", 3);
            if (i % 3 == 0) l.Shape($"M12 {y}H30V{y + 44}L21 {y + 36}L12 {y + 44}Z", Cinnabar).Line($"M21 {y + 8}V{y + 28}M16 {y + 16}H26", "#f4ead4", 2.4);
            else if (i % 3 == 1) l.Shape($"M14 {y}H28L25 {y + 34}L38 {y + 62}H4L17 {y + 34}Z", Gold).Line($"M12 {y + 46}H30", "#6e501d", 2.4);
            else l.Raw($"<circle cx='20' cy='{y + 16}' r='15' fill='#7f959c'/><circle cx='20' cy='{y + 16}' r='10' fill='#dfe7e6'/>");
        }
        l.Mist(340, 640, 280, 300, 0.5, "#f4ebd6").Shape("M-10 1170H730V1300H-10Z", "#b59a72");
        // The joints of the floor are 130 apart at the lower edge but only 106 at y 1170, so they
        // draw together towards the back and give the floor depth.
        for (int i = 0; i < 7; i++) l.Line($"M{-40 + i * 130} 1300L{40 + i * 106} 1170", "#7a5f3f", 1.6, 0.6);
        // the child on tiptoe, an iron pot held up high
        return l.Shape("M94 1256C120 1236 250 1238 300 1254C250 1270 130 1270 94 1256Z", "#4a3226", 0.3).Figure(150, 1252, 1.7, "#a8502a").Line("M132 1186L118 1142M166 1186L182 1142", "#a8502a", 9).Shape("M104 1112H196C194 1146 176 1154 150 1154C124 1154 106 1146 104 1112Z", "#39474c").Shape("M98 1106H202V1116H98Z", "#6a7f84").ToString();
    }

    /// <summary>The auction hall at dusk: one lamp for each bidder; two have gone out.</summary>
    static string Auction()
    {
        var l = Sheet(96).Paper("#efd3ab", "#e8bf94", "#b98473", "#6f5560", "#3c3a4a");
        l.Shape("M-10 -10H730V10H-10Z", "#4a2a26");
        // The panels are 58 wide at a pitch of 70. The posts in the next statement are written out
        // by hand to fall in the gaps, such as 404 between 398 and 410, so a change of pitch must
        // be made there too.
        for (int i = 0; i < 6; i++) l.Shape($"M{340 + i * 70} 10H{398 + i * 70}V150H{340 + i * 70}Z", "#f9e3b4", 0.75).Line($"M{359 + i * 70} 10V150M{379 + i * 70} 10V150M{340 + i * 70} 56H{398 + i * 70}M{340 + i * 70} 102H{398 + i * 70}", "#7a4a38", 2, 0.7);
        l.Line("M334 0V150M404 0V150M474 0V150M544 0V150M614 0V150M684 0V150", "#5d2f28", 8).Sun(508, 112, 24, "#cf5a3a", 0.7).Peak(470, 90, 100, 90, "#8a6a72", 0.4).Peak(580, 76, 110, 100, "#8a6a72", 0.4)
            .Shape("M-10 142H730V168H-10Z", "#5d2f28").Shape("M20 150H-10V1300H20ZM700 150H730V1300H700Z", "#4a2a26").Shade(0, 168, 720, 900, "#3a2430", 0.0, 0.4);
        // red cloth and the one thing on the table
        l.Glow(360, 330, 250, 220, "#f6cf8a", 0.55).Shape("M150 556H570L600 604H120Z", "#8a5a48").Shape("M120 604H600V622H120Z", "#5d2f28").Glow(360, 560, 170, 16, "#3a2430", 0.5).Shape("M250 430H470L500 520H220Z", Cinnabar).Shape("M220 520H500V540C440 566 420 530 360 552C300 530 280 566 220 540Z", "#842419").Cauldron(360, 430, 0.9, 0, "#8a7440");
        // rows of seats with lamps, nearer ones larger, down to the viewer
        for (int row = 0; row < 6; row++)
        {
            // The squared term widens the gap between rows towards the viewer: y is 640, 713, 808,
            // 925, 1064 and 1225, while the scale s grows from 0.55 to 1.4. Going from far to near
            // lets each row cover the one behind it.
            double y = 640 + row * row * 11 + row * 62, s = 0.55 + row * 0.17;
            // Integer division takes a seat away every second row, which gives 7, 7, 6, 6, 5 and 5
            // seats, 36 in all.
            int n = 7 - row / 2;
            for (int i = 0; i < n; i++)
            {
                // Dividing by 2.0 keeps a row with an even number of seats centred: six seats have
                // their middle at 2.5, not 2. Odd rows shift 26 to the right, so that heads show
                // between those in front.
                double x = 360 + (i - (n - 1) / 2.0) * (98 + row * 13) + (row % 2) * 26;
                // A lamp is dark where the remainder is 2, which can happen at most once in a row.
                // Counting from 0, that is seat 6 in row 0, 4 in row 1, 2 in row 2, 0 in row 3 and
                // 3 in row 5; row 4 would need a seat 5, which it lacks. Changing the seat counts
                // or either factor changes how many lamps are out.
                bool lit = (i * 5 + row * 3) % 7 != 2;
                // The glow comes before the figure so that it lights the bidder from behind; the
                // lamp itself is painted last, at the same side offset of 26 * s.
                if (lit) l.Glow(x + 26 * s, y + 10 * s, 66 * s, 66 * s, "#f7b857", 0.8);
                l.Figure(x, y + 60 * s, s * 1.1, lit ? (i + row) % 3 == 0 ? "#8a4a42" : (i + row) % 3 == 1 ? "#4f6a7a" : "#7a6a48" : "#3f384a", "#211f28");
                // Numbers are formatted in the current culture, which may write a decimal comma,
                // and SVG needs a point. Replacing every comma works only because this string
                // separates its arguments with spaces; a comma added to the markup would become a
                // point as well.
                l.Raw($"<g transform='translate({x + 26 * s} {y + 12 * s}) scale({s})'><path d='M-9 10L-7 -10H7L9 10Z' fill='{(lit ? "#fbe0a0" : "#6a5a5c")}'/><path d='M-11 10H11V14H-11ZM-8 -13H8V-9H-8Z' fill='#3a2420'/></g>".Replace(",", "."));
            }
        }
        return l.Lantern(10, 300, 0.7).Lantern(710, 300, 0.7).Lantern(10, 700, 0.7).Lantern(710, 700, 0.7).ToString();
    }

    /// <summary>The contest: a round platform above the clouds, banners, a long way down.</summary>
    static string Contest()
    {
        var l = Sheet(107).Paper("#d8e2e2", "#e8eadf", "#f0e9d8").Sun(606, 44, 24, "#c2432f", 0.9).Peak(360, 70, 180, 60, Blue, 0.5, Green, 0.66, 24).Peak(690, 60, 260, 90, Blue, 0.6, Green, 0.66, 34)
            .Clouds(-40, 170, 420, 90, "#f7f3e8", "#6a8288", 0.9, 6).Clouds(330, 150, 440, 110, "#fbf7ec", "#6a8288", 1, 6);
        // The poles stand 70 apart and each cloth is 50 wide, so 20 remains free between banners.
        // The cloth is drawn from the pole to the right, and a wider one would reach the next
        // pole.
        foreach (var (x, c) in new[] { (440.0, Cinnabar), (510, "#3f6672"), (580, Gold) }) l.Line($"M{x} 150V20", Wood, 4).Shape($"M{x} 24C{x + 18} 14 {x + 30} 34 {x + 50} 24V70C{x + 30} 80 {x + 18} 60 {x} 72Z", c).Line($"M{x + 6} 34C{x + 18} 26 {x + 30} 44 {x + 44} 36", "#f4ead4", 1.6, 0.6);
        l.Crane(300, 50, 0.5, Ink).Clouds(-60, 330, 170, 120, "#fbf7ec", "#7f979c", 0.8, 3).Clouds(620, 420, 170, 120, "#fbf7ec", "#7f979c", 0.8, 3).Clouds(-70, 700, 180, 120, "#fbf7ec", "#7f979c", 0.7, 3).Clouds(600, 790, 190, 120, "#fbf7ec", "#7f979c", 0.7, 3);
        // the platform stands on one pillar of rock
        l.Peak(360, 1060, 420, 250, Ink, 0.8, Blue, 0.4, 60).Raw("<ellipse cx='360' cy='1056' rx='330' ry='74' fill='#5f6f6c'/><ellipse cx='360' cy='1040' rx='330' ry='74' fill='#cfcdb9'/><ellipse cx='360' cy='1040' rx='330' ry='74' fill='none' stroke='#7d8a80' stroke-width='3'/><ellipse cx='360' cy='1040' rx='236' ry='50' fill='none' stroke='#8a6420' stroke-width='2.400' opacity='.7'/>")
            .Raw("<g transform='translate(360 1040) scale(1 .215)'><path d='M0 -150A150 150 0 0 1 0 150A75 75 0 0 1 0 0A75 75 0 0 0 0 -150Z' fill='#3d4f59'/><path d='M0 -150A150 150 0 0 0 0 150A75 75 0 0 0 0 0A75 75 0 0 1 0 -150Z' fill='#f1ead8'/><circle cy='-75' r='22' fill='#3d4f59'/><circle cy='75' r='22' fill='#f1ead8'/></g>")
            .Figure(190, 1046, 0.95, "#3f6672").Figure(530, 1046, 0.95, "#a8392a").Line("M204 1018L238 994M516 1018L482 994", "#e8ede6", 3.4).Line("M204 1018L238 994M516 1018L482 994", Ink, 0.8);
        // These clouds come last to cover the foot of the rock, so that the platform seems to
        // float with no ground in sight.
        return l.Clouds(-60, 1160, 420, 150, "#fbf7ec", "#6a8288", 1, 5).Clouds(300, 1190, 480, 150, "#f7f3e8", "#6a8288", 1, 5).ToString();
    }
}

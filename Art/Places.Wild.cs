/*
 * Composes the game's scenes as SVG text: sky and far ridges first, then the middle ground, then
 * what stands closest. Each scene method takes a drawing from Sheet, gives it a Paper ground, lets
 * chained Landscape calls add to it, and returns the text with ToString. What is added later is
 * painted over what came before, so the order of the calls decides what hides what. Scatter comes
 * from modulo arithmetic or from a Random with a fixed seed, so the same code yields the same
 * text; Oven hashes that text to decide whether a picture is drawn again. Shapes that touch an
 * edge run on to -10, 730 or 1300, beyond the 0 to 720 over which stars are strewn.
 */
namespace Varnok.Art;

partial class Places
{
    /// <summary>The sky of a tribulation: one eye of cloud, lightning that has not decided yet, a very small person.</summary>
    static string Tribulation()
    {
        var l = Sheet(118, "#c9c8cc").Paper("#d9d8d6", "#b9bcc6", "#8f93a6", "#a9a6ac", "#cfc6b8");
        // rings of cloud around the eye, the nearer the darker
        l.Glow(540, 150, 330, 230, "#4a4f68", 0.75);
        (double X, double Y, double W, double H, string C)[] banks =
        [
            (380, 60, 380, 100, "#8d91a4"), (300, 110, 470, 110, "#747a92"), (-60, 210, 420, 130, "#9a9dab"), (260, 190, 520, 140, "#5d637c"), (-80, 330, 360, 150, "#858a9c"), (380, 320, 420, 160, "#6c728a"),
        ];
        // The order of the array is the order of painting, so a later bank lies over an earlier
        // one where they overlap; sorting the list would change the sky.
        foreach (var (x, y, w, h, c) in banks) l.Clouds(x, y, w, h, c, "#2f3450", 0.94, 7);
        // The eye comes after the clouds, or the banks around it would cover it. Its own parts go
        // from the large pale oval to the dark pupil to the small glint.
        l.Glow(548, 96, 120, 56, "#f6e9c0", 0.95).Raw("<ellipse cx='548' cy='92' rx='44' ry='17' fill='#fbf3d6'/><circle cx='548' cy='92' r='13' fill='#5b3f6e'/><circle cx='544' cy='88' r='4' fill='#fbf3d6'/>");
        // All three bolts begin below the eye at y 92. They precede the mist and the peaks, which
        // therefore lie in front of them wherever they meet.
        Bolt(l, 520, 130, 470, 690, 9); Bolt(l, 590, 150, 690, 620, 6); Bolt(l, 60, 330, 22, 840, 6);
        // The pale glow must come before the figure: it is the light patch the small person stands
        // out against.
        l.Mist(350, 740, 260, 200, 0.45, "#e6e2da").Peak(360, 1010, 360, 150, Ink, 0.95, Blue, 0.6, 60).Peak(40, 1080, 300, 150, Ink, 0.7, Far, 0.62, 40).Peak(690, 1060, 300, 150, Ink, 0.7, Far, 0.62, 40)
            .Glow(360, 990, 70, 70, "#fbf3d6", 0.9).Figure(360, 1018, 0.72, "#f3ead2").Mist(360, 1250, 430, 40, 0.7, "#d9d2c6");
        return l.ToString();
    }

    /// <summary>
    /// Draws one jagged bolt from (x, y) to (tx, ty), with w as the measure for its stroke widths.
    /// It walks down in nine equal steps, collecting the main stroke and the side twigs as two
    /// separate paths, because they are stroked with different widths.
    /// </summary>
    static void Bolt(Landscape l, double x, double y, double tx, double ty, double w)
    {
        // The seed comes from the bolt's own ends, so its shape is stable until it is moved. Bolts
        // with the same sum get the same kinks: 520 + 690 and 590 + 620 both give 1210.
        var random = new Random((int)(x + ty));
        // Invariant formatting keeps the decimal point a point, whatever the culture of the
        // machine; a decimal comma would break the path into other numbers.
        var line = new List<string> { FormattableString.Invariant($"M{x} {y}") };
        string twigs = "";
        for (int i = 1; i <= 9; i++)
        {
            // Even steps along the straight line, pushed sideways by -34 to 33. From (520, 130) to
            // (470, 690) the first point is x 514.4 plus the push, y 192.2. The ninth point gets
            // no push, so the bolt ends exactly at (tx, ty).
            double px = x + (tx - x) * i / 9 + (i < 9 ? random.Next(-34, 34) : 0), py = y + (ty - y) * i / 9;
            line.Add(FormattableString.Invariant($"L{px:0} {py:0}"));
            // Holds for i = 1, 4 and 7, so a bolt has three twigs. Each starts on the kink just
            // added and makes two relative moves whose downward parts are positive (40 to 69, then
            // 20 to 49), so a twig never climbs.
            if (i % 3 == 1) twigs += FormattableString.Invariant($"M{px:0} {py:0}l{random.Next(-70, 70)} {random.Next(40, 70)}l{random.Next(-30, 30)} {random.Next(20, 50)}");
        }
        string path = string.Concat(line);
        // One path is stroked twice: a wide faint halo, then a narrow bright core on top. With w =
        // 9 these are 23.4 and 7.2 wide, and the twigs 3.15.
        l.Line(path, "#c9b6ee", w * 2.6, 0.3).Line(path, "#fbf3d6", w * 0.8, 0.95).Line(twigs, "#fbf3d6", w * 0.35, 0.85);
    }

    /// <summary>Practice: a ledge with a cushion and a pine, and far too much view.</summary>
    static string Practice()
    {
        // Distance is made by order and strength together: the far ridge goes first at 0.4, the
        // next at 0.5, the near one at 0.85. The pine follows the near peak it grows on, and the
        // mist between them parts near from far.
        var l = Sheet(129).Paper("#dde4de", "#e9e8da", "#efe6d2").Peak(330, 70, 200, 80, Far, 0.4, null, 0.72, 14).Peak(430, 40, 230, 70, Blue, 0.5, Green, 0.62, 26)
            .Mist(380, 200, 240, 22, 0.8).Peak(760, -60, 560, 170, Ink, 0.85, Blue, 0.6, 70).Pine(640, 168, 190, Ink, 0.95, -1).Crane(268, 44, 0.5, Ink).Sun(530, 40, 18, "#c2432f", 0.85)
            .Peak(-30, 330, 420, 90, Far, 0.5, null, 0.66, 30).Clouds(-80, 640, 200, 110, "#fbf7ec", "#7f979c", 0.8, 3).Clouds(590, 700, 220, 110, "#fbf7ec", "#7f979c", 0.8, 3).Mist(360, 760, 300, 180, 0.4);
        // the ledge
        l.Rock(560, 1320, 620, 250, "#3d4c52", "#c3c6b6").Rock(250, 1330, 380, 170, "#46555a", "#b9bfb2").Shape("M350 1126C400 1100 620 1090 740 1100V1134C620 1130 460 1142 350 1126Z", "#d3d2c0", 0.9)
            .Raw("<ellipse cx='440' cy='1112' rx='62' ry='15' fill='#6e501d'/><ellipse cx='440' cy='1103' rx='62' ry='15' fill='#c9a45e'/><ellipse cx='440' cy='1103' rx='42' ry='9' fill='none' stroke='#8a6420' stroke-width='2'/><ellipse cx='440' cy='1103' rx='22' ry='5' fill='none' stroke='#8a6420' stroke-width='2'/>")
            .Shape("M534 1084H572C571 1098 564 1105 560 1106H546C542 1105 535 1098 534 1084Z", "#3f6672").Shape("M534 1084H572L571 1088H535Z", "#f4ead4").Smoke(553, 1080, 90, "#8fa09c", 0.5, 3).Pine(690, 1110, 260, Ink, 0.95, -1);
        return l.Mist(90, 1180, 160, 40, 0.7).ToString();
    }

    /// <summary>The old alchemy room: half a roof, the sky for the other half, one cauldron.</summary>
    static string Alchemy()
    {
        // Only the right part of the sky gets a roof; the paper, the far peak and the sun drawn
        // here stay visible on the left.
        var l = Sheet(130).Paper("#dfe2d8", "#ece2cc", "#e6d4b4", "#cdb08a").Peak(300, 60, 180, 120, Far, 0.4, null, 0.78, 14).Sun(382, 56, 17, "#d9a441", 0.7);
        // the half that is left
        l.Shape("M404 -10H730V170H470Z", "#5d3a2c").Shade(404, -10, 326, 180, "#1d262c", 0.1, 0.5);
        // Ten rafters, each a broad stroke with a thin dark line over it. The upper ends are 34
        // apart and the lower ends 30, so they fan: the first leans 48 to the right, the last only
        // 12.
        for (int i = 0; i < 10; i++) l.Line($"M{430 + i * 34} -10L{478 + i * 30} 168", "#8a5a3c", 6).Line($"M{430 + i * 34} -10L{478 + i * 30} 168", "#3d2a20", 1.2, 0.7);
        // The jagged shape follows the slanting left edge of the roof and comes after rafters and
        // beams, because it has to cover their cut ends to look like a break.
        l.Line("M396 30H730M424 96H730", "#7a4c34", 11).Line("M462 172H730", "#3d2a20", 15).Shape("M404 -10L396 20L416 34L408 60L430 76L424 108L450 126L448 160L474 172L430 -10Z", "#8a5a3c")
            .Shape("M690 160H730V1300H690Z", "#5d3a2c").Shape("M696 160H704V1300H696Z", "#8a5a3c", 0.7).Shape("M-10 620L22 590L18 700L26 800L20 1300H-10Z", "#a9987a").Line("M-10 680H20M-10 760H22M4 680V760M-10 840H20M10 760V840M-10 920H18", "#7a6a50", 1.6);
        // The first pair is written with decimals, which makes this an array of double pairs; the
        // int pairs convert. The values stay whole and print without a decimal sign, so the path
        // needs no culture handling. The negative height makes the reeds hang from their strings
        // instead of growing upwards, and only the bundle at 640 takes the olive colour.
        foreach (var (x, y) in new[] { (520.0, 178.0), (566, 178), (640, 178) }) l.Line($"M{x} {y}V{y + 16}", Gold, 2).Reeds(x - 8, x + 8, y + 12, -64, x > 600 ? "#8a8f52" : "#5f8f6a", 1, 18);
        // The mist comes before the floor, so the boards from y 1150 down keep their full colour.
        l.Branch(10, 640, -1.2, 70, 7, "#5d4a3a", 4, "#d98f85").Mist(360, 640, 280, 260, 0.45, "#f7eedb").Shape("M-10 1150H730V1300H-10Z", "#9a7a56").Line("M-10 1186H730M-10 1234H730M120 1150V1186M400 1150V1186M610 1150V1186M240 1186V1234M520 1186V1234", "#6b4f34", 1.8, 0.7);
        // Glow and smoke stand before the cauldron in the chain, so the fire's light lies behind
        // the pot and not on it.
        l.Glow(360, 1140, 300, 170, "#f0a050", 0.6).Smoke(360, 1060, 380, "#7f8f8c", 0.36, 7).Cauldron(360, 1216, 1.45, 1)
            // three iron legs; the fourth yawns
            .Raw("<g transform='translate(452 1216)'><path d='M-28 0C-28 -26 28 -28 32 0Z' fill='#5a7a5c'/><path d='M-14 -4L-8 -18H8L14 -4M-8 -18L0 -22L8 -18' stroke='#33563f' stroke-width='2' fill='none'/><path d='M28 -6C40 -20 54 -14 50 -4C46 4 34 4 28 0Z' fill='#9db07c'/><circle cx='43' cy='-10' r='1.800' fill='#26343b'/><path d='M44 -3C48 -1 51 -3 52 -6' stroke='#26343b' stroke-width='1.400' fill='none'/><path d='M-22 0L-28 7H-14L-12 0ZM14 0L12 7H26L24 0Z' fill='#9db07c'/></g>")
            .Raw("<g transform='translate(120 1226) rotate(-5)'><rect x='-40' y='-14' width='80' height='14' fill='#3f6672'/><rect x='-38' y='-11' width='76' height='8' fill='#f4ead4'/><rect x='-34' y='-26' width='70' height='12' fill='#a8502a'/><rect x='-32' y='-23' width='66' height='6' fill='#f4ead4'/></g>");
        return l.ToString();
    }

    /// <summary>The sending-off grove: one tree for everybody who has gone, ribbons, and a path between them.</summary>
    static string Grove()
    {
        // The trees are listed from far to near: as the foot sinks from 168 to 196 the size grows
        // from 86 to 150. A new tree belongs at the place in the list that its foot gives it.
        var l = Sheet(141).Paper("#e2e5d8", "#ebe7d4", "#eee2ca").Peak(250, 70, 200, 190, Far, 0.3, null, 0.84, 12).Mist(300, 190, 300, 24, 0.7);
        (double X, double Foot, double S, string Leaf)[] trees = [(440, 168, 86, "#7f9a6a"), (510, 176, 104, "#c98a4a"), (600, 186, 128, "#5a8474"), (690, 196, 150, "#a9573a")];
        foreach (var (x, foot, s, leaf) in trees) Tree(l, x, foot, s, leaf);
        // Four larger trees stand at the side edges, partly off the sheet, which leaves the middle
        // free. They use the same Tree as the far row; only position and size differ.
        foreach (var (x, foot, s, leaf) in new[] { (-4.0, 560.0, 190.0, "#5a8474"), (716, 640, 210, "#c98a4a"), (10, 920, 240, "#a9573a"), (716, 990, 250, "#7f9a6a") }) Tree(l, x, foot, s, leaf);
        // Grass and mist for the feet of the four trees above. These points repeat their positions
        // by hand, each y 6 below the foot (566 for 560, 996 for 990), so a tree that is moved
        // needs its pair here moved too.
        foreach (var (x, y) in new[] { (0.0, 566.0), (716, 646), (6, 926), (716, 996) }) l.Reeds(x - 50, x + 50, y + 6, 26, "#6b8a5a", 0.8, 30).Mist(x, y + 34, 60, 10, 0.9, "#f1ead6");
        // The pale veil over the middle goes first and the ground after it, so the meadow and the
        // path stay clear. The path is the last shape and lies on both bands of grass.
        l.Mist(360, 640, 250, 320, 0.5, "#f7f0de").Shape("M-10 1130C120 1080 240 1120 360 1096C480 1074 600 1120 730 1084V1300H-10Z", "#cfd0a4", 0.7).Shape("M-10 1200C160 1160 300 1210 460 1180C580 1160 660 1190 730 1176V1300H-10Z", "#b4bd88", 0.7).Shape("M330 1100C400 1126 300 1150 330 1190C360 1230 210 1260 170 1300H460C480 1250 430 1220 410 1184C390 1150 450 1120 346 1098Z", "#eadcb8")
            .Reeds(-10, 240, 1290, 60, "#6b8a5a", 0.7, 60).Reeds(470, 730, 1290, 60, "#6b8a5a", 0.7, 60);
        // two who came to water them, and a dog that is only a small tree now
        return l.Figure(350, 1186, 0.9, "#557d92").Figure(386, 1190, 0.86, "#a9702f").Line("M420 1196V1166M420 1178L430 1168M420 1174L411 1163", Wood, 3.4).Shape("M404 1166C400 1148 420 1140 430 1150C442 1150 440 1170 428 1170Z", "#7f9a6a").Shape("M560 1230H590L586 1256H564Z", "#8a5a3c").Line("M560 1232C562 1208 588 1208 590 1232", Wood, 2.4).ToString();
    }

    /// <summary>
    /// Draws a tree standing at (x, foot); s is its size, and the measures below are fractions of
    /// it, so a far tree is a small copy in proportion. The trunk goes first, then the crown in
    /// three tones, then the ribbon.
    /// </summary>
    static void Tree(Landscape l, double x, double foot, double s, string leaf)
    {
        // The position is the seed, so trees at different places get different crowns without a
        // stored number: (440, 168) gives 3248. Moving a tree also reshuffles its leaves.
        var random = new Random((int)(x * 7 + foot));
        // An angle of minus a quarter turn points straight up, because y grows downwards. A tree
        // of size 100 gets a trunk 42 long and 9 thick.
        l.Branch(x, foot, -Math.PI / 2, s * 0.42, s * 0.09, "#5d4a3a", 4);
        string dark = Colours.Mix(leaf, "#26343b", 0.3), light = Colours.Mix(leaf, "#f4ead4", 0.3);
        // One path per tone, dark, plain and light by index. The 210 leaves are collected here and
        // end as three shapes instead of 210.
        var tones = new[] { new System.Text.StringBuilder(), new(), new() };
        for (int i = 0; i < 210; i++)
        {
            // The square root spreads the leaves evenly over the crown; with the bare random
            // number they would crowd at its centre. The circle is then squashed: for s = 100 and
            // foot = 200 the crown's middle is at y 114, and it reaches 50 to each side and 36 up
            // and down. q, half a leaf's width, runs from 2 to 5.
            double a = random.NextDouble() * 6.283, r = Math.Sqrt(random.NextDouble()), px = x + Math.Cos(a) * r * s * 0.5, py = foot - s * 0.86 + Math.Sin(a) * r * s * 0.36, q = s * (0.02 + random.NextDouble() * 0.03);
            // Leaves in the lower crown go to the dark tone, below y 122 in the same example; the
            // others pick plain or light by chance. That pick uses up a random number only for
            // upper leaves, so shifting the limit changes the leaves that follow as well. Each
            // leaf is a closed oval of two half arcs, from its left end across and back.
            tones[py > foot - s * 0.78 ? 0 : random.Next(1, 3)].Append(FormattableString.Invariant($"M{px - q:0.0} {py:0.0}a{q:0.0} {q * 0.7:0.0} 0 1 0 {q * 2:0.0} 0a{q:0.0} {q * 0.7:0.0} 0 1 0 {-q * 2:0.0} 0Z"));
        }
        // Dark goes down first and light last, so the lit leaves lie on top. The ribbon crosses
        // the trunk at about a quarter of s above the foot. Its width has a floor of 2, so it
        // stays visible on small trees: size 86 would give 1.9 and gets 2, size 104 gives 2.3.
        l.Shape(tones[0].ToString(), dark, 0.85).Shape(tones[1].ToString(), leaf, 0.85).Shape(tones[2].ToString(), light, 0.8)
            .Line(FormattableString.Invariant($"M{x - s * 0.05} {foot - s * 0.24}H{x + s * 0.05}M{x + s * 0.04} {foot - s * 0.24}l{s * 0.05} {s * 0.12}"), Cinnabar, Math.Max(2, s * 0.022));
    }

    /// <summary>The last night: embers, a lamp, one more bowl and one more pair of chopsticks, and somebody outside.</summary>
    static string LastNight()
    {
        var l = Sheet(152).Paper("#3a4650", "#cbb48c", "#ecd9b0", "#ecd5a8", "#c9a270", "#6b4634").Glow(360, 560, 460, 520, "#f8ecca", 0.95);
        // roof beams, and the missing half: snow and stars come in
        l.Shape("M-10 -10H730V120L360 56L-10 120Z", "#2a343d");
        // Multiplying by i and taking the remainder strews the stars without a Random: star 1
        // lands at (128, 53) with radius 1.6. The remainder 88 keeps them in the top strip.
        // Replace turns a decimal comma of the machine's culture into a point; it touches the
        // whole text, so this markup may hold no comma of its own.
        for (int i = 0; i < 40; i++) l.Raw($"<circle cx='{(i * 97 + 31) % 720}' cy='{(i * 53) % 88}' r='{(i % 3 + 1) * 0.8}' fill='#f4ead4' opacity='.8'/>".Replace(",", "."));
        // Moon first, then the beams: the timbers have to cover the stars and the glow that reach
        // them.
        l.Glow(610, 36, 90, 90, "#f4ead4", 0.5).Raw("<circle cx='610' cy='36' r='19' fill='#f6ecd0'/>").Line("M-10 124L360 60L730 124", "#4a2f26", 20).Line("M-10 118L360 54L730 118", "#8a5a3c", 3).Line("M120 98V170M600 98V170", "#4a2f26", 12)
            .Shape("M-10 110H24V1300H-10ZM696 110H730V1300H696Z", "#4a2f26").Shape("M24 120H30V1300H24ZM690 120H696V1300H690Z", "#8a5a3c");
        // what hangs on the walls: garlic, a straw hat, the padded jacket you came in
        l.Line("M76 110V190M650 110V200", "#8a6420", 2.4);
        // Seven bulbs hang on the string at x 76, by turns 9 to the left and 9 to the right, each
        // 17 lower than the one before: the first at (67, 186), the last at (67, 288). The shade
        // alternates with the side.
        for (int i = 0; i < 7; i++) l.Raw($"<ellipse cx='{76 + (i % 2 == 0 ? -9 : 9)}' cy='{186 + i * 17}' rx='12' ry='11' fill='{(i % 2 == 0 ? "#f4ead4" : "#dccbb4")}'/><path d='M{76 + (i % 2 == 0 ? -9 : 9)} {176 + i * 17}v-6' stroke='#8a6420' stroke-width='3'/>");
        l.Shape("M594 246C610 214 634 190 650 186C666 190 690 214 706 246C670 258 630 258 594 246Z", "#c9a45e").Line("M650 188L604 246M650 188L626 252M650 188V254M650 188L674 252M650 188L696 246M620 220C640 228 660 228 680 220", "#8a6420", 1.6, 0.8)
            .Shape("M632 292H668L694 312L686 372L672 366V424H628V366L614 372L606 312Z", "#557d92").Line("M650 292V424M636 318H664M636 344H664M636 370H664M632 292L650 312L668 292", "#2f4953", 2, 0.8).Shape("M655 384H668V398H655Z", Cinnabar);
        // the door at the far end: three knocks, a seam of cold light, a horned shadow under the paper
        l.Shape("M250 880H470V1096H250Z", "#5d3a2c").Shape("M264 894H356V1096H264ZM364 894H456V1096H364Z", "#cfd6cf").Shape("M312 1096C306 1040 300 1004 318 972C306 960 298 944 302 926C312 940 324 946 334 946C346 938 374 938 386 946C396 946 408 940 418 926C422 944 414 960 402 972C420 1004 414 1040 408 1096Z", "#39424e", 0.72)
            .Shape("M356 894H364V1096H356Z", "#5d3a2c").Line("M264 940H356M364 940H456M264 1040H356M364 1040H456M310 894V1096M410 894V1096", "#5d3a2c", 3, 0.8).Line("M474 944L492 936M476 960H496M474 976L492 984", Cinnabar, 4)
            .Shape("M-10 1090H730V1300H-10Z", "#5d4030").Glow(360, 1104, 190, 34, "#dfe6df", 0.55).Line("M0 1130H720M0 1180H720M0 1240H720", "#3a261d", 2, 0.6);
        // The fire belongs after the floor, which would otherwise cover it, and its glow before
        // the cauldron.
        l.Glow(120, 1180, 210, 170, "#e8772e", 0.75).Cauldron(120, 1222, 1.1, 0.9);
        // a low table: your bowl, and one that nobody needed for a hundred years
        l.Shape("M300 1186H690L716 1222H274Z", "#8a5636").Shape("M274 1222H716V1236H274Z", "#4a2c20").Shape("M300 1236H320V1290H300ZM668 1236H690V1290H668Z", "#3a261d").Glow(500, 1150, 130, 80, "#fbe0a0", 0.7);
        // Both bowls are drawn from their middle x: bowl, rim, a smaller oval of soup 1 lower,
        // chopsticks to the right, steam. One setting reaches from x - 34 to x + 70, so the first
        // ends at 454 and the second begins at 570; the lamp at 500 fits in the gap.
        foreach (var (x, c) in new[] { (384.0, "#3f6672"), (604, "#a8392a") })
            l.Shape($"M{x - 34} 1172H{x + 34}C{x + 32} 1196 {x + 18} 1204 {x + 12} 1206H{x - 12}C{x - 18} 1204 {x - 32} 1196 {x - 34} 1172Z", c).Raw($"<ellipse cx='{x}' cy='1172' rx='34' ry='8' fill='#f8f0dc'/><ellipse cx='{x}' cy='1173' rx='27' ry='5.500' fill='#e3cfa2'/>").Line($"M{x + 44} 1212L{x + 62} 1180M{x + 52} 1214L{x + 70} 1182", "#f0dcae", 3.4).Smoke(x, 1168, 80, "#fbf3e0", 0.7, 3);
        return l.Raw("<path d='M488 1204H512L508 1192H492Z' fill='#c39a4a'/><path d='M500 1192C490 1180 498 1172 500 1160C504 1172 510 1180 500 1192Z' fill='#f0a03c'/>").ToString();
    }

    /// <summary>The beginning: a village house without door planks, smoke from one chimney, the mountain far away. The story is written between them.</summary>
    static string Village()
    {
        // Each summit is followed by what sits on it or before it: the pavilion comes right after
        // the blue peak, and the mist at y 214 covers the feet of the ridges where the empty
        // middle begins.
        var l = Sheet(163).Paper("#dbe2de", "#ebe8da", "#f2e9d6", "#f1e6cf", "#ead9b6").Sun(138, 96, 28, "#c2432f", 0.88)
            .Peak(400, 36, 210, 190, Far, 0.4, null, 0.8, 20).Peak(520, 40, 200, 84, Blue, 0.85, Green, 0.64, 50).Pavilion(514, 42, 0.4, Ink, 0.8).Peak(640, 92, 150, 110, Far, 0.5, null, 0.74, 18)
            .Mist(400, 214, 400, 26, 0.9).Crane(262, 70, 0.5, Ink).Crane(304, 46, 0.34, Ink, 0.7);
        // fields, the path that leaves, the house
        l.Shape("M-10 1030C160 996 420 1024 730 984V1300H-10Z", "#d9c893").Shape("M-10 1104C220 1066 480 1104 730 1056V1300H-10Z", "#c9b678").Shape("M-10 1196C260 1156 520 1186 730 1156V1300H-10Z", "#b39d5e");
        // Six rows of grain, from y 1064 down in steps of 42. The blades grow from 20 to 40 as the
        // rows come nearer, and two colours alternate so that the rows stay apart.
        for (int i = 0; i < 6; i++) l.Reeds(-10, 730, 1064 + i * 42, 20 + i * 4, i % 2 == 0 ? "#8a9a4e" : "#a9853e", 0.5, 90);
        // The group opened at the end of this line stays open until the chimney smoke is done.
        // What is added in between uses the house's own coordinates, which become 0.8x - 16 and
        // 0.8y + 252 on the sheet: the wall's foot at 1192 lands at 1205.6. Without the closing
        // tag the rest of the picture would shrink too.
        l.Shape("M250 1200C360 1160 430 1096 530 1050C590 1020 580 1004 616 988L628 990C604 1008 620 1026 570 1060C480 1118 470 1190 420 1300H180Z", "#efe0bc").Raw("<g transform='translate(-16 252) scale(0.8)'>");
        l.Shape("M60 1010H310V1192H60Z", "#d8c39a").Line("M60 1060H310M60 1120H310", "#b59a6c", 1.6, 0.6).Shape("M60 1010H72V1192H60ZM298 1010H310V1192H298Z", Wood);
        // the doorway is open: there is nothing left to close it with
        l.Shape("M140 1056H226V1192H140Z", "#3a2c26").Glow(184, 1140, 52, 60, "#e8a04c", 0.75).Line("M140 1056V1192M226 1056V1192M134 1054H232", Wood, 6).Shape("M166 1170H204L200 1186H170Z", "#26343b").Raw("<rect x='250' y='1070' width='34' height='34' fill='#f0dcae'/>").Line("M250 1087H284M267 1070V1104", Wood, 2.4)
            .Shape("M36 1020C90 996 100 940 118 916H262C276 942 286 996 338 1020C250 1032 120 1032 36 1020Z", "#a9854e");
        // Straw from ridge to eaves. The upper ends are 4.2 apart and the lower ends 8.4, so the
        // strokes spread with the roof: the first runs from 120 to 48, the last from 259 to 325.
        // Every third one is light.
        for (int i = 0; i < 34; i++) l.Line($"M{120 + i * 4.2:0} 920Q{104 + i * 5:0} 970 {48 + i * 8.4:0} 1022".Replace(",", "."), i % 3 == 0 ? "#d9bd84" : "#7a5c30", 1.3, 0.7);
        // The chimney comes after the straw it stands in. The group ends here, so the branch and
        // the people who follow are placed in sheet coordinates again.
        l.Shape("M228 900H252V934H228Z", "#8a5a3c").Smoke(240, 896, 56, "#8a8f8a", 0.5, 4).Raw("</g>").Branch(336, 1142, -1.45, 46, 8, "#5d4a3a", 5, "#d98f85");
        // two who wave, one who is seven and does not turn round yet
        return l.Figure(66, 1236, 0.78, "#557d92").Figure(150, 1238, 0.72, "#a8502a").Line("M157 1212L170 1194", "#a8502a", 4.4).Figure(470, 1132, 0.46, "#a8392a").Shape("M475 1112H489V1125H475Z", "#3f6672").ToString();
    }

    /// <summary>The cover of the album: a hundred years of mountain, and one small fire at the foot of it. The middle is left for the name.</summary>
    static string Cover()
    {
        // The ranges grow stronger from 0.42 to 0.92 as they come nearer. The two mists at 520 and
        // 640 come after them and clear the middle.
        var l = Sheet(252).Paper("#d3dcd9", "#e3e4d8", "#efe7d4", "#efe2c8").Glow(360, 250, 330, 260, "#f6dcc0", 0.8).Sun(360, 246, 92, "#c2432f", 0.92)
            .Peak(130, 190, 330, 170, Far, 0.42, null, 0.8, 24).Peak(600, 160, 360, 180, Far, 0.46, null, 0.78, 26).Peak(300, 262, 240, 80, Blue, 0.8, Green, 0.64, 50).Peak(452, 226, 290, 92, Blue, 0.9, Green, 0.64, 60).Pavilion(448, 228, 0.5, Ink, 0.85)
            .Peak(736, 250, 520, 150, Ink, 0.9, Blue, 0.6, 80).Peak(-20, 300, 480, 130, Ink, 0.85, Blue, 0.6, 70).Pine(694, 290, 120, Ink, 0.95, -1).Mist(360, 520, 460, 60, 0.95).Mist(360, 640, 420, 170, 0.7, "#f5eddb")
            .Crane(190, 110, 0.7, Ink).Crane(246, 76, 0.5, Ink, 0.8).Crane(286, 116, 0.36, Ink, 0.7);
        // A second set of ranges begins below the cleared middle. It follows those mists, so it is
        // not faded by them.
        l.Peak(110, 900, 360, 230, Far, 0.5, null, 0.78, 30).Peak(640, 880, 380, 220, Far, 0.52, null, 0.76, 30).Mist(360, 1090, 420, 40, 0.8).Peak(-30, 960, 480, 200, Ink, 0.92, Blue, 0.6, 80).Peak(760, 950, 480, 210, Ink, 0.92, Blue, 0.6, 80);
        // three thousand steps, and where nobody goes up
        l.Shape("M346 1010C352 1060 420 1080 404 1120C388 1160 300 1160 306 1206C310 1250 400 1256 420 1300H250C270 1250 250 1210 286 1170C320 1140 372 1140 372 1114C372 1086 330 1060 338 1010Z", "#efe3c6");
        // Thirteen steps climb from y 1290 to 1158 and narrow from 120 to 60. The product is taken
        // first, then the remainder, then the factor 3, so the left ends shift by 0, 3, 6 or 12 in
        // an uneven order: step 3 gives 9 % 7 = 2, hence 6.
        for (int i = 0; i < 13; i++) l.Line($"M{268 + i * i % 7 * 3} {1290 - i * 11}h{120 - i * 5}", "#b59f74", 1.8, 0.6);
        // Hall and roof share the middle x 476 and must move together. The glow behind them comes
        // first, the grass at both lower corners last.
        return l.Glow(476, 1176, 150, 110, "#f0a050", 0.8).Hall(476, 1146, 96, 58, 3, Wood, "#f9dc94", 0.6).Roof(476, 1150, 142, 40).Smoke(500, 1104, 150, "#8a9694", 0.5, 4).Cauldron(572, 1206, 0.42, 1).Figure(536, 1208, 0.5, "#a8392a").Pine(650, 1230, 190, Ink, 0.95, -1).Reeds(-10, 260, 1292, 60, "#4a6a5a", 0.8, 60).Reeds(440, 730, 1292, 60, "#4a6a5a", 0.8, 60).ToString();
    }

    /// <summary>Where one goes when the year leaves time: the gate and the roofs of Half-Way Town.</summary>
    static string Town()
    {
        var l = Sheet(263).Paper("#dfe4dc", "#ece7d6", "#efe4cc").Peak(330, 30, 230, 120, Far, 0.4, null, 0.78, 16).Peak(240, 70, 160, 110, Far, 0.3, null, 0.8, 12).Mist(360, 190, 360, 20, 0.7).Sun(404, 44, 16, "#c2432f", 0.88);
        // the memorial gate: those who go up drink here, those who come down make up their story here
        l.Hall(690, 92, 110, 80, 3, Wood, "#f3dda6", 0.2).Roof(690, 96, 170, 44, "#4f6a72");
        // The posts stand in mirrored pairs about x 550, the inner two starting higher. The stone
        // foot is drawn after its post so that it wraps it.
        foreach (var (x, top) in new[] { (462.0, 84.0), (516, 46), (584, 46), (638, 84) }) l.Shape($"M{x - 6} {top}H{x + 6}V190H{x - 6}Z", "#a8392a").Shape($"M{x - 9} 160H{x + 9}V190H{x - 9}Z", "#9aa39a");
        // Beam, plaque and roofs keep to the same middle: the plaque runs from 508 to 592, and the
        // small roofs at 472 and 628 lie 78 to either side. To shift the gate, the posts have to
        // move by the same amount. The roofs come last and cover the post tops.
        l.Shape("M440 100H660V112H440Z", "#7c2219").Shape("M508 66H592V104H508Z", "#3d4f59").Line("M531 74V97M531 84H540M520 97H543M568 74V97M558 82V97H578V82", "#f1dda4", 3).Roof(550, 48, 140, 32).Roof(472, 84, 80, 24).Roof(628, 84, 80, 24);
        // Houses centred near the side edges, so about half of each is off the sheet. The lantern
        // is set on the inner side, at 40 or 684, where it can be seen.
        foreach (var (x, y) in new[] { (2.0, 330.0), (718, 430), (2, 700), (718, 800) }) l.Hall(x, y, 90, 74, 3, Wood, "#f6dd9e", 0.3).Roof(x, y + 4, 136, 40).Lantern(x < 300 ? 40 : 684, y + 34, 0.42, "#c2432f", 0.4, 8);
        l.Mist(360, 640, 250, 300, 0.5, "#f7f0de").Shape("M-10 1170C180 1140 540 1140 730 1170V1300H-10Z", "#cbbf9f");
        // a bridge over a ditch, the salt porter, a dog
        for (int i = 0; i < 26; i++) l.Raw($"<ellipse cx='{(i * 89 + 20) % 730}' cy='{1196 + i * 31 % 90}' rx='{26 + i % 4 * 5}' ry='8' fill='{(i % 3 == 0 ? "#b5aa8c" : "#d8cdb0")}'/>");
        // The carrying pole lies across the figure at y 1176, and the cords at 266 and 336 end at
        // the rims of the two baskets. The figure goes first, so the pole passes in front of it.
        return l.Figure(300, 1214, 1, "#557d92").Line("M262 1176H340", Wood, 4).Line("M266 1176V1190M336 1176V1190", Wood, 1.6).Shape("M252 1190H280L276 1212H256ZM322 1190H350L346 1212H326Z", "#f0e6cf")
            .Shape("M404 1214V1198C404 1190 424 1190 430 1194L438 1184L442 1192L448 1196L442 1202L436 1202V1214H431V1204H410V1214Z", "#a9702f").Line("M404 1196C398 1192 398 1186 402 1182", "#a9702f", 3.4).Willow(620, 730, 900, 240, "#5a7a55", 0.6, 16).ToString();
    }

    /// <summary>Where blows are exchanged: a valley by night, moon instead of sun, level ground in the middle for strokes of light.</summary>
    static string NightValley()
    {
        // Night tones local to this scene. They take the part that Ink and Blue play in the day
        // pictures; beware of mixing up this blue with the shared Blue.
        const string deep = "#1b262d", blue = "#46606c";
        var l = Sheet(274, "#33454f").Paper("#22303a", "#2f424d", "#3b525c", "#2f414b", "#1f2b33").Glow(524, 130, 260, 220, "#dfe6dc", 0.4).Raw("<circle cx='524' cy='126' r='52' fill='#f1ecd6'/><path d='M500 100C510 92 524 96 520 108C512 116 498 112 500 100ZM536 140C552 134 562 146 552 156C540 160 530 150 536 140Z' fill='#d5d3c0'/>");
        // Stars are placed by remainders as in the last-night scene, here within the upper 270.
        // They come before the mountains, which hide those that fall behind a slope.
        for (int i = 0; i < 46; i++) l.Raw($"<circle cx='{(i * 137 + 40) % 720}' cy='{(i * 71 + 13) % 270}' r='{(i % 3 + 2) * 0.5}' fill='#f4ead4' opacity='.7'/>".Replace(",", "."));
        l.Peak(190, 170, 340, 170, "#6b8590", 0.5, null, 0.78, 30).Peak(420, 220, 280, 110, "#6b8590", 0.45, null, 0.74, 24).Mist(360, 450, 430, 30, 0.5, "#a9bcbc")
            .Peak(740, 170, 640, 170, deep, 0.95, blue, 0.56, 90).Peak(-30, 230, 600, 140, deep, 0.95, blue, 0.56, 80).Pine(704, 306, 130, "#141d23", 1, -1, "#2f4a48").Mist(360, 640, 440, 60, 0.34, "#a9bcbc").Mist(160, 760, 300, 26, 0.26, "#c9d3cc");
        // Ground and water are kept flat and dark across the middle; detail is added only
        // afterwards, at the lower edge and the sides.
        l.Shape("M-10 960C140 920 260 960 380 944C520 926 620 960 730 930V1300H-10Z", "#2b3b42").Shape("M-10 1080C180 1040 420 1090 730 1040V1300H-10Z", deep).Water(980, 150, "#8fa6a6", 0.18, 60);
        return l.Rock(60, 1310, 300, 190, "#141d23", "#4f646c").Rock(680, 1310, 280, 220, "#141d23", "#4f646c").Reeds(-10, 730, 1296, 100, "#141d23", 0.95, 130).Pine(90, 1140, 190, "#141d23", 1, 1, "#2f4a48").ToString();
    }

    /// <summary>The way into danger: a gorge, one rope bridge, no railing.</summary>
    static string Gorge()
    {
        var l = Sheet(174, "#d9dccf").Paper("#dfe2d8", "#dcdccb", "#c6cdc0", "#9fb0a8").Sun(420, 32, 15, "#c2432f", 0.8).Peak(400, 50, 240, 60, Far, 0.4, null, 0.6, 14)
            .Peak(730, -140, 900, 210, Ink, 0.95, Blue, 0.34, 110).Peak(-40, -60, 900, 100, Ink, 0.8, Blue, 0.34, 80).Line("M300 98C390 156 510 156 600 92", Wood, 3).Line("M300 78C390 136 510 136 600 72", Wood, 1.6).Peak(292, 94, 300, 46, Ink, 0.8, Blue, 0.6, 30);
        // Posts and planks follow the lower rope by a formula of their own: a straight run from y
        // 98 to 92 plus a sag. Half way it gives y 140.1, where the rope's curve passes at 140.75.
        // The posts are 20 high because the hand rope runs 20 above. If either rope is changed,
        // this formula has to follow. Dividing by 21.0 keeps t a fraction; dividing by 21 would
        // leave it 0 until the last plank.
        for (int i = 0; i < 22; i++) { double t = i / 21.0, x = 300 + 300 * t, y = 98 - 6 * t + 46 * 4 * t * (1 - t) * 0.98; l.Line($"M{x:0} {y:0}V{y - 20:0}".Replace(",", "."), Wood, 1.1, 0.8).Line($"M{x - 5:0} {y:0}H{x + 5:0}".Replace(",", "."), "#8a5a3c", 4); }
        l.Mist(350, 520, 220, 200, 0.6).Peak(720, 420, 900, 130, Ink, 0.85, Green, 0.3, 90).Peak(0, 560, 800, 110, Ink, 0.85, Green, 0.3, 90);
        // Rocks come after the falling water, so they stand in it and hide where its strokes end.
        l.Glow(372, 1000, 80, 420, "#f4f6ea", 0.95).Line("M352 760C364 900 340 1060 356 1260M372 720C380 900 372 1060 388 1270M394 780C398 920 398 1080 420 1260", "#8fb0b5", 2.4, 0.5).Water(760, 540, "#54757a", 0.2, 60).Rock(130, 1320, 420, 240, "#2f3d42", "#9fa89c").Rock(620, 1330, 400, 290, "#2f3d42", "#98a398").Rock(390, 1320, 150, 80, "#3d4c52", "#b9bfb2");
        // The board is outlined before it is filled, so the fill covers the inner half of the
        // outline; the red writing goes on last.
        return l.Pine(600, 1060, 150, Ink, 0.95, -1).Line("M170 1120V1040M150 1052H196V1082H150Z", Wood, 5).Shape("M150 1052H196V1082H150Z", "#d9c08a").Line("M160 1062H186M160 1072H178", Cinnabar, 3).ToString();
    }

    /// <summary>Underground: cellars, wells, pits of old snow. Light falls in from one hole.</summary>
    static string Cave()
    {
        var l = Sheet(185).Paper("#ded8c4", "#aaa392", "#6f716c", "#454f52", "#2f3a40").Glow(300, 30, 330, 220, "#fbf1d4", 0.95).Glow(320, 200, 170, 700, "#fbf1d4", 0.5);
        // A fixed seed, so the spikes of the ceiling are the same at each run.
        var random = new Random(5);
        // Each pass takes two random numbers, first the length (60 to 159), then the half width
        // (18 to 31); swapping the two changes every spike. The left flank bends at 0.6 of the
        // length and the right one at 0.5, so no spike is symmetrical.
        for (int i = 0; i < 16; i++) { double x = 400 + i * 24, h = 60 + random.Next(100), w = 18 + random.Next(14); l.Shape($"M{x - w} -10L{x - w / 3:0} {h * 0.6:0}L{x} {h}L{x + w / 3:0} {h * 0.5:0}L{x + w} -10Z".Replace(",", "."), i % 2 == 0 ? "#4a5452" : "#5f6863").Line($"M{x - w / 2:0} 0L{x - 2} {h * 0.8:0}".Replace(",", "."), "#c9c2ae", 1.6, 0.5); }
        // The two walls step down alike, 150 at a time, but the right one starts 30 higher, so
        // they do not mirror each other.
        for (int i = 0; i < 7; i++) { l.Rock(-20, 330 + i * 150, 110, 190, "#2a343a", "#7a7f76").Rock(740, 300 + i * 150, 120, 200, "#2a343a", "#6f756e"); }
        // three storeys of pickle jars, the lamp does not reach the last
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 7 - row; i++)
            {
                // Rows hold 7, 6 and 5 jars. Each row shifts by 46, about half the spacing of 98,
                // so a jar stands between two below it. A row is 86 higher while a jar with its
                // lid is 92 tall, so its foot covers 6 of the lids beneath; this is why the rows
                // are painted from the bottom up.
                double x = 70 + i * 98 + row * 46, y = 1262 - row * 86, s = 1;
                // The sum of place and row picks one of three glazes, so neighbours in a row
                // differ. Body, streak of light and lid follow in this order.
                l.Shape($"M{x - 20 * s} {y - 84}H{x + 20 * s}V{y - 74}C{x + 52} {y - 62} {x + 48} {y - 12} {x + 26} {y}H{x - 26}C{x - 48} {y - 12} {x - 52} {y - 62} {x - 20} {y - 74}Z", (i + row) % 3 == 0 ? "#6b4330" : (i + row) % 3 == 1 ? "#4f5a52" : "#5a4a3e").Shape($"M{x - 30} {y - 60}C{x - 42} {y - 40} {x - 36} {y - 16} {x - 26} {y - 6}C{x - 30} {y - 24} {x - 30} {y - 44} {x - 18} {y - 62}Z", "#d9c79a", 0.35).Shape($"M{x - 26} {y - 92}H{x + 26}V{y - 80}H{x - 26}Z", "#a8392a");
            }
        return l.Glow(620, 1060, 120, 110, "#f3b95c", 0.8).Lantern(620, 1060, 0.8, "#c39a4a", 0.6, 70).Mist(360, 640, 240, 260, 0.24, "#d9d2be").ToString();
    }

    /// <summary>Woods that listen: bamboo with voices in its joints, shade that came before the trees.</summary>
    static string DarkWood()
    {
        var l = Sheet(196).Paper("#d6dfcf", "#c9d3bd", "#a3b59d", "#6f8a78", "#41594f").Glow(300, 70, 220, 110, "#f6f3dc", 0.9);
        // The farthest of three ranks: thin, pale stems with their feet at y 330. The next two
        // have their feet at 760 and 1300 and become thicker, darker and more solid.
        for (int i = 0; i < 13; i++) l.Bamboo(400 + i * 27, 330, -60, 8, "#8fa88c", 0.5, 8, 8);
        for (int i = 0; i < 6; i++) l.Bamboo(430 + i * 58, 760, -60, 15, i % 2 == 0 ? "#4f7560" : "#3d6458", 0.85, 12 - i * 3, 20);
        // Two thick stems at each edge frame the scene. The argument that depends on x is 10 on
        // the left and -10 on the right, which makes the sides mirror each other.
        foreach (var (x, w) in new[] { (4.0, 24.0), (40, 15), (690, 26), (716, 20) }) l.Bamboo(x, 1300, -40, w, "#2f4f45", 0.95, x < 300 ? 10 : -10, 34);
        // This veil goes over the bamboo but before the faces, which keep their full contrast.
        l.Mist(360, 640, 250, 330, 0.5, "#e9eeda");
        // eyes and a mouth in the joints
        foreach (var (x, y) in new[] { (506.0, 92.0), (622, 120), (12, 520), (704, 700), (702, 380) }) l.Raw($"<g transform='translate({x} {y})'><path d='M-8 -3C-6 -7 -2 -7 0 -3M3 -3C5 -7 9 -7 11 -3' stroke='#f6f3dc' stroke-width='2' fill='none'/><ellipse cx='1.500' cy='6' rx='3.400' ry='4.600' fill='#1d2f2a'/><path d='M-5 0V9M8 0V12' stroke='#bcd6dc' stroke-width='1.400'/></g>".Replace(",", "."));
        // Nine shoots, 78 apart, with tips at 1190, 1160 and 1130 in turn. They start at the
        // bottom edge, and the reeds that follow hide their feet.
        for (int i = 0; i < 9; i++) { double x = 60 + i * 78; l.Shape($"M{x - 12} 1300L{x - 3} {1190 - i % 3 * 30}L{x + 12} 1300Z", "#6b5a3e").Line($"M{x - 7} 1270H{x + 8}M{x - 6} 1244H{x + 4}", "#3d2f20", 2); }
        return l.Reeds(-10, 730, 1300, 90, "#2f4f45", 0.9, 130).ToString();
    }

    /// <summary>Water that does not lie where it should: a river in the sky, boats on sand, a moon to fish in.</summary>
    static string Marsh()
    {
        var l = Sheet(207).Paper("#d5e0e2", "#dce2da", "#c2d2d2", "#8fb0b5", "#4f7a86");
        // the hanging river crosses the head of the picture, its fish look down
        l.Shape("M-10 120C160 150 330 40 470 40C590 40 650 90 730 60V142C650 170 590 118 480 118C340 118 170 190 -10 168Z", "#6f9aa5", 0.75).Line("M-10 132C160 160 330 52 470 52C590 52 650 102 730 74M-10 150C160 176 340 82 474 82C590 82 650 130 730 104M180 136C300 104 380 70 460 70M520 96C590 100 640 134 700 126", "#f4f4e8", 2.4, 0.8);
        // The fish is drawn facing left with its eye above the middle line. A turn near 180
        // degrees makes it face right with the eye below that line, which is how it comes to look
        // down.
        foreach (var (x, y, r) in new[] { (420.0, 84.0, 160.0), (560, 84, 200), (650, 118, 170) }) l.Raw($"<g transform='translate({x} {y}) rotate({r})'><path d='M-18 0C-8 -11 10 -9 18 0L30 -9V9L18 0C10 9 -8 11 -18 0Z' fill='#c2432f'/><circle cx='-10' cy='-2' r='1.800' fill='#f4ead4'/></g>");
        l.Line("M300 130L292 190M470 124L466 196M610 142L612 210M690 156L694 230M120 176L116 230", "#6f9aa5", 1.6, 0.6).Peak(-20, 420, 300, 110, Far, 0.5, null, 0.74, 24).Peak(740, 380, 320, 120, Far, 0.5, null, 0.74, 24).Mist(360, 640, 270, 260, 0.5);
        // Dark ripples, then pale ones, then the moon lying on them. The fishing line ends at
        // (500, 1076), inside the moon's oval (centre 530, 1090, reaching 62 by 20), so moving one
        // means moving the other.
        l.Water(860, 430, "#2f5f70", 0.32, 150).Water(880, 400, "#f4f4e8", 0.5, 70).Glow(530, 1090, 130, 40, "#fbf5da", 0.9).Raw("<ellipse cx='530' cy='1090' rx='62' ry='20' fill='#fbf5da' opacity='.9'/>").Boat(250, 1110, 1.25, "#3a3434").Figure(262, 1086, 0.8, "#8a6a42").Line("M284 1060C340 1020 420 1010 500 1076", Ink, 1.2);
        // Reeds stand only up to 130 and from 600 on; the stretch between stays open for the boat
        // and the moon.
        return l.Reeds(-10, 130, 1290, 300, "#3f6a62", 0.9, 60, "#a9854e").Reeds(600, 730, 1290, 320, "#3f6a62", 0.9, 60, "#a9854e").ToString();
    }

    /// <summary>The hanging village: houses under the overhang, smoke that falls.</summary>
    static string Cliff()
    {
        var l = Sheet(218, "#e3ddd0").Paper("#e2e3da", "#ebe3d0", "#e6d3b6", "#d6c3a6");
        l.Shape("M330 -10H730V96C690 120 660 92 620 110C570 128 540 84 490 96C440 106 420 50 380 44C350 40 340 14 330 -10Z", "#5f6b68").Shape("M330 -10H730V40C660 60 600 30 540 44C470 54 400 20 330 -10Z", "#7f8b84");
        // The negative y scale turns hall and roof upside down about their foot, which is set on
        // the overhang. They are built at 0, 0 because the group does the placing: in the first
        // house a point 56 above the foot lands 34.7 below it. The smoke comes after the group is
        // closed, so it takes sheet coordinates, and its negative height sends it downwards.
        foreach (var (x, y, s) in new[] { (450.0, 98.0, 0.62), (560, 104, 0.8), (672, 104, 0.9) })
            l.Raw($"<g transform='translate({x} {y}) scale({s} {-s})'>").Hall(0, 0, 90, 56, 3, Wood, "#f6dd9e").Roof(0, 4, 130, 34).Raw("</g>").Smoke(x + 20, y + 40, -100, "#8f8f8a", 0.5, 3);
        l.Peak(-70, 200, 800, 130, Ink, 0.7, "#8a6a52", 0.3, 90).Peak(790, 240, 860, 150, Ink, 0.7, "#8a6a52", 0.3, 90);
        // The same upside-down house once more at each side wall, mostly a matter of place: the
        // scale is fixed at 0.6 and there is no smoke.
        foreach (var (x, y) in new[] { (16.0, 560.0), (708, 720) }) l.Raw($"<g transform='translate({x} {y}) scale(0.6 -0.6)'>").Hall(0, 0, 80, 56, 3, Wood, "#f6dd9e").Roof(0, 4, 120, 34).Raw("</g>");
        // a bat or a neighbour, hard to say from here
        foreach (var (x, y) in new[] { (330.0, 90.0), (300, 132), (40, 330), (690, 470) }) l.Shape($"M{x} {y}C{x - 5} {y - 7} {x - 14} {y - 8} {x - 22} {y - 2}C{x - 16} {y - 2} {x - 13} {y + 3} {x - 11} {y + 6}C{x - 7} {y + 2} {x - 4} {y + 5} {x} {y + 9}C{x + 4} {y + 5} {x + 7} {y + 2} {x + 11} {y + 6}C{x + 13} {y + 3} {x + 16} {y - 2} {x + 22} {y - 2}C{x + 14} {y - 8} {x + 5} {y - 7} {x} {y}Z", Ink);
        l.Mist(360, 640, 250, 280, 0.5).Clouds(-60, 1150, 420, 150, "#fbf5e6", "#a08a72", 1, 5).Clouds(300, 1180, 480, 160, "#fbf5e6", "#a08a72", 1, 6);
        // The ladder comes after the clouds and so stands in front of them; its rungs are 30
        // apart.
        return l.Line("M150 1130V980M178 1130V980M150 1010H178M150 1040H178M150 1070H178M150 1100H178", Wood, 4).ToString();
    }

    /// <summary>The plain of things that are over: rusted blades, gravestones for days, a star that fell in the middle.</summary>
    static string Waste()
    {
        var l = Sheet(229, "#ecd5bc").Paper("#e8ddcb", "#ecd2b4", "#dda986", "#b5694a", "#7f4433").Glow(560, 120, 260, 80, "#f6e3bc", 0.9);
        // The streaks meet at (500, 110), and the star sits on that point, so these numbers belong
        // together. The star follows its trail in order to cover the ends.
        l.Line("M690 -10L500 110", "#fbf1d4", 7, 0.9).Line("M720 -10L500 110M700 20L500 110", "#fbf1d4", 2, 0.7).Sun(498, 112, 9, "#f6c15c", 1).Peak(400, 118, 70, 170, "#8a5a52", 0.5, null, 0.9, 10).Peak(640, 110, 90, 190, "#8a5a52", 0.6, null, 0.9, 14);
        var random = new Random(9);
        for (int i = 0; i < 64; i++)
        {
            // near runs from 0 at the horizon to 1 in front. Squaring it crowds the far things
            // together: y is 190 at 0, 465 at a half and 1290 at 1, while the scale grows evenly
            // from 0.35 to 2.25. Both random numbers are taken before the test below, so changing
            // the kept-free area does not shift the other blades.
            double near = i / 63.0, y = 190 + near * near * 1100, x = random.Next(-10, 730), s = 0.35 + near * 1.9, lean = random.Next(-24, 24);
            if (near > 0.25 && near < 0.86 && x > 60 && x < 660) continue; // the middle belongs to the board
            string metal = i % 3 == 0 ? "#7a8a8c" : i % 3 == 1 ? "#8a4a32" : "#5d3a32";
            // One in five is a gravestone, at i = 3, 8, 13 and so on; it leans a quarter as much
            // as a blade would, at most 6 degrees.
            if (i % 5 == 3) l.Raw($"<g transform='translate({x} {y:0}) scale({s:0.00}) rotate({lean / 4})'><path d='M-20 0V-46C-20 -62 20 -62 20 -46V0Z' fill='#8d8478'/><path d='M-14 -4V-44C-14 -54 4 -56 8 -54' stroke='#cfc4b0' stroke-width='3' fill='none'/><path d='M-8 -38H8M-8 -28H8M-8 -18H4' stroke='#4a3a34' stroke-width='2.400'/></g>".Replace(",", "."));
            else l.Raw($"<g transform='translate({x} {y:0}) scale({s:0.00}) rotate({lean})'><path d='M-4 0L-4.500 -62H4.500L4 0Z' fill='{metal}'/><path d='M-4 0L-4.500 -62H0V0Z' fill='#e3c9ae' opacity='.45'/><path d='M-14 -66H14V-60H-14Z' fill='#c39a4a'/><path d='M-3 -88H3V-66H-3Z' fill='#4a2c24'/>{(i % 4 == 0 ? "<path d='M3 -86C14 -92 20 -78 32 -84V-70C20 -66 14 -78 3 -72Z' fill='#a8392a'/>" : "")}</g>".Replace(",", "."));
        }
        return l.Glow(360, 680, 290, 300, "#f6e3c6", 0.5).Water(1000, 300, "#5d2f26", 0.25, 60).ToString();
    }

    /// <summary>The valley that is an old stove: glowing seams, pills sprouting from the slag.</summary>
    static string Furnace()
    {
        var l = Sheet(230, "#e9cfae").Paper("#e9dcc6", "#eec79a", "#dd8f5c", "#8f3f2c", "#3f2a2c").Glow(560, 150, 280, 130, "#f6a04c", 0.7).Peak(440, 60, 260, 80, "#5d3a38", 0.75, "#a8502a", 0.6, 40).Peak(570, 20, 330, 110, "#3a2c32", 0.85, "#a8502a", 0.6, 60).Peak(714, 0, 420, 100, "#2f262c", 0.9, "#a8502a", 0.6, 60);
        // The streams are stroked twice on the same path, broad orange and then thin pale yellow,
        // which reads as a hot core. The paths are written out in both calls and have to be
        // changed together. The third stream, at 446, gets only the orange.
        l.Smoke(570, 26, 90, "#6b5a58", 0.7, 6).Line("M566 40C556 70 580 90 566 126C558 146 574 160 568 180M706 30C690 70 712 100 696 150M446 80C440 100 452 116 444 140", "#f6a03c", 4).Line("M566 40C556 70 580 90 566 126C558 146 574 160 568 180M706 30C690 70 712 100 696 150", "#fbe6a0", 1.4);
        l.Peak(-50, 330, 800, 120, "#2f262c", 0.9, "#8f3f2c", 0.36, 80).Peak(770, 380, 800, 120, "#2f262c", 0.9, "#8f3f2c", 0.36, 80).Line("M10 460C24 540 0 610 18 700C28 760 8 810 20 880M706 520C694 600 716 660 700 760", "#f6a03c", 4);
        // The river of slag works the same way, 13 wide and then 4; the pale stroke also carries
        // three short branches running down.
        l.Glow(360, 640, 280, 320, "#f8e3bc", 0.6).Shape("M-10 1140C120 1100 200 1180 340 1130C480 1090 600 1170 730 1110V1300H-10Z", "#2f2428").Line("M-10 1220C80 1190 130 1250 220 1226C300 1204 330 1262 430 1240C540 1216 600 1262 730 1222", "#f0863c", 13).Line("M-10 1220C80 1190 130 1250 220 1226C300 1204 330 1262 430 1240C540 1216 600 1262 730 1222M220 1226L250 1290M430 1240L410 1284M560 1236L590 1290", "#fbe08a", 4);
        string[] pills = ["#3e7d62", "#7636a6", "#b93784", "#c39a4a", "#3f6f9a"];
        // Fifteen pills, 49 apart. The remainder of i * 37 by 40 scatters their heights, and those
        // from 5 to 8 are raised by 10: pill 5 gets 1146 + 25 - 10 = 1161. The stem ends at y - 26
        // and even the smallest pill reaches down to y - 25, so drawing the pill second hides the
        // joint.
        for (int i = 0; i < 15; i++) { double x = 20 + i * 49, y = 1146 + i * 37 % 40 - (i is > 4 and < 9 ? 10 : 0); l.Line($"M{x} {y + 8}C{x - 4} {y - 8} {x + 5} {y - 14} {x} {y - 26}", "#6b8a5a", 3).Raw($"<circle cx='{x}' cy='{y - 34}' r='{9 + i % 3 * 2}' fill='{pills[i % 5]}'/><circle cx='{x - 3}' cy='{y - 38}' r='3' fill='#fbf1d4' opacity='.8'/>").Line($"M{x} {y - 12}C{x + 8} {y - 20} {x + 16} {y - 16} {x + 16} {y - 10}", "#6b8a5a", 3); }
        return l.ToString();
    }

    /// <summary>The town of written things: walls that are spines of books, a street of high counters, characters gone astray.</summary>
    static string OldTown()
    {
        var l = Sheet(241).Paper("#e4e0d2", "#e9dfc6", "#d9c9a8", "#a39a88").Sun(356, 40, 16, "#c2432f", 0.8);
        string[] spines = ["#3d4f59", "#8f3a2c", "#3f6672", "#8a6a32", "#5b3f6e", "#4f7560", "#6b4330"];
        // Draws one book spine into the drawing l of the enclosing method, with (x, y) as its
        // upper left corner. The label takes the middle half of the width and is at most 64 high;
        // both heights in use, 420 and 170, reach that cap. The written strokes end at y + 60, so
        // a book lower than 120 would have them run off its label.
        void Book(double x, double y, double w, double h, string c)
        {
            l.Raw($"<rect x='{x}' y='{y}' width='{w}' height='{h}' fill='{c}'/>").Shade(x, y, w, h, "#14191c", 0.05, 0.4, true).Raw($"<rect x='{x + w * 0.25}' y='{y + 12}' width='{w * 0.5}' height='{Math.Min(64, h * 0.4)}' fill='#f0e2c2'/>".Replace(",", "."))
                .Line($"M{x + w * 0.42:0} {y + 22}H{x + w * 0.62:0}M{x + w * 0.52:0} {y + 18}V{y + 40}M{x + w * 0.4:0} {y + 34}H{x + w * 0.64:0}M{x + w * 0.42:0} {y + 48}L{x + w * 0.62:0} {y + 60}".Replace(",", "."), Ink, 2.2)
                .Line($"M{x + 3} {y + h - 18}H{x + w - 3}M{x + 3} {y + h - 26}H{x + w - 3}", "#c39a4a", 1.6);
        }
        // Nine spines, 34 wide and 36 apart, with uneven tops: 30, 68, 46 and so on. There are
        // seven colours, so the index wraps and the last two books repeat the first two.
        for (int i = 0; i < 9; i++) Book(410 + i * 36, 30 + i * 41 % 60 - i * 3, 34, 420, spines[i % 7]);
        // Glow and mist in the paper's tone go over the lower ends of the books, so the row fades
        // out instead of stopping at an edge.
        l.Glow(560, 470, 230, 190, "#eadfc6", 1).Mist(580, 400, 200, 60, 0.9, "#eadfc6");
        // Here the roof comes before the hall, so where they overlap the hall is on top, the
        // reverse of the houses in the other scenes.
        l.Roof(640, 36, 150, 34).Hall(640, 36, 100, 40, 3, Wood, "#f6dd9e", 0.4);
        // The side walls are stacks of books 170 high set 176 apart, with 24 of their 40 width on
        // the sheet. The colour index starts at 2 on the left and 4 on the right, so books of the
        // same number differ in colour.
        for (int i = 0; i < 6; i++) { Book(-16, 280 + i * 176, 40, 170, spines[(i + 2) % 7]); Book(696, 440 + i * 176, 40, 170, spines[(i + 4) % 7]); }
        l.Mist(360, 660, 280, 300, 0.55, "#f6efdc").Shape("M-10 1180H730V1300H-10Z", "#8d8474").Line("M-10 1210H730M-10 1250H730M80 1180V1210M230 1180V1210M390 1180V1210M560 1180V1210M150 1210V1250M310 1210V1250M480 1210V1250M640 1210V1250", "#5f584c", 2);
        // strokes that walked off the page, marching home
        for (int i = 0; i < 6; i++) { double x = 90 + i * 106, y = 1176 - i % 2 * 8; l.Line($"M{x - 18} {y - 44}H{x + 18}M{x} {y - 62}V{y - 24}M{x} {y - 24}L{x - 16} {y}M{x} {y - 24}L{x + 16} {y}" + (i % 3 == 0 ? $"M{x - 12} {y - 56}L{x - 20} {y - 64}" : i % 3 == 1 ? $"M{x - 12} {y - 32}H{x + 12}" : $"M{x + 20} {y - 60}V{y - 30}"), Ink, 6); }
        return l.ToString();
    }
}

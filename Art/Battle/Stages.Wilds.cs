using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>Stages outside: wasteland, mine, ferry, bamboo.</summary>
public static partial class Battle
{
    /// <summary>The wasteland before the city at dawn: what the fog has not yet given back is missing.</summary>
    static string Dawn()
    {
        var random = new Random(57);
        var l = new Landscape(720, 1280, 303) { Veil = "#7d6c72" }.Paper("#3d4054", "#655a68", "#655a68").Glow(300, 176, 380, 120, "#e8b08a", 0.85);
        l.Raw("<circle cx='404' cy='116' r='36' fill='#d9674a'/>").Glow(404, 116, 110, 90, "#f3b98c", 0.4).Peak(540, 84, 230, 150, "#4f5066", 0.6, null, 0.8, 18);
        // the city is there, behind us, shut
        string teeth = "";
        for (double x = 60; x < 290; x += 15) teeth += $"M{x} 154V146H{x + 8}V154Z";
        l.Shape("M40 152H300V210H40Z", "#4f4656", 0.9).Shape(teeth, "#4f4656", 0.9).Hall(172, 124, 56, 24, 3, "#4a3a46", "#e8b98a").Roof(172, 128, 92, 24, "#454458", "#2c2c3c").Mist(200, 200, 260, 18, 0.75, "#d9b3a0").Mist(520, 190, 240, 16, 0.6, "#cfa79a");
        for (int k = 0; k < 5; k++)
        {
            l.Ledge(k, "#3a3034", Colours.Mix("#94806c", "#6f5c52", k / 5.0), "#e9c9a6", 0.5, 11);
            // cracked earth: plates that no longer know each other
            for (int row = 0; row < 5; row++)
                for (int i = 0; i < 13; i++)
                {
                    double x = -10 + i * 60 + row % 2 * 30 + random.Next(-8, 9), y = RimAt(k, Math.Clamp(x, 0, 720)) + 22 + row * 24;
                    l.Line($"M{x:0} {y:0}l{12 + random.Next(12)} {-5 + random.Next(10)}l{10 + random.Next(10)} {-6 + random.Next(12)}M{x + 14:0} {y:0}l{-4 + random.Next(8)} {14 + random.Next(9)}", "#3a3034", 1.9, 0.5);
                }
            for (int i = 0; i < 34; i++) { double x = random.Next(720); double y = RimAt(k, x) + 12 + (i % 3 == 0 ? random.Next(100) : 0); for (int j = -1; j < 2; j++) l.Line($"M{x:0} {y:0}l{j * 5 + random.Next(-2, 3)} {-10 - random.Next(9)}", i % 2 == 0 ? "#c2a878" : "#4f4640", 1.8, 0.75); }
            // fog stays in the hollows
            l.Mist(290 + k % 2 * 140, Top(k) + 8, 230, 6, 0.85, "#e6cbb6").Mist(430 - k % 2 * 140, Top(k) + 112, 120, 1, 0.5, "#e6cbb6");
        }
        l.Glow(360, 420, 230, 380, "#efc7a4", 0.25);
        // a wheel without a cart, a fence without a field, a boot
        l.Raw("<g transform='translate(362 300) scale(1 .5)'><circle r='40' fill='none' stroke='#42332e' stroke-width='9'/><path d='M-38 0H38M0 -38V38M-27 -27L27 27M27 -27L-27 27' stroke='#42332e' stroke-width='5'/><circle r='9' fill='#6b5243'/><path d='M-34 -22A40 40 0 0 1 22 -34' fill='none' stroke='#c9a27c' stroke-width='3'/></g>");
        l.Line("M330 596L334 556M366 600V548M398 596L392 560M326 572L402 566", "#4a3830", 5).Line("M329 590L333 558M365 594V550", "#c9a27c", 1.8, 0.7).Shape("M366 550C380 546 386 558 398 552L394 572C384 576 378 564 366 570Z", "#8a3f34");
        l.Raw(At(360, 880, 1, 0, O(4, 1, 22, 4, "#2c2426", 0.6) + P("M-14 -34H4V-14C14 -12 22 -10 22 0H-14Z", "#4a352c") + P("M-14 -34H-7V0H-14Z", "#8a6a52")));
        l.Sides("#2a2630").Near("#1f1c24", "#a98678").Veil = null;
        // near: a dead tree with somebody on it whom she is counting
        l.Mist(360, 1130, 400, 30, 0.2, "#d9b3a0").Branch(640, 1300, -1.75, 92, 26, "#100e13", 5).Reeds(-10, 730, 1296, 90, "#3d353a", 0.95, 90, "#9a8058");
        l.Raw(At(470, 1172, 1.25, 0, P("M-26 -2C-16 -22 2 -26 12 -22C14 -32 26 -32 28 -22L38 -18L28 -15C26 0 12 8 -4 6L-34 14Z", "#0d0c11") + L("M-14 -8C-6 -14 4 -16 12 -12", "#5a5a70", 2.4) + O(21, -23, 2, 2, "#f4ead4"))).Line("M650 1210C590 1190 530 1200 440 1180", "#100e13", 8);
        l.Rock(150, 1268, 130, 56, "#16141a", "#6f6268").Rock(60, 1300, 190, 60, "#100e13", "#4f464e");
        return l.Raw(At(156, 1218, 1.25, 0, Cat)).ToString();
    }

    /// <summary>A gallery in the mountain: one lamp, a track that climbs, and ore that would rather not be found.</summary>
    static string Gallery()
    {
        const string dark = "#15110f", wood = "#7a4f33", edge = "#2e1d14";
        var random = new Random(69);
        var l = new Landscape(720, 1280, 304) { Veil = "#241d19" }.Paper("#1a1512", "#2c231d", "#2c231d").Glow(360, 110, 330, 200, "#e09a4a", 0.7);
        // rock overhead, and the next props behind the first
        l.Shape("M244 210V118C252 92 300 82 360 82C420 82 470 92 476 118V210Z", "#0e0b0a").Glow(360, 176, 90, 60, "#e0a050", 0.5).Line("M286 210V126M434 210V126M276 124H444", "#5a3a26", 9).Line("M316 206V142M404 206V142M310 141H410", "#4a3020", 6);
        for (int i = 0; i < 22; i++) { double x = i * 35 - 8, h = 34 + random.Next(44) + Math.Abs(x - 360) * 0.13; l.Shape($"M{x - 26:0} -10L{x - 15:0} {h * 0.6:0}L{x - 2:0} {h:0}L{x + 13:0} {h * 0.55:0}L{x + 26:0} -10Z", i % 2 == 0 ? "#3a2e26" : "#2a211c").Line($"M{x - 15:0} {h * 0.55:0}L{x - 3:0} {h * 0.95:0}", "#a87c50", 1.8, 0.45); }
        l.Rock(70, 262, 330, 176, "#1c1613", "#4f3d30").Rock(650, 262, 330, 182, "#1c1613", "#4f3d30");
        l.Shape("M198 226L204 74H226L222 226ZM498 226L494 74H516L522 226Z", wood).Shape("M198 226L204 74H211L208 226ZM498 226L494 74H501L507 226Z", "#c08a56", 0.8).Shape("M176 60H544V84H176Z", wood).Shape("M176 60H544V66H176Z", "#d09a62").Line("M190 74H330M360 76H470M214 100V200M508 110V190", edge, 2, 0.7);
        l.Lantern(360, 128, 0.86, "#d9963c", 0.9, 18);
        for (int k = 0; k < 5; k++)
        {
            l.Ledge(k, "#261c17", Colours.Mix("#856a50", "#57432f", k / 5.0), "#e8b878", 0.55, 20);
            for (int i = 0; i < 90; i++) { double x = random.Next(720), y = RimAt(k, x) + 26 + random.Next(110); l.Line($"M{x:0} {y:0}l{5 + random.Next(11)} {-5 + random.Next(8)}", i % 3 == 0 ? "#c49a6a" : "#2b2019", 2, 0.42); }
            for (int i = 0; i < 24; i++) { double x = i * 31 + random.Next(10), y = RimAt(k, Math.Min(x, 720)); l.Line($"M{x:0} {y + 3:0}l{-3 + random.Next(7)} 15", i % 3 == 0 ? "#8a6a4a" : "#110d0b", 2.2, 0.6); }
            // the track: sleepers, then two rails, over each step as if there were none
            double c = RimAt(k, 360);
            for (int i = 0; i < 5; i++) l.Shape($"M{318 - k} {c + 30 + i * 27:0}H{402 + k}V{c + 39 + i * 27:0}H{318 - k}Z", "#40291b").Line($"M{320 - k} {c + 31 + i * 27:0}H{400 + k}", "#a0714a", 1.6, 0.6);
            foreach (int x in new[] { 332, 388 }) l.Line($"M{x} {c - 2:0}V{c + Step + 10:0}", "#14110f", 8).Line($"M{x - 1} {c - 2:0}V{c + Step + 10:0}", "#a9aca4", 3, 0.85);
        }
        l.Glow(360, 330, 260, 330, "#f0a850", 0.3).Glow(360, 700, 210, 330, "#e09a4a", 0.2);
        // ore looks out of the lips
        foreach (var (x, k, c) in new[] { (206.0, 1, "#5fb0b0"), (300, 2, "#c9a04a"), (438, 1, "#a078cc"), (512, 3, "#5fb0b0"), (226, 4, "#c9a04a"), (470, 4, "#b06a7a"), (262, 3, "#a078cc") })
        {
            double y = RimAt(k, x) + 17;
            l.Glow(x, y - 4, 30, 22, c, 0.5).Shape($"M{x - 12} {y:0}L{x - 9} {y - 14:0}L{x - 3} {y - 5:0}L{x + 1} {y - 22:0}L{x + 7} {y - 6:0}L{x + 12} {y - 12:0}L{x + 13} {y:0}Z", c).Shape($"M{x - 3} {y:0}L{x + 1} {y - 22:0}L{x + 2} {y:0}Z", "#f4ead4", 0.65);
        }
        l.Sides(dark).Near("#17120f", "#8f6a46").Veil = null;
        // the cart is occupied
        l.Glow(500, 1190, 250, 120, "#e09a4a", 0.4).Rock(40, 1296, 260, 120, "#0e0b0a", "#4f3d30").Rock(700, 1300, 200, 90, "#0e0b0a", "#4f3d30");
        for (int i = 0; i < 13; i++) l.Shape($"M{-10 + i * 60} 1262H{26 + i * 60}V1274H{-10 + i * 60}Z", "#40291b");
        l.Line("M-10 1260H730", "#7f847e", 5).Line("M-10 1257H730", "#c9ccc0", 1.4, 0.7).Raw(At(282, 1204, 1.25, 0, Cat)).Shape("M180 1204L196 1180L216 1190L232 1172L252 1186V1204ZM312 1204L328 1182L350 1192L372 1204Z", "#6a5f58").Shape("M196 1180L216 1190L210 1204H184Z", "#a89a8c");
        l.Shape("M166 1196H394L372 1246H188Z", "#6b432c").Shape("M166 1196H394L391 1205H170Z", "#c08a56").Line("M226 1208L231 1244M280 1208V1244M334 1208L329 1244", edge, 3, 0.8).Raw("<g fill='#2c2a28' stroke='#8f948c' stroke-width='4'><circle cx='226' cy='1250' r='13'/><circle cx='334' cy='1250' r='13'/></g>");
        // pick and lamp of somebody who has gone to eat
        return l.Line("M520 1256L590 1140", "#8a5a3a", 8).Shape("M540 1128C570 1118 612 1134 634 1172C608 1152 580 1146 552 1148Z", "#9aa09a").Raw(At(470, 1252, 1, 0, O(0, 2, 30, 6, "#0a0807", 0.7) + L("M-14 -46C-14 -66 14 -66 14 -46", "#8a6a3c", 3) + P("M-18 -46H18V-40H-18ZM-20 -6H20V2H-20Z", "#8a6a3c") + P("M-15 -40H15V-6H-15Z", "#f7c768") + At(0, -8, 0.8, 0, Flame) + L("M-15 -40V-6M15 -40V-6M0 -40V-34", "#5a4020", 2.4))).ToString();
    }

    /// <summary>The ferry in the snow: five landing stages, one boat, and the ferryman's lamp says he will be back.</summary>
    static string Ferry()
    {
        const string dark = "#1c262f";
        var random = new Random(81);
        var l = new Landscape(720, 1280, 305) { Veil = "#4f606c" }.Paper("#2a3844", "#4a5c68", "#4a5c68").Glow(360, 160, 420, 110, "#a9bcc2", 0.5);
        // the other shore keeps its distance
        l.Peak(205, 84, 160, 150, "#2f3f4c", 0.6, "#7f939d", 0.76, 24).Peak(512, 84, 140, 150, "#2f3f4c", 0.6, "#7f939d", 0.76, 24).Peak(330, 98, 130, 110, "#2f3f4c", 0.5, "#7f939d", 0.78, 16).Peak(430, 112, 90, 110, "#2f3f4c", 0.4, "#8fa3ad", 0.78, 14);
        foreach (var (x, y, s) in new[] { (205.0, 85.0, 1.0), (512, 85, 1), (330, 99, 0.7), (430, 113, 0.6) }) l.Shape($"M{x} {y}C{x + 10 * s} {y + 10 * s} {x + 24 * s} {y + 18 * s} {x + 34 * s} {y + 38 * s}L{x + 18 * s} {y + 28 * s}L{x + 6 * s} {y + 40 * s}L{x - 6 * s} {y + 26 * s}L{x - 24 * s} {y + 40 * s}C{x - 22 * s} {y + 22 * s} {x - 10 * s} {y + 10 * s} {x} {y}Z", "#c3cfd0", 0.7);
        l.Shape("M-10 158H730V240H-10Z", "#24343f").Line("M-10 158H730", "#a9bcc2", 2, 0.5).Water(160, 50, "#8fa8b2", 0.5, 60);
        foreach (var (x, y, w) in new[] { (40.0, 176.0, 40.0), (160, 186, 30), (600, 172, 44), (690, 186, 34), (270, 172, 22) }) l.Raw(O(x, y + 3, w, 5, "#5a707c") + O(x, y, w, 5, "#c6d2d2"));
        l.Boat(418, 168, 0.92, "#1b252c").Shape("M386 138C388 130 406 126 422 126C440 126 452 130 454 140C440 134 400 134 386 138Z", "#e3e9e4").Lantern(478, 138, 0.36, "#c2432f", 0.9, 6);
        for (int k = 0; k < 5; k++)
        {
            // posts, snow on the boards, icicles on the edge
            for (double x = 22 + k % 2 * 44; x < 730; x += 96) { double y = RimAt(k, x); l.Shape($"M{x - 8} {y + 12:0}V{y - 17:0}H{x + 8}V{y + 12:0}Z", "#2c2a2c").Raw(O(x, y - 18, 11, 6, "#d3dcda")); }
            l.Ledge(k, "#232b33", Colours.Mix("#a3b3ba", "#778b96", k / 5.0), "#f4f4ea", 0.85, 20);
            string ice = "";
            for (double x = -4; x < 726; x += 9 + random.Next(9)) { double y = RimAt(k, x) - 3, h = 7 + random.Next(15); ice += $"M{x:0} {y:0}h8l-4 {h}Z"; }
            l.Line($"{Rim(k, 1)}", "#e6ebe4", 7, 0.95).Shape(ice, "#cfdad9", 0.85);
            for (int i = 0; i < 7; i++) l.Line($"M{random.Next(700)} {Top(k) + 48 + i * 14}c30 {-4 + random.Next(8)} 60 {-3 + random.Next(7)} {70 + random.Next(50)} 0", "#566a76", 1.8, 0.4);
            // somebody went up and down here, and looked, and went up again
            for (int i = 0; i < 5; i++) { double x = 352 + i % 2 * 18 + random.Next(-3, 4), y = Top(k) + 44 + i * 22; l.Raw(O(x, y, 5, 7.5, "#4a5f6c", 0.75) + O(x, y + 9, 3.6, 3, "#4a5f6c", 0.7) + O(x - 1, y - 8, 5, 2, "#e9eeea", 0.6)); }
        }
        l.Glow(360, 560, 230, 470, "#dfe8e6", 0.16).Sides(dark, 0.84, 0.7).Near("#18212a", "#a9bcc2").Veil = null;
        for (int i = 0; i < 170; i++) { double x = random.Next(720), y = random.Next(1290); bool quiet = y is > 196 and < 1050 && (Math.Abs(x - 360) > 170 || y > 920); if (!quiet) l.Raw(O(x, y, 1.4 + random.NextDouble() * 2.4, 1.4 + random.NextDouble() * 2.4, "#f4f4ea", 0.5 + random.NextDouble() * 0.4)); }
        l.NextBoat("#6f8894", "#e3e9e4").Raw(O(664, 1079, 14, 7, "#e3e9e4")).Line("M598 1088C620 1082 640 1084 668 1086", "#e3e9e4", 7);
        return l.Raw(At(214, 1236, 1.3, 0, Cat) + O(214, 1148, 17, 6, "#f4f4ea") + O(222, 1144, 8, 4, "#f4f4ea")).ToString();
    }

    /// <summary>Near: the bow of the next boat, and the bell one rings for it.</summary>
    static Landscape NextBoat(this Landscape l, string water, string edge) => l
        .Water(1110, 170, water, 0.45, 70).Line("M664 1290V1080M664 1092H600", "#3a2a22", 10).Line("M610 1092V1108", "#8a6a3c", 3).Shape("M592 1144C598 1136 596 1108 610 1106C624 1108 622 1136 628 1144Z", "#b08a3c").Shape("M592 1144C598 1136 596 1108 610 1106C604 1116 606 1136 602 1144Z", "#ecd08a").Raw(O(610, 1147, 5, 5, "#5a4020"))
        .Shape("M-10 1206C120 1246 320 1248 500 1186C470 1262 400 1290 340 1296H-10Z", "#2e2320").Line("M-10 1208C120 1248 320 1250 500 1188", edge, 9).Line("M-10 1240C120 1268 300 1270 440 1232M-10 1268C100 1284 260 1286 380 1270", "#7a5a44", 2.4, 0.7);

    /// <summary>The same ferry when the river is open: boards that are warm by noon, and rope for two banks.</summary>
    static string OpenFerry()
    {
        var l = new Landscape(720, 1280, 306) { Veil = "#8fa79c" }.Paper("#1d5264", "#3f7a82", "#3f7a82").Shade(0, 40, 720, 120, "#e6d9a2", 0, 0.85)
            .Glow(424, 66, 150, 110, "#f9dc8a", 0.85).Raw("<circle cx='424' cy='58' r='26' fill='#f9cf6a'/>");
        l.Peak(120, 96, 170, 100, "#3f6672", 0.7, "#5a8474", 0.7, 26).Peak(560, 84, 190, 110, "#3f6672", 0.7, "#5a8474", 0.7, 26).Peak(400, 112, 130, 70, "#3f6672", 0.55, "#5a8474", 0.7, 18);
        l.Shape("M-10 150H730V240H-10Z", "#3f7a82").Line("M-10 150H730", "#e6d9a2", 2, 0.7).Water(154, 50, "#cfe2d6", 0.5, 60).Boat(448, 166, 0.92, "#2b2f30").Reeds(-10, 130, 204, 44, "#3d6458", 0.9, 30, "#a9854e").Reeds(620, 730, 204, 50, "#3d6458", 0.9, 30, "#a9854e");
        for (int k = 0; k < 5; k++)
        {
            for (double x = 22 + k % 2 * 44; x < 730; x += 96) { double y = RimAt(k, x); l.Shape($"M{x - 8} {y + 12:0}V{y - 17:0}H{x + 8}V{y + 12:0}Z", "#4a3626").Raw(O(x, y - 17, 8, 3.4, "#e3c898")); }
            l.Ledge(k, "#4a3626", Colours.Mix("#c9a878", "#ab875a", k / 5.0), "#f3dcae", 0.9, 20).Courses(k, 20, 25, 178, "#6b4c30", 0.65);
        }
        foreach (int k in new[] { 0, 2, 4 })
            for (int i = 0; i < 4; i++) l.Raw($"<ellipse cx='{360 + k * 3}' cy='{Top(k) + 92 - i * 5}' rx='{30 - i * 2}' ry='{10 - i * 0.6:0.0}' fill='none' stroke='{(i % 2 == 0 ? "#e6cf9c" : "#8a6a3c")}' stroke-width='5'/>");
        l.Glow(360, 560, 230, 470, "#fbeec6", 0.2).Sides("#22363c", 0.84, 0.7).Near("#16262b", "#c9b07c").Veil = null;
        return l.NextBoat("#7fa3a0", "#a9794e").Raw(At(214, 1238, 1.3, 0, CatAsleep)).ToString();
    }

    /// <summary>Bamboo in the rain: it rains twice here, once from the sky and once from the leaves.</summary>
    static string Rain()
    {
        const string dark = "#11201b";
        var random = new Random(93);
        var l = new Landscape(720, 1280, 310) { Veil = "#2f473d" }.Paper("#22362f", "#3d574a", "#3d574a").Glow(360, 130, 250, 160, "#b9ccb0", 0.55);
        for (int i = 0; i < 17; i++) l.Bamboo(12 + i * 44 + random.Next(14), 240, -60, 8, "#5d7d68", 0.4, random.Next(-14, 15), 7);
        for (int i = 0; i < 9; i++) { double x = i * 92 - 8 + random.Next(20); if (Math.Abs(x - 360) > 46) l.Bamboo(x, 250, -60, 15, i % 2 == 0 ? "#2f5242" : "#3d6650", 0.9, random.Next(-12, 13), 12); }
        l.Mist(360, 186, 320, 14, 0.6, "#b9ccb0");
        for (int k = 0; k < 5; k++)
        {
            l.Ledge(k, "#16241e", Colours.Mix("#64805f", "#46604a", k / 5.0), "#cfdcb0", 0.55, 14);
            for (int i = 0; i < 170; i++) { double x = random.Next(720), y = RimAt(k, x) + 16 + (i % 2 == 0 ? random.Next(10) : random.Next(120)); l.Line($"M{x:0} {y:0}l{-3 + random.Next(7)} {-4 - random.Next(7)}", i % 4 == 0 ? "#a9b878" : i % 2 == 0 ? "#7f9a6a" : "#24392e", 1.7, 0.6); }
            // fallen leaves
            for (int i = 0; i < 22; i++) { double x = random.Next(720), y = Top(k) + 40 + random.Next(100); l.Raw(At(x, y, 1, random.Next(-30, 30), P("M-10 0C-4 -4 4 -4 11 0C4 3 -4 3 -10 0Z", i % 3 == 0 ? "#c9b060" : "#2c4436", 0.75))); }
            // water stands where feet have trodden the path, and every drop draws its ring
            double px = 360 + random.Next(-14, 15), py = Top(k) + 84;
            l.Shape($"M{px - 58} {py + 6}C{px - 66} {py - 10} {px - 30} {py - 8} {px - 16} {py - 16}C{px + 8} {py - 24} {px + 34} {py - 14} {px + 44} {py - 6}C{px + 70} {py + 2} {px + 40} {py + 10} {px + 26} {py + 12}C{px + 4} {py + 24} {px - 50} {py + 22} {px - 58} {py + 6}Z", "#86a594", 0.8).Shape($"M{px - 46} {py + 8}C{px - 20} {py} {px + 10} {py + 4} {px + 30} {py + 10}C{px + 4} {py + 22} {px - 40} {py + 20} {px - 46} {py + 8}Z", "#4a6a5c", 0.6);
            for (int i = 0; i < 4; i++)
            {
                double x = px - 40 + i * 24 + random.Next(-5, 6), y = py + random.Next(-6, 9), r = 5 + random.Next(9);
                l.Raw($"<ellipse cx='{x}' cy='{y}' rx='{r}' ry='{r * 0.36:0.0}' fill='none' stroke='#eef4e2' stroke-width='1.500' opacity='.75'/>");
                if (i % 2 == 0) l.Line($"M{x} {y}l-1 -8M{x - 4} {y - 3}l-3 -4M{x + 4} {y - 3}l3 -4", "#eef4e2", 1.6, 0.8);
            }
        }
        l.Glow(360, 520, 230, 450, "#cfdcc0", 0.16).Sides(dark, 0.82, 0.66).Near("#10201a", "#7f9a80").Veil = null;
        string near = "", far = "";
        for (int i = 0; i < 240; i++) { double x = random.Next(-20, 740), y = random.Next(-30, 1280); if (y is > 170 and < 1050 && (Math.Abs(x - 356) > 165 || y > 905)) continue; int h = 18 + random.Next(30); if (i % 3 == 0) near += $"M{x} {y}l{-h * 0.22:0.0} {h}"; else far += $"M{x} {y}l{-h * 0.22:0.0} {h}"; }
        l.Line(far, "#dfe9d9", 1.2, 0.35).Line(near, "#f0f4e4", 1.8, 0.5);
        l.Bamboo(20, 1300, 1020, 26, "#0c1713", 0.95, 10, 12).Bamboo(704, 1300, 1040, 24, "#0c1713", 0.95, -10, 12).Reeds(-10, 730, 1296, 70, "#2c4a3a", 0.95, 90);
        // an umbrella that somebody forgot on purpose
        l.Raw(At(420, 1240, 1.2, 0, Cat)).Line("M470 1262L414 1092", "#8a6a3c", 6);
        return l.Raw(At(420, 1112, 1.1, -12, P("M-124 46C-104 -4 -50 -34 0 -38C50 -34 104 -4 124 46C96 34 70 34 42 46C18 34 -18 34 -42 46C-70 34 -96 34 -124 46Z", "#a8452c") + P("M-124 46C-104 -4 -50 -34 0 -38C-36 -18 -44 12 -42 46C-70 34 -96 34 -124 46Z", "#d27a4a") + L("M0 -38C-36 -18 -44 12 -42 46M0 -38C36 -18 44 12 42 46M0 -38C-70 -24 -98 10 -84 37M0 -38C70 -24 98 10 84 37M0 -38V38", "#5a2418", 2, 0.8) + L("M-104 14C-60 -2 60 -2 104 14", "#f0d9a0", 3, 0.6) + O(0, -40, 6, 6, "#3a2419"))).ToString();
    }
}

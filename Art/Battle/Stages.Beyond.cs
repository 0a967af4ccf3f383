using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>Stages where one cannot walk to: the illusion, the sky of the tribulation, the immortals' scullery.</summary>
public static partial class Battle
{
    /// <summary>The illusion: the valley, remembered by somebody who was never there.</summary>
    static string Illusion()
    {
        const string dark = "#1d1830";
        var random = new Random(105);
        var l = new Landscape(720, 1280, 306) { Veil = "#5a5078" }.Paper("#4a3f66", "#3a4a68", "#3a4a68").Glow(360, 150, 380, 150, "#d9b0a4", 0.75);
        // mountains hang down, somebody lives on them
        l.Raw("<g transform='translate(0 150) scale(1 -1)'>").Peak(540, 30, 190, 130, "#241f40", 0.9, "#55809a", 0.66, 50).Peak(120, 44, 170, 150, "#241f40", 0.85, "#55809a", 0.66, 44).Peak(264, 10, 210, 110, "#1d1834", 0.95, "#55809a", 0.66, 60).Pavilion(262, 4, 0.62, "#120f22", 1).Raw("</g>");
        // the moon is a bowl, and it is being poured out
        l.Glow(400, 84, 130, 110, "#f6e3b4", 0.6).Raw(At(404, 78, 1.12, 152, P("M-44 -6C-42 30 -20 40 0 40C20 40 42 30 44 -6Z", "#f3ead0") + P("M-44 -6C-42 30 -20 40 0 40C-22 30 -28 10 -28 -6Z", "#fffaf0") + P("M-14 38H14V46H-14Z", "#cfc4a4") + O(0, -6, 44, 10, "#b9a98a") + L("M-30 12C-10 20 10 20 32 10", "#6f8fae", 3, 0.8)));
        for (int i = 0; i < 60; i++) { double t = random.NextDouble(); l.Raw(O(366 - t * 26 + random.Next(-16, 17) * (0.5 + t), 98 + t * 96, 1.6 + t, 2.6 + t, "#fbf3dc", 0.95)); }
        string[] grounds = ["#6d7f96", "#8a6a78", "#4f7f88", "#8f8468", "#5a5a8a"];
        for (int k = 0; k < 5; k++)
        {
            l.Ledge(k, "#241d3a", grounds[k], "#f0dcc0", 0.6, 15);
            double y = Top(k);
            switch (k)
            {
                case 0: // a night sky to stand on
                    for (int i = 0; i < 90; i++) l.Raw(O(random.Next(720), y + 26 + random.Next(116), 1 + random.NextDouble() * 1.8, 1 + random.NextDouble() * 1.8, "#fbf3dc", 0.8));
                    l.Line($"M326 {y + 62}L352 {y + 84}L378 {y + 72}L402 {y + 96}L392 {y + 122}L362 {y + 120}L352 {y + 84}", "#fbf3dc", 1.6, 0.6);
                    break;
                case 1: // a roof, laid like a floor
                    for (int i = 0; i < 46; i++) { double x = i * 16 - 4; l.Line($"M{x} {RimAt(k, Math.Clamp(x, 0, 720)) + 16:0}V{y + Step + 20}", "#4a3244", 4, 0.6).Line($"M{x + 4} {RimAt(k, Math.Clamp(x, 0, 720)) + 18:0}V{y + Step + 20}", "#d9b0a4", 1.4, 0.4); }
                    for (int row = 1; row < 6; row++) l.Line(Rim(k, 14 + row * 24), "#4a3244", 2, 0.5);
                    break;
                case 2: // deep water, fish above the surface
                    l.Water(y + 30, 110, "#cfe6e0", 0.5, 60);
                    foreach (var (x, dy, r, c) in new[] { (352.0, 60.0, -8.0, "#d9694a"), (378, 96, 172, "#e9dcc0"), (340, 122, 12, "#d9a441") }) l.Raw(At(x, y + dy, 0.95, r, O(2, 20, 18, 3, "#1d3a48", 0.4) + P("M-20 0C-8 -12 12 -10 20 0L33 -10V10L20 0C12 10 -8 12 -20 0Z", c) + L("M-4 -7C0 -2 0 2 -4 7", "#4a2c3a", 1.6, 0.7) + O(-12, -2, 1.8, 1.8, "#241d3a")));
                    break;
                case 3: // paper windows; somebody has lit a lamp below
                    l.Courses(k, 15, 26, 26, "#4a3a34", 0.7, 2.6).Glow(360, y + 86, 90, 50, "#f9d98a", 0.85);
                    break;
                default: // rice that grows down into the field
                    for (int i = 0; i < 150; i++) { double x = random.Next(720), yy = y + 34 + random.Next(5) * 22; l.Line($"M{x} {yy}l{-3 + random.Next(3)} {7 + random.Next(6)}M{x} {yy}l{2 + random.Next(3)} {6 + random.Next(6)}", i % 3 == 0 ? "#c9d0a0" : "#2c2a54", 1.6, 0.65); }
                    l.Raw($"<path d='M338 {y + 92}a26 9 0 1 0 52 0a26 9 0 1 0 -52 0' fill='#f3ead0' opacity='.9'/><path d='M346 {y + 92}a22 6 0 0 0 36 4' fill='none' stroke='#b9a98a' stroke-width='2'/>");
                    break;
            }
        }
        // lanterns rise on their cords; a door stands in no wall; stairs end where they began
        foreach (var (x, y, s) in new[] { (300.0, 330.0, 0.46), (420, 470, 0.4), (300, 770, 0.42) }) l.Raw($"<g transform='translate({x} {y}) scale(1 -1)'>").Lantern(0, 0, s, "#a8452c", 0.55, 62).Raw("</g>");
        l.Glow(360, 560, 220, 470, "#d9c0d0", 0.14).Sides(dark, 0.84, 0.68).Near("#1a1629", "#9a88a8").Veil = null;
        // the fire, the kettle and she: all as in the valley, except for what is up
        l.Shape("M-10 1290V1226C120 1240 300 1222 460 1236C580 1244 660 1228 730 1234V1290Z", "#332b4e").Line("M-10 1226C120 1240 300 1222 460 1236C580 1244 660 1228 730 1234", "#9a88a8", 2, 0.6);
        foreach (var (x, w) in new[] { (142.0, 96.0), (560, 110) }) l.Shape($"M{x - w} 1094C{x - w * 0.8} 1070 {x - w * 0.5} 1076 {x - w * 0.3} 1062C{x - 4} 1044 {x + w * 0.2} 1066 {x + w * 0.5} 1072C{x + w * 0.7} 1074 {x + w * 0.9} 1084 {x + w} 1094Z", "#332b4e").Line($"M{x - w} 1094H{x + w}", "#9a88a8", 2, 0.6);
        l.Glow(560, 1140, 240, 120, "#6fb0c0", 0.45).Raw(At(560, 1098, 1.5, 180, Kettle.Replace("#d9552f", "#3f8fae").Replace("#f8d27a", "#c9f0ea"))).Raw(At(142, 1096, 1.35, 180, Cat));
        // her shadow has stayed below and looks about for her; a door leads home from nowhere
        l.Raw(At(236, 1242, 1.35, 0, P("M-19 4C-28 -24 -18 -40 -12 -46C-18 -54 -18 -62 -15 -72L-6 -65H6L15 -72C18 -62 18 -54 12 -46C18 -40 28 -24 19 4Z", "#0c0a15") + L("M16 2C34 6 42 -4 38 -16", "#0c0a15", 7) + O(-5, -56, 2, 2.6, "#f6e3b4") + O(6, -56, 2, 2.6, "#f6e3b4")));
        l.Glow(396, 1180, 110, 90, "#f6c878", 0.6).Shape("M360 1236V1124H432V1236Z", "#fbe6b0").Shape("M360 1124L334 1136V1254L360 1236Z", "#7a4a34").Shape("M360 1236H432L462 1282H376Z", "#f6d894", 0.4);
        return l.Line("M360 1238V1122H432V1238", "#4a2c24", 7).Line("M350 1120H442", "#4a2c24", 8).Line("M342 1196L352 1190", "#d9a441", 3).ToString();
    }

    /// <summary>The sky of the tribulation: one stands on clouds, which is the least of it.</summary>
    static string Thunder()
    {
        const string dark = "#15162a";
        var random = new Random(117);
        var l = new Landscape(720, 1280, 307) { Veil = "#2f2f4c" }.Paper("#14152a", "#2e2d4c", "#2e2d4c").Glow(372, 60, 330, 200, "#8a7fc0", 0.75).Glow(372, 110, 150, 130, "#f0e0b4", 0.55);
        l.Clouds(-60, 66, 380, 70, "#34355a", "#8a88b8", 1, 7).Clouds(420, 60, 380, 76, "#34355a", "#8a88b8", 1, 7).Clouds(190, 24, 350, 46, "#28294a", "#8a88b8", 1, 7);
        // the bolt has somebody in mind
        const string bolt = "M372 22L346 70L376 78L338 124L370 132L326 200", forks = "M376 78L418 112L410 124L452 160M338 124L290 148L296 160L250 190M370 132L402 164L396 174L420 198";
        l.Line(bolt, "#c9b0f0", 15, 0.35).Line(forks, "#c9b0f0", 7, 0.3).Line(forks, "#f4e6c0", 2.6, 0.95).Line(bolt, "#fbf0c4", 6).Line(bolt, "#fffaf0", 2.4);
        for (int k = 0; k < 5; k++)
        {
            string ground = Colours.Mix("#6f7296", "#4a4d72", k / 5.0), light = k % 2 == 0 ? "#8f92b4" : "#84809f";
            l.Clouds(-50, RimAt(k, 60) + 20, 330, 34, light, "#1d1e38", 1, 9).Clouds(210, Top(k) + 20, 320, 30, light, "#1d1e38", 1, 9).Clouds(460, RimAt(k, 640) + 20, 330, 34, light, "#1d1e38", 1, 9);
            string bank = $"{Rim(k, 16)}V{Top(k) + Step + 60}H-10Z";
            l.Shape(bank, ground).Shade(-10, Top(k) + 76, 740, Step - 50, dark, 0, 0.55);
            // rolling lines, as the old masters drew what they had not seen from above
            for (int i = 0; i < 10; i++)
            {
                double x = 16 + i * 76 + random.Next(-12, 13), y = Top(k) + 62 + i * 53 % 54, r = 11 + random.Next(9), s = i % 2 == 0 ? 1 : -1;
                l.Line(FormattableString.Invariant($"M{x - s * r * 2.6} {y + r}C{x - s * r * 2.4} {y - r * 1.3} {x + s * r * 1.2} {y - r * 1.6} {x + s * r} {y}C{x + s * r * 0.9} {y + r} {x - s * r * 0.7} {y + r * 0.8} {x - s * r * 0.3} {y - r * 0.1}M{x + s * r * 1.1} {y + r * 0.5}C{x + s * r * 2} {y - r * 0.4} {x + s * r * 3.4} {y} {x + s * r * 3.6} {y + r}"), i % 3 == 0 ? "#cfcbe0" : "#24254a", 2.2, 0.55);
            }
            // what is left of the lightning runs along
            double c = Top(k) + 46;
            l.Glow(360, c + 44, 70, 46, "#d9c8f0", 0.35).Line($"M{350 + k % 2 * 18} {c}l-14 22l20 6l-24 30l16 4l-10 22", "#fbf0c4", 2.6, 0.9 - k * 0.1);
        }
        l.Glow(360, 500, 220, 430, "#b9a8e0", 0.2).Sides(dark).Near("#121326", "#77759c").Veil = null;
        // below: the mountain from which one sets out, and she, who was told to stay inside
        l.Clouds(-40, 1150, 300, 60, "#2c2d4e", "#6a6a94", 0.9, 6).Clouds(460, 1130, 320, 66, "#2c2d4e", "#6a6a94", 0.9, 6).Peak(360, 1196, 320, 250, "#0c0d1c", 0.95, "#3a3d60", 0.5, 60).Peak(60, 1230, 240, 130, "#0c0d1c", 0.9, "#3a3d60", 0.6, 30).Peak(680, 1220, 240, 130, "#0c0d1c", 0.9, "#3a3d60", 0.6, 30);
        l.Pine(520, 1262, 130, "#0a0b18", 1, 1, "#4f6a70").Clouds(-60, 1280, 300, 40, "#3a3b60", "#6a6a94", 0.9, 6).Clouds(480, 1284, 300, 40, "#3a3b60", "#6a6a94", 0.9, 6);
        // a pot lid is no help against lightning, but it is hers
        return l.Raw(At(360, 1206, 1.25, 0, Cat) + At(360, 1124, 1, -7, O(0, 6, 40, 9, "#39474c") + P("M-40 4C-30 -14 30 -14 40 4Z", "#7f959c") + P("M-40 4C-30 -14 30 -14 40 4C20 -4 -10 -6 -40 4Z", "#b9c9cd") + O(0, -13, 6, 5, "#8a6420"))).ToString();
    }

    /// <summary>The scullery above: behind the feast of the immortals somebody has to wash up.</summary>
    static string Scullery()
    {
        const string dark = "#1c1817";
        var random = new Random(129);
        var l = new Landscape(720, 1280, 308) { Veil = null }.Paper("#2a2422", "#4a372e", "#4a372e").Glow(360, 130, 400, 160, "#e0944a", 0.5);
        // the stove fills the wall: three mouths, three towers of steamers
        for (int row = 0; row < 5; row++) for (double x = row % 2 * 26 - 20; x < 730; x += 52) l.Shape($"M{x} {138 + row * 20}h48v16h-48Z", (row + (int)x / 26) % 3 == 0 ? "#5a362b" : "#4f2f26");
        l.Shape("M-10 126H730V140H-10Z", "#8a6a52").Shape("M-10 126H730V130H-10Z", "#d9b48a", 0.8);
        foreach (double x in new[] { 170.0, 360, 550 }) l.Shape($"M{x - 40} 230V176C{x - 40} 142 {x + 40} 142 {x + 40} 176V230Z", "#1a100d").Glow(x, 188, 74, 60, "#f08a3c", 0.95).Raw(At(x - 13, 206, 1.35, 0, Flame) + At(x + 13, 206, 1.5, 6, Flame));
        foreach (var (x, n) in new[] { (226.0, 2), (360, 3), (474, 5) })
        {
            for (int i = 0; i < n; i++) l.Shape($"M{x - 42} {125 - i * 17}V{110 - i * 17}H{x + 42}V{125 - i * 17}Z", "#b08a52").Shape($"M{x - 42} {125 - i * 17}V{110 - i * 17}H{x - 22}V{125 - i * 17}Z", "#e0c088", 0.7).Line($"M{x - 42} {118 - i * 17}H{x + 42}M{x - 42} {125 - i * 17}H{x + 42}", "#5a3f20", 2, 0.8);
            l.Shape($"M{x - 44} {126 - n * 17}C{x - 30} {108 - n * 17} {x + 30} {108 - n * 17} {x + 44} {126 - n * 17}Z", "#cfa868").Smoke(x - 10, 106 - n * 17, 120, "#e9e0d0", 0.5, 5);
        }
        // ladles on a rail
        l.Line("M322 10H432", "#8a6a3c", 4);
        foreach (var (x, h) in new[] { (334.0, 36.0), (358, 26), (382, 40), (408, 28) }) l.Line($"M{x} 10V{10 + h}", "#a9a08c", 3).Raw(O(x, 20 + h, 9, 8, "#8f8a7c") + O(x - 2, 18 + h, 4, 3, "#e3dcc8"));
        for (int k = 0; k < 5; k++)
        {
            // steps of glazed tiles, wet
            l.Ledge(k, "#23302f", Colours.Mix("#6f8782", "#4f6663", k / 5.0), "#f0e6c8", 0.7, 22).Courses(k, 22, 30, 60, "#2c3d3b", 0.6, 2);
            string sign = "";
            for (double x = 8; x < 720; x += 30) { double y = RimAt(k, x) + 12; sign += $"M{x - 7:0} {y + 4:0}C{x - 7:0} {y - 7:0} {x + 6:0} {y - 7:0} {x + 6:0} {y:0}C{x + 6:0} {y + 5:0} {x - 2:0} {y + 5:0} {x - 1:0} {y:0}"; }
            l.Line(sign, "#a9b8a8", 1.8, 0.6);
            for (int i = 0; i < 18; i++) { double x = 190 + random.Next(330), y = Top(k) + 44 + random.Next(94); l.Line($"M{x} {y}h{10 + random.Next(34)}", "#f0d9a8", 2.2, 0.35); }
        }
        // bowls wait in towers, suds go where they like
        foreach (var (k, n, dx) in new[] { (0, 5, -8.0), (1, 3, 4), (2, 6, 10), (3, 4, -6), (4, 5, 2) })
        {
            double x = 360 + dx, y = Top(k) + 108;
            l.Raw(O(x + 4, y + 1, 34, 7, dark, 0.5));
            for (int i = 0; i < n; i++) { double yy = y - i * 9, lean = Math.Sin(i * 1.3 + k) * 2.4; l.Shape(FormattableString.Invariant($"M{x - 25 + lean} {yy - 15}H{x + 25 + lean}C{x + 24 + lean} {yy - 4} {x + 12 + lean} {yy} {x + lean} {yy}C{x - 12 + lean} {yy} {x - 24 + lean} {yy - 4} {x - 25 + lean} {yy - 15}Z"), (i + k) % 3 == 0 ? "#8fb0a8" : "#d9d2bd").Line(FormattableString.Invariant($"M{x - 23 + lean} {yy - 9}H{x + 23 + lean}"), (i + k) % 3 == 0 ? "#e9efe4" : "#4f7290", 2, 0.8).Line(FormattableString.Invariant($"M{x - 25 + lean} {yy - 15}H{x + 25 + lean}"), "#5a5248", 1.5, 0.7); }
            l.Raw(O(x, y - (n - 1) * 9 - 15, 25, 4.5, "#6a6458"));
            for (int i = 0; i < 12; i++) { double bx = x - 44 + random.Next(88), by = y + 2 + random.Next(9), r = 2 + random.Next(6); l.Raw(O(bx, by, r, r * 0.8, "#e9eee4", 0.55) + O(bx - r * 0.3, by - r * 0.3, r * 0.35, r * 0.3, "#fffdf4", 0.9)); }
        }
        l.Glow(360, 330, 250, 260, "#f0a050", 0.22);
        foreach (int k in new[] { 1, 2, 3, 4 }) l.Mist(360 + (k % 2 == 0 ? 70 : -70), Top(k) + 4, 130, 2, 0.34, "#e9e0d0");
        l.Glow(660, 24, 170, 110, dark, 0.85).Sides(dark, 0.82, 0.66).Near("#1d1817", "#a98660").Veil = null;
        // the tub, the tower that is still to do, and the fish that nobody has counted
        l.Glow(360, 1200, 380, 110, "#e0944a", 0.25).Shape("M-10 1246H730V1290H-10Z", "#3a2a22").Line("M-10 1246H730", "#a98660", 3, 0.8);
        l.Shape("M420 1172H700L678 1266H442Z", "#6b4630").Shape("M420 1172H462L474 1266H442Z", "#b9844f", 0.7).Line("M424 1192H697M436 1242H685", "#c39a4a", 5).Line("M500 1176L508 1264M560 1176V1264M620 1176L612 1264", "#3a2218", 2.4, 0.8).Raw(O(560, 1172, 140, 15, "#3a2218") + O(560, 1172, 130, 11, "#7fa09c"));
        for (int i = 0; i < 36; i++) { double x = 446 + random.Next(230), y = 1168 - random.Next(15), r = 5 + random.Next(11); l.Raw(O(x, y, r, r * 0.9, "#cfd8cc", 0.8) + O(x - r * 0.3, y - r * 0.3, r * 0.36, r * 0.3, "#fffdf4", 0.95)); }
        l.Raw(At(640, 1160, 1.1, 16, P("M-34 -20H34C32 6 16 16 0 16C-16 16 -32 6 -34 -20Z", "#d9d2bd") + L("M-31 -8H31", "#4f7290", 3) + O(0, -20, 34, 6, "#8a8474")));
        return l.Raw(At(118, 1248, 1.35, 0, Cat) + At(262, 1244, 1.2, 0, O(0, 3, 66, 9, "#120e0d", 0.6) + O(0, -3, 64, 11, "#d9d2bd") + O(0, -6, 52, 8, "#8fb0b4") + P("M-38 -10C-22 -28 14 -28 32 -12L50 -24V0L32 -10C14 2 -22 2 -38 -10Z", "#6f8a94") + P("M-38 -10C-22 -28 14 -28 32 -12C14 -18 -16 -18 -38 -10Z", "#c3d0cc") + L("M-22 -18C-18 -12 -18 -8 -22 -4M-6 -20L-2 -8M6 -20L10 -8", "#2f434c", 2) + O(-30, -12, 2.4, 2.4, "#1c1817") + L("M-10 -26C0 -34 10 -24 20 -30", "#5a8a4e", 3.4))).Smoke(262, 1212, 70, "#e9e0d0", 0.5, 4).ToString();
    }
}

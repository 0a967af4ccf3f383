using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>Stages on the city wall, by night and by day.</summary>
public static partial class Battle
{
    /// <summary>The city wall in the night of the attack: we stand on it, the gate burns, and somebody has lit all the lanterns nevertheless.</summary>
    static string Siege()
    {
        const string dark = "#1a191f", brick = "#4a4648";
        var random = new Random(33);
        var l = new Landscape(720, 1280, 302) { Veil = "#3a2c2e" }.Paper("#171b26", "#2c2730", "#2c2730").Glow(360, 190, 420, 150, "#c2562c", 0.75).Glow(120, 200, 200, 110, "#e07a35", 0.5);
        for (int i = 0; i < 30; i++) l.Raw(O(random.Next(720), random.Next(90), 1, 1, "#f4ead4", 0.5));
        l.Smoke(150, 150, 190, "#0f1016", 0.75, 9).Smoke(560, 150, 170, "#0f1016", 0.7, 8);
        // the far wall with its gate tower
        string teeth = "";
        for (double x = -8; x < 730; x += 30) teeth += $"M{x} 138V122H{x + 18}V138Z";
        l.Shape("M-10 136H730V240H-10Z", "#39343a").Shape(teeth, "#39343a").Line("M-10 139H730", "#e08a45", 2, 0.6);
        for (int row = 0; row < 4; row++) for (double x = row % 2 * 17; x < 720; x += 34) l.Line($"M{x} {150 + row * 13}h22", "#1f1c22", 1.6, 0.7);
        l.Shape("M262 104H458V230H262Z", "#443a3c").Hall(360, 84, 150, 38, 5, "#5d2a20", "#f6c46a", 0.5).Roof(360, 92, 226, 38, "#2c3840", "#12171c").Hall(360, 46, 92, 22, 3, "#5d2a20", "#f6c46a").Roof(360, 52, 142, 30, "#2c3840", "#12171c");
        l.Shape("M330 230V166C330 140 390 140 390 166V230Z", "#120d0e").Glow(360, 200, 60, 50, "#f08a3c", 0.9);
        foreach (double x in new[] { 214.0, 286, 434, 506 }) l.Lantern(x, 158, 0.4, "#c2432f", 0.8, 4);
        foreach (var (x, s) in new[] { (206.0, 1.3), (224, 0.9), (520, 1.2), (504, 0.8) }) l.Glow(x, 112, 60 * s, 46 * s, "#f08a3c", 0.7).Raw(At(x, 126, s, 0, Flame));
        foreach (var (x, lean) in new[] { (70.0, 34.0), (604, -30) }) { l.Line($"M{x} 230L{x + lean} 108M{x + 20} 230L{x + lean + 20} 108", "#7a5236", 4); for (int i = 1; i < 8; i++) l.Line($"M{x + lean * i / 8} {230 - i * 15}h20", "#7a5236", 2.6); }
        foreach (var (x, y, dx, dy) in new[] { (196.0, 84.0, -52.0, 22.0), (520, 74, 44, -4), (250, 116, -40, 22) }) l.Glow(x, y, 22, 18, "#f6a44c", 0.9).Line($"M{x} {y}l{dx} {dy}", "#d9b48a", 1.8, 0.8).Raw(O(x, y, 4, 3, "#fbe08a"));
        for (int k = 0; k < 5; k++)
        {
            // every terrace is a stretch of the wall walk, with its own battlements
            if (k > 0) for (double x = -14 + k % 2 * 20; x < 730; x += 46) { double y = RimAt(k, x + 14); l.Shape($"M{x} {y + 8:0}V{y - 15:0}H{x + 27}V{y + 8:0}Z", "#4f4444").Shape($"M{x + 20} {y + 8:0}V{y - 15:0}H{x + 27}V{y + 8:0}Z", "#242228").Line($"M{x + 1} {y - 15:0}H{x + 26}", "#f0a868", 2.8, 0.9); }
            l.Ledge(k, "#242228", Colours.Mix("#6a5f5b", brick, k / 5.0), "#e0a068", 0.6, 15).Courses(k, 15, 22, 54, "#2a262a", 0.7);
            for (int i = 0; i < 26; i++) { double x = 180 + random.Next(360), y = Top(k) + 34 + random.Next(100); l.Line($"M{x} {y}l{6 + random.Next(12)} {-1 + random.Next(3)}", i % 2 == 0 ? "#a08a7a" : "#2a262a", 1.8, 0.4); }
        }
        l.Glow(360, 560, 230, 480, "#e8853c", 0.34);
        // arrows that came and stayed
        foreach (var (x, y, lean) in new[] { (352.0, 288.0, 12.0), (374, 300, 18), (344, 582, -12), (378, 872, 14), (362, 884, 20), (366, 448, -14), (352, 738, 10) })
            l.Raw(O(x + 4, y + 1, 12, 2.4, dark, 0.6)).Line($"M{x} {y}l{lean} -40", "#c9a878", 2.6).Line($"M{x + lean * 0.78} {y - 31}l-6 -7M{x + lean * 0.78} {y - 31}l7 -5M{x + lean * 0.92} {y - 37}l-6 -7M{x + lean * 0.92} {y - 37}l7 -5", "#e9dcc0", 2);
        foreach (var (x, y, s) in new[] { (372.0, 452.0, 0.9), (342, 744, 1.1), (384, 300, 0.7) }) l.Glow(x, y - 10, 90 * s, 56 * s, "#f08a3c", 0.75).Raw(At(x, y, s, 0, Fire));
        l.Sides(dark).Near("#17161c", "#b06a3c").Veil = null;
        for (double x = -30; x < 730; x += 124) l.Shape($"M{x} 1290V1176H{x + 78}V1290Z", "#26242b").Line($"M{x + 2} 1177H{x + 76}", "#b9734a", 3, 0.8).Line($"M{x + 6} 1206H{x + 70}M{x + 6} 1236H{x + 70}M{x + 38} 1178V1206M{x + 22} 1206V1236M{x + 54} 1206V1236", "#121116", 2, 0.8);
        l.Shape("M-10 1238H730V1290H-10Z", "#1f1d24").Line("M-10 1238H730", "#8a5a40", 2.4, 0.7).Glow(560, 1180, 260, 130, "#e88a3c", 0.55);
        // a brazier, a heap of stones for throwing, and she has the warm place
        l.Raw(At(560, 1236, 1.3, 0, L("M-26 4L-14 -34M26 4L14 -34M0 4V-30", "#0d0c10", 5) + P("M-34 -44H34C30 -26 18 -22 0 -22C-18 -22 -30 -26 -34 -44Z", "#2f2c33") + P("M-36 -48H36V-42H-36Z", "#6b5a52") + At(-10, -46, 0.9, 0, Flame) + At(12, -46, 1.1, 4, Flame)));
        foreach (var (x, y, w) in new[] { (276.0, 1250.0, 64.0), (330, 1250, 56), (304, 1218, 54) }) l.Rock(x, y, w, w * 0.66, "#15141a", "#6a5f60");
        return l.Raw(At(452, 1240, 1.2, 0, Cat)).ToString();
    }

    /// <summary>The same wall on an afternoon: ladders lean on it, nobody has taken the lanterns down, and the steamed buns are still warm.</summary>
    static string Wall()
    {
        const string dark = "#2a2622", brick = "#a08a6c";
        var random = new Random(34);
        var l = new Landscape(720, 1280, 310) { Veil = "#9db0a2" }.Paper("#2f6a78", "#6f9c98", "#6f9c98").Shade(0, 40, 720, 170, "#ecdba6", 0, 0.85).Glow(210, 62, 170, 120, "#f9dc8a", 0.8).Raw(O(206, 58, 26, 26, "#f0a53c") + O(204, 56, 20, 20, "#f9cf6a"));
        l.Peak(110, 96, 190, 90, "#4f7f84", 0.6, "#6f9a86", 0.7, 22).Peak(600, 92, 210, 100, "#4f7f84", 0.6, "#6f9a86", 0.7, 22);
        // the far wall, its gate tower, and the flags of those who have come to dinner time
        string teeth = "";
        for (double x = -8; x < 730; x += 30) teeth += $"M{x} 138V122H{x + 18}V138Z";
        l.Shape("M-10 136H730V240H-10Z", "#8f7c62").Shape(teeth, "#8f7c62").Line("M-10 139H730", "#f3e2b4", 2, 0.8);
        for (int row = 0; row < 4; row++) for (double x = row % 2 * 17; x < 720; x += 34) l.Line($"M{x} {150 + row * 13}h22", "#5f5040", 1.6, 0.6);
        l.Shape("M262 104H458V230H262Z", "#9a8466").Hall(360, 84, 150, 38, 5, "#7a3a2c", "#e9d3a0", 0.2).Roof(360, 92, 226, 38, "#3d5560", "#1f2c33").Hall(360, 46, 92, 22, 3, "#7a3a2c", "#e9d3a0").Roof(360, 52, 142, 30, "#3d5560", "#1f2c33").Shape("M330 230V166C330 140 390 140 390 166V230Z", "#2c2420");
        foreach (double x in new[] { 214.0, 286, 434, 506 }) l.Lantern(x, 158, 0.4, "#b23a2b", 0, 4);
        foreach (var (x, lean) in new[] { (70.0, 34.0), (604, -30) }) { l.Line($"M{x} 230L{x + lean} 108M{x + 20} 230L{x + lean + 20} 108", "#6b4630", 4); for (int i = 1; i < 8; i++) l.Line($"M{x + lean * i / 8} {230 - i * 15}h20", "#6b4630", 2.6); }
        foreach (var (x, c) in new[] { (160.0, "#3f6672"), (548, "#a8392a"), (660, "#3f6672") }) l.Line($"M{x} 136V64", "#4a2c24", 3.4).Shape($"M{x} 66C{x + 12} 60 {x + 22} 74 {x + 38} 66L{x + 30} 82L{x + 38} 98C{x + 22} 106 {x + 12} 92 {x} 98Z", c);
        for (int k = 0; k < 5; k++)
        {
            if (k > 0) for (double x = -14 + k % 2 * 20; x < 730; x += 46) { double y = RimAt(k, x + 14); l.Shape($"M{x} {y + 8:0}V{y - 15:0}H{x + 27}V{y + 8:0}Z", "#a8926f").Shape($"M{x + 20} {y + 8:0}V{y - 15:0}H{x + 27}V{y + 8:0}Z", "#5f5040").Line($"M{x + 1} {y - 15:0}H{x + 26}", "#fbf0cc", 2.8, 0.9); }
            l.Ledge(k, "#5a4c3a", Colours.Mix("#c4b084", brick, k / 5.0), "#fbf0cc", 0.9, 15).Courses(k, 15, 22, 54, "#6b5a44", 0.55);
            for (int i = 0; i < 26; i++) { double x = 180 + random.Next(360), y = Top(k) + 34 + random.Next(100); l.Line($"M{x} {y}l{6 + random.Next(12)} {-1 + random.Next(3)}", i % 2 == 0 ? "#e2d2a4" : "#6b5a44", 1.8, 0.4); }
        }
        foreach (var (x, y, lean) in new[] { (352.0, 288.0, 12.0), (374, 300, 18), (344, 582, -12), (378, 872, 14), (366, 448, -14), (352, 738, 10) })
            l.Raw(O(x + 4, y + 1, 12, 2.4, dark, 0.4)).Line($"M{x} {y}l{lean} -40", "#6b4630", 2.6).Line($"M{x + lean * 0.78} {y - 31}l-6 -7M{x + lean * 0.78} {y - 31}l7 -5M{x + lean * 0.92} {y - 37}l-6 -7M{x + lean * 0.92} {y - 37}l7 -5", "#f4ead4", 2);
        l.Glow(360, 560, 210, 480, "#f9dc94", 0.28).Sides("#1d2a30", 0.86, 0.7).Near("#241f1c", "#a9835a").Veil = null;
        for (double x = -30; x < 730; x += 124) l.Shape($"M{x} 1290V1176H{x + 78}V1290Z", "#4a3f33").Line($"M{x + 2} 1177H{x + 76}", "#d9b98a", 3, 0.8).Line($"M{x + 6} 1206H{x + 70}M{x + 6} 1236H{x + 70}M{x + 38} 1178V1206M{x + 22} 1206V1236M{x + 54} 1206V1236", "#2a231c", 2, 0.8);
        l.Shape("M-10 1238H730V1290H-10Z", "#3a3128").Line("M-10 1238H730", "#b9976a", 2.4, 0.7);
        // one basket of buns for everybody on the wall
        l.Smoke(560, 1170, 70, "#d9d2bd", 0.35, 3).Raw(O(560, 1238, 62, 8, "#15100e", 0.6) + P("M504 1196H616V1234C616 1242 504 1242 504 1234Z", "#9a7440") + P("M504 1196H530V1238C514 1238 504 1238 504 1234Z", "#c7a566") + L("M504 1210H616M504 1224H616", "#5d4020", 2.4) + O(560, 1196, 56, 12, "#5d4020"));
        foreach (var (x, y) in new[] { (528.0, 1190.0), (560, 1194), (592, 1190), (544, 1180), (576, 1180) }) l.Raw(O(x, y, 17, 12, "#d9cdb0") + O(x - 3, y - 2, 13, 9, "#f7f0dc"));
        return l.Raw(At(452, 1240, 1.2, 0, Cat)).ToString();
    }
}

using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>The stage before one's own door.</summary>
public static partial class Battle
{
    /// <summary>The yard of the charcoal burners on the first of the month: swept for whoever comes, a lamp lit in daylight, and the rice is nearly done.</summary>
    static string HomeYard() => Yard(isClouded: false);

    /// <summary>The same yard when his lamp is out and a cloud has come over it: he sees nothing, and only the stove glows.</summary>
    static string CloudedYard() => Yard(isClouded: true);

    static string Yard(bool isClouded)
    {
        const string thatch = "#c39c58", straw = "#83632f", clay = "#d9c59a", wood = "#5d3a2c";
        var random = new Random(31);
        var l = new Landscape(720, 1280, 331) { Veil = "#a9a58c" }.Paper("#6f9aa3", "#b9c6b4", "#e6d6a8").Glow(560, 60, 200, 110, "#f9dc8a", 0.7);
        l.Peak(120, 60, 170, 130, "#3f6672", 0.5, "#5a8474", 0.7, 22).Peak(610, 76, 150, 120, "#3f6672", 0.45, "#5a8474", 0.7, 18);
        // the low wall: a brick is missing, and a fist has left its mark
        l.Shape("M-10 138H730V230H-10Z", "#c9b48a").Shape("M-10 138H730V146H-10Z", "#7d7052");
        for (int row = 0; row < 4; row++) for (int x = -20 + row % 2 * 22; x < 730; x += 44) l.Line($"M{x} {150 + row * 17}h40", "#93805a", 1.8, 0.6);
        l.Shape("M588 156H626V171H588Z", "#3a3226").Raw(O(118, 176, 11, 10, "#8d7a54") + L("M118 178C116 166 124 162 122 152M120 164L130 160", "#5f7d4a", 2.6));
        // the house, its chimney to the left and a little crooked
        l.Shape("M262 58L288 54L292 14L270 16Z", "#8a5a44").Smoke(280, 12, 40, "#f4ead4", 0.7, 3);
        l.Shape("M226 112H494V232H226Z", clay).Line("M230 112V230M490 112V230", wood, 9).Shape("M316 130H404V232H316Z", "#2a201b").Glow(360, 206, 60, 40, "#f08a3c", 0.8).Line("M314 128H406M316 128V230M404 128V230", wood, 6);
        l.Shape("M430 146H468V178H430Z", "#f6dda0").Line("M449 146V178M430 162H468", wood, 3);
        l.Shape("M190 122C232 104 246 76 264 46H456C474 76 488 104 530 122C440 132 280 132 190 122Z", thatch);
        for (int i = 0; i < 34; i++) { double t = i / 33.0; l.Line($"M{266 + t * 188:0} 50L{198 + t * 324:0} {120 + random.Next(8)}", i % 3 == 0 ? "#e3c486" : straw, 1.8, 0.6); }
        l.Line("M260 46H460", straw, 8);
        for (int k = 0; k < 5; k++)
        {
            l.Ledge(k, "#6d5433", Colours.Mix("#d3b67c", "#b0935f", k / 5.0), "#f6e3b4", 0.8, 14);
            for (int i = 0; i < 60; i++) { double x = random.Next(720), y = Top(k) + 34 + random.Next(112); l.Line($"M{x} {y}l{5 + random.Next(16)} {-3 + random.Next(6)}", i % 3 == 0 ? "#efd9a3" : "#8d7144", 1.8, 0.5); }
            for (int i = 0; i < 14; i++) { double x = random.Next(720); l.Line($"M{x:0} {RimAt(k, x) + 14:0}l{-3 + random.Next(7)} {-6 - random.Next(8)}", "#7d8a4a", 2, 0.8); }
        }
        // what stands in the middle: the pickle jar, the table with its bowls, his lamp, the chopping block
        l.Raw(At(360, Top(0) + 110, 1, 0, O(0, 2, 34, 7, "#3a3226", 0.45) + P("M-24 0C-36 -26 -28 -52 -14 -58H14C28 -52 36 -26 24 0Z", "#7a5238") + P("M-24 0C-36 -26 -28 -52 -14 -58H-6C-18 -44 -22 -22 -14 0Z", "#b0805a") + O(0, -58, 15, 4.5, "#2a1d17")));
        l.Raw(At(360, Top(1) + 112, 1, 0, O(0, 2, 62, 7, "#3a3226", 0.4) + L("M-46 0V-32M46 0V-32", "#5d3a2c", 6) + P("M-60 -40H60V-30H-60Z", "#a9794e") + L("M-60 -40H60", "#e3c39a", 2)
            + string.Concat(new[] { -42, -15, 12, 39 }.Select(x => P($"M{x - 10} -50H{x + 10}C{x + 8} -42 {x + 4} -40 {x} -40C{x - 4} -40 {x - 8} -42 {x - 10} -50Z", "#f4f0e2") + L($"M{x - 9} -47H{x + 9}", "#3f6f9a", 1.4)))));
        l.Raw(O(360, Top(2) + 109, 34, 6, "#3a3226", 0.4));
        if (!isClouded) l.StormLamp(360, Top(2) + 108, 0.8);
        l.Raw(At(360, Top(4) + 106, 1, 0, O(0, 2, 40, 8, "#3a3226", 0.45) + P("M-28 0V-30H28V0C16 6 -16 6 -28 0Z", "#8a6240") + O(0, -30, 28, 8, "#d9b584") + O(0, -30, 16, 4.4, "#b98f5c") + L("M4 -32L34 -62", "#7d5a38", 5) + P("M-8 -34L10 -42L14 -30L0 -26Z", "#6d7a7e")));
        if (isClouded)
        {
            l.Clouds(-60, 40, 460, 90, "#46525c", "#1d262c", 1, 5).Clouds(330, 30, 460, 100, "#3d4852", "#1d262c", 1, 5)
                .Shade(0, 0, 720, 1280, "#141d26", 0.6, 0.74).Glow(360, 206, 90, 60, "#f08a3c", 0.6);
        }
        else l.Glow(360, 560, 220, 470, "#f9dc94", 0.25);
        l.Sides("#3a2c20", 0.74, 0.5).Near("#241d1a", "#a9835a").Veil = null;
        // the threshold: four bowls, and a lid that is not to be lifted yet
        l.Shade(0, 936, 720, 220, "#15100e", 0.5, 0).Shape("M-10 1212H730V1290H-10Z", "#5d3d2a").Shape("M-10 1208H730V1220H-10Z", "#9a6b45").Line("M-10 1240C160 1236 300 1246 730 1238M40 1262C200 1256 420 1268 700 1260", "#3a2419", 2, 0.7);
        l.Glow(560, 1180, 200, 80, "#f08a3c", 0.3).Raw(At(150, 1210, 1.4, 0, CatAsleep));
        l.Raw(At(560, 1212, 1, 0, O(0, 2, 66, 7, "#150f0c", 0.6) + P("M-56 -44H56C56 -14 34 0 0 0C-34 0 -56 -14 -56 -44Z", "#39474c") + P("M-56 -44H-36C-34 -18 -20 -4 0 0C-34 0 -56 -14 -56 -44Z", "#7f959c") + P("M-60 -44C-50 -66 50 -66 60 -44Z", "#8a5a3c") + L("M-54 -46C-40 -60 40 -60 54 -46", "#c99a6a", 2) + O(0, -64, 8, 5, "#5d3a2c")));
        foreach (double x in new[] { 380.0, 430 }) l.Raw(At(x, 1212, 1, 0, P("M-20 -24H20C20 -8 12 0 0 0C-12 0 -20 -8 -20 -24Z", "#d9d2bd") + P("M-20 -24H-8C-10 -10 -6 -4 0 0C-12 0 -20 -8 -20 -24Z", "#f4ead4") + L("M-19 -19H19", "#3f6f9a", 2)));
        return l.Smoke(560, 1142, 80, "#f4ead4", 0.4, 4).ToString();
    }
}

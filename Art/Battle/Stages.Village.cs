using static Varnok.Art.Woodcut;

namespace Varnok.Art;

/// <summary>Stages among people: street and arena.</summary>
public static partial class Battle
{
    /// <summary>The village street at noon: stairs in the sun, what is to be dried lies in the way, and the eaves throw a shade with teeth.</summary>
    static string Street() => Lane(isPaved: true);

    /// <summary>The same hour in a village: thatch, a well, and earth that many have been thrown on.</summary>
    static string Well() => Lane(isPaved: false);

    static string Lane(bool isPaved)
    {
        var random = new Random(21);
        var l = new Landscape(720, 1280, 301) { Veil = "#8fa79c" }.Paper("#1d5264", "#3f7a82", "#3f7a82").Shade(0, 40, 720, 170, "#e6d9a2", 0, 0.85);
        l.Glow(430, 66, 150, 120, "#f9dc8a", 0.85).Raw("<circle cx='436' cy='60' r='28' fill='#f0a53c'/><circle cx='434' cy='58' r='22' fill='#f9cf6a'/>").Peak(300, 84, 150, 110, "#3f6672", 0.7, "#5a8474", 0.7, 26).Peak(470, 104, 130, 90, "#3f6672", 0.6, "#5a8474", 0.7, 18);
        // the gate or the well at the upper end, a roof on either side
        if (!isPaved) l.Line("M318 206V132M402 206V132", "#5d4028", 7).Roof(360, 132, 92, 22, "#a98a4e", "#5d4a2a").Line("M326 150H394", "#7a5a38", 6).Line("M360 152V186", "#d9cc9f", 2.4).Shape("M322 182H398L404 208H316Z", "#8d8672").Shape("M322 182H398V188H322Z", "#c9bf9e");
        else l.Line("M310 206V154M340 206V136M380 206V136M410 206V154", "#8d8672", 7).Line("M308 206V156M338 206V140M378 206V140M408 206V156", "#c9bf9e", 1.8, 0.8)
            .Shape("M306 162H414V169H306ZM338 142H382V162H338Z", "#7a3a2c").Shape("M345 145H375V159H345Z", "#e3c98e").Line("M350 152H356M358 152H363M366 152H371", "#3f2c1c", 3)
            .Roof(360, 138, 66, 18, "#3d5560", "#1f2c33").Roof(318, 156, 38, 12, "#3d5560", "#1f2c33").Roof(402, 156, 38, 12, "#3d5560", "#1f2c33");
        foreach (var (x, s) in new[] { (96.0, 1), (632, -1) })
        {
            l.Shape($"M{x - 130} 128H{x + 130}V230H{x - 130}Z", "#2c2a2a").Roof(x, 150, 316, 84, isPaved ? "#33474f" : "#8a7040", isPaved ? "#172126" : "#3d3020");
            l.Line($"M{x + s * 128} 152V214", "#4a2c24", 7);
        }
        if (isPaved) l.Lantern(238, 176, 0.42, "#b23a2b", 0, 6).Lantern(490, 176, 0.42, "#b23a2b", 0, 6);
        for (int k = 0; k < 5; k++)
        {
            l.Ledge(k, "#5d4f38", Colours.Mix("#d6c38c", "#bda873", k / 5.0), "#fbf0cc", 0.95, 17);
            if (isPaved) l.Courses(k, 17, 32, 92, "#6b5f45", 0.55);
            for (int i = 0; i < 30; i++) { double x = 190 + random.Next(340), y = Top(k) + 34 + random.Next(110); l.Line($"M{x} {y}l{4 + random.Next(10)} {-2 + random.Next(4)}", i % 2 == 0 ? "#d9cc9f" : "#7d7052", 1.8, 0.5); }
            for (int i = 0; i < 16; i++) { double x = random.Next(720); l.Line($"M{x:0} {RimAt(k, x) + 17:0}l{-3 + random.Next(7)} {-5 - random.Next(8)}", "#6b7d4a", 2, 0.8); }
        }
        // flat baskets: chillies, maize, beans; a hen has found them
        foreach (var (k, dx, grain, speck) in new[] { (0, 4.0, "#a8392a", "#d9694a"), (2, -6, "#c9962f", "#efd07a"), (4, 8, "#5a7a4e", "#a3b878") })
        {
            double x = 360 + dx, y = Top(k) + 86;
            l.Raw(O(x + 3, y + 7, 53, 17, "#3a3226", 0.5) + O(x, y, 52, 17, "#6e5530") + O(x, y - 2, 52, 16, "#c7a566") + O(x, y - 1, 44, 12.5, grain));
            for (int i = 0; i < 46; i++) { double a = random.NextDouble() * 6.3, r = Math.Sqrt(random.NextDouble()); l.Line($"M{x + Math.Cos(a) * r * 39:0.0} {y - 1 + Math.Sin(a) * r * 10:0.0}l{-3 + random.Next(7)} {-1 + random.Next(3)}", i % 3 == 0 ? speck : Colours.Mix(grain, "#2a1c14", i % 2 * 0.35), 2.4, 0.9); }
        }
        foreach (var (x, y, s, c) in new[] { (356.0, 436.0, 1.0, "#8a4a2c"), (372, 728, -0.9, "#e9dcc0") })
            l.Raw($"<g transform='translate({x} {y}) scale({s} {Math.Abs(s)})'>{O(0, 2, 18, 4, "#3a3226", 0.5)}<path d='M-20 -22C-14 -14 -6 -18 2 -18C6 -24 6 -32 12 -33C18 -33 19 -27 18 -22C18 -8 10 -3 0 -3C-10 -3 -18 -8 -20 -22Z' fill='{c}'/><path d='M8 -33C8 -39 12 -36 13 -39C15 -36 18 -37 17 -32Z' fill='#b23a2b'/><path d='M19 -28L24 -25L18 -24Z' fill='#d9a441'/><path d='M-10 -13C-4 -7 4 -8 8 -14M-1 -3V2M4 -3V2' stroke='#4a2c1c' stroke-width='1.800' fill='none'/><circle cx='14.500' cy='-28' r='1.300' fill='#26221c'/></g>");
        l.Glow(360, 540, 210, 480, "#f9dc94", 0.3).Eaves(188, "#152230", 0.8).Near("#241d1a", "#a9835a").Veil = null;
        // we sit in the tea house; so does she
        l.Shade(0, 936, 720, 220, "#15100e", 0.5, 0).Shape("M-10 1212H730V1290H-10Z", "#5d3d2a").Shape("M-10 1208H730V1220H-10Z", "#9a6b45").Line("M-10 1240C160 1236 300 1246 730 1238M40 1262C200 1256 420 1268 700 1260", "#3a2419", 2, 0.7);
        l.Glow(150, 1196, 210, 80, "#f3d79a", 0.28).Raw(At(152, 1210, 1.5, 0, CatAsleep));
        l.Raw(At(560, 1212, 1, 0, O(0, 2, 60, 7, "#150f0c", 0.6) + P("M-40 0C-56 -20 -46 -56 0 -56C46 -56 56 -20 40 0Z", "#3f6672") + P("M-40 0C-56 -20 -46 -56 0 -56C-26 -46 -34 -18 -26 0Z", "#8fb0b4", 0.7) + L("M44 -34C62 -34 56 -56 72 -60", "#3f6672", 10) + L("M-30 -52C-30 -96 30 -96 30 -52", "#8a6420", 4) + P("M-16 -56C-16 -66 16 -66 16 -56Z", "#2f4f59") + O(0, -68, 5, 5, "#c39a4a")));
        foreach (double x in new[] { 420.0, 474 }) l.Raw(At(x, 1212, 1, 0, P("M-20 -24H20C20 -8 12 0 0 0C-12 0 -20 -8 -20 -24Z", "#d9d2bd") + P("M-20 -24H-8C-10 -10 -6 -4 0 0C-12 0 -20 -8 -20 -24Z", "#f4ead4") + O(0, -24, 20, 4, "#8a6a3c")));
        return l.Smoke(420, 1184, 70, "#d9d2bd", 0.3, 3).ToString();
    }

    /// <summary>Shade that falls from eaves on both sides: hard, with the teeth of the tiles, moved a little on every step.</summary>
    static Landscape Eaves(this Landscape l, double reach, string shade, double strong)
    {
        l.Raw($"<clipPath id='eaves'><path d='{Rim(0)}V1290H-10Z'/></clipPath><g clip-path='url(#eaves)'>");
        foreach (int side in new[] { 1, -1 })
        {
            string d = "";
            for (int k = 0; k < 5; k++)
            {
                double from = Top(k) + 8, to = Top(k + 1) + 8, edge = reach + (k % 2 == 0 ? 0 : 9);
                if (k == 0) d = $"M-10 160H{edge}V{from}";
                int teeth = 9;
                for (int i = 0; i < teeth; i++) { double y = from + (to - from) * (i + 1) / teeth; d += $"C{edge + 10:0} {y - (to - from) / teeth:0.0} {edge + 10:0} {y:0.0} {edge:0} {y:0.0}"; }
                if (k < 4) d += $"H{reach + (k % 2 == 0 ? 9 : 0)}";
            }
            l.Raw(side > 0 ? "<g>" : "<g transform='translate(720 0) scale(-1 1)'>").Shape(d + "H-10Z", shade, strong).Raw("</g>");
        }
        return l.Raw("</g>");
    }

    /// <summary>The contest: boards, a worn carpet, flags of sects that are not all still there, and backs of heads.</summary>
    static string Arena()
    {
        const string dark = "#221a1c";
        var random = new Random(45);
        var l = new Landscape(720, 1280, 309) { Veil = "#8a6a5a" }.Paper("#3a3a4c", "#6a4a48", "#6a4a48").Glow(360, 190, 330, 140, "#e3a266", 0.75);
        l.Peak(290, 60, 170, 130, "#4a4658", 0.6, null, 0.74, 20).Peak(470, 76, 150, 120, "#4a4658", 0.5, null, 0.74, 16);
        // the judges' roof and its drum
        l.Hall(360, 126, 168, 70, 4, "#5d2a20", "#e9c27a", 0.2).Roof(360, 134, 250, 48, "#39505a", "#182227").Raw(O(360, 164, 27, 27, "#8a2f24") + O(360, 164, 21, 21, "#e3cfa2") + L("M360 150V178M346 164H374", "#b23a2b", 2.4, 0.5));
        // rows of people
        for (int row = 0; row < 3; row++)
            for (int i = 0; i < 17; i++)
            {
                double x = (i + row % 2 * 0.5) * 45 - 8, y = 158 + row * 18;
                if (Math.Abs(x - 360) < 112) continue;
                string[] robes = ["#4f6a72", "#7a4038", "#6d6038", "#4a5a48", "#5a4660"];
                l.Shape($"M{x - 15:0} {y + 34}C{x - 15:0} {y + 14} {x - 8:0} {y + 9} {x:0} {y + 9}C{x + 8:0} {y + 9} {x + 15:0} {y + 14} {x + 15:0} {y + 34}Z", robes[(i * 3 + row) % 5]).Raw(O(x, y + 2, 7.5, 8.5, "#c9a384") + P(FormattableString.Invariant($"M{x - 8} {y + 1}C{x - 8} {y - 12} {x + 8} {y - 12} {x + 8} {y + 1}C{x + 2} {y - 5} {x - 2} {y - 5} {x - 8} {y + 1}Z"), "#241f24") + O(x, y - 10, 3, 3, "#241f24"));
            }
        foreach (var (x, top, c, s) in new[] { (206.0, 96.0, "#a8392a", -1), (250, 84, "#3f6672", -1), (470, 84, "#b08a3c", 1), (514, 96, "#3e6d55", 1), (24, 134, "#7a5a78", 1), (696, 134, "#a8392a", -1) })
            l.Line($"M{x} 226V{top}", "#3a2419", 4).Shape($"M{x} {top + 4}C{x + s * 14} {top - 4} {x + s * 24} {top + 12} {x + s * 40} {top + 4}L{x + s * 32} {top + 22}L{x + s * 40} {top + 42}C{x + s * 24} {top + 50} {x + s * 14} {top + 34} {x} {top + 42}Z", c).Line($"M{x + s * 5} {top + 12}C{x + s * 14} {top + 6} {x + s * 22} {top + 18} {x + s * 30} {top + 13}", "#f4ead4", 1.6, 0.6).Raw(O(x, top - 1, 4, 4, "#c39a4a"));
        for (int k = 0; k < 5; k++)
        {
            l.Ledge(k, "#3a211a", Colours.Mix("#a4714a", "#7f5238", k / 5.0), "#f0cf9a", 0.75, 18).Courses(k, 18, 19, 168, "#4f2e20", 0.7);
            for (int i = 0; i < 60; i++) { double x = random.Next(720), y = Top(k) + 32 + random.Next(110); l.Line($"M{x} {y}c8 -2 14 2 {18 + random.Next(16)} 0", i % 3 == 0 ? "#d9a878" : "#4f2e20", 1.5, 0.4); }
            for (double x = 12; x < 720; x += 29) l.Raw(O(x, RimAt(k, x) + 10, 3.4, 3.4, "#c39a4a", 0.9));
            // the carpet runs over every step
            double a = RimAt(k, 312), b = RimAt(k, 408), h = Step + 10;
            l.Shape($"M312 {a:0}C340 {a + 3:0} 380 {b - 3:0} 408 {b:0}V{b + h:0}H312Z", "#743228").Shape($"M312 {a:0}C340 {a + 3:0} 380 {b - 3:0} 408 {b:0}V{b + 17:0}C380 {b + 14:0} 340 {a + 20:0} 312 {a + 17:0}Z", "#571e1a").Line($"M321 {a + 2:0}V{a + h:0}M399 {b:0}V{b + h:0}", "#b98f52", 2.4, 0.6);
            l.Line($"M360 {a + 52:0}l17 17l-17 17l-17 -17ZM360 {a + 60:0}l9 9l-9 9l-9 -9Z", "#d0a45c", 2, 0.5);
        }
        l.Glow(360, 560, 230, 470, "#f0c08a", 0.2).Sides(dark, 0.82, 0.66).Near("#1d1719", "#9a6b50").Veil = null;
        // the front row
        l.Glow(360, 1216, 460, 110, "#c07a50", 0.4);
        string[] backs = ["#2f4047", "#4a2a28", "#3f3a2a", "#2f3c34", "#3c3142"];
        for (int i = 0; i < 8; i++)
        {
            double x = 20 + i * 98 + i % 2 * 8, y = 1226 + i * 37 % 22;
            if (i is 3) continue;
            l.Shape($"M{x - 50} 1290C{x - 50} {y + 16} {x - 26} {y} {x} {y}C{x + 26} {y} {x + 50} {y + 16} {x + 50} 1290Z", backs[i % 5]).Line($"M{x - 40} {y + 22}C{x - 26} {y + 6} {x - 14} {y + 2} {x} {y + 2}", "#d9a878", 2, 0.5).Raw(O(x, y - 20, 22, 25, "#332a30") + O(x + 4, y - 18, 18, 23, "#1f191e") + O(x, y - 48, 12, 10, "#332a30") + O(x + 3, y - 47, 9, 8, "#1f191e") + L($"M{x - 19} {y - 50}L{x + 19} {y - 46}", i % 2 == 0 ? "#c39a4a" : "#8a9a94", 3) + L(FormattableString.Invariant($"M{x - 19} {y - 28}C{x - 14} {y - 42} {x - 6} {y - 44} {x} {y - 44}"), "#8a6a58", 1.8, 0.7));
        }
        // she has paid for her seat
        return l.Raw(O(318, 1276, 62, 14, "#5d2a20") + P("M256 1276H380V1300H256Z", "#5d2a20") + O(318, 1272, 62, 14, "#cdb78a") + At(318, 1272, 1.25, 0, Cat)).ToString();
    }
}

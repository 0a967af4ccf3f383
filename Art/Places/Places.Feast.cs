using static System.FormattableString;

namespace Varnok.Art;

/// <summary>The feast of the last chapter, and the nights before it in which nobody came.</summary>
partial class Places
{
    static readonly (string Name, Func<string> Svg)[] feast =
    [
        ("等了一夜", ShoesOnTheSill), ("开席", () => LongTable()), ("散坐", Doorsteps), ("酱油", () => SoySauce()), ("差一只碗", () => OneBowlShort()), ("添一只碗", () => OneBowlShort(isThere: true)), ("收碗", CollectingBowls), ("第三扇门", ThirdDoor),
        ("开席没灯", () => LongTable(hasLamps: false)), ("酱油没灯", () => SoySauce(hasLamps: false)), ("差一只碗没灯", () => OneBowlShort(hasLamps: false)), ("添一只碗没灯", () => OneBowlShort(isThere: true, hasLamps: false)),
    ];

    const string Snow = "#c9d3d8", Robe = "#4c4468"; // the one on his portrait

    static readonly string[] robes = [Brother, "#6b5240", "#5d4a5c", "#7a4a3c", "#4a7a6a", "#8a6a3c"];

    static Landscape Snowfall(this Landscape l, int flakes, int seed)
    {
        string snow = "";
        for (int i = 0; i < flakes; i++) snow += Invariant($"M{(i * i * 53 + i * 271 + seed * 31) % 661} {(i * i * 29 + i * 173 + seed * 17) % 431}h0.1");
        return l.Line(snow, "#f4f6f4", 3.4, 0.75);
    }

    /// <summary>What was left of somebody's candle, on a saucer of his.</summary>
    static Landscape Stub(this Landscape l, double x, double foot, double s, double tall = 12, double lean = 0) =>
        l.Glow(x, foot - (tall + 8) * s, 46 * s, 40 * s, Lamp, 0.75).Raw(Invariant($"<g transform='translate({x} {foot}) scale({s})'><path d='{Oval(0, -1, 11, 3)}' fill='#8fa3a0'/><path d='M-5 -1V{-tall}C-4 {-tall - 2} 4 {-tall - 2} 5 {-tall}V-1C3 1 -3 1 -5 -1Z' fill='#f1e2c0'/><path d='M3 {-tall}C6 {-tall + 3} 6 {-tall + 7} 4 {-tall + 8}' stroke='#fbf6e6' stroke-width='2.200' fill='none'/><path d='M-3 {-tall - 2}C-5 {-tall - 8} {lean - 1} {-tall - 10} {lean} {-tall - 17}C{lean + 2} {-tall - 10} 5 {-tall - 7} 3 {-tall - 2}Z' fill='#f0a03c'/><path d='M-1.200 {-tall - 2}C-2 {-tall - 6} {lean * 0.5 - 0.5} {-tall - 7} {lean * 0.6} {-tall - 11}C{lean * 0.6 + 1} {-tall - 7} 2.500 {-tall - 5} 1.500 {-tall - 2}Z' fill='#fff6d8'/></g>"));

    /// <summary>Bowls on bowls: each shows enough of itself to be one.</summary>
    static Landscape Stack(this Landscape l, double x, double foot, double w, int count)
    {
        for (int i = 0; i < count; i++)
        {
            double at = x + (i * 5 % 3 - 1) * w * 0.06, rim = foot - i * w * 0.46 - w * 0.56;
            l.Bowl(at, foot - i * w * 0.46, w, isFull: false, i % 4 == 2 ? "#e3c98e" : "#dfe9e4").Line(Invariant($"M{at - w / 2} {rim}H{at + w / 2}"), "#4d5f66", Math.Max(1, w * 0.045), 0.9);
        }
        return l;
    }

    /// <summary>Somebody seen from the side, with as many bowls on his arms as they can hold, and one more.</summary>
    static Landscape Carrier(this Landscape l, double x, double foot, double s, string robe, int turn = 1)
    {
        string body = Invariant($"<g transform='translate({x} {foot}) scale({s})'>");
        return l.Raw(turn > 0 ? "<g>" : Invariant($"<g transform='translate({2 * x} 0) scale(-1 1)'>"))
            .Raw($"{body}<path d='M-12 0C-14 -16 -13 -33 -5 -40H5C11 -33 13 -16 12 0C6 3 -6 3 -12 0Z' fill='{robe}'/><path d='M-9 -12C-3 -9 5 -9 11 -12' stroke='{Ink}' stroke-width='1.300' fill='none' opacity='0.5'/><circle cx='0' cy='-46' r='7.500' fill='{Ink}'/><circle cx='-4' cy='-55' r='3.600' fill='{Ink}'/><path d='M2 -52C9 -52 10 -46 10.500 -45L9 -43C9 -40 6 -39 2 -40Z' fill='#e9c9a4'/></g>")
            .Stack(x + 31 * s, foot - 19 * s, 13 * s, 6).Stack(x + 18 * s, foot - 18 * s, 14 * s, 5)
            .Raw($"{body}<path d='M-5 -35C-9 -28 -7 -18 1 -14C11 -12 22 -13 32 -15L31 -20C22 -19 12 -20 7 -22C5 -26 4 -31 3 -35Z' fill='{Colours.Mix(robe, Ink, 0.3)}'/><path d='M31 -20.500C36 -21 40 -20 40 -17.500C39 -15 35 -14.500 31 -14.500Z' fill='#e9c9a4'/></g></g>");
    }

    /// <summary>They took off their shoes in the end, and left them on the sill with the toes to the street.</summary>
    static string ShoesOnTheSill()
    {
        var l = Tale(431, isNight: true).Glow(80, 34, 46, 46, "#f4ead4", 0.7).Raw("<circle cx='80' cy='34' r='17' fill='#f6ecd0'/>");
        l.Shape("M-10 120H670V350H-10Z", "#4d4a44").Roof(330, 130, 760, 70, "#33424c", "#1d262c").Shape("M-10 350H670V450H-10Z", "#565d60").Line("M40 392H150M210 420H360M430 388H560M90 436H190M480 430H630", "#3c4448", 3, 0.6);
        foreach (var (x, isAwake) in new[] { (120.0, false), (330, true), (540, false) })
        {
            if (isAwake) l.Glow(x, 260, 150, 130, Lamp, 0.5);
            l.Shape(Invariant($"M{x - 72} 160H{x + 72}V350H{x - 72}Z"), "#2a211c").Shape(Invariant($"M{x - 58} 174H{x + 58}V346H{x - 58}Z"), isAwake ? "#ffdf9a" : "#3a342e");
            if (isAwake) l.Girl(x - 4, 344, 2.3);
            l.Shape(Invariant($"M{x - 84} 342H{x + 84}V360H{x - 84}Z"), "#8a6a4a").Line(Invariant($"M{x - 84} 343H{x + 84}"), "#c9a878", 2, 0.8);
            foreach (int side in new[] { -1, 1 })
                foreach (double at in new[] { 44.0, 64 })
                    l.Shape(Invariant($"M{x + side * at - 8} 344C{x + side * at - 9} 358 {x + side * at - 9} 374 {x + side * at} 376C{x + side * at + 9} 374 {x + side * at + 9} 358 {x + side * at + 8} 344Z"), side < 0 ? "#33505c" : "#6b4a3c").Raw(Invariant($"<path d='{Oval(x + side * at, 350, 5, 5)}' fill='#e8dcc0'/>"));
        }
        return l.Lantern(225, 226, 0.6, "#d9853c", 0.8, 20).Lantern(435, 226, 0.6, "#d9853c", 0.8, 20).ToString();
    }

    /// <summary>From his own door to the gate: doors, millstones and boats for a table, and everybody at it. Without the lamps of the gang one doesn't see as far.</summary>
    static string LongTable(bool hasLamps = true)
    {
        var l = Tale(432, isNight: true);
        if (hasLamps) l.Glow(330, 150, 260, 80, Lamp, 0.5);
        foreach (var (x, y, s) in new[] { (236.0, 124.0, 0.5), (352, 124, 0.5), (160, 96, 0.82), (400, 96, 0.82), (20, 44, 1.4), (466, 44, 1.4) }) Small(l, x - 12, y, s, h => House(h, "#33424c", hasLamps ? "#ffdf9a" : "#4b545a"));
        l.Shape("M292 190H368L700 450H-40Z", Snow).Shape("M292 190H368L700 450H-40Z", "#5a7080", 0.35);
        Small(l, 284, 108, 0.62, s => Walls(s, "#8b8d80", "#4f6a72", 128));
        for (int i = 0; i < 9; i++)
        {
            double near = i / 8.0, k = near * near, y = 206 + k * 200, s = 0.2 + k * 1.5;
            foreach (int side in new[] { -1, 1 })
            {
                if (hasLamps) l.Lantern(330 + side * (44 + k * 262), y - 40 - k * 92, 0.12 + k * 0.56, "#d9653c", 0.75, 10);
                l.Figure(330 + side * (24 + k * 158), y + 6 + k * 16, s, robes[(i * 2 + side + 1) % robes.Length]);
            }
        }
        l.Shape("M318 200H342L474 450H186Z", "#8a5a3c").Line("M330 200V450M324 232H338M318 262H342M308 302H354M292 352H370M268 412H394", "#5a3826", 3, 0.6).Line("M318 200L186 450M342 200L474 450", "#d9a86a", 3, 0.7);
        for (int i = 0; i < 8; i++)
        {
            double near = (i + 0.6) / 8, k = near * near, y = 212 + k * 226, w = 6 + k * 42;
            l.Bowl(330 - 6 - k * 76, y, w).Bowl(330 + 6 + k * 76, y, w);
            if (i % 2 == 1) l.Smoke(330, y - w * 0.4, 20 + k * 90, "#fff6e0", 0.7, 3);
        }
        if (!hasLamps) l.Glow(330, 196, 230, 130, "#141d24", 0.95).Stub(322, 300, 0.7, 8).Stub(344, 352, 1.1, 16).Stub(306, 424, 1.7, 9);
        return l.Snowfall(70, 2).ToString();
    }

    /// <summary>Nobody has found a table: some sit on a sill, others around a millstone, and each has brought a bowl of his own.</summary>
    static string Doorsteps()
    {
        var l = Tale(439, isNight: true);
        l.Shape("M-10 96H670V338H-10Z", "#4d4a44").Roof(330, 108, 760, 70, "#33424c", "#1d262c").Shape("M-10 330C200 322 460 322 670 330V450H-10Z", Snow).Shape("M-10 330C200 322 460 322 670 330V450H-10Z", "#5a7080", 0.35);
        l.Glow(176, 250, 190, 150, Lamp, 0.6).Shape("M92 138H260V334H92Z", "#2a211c").Shape("M106 152H246V330H106Z", "#ffdf9a").Shape("M72 326H280V350H72Z", "#8a6a4a").Line("M72 327H280", "#c9a878", 2, 0.8);
        l.Figure(404, 322, 2.1, robes[4]).Figure(488, 316, 2, robes[1]).Figure(570, 322, 2.1, robes[3]);
        l.Sitting(106, 352, 3, robes[1]).Bowl(158, 330, 36, glaze: "#c98a5a").Sitting(252, 352, 3, robes[2], turn: -1).Bowl(202, 338, 46);
        // the millstone has turned since morning; now it stands still and carries the bowls
        l.Raw($"<path d='{Oval(488, 410, 104, 22)}' fill='#3c4448' opacity='0.6'/>").Shape("M398 348H578V398C540 418 436 418 398 398Z", "#6f7672").Raw($"<path d='{Oval(488, 348, 90, 20)}' fill='#a2a89e'/>").Line("M420 344L470 352M506 352L556 344M488 356V366", "#6f7672", 3, 0.8);
        l.Bowl(434, 352, 40, glaze: "#8f6a4a").Bowl(486, 362, 56).Bowl(540, 352, 34, glaze: "#7fa39a").Smoke(486, 328, 70, "#fff6e0", 0.7, 3);
        l.Sitting(350, 428, 3.2, robes[0]).Bowl(396, 418, 44, glaze: "#d9b06a").Sitting(624, 432, 3.2, robes[5], turn: -1);
        return l.Snowfall(60, 7).ToString();
    }

    /// <summary>The last seat. He has carried the bottle for a hundred and five years, and she says that hers is bland.</summary>
    static string SoySauce(bool hasLamps = true)
    {
        var l = Tale(433, isNight: true).Glow(330, hasLamps ? 200 : 246, 330, hasLamps ? 170 : 130, Lamp, 0.6);
        foreach (var (x, foot, s, robe) in new[] { (60.0, 250.0, 1.7, 3), (128, 240, 1.5, 1), (250, 232, 1.3, 2), (318, 228, 1.2, 4), (394, 232, 1.3, 5), (536, 242, 1.6, 2), (606, 250, 1.7, 1) }) l.Figure(x, foot, s, Colours.Mix(robes[robe], Dark, hasLamps ? 0.5 : 0.8));
        l.Shape("M-10 236H670V450H-10Z", "#4d5a60");
        if (hasLamps) l.Lantern(90, 96, 0.9, "#d9653c", 0.9, 60).Lantern(330, 70, 0.7, "#d9653c", 0.8, 60).Lantern(572, 96, 0.9, "#d9653c", 0.9, 60);
        l.Sitting(150, 356, 3.4, Robe, bald: Brows).Sitting(516, 356, 3.2, Sister, isGirl: true, turn: -1);
        l.Shape("M-10 316H670V350H-10Z", "#8a5a3c").Line("M-10 317H670", "#d9a86a", 3, 0.8).Shape("M-10 350H670V450H-10Z", "#4a3024").Line("M120 350V450M330 350V450M540 350V450", "#2e1d16", 4, 0.6);
        // the bottle has lost its glaze where the thumb lies
        l.Glow(300, 270, 70, 70, "#fbe3ae", 0.7).Shape("M276 326C268 292 274 276 288 268V244H312V268C326 276 332 292 324 326Z", "#5a3a26").Shape("M284 234H316V246H284Z", "#a9794e").Shape("M286 290H314V312H286Z", "#b98a5a", 0.8).Line("M282 280C278 296 278 308 281 320", "#c99a6a", 3, 0.6);
        if (!hasLamps) l.Stub(350, 326, 1.7, 11);
        return l.Bowl(216, 326, 62).Bowl(404, 326, 62).Smoke(404, 286, 80, "#fff6e0", 0.8, 4).Line("M452 318L506 308M454 323L508 315", "#c9a878", 3.4).Snowfall(40, 5).ToString();
    }

    /// <summary>A bench has creaked under somebody. All lamps lean to it; before it stands nothing yet.</summary>
    static string OneBowlShort(bool isThere = false, bool hasLamps = true)
    {
        var l = Tale(434, isNight: true).Glow(330, 230, 190, 150, "#e8b060", hasLamps ? 0.5 : 0.2);
        for (int i = 0; i < 7 && hasLamps; i++)
        {
            double x = 48 + i * 94, lean = (x - 330) * 0.11;
            l.Raw(Invariant($"<g transform='rotate({lean:0.#} {x} 20)'>")).Lantern(x, 110 - Math.Abs(x - 330) * 0.08, 0.72, "#d9653c", 0.9, 56).Raw("</g>");
        }
        l.Shape("M-10 268H670V450H-10Z", "#52626a");
        foreach (var (x, s, robe) in new[] { (40.0, 2.0, 1), (118, 2.1, 4), (196, 2.0, 2), (466, 2.0, 5), (544, 2.1, 3), (622, 2.0, 0) }) l.Figure(x, 326, s, robes[robe]);
        // the seat bends, and the snow on it melts in the shape of somebody
        l.Glow(330, 240, 80, 84, "#fbe9c0", 0.5).Shape("M262 268C300 284 360 284 398 268V280C360 297 300 297 262 280Z", "#b58a5e").Line("M276 284L268 330M384 284L392 330", "#8a5f42", 8);
        l.Shape("M-10 318H670V356H-10Z", "#8a5a3c").Line("M-10 319H670", "#d9a86a", 3, 0.8).Shape("M-10 356H670V450H-10Z", "#4a3024").Line("M90 356V450M250 356V450M410 356V450M570 356V450", "#2e1d16", 4, 0.6);
        foreach (double x in new[] { 40.0, 118, 196, 466, 544, 622 }) l.Bowl(x, 338, 50).Smoke(x, 306, 46, "#fff6e0", 0.5, 2);
        l.Raw($"<path d='{Oval(330, 334, 34, 7)}' fill='#5e3a26'/>");
        if (!hasLamps) l.Stub(79, 338, 1.5, 9, lean: 11).Stub(243, 338, 1.5, 14, lean: 11).Stub(505, 338, 1.5, 7, lean: -11);
        // the coarse one from the top of the cupboard was kept for whoever comes last
        if (!isThere) return l.Snowfall(40, 9).ToString();
        return l.Bowl(330, 344, 60, isFull: false, "#c9a878").Shape("M342 309L349 321L356 309Z", "#8a7a5c").Girl(262, 462, 2.3, isReaching: true).Line("M282 398L308 344", Sister, 9).Snowfall(40, 9).ToString();
    }

    /// <summary>The benches are turned over. She runs to the bell; he has his arms full.</summary>
    static string CollectingBowls()
    {
        var l = Tale(435, isNight: true); // the first of a month has no moon
        foreach (var (x, y, s) in new[] { (30.0, 70.0, 1.3), (180, 118, 0.8) }) Small(l, x - 12, y, s, h => House(h, "#33424c", x < 100 ? "#ffdf9a" : "#57606a"));
        l.Shape("M-10 214C200 200 460 200 670 214V450H-10Z", Snow).Shape("M-10 214C200 200 460 200 670 214V450H-10Z", "#4a6070", 0.4);
        Small(l, 96, 0, 1, s => s.Line("M330 214V112M398 214V112M320 118H408", "#3a2a22", 7).Roof(364, 114, 122, 30, "#33424c", "#1d262c").Shape("M350 132C354 126 374 126 378 132C382 150 384 162 392 176H336C344 162 346 150 350 132Z", "#9a824a").Line("M364 176V204", "#c9a45e", 3));
        foreach (var (x, foot, w) in new[] { (170.0, 280.0, 90.0), (120, 350, 140), (560, 300, 100), (590, 380, 150) }) l.Board(x, foot, w, "#6a5040", 3);
        string steps = "";
        for (int i = 0; i < 9; i++) steps += Invariant($"M{428 - i * 7 + i % 2 * 12} {262 + i * 17}v{3 + i * 0.7:0.#}");
        l.Line(steps, "#5f7684", 6, 0.8).Girl(440, 252, 1.3);
        return l.Glow(318, 340, 130, 110, Lamp, 0.3).Carrier(272, 432, 3, Brother).Snowfall(80, 4).ToString();
    }

    /// <summary>Behind the stove was never a door. It is old, and its handle shines from use.</summary>
    static string ThirdDoor()
    {
        var l = new Landscape(TaleWide, TaleTall, 436) { Veil = null }.Paper("#2b3036", "#3a3a3a", "#463f38").Shade(0, 350, 660, 90, "#14191c", 0.2, 0.7);
        l.Line("M0 60H660M70 60V350M600 60V350", "#1a1d20", 14, 0.8).Line("M0 352H660", "#14191c", 5, 0.8);
        l.Glow(400, 210, 230, 210, Lamp, 0.75).Shape("M312 84H488V352H312Z", "#5a3a26").Shape("M326 98H474V352H326Z", "#ffe6ae");
        // two are washing up, and there is no end to the bowls
        l.Figure(372, 306, 2, "#c98a5a", "#7a5a44").Figure(432, 306, 1.9, "#b5705a", "#7a5a44").Shape("M344 284H458L448 322H354Z", "#a9794e").Raw($"<path d='{Oval(401, 284, 57, 9)}' fill='#f4f6ee'/>");
        l.Stack(344, 350, 30, 5).Stack(460, 350, 30, 6).Smoke(400, 270, 150, "#ffffff", 0.9, 7);
        l.Shape("M326 98L250 76V372L326 352Z", "#7a4e32").Line("M306 92V356M282 86V364", "#5a3826", 3, 0.7).Raw($"<path d='{Oval(264, 232, 6, 9)}' fill='#f3cf8a'/>").Shape("M326 352H474L560 450H250Z", "#f3c878", 0.4);
        l.Shape("M20 236H216V354H20Z", "#5d4a3e").Line("M20 264H216M20 294H216M20 324H216M60 236V264M116 236V264M172 236V264M40 264V294M144 264V294", "#43352e", 2.4, 0.8).Shape("M66 354V316C66 292 130 292 130 316V354Z", "#15110f").Glow(98, 340, 34, 22, "#e8772e", 0.8)
            .Raw($"<path d='{Oval(100, 236, 62, 14)}' fill='#1b2226'/>").Bowl(180, 234, 46).Smoke(180, 204, 70, "#f4ead4", 0.7, 3);
        return l.Carrier(596, 446, 2.9, Brother, turn: -1).ToString();
    }
}

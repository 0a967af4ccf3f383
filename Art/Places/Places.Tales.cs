using static System.FormattableString;

namespace Varnok.Art;

/// <summary>What the story's chapters open and close with: each a small painting of one thing that has been left standing about.</summary>
partial class Places
{
    const int TaleWide = 660, TaleTall = 440;
    const string Dark = "#1d2830", Iron = "#3a444a", Sister = "#d9a24a", Brother = "#3f6672", Lamp = "#f3b95c", Rice = "#fbf8ee";

    public static IEnumerable<Picture> Tales() =>
        from tale in new (string Name, Func<string> Svg)[]
        {
            ("平安钱", TaxDay), ("八座城", IronRod), ("没有的门", NoDoor), ("迟了一声", OneStrokeLate), ("牙印", Toothmarks), ("衣裳上的鸟", Birds), ("翻倒的车", Cart), ("云上的围裙", Apron), ("让出的位置", RoomAtTheBasin),
            ("留灯", LampLeftOn), ("凉饭", ColdRice), ("世虞城", OpenGate), ("塌了的墙", FallenWall), ("不响的钟", SilentBell), ("空桌", EmptyTable), ("散席", AfterTheFeast),
            ("初一前夜", NightBeforeTheFirst), ("晾坛子", JarOnTheWall), ("城头灯", LampsOnTheWall), ("天没亮", () => BeforeDaylight()), ("天没亮没灯", () => BeforeDaylight(hasLamps: false)), ("两道城墙", TwoWalls), ("两张告示", TwoNotices), ("灯又亮了", LampAgain), ("墙上的豆子", BeanInTheWall),
        }.Concat(feast)
        select new Picture("幕/" + tale.Name, tale.Svg, IsOpaque: true);

    static Landscape Tale(int seed, bool isNight = false) =>
        isNight ? new Landscape(TaleWide, TaleTall, seed) { Veil = "#33454f" }.Paper("#1c2933", "#2c3d49", "#4a5a62")
            : new Landscape(TaleWide, TaleTall, seed) { Veil = "#ece6d6" }.Paper("#d8e0da", "#ebe6d2", "#f0e0bd");

    static Landscape Bowl(this Landscape l, double x, double foot, double w, bool isFull = true, string glaze = "#dfe9e4")
    {
        double h = w * 0.56;
        if (isFull) l.Shape(Invariant($"M{x - w * 0.42} {foot - h}C{x - w * 0.3} {foot - h * 1.7} {x + w * 0.3} {foot - h * 1.7} {x + w * 0.42} {foot - h}Z"), Rice);
        return l.Shape(Invariant($"M{x - w / 2} {foot - h}H{x + w / 2}C{x + w * 0.46} {foot - h * 0.3} {x + w * 0.24} {foot - 2} {x + w * 0.2} {foot - 2}V{foot}H{x - w * 0.2}V{foot - 2}C{x - w * 0.24} {foot - 2} {x - w * 0.46} {foot - h * 0.3} {x - w / 2} {foot - h}Z"), glaze)
            .Line(Invariant($"M{x - w * 0.45} {foot - h * 0.72}H{x + w * 0.45}"), "#3f6f9a", Math.Max(1.2, w * 0.05), 0.8);
    }

    /// <summary>The rod of the gang's chief. It leans where it stands, and always too straight.</summary>
    static Landscape Rod(this Landscape l, double x, double foot, double tall, double lean, bool hasLamp)
    {
        l.Line(Invariant($"M{x} {foot}L{x + lean} {foot - tall}"), Iron, 9).Line(Invariant($"M{x - 2} {foot - 4}L{x + lean - 2} {foot - tall + 4}"), "#9aa6a8", 1.6, 0.7);
        foreach (double at in (double[])[0.08, 0.92]) l.Line(Invariant($"M{x + lean * at - 5} {foot - tall * at}h10"), "#1d262c", 4);
        return hasLamp ? l.StormLamp(x + lean * 0.9, foot - tall + 88, 0.8) : l;
    }

    /// <summary>What a bald head still has: a white beard, or brows that hang down to the chin.</summary>
    const string Beard = "<path d='M2 -36C6 -30 5 -24 3 -20C0 -24 -2 -30 -1 -35Z' fill='#e8e4d8'/>",
        Brows = "<path d='M-9 -44C-12 -39 -11 -34 -8 -32C-5 -34 -5 -40 -6 -43Z' fill='#b8b4ac'/><path d='M1 -46C7 -48 9 -41 7 -32C5 -35 5 -41 1 -43Z' fill='#f6f2e8'/>";

    /// <summary>Somebody on the ground with his arms round his knees, seen from the side.</summary>
    static Landscape Sitting(this Landscape l, double x, double foot, double s, string robe, bool isGirl = false, int turn = 1, string bald = "") =>
        l.Raw(Invariant($"<g transform='translate({x} {foot}) scale({s * turn} {s})'><path d='M-17 0C-21 -16 -17 -32 -5 -34C5 -35 9 -28 13 -24C20 -20 23 -10 21 0Z' fill='{robe}'/><path d='M-6 -26C0 -18 8 -14 17 -14M2 0C2 -8 8 -16 16 -20' stroke='{Ink}' stroke-width='1.400' fill='none' opacity='0.55'/><circle cx='-2' cy='-42' r='8' fill='{(bald.Length > 0 ? "#e3c098" : Ink)}'/><path d='M2 -47C8 -46 8 -37 3 -35Z' fill='#e9c9a4'/>"))
            .Raw(bald.Length > 0 ? bald + "</g>" : isGirl ? $"<circle cx='-8' cy='-50' r='4' fill='{Ink}'/><circle cx='2' cy='-52' r='4' fill='{Ink}'/></g>" : $"<circle cx='-4' cy='-52' r='4' fill='{Ink}'/></g>");

    /// <summary>The sister, from behind: two buns, and a robe that has grown too short. Where she reaches for something, that arm is drawn with it.</summary>
    static Landscape Girl(this Landscape l, double x, double foot, double s, string robe = Sister, bool isReaching = false) =>
        l.Raw(Invariant($"<g transform='translate({x} {foot}) scale({s})'><path d='M-6 0V5M6 0V5' stroke='#e9c9a4' stroke-width='3'/><path d='M-12 0C-13 -16 -11 -30 -5 -35H5C11 -30 13 -16 12 0C5 2 -5 2 -12 0Z' fill='{robe}'/><path d='M-8 -30C-14 -23 -15 -16 -13 -11{(isReaching ? "" : "M8 -30C14 -23 15 -16 13 -11")}M-11 -14H11' stroke='{Ink}' stroke-width='1.300' fill='none' opacity='0.55'/><circle cy='-42' r='7.500' fill='{Ink}'/><path d='M-5 -49C-11 -52 -15 -47 -14 -37C-10 -39 -7 -43 -5 -45ZM5 -40C10 -40 13 -35 11 -26C7 -29 5 -34 4 -37Z' fill='{Ink}'/><path d='M-8 -50L-5 -45M5 -40L8 -38' stroke='{Cinnabar}' stroke-width='2.200'/></g>"));

    /// <summary>A long table; when the feast is over its benches lie on it with their legs in the air.</summary>
    static Landscape Board(this Landscape l, double x, double foot, double w, string wood = "#8a5a3c", int benches = 0)
    {
        double h = w * 0.3;
        l.Line(Invariant($"M{x - w * 0.42} {foot}V{foot - h}M{x + w * 0.42} {foot}V{foot - h}"), Colours.Mix(wood, Dark, 0.45), w * 0.04)
            .Shape(Invariant($"M{x - w / 2} {foot - h}H{x + w / 2}V{foot - h + w * 0.07}H{x - w / 2}Z"), wood).Line(Invariant($"M{x - w / 2} {foot - h}H{x + w / 2}"), "#d9b98a", 1.4, 0.6);
        for (int i = 0; i < benches; i++)
        {
            double bx = x + (i - (benches - 1) / 2.0) * w / benches, b = w / benches * 0.36, top = foot - h;
            l.Shape(Invariant($"M{bx - b} {top - 6}H{bx + b}V{top}H{bx - b}Z"), "#b58a5e").Line(Invariant($"M{bx - b * 0.7} {top - 5}L{bx - b * 0.9} {top - 5 - b}M{bx + b * 0.7} {top - 5}L{bx + b * 0.9} {top - 5 - b}"), "#a9794e", 3.4);
        }
        return l;
    }

    /// <summary>The first of the month: a jar in the corner, a girl at the door, and something long at the end of the lane.</summary>
    static string TaxDay()
    {
        var l = Tale(401).Sun(560, 74, 30, "#cf5a3a").Peak(470, 60, 200, 120, Far, 0.5, null, 0.78, 18).Peak(590, 90, 190, 110, Blue, 0.5, Green, 0.66, 26).Mist(500, 210, 260, 20, 0.8)
            .Shape("M-10 300C180 270 420 274 670 296V450H-10Z", "#d6c590").Shape("M330 292C380 330 400 380 420 450H640C560 390 470 330 420 290Z", "#efe2c0");
        Small(l, 420, 196, 0.74, s => House(s, "#6d7f80", "#e3c98e")); Small(l, 548, 176, 0.94, s => House(s, "#8a5a44", "#e3c98e"));
        l.Line("M438 292V222", Iron, 5).Figure(424, 294, 0.62, "#5d4a5c").Figure(400, 290, 0.54, "#4a3a36").Figure(452, 291, 0.54, "#4a3a36");
        l.Raw("<g transform='translate(-30 60) scale(2.3)'>"); Yard(l, "#c9a45e", "#8f6d35").Smoke(104, 36, 50, "#8a9694", 0.7, 4).Shape("M70 74H94V106H70Z", "#3a2a22").Shape("M72 76H92V106H72Z", "#6a4a36").Raw("</g>");
        l.Shape("M40 330C34 300 46 288 62 288C78 288 90 300 84 330C80 338 44 338 40 330Z", "#6b4a34").Shape("M46 290C44 280 80 280 78 290Z", "#a9794e").Shape("M52 278H72V286H52Z", Cinnabar).Line("M42 312C52 318 72 318 82 312", "#3a2a22", 2, 0.6);
        l.Girl(160, 330, 1.9).Shape("M149 252C150 245 155 246 160 243C165 246 169 245 171 251C176 253 176 261 170 262C166 266 154 266 151 261C149 258 149 255 149 252Z", "#e9c9a4")
            .Raw("<circle cx='170' cy='257' r='3' fill='#d98a72' opacity='0.6'/>").Line("M154 254H157M163 254H166M159 261H163", Ink, 1.4, 0.9);
        return l.Reeds(0, 130, 444, 34, "#8a9a4e", 0.8, 40).Reeds(300, 660, 446, 30, "#8a9a4e", 0.7, 50).ToString();
    }

    /// <summary>The rod leans at the wall as if it had been left with the porter; those who carried money for it wait to be told something.</summary>
    static string IronRod()
    {
        var l = Tale(402).Peak(120, 40, 220, 130, Far, 0.5, null, 0.78, 18).Peak(300, 30, 240, 110, Blue, 0.5, Green, 0.66, 30).Mist(220, 210, 300, 20, 0.8).Shape("M-10 300H670V450H-10Z", "#d8c898");
        l.Shape("M320 120H670V322H320Z", "#efe6d0").Shape("M320 300H670V322H320Z", "#a9a692").Roof(500, 126, 390, 28, "#4f6a72", "#26343b", 0.96, 0.1).Line("M344 150V292M420 150V292M560 150V292M640 150V292", "#cfc4a6", 2, 0.6);
        l.Rod(470, 334, 190, 22, hasLamp: true);
        foreach (var (x, robe, s) in new[] { (40.0, "#5d4a5c", 1.7), (104, "#4a5a5e", 1.8), (170, "#6b5240", 1.6), (236, "#5d4a44", 1.75), (296, "#4a3a36", 1.6) }) l.Sitting(x, 392 + (int)x % 9, s, robe);
        return l.Glow(492, 196, 130, 120, "#f3b95c", 0.3).Girl(602, 396, 1.9).Bowl(566, 398, 34).Reeds(0, 660, 446, 26, "#8a9a4e", 0.7, 70).ToString();
    }

    /// <summary>A kitchen at night without a lamp, and on its wall a light as narrow as a door that stands ajar. There is no third door.</summary>
    static string NoDoor()
    {
        var l = new Landscape(TaleWide, TaleTall, 403) { Veil = null }.Paper("#26313a", "#303c45", "#3a4248").Shade(0, 330, 660, 110, "#14191c", 0.2, 0.7);
        l.Line("M0 86H660M120 0V330M536 0V330", "#1a2126", 14, 0.8).Line("M0 332H660", "#14191c", 5, 0.8);
        l.Glow(330, 190, 130, 230, Lamp, 0.42).Shape("M326 60H335L337 332H324Z", "#fbe3ae").Shape("M324 332H337L400 440H270Z", "#f3c878", 0.34);
        l.Shape("M24 216H216V334H24Z", "#4d4038").Line("M24 244H216M24 274H216M24 304H216M60 216V244M116 216V244M172 216V244M40 244V274M90 244V274M144 244V274M196 244V274", "#362c28", 2.4, 0.8).Shape("M70 334V296C70 272 134 272 134 296V334Z", "#15110f")
            .Raw($"<path d='{Oval(104, 216, 62, 14)}' fill='#1b2226'/>").Bowl(176, 214, 40, true, "#8fa3a4").Bowl(42, 214, 26, true, "#8fa3a4").Smoke(176, 188, 70, "#c9c4b0", 0.4, 3);
        l.Shape("M470 120H612V336H470Z", "#151c21").Shape("M480 130H602V330H480Z", "#39505f").Shape("M446 330H640V350H446Z", "#5a4a3c").Glow(560, 176, 30, 30, "#f4ead4", 0.8).Raw("<circle cx='560' cy='176' r='13' fill='#f6ecd0'/>");
        return l.Sitting(540, 334, 2, "#4a7a6a", isGirl: true, turn: -1).ToString();
    }

    /// <summary>The long street after he went in. The bell-rope still swings; the porridge is warm.</summary>
    static string OneStrokeLate()
    {
        var l = Tale(404, isNight: true).Glow(330, 190, 130, 90, Lamp, 0.8);
        foreach (var (x, y, s) in new[] { (250.0, 132.0, 0.54), (334, 132, 0.54), (180, 116, 0.8), (386, 116, 0.8), (60, 84, 1.24), (440, 84, 1.24), (-100, 20, 2), (500, 20, 2) }) Small(l, x - 12, y, s, h => House(h, "#33424c", "#57606a"));
        l.Shape("M300 206H360L600 440H60Z", "#59636a").Hall(330, 160, 50, 44, 2, "#5d3a2c", "#ffdf9a", 0.9).Roof(330, 164, 84, 26, "#3a4a54", "#1d262c").Glow(330, 196, 60, 46, "#ffd98a", 0.9);
        foreach (var (x, foot, w) in new[] { (264.0, 250.0, 44.0), (396, 250, 44), (214, 300, 76), (446, 300, 76), (130, 388, 140), (530, 388, 140) }) l.Board(x, foot, w, "#5a463c", 3);
        return l.Shape("M300 404H360V420H300Z", "#3a2f2a").Bowl(330, 404, 50, true, "#c7d3d2").Smoke(330, 376, 90, "#f4ead4", 0.8, 5).ToString();
    }

    /// <summary>An old monk counts ants. Behind him the mountain has been bitten, very long ago.</summary>
    static string Toothmarks()
    {
        var l = Tale(405).Peak(90, 60, 260, 150, Far, 0.5, null, 0.78, 18);
        l.Peak(330, 30, 320, 240, Blue, 0.9, Green, 0.5, 90).Shape("M210 0H520V120C508 154 474 158 460 132C450 172 408 180 394 148C380 186 334 188 324 152C308 184 264 176 262 138C240 146 216 128 214 96Z", "#dde2d9")
            .Line("M214 96C216 128 240 146 262 138C264 176 308 184 324 152C334 188 380 186 394 148C408 180 450 172 460 132C474 158 508 154 520 120", Ink, 3, 0.7).Peak(606, 84, 240, 130, Far, 0.5, null, 0.78, 18);
        l.Mist(340, 340, 400, 30, 1).Shape("M-10 350C200 318 440 322 670 344V450H-10Z", "#cfc48e").Shape("M300 338C340 366 330 400 380 450H560C470 410 420 370 350 336Z", "#efe2c0").Pine(616, 372, 200, Ink, 0.95, -1);
        string ants = "";
        for (int i = 0; i < 16; i++) ants += Oval(330 + i * 13, 408 + Math.Sin(i * 0.8) * 5, 3.2, 2);
        return l.Rock(110, 400, 120, 60, "#5d6a66", "#c8ccbe").Sitting(250, 412, 2.1, "#a8703a", bald: Beard).Raw($"<path d='{ants}' fill='#2a2422'/>").Crane(430, 46, 0.7, Ink).Crane(486, 30, 0.5, Ink, 0.8).Reeds(0, 200, 446, 30, "#8a9a4e", 0.8, 40).ToString();
    }

    /// <summary>Washing in the yard: whatever she mends becomes a bird. Two grown people and one lamp behind the paper.</summary>
    static string Birds()
    {
        var l = Tale(406).Glow(470, 250, 200, 150, Lamp, 0.3).Peak(110, 60, 220, 120, Far, 0.45, null, 0.78, 16).Mist(150, 240, 200, 20, 0.7).Shape("M-10 322H670V450H-10Z", "#dccb9c");
        l.Raw("<g transform='translate(270 20) scale(2.7)'>").Hall(75, 58, 108, 54, 3, "#6b4330", "#fbe0a0", 0.6).Roof(75, 62, 146, 38, "#4f6a72").Raw("</g>");
        l.Glow(472, 250, 60, 40, "#fff3cf", 0.8).Shape("M412 284C406 246 416 226 430 222C422 204 450 200 448 222C462 228 468 250 466 284ZM482 284C480 252 486 236 498 232C491 214 517 211 514 232C528 238 534 256 532 284Z", "#6b4330", 0.9);
        l.Line("M16 340V150M262 340V160M16 160C100 186 180 186 262 170", Wood, 5);
        foreach (var (x, y, c) in new[] { (64.0, 174.0, "#a9c3c6"), (142, 182, "#d9a6a0"), (214, 178, "#c9c08a") })
            l.Shape(Invariant($"M{x - 37} {y - 2}H{x + 37}V{y + 34}L{x + 19} {y + 28}L{x + 25} {y + 124}C{x + 8} {y + 118} {x - 8} {y + 130} {x - 25} {y + 124}L{x - 19} {y + 28}L{x - 37} {y + 34}Z"), c)
                .Line(Invariant($"M{x - 8} {y}L{x + 7} {y + 26}V{y + 118}M{x + 8} {y}L{x - 2} {y + 16}"), "#fbf6ea", 4, 0.9).Line(Invariant($"M{x - 20} {y + 62}H{x + 20}"), Ink, 3, 0.5)
                .Raw(Invariant($"<g transform='translate({x - 6} {y + 42}) scale(.7)'><path d='M-14 2C-6 -8 4 -8 10 -2L18 -5L13 3C10 12 -4 12 -8 6L-20 10Z' fill='{Cinnabar}'/><circle cx='9' cy='0' r='1.500' fill='#fbf6ea'/></g>"));
        return l.Reeds(0, 660, 446, 26, "#8a9a4e", 0.7, 60).ToString();
    }

    /// <summary>A cart on its side at the edge of the wood, needles and thread all over the road, and some backs that grow smaller.</summary>
    static string Cart()
    {
        var l = Tale(407).Peak(500, 60, 220, 140, Far, 0.45, null, 0.78, 16).Mist(450, 230, 300, 24, 0.8).Shape("M-10 300C200 276 440 280 670 300V450H-10Z", "#cbc288").Shape("M-10 450C120 360 300 330 470 296H520C440 350 330 390 300 450Z", "#efe2c0");
        foreach (var (x, s, c) in new[] { (40.0, 250.0, "#5a8474"), (120, 210, "#7f9a6a"), (196, 170, "#5a8474"), (610, 220, "#7f9a6a") }) Stand(l, x, 320, s, c);
        foreach (var (x, y, s) in new[] { (470.0, 304.0, 0.6), (496, 300, 0.52), (516, 298, 0.44) }) l.Figure(x, y, s, "#4a3a36");
        l.Raw("<g transform='translate(250 372) rotate(-14)'>").Shape("M-70 -20H80V20H-70Z", "#a9794e").Line("M-70 -6H80M-70 8H80M-40 -20V20M0 -20V20M40 -20V20", Wood, 2.4, 0.8).Line("M80 -10H150M80 12H146", Wood, 6)
            .Raw("<circle cx='-30' cy='-44' r='34' fill='none' stroke='#6b4330' stroke-width='8'/><path d='M-30 -78V-10M-64 -44H4M-54 -68L-6 -20M-6 -68L-54 -20' stroke='#8a5a3c' stroke-width='4'/></g>");
        foreach (var (x, y, c) in new[] { (330.0, 400.0, Cinnabar), (386, 384, "#3f6f9a"), (430, 410, "#c39a4a"), (360, 424, "#3e7d62"), (470, 392, "#713a5c") })
            l.Raw($"<path d='{Oval(x, y, 9, 7)}' fill='{c}'/>").Line(Invariant($"M{x - 6} {y - 3}H{x + 6}M{x - 7} {y + 1}H{x + 7}"), "#f4ead4", 1.2, 0.6).Line(Invariant($"M{x + 8} {y + 2}C{x + 24} {y + 14} {x + 30} {y - 8} {x + 46} {y + 6}"), c, 2);
        return l.Figure(560, 408, 1.8, "#b5748a").Reeds(0, 180, 446, 34, "#6b8a5a", 0.8, 40).ToString();
    }

    /// <summary>Above the clouds a small door; out of it comes a hand, and in the hand an apron.</summary>
    static string Apron()
    {
        var l = new Landscape(TaleWide, TaleTall, 408) { Veil = "#dfe6e2" }.Paper("#9fc0c6", "#cfdcd6", "#f3ead4").Glow(330, 170, 260, 170, "#fff3d0", 0.9);
        l.Shape("M250 80H410V330H250Z", "#8a3a2c").Shape("M268 98H392V330H268Z", "#f9dd9c").Roof(330, 88, 230, 50, "#3e7d62").Shape("M268 98H316L300 330H268Z", "#a8442f").Line("M304 206V222", Gold, 8);
        l.Smoke(340, 180, 110, "#ffffff", 0.8, 5).Line("M484 150C470 176 466 206 474 236M566 150C580 176 584 206 576 236", "#a8502a", 5).Shape("M482 146H568L582 262C556 272 494 272 468 262Z", "#c2603c").Shape("M504 186H546V222H504Z", "#e3c98e").Line("M480 150H570M472 246C500 254 550 254 578 246", "#f4ead4", 4, 0.9)
            .Shape("M380 130C420 122 470 126 500 136C514 141 514 156 500 156C460 158 420 158 380 160Z", "#e9c9a4").Shape("M366 118H432L436 166H366Z", "#557d92").Line("M432 120L436 164", "#f4ead4", 4);
        l.Clouds(-40, 330, 330, 90, "#fffaf0", "#6a8288", 1, 6).Clouds(330, 340, 380, 76, "#fffaf0", "#6a8288", 1, 7).Clouds(90, 392, 480, 80, "#fffaf0", "#7f979c", 1, 8);
        return l.Figure(196, 352, 1.9, Brother).Clouds(-80, 420, 420, 70, "#fffaf0", "#6a8288", 1, 6).Clouds(300, 430, 420, 70, "#fffaf0", "#6a8288", 1, 6).Crane(96, 80, 0.8, Ink).Crane(150, 54, 0.54, Ink, 0.8).ToString();
    }

    /// <summary>Whoever washes bowls among the immortals has come so far that the others move over. Above the clouds are clouds.</summary>
    static string RoomAtTheBasin()
    {
        var l = new Landscape(TaleWide, TaleTall, 431) { Veil = "#dfe6e2" }.Paper("#86aebb", "#c2d6d2", "#f3e4c4").Glow(330, 40, 260, 120, "#fff3d0", 0.9);
        l.Clouds(210, 52, 260, 40, "#fffaf0", "#8aa2a6", 0.8, 6).Clouds(20, 104, 280, 54, "#fffaf0", "#7f979c", 0.9, 6).Clouds(370, 112, 300, 54, "#fffaf0", "#7f979c", 0.9, 7)
            .Clouds(-60, 176, 800, 70, "#fffaf0", "#6a8288", 1, 13).Crane(520, 64, 0.7, Ink).Crane(566, 44, 0.5, Ink, 0.8);
        l.Shape("M-20 300C60 244 600 244 680 300V450H-20Z", "#8d968c").Shape("M24 316C90 266 570 266 636 316C600 366 60 366 24 316Z", "#5f959f").Line("M24 316C90 266 570 266 636 316", "#dfe6d8", 4, 0.8);
        l.Line("M110 308H176M250 296H330M392 312H470M512 302H560M180 334H236M330 338H420", "#dff0ee", 2.4, 0.7).Bowl(204, 312, 34, isFull: false).Bowl(436, 300, 28, isFull: false).Bowl(318, 322, 38, isFull: false);
        foreach (var (x, robe) in new (double, string)[] { (76, "#8a6a4a"), (164, "#5f7f62"), (252, "#7a5a72"), (520, "#a5603f"), (604, "#4f6f8a") }) l.Figure(x, 424, 2.3, robe);
        return l.Figure(386, 430, 2.5, Brother).Stack(452, 428, 42, 7).ToString();
    }

    /// <summary>He left the rod. Somebody hung a lamp on it; under it two bowls, one of them begun.</summary>
    static string LampLeftOn()
    {
        var l = Tale(409, isNight: true).Raw("<path d='M80 40h2M140 90h2M220 30h2M300 70h2M560 40h2M620 100h2M40 120h2M500 80h2' stroke='#f4ead4' stroke-width='2.500' stroke-linecap='round' opacity='0.8'/>");
        l.Shape("M-10 340H670V450H-10Z", "#3a4038").Shape("M120 90H540V346H120Z", "#5a5448").Roof(330, 100, 560, 74, "#33424c", "#1d262c").Shape("M226 150H434V346H226Z", "#2a211c").Shape("M240 162H326V346H240ZM334 162H420V346H334Z", "#4a3226").Shape("M200 336H460V358H200Z", "#8a7a5c");
        l.Glow(452, 250, 260, 200, Lamp, 0.62).Rod(450, 352, 232, 10, hasLamp: true);
        l.Bowl(350, 386, 62).Bowl(270, 388, 62, isFull: false).Line("M258 352L286 344M262 356L290 349", "#b58a5e", 3).Shape("M246 353C254 346 282 346 292 353Z", Rice, 0.9).Smoke(350, 346, 70, "#f4ead4", 0.5, 3);
        return l.ToString();
    }

    /// <summary>The table has fallen over, and so has he. She counts what there is: two people, one pot.</summary>
    static string ColdRice()
    {
        var l = Tale(410).Peak(560, 40, 200, 120, Far, 0.45, null, 0.78, 16).Mist(520, 190, 200, 20, 0.7).Shape("M-10 270H670V450H-10Z", "#d8c898");
        l.Raw("<g transform='translate(-20 56) scale(2.1)'>"); Yard(l, "#b8945a", "#7d5f30"); l.Raw("</g>");
        l.Raw("<g transform='translate(500 330) rotate(76)'>").Shape("M-70 -8H70V8H-70Z", "#8a5a3c").Line("M-56 8V66M56 8V66M-30 8V60M30 8V60", "#5d3a2c", 8).Raw("</g>");
        foreach (var (x, y, turn) in new[] { (420.0, 396.0, 160), (560, 410, 100), (604, 384, 30) }) l.Raw(Invariant($"<g transform='translate({x} {y}) rotate({turn})'>")).Bowl(0, 8, 34, isFull: false).Raw("</g>");
        l.Raw(Invariant($"<g transform='translate(250 396) rotate(-90) scale(2.1)'><path d='M-13 0C-14 -18 -12 -34 -5 -40H5C12 -34 14 -18 13 0C6 3 -6 3 -13 0Z' fill='{Brother}'/><path d='M-9 -34C-16 -26 -18 -18 -20 -8M9 -34C14 -26 14 -18 13 -10' stroke='{Ink}' stroke-width='1.400' fill='none' opacity='0.6'/><path d='M-7 0V12M6 0V12' stroke='{Ink}' stroke-width='5'/><circle cy='-47' r='7.500' fill='#e9c9a4'/><path d='M-8 -46C-9 -58 9 -58 8 -46C4 -52 -4 -52 -8 -46Z' fill='{Ink}'/><circle cy='-58' r='3.600' fill='{Ink}'/></g>"));
        return l.Sitting(384, 404, 2, Sister, isGirl: true, turn: -1).Bowl(342, 396, 38).Reeds(0, 660, 446, 24, "#8a9a4e", 0.6, 60).ToString();
    }

    /// <summary>The gate stands open; on the tower hang no flags but washed cloths.</summary>
    static string OpenGate()
    {
        var l = Tale(411).Sun(96, 84, 28, "#d9a441").Peak(90, 90, 220, 140, Far, 0.45, null, 0.78, 16).Peak(600, 70, 240, 130, Blue, 0.4, Green, 0.66, 24).Mist(330, 260, 400, 24, 0.7).Shape("M-10 356H670V450H-10Z", "#d8c898");
        l.Shape("M40 180H620L640 372H20Z", "#a3a496").Line("M80 214H170M120 246H220M60 280H180M96 316H200M470 214H580M440 246H540M480 280H600M460 316H560", "#7f8072", 3, 0.6);
        string teeth = "";
        for (int x = 40; x < 610; x += 42) teeth += $"M{x} 182V160H{x + 24}V182Z";
        l.Shape(teeth, "#8b8d80").Hall(330, 96, 270, 70, 6, "#7a3a2c", "#f6dd9e", 0.3).Roof(330, 102, 380, 66, "#4f6a72");
        l.Shape("M236 372V280C236 196 424 196 424 280V372Z", "#2e2a26").Shape("M258 372V288C258 226 402 226 402 288V372Z", "#f1e6c6").Shape("M300 372L318 300H342L360 372Z", "#dccfa4").Shape("M236 372V276L204 292V384ZM424 372V276L456 292V384Z", Cinnabar);
        l.Line("M60 148C160 174 240 170 330 164C430 170 520 174 604 146", "#8a6420", 2.4);
        foreach (var (x, y, c) in new[] { (96.0, 157.0, "#fbf6ea"), (140, 165, "#a9c3c6"), (184, 169, "#fbf6ea"), (468, 169, "#e3c98e"), (512, 166, "#fbf6ea"), (556, 158, "#d9a6a0") }) l.Shape(Invariant($"M{x - 16} {y}H{x + 16}L{x + 14} {y + 36}C{x + 4} {y + 32} {x - 4} {y + 40} {x - 14} {y + 36}Z"), c);
        return l.Figure(330, 376, 1, "#f4ead4").Shape("M318 316H342V322H318Z", "#fbf6ea").Figure(300, 420, 1.5, Brother).Girl(350, 422, 1.4).Reeds(0, 180, 446, 24, "#8a9a4e", 0.6, 30).Reeds(480, 660, 446, 24, "#8a9a4e", 0.6, 30).ToString();
    }

    /// <summary>Half of the wall is down. Through the hole comes a bowl for whoever lies outside.</summary>
    static string FallenWall()
    {
        var l = Tale(412).Paper("#e3cfae", "#efdcb8", "#e6cfa0").Smoke(90, 170, 190, "#7f7a70", 0.6, 6).Smoke(600, 150, 160, "#7f7a70", 0.5, 5).Shape("M-10 330H670V450H-10Z", "#cdb98a");
        l.Shape("M226 150H450V350H226Z", "#d9c89a").Glow(336, 250, 110, 110, "#fbe9bf", 0.9).Shape("M452 236C410 236 372 248 340 254C326 257 326 270 340 271L452 276Z", "#e9c9a4").Shape("M470 222H396L392 286H470Z", Brother).Line("M396 224L392 284", "#f4ead4", 4);
        l.Shape("M-10 150H250L232 190L262 226L240 262L270 300L250 350H-10Z", "#efe6d0").Shape("M670 150H430L444 186L414 214L436 256L404 292L420 350H670Z", "#efe6d0").Shape("M-10 326H256L250 350H-10ZM670 326H412L420 350H670Z", "#a9a692")
            .Roof(110, 156, 290, 24, "#4f6a72", "#26343b", 0.96, 0.1).Roof(556, 156, 280, 24, "#4f6a72", "#26343b", 0.96, 0.1).Line("M250 152L232 190L262 226L240 262L270 300L250 350M430 152L444 186L414 214L436 256L404 292L420 350", "#8a7a5c", 4);
        foreach (var (x, y, w) in new[] { (270.0, 372.0, 70.0), (330, 380, 84), (398, 374, 66), (230, 392, 50), (440, 392, 56) }) l.Rock(x, y, w, w * 0.5, "#a99a7a", "#efe6d0");
        l.Bowl(322, 264, 60).Smoke(322, 226, 60, "#fffaf0", 0.9, 4).Sitting(196, 408, 1.9, "#7a4a3c").Line("M176 348L160 410", Wood, 5).Shape("M152 336H184L180 350H160Z", Iron);
        return l.Sitting(100, 414, 1.7, "#5d4a5c").Reeds(480, 660, 446, 24, "#8a9a4e", 0.6, 40).ToString();
    }

    /// <summary>The other bank burns. In the boat somebody has wrapped a bell in her coat, so that it keeps quiet.</summary>
    static string SilentBell()
    {
        var l = Tale(413, isNight: true).Glow(330, 150, 380, 150, "#e8672e", 0.75);
        foreach (var (x, s) in new[] { (40.0, 0.9), (150, 1.1), (280, 0.86), (400, 1.16), (530, 0.94) }) Small(l, x - 30, 148 - 96 * s, s, h => House(h, "#1d262c", "#f08a3c"));
        foreach (var (x, y, s) in new[] { (110.0, 86.0, 1.4), (250, 70, 1.7), (372, 80, 1.3), (486, 60, 1.8), (590, 92, 1.2) })
            l.Raw(Invariant($"<g transform='translate({x} {y}) scale({s})'><path d='M-22 20C-30 0 -14 -6 -18 -28C-4 -18 -8 -6 0 -2C2 -18 12 -20 8 -38C24 -22 14 -10 20 -4C28 -10 26 -18 26 -22C36 -6 30 14 20 22Z' fill='#d9552f'/><path d='M-10 20C-14 8 -6 4 -6 -6C2 0 2 8 6 10C10 4 10 0 10 -6C18 4 14 18 8 22Z' fill='#f3b44e'/></g>")).Smoke(x, y - 30, 80, "#1a1f22", 0.7, 3);
        l.Shape("M-10 152H670V450H-10Z", "#22323c").Shade(0, 152, 660, 150, "#c2502a", 0.55, 0).Water(168, 260, "#f0a050", 0.34, 60).Water(200, 240, "#0f171c", 0.5, 60);
        l.Glow(330, 300, 300, 100, "#d9653c", 0.5).Figure(452, 372, 1.7, "#5a6a6e").Figure(188, 368, 1.6, Brother).Sitting(280, 368, 2, Sister, isGirl: true).Shape("M312 366C314 326 326 312 346 312C366 312 378 326 380 366Z", "#a8502a").Line("M316 346C334 356 358 356 376 346M320 330C336 338 356 338 372 330", "#7a3420", 3).Shape("M336 306H356V314H336Z", "#cdb56e");
        return l.Line("M474 292L520 410", "#8a5a3c", 5).Raw("<g transform='translate(330 366) scale(2.1)'>").Shape("M-100 -14C-60 6 60 6 104 -18C94 12 60 20 30 20H-40C-72 20 -92 8 -100 -14Z", "#1a2228").Line("M-94 -10C-56 8 60 8 98 -14", "#b79a6a", 2).Raw("</g>").ToString();
    }

    /// <summary>He has won. He stands beside the table and waits to be called for dinner.</summary>
    static string EmptyTable()
    {
        var l = Tale(414).Paper("#c9cfcc", "#ddd6c4", "#d9c6a0").Peak(120, 100, 200, 170, Far, 0.4, null, 0.8, 16).Peak(560, 110, 190, 160, Far, 0.4, null, 0.8, 16).Mist(330, 260, 420, 24, 0.9).Shape("M-10 290C200 270 440 276 670 290V450H-10Z", "#b9a878");
        Small(l, 470, 160, 1.2, s => Walls(s, "#6d6c66", "#4a5a5e", 124)); l.Mist(560, 280, 140, 20, 0.8, "#d6cdb4");
        l.Board(270, 396, 250, "#7a5a44").Shape("M262 320C258 300 262 292 268 288V276H282V288C288 292 292 300 288 320Z", "#5a3a26").Shape("M266 270H284V278H266Z", "#a9794e").Shape("M268 300H282V312H268Z", "#efe2c0");
        l.Figure(440, 404, 2.3, "#8c8578", "#a9a69a").Line("M470 320L478 404", Wood, 5);
        return l.Branch(600, 420, -1.8, 50, 9, "#4a3a30", 4).Reeds(0, 660, 446, 40, "#8f8450", 0.8, 110).ToString();
    }

    /// <summary>The benches stand on the tables. In the bell-tower nobody, but the rope still moves.</summary>
    static string AfterTheFeast()
    {
        var l = Tale(415, isNight: true).Raw("<path d='M70 60h2M180 40h2M300 90h2M390 36h2M40 150h2M250 140h2M120 96h2' stroke='#f4ead4' stroke-width='2.500' stroke-linecap='round' opacity='0.8'/>").Peak(330, 90, 200, 200, "#1a242c", 0.8, null, 0.7, 20);
        l.Shape("M-10 300C200 286 440 286 670 300V450H-10Z", "#3d4448").Line("M430 344V120M566 344V120M412 130H584", "#3a2a22", 12).Roof(498, 122, 220, 54, "#33424c", "#1d262c");
        l.Line("M498 134V150", "#1d1a16", 7).Shape("M470 152C478 144 518 144 526 152C534 184 536 210 552 238C532 248 464 248 444 238C460 210 462 184 470 152Z", "#9a824a").Line("M462 178C484 184 512 184 534 178M452 214C480 222 516 222 544 214", "#4a3d20", 3).Line("M498 244C520 280 470 300 506 350", "#c9a45e", 4).Raw($"<path d='{Oval(506, 352, 6, 6)}' fill='#c9a45e'/>");
        Small(l, 196, 196, 0.8, s => House(s, "#33424c", "#ffdf9a")); l.Glow(256, 268, 70, 46, Lamp, 0.8);
        foreach (var (x, foot, w) in new[] { (150.0, 330.0, 90.0), (330, 330, 90), (80, 400, 170), (300, 404, 180) }) l.Board(x, foot, w, "#6a5040", 3);
        return l.Snowfall(50, 6).ToString();
    }

    /// <summary>The empty jar has been washed and dries on the wall, beside a lamp: the first of the month has no moon.</summary>
    static string JarOnTheWall()
    {
        var l = Tale(422, isNight: true).Raw("<path d='M70 60h2M180 40h2M300 90h2M390 36h2M600 120h2M40 150h2M250 140h2' stroke='#f4ead4' stroke-width='2.500' stroke-linecap='round' opacity='0.8'/>")
            .Peak(470, 130, 420, 130, "#1a2830", 0.8, null, 0.74, 30);
        Small(l, -40, 96, 2, s => House(s, "#2a3842", "#ffdf9a"));
        l.Glow(110, 250, 150, 90, Lamp, 0.4).Shape("M-10 312H670V450H-10Z", "#39423f").Shape("M250 262H670V346H250Z", "#6f776f").Shape("M250 334H670V346H250Z", "#4a524c").Roof(462, 264, 440, 14, "#33454f", "#1a242c", 0.96, 0.1);
        l.Shape("M414 244C400 214 412 186 434 178H478C500 186 512 214 498 244C490 252 422 252 414 244Z", "#7a5238").Shape("M414 244C400 214 412 186 434 178H442C424 194 418 222 428 249Z", "#b0805a")
            .Raw($"<path d='{Oval(456, 178, 25, 7)}' fill='#a9794e'/><path d='{Oval(456, 179, 19, 4.6)}' fill='#1d1714'/>").Line("M410 220C430 228 482 228 502 220", "#4a3024", 2.4, 0.6).Line("M424 254V262M470 254V268M492 253V259", "#c3d3d2", 2.4, 0.8);
        l.Glow(560, 232, 150, 100, Lamp, 0.5).Line("M560 262V196H580", Iron, 4).Lantern(580, 226, 0.7, "#d9a441", 0.9, 6);
        return l.Girl(330, 396, 2).Figure(246, 400, 2.6, Brother).Reeds(0, 660, 446, 26, "#4a5a48", 0.8, 70).ToString();
    }

    /// <summary>Half a month of fists has left a dent; the sister waters what she has put into it.</summary>
    static string BeanInTheWall()
    {
        var l = Tale(417).Sun(96, 66, 26, "#cf5a3a").Peak(250, 26, 230, 130, Far, 0.5, null, 0.78, 18).Peak(470, 44, 240, 110, Blue, 0.5, Green, 0.66, 26).Mist(330, 140, 320, 18, 0.8)
            .Shape("M-10 160C150 154 500 158 670 150V352H-10Z", "#e6d8b6").Shape("M-10 318C200 326 460 314 670 322V352H-10Z", "#a9a08a").Roof(330, 158, 760, 24, "#4f6a72", "#26343b", 0.96, 0.1)
            .Shape("M-10 344H670V450H-10Z", "#d6c590");
        // knuckles, and what the sister has put in between
        l.Shape("M338 214C336 194 362 186 382 190C406 190 420 206 416 228C414 250 394 258 374 254C350 254 338 238 338 214Z", "#c2aa7e").Shape("M350 216C350 202 366 198 380 200C398 200 408 212 404 226C402 242 388 246 374 244C358 244 350 232 350 216Z", "#8f7650")
            .Line("M338 206L322 200L310 206L292 196M412 246L424 256L426 270L440 282M396 190L402 178", "#a08a62", 2, 0.8).Shape("M368 236C364 224 378 216 390 222C402 228 398 242 386 240C380 238 376 244 368 236Z", "#8fae4e").Line("M384 226C388 228 390 232 389 235", "#f4ead4", 1.8, 0.8);
        l.Shape("M540 396C534 362 548 350 566 350C584 350 598 362 592 396C588 404 544 404 540 396Z", "#6b4a34").Shape("M550 352C548 342 584 342 582 352Z", "#a9794e").Shape("M556 340H576V348H556Z", Cinnabar);
        return l.Girl(286, 404, 2.3, isReaching: true).Line("M306 340L346 286", Sister, 9).Shape("M336 268H364C362 282 358 288 350 288C342 288 338 282 336 268Z", "#8a5a3c").Line("M364 270C370 262 374 258 376 250", "#8fb3b8", 2.6, 0.8)
            .Reeds(0, 200, 446, 24, "#8a9a4e", 0.8, 40).Reeds(430, 660, 446, 26, "#8a9a4e", 0.7, 50).ToString();
    }

    /// <summary>The thirtieth night: whoever has a lamp leaves it on, and up on the hill somebody has lit all of his.</summary>
    static string NightBeforeTheFirst()
    {
        var l = Tale(416, isNight: true).Raw("<path d='M60 50h2M170 34h2M250 80h2M560 60h2M610 30h2M30 130h2M420 26h2' stroke='#f4ead4' stroke-width='2.500' stroke-linecap='round' opacity='0.8'/>");
        l.Peak(450, 40, 320, 190, "#1a2830", 0.95, "#3f5f62", 0.6, 60).Peak(150, 110, 230, 170, "#1a242c", 0.8, null, 0.74, 24).Glow(452, 110, 150, 90, Lamp, 0.55);
        for (int i = 0; i < 22; i++) { double x = 456 + (i % 5 - 2) * (13 + i / 5 * 4) + i * 5 % 7, y = 70 + i / 5 * 21 + i * 7 % 11; l.Glow(x, y, 15, 13, Lamp, 0.9).Raw($"<circle cx='{x}' cy='{y}' r='2.800' fill='#fbe3ae'/>"); }
        l.Shape("M-10 280C200 262 440 266 670 284V450H-10Z", "#303a3c");
        Small(l, 20, 190, 0.86, s => House(s, "#2a3842", "#ffdf9a")); Small(l, 142, 206, 0.72, s => House(s, "#2a3842", "#3f484e")); Small(l, 500, 196, 0.86, s => House(s, "#33302e", "#f08a3c"));
        l.Glow(86, 256, 80, 50, Lamp, 0.7).Glow(566, 262, 90, 56, "#e8772e", 0.7).Smoke(590, 208, 110, "#5a5f60", 0.6, 5);
        l.Shape("M280 284C330 320 330 370 300 450H470C440 370 400 320 350 282Z", "#4d5350");
        // the watchman has lifted his stick and thinks better of it
        l.Figure(352, 338, 1.25, "#5d5a66").Line("M364 304L384 278", Iron, 4).Lantern(330, 322, 0.34, "#d9a441", 0.8, 4).Shape("M378 312H396V322H378Z", "#8a5a3c");
        l.Glow(150, 376, 150, 70, Lamp, 0.4).Girl(150, 410, 2).Shape("M186 384H258C256 404 240 414 222 414C204 414 188 404 186 384Z", "#8a5a3c").Raw($"<path d='{Oval(222, 384, 36, 8)}' fill='#c3d3d2'/><path d='{Oval(216, 384, 20, 4)}' fill='#fbf8ee'/>");
        return l.Reeds(440, 660, 446, 26, "#4a5a48", 0.8, 40).ToString();
    }

    /// <summary>The night before the siege: a lamp every ten steps, a man under every lamp, a bun in every hand. The bun was for the morning.</summary>
    static string LampsOnTheWall()
    {
        var l = Tale(417, isNight: true).Peak(110, 60, 200, 150, "#1a242c", 0.8, null, 0.76, 22).Peak(560, 50, 220, 170, "#1a242c", 0.8, null, 0.76, 22).Glow(320, 168, 330, 34, "#b0583a", 0.5);
        for (int i = 0; i < 40; i++) l.Raw($"<circle cx='{100 + i * 37 % 460}' cy='{158 + i * 11 % 22}' r='1.700' fill='#f0955a' opacity='.9'/>"); // the others do not sleep either
        string teeth = "", bricks = "";
        for (int x = -8; x < 660; x += 44) teeth += $"M{x} 232V208H{x + 26}V232Z";
        for (int row = 0; row < 5; row++) for (int x = row % 2 * 26; x < 660; x += 52) bricks += $"M{x} {254 + row * 17}h32";
        l.Shape(teeth, "#4a4f52").Shape("M-10 228H670V350H-10Z", "#50565a").Line("M-10 230H670", "#d9a878", 2, 0.5).Line(bricks, "#2c3236", 2, 0.7);
        for (int i = 0; i < 7; i++)
        {
            double x = 46 + i * 92;
            l.Line(Invariant($"M{x + 24} 232V150H{x + 4}"), "#2a221e", 4).Lantern(x + 4, 176, 0.44, "#d9853c", 0.95, 6).Figure(x - 8, 234, 0.86, i % 3 == 0 ? "#4a7a6a" : i % 3 == 1 ? "#5d4a5c" : "#6b5240").Raw($"<path d='{Oval(x + 4, 212, 5, 4)}' fill='{Rice}'/>").Glow(x + 4, 266, 44, 40, Lamp, 0.3);
        }
        l.Shape("M-10 346C200 336 460 338 670 350V450H-10Z", "#33383a").Glow(500, 370, 190, 90, Lamp, 0.3);
        // the bell is half a plough; she ties its rope once more
        l.Line("M404 436L440 270M604 436L568 270", "#3a261c", 13).Line("M400 434L436 272M572 272L606 432", "#8a5f42", 2, 0.7).Line("M416 280H592", "#5a3a28", 14).Line("M420 275H588", "#b9844f", 2.4, 0.8).Line("M500 284V322", "#c9a45e", 6).Line("M494 296H506M494 308H506", "#8a6420", 4).Plough(500, 318, 1.7);
        l.Girl(538, 274, 1.5).Line("M530 246C516 254 506 264 500 284", "#c9a45e", 3.4).Figure(330, 428, 1.9, Brother);
        return l.Reeds(0, 260, 446, 22, "#4a5a48", 0.7, 40).ToString();
    }

    /// <summary>The last morning, before it is light: buckets in a queue, lamps all down the street, and a bowl held up to see whether it is clean.</summary>
    static string BeforeDaylight(bool hasLamps = true)
    {
        var l = new Landscape(TaleWide, TaleTall, 418) { Veil = "#5a6a78" }.Paper("#24323f", "#4a5a68", "#8a7f80").Glow(330, 176, 250, 70, "#e3a88a", 0.75).Peak(330, 84, 170, 170, "#33454f", 0.6, null, 0.76, 20);
        foreach (var (x, y, s) in new[] { (246.0, 138.0, 0.5), (342, 138, 0.5), (178, 116, 0.78), (390, 116, 0.78), (62, 80, 1.2), (440, 80, 1.2), (-96, 14, 1.96), (500, 14, 1.96) }) Small(l, x - 12, y, s, h => House(h, "#2c3a44", (int)x % 4 == 2 ? "#f3cf8a" : "#4f5a62"));
        l.Shape("M304 196H356L610 440H50Z", "#6d6f70").Line("M318 214H346M300 240H366M270 282H402M226 336H452M170 402H520", "#4a5052", 2, 0.5);
        // each lamp is looked back at
        for (int i = 0; i < 7 && hasLamps; i++)
            foreach (int side in new[] { -1, 1 })
            {
                double near = i / 6.0, s = 0.14 + near * near * 0.5, y = 208 + near * near * 190, x = 330 + side * (26 + near * near * 214);
                if (i == 6) continue; // he is still carrying that one
                l.Lantern(x, y, s, "#d9753c", 0.9, 0);
            }
        l.Figure(462, 350, 1.7, "#4a3a44").Line("M480 304L506 312", "#4a3a44", 7).Lantern(508, 336, 0.5, "#d9753c", 0.9, 8);
        // the well, and as many buckets as there are households
        Small(l, 70, 232, 1.1, Callings().First(mark => mark.Name == "井").Draw);
        foreach (var (x, y) in new[] { (40.0, 396.0), (84, 404), (128, 398), (172, 406), (216, 400), (258, 408), (60, 426), (108, 432), (156, 428), (204, 434) })
            l.Shape(Invariant($"M{x - 13} {y - 20}H{x + 13}L{x + 10} {y}H{x - 10}Z"), "#8a5f42").Line(Invariant($"M{x - 12} {y - 13}H{x + 12}"), "#3a2a22", 2, 0.8).Line(Invariant($"M{x - 11} {y - 20}C{x - 8} {y - 36} {x + 8} {y - 36} {x + 11} {y - 20}"), "#c9a878", 2).Raw($"<path d='{Oval(x, y - 20, 12, 3)}' fill='#9fb4ba'/>");
        l.Figure(230, 372, 1.5, Brother).Figure(52, 366, 1.3, "#6b5240").Figure(26, 372, 1.36, "#5d4a5c");
        return l.Girl(352, 420, 1.9, isReaching: true).Line("M364 368L384 336", Sister, 6).Glow(390, 318, 60, 44, "#fbe3ae", 0.8).Bowl(390, 334, 40, isFull: false).ToString();
    }

    /// <summary>The wheat is ripe on both sides. From far away those who reap seem to bow to each other.</summary>
    static string TwoWalls()
    {
        var l = Tale(419).Sun(330, 70, 30, "#e0913c").Peak(330, 70, 260, 110, Far, 0.45, null, 0.78, 20).Mist(330, 170, 400, 20, 0.7).Shape("M-10 176C200 164 460 164 670 176V450H-10Z", "#dcb85e");
        Small(l, -10, 84, 1, s => Walls(s, "#9d9c8c", "#5d7276", 128)); Small(l, 520, 84, 1, s => Walls(s, "#9a6a58", "#c39a4a", 128));
        string ears = "", stalks = "";
        for (int i = 0; i < 900; i++)
        {
            double far = i / 900.0, y = 190 + far * far * 250, x = i * 7919 % 680 - 10, s = 5 + far * 16;
            if (Math.Abs(x - 330) < 20 + far * 90) continue;
            stalks += Invariant($"M{x:0.#} {y:0.#}q1 {-s:0.#} 3 {-s * 1.5:0.#}");
            ears += Invariant($"M{x + 3:0.#} {y - s * 1.5:0.#}l1 {-s * 0.5:0.#}");
        }
        l.Shape("M318 174H342L460 450H200Z", "#ecd9a0").Line(stalks, "#a9802e", 1.6, 0.7).Line(ears, "#8a5f1e", 3, 0.8);
        foreach (var (x, foot, s, robe, turn) in new[] { (150.0, 276.0, 1.0, Brother, 1), (92, 330, 1.5, "#6b5240", 1), (224, 236, 0.7, Sister, 1), (512, 276, 1.0, "#7a4a3c", -1), (570, 332, 1.5, "#5d4a5c", -1), (438, 236, 0.7, "#8a5a44", -1) })
            l.Raw(Invariant($"<g transform='translate({x} {foot}) scale({s * turn} {s})'><path d='M-13 0C-14 -14 -13 -26 -6 -32C4 -38 18 -34 26 -24L20 -16C12 -22 6 -20 3 -12L4 0Z' fill='{robe}'/><path d='M20 -26L28 -6' stroke='#e9c9a4' stroke-width='4'/><path d='M28 -6C38 -10 40 0 32 4' stroke='{Iron}' stroke-width='3' fill='none'/><path d='M16 -32L34 -40L42 -22Z' fill='#d9bd84'/></g>"));
        return l.ToString();
    }

    /// <summary>Two notices side by side in the gateway, and whoever comes in reads the left one, and then the right one.</summary>
    static string TwoNotices()
    {
        var l = Tale(420).Paper("#cfd4cc", "#ddd6c2", "#d9c9a4").Shape("M-10 338H670V450H-10Z", "#b9a984").Shape("M-10 -10H670V340H-10Z", "#a3a496");
        string bricks = "";
        for (int row = 0; row < 12; row++) for (int x = row % 2 * 40 - 10; x < 670; x += 80) bricks += $"M{x} {18 + row * 28}h56";
        l.Line(bricks, "#7f8072", 2.6, 0.55).Shape("M452 340V180C452 84 640 84 640 180V340Z", "#2e2a26").Shape("M470 340V188C470 108 622 108 622 188V340Z", "#f1e6c6").Peak(546, 200, 130, 90, Far, 0.6, null, 0.78, 12).Shape("M470 300C520 290 580 292 622 300V340H470Z", "#cdb56e");
        foreach (var (x, mark) in new[] { (90.0, "#2b2d38"), (256, "#2b2d38") })
            l.Shape(Invariant($"M{x} 84L{x + 128} 80L{x + 132} 244L{x + 4} 250Z"), "#f6eed8").Line(Invariant($"M{x + 108} 104V220M{x + 84} 104V224M{x + 60} 106V196"), mark, 7, 0.75).Shape(Invariant($"M{x + 18} 206h26v26h-26Z"), Cinnabar, 0.85);
        // two words have been added to the left one, with flour on the brush
        l.Line("M112 112V150", "#a8392a", 8, 0.9).Glow(114, 130, 26, 34, "#ffffff", 0.5);
        foreach (var (x, foot, size, robe) in new[] { (80.0, 386.0, 1.9, "#6b5240"), (222, 380, 1.8, "#4a5a5e"), (356, 386, 1.9, "#7a4a3c"), (148, 412, 2.1, "#5d4a5c"), (292, 414, 2.1, "#8a6a3c") }) l.Figure(x, foot, size, robe);
        l.Figure(396, 416, 1.1, "#4a7a6a"); // the child who asks which comes first
        return l.Figure(528, 404, 1.9, Brother).Girl(590, 410, 1.5).ToString();
    }

    /// <summary>The end of the street in late autumn. In the last house, which was empty yesterday, there is a light.</summary>
    static string LampAgain()
    {
        var l = Tale(421, isNight: true).Raw("<path d='M70 60h2M190 34h2M290 74h2M560 50h2M624 96h2M430 30h2' stroke='#f4ead4' stroke-width='2.500' stroke-linecap='round' opacity='0.8'/>").Peak(160, 90, 240, 170, "#1a242c", 0.8, null, 0.74, 24).Shape("M-10 300C200 288 460 288 670 300V450H-10Z", "#3a4144");
        Small(l, 20, 170, 1.2, s => House(s, "#2a3842", "#3f484e")); Small(l, 214, 186, 1, s => House(s, "#2a3842", "#3f484e"));
        l.Shape("M-10 330C200 320 400 330 670 372V410C400 380 200 370 -10 392Z", "#565d60").Glow(500, 260, 200, 130, Lamp, 0.6); Small(l, 408, 132, 1.8, s => House(s, "#33424c", "#ffdf9a"));
        l.Glow(500, 280, 90, 60, "#ffd98a", 0.5).Branch(330, 340, -1.5, 62, 9, "#1d262c", 5).Branch(640, 360, -1.7, 56, 8, "#1d262c", 4);
        // the chest stands before the door again, and somebody has sat on its cloth
        l.Shape("M566 352H628V388H566Z", "#7a4a34").Shape("M560 346H634V358H560Z", "#c9b48a").Line("M566 370H628", "#3a2a22", 2.4, 0.7);
        return l.Girl(250, 414, 2).Shape("M266 372L286 368L288 388L268 392Z", "#f6eed8").Line("M271 377L282 375M272 383L283 381", "#5c5a52", 1.8).Figure(440, 392, 1.8, "#5d4a5c").Lantern(414, 382, 0.5, "#d9853c", 0.9, 8).ToString();
    }
}
